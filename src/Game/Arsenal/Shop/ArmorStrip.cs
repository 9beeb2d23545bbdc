/*
 * Shows the worn armour with its durability and at most one button, repair or upgrade. Created
 * builds the widgets once, and Refresh draws them anew from the user data and the armour config.
 * Enabled has Refresh run on each change of armour or game money, and once right away. Without
 * armour the strip turns faint and tells the rank at which it is handed out.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>The armour strip below the gun list: durability and one action. Damaged armour is repaired before it can be upgraded.</summary>
public sealed class ArmorStrip : Component
{
    public const float Height = 60f;

    private const float ButtonWidth = 112f;

    private Sprite icon = null!;
    private Label title = null!;
    private Label note = null!;
    private Meter durability = null!;
    private PriceButton repair = null!;
    private PriceButton upgrade = null!;

    /// <summary>
    /// All the room right of the icon. Refresh uses it whole while no button is shown and otherwise
    /// cuts off the button's width.
    /// </summary>
    private Area TextArea => Object.Room().Inset(Metrics.Small, 0f).WithoutLeft(Metrics.IconMedium + Metrics.Small);

    protected override void Created()
    {
        Area room = Object.Room().Inset(Metrics.Small, 0f);
        icon = Object.AddIcon("Icon", "armour", room.LeftPart(Metrics.IconMedium).Centre(Metrics.IconMedium, Metrics.IconMedium));
        Area text = TextArea.WithoutRight(ButtonWidth + Metrics.Small);
        title = Object.AddLabel("Name", "", TypeScale.Strong, text);
        note = Object.AddLabel("Note", "", TypeScale.Caption, text, Palette.Ash);
        durability = Object.AddMeter("Durability", text.Centre(text.Width, 5f).Move(0f, -17f), 0f);
        // Both buttons take this one place, which works because Refresh never leaves both active.
        Area button = room.RightPart(ButtonWidth).Centre(ButtonWidth, PriceButton.Height);
        repair = PriceButton.Add(Object, "BtnRepair", button, VSystem.instance.RepairCurrentArmor);
        upgrade = PriceButton.Add(Object, "BtnUpgradeArmor", button, VSystem.instance.UpgradeCurrentArmor);
    }

    protected override void Enabled()
    {
        Listen(VSystem.instance, nameof(VSystem.ArmorItemChange), Refresh);
        Listen(VSystem.instance, nameof(VSystem.GamemoneyChange), Refresh);
        // The events report only changes, so the first state has to be drawn here.
        Refresh();
    }

    public void Refresh()
    {
        VSystem game = VSystem.instance;
        // Null when the player has no entry for the current armour; the config row is then not
        // looked up at all.
        InfoArmor? worn = game.userData.armor.GetValueOrDefault(game.userData.curArmor);
        var armor =
            worn == null ? null : ConfigManager.instance.configPlayerArmor.GetConfigPlayerRecordByID(game.userData.curArmor);
        icon.Alpha = armor == null ? 0.35f : 1f;
        title.Color = armor == null ? Palette.Faint : Palette.Bone;
        durability.Object.Active = armor != null;
        // Armour that is owned but has no config row is treated like none, since name and full
        // durability come from that row.
        if (worn == null || armor == null)
        {
            title.Rect = TextArea.Move(0f, 9f);
            title.Text = Say("Armour");
            note.Rect = TextArea.Move(0f, -10f);
            note.Text = string.Format(Say("Handed out at rank {0}"), DataPlayerDefault.Default_LevelGetArmor);
            repair.Object.Active = upgrade.Object.Active = false;
            return;
        }

        Area text = TextArea.WithoutRight(ButtonWidth + Metrics.Small);
        // One call gives both the icon's colour and, through left, the text for the note.
        icon.Color = game.GetColorArmor(out string left);
        title.Rect = text.Move(0f, 13f);
        title.Text = Say(armor.name);
        note.Rect = text.Move(0f, -4f);
        note.Text = left;
        int whole = armor.GetTotalArmor(worn.level);
        // The cast keeps the fraction, so 30 of 120 gives 0.25 and not 0. Max keeps a total of 0
        // from dividing by zero.
        durability.Value = (float)worn.durability / Math.Max(1, whole);

        // The upgrade's currency comes back in coin as a number and is cast to PriceType below; a
        // repair is priced in game money.
        int price = game.GetCurArmorPriceUpgrade(out int coin);
        repair.Show(Say("REPAIR"), game.GetCurArmorPriceRepair(), PriceType.PriceTypeGame, isMain: false);
        upgrade.Show(Say("UPGRADE"), price, (PriceType)coin, isMain: false);
        repair.Object.Active = worn.durability < whole;
        // Comes up only at full durability, so damage has to be repaired first. A price of 0 or
        // less hides it as well, and full armour then shows no button.
        upgrade.Object.Active = worn.durability >= whole && price > 0;
    }
}
