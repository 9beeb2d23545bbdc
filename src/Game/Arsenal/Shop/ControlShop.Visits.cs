using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>The shop's entry points, and leaving it.</summary>
public sealed partial class ControlShop
{
    private bool wasShowingPocketOfGold;

    /// <summary>Opens on what was looked at last, or on the equipped gun.</summary>
    public void ShowShop()
    {
        int inHand = VSystem.instance.userData.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1);
        Visit(ctrItmShopLastClick?.itemConfig.idItem ?? inHand, -1, false, false);
    }

    /// <summary>Opens on one gun. One that is not on the shelves leaves the choice as it was.</summary>
    /// <param name="showRecommendText">The gun's card says that it is recommended.</param>
    /// <param name="showRequirementInfo">A note tells for which region it is good.</param>
    public void ShowShop(int idGunRecommend, bool showRecommendText = false, bool showRequirementInfo = false) =>
        Visit(idGunRecommend, idGunRecommend, showRecommendText, showRequirementInfo);

    /// <summary>Opens for one of the loadout's slots, on its gun if it has one.</summary>
    public void ShowShopForSlot(int slot)
    {
        EquipSlot = slot;
        if (VSystem.instance.userData.equipedItems.TryGetValue(slot, out int gun) && gun >= 0)
        {
            ShowShop(gun);
        }
        else
        {
            ShowShop();
        }
    }

    public void HideShop()
    {
        if (ctrItemUpgrade.IsFitting)
        {
            return;
        }

        Close();
    }

    protected override void Closed()
    {
        EquipSlot = DataPlayerDefault.Default_SlotEqui1;
        CloseOverlays();
    }

    /// <summary>The equip dialog goes unconfirmed.</summary>
    private void CloseOverlays()
    {
        needToCloseShop = false;
        ctrItemUpgrade.Hide();
        GuiManager.instance.Existing<EquipDialog>()?.Close();
        GuiManager.instance.Existing<PocketOfGoldPopup>()?.Close();
        ctrInfoItemShop.OnCloseSkinDetailClick();
        ctrInfoItemShop.OnCloseSkinClick();
    }

    private void Visit(int gun, int recommended, bool isMarked, bool isExplained)
    {
        recommendGunId = recommended;
        showRecommendGunText = isMarked;

        CloseOverlays();
        SetShelvesScrollable(!VTutorialManager.isTutorialPlay);
        shelves.Active = ctrInfoItemShop.Object.Active = true;
        Open();
        ShowRecommendInfo(isExplained);
        if (
            ConfigManager.instance.configItem.GetConfigByID(gun) is { gunType: >= 0 and < Kinds } row
            && listControlItemShop[row.gunType].Find(card => card.itemConfig == row) is { } chosen
        )
        {
            OnClickItemShop(chosen);
            tabs.Select(row.gunType);
        }
        else if (ctrItmShopLastClick == null)
        {
            SetGunTab(Math.Max(0, Array.FindIndex(listControlItemShop, shelf => shelf.Count > 0)));
        }

        RefreshAllItem();
        CheckPocketOfGoldPopup();
    }

    private void CheckPocketOfGoldPopup()
    {
        VSystem game = VSystem.instance;
        if (
            !wasShowingPocketOfGold
            && !game.IsStoryPlaying
            && game.regionManager.IsPocketOfGoldUnlock()
            && !game.userData.boughtPocketOfGold
            && Purse.CoversProduct((int)PurchaseItems.PocketOfGold)
        )
        {
            wasShowingPocketOfGold = true;
            GuiManager.instance.Get<PocketOfGoldPopup>().Open();
        }
    }

    /// <summary>The way out: from the parts to the shelves, from the shelves to where the player came from.</summary>
    protected override void OnBack()
    {
        if (ctrItemUpgrade.Object.Active)
        {
            CloseUpgradePart();
            return;
        }

        VSystem game = VSystem.instance;
        game.SaveGame();
        if (game.IsGunSale(game.idGunSale))
        {
            game.AskToLeaveSale(HideShop);
        }
        else
        {
            HideShop();
        }
    }
}
