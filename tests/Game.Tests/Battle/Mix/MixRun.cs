using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Seasons;
using SableFen.Game.Tests.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Battle.Mix;

/// <summary>The automatic player fights one battle with one gun, reads the result, and goes back to the map.</summary>
internal sealed class MixRun
{
    private const float MaxLoadingSeconds = 300,
        MaxBattleSeconds = 400,
        EndlessSeconds = 300,
        OpeningSeconds = 25,
        EndingSeconds = 8,
        ResultSeconds = 15,
        MapSeconds = 30;

    /// <summary>In place of a battle's id: the one in which a new player learns to shoot.</summary>
    public const int FirstBattle = -1;

    /// <summary>Two shots as close as this belong to one pull of the trigger.</summary>
    private const int HeldFrames = 12;

    /// <summary>A shot is heard at once, counted in the next frame, and the count is seen here after that.</summary>
    private const int CountedAfter = 2;

    /// <summary>A match's player decides ten times a second.</summary>
    private const int DecisionFrames = 6;

    /// <summary>Somebody reads what he is told, and then clicks. Two clicks make a line.</summary>
    private const int ReadingFrames = 240;

    private readonly AverageHand? hand;
    private readonly TutorialHand? pupil;
    private int shotsBefore;
    private bool isReleased = true;

    /// <param name="gun">By the name of its animations.</param>
    /// <param name="battle">An endless one is given up after five minutes.</param>
    /// <param name="connect">To a server that has the places of later regions.</param>
    public MixRun(string gun, int battle, Action<Run> connect)
    {
        Gun = gun;
        using var run = new Run();
        connect(run);
        Recording = new MixRecording(run);
        if (battle == FirstBattle)
        {
            pupil = BeginAsNewPlayer(run);
        }
        else
        {
            StraightToBattle.Begin(battle);
        }

        Await(
            run,
            () => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding,
            MaxLoadingSeconds,
            "loaded battle"
        );
        if (pupil == null)
        {
            Arm(ConfigManager.instance.configItem.records.Find(row => row.animName == gun)!.idItem);
            hand = Game.isInPvpBattle() ? new AverageHand() : null;
            Game.autoPlay.isAutoPlayBattle = hand == null;
        }

        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();

        HoldsSound = Game.player!.gun.gunConfig!.gunType == (short)GunType.Flame;
        int start = Recording.Frames;
        if (battle == StraightToBattle.Endless && !run.StepUntil(IsOver, EndlessSeconds))
        {
            Game.EndEndlessRun();
        }

        Await(run, IsOver, MaxBattleSeconds, "end of the battle");
        Battle = start..Recording.Frames;

        start = Recording.Frames;
        run.StepFor(ResultSeconds);
        Result = start..Recording.Frames;
        CloseResult();

        Await(
            run,
            () => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle,
            MaxLoadingSeconds,
            "map"
        );
        start = Recording.Frames;
        run.StepFor(MapSeconds);
        Map = start..Recording.Frames;
    }

    public string Gun { get; }

    public MixRecording Recording { get; }

    public Range Battle { get; }

    /// <summary>What follows the map's music.</summary>
    public Range Opening => Battle.Start..Math.Min(Battle.End.Value, Battle.Start.Value + MixRecording.FramesOf(OpeningSeconds));

    /// <summary>From the last kill until the result is heard.</summary>
    public Range Ending =>
        Math.Max(Battle.Start.Value, Battle.End.Value - MixRecording.FramesOf(EndingSeconds))..(
            Result.Start.Value + MixRecording.FramesOf(1f)
        );

    public Range Result { get; }

    public Range Map { get; }

    /// <summary>Whether the gun sounds without a pause for as long as it fires.</summary>
    public bool HoldsSound { get; }

    /// <summary>From the first to the last shot of each pull of the trigger.</summary>
    public List<Range> Bursts { get; } = [];

    private static VSystem Game => VSystem.instance;

    private static void Arm(int gun)
    {
        if (Game.isInPvpBattle())
        {
            BattlePlayer own = Game.player!.battlePlayer!;
            own.ChooseWeapon(own.weapons.FindIndex(weapon => weapon.rec.idItem == gun));
            return;
        }

        Game.userData.guns.TryAdd(gun, new InfoGun { gun_id = gun });
        Game.userData.equipedItems = new Dictionary<int, int> { [0] = gun };
        Game.player!.gun.UnLoadGun();
        Game.player.gun.Init(0, first: true);
    }

    private static TutorialHand BeginAsNewPlayer(Run run)
    {
        InitGame.Begin(isFirstPlay: true);
        Await(run, () => VSystem.instance?.goSuperMenu != null, MaxLoadingSeconds, "start menu");
        Game.SuperMenuPlay();
        return new TutorialHand();
    }

    private static void CloseResult()
    {
        if (Game.isInPvpBattle())
        {
            GuiManager.instance.pvpResultUI.Close();
        }
        else
        {
            GuiManager.instance.uiResultControl.GetControlResult()!.Close();
        }
    }

    private static void Await(Run run, Func<bool> isThere, float atMost, string what)
    {
        if (!run.StepUntil(isThere, atMost))
        {
            throw new TimeoutException($"The game did not come to: {what}.");
        }
    }

    /// <summary>Asked every frame. True once the battle is over.</summary>
    private bool IsOver()
    {
        FollowTrigger();
        if (Game.isGameStarted && Recording.Frames % DecisionFrames == 0)
        {
            hand?.Play();
        }

        if (pupil is { IsBusy: false } && Recording.Frames % ReadingFrames == 0)
        {
            pupil.Act();
        }

        return Game.isGameEnded;
    }

    private void FollowTrigger()
    {
        isReleased |= Game.player?.gun.handStatus is not (TwoHandStatus.ShootStart or TwoHandStatus.ShootIdle);
        int before = shotsBefore;
        shotsBefore = Game.isInPvpBattle()
            ? -(Game.player?.battlePlayer?.currentWeapon?.bullets ?? 0) // A match counts no shots. A reload goes the other way.
            : Gameplay.instance.numberOfShootedAmmo;
        if (shotsBefore <= before)
        {
            return;
        }

        int now = Recording.Frames - CountedAfter;
        if (!isReleased && now - Bursts[^1].End.Value <= HeldFrames)
        {
            Bursts[^1] = Bursts[^1].Start..now;
        }
        else
        {
            Bursts.Add(now..(now + 1));
        }

        isReleased = false;
    }
}
