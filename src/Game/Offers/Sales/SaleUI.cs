using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>Puts a gun that the player lacks on sale for an hour.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/SaleUI")]
public sealed class SaleUI : SaleDialog
{
    private bool offersTrial;
    private Button btnClose = null!,
        btnTry = null!,
        btnShop = null!;

    /// <summary>The trial on the map is of this gun, so it can be tried.</summary>
    private static bool HasTrial => Game.idGunSale != 0 && Game.guntrainManager.GetCurTrialGunId() == Game.idGunSale;

    /// <summary>
    /// Nothing happens for the gun that is on sale already: its hour does not begin again. Nor for one that the player has
    /// bought while this waited for its turn.
    /// </summary>
    public void ShowSale(int id, bool trialbtn)
    {
        if (
            !Game.IsGunSale(id)
            && !Game.CheckHaveGun(id)
            && ConfigManager.instance.configItem.GetConfigByID(id) is { priceSale: > 0 } gun
        )
        {
            if (PopupController.Instance.SkipTurnUnless(Purse.Covers((PriceType)gun.priceTypeUnlock, gun.priceSale)))
            {
                return;
            }

            Game.userData.timeSaleEnd = Countdown.EndAfter(VSystem.SaleLength, TimeForm.MilestoneSeconds);
            Game.idGunSale = id;
            Game.SaveChange(); // A restart does not forget the sale.
            offersTrial = trialbtn;
            Open();
        }
        else
        {
            PopupController.Instance.Pop();
        }
    }

    public void BtnShopClick()
    {
        int gun = Game.idGunSale;
        Close();
        GuiManager.instance.controlShop.ShowShop(gun);
    }

    public void BtnTryClick()
    {
        Close();
        Game.missiontype = MissionType.Trial;
        GuiManager.instance.bigMap.Battle(Game.userData.MissionTrialId);
    }

    public void BtnCloseSlick() => Game.AskToLeaveSale(Close);

    public override void Refresh()
    {
        if (ConfigManager.instance.configItem.GetConfigByID(Game.idGunSale) is not { } gun)
        {
            return;
        }

        iconGun.SpriteName = GunSkinManager.GetSpriteName(gun.idItem);
        VUtil.CheckAtlatHaveSprite(iconGun);
        Frame.Title = VUtil.GetString(gun.idName);
        remainTime.Text = Say("ONE TIME OFFER!");
        percent.Text = string.Format(Say("SALE {0}%"), PercentOff(gun.priceUnlock, gun.priceSale));
        ShowPrices(gun.priceSale, gun.priceUnlock, (PriceType)gun.priceTypeUnlock);
        Frame.Arrange((btnClose, true), (btnTry, offersTrial && HasTrial), (btnShop, true));
    }

    protected override void Build()
    {
        base.Build();
        btnClose = Frame.Object.AddButton("BtnCloseSale", Say("Close"), Frame.Foot, BtnCloseSlick);
        btnTry = Frame.Object.AddButton("BtnTrySale", Say("GUN TRIAL"), Frame.Foot, BtnTryClick);
        btnShop = Frame.Object.AddButton("BtnShopSale", Say("SHOP"), Frame.Foot, BtnShopClick, ButtonKind.Primary);
    }

    /// <summary>The hour may end while the offer stands open.</summary>
    protected override void Step()
    {
        if (!Game.IsGunSale(Game.idGunSale))
        {
            Close();
        }
    }

    protected override void OnBack() => BtnCloseSlick();
}
