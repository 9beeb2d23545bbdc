/*
 * Finds the volume-weighted middle of a body's forms and builds the inertia tensor that the solver
 * needs to turn it. The forms must be moved so that Middle's result is their origin before Apply
 * sees them. Apply splits the mass by volume, and Add sums up the parts.
 */
using System.Numerics;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace SableFen.Engine;

/// <summary>How a body's mass lies around its middle: shared among its forms by volume.</summary>
internal static class MassSpread
{
    /// <summary>A body without a form turns like a fist-sized ball.</summary>
    private const float FormlessRadius = 0.1f;

    public static Vector3 Middle(ReadOnlySpan<RoundedBox> forms)
    {
        Vector3 sum = default;
        float volume = 0f;
        foreach (RoundedBox form in forms)
        {
            sum += form.Centre * form.Volume;
            volume += form.Volume;
        }

        // Equal volumes at x = 1 and x = 5 balance at 3; the test keeps a body without volume from
        // dividing by zero.
        return volume > 0f ? sum / volume : default;
    }

    /// <summary>The forms are relative to the body's middle.</summary>
    public static void Apply(RigidBody body, ReadOnlySpan<RoundedBox> forms, float mass)
    {
        float volume = 0f;
        foreach (RoundedBox form in forms)
        {
            volume += form.Volume;
        }

        JSymmetricMatrix inertia = JSymmetricMatrix.CreateScale(new JVector(0.4f * mass * FormlessRadius * FormlessRadius));
        if (volume > 0f)
        {
            // The ball's tensor only serves bodies without volume, so the sum starts again from
            // nothing.
            inertia = JSymmetricMatrix.Zero;
            foreach (RoundedBox form in forms)
            {
                // With mass 8, forms of volume 1 and 3 get 2 and 6.
                Add(ref inertia, form, mass * form.Volume / volume);
            }
        }

        body.SetMassInertia(inertia, mass);
    }

    private static void Add(ref JSymmetricMatrix inertia, in RoundedBox form, float mass)
    {
        Vector3 half = form.Half + new Vector3(form.Round);
        // A box's moment about an axis is a third of its mass times the squares of the other two
        // half sizes: mass 3 and halves 1, 2, 3 give 13 about x.
        Vector3 square = half * half * (mass / 3f);
        Vector3 centre = form.Centre;
        JSymmetricMatrix own =
            Along(Vector3.Transform(Vector3.UnitX, form.Turn), square.Y + square.Z)
            + Along(Vector3.Transform(Vector3.UnitY, form.Turn), square.X + square.Z)
            + Along(Vector3.Transform(Vector3.UnitZ, form.Turn), square.X + square.Y);
        float far = mass * centre.LengthSquared();
        // Moves the tensor from the form's centre to the body's middle. Distance along an axis
        // adds nothing about that axis, hence the negative outer product.
        inertia = inertia + own + JSymmetricMatrix.CreateScale(far, far, far) + Along(centre, -mass);
    }

    private static JSymmetricMatrix Along(Vector3 axis, float amount) => JSymmetricMatrix.Outer(axis) * amount;
}
