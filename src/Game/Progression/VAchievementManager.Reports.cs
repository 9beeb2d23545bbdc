using SableFen.Game.Battle.Player;

namespace SableFen.Game.Progression;

/// <summary>What the platform's games service is told.</summary>
public sealed partial class VAchievementManager
{
    private const int ReportedRegions = 5;
    private const int Fortune = 1_000_000;
    private const int VeteranLevel = 20;
    private const float Unlocked = 100f;

    /// <summary>Milestones that were reported in this run.</summary>
    private readonly HashSet<string> alreadyUnlockAchievement = [];

    /// <summary>An id of the service with the steps to add; 0 unlocks.</summary>
    public event Action<string, int>? Submitted;

    public void ReportAchievementKillZombies(int zombiesKilledCounter) =>
        ReportProcess4GoogleAchievement(AchievementType.KillZombie, zombiesKilledCounter);

    public void ReportAchievementHeadShot(int headShotCounter) =>
        ReportProcess4GoogleAchievement(AchievementType.Headshot, headShotCounter);

    public void ReportAchievementCompleteRegion(int regionId) => ReportRegion("region", regionId);

    public void ReportAchievementGunCollector(int regionId) => ReportRegion("collector", regionId);

    public void MoneyChangeMonitor(int gameMoney) => ReportOnce("shomethemoney", gameMoney >= Fortune);

    public void UpgradeGunMaxMonitor() => ReportOnce("gunmaster", isReached: true);

    public void LevelUpMonitor() => ReportOnce("nothingcanstopme", Game.level == VeteranLevel);

    public void BuyShotGunMonitor(int gunType) => ReportOnce("anothertoy", gunType == (int)GunType.ShotGun);

    /// <summary>The service's ids of a type, the lowest target first.</summary>
    public static List<string> GetAchievementIDList(AchievementType achiType) =>
        [
            .. Table
                .records.Where(row => row.objectiveType == (byte)achiType && row.IdGoogleAchi.Length > 1)
                .OrderBy(row => row.counter)
                .Select(row => row.IdGoogleAchi),
        ];

    private static float GetAchievementProcess(string id) => Game.gamecenterMng.GetAchievementProgress(id);

    /// <summary>What was claimed offline is made up for.</summary>
    private void CheckAndSubmitAllAchievementComplete()
    {
        if (!Game.HasInternetStatus() || !Game.isNetworkAvailable)
        {
            return;
        }

        foreach (int id in Player.listAchievedId)
        {
            if (
                Table.GetAchievement(id) is { IdGoogleAchi.Length: > 0 } row
                && GetAchievementProcess(row.IdGoogleAchi) < Unlocked
            )
            {
                SubmitGGAchievement(row.IdGoogleAchi, 0);
            }
        }
    }

    private void ReportProcess4GoogleAchievement(AchievementType achiType, int step)
    {
        if (step > 0 && GetAchievementIDList(achiType).Find(id => GetAchievementProcess(id) < Unlocked) is { } open)
        {
            SubmitGGAchievement(open, step);
        }
    }

    private void ReportRegion(string family, int regionId)
    {
        if (regionId is >= 1 and <= ReportedRegions)
        {
            SubmitGGAchievement($"{family}{regionId}", 0);
        }
    }

    private void ReportOnce(string id, bool isReached)
    {
        if (isReached && alreadyUnlockAchievement.Add(id))
        {
            SubmitGGAchievement(id, 0);
        }
    }

    private void SubmitGGAchievement(string id, int countAdd)
    {
        Game.gPGSManager.IncrementOrUnlockAchievement(id, countAdd, _ => { });
        Submitted?.Invoke(id, countAdd);
    }
}
