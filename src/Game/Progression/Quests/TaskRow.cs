/*
 * Presents one daily or event quest as a row of a task list. TaskLine carries what to show and
 * works out whether it can be claimed; TaskRow draws it. TaskList makes rows through Add and hands
 * them lines through Show again on each refresh, so Show has to set every state anew. The row
 * keeps the line shown last, and its buttons act on that one.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Quests;

/// <summary>What a row of a task list shows.</summary>
/// <param name="Go">None when the task has no shortcut.</param>
/// <param name="IsSpecial">Its reward is for owners of the battle pass.</param>
public sealed record TaskLine(
    string Text,
    int Reached,
    int Target,
    bool IsClaimed,
    string Icon,
    string Reward,
    Action Claim,
    Action? Go = null,
    bool IsSpecial = false
)
{
    /// <summary>
    /// A target of 0 counts as finished, which agrees with the full bar that Show draws for it.
    /// </summary>
    public bool IsFinished => Reached >= Target;

    /// <summary>
    /// Read from the user data each time, so a pass bought meanwhile counts at the next look.
    /// </summary>
    public bool NeedsPass => IsSpecial && !IsClaimed && !VSystem.instance.userData.isLazyEventPaidUser;

    /// <summary>
    /// TaskList puts the lines for which this is true first.
    /// </summary>
    public bool CanBeClaimed => IsFinished && !IsClaimed && !NeedsPass;
}

/// <summary>A daily or event quest: its progress and reward, and the button that goes there or claims it.</summary>
public sealed class TaskRow : Component
{
    public const float Height = 64f;

    private const float ButtonWidth = 144f;

    private TaskLine line = null!;
    private Label lbDesc = null!,
        lbProcess = null!,
        lbRewardNumber = null!;
    private Sprite token = null!;
    private Fill goBGSpecial = null!;
    private Meter progress = null!;
    private Button btnClaim = null!,
        btnGo = null!;

    private Area Room => Object.Room().Inset(Metrics.Inset, 10f);

    /// <summary>
    /// Leaves room on the right for the button and the reward: 6 + 106 for the reward, and a gap of
    /// 14.
    /// </summary>
    private Area Text => Room.WithoutRight(ButtonWidth + 126f);

    public static TaskRow Add(SceneObject parent, string name, Area place) =>
        parent.AddPlate(name, "card", place).Object.Add<TaskRow>(made => made.Build());

    public void Show(TaskLine shown)
    {
        line = shown;
        (bool isFinished, bool needsPass) = (line.IsFinished, line.NeedsPass);
        // A finished quest that still needs the pass keeps the plain card, since it cannot be
        // claimed yet.
        Object.Get<Sprite>()!.SpriteName =
            line.IsClaimed ? "card.locked"
            : isFinished && !needsPass ? "card.selected"
            : "card";
        goBGSpecial.Object.Active = line.IsSpecial;
        lbDesc.Text = line.Text;
        lbProcess.Text = $"{line.Reached}/{line.Target}";
        // Without a target the bar is full, which also avoids dividing by zero.
        progress.Value = line.Target > 0 ? (float)line.Reached / line.Target : 1f;
        token.Object.Active = line.Reward != "";
        token.SpriteName = Icons.SpriteName(line.Icon);
        lbRewardNumber.Text = line.Reward;
        // Go and claim share one place; the first needs an unfinished quest, the second a finished
        // one, so they never overlap.
        btnGo.Object.Active = !isFinished && line.Go != null;
        btnClaim.Object.Active = isFinished;
        // Stays usable when the pass is missing, because a click then opens the offer of the pass.
        btnClaim.IsInteractable = !line.IsClaimed;
        // Has to follow the lines that switch btnGo, whose state it reads.
        Arrange(hasButton: btnGo.Object.Active || isFinished);
        btnClaim.SetKind(needsPass ? ButtonKind.Second : ButtonKind.Primary);
        btnClaim.Object.GetOrAdd<ContinueKey>().On = !needsPass;
        btnClaim.SetText(
            needsPass ? Say("GET THE PASS")
            : line.IsClaimed ? Say("CLAIMED")
            : Say("CLAIM")
        );
    }

    private void Build()
    {
        Area reward = Room.WithoutRight(ButtonWidth + 6f).RightPart(106f);
        goBGSpecial = Object.AddFill("goBGSpecial", Object.Room().LeftPart(5f), Palette.Signal);
        lbDesc = Object.AddLabel("lbDesc", "", TypeScale.Strong, Text.TopPart(24f));
        progress = Object.AddMeter("progress", Text.BottomPart(13f).TopPart(8f), 0f, Palette.Sea);
        lbProcess = Object.AddLabel("lbProcess", "", TypeScale.Figure, Text, Palette.Ash, TextAlign.Right);
        token = Object.AddIcon("token", "gold", reward.LeftPart(30f).Centre(30f, 30f));
        lbRewardNumber = Object.AddLabel("lbRewardNumber", "", TypeScale.Figure, reward.WithoutLeft(34f));
        // The line is read at the click, not when the button is built, so a row that is reused
        // follows its current task.
        btnGo = Object.AddButton("btnGo", Say("Go"), Room.RightPart(ButtonWidth), () => line.Go?.Invoke());
        btnClaim = Object.AddButton("btnClaim", " ", Room.RightPart(ButtonWidth), Claim, ButtonKind.Primary);
    }

    /// <summary>Without a button the count takes its place, and the bar that of the count.</summary>
    private void Arrange(bool hasButton)
    {
        // Beside a button the bar gives up 84 for the count, which is 80 wide; without one it
        // takes the full width.
        progress.Rect = Text.WithoutRight(hasButton ? 84f : 0f).BottomPart(13f).TopPart(8f);
        lbProcess.Rect = hasButton ? Text.RightPart(80f).BottomPart(18f) : Room.RightPart(ButtonWidth);
        lbProcess.Style = hasButton ? TypeScale.Caption : TypeScale.Figure;
    }

    /// <summary>Who lacks the pass that it takes is offered that.</summary>
    private void Claim()
    {
        // Checked again at the click, so a pass bought since the row was drawn leads straight to
        // the claim.
        if (line.NeedsPass)
        {
            GuiManager.instance.battlePassEvent.ShowPopupUpgradeBattlePass();
        }
        else
        {
            line.Claim();
        }
    }
}
