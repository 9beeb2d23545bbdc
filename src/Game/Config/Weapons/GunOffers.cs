namespace SableFen.Game.Config;

/// <summary>Where the shop shows a gun's upgrade effects.</summary>
public sealed class ConfigWeaponUpgradeEffectRecord
{
    public int idItem;
    public string picName = "";
    public ushort timeprocess;
    public int finaleffectx, finaleffecty, finaleffectscalex, finaleffectscaley, finaleffectscalez;
    public int smokeeffectx, smokeeffecty, smokeeffectscalex, smokeeffectscaley, smokeeffectscalez;
}

public sealed class ConfigWeaponUpgradeEffect() : GConfigDataTable<ConfigWeaponUpgradeEffectRecord>("ConfigWeaponUpgradeEffect")
{
    public ConfigWeaponUpgradeEffectRecord? GetConfigByID(int itemid) =>
        FindRecordByIndex(nameof(ConfigWeaponUpgradeEffectRecord.idItem), itemid);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigWeaponUpgradeEffectRecord.idItem));
}

/// <summary>What a player gets in place of a gun already owned: kinds and amounts in the same order, joined by "|".</summary>
public sealed class ConfigConvertGunToRewardRecord
{
    public string GunPic = "", RewardList = "", AmountList = "";
}

public sealed class ConfigConvertGunToReward() : GConfigDataTable<ConfigConvertGunToRewardRecord>("ConfigConvertGunToReward")
{
    public ConfigConvertGunToRewardRecord? GetConfigByGunPic(string gunPic) =>
        FindRecordByIndex(nameof(ConfigConvertGunToRewardRecord.GunPic), gunPic);

    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(ConfigConvertGunToRewardRecord.GunPic));
}

/// <summary>A gun offered after a won region mission.</summary>
public sealed class ConfigRecommendGunRecord
{
    public int id, regionId, missionType, missionId;

    /// <summary>The gun's picName; empty offers nothing.</summary>
    public string gunImage = "";
    public int priceType;
    public float offerRate1, offerRate2;
}

public sealed class ConfigRecommendGun() : GConfigDataTable<ConfigRecommendGunRecord>("ConfigRecommendGun");
