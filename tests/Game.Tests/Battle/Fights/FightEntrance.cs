using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Battle.Fights;

/// <summary>The way into a battle of any kind, with a gun that can end it.</summary>
/// <param name="Name">The id of a mission; for the others their kind, and the id in its table: "Endless", "Sniper301".</param>
internal sealed record FightEntrance(string Name)
{
    private const string Endless = "Endless",
        RoomSweep = "RoomSweep",
        Sniper = "Sniper",
        Trial = "Trial",
        WorldQuest = "WorldQuest";

    private const int QueensMission = 3205;

    private static readonly string[] sidePlaces = [MissionDownload.EndlessScene, "EVR_ChinaTown", "EVR_ChinaTown_Cam02"];

    private static VSystem Game => VSystem.instance;

    private string Kind => Name.TrimEnd([.. "0123456789"]);

    private int Id => int.TryParse(Name[Kind.Length..], CultureInfo.InvariantCulture, out int id) ? id : 0;

    /// <summary>Seconds of those that have no end; 0 for the others.</summary>
    public float Longest => Kind is Endless or RoomSweep ? 600f : 0f;

    public static IEnumerable<FightEntrance> All()
    {
        ConfigManager tables = ConfigManager.instance;
        return
        [
            .. tables.configRegionMission.records.Select(mission => new FightEntrance($"{mission.BattleId}")),
            new(Endless),
            new(RoomSweep),
            .. tables.configBattleSniper.records.Select(battle => new FightEntrance(Sniper + battle.battleInfoID)),
            .. tables
                .configGunTrainBattle.records.Where(battle => battle.battleInfoID > 0)
                .Select(battle => new FightEntrance(Trial + battle.battleInfoID)),
            .. tables.ConfigBattleWorldOps.records.Select(battle => new FightEntrance(WorldQuest + battle.battleInfoID)),
        ];
    }

    /// <summary>Those in which somebody was once out of reach or out of sight, and one of each other kind.</summary>
    public static IEnumerable<FightEntrance> Few()
    {
        ConfigManager tables = ConfigManager.instance;
        return
        [
            new("6201"),
            new("5203"),
            new(Endless),
            new(RoomSweep),
            new(Sniper + tables.configBattleSniper.records[0].battleInfoID),
            new(WorldQuest + tables.ConfigBattleWorldOps.records[0].battleInfoID),
        ];
    }

    /// <summary>To the battle's first frame.</summary>
    /// <param name="begun">Done before the battle has any screens.</param>
    public void Enter(Action? begun = null)
    {
        if (Kind is "" or Endless)
        {
            StraightToBattle.Begin(Id);
            Await(() => VSystem.instance?.gameCurState == GameState.GAME_STATE_MAP, "the way to the battle");
            begun?.Invoke();
        }
        else
        {
            GoToMap();
            begun?.Invoke();
            LeaveMap();
        }

        Await(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding, "the end of the loading");

        // The last district's rifle aims at bodies by itself, never at the Queen's root.
        CampaignBattle.Arm(Balance.Design.Districts.Get(Id == QueensMission ? 4 : 6).Rifle);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Await(() => Game.isGameStarted, "the battle");
    }

    private static void GoToMap()
    {
        InitGame.Begin();
        Await(() => VSystem.instance is { isGameLogoShowing: false, goSuperMenu: not null }, "the menu");
        Game.SuperMenuPlay();
        Await(() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle, "the map");
        Array.ForEach(sidePlaces, place => DownloadManager.Instance.StartDownload(BundleUtil.FileOf(place)));
        Await(() => !sidePlaces.Any(place => DownloadManager.Instance.IsDownloadBundle(BundleUtil.FileOf(place))), "the places");
    }

    private void LeaveMap()
    {
        switch (Kind)
        {
            case WorldQuest:
                Game.regionManager.StartMission(Id, RegionMissionType.WorldOps);
                return;
            case Sniper:
                (Game.missiontype, Game.userData.CurMissionSniper) = (MissionType.Sniper, Id);
                break;
            case Trial:
                (Game.missiontype, Game.userData.MissionTrialId) = (MissionType.Trial, Id);
                break;
            case RoomSweep:
                Game.missiontype = MissionType.AR;
                break;
            default:
                throw new ArgumentException($"There is no battle {Name}.");
        }

        GuiManager.instance.bigMap.startBattleNotification.ShowMe();
    }

    private static void Await(Func<bool> condition, string what) =>
        Assert.True(Run.Current.StepUntil(condition, 90f), $"{what} never came");
}
