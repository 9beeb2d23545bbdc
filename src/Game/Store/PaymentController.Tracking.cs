/*
 * Keeps a few facts about purchases in the preferences and reports payments to analytics.
 * LoadPayment reads the facts when the controller is created; SavePointLastestPaymentId and
 * SaveValueForTracking write them back. Tags gather in paymentFlow until EndPaymentTracking meets
 * one that ends a payment and sends the whole flow. LogFailure reports each failure, and through
 * LogFirstPurchase also the first outcome of the installation.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Services;

namespace SableFen.Game.Store;

/// <summary>What the preferences remember of purchases, and what analytics hears.</summary>
public sealed partial class PaymentController
{
    private const string NoPack = "N/A";
    private const string KeyLastPack = "lastpackIAP",
        KeyLastPackOfDay = "lastpackIAPSameDay",
        KeyLastPackTime = "lastpackCurrentTicks",
        KeyStarted = "lastestItemePurchaseId",
        KeyFirstSignal = "alreadyFirstSignalPurchase";

    /// <summary>The product granted last: at all, within a day, and in this run.</summary>
    public string lastpackPurchase { get; private set; } = NoPack;

    public string lastpackSameDay { get; private set; } = NoPack;

    /// <summary>
    /// Not kept in the preferences, so it starts as "N/A" in each run.
    /// </summary>
    public string lastpackSameSession { get; private set; } = NoPack;

    /// <summary>The product for which the store's dialog was opened last.</summary>
    public string lastestItemePurchaseId { get; private set; } = "";

    /// <summary>What an older build saved for the server to retry.</summary>
    public PaymentData paymentData { get; private set; } = new();

    public bool isUseServer { get; set; } = true;

    public void SavePayment() => paymentData.Save();

    public void CheckToServerRetry()
    {
        if (paymentData.IsComplete && Game.userData.udid != "")
        {
            paymentFlow.Append("S;COPGS;");
        }
    }

    /// <summary>Adds a tag to the flow; one that ends a payment is reported with the whole flow.</summary>
    public void EndPaymentTracking(string status)
    {
        paymentFlow.Append(status);
        // The whole tag must match, and "EWTO" has no semicolon. Other tags give null and are only
        // added to the flow. Without the server the code moves up by 3, so "EWE;" is reported as 1
        // with it and as 4 without.
        int? outcome = status switch
        {
            "EWS;" => 0,
            "EWE;" or "EWTO" => 1,
            "EBC;" => 2,
            _ => null,
        };
        if (outcome is { } code)
        {
            TrackingManager.LogPaymentStatus(
                (PaymentStatus)(isUseServer ? code : code + 3),
                code == 0 ? PaymentError.NO_ERROR : PaymentError.ERROR_OTHERS,
                paymentFlow.ToString(),
                LogDashboard.FACEBOOK
            );
        }
    }

    /// <summary>
    /// EndPaymentTracking leaves the flow as it is, so without this call the tags of one payment
    /// run on into the next report.
    /// </summary>
    public void ClearPaymentFlow() => paymentFlow.Clear();

    private static void DeleteSavePointLastestPaymentId() => Preferences.Delete(KeyStarted);

    private void LoadPayment()
    {
        paymentData = PaymentData.Load();
        lastpackPurchase = Preferences.GetText(KeyLastPack, NoPack);
        // Without a saved time the pack of the day is read as it stands. With one, it counts for a
        // day: saved 25 hours ago, it loads as "N/A".
        bool isOld = Preferences.HasKey(KeyLastPackTime) && Countdown.Since(KeyLastPackTime, TimeSpan.FromDays(1)).IsOver;
        lastpackSameDay = isOld ? NoPack : Preferences.GetText(KeyLastPackOfDay, NoPack);
        lastestItemePurchaseId = Preferences.GetText(KeyStarted);
    }

    private void SavePointLastestPaymentId(string id)
    {
        lastestItemePurchaseId = id;
        Preferences.SetText(KeyStarted, id);
        // Saved at once, so that LoadPayment finds the id even if the game ends during the
        // purchase.
        Preferences.Save();
    }

    /// <summary>
    /// Writes the properties as they are now, so they must be set before the call. It also starts
    /// the day anew that LoadPayment measures.
    /// </summary>
    private void SaveValueForTracking()
    {
        Preferences.SetText(KeyLastPack, lastpackPurchase);
        Preferences.SetText(KeyLastPackOfDay, lastpackSameDay);
        Countdown.Begin(KeyLastPackTime);
    }

    /// <summary>The first outcome on this installation only.</summary>
    private void LogFirstPurchase(string purchaseId, bool isSuccess, string failReason)
    {
        // The key's presence counts, not its value. A failure uses up the one report just as a
        // success does.
        if (!Preferences.HasKey(KeyFirstSignal))
        {
            TrackingManager.LogFirstPurchase(
                PriceOf(purchaseId),
                CurrencyOf(purchaseId),
                purchaseId,
                isSuccess,
                failReason,
                LogDashboard.APPSFLYER
            );
            Preferences.SetInt(KeyFirstSignal, 1);
        }
    }

    private void LogFailure(string productId, string reason, string? details = null)
    {
        LogFirstPurchase(productId, false, reason);
        TrackingManager.LogFailPurchase(
            PriceOf(productId),
            CurrencyOf(productId),
            productId,
            details ?? reason,
            LogDashboard.APPSFLYER
        );
    }

    private string PriceOf(string id) => GetLocalizedRealPrice(id, GetRealCurrencies(id).ToString(CultureInfo.InvariantCulture));

    private string CurrencyOf(string id) => GetLocalizedCurrency(id, "USD");
}
