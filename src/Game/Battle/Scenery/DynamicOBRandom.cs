using SableFen.Engine;

namespace SableFen.Game.Battle.Scenery;

/// <summary>Authoring data on a group of spots for random props. It does nothing in a battle.</summary>
public sealed class DynamicOBRandom : Component
{
    /// <summary>How the spots' names begin, and the folder of the props' templates.</summary>
    public string preFlix = "Pos",
        path = "Prefab/ObjectDynamicOnScene";
    public int count;
    public Bounds lastBounds;
}
