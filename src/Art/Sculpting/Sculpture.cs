using System.Numerics;
using System.Runtime.InteropServices;

namespace SableFen.Art.Sculpting;

/// <summary>A signed distance field with a material at every point.</summary>
public interface IDistanceField
{
    float Distance(Vector3 p, out MaterialId materialId);

    /// <summary>The same field, culled to the shapes that affect the given sphere.</summary>
    IDistanceField Near(Vector3 centre, float radius);
}

public static class DistanceFieldExtensions
{
    /// <summary>The surface point one would touch coming from the front (+Z): the place for letters, badges and buckles.</summary>
    public static Vector3 FrontAt(this IDistanceField field, Vector2 place) => field.Trace(new Vector3(place, 0.4f), -Vector3.UnitZ);

    /// <summary>Sphere tracing: where a ray from outside meets the surface.</summary>
    public static Vector3 Trace(this IDistanceField field, Vector3 from, Vector3 direction)
    {
        float step = 1;
        for (int i = 0; i < 40 && MathF.Abs(step) > 1e-4f; i++)
        {
            step = field.Distance(from, out _) * 0.9f;
            from += direction * step;
        }

        return from;
    }

    /// <summary>Moves a point along the gradient until it lies so far above the surface.</summary>
    public static Vector3 Snap(this IDistanceField field, Vector3 p, float lift)
    {
        const float Step = 0.012f;
        for (int i = 0; i < 4; i++)
        {
            float Slope(Vector3 axis) => field.Distance(p + axis * Step, out _) - field.Distance(p - axis * Step, out _);
            var gradient = new Vector3(Slope(Vector3.UnitX), Slope(Vector3.UnitY), Slope(Vector3.UnitZ));
            p -= gradient / MathF.Max(gradient.Length(), 1e-6f) * (field.Distance(p, out _) - lift);
        }

        return p;
    }
}

/// <summary>
/// A signed distance field built by smooth unions and subtractions, in the order of the calls.
/// Each step has its own blend radius (polynomial smooth minimum).
/// </summary>
public sealed class Sculpture : IDistanceField
{
    // Occlusion looks this far away from the surface, so shapes within it must be kept.
    private const float Reach = 0.09f;

    private readonly List<Step> steps = [];

    /// <summary>Fine unevenness in metres, added to the distance near the surface: folds and dents.</summary>
    public Func<Vector3, float>? Displacement { get; init; }

    public Sculpture Add(Shape shape, MaterialId materialId, float blend = 0.03f)
    {
        steps.Add(new Step(shape, materialId, blend, Carved: false));
        return this;
    }

    public Sculpture Carve(Shape shape, MaterialId materialId, float blend = 0.008f)
    {
        steps.Add(new Step(shape, materialId, blend, Carved: true));
        return this;
    }

    public float Distance(Vector3 p, out MaterialId materialId)
    {
        float distance = 10;
        materialId = default;
        foreach (ref readonly Step step in CollectionsMarshal.AsSpan(steps))
        {
            float other = step.Shape.Distance(p);
            if (step.Carved)
            {
                materialId = -other > distance ? step.MaterialId : materialId;
                distance = -SmoothMin(-distance, other, step.Blend);
            }
            else
            {
                materialId = other < distance ? step.MaterialId : materialId;
                distance = SmoothMin(distance, other, step.Blend);
            }
        }

        return Displacement is null || MathF.Abs(distance) > 0.1f ? distance : distance + Displacement(p);
    }

    public IDistanceField Near(Vector3 centre, float radius)
    {
        var near = new Sculpture { Displacement = Displacement };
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
        float overlap = blend - MathF.Abs(a - b),
            nearer = float.MinNative(a, b);
        return overlap > 0 ? nearer - overlap * overlap / (4 * blend) : nearer;
    }

    private readonly record struct Step(Shape Shape, MaterialId MaterialId, float Blend, bool Carved);
}
