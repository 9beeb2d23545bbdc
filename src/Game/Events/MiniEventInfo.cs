namespace SableFen.Game.Events;

/// <summary>One crossbow mini event: its form, and whether its week is under way.</summary>
public sealed record MiniEventInfo(int form, bool active);
