namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    /// <summary>The sprite of the live event's token.</summary>
    public string EventTokenName { get; } = "EventToken";
}
