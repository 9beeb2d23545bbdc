namespace SableFen.Game.Config;

/// <summary>What a player gets for a battle pass that was cut short, by the tier he had reached and the pass he had bought.</summary>
public sealed class ConfigLazyEvent4CompensationRecord
{
    public int Id;
    public ushort UserTier;
    public int BattlePassId;
    public int Free,
        Normal,
        Plus,
        P35;
}

public sealed class ConfigLazyEvent4Compensation()
    : GConfigDataTable<ConfigLazyEvent4CompensationRecord>("ConfigLazyEvent4Compensation")
{
    /// <param name="buyTier">0 none bought, 1 the pass, 2 the pass with tiers, 3 the largest.</param>
    public int Get(int passId, int tier, int buyTier) =>
        records.Find(row => row.BattlePassId == passId && row.UserTier >= tier) is { } row
            ? buyTier switch
            {
                0 => row.Free,
                1 => row.Normal,
                2 => row.Plus,
                3 => row.P35,
                _ => 0,
            }
            : 0;
}
