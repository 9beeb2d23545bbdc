namespace SableFen.Game.Config;

/// <summary>What a player gets in place of a gun already owned: kinds and amounts in the same order, joined by "|".</summary>
public sealed class ConfigConvertGunToRewardRecord
{
    public string GunPic = "",
        RewardList = "",
        AmountList = "";
}

public sealed class ConfigConvertGunToReward() : GConfigDataTable<ConfigConvertGunToRewardRecord>("ConfigConvertGunToReward")
{
    public ConfigConvertGunToRewardRecord? GetConfigByGunPic(string gunPic) =>
        FindRecordByIndex(nameof(ConfigConvertGunToRewardRecord.GunPic), gunPic);

    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(ConfigConvertGunToRewardRecord.GunPic));
}
