using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Progression;
using static SableFen.Game.Config.LazyEventRewardEnum;

namespace SableFen.Game.Events;

/// <summary>
/// The battle pass's tiers. Tokens raise them; the board's last tier repeats for ever (the loop tier). Where the rewards to claim
/// are counted, the tier is raised first.
/// </summary>
public sealed partial class LazyEventController
{
    /// <summary>The board in ascending order; empty without a battle pass.</summary>
    public List<ConfigLazyEvent4BattlePassRecord> GetForm4Board() => dataEventForm4Board?.records ?? [];

    /// <summary>The row that governs a tier; nothing below the first.</summary>
    public ConfigLazyEvent4BattlePassRecord? GetForm4Tier(int tier) =>
        dataEventForm4Board is { isEmpty: false } board
            ? tier < board.records[^1].RandId
                ? board.GetRecordByIndex(tier)
                : board.records[^1]
            : null;

    public ConfigLazyEvent4BattlePassRecord? GetLoopRecord() => GetForm4Board().LastOrDefault();

    public bool IsLoopReward(int tier) => GetForm4Tier(tier) is { } row && row == GetLoopRecord();

    /// <summary>The rewards to claim: of tiers in a battle pass, of ranks in a milestone event.</summary>
    public int NumOfRewardAvailable()
    {
        if (Settings.Form == EventForm.FORM2)
        {
            return NumOfRanksAvailable();
        }

        if (Settings.Form != EventForm.FORM4)
        {
            return 0;
        }

        RaiseTier();
        return ReachedTiers().Sum(tier => (IsFreeOpen(tier) ? 1 : 0) + (Player.isLazyEventPaidUser && IsPaidOpen(tier) ? 1 : 0));
    }

    /// <summary>The reached tiers whose paid rewards were not claimed, whether or not the pass is bought.</summary>
    public int NumOfRewardNonFreePassAvailable()
    {
        if (Settings.Form != EventForm.FORM4)
        {
            return 0;
        }

        RaiseTier();
        return Enumerable.Range(1, Player.battlePassTier).Except(Player.claimBattlePass).Count();
    }

    /// <summary>Spends tokens on tiers for as long as they pay for the next one, and reports the tier to the quests.</summary>
    public void RaiseTier()
    {
        Player.battlePassTier = Math.Max(0, Player.battlePassTier);

        // Whatever costs nothing cannot be bought: it would never end.
        int cost = 0;
        while (
            GetForm4Tier(Player.battlePassTier + 1) is { ItemRequired: > 0 } next
            && Game.lazyEventTokens - cost >= next.ItemRequired
        )
        {
            Player.battlePassTier++;
            cost += next.ItemRequired;
        }

        // Spent at once: whoever hears of it asks for the tier again.
        if (cost > 0)
        {
            Game.AddLazyEventTokens(-cost, invi: true);
        }

        Game.questManager.CheckProperty(QuestType.ReachTierBP, Player.battlePassTier);
    }

    /// <summary>Tokens that the player lacks for these tiers.</summary>
    public int GetForm4UpgradeTierPrice(int from, int to) =>
        (int)
            Math.Clamp(
                Range(from, to).Sum(tier => (long)(GetForm4Tier(tier)?.ItemRequired ?? 0)) - Game.lazyEventTokens,
                0,
                int.MaxValue
            );

    /// <summary>What these tiers pay.</summary>
    /// <param name="isPaid">With the paid rewards.</param>
    public List<EventReward> GetForm4Rewards(int from, int to, bool isPaid) =>
        RegionManager.IsBattlePassUnlock()
            ?
            [
                .. Range(Math.Max(1, from), to)
                    .Select(GetForm4Tier)
                    .OfType<ConfigLazyEvent4BattlePassRecord>()
                    .SelectMany(row => isPaid ? [.. FreeOf(row), .. PaidOf(row)] : FreeOf(row)),
            ]
            : [];

    public List<EventReward> GetGloveRewardTiers(int tier) =>
        GetForm4Rewards(tier, tier, isPaid: true).FindAll(reward => reward.type == GLOVE);

    public EventReward? GetGloveRewardTier(int tier) => GetGloveRewardTiers(tier).FirstOrDefault();

    /// <summary>The first tier that pays a glove.</summary>
    public ConfigLazyEvent4BattlePassRecord? GetGloveRewardTiers() =>
        GetForm4Board().Find(row => GetGloveRewardTier(row.RandId) != null);

    public List<EventReward> GetGunRewardTiers(int tier) =>
        GetForm4Rewards(tier, tier, isPaid: true).FindAll(reward => reward.type is FARM_SKIN or PAY_SKIN);

    public List<EventReward> GetAllGunReward() => [.. GetForm4Board().SelectMany(row => GetGunRewardTiers(row.RandId))];

    /// <summary>The skin that the pass's quests mean by a tier.</summary>
    public EventReward? GetGunRewardTier(int tier)
    {
        List<EventReward> skins = GetGunRewardTiers(tier);
        if (skins.Find(skin => skin is { itemId: 7, itemValue: 2 }) is { } excluded)
        {
            skins.Remove(excluded);
        }

        return skins.FirstOrDefault();
    }

    public ConfigLazyEvent4PacksRecord? GetForm4Pack(int id) => dataEventForm4Packs?.GetRecordByIndex(id);

    private static IEnumerable<int> Range(int from, int to) => Enumerable.Range(from, Math.Max(0, to - from + 1));

    private static EventReward[] FreeOf(ConfigLazyEvent4BattlePassRecord row) => Reward(row.RewardFreeId, row.RewardFreeNum);

    private static EventReward[] PaidOf(ConfigLazyEvent4BattlePassRecord row) =>
        [.. Reward(row.RewardPass1Id, row.RewardPass1Num), .. Reward(row.RewardPass2Id, row.RewardPass2Num)];

    private static EventReward[] Reward(int id, int number) => id == -1 ? [] : [new(id, number)];
}
