/*
 * Shows one mod in a dialog and lets the player fit it or take it out. Two entry methods hand it
 * either an inventory entry or a slot, null the other field and set modrecord before Open, because
 * Refresh draws the whole dialog from these three fields. Step acts only on a mod of limited time
 * in a slot: it rewrites the note with the time left and closes the dialog when that is used up.
 * Fitting, removal and cheat levels go through ModManager, and closing the dialog saves the game.
 */
using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>What one mod does, with the button that fits it or takes it out.</summary>
[Template("Prefab/UI/Mod/ModInventoryPopup")]
public sealed class ModInventoryPopup : GameScreen
{
    private const int TextSameType = 10522,
        TextNoSlot = 10523,
        TextProgress = 10538,
        TextTakeOut = 10539,
        TextExpired = 10540;

    private DialogFrame frame = null!;
    private ModIcon modIcon = null!;
    private Label modLevel = null!,
        modCategoryDes = null!,
        modInfo = null!,
        note = null!;
    private Meter modProgress = null!;
    private Button btnEquip = null!,
        btnUnEquip = null!;
    private SceneObject goCheat = null!;
    /// <summary>
    /// After either Show method just one of modinventory and modslot is set; Level, the visible
    /// button and CheatLevel all decide by which one it is.
    /// </summary>
    private ModInventory? modinventory;
    private ModSlot? modslot;
    private ModRecord modrecord = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static ModManager Mods => ModManager.Instance;

    private static VMessageBox Box => VMessageBox.instance;

    /// <summary>
    /// Whole part and progress share one number: 3.25 is level 3 with a quarter of the way to level
    /// 4 done.
    /// </summary>
    private float Level => modinventory?.level ?? modslot!.modlevel;

    public void ShowPopupModInventory(ModInventory mod)
    {
        (modinventory, modslot, modrecord) = (mod, null, mod.Record);
        Open();
    }

    /// <summary>
    /// The slot must hold a mod, since its Record is taken as not null; ModItemSlot calls this only
    /// for a slot it shows as Equip.
    /// </summary>
    public void ShowPopupModInSlot(ModSlot slot)
    {
        (modinventory, modslot, modrecord) = (null, slot, slot.Record!);
        Open();
    }

    /// <summary>
    /// A negative result from EquipMod means the mod was not fitted. The dialog then stays open and
    /// the message depends on the slots: with one still free it is TextSameType, otherwise
    /// TextNoSlot.
    /// </summary>
    public void OnClickEquip()
    {
        if (Mods.EquipMod(modinventory!) >= 0)
        {
            Close();
        }
        else
        {
            VSystem.Tell(VUtil.GetString(Mods.HaveEmptySlot() ? TextSameType : TextNoSlot), title: Say("Warning!"));
        }
    }

    /// <summary>
    /// An upgradeable mod comes out at once. Any other must be confirmed first, and the question
    /// box gets TakeOut as its confirming action.
    /// </summary>
    public void OnClickUnEquip()
    {
        if (modrecord.IsUpgradeable)
        {
            TakeOut();
        }
        else
        {
            Box.Show(VMessageType.Question, Say("Warning"), VUtil.GetString(TextTakeOut), TakeOut, Box.Hide, isGrave: true);
        }
    }

    public override void Refresh()
    {
        float progress = Level - (int)Level;
        frame.Title = VUtil.GetString(modrecord.NameId);
        frame.Accent = modCategoryDes.Color = modrecord.IsUpgradeable ? Palette.Sea : Palette.Signal;
        modIcon.Show(modrecord);
        modCategoryDes.Text = modrecord.CategoryText;
        modLevel.Text = $"{Say("LEVEL")} {(int)Level}";
        modInfo.Text = modrecord.DescribeAt(Level);
        modProgress.Object.Active = modrecord.IsUpgradeable;
        modProgress.Value = progress;
        // Rounding hides the noise of the float subtraction: level 3.1 leaves about 0.0999999,
        // which becomes 9.99999 percent and is shown as 10.
        note.Text = modrecord.IsUpgradeable
            ? Math.Round(progress * 100.0, 2).ToString(CultureInfo.InvariantCulture) + VUtil.GetString(TextProgress)
            : ModManager.LifeText;
        goCheat.Active = modrecord.IsUpgradeable && VSystem.instance.isUseCheat;
        // The two conditions exclude each other, so the buttons can share one place in Build.
        frame.Arrange((btnEquip, modslot == null), (btnUnEquip, modslot != null));
    }

    protected override void Build()
    {
        frame = AddFrame("", 580f, 340f);
        frame.AddCloseButton(Close);
        Area text = frame.Body.WithoutLeft(170f);
        modIcon = ModIcon.Add(frame.Object, frame.Body.LeftPart(150f).Centre(150f, 150f));
        modLevel = frame.Object.AddLabel("Level", "", TypeScale.Heading, text.TopPart(30f));
        modCategoryDes = frame.Object.AddLabel("Category", "", TypeScale.Caption, text.WithoutTop(30f).TopPart(20f));
        modInfo = frame.Object.AddText("Info", "", text.WithoutTop(54f).WithoutBottom(42f), Palette.Bone);
        note = frame.Object.AddLabel("Note", "", TypeScale.Body, text.BottomPart(38f).TopPart(26f), Palette.Ash);
        modProgress = frame.Object.AddMeter("Progress", text.BottomPart(8f), 0f, Palette.Sea);
        Area place = frame.ButtonPlaces(1)[0];
        btnEquip = frame.Object.AddButton("BtnEquip", Say("EQUIP"), place, OnClickEquip, ButtonKind.Primary);
        btnUnEquip = frame.Object.AddButton("BtnUnEquip", Say("Take out"), place, OnClickUnEquip);
        goCheat = frame.Object.AddGroup("Cheat", frame.Foot.LeftPart(110f)).Object;
        Area[] halves = goCheat.Room().Columns(2, Metrics.Small);
        goCheat.AddButton("BtnLevelDown", "-", halves[0], () => CheatLevel(-1));
        goCheat.AddButton("BtnLevelUp", "+", halves[1], () => CheatLevel(1));
    }

    protected override void Closed() => VSystem.instance.SaveGame();

    /// <summary>
    /// Refresh has written the general LifeText for mods of limited time; for one in a slot this
    /// replaces it with its own countdown.
    /// </summary>
    protected override void Step()
    {
        if (modslot == null || modrecord.IsUpgradeable)
        {
            return;
        }

        note.Text = Pair(Say("Time left"), VUtil.TimeToStringFull(modslot.TicksLeft));
        if (modslot.TicksLeft <= 0)
        {
            // The question from OnClickUnEquip may still be open, and confirming it later would
            // call TakeOut for a mod whose time is over.
            Box.Hide();
            Close();
            VSystem.Tell(VUtil.GetString(TextExpired), title: Say("Warning"));
        }
    }

    /// <summary>
    /// Runs directly or as the answer to the question box, hence the Hide first. It needs modslot,
    /// which holds because the button is shown only for a mod in a slot.
    /// </summary>
    private void TakeOut()
    {
        Box.Hide();
        Mods.UnEquipMod(modslot!);
        Close();
    }

    private void CheatLevel(int by)
    {
        // The clamp drops progress at the ends: 9.5 plus 1 becomes 10, and 1.25 minus 1 becomes 1.
        float level = Math.Clamp(Level + by, 1f, 10f);
        // Only the field that is set takes the new level; the assignment to the null one is
        // skipped.
        modinventory?.level = level;
        modslot?.modlevel = level;
        Mods.Keep();
        Refresh();
    }
}
