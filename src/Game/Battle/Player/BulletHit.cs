using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>One thing on the way of a shot. Lists of them are kept in the order of the way.</summary>
public sealed partial class BulletHit
{
    /// <summary>The shooter, when it was not the player.</summary>
    public SceneObject? source;
    public SceneObject hitObject = null!;
    public Vector3 hitPosition;

    /// <summary>From the beginning of the shot's line.</summary>
    public float distance;
}
