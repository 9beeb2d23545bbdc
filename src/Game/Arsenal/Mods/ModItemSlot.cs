/*
 * Shows one mod slot as a card in one of three states: locked, empty or holding a mod. Init copies
 * the slot's status into shown and switches the matching group on, and Step keeps the countdown of
 * a limited mod current and calls Init again when the status changes. A click goes by the drawn
 * status and opens the unlock dialog or the mod's dialog.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>One of the mod slots.</summary>
public sealed class ModItemSlot : Component
{
    private const int TextTimeLeft = 10546;

    private SceneObject info = null!,
        goLock = null!;
    private ModIcon iconMod = null!;
    private Label lbName = null!,
        lbLevel = null!,
        lbStatus = null!,
        empty = null!,
        remainingTime = null!;

    /// <summary>
    /// The status as last drawn. Step compares it with the slot's current one so that the card is
    /// redrawn only on a change, and a click answers to what the player sees.
    /// </summary>
    private SlotStatus shown;

    public ModSlot modSlot { get; private set; } = null!;

    public static ModItemSlot Add(SceneObject parent, string name, Area place) =>
        parent.AddCard(name, place).Object.Add<ModItemSlot>(made => made.Build());

    public void Init(ModSlot slot)
    {
        (modSlot, shown) = (slot, slot.Shown);
        info.Active = shown == SlotStatus.Equip;
        goLock.Active = shown == SlotStatus.Lock;
        empty.Object.Active = shown == SlotStatus.Empty;
        // A slot without a record keeps its old texts; they stay out of sight as long as its
        // status is not Equip.
        if (slot.Record is { } mod)
        {
            iconMod.Show(mod);
            lbName.Text = VUtil.GetString(mod.NameId);
            lbLevel.Text = ModItem.LevelText(slot.modlevel);
            lbStatus.Text = slot.isupgrade ? Say("UPGRADED") : "";
            // An upgradeable mod has no countdown and Step skips it, so the time of an earlier mod
            // must be wiped here. For a limited mod Step fills it in again.
            remainingTime.Text = "";
        }
    }

    /// <summary>
    /// A click on an empty slot does nothing.
    /// </summary>
    public void ModItemSlotClick()
    {
        if (shown == SlotStatus.Lock)
        {
            GuiManager.instance.Get<ModSlotUnlockPopup>().ShowPopupUnlockSlot(modSlot);
        }
        else if (shown == SlotStatus.Equip)
        {
            // Opening the mod counts as having seen its upgrade. The flag goes before Init so that
            // the redraw removes the UPGRADED mark.
            modSlot.isupgrade = false;
            Init(modSlot);
            GuiManager.instance.Get<ModInventoryPopup>().ShowPopupModInSlot(modSlot);
        }
    }

    private void Build()
    {
        Object.Get<Button>()!.Clicked += ModItemSlotClick;
        Area room = Object.Room().Inset(Metrics.Small, 3f);
        goLock = Object.AddGroup("Lock", Object.Room()).Object;
        goLock.AddSymbol("Symbol", "lock", room.WithoutBottom(18f).Centre(26f, 26f), Palette.Faint);
        goLock.AddLabel("Caption", Say("UNLOCK"), TypeScale.Caption, room.BottomPart(18f), Palette.Faint, TextAlign.Centre);
        empty = Object.AddLabel("Empty", Say("Empty slot"), TypeScale.Caption, room, Palette.Faint, TextAlign.Centre);
        info = Object.AddGroup("Info", Object.Room()).Object;
        iconMod = ModIcon.Add(info, room.LeftPart(50f).Centre(50f, 50f));
        Area text = room.WithoutLeft(58f);
        Area[] lines = text.WithoutRight(100f).Rows(2, 0f);
        lbName = info.AddLabel("Name", "", TypeScale.Strong with { Capitals = true }, lines[0]);
        lbLevel = info.AddLabel("Level", "", TypeScale.Caption, lines[1], Palette.Ash);
        lbStatus = info.AddLabel("Status", "", TypeScale.Caption, text.RightPart(100f), Palette.Sea, TextAlign.Right);
        remainingTime = info.AddText("TimeLeft", "", text.RightPart(100f), Palette.Signal, TypeScale.Caption);
        remainingTime.Align = TextAlign.Right;
    }

    protected override void Step()
    {
        // The pattern fails, and the method returns, in three cases: no slot given yet, a slot
        // without a record, and an upgradeable mod. Only a mod of limited time gets past it.
        if (modSlot?.Record is not { IsUpgradeable: false })
        {
            return;
        }

        remainingTime.Text = $"{VUtil.GetString(TextTimeLeft)}\n{VUtil.TimeToStringFull(modSlot.TicksLeft)}";
        // A status that changes while the card is on screen, with the record still there, is
        // picked up here without a call from outside.
        if (modSlot.Shown != shown)
        {
            Init(modSlot);
        }
    }
}
