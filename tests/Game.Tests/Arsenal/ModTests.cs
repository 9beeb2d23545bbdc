/*
 * Checks how mods are received, merged, equipped, timed and saved. A received mod goes to the
 * inventory or merges with a copy of its kind, EquipMod moves it into a slot, and the stat queries
 * read the slots only where the mission allows it. ModManager is reached through its static
 * Instance, while the profile belongs to the fixture in run. Tests of saving dispose that fixture
 * and open another on the same folder, so the second one reads what the first one wrote.
 */
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.PlayerData;

namespace SableFen.Game.Tests.Arsenal;

public sealed class ModTests : IDisposable
{
    /// <summary>
    /// Frost and TimedFrost share one effect but differ in kind: copies of the first grow into one
    /// mod, copies of the second are counted and run out.
    /// </summary>
    private const int Frost = 3,
        Pierce = 7,
        TimedFrost = 23,
        Drone = 11;

    private readonly string folder = Directory.CreateTempSubdirectory("mods").FullName;
    private ProfileFixture run;

    public ModTests() => run = new ProfileFixture(folder);

    private static ModManager Mods => ModManager.Instance;

    public void Dispose()
    {
        // The fixture works in the folder, so it is disposed before the folder is deleted.
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Copies_merge_into_a_better_mod_wherever_it_is()
    {
        Mods.ReceiveMod(Frost, 3);
        Mods.ReceiveMod(Frost, 1);
        ModInventory mod = Assert.Single(Mods.modInventoryData);
        // Merging does not add the levels up: level 3 and a copy of level 1 make 3.09.
        Assert.Equal(3.09f, mod.level, 3);

        // EquipMod answers with the index of the slot, or with -1 when it refuses.
        Assert.Equal(0, Mods.EquipMod(mod));
        Mods.ReceiveMod(Frost, 3);
        Assert.Empty(Mods.modInventoryData);
        // The copy went straight into the equipped mod, past the inventory, and raised it from
        // 3.09.
        Assert.Equal(3.987f, Mods.modSlots[0].modlevel, 2);
    }

    [Fact]
    public void Mods_of_limited_time_are_counted_and_used_up()
    {
        Mods.ReceiveMod(TimedFrost, 2);
        Mods.ReceiveMod(TimedFrost, 2);
        ModInventory copies = Assert.Single(Mods.modInventoryData);
        // Equal timed copies stay one entry with an amount, and equipping takes one of them.
        Assert.Equal(2, copies.amount);
        Mods.EquipMod(copies);

        // One of a kind at a time, whether it lasts or not.
        Mods.ReceiveMod(Frost, 1);
        Assert.Equal(-1, Mods.EquipMod(Mods.modInventoryData[^1]));
        Assert.True(Mods.UnEquipMod(Mods.modSlots[0]));
        Assert.False(Mods.UnEquipMod(Mods.modSlots[0]));
        // Taking a timed mod out uses it up: two copies, one equipped, and still one after the
        // removal.
        Assert.Equal(1, copies.amount);
    }

    [Fact]
    public void Doubles_of_a_growing_mod_are_joined_and_timed_copies_are_not()
    {
        // Each entry begins with the mod and its level. The two entries of mod 3 become one of
        // level 2 + 1.5 = 3.5 in the place of the first, while both entries of mod 23 stay.
        run.Game.userData.modInventoryData = "3:2:0:1:|23:2:1:1:|3:1.5:0:1:|23:3:1:2:|";
        Mods.CheckUpgadeModInventory();
        Assert.Equal("3:3.5:0:1:|23:2:1:1:|23:3:1:2:|", run.Game.userData.modInventoryData);
    }

    [Fact]
    public void They_work_in_world_ops_only()
    {
        Mods.ReceiveMods([Pierce, Drone], [2, 3]);
        Mods.EquipMod(Mods.modInventoryData[0]);
        // The first call took Pierce out of the list, so index 0 is now the drone.
        Mods.EquipMod(Mods.modInventoryData[0]);
        run.Game.missiontype = MissionType.RegionMission;
        Assert.Equal(0f, Mods.GetActiveModStat(ModType.PiercingThroughZombie, checkWQ: true));
        Assert.Null(Mods.GetDroneUsingInBattle());
        run.Game.regionManager.curRegion.curMissionType = RegionMissionType.WorldOps;
        Assert.Equal((Drone, 3), Mods.GetDroneUsingInBattle());
        Assert.Equal(10f, Mods.GetActiveModStat(ModType.PiercingThroughZombie, checkWQ: true));
        // A stat of 10 is a chance of ten in a hundred, so about 200 of 2000 rolls hit. The bounds
        // lie some six standard deviations away, which keeps chance from failing the test.
        int hits = Enumerable.Range(0, 2000).Count(_ => Mods.IsActiveMod(ModType.PiercingThroughZombie, checkWQ: true));
        Assert.InRange(hits, 120, 280);
    }

    [Fact]
    public void A_limited_mod_that_has_run_out_does_nothing_in_the_next_battle()
    {
        Mods.ReceiveMod(TimedFrost, 2);
        Mods.EquipMod(Mods.modInventoryData[0]);
        run.Game.missiontype = MissionType.RegionMission;
        run.Game.regionManager.curRegion.curMissionType = RegionMissionType.WorldOps;
        // The time limit falls between the two checks: the mod still works after 7100 seconds and
        // has stopped after 7300. PassOverSpent runs before each check, as the pass over the slots
        // for spent mods.
        run.Pass(7100f);
        ModManager.PassOverSpent();
        Assert.NotEqual(0f, Mods.GetActiveModStat(ModType.FreezeZombie, checkWQ: true));
        run.Pass(200f);
        ModManager.PassOverSpent();
        Assert.Equal(0f, Mods.GetActiveModStat(ModType.FreezeZombie, checkWQ: true));

        Mods.ReceiveMod(TimedFrost, 3);
        Assert.Equal(0, Mods.EquipMod(Mods.modInventoryData[0])); // Into the same slot: two of a kind never work.
        ModManager.PassOverSpent();
        Assert.NotEqual(0f, Mods.GetActiveModStat(ModType.FreezeZombie, checkWQ: true));
    }

    [Fact]
    public void The_last_mod_that_leaves_the_inventory_does_not_come_back()
    {
        Mods.ReceiveMod(Frost, 2);
        // This save puts Frost into the stored inventory. If the next save skipped an inventory
        // that has become empty, the old entry would come back beside the equipped mod.
        run.Game.SaveGameLocal();
        Mods.EquipMod(Mods.modInventoryData[0]);
        run.Game.SaveGameLocal();
        run.Dispose();
        run = new ProfileFixture(folder);
        Assert.Equal((Frost, 0), (Mods.modSlots[0].modid, Mods.modInventoryData.Count));
    }

    /// <summary>Whatever is damaged is left out; a slot that was open stays open.</summary>
    [Fact]
    public void They_come_back_with_the_profile_without_what_is_damaged()
    {
        Mods.ReceiveMod(Frost, 2);
        Mods.EquipMod(Mods.modInventoryData[0]);
        Mods.ReceiveMod(Drone, 1);
        run.Game.SaveGameLocal();
        run.Dispose();
        run = new ProfileFixture(folder);
        Assert.Equal((Frost, 2f), (Mods.modSlots[0].modid, Mods.modSlots[0].modlevel));
        Assert.Equal(Drone, Assert.Single(Mods.modInventoryData).modID);
        // The drone lies in the inventory and not in a slot; this field alone is enough to make it
        // the one in use.
        run.Game.userData.droneinbattle = Drone;
        Assert.Equal((Drone, 1), Mods.GetDroneUsingInBattle());

        // Eight entries that are not blank stand here for six slots, among them an unreadable one
        // and one with the unknown mod 999. The result must still have six slots, with the fourth
        // locked. In the inventory below, 999 and the unreadable entry are dropped and only Frost
        // remains.
        run.Game.userData.modEquip = "x:y|2:1:999:1:0:|1:2:0:1:0:|0:3:0:1:0:|||2:9:3:1,5:0:|2:9:3:1:0:|2:9:3:1:0:|2:9:3:1:0:|";
        run.Game.userData.modInventoryData = "999:1:0:1:|oops|3:2.5:0:1:|";
        Assert.Equal(
            [SlotStatus.Empty, SlotStatus.Empty, SlotStatus.Empty, SlotStatus.Lock, SlotStatus.Equip, SlotStatus.Equip],
            Mods.modSlots.Select(slot => slot.slotstatus)
        );
        Assert.Equal((Frost, 2.5f), (Assert.Single(Mods.modInventoryData).modID, Mods.modInventoryData[0].level));
    }
}
