/*
 * Works out where a body's centre of mass lies and how hard the body is to turn, from its shapes.
 * CentreOfMass comes first, since Apply expects shapes already placed relative to that point.
 * Apply then gives each shape its share of the mass by volume and sums their tensors through Add.
 */
using System.Numerics;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace SableFen.Engine;

/// <summary>Centre of mass and inertia tensor of a body; mass is shared among its shapes by volume.</summary>
internal static class Inertia
{
    /// <summary>A body without a shape turns like a fist-sized ball.</summary>
    private const float ShapelessRadius = 0.1f;

    public static Vector3 CentreOfMass(ReadOnlySpan<RoundedBox> shapes)
    {
        Vector3 sum = default;
        float volume = 0f;
        foreach (RoundedBox shape in shapes)
        {
            sum += shape.Centre * shape.Volume;
            volume += shape.Volume;
        }

        // Volume 1 at x = 0 and volume 3 at x = 4 give 12 / 4 = 3. Without volume the result is
        // the origin.
        return volume > 0f ? sum / volume : default;
    }

    /// <summary>The shapes are relative to the body's centre of mass.</summary>
    public static void Apply(RigidBody body, ReadOnlySpan<RoundedBox> shapes, float mass)
    {
        float volume = 0f;
        foreach (RoundedBox shape in shapes)
        {
            volume += shape.Volume;
        }

        // A solid ball has 2/5 of mass times radius squared: mass 10 gives 0.04 about each axis.
        JSymmetricMatrix inertia = JSymmetricMatrix.CreateScale(new JVector(0.4f * mass * ShapelessRadius * ShapelessRadius));
        if (volume > 0f)
        {
            inertia = JSymmetricMatrix.Zero;
            foreach (RoundedBox shape in shapes)
            {
                Add(ref inertia, shape, mass * shape.Volume / volume);
            }
        }

        body.SetMassInertia(inertia, mass);
    }

    private static void Add(ref JSymmetricMatrix inertia, in RoundedBox shape, float mass)
    {
        // The rounding is added to the half extents, so a shape counts as the full box around it.
        Vector3 half = shape.HalfExtents + new Vector3(shape.Radius);
        Vector3 square = half * half * (mass / 3f);
        Vector3 centre = shape.Centre;
        // Each outer product puts the box's moment about one of its own axes into the body's axes.
        JSymmetricMatrix own =
            Along(Vector3.Transform(Vector3.UnitX, shape.Rotation), square.Y + square.Z)
            + Along(Vector3.Transform(Vector3.UnitY, shape.Rotation), square.X + square.Z)
            + Along(Vector3.Transform(Vector3.UnitZ, shape.Rotation), square.X + square.Y);
        float far = mass * centre.LengthSquared();
        // Parallel axis theorem: mass 3 at (2, 0, 0) adds 12 on the diagonal, then takes 12 off x
        // again, leaving 0, 12, 12.
        inertia = inertia + own + JSymmetricMatrix.CreateScale(far, far, far) + Along(centre, -mass);
    }

    private static JSymmetricMatrix Along(Vector3 axis, float amount) => JSymmetricMatrix.Outer(axis) * amount;
}
