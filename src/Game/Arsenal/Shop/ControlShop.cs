using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>
/// The weapon locker: a shelf for each kind of gun, and the chosen one on the bench. Its six parts are built out on a bench of
/// their own, which covers the shelves. Made on first use and kept, so that the choice lasts from one visit to the next.
/// </summary>
public sealed partial class ControlShop : Component
{
    private const int Kinds = 3;

    private readonly List<ControlItemShop>[] listControlItemShop = [[], [], []];
    private bool needToCloseShop, isStale;

    /// <summary>The chosen card.</summary>
    public ControlItemShop? ctrItmShopLastClick { get; private set; }

    /// <summary>The gun that sent the player here; -1 for none.</summary>
    public int recommendGunId { get; private set; } = -1;

    /// <summary>Its card says so.</summary>
    public bool showRecommendGunText { get; private set; }

    public int curTabIndex => tabs.Chosen;

    /// <summary>Opens on what was looked at last, or on the gun in hand.</summary>
    public void ShowShop()
    {
        int inHand = VSystem.instance.userData.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1);
        Open(ctrItmShopLastClick?.itemConfig.idItem ?? inHand, -1, false, false);
    }

    /// <summary>Opens on one gun. One that is not on the shelves leaves the choice as it was.</summary>
    /// <param name="showRecommendText">The gun's card says that it is recommended.</param>
    /// <param name="showRequirementInfo">A note tells for which region it is good.</param>
    public void ShowShop(int idGunRecommend, bool showRecommendText = false, bool showRequirementInfo = false) =>
        Open(idGunRecommend, idGunRecommend, showRecommendText, showRequirementInfo);

    public void HideShop()
    {
        if (ctrItemUpgrade.IsWorkUnderWay)
        {
            return;
        }

        ctrItemUpgrade.Hide();
        if (VSystem.instance.subMapState == SubMapState.MAP_STATE_SHOP)
        {
            VSystem.instance.subMapState = SubMapState.MAP_STATE_NONE;
        }

        GuiManager.instance.HideHide(Object);
    }

    /// <summary>Another shelf, and on it the gun in hand, or else the best that is within reach.</summary>
    public void SetGunTab(int tabIndex)
    {
        tabs.Choose(tabIndex);
        if (ctrItmShopLastClick?.itemConfig.gunType == tabIndex)
        {
            return;
        }

        UserData player = VSystem.instance.userData;
        int inHand = player.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1), region = VSystem.instance.regionManager.curActiveRegion;
        ControlItemShop? first = listControlItemShop[tabIndex].Find(card => card.itemConfig.idItem == inHand)
            ?? listControlItemShop[tabIndex]
                .Where(card => player.guns.ContainsKey(card.itemConfig.idItem) || card.itemConfig.levelUnlock == region)
                .OrderByDescending(card => card.itemConfig.levelUnlock)
                .ThenByDescending(card => player.guns.ContainsKey(card.itemConfig.idItem))
                .FirstOrDefault()
            ?? listControlItemShop[tabIndex].FirstOrDefault();
        if (first != null)
        {
            OnClickItemShop(first);
        }
    }

    /// <summary>Takes a gun from the shelf.</summary>
    public void OnClickItemShop(ControlItemShop card)
    {
        ControlItemShop? before = ctrItmShopLastClick;
        ctrItmShopLastClick = card;
        before?.Refresh();
        card.Refresh();
        ctrInfoItemShop.SetDataView(card.itemConfig);
        ctrItemUpgrade.itemConfig = card.itemConfig;
        Reveal(card);
    }

    /// <summary>Brings everything in line with the profile.</summary>
    public void RefreshAllItem()
    {
        isStale = false;
        foreach (List<ControlItemShop> shelf in listControlItemShop)
        {
            shelf.ForEach(card => card.Refresh());
        }

        ctrInfoItemShop.Refresh();
        ShowOwned();
    }

    /// <summary>Opens the bench for parts.</summary>
    /// <param name="requirements">What a mission asks of the gun: shown beside its figures.</param>
    /// <param name="partType">Total for the part looked at last.</param>
    public void ShowUpgradePart(bool closeShopWhenGoBack, IReadOnlyList<BattleRequirement>? requirements = null, GunPartType partType = GunPartType.Total)
    {
        needToCloseShop = closeShopWhenGoBack;
        shelves.Active = ctrInfoItemShop.Object.Active = false;
        ctrItemUpgrade.Show(requirements, partType);
    }

    public void CloseUpgradePart()
    {
        if (ctrItemUpgrade.IsWorkUnderWay)
        {
            return;
        }

        ctrItemUpgrade.Hide();
        shelves.Active = ctrInfoItemShop.Object.Active = true;
        RefreshAllItem();
        VSystem.instance.CallGunUpgradesArrived();
        if (needToCloseShop)
        {
            needToCloseShop = false;
            HideShop();
        }
    }

    /// <summary>A gun that is better than the recommended one of its kind takes its place.</summary>
    public void CheckRecommendInfo(ItemConfig bought)
    {
        if (recommendGunId != -1 && ConfigManager.instance.configItem.GetConfigByID(recommendGunId) is { } recommended
            && recommended.gunType == bought.gunType && bought.levelUnlock >= recommended.levelUnlock)
        {
            ShowRecommendInfo(false);
            recommendGunId = bought.levelUnlock > recommended.levelUnlock ? bought.idItem : recommendGunId;
        }
    }

    protected override void Enabled()
    {
        VSystem game = VSystem.instance;
        game.InventoryChange += Change;
        game.EquipedItemsChange += Change;
        game.GunUpgradesArrived += Change;
        game.idGunSaleChange += Change;
        game.GamemoneyChange += Change;
        game.PaymoneyChange += Change;
    }

    protected override void Disabled()
    {
        if (VSystem.instance is { } game)
        {
            game.InventoryChange -= Change;
            game.EquipedItemsChange -= Change;
            game.GunUpgradesArrived -= Change;
            game.idGunSaleChange -= Change;
            game.GamemoneyChange -= Change;
            game.PaymoneyChange -= Change;
        }
    }

    protected override void Step()
    {
        if (!isStale)
        {
            return;
        }

        RefreshAllItem();
        if (ctrItemUpgrade.Object.Active)
        {
            ctrItemUpgrade.Refresh();
        }
    }

    private void Change() => isStale = true;

    private void Open(int gun, int recommended, bool isMarked, bool isExplained)
    {
        (recommendGunId, showRecommendGunText) = (recommended, isMarked);
        if (VSystem.instance.subMapState == SubMapState.MAP_STATE_NONE)
        {
            VSystem.instance.subMapState = SubMapState.MAP_STATE_SHOP;
        }

        ctrItemUpgrade.Hide();
        shelves.Active = ctrInfoItemShop.Object.Active = true;
        GuiManager.instance.ShowShow(Object);
        Object.Order = int.MaxValue; // Over whatever screen opened it.
        ShowRecommendInfo(isExplained);
        if (ConfigManager.instance.configItem.GetConfigByID(gun) is { gunType: >= 0 and < Kinds } row
            && listControlItemShop[row.gunType].Find(card => card.itemConfig == row) is { } chosen)
        {
            OnClickItemShop(chosen);
            tabs.Choose(row.gunType);
        }

        RefreshAllItem();
    }

    /// <summary>The way out: from the parts to the shelves, from the shelves to where the player came from.</summary>
    private void Leave()
    {
        if (ctrItemUpgrade.Object.Active)
        {
            CloseUpgradePart();
            return;
        }

        VSystem game = VSystem.instance;
        game.SaveGame();
        if (!game.IsGunSale(game.idGunSale))
        {
            HideShop();
            return;
        }

        VMessageBox.instance.Show(VMessageType.Question, UiScreen.Say("Warning!"), UiScreen.Say("Do you want to leave this offer"), () =>
        {
            VMessageBox.instance.Hide();
            game.idGunSale = 0;
            HideShop();
        }, VMessageBox.instance.Hide);
    }
}
