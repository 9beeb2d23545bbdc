using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Cutscenes;

/// <summary>
/// The hand-over from a battle's loading to the battle, with or without an intro. An intro plays when its template
/// (<see cref="Intros"/>) was created in the scene; no place does that by itself.
/// </summary>
public sealed partial class CutSceneManager : SingletonMono<CutSceneManager>
{
    /// <summary>An intro that was seen plays again on a draw from 0 to 99 of at most this.</summary>
    private const int PERCENT_PLAY_CUTSCENE = 50;
    private const int EndlessText = 5195;
    private const float GunOutOfView = 10f,
        BetweenRemovals = 0.5f;

    private static readonly RunSlot<Playing> playing = new(() => new Playing());

    /// <summary>One is drawn each time.</summary>
    public CutSceneItem[] Scenarios = [];
    public CutSceneAction[] ZombieActions = [];
    public CutSceneObjAction[] ObjectAction = [];
    public CutSceneSound[] Sounds = [];

    /// <summary>The actors' routes.</summary>
    public VRoute[] Path = [];

    private readonly List<ZombieCutscene> ZombieInCutscene = [];
    private Vector3 camorgpos;
    private Quaternion camorgrot,
        handorgrot;
    private bool canPlayCutScene;

    /// <summary>The battle stands still, and the player's view is not his own.</summary>
    public static bool isPlayingCutScene => playing.Value.Manager.Exists();

    private static VSystem Game => VSystem.instance;

    private static PlayerController Player => Game.player!;

    private static CutSceneUIEvent? Overlay => GuiManager.instance.cutsceneUIController.cutsceneUIEvent;

    private bool MayPlay => canPlayCutScene && !VTutorialManager.isTutorialPlay && !Game.IsStoryPlaying;

    /// <summary>The battle's loading has ended.</summary>
    public static void HandOver()
    {
        if (Find.One<CutSceneManager>() is { } intro)
        {
            intro.Init();
            intro.StartCutScene();
        }
        else
        {
            SkipCutScence();
        }
    }

    /// <summary>Begins the battle without an intro.</summary>
    public static void SkipCutScence()
    {
        playing.Value.Manager = null;
        Gameplay.instance.BeginBattle();
        Overlay?.HideCutSceneUI();
    }

    public static bool CanPlayCutScene() =>
        Game.missiontype
            is not (
                MissionType.Challenge
                or MissionType.Sniper
                or MissionType.AR
                or MissionType.CrossbowEventTrialTarget
                or MissionType.CrossbowEventTrialZombie
                or MissionType.CrossbowEventTrialBullseye
            )
        && (!Game.userData.CutSceneMapPlayed.Contains((int)Game.curSceneID) || Rng.Range(0, 100) <= PERCENT_PLAY_CUTSCENE);

    /// <summary>Decides whether the intro plays, and makes its actors.</summary>
    public void Init()
    {
        playing.Value.Manager = null;
        canPlayCutScene = CanPlayCutScene();
        if (!MayPlay)
        {
            return;
        }

        foreach (
            VRoute route in Scenarios
                .SelectMany(intro => intro.Elements)
                .OfType<CutSceneElemRoute>()
                .Select(shot => shot.Route)
                .Concat(Path)
        )
        {
            route.CalculateSegments();
        }

        foreach (CutSceneAction action in ZombieActions)
        {
            if (Templates.Create(action.ZombieCutscene[Rng.Range(0, action.ZombieCutscene.Length)]) is { } body)
            {
                body.SetPose(Gameplay.ZOMBIE_HIDDEN_PLACE, action.Object.Rotation);
                body.Active = true;
                ZombieInCutscene.Add(body.GetOrAdd<ZombieCutscene>());
                ZombieInCutscene[^1].Init(action);
            }
        }
    }

    public void StartCutScene()
    {
        if (!MayPlay || Scenarios.Length == 0)
        {
            SkipCutScence();
            return;
        }

        playing.Value.Manager = this;
        MainUIEvent.Instance?.VisibleAll(false);
        Player.Object.WorldAngles = new Vector3(0f, -180f, 0f);
        (camorgpos, camorgrot, handorgrot) = (Eye.LocalPosition, Eye.LocalRotation, Hand.LocalRotation);
        ZombieInCutscene.ForEach(actor => actor.Action());
        Array.ForEach(ObjectAction, action => action.Action());
        Array.ForEach(Sounds, sound => StartRoutine(sound.Play()));
        CurrentScenario = Rng.Range(0, Scenarios.Length);
        PlayCutScene(0);

        Player.gun.Object.Position -= Player.gun.Object.Up * GunOutOfView;
        ShowAids(false);
        Overlay?.SetCutSceneDes(
            VUtil.GetString(Game.missiontype == MissionType.Endless ? EndlessText : Gameplay.instance.currBattle!.desID)
        );
    }

    /// <summary>Ends the intro, puts back all that it moved, and begins the battle.</summary>
    public void CutSceneDone()
    {
        StopCamera();
        if (!Game.userData.CutSceneMapPlayed.Contains((int)Game.curSceneID))
        {
            Game.userData.CutSceneMapPlayed.Add((int)Game.curSceneID);
            Game.isGameResourceChanged = true;
        }

        StartRoutine(DestroyZombieInCutscene());
        foreach (CutSceneObjAction action in ObjectAction)
        {
            action.Done();
            action.Object.Active = false;
        }

        Player.cameraAnim.Rest();
        Eye.SetLocalPose(camorgpos, camorgrot);
        Hand.SetLocalPose(Vector3.Zero, handorgrot);
        Player.gun.Object.LocalPosition = Vector3.Zero;
        SkipCutScence();
        Player.Object.WorldAngles = new Vector3(0f, Player.PlayerRotationDefaltY, 0f);
        ShowAids(true);
        MainUIEvent.Instance?.UpdateAnchor();
    }

    private static void ShowAids(bool shown)
    {
        Player.gun.Weight?.On = shown; // The gun's sway also holds the camera in place.
        Player.gun.directionLineForCrossbow?.Active = shown && Player.gun.gunID == GUNID.Crossbow_001;
        MainUIEvent.Instance?.thumbEffect.Active = shown;
    }

    /// <summary>One at a time, so that the battle does not begin with a hitch.</summary>
    private IEnumerator<Wait> DestroyZombieInCutscene()
    {
        ZombieInCutscene.ForEach(actor => actor.Object.Active = false);
        foreach (ZombieCutscene actor in ZombieInCutscene)
        {
            actor.Object.Destroy();
            yield return Wait.Seconds(BetweenRemovals);
        }
    }

    private sealed class Playing
    {
        public CutSceneManager? Manager;
    }
}
