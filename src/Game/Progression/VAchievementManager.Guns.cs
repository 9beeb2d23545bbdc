namespace SableFen.Game.Progression;

/// <summary>What a growing arsenal reports to the games service of the platform, where there is one.</summary>
public sealed partial class VAchievementManager
{
    /// <summary>The player has another gun; the first shotgun counts.</summary>
    public void BuyShotGunMonitor(int gunType) => ReportGun(gunType);

    /// <summary>All guns of a region are in the player's hands.</summary>
    public void ReportAchievementGunCollector(int region) => ReportCollector(region);

    /// <summary>All parts of a gun are at their best.</summary>
    public void UpgradeGunMaxMonitor() => ReportMaster();

    partial void ReportGun(int gunType);

    partial void ReportCollector(int region);

    partial void ReportMaster();
}
