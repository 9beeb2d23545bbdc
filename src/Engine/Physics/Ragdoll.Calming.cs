using System.Numerics;
using Jitter2.Dynamics;

namespace SableFen.Engine;

/// <summary>Whoever has come down stays down: nothing that is wedged throws him up again, and he soon lies still.</summary>
public sealed partial class Ragdoll
{
    /// <summary>Metres a second, sideways and upwards, of a body that has come down. It may still fall from where it lies.</summary>
    private const float Sidewards = 2.5f,
        Upwards = 1.5f;

    /// <summary>Radians a second of its parts.</summary>
    private const float Turning = 8f;

    /// <summary>Seconds of settling after which these shrink, ever faster, unless it is just being pushed over.</summary>
    private const float Restless = 1.5f;

    /// <summary>Metres a second of a limb that does not move, and seconds after which a body sleeps, though its muscles still strain.</summary>
    private const float Motionless = 0.1f,
        Strained = 1f;

    /// <summary>It has come down, and nobody has thrown it since.</summary>
    private bool hasLain;

    private float motionless;

    private void Calm()
    {
        hasLain = !isCarried && !isHanging && pace == 1f && (hasLain || stillFor > Caught);
        if (!hasLain)
        {
            return;
        }

        float rest = pushed > 0f ? 1f : 1f + MathF.Max(0f, seconds - Restless),
            sidewards = Sidewards / (rest * rest),
            upwards = Upwards / (rest * rest),
            turning = Turning / (rest * rest);
        foreach (RigidBody body in bodies)
        {
            Vector3 speed = body.Velocity,
                level = speed with { Y = 0f };
            float fast = level.Length();
            if (fast > sidewards || speed.Y > upwards)
            {
                level *= fast > sidewards ? sidewards / fast : 1f;
                body.Velocity = level with { Y = MathF.Min(speed.Y, upwards) };
            }

            Vector3 spin = body.AngularVelocity;
            if (spin.Length() > turning)
            {
                body.AngularVelocity = spin * (turning / spin.Length());
            }
        }
    }

    /// <param name="isFree">Nothing pushes it.</param>
    private bool HasComeToRest(bool isFree)
    {
        bool isStill = isFree && Array.TrueForAll(bodies, static body => body.Velocity.LengthSquared() < Motionless * Motionless);
        motionless = isStill ? motionless + Clock.FixedDelta : 0f;
        return motionless > Strained;
    }
}
