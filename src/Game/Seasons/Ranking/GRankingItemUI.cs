/*
 * Draws one leaderboard row, which can stand for a player, for a prize place that nobody holds, or
 * for a bracket of ranks. Build creates the sprites and labels once, and SetData sets them anew
 * for each line, blanking what the line lacks, so a row can be reused. ShowFromAtlas reports
 * whether a picture could be shown, and SetData uses that to choose between a medal and a written
 * rank.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Seasons;

/// <summary>A line of the leaderboard: a player, or a bracket of ranks, with what the season's end would pay.</summary>
public sealed class GRankingItemUI : Component
{
    public const float Height = 36f;

    private static readonly string[] MedalImageNames = ["medal_gold", "medal_silver", "medal_bronze"];

    private Sprite plate = null!,
        Flag = null!,
        RankIcon = null!,
        ScoreIcon = null!;
    private Label RankText = null!,
        bracketText = null!,
        PlayerName = null!,
        ScoreNum = null!;
    private RewardStrip rewards = null!;

    public static GRankingItemUI Add(SceneObject parent, string name, Area place, string scoreIcon) =>
        parent.AddPlate(name, "well", place).Object.Add<GRankingItemUI>(row => row.Build(scoreIcon));

    /// <param name="rankingData">Nothing for a bracket's line, and for a place that nobody holds.</param>
    /// <param name="hideScore">Unless it is the player's own.</param>
    public void SetData(
        GRankingData? userRankingData,
        GRankingData? rankingData,
        ConfigGlobalRankingRewardRecord? rankingRecord,
        bool hideScore
    )
    {
        // Records compare by value. The own entry is made without a loadout, so the row's loadout
        // is blanked first; name, country, rank and score must then all match.
        bool isOwn = rankingData != null && rankingData with { pvpData = "" } == userRankingData,
            hasScore = rankingData != null && (isOwn || !hideScore);
        // A player's rank wins over the prize's single place; a bracket has neither and gives 0.
        long rank = rankingData?.Rank ?? rankingRecord?.SingleRank ?? 0;
        plate.SpriteName = isOwn ? "card.selected" : "well";
        // Rank 2 takes index 1, "medal_silver". If the atlas or the sprite is missing, hasMedal is
        // false and the text below shows "#2" instead.
        bool hasMedal = ShowFromAtlas(RankIcon, rank is >= 1 and <= 3 ? MedalImageNames[rank - 1] : "");
        ShowFromAtlas(Flag, rankingData?.CountryCode ?? "");
        RankText.Text =
            hasMedal ? ""
            : rank > 0 ? $"#{rank}"
            : rankingData == null ? ""
            : "-";
        // Only a line with neither player nor single place writes here. The own row shows "-" this
        // way before the server has sent a score.
        bracketText.Text = rankingData == null && rank < 1 ? rankingRecord?.RankToDisplay ?? "-" : "";
        PlayerName.Text = rankingData?.PlayerName ?? "";
        PlayerName.Color = isOwn ? Palette.Bone : Palette.Ash;
        ScoreIcon.Object.Active = hasScore;
        ScoreNum.Text = hasScore ? VUtil.GetStringFormatNum(rankingData!.Point) : "";
        rewards.Show(SeasonRewards.Of(rankingRecord));
    }

    /// <summary>Medals and flags come with a download, and not every country has a flag.</summary>
    internal static bool ShowFromAtlas(Sprite sprite, string name)
    {
        sprite.Object.Active = name != "" && BundleUtil.worldOpsAtlas is { } atlas && Atlases.Find(atlas, name) != null;
        if (sprite.Object.Active)
        {
            sprite.Show(BundleUtil.worldOpsAtlas!, name);
        }

        return sprite.Object.Active;
    }

    private void Build(string scoreIcon)
    {
        // Add puts this component on the plate's own object, so the plate's sprite is already
        // there.
        plate = Object.Get<Sprite>()!;
        Area room = Object.Room().Inset(Metrics.Small, 0f),
            player = room.WithoutLeft(80f).WithoutRight(RewardStrip.Width + Metrics.Hair);
        RankIcon = Object.AddSprite("Medal", "", room.LeftPart(50f).Centre(30f, 30f));
        RankText = Object.AddLabel("Rank", "", TypeScale.Strong, room.LeftPart(50f), align: TextAlign.Centre);
        bracketText = Object.AddLabel(
            "Bracket",
            "",
            TypeScale.Strong,
            room.WithoutLeft(Metrics.Gap).LeftPart(160f),
            Palette.Signal
        );
        Flag = Object.AddSprite("Flag", "", room.WithoutLeft(52f).LeftPart(24f).Centre(21f, 14f));
        PlayerName = Object.AddLabel("PlayerName", "", TypeScale.Strong, player.WithoutRight(76f));
        // Names are chosen by players, so one that contains tags is shown as typed instead of
        // being formatted.
        PlayerName.HasMarkup = false;
        ScoreIcon = Object.AddIcon("ScoreIcon", scoreIcon, player.RightPart(74f).LeftPart(18f).Centre(16f, 16f));
        ScoreNum = Object.AddLabel("Score", "", TypeScale.Strong, player.RightPart(54f));
        rewards = new RewardStrip(Object, room);
    }
}
