using SableFen.Game.Core;

namespace SableFen.Game.Config;

/// <summary>What a bracket of the leaderboard wins at the end of a season.</summary>
public sealed class ConfigGlobalRankingRewardRecord
{
    /// <summary>One rank ("3"), a range of ranks ("4|10"), or a range of shares of the players below those ("0.01|0.1").</summary>
    public string Rank = "";
    public string ItemType1 = "";
    public int ItemQty1;
    public string ItemType2 = "";
    public int ItemQty2;

    /// <summary>A word that is no gun's name wins none.</summary>
    public string gunPicName = "";

    public string RankToDisplay =>
        Range is var (low, high)
            ? low >= 1f
                ? FormattableString.Invariant($"#{low} - #{high}")
                : FormattableString.Invariant($"{MathF.Round(low * 100f)}% - {MathF.Round(high * 100f)}%")
            : Pieces is [var single]
                ? single
                : "";

    /// <summary>0 for a range.</summary>
    public long SingleRank => Pieces is [var single] && long.TryParse(single, out long rank) ? rank : 0;

    internal string[] Pieces => Rank.Split('|', StringSplitOptions.RemoveEmptyEntries);

    internal (float Low, float High)? Range =>
        Pieces is [var low, var high] ? (VUtil.FloatParse(low), VUtil.FloatParse(high)) : null;
}

public sealed class ConfigGlobalRankingReward() : GConfigDataTable<ConfigGlobalRankingRewardRecord>("ConfigGolbalRankingReward")
{
    /// <param name="rank">From 1.</param>
    public ConfigGlobalRankingRewardRecord? GetConfigByRank(long rank, long total)
    {
        float offset = 0f;
        foreach (ConfigGlobalRankingRewardRecord row in records)
        {
            if (row.Range is var (low, high))
            {
                float place = low >= 1f ? rank : MathF.Ceiling((rank - offset) / (total - offset) * 100f) / 100f;
                if (low <= place && place <= high)
                {
                    return row;
                }

                offset = low >= 1f ? high : offset;
            }
            else if (row.SingleRank > 0 && row.SingleRank == rank)
            {
                return row;
            }
        }

        return null;
    }

    public List<ConfigGlobalRankingRewardRecord> GetAllGroupRankConfigs() => records.FindAll(row => row.Rank.Contains('|'));
}
