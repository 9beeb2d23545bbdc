namespace SableFen.Game.Battle.Preview;

/// <summary>One zombie of the coming battle and what it wears; 0 is no hat, or no shield.</summary>
public readonly record struct PreviewZBInfo(int idZB, int idHat, int idShield);
