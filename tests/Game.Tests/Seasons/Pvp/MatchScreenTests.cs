/*
 * Opens single match and gear screens on prepared data and checks what they show and what they
 * change in medals, gold and gear. Arrive brings up the state that a catalogue case needs, and
 * Show then opens the screen, so a test can alter scores, ranks or videos between the two. Time
 * passes only through ScreenCase.Pass. A headless Run is made for each test and disposed after it.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Tests.PlayerData;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Seasons;

/// <summary>What the screens of a match and of the gear change in the profile. They open as in the screen catalogue.</summary>
public sealed class MatchScreenTests : IDisposable
{
    private readonly Run run = new(new RunSettings { Headless = true });

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    private static List<BattlePlayer> Fighters => Gameplay.instance.playersInPvp;

    private static BattlePlayer Own => Fighters.Single(one => one.IsYou);

    public void Dispose() => run.Dispose();

    /// <summary>
    /// With scores 1, 1, 2 for fighters 0, 1, 2, an exchange sort swaps 0 with 2 and leaves 2, 1,
    /// 0. A stable sort would give 2, 0, 1, so the expected names tell the two apart.
    /// </summary>
    [Fact]
    public void Equal_scores_keep_the_order_of_the_exchange_sort()
    {
        Open("PVPResultUI");
        foreach ((int i, BattlePlayer fighter) in Fighters.Index())
        {
            fighter.Score =
                i == 2 ? 2
                : i < 2 ? 1
                : 0;
        }

        Gui.pvpRespawnUI.Show();
        string[] names =
        [
            .. Gui.pvpRespawnUI.Object.GetAllBelow<PVPBattleScoreItem>().Select(row => row.Part<Label>("Name").Text),
        ];
        Assert.Equal([Fighters[2].aliasName, Fighters[1].aliasName, Fighters[0].aliasName], names[..3]);
    }

    /// <summary>
    /// Opening the result pays the reward once. The first DoubleReward adds it again only if there
    /// is a video; the second call and the one after Close must add nothing.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_reward_is_paid_once_and_doubled_by_a_video(bool hasVideo)
    {
        ScreenCase result = Arrive("PVPResultUI");
        if (hasVideo)
        {
            HeldVideos.Install();
        }

        int medals = Game.pvpMedal;
        // Has to stand before Show, because the writes to be checked happen while the result
        // opens.
        using var writes = new KeptWrites();
        result.Show();
        if (!hasVideo)
        {
            writes.AssertWhole(); // Medals, experience and the score that the server will hear of.
        }

        // Worked out after Show, which can raise level_pvp, so that the level's part is the one
        // for the rank reached.
        int reward =
            Own.Score
            + ConfigManager.instance.configPvPRankReward.GetConfigByRank(Own.rank)!.reward
            + ConfigManager.instance.configLevelPvP.GetConfigByLevel(Game.level_pvp)!.levelReward;
        Assert.Equal(medals + reward, Game.pvpMedal);
        Gui.pvpResultUI.DoubleReward();
        Gui.pvpResultUI.DoubleReward();
        Gui.pvpResultUI.Close();
        Gui.pvpResultUI.DoubleReward();
        Assert.Equal(medals + (hasVideo ? 2 * reward : reward), Game.pvpMedal);
    }

    /// <summary>
    /// The second case starts at rank 9 and stays there, so the news must be empty, not merely
    /// unchanged.
    /// </summary>
    [Theory]
    [InlineData(1, 2, "Rank up")]
    [InlineData(9, 9, "")]
    public void The_result_says_whether_the_match_raised_the_rank(int before, int after, string news)
    {
        ScreenCase result = Arrive("PVPResultUI");
        Game.level_pvp = before;
        result.Show();
        PVPBattleReward reward = Gui.pvpResultUI.Object.GetBelow<PVPBattleReward>()!;
        Assert.Equal(
            (news, $"PvP rank {after}"),
            (reward.Part<Label>("RankUp").Text, reward.Part<Label>("LevelRewardCaption").Text)
        );
    }

    /// <summary>
    /// With 9 gold nothing is spent, and the overlay stays with a message box over it; with 10 the
    /// price is taken and the overlay closes at once.
    /// </summary>
    [Theory]
    [InlineData(9, 9, true)]
    [InlineData(10, 0, false)]
    public void Coming_back_at_once_costs_ten_gold(int gold, int left, bool staysDown)
    {
        Open("PVPRespawnUI");
        // Adding the difference sets the gold to the exact amount, whatever the profile held
        // before.
        Game.AddPayMoney(gold - Game.payMoney);
        Gui.pvpRespawnUI.OnRespawnClick();
        Assert.Equal(
            (left, staysDown, staysDown),
            (Game.payMoney, PVPRespawnUI.isShow, VMessageBox.instance.isMessageBoxShowing)
        );
        // The wait ends the overlay for the one who could not pay too, and takes the message box
        // with it.
        ScreenCase.Pass(11f);
        Assert.Equal((false, false), (PVPRespawnUI.isShow, VMessageBox.instance.isMessageBoxShowing));
    }

    /// <summary>
    /// Four more kills go through the three lines a, b, c in use: b c a, then c a b, a b c and
    /// again b c a. The oldest line is therefore last, as the same object with new text.
    /// </summary>
    [Fact]
    public void The_oldest_line_of_the_feed_makes_room_when_all_are_in_use()
    {
        Open("PVPKillerLog");
        PVPKillerLogItem oldest = Gui.pvpKillerLog.Shown[0];
        Fighters[1].aliasName = "A longer name than before";
        for (int kill = 3; kill < 7; kill++)
        {
            Gui.pvpKillerLog.ShowPVPKiller(Fighters[1], Fighters[2], -1);
        }

        Assert.Equal((3, oldest), (Gui.pvpKillerLog.Shown.Count, Gui.pvpKillerLog.Shown[^1]));
        Assert.Single(Gui.pvpKillerLog.Shown.Select(line => line.Part<Label>("Name1").TextHeight).Distinct()); // None is squeezed.
        // Lines also leave by themselves, without a newer kill to push them out.
        ScreenCase.Pass(7f);
        Assert.Empty(Gui.pvpKillerLog.Shown);
    }

    /// <summary>
    /// Follows one vest through purchase, wearing and improvement, then a suit that cannot be had
    /// for medals. The steps depend on each other: each acts on the piece that the screen has
    /// selected, and purchases and improvements wait for the Yes of the message box.
    /// </summary>
    [Fact]
    public void Gear_is_bought_worn_and_improved_for_medals_and_a_locked_piece_for_gold()
    {
        const int WatchVest = 10,
            DiversSuit = 17;
        Open("GearUI-for-sale");
        GearUI screen = Gui.gearUI;
        int points = GearManager.Instance.GetTotalGearPoint();
        screen.OnBtnBuyMedal();
        VMessageBox.instance.OnBtnYes();
        Assert.Equal(340, Game.pvpMedal);
        screen.OnBtnEquip();
        screen.OnBtnUpgrade();
        VMessageBox.instance.OnBtnYes();
        // From 340 to 230, the step to level 2 takes 110 medals.
        Assert.Equal((230, 2), (Game.pvpMedal, Game.userData.gearInventory[WatchVest]));
        Assert.True(GearManager.Instance.GetTotalGearPoint() > points + 30);

        screen.OnGearClick(screen.GetGearById(DiversSuit)!);
        Assert.False(screen.Object.GetAllBelow<Button>().Single(button => button.Object.Name == "BtnBuyMedal").IsInteractable);
        Game.AddPayMoney(200);
        screen.OnBtnBuyGold();
        VMessageBox.instance.OnBtnYes();
        Assert.Equal(1, Game.userData.gearInventory[DiversSuit]);
        // Buying does not dress him: the vest keeps the slot.
        Assert.Equal(WatchVest, Game.userData.gearEquiped[(int)GearType.Shirt]);
    }

    /// <summary>
    /// Prepares a case without showing it, for tests that change something first; Open does both.
    /// </summary>
    private static ScreenCase Arrive(string name)
    {
        ScreenCase one = ScreenCatalogue.Named(name);
        one.Arrive();
        return one;
    }

    private static void Open(string name) => Arrive(name).Show();
}
