/*
 * Offers a rewarded video that spins the reels without gold. A click asks the ads controller for
 * the video; OnAdsOpenHandle then takes in whether it opened, and SetVideoSpin gives the spins.
 * CheckVideoSpin sets the button's text and state from the session flag, the waiting time and the
 * availability of a video.
 */
using SableFen.Art.Interface;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>The video that turns all three reels.</summary>
public sealed partial class ControlTimingGift
{
    private const SEGMENT_ID VideoPlace = SEGMENT_ID.SPIN_2;
    private const int TextWatch = 5063,
        TextUnavailable = 5064,
        TextNoVideo = 5065;

    /// <summary>False once a video was refused. It stays so until the game starts anew.</summary>
    public bool HasVideoSession { get; private set; } = true;

    /// <summary>A video was asked for. It tells whether one opened.</summary>
    public void OnAdsOpenHandle(bool isSuccess)
    {
        HasVideoSession = isSuccess;
        if (!isSuccess)
        {
            CheckVideoSpin();
            TellNoVideo();
        }
    }

    /// <summary>The video has been watched.</summary>
    public void SetVideoSpin()
    {
        // Settles reels that are still turning, since SetSpin below starts them again.
        FinishSpins();
        LogSpin(TGSpinType.Ads);
        foreach (
            TGItemPanel reel in (ReadOnlySpan<TGItemPanel>)
                [TGItemPanel.TimingGiftCash, TGItemPanel.TimingGiftConsumable, TGItemPanel.TimingGiftGold]
        )
        {
            // The enum value serves as the reel's index. A spin by video uses the free-spin
            // counter and rates, and the three add 3 to the total spin count. SetSpin does not
            // save, so one save follows the loop.
            SetSpin((int)reel, TGSpinType.Ads);
        }

        Game.SaveGameLocal();
    }

    private void ClickSpinVideo()
    {
        if (isSpinning())
        {
            return;
        }

        if (HasVideoSession && Game.adsController.CanShowVideoAds(VideoPlace))
        {
            Game.adsController.ShowRewardedVideoAds(VideoPlace);
        }
        else
        {
            TellNoVideo();
        }
    }

    private static void AskVideoStatus() => Game.adsController.RequestUpdateSpinStatus(VideoPlace);

    private static void TellNoVideo() =>
        VMessageBox.instance.Show(
            VMessageType.Information,
            Say("information"),
            VUtil.GetString(TextNoVideo),
            VMessageBox.instance.Hide,
            VMessageBox.instance.Hide
        );

    private void CheckVideoSpin()
    {
        // Turns ticks into seconds: 900,000,000 ticks give 90. A wait of exactly 0 still counts as
        // waiting; only a negative one is over.
        double wait = Game.adsController.GetSpinInterval(VideoPlace) / (double)TimeSpan.TicksPerSecond;
        bool isReady = HasVideoSession && wait < 0 && Game.adsController.CanShowVideoAds(VideoPlace);
        // While a reel turns the button is disabled but keeps its text.
        btnVideoSpin.IsInteractable = isReady && !isSpinning();
        btnVideoSpin.SetText(
            isReady ? VUtil.GetString(TextWatch)
            : HasVideoSession && wait >= 0 ? VUtil.TimeToString((int)wait, "00:00")
            : VUtil.GetString(TextUnavailable)
        );
    }
}
