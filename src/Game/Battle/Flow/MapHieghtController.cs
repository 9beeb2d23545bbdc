using SableFen.Engine;

namespace SableFen.Game.Battle.Flow;

/// <summary>Raised ground: a trigger that lifts the dead who walk over it.</summary>
public sealed class MapHieghtController : Component
{
    /// <summary>How high, in metres.</summary>
    public float heightPlus;
}
