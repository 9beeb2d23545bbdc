using System.Text.Json.Serialization;

namespace SableFen.Game.Seasons.Pvp;

/// <param name="minRegion">The lowest region that the gun may come from; -1 for the player's own.</param>
/// <param name="upgraded">The gun's levels.</param>
internal sealed record BotGunRule(int percent, [property: JsonPropertyName("min_region")] int minRegion, TextRange upgraded)
    : IPercent
{
    public int GetLevelUpgrade() => upgraded.DrawWhole();
}
