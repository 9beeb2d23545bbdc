using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Ui;

/// <summary>What loadings do to the screens: nothing can be touched meanwhile, and the map reopens what the battle was started from.</summary>
public sealed partial class GuiManager
{
    private const int FramesBeforeReopening = 5;

    /// <summary>Reopen the region screen after the next return to the map.</summary>
    public bool autoShowQ;

    private bool delayShowQ,
        delayShowMonkeyEvent;

    /// <summary>A screen is to open by itself when the map is back.</summary>
    public bool IsReopeningPending => autoShowQ || delayShowQ || autoShowMonkeyEvent || delayShowMonkeyEvent;
    private int curCountFrame;

    private SceneObject inputLock = null!;

    /// <summary>While it is on, it takes every touch and the back key.</summary>
    public bool lockAllControl
    {
        get => inputLock.Active;
        set => inputLock.Active = value;
    }

    /// <summary>The progress screen covers them now. Left to the launch's delay, they would stay over a battle that loads quickly.</summary>
    [LoadingStep(typeof(BattleLoading), 1)]
    private static void CloseMenus()
    {
        instance.StopRoutine(nameof(CallHideAll));
        instance.Screens.CloseAllOfMap();
    }

    private void WatchLoadings()
    {
        UiRoot over = UiRoot.Create("InputLock", depth: 50);
        over.Object.Add<GlobalData>();
        inputLock = over.Object.AddPanel("Lock", over.LocalRect).Object;
        inputLock.Add<TouchArea>();
        inputLock.Add<BackKey>();
        inputLock.Active = false;
        LoadingManager.instance.LoadingSceneStart += LoadingStart;
        LoadingManager.instance.LoadingSceneEnd += LoadingEnd;
    }

    private void LoadingStart() => lockAllControl = true;

    private void LoadingEnd()
    {
        lockAllControl = false;
        if (VSystem.instance.curSceneID != SceneID.Map)
        {
            Screens.CloseAllOfMap(); // A quick loading is over before CallHideAll's time.
            return;
        }

        StopRoutine(nameof(CallHideAll)); // A battle that came to nothing must not close what reopens now.
        // After its first battle, the first story leads to the shop instead.
        delayShowQ |=
            autoShowQ
            && !TutorialManager.instance.IsTutorialPlay(TutorialManager.STORIES.FIRSTSTORY, TutorialManager.SPECSTEP.GO_GUN_SHOP);
        delayShowMonkeyEvent |= autoShowMonkeyEvent;
        autoShowQ = autoShowMonkeyEvent = false;
        lockAllControl = delayShowQ || delayShowMonkeyEvent;
        curCountFrame = 0;
    }

    /// <summary>The map gets some frames to settle before something opens over it.</summary>
    private void StepReopening()
    {
        if (!(delayShowQ || delayShowMonkeyEvent) || curCountFrame++ < FramesBeforeReopening)
        {
            return;
        }

        bool showsMonkeyEvent = delayShowMonkeyEvent;
        delayShowQ = delayShowMonkeyEvent = lockAllControl = false;
        if (showsMonkeyEvent)
        {
            eventGunTrial.ShowEventWeek(eventGunTrial.curEventWeek);
        }
        else
        {
            bigMap.ReturnFromBattle();
        }

        Touches.AwaitReader(hasOpened: true); // Until now the loading screen hid it.
    }
}
