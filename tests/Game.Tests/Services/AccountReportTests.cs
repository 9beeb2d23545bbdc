/*
 * Proves that achievements and scores earned over a failing or missing connection reach the
 * account later, and once only. Start builds a run on a shared folder and hooks the RemoteAccount
 * into it signed out; SignIn then connects it. DoAll earns everything while the account's Line
 * misbehaves, and returns the ids that the test afterwards compares with what the account holds.
 * The folder and the account outlive a run, which is what lets a restart be tested.
 */
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Services;
using SableFen.Screens;

namespace SableFen.Game.Tests.Services;

/// <summary>All that a player can win comes to stand in his account, once, whatever the line to it did meanwhile.</summary>
public sealed class AccountReportTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("reports").FullName;
    private readonly RemoteAccount account = new();
    private Run? run;

    private static VSystem Game => VSystem.instance;

    private static VAchievementManager Achievements => Game.achievementManager;

    public void Dispose()
    {
        // The run goes first because it works in the folder that is deleted next; it is null when
        // a test stops before Start.
        run?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(true, Line.Works, false)]
    [InlineData(true, Line.Works, true)]
    [InlineData(true, Line.LosesReports, false)]
    [InlineData(true, Line.LosesReports, true)]
    [InlineData(true, Line.LosesReplies, false)]
    [InlineData(true, Line.LosesReplies, true)]
    [InlineData(true, Line.Refuses, false)]
    [InlineData(true, Line.Refuses, true)]
    [InlineData(false, Line.Refuses, false)]
    [InlineData(false, Line.Refuses, true)]
    public void Whatever_was_done_comes_to_the_account_once(bool isSignedIn, Line line, bool restarts)
    {
        Start();
        if (isSignedIn)
        {
            SignIn();
            Assert.Empty(account.Won);
        }

        account.Line = line;
        List<string> done = DoAll();
        ScreenCase.Pass(0.5f);
        // Emptied so that the two million added after signing in climb past the same sum again,
        // which must not win the money achievement twice.
        Game.AddGameMoney(-Game.gameMoney);
        account.Line = Line.Works;
        if (restarts)
        {
            Game.SaveGame();
            Start();
        }

        SignIn();
        // A repeated sign-in, the opened list and the new money are three chances to send a report
        // again; the count below must still be one.
        SignIn();
        Game.gPGSManager.ShowAchievementsUI();
        Game.AddGameMoney(2_000_000);
        ScreenCase.Pass(0.5f);
        Assert.Equal("", string.Join(' ', done.Except(account.Won).Select(missing => $"{missing} is missing")));
        Assert.Equal("", string.Join(' ', account.Won.CountBy(won => won).Where(won => won.Value > 1)));
        Assert.Equal((RegionManager.CampaignProgress, 70), (account.Scores["campaign"], account.Scores.GetValueOrDefault("ar")));
        // Assert.Subset takes the superset first: the account may hold nothing that DoAll did not
        // name.
        Assert.Subset(done.ToHashSet(), account.Won.ToHashSet());
    }

    [Fact]
    public void The_list_opens_while_the_service_does_not_answer()
    {
        Start();
        Game.gPGSManager.ShowAchievementsUI();
        Assert.Equal(0, account.Pages);
        SignIn();
        // Signed in but with replies lost, the page must still open; the signed-out call above
        // opened none.
        account.Line = Line.LosesReplies;
        Game.gPGSManager.ShowAchievementsUI();
        Assert.Equal(1, account.Pages);
    }

    /// <summary>Everything that the service has a name for, by the ways on which the game comes to it.</summary>
    private static List<string> DoAll()
    {
        var done = new List<string>();
        foreach (AchievementRecord row in ConfigManager.instance.configAchievement.records)
        {
            Achievements.CheckProperty((AchievementType)row.objectiveType, row.counter);
            Assert.True(row.skull == 3 || Achievements.Claim(row), row.IdGoogleAchi); // The last of a chain waits to be claimed.
            done.Add(row.IdGoogleAchi);
        }

        for (int region = 1; region <= 5; region++)
        {
            foreach (int gun in ConfigManager.instance.configItem.GetAllGunIdByRegion(region))
            {
                Game.UnlockGunByEvent(gun);
            }

            Win(region);
            done.AddRange([$"region{region}", $"collector{region}"]);
        }

        Game.AddGameMoney(1_000_000);
        Game.level = 20;
        // The test later expects this value back as the "ar" score.
        Game.userData.highScoreAR = 70f;
        InfoGun best = Game.userData.guns.Values.First();
        best.FullUpgrade();
        Game.GunMasterChecking(best);
        return [.. done, "shomethemoney", "gunmaster", "nothingcanstopme", "anothertoy"];
    }

    private static void Win(int region)
    {
        // This clears whichever region is current; the number given goes only into the report.
        Game.regionManager.CheatCleanCurRegion();
        Achievements.ReportAchievementCompleteRegion(region);
    }

    private void Start()
    {
        run?.Dispose();
        account.SignOut();
        run = new Run(new RunSettings { DataFolder = folder });
        GPGSManager.Service = account;
        ScreenCase.Arrive(isBeforeMap: false);
    }

    private static void SignIn()
    {
        Game.gPGSManager.SignIn(_ => { });
        ScreenCase.Pass(0.3f);
    }
}
