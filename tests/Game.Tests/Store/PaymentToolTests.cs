/*
 * Checks what stands beside a purchase: the saved payment record, the delayed notice with the
 * clock's return, and the window of faults. Each test begins with Arrive, and the first calls it
 * twice, so that the record has to come back from Preferences as after a restart.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Store;

namespace SableFen.Game.Tests.Store;

/// <summary>What stands ready beside the road of a purchase.</summary>
public sealed class PaymentToolTests : BuyingGame
{
    private const string Record = "paymentData";

    [Fact]
    public void A_payment_that_waits_for_the_server_outlasts_a_restart_and_an_incomplete_one_does_not()
    {
        const string Waiting =
            """{"itemID":"gold","itemReceipt":"signed","isNeedServerRetry":true,"sectionID":"7","payload":"ours"}""";
        Arrive();
        Preferences.SetText(Record, Waiting);
        Preferences.SaveNow();
        Arrive();
        Payments.CheckToServerRetry();
        // Adds the last part of the flow; "S;COPGS;" must be there before it.
        Payments.EndPaymentTracking("EWS;");
        Payments.SavePayment();
        Assert.Equal(("S;COPGS;EWS;", Waiting), (Payments.paymentFlow.ToString(), Preferences.GetText(Record)));
        (Payments.paymentData with { payload = "" }).Save();
        // With an empty payload the record is incomplete, and Save must leave no key behind.
        Assert.False(Preferences.HasKey(Record));
    }

    [Fact]
    public void While_the_game_s_clock_stands_the_notice_comes_and_the_clock_goes_on()
    {
        Arrive();
        Clock.IsPaused = true;
        Payments.StartRoutine(Payments.ShowTooltipAfterDelay(1f));
        Payments.StartRoutine(PaymentController.RevertNormalTimeScale(2f));
        // 1.5 seconds lie between the notice's 1 and the clock's 2, so the scale is still 0; one
        // more second passes both. The routines have to count on while the clock is paused.
        Pass(1.5f);
        AssertTold(Thanks);
        Assert.Equal(0f, Clock.Scale);
        Pass(1f);
        Assert.Equal(1f, Clock.Scale);
    }

    [Fact]
    public void The_window_of_payment_faults_shows_to_developers_only()
    {
        Arrive();
        HudController window = Gui.bigMap.Object.AddPanel("Faults", Gui.bigMap.Object.Room()).Object.Add<HudController>();
        window.render = true;
        Pass(0.1f);
        Assert.False(window.Object.Below("Verify")!.ActiveInScene);
        Game.isUseCheat = true;
        Click(window.Object.Below("Verify"));
        Assert.Equal((true, false), (window.isFailedVerify, window.isFailedRequestPayload));
    }
}
