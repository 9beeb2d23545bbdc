/*
 * Builds the screen cases for battle chests, the loot box shop, mods and the drone. The cases
 * share singletons, LootBoxManager and ModManager, which WithChests and WithMods fill before a
 * screen reads them. Both helpers hand back the screen they receive, so the preparation and the
 * call that shows the screen fit in one expression. Cases that go without them show the same kind
 * of screen with nothing added here.
 */
using SableFen.Game.Arsenal;
using SableFen.Game.Bank;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Seasons;
using SableFen.Game.Services;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Chests =>
        [
            Case<WorldOpsUI>("chests", screen => InSeason(WithChests(screen)).Show(WorldOpsUI.RankingType.Chest)),
            Case<BattleChestUnlock>(popup => WithChests(popup).Show(1)),
            Case<BattleChestUnlock>("no video left", popup =>
            {
                // The videos are used up before the popup is shown, so that it opens with none
                // left rather than having to notice the change.
                SpendVideos(SEGMENT_ID.BOX_REDUCE_TIME);
                WithChests(popup).Show(1);
            }),
            Case<BattleChestUnlock>("locked", popup => WithChests(popup).Show(2)),
            Case<GuiPayment>("chests", bank =>
            {
                EnterRegion(main: 14);
                ShowFrom(bank, BankShopTab.Pack, 0.5f);
            }) with
            {
                ProperNames = ["Minigun"],
            },
            Case<LootBoxShopUI>(shop => shop.Show()),
            Case<LootBoxShopUI>("no video left", shop =>
            {
                SpendVideos(SEGMENT_ID.BATTLE_CHEST);
                shop.Show();
            }),
            Case<LootBoxOpeningUI>(screen => screen.Show(Chest(4), [new(GameReward.GameRewardType.MOD, 3, 2)], false, false)) with
            {
                IgnoresEscape = true,
            },
            Case<LootBoxOpeningUI>("mod", screen =>
                screen.Show(Chest(4), [new(GameReward.GameRewardType.MOD, 4, 2)], false, false)
            ) with
            {
                IgnoresEscape = true,
                Settles = 6f,
            },
            Case<ModInventoryControl>(screen => WithMods(screen).Show()),
            Case<ModInventoryPopup>(popup => WithMods(popup).ShowPopupModInSlot(ModManager.Instance.modSlots[0])),
            Case<ModInventoryPopup>("timed", popup =>
                WithMods(popup).ShowPopupModInventory(ModManager.Instance.modInventoryData[^1])
            ),
            Case<ModSlotUnlockPopup>(popup => popup.ShowPopupUnlockSlot(ModManager.Instance.modSlots[2])),
            Case<ModSlotUnlockPopup>("sold", popup => popup.ShowPopupUnlockSlot(ModManager.Instance.modSlots[3])),
            Case<ModExchange>(screen => WithMods(screen).Show()),
            Case<ModExchangePopup>(popup => WithMods(popup).Show(ModManager.Instance.modInventoryData[^1])),
            Case<RegionMap>("drone", map =>
            {
                // Only the side effect on ModManager is wanted here, so the returned map is
                // dropped; it has to happen before the region is entered.
                WithMods(map);
                EnterRegion(main: 14);
            }),
            Case<DroneReceivePopup>(popup => popup.Show(12)),
            Case<PopupEquipDrone>(popup => WithMods(popup).Show()),
            Case<PopupEquipDrone>("none", popup => popup.Show()),
        ];

    /// <summary>
    /// The null-forgiving mark only quiets the compiler: an id that the configuration lacks would
    /// pass on a null.
    /// </summary>
    private static GLootBox Chest(int id) => ConfigManager.instance.configGLootBox.GetLootBox(id)!;

    /// <summary>
    /// T is never inspected, only passed through, so any screen can be wrapped. Two further chests,
    /// 3 and 4, join the first one before a box is activated.
    /// </summary>
    private static T WithChests<T>(T screen)
    {
        LootBoxManager.instance.GiveFirstChest();
        LootBoxManager.instance.AddLootBox(Chest(3), false);
        LootBoxManager.instance.AddLootBox(Chest(4), false);
        LootBoxManager.instance.ActiveBox(1);
        return screen;
    }

    /// <summary>
    /// C# evaluates the receiver of a call before its arguments. In
    /// WithMods(popup).Show(modInventoryData[^1]) the index is therefore taken after the mods have
    /// arrived, and [^1] finds the last entry of the filled list.
    /// </summary>
    private static T WithMods<T>(T screen)
    {
        ModManager mods = ModManager.Instance;
        // Gives every configured mod in an amount from 1 to 3 that depends on its id: id 3 gets 1,
        // id 4 gets 2 and id 5 gets 3.
        ConfigManager.instance.configMod.records.ForEach(mod => mods.ReceiveMod(mod.Id, 1 + mod.Id % 3));
        mods.ReceiveMod(4, 1);
        // Positions 3 and 12 need at least thirteen entries in the inventory, so equipping has to
        // come after the mods are received.
        mods.EquipMod(mods.modInventoryData[3]);
        mods.EquipMod(mods.modInventoryData[12]);
        (Sys.userData.modTradePoint, Sys.userData.droneinbattle) = (120, 11);
        return screen;
    }
}
