/*
 * Turns a solver contact into a message for the objects on both sides. From copies what it needs
 * out of the arbiter, and Tell then calls CollisionEntered on each side, naming the other collider
 * and turning the normal round for A. Nothing in Tell reads the arbiter again.
 */
using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace SableFen.Engine;

/// <summary>Two solid things began to touch in this step.</summary>
internal readonly record struct Strike(Collider? A, Collider? B, Vector3 Point, Vector3 Normal, float Speed)
{
    public static Strike From(Arbiter arbiter)
    {
        ref ContactData data = ref arbiter.Handle.Data;
        ref ContactData.Contact contact = ref data.Contact0;
        RigidBody one = arbiter.Body1;
        RigidBody two = arbiter.Body2;
        Vector3 arm = contact.RelativePosition1;
        Vector3 otherArm = contact.RelativePosition2;
        Vector3 normal = contact.Normal;
        // A point on a turning body moves at the body's velocity plus angular velocity × arm. Only
        // the part of the difference along the normal becomes Speed: (3, -4, 0) on normal (0, 1,
        // 0) gives 4, and pure sliding gives 0.
        Vector3 meeting = (Vector3)one.Velocity + Vector3.Cross(one.AngularVelocity, arm)
            - (Vector3)two.Velocity - Vector3.Cross(two.AngularVelocity, otherArm);
        return new Strike(
            SourceOf(one, data.Key), SourceOf(two, data.Key), (Vector3)one.Position + arm, normal, MathF.Abs(Vector3.Dot(meeting, normal)));
    }

    public void Tell()
    {
        Tell(A, new Collision(A, B, Point, -Normal, Speed));
        Tell(B, new Collision(B, A, Point, Normal, Speed));
    }

    private static void Tell(Collider? own, Collision collision)
    {
        if (!own.Exists())
        {
            return;
        }

        // Read before the first calls, because a handler may destroy things; Exists is asked after
        // them.
        SceneObject? carrier = own.Body?.Object;
        Tell(own.Object, collision);
        if (carrier.Exists() && carrier != own.Object)
        {
            Tell(carrier, collision);
        }
    }

    private static void Tell(SceneObject thing, Collision collision)
    {
        for (int i = 0; i < thing.Components.Count; i++)
        {
            Component component = thing.Components[i];
            try
            {
                component.CollisionEntered(collision);
            }
            catch (Exception error)
            {
                Log.Error($"{component}, collision: {error}");
            }
        }
    }

    /// <summary>
    /// Both keys are compared, since either may belong to this body. The result is null when the
    /// matching shape is no SolidShape or when none matches.
    /// </summary>
    private static Collider? SourceOf(RigidBody body, ArbiterKey key)
    {
        foreach (RigidBodyShape shape in body.Shapes)
        {
            if (shape.ShapeId == key.Key1 || shape.ShapeId == key.Key2)
            {
                return (shape as SolidShape)?.Source;
            }
        }

        return null;
    }
}
