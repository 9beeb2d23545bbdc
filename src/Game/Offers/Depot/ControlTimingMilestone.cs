/*
 * Draws one spin-count reward as a card that can be pressed only while the reward may be claimed.
 * Add makes the card and has Build fill it with empty labels and sprites; Show must then be called
 * with a table record and a status to give them content. A press only passes the card's index to
 * the caller's action, so the payment and the next call to Show are the caller's work.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>A reward for so many spins, at its height beside the bar. It is pressed when it has been reached.</summary>
public sealed class ControlTimingMilestone : Component
{
    public const float Height = 62f;

    private Button card = null!;
    private Label _numSpinLabel = null!;
    private Sprite _milestoneEffect = null!,
        _rewardIcon = null!,
        _bgClaimed = null!;
    private Label _rewardLabel = null!;

    /// <summary>
    /// The press reports the index from zero, while the object's name counts from one: index 0 is
    /// Milestone1.
    /// </summary>
    internal static ControlTimingMilestone Add(SceneObject parent, int index, Area place, Action<int> claim) =>
        parent
            .AddCard($"Milestone{index + 1}", place, () => claim(index))
            .Object.Add<ControlTimingMilestone>(made => made.Build());

    public void Show(ConfigTGBonusRuleData record, TimingMilestoneStatus status)
    {
        // A claimed milestone counts as reached too, so its icon keeps full strength; only Disable
        // fades it. The glow, the chosen style and the press belong to CanClaim alone.
        bool isReached = status != TimingMilestoneStatus.Disable,
            canClaim = status == TimingMilestoneStatus.CanClaim;
        _numSpinLabel.Text = canClaim ? Say("Claim") : $"{record.numSpin} {Say("Spins")}";
        _numSpinLabel.Color = canClaim ? Palette.Signal : Palette.Ash;
        _rewardIcon.SpriteName = record.icon;
        _rewardIcon.Alpha = isReached ? 1f : 0.55f;
        _rewardLabel.Text = VUtil.GetStringFormatNum(record.rewardvalue);
        _rewardLabel.Color = status == TimingMilestoneStatus.Disable ? Palette.Ash : Palette.Bone;
        _bgClaimed.Object.Active = status == TimingMilestoneStatus.Claimed;
        _milestoneEffect.Object.Active = canClaim;
        card.IsInteractable = canClaim;
        card.Style = canClaim ? Kit.CardChosen : Kit.Card;
    }

    private void Build()
    {
        // AddCard has already put the button on this object, so it is looked up here rather than
        // made.
        card = Object.Get<Button>()!;
        card.Sound = "Confirm";
        Area room = Object.Room();
        _milestoneEffect = Object.AddLight("Glow", "light", room.Centre(room.Width * 1.3f, Height * 2.2f), Palette.Signal, 0.4f);
        Area inside = room.Inset(Metrics.Small, Metrics.Hair);
        _rewardIcon = Object.AddSprite("Icon", "", inside.LeftPart(40f).Centre(38f, 38f));
        Area text = inside.WithoutLeft(46f);
        _rewardLabel = Object.AddLabel("Reward", "", TypeScale.Figure, text.TopPart(30f));
        _numSpinLabel = Object.AddLabel("Spins", "", TypeScale.Caption, text.BottomPart(22f));
        _bgClaimed = Object.AddSymbol("Claimed", "check", inside.RightPart(22f).Centre(22f, 22f), Palette.Sea);
    }
}
