/*
 * Starts a boost's sale hour and shows it with a countdown. ShowSale comes from the popup queue:
 * it either gives up its turn or writes the end time and the boost to Game, saves, and opens. The
 * bank button leads to the boost's pack there. The dialog does not close when the hour ends; Step
 * then turns the bank button off and says that time is out.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Bank;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>Puts a boost on sale in the bank for an hour, when the player's trial of it has run out.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/BoostSaleUI")]
public sealed class BoostSaleUI : SaleDialog
{
    public const int SALE_OFF_PRICE_INFIBULLET = 400,
        SALE_OFF_PRICE_NORELOAD = 1400,
        SALE_OFF_PRICE_DOUBLECASH = 700,
        SALE_OFF_PRICE_NEVERREPAIR = 500;

    /// <summary>
    /// Kept besides Game.idBoostSale, which goes back to -1 when the hour ends, while this dialog
    /// may still be open and need the boost.
    /// </summary>
    private BoostItems boost;
    private Button btnClose = null!,
        btnShop = null!;

    /// <summary>In gold; 0 for a boost that is never on sale.</summary>
    public static int GetPriceSaleOffBoost(BoostItems boost) =>
        boost switch
        {
            BoostItems.NoLimitBullet => SALE_OFF_PRICE_INFIBULLET,
            BoostItems.NeverReload => SALE_OFF_PRICE_NORELOAD,
            BoostItems.DoubleGold => SALE_OFF_PRICE_DOUBLECASH,
            BoostItems.NeverRepair => SALE_OFF_PRICE_NEVERREPAIR,
            _ => 0,
        };

    /// <summary>What the bank's basic packs call it.</summary>
    public static int GetIdItemByBoostID(BoostItems boost) =>
        boost is >= 0 and < BoostItems.Count ? VSystem.FirstBoostItemId + (int)boost : 0;

    /// <summary>The hour begins anew each time. A boost that the player has for good by now is not offered.</summary>
    public void ShowSale(BoostItems boost)
    {
        if (VSystem.IsPermanent(boost) && Game.GetRemainBoostItemValue(boost) > 0)
        {
            // Nothing opens on this path, so the popup's turn is ended here.
            PopupController.Instance.Pop();
            return;
        }

        // The sale is not spent on a player who cannot pay its price: the hour has not begun when
        // this returns.
        if (PopupController.Instance.SkipTurnUnless(Purse.Covers(PriceType.PriceTypePay, GetPriceSaleOffBoost(boost))))
        {
            return;
        }

        this.boost = boost;
        Game.userData.timeSaleBoostEnd = Countdown.EndAfter(VSystem.SaleLength, TimeForm.MilestoneSeconds);
        Game.idBoostSale = (int)boost;
        Game.SaveChange();
        Open();
    }

    public void BtnShopClick()
    {
        Close();
        GuiManager.instance.guiPayment.ShowPayment(BankShopTab.Extra, GetIdItemByBoostID(boost));
    }

    public void BtnCloseClick() => Close();

    public override void Refresh()
    {
        // Without a sale price or a pack, the icon, title and prices stay as they were. The pack's
        // newPrice is the price before this sale: 2800 there against 1400 here would read 50%.
        if (
            GetPriceSaleOffBoost(boost) is > 0 and var price
            && ConfigManager.instance.configBasicGamePack.GetConfigByTypeA(GetIdItemByBoostID(boost)) is { } pack
        )
        {
            iconGun.SpriteName = CardKit.SpriteOf(pack.icon);
            VUtil.CheckAtlatHaveSprite(iconGun);
            Frame.Title = VUtil.GetString(pack.idText);
            percent.Text = string.Format(Say("SALE {0}%"), PercentOff(pack.newPrice, price));
            ShowPrices(price, (int)pack.newPrice);
        }

        Frame.Arrange((btnClose, true), (btnShop, true));
        ShowTimeLeft();
    }

    protected override void Build()
    {
        base.Build();
        btnClose = Frame.Object.AddButton("BtnCloseBoostSale", Say("Close"), Frame.Foot, BtnCloseClick);
        btnShop = Frame.Object.AddButton("BtnShopBoostSale", Say("Bank"), Frame.Foot, BtnShopClick, ButtonKind.Primary);
    }

    protected override void Step() => ShowTimeLeft();

    private void ShowTimeLeft()
    {
        // Read once, so that button and text agree at the moment the hour ends.
        long left = Game.BoostSaleTicksLeft;
        btnShop.IsInteractable = left > 0;
        remainTime.Text = left > 0 ? $"{Say("Time left")} [7FB5A6]{VUtil.TimeToString(left)}[-]" : Say("Time Out.");
    }
}
