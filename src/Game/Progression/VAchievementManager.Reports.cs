using SableFen.Game.Battle.Player;
using SableFen.Game.Core;

namespace SableFen.Game.Progression;

/// <summary>What the games service of a platform would hear. The desktop has none: it goes to the developers' log.</summary>
public sealed partial class VAchievementManager
{
    public void ReportAchievementCompleteRegion(int region) => CDebug.Log($"Region {region} is won.");

    public void ReportAchievementGunCollector(int region) => CDebug.Log($"All guns of region {region} are owned.");

    public void UpgradeGunMaxMonitor() => CDebug.Log("All parts of a gun are at their best.");

    public void BuyShotGunMonitor(int gunType)
    {
        if (gunType == (int)GunType.ShotGun)
        {
            CDebug.Log("A shotgun is owned.");
        }
    }
}
