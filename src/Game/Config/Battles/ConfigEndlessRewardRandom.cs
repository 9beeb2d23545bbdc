using SableFen.Engine;

namespace SableFen.Game.Config;

/// <summary>One choice of the box that a bonus wave pays.</summary>
public sealed class ConfigEndlessRewardRandomRecord
{
    public byte Id;

    /// <summary>Its place in the box, counted from 1. A gun's rows stand in this order.</summary>
    public byte Option;

    /// <summary>Percent.</summary>
    public byte Rate;
    public byte IdItem;
    public string ItemName = "";

    /// <summary>0 is for every gun.</summary>
    public byte GunId;
    public int Number;
}

public sealed class ConfigEndlessRewardRandom() : GConfigDataTable<ConfigEndlessRewardRandomRecord>("ConfigEndlessRewardRandom")
{
    private const int CheatRate = 25;

    /// <summary>The choices for a gun, one for each place in the box.</summary>
    public List<ConfigEndlessRewardRandomRecord> GetRewardRandomByGunId(int gunid)
    {
        var gun = gunid is 1 or 2 or 9 ? 4 : gunid;
        var options = new List<ConfigEndlessRewardRandomRecord>();
        foreach (var row in records)
        {
            if (row.Option == options.Count + 1 && (row.GunId == 0 || row.GunId == gun))
            {
                options.Add(row);
            }
        }

        return options;
    }

    public ConfigEndlessRewardRandomRecord GetRandomRewardInList(List<ConfigEndlessRewardRandomRecord> rewardlist)
    {
        var remaining = 100;
        foreach (var row in rewardlist)
        {
            if (Rng.Range(0, remaining) < row.Rate)
            {
                return row;
            }

            remaining -= row.Rate;
        }

        return rewardlist[0];
    }

    /// <summary>Developer cheat: better prizes.</summary>
    public void CheatBoostReward() => Shift(CheatRate);

    public void UnCheatBoostReward() => Shift(-CheatRate);

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(ConfigEndlessRewardRandomRecord.Id));

    private void Shift(int rate) =>
        records.ForEach(row =>
            row.Rate = (byte)(
                row.Option switch
                {
                    1 or 2 => row.Rate - rate,
                    8 or 9 => row.Rate + rate,
                    _ => row.Rate,
                }
            )
        );
}
