/*
 * Sends the requests that ask for, spend and buy energy, and takes in their answers. Successful
 * answers go through ApplyEnergy, which copies points and clocks into Game.worldOpsAp. A
 * successful spend also brings the code of the battle and calls AlmostReadyToPlay on the screen,
 * so the battle starts only after the server has agreed. For a purchase the gold is taken before
 * the call, and each way to fail has to lead to Refund.
 */
using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using SableFen.Protocol;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>The mode's energy is the server's: asking for it, spending it and buying it.</summary>
public sealed partial class WorldOpsServerController : ISeasonEnergy
{
    private const int EnergyType = 100;

    public int oneAPPrice { get; private set; } = -1;

    /// <summary>Names the battle that was paid for last; it goes back with the score.</summary>
    public string battlePrivateCode { get; private set; } = "na";

    /// <summary>Asks for the energy, and offers a refill unless it is full.</summary>
    public void WORequest_AskingCrtAP()
    {
        ShowAsking(true);
        // The answer normally closes the waiting popup; when the command is not sent no answer
        // will do it, so it is closed here.
        if (!PushCmd(VKCmd.WO_CMD_ASKING_CURRENT_AP, NewRequest(), WOResponse_AskingCrtAP))
        {
            ShowAsking(false);
        }
    }

    public void WORequest_DecreaseAP(int deltaAP)
    {
        FBEncode request = NewRequest();
        request.addInt(VKKeys.SF_CLIENT_KEY_DELTA_AP, deltaAP);
        // During a temporary block nothing is sent, and the player gets the same error handling as
        // after a refused spend.
        if (isWOTempBlock())
        {
            Screen?.HideIconWaiting();
            HandleErrorResp();
        }
        else if (!PushCmd(VKCmd.WO_CMD_DECREASE_AP, request, WOResponse_DecreaseAP))
        {
            Screen?.HideIconWaiting();
        }
    }

    /// <param name="buyAPGoldValue">Taken already; it is given back unless the server confirms.</param>
    public void WORequest_IncreaseAP(bool isFullRefill, int buyAPGoldValue, int amount)
    {
        FBEncode request = NewRequest();
        request.addBoolean(VKKeys.SF_CLIENT_KEY_IS_FULL_REFILL_AP, isFullRefill);
        request.addInt(VKKeys.SF_CLIENT_KEY_REFILL_AP_AMOUNT, amount);
        // Gold comes back on two separate paths: here when the command is not sent, and in
        // Answered when the reply is missing or reports failure.
        if (!PushCmd(VKCmd.WO_CMD_INCREASE_AP, request, Answered))
        {
            Refund();
        }

        void Answered(int code, FBDecode? reply)
        {
            // Done before the reply is judged, so the delay of the command is reset after success
            // and failure alike.
            ResetCommandDelay(VKCmd.WO_CMD_INCREASE_AP);
            if (Reply.IsSuccess(reply))
            {
                ApplyEnergy(reply!);
            }
            else
            {
                Refund();
            }
        }

        void Refund()
        {
            // A purchase that cost no gold has nothing to give back, so no trade is booked for it.
            if (buyAPGoldValue > 0)
            {
                Game.AddPayMoney(buyAPGoldValue, TradeFeature.BuyAP, isMuteLog: true);
            }
        }
    }

    /// <summary>
    /// A full refill is sent as amount 1 together with the flag; otherwise the amount is the bonus
    /// for an ad.
    /// </summary>
    public void IncreaseAP(bool isFull, int goldPaid) =>
        WORequest_IncreaseAP(isFull, goldPaid, isFull ? 1 : SellingAPBox.ADS_AP_BONUS_WO);

    private static void ShowAsking(bool isAsking) =>
        GuiManager.instance.bigMap.ActiveRequestPopupWaiting(SellingAPType.WORLDOPS, isAsking);

    private void WOResponse_AskingCrtAP(int code, FBDecode? reply)
    {
        ShowAsking(false);
        ResetCommandDelay(VKCmd.WO_CMD_ASKING_CURRENT_AP);
        // The connection is judged before the content. An Ok code with no readable reply ends
        // silently, as the last branch needs a reply.
        if (code != Net.HttpClient.Ok)
        {
            SeasonNotice.Tell(SeasonNotice.NoConnection);
        }
        else if (Reply.IsSuccess(reply))
        {
            ApplyEnergy(reply!);
            if (!Game.worldOpsAp!.IsFull())
            {
                GuiManager.instance.sellingAPBox.Show(SellingAPType.WORLDOPS);
            }
        }
        else if (reply != null)
        {
            SeasonNotice.Tell(Say("Comunicate with server get errors"));
        }
    }

    private void WOResponse_DecreaseAP(int code, FBDecode? reply)
    {
        Screen?.HideIconWaiting();
        if (code != Net.HttpClient.Ok)
        {
            // Only a failed connection resets the delay of the command here; the branches for an
            // answer leave it alone.
            ResetCommandDelay(VKCmd.WO_CMD_DECREASE_AP);
            SeasonNotice.Warn(SeasonNotice.NoConnection);
        }
        else if (Reply.IsSuccess(reply))
        {
            ApplyEnergy(reply!);
            // Success only says that the request was handled. A result of 1 means that the battle
            // is granted; any other value, or a missing one read as -1, opens the energy box
            // instead. The energy is applied before this, so the points are up to date in both
            // cases.
            if (reply!.getInt(VKKeys.SF_RESP_INT_RESULT, -1) == 1)
            {
                battlePrivateCode = reply.getString(VKKeys.SF_RESP_PRIVATE_CODE, "na")!;
                Screen?.AlmostReadyToPlay();
            }
            else
            {
                GuiManager.instance.sellingAPBox.Show(SellingAPType.WORLDOPS);
            }
        }
        else if (reply != null)
        {
            RecordFail(reply);
            HandleErrorResp();
        }
    }

    /// <summary>The points, and the two clocks where the reply has them.</summary>
    private void ApplyEnergy(FBDecode reply)
    {
        bool hasClock = reply.containsKey(VKKeys.SF_RESP_SYSTEM_TIMER);
        // A reply without the server's time leaves the last known one in place.
        systemTimer = hasClock ? reply.getLong(VKKeys.SF_RESP_SYSTEM_TIMER) : systemTimer;
        if (Game.worldOpsAp is not { } energy)
        {
            return;
        }

        energy.curAP = reply.getInt(VKKeys.SF_RESP_CURRENT_AP, -1);
        // A refill time of -1 is passed over, which keeps the checkpoint known so far.
        if (reply.getLong(VKKeys.SF_RESP_LASTIME_REFILL) is not -1 and var checkpoint)
        {
            energy.SetLastCheckPointRefillAP(checkpoint);
        }

        // The server's time and the local clock are handed over as a pair taken at one moment.
        // Without a new server time this must be skipped, for an old systemTimer paired with the
        // present local time would set the energy clock back.
        if (hasClock)
        {
            energy.SetRemoteTimer(systemTimer, (float)Clock.RealTime);
        }
    }
}
