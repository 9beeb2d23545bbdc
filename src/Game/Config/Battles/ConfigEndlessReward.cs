namespace SableFen.Game.Config;

/// <summary>What reaching an endless wave pays.</summary>
public sealed class ConfigEndlessRewardRecord
{
    public int Wave,
        FirstRewardGold,
        RewardCash;
}

public sealed class ConfigEndlessReward() : GConfigDataTable<ConfigEndlessRewardRecord>("ConfigEndlessReward")
{
    private const int LastWave = 45;

    public ConfigEndlessRewardRecord? GetConfigByWave(int wave) =>
        FindRecordByIndex(nameof(ConfigEndlessRewardRecord.Wave), wave);

    /// <summary>False leaves gold and cash as they were. Waves past the last one pay like it.</summary>
    public bool GetRewardByWave(int wave, ref int gold, ref int cash)
    {
        if (records.Find(row => row.Wave == Math.Min(wave, LastWave)) is not { } reward)
        {
            return false;
        }

        gold = reward.FirstRewardGold;
        cash = reward.RewardCash;
        return true;
    }

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigEndlessRewardRecord.Wave));
}
