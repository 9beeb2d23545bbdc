namespace SableFen.Game.Core;

/// <summary>How the player fares in PvP.</summary>
public sealed partial class VSystem
{
    private const int LargestPainPoint = 100;

    /// <summary>The pain point decides how many of the next battle's bots are the stronger ones.</summary>
    public void UpdatePvPPainPoint(int delta) =>
        userData.pvpPainPoint = Math.Clamp(userData.pvpPainPoint + delta, -LargestPainPoint, LargestPainPoint);
}
