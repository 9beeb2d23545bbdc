/*
 * Turns a solver arbiter into a contact between two colliders and reports it to the components on
 * both sides. From copies what it needs out of the solver's data; Dispatch later tells A's side,
 * then B's, each with itself as Own and a normal pointing away from the other.
 */
using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace SableFen.Engine;

/// <summary>A contact that began in this step.</summary>
internal readonly record struct Contact(Collider? A, Collider? B, Vector3 Point, Vector3 Normal, float Speed)
{
    public static Contact From(Arbiter arbiter)
    {
        ref ContactData data = ref arbiter.Handle.Data;
        ref ContactData.Contact contact = ref data.Contact0;
        RigidBody one = arbiter.Body1;
        RigidBody two = arbiter.Body2;
        Vector3 arm = contact.RelativePosition1;
        Vector3 otherArm = contact.RelativePosition2;
        Vector3 normal = contact.Normal;
        // Velocity at the touching point is linear velocity plus spin crossed with the arm. A body
        // falling at 3 without spin onto a resting floor gives a Speed of 3.
        Vector3 relativeVelocity =
            (Vector3)one.Velocity
            + Vector3.Cross(one.AngularVelocity, arm)
            - (Vector3)two.Velocity
            - Vector3.Cross(two.AngularVelocity, otherArm);
        return new Contact(
            SourceOf(one, data.Key),
            SourceOf(two, data.Key),
            (Vector3)one.Position + arm,
            normal,
            MathF.Abs(Vector3.Dot(relativeVelocity, normal))
        );
    }

    public void Dispatch()
    {
        Dispatch(A, new Collision(A, B, Point, -Normal, Speed));
        Dispatch(B, new Collision(B, A, Point, Normal, Speed));
    }

    private static void Dispatch(Collider? own, Collision collision)
    {
        // Checked at each dispatch, because A's callbacks run before B's turn and may destroy
        // things.
        if (!own.Exists())
        {
            return;
        }

        // Looked up before any callback can change the hierarchy. When the body sits on the
        // collider's own object, that object is told only once.
        SceneObject? carrier = own.Body?.Object;
        Dispatch(own.Object, collision);
        if (carrier.Exists() && carrier != own.Object)
        {
            Dispatch(carrier, collision);
        }
    }

    private static void Dispatch(SceneObject obj, Collision collision)
    {
        for (int i = 0; i < obj.Components.Count; i++)
        {
            Component component = obj.Components[i];
            // One failing callback is logged and the remaining components still hear of the
            // collision.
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

    private static Collider? SourceOf(RigidBody body, ArbiterKey key)
    {
        foreach (RigidBodyShape shape in body.Shapes)
        {
            // The key holds one shape id from each body, in either place, so both are compared.
            if (shape.ShapeId == key.Key1 || shape.ShapeId == key.Key2)
            {
                return (shape as SolverShape)?.Source;
            }
        }

        return null;
    }
}
