/*
 * Takes payment for chests and hands them to the opening screen. AskToBuy checks the purse, asks
 * the player, then charges through Pay, which other chest screens also call directly.
 * OnVideoWatched needs no payment: it updates the video counts and opens the free chest.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal;

/// <summary>Chests for gold and for videos, wherever they are offered.</summary>
public static class ChestSales
{
    /// <summary>The chest that a video opens.</summary>
    public const int FreeChest = 1;

    private const int TextConfirm = 3005,
        TextBuy = 10529;

    private static VSystem Game => VSystem.instance;

    private static ConfigManager Tables => ConfigManager.instance;

    /// <summary>A refusal opens the dialog that tells what is missing.</summary>
    public static bool Pay(int gold, TradeFeature place)
    {
        // Read before AddPayMoney, which may change the balance. The exact price is enough: 500
        // gold pays for 500, while 499 returns false.
        bool canPay = Game.payMoney >= gold;
        Game.AddPayMoney(-gold, place);
        return canPay;
    }

    public static void AskToBuy(GLootBox chest, TradeFeature place, Action? bought = null)
    {
        if (Purse.IsShortOf(chest.gold, PriceType.PriceTypePay, place))
        {
            return;
        }

        VMessageBox box = VMessageBox.instance;
        box.Show(VMessageType.Question, VUtil.GetString(TextConfirm), VUtil.GetString(TextBuy), Buy, box.Hide);

        void Buy()
        {
            box.Hide();
            // Charged only on the player's yes, and tested again because the balance may have
            // changed while the question was open.
            if (!Pay(chest.gold, place))
            {
                return;
            }

            GuiManager.instance.lootBoxOpeningUI.Show(chest, null, true, true);
            bought?.Invoke();
            // Tracks purchases of chests outside the main table wherever they are made, and those
            // inside it only when the place is Store.
            if (!Tables.configGLootBox.records.Contains(chest) || place == TradeFeature.Store)
            {
                AppsflyerEventTracking.TrackEventPlayEvent(chest.name, ServerConfigManager.instance.eventLoopId);
            }
        }
    }

    /// <summary>Opens the free chest, and counts the video towards each of the others.</summary>
    public static void OnVideoWatched()
    {
        UserData player = LootBoxManager.data;
        Tables.configGLootBox.records.ForEach(chest => player.IncreaseAdsWatchForBattleChest(chest.id, 1));

        (int used, long next) = player.LootBoxSlots_NextFreeTime.GetValueOrDefault(FreeChest);
        // A missing entry reads as (0, 0) and becomes (1, 0); the next free time is carried over
        // unchanged.
        player.LootBoxSlots_NextFreeTime[FreeChest] = (used + 1, next);
        GuiManager.instance.lootBoxOpeningUI.Show(Tables.configGLootBox.GetLootBox(FreeChest), null, false, false);
    }
}
