/*
 * Shows the current achievements as a scrolling list and sums up the claimed skulls in a medal
 * panel. Build lays out both parts, Refresh fills the rows from the achievement manager, and
 * RefreshSkull updates the counter, meter and medal. A claim goes through OnBtnRewardClick, which
 * slides the row out and lets Refresh run when the slide ends. Until then the slide field doubles
 * as a lock against further claims. Leaving by the top bar or by OnBack saves the game first.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Achievements;

/// <summary>The achievements, one row a type, beside a medal that grows with the skulls claimed.</summary>
[Template("Prefab/UI/Achievement")]
public sealed class GuiAchievementEvent : GameScreen
{
    private const int TextNoChallenges = 5632;
    private const float SideWidth = 210f;

    private WidgetList<AchievementItem> rows = null!;
    private ScrollView draggablePanel = null!;
    private Sprite spMedal = null!;
    private Label completedCounter = null!;
    private Meter medalProgress = null!;

    /// <summary>The claimed row on its way out. The list stands still meanwhile.</summary>
    private ValueTween? slide;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_ACHIEVEMENT;

    private static VSystem Game => VSystem.instance;

    /// <summary>From 1, and one more for each fifth of all skulls.</summary>
    public static int MedalGrade(int claimed, int total) =>
        total / (MedalSprites.Grades - 1) is > 0 and var step ? Math.Min(claimed / step + 1, MedalSprites.Grades) : 1;

    /// <summary>
    /// Adds up the skulls of every claimed id. An id that the config no longer knows counts as 0
    /// instead of failing.
    /// </summary>
    private static int ClaimedSkulls =>
        Game.userData.listAchievedId.Sum(id => ConfigManager.instance.configAchievement.GetAchievement(id)?.skull ?? 0);

    /// <summary>The social network is dormant, so no button leads here.</summary>
    public static void FeedScore() => Game.facebookEventManager.FeedScoreAchievement(ClaimedSkulls, true);

    public void OnBtnExitClick()
    {
        Game.SaveGame();
        Close();
    }

    public void OnChallengeFriend() => VSystem.Tell(VUtil.GetString(TextNoChallenges));

    public override void Refresh()
    {
        // A refresh that arrives while a row is sliding ends that slide. Clearing the field then
        // allows claims again.
        slide?.Kill();
        slide = null;
        // Lifts the ban on dragging that OnBtnRewardClick sets; without this the list would stay
        // fixed after the first claim.
        draggablePanel.CanDrag = true;
        rows.Show(Game.achievementManager.ListCurrent(), (row, record) => row.Show(record));
        // Comes after the rows are shown, since their number may have changed.
        draggablePanel.Measure();
        RefreshSkull();
    }

    protected override void Build()
    {
        TopBar.Add(Object, Say("Achievements"), back: OnBtnExitClick);
        Area room = Object.Room().WithoutTop(TopBar.Height).Inset(Metrics.Inset);
        draggablePanel = Object.AddScroll("List", room.WithoutLeft(SideWidth + Metrics.Gap));
        SceneObject content = draggablePanel.Content;
        // Makes the row for an index on demand. Row 0 lies at the top, and each further one is a
        // card's height plus a small gap lower, hence the negative offset.
        rows = new(index =>
        {
            Area first = content.Room().WithoutRight(Metrics.Gap).TopPart(AchievementItem.Height);
            return AchievementItem.Add(
                content,
                first.Move(0f, -index * (AchievementItem.Height + Metrics.Small)),
                OnBtnRewardClick
            );
        });
        AddMedal(Object.AddPlate("infoPanel", "panel", room.LeftPart(SideWidth)).Object);
    }

    protected override void Opening() => draggablePanel.Offset = 0f;

    protected override void OnBack() => OnBtnExitClick();

    private void AddMedal(SceneObject panel)
    {
        Area room = panel.Room().Inset(Metrics.Inset),
            medal = room.WithoutTop(14f).TopPart(150f);
        panel.AddLight("Glow", "light", medal.Centre(200f, 200f), Palette.Signal, 0.3f);
        // The first grade, like the empty texts and meters, only stands until RefreshSkull runs.
        spMedal = panel.AddSprite("spMedal", MedalSprites.SpriteName(1), medal.Centre(150f, 150f));
        Area count = room.WithoutTop(184f).TopPart(36f);
        panel.AddIcon("Skull", "skull", count.LeftPart(36f));
        completedCounter = panel.AddLabel(
            "completedCounter",
            "",
            TypeScale.Heading,
            count.WithoutLeft(44f),
            align: TextAlign.Right
        );
        medalProgress = panel.AddMeter("Progress", room.WithoutTop(228f).TopPart(8f), 0f, Palette.Signal);
        panel.AddLabel("Caption", Say("CLAIMED"), TypeScale.Caption, room.WithoutTop(246f).TopPart(18f), Palette.Ash);
        panel.AddText(
            "Anew",
            Say("Claim soon: the next goal usually starts from zero."),
            room.WithoutTop(276f).TopPart(80f),
            Palette.Ash
        );
        // The height is exactly two touch sizes and one gap, so each of the two rows gets a full
        // touch size.
        Area[] buttons = room.BottomPart(2f * Metrics.TouchSize + Metrics.Small).Rows(2, Metrics.Small);
        panel.AddButton("bttAchievement", Say("Player account"), buttons[0], Game.OpenAchievement);
        panel.AddButton("bttLeaderboard", Say("Leaderboard"), buttons[1], () =>
            Game.OpenWithGamesService(Game.gPGSManager.ShowAllLeaderboardUI)
        );
    }

    private void OnBtnRewardClick(AchievementItem row)
    {
        // Kept in a local because Refresh may give this row another record, while the code below
        // still needs the claimed one.
        AchievementRecord record = row.achieRecord;
        // The order matters: while a slide runs, Claim is not even called, so a second click pays
        // nothing.
        if (slide != null || !Game.achievementManager.Claim(record))
        {
            return;
        }

        draggablePanel.CanDrag = false;
        // The list is rebuilt only once the card has left, so the player sees which one was
        // claimed.
        slide = row.MoveOut().Then(Refresh);
        slide.Owner = this;
        // Updates the medal at once, without waiting for the slide to end.
        RefreshSkull();
        Game.adsController.ShowInterstitialAds(INTERSTITIAL_SEGMENT.CLAIM_ACHIEVEMENT);
        if (record.isFeedFB)
        {
            GuiManager.instance.Show(GuiManager.instance.guiSkipQuest, record.achievementId, true);
        }
    }

    private void RefreshSkull()
    {
        ConfigAchievement table = ConfigManager.instance.configAchievement;
        int claimed = ClaimedSkulls,
            total = table.records.Sum(row => row.skull);
        completedCounter.Text = $"{claimed} / {total}";
        // With no skulls in the table the meter stays at 0 and nothing is divided by zero.
        medalProgress.Value = total > 0 ? (float)claimed / total : 0f;
        // The step between grades is rounded down. With a fifth per step, 53 skulls make a step of
        // 10, so 25 claimed give grade 25 / 10 + 1 = 3.
        spMedal.SpriteName = MedalSprites.SpriteName(MedalGrade(claimed, total));
    }
}
