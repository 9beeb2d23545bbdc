/*
 * Lets the player browse gear by slot, buy it with medals or gold, upgrade it and wear it. One
 * choice per slot is kept in gearSelectByTab, and the open tab decides which of them the buttons
 * act on. Buying and upgrading ask first, then pay, and go on only if the payment succeeded. A
 * successful change goes through the gear manager, is saved by Keep, and is then shown by
 * refreshing the card and the info panel, in that order, since both read the player's data.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Seasons.Pvp.GearItem;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>What the player's fighter wears: a tab a slot, the pieces of that slot, and what can be done with the chosen one.</summary>
[Template("Prefab/UI/Gear/GearUI")]
public sealed partial class GearUI : GameScreen
{
    private const int TitleConfirm = 3005,
        TextUpgrade = 3007,
        TextBuy = 3008;

    /// <summary>All pieces in the order of their table.</summary>
    private readonly List<GearItem> items = [];
    /// <summary>
    /// Holds at most one piece per slot, the one whose card is marked. Select keeps the two in
    /// step, so write to it only there.
    /// </summary>
    private readonly Dictionary<GearType, GearItem> gearSelectByTab = [];

    private GearType curTabSelect = GearType.Head;

    public override ScreenLayer Layer => ScreenLayer.Page;

    private static VSystem Game => VSystem.instance;

    private static GearManager Gears => GearManager.Instance;

    private static VMessageBox Box => VMessageBox.instance;

    /// <summary>The piece chosen on the open tab; nothing for a slot that has none.</summary>
    private GearItem? Chosen => gearSelectByTab.GetValueOrDefault(curTabSelect);

    public void Show() => Open();

    public void Hide() => Close();

    /// <summary>
    /// Needed when the player's data may have changed elsewhere. Choices already made stay;
    /// ChooseWorn fills only slots without one.
    /// </summary>
    public override void Refresh()
    {
        items.ForEach(item => item.Refresh());
        ChooseWorn();
        ShowTab();
        // With no gun in the slot, -1 is passed on.
        player3D.RefreshGun(Game.userData.equipedPVPItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1, -1));
    }

    public void OnTabChange(int tabindex)
    {
        // Types begin at 1 and tabs at 0, so tab 0 is Head.
        curTabSelect = (GearType)(tabindex + 1);
        ShowTab();
    }

    public void OnGearClick(GearItem item)
    {
        // A click on the piece already chosen changes nothing.
        if (Chosen != item)
        {
            Select(item);
            OnItemSelectChange(item);
        }
    }

    public void OnItemSelectChange(GearItem item) => RefreshItemInfo(item);

    public GearItem? GetGearById(int id) => items.Find(item => item.Id == id);

    /// <summary>
    /// Passes AskToBuy the medal price, the payment and the flag that tells how this payment went.
    /// OnBtnBuyGold does the same for gold, so each must read the flag of its own coin.
    /// </summary>
    public void OnBtnBuyMedal() =>
        AskToBuy(
            gear => gear.priceMedal,
            PriceType.PricePVPMedal,
            gear => Game.AddPvPMedal(-gear.priceMedal, TradeFeature.Gear),
            () => Game.isSpentPVPMedalSuccess
        );

    public void OnBtnBuyGold() =>
        AskToBuy(
            gear => gear.priceGold,
            PriceType.PriceTypePay,
            gear => Game.AddPayMoney(-gear.priceGold, TradeFeature.Gear),
            () => Game.isSpentGoldSuccess
        );

    public void OnBtnUpgrade()
    {
        if (Chosen is not { } item)
        {
            return;
        }

        // Worked out once and handed to the confirmation, so the price asked is the price charged.
        int price = Gears.GetPriceUpgrade(item.Id, item.Level);
        if (Purse.IsShortOf(price, PriceType.PricePVPMedal, TradeFeature.Gear))
        {
            return;
        }

        Box.Show(
            VMessageType.QuestionBuyWithPrice_Simple,
            VUtil.GetString(TitleConfirm),
            VUtil.GetString(TextUpgrade),
            () =>
            {
                Box.Hide();
                Upgrade(item, price);
            },
            Box.Hide,
            priceQuestion: price,
            priceTypeQuestion: (int)PriceType.PricePVPMedal
        );
    }

    public void OnBtnEquip()
    {
        if (Chosen is { } item)
        {
            Gears.EquipGear(item.Type, item.Id);
            Keep();
            RefreshItemInfo(item);
            // The whole slot is refreshed, not just this card, because the piece worn before loses
            // its mark.
            items.FindAll(other => other.Type == curTabSelect).ForEach(other => other.Refresh());
        }
    }

    protected override void Closed() => Game.SaveGame();

    /// <summary>Asks once, whatever the coin.</summary>
    private void AskToBuy(Func<GearRecord, int> price, PriceType coin, Action<GearRecord> pay, Func<bool> isPaid)
    {
        if (Chosen is not { } item || Purse.IsShortOf(price(item.Record), coin, TradeFeature.Gear))
        {
            return;
        }

        Box.Show(
            VMessageType.Question,
            VUtil.GetString(TitleConfirm),
            VUtil.GetString(TextBuy),
            () =>
            {
                Box.Hide(); // Before the payment, which may open the dialog of what is missing.
                // Checked again on confirmation, so that a piece already owned by then is not paid
                // for twice.
                if (item.status >= GearItemStatus.Owned)
                {
                    return;
                }

                pay(item.Record);
                // The payment reports its result through a flag on the game, so this must be read
                // after it and before another payment in the same coin.
                if (isPaid())
                {
                    Gears.UserBuyGear(item.Id);
                    // Saved after the piece is added, so that the saved change holds both the
                    // payment and the gear.
                    Keep();
                    item.Refresh();
                    RefreshItemInfo(item);
                }
            },
            Box.Hide
        );
    }

    private void Upgrade(GearItem item, int price)
    {
        Game.AddPvPMedal(-price, TradeFeature.Gear);
        if (Game.isSpentPVPMedalSuccess && !item.IsAtMaxLevel)
        {
            Gears.UpgradeGear(item.Id);
            // Comes after the level has been raised; the card and the panel then read the new
            // level.
            Keep();
            item.Refresh();
            item.PlayUpgradeEffect(upgradeEffect);
            SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID(EffectID.UpgradeSuccess));
            RefreshItemInfo(item);
        }
    }

    private static void Keep() => Game.SaveChange();

    /// <summary>What he wears is chosen first. A profile from the cloud may wear other pieces than the one before.</summary>
    private void ChooseWorn()
    {
        foreach (int worn in Game.userData.gearEquiped.Values)
        {
            // Pieces without a card are skipped, and so are slots that already have a choice,
            // which keeps what the player picked when Refresh comes here again.
            if (GetGearById(worn) is { } item && !gearSelectByTab.ContainsKey(item.Type))
            {
                Select(item);
            }
        }
    }

    private void Select(GearItem item)
    {
        // The old mark goes first and the new one is set last, so choosing the same piece again
        // leaves it marked.
        gearSelectByTab.GetValueOrDefault(item.Type)?.Selected = false;
        gearSelectByTab[item.Type] = item;
        item.Selected = true;
    }

    private void ShowTab()
    {
        foreach (GearItem item in items)
        {
            item.Object.Active = item.Type == curTabSelect;
        }

        // Follows the loop because the cards to lay out are known only once those of other slots
        // are hidden.
        gridItems.Reposition();
        InventoryPanel.Reset();
        if (Chosen is { } chosen)
        {
            RefreshItemInfo(chosen);
        }
    }
}
