using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using static SableFen.Game.Events.BattlePassRewardSlotEnum;

namespace SableFen.Game.Events;

/// <summary>Claiming what the battle pass's tiers pay. A claim, its rewards and the profile are one write.</summary>
public sealed partial class LazyEventController
{
    private const TradeFeature Trade = TradeFeature.EventBP;

    private static UserData Player => Game.userData;

    /// <summary>
    /// Claims one reward of a reached tier. False when it was claimed before, or when the pass is not bought. The paid rewards of a
    /// tier count as one claim.
    /// </summary>
    public bool ClaimTier(int tier, BattlePassRewardSlotEnum slot)
    {
        List<int> claimed = slot == Free ? Player.claimFreePass : Player.claimBattlePass;
        if (
            tier < 1
            || tier > Player.battlePassTier
            || claimed.Contains(tier)
            || (slot != Free && !Player.isLazyEventPaidUser)
            || GetForm4Tier(tier) is not { } row
        )
        {
            return false;
        }

        Pay(Trade, RewardsOf(row, slot), invi: false, marking: () => claimed.Add(tier));
        return true;
    }

    /// <summary>Claims all that the reached tiers pay, and says what that was.</summary>
    public List<EventReward> CollectAll()
    {
        if (NumOfRewardAvailable() == 0)
        {
            return [];
        }

        bool isPaid = Player.isLazyEventPaidUser;
        return Pay(Trade, GetForm4RewardsAvailable(isPaid), invi: true, marking: () =>
        {
            Form4ClaimAllRewardAvailable(isPaid);
            Player.claimAllRewardsCounter++;
        });
    }

    /// <summary>What the reached tiers still pay, those past the board's end included.</summary>
    public List<EventReward> GetForm4RewardsAvailable(bool isPaid) =>
        [
            .. ReachedTiers()
                .SelectMany(tier =>
                    (EventReward[])
                        [.. IsFreeOpen(tier) ? FreeOf(tier.Row) : [], .. isPaid && IsPaidOpen(tier) ? PaidOf(tier.Row) : []]
                ),
        ];

    /// <summary>The same by slot.</summary>
    /// <param name="filter">Without the paid rewards of a pass that is not bought.</param>
    public Dictionary<int, List<EventReward>> GetForm4RewardsAvailable(bool filter, bool isPaid)
    {
        Dictionary<int, List<EventReward>> slots = [];
        foreach ((int Number, ConfigLazyEvent4BattlePassRecord Row) tier in ReachedTiers())
        {
            Add(Free, IsFreeOpen(tier) ? FreeOf(tier.Row) : []);
            if (IsPaidOpen(tier) && (isPaid || !filter))
            {
                Add(Pass1, Reward(tier.Row.RewardPass1Id, tier.Row.RewardPass1Num));
                Add(Pass2, Reward(tier.Row.RewardPass2Id, tier.Row.RewardPass2Num));
            }
        }

        return slots;

        void Add(BattlePassRewardSlotEnum slot, EventReward[] rewards)
        {
            if (rewards.Length > 0)
            {
                slots.TryAdd((int)slot, []);
                slots[(int)slot].AddRange(rewards);
            }
        }
    }

    /// <summary>Marks what <see cref="GetForm4RewardsAvailable(bool)"/> lists as claimed.</summary>
    public void Form4ClaimAllRewardAvailable(bool isPaid)
    {
        foreach ((int Number, ConfigLazyEvent4BattlePassRecord Row) tier in ReachedTiers())
        {
            if (IsFreeOpen(tier))
            {
                Player.claimFreePass.Add(tier.Number);
            }

            if (isPaid && IsPaidOpen(tier))
            {
                Player.claimBattlePass.Add(tier.Number);
            }
        }
    }

    /// <summary>Gives one slot of a tier. The caller has marked it claimed.</summary>
    public void GiveBattlePassReward(ConfigLazyEvent4BattlePassRecord record, BattlePassRewardSlotEnum slot) =>
        Pay(Trade, RewardsOf(record, slot), invi: false);

    /// <summary>Pays the first paid reward of all tiers past the board's end that are still open, as one.</summary>
    public void ClaimUnclaimedLoopReward()
    {
        if (
            Player.isLazyEventPaidUser
            && GetLoopRecord() != null
            && UnclaimLoopTier() is var from
            && from <= Player.battlePassTier
        )
        {
            ClaimBattlePassLoopReward(PrepairLoopRewards(from, Player.battlePassTier));
        }
    }

    /// <summary>The first loop tier whose paid reward is open.</summary>
    public int UnclaimLoopTier() => Math.Max(GetLoopRecord()?.RandId ?? 1, Player.claimBattlePass.Append(0).Max() + 1);

    /// <summary>The loop tier's row with the rewards of so many tiers.</summary>
    public ConfigLazyEvent4BattlePassRecord PrepairLoopRewards(int fromInclude, int toInclude)
    {
        List<int> tiers = [.. Range(fromInclude, toInclude)];
        return GetLoopRecord() is { } loop
            ? new()
            {
                LoopTier = tiers,
                RandId = loop.RandId,
                ItemRequired = loop.ItemRequired,
                PassPrice = loop.PassPrice,
                RewardFreeId = loop.RewardFreeId,
                RewardFreeNum = loop.RewardFreeNum * tiers.Count,
                RewardPass1Id = loop.RewardPass1Id,
                RewardPass1Num = loop.RewardPass1Num * tiers.Count,
            }
            : new() { LoopTier = tiers };
    }

    public void ClaimBattlePassLoopReward(ConfigLazyEvent4BattlePassRecord record)
    {
        if (Player.isLazyEventPaidUser)
        {
            Pay(Trade, RewardsOf(record, Pass1), invi: false, marking: () =>
                Player.claimBattlePass.AddRange([.. record.LoopTier.Except(Player.claimBattlePass)])
            );
        }
    }

    /// <summary>The second paid reward comes only with all others.</summary>
    private static EventReward[] RewardsOf(ConfigLazyEvent4BattlePassRecord record, BattlePassRewardSlotEnum slot) =>
        slot switch
        {
            Free => FreeOf(record),
            Pass1 => Reward(record.RewardPass1Id, record.RewardPass1Num),
            _ => [],
        };

    private static bool IsFreeOpen((int Number, ConfigLazyEvent4BattlePassRecord Row) tier) =>
        tier.Row.RewardFreeId != -1 && !Player.claimFreePass.Contains(tier.Number);

    private static bool IsPaidOpen((int Number, ConfigLazyEvent4BattlePassRecord Row) tier) =>
        !Player.claimBattlePass.Contains(tier.Number);

    private IEnumerable<(int Number, ConfigLazyEvent4BattlePassRecord Row)> ReachedTiers() =>
        Range(1, Player.battlePassTier)
            .Select(tier => (tier, GetForm4Tier(tier)))
            .Where(tier => tier.Item2 != null)
            .Select(tier => (tier.tier, tier.Item2!));
}
