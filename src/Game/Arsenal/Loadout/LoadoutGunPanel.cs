/*
 * Shows the gun in one equip slot, or advice on filling the slot when it is empty. Add ties the
 * card to a slot for good, and Build creates a filled and an empty group side by side. Refresh
 * looks up the slot's gun anew, activates one of the groups and writes the name, picture and
 * figures; the loadout page calls it when the equipped guns change.
 */
using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Loadout;

/// <summary>The gun of one equip slot with its main figures. A click opens the shop on it.</summary>
public sealed class LoadoutGunPanel : Component
{
    private const float NameHeight = 14f;

    /// <summary>
    /// The order here is the order of the columns, and figures uses the same indices, so a new
    /// entry gets its label and its value without further code.
    /// </summary>
    private static readonly (string Symbol, string Name, Func<UpgradeWeaponRecord, float> Value)[] stats =
    [
        ("damage", "Damage", gun => gun.damage_),
        ("magazine", "Magazine", gun => gun.clipSize),
        ("fireRate", "Fire rate", gun => ControlWeaponStats.GetFirerateValue(gun.fire_Rate)),
    ];

    /// <summary>Of the button that swaps the guns, in the second one's corner.</summary>
    public const float SwapWidth = 72f;

    /// <summary>
    /// Counted from 0, while the card's object name counts from 1: slot 0 is "Gun1".
    /// </summary>
    private int slot;
    private SceneObject filled = null!,
        empty = null!;
    private Label title = null!;
    private Sprite picture = null!;
    private Label[] figures = [];

    public static LoadoutGunPanel Add(SceneObject parent, int slot, Area place)
    {
        Button card = parent.AddCard($"Gun{slot + 1}", place);
        LoadoutGunPanel panel = card.Object.Add<LoadoutGunPanel>(made => made.Build(slot));
        card.Clicked += () => GuiManager.instance.controlShop.ShowShopForSlot(slot);
        return panel;
    }

    public void Refresh()
    {
        UpgradeWeaponRecord? gun = VSystem.instance.GetCurEquipedGun(slot);
        // Strength figures come from the upgrade record, name and picture from the item table. The
        // gun is shown only if both have it; otherwise the slot looks empty.
        ItemConfig? item = gun == null ? null : ConfigManager.instance.configItem.GetConfigByID(GunId);
        filled.Active = item != null;
        empty.Active = item == null;
        if (gun == null || item == null)
        {
            return;
        }

        title.Text = VUtil.GetString(item.idName);
        picture.SpriteName = GunSprites.SpriteName(item.picName);
        for (int i = 0; i < stats.Length; i++)
        {
            // At most one decimal, and none for whole numbers: 12 gives "12" and 12.34 gives
            // "12.3". The invariant culture keeps the decimal point the same in all languages.
            figures[i].Text = stats[i].Value(gun).ToString("0.#", CultureInfo.InvariantCulture);
        }
    }

    /// <summary>
    /// An empty slot gives -1.
    /// </summary>
    private int GunId => VSystem.instance.userData.equipedItems.GetValueOrDefault(slot, -1);

    private void Build(int equipSlot)
    {
        // Set before the layout, which depends on it: slots other than 0 leave room for the swap
        // button and carry the "Spare" caption.
        slot = equipSlot;
        filled = Object.AddGroup("Filled", Object.Room().Inset(Metrics.Gap)).Object;
        Area room = filled.Room();
        Area head = room.TopPart(26f);
        title = filled.AddLabel("Name", "", TypeScale.Heading, slot == 0 ? head : head.WithoutRight(SwapWidth));
        if (slot != 0)
        {
            Area below = room.WithoutTop(head.Height).TopPart(NameHeight).WithoutRight(SwapWidth);
            filled.AddLabel("Spare", Say("Spare: swap to take it"), TypeScale.Caption, below, Palette.Ash);
        }

        // The sprite named here is just a start value; Refresh replaces it once the slot has a
        // gun.
        picture = filled.AddSprite("Picture", GunSprites.SpriteName("M1911"), room.Centre(208f, 74f));
        Area[] places = room.BottomPart(24f + NameHeight).Columns(stats.Length, Metrics.Hair);
        figures = new Label[stats.Length];
        for (int i = 0; i < stats.Length; i++)
        {
            SceneObject stat = filled.AddGroup(stats[i].Symbol, places[i]).Object;
            Area figure = stat.Room().TopPart(24f);
            stat.AddSymbol("Symbol", stats[i].Symbol, figure.LeftPart(18f), Palette.Ash);
            figures[i] = stat.AddLabel("Value", "", TypeScale.Figure, figure.WithoutLeft(24f));
            stat.AddLabel("Name", Say(stats[i].Name), TypeScale.Caption, stat.Room().BottomPart(NameHeight), Palette.Ash);
        }

        empty = Object.AddGroup("Empty", Object.Room().Inset(Metrics.Gap)).Object;
        empty.AddSymbol("Plus", "plus", empty.Room().Centre(30f, 30f).Move(0f, 24f), Palette.Faint);
        empty
            .AddText(
                "Advice",
                Say("Room for a spare gun. Only the first one goes into battle."),
                empty.Room().BottomPart(62f),
                Palette.Faint
            )
            .Align = TextAlign.Centre;
    }
}
