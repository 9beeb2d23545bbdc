/*
 * Draws a chest's contents from weighted tables and grants them at once. OpenLootbox finds the
 * tables, adds promised rewards, then rolls until the number of drops is reached or no row may
 * come. The result is also stored in the player's data as a flat list, from which UnseenOpening
 * rebuilds it if the opening was never seen.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Arsenal;

/// <summary>What a chest holds. Every reward is granted as it is drawn.</summary>
public sealed partial class LootBoxManager
{
    /// <summary>
    /// Tables that are not found by name are asked for among the dynamic ones.
    /// </summary>
    public static GLootBoxItemRateConfig GetGLootBoxItemRateConfig(GLootBox box) =>
        Tables.GetConfigByName<GLootBoxItemRateConfig>(box.itemRateConfigName)
        ?? ConfigManager.DynamicGlooboxConfigItemRate(box.itemRateConfigName);

    public static GLootBoxModLevelRateConfig GetGLootBoxModLevelRateConfig(GLootBox box) =>
        Tables.GetConfigByName<GLootBoxModLevelRateConfig>(box.modLevelRateConfigName)
        ?? ConfigManager.DynamicGlooboxModLevelRate(box.modLevelRateConfigName);

    public static List<GameReward> OpenLootbox(GLootBox box, bool forceDrone, bool forceGun) =>
        OpenLootbox(
            box,
            GetGLootBoxItemRateConfig(box).records,
            GetGLootBoxModLevelRateConfig(box).records,
            forceDrone,
            forceGun
        );

    /// <summary>The promised drone and gun come first, and each takes the place of a drop.</summary>
    public static List<GameReward> OpenLootbox(
        GLootBox box,
        List<GLootBoxItemRateRecord> items,
        List<GLootBoxModLevelRateRecord> levels,
        bool forceDrone,
        bool forceGun
    )
    {
        List<GameReward> rewards = [];
        // If the maximum is not above the minimum, the minimum is used without a draw.
        int drops = box.numDropMax > box.numDropMin ? Rng.Range(box.numDropMin, box.numDropMax) : box.numDropMin;
        if (forceDrone && box.canForceGetDrone)
        {
            data.getDroneFromLootBox.Add(box.id);
            Grant(new(GameReward.GameRewardType.MOD, box.forcedDroneId, 1));
        }

        if (forceGun && box.canForceGetGun)
        {
            // Counts openings made with forceGun. The gun comes on the exact number: with a step
            // of 10, the tenth opening grants it and the eleventh does not.
            int opened = data.getGunFromLootBox[box.id] = data.getGunFromLootBox.GetValueOrDefault(box.id) + 1;
            if (opened == box.stepToForceGetGun)
            {
                Grant(new(GameReward.GameRewardType.GUN, box.forcedGunId, 1));
            }
        }

        // Promised rewards are already in the list, so 4 drops with a promised drone leave 3
        // rolls. Each reward is granted before the next roll, because MayCome asks CheckHaveGun
        // again every time.
        while (
            rewards.Count < drops
            && GetRewardOneRoll(items, levels, rewards.Exists(had => had.Mod?.IsDrone == true)) is { } reward
        )
        {
            Grant(reward);
        }

        // The chest id, then three numbers a reward: chest 2 with mod 15 at level 3 and gun 7
        // gives [2, 0, 15, 3, 1, 7, 1]. UnseenOpening reads it back in threes, so the layout and
        // the order of GameRewardType must stay in step with stored data.
        data.UnseenOpening = [box.id, .. rewards.SelectMany(one => (int[])[(int)one.type, one.rewardId, one.amount])];
        Game.isGameResourceChanged = true;
        return rewards;

        void Grant(GameReward reward)
        {
            rewards.Add(reward);
            if (reward.type == GameReward.GameRewardType.GUN)
            {
                Game.UnlockGunByEvent(reward.rewardId);
            }
            else
            {
                ModManager.Instance.ReceiveMod(reward.rewardId, reward.amount);
            }
        }
    }

    /// <summary>The last opening, if its screen was never closed: a purchase that waits for it, or a game that was killed.</summary>
    public static (GLootBox Box, List<GameReward> Rewards)? UnseenOpening() =>
        data.UnseenOpening is [var id, .. var rest] && Tables.configGLootBox.GetLootBox(id) is { } box
            ? (
                box,
                [
                    .. rest.Chunk(3)
                        .Where(one => one.Length == 3)
                        .Select(one => new GameReward((GameReward.GameRewardType)one[0], one[1], one[2]))
                        .Where(one => one.Mod != null || one.Gun != null),
                ]
            )
            : null;

    /// <summary>Draws among the rows that may still come, so no owned gun and no second drone; nothing when none is left.</summary>
    private static GameReward? GetRewardOneRoll(
        List<GLootBoxItemRateRecord> items,
        List<GLootBoxModLevelRateRecord> levels,
        bool havereceivedrone
    )
    {
        // A row that may not come weighs 0 and so cannot be drawn, while the other rows keep their
        // proportions.
        if (Draw(items, row => MayCome(new(row.itemType, row.itemid, 1)) ? row.rate : 0) is not { } item)
        {
            return null;
        }

        var reward = new GameReward(item.itemType, item.itemid, 1);
        // Only a mod gets a level, capped by its row: level 5 with a maxlevel of 3 gives 3. Guns,
        // and mods for which no level can be drawn, keep 1.
        return
            reward.Mod is { } mod
            && Draw(levels, row => mod.IsUpgradeable ? row.rate_upgradablemod : row.rate_limitedtimemod) is { } level
            ? reward with
            {
                amount = Math.Min(level.level, item.maxlevel),
            }
            : reward;

        // A row whose id matches neither a gun nor a mod is refused as well.
        bool MayCome(GameReward one) =>
            one.Gun != null
                ? !VSystem.instance.CheckHaveGun(one.rewardId)
                : one.Mod is { } row && !(row.IsDrone && havereceivedrone);
    }

    private static T? Draw<T>(List<T> rows, Func<T, int> weight)
        where T : class
    {
        // The weights are read here and again in Find, so the function must give the same answers
        // both times.
        int total = rows.Sum(weight);
        int draw = total > 0 ? Rng.Range(0, total) : int.MaxValue;
        // Subtracts weights in turn until the draw falls below zero. With weights 5, 0, 3, a draw
        // of 4 picks the first row and 5 picks the third. If all weights are 0, the draw stays at
        // int.MaxValue and the result is null.
        return rows.Find(row => (draw -= weight(row)) < 0);
    }
}
