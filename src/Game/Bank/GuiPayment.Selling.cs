/*
 * Sells boosts, grenades and aid kits for in-game money in two steps. BuyItemInGame describes the
 * item and shows a dialog; a yes there leads through its local Buy to BuyItemInGameOK, which takes
 * the price and hands over the goods. The item id decides both the heading in the first step and
 * the kind of goods in the second.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Bank;

/// <summary>Grenades, aid kits and boosts for gold or cash.</summary>
public sealed partial class GuiPayment
{
    /// <summary>
    /// Neither may equal the id of a boost, because BuyItemInGameOK tests for these two and treats
    /// whatever is left as a boost.
    /// </summary>
    public const int GrenadeItem = 20,
        AidKitItem = 21;

    private const int TitleConfirm = 3005,
        TextBuy = 3006,
        TextNotSoldHere = 5104,
        TextForGood = 5107;

    /// <summary>In the order of the kinds; double experience has a fixed text.</summary>
    private static readonly int[] boostNames = [5108, 5109, 5110, 5111, 5112, 0, 5113, 5114];

    /// <summary>Asks first.</summary>
    /// <param name="itemID">10 + a boost's kind, or one of the two supplies.</param>
    public void BuyItemInGame(
        int itemID,
        string iconName,
        int amount,
        int price,
        PriceType priceType,
        Action? yesAction,
        string nameItem
    )
    {
        // With the first boost id at 10, item 12 becomes kind 2, whose name is text 5110.
        var boost = (BoostItems)(itemID - VSystem.FirstBoostItemId);
        bool isKept = VSystem.IsPermanent(boost);
        // The range is tested first because a supply's number would run past the end of
        // boostNames. Double experience comes before the lookup, as its entry there is 0.
        string head =
            boost is < 0 or >= BoostItems.Count ? ""
            : boost == BoostItems.DoubleXP ? UiScreen.Say("[FFFFFF]Double XP[-]") + "\n\n"
            : (isKept ? $"{VUtil.GetString(TextForGood)} \n" : "") + $"[FFFFFF]{VUtil.GetString(boostNames[(int)boost])}[-]\n\n";
        var item = new ItemInfoShow(iconName, nameItem, amount, "+", price, (int)priceType, !isKept);
        VMessageBox box = VMessageBox.instance;
        string title = VUtil.GetString(TitleConfirm);
        if (priceType == PriceType.PriceCanNotBuy)
        {
            box.Show(VMessageType.OKBtnOnly, title, head + VUtil.GetString(TextNotSoldHere), box.Hide, itemInfoShow: item);
            return;
        }

        if (Purse.IsShortOf(price, priceType, TradeFeature.Store))
        {
            return;
        }

        box.Show(VMessageType.Question, title, head + VUtil.GetString(TextBuy), Buy, box.Hide, itemInfoShow: item);

        void Buy()
        {
            box.Hide();
            BuyItemInGameOK(itemID, amount, price, priceType);
            yesAction?.Invoke();
        }
    }

    /// <summary>A refused spend opens the not-enough dialog by itself.</summary>
    public void BuyItemInGameOK(int itemID, int amount, int price, PriceType priceType)
    {
        // Read before the spend, which changes the balance: 100 gold cover a price of 100, but
        // afterwards 0 would not.
        bool canPay = (priceType == PriceType.PriceTypeGame ? Game.gameMoney : Game.payMoney) >= price;
        if (priceType == PriceType.PriceTypeGame)
        {
            Game.AddGameMoney(-price, TradeFeature.Store);
        }
        else
        {
            Game.AddPayMoney(-price, TradeFeature.Store);
        }

        // The spend above is tried even when money is short, since that opens the dialog; only the
        // goods are held back.
        if (!canPay)
        {
            return;
        }

        switch (itemID)
        {
            case AidKitItem:
                Game.UpdateAidKit(TradeFeature.Store, amount);
                Game.IncreaseTrackingTotalAidKitReceive(amount);
                break;
            case GrenadeItem:
                Game.UpdateGrenades(TradeFeature.Store, amount);
                Game.IncreaseTrackingTotalGrenadesReceive(amount);
                break;
            default:
                Game.AddBoostItems(TradeFeature.Store, itemID, amount);
                break;
        }

        // The purchase may be made while the bank is closed, and then there is no shelf to redraw.
        if (IsOpen)
        {
            Refresh();
        }
    }
}
