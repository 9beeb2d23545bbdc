/*
 * Starts a battle in a fixed order: the system, the mission settings, the caller's hook, the
 * Gameplay and then the frames in which the HUD comes up. Simulated time moves only through Pass,
 * Step and PressKey, which drive the private Run. Dispose ends that Run, so a test has to hold the
 * fixture in a using.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Battle;

/// <summary>A battle with its HUD and a scripted pointer, but without zombies.</summary>
internal sealed class HudFixture : IDisposable
{
    private readonly Run run = new();

    public HudFixture(
        MissionType mission = MissionType.RegionMission,
        RegionMissionType region = RegionMissionType.Main,
        int furthest = 2,
        SceneID scene = SceneID.City_Corner,
        Action? before = null
    )
    {
        Game = new SceneObject("System").Add<VSystem>();
        run.Step();
        Pointer = ScriptedPointer.Take();
        Game.curSceneID = scene;
        Game.missiontype = mission;
        Game.regionManager.curRegion.curMissionType = region;
        Game.userData.regionStoreDatas[0].region = furthest;
        if (region == RegionMissionType.WorldOps)
        {
            Game.worldOpsManager.GetInfoFromServer("WO_0_1", 3_600_000);
        }

        // Runs after the mission is chosen but before Gameplay is first asked for, so what it sets
        // is there when the battle starts.
        before?.Invoke();
        Battle = Gameplay.instance;
        Battle.currBattle = new BattleConfig { powDamageReceived = 1, ChallengeId = 1 };
        Battle.On = false;
        Player.newpos = new ConfigPlayerPositionRecord();
        Game.gameCurState = Game.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        Game.isGameStarted = true;
        run.Step();
        Find.One<LogoController>()?.Object.DestroyNow();
        Pass(1.5f);
        // Health, position and fire rate are set after the start-up frames, so tests begin from
        // known values.
        Player.maxHP = 100;
        Player.curHP = 100;
        Player.newpos = new ConfigPlayerPositionRecord();
        Gun.fireRate = 100;
        Pass(0.1f);
    }

    public VSystem Game { get; }

    public Gameplay Battle { get; }

    public ScriptedPointer Pointer { get; }

    public PlayerController Player => Game.player!;

    public GunController Gun => Player.gun;

    public MainUIEvent Hud => MainUIEvent.Instance!;

    /// <summary>
    /// False also when a parent is hidden. A wrong path throws instead of reading as hidden.
    /// </summary>
    public bool Shows(string path) => Hud.Object.Child(path)!.ActiveInScene;

    public string Text(string path) => Hud.Object.Child(path)!.Get<Label>()!.Text;

    public void Pass(float seconds) => run.StepFor(seconds);

    /// <summary>
    /// Runs one frame of the given length.
    /// </summary>
    public void Step(float seconds = 1f / 60f) => run.Step(seconds);

    public void PressKey(Key key)
    {
        Pointer.Press(key);
        Pointer.Release(key);
        Pass(0.1f);
    }

    /// <summary>A frame that failed inside the HUD has only been logged.</summary>
    public void Dispose()
    {
        run.Dispose();
    }
}
