using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Bank;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>What the player takes along: the equipped gun, grenades and aid kits.</summary>
public sealed partial class RegionMap
{
    private Label gunName = null!,
        grenadeNumber = null!,
        aidKitNumber = null!;
    private Sprite gunIcon = null!;

    private static int EquippedGun =>
        VSystem.instance.userData.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1);

    public void UpdateItemNumber()
    {
        grenadeNumber.Text = $"{VSystem.instance.grenadesCount}";
        aidKitNumber.Text = $"{VSystem.instance.aidKitCount}";
    }

    private void UpdateGun()
    {
        ItemConfig? record = ConfigManager.instance.configItem.GetConfigByID(EquippedGun);
        gunName.Text = record == null ? "" : VUtil.GetString(record.idName);
        gunIcon.SpriteName = Icons.SpriteName(
            record?.gunType switch
            {
                1 => "rifle",
                2 => "shotgun",
                _ => "pistol",
            }
        );
        UpdateRequirement();
    }

    private void BuildLoadout(Area row)
    {
        const float CountWidth = 66f;
        SceneObject gun = Object
            .AddCard("Gun", row.WithoutRight(2f * (CountWidth + Metrics.Small)), () =>
                GuiManager.instance.controlShop.ShowShop(EquippedGun)
            )
            .Object;
        gunIcon = gun.AddIcon("Icon", "pistol", gun.Room().LeftPart(44f).Centre(Metrics.IconSmall, Metrics.IconSmall));
        gunName = gun.AddLabel("Name", "", TypeScale.Strong, gun.Room().WithoutLeft(44f).WithoutRight(Metrics.Small));
        grenadeNumber = AddCount("grenade", row.WithoutRight(CountWidth + Metrics.Small).RightPart(CountWidth));
        aidKitNumber = AddCount("aidKit", row.RightPart(CountWidth));
    }

    private static void BuyMoreItem(int supply)
    {
        if (ControlMap2D.MayEnter)
        {
            GuiManager.instance.guiPayment.ShowPayment(BankShopTab.Item, supply);
        }
    }

    private Label AddCount(string item, Area place)
    {
        SceneObject well = Object.AddCard(item, place, () => BuyMoreItem(item == "aidKit" ? 1 : 0)).Object;
        well.AddIcon("Icon", item, well.Room().LeftPart(36f).Centre(Metrics.IconSmall, Metrics.IconSmall));
        return well.AddLabel(
            "Number",
            "",
            TypeScale.Figure,
            well.Room().WithoutLeft(36f).WithoutRight(Metrics.Small),
            align: TextAlign.Centre
        );
    }
}
