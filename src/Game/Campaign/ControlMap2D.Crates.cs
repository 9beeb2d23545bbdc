/*
 * Builds a row of crates with a detail panel above it and fills it from the loot box slots.
 * AddCrates must run before UpdateLootBoxSlot, which uses the detail panel that it makes.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Core;

namespace SableFen.Game.Campaign;

/// <summary>The crate row. It stays hidden: the chest bar of World Ops has taken its place.</summary>
public sealed partial class ControlMap2D
{
    public UILootBox[] lootboxs { get; private set; } = [];

    public UILootBoxDetail lootboxdetail { get; private set; } = null!;

    public void UpdateLootBoxSlot()
    {
        lootboxdetail.Object.Active = false;
        foreach ((int i, UILootBox crate) in lootboxs.Index())
        {
            // Crates and slots are matched by index; a crate beyond the last slot gets the default
            // value.
            crate.SetLootBox(LootBoxManager.data.LootBoxSlots.ElementAtOrDefault(i));
        }
    }

    public void MakeAllLootBoxBlack(bool istrue) => Array.ForEach(lootboxs, crate => crate.Black.Active = istrue);

    private void AddCrates()
    {
        // The height of 250 holds two parts of 120, which leaves 10 between detail and crates.
        SceneObject goLootBox = Object.AddGroup("Crates", Object.Room().Centre(390f, 250f)).Object;
        // Hides the whole group, whatever its children's own Active says.
        goLootBox.Active = false;
        lootboxdetail = UILootBoxDetail.Add(goLootBox, goLootBox.Room().TopPart(120f));
        lootboxs =
        [
            .. goLootBox
                .Room()
                .BottomPart(120f)
                .Columns(VDefine.NUM_LOOT_BOX_SLOTS, Metrics.Small)
                .Select((place, i) => UILootBox.Add(goLootBox, $"Crate{i}", place)),
        ];
    }
}
