using SableFen.Engine;

namespace SableFen.Game.Battle.Pvp;

public enum PlayerPartEnum
{
    Head = 0,
    Body = 1,
}

/// <summary>Marks what a collider of a fighter covers.</summary>
public sealed class PlayerPart : Component
{
    public PlayerPartEnum part;
}
