/*
 * Holds the exchange's goods and finds them by id, by reward or by the kind of player they are
 * for. The file gives price and pass in raw form; once the rows are loaded, both are translated
 * into enums, which the lookup by type relies on.
 */
namespace SableFen.Game.Config;

/// <summary>Something that the battle pass's exchange sells.</summary>
public sealed class ConfigLazyEvent4RedeemRecord
{
    public int Id,
        RewardId,
        RewardAmount;

    /// <summary>token, diamond, gold or cash.</summary>
    public string PriceTypeStr = "";

    /// <summary>
    /// Set from PriceTypeStr after loading; a column in the file would not fill it.
    /// </summary>
    [NotInFile]
    public LazyEventRewardEnum PriceType;
    public int Price;

    /// <summary>2 for owners of the pass.</summary>
    public int Pass;

    [NotInFile]
    public BattlePassQuestType PassType;
    public int TierUnlock,
        ExchangeLimit;
}

public sealed class ConfigLazyEvent4Redeem() : GConfigDataTable<ConfigLazyEvent4RedeemRecord>("ConfigLazyEvent4Redeem")
{
    public ConfigLazyEvent4RedeemRecord? GetRecordById(int id) => records.Find(row => row.Id == id);

    public bool IsContainReward(int rewardid) => records.Exists(row => row.RewardId == rewardid);

    /// <summary>
    /// Matches one type exactly, so asking for Elite leaves out the Normal rows. Callers that want
    /// both must ask twice.
    /// </summary>
    public List<ConfigLazyEvent4RedeemRecord> GetRecordsByType(BattlePassQuestType type) =>
        records.FindAll(row => row.PassType == type);

    protected override void OnDataLoaded()
    {
        foreach (ConfigLazyEvent4RedeemRecord row in records)
        {
            // Only 2 makes a row Elite; 0, 1 or any other number counts as Normal.
            row.PassType = row.Pass == 2 ? BattlePassQuestType.Elite : BattlePassQuestType.Normal;
            // The match is case-sensitive. "token" has no case of its own and shares the default
            // with empty or unknown words, so "Gold" would be priced in tokens.
            row.PriceType = row.PriceTypeStr switch
            {
                "diamond" => LazyEventRewardEnum.DIAMOND,
                "gold" => LazyEventRewardEnum.GOLD,
                "cash" => LazyEventRewardEnum.CASH,
                _ => LazyEventRewardEnum.TOKEN,
            };
        }
    }
}
