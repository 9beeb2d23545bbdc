using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Scenery;

/// <summary>Under a gate that has fallen over: the flatter it lies, the darker.</summary>
internal sealed class GateShade : ThingShadow
{
    /// <summary>Light passes between its bars.</summary>
    private const float Darkest = 0.45f;

    private BoxCollider outline = null!;

    /// <param name="size">That of the whole gate: what it falls with may be narrower.</param>
    public static void Under(SceneObject gate, Vector3 centre, Vector3 size)
    {
        BoxCollider box = new SceneObject("Outline", gate).Add<BoxCollider>(added =>
            (added.On, added.Centre, added.Size) = (false, centre, size)
        );
        gate.Add<GateShade>(shade => (shade.outline, shade.Darkness) = (box, 0f));
    }

    protected override IEnumerable<Collider> Outline() => [outline];

    protected override void LateStep()
    {
        if (Object.Get<Body>() is { IsSleeping: false })
        {
            Darkness = Darkest * (1f - MathF.Abs(Object.Up.Y));
            Ground = GroundLevel.Below(outline.WorldCentre).Y;
        }
    }
}
