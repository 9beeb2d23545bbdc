using System.Numerics;
using SableFen.Engine;
using System.Runtime.InteropServices;

namespace SableFen.Art.Sculpting;

/// <summary>Anything that can be turned into a mesh.</summary>
public interface ISolid
{
    float Distance(Vector3 p, out Matter matter);

    /// <summary>The same solid with all parts left out that cannot matter within the given ball.</summary>
    ISolid Near(Vector3 centre, float radius);
}

public static class SolidExtensions
{
    /// <summary>The surface point one would touch coming from the front (+Z): the place for letters, badges and buckles.</summary>
    public static Vector3 FrontAt(this ISolid solid, Vector2 place)
    {
        var point = new Vector3(place, 0.4f);
        for (int i = 0; i < 40; i++)
        {
            point.Z -= solid.Distance(point, out _) * 0.9f;
        }

        return point;
    }
}

/// <summary>
/// Clay worked in the order of the calls: add, carve, add again.
/// Every step is blended over its own radius, which is what makes the result look grown instead of assembled.
/// </summary>
public sealed class Sculpture : ISolid
{
    // Occlusion looks this far away from the surface, so shapes within it must be kept.
    private const float Reach = 0.09f;

    private readonly List<Step> steps = [];

    /// <summary>Fine unevenness in metres, added to the distance near the surface: folds and dents.</summary>
    public Func<Vector3, float>? Relief { get; init; }

    public Sculpture Add(Shape shape, Matter matter, float blend = 0.03f)
    {
        steps.Add(new Step(shape, matter, blend, Carved: false));
        return this;
    }

    public Sculpture Carve(Shape shape, Matter matter, float blend = 0.008f)
    {
        steps.Add(new Step(shape, matter, blend, Carved: true));
        return this;
    }

    public float Distance(Vector3 p, out Matter matter)
    {
        float distance = 10;
        matter = default;
        foreach (ref readonly Step step in CollectionsMarshal.AsSpan(steps))
        {
            float other = step.Shape.Distance(p);
            if (step.Carved)
            {
                matter = -other > distance ? step.Matter : matter;
                distance = -SmoothMin(-distance, other, step.Blend);
            }
            else
            {
                matter = other < distance ? step.Matter : matter;
                distance = SmoothMin(distance, other, step.Blend);
            }
        }

        return Relief is null || MathF.Abs(distance) > 0.1f ? distance : distance + Relief(p);
    }

    public ISolid Near(Vector3 centre, float radius)
    {
        var near = new Sculpture { Relief = Relief };
        foreach (Step step in steps)
        {
            if (step.Shape.Distance(centre) < radius * 1.2f + step.Blend + Reach)
            {
                near.steps.Add(step);
            }
        }

        return near;
    }

    private static float SmoothMin(float a, float b, float blend)
    {
        float overlap = MathF.Max(blend - MathF.Abs(a - b), 0);
        return MathF.Min(a, b) - overlap * overlap / (4 * blend);
    }

    private readonly record struct Step(Shape Shape, Matter Matter, float Blend, bool Carved);
}
