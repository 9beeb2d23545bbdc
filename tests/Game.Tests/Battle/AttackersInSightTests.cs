/*
 * Enters battles from the region, sniper, trial, endless and AR modes and checks that each zombie
 * that harms the player can also be aimed at. Battles builds the cases from the game's tables, and
 * Enter downloads what a case needs, starts it and gets past the loading screen. The test then
 * steps frame by frame, keeps the player alive, looks at the attacker after each new bite and
 * kills him so that others come forward.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Tests.Net;
using SableFen.Game.Tests.Zombies;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

/// <summary>Whoever harms the player can be shot from where he stands, in the battles beside the campaign too.</summary>
public sealed class AttackersInSightTests : DownloadingGame
{
    /// <summary>Long enough for the posts and entries of a battle to have their turn.</summary>
    private const float Seconds = 100f;

    /// <summary>
    /// All of these are fetched for any battle outside the regions, whichever of the scenes it
    /// uses.
    /// </summary>
    private static readonly string[] sidePlaces = [MissionDownload.EndlessScene, "EVR_ChinaTown", "EVR_ChinaTown_Cam02"];

    /// <summary>One battle for each post of each kind.</summary>
    public static TheoryData<MissionType, int> Battles
    {
        get
        {
            // The tables need a running game, and the cases are gathered before a test has started
            // one, so a run is opened for the reading alone.
            using var run = new Run();
            ConfigManager tables = ConfigManager.instance;
            // Endless and AR have no rows to choose from here, so each is one case with id 0.
            var battles = new TheoryData<MissionType, int> { { MissionType.Endless, 0 }, { MissionType.AR, 0 } };
            Add(MissionType.Sniper, tables.configBattleSniper.records);
            Add(MissionType.Trial, tables.configGunTrainBattle.records.Where(battle => battle.battleInfoID > 0));
            Add(
                MissionType.RegionMission,
                tables
                    .configRegionMission.records.Where(mission => mission.Kind == RegionMissionType.Trial)
                    .Select(mission => tables.ConfigBattleCampaign.GetConfigByID(mission.BattleId)!)
            );
            return battles;

            void Add(MissionType kind, IEnumerable<BattleConfig> rows)
            {
                // Two battles with the same scene and the same player post would show the same
                // view, so the first stands for both. The scene is looked up through the position
                // row, as the battle row holds only its id.
                foreach (
                    BattleConfig battle in rows.DistinctBy(row =>
                        (tables.configPosition.GetConfigByID(row.idPosition)!.idScene, row.PlayerPos)
                    )
                )
                {
                    battles.Add(kind, battle.battleInfoID);
                }
            }
        }
    }

    [Theory]
    [MemberData(nameof(Battles))]
    public void Every_attacker_can_be_aimed_at(MissionType kind, int battle)
    {
        Enter(kind, battle);
        PlayerController player = Game.player!;
        int bites = 0,
            seen = 0;
        for (float end = Clock.Time + Seconds; Clock.Time < end && !Gameplay.instance.IsDecided; )
        {
            // Full health before every step keeps bites from ending the battle early.
            player.curHP = player.maxHP;
            Run.Current.Step();
            // A new bite shows as a changed count. While the attacker is unknown or dead the count
            // is not taken over, so the same bite is looked at again in the next frame.
            if (Gameplay.instance.CountPlayerBehit == bites || player.lastzombieattack is not { } attacker || attacker.isDead())
            {
                continue;
            }

            bites = Gameplay.instance.CountPlayerBehit;
            seen++;
            Assert.True(
                player.CanAimAt(attacker),
                $"{attacker.Kind.Name} at {attacker.Object.Position}, the player at {player.Object.Position}"
            );
            Marksman.Hit(attacker, ZombiePart.BodyUpper, 1_000_000); // The next one's turn.
        }

        // At least five attackers must have been checked, otherwise a quiet battle would pass
        // without proving anything.
        Assert.True(seen > 4, $"Only {seen} have come.");
    }

    private void Enter(MissionType kind, int battle)
    {
        Start();
        GoToMap();
        if (kind == MissionType.RegionMission)
        {
            // The case carries only the battle id, so the region, and with it the files to fetch,
            // is found by searching the missions for it.
            int region = ConfigManager.instance.configRegionMission.records.Find(row => row.BattleId == battle)!.RegionId;
            Array.ForEach(RegionBundles.Files(region), file => Fetch(file));
            Game.EnterRegionBattle(battle);
        }
        else
        {
            Array.ForEach(sidePlaces, place => Fetch(BundleUtil.FileOf(place)));
            // The id goes into a field chosen by a conditional ref: CurMissionSniper for a sniper
            // battle, MissionTrialId for the rest, where endless and AR write 0. Both settings
            // have to be in place before the battle is started from the map.
            Game.missiontype = kind;
            (kind == MissionType.Sniper ? ref Game.userData.CurMissionSniper : ref Game.userData.MissionTrialId) = battle;
            GuiManager.instance.bigMap.startBattleNotification.ShowMe();
        }

        // The instance is tested before it is read, since the loading manager may not exist yet in
        // the first steps.
        Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding, 30_000);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => Game.isGameStarted);
        Game.autoPlay.isAutoProcessMission = true; // Only the menus.
    }
}
