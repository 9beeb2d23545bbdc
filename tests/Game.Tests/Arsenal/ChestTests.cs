/*
 * Checks the life of a chest from its slot to its rewards, and the mods, drones and mod slots that
 * come out of it or are paid for with it. Tests begin with Arrive, which brings up the game;
 * calling it again stands for a restart, so what is read afterwards comes from the save. They act
 * through the managers or by clicking the real screens, and let time run with Pass or Until, since
 * openings, purchases and downloads need frames to finish. Chest slots are counted from 0, while
 * chests have ids from 1.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Store;
using SableFen.Game.Tests.Store;
using SableFen.Game.Ui;
using SableFen.Screens;
using static SableFen.Game.PlayerData.UserData.LootBoxData;

namespace SableFen.Game.Tests.Arsenal;

public sealed class ChestTests : BuyingGame
{
    private const int Gull = 11,
        Heron = 12,
        Southpaw = 40;

    private static LootBoxManager Chests => LootBoxManager.instance;

    private static ModManager Mods => ModManager.Instance;

    private static LootBoxOpeningUI Opening => Gui.lootBoxOpeningUI;

    /// <summary>
    /// An empty slot gives null, which is not the same as STATE_NONE, a chest that nobody has begun
    /// to unlock.
    /// </summary>
    private static int?[] States => [.. Game.userData.LootBoxSlots.Select(chest => chest?.state)];

    [Fact]
    public void One_chest_unlocks_at_a_time_and_gets_cheaper_meanwhile()
    {
        Arrive();
        Chests.AddLootBox(Box(2), false);
        var chest = Chests.AddLootBox(Box(2), false)!;
        Chests.ActiveBox(1);
        Chests.AddLootBox(Box(3), false);
        // All three slots are taken, so a fourth chest is turned away with null.
        Assert.Null(Chests.AddLootBox(Box(3), false));
        // While one chest is being unlocked, the others are locked, the one that was added later
        // too.
        Assert.Equal([STATE_LOCKED, STATE_WAITING, STATE_LOCKED], States);
        // Without force, a chest that is still waiting gives an empty list and stays in its slot.
        Assert.Empty(Chests.OpenBox(1, forceOpen: false));
        Assert.Equal(30, chest.GetInstantPriceByTime());

        // It was begun while the clock was ahead, which has been put right.
        chest.time += 86_400;
        Pass(1.2f);
        // Instead of 25 hours, the time left is cut back to the chest's own hour. The range allows
        // for the seconds that pass in between.
        Assert.InRange(chest.SecondsLeft(), 3598, 3600);
        chest.time = LootBoxManager.CurrentTime() + 3600;

        Chests.ReduceTime(1);
        // A reduction takes half an hour, and the price follows the time left: 3600 seconds cost
        // 30, 1800 cost 15.
        Assert.Equal((1800, 15), (chest.SecondsLeft(), chest.GetInstantPriceByTime()));
        Chests.ReduceTime(1);
        Chests.ReduceTime(1);
        Pass(1.2f);
        // More was taken off than was left, which makes the chest ready. No chest is waiting any
        // more, so the others can be begun again.
        Assert.Equal([STATE_NONE, STATE_READY, STATE_NONE], States);
        Assert.Equal(4, Chests.OpenBox(1, forceOpen: false).Count);
        Assert.Equal([STATE_NONE, null, STATE_NONE], States);
    }

    [Fact]
    public void Rolls_keep_their_promises_and_end_when_nothing_is_left()
    {
        Arrive();
        var box = new GLootBox
        {
            id = 9,
            numDropMin = 5,
            numDropMax = 5,
            forcedDroneId = Heron,
            forcedGunId = Southpaw,
            stepToForceGetGun = 2,
        };
        // Five drops are asked for, but the only thing in the table is good for two, so a roll has
        // to end early instead of searching on.
        List<GLootBoxItemRateRecord> drones =
        [
            new()
            {
                itemid = Gull,
                rate = 1,
                maxlevel = 2,
            },
        ];
        List<GLootBoxModLevelRateRecord> levels = [new() { level = 5, rate_upgradablemod = 1 }];
        (int, int)[] Open(bool isForced) =>
            [.. LootBoxManager.OpenLootbox(box, drones, levels, isForced, isForced).Select(one => (one.rewardId, one.amount))];

        Assert.Equal([(Gull, 2)], Open(false));
        Assert.Equal([(Heron, 1)], Open(true));
        // The second forced opening reaches stepToForceGetGun, so the gun comes first and the
        // normal drops follow.
        Assert.Equal([(Southpaw, 1), (Gull, 2)], Open(true));
        Assert.True(Game.userData.guns.ContainsKey(Southpaw));
        // The gun is owned by now. Even at a thousand times the drone's rate it must not drop
        // again, so the roll gives the two Gulls as before.
        drones.Add(
            new()
            {
                type = "gun",
                itemid = Southpaw,
                rate = 1000,
            }
        );
        Assert.Equal([(Gull, 2)], Open(true));
    }

    [Fact]
    public void A_kill_while_a_chest_opens_doubles_nothing_and_the_rewards_are_shown_again()
    {
        Arrive();
        Game.AddPayMoney(1000);
        // Read after the gold is added, so that exactly the price of 800 is missing later.
        int gold = Game.payMoney;
        Gui.lootBoxShopUI.Show();
        Click(Gui.lootBoxShopUI.Cards[3].Object.Child("BtnGold"));
        VMessageBox.instance.OnBtnYes();
        Pass(0.5f);
        Assert.True(Opening.IsOpen);
        // Taken while the opening is still running: the mods are already in the inventory before
        // the player has seen them.
        string mods = Mods.ModInventoryToString();
        Assert.StartsWith("11:", mods, StringComparison.Ordinal);

        // The restart in the middle of the opening. It shows the same rewards again, but neither
        // gold nor mods may change a second time.
        Arrive();
        Until(() => Opening.IsOpen);
        Assert.Equal((true, gold - 800, mods), (Opening.IsOpen, Game.payMoney, Mods.ModInventoryToString()));
        Pass(2.5f);
        Assert.Equal((1, false), (Opening.curRewardIndex, Opening.isShowResult));
        // Two presses right after each other do not jump to the result; only after a short pause
        // do the next two reach it.
        Opening.Screen_OnClick();
        Opening.Screen_OnClick();
        Assert.False(Opening.isShowResult);
        Pass(0.2f);
        Opening.Screen_OnClick();
        Opening.Screen_OnClick();
        Assert.True(Opening.IsOpen && Opening.isShowResult);
        Pass(1.2f);
        Opening.Screen_OnClick();
        // The rewards have been seen to their end, so there is nothing left to show again and the
        // screen stays closed.
        Opening.ShowUnseen();
        Assert.False(Opening.IsOpen);
    }

    [Fact]
    public void A_bought_chest_opens_with_its_promised_drone()
    {
        Arrive();
        Buy(PurchaseItems.LootBoxDiamond);
        Until(() => Opening.IsOpen);
        Assert.Equal(18, LootBoxManager.UnseenOpening()!.Value.Rewards.Count);
        // Single also proves that the promised drone is the only one among the rewards.
        Assert.Equal(Heron, Assert.Single(Mods.GetModInInventory(ModType.Companion)).modID);
    }

    [Fact]
    public void Videos_open_the_free_chest_and_pay_for_the_others()
    {
        Arrive();
        // Each finished video opens the free chest at once, so the opening is closed before the
        // next.
        for (int i = 0; i < 6; i++)
        {
            SableFen.Game.Services.AdsCallbacks.OnRewardedVideoAdsCompleted(SableFen.Game.Services.SEGMENT_ID.BATTLE_CHEST);
            Opening.Close();
        }

        Assert.Equal(6, Game.userData.LootBoxSlots_NextFreeTime[1].used);
        Gui.lootBoxShopUI.Show();
        Click(Gui.lootBoxShopUI.Cards[1].Object.Child("BtnGetFree"));
        // The six videos also counted for chests 2 and 3. Opening chest 2, which is on the second
        // card, uses up its own count and leaves the other's at six.
        Assert.Equal(
            (true, 0, 6),
            (Opening.IsOpen, Game.userData.AdsWatchForBattleChest(2), Game.userData.AdsWatchForBattleChest(3))
        );
    }

    [Fact]
    public void A_video_is_for_the_chest_it_was_started_for_and_must_be_watched()
    {
        Arrive();
        // Videos do not end by themselves here but when End is called, so the test can do
        // something else while one is running.
        var videos = HeldVideos.Install();
        Chests.AddLootBox(Box(2), false);
        UserData.LootBoxData chest = Chests.AddLootBox(Box(2), false)!;
        Chests.ActiveBox(1);
        BattleChestUnlock popup = Gui.Get<BattleChestUnlock>();
        // The broken-off video comes first, because the time taken off by a watched one would
        // stay.
        foreach (bool isWatched in (bool[])[false, true])
        {
            popup.Show(1);
            Click(popup.Object.Below("BtnReduceTime"));
            // The popup turns to the other chest while the video runs; the reduction must still go
            // to slot 1.
            popup.Show(0);
            videos.End(isWatched);
            Pass(0.5f);
            Assert.Equal(isWatched, chest.SecondsLeft() <= 1800);
            Pass(61f); // Until the next video.
        }

        // A press anywhere on a chest's card takes the way that is open: a video, or gold.
        Gui.lootBoxShopUI.Show();
        Click(Gui.lootBoxShopUI.Cards[0].Object);
        Assert.Equal(["BOX_REDUCE_TIME", "BOX_REDUCE_TIME", "BATTLE_CHEST"], videos.Shown);
        videos.End(isWatched: true);
        Until(() => Opening.IsOpen);
        Opening.Close();
        // Enough gold for the fourth chest, so pressing its card leads to the question whether to
        // buy.
        Game.AddPayMoney(Box(4).gold);
        Click(Gui.lootBoxShopUI.Cards[3].Object);
        Assert.True(VMessageBox.instance.isMessageBoxShowing);
    }

    [Fact]
    public void A_press_on_a_mod_slot_takes_its_mod_out_or_offers_ways_to_open_it()
    {
        const int Frost = 3,
            TimedFrost = 23;
        Arrive();
        Gui.modInventoryControl.Show();
        foreach (int mod in (int[])[Frost, TimedFrost])
        {
            Mods.ReceiveMod(mod, 2);
            // 0 is the slot that the mod went into, and ^1 is the mod received last.
            Assert.Equal(0, Mods.EquipMod(Mods.modInventoryData[^1]));
            Click(Gui.modInventoryControl.Object.Below("Slot0"));
            Click(Gui.Get<ModInventoryPopup>().Object.Below("BtnUnEquip"));
            Assert.Equal(mod == TimedFrost, VMessageBox.instance.isMessageBoxShowing); // Its time would be lost.
            if (mod == TimedFrost)
            {
                VMessageBox.instance.OnBtnYes();
            }

            Assert.Equal(("empty", false), (Mods.GetEquipModInfo(0), Gui.Get<ModInventoryPopup>().IsOpen));
        }

        // The plain mod came back from its slot; the timed one was lost when it was taken out.
        Assert.Equal(Frost, Assert.Single(Mods.modInventoryData).modID);
        Click(Gui.modInventoryControl.Object.Below("Slot4"));
        Click(Gui.Get<ModSlotUnlockPopup>().Object.Below("BtnPVP"));
        // The player is not far enough for PvP yet: a message says so and the inventory stays
        // open.
        Assert.Equal((true, true), (VMessageBox.instance.isMessageBoxShowing, Gui.modInventoryControl.IsOpen));
        VMessageBox.instance.Hide();

        // With the special missions this far, the same button leads to the PvP screen and closes
        // the inventory.
        Game.regionManager.curRegion.storeData.curspecialmission = 2;
        Click(Gui.modInventoryControl.Object.Below("Slot4"));
        Click(Gui.Get<ModSlotUnlockPopup>().Object.Below("BtnPVP"));
        Until(() => Gui.Existing<PvPUI>() is { IsOpen: true });
        Assert.False(Gui.modInventoryControl.IsOpen);
    }

    [Fact]
    public void Mods_are_traded_for_a_drone_slots_are_bought_and_timed_mods_run_out()
    {
        Arrive();
        for (int i = 0; i < 5; i++)
        {
            Mods.ReceiveMod(23, 5);
        }

        Game.userData.modTradePoint = 10;
        ModExchangePopup trade = Gui.Get<ModExchangePopup>();
        trade.Show(Mods.modInventoryData[0]);
        // Half of the five: two are traded, and the 3 at the end of the first entry below is what
        // is left.
        trade.ChooseModAmountChange(0.5f);
        trade.OnTradeClick();
        Assert.True(Mods.ClaimDrone());
        // The claim has used up the points, so a second one fails and adds no drone.
        Assert.False(Mods.ClaimDrone());
        Assert.Equal((10, "23:5:1:3:|11:1:0:1:|"), (Game.userData.modTradePoint, Mods.ModInventoryToString()));

        Game.AddPayMoney(500);
        int gold = Game.payMoney;
        ModSlotUnlockPopup unlock = Gui.Get<ModSlotUnlockPopup>();
        unlock.ShowPopupUnlockSlot(Mods.modSlots[2]);
        unlock.OnClickUnlockGold();
        // The first press pays nothing and opens nothing; the second does both.
        Assert.Equal("lock", Mods.GetEquipModInfo(2));
        unlock.OnClickUnlockGold();
        Assert.Equal(("empty", gold - 500), (Mods.GetEquipModInfo(2), Game.payMoney));

        Mods.EquipMod(Mods.modInventoryData[0]);
        Gui.modInventoryControl.Show();
        Pass(0.2f);
        Assert.Equal("Mod_Freeze_Timed_5", Mods.GetEquipModInfo(0));
        // The two hours and a second taken off are enough to run the mod out.
        Mods.modSlots[0].remainingtime -= TimeSpan.TicksPerHour * 2 + TimeSpan.TicksPerSecond;
        Pass(0.2f);
        // A mod that has run out reads as empty but is not deleted from its slot, so it counts
        // again as soon as its time is put right.
        Assert.Equal("empty", Mods.GetEquipModInfo(0));

        // The clock was ahead, and is right again.
        Mods.modSlots[0].remainingtime += TimeSpan.TicksPerHour;
        Pass(0.2f);
        Assert.Equal("Mod_Freeze_Timed_5", Mods.GetEquipModInfo(0));
        Mods.modSlots[0].remainingtime -= TimeSpan.TicksPerHour;

        Mods.Unlock(Mods.modSlots[4]);
        Gui.modInventoryControl.SortSlot();
        // Open slots come before locked ones, so slot 4 moves ahead of 3.
        Assert.Equal([0, 1, 2, 4, 3, 5], Find.All<ModItemSlot>().Select(place => place.modSlot.slotId));
    }

    [Fact]
    public void A_chest_granted_during_an_opening_is_shown_after_it()
    {
        Arrive();
        Opening.Show(Box(2), null, false, false);
        // The second chest is given while the first is on the screen. It must wait, then follow as
        // soon as the first is closed.
        ProductGrant.Resolve(Catalogue.All[(int)PurchaseItems.LootBoxDiamond].Id)!.Give();
        Opening.Close();
        Assert.True(Opening.IsOpen);
        AssertTold(Box(5).Title);
        Opening.Close();
        Assert.False(Opening.IsOpen || Opening.ShowUnseen());
    }

    [Fact]
    public void Battles_drop_chests_by_their_outcome_and_an_unknown_chest_is_the_third()
    {
        Arrive();
        GLootBoxConfig table = ConfigManager.instance.configGLootBox;
        // Comparing sets checks both ways: no chest without a rate may drop, and each one with a
        // rate has to turn up. The draws must be many enough for the rarest, or the test would
        // fail by chance.
        foreach (GLootBox.Mode mode in Enum.GetValues<GLootBox.Mode>())
        {
            Assert.Equal(
                table.records.Where(box => GLootBoxConfig.getDropRate(box, mode) > 0).ToHashSet(),
                Enumerable.Range(0, 3000).Select(_ => table.RandomLootBox(mode)!).ToHashSet()
            );
        }

        Assert.Equal(3, Box(99).id);
        Assert.Null(table.GetLootBoxByPaymentId(99));
    }

    [Fact]
    public void A_bought_slot_is_the_one_that_sells_the_product()
    {
        Arrive();
        Gui.Get<ModSlotUnlockPopup>().ShowPopupUnlockSlot(Mods.modSlots[4]);
        Gui.Get<ModSlotUnlockPopup>().OnClickUnlockMoney();
        Answer(StoreAnswer.Pay);
        // The slot opens only when the purchase has gone through, some frames after the store's
        // answer; its neighbours must stay locked.
        Until(() => Mods.GetEquipModInfo(4) == "empty");
        Assert.Equal(("lock", "lock"), (Mods.GetEquipModInfo(3), Mods.GetEquipModInfo(5)));
    }

    [Fact]
    public void The_region_screen_fetches_the_drones_pictures_and_shows_the_chosen_one()
    {
        Arrive();
        Mods.ReceiveMod(Heron, 2);
        Game.regionManager.curRegion.storeData.curmainmisson = 11;
        Gui.bigMap.EnterRegion();
        // The drones' pictures arrive after the region is entered, so the test waits for them
        // before it puts a drone on.
        Until(() => SableFen.Game.Net.BundleUtil.droneAtlas != null);
        Gui.Get<PopupEquipDrone>().OnEquipDrone(Mods.modInventoryData[0]);
        Pass(1.5f);
        Button door = Find.All<Button>().Single(button => button.Object.Name == "BtnDrone");
        Assert.Equal("Drone_Heron", door.Part<Sprite>("Face/Symbol").SpriteName);
        AssertTold("Lv 2");
    }

    [Fact]
    public void The_maps_hidden_crates_take_the_slots_and_darken_each_other()
    {
        Arrive();
        var chest = Chests.AddLootBox(Box(2), false);
        var map = Gui.bigMap;
        map.lootboxs[0].status = CrateSlotStatus.Locked;
        map.UpdateLootBoxSlot();
        Assert.Equal([chest, null, null], map.lootboxs.Select(crate => crate.lootbox));
        // An empty crate does nothing when pressed.
        map.lootboxs[1].OnClick();
        Assert.False(map.lootboxdetail.Object.Active);
        map.lootboxs[0].OnClick();
        Assert.Same(map.lootboxs[0], map.lootboxdetail.uiLootBox);
        // The chosen crate stays bright while the others are darkened, and hiding the detail
        // undoes that.
        Assert.Equal([false, true, true], map.lootboxs.Select(crate => crate.Black.Active));
        map.lootboxdetail.Hide();
        Assert.DoesNotContain(map.lootboxs, crate => crate.Black.Active || crate.Object.ActiveInScene);
    }

    [Fact]
    public void Opening_now_takes_the_gold_and_the_chest_or_neither()
    {
        Arrive();
        Chests.AddLootBox(Box(5), false);
        int gold = Game.payMoney;
        BattleChestUnlock popup = Gui.Get<BattleChestUnlock>();
        popup.Show(0);
        popup.OpenNow_OnClick();
        // Without enough gold nothing may change: the chest stays in its slot and no opening
        // begins.
        Assert.Equal((gold, STATE_NONE, false), (Game.payMoney, States[0], Opening.IsOpen));

        // Exactly the price is added, so the gold is back at its first amount once the chest is
        // paid for.
        Game.AddPayMoney(Box(5).instantOpenPrice);
        popup.OpenNow_OnClick();
        string mods = Mods.ModInventoryToString();
        Assert.NotEmpty(mods);
        Arrive();
        // After a restart the gold is gone, the slot is empty and the mods are there, so the three
        // were saved together.
        Assert.Equal((gold, null, mods), (Game.payMoney, States[0], Mods.ModInventoryToString()));
    }

    [Fact]
    public void Several_chests_open_one_after_the_other()
    {
        Arrive();
        Opening.ShowMulTime(3, Box(1));
        for (int i = 0; i < 3; i++)
        {
            // The next opening does not start in the same frame as the last one closes, so each is
            // waited for.
            Until(() => Opening.IsOpen);
            Opening.Close();
        }

        Pass(0.5f);
        Assert.False(Opening.IsOpen);
    }

    /// <summary>
    /// An id that is not in the table gives chest 3 instead of null, so a wrong number here shows
    /// up only in the values that a test compares.
    /// </summary>
    private static GLootBox Box(int id) => ConfigManager.instance.configGLootBox.GetLootBox(id)!;
}
