using SableFen.Engine;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>A gun or a chest, offered once at a discount. The offer ends when this closes.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/RecommendGunPopup")]
public sealed partial class RecommendGunPopup : GameScreen
{
    private const int TitleConfirm = 3005,
        TextConfirm = 3008,
        TitleLeave = 5698,
        TextLeave = 5699;

    private SaleOffer? offer;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public override bool ShowsGun3D => true;

    private static VSystem Game => VSystem.instance;

    /// <summary>Here, or meanwhile elsewhere: with a pack that the player met on the way to more gold.</summary>
    private bool IsOwned => offer?.Gun is { } gun && Game.CheckHaveGun(gun.idItem);

    /// <param name="parameters">See <see cref="SaleOffGunType"/>.</param>
    public void Show(params object[] parameters)
    {
        offer = SaleOffer.Read(parameters);
        if (offer == null || IsOwned)
        {
            offer?.End();
            Close();
            PopupController.Instance.Pop(); // It was over before its turn came.
            return;
        }

        if (!PopupController.Instance.SkipTurnUnless(Purse.Covers(offer.Currency, offer.Price)))
        {
            Open();
        }
    }

    public void Hide() => Close();

    public void Buy_OnClick()
    {
        if (CanPay)
        {
            Ask(TitleConfirm, TextConfirm, Buy);
        }
        else
        {
            Pay(); // The refusal tells what is missing.
        }
    }

    public void Cancel_OnClick()
    {
        if (IsOwned || offer?.Stands != true)
        {
            Close();
            return;
        }

        if (CanPay)
        {
            Ask(TitleLeave, TextLeave, Leave);
        }
        else
        {
            Leave();
        }
    }

    /// <summary>The bought gun goes into the first slot, and the player back to what the offer interrupted.</summary>
    public void Equip_OnClick()
    {
        if (offer is { Gun: { } gun } bought)
        {
            Game.EquipedItems(DataPlayerDefault.Default_SlotEqui1, gun.idItem);
            Close();
            if (bought.Kind != SaleOffGunType.GUN_RECOMMEND_WO)
            {
                GuiManager.instance.Existing<RegionMap>()?.SelectMission(bought.MadeAt);
            }
        }
    }

    protected override void Subscribe()
    {
        Listen(Game, nameof(Game.PaymoneyChange), Refresh);
        Listen(Game, nameof(Game.GamemoneyChange), Refresh);
        Listen(Game, nameof(Game.InventoryChange), Refresh);
    }

    protected override void OnBack() => Cancel_OnClick();

    protected override void Closed()
    {
        offer?.End();
        Game.SaveChange();
    }

    private void Leave()
    {
        offer?.Settle(RecommendGunInfo.RecommendGunStatus.Ignored);
        Close();
    }

    private static void Ask(int title, int text, Action yes)
    {
        VMessageBox box = VMessageBox.instance;
        box.Show(VMessageType.Question, VUtil.GetString(title), VUtil.GetString(text), VSystem.AfterHiding(yes), box.Hide);
    }

    /// <summary>The question may be answered after the offer has closed under it.</summary>
    private void Buy()
    {
        if (!IsOpen || IsOwned || !Pay())
        {
            return;
        }

        if (offer!.Chest is { } chest)
        {
            Close();
            GuiManager.instance.lootBoxOpeningUI.Show(chest, null, false, false);
            Game.SaveChange();
            return;
        }

        offer.Settle(RecommendGunInfo.RecommendGunStatus.Bought);
        offer.End();
        Game.UnlockGunByEvent(offer.Gun!.idItem);
        Game.SaveGame();
        Refresh();
    }
}
