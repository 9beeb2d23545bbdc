using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression;

/// <summary>
/// What the platform's games service is told: how far the profile is, and never what was added. So a report may come late, or again.
/// </summary>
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

    /// <summary>What the account holds as won, or is about to.</summary>
    private readonly HashSet<string> alreadyUnlockAchievement = [];

    /// <summary>An id of the service with the steps taken in all; 0 unlocks.</summary>
    public event Action<string, int>? Submitted;

    public void ReportAchievementKillZombies(int zombiesKilledCounter) =>
        ReportProcess4GoogleAchievement(AchievementType.KillZombie, zombiesKilledCounter);

    public void ReportAchievementHeadShot(int headShotCounter) =>
        ReportProcess4GoogleAchievement(AchievementType.Headshot, headShotCounter);

    public void ReportAchievementCompleteRegion(int regionId) => ReportRegion(RegionCleared, regionId);

    public void ReportAchievementGunCollector(int regionId) => ReportRegion(RegionGuns, regionId);

    /// <summary>Who has spent it again before he signs in had it all the same.</summary>
    public void MoneyChangeMonitor(int gameMoney)
    {
        Player.hasOwnedFortune |= gameMoney >= Fortune;
        ReportOnce(Rich, Player.hasOwnedFortune);
    }

    public void UpgradeGunMaxMonitor() => ReportOnce(GunMaster, isReached: true);

    public void LevelUpMonitor() => ReportOnce(Veteran, Game.level >= VeteranLevel);

    public void BuyShotGunMonitor(int gunType) => ReportOnce(ShotgunOwner, gunType == (int)NewGunType.ShotGun);

    /// <summary>Makes up for all that the profile shows and the account doesn't: the player was signed out, or the report was lost.</summary>
    /// <param name="then">Comes after the last report.</param>
    public void CheckAndSubmitAllAchievementComplete(Action? then = null)
    {
        VSystem game = Game;
        game.gamecenterMng.LoadAchievements(held =>
        {
            if (!game.Exists())
            {
                return; // The game has restarted meanwhile.
            }

            alreadyUnlockAchievement.Clear();
            alreadyUnlockAchievement.UnionWith(held.Keys.Where(id => held[id] >= Unlocked));
            CatchUp();
            Table.records.ForEach(Report);
            Player
                .regionStoreDatas.FindAll(region => region.done)
                .ForEach(region => ReportAchievementCompleteRegion(region.region));
            Game.GunCollectorChecking(Player.FurthestRegion); // The campaign may not have been read yet.
            MoneyChangeMonitor(Game.gameMoney);
            then?.Invoke();
        });
    }

    /// <summary>Unlocks an achievement that the service kept under an id of its own. This version has none.</summary>
    public void UnlockOldRankAchievement(string id)
    {
        if (GetAchievementProcess(id) < Unlocked)
        {
            SubmitGGAchievement(id, (int)Unlocked);
        }
    }

    /// <summary>What the service's list calls one of its achievements. It knows no repeats: those are the game's own.</summary>
    public static string GetServiceName(string id) =>
        id switch
        {
            Rich => Say("A million in cash"),
            GunMaster => Say("A gun with the best of every part"),
            Veteran => string.Format(Say("Rank {0}"), VeteranLevel),
            ShotgunOwner => Pair(Say("Shotgun"), Say("Owned")),
            _ when id.StartsWith(RegionCleared, StringComparison.Ordinal) => Pair(RegionOf(id), Say("Cleared")),
            _ when id.StartsWith(RegionGuns, StringComparison.Ordinal) => Pair(RegionOf(id), Say("All guns")),
            _ when RowOf(id) is { } row => VUtil.NameOfRepeat(row, 0),
            _ => id,
        };

    /// <summary>What the game's own page says of it, or that it isn't there.</summary>
    public static string GetServiceText(string id) =>
        RowOf(id) is { } row ? QuestText.Describe(row.descId, row._counter, row.IdObjectName) : Say("Only in the player account");

    /// <summary>Nothing for those that only the service has.</summary>
    public static AchievementRecord? RowOf(string id) => Table.records.Find(row => row.IdGoogleAchi == id);

    private static string RegionOf(string id) =>
        Say(ConfigManager.instance.configRegion.GetConfigById(id[^1] - '0')?.RegionName ?? "");

    private static float GetAchievementProcess(string id) => Game.gamecenterMng.GetAchievementProgress(id);

    private void ReportProcess4GoogleAchievement(AchievementType achiType, int step)
    {
        if (step > 0 && GetCurrAchievementByType(achiType) is { } current)
        {
            Report(current);
        }
    }

    private void Report(AchievementRecord row)
    {
        if (row.IdGoogleAchi.Length == 0)
        {
            return;
        }

        var type = (AchievementType)row.objectiveType;
        bool wasClaimed =
            Player.listAchievedId.Contains(row.achievementId)
            || Player.achievementLoopCount.GetValueOrDefault(row.achievementId) > 0;
        int steps = GetCurrAchievementByType(type) == row ? Player.currAchievementData.GetValueOrDefault(type) : 0;
        if (wasClaimed || steps >= row.counter)
        {
            ReportOnce(row.IdGoogleAchi, isReached: true);
        }
        else if (steps > 0)
        {
            SubmitGGAchievement(row.IdGoogleAchi, steps);
        }
    }

    private void ReportRegion(string family, int regionId) =>
        ReportOnce($"{family}{regionId}", regionId is >= 1 and <= ReportedRegions);

    private void ReportOnce(string id, bool isReached)
    {
        if (isReached && alreadyUnlockAchievement.Add(id))
        {
            SubmitGGAchievement(id, 0);
        }
    }

    private void SubmitGGAchievement(string id, int steps)
    {
        Game.gPGSManager.IncrementOrUnlockAchievement(id, steps, isTaken =>
        {
            if (!isTaken)
            {
                alreadyUnlockAchievement.Remove(id);
            }
        });
        Submitted?.Invoke(id, steps);
    }
}
