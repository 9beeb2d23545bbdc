/*
 * Fills the sale, price and button area of the gun panel. Refresh calls ShowSale first and then
 * either ShowOwned or ShowOffer; that order matters, because ShowOffer reads the sale.Active that
 * ShowSale has just set, and battlepassObj.Active, which Refresh sets earlier. Step calls
 * ShowSaleTime to keep the countdown moving. The click handlers take their amounts from the same
 * IsInReach, UnlockPrice and Pieces, so a rule changed here changes both what is shown and what is
 * charged.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>What the panel asks for its gun, and which buttons it offers.</summary>
public sealed partial class ControlInfoItemShop
{
    /// <summary>Shows how many of the gun's pieces are collected.</summary>
    public void UpdateStatusPiece()
    {
        // The pattern demands a wanted count above zero, which also keeps the division below from
        // dividing by zero. A gun without a skin record yields 0 and leaves label and meter as
        // they were.
        if (itemConfig != null && Pieces(itemConfig) is (var had, > 0 and var wanted))
        {
            priceUnlocklb.Text = $"{VUtil.GetStringFormatNum(had)}/{VUtil.GetStringFormatNum(wanted)}";
            // The cap limits only the number of segments. The fill is a fraction, so 30 of 60
            // pieces still shows as 0.5 on 40 segments.
            piecesMeter.Segments = Math.Min(wanted, 40);
            piecesMeter.Value = (float)had / wanted;
            craft.SetKind(had >= wanted ? ButtonKind.Primary : ButtonKind.Second);
        }
    }

    private static bool IsInReach(ItemConfig gun) => VSystem.instance.regionManager.curActiveRegion >= gun.levelUnlock;

    /// <summary>
    /// A sale replaces only the unlock price; the price for BuyThisItem stays gun.price.
    /// </summary>
    private static int UnlockPrice(ItemConfig gun) => VSystem.instance.IsGunSale(gun.idItem) ? gun.priceSale : gun.priceUnlock;

    /// <summary>
    /// Counts for skin 0, the gun itself. A missing record gives Wanted = 0, which callers must
    /// take as "cannot be crafted".
    /// </summary>
    private static (int Had, int Wanted) Pieces(ItemConfig gun) =>
        (
            VSystem.instance.GetCurrentSkinPiece(gun.picName, 0),
            ConfigManager.instance.configItemSkin.GetSkinRecord(gun.picName, 0)?.numOfPart ?? 0
        );

    private void ShowSale(ItemConfig gun)
    {
        // The test on priceUnlock also protects the percentage below from a zero divisor.
        sale.Active = oldPrice.Active = VSystem.instance.IsGunSale(gun.idItem) && gun.priceUnlock > 0;
        if (!sale.Active)
        {
            return;
        }

        // The cast cuts the fraction off: from 300 down to 200 is 33.3, shown as -33%.
        saleText.Text = $"-{(int)((gun.priceUnlock - gun.priceSale) / (float)gun.priceUnlock * 100f)}%";
        priceOld.Text = VUtil.GetStringFormatNum(gun.priceUnlock);
        oldCoin.SpriteName = Icons.SpriteName(PriceButton.IconOf((PriceType)gun.priceTypeUnlock));
        // Measured from the text set above, so priceOld must have its new text first. Coin and
        // stroke are both placed from this area.
        Area figure = oldPrice.Room().RightPart(priceOld.TextWidth);
        oldCoin.Rect = figure.LeftPart(0f).Centre(Metrics.IconSmall, Metrics.IconSmall).Move(-20f, 0f);
        oldStroke.Rect = figure.Centre(figure.Width + Metrics.Small, 2.5f);
        ShowSaleTime();
    }

    private void ShowSaleTime() => remainTime.Text = VUtil.TimeToString(VSystem.instance.GunSaleWait.Left.Ticks);

    private void ShowOwned(ItemConfig gun)
    {
        bool inHand = IsPlayerEquippedThis(gun.idItem);
        equip.SetText(inHand ? Say("EQUIPPED") : Say("EQUIP"));
        equip.SetKind(inHand ? ButtonKind.Second : ButtonKind.Primary);
        equip.IsInteractable = !inHand;
        // Without a profile entry for the gun this is false, so the upgrade button stays usable.
        bool isFinished = VSystem.instance.userData.GetInfoGunById(gun.idItem) is { } info && VSystem.HasBestParts(info);
        upgrade.SetText(isFinished ? Say("Level max") : Say("UPGRADE"));
        // Upgrade stands out only once the gun is in hand, so it never competes with equip for the
        // primary look.
        upgrade.SetKind(inHand && !isFinished ? ButtonKind.Primary : ButtonKind.Second);
        upgrade.IsInteractable = !isFinished;
        overHeatUIControl.SetData(gun.idItem);
    }

    private void ShowOffer(ItemConfig gun)
    {
        // A negative levelUnlock marks a gun made from pieces. Cash leads only when there is a
        // cash price, the region is reached and no sale runs.
        bool isCrafted = gun.levelUnlock < 0,
            isLocked = !IsInReach(gun),
            isWon = (GUNTYPESPECIAL)gun.gunTypeSpecial is GUNTYPESPECIAL.WORLDOPS or GUNTYPESPECIAL.LOODBOX,
            cashLeads = gun.price > 0 && !isLocked && !sale.Active;

        // In a sale the old price stands beside the new one, so the gold button is the left one whenever there are two.
        buy.MoveTo(cashLeads || sale.Active ? MainPlace : SecondPlace);
        unlock.MoveTo(cashLeads || (sale.Active && gun.price > 0) ? SecondPlace : MainPlace);
        oldPrice.Get<Widget>()!.Rect = (gun.price > 0 ? NotePlace : SecondPlace).RightPart(110f);
        buy.Show(isLocked ? Format(RegionText, gun.levelUnlock) : Say("BUY"), gun.price, (PriceType)gun.priceType, cashLeads);
        buy.Button.IsInteractable = !isLocked;
        goLockWithCash.Active = isLocked;
        // Takes the opposite of the flag given to buy, so exactly one of the two is highlighted.
        unlock.Show(isLocked ? Say("UNLOCK NOW") : Say("BUY"), UnlockPrice(gun), (PriceType)gun.priceTypeUnlock, !cashLeads);
        buy.Object.Active = !isCrafted && gun.price > 0;
        unlock.Object.Active = !isCrafted && gun.priceUnlock > 0;
        pieces.Active = craft.Object.Active = isCrafted;
        btnWorldOPS.Object.Active = isWon;
        bool waits = isWon && !VSystem.instance.regionManager.IsWorldOpsUnlock();
        btnWorldOPS.Style = waits ? Kit.ButtonLocked : Kit.LookOf(ButtonKind.Primary);
        btnWorldOPSCheatGun.Object.Active = isWon && VSystem.instance.isUseCheat;
        // The first match wins. With levelUnlock 5 in region 3 and a cash price, the tip names
        // region 5, even for a gun that is also won elsewhere.
        tipLockWithCash.Text =
            isCrafted || sale.Active || battlepassObj.Active ? ""
            : isLocked && gun.price > 0 ? string.Format(Say("On sale for cash from region {0}"), gun.levelUnlock)
            : waits ? VSystem.instance.worldOpsManager.Opening
            : SourceOf(gun);
        tipLockWithCash.Rect = waits ? offered.Room().WithoutRight(MainWidth + Metrics.Gap) : NotePlace;
        UpdateStatusPiece();
    }
}
