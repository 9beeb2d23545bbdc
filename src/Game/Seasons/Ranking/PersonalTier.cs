/*
 * Turns a ladder record from the configuration into a tier: Of splits the reward text, and
 * ConvertRewardNameToType maps each name to a reward type.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;

namespace SableFen.Game.Seasons;

/// <summary>A step of a season's ladder, reached at the score <paramref name="dna"/>.</summary>
public sealed record PersonalTier(int tier, int dna, List<EventReward> rewards)
{
    private const int TextReached = 10267;

    public string Title => VUtil.ParseString(TextReached, [tier]);

    /// <summary>Malformed rewards are skipped.</summary>
    public static PersonalTier Of(TierRankingRewardRecord record)
    {
        List<EventReward> rewards = [];
        // "gold:500|aid:2" gives two rewards, while "gold" and "gold:x" give none, the first
        // lacking an amount and the second a whole number.
        foreach (string part in record.Reward.Split('|'))
        {
            if (part.Split(':') is [var name, var amount] && int.TryParse(amount, out int number))
            {
                rewards.Add(new EventReward(ConvertRewardNameToType(name), number));
            }
        }

        return new PersonalTier(record.Tier, record.DNA, rewards);
    }

    /// <summary>
    /// Names must match in lower case; any other name counts as cash, so "Gold:5" becomes 5 cash.
    /// </summary>
    public static LazyEventRewardEnum ConvertRewardNameToType(string name) =>
        name switch
        {
            "gold" => LazyEventRewardEnum.GOLD,
            "medal" => LazyEventRewardEnum.MEDAL,
            "grenade" => LazyEventRewardEnum.ITEM_GRENADE,
            "aid" => LazyEventRewardEnum.ITEM_AIDKIT,
            "gun" => LazyEventRewardEnum.GUN,
            _ => LazyEventRewardEnum.CASH,
        };
}
