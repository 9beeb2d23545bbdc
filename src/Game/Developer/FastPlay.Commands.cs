/*
 * Supplies the panel's buttons: each entry pairs a label with an action, and Created makes a card
 * of each. The actions work directly on the live game and the player's data, and those with
 * something to report write it through Tell. Some save by themselves; SetUserType goes furthest,
 * resetting offers and arsenal before it closes the game.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Developer;

/// <summary>The panel's buttons.</summary>
public sealed partial class FastPlay
{
    /// <summary>
    /// Serves as the fresh player's level and as the unlock level noted for the starting guns.
    /// </summary>
    private const int FreshLevel = 4;
    private const long FreeChestWait = 300;

    /// <summary>
    /// Zero-based; -1 stands for no tip.
    /// </summary>
    private int curLoadingTip = -1;

    /// <summary>
    /// The order here is the order of the cells. A name without its spaces also names its card, so
    /// "Rank up" becomes "CheatRankup".
    /// </summary>
    private (string Name, Action Run)[] Commands =>
        [
            ("Information", () => Tell(Information())),
            ("Payment history", () => Tell(PaymentHistory())),
            ("A/B groups", () => Tell(Player.abTestingManager.Summary)),
            ("Set user type", SetUserType),
            ("Next language", ChangeLanguage),
            ("New day of ads", () => Game.adsController.ResetNewDay()),
            ("Reset casino cost", ResetCasinoGoldCost),
            ("Reset invitations", ResetFriendInvite),
            ("Next loading tip", ShowLoadingTip),
            ("Auto play", AutoPlayClick),
            ("Clear all data", ClearAllData),
            ("Sniper map", () => SniperMap(6)),
            ("Sniper map 2", () => SniperMap(7)),
            ("Rank up", () => Game.XP += 2),
            ("Free chest soon", CheatTimeFreeChest),
            ("Battle passes", () => Tell(BattlePasses())),
            ("End battle pass", CheatEndEvent),
            ("Next event", Game.EventStatics.CheatNextEvent),
            ("Item exchange", Game.ItemExchange.CheatBegin),
        ];

    /// <summary>Indonesian, the last, is passed over.</summary>
    public static void ChangeLanguage() =>
        Game.ChangeLang(
            Player.langUse >= (int)Country_Use_Lang.TUR ? Country_Use_Lang.US : (Country_Use_Lang)(Player.langUse + 1)
        );

    /// <summary>
    /// Equal amounts are counted together: payments of 499, 499 and 999 cents give "4.99$ X 2" and
    /// "9.99$ X 1".
    /// </summary>
    public static string PaymentHistory() =>
        string.Concat(
            Player
                .boughtMoneyCount.CountBy(cents => cents)
                .Select(paid => FormattableString.Invariant($"{paid.Key / 100f}$ X {paid.Value}\n"))
        );

    /// <summary>A chest's time is the server's, in seconds.</summary>
    public static void CheatTimeFreeChest()
    {
        long soon = LootBoxManager.CurrentTime() + FreeChestWait;
        // Runs over a copy, as the loop writes to the collection it reads. Times are only brought
        // forward: a chest due in 1000 seconds becomes due in 300, while one due in 50 keeps its
        // time.
        foreach ((int slot, (int used, long next)) in Player.LootBoxSlots_NextFreeTime.ToArray())
        {
            Player.LootBoxSlots_NextFreeTime[slot] = (used, Math.Min(next, soon));
        }
    }

    private static string BattlePasses() =>
        $"""
            current event code: {Game.EventStatics.currentEventCodeNumer}
            original event code: {Game.EventStatics.currentLiveEventCodeNumer_orginal}
            bought battle pass in event: {string.Join(", ", Player.listBPBoughtEventCode)}
            """;

    /// <summary>Until the server is asked again.</summary>
    private static void CheatEndEvent()
    {
        // Two ends are moved, the server's for the event and the player's own for new users. The
        // second can only become earlier, so one that has already passed is kept.
        ServerConfigManager server = ServerConfigManager.instance;
        server.endBattlePassEvent = GameClock.Now;
        Player.battlePassNewUserEndTime = Math.Min(Player.battlePassNewUserEndTime, Countdown.Begin(TimeForm.FileTicks));
        Game.EventStatics.RemoveCheatEvent();
    }

    private static void ResetCasinoGoldCost()
    {
        Player.playGoldSpinTime = 0;
        Game.SaveChange();
    }

    private static void ResetFriendInvite()
    {
        Player.otherInviterList.Clear();
        Game.listToInviteByUniqueId.Clear();
        Game.SaveGameLocal();
    }

    private void ClearAllData()
    {
        Game.EraseLocalData();
        Tell("All data is deleted. Nothing is saved until the next start.");
    }

    private void ShowLoadingTip()
    {
        int tips = ConfigManager.instance.configLoadingTip.count;
        // With three tips the presses give 0, 1, 2 and then -1, which empties the text. With no
        // tips it stays at -1. The tips themselves are numbered from 1, hence the added one below.
        curLoadingTip = curLoadingTip + 1 == tips ? -1 : curLoadingTip + 1;
        Tell(curLoadingTip < 0 ? "" : LoadingTips.Of(curLoadingTip + 1));
    }

    private void AutoPlayClick()
    {
        // Both settings take the opposite of isAutoProcessMission, so they agree afterwards even
        // if they differed before.
        bool isOn = Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = !Game.autoPlay.isAutoProcessMission;
        Tell(isOn ? "Auto play ON" : "Auto play OFF");
        if (isOn)
        {
            Game.autoPlay.CheckNewAction();
            ShowHide();
        }
    }

    private void SniperMap(int mission)
    {
        Player.CurMissionSniper = mission;
        // The press comes from the open panel, so this flip closes it before the map goes to the
        // mission.
        ShowHide();
        GuiManager.instance.bigMap.Sniper();
    }

    /// <summary>Makes a fresh player of the typed kind, for trying the starter offers. The game saves and closes.</summary>
    private void SetUserType()
    {
        // Text that is not a whole number counts as type 0.
        int type = int.TryParse(lbUserType.Text, CultureInfo.InvariantCulture, out int typed) ? typed : 0;
        Player.level = Game.levelQuestMission = FreshLevel;
        Game.ChangeUserType(Player.userType, type);
        ResetOffers(type);
        ResetArsenal();
        ConfigManager.instance.UnloadStarterPackConfig();
        Game.isGameResourceChanged = true;
        // Comes last, so that what is saved on closing holds the changes above.
        Game.DoPreApplicationQuit();
    }

    /// <summary>
    /// Empties the record of packs bought or ignored and of payments, and takes the type's first
    /// promotion from the config. A type above 0 has its promotion marked as showing straight away;
    /// type 0 has not.
    /// </summary>
    private static void ResetOffers(int userType)
    {
        Player.curPromo = ConfigManager.instance.configRecommend_Starter.GetFirstPromoIDByUserType(userType);
        Player.curPromoRepeat = 0;
        Player.boughtPromoPack.Clear();
        Player.boughtRecommendPack.Clear();
        Player.ignoredRecommendPack.Clear();
        Player.lastTimeOpenPromoPack = Player.lastTimeWaitPromoPack = Countdown.Begin();
        Player.isShowingPromoPack = userType > 0;
        Player.isShowingPromoPackIntro = false;
        Player.purchasedmoney = 0;
        Player.boughtMoneyCount.Clear();
    }

    private static void ResetArsenal()
    {
        Player.inventory.Clear();
        Player.unlockinventory.Clear();
        Player.ammoInventory.Clear();
        Player.guns.Clear();
        // The first two item records, in the config's order, become the starting guns, each with
        // the default level and ammunition. The collections above are emptied first, so that
        // nothing else remains in them.
        foreach (ItemConfig gun in ConfigManager.instance.configItem.records.Take(2))
        {
            Game.InventoryUpdate(gun.idItem, DataPlayerDefault.Default_LevelGun);
            Player.unlockinventory[gun.idItem] = FreshLevel;
            Player.ammoInventory[gun.idItem] = DataPlayerDefault.Default_Ammo;
        }

        Player.equipedItems[DataPlayerDefault.Default_SlotEqui1] = 1;
        Player.equipedItems[DataPlayerDefault.Default_SlotEqui2] = -1;
        Player.gunSkinData = VSystem.InitDefaultGunSkin();
        foreach (
            BoostItems boost in (BoostItems[])
                [BoostItems.NeverRepair, BoostItems.DoubleGold, BoostItems.NeverReload, BoostItems.NoLimitBullet]
        )
        {
            // The count is cleared in the inventory, in the tracker and in the monitor, so that
            // none of the three keeps an older one.
            Player.inventoryBoostItem[(int)boost] = 0;
            Game.SetValueBoostItemToTracker("D4", boost, 0);
            Game.BoostMonitor_Remove(boost, "FastPlay");
        }
    }
}
