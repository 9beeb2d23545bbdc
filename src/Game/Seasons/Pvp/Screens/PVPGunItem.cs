/*
 * Draws one gun as a clickable card, used by PVPInfo for its two slots and by PVPGunList for its
 * rows. Add builds the fixed parts once, and Init can then put another gun on the same card as
 * often as needed. A kind that is not empty makes the card a slot: it gets an upgrade button, and
 * the presence of that button decides in Init whether a check mark may appear. The damage shown is
 * worked out for PvP missions and depends on the player's total gear points.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>A gun for matches: in its slot, with the way to its upgrades, or in the list of those to choose from.</summary>
public sealed class PVPGunItem : Component
{
    public const float Height = 152f;

    private GunPicture iconGun = null!;
    private Sprite checkedIcon = null!,
        addGun = null!;
    private Label gunName = null!,
        damageName = null!,
        damage = null!;
    private Button? upgrade;

    /// <summary>
    /// Is -1 before the first Init and for an empty slot. PVPGunList reads it at the moment of the
    /// click.
    /// </summary>
    public int gunID { get; private set; } = -1;

    public int slotID { get; private set; }

    private static VSystem Game => VSystem.instance;

    /// <param name="kind">What a slot takes; a row of the list says nothing.</param>
    public static PVPGunItem Add(SceneObject parent, string name, Area place, Action clicked, string kind = "") =>
        parent.AddCard(name, place, clicked).Object.Add<PVPGunItem>(card => card.Build(kind));

    /// <param name="gun">-1 for an empty slot.</param>
    public void Init(int gun, int slot)
    {
        (gunID, slotID) = (gun, slot);
        ItemConfig? row = ConfigManager.instance.configItem.GetConfigByID(gun);
        iconGun.Show(row);
        gunName.Text = row == null ? "" : VUtil.GetString(row.idName);
        // A gun without a record of its own counts as having all its parts at level 0. The array
        // must not be null here, because PowerOf takes null as fully upgraded.
        UpgradeWeaponRecord? own = PowerOf(
            gun,
            Game.userData.GetInfoGunById(gun)?.part_levels ?? new int[(int)GunPartType.Total]
        );
        int pellets = ControlWeaponStats.PelletsOf(own);
        damageName.Text = Say(pellets > 1 ? "Pellet damage" : "Damage");
        // Reads as the hit now, then the hit when fully upgraded. With 40 now, 90 at best and 8
        // pellets it says "40/90 × 8": both figures are for one pellet and are not multiplied.
        damage.Text =
            row == null || own == null
                ? "-/-"
                : $"{HitOf(own)}/{HitOf(PowerOf(gun, null)!)}{(pellets > 1 ? $" × {pellets}" : "")}";
        // Only rows of the list, which have no upgrade button, can carry the check mark. A slot
        // without an entry counts as -1 and so matches no owned gun.
        checkedIcon.Object.Active = upgrade == null && Game.userData.equipedPVPItems.GetValueOrDefault(slot, -1) == gun;
        addGun.Object.Active = gun == -1;
        upgrade?.Object.Active = gun != -1;
    }

    /// <summary>Opens the gun's parts in the weapon shop.</summary>
    public void Upgrade_OnClick()
    {
        if (gunID != -1)
        {
            var shop = GuiManager.instance.controlShop;
            shop.ShowShop(gunID);
            shop.ShowUpgradePart(true, null, GunPartType.Total);
        }
    }

    /// <param name="parts">Nothing means the best of all.</param>
    private static UpgradeWeaponRecord? PowerOf(int gun, int[]? parts)
    {
        var power = new GunPowerCalculator(gun, parts);
        power.Calculate();
        return power.GetUpgradeRec((int)RegionMissionType.PvP);
    }

    /// <summary>What a hit takes from a rival whose gear is as good as the player's.</summary>
    private static int HitOf(UpgradeWeaponRecord gun) =>
        ConfigManager
            .instance.configDamageLimitByGear.GetConfigByGearPoint(GearManager.Instance.GetTotalGearPoint())
            ?.Limit(gun.damage)
        ?? gun.damage;

    private void Build(string kind)
    {
        Area room = Object.Room().Inset(Metrics.Gap, Metrics.Small),
            head = room.TopPart(24f),
            foot = room.BottomPart(Metrics.TouchSize);
        gunName = Object.AddLabel("Name", "", TypeScale.Strong, head.WithoutRight(96f));
        Object.AddLabel("Kind", kind, TypeScale.Caption, head.RightPart(92f), Palette.Ash, TextAlign.Right);
        // The name line takes 24 of the 28 left out above, and the foot all but 2 of what is left
        // out below, so the picture touches neither.
        Area picture = room.WithoutTop(28f).WithoutBottom(Metrics.TouchSize + 2f);
        Object.AddLight("Light", "light", picture.Centre(190f, 80f), Palette.Ash, 0.16f);
        iconGun = GunPicture.Add(Object, "IconGun", picture);
        addGun = Object.AddSymbol("AddGun", "plus", picture.Centre(30f, 30f), Palette.Signal);
        Area power = foot.LeftPart(130f);
        damageName = Object.AddLabel("DamageName", "", TypeScale.Caption, power.TopPart(18f), Palette.Ash);
        damage = Object.AddLabel("Damage", "", TypeScale.Strong, power.BottomPart(24f));
        checkedIcon = Object.AddSymbol("Checked", "check", foot.RightPart(24f).Centre(22f, 22f), Palette.Signal);
        // The button covers the corner where the check mark sits, which is why Init shows the mark
        // only where this button was never made.
        if (kind != "")
        {
            upgrade = Object.AddButton("BtnUpgrade", Say("UPGRADE"), foot.RightPart(124f), Upgrade_OnClick);
        }
    }
}
