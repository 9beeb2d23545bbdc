using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Battle.Scenery;

/// <summary>Raised ground: a trigger that lifts zombies who walk over it. Their own colliders reach far beyond their feet.</summary>
public sealed class MapHieghtController : Component
{
    /// <summary>Metres from the middle of a body to the foot that it sets on the edge.</summary>
    private const float Reach = 0.25f;

    private readonly HashSet<ZombieHieghtController> lifted = [];

    /// <summary>How high, in metres.</summary>
    public float heightPlus;

    protected override void TriggerEntered(Collider other) => TriggerStays(other);

    protected override void TriggerStays(Collider other)
    {
        if (Who(other) is not { } walker)
        {
            return;
        }

        if (!IsUnder(walker.Object.Position))
        {
            LetDown(walker);
        }
        else if (lifted.Add(walker))
        {
            walker.ObjEnter(heightPlus);
        }
        else
        {
            walker.ObjStay(heightPlus);
        }
    }

    protected override void TriggerLeft(Collider other)
    {
        if (Who(other) is { } walker)
        {
            LetDown(walker);
        }
    }

    private static ZombieHieghtController? Who(Collider other) =>
        other.Exists() ? other.Object.Get<ZombieHieghtController>() : null;

    private void LetDown(ZombieHieghtController walker)
    {
        if (lifted.Remove(walker))
        {
            walker.ObjExit();
        }
    }

    private bool IsUnder(Vector3 feet)
    {
        Vector3 from = Vector3.Abs(Object.ToLocal(feet)),
            half = Object.Get<BoxCollider>()!.Size / 2f;
        return from.X < half.X + Reach && from.Z < half.Z + Reach;
    }
}
