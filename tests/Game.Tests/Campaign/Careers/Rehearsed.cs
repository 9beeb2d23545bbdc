namespace SableFen.Game.Tests.Campaign.Careers;

/// <param name="Cost">The health that the player lost, or the percentage that the person to protect did if that is more.</param>
/// <param name="Worst">The most health that the player lost within two seconds.</param>
internal sealed record Rehearsed(BattleRecord Record, int Cost, int Worst);
