using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>The player's currencies. A positive amount is granted; a negative one is spent, or refused when it is not there.</summary>
public sealed partial class VSystem
{
    /// <summary>The one profile of the player.</summary>
    public UserData userData { get; private set; } = new();

    /// <summary>A spend was refused, with its currency and the whole price.</summary>
    public event Action<eTypeMoney, int, ePopupNotEnoughResourceOpenFrom>? SpendRefused;

    /// <summary>Cash, gold or event tokens were earned. Tokens come as <see cref="VirtualCurrency.OTHER"/>.</summary>
    public event Action<VirtualCurrency, int>? Earned;

    /// <summary>The profile changed since the last save.</summary>
    public bool isGameResourceChanged;

    /// <summary>Whether the last spend of gold went through. Shops read it right after the call.</summary>
    public bool isSpentGoldSuccess;

    /// <summary>Whether the last spend of PvP medals went through.</summary>
    public bool isSpentPVPMedalSuccess;

    public int gameMoney
    {
        get => userData.gameMoney;
        set
        {
            if (value >= 0)
            {
                userData.gameMoney = value;
            }

            GamemoneyChange?.Invoke();
        }
    }

    public int payMoney
    {
        get => userData.payMoney;
        set
        {
            userData.payMoney = value;
            PaymoneyChange?.Invoke();
        }
    }

    public int pvpMedal
    {
        get => userData.pvpMedal;
        set
        {
            userData.pvpMedal = value;
            PvPMedalChange?.Invoke();
        }
    }

    public int lazyEventTokens
    {
        get => userData.lazyEventTokens;
        set
        {
            userData.lazyEventTokens = value;
            LazyEventTokensChange?.Invoke();
        }
    }

    public int tapjoyMoney
    {
        get => userData.tapjoyMoney;
        set => userData.tapjoyMoney = value;
    }

    /// <summary>Grants or spends cash.</summary>
    public void AddGameMoney(
        int value,
        TradeFeature tradeLocation = TradeFeature.Unknown,
        bool isMuteLog = false,
        ePopupNotEnoughResourceOpenFrom openNotEnoughPopupFrom = ePopupNotEnoughResourceOpenFrom.Default
    )
    {
        if (value == 0 || !CanPay(gameMoney, value, eTypeMoney.GameMoney, openNotEnoughPopupFrom))
        {
            return;
        }

        TextChangeEff.gamemoney = value;
        gameMoney = Sum(gameMoney, value);
        Traded(VirtualCurrency.CASH, value, tradeLocation, isMuteLog);
        RemindAfterSpending(cash: -value, gold: 0);
    }

    /// <summary>Changes cash without the floating text.</summary>
    public void AddGameMoneyInvi(int value, TradeFeature tradeLocation = TradeFeature.Unknown, bool isMuteLog = false)
    {
        userData.gameMoney = Sum(gameMoney, value);
        GamemoneyChangeInvi?.Invoke();
        Traded(VirtualCurrency.CASH, value, tradeLocation, isMuteLog);
    }

    /// <summary>Grants or spends gold; <see cref="isSpentGoldSuccess"/> tells how a spend ended.</summary>
    public void AddPayMoney(int value, TradeFeature tradeLocation = TradeFeature.Unknown, bool isMuteLog = false)
    {
        if (value <= 0)
        {
            isSpentGoldSuccess = value < 0 && CanPay(payMoney, value, eTypeMoney.PayMoney);
            if (!isSpentGoldSuccess)
            {
                return;
            }
        }

        TextChangeEff.paymoney = value;
        payMoney = Sum(payMoney, value);
        Traded(VirtualCurrency.GOLD, value, tradeLocation, isMuteLog);
        RemindAfterSpending(cash: 0, gold: -value);
    }

    /// <summary>Changes gold without the floating text.</summary>
    public void AddPayMoneyInvi(int value, TradeFeature tradelocation = TradeFeature.Unknown, bool isMuteLog = false)
    {
        userData.payMoney = Sum(payMoney, value);
        Traded(VirtualCurrency.GOLD, value, tradelocation, isMuteLog);
        PaymoneyChangeInvi?.Invoke();
    }

    /// <summary>Grants or spends PvP medals; <see cref="isSpentPVPMedalSuccess"/> tells how a spend ended.</summary>
    public void AddPvPMedal(int value, TradeFeature tradelocation = TradeFeature.Unknown, bool isMuteLog = false)
    {
        if (value == 0)
        {
            return;
        }

        if (value < 0)
        {
            isSpentPVPMedalSuccess = CanPay(pvpMedal, value, eTypeMoney.PvPMedal);
            if (!isSpentPVPMedalSuccess)
            {
                return;
            }
        }

        TextChangeEff.pvpmedal = value;
        pvpMedal = Sum(pvpMedal, value);
        Traded(VirtualCurrency.MEDAL, value, tradelocation, isMuteLog);
    }

    /// <summary>Changes PvP medals without the floating text.</summary>
    public void AddPvPMedalInvi(int value, TradeFeature tradelocation = TradeFeature.Unknown, bool isMuteLog = false)
    {
        userData.pvpMedal = Sum(pvpMedal, value);
        Traded(VirtualCurrency.MEDAL, value, tradelocation, isMuteLog);
        PvPMedalChangeInvi?.Invoke();
    }

    /// <summary>Grants or spends tokens of the live event. A shortfall is refused silently.</summary>
    public void AddLazyEventTokens(int value, bool invi = false)
    {
        if (value == 0 || Sum(lazyEventTokens, value) < 0)
        {
            return;
        }

        if (value > 0)
        {
            if (!invi)
            {
                TextChangeEff.tokenamount = value;
            }

            Earned?.Invoke(VirtualCurrency.OTHER, value);
        }

        lazyEventTokens = Sum(lazyEventTokens, value);
        isGameResourceChanged = true;
    }

    public bool IsOwnedTheFirstShotgun(int shotgunid) => userData.inventory.ContainsKey(shotgunid);

    /// <summary>Balances stop at the largest number instead of turning into a debt.</summary>
    private static int Sum(int balance, int value) => (int)Math.Clamp((long)balance + value, int.MinValue, int.MaxValue);

    private bool CanPay(
        int balance,
        int value,
        eTypeMoney money,
        ePopupNotEnoughResourceOpenFrom from = ePopupNotEnoughResourceOpenFrom.Default
    )
    {
        if (value > 0 || (long)balance + value >= 0)
        {
            return true;
        }

        SpendRefused?.Invoke(money, value == int.MinValue ? int.MaxValue : -value, from);
        return false;
    }

    private void Traded(VirtualCurrency currency, int value, TradeFeature place, bool isMuteLog)
    {
        isGameResourceChanged = true;
        if (value > 0 && currency != VirtualCurrency.MEDAL)
        {
            Earned?.Invoke(currency, value);
        }

        if (!isMuteLog)
        {
            LogTrade(currency, value, place, "");
        }
    }

    private void LogTrade(VirtualCurrency currency, int value, TradeFeature place, string itemName)
    {
        if (value > 0)
        {
            trackingManager.LogFirebase_ReceiveVirtualCurrency(currency, value, place, itemName);
        }
        else if (value < 0)
        {
            trackingManager.LogFirebase_SpendVirtualCurrency(currency, value, place, itemName);
        }
    }
}
