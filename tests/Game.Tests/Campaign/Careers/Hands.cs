using SableFen.Game.Battle.Flow;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>The people for whom the numbers of the game are made.</summary>
internal static class Hands
{
    public static readonly AimProfile Weak = new(Heads: 0.10f, AimError: 0.024f, Reaction: 0.75f, Click: 0.30f, TurnSpeed: 1.6f),
        Average = new(Heads: 0.30f, AimError: 0.015f, Reaction: 0.48f, Click: 0.22f, TurnSpeed: 2.6f);
}
