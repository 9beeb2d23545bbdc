namespace SableFen.Game.Config;

/// <summary>Something that a box of a crossbow mini event may hold.</summary>
public sealed class ConfigForm3GachaRewardRecord
{
    public int id,
        boxid;

    /// <summary>The way in which the box is opened.</summary>
    public int opentype;

    /// <summary>The opening of that way, from 1.</summary>
    public int opentime;
    public int rewardid;
    public int min,
        max;

    /// <summary>Percent.</summary>
    public int rate;
}

public sealed class ConfigForm3GachaReward() : GConfigDataTable<ConfigForm3GachaRewardRecord>("ConfigForm3GachaReward")
{
    /// <summary>The rows of this very opening. Rewards without one take their row of the latest opening.</summary>
    public List<ConfigForm3GachaRewardRecord> GetRewardList(int boxid, int opentype, int opentime)
    {
        List<ConfigForm3GachaRewardRecord> rows = records.FindAll(row => row.boxid == boxid && row.opentype == opentype),
            own = rows.FindAll(row => row.opentime == opentime);
        return
        [
            .. own,
            .. rows.Where(row => row.opentime != opentime && !own.Exists(one => one.rewardid == row.rewardid))
                .GroupBy(row => row.rewardid, (_, same) => same.MaxBy(row => row.opentime)!),
        ];
    }

    /// <summary>How many pieces of the crossbow a box may hold.</summary>
    public void GetMinMaxPartReward(int boxid, out int min, out int max)
    {
        List<ConfigForm3GachaRewardRecord> pieces = records.FindAll(row =>
            row.boxid == boxid && row.rewardid == (int)LazyEventRewardEnum.GUN_PIECE
        );
        min = pieces.Select(row => row.min).DefaultIfEmpty(int.MaxValue).Min();
        max = pieces.Select(row => row.max).DefaultIfEmpty(int.MinValue).Max();
    }
}
