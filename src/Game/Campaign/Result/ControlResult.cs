using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Campaign.Settlement;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Result;

/// <summary>
/// The result screen: the outcome over the frozen scene, then statistics and rewards, then the return to the map.
/// A touch skips ahead, and closes it once everything is shown. Each battle gets a new one.
/// </summary>
[Template("Prefab/UI/Result")]
public sealed partial class ControlResult : GameScreen
{
    private const float AfterWin = 2f,
        AfterLoss = 5f;
    private const double TouchInterval = 0.5;

    /// <summary>The result has begun, and the way back to the map.</summary>
    public bool isEndBattle,
        isClosing;

    /// <summary>Skips all pending animation.</summary>
    public bool forceshowreward;

    /// <summary>Contents shown so far.</summary>
    public int idShow;

    /// <summary>Real time of the last touch that counted.</summary>
    public double lasttimepressclose;

    /// <summary>What the battle has changed; this screen shows it.</summary>
    private BattleSettlement settlement = null!;

    private string nameOfMission = "";

    private static VSystem game => VSystem.instance;

    private static GuiManager gui => GuiManager.instance;

    private static Gameplay battle => Gameplay.instance;

    public override ScreenLayer Layer => ScreenLayer.Outcome;

    public void ShowMe()
    {
        if (isEndBattle)
        {
            return;
        }

        isEndBattle = true;
        FreezeBattle();
        nameOfMission = NameOfMission(); // A won mission makes way for the next.
        settlement = game.BeginSettlement();
        forceshowreward = false;
        Open();
        SoundManager.instance.PlayResultMusic(Play(settlement.LooksWon ? EffectID.P_Winner : EffectID.P_Defeat));
        ShowOutcome(settlement.LooksWon);
        StartRoutine(OnCompleteAuto(game.isWin ? AfterWin : AfterLoss, idShow));
    }

    /// <summary>A touch anywhere goes on: from the outcome to the report, through that, and to the map.</summary>
    public void OnCloseClick()
    {
        if (Clock.RealTime - lasttimepressclose <= TouchInterval)
        {
            return;
        }

        lasttimepressclose = Clock.RealTime;
        if (idShow == 0)
        {
            ShowResult();
        }
        else if (prompt.ActiveInScene)
        {
            Close();
        }
        else
        {
            CompleteShowReward();
        }
    }

    public void CompleteShowReward() => forceshowreward = true;

    /// <summary>Back to the map. The screen itself stays until that has loaded.</summary>
    public new void Close()
    {
        if (isClosing)
        {
            return;
        }

        isClosing = true;
        settlement.Settle();
        if (idShow == 0)
        {
            ShowResult();
        }

        tweenNum?.Complete();
        HideExtraReward();
        LogDeclinedVideo();
        game.gameNextState = GameState.GAME_STATE_LOADING_MAP;
        lbBtnQuit.Text = Say("Loading...");
        gui.autoShowQ = settlement.Mission == MissionType.RegionMission; // Battles beside the campaign are chosen on the map.
        game.LogEndBattleInfos(game.isWin ? "Win" : "Lose");
        game.adsController.ShowInterstitialAds(INTERSTITIAL_SEGMENT.END_MISSION);
    }

    /// <summary>Its two pages depend on the outcome, and each is made once, when its time comes.</summary>
    protected override void Build() { }

    protected override void OnBack() => OnCloseClick();

    private static float Play(EffectID sound) => SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID(sound));

    private static void FreezeBattle()
    {
        gui.comboController.combo?.EndCombo();
        SoundManager.instance.StopSoundBack();
        foreach (
            GuiController mark in (ReadOnlySpan<GuiController>)[gui.radaController, gui.comboController, gui.shotPopupController]
        )
        {
            gui.Hide(mark);
        }

        if (MainUIEvent.Instance is { } hud)
        {
            hud.DisableEffect();
            hud.StopGunAnimation();
            hud.VisibleAll(false);
        }

        battle.PauseAllZombie(ZombieHold.End);
        if (game.player is { } player)
        {
            player.gun.isEndBattle = true;
        }
    }

    private void ShowResult()
    {
        if (settlement.IsWorldOps)
        {
            ShowWorldOpsResult();
        }
        else
        {
            ShowMainResult();
        }
    }

    private IEnumerator<Wait> OnCompleteAuto(float timeAlive, int shown)
    {
        yield return Wait.Seconds(timeAlive);
        if (idShow == shown)
        {
            ShowResult();
        }
    }
}
