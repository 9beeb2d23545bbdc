/*
 * Lists the screen cases for the bank, its daily packs, the dialogs about missing money and the
 * piggy bank. Most helpers write the player's state, then open the bank on a tab; ShowFrom also
 * scrolls its shelf, and ShowDuring puts a live event on beforehand. The piggy bank is shown in
 * its own window, on the region screen and on the result screen, with its step counter as the
 * state they share. The last two go through EnterRegion and EndBattle, which open those screens.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Bank;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    /// <summary>
    /// The enum itself yields one case for each tab, named after it, so a new tab gets its case
    /// without a change here.
    /// </summary>
    private static ScreenCase[] Bank =>
        [
            .. Enum.GetValues<BankShopTab>()
                .Select(tab => Case<GuiPayment>($"{tab}", bank => ShowOpen(bank, tab)) with { ProperNames = ["Minigun"] }),
            Case<GuiPayment>("supplies of the last region", ShowLateSupplies),
            Case<GuiPayment>("locked medals", bank => bank.ShowPayment(BankShopTab.PvPMedal)),
            Case<GuiPayment>("locked boosts", bank => bank.ShowPayment(BankShopTab.Extra)),
            Case<GuiPayment>("large packs", bank => ShowFrom(bank, BankShopTab.PayMoney, 0.6f)),
            Case<GuiPayment>("daily packs", bank => ShowFrom(bank, BankShopTab.GameMoney, 1f)),
            Case<GuiPayment>("last offers", bank => ShowFrom(bank, BankShopTab.Pack, 1f)) with
            {
                ProperNames = ["Minigun"],
            },
            Case<GuiPayment>("crate event", bank => ShowDuring("Crates", bank)) with
            {
                ProperNames = ["Minigun"],
            },
            Case<GuiPayment>("boost sale", ShowBoostSale),
            Case<LocalStoreDialog>(dialog => dialog.Show(price: 20, _ => { })),
            Case<DialogNotEnough>("cash", dialog => dialog.ShowMe(eTypeMoney.GameMoney, 14_000)),
            Case<DialogNotEnough>("grenades", dialog => dialog.ShowMe(eTypeMoney.BoostOffer_Grenade)),
            Case<DialogNotEnough>("free gold", dialog => dialog.ShowMe(eTypeMoney.FreeGold)),
            Case<DialogDailyPack>(ShowTenthDay),
            Case<PocketOfGoldPopup>(popup => popup.Open()),
            Case<ControlResult>("piggy bank", _ => WinForThePig()) with
            {
                IsBeforeMap = true,
                Settles = 9f,
            },
            Case<RegionMap>("piggy bank", _ => FillPigAndEnterRegion()),
            Case<PiggyBankUI>(pig => ShowPig(pig, 13)),
            Case<PiggyBankUI>("growing", pig => ShowPig(pig, 2)),
            Case<PiggyBankUI>("full", pig => ShowPig(pig, 40)),
        ];

    /// <summary>For a player who has met all kinds of battles.</summary>
    private static void ShowOpen(GuiPayment bank, BankShopTab tab)
    {
        Sys.userData.level = 6;
        Sys.regionManager.curRegion.storeData.curspecialmission = 2;
        bank.ShowPayment(tab);
    }

    private static void ShowLateSupplies(GuiPayment bank)
    {
        // Ends only because each call wins the active region and moves on to the next. Once the
        // last region is active the loop is skipped, so later openings cost nothing.
        while (Sys.regionManager.curActiveRegion < Sys.regionManager.MaxRegion)
        {
            Sys.regionManager.CheatCleanCurRegion();
        }

        bank.ShowPayment(BankShopTab.Item);
    }

    private static void ShowFrom(GuiPayment bank, BankShopTab tab, float offset)
    {
        bank.ShowPayment(tab);
        // The offset is a scroll value, set after ShowPayment because the shelf has to be on
        // screen: 0.6 is a little past the middle, 1 the end.
        bank.Object.Child("Shelf")!.Get<ScrollView>()!.Value = offset;
    }

    private static void ShowDuring(string liveEvent, GuiPayment bank)
    {
        LiveEvents.PutOn(liveEvent);
        ShowFrom(bank, BankShopTab.Pack, 0.4f);
    }

    private static void ShowBoostSale(GuiPayment bank)
    {
        // The boost sale ends 7000 seconds from now, or 1 hour, 56 minutes and 40 seconds. It must
        // be set before the tab is built.
        Sys.userData.timeSaleBoostEnd = VUtil.GetNumberOfSecondsFromMilestone() + 7000;
        Sys.idBoostSale = 1;
        bank.ShowPayment(BankShopTab.Extra, 11);
    }

    private static void ShowTenthDay(DialogDailyPack dialog)
    {
        const int Product = (int)PurchaseItems.SubscriptionGoldPackMedium;
        // Both the server's start and the last local day are cleared, so only the local start
        // below counts for this product, whatever an earlier opening stored.
        Sys.userData.serverTimeStartDailyPacks[Product] = Sys.userData.localTimeLastDailyPacks[Product] = 0;
        Sys.userData.localTimeStartDailyPacks[Product] = 21;
        dialog.ShowMe(Product);
    }

    private static void WinForThePig()
    {
        // Mission, pig step and mission type are all set before EndBattle, as that shows the
        // result at once and no battle is fought.
        Sys.regionManager.curRegion.storeData.curmainmisson = 9;
        Sys.userData.piggyBank_CurStep = 12;
        Sys.missiontype = MissionType.RegionMission;
        EndBattle(won: true);
    }

    private static void FillPigAndEnterRegion()
    {
        // The step is written before the region opens, so the screen finds it there on entry.
        Sys.userData.piggyBank_CurStep = 40;
        EnterRegion(main: 9);
    }

    private static void ShowPig(PiggyBankUI pig, int wins)
    {
        Sys.userData.piggyBank_CurStep = wins;
        // Reads the gold from the same user data after the step was stored, so the caller gives
        // only the number of wins.
        pig.Show(Sys.userData.piggyBank_CurGoldAmount);
    }
}
