/*
 * Shows one tier of the personal ladder on a plate. Add creates the plate and has Build make its
 * widgets; SetInfo then writes a tier into them and can be called again for another.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Seasons;

/// <summary>A line of the ladder: the tier, its score and its rewards.</summary>
public sealed class TierRankingItem : Component
{
    public const float Height = 36f;

    /// <summary>
    /// Empty until Build has run, which Add sees to.
    /// </summary>
    private Label lbTier = null!,
        lbDNA = null!;
    private Sprite claimed = null!;
    private RewardStrip rewards = null!;

    public static TierRankingItem Add(SceneObject parent, string name, Area place, string scoreIcon) =>
        parent.AddPlate(name, "well", place).Object.Add<TierRankingItem>(row => row.Build(scoreIcon));

    public void SetInfo(PersonalTier tier, PersonalTierRanking ladder)
    {
        lbTier.Text = $"#{tier.tier}";
        lbDNA.Text = VUtil.GetStringFormatNum(tier.dna);
        claimed.Object.Active = ladder.IsClaimed(tier);
        // The other rows are set back to "well", or a row would stay marked once the target moves
        // on.
        Object.Get<Sprite>()!.SpriteName = ladder.Target == tier ? "card.selected" : "well";
        rewards.Show(tier.rewards);
    }

    private void Build(string scoreIcon)
    {
        // From the left: tier to 50, icon 64 to 84, score 90 to 170, check 176 to 196. The rewards
        // come from the right edge of the same room, 228 wide when there are three.
        Area room = Object.Room().Inset(Metrics.Small, 0f);
        lbTier = Object.AddLabel("Tier", "", TypeScale.Figure, room.LeftPart(50f), align: TextAlign.Centre);
        Object.AddIcon("ScoreIcon", scoreIcon, room.WithoutLeft(64f).LeftPart(20f).Centre(18f, 18f));
        lbDNA = Object.AddLabel("Score", "", TypeScale.Strong, room.WithoutLeft(90f).LeftPart(80f));
        claimed = Object.AddSymbol("Claimed", "check", room.WithoutLeft(176f).LeftPart(20f).Centre(16f, 16f), Palette.Sea);
        rewards = new RewardStrip(Object, room);
    }
}
