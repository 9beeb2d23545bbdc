namespace SableFen.Game.Config;

/// <summary>One amount in which a crate may hold a kind of reward. The chances of a kind's rows add up to 100.</summary>
public sealed class LazyEventDataPercentRewardValueRecord
{
    public int index,
        rewardId;
    public int pctDropNormal4FreeUser,
        pctDropNormal4PaidUser,
        valueDropNormal;
    public int pctDropBigWin4FreeUser,
        pctDropBigWin4PaidUser,
        valueDropBigWin;

    public int Chance(bool isBigWin, bool isFree) =>
        isBigWin
            ? (isFree ? pctDropBigWin4FreeUser : pctDropBigWin4PaidUser)
            : (isFree ? pctDropNormal4FreeUser : pctDropNormal4PaidUser);

    public int Value(bool isBigWin) => isBigWin ? valueDropBigWin : valueDropNormal;
}

public sealed class ConfigLazyEventRewardValuePct()
    : GConfigDataTable<LazyEventDataPercentRewardValueRecord>("ConfigLazyEventRewardValuePct")
{
    public LazyEventDataPercentRewardValueRecord? GetRecordByIndex(int index) => records.Find(row => row.index == index);
}
