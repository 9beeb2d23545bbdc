/*
 * Ends a match and leads from it to the result and back to the map. Show stops the battle, looks
 * for the player's own fighter, opens the page and fills it. Close leaves for the map and sends
 * the score, while DoubleReward raises the reward before that. Screens and widgets outlive a
 * match, so Show sets all that depends on it.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Pvp;

/// <summary>The end of a match: the scoreboard, and what it has brought.</summary>
[Template("Prefab/UI/PvP/Result")]
public sealed partial class PVPResultUI : GameScreen
{
    public override ScreenLayer Layer => ScreenLayer.Outcome;

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    public void Show()
    {
        StopBattle();
        List<BattlePlayer> fighters = Gameplay.instance.playersInPvp;
        if (fighters.Find(one => one.IsYou) is not { } own)
        {
            Game.gameNextState = GameState.GAME_STATE_LOADING_MAP; // The place had no room for a match.
            return;
        }

        Open();
        // Comes before the reward, because it sorts the fighters and writes the player's rank into
        // the same object that ShowReward gets. The title follows last, as it reads mpRank from
        // the reward.
        battlescoreboard.Show(fighters, showsKiller: false);
        battleReward.ShowReward(own);
        ShowPlace(battleReward.mpRank);
        cheatObj.Active = Game.isUseCheat;
        ShowAdsVideoButton();
    }

    /// <summary>Back to the map, which opens the lobby.</summary>
    public new void Close()
    {
        // A second call does nothing, so the score is not sent twice.
        if (!IsOpen)
        {
            return;
        }

        base.Close();
        Gui.autoShowQ = true;
        Gui.bigMap.ActiveAPBar(SellingAPType.OFFLINE);
        Game.gameNextState = GameState.GAME_STATE_LOADING_MAP;
        battleReward.SendScore();
        Game.adsController.ShowInterstitialAds(INTERSTITIAL_SEGMENT.END_MISSION);
    }

    public void ShowAdsVideoButton() => goBtnVideo.Object.Active = Game.adsController.CanShowVideoAds(SEGMENT_ID.DOUBLE_CASH_PVP);

    public void OnClickShowVideoAds()
    {
        TrackingManager.LogImpressedByAds(IMPRESSADS_TYPE.DOUBLE_CASH_PVP, IMPRESSADS_RESULT.WATCHED, LogDashboard.ALL);
        Game.adsController.ShowVideoIfOnline(SEGMENT_ID.DOUBLE_CASH_PVP);
    }

    /// <summary>The video has been watched.</summary>
    public void DoubleReward()
    {
        // The button doubles as the guard: it goes off first, and a repeated call finds it off.
        if (IsOpen && goBtnVideo.Object.Active)
        {
            goBtnVideo.Object.Active = false;
            battleReward.DoubleReward();
        }
    }

    protected override void OnBack()
    {
        // Going back is ignored until the reward is shown.
        if (battleReward.IsShown)
        {
            Close();
        }
    }

    private static void StopBattle()
    {
        // Set before the respawn screen is hidden below, whose Closed would otherwise bring the
        // HUD back.
        Game.isGameEnded = true;
        Gui.comboController.combo?.EndCombo();
        if (MainUIEvent.Instance is { } hud)
        {
            hud.DisableEffect();
            hud.StopGunAnimation();
            hud.VisibleAll(false);
        }

        SoundManager.instance.ForceStopSoundBack();
        SoundManager.instance.PlayResultMusic(0f);
        if (Game.player is { } player)
        {
            player.gun.isEndBattle = true;
        }

        Gui.Existing<PVPRespawnUI>()?.Hide();
        Gui.Existing<PVPKillerLog>()?.Close();
        VMessageBox.instance.Hide(); // The question whether to leave.
        if (Gui.optionControllerController.isShowing)
        {
            Gui.Hide(Gui.optionControllerController);
        }
    }
}
