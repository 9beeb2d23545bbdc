using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Flow;

/// <summary>Stays as it stood in its first frame, however its parent turns.</summary>
internal sealed class KeepsHeading : Component
{
    private Quaternion heading;

    protected override void Started() => heading = Object.Rotation;

    protected override void LateStep() => Object.Rotation = heading;
}
