/*
 * Shows the gun of one equip slot and holds a tentative choice for it. Add builds the card and
 * passes its clicks to the caller; Refresh reads the slot from the profile, while SetPic can show
 * another gun without saving it. OnOkEquip writes whatever curItemID holds at that moment, so a
 * Refresh in between drops the choice.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>One slot of the equip dialog. The profile is not touched before <see cref="OnOkEquip"/>.</summary>
public sealed class ControlItemEquiped : Component
{
    private Sprite pic = null!,
        empty = null!;
    private Label gunName = null!;
    private OverHeatUIControl overHeat = null!;
    private int indexEquip;

    /// <summary>The gun shown; -1 for an empty slot.</summary>
    public int curItemID { get; private set; } = -1;

    public static ControlItemEquiped Add(SceneObject parent, int slot, Area place, Action<ControlItemEquiped> clicked)
    {
        Button card = parent.AddCard($"Slot{slot + 1}", place);
        ControlItemEquiped made = card.Object.Add<ControlItemEquiped>(widget => widget.Build(slot));
        card.Clicked += () => clicked(made);
        return made;
    }

    /// <summary>
    /// A slot missing from the profile becomes -1, which SetPic draws as empty.
    /// </summary>
    public void Refresh() => SetPic(VSystem.instance.userData.equipedItems.GetValueOrDefault(indexEquip, -1));

    public void SetPic(int id)
    {
        ItemConfig? gun = ConfigManager.instance.configItem.GetConfigByID(id);
        // An id without a config also ends as -1, so a later OnOkEquip cannot store the unknown
        // id.
        curItemID = gun?.idItem ?? -1;
        pic.SpriteName = GunSkinManager.GetSpriteName(id);
        // Has to follow the new sprite name, since the check looks at the sprite. A gun whose
        // sprite is missing keeps its name and gets no plus sign.
        pic.Object.Active = VUtil.CheckAtlatHaveSprite(pic);
        empty.Object.Active = gun == null;
        gunName.Text = gun == null ? "" : ControlInfoItemShop.NameOf(gun);
        overHeat.SetData(id);
    }

    public void OnOkEquip() => VSystem.instance.EquipedItems(indexEquip, curItemID);

    private void Build(int slot)
    {
        // Zero-based key into equipedItems; the label adds one, so index 0 reads "Slot 1".
        indexEquip = slot;
        Area room = Object.Room().Inset(Metrics.Gap, Metrics.Small);
        Object.AddLight("Light", "light", room.Centre(room.Width, 130f), Palette.Ash, 0.2f);
        string name = string.Format(Say("Slot {0}"), slot + 1);
        float nameWidth = Label.WidthOf(name, TypeScale.Caption) + 1f;
        Object.AddLabel("Slot", name, TypeScale.Caption, room.TopPart(32f).LeftPart(nameWidth), Palette.Signal);
        pic = Object.AddSprite("Pic", "", room.Centre(234f, 84f));
        empty = Object.AddSymbol("Empty", "plus", room.Centre(40f, 40f), Palette.Faint);
        gunName = Object.AddLabel("Name", "", TypeScale.Heading, room.BottomPart(28f), align: TextAlign.Centre);
        // Starts to the right of the measured slot name, but at least 90 units in, so a longer
        // translation pushes it aside instead of running into it.
        overHeat = OverHeatUIControl.AddToShop(
            Object,
            room.TopPart(32f).WithoutLeft(MathF.Max(nameWidth + Metrics.Small, 90f)),
            sellsCooling: false
        );
    }
}
