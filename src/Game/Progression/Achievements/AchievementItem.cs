/*
 * Draws one achievement as a card that either shows progress or offers a claim button. Add creates
 * the row and Build makes its widgets once; Show then fills them from a record and may be called
 * again with another one, which is how the screen reuses rows. A click hands the row itself to the
 * claim callback, which reads achieRecord from it. MoveOut slides the card away, and the next Show
 * brings it back.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Achievements;

/// <summary>The current achievement of one type: how far it is, or its gold to claim.</summary>
public sealed class AchievementItem : Component
{
    public const float Height = 76f;
    /// <summary>
    /// The number of skull icons on a card. SkullLevel refuses a higher level, so a record's skull
    /// value must not exceed it.
    /// </summary>
    public const int Grades = 3;

    private const float timeMove = 0.3f;
    private const float OutOfSight = 1000f;

    private Sprite goGui = null!,
        icon = null!;
    private Label lbName = null!,
        lbDesc = null!,
        lbProgress = null!,
        lbReward = null!;
    private SceneObject groupProcess = null!;
    private Button btnReward = null!;
    private Meter progress = null!;
    private SkullLevel skullLevel = null!;

    /// <summary>
    /// Null until the first Show, and from then on the record last shown.
    /// </summary>
    public AchievementRecord achieRecord { get; private set; } = null!;

    public static AchievementItem Add(SceneObject parent, Area place, Action<AchievementItem> claim) =>
        parent.AddGroup("AchievementItem", place).Object.Add<AchievementItem>(made => made.Build(claim));

    public void Show(AchievementRecord row)
    {
        VAchievementManager manager = VSystem.instance.achievementManager;
        // Progress beyond the goal is cut off: 130 of 100 is shown as 100 / 100 with a full meter.
        int reached = Math.Min(manager.ProgressOf(row), row.counter);
        bool isWon = manager.CanClaim(row);
        achieRecord = row;
        Object.Name = $"AchievementItem{row.achievementId}";
        // Undoes MoveOut. A reused row would otherwise stay out of sight after its claim.
        goGui.Object.LocalPosition = goGui.Object.LocalPosition with { X = 0f };
        goGui.SpriteName = isWon ? "card.selected" : "card";
        icon.SpriteName = Icons.SpriteName(row.iconName);
        lbName.Text = VUtil.GetNameAchievement(row);
        lbDesc.Text = QuestText.Describe(row.descId, row.counter, row.IdObjectName);
        lbReward.Text = $"{row.rewardGold}";
        skullLevel.Show(row.skull);
        // The button and the progress group share the same area of the card, so exactly one of
        // them is active.
        btnReward.Object.Active = isWon;
        groupProcess.Active = !isWon;
        // The cast keeps the fraction: 3 of 4 gives 0.75, where whole numbers would give 0. It
        // needs a counter above 0.
        progress.Value = (float)reached / row.counter;
        lbProgress.Text = $"{VUtil.GetStringFormatNum(reached)} / {VUtil.GetStringFormatNum(row.counter)}";
    }

    /// <summary>
    /// Moves only the plate inside the row, so the row object keeps its place in the list. The
    /// caller decides what follows the returned tween.
    /// </summary>
    public ValueTween MoveOut() => ValueTween.Move(goGui.Object, goGui.Object.LocalPosition with { X = OutOfSight }, timeMove);

    private void Build(Action<AchievementItem> claim)
    {
        goGui = Object.AddPlate("Gui", "card", Object.Room());
        SceneObject card = goGui.Object;
        // The columns must add up. From the right, state takes 126, then a gap of 8, reward 62,
        // and another 8 before the text ends at 204. On the left the badge takes 54 and the text
        // starts at 68.
        Area room = card.Room().Inset(Metrics.Gap, Metrics.Small),
            badge = room.LeftPart(54f),
            text = room.WithoutLeft(68f).WithoutRight(204f),
            reward = room.WithoutRight(134f).RightPart(62f),
            state = room.RightPart(126f);
        icon = card.AddIcon("Icon", "star", badge.TopPart(42f).Centre(42f, 42f));
        skullLevel = SkullLevel.Add(card, "skullLevel", badge.BottomPart(16f), Grades);
        lbName = card.AddLabel("lbName", "", TypeScale.Button, text.TopPart(30f));
        lbDesc = card.AddLabel("lbDesc", "", TypeScale.Body, text.BottomPart(30f), Palette.Ash);
        card.AddIcon("Gold", "gold", reward.LeftPart(28f).Centre(28f, 28f));
        lbReward = card.AddLabel("lbReward", "", TypeScale.Figure, reward.WithoutLeft(32f));
        btnReward = card.AddButton(
            "BtnReward",
            Say("CLAIM"),
            state.Centre(126f, Metrics.TouchSize),
            () => claim(this),
            ButtonKind.Primary
        );
        btnReward.Object.Add<ContinueKey>();
        groupProcess = card.AddGroup("groupProcess", state.Centre(126f, 34f)).Object;
        lbProgress = groupProcess.AddLabel(
            "Count",
            "",
            TypeScale.Caption,
            groupProcess.Room().TopPart(20f),
            Palette.Ash,
            TextAlign.Right
        );
        progress = groupProcess.AddMeter("progress", groupProcess.Room().BottomPart(8f), 0f, Palette.Sea);
    }
}
