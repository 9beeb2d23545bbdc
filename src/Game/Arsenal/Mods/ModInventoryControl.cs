/*
 * Shows the player's slots and inventory together and leads on to the chest shop and the exchange.
 * Opening updates the unlocked slots from the gear points, Refresh fills both lists from
 * ModManager, and a click on an owned mod hands it to ModInventoryPopup. While the screen listens
 * to ModManager.Changed, each Keep calls Refresh, so code that changes mods through the manager
 * needs no redraw of its own.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>The mod slots at the left, the owned mods at the right, and the ways to more of them.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/ModInventory")]
public sealed class ModInventoryControl : GameScreen
{
    private const float FootHeight = 68f,
        SlotHeight = 58f;
    private const int TextExchange = 10542,
        CheatLevels = 5;

    private ModGrid inventoryMods = null!;
    private WidgetList<ModItemSlot> listModSlot = null!;
    private Button btnCheatMod = null!;
    /// <summary>
    /// False leaves the slots in the manager's order; nothing in this class sets it back once
    /// SortSlot has run.
    /// </summary>
    private bool isSorted;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public IReadOnlyList<ModItem> listModItem => inventoryMods.Items;

    private static ModManager Mods => ModManager.Instance;

    public void Show() => Open();

    public static void OnCheatModClick()
    {
        foreach (ModRecord mod in ConfigManager.instance.configMod.records)
        {
            // Copies of an upgradeable mod merge into one entry, so one grant is enough; limited
            // ones stack by id and level, so five levels fill five stacks. Each grant calls Keep
            // and so raises Changed.
            for (int level = 1; level <= (mod.IsUpgradeable ? 1 : CheatLevels); level++)
            {
                Mods.ReceiveMod(mod.Id, level);
            }
        }
    }

    /// <summary>From now on the filled slots come first, and the locked ones last.</summary>
    public void SortSlot()
    {
        isSorted = true;
        Refresh();
    }

    public override void Refresh()
    {
        btnCheatMod.Object.Active = VSystem.instance.isUseCheat;
        inventoryMods.Show(Mods.modInventoryData);
        // Descending order of the enum puts Equip (2) before Empty (1) and Lock (0), and equal
        // ones keep their slot order because the sort is stable. Shown counts a limited mod that
        // has run out as Empty, though its slotstatus is still Equip.
        IEnumerable<ModSlot> slots = isSorted ? Mods.modSlots.OrderByDescending(slot => slot.Shown) : Mods.modSlots;
        listModSlot.Show(slots, (widget, slot) => widget.Init(slot));
    }

    protected override void Build()
    {
        Object.AddPicture("Wall", Object.Room(), new LockerWall());
        Object.AddFill("Dusk", Object.Room(), Palette.Ink, 0.5f);
        TopBar.Add(Object, Say("Mods"), Say("Click a mod to fit it."), Close);
        Area page = Object.Room().WithoutTop(TopBar.Height).Inset(Metrics.Inset, Metrics.Gap);
        float width = ModGrid.Width + 2f * Metrics.Small;
        Area left = page.WithoutRight(width + Metrics.Gap),
            right = page.RightPart(width);
        // Each slot lies 64 below the one before, the height of 58 and a gap of 6, so slot 3
        // starts 192 down.
        listModSlot = new(i => ModItemSlot.Add(Object, $"Slot{i}", left.TopPart(SlotHeight).Move(0f, -i * (SlotHeight + 6f))));
        Object.AddText(
            "Hint",
            Say(
                "In World Quests, fitted mods improve your gun and a drone shoots with you. For other battles, choose your drone with the Drone button of a region."
            ),
            left.BottomPart(FootHeight)
        );
        SceneObject panel = Object.AddPlate("Inventory", "panel", right.WithoutBottom(FootHeight + Metrics.Small)).Object;
        inventoryMods = new(panel, panel.Room().Inset(Metrics.Small), mod =>
            GuiManager.instance.Get<ModInventoryPopup>().ShowPopupModInventory(mod)
        );
        Area[] foot = right.BottomPart(FootHeight).Columns(2, Metrics.Small);
        ChestShopButton.Add(Object, foot[0]);
        SceneObject trade = Object.AddCard("BtnGetDrone", foot[1], () => GuiManager.instance.modExchange.Show()).Object;
        trade.AddIcon("Icon", "drone", trade.Room().Inset(Metrics.Small).LeftPart(56f));
        trade.AddText(
            "Label",
            VUtil.GetString(TextExchange),
            trade.Room().Inset(Metrics.Small).WithoutLeft(66f),
            Palette.Bone,
            TypeScale.Button
        );
        // Lies in the right corner of the hint's strip; Refresh hides it unless isUseCheat is set.
        btnCheatMod = Object.AddButton(
            "BtnCheatMod",
            "",
            left.BottomPart(Metrics.TouchSize).RightPart(Metrics.TouchSize),
            OnCheatModClick,
            symbol: "plus"
        );
    }

    /// <summary>Slots open with the gear worn in PvP.</summary>
    protected override void Opening() => Mods.UpdateUnlockSlotByGearPoint(GearManager.Instance.GetTotalGearPoint());

    protected override void Subscribe() => Listen(Mods, nameof(ModManager.Changed), Refresh);
}
