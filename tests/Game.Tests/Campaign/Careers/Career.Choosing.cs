using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>What to play next.</summary>
internal sealed partial class Career
{
    /// <summary>Main missions that open the others.</summary>
    private const int OpensFarms = 4,
        OpensSpecials = 6,
        OpensTrials = 13;

    private const int Boss = 5;

    /// <summary>Main missions between two attempts at a special one.</summary>
    private const int SpecialPause = 4;

    /// <summary>Lost attempts at the mission under way, and battles fought for money since then.</summary>
    private int lost,
        earned;

    /// <summary>The main mission until which a lost special mission is left alone.</summary>
    private int specialWaitsFor;

    public static int RegionsDone => Game.userData.regionStoreDatas.Count(region => region.done);

    /// <summary>Plays until this region is done, or for so many more battles.</summary>
    public void Play(int region, int battles)
    {
        battles += Battles.Count;
        specialWaitsFor = 0;
        while (Battles.Count < battles && RegionsDone < region)
        {
            Shop();
            Game.regionManager.SetRegion(region);
            RegionMissionType kind = Choose();
            if (!Play(kind))
            {
                // Not with this gun: a farm mission earns a better one, and where that asks for too much, the next street does.
                kind = kind == RegionMissionType.Farm ? RegionMissionType.Main : RegionMissionType.Farm;
                Assert.True(Play(kind), $"no mission lets the player in after {Battles[^1]}");
            }

            if (kind == RegionMissionType.Special && !Battles[^1].Won)
            {
                specialWaitsFor = Game.regionManager.curRegion.GetCurPassedMission(RegionMissionType.Main) + SpecialPause;
            }

            if (kind is RegionMissionType.Main or RegionMissionType.Special)
            {
                lost = Battles[^1].Won ? 0 : lost + 1;
                earned = 0;
            }
            else
            {
                earned++;
            }
        }
    }

    /// <summary>
    /// Onwards, if possible; a special mission when the gun is all that it asks for, and the boss at the very end. Who has lost
    /// twice earns something first.
    /// </summary>
    private RegionMissionType Choose()
    {
        Region region = Game.regionManager.curRegion;
        int main = region.GetCurPassedMission(RegionMissionType.Main),
            opened = RegionManager.GetCurProgress(1, RegionMissionType.Main),
            special = region.GetCurPassedMission(RegionMissionType.Special);
        if (
            opened >= OpensFarms
            && (lost > 1 && earned < lost - 1 || opened == OpensFarms && region.GetCurPassedMission(RegionMissionType.Farm) < 2)
        )
        {
            return RegionMissionType.Farm;
        }

        if (opened >= OpensTrials && Game.userData.MissionTrialId != 0)
        {
            return RegionMissionType.Trial;
        }

        bool isReady =
            main >= Math.Max(OpensSpecials, specialWaitsFor)
            && special < Boss
            && lost == 0
            && region
                .GetRequirement(special, RegionMissionType.Special)
                .TrueForAll(one => one.status == BattleRequirementStatus.Pass);
        return main > region.GetMaxMission(RegionMissionType.Main) || isReady
            ? RegionMissionType.Special
            : RegionMissionType.Main;
    }
}
