/*
 * Finds the gold for a rank by scanning the rows from the end.
 */
namespace SableFen.Game.Config;

/// <summary>Cash for a headshot, by the player's level.</summary>
public sealed class ConfigMoneyHeadShotRecord
{
    public byte ID,
        fromRank,
        gold;
}

public sealed class ConfigMoneyHeadShot() : GConfigDataTable<ConfigMoneyHeadShotRecord>("ConfigMoneyHeadShot")
{
    /// <summary>
    /// Rows must ascend by fromRank: with 1, 10 and 20, rank 15 takes the row of 10. Below all, 1.
    /// </summary>
    public int GetGoldAtCombo(int rank) => records.FindLast(row => row.fromRank <= rank)?.gold ?? 1;

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(ConfigMoneyHeadShotRecord.ID));
}
