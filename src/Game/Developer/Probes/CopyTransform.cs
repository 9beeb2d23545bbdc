using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Developer.Probes;

/// <summary>Writes its object's pose as nine cells, to be pasted into a table.</summary>
public sealed class CopyTransform : Component
{
    public string ThongSoTransform { get; private set; } = "";

    protected override void Started()
    {
        foreach (Vector3 value in (Vector3[])[Object.LocalPosition, Object.LocalAngles, Object.LocalScale])
        {
            ThongSoTransform += FormattableString.Invariant($"{value.X}\t{value.Y}\t{value.Z}\t");
        }
    }
}
