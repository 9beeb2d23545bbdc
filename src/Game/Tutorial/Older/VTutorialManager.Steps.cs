using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Tutorial;

/// <summary>The step tutorials' talk panel, their ends, and the lists of what their hints may show.</summary>
public sealed partial class VTutorialManager : Component
{
    private const string OverlayPool = "TrailEffect";

    /// <summary>Which tutorial the talk panel speaks for.</summary>
    public TUTORIALDATA curTDATA;
    public int curNpcStep;

    /// <summary>While above 0, a click only finishes the typing.</summary>
    public float timeWait;

    /// <summary>Nothing clears it, so the first game's talk never goes on: the stories have taken its place.</summary>
    public bool isLoading = true;

    public enum TUTORIALDATA
    {
        FRISTGAME,
        INVIFRIEND,
        SNIPER,
    }

    /// <summary>Steps whose hint may show.</summary>
    public static List<int> tutoAssistCanShow => marks.Value.Assists;

    /// <summary>Talk steps that may show.</summary>
    public static List<int> stepNPCCanShow => marks.Value.Talks;

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    private static ConfigTutorial Table => ConfigManager.instance.configTutorial;

    /// <summary>The first game's steps count as taken for everybody.</summary>
    public void SkipTutorial()
    {
        if (Game.userData.tutorialStep < Table.GetEndTuto())
        {
            Game.userData.tutorialStep = Table.GetEndTuto();
            NPCClick_FirstGame();
        }
    }

    public void NPCClick()
    {
        if (timeWait > 0f)
        {
            Gui.goNpc.tweenTextMatrix.CompleteEff();
        }
        else if (curTDATA == TUTORIALDATA.FRISTGAME)
        {
            NPCClick_FirstGame();
        }
        else
        {
            HideTalk();
            Game.userData.tutorialStep2 += curTDATA == TUTORIALDATA.INVIFRIEND ? 1 : 0;
        }
    }

    /// <summary>For developers: the automatic player takes over.</summary>
    public static void AutoPlay()
    {
        Game.autoPlay.isAutoProcessMission = Game.autoPlay.isAutoPlayBattle = true;
        Game.autoPlay.CheckNewAction();
    }

    public static bool IsActiveTutorial2() =>
        Game.level == VDefine.LEVEL_UNLOCK_TUTORIAL_INVITEFRIEND && !isActiveTutorial2 && Game.isNetworkAvailable;

    public static bool IsActiveTutorialSniper() =>
        Game.userData.tutorialStep >= Table.GetEndTuto() && !isActiveTutorial3 && Game.isNetworkAvailable;

    public static void CompleteTutorial()
    {
        isTutorialPlay = false;
        Gui.vTutorialManager.curNpcStep = 0;
        ZoomMap();
        Game.ResetFreeSpin();
        Gui.bigMap.delayToTryOpenEventPackSaleoff = 8f;
        Gui.bigMap.CheckShowBtnEvent();
        Game.SaveGame();
        Game.ShowIconFacebookAndGoogle();
    }

    /// <summary>The cloud copy takes the new player's place, and the first tutorial ends with him.</summary>
    public static void CompleteTutorialToRestartGame()
    {
        VSystem.instance.ForgetServerDay();
        isTutorialPlay = false;
        ZoomMap();
    }

    /// <summary>The player has seen the list of friends.</summary>
    public static void CompleteTutorial2()
    {
        isTutorialPlay2 = isActiveTutorial2 = false;
        EndSideTutorial();
    }

    /// <summary>The player has looked through the scope.</summary>
    public static void CompleteTutorialSniper()
    {
        isTutorialPlay3 = isActiveTutorial3 = false;
        EndSideTutorial();
    }

    public static void LockAllControl(bool isEnable) => Gui.lockAllControl = isEnable;

    public static TutorialNodeOB? CreateTutorialNodeOB() =>
        ObjectPool.Named(OverlayPool).Spawn(TutorialNodeOB.Path, Gui._UIcamera)?.Get<TutorialNodeOB>();

    public static void FreeTutorialNodeOB(TutorialNodeOB overlay) => ObjectPool.Named(OverlayPool).Despawn(overlay.Object);

    public static void AddTutoAssistShow(int id)
    {
        if (!tutoAssistCanShow.Contains(id))
        {
            tutoAssistCanShow.Add(id);
        }
    }

    /// <summary>Two of the talks belong to one step each.</summary>
    public static void AddIDNpcNext(int id)
    {
        if ((id, Game.userData.tutorialStep) is not ((25, not 26) or (33, not 27)))
        {
            stepNPCCanShow.Add(id);
        }
    }

    /// <summary>Slows every zombie to a crawl, and holds back those that are to come.</summary>
    public static void PauseAllZombie()
    {
        isSlowMotion = true;
        if (Gameplay.IsInstanceValid())
        {
            Gameplay.instance.PauseAllZombie(ZombieHold.Story);
        }
    }

    public static void ResumeAllZombie()
    {
        if (isSlowMotion)
        {
            isSlowMotion = false;
            if (Gameplay.IsInstanceValid())
            {
                Gameplay.instance.ResumeAllZombie(ZombieHold.Story);
            }
        }
    }

    /// <summary>One step on in the first game, whose second phase is left out. True when that was its last.</summary>
    internal static bool AdvanceFirstGame()
    {
        ref int step = ref Game.userData.tutorialStep;
        step = step == Table.GetEndTutoPhaseONE() ? Table.GetEndTuto() : step + 1;
        if (step < Table.GetEndTuto())
        {
            return false;
        }

        isTutorialPlay = false;
        ZoomMap();
        return true;
    }

    protected override void Started() => SkipTutorial();

    private static void ZoomMap() => Gui.Existing<ControlMap2D>()?.PinchZoom.ZoomAfterTutorial();

    private static void HideTalk() => Gui.Existing<NPCGirl>()?.Close();

    private static void EndSideTutorial()
    {
        Gui.vTutorialManager.curNpcStep = 0;
        ZoomMap();
        HideTalk();
        LockAllControl(false);
        Game.isGameResourceChanged = true;
    }

    private void NPCClick_FirstGame()
    {
        if (isLoading || (curNpcStep <= 3 && Game.curSceneID == SceneID.Map))
        {
            return;
        }

        ResumeAllZombie();
        HideTalk();
        if (AdvanceFirstGame())
        {
            CompleteTutorial();
            Game.AskSyncDataAtTutorial();
        }
    }
}
