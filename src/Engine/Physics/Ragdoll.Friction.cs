using System.Numerics;
using Jitter2.Dynamics;

namespace SableFen.Engine;

/// <summary>What holds it where it touches something.</summary>
public sealed partial class Ragdoll
{
    private const float Friction = 0.8f,
        SlippingFriction = 0.1f;

    /// <summary>The upright share of a contact's normal, below which it counts as a wall.</summary>
    private const float Steep = 0.5f;

    /// <summary>A wall or somebody who fell before holds its trunk up.</summary>
    private bool isLeaning;

    /// <summary>Where that somebody lies.</summary>
    private Vector3? underneath;

    /// <summary>
    /// The ground holds its trunk, and its limbs once it lies. Walls and others hold nobody; and whose trunk is up because it leans
    /// on them finds no hold on the ground either, so it slides down. The solver takes a body's friction only for contacts that
    /// begin, so those that last are told in each step.
    /// </summary>
    private void SetFriction()
    {
        FindProp();
        for (int i = 0; i < bodies.Length; i++)
        {
            bool slips = isHanging || isLeaning || (isSlipping && !plan.Parts[i].IsTrunk);
            bodies[i].Friction = slips ? SlippingFriction : Friction;
            foreach (Arbiter contact in bodies[i].Contacts)
            {
                ref ContactData data = ref contact.Handle.Data;
                data.Friction = slips || IsProp(contact, bodies[i]) ? SlippingFriction : Friction;
            }
        }
    }

    private void FindProp()
    {
        (isLeaning, underneath) = (false, null);
        for (int i = 0; i < bodies.Length && isSlipping; i++)
        {
            if (!plan.Parts[i].IsTrunk && ((Vector3)bodies[i].Position).Y < ((Vector3)bodies[0].Position).Y)
            {
                continue;
            }

            if (FirstProp(bodies[i]) is { } prop)
            {
                (isLeaning, underneath) = (true, RagdollOf(prop) == null ? null : (Vector3)prop.Position);
                return;
            }
        }
    }

    /// <summary>The solver lists contacts in another order each time the program runs: by their shapes, the same fall always ends the same way.</summary>
    private RigidBody? FirstProp(RigidBody part)
    {
        RigidBody? prop = null;
        (ulong, ulong) first = default;
        foreach (Arbiter contact in part.Contacts)
        {
            RigidBody other = Other(contact, part);
            ArbiterKey key = contact.Handle.Data.Key;
            if (RagdollOf(other) != this && IsProp(contact, part) && (prop == null || (key.Key1, key.Key2).CompareTo(first) < 0))
            {
                (prop, first) = (other, (key.Key1, key.Key2));
            }
        }

        return prop;
    }

    private static bool IsProp(Arbiter contact, RigidBody own) =>
        RagdollOf(Other(contact, own)) != null || MathF.Abs(NormalOf(in contact.Handle.Data).Y) < Steep;

    private static RigidBody Other(Arbiter contact, RigidBody own) => contact.Body1 == own ? contact.Body2 : contact.Body1;

    private static Ragdoll? RagdollOf(RigidBody body) => body.Shapes is [SolverShape shape, ..] ? shape.Ragdoll : null;

    /// <summary>Of the first of its four points that is in use.</summary>
    private static Vector3 NormalOf(in ContactData data) =>
        BitOperations.TrailingZeroCount(data.UsageMask) switch
        {
            1 => data.Contact1.Normal,
            2 => data.Contact2.Normal,
            3 => data.Contact3.Normal,
            _ => data.Contact0.Normal,
        };
}
