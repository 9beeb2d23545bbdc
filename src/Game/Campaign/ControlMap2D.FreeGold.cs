/*
 * Offers gold for watching a video, times out a request for an offer wall, and refills the depot's
 * free spins. FreeCashOpen shows a box whose buttons lead to AskOfferWall, to closing, or to the
 * video. AskOfferWall starts a timer that FreeCashSection advances on each call until it ends in a
 * message.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>What costs nothing: gold for a video, and the depot's free spins.</summary>
public sealed partial class ControlMap2D
{
    private const int GoldForVideo = Offers.GuiWatchVideo.GiftGold;
    private const float OfferWallPatience = 10f;

    private int typeOfFreeGoldProvider = -1;

    /// <summary>Game time since an offer wall was asked for; none while no wall is.</summary>
    private float? timeShowLoadingFreeCash;

    internal static bool OffersFreeGold() => Ads.CanShowVideoAds(SEGMENT_ID.FREE_GOLD);

    private static AdsController Ads => VSystem.instance.adsController;

    public void FreeCashOpen()
    {
        if (!MayLeaveMap)
        {
            return;
        }

        // The door appears under this same test, but the answer may have changed by the time it is
        // pressed.
        if (!OffersFreeGold())
        {
            AdsController.TellNoVideo();
            return;
        }

        VMessageBox box = VMessageBox.instance;
        box.Show(
            VMessageType.CustomOfferWall,
            UiScreen.Say("FREE GOLD"),
            "",
            () => AskOfferWall(0),
            box.Hide,
            () =>
            {
                box.Hide();
                Ads.ShowVideo(SEGMENT_ID.FREE_GOLD);
            },
            new ItemInfoShow("pack.gold.1", UiScreen.Say("Gold"), GoldForVideo, "+")
        );
    }

    /// <summary>No offer wall exists on the desktop, so the wait always runs out.</summary>
    public void AskOfferWall(int provider)
    {
        // Provider and timer are set together, so a second request restarts the wait from zero.
        VMessageBox.instance.Hide();
        (typeOfFreeGoldProvider, timeShowLoadingFreeCash) = (provider, 0f);
    }

    private static void UpdateFreeSpin()
    {
        // Refills only while no sub-map is open.
        if (VSystem.instance.IsNeedCheckFreeSpin() && VSystem.instance.subMapState == SubMapState.MAP_STATE_NONE)
        {
            VSystem.instance.RefillFreeSpins();
        }
    }

    private void FreeCashSection()
    {
        // With no request the timer is null: adding to null leaves null, and null >= 10 is false,
        // so nothing happens.
        timeShowLoadingFreeCash += Clock.Delta;
        if (timeShowLoadingFreeCash >= OfferWallPatience)
        {
            // Cleared before the message, so one request gives one message. The box asks with
            // provider 0, which picks text 5179.
            timeShowLoadingFreeCash = null;
            string caption = typeOfFreeGoldProvider switch
            {
                0 => VUtil.GetString(5179),
                -1 => VUtil.GetString(5244),
                _ => VUtil.GetString(5243),
            };
            VSystem.Tell(caption);
        }
    }
}
