using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>
/// The weapon shop: a list for each kind of gun, and a panel for the selected one. Parts are upgraded on a screen of
/// their own, which covers the lists. Created on first use and kept, so that the selection lasts between visits.
/// </summary>
[Template("Prefab/UI/GuiManager/_UICamera/0BigShop")]
public sealed partial class ControlShop : GameScreen
{
    private const int Kinds = 3;

    private readonly List<ControlItemShop>[] listControlItemShop =
    [
        [],
        [],
        [],
    ];
    private bool needToCloseShop,
        isStale;

    /// <summary>The chosen card.</summary>
    public ControlItemShop? ctrItmShopLastClick { get; private set; }

    /// <summary>The gun that sent the player here; -1 for none.</summary>
    public int recommendGunId { get; private set; } = -1;

    /// <summary>Its card says so.</summary>
    public bool showRecommendGunText { get; private set; }

    /// <summary>Where an equipped gun goes. Only who comes from the loadout's second gun means the second slot.</summary>
    public int EquipSlot { get; private set; } = DataPlayerDefault.Default_SlotEqui1;

    public int curTabIndex => tabs.Selected;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override bool ShowsGun3D => true;

    public override SubMapState MapState => SubMapState.MAP_STATE_SHOP;

    /// <summary>Another shelf, and on it the equipped gun, or else the best that is within reach.</summary>
    public void SetGunTab(int tabIndex)
    {
        tabs.Select(tabIndex);
        if (ctrItmShopLastClick?.itemConfig.gunType == tabIndex)
        {
            return;
        }

        VSystem game = VSystem.instance;
        int inHand = game.userData.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1),
            region = game.regionManager.curActiveRegion;
        ControlItemShop? first = listControlItemShop[tabIndex].Find(card => card.itemConfig.idItem == inHand)
            ?? listControlItemShop[tabIndex]
                .Where(card => game.CheckHaveGun(card.itemConfig.idItem) || card.itemConfig.levelUnlock == region)
                .OrderByDescending(card => card.itemConfig.levelUnlock)
                .ThenByDescending(card => game.CheckHaveGun(card.itemConfig.idItem))
                // Of owned guns the special one, of others the one that is for sale.
                .ThenByDescending(card => (card.itemConfig.gunTypeSpecial != 0) == game.CheckHaveGun(card.itemConfig.idItem))
                .FirstOrDefault()
            ?? listControlItemShop[tabIndex].FirstOrDefault();
        if (first != null)
        {
            OnClickItemShop(first);
        }
    }

    /// <summary>Takes a gun from the shelf.</summary>
    public void OnClickItemShop(ControlItemShop card, bool fliesIn = false)
    {
        List<ControlItemShop> shelf = listControlItemShop[card.itemConfig.gunType];
        int side = shelf.IndexOf(card) < shelf.IndexOf(ctrItmShopLastClick!) ? -1 : 1;
        ControlItemShop? before = ctrItmShopLastClick;
        ctrItmShopLastClick = card;
        before?.Refresh();
        card.Refresh();
        ctrInfoItemShop.SetDataView(card.itemConfig, fliesIn ? side : 0);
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

    /// <param name="delay">Seconds.</param>
    public void RefreshAllItem(float delay) => StartRoutine(VUtil.Delay(delay, RefreshAllItem));

    public void RefreshItemLastClick() => ctrItmShopLastClick?.Refresh();

    /// <summary>Asks into which of the two slots a gun goes. One that is not owned goes into none.</summary>
    public void EquipItem(int itemID)
    {
        if (VSystem.instance.CheckHaveGun(itemID))
        {
            GuiManager.instance.Get<EquipDialog>().Show(itemID);
        }
    }

    public void EquipItemRefresh()
    {
        GuiManager.instance.Existing<EquipDialog>()?.ReadSlots();
        RefreshAllItem();
    }

    /// <summary>Opens the upgrade screen.</summary>
    /// <param name="requirements">What a mission asks of the gun: shown beside its stats.</param>
    /// <param name="partType">Total for the part looked at last.</param>
    public void ShowUpgradePart(
        bool closeShopWhenGoBack,
        IReadOnlyList<BattleRequirement>? requirements = null,
        GunPartType partType = GunPartType.Total
    )
    {
        needToCloseShop = closeShopWhenGoBack;
        shelves.Active = ctrInfoItemShop.Object.Active = false;
        ctrItemUpgrade.Show(requirements, partType);
    }

    public void CloseUpgradePart()
    {
        if (ctrItemUpgrade.IsFitting)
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
        if (
            goRequirementInfo.Active
            && ConfigManager.instance.configItem.GetConfigByID(recommendGunId) is { } recommended
            && recommended.gunType == bought.gunType
            && bought.levelUnlock >= recommended.levelUnlock
        )
        {
            ShowRecommendInfo(false);
            recommendGunId = bought.levelUnlock > recommended.levelUnlock ? bought.idItem : recommendGunId;
        }
    }

    public override void Refresh()
    {
        RefreshAllItem();
        if (ctrItemUpgrade.Object.Active)
        {
            ctrItemUpgrade.Refresh();
        }
    }

    protected override void Subscribe()
    {
        VSystem game = VSystem.instance;
        Listen(game, nameof(game.InventoryChange), Change);
        Listen(game, nameof(game.EquipedItemsChange), Change);
        Listen(game, nameof(game.GunUpgradesArrived), Change);
        Listen(game, nameof(game.idGunSaleChange), Change);
        Listen(game, nameof(game.GamemoneyChange), Change);
        Listen(game, nameof(game.PaymoneyChange), Change);
        Listen(game, nameof(game.AmmoChange), Change);
        Listen(game, nameof(game.SkinPartChange), Change);
    }

    protected override void Step()
    {
        // What a part adds is seen when it sits, not while it is being fitted.
        if (isStale && !ctrItemUpgrade.IsFitting)
        {
            Refresh();
        }
    }

    private void Change() => isStale = true;
}
