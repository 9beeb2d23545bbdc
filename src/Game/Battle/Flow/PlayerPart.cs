using SableFen.Engine;

namespace SableFen.Game.Battle.Flow;

public enum PlayerPartEnum
{
    Head = 0,
    Body = 1,
}

/// <summary>Marks what a collider of another player's fighter covers.</summary>
public sealed class PlayerPart : Component
{
    public PlayerPartEnum part;
}
