using SableFen.Game.Battle.Flow;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>The people for whom the numbers of the game are made. The average one plays now and then, and aims at every fifth head.</summary>
internal static class Hands
{
    public static readonly AimProfile Weak = new(Heads: 0.10f, AimError: 0.024f, Reaction: 0.75f, Click: 0.30f, TurnSpeed: 1.6f),
        Average = new(Heads: 0.27f, AimError: 0.0165f, Reaction: 0.50f, Click: 0.23f, TurnSpeed: 2.45f);
}
