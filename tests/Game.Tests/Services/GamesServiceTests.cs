/*
 * Checks the player's account on the games service: which achievements it lists, how far along
 * each one is, and how saved games are answered. Tests usually set progress first, sign in, step a
 * little so that the reports arrive, and then read the list screen or ask the service for a
 * percentage. The main concern is agreement between the game's own achievement records and the
 * account, without counting anything twice and without losing what was reached before signing in.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Developer;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Progression.Achievements;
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
        Achievements.Counter(AchievementType.KillZombie, 55);
        // Does not come on top of the 55 already counted: the list below expects 55%, not 80%.
        Achievements.ReportAchievementKillZombies(25);
        Achievements.ReportAchievementCompleteRegion(1);
        Game.gPGSManager.ShowAchievementsUI();
        Run.StepFor(0.5f);
        // The first argument is the smaller set, so the screen may show other lines besides these.
        Assert.Superset(
            new HashSet<string> { "A million in cash", "Old Quay: Cleared", "Gravekeeper 1", "100%", "55%" },
            Texts().ToHashSet()
        );
    }

    /// <summary>Also what was reached before there was an account.</summary>
    [Fact]
    public void The_account_lists_what_the_achievements_page_shows_as_won()
    {
        // This and the next lines write progress straight into the saved data and skip the report
        // calls. The account can learn of it only by going through the data at or after sign-in.
        Game.userData.regionStoreDatas.Add(new RegionStoreData(3) { done = true });
        Game.userData.listAchievedId.Add(21);
        Game.userData.currAchievementData[AchievementType.FinishMission] = 97;
        Game.AddGameMoney(1_000_000);
        // A repeatable achievement that was finished once counts as won on the account, although
        // its next round may still be open.
        AchievementRecord again = ConfigManager.instance.configAchievement.records.Find(row => row.loop > 0)!;
        Game.userData.achievementLoopCount[again.achievementId] = 1;
        // Collected before signing in. Beside what can be claimed now, it holds what was already
        // claimed, such as achievement 21.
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
        // Lines that are won are told apart only by their colour, so inactive labels and those in
        // other colours are left out.
        string[] lines =
        [
            .. Find.All<Label>()
                .Where(name => name.Color == (Color)Palette.Signal && name.Object.ActiveInScene)
                .Select(name => name.Text),
        ];
        // Holds in one direction only: each won goal must appear on the account, but the account
        // may list more.
        Assert.Subset(lines.ToHashSet(), won.ToHashSet());
    }

    [Fact]
    public void The_account_tells_goals_apart_as_the_achievements_page_does()
    {
        // Full upgrades on several guns produce goals of the same kind that differ only in the gun
        // they name, which is the case that must be told apart below.
        foreach (int gun in (int[])[GUNID.M1911, GUNID.MP5, GUNID.P90])
        {
            Game.UnlockGunByEvent(gun);
            Game.userData.guns[gun].FullUpgrade();
        }

        ConfigManager.instance.configItem.records.ForEach(gun => Game.UnlockGunByEvent(gun.idItem));
        Game.gPGSManager.SignIn(_ => { });
        Run.StepFor(0.1f);
        Game.gPGSManager.ShowAchievementsUI();
        Run.StepFor(0.5f);
        (string, string)[] account =
        [
            .. Gui.Get<GamesServiceList>().Object.Below("Line0")!.Parent!.Children.Select(row => TextsOf(row, "Name", "Text")),
        ];
        Gui.Get<GamesServiceList>().Close();
        Gui.Get<GuiAchievementEvent>().Open();
        Run.StepFor(0.5f);
        (string, string)[] won =
        [
            .. Find.All<AchievementItem>()
                .Where(item => Achievements.CanClaim(item.achieRecord))
                .Select(item => TextsOf(item.Object, "lbName", "lbDesc")),
        ];
        // Makes sure the achievements page really offers something, since the subset check below
        // would also pass with an empty list.
        Assert.Contains(("Gunsmith", "Parts fitted to the MP5: 6"), won);
        Assert.Subset(account.ToHashSet(), won.ToHashSet());
        // Compares name and description together, so two goals may share a name as long as their
        // descriptions differ.
        Assert.Distinct(account);
        Assert.Contains(("Shotgun: Owned", "Only in the player account"), account);

        static (string, string) TextsOf(SceneObject row, string name, string text) =>
            (row.Below(name)!.Get<Label>()!.Text, row.Below(text)!.Get<Label>()!.Text);
    }

    [Fact]
    public void Kills_count_once_for_who_signs_in_during_the_battle()
    {
        Achievements.Counter(AchievementType.KillZombie, 20);
        Game.gPGSManager.SignIn(_ => { });
        Run.StepFor(0.1f);
        Game.gPGSManager.ShowAchievementsUI();
        Run.StepFor(0.1f);
        // Reports the same 20 kills the counter already holds. The account must stay at 20
        // percent; counting both ways would give 40.
        Achievements.ReportAchievementKillZombies(20);
        Assert.Equal(20f, PercentOf("kills1"));
    }

    [Fact]
    public void What_the_developers_switch_calls_achieved_does_not_reach_the_account()
    {
        Game.gPGSManager.SignIn(_ => { });
        Run.StepFor(0.1f);
        Achievements.Counter(AchievementType.KillZombie, 20);
        var panel = new SceneObject("Developer").Add<FastPlay>();
        panel.Object.Below("cbAchievement")!.Get<Toggle>()!.IsChecked = true;
        // Proves the switch works in the game itself. Without this the checks on the account would
        // pass even if the switch did nothing.
        Assert.True(Achievements.CanClaim(Achievements.GetCurrAchievementByType(AchievementType.KillZombie)!));
        Game.gPGSManager.ShowAchievementsUI();
        Run.StepFor(0.1f);
        Assert.Equal((20f, 0f), (PercentOf("kills1"), PercentOf("goal171")));
    }

    /// <summary>The submachine gun's are the gift for the first region's last fights.</summary>
    [Fact]
    public void Not_all_guns_make_a_gun_master_but_one_with_all_its_parts()
    {
        ConfigManager.instance.configItem.records.ForEach(gun => Game.UnlockGunByEvent(gun.idItem));
        Game.gPGSManager.SignIn(_ => { });
        Run.StepFor(0.1f);
        // Owning each gun completes one goal but gives no progress towards the other, which needs
        // a single gun with all its parts.
        Assert.Equal((100f, 0f), (PercentOf("anothertoy"), PercentOf("gunmaster")));

        Region region = Game.regionManager.curRegion;
        (region.storeData.curmainmisson, region.curMissionId, region.curMissionType) = (30, 30, RegionMissionType.Main);
        region.FinishCurMission();
        Assert.True(Game.userData.guns[GUNID.MP5].IsFullUpgrade());
        Assert.Equal(100f, PercentOf("gunmaster"));
    }

    /// <summary>
    /// An empty save fails at once. Asking to save b replaces the callback of a, which is never
    /// answered, so the single saved signal goes to b. The load callback answers both signals: data
    /// means success and an empty array means failure.
    /// </summary>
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

    /// <summary>
    /// The service answers through a callback, so time has to pass before the value is read. An
    /// achievement the service does not know gives 0, the same as one without progress.
    /// </summary>
    private float PercentOf(string achievement)
    {
        float percent = 0f;
        GPGSManager.Service.LoadAchievements(all => percent = all.GetValueOrDefault(achievement));
        Run.StepFor(0.1f);
        return percent;
    }
}
