/*
 * Draws a milestone rank as a row and lets the player claim it. Add creates the plate and runs
 * Build, which makes the widgets once; SetData then binds a rank and ends in UpdateBtnClaim, which
 * sets the button, check mark and meter. Whether a rank is reached comes from the current token
 * balance, and whether it is claimed from the event controller, so the row keeps neither and must
 * be updated when they change.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Milestones;

/// <summary>One rank: the tokens that reach it, what it pays, and the button that claims it.</summary>
public sealed class EventRankItem : Component
{
    public const float Height = 96f;

    private const float BadgeWidth = 74f,
        TokensWidth = 112f,
        ButtonWidth = 200f,
        RewardWidth = 112f;

    private Sprite plate = null!,
        token = null!;
    private Label rankName = null!,
        required = null!;
    private Meter progress = null!;
    private Widget claimed = null!;
    private WidgetList<RewardPicture> rewards = null!;

    /// <summary>
    /// Null until SetData has run; UpdateBtnClaim and OnClaimClick read it, so a rank must be bound
    /// before either is called.
    /// </summary>
    public ConfigLazyEvent2ItemRequiredRecord RankRecord { get; private set; } = null!;

    public IReadOnlyList<ConfigLazyEvent2RewardsRecord> RankReward { get; private set; } = [];

    public Button btnClaim { get; private set; } = null!;

    private static VSystem Game => VSystem.instance;

    private static LazyEventController Live => Game.lazyEventController;

    /// <summary>
    /// A balance equal to the requirement already counts as reached.
    /// </summary>
    private bool IsReached => Game.lazyEventTokens >= RankRecord.ItemRequired;

    /// <summary>
    /// The plate must come first: Build fetches the Sprite from the same object to swap its look
    /// later.
    /// </summary>
    public static EventRankItem Add(SceneObject parent, string name, Area place) =>
        parent.AddPlate(name, "card", place).Object.Add<EventRankItem>(made => made.Build());

    public void SetData(ConfigLazyEvent2ItemRequiredRecord rank)
    {
        RankRecord = rank;
        RankReward = Live.GetRewardRank(rank.RandId);
        rankName.Text = rank.RandName;
        // The arms are tested from the top, so ranks 4 to 6 get Signal and rank 7 upward gets
        // Bone.
        rankName.Color = rank.RandId switch
        {
            <= 3 => Palette.Danger,
            <= 6 => Palette.Signal,
            _ => Palette.Bone,
        };
        required.Text = VUtil.GetStringFormatNum(rank.ItemRequired);
        VUtil.SetIconForBattlePass(token);
        // Read once for the reward pictures. UpdateBtnClaim does not touch them, so after a claim
        // only another SetData call shows them as claimed.
        bool isOpen = !Live.IsClaimRewardRank(rank.RandId);
        rewards.Show(RankReward, (picture, reward) =>
            picture.Show(LazyEventController.Named(new EventReward(reward.RewardId, reward.Number)), isOpen)
        );
        UpdateBtnClaim();
    }

    /// <summary>
    /// Needs a bound rank, and can be called alone when only the tokens or the claim have changed.
    /// </summary>
    public void UpdateBtnClaim()
    {
        bool isClaimed = Live.IsClaimRewardRank(RankRecord.RandId);
        btnClaim.Object.Active = !isClaimed;
        claimed.Object.Active = isClaimed;
        btnClaim.SetKind(IsReached ? ButtonKind.Primary : ButtonKind.Second);
        // The key follows IsReached alone; for a claimed rank the button's object is already
        // inactive.
        btnClaim.Object.GetOrAdd<ContinueKey>().On = IsReached;
        btnClaim.SetText(IsReached ? Say("CLAIM") : Say("Get tokens"));
        plate.SpriteName = IsReached && !isClaimed ? "card.selected" : "card";
        // The cast keeps the division from dropping its fraction: 30 of 120 tokens gives 0.25,
        // while 150 of 120 is capped at 1. A requirement of zero or less shows a full bar and
        // avoids dividing by zero.
        progress.Value = RankRecord.ItemRequired > 0 ? MathF.Min(1f, (float)Game.lazyEventTokens / RankRecord.ItemRequired) : 1f;
    }

    /// <summary>Tokens that are missing are for sale at the bank.</summary>
    public void OnClaimClick()
    {
        if (!IsReached)
        {
            StPatrickEvent.GotoStoreForToken();
        }
        else if (Live.ClaimRank(RankRecord.RandId))
        {
            GuiManager.instance.stpatrickEvent.Claimed();
        }
    }

    private void Build()
    {
        plate = Object.Get<Sprite>()!;
        // The row for rewards is what remains between the badge and tokens on the left and the
        // button on the right, so widening any of those narrows it.
        Area room = Object.Room().Inset(Metrics.Gap, Metrics.Small),
            badge = room.LeftPart(BadgeWidth),
            tokens = room.WithoutLeft(BadgeWidth + Metrics.Gap).LeftPart(TokensWidth),
            foot = room.RightPart(ButtonWidth),
            row = room.WithoutLeft(BadgeWidth + TokensWidth + 2f * Metrics.Gap).WithoutRight(ButtonWidth + Metrics.Gap);
        Object.AddPlate("Badge", "well", badge);
        rankName = Object.AddLabel("RankName", "", TypeScale.Headline, badge, align: TextAlign.Centre);
        Area figure = tokens.Centre(tokens.Width, 44f);
        token = Object.AddSprite("Token", "", figure.TopPart(32f).LeftPart(32f).Centre(30f, 30f));
        required = Object.AddLabel("Required", "", TypeScale.Figure, figure.TopPart(32f).WithoutLeft(38f));
        progress = Object.AddMeter("Progress", figure.BottomPart(7f), 0f, Palette.Signal);
        // Builds the picture for a given index: index 2 sits two reward widths and two hairline
        // gaps right of the first.
        rewards = new(index =>
        {
            RewardPicture picture = RewardPicture.Add(
                Object,
                $"Reward{index}",
                row.LeftPart(RewardWidth).Move(index * (RewardWidth + Metrics.Hair), 0f),
                TypeScale.Strong
            );
            picture.Object.Add<Button>().Clicked += picture.OnItemClick;
            return picture;
        });
        btnClaim = Object.AddButton("BtnClaim", " ", foot.Centre(foot.Width, 52f), OnClaimClick);
        // Shares the button's area; UpdateBtnClaim keeps exactly one of the two active, so they do
        // not overlap on screen.
        claimed = Object.AddGroup("Claimed", foot);
        claimed.Object.AddSymbol("Check", "check", claimed.LocalRect.TopPart(44f).Centre(26f, 26f), Palette.Sea);
        claimed.Object.AddLabel(
            "Label",
            Say("CLAIMED"),
            TypeScale.Strong,
            claimed.LocalRect.BottomPart(32f),
            Palette.Sea,
            TextAlign.Centre
        );
    }
}
