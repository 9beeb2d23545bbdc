/*
 * Shows the season's ladder with the current tier, its progress and the claim button below. The
 * panel stores neither score nor position: UpdateCurTierInfo reads both from the season, so it has
 * to run again after they change. Init runs it and resets the list, whereas OnClaimClick claims a
 * tier and redraws without that reset.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>The season's ladder, and below it the tier that the player works towards.</summary>
public sealed class PersonalTierRankingUI : Component
{
    private const float Pitch = TierRankingItem.Height + Metrics.Hair,
        Head = 20f,
        ScoreWidth = 150f;

    private ScrollView list = null!;
    private WidgetList<TierRankingItem> listtier = null!;
    private TierRankingItem curTier = null!;
    private Meter tierProgress = null!;
    private Label curTierScore = null!;
    private Button btnClaim = null!;

    private SeasonManager season = null!;

    public static PersonalTierRankingUI Add(SceneObject page, SeasonManager season) =>
        page.Add<PersonalTierRankingUI>(panel =>
        {
            // Set before Build, which reads season.ScoreIcon for the current tier's row.
            panel.season = season;
            panel.Build();
        });

    public void Init()
    {
        UpdateCurTierInfo();
        list.Reset();
    }

    public void UpdateCurTierInfo()
    {
        PersonalTierRanking ladder = season.tierRanking;
        int score = season.Score;
        // Rows keep the order of the tiers, which are climbed from the last to the first, so the
        // top row is the final goal.
        listtier.Show(ladder.tiers, (row, tier) => row.SetInfo(tier, ladder));
        // There is no target only when the ladder has no tiers; the lower part is then left as it
        // was.
        if (ladder.Target is not { } target)
        {
            return;
        }

        curTier.SetInfo(target, ladder);
        // The meter starts at the tier before, the text at zero: with tiers at 100 and 300 and a
        // score of 150, the meter stands at 0.25 and the text reads 150/300.
        tierProgress.Value = ladder.Progress;
        curTierScore.Text = $"{VUtil.FormatNumberWithComma(score)}/{VUtil.FormatNumberWithComma(target.dna)}";
        btnClaim.IsInteractable = ladder.CanClaim;
        // Claiming moves the target on, so a target counts as claimed only when the whole ladder
        // is finished. CLAIM appears exactly when the button can be pressed.
        btnClaim.SetText(
            score < target.dna ? Say("ONGOING")
            : ladder.IsClaimed(target) ? Say("FINISH")
            : Say("CLAIM")
        );
    }

    public void OnClaimClick()
    {
        // The result is not needed: Claim checks again whether the target is reached, and the
        // redraw shows whichever state follows.
        season.tierRanking.Claim();
        UpdateCurTierInfo();
    }

    private void Build()
    {
        Area room = Object.Room(),
            foot = room.BottomPart(Metrics.TouchSize),
            progress = foot.WithoutRight(170f + Metrics.Inset),
            above = room.WithoutBottom(Metrics.TouchSize + Metrics.Small);
        string rule = Say("Reach these scores this season. Each pays once.");
        Object.AddLabel("Head", rule, TypeScale.Caption, room.TopPart(Head).Inset(Metrics.Small, 0f), Palette.Ash);
        list = Object.AddScroll("Tiers", above.WithoutTop(Head).WithoutBottom(Pitch + Metrics.Small));
        listtier = new(i =>
            TierRankingItem.Add(
                list.Content,
                $"{i + 1:000}.TierRankingItem",
                list.LocalRect.TopPart(TierRankingItem.Height).Move(0f, -i * Pitch),
                season.ScoreIcon
            )
        );
        curTier = TierRankingItem.Add(
            Object,
            "CurTier",
            above.BottomPart(Pitch).WithoutRight(room.Width - list.Width),
            season.ScoreIcon
        );
        Area line = progress.TopPart(26f);
        Object.AddLabel("Caption", Say("Score this season"), TypeScale.Caption, line.WithoutRight(ScoreWidth), Palette.Ash);
        curTierScore = Object.AddLabel("CurTierScore", "", TypeScale.Figure, line.RightPart(ScoreWidth), align: TextAlign.Right);
        tierProgress = Object.AddMeter("TierProgress", progress.WithoutTop(30f).TopPart(8f), 0f, Palette.Sea);
        btnClaim = Object.AddButton("BtnClaimTier", " ", foot.RightPart(170f), OnClaimClick);
    }
}
