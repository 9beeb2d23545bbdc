using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Seasons;

/// <summary>A season's ladder and the player's way up it, from the end of the list to its start.</summary>
public sealed class PersonalTierRanking(IEnumerable<TierRankingRewardRecord> records, SeasonManager season)
{
    public List<PersonalTier> tiers { get; } = [.. records.Select(PersonalTier.Of)];

    /// <summary>The tier that the player works towards; the last one stays when all are claimed.</summary>
    public PersonalTier? Target => tiers.ElementAtOrDefault(Position - 1);

    /// <summary>The score has reached the target.</summary>
    public bool CanClaim => Target is { } target && !IsClaimed(target) && season.Score >= target.dna;

    /// <summary>From the tier before to the target, 0 to 1.</summary>
    public float Progress
    {
        get
        {
            int floor = tiers.ElementAtOrDefault(Position)?.dna ?? 0;
            return Math.Clamp((float)(season.Score - floor) / Math.Max(1, (Target?.dna ?? 0) - floor), 0f, 1f);
        }
    }

    /// <summary>From 1. The profile holds 0 until the first claim of a season.</summary>
    private int Position => season.TierPosition < 1 ? tiers.Count : Math.Min(season.TierPosition, tiers.Count);

    public bool IsClaimed(PersonalTier tier) => season.IsLadderFinished || tiers.IndexOf(tier) >= Position;

    /// <summary>Pays the target if it is reached and moves on to the next.</summary>
    public bool Claim()
    {
        if (!CanClaim)
        {
            return false;
        }

        // The position moves first, because a grant may save the game.
        PersonalTier reached = Target!;
        season.IsLadderFinished = Position == 1;
        season.TierPosition = Math.Max(1, Position - 1);
        SeasonRewards.Give(reached.rewards);
        VSystem.instance.SaveGameLocal();
        return true;
    }
}
