using SableFen.Game.Battle.Flow;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>The people for whom the numbers of the game are made. The average one plays now and then, and aims at every fifth head.</summary>
internal static class Hands
{
    public static readonly AimProfile Weak = new(Heads: 0.10f, AimError: 0.024f, Reaction: 0.75f, Click: 0.30f, TurnSpeed: 1.6f),
        Average = new(Heads: 0.20f, AimError: 0.020f, Reaction: 0.62f, Click: 0.26f, TurnSpeed: 2.1f);
}
