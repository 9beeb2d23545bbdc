/*
 * Turns an Earned combat event into gifts lying in the scene; other events pass through without
 * effect. Drop joins what the draw by the zombie's gift percentage gives with the tokens from
 * TokensOfEvent, and creates them one by one around the body. The event item is asked for
 * afterwards and does not depend on that list.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Gifts;

/// <summary>What kills leave: gifts by chance, and what a live event collects.</summary>
internal static class KillGifts
{
    private const float Spread = 1.5f;

    private static VSystem Game => VSystem.instance;

    /// <summary>The first lies where the zombie stood, the others around.</summary>
    public static void Drop(CombatEvent happened)
    {
        if (happened.Type != CombatEventType.Earned)
        {
            return;
        }

        ZombieBase zombie = happened.Zombie;
        Gift? drops = GuiManager.instance.giftController.gift;
        List<ConfigGiftRewardRecord> gifts =
        [
            .. ConfigManager.instance.configGiftReward.GetRadomZombieGiftReward(zombie.zombieConfig.giftPercent),
            .. TokensOfEvent(zombie),
        ];
        for (int i = 0; i < gifts.Count; i++)
        {
            // Up to 1.5 to either side on x and z, so a later gift lies at most about 2.1 from the
            // first.
            Vector3 aside = i == 0 ? default : new Vector3(Rng.Range(-Spread, Spread), 0f, Rng.Range(-Spread, Spread));
            drops?.CreateGift(gifts[i], zombie.Object.Position + aside, forceonground: zombie.Kind.DropsGiftsToGround);
        }

        // Asked even when there is no gift object to show the item.
        if (Game.itemExchange.DropEventItem())
        {
            drops?.ShowEventItem(zombie.Object.Position);
        }
    }

    /// <summary>Some events are paid for in tokens, which zombies leave.</summary>
    private static List<ConfigGiftRewardRecord> TokensOfEvent(ZombieBase zombie)
    {
        if (!Game.lazyEventController.IsCollectingTokens)
        {
            return [];
        }

        ConfigGiftReward gifts = ConfigManager.instance.configGiftReward;
        // A boss gives its whole list. Another zombie gives one record, and only with a value
        // above 0: a value of 3 makes a list of one, 0 or null an empty list.
        return zombie.IsBoss() ? gifts.GetEventRewardBossClover()
            : gifts.GetEventRewardZombieClover() is { value: > 0 } tokens ? [tokens]
            : [];
    }
}
