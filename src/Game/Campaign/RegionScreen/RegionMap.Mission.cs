/*
 * Keeps the chosen kind of mission for each region and the chosen number for each kind, and shows
 * that choice. ChooseMission and the public methods lead to ChangeMissionType, which settles the
 * kind, and from there to ChangeMissionId, which stores the number and refreshes texts,
 * requirements, arrows and the prefetched battle. Everything is looked up under curRegionId, so
 * the region must be set before a kind, and a kind before a number.
 */
using SableFen.Art.Interface;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Tutorial;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>Which kind of mission is chosen, and which of them.</summary>
public sealed partial class RegionMap
{
    private const int TextFarmMissions = 5734;

    /// <summary>What a player may want to do first, if the gun allows.</summary>
    private static readonly RegionMissionType[] missionOrderMap =
    [
        RegionMissionType.Special,
        RegionMissionType.Main,
        RegionMissionType.Farm,
    ];

    /// <summary>
    /// The kind last chosen in each region; no entry means that none has been chosen there yet.
    /// </summary>
    private readonly Dictionary<int, RegionMissionType> curMissionType = [];
    /// <summary>
    /// The number last looked at for each region and kind. ResetCurMisionIndex removes an entry, so
    /// that the next visit picks a number afresh.
    /// </summary>
    private readonly Dictionary<(int Region, RegionMissionType Type), int> curMissionId = [];

    /// <summary>The player knows what special missions are.</summary>
    internal static bool HasWonSpecial => RegionManager.GetCurProgress(1, RegionMissionType.Special) > 1;

    public RegionMissionType GetCurMissionType() => curMissionType.GetValueOrDefault(curRegionId);

    /// <summary>
    /// Reads as mission 1 while nothing is stored for this kind.
    /// </summary>
    public int GetCurMissionId() => curMissionId.GetValueOrDefault((curRegionId, GetCurMissionType()), 1);

    /// <summary>The mission to win next; those before it are won.</summary>
    public int GetLastestPassedMissionOnCurRegion(RegionMissionType missionType) => Current.GetCurPassedMission(missionType);

    public int GetLastestUnlockedMissionOnCurRegion(RegionMissionType missionType) => Current.GetCurActiveMission(missionType);

    public int GetMaxMissionIdOnCurRegion(RegionMissionType missionType) => Current.GetMaxMission(missionType);

    /// <summary>
    /// The kind to play next: the first with an unwon mission that the equipped gun may enter. Special missions are left out until
    /// the player has won one, or has finished the region's main missions.
    /// </summary>
    public static RegionMissionType GetPossibleMissionType(Region region)
    {
        RegionMissionType[] open = Array.FindAll(missionOrderMap, type => MayBeSuggested(region, type));
        // FindIndex gives -1 when the gun suits none of them, and the first open kind is then
        // taken. With Main and Farm open and a gun fit for Farm alone, the index is 1 and Farm is
        // chosen; with a gun fit for neither, it is Main.
        int possible = Array.FindIndex(open, region.SuitsGun);
        return open.Length == 0 ? RegionMissionType.Main : open[Math.Max(possible, 0)];
    }

    /// <param name="forceChangeMissionIndex">Also goes to the kind's next mission, whichever was looked at last.</param>
    public void ChangeMissionType(RegionMissionType missionType, bool forceChange, bool forceChangeMissionIndex)
    {
        // Without a trial today the request falls back to the suggested kind, so a caller cannot
        // count on getting the kind it asked for.
        if (missionType == RegionMissionType.Trial && !Current.HasTrialToday())
        {
            missionType = GetPossibleMissionType(Current);
        }

        // A region without an entry counts as changed, even if the requested kind equals the
        // enum's default.
        if (forceChange || !curMissionType.TryGetValue(curRegionId, out RegionMissionType now) || now != missionType)
        {
            // Stored before ChangeMissionId is called, which reads the kind from here.
            curMissionType[curRegionId] = missionType;
            foreach (MapIcon one in icons.Values)
            {
                one.Mark(one.missionType == missionType);
            }

            // 0 stands for no number to return to.
            int seen = forceChangeMissionIndex ? 0 : curMissionId.GetValueOrDefault((curRegionId, missionType));
            // Farm missions are picked anew at each change. If 7 was seen last, Main returns to 7,
            // while Farm hands 7 to GetSuitedMission and takes its answer.
            bool isKept = seen != 0 && missionType != RegionMissionType.Farm;
            // Forced, because an unvisited kind already reads as mission 1 and would otherwise be
            // taken for unchanged.
            ChangeMissionId(isKept ? seen : Current.GetSuitedMission(missionType, seen), true);
        }
    }

    public void ChangeMissionId(int missionId, bool forceChange)
    {
        RegionMissionType type = GetCurMissionType();
        if (!forceChange && GetCurMissionId() == missionId)
        {
            return;
        }

        // The prefetch and the requirements below read the number back from this entry, so it is
        // stored first.
        curMissionId[(curRegionId, type)] = missionId;
        ShowMission(missionId, type);
        PrefetchMission();
        UpdateRequirement();
        btnPrevMission.IsInteractable = Current.CanPreMission(missionId);
        btnNextMission.IsInteractable = Current.CanNextMission(missionId, type);
    }

    /// <summary>Back to the mission that an offer interrupted.</summary>
    public void SelectMission((int Mission, RegionMissionType Kind, int Region) place)
    {
        if (!IsOpen)
        {
            return;
        }

        ChangeRegion(place.Region, false);
        // Forced, so that the page is filled even if this kind was already chosen.
        ChangeMissionType(place.Kind, true, false);
        // The kind may have been replaced if the trial is over; the old number would then mean a
        // different mission.
        if (GetCurMissionType() == place.Kind)
        {
            ChangeMissionId(place.Mission, true);
        }
    }

    public void PrevMission()
    {
        if (Current.CanPreMission(GetCurMissionId()))
        {
            ChangeMissionId(GetCurMissionId() - 1, false);
        }
    }

    public void NextMission()
    {
        if (Current.CanNextMission(GetCurMissionId(), GetCurMissionType()))
        {
            ChangeMissionId(GetCurMissionId() + 1, false);
        }
    }

    /// <summary>A new day has brought a new trial.</summary>
    public void RefreshDailyMission()
    {
        // The kind stays the same, so the change is forced; if no trial is left, ChangeMissionType
        // moves on to another kind.
        if (GetCurMissionType() == RegionMissionType.Trial)
        {
            ChangeMissionType(RegionMissionType.Trial, true, false);
        }
    }

    /// <summary>The next look at this kind goes to its newest mission: the one after that which is won meanwhile.</summary>
    public void ResetCurMisionIndex(int regionId, RegionMissionType missionType) => curMissionId.Remove((regionId, missionType));

    /// <summary>
    /// Main needs no unlocking, just an unwon mission. Farm, which falls to the last case, has no
    /// end and needs only to be unlocked.
    /// </summary>
    private static bool MayBeSuggested(Region region, RegionMissionType type) =>
        type switch
        {
            RegionMissionType.Main => HasNewMission(region, type),
            RegionMissionType.Special => HasNewMission(region, type)
                && UnlockManager.IsUnlocked(unlockBits[type])
                && (HasWonSpecial || !HasNewMission(region, RegionMissionType.Main)),
            _ => UnlockManager.IsUnlocked(unlockBits[type]),
        };

    /// <summary>
    /// The next mission to win goes one past the last when all are won: 10 of 10 is still new, 11
    /// of 10 is not.
    /// </summary>
    private static bool HasNewMission(Region region, RegionMissionType type) =>
        region.GetCurPassedMission(type) <= region.GetMaxMission(type);

    private void ChooseMission(int regionId, bool choosesKind)
    {
        bool known = curMissionType.TryGetValue(regionId, out RegionMissionType type);
        // The kind remembered for the region is kept, unless the caller wants a new suggestion.
        RegionMissionType chosen = known && !choosesKind ? type : GetPossibleMissionType(Current);
        // A first visit or a new kind starts at the next mission to win; otherwise the number last
        // seen is kept.
        ChangeMissionType(chosen, true, !known || chosen != type);
    }

    private void ShowMission(int missionId, RegionMissionType type)
    {
        // Main and special missions are won one after another, so they alone have arrows and a
        // completed sign.
        bool inOrder = type is RegionMissionType.Main or RegionMissionType.Special;
        btnPrevMission.Object.Active = btnNextMission.Object.Active = inOrder;
        missionNumber.Text = type switch
        {
            RegionMissionType.Farm => $"{VUtil.GetString(TextFarmMissions)} {Current.GetCurPassedMission(type)}",
            RegionMissionType.Trial => Say("Daily mission"),
            _ => $"{Say("Mission")} {missionId}/{Current.GetMaxMission(type)}",
        };
        Flash(missionNumber, Palette.Signal);
        missionTitle.Text = TitleOf(missionId, type);
        // If mission 5 is the next to win, 4 shows the sign and 5 does not.
        missionComplete.Active = inOrder && missionId < Current.GetCurPassedMission(type);
        missionCompleteText.Text = string.Format(Say("Completed. Replays pay {0}% of the cash."), Region.ReplayCashPercent);

        // ShowPVPInfo may have put the match guns here; the field is null until it has been called
        // once.
        contentPVPInfo?.Object.Active = false;
        UserData player = VSystem.instance.userData;
        // The day's trial was given out and no trial is left to play. The panel for a finished day
        // then replaces both the content and the start button.
        bool isTrialDone = type == RegionMissionType.Trial && player is { HaveTrialMissionInDay: 1, MissionTrialId: 0 };
        completepanel.Active = isTrialDone;
        startBtn.Active = contentInfo.Active = !isTrialDone;
        if (!isTrialDone)
        {
            missionAP.Text = $"{Current.GetMissionEnergy(missionId, type)}";
            missionDescription.Text = Current.GetMissionDes(missionId, type);
            ShowRewards(missionId, type);
        }
    }

    /// <summary>Special missions have names; the others are called by their place.</summary>
    private static string TitleOf(int missionId, RegionMissionType type)
    {
        ConfigManager tables = ConfigManager.instance;
        if (
            type == RegionMissionType.Special
            && tables.configSpecOpsDetail.GetConfigById(Current.RegionId, missionId) is { NameId: > 0 } special
        )
        {
            return VUtil.GetString(special.NameId);
        }

        // The place is found by way of the battle's record; a gap anywhere on that way gives an
        // empty title. A special mission without a name of its own is titled like this too.
        return
            Current.Find(missionId, type) is { } mission
            && tables.configBattleRegion(type).GetConfigByID(mission.BattleId) is { } record
            && tables.configPosition.GetConfigByID(record.idPosition) is { } place
            ? VUtil.GetString(place.nameIDAtPos)
            : "";
    }

    private void PrefetchMission() => BattlePrefetch.ForBattle(Current.GetBattleId(GetCurMissionId(), GetCurMissionType()));
}
