using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;

namespace SableFen.Game.Core;

/// <summary>What the player has paid for, and the special cash pack's window.</summary>
public sealed partial class VSystem
{
    /// <summary>A purchase has been granted and saved. Screens that show what is on sale refresh on this.</summary>
    public event Action<Product>? PurchaseGranted;

    public ePaymentStore paymentStore { get; } = ePaymentStore.GoogleStore;

    /// <summary>The gift that comes with the first purchase, once its dialog has shown it.</summary>
    public PromoPack? firstPurchasePack { get; set; }

    /// <summary>The player has never paid.</summary>
    public bool IsFreeUser() => userData is { purchasedmoney: <= 0f, userType: 0 } && purchasedCount < 1;

    public bool isPaidUser() => purchasedCount >= 1 || userData.purchasedmoney > 0f;

    public bool isSubscriptionPackOnGoing(int purchaseId) =>
        userData.serverTimeStartDailyPacks.ContainsKey(purchaseId)
        && userData.localTimeLastDailyPacks.ContainsKey(purchaseId)
        && userData.localTimeStartDailyPacks.TryGetValue(purchaseId, out long owed)
        && (owed < DialogDailyPack.FirstStartDate || DaysLeftOf(purchaseId) > 0);

    /// <summary>Whole days, by the server's clock, until a daily pack can be bought again; 0 or less when it can.</summary>
    public long DaysLeftOf(PackConfig pack) =>
        (long)Math.Ceiling(userData.WaitForPack(pack.paymentIdx, pack.paymentParam)?.Left.TotalDays ?? 0);

    private long DaysLeftOf(int product) =>
        ConfigManager.instance.configBasicGamePack.GetConfigByPaymentIdx(product) is { } pack ? DaysLeftOf(pack) : 0;

    public bool IsSpecialCashPackVisible() =>
        userData.lastTimeOpenSpecialCashPack != 0 && !SpecialCashWait(ConfigManager.instance.specialCashPackTimelife).IsOver;

    public List<RecommendPackID> GetSpecialCashPackFromUserData() =>
        userData.curIdSpecialCashPackByGun >= 1 && IsSpecialCashPackVisible()
            ? [new(RecommendPackMng.TYPE.SPEICAL_CASH, userData.curIdSpecialCashPackByGun)]
            : [];

    public List<RecommendPackID> GetSpecialCashPackFullForCheat() =>
        [
            .. Enumerable
                .Range(0, ConfigManager.instance.configSuggestionCash.count)
                .Select(row => new RecommendPackID(RecommendPackMng.TYPE.SPEICAL_CASH, row)),
        ];

    /// <summary>Ticks that one of the special cash packs still shows.</summary>
    public long SpecialCashTicksLeft(RecommendPackRecord pack) =>
        SpecialCashWait(ConfigManager.instance.configSuggestionCash.GetConfigById(pack.index)?.lifeTime ?? 0).Left.Ticks;

    private Countdown SpecialCashWait(double seconds) =>
        Countdown.Since(ref userData.lastTimeOpenSpecialCashPack, TimeSpan.FromSeconds(seconds));

    public void ResetHistorySpecialCashPack() =>
        (userData.lastTimeOpenSpecialCashPack, userData.curIdSpecialCashPackByGun) = (0, -1);

    internal void CallPurchaseGranted(Product product) => PurchaseGranted?.Invoke(product);

    /// <summary>From the first map on, the store delivers what it still holds.</summary>
    private static void ConnectStore() => _ = PaymentController.instance;
}
