using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>One thing on the path of a shot. Lists of them are kept ordered along the shot.</summary>
public sealed partial class BulletHit
{
    /// <summary>The shooter, when it was not the player.</summary>
    public SceneObject? source;
    public SceneObject hitObject = null!;
    public Vector3 hitPosition;

    /// <summary>From the beginning of the shot's line.</summary>
    public float distance;
}
