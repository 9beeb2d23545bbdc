/*
 * Lays out the chest bar and keeps it in step with the chests that LootBoxManager holds. Build
 * makes the slots, and below them the shop button and the way to the mods. While the bar is
 * enabled it listens to the manager, and a change there makes Refresh hand every slot its chest
 * again. Step gives the first chest and brings up chests that the player has not seen yet.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>The chest bar of the World Ops screen: three slots, and the ways to the shop and to the mods.</summary>
public sealed class BattleChestUI : Component
{
    private const float FootHeight = 72f;

    /// <summary>
    /// Empty until Build has run, so a Refresh before that does nothing.
    /// </summary>
    private BattleChestSlot[] battleChestSlots = [];

    public static BattleChestUI Add(SceneObject parent, Area place) =>
        parent.AddGroup("BattleChests", place).Object.Add<BattleChestUI>(made => made.Build());

    public void Refresh()
    {
        // A slot's place in this array is also its index in the manager's list, which therefore
        // needs at least as many entries, with null for an empty one.
        foreach ((int i, BattleChestSlot slot) in battleChestSlots.Index())
        {
            slot.Init(i, LootBoxManager.data.LootBoxSlots[i]);
        }
    }

    private void Build()
    {
        Area room = Object.Room();
        battleChestSlots =
        [
            .. room.WithoutBottom(FootHeight + Metrics.Small)
                .Columns(VDefine.NUM_LOOT_BOX_SLOTS, Metrics.Small)
                .Select((place, i) => BattleChestSlot.Add(Object, $"Slot_{i}", place)),
        ];
        Area[] foot = room.BottomPart(FootHeight).Columns(2, Metrics.Small);
        ChestShopButton.Add(Object, foot[0]);
        SceneObject mods = Object.AddCard("BtnMods", foot[1], () => GuiManager.instance.modInventoryControl.Show()).Object;
        mods.AddIcon("Icon", "modChip", mods.Room().Inset(Metrics.Gap).LeftPart(56f));
        Area text = mods.Room().Inset(Metrics.Small).WithoutLeft(72f);
        mods.AddLabel("Label", Say("Mods"), TypeScale.Button, text.TopPart(22f));
        mods.AddText("Use", Say("Fit them to improve your gun"), text.WithoutTop(22f), style: TypeScale.Caption);
    }

    protected override void Enabled()
    {
        // Changes made while the bar was disabled went unheard, so enabling also has to refresh.
        LootBoxManager.instance.boxDataChanged += OnChanged;
        Refresh();
    }

    /// <summary>
    /// Must undo what Enabled added, or each new enabling would make one change refresh the bar
    /// once more.
    /// </summary>
    protected override void Disabled() => LootBoxManager.instance.boxDataChanged -= OnChanged;

    /// <summary>Not on enabling: a screen is built before it is known whether it will be seen.</summary>
    protected override void Step()
    {
        LootBoxManager.instance.GiveFirstChest();
        // Asked after the first chest is given, so that the answer takes that call into account.
        if (LootBoxManager.data.HasUnseenChests)
        {
            GuiManager.instance.lootBoxOpeningUI.ShowUnseen();
        }
    }

    /// <summary>
    /// The whole bar is refreshed whichever slot changed, because the hint on the first empty slot
    /// depends on the others.
    /// </summary>
    private void OnChanged(int slot, int state) => Refresh();
}
