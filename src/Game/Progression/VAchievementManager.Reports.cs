using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression;

/// <summary>What the platform's games service is told.</summary>
public sealed partial class VAchievementManager
{
    private const int ReportedRegions = 5;
    private const int Fortune = 1_000_000;
    private const int VeteranLevel = 20;
    private const float Unlocked = 100f;

    /// <summary>The service's ids; those of a region end in its number.</summary>
    private const string RegionCleared = "region",
        RegionGuns = "collector",
        Rich = "shomethemoney",
        GunMaster = "gunmaster",
        Veteran = "nothingcanstopme",
        ShotgunOwner = "anothertoy";

    /// <summary>Milestones that were reported in this run.</summary>
    private readonly HashSet<string> alreadyUnlockAchievement = [];

    /// <summary>An id of the service with the steps to add; 0 unlocks.</summary>
    public event Action<string, int>? Submitted;

    public void ReportAchievementKillZombies(int zombiesKilledCounter) =>
        ReportProcess4GoogleAchievement(AchievementType.KillZombie, zombiesKilledCounter);

    public void ReportAchievementHeadShot(int headShotCounter) =>
        ReportProcess4GoogleAchievement(AchievementType.Headshot, headShotCounter);

    public void ReportAchievementCompleteRegion(int regionId) => ReportRegion(RegionCleared, regionId);

    public void ReportAchievementGunCollector(int regionId) => ReportRegion(RegionGuns, regionId);

    public void MoneyChangeMonitor(int gameMoney) => ReportOnce(Rich, gameMoney >= Fortune);

    public void UpgradeGunMaxMonitor() => ReportOnce(GunMaster, isReached: true);

    public void LevelUpMonitor() => ReportOnce(Veteran, Game.level >= VeteranLevel);

    public void BuyShotGunMonitor(int gunType) => ReportOnce(ShotgunOwner, gunType == (int)GunType.ShotGun);

    /// <summary>Also what was reached before the player signed in, and what waits to be claimed.</summary>
    public void ReportAll()
    {
        alreadyUnlockAchievement.Clear(); // Whoever was not signed in has told nobody.
        CatchUp();
        foreach (AchievementRecord row in Table.records.Where(row => row.IdGoogleAchi.Length > 0))
        {
            float percent =
                Player.listAchievedId.Contains(row.achievementId)
                || Player.achievementLoopCount.GetValueOrDefault(row.achievementId) > 0
                    ? Unlocked
                : GetCurrAchievementByType((AchievementType)row.objectiveType) == row ? Unlocked * ProgressOf(row) / row.counter
                : 0f;
            if (percent > 0f)
            {
                Game.gamecenterMng.SubmitAchievement(percent, row.IdGoogleAchi);
            }
        }

        Player.regionStoreDatas.FindAll(region => region.done).ForEach(region => ReportAchievementCompleteRegion(region.region));
        Game.GunCollectorChecking();
        MoneyChangeMonitor(Game.gameMoney);
        LevelUpMonitor();
    }

    /// <summary>Unlocks an achievement that the service kept under an id of its own. This version has none.</summary>
    public void UnlockOldRankAchievement(string id)
    {
        if (GetAchievementProcess(id) < Unlocked)
        {
            SubmitGGAchievement(id, (int)Unlocked);
        }
    }

    /// <summary>The service's ids of a type, the lowest target first.</summary>
    public static List<string> GetAchievementIDList(AchievementType achiType) =>
        [
            .. Table
                .records.Where(row => row.objectiveType == (byte)achiType && row.IdGoogleAchi.Length > 1)
                .OrderBy(row => row.counter)
                .Select(row => row.IdGoogleAchi),
        ];

    /// <summary>What the service's list calls one of its achievements.</summary>
    public static string GetServiceName(string id) =>
        id switch
        {
            Rich => Say("A million in cash"),
            GunMaster => Say("A gun with the best of every part"),
            Veteran => string.Format(Say("Rank {0}"), VeteranLevel),
            ShotgunOwner => Say("Shotgun"),
            _ when id.StartsWith(RegionCleared, StringComparison.Ordinal) => Pair(RegionOf(id), Say("Cleared")),
            _ when id.StartsWith(RegionGuns, StringComparison.Ordinal) => Pair(RegionOf(id), Say("Guns")),
            _ when Table.records.Find(row => row.IdGoogleAchi == id) is { } row => NameOf(row),
            _ => id,
        };

    /// <summary>As on the game's own page, less the player's repeats.</summary>
    private static string NameOf(AchievementRecord row) =>
        row.loop == 0 && Table.CountAchievementByType(row.objectiveType) == 1
            ? VUtil.GetString(row.nameId)
            : $"{VUtil.GetString(row.nameId)} {row.skull}";

    private static string RegionOf(string id) =>
        Say(ConfigManager.instance.configRegion.GetConfigById(id[^1] - '0')?.RegionName ?? "");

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
