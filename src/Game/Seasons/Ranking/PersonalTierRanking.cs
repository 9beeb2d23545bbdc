using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Seasons;

/// <summary>A season's ladder and the player's way up it, from the end of the list to its start.</summary>
public sealed class PersonalTierRanking(IEnumerable<TierRankingRewardRecord> records)
{
    public List<PersonalTier> tiers { get; } = [.. records.Select(PersonalTier.Of)];

    /// <summary>The tier that the player works towards; the last one stays when all are claimed.</summary>
    public PersonalTier? Target => tiers.ElementAtOrDefault(Position - 1);

    /// <summary>From 1. The profile holds 0 until the first claim of a season.</summary>
    private int Position => Player.curTierRanking < 1 ? tiers.Count : Math.Min(Player.curTierRanking, tiers.Count);

    private static UserData Player => VSystem.instance.userData;

    public bool IsClaimed(PersonalTier tier) => Player.isFinishPersonalTierRanking || tiers.IndexOf(tier) >= Position;

    public bool CanClaim(int score) => Target is { } target && !IsClaimed(target) && score >= target.dna;

    /// <summary>From the tier before to the target, 0 to 1.</summary>
    public float Progress(int score)
    {
        int floor = tiers.ElementAtOrDefault(Position)?.dna ?? 0;
        return Math.Clamp((float)(score - floor) / Math.Max(1, (Target?.dna ?? 0) - floor), 0f, 1f);
    }

    /// <summary>Pays the target if it is reached and moves on to the next.</summary>
    public bool Claim(int score)
    {
        if (!CanClaim(score))
        {
            return false;
        }

        // The position moves first, because a grant may save the game.
        PersonalTier reached = Target!;
        Player.isFinishPersonalTierRanking = Position == 1;
        Player.curTierRanking = Math.Max(1, Position - 1);
        SeasonRewards.Give(reached.rewards);
        VSystem.instance.SaveGameLocal();
        return true;
    }
}
