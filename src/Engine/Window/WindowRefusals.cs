namespace SableFen.Engine;

/// <summary>What the player is told when no window can be opened.</summary>
public sealed record WindowRefusals(string NoDesktop, string NoOpenGl);
