/*
 * Builds the row of cards for the gun, the armour and the two supplies, and keeps it in step with
 * the player's data. BuildLoadout must run first, since it fills the fields that the update
 * methods write to. It gives the gun card the whole row for a start; UpdateArmor then cuts that
 * card to the room left by the others. Names and numbers stay empty until UpdateGun and
 * UpdateItemNumber read them from VSystem.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Bank;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>What the player takes along: the equipped gun, armour, grenades and aid kits.</summary>
public sealed partial class RegionMap
{
    private const float CountWidth = 58f,
        CountIconWidth = 32f,
        GunIconWidth = 38f;

    private Label gunName = null!,
        grenadeNumber = null!,
        aidKitNumber = null!;
    private Sprite gunIcon = null!;
    private ArmorCard armorCard = null!;
    private Button gunCard = null!;
    private Widget loadout = null!;

    /// <summary>
    /// A slot without an entry reads as 0.
    /// </summary>
    private static int EquippedGun =>
        VSystem.instance.userData.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1);

    public void UpdateItemNumber()
    {
        grenadeNumber.Text = $"{VSystem.instance.grenadesCount}";
        aidKitNumber.Text = $"{VSystem.instance.aidKitCount}";
    }

    /// <summary>Who has no armour yet has more room for his gun's name.</summary>
    private void UpdateArmor()
    {
        // The refresh comes first, because the next line asks whether the armour card is shown.
        armorCard.Refresh();
        // Two counts with a gap before each, as BuildLoadout places them; a visible armour card
        // adds its own width and gap.
        float taken = 2f * (CountWidth + Metrics.Small) + (armorCard.Object.Active ? Metrics.TouchSize + Metrics.Small : 0f);
        gunCard.MoveTo(loadout.LocalRect.WithoutRight(taken));
        // Name and icon are measured from the card's room, so the card must have moved before.
        gunName.Rect = gunCard.Object.Room().WithoutLeft(GunIconWidth).WithoutRight(Metrics.Small);
        gunIcon.Rect = gunCard.Object.Room().LeftPart(GunIconWidth).Centre(Metrics.IconSmall, Metrics.IconSmall);
    }

    private void UpdateGun()
    {
        ItemConfig? record = ConfigManager.instance.configItem.GetConfigByID(EquippedGun);
        gunName.Text = record == null ? "" : VUtil.GetString(record.idName);
        // A gun that is missing from the table gets the pistol too, with an empty name.
        gunIcon.SpriteName = Icons.SpriteName(
            record?.gunType switch
            {
                1 => "rifle",
                2 => "shotgun",
                _ => "pistol",
            }
        );
        // The requirement list is judged by the equipped gun, so it is out of date once the gun
        // changes.
        UpdateRequirement();
    }

    private void BuildLoadout(Area place)
    {
        loadout = Object.AddGroup("Loadout", place);
        Area row = loadout.LocalRect;
        // The gun is looked up at the click, not when the card is built.
        gunCard = loadout.Object.AddCard("Gun", row, () => GuiManager.instance.controlShop.ShowShop(EquippedGun));
        gunIcon = gunCard.Object.AddIcon("Icon", "pistol", row);
        gunName = gunCard.Object.AddLabel("Name", "", TypeScale.Strong, row);

        Area counts = row.RightPart(2f * CountWidth + Metrics.Small);
        armorCard = ArmorCard.Add(loadout.Object, row.WithoutRight(counts.Width + Metrics.Small).RightPart(Metrics.TouchSize));
        grenadeNumber = AddCount("grenade", counts.LeftPart(CountWidth));
        aidKitNumber = AddCount("aidKit", counts.RightPart(CountWidth));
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
        // The item's name is also its icon; it decides the supply passed to the payment screen: 1
        // for "aidKit", 0 for "grenade".
        SceneObject well = loadout.Object.AddCard(item, place, () => BuyMoreItem(item == "aidKit" ? 1 : 0)).Object;
        well.AddIcon("Icon", item, well.Room().LeftPart(CountIconWidth).Centre(Metrics.IconSmall, Metrics.IconSmall));
        return well.AddLabel(
            "Number",
            "",
            TypeScale.Figure,
            well.Room().WithoutLeft(CountIconWidth).WithoutRight(Metrics.Hair),
            align: TextAlign.Centre
        );
    }
}
