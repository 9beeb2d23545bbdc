namespace SableFen.Game.Config;

/// <summary>A gun offered after a won region mission.</summary>
public sealed class ConfigRecommendGunRecord
{
    public int id,
        regionId,
        missionType,
        missionId;

    /// <summary>The gun's picName; empty offers nothing.</summary>
    public string gunImage = "";
    public int priceType;
    public float offerRate1,
        offerRate2;
}

public sealed class ConfigRecommendGun() : GConfigDataTable<ConfigRecommendGunRecord>("ConfigRecommendGun");
