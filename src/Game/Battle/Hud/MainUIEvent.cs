using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Hud;

/// <summary>
/// The HUD of a battle: all that the player sees over the scene, every button, and the fire button's way to a shot.
/// One file a concern; how a shot is resolved stands with the player's weapons.
/// </summary>
public sealed partial class MainUIEvent : Component
{
    private static readonly RunSlot<Registered> registered = new(() => new Registered());

    /// <summary>Nearly nothing: what has this scale is not drawn, and can still grow.</summary>
    private static readonly Vector3 Shrunk = new(0.0001f);

    /// <summary>Buttons, which have no place in a screenshot.</summary>
    internal SceneObject[] _hideObjsWhenCaptureUI = [];

    /// <summary>The HUD of the battle under way; none outside battles.</summary>
    public static MainUIEvent? Instance => registered.Value.Display.OrNone();

    private static VSystem System => VSystem.instance;

    private static PlayerController player => VSystem.instance.player!;

    private static Gameplay Battle => Gameplay.instance;

    private static bool IsWorldOps => System.IsWorldOpsBattle;

    private static RegionMissionType RegionKind => System.regionMissionType;

    public void Init() => Log.Info("MainUIEvent Init()");

    public void Show()
    {
        Log.Info("MainUIEvent Show()");
        valueCurrentArmor = 0f;
        valueCurrentZombieDestroyed = valueCurrentZombieDestroyed_bak = Battle.currentZombieDestroyed;
        ShowBlockPanels();
        bool hasObjective =
            System.missiontype
            is MissionType.Challenge
                or MissionType.Normal
                or MissionType.Trial
                or MissionType.Sniper
                or MissionType.CrossbowEventTrialZombie
                or MissionType.RegionMission;
        ChallengeObjective.Object.Active = hasObjective;
        if (hasObjective)
        {
            powPanel.LocalPosition = new Vector3(0f, -140f, 0f);
        }

        System.isHoldPauseButton = false;
        System.adsController.DisplayBanner();
    }

    public void Hide()
    {
        LetGo();
        VSystem.instance?.adsController.HideBanner();
    }

    /// <summary>False while the player is down, a bullet is ridden, or a result is read.</summary>
    public bool IsVisible => Object.LocalScale != default;

    /// <summary>Shows or hides everything that lies over the battle, without switching anything off.</summary>
    public void VisibleAll(bool istrue)
    {
        Object.LocalScale = istrue ? Vector3.One : default;
        Ui.GuiManager screens = Ui.GuiManager.instance;
        screens.radaController.Present(istrue);
        screens.comboController.Present(istrue);
        screens.shotPopupController.Present(istrue);
        screens.giftController.Present(istrue);
    }

    /// <summary>Switches off every part of the HUD and hides the radar: the battle is over.</summary>
    public void HideAll()
    {
        foreach (SceneObject child in Object.Children)
        {
            child.Active = false;
        }

        Ui.GuiManager.instance.radaController.Present(false);
    }

    public void HideObjsToCaptureUI() => Array.ForEach(_hideObjsWhenCaptureUI, thing => thing.Active = false);

    public void ShowObjsWhenCompleteCaptureUI() => Array.ForEach(_hideObjsWhenCaptureUI, thing => thing.Active = true);

    /// <summary>Puts what hangs at the window's edges back there, after a cutscene has moved it.</summary>
    public void UpdateAnchor() => HudTemplate.PlaceCorners(corners);

    protected override void Created()
    {
        registered.Value.Display = this;
        Object.Add<BackKey>().Pressed += OnBackKey;
        System.BattleMenuOpened += HideHud;
        System.BattleMenuClosed += ShowHud;
    }

    protected override void Started() => SetUp();

    protected override void Step()
    {
        if (System.player == null)
        {
            return;
        }

        StepFinalShot();
        StepKillProgress();
        StepRage();
        UpdateAutoAim();
        StepTargetMarks();
        StepFireRate();
        StepPlaneCountdown();
        StepResetAr();
        StepGiftTime();
        StepBoss();
        StepVictim();
        StepValues();
        StepWorldOps();
        StepHeldFire();
        StepFighter();
        StepTurnButton();
        DrawTrails();
        StepShotsUnderWay();
        StepMarks();
        StepAiming();
        StepKeys();
    }

    protected override void Destroyed()
    {
        LetGo();
        EndSlowMotion();
        if (VSystem.IsInstanceValid())
        {
            System.BattleMenuOpened -= HideHud;
            System.BattleMenuClosed -= ShowHud;
        }
    }

    private static void HideHud() => Ui.GuiManager.instance.Hide(Ui.GuiManager.instance.mainUIController);

    private static void ShowHud() => Ui.GuiManager.instance.Show(Ui.GuiManager.instance.mainUIController);

    private sealed class Registered
    {
        public MainUIEvent? Display;
    }
}
