using SableFen.Game.Campaign.Regions;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>What one more level of a part does for something that a mission asks for.</summary>
internal sealed record StatUpgradeInfo(BattleRequirementType stat, float nextValue, float requireValue)
{
    public bool Passed => nextValue >= requireValue;
}

/// <summary>A part that could be upgraded, and all that it would help with.</summary>
internal sealed record PartUpgradeInfo(
    GunPartType type,
    int level,
    int cashPrice,
    int goldPrice,
    int indexInShop,
    List<StatUpgradeInfo> statUpgradeInfoList
)
{
    public int passedStatNum { get; } = statUpgradeInfoList.Count(one => one.Passed);

    /// <summary>Who meets more demands comes first, then the lower level, then the cost.</summary>
    public static int InPassedOrder(PartUpgradeInfo p1, PartUpgradeInfo p2) =>
        First(p2.passedStatNum.CompareTo(p1.passedStatNum), p1.level.CompareTo(p2.level), InCostOrder(p1, p2));

    /// <summary>The cheaper, then the one that does more, then as they lie on the bench.</summary>
    public static int InCostOrder(PartUpgradeInfo p1, PartUpgradeInfo p2) =>
        First(
            p1.cashPrice.CompareTo(p2.cashPrice),
            p1.goldPrice.CompareTo(p2.goldPrice),
            CompareStats(p1, p2),
            p2.statUpgradeInfoList.Count.CompareTo(p1.statUpgradeInfoList.Count),
            p1.indexInShop.CompareTo(p2.indexInShop)
        );

    private static int CompareStats(PartUpgradeInfo p1, PartUpgradeInfo p2)
    {
        foreach (StatUpgradeInfo e1 in p1.statUpgradeInfoList)
        {
            if (
                p2.statUpgradeInfoList.Find(one => one.stat == e1.stat) is { } e2
                && MathF.Round(e2.nextValue - e1.nextValue) is not 0f and var difference
            )
            {
                return MathF.Sign(difference);
            }
        }

        return 0;
    }

    private static int First(params ReadOnlySpan<int> orders)
    {
        foreach (int order in orders)
        {
            if (order != 0)
            {
                return order;
            }
        }

        return 0;
    }
}
