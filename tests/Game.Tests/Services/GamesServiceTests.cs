using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Services;
using SableFen.Game.Tests.Ui;

namespace SableFen.Game.Tests.Services;

public sealed class GamesServiceTests : MapFixture
{
    private static VAchievementManager Achievements => Game.achievementManager;

    [Fact]
    public void The_list_names_what_was_won_and_how_far_the_rest_is()
    {
        Game.gPGSManager.SignIn(_ => { });
        Run.StepFor(0.1f);
        Game.AddGameMoney(1_000_000);
        Achievements.ReportAchievementKillZombies(30);
        Achievements.ReportAchievementKillZombies(25);
        Achievements.ReportAchievementCompleteRegion(1);
        Game.gPGSManager.ShowAchievementsUI();
        Run.StepFor(0.5f);
        Assert.Superset(
            new HashSet<string> { "A million in cash", "Old Quay: Cleared", "Gravekeeper 1", "100%", "55%" },
            Texts().ToHashSet()
        );
    }

    /// <summary>Also what was reached before there was an account.</summary>
    [Fact]
    public void The_account_lists_what_the_achievements_page_shows_as_won()
    {
        Game.userData.regionStoreDatas.Add(new RegionStoreData(3) { done = true });
        Game.userData.listAchievedId.Add(21);
        Game.userData.currAchievementData[AchievementType.FinishMission] = 97;
        Game.AddGameMoney(1_000_000);
        AchievementRecord again = ConfigManager.instance.configAchievement.records.Find(row => row.loop > 0)!;
        Game.userData.achievementLoopCount[again.achievementId] = 1;
        string[] won =
        [
            .. Achievements.ListCurrent().Where(Achievements.CanClaim).Select(VUtil.GetNameAchievement),
            VUtil.GetNameAchievement(ConfigManager.instance.configAchievement.GetAchievement(21)!),
            "The Fen: Cleared",
            "A million in cash",
            VAchievementManager.GetServiceName(again.IdGoogleAchi),
        ];
        Assert.True(won.Length > 2);
        Game.gPGSManager.SignIn(_ => { });
        Run.StepFor(0.1f);
        Game.gPGSManager.ShowAchievementsUI();
        Run.StepFor(0.5f);
        string[] lines =
        [
            .. Find.All<Label>()
                .Where(name => name.Color == (Color)Palette.Signal && name.Object.ActiveInScene)
                .Select(name => name.Text),
        ];
        Assert.Subset(lines.ToHashSet(), won.ToHashSet());
    }

    /// <summary>The shares of 500 kills are no whole percents.</summary>
    [Fact]
    public void The_last_of_many_steps_wins_the_achievement()
    {
        var service = new LocalGamesService();
        foreach (int kills in (int[])[71, 71, 71, 71, 71, 71, 71, 3])
        {
            service.AddSteps("kills2", kills, _ => { });
        }

        float percent = 0f;
        service.LoadAchievements(all => percent = all["kills2"]);
        Run.StepFor(0.1f);
        Assert.Equal(100f, percent);
    }

    [Fact]
    public void Saved_games_answer_only_the_last_who_asked()
    {
        GPGSManager service = Game.gPGSManager;
        List<string> heard = [];
        service.SaveToCloud("", result => heard.Add($"nothing: {result}"));
        service.SaveToCloud("a", result => heard.Add($"a: {result}"));
        service.SaveToCloud("b", result => heard.Add($"b: {result}"));
        service.LoadFromCloud((result, data) => heard.Add($"{data}: {result}"));
        service.OnStateSaved(success: true, slot: 0);
        service.OnStateLoaded(success: true, slot: 0, "copy"u8.ToArray());
        service.OnStateLoaded(success: true, slot: 0, []);
        Assert.Equal(["nothing: FAILED", "b: SUCCESS", "copy: SUCCESS", ": FAILED"], heard);
    }
}
