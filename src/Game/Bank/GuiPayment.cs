using SableFen.Engine;
using SableFen.Game.Arsenal.Loadout;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.Progression;
using SableFen.Game.Store;
using SableFen.Game.Ui;

namespace SableFen.Game.Bank;

/// <summary>The bank: six tabs, each a shelf of pack cards. Every plus sign and every shortfall leads here.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/90BigBank")]
public sealed partial class GuiPayment : GameScreen
{
    /// <summary>The item that the player came for; 0 for none.</summary>
    private int idItemBuy;

    public BankShopTab curTagIndex { get; private set; }

    /// <summary>It fills the window, but must also cover the dialog whose shortfall led here, and leave that as it was.</summary>
    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public override SubMapState MapState => SubMapState.MAP_STATE_BANK;

    public override bool OverridesMapState => true;

    private static VSystem Game => VSystem.instance;

    /// <param name="item">For Item, 1 shows the aid kits at the shelf's end; for Extra, the id of the boost that is wanted.</param>
    public void ShowPayment(BankShopTab type, int? item = null)
    {
        curTagIndex = Enum.IsDefined(type) ? type : curTagIndex;
        idItemBuy = type == BankShopTab.Extra ? item ?? idItemBuy : idItemBuy;
        Open();
        RefreshShowTag(type == BankShopTab.Item && item == 1 ? 1f : 0f);
        Game.dailyQuestManager.Counter(DailyQuestType.EnterStore);
    }

    public void OnCloseClick()
    {
        if (!VMessageBox.instance.isIgnoredHide())
        {
            Close();
        }
    }

    public override void Refresh()
    {
        ShowTabs();
        ShowStock();
        ShowShelf();
    }

    protected override void Opening() => InitAllBankingGUI();

    protected override void OnBack() => OnCloseClick();

    protected override void Subscribe()
    {
        Listen(Game, nameof(Game.AidKitCountChange), ShowStock);
        Listen(Game, nameof(Game.GrenadesCountChange), ShowStock);
        Listen(Game, nameof(Game.InventoryBoostItemChange), ShowStock);
        Listen(Game, nameof(Game.PvPMedalChange), ShowStock);
        Listen(Game, nameof(Game.idBoostSaleChange), Refresh);
        Listen(Game, nameof(Game.PurchaseGranted), PurchaseGranted);
        Listen(LoadingManager.instance, nameof(LoadingManager.LoadingSceneStart), Close);
    }

    protected override void Closed()
    {
        Game.SaveGame();
        if (idItemBuy != 0)
        {
            GuiManager.instance.Existing<BattleEquip>()?.AutoUseBoost(idItemBuy);
        }

        idItemBuy = 0;
    }

    private void PurchaseGranted(Product product)
    {
        basicCards.ForEach(card => card.CheckBoughtStatus());
        Refresh();
    }

    private void TagClick(BankShopTab tab)
    {
        if (tab != curTagIndex)
        {
            curTagIndex = tab;
            Refresh();
            RefreshShowTag(0f);
        }
    }

    /// <param name="offset">Where the shelf starts: 0 to 1.</param>
    private void RefreshShowTag(float offset)
    {
        draggablePanel.Value = offset;
        if (curTagIndex == BankShopTab.Extra && Cards.FirstOrDefault(IsWanted) is { } wanted)
        {
            draggablePanel.Offset =
                (Cards.TakeWhile(card => card != wanted).Sum(card => card.Width) - PromoPackObject.NarrowWidth) * CardScale;
        }

        if (curTagIndex == BankShopTab.Pack)
        {
            Game.showNotiForPromoPack = false;
            Game.CallCheckPromoNotification();
        }

        basicCards.ForEach(card => card.RefreshOverYellow(idItemBuy));
    }

    private bool IsWanted(PromoPackObject card) => idItemBuy != 0 && card.purchaseIdOfBtn == -idItemBuy;
}
