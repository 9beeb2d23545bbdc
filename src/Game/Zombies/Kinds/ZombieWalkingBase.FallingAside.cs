using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Clips know nothing of other bodies: whoever falls by one, on a weak device, rolls off those who lie there.</summary>
public abstract partial class ZombieWalkingBase
{
    /// <summary>Metres from the middle of one trunk to that of another beside it.</summary>
    private const float TrunkWidth = 0.42f;

    /// <summary>Metres a second.</summary>
    private const float RollingSpeed = 0.9f;

    /// <summary>Metres between the hips of bodies whose trunks may touch.</summary>
    private const float Near = 1.2f;

    private const int PointsOnTrunk = 3;

    private IEnumerator<Wait> FallAside()
    {
        while (myRagdoll == null && !isDespawned)
        {
            Vector3 way = WayOffOthers();
            float metres = MathF.Min(way.Length(), RollingSpeed * TimeScale * Clock.Delta);
            Object.Position += Direction(way) * metres;
            yield return Wait.Frame;
        }
    }

    /// <summary>Out of the deepest overlap with a body that fell before.</summary>
    private Vector3 WayOffOthers()
    {
        Vector3 way = default;
        foreach (ZombieBase other in VSystem.instance.zombilePool.zombiesSpawned)
        {
            bool fellBefore =
                other != this && other.isDeadAlready && (other.DeadFor, -other.uuid).CompareTo((DeadFor, -uuid)) > 0;
            if (fellBefore && WayOff(TrunkOf(other)) is var overlap && overlap.LengthSquared() > way.LengthSquared())
            {
                way = overlap;
            }
        }

        return way;
    }

    private Vector3 WayOff((Vector3 Hips, Vector3 Neck) other)
    {
        (Vector3 Hips, Vector3 Neck) own = TrunkOf(this);
        if (Vector3.DistanceSquared(own.Hips, other.Hips) > Near * Near)
        {
            return default;
        }

        float nearest = TrunkWidth;
        for (int i = 0; i < PointsOnTrunk * PointsOnTrunk; i++)
        {
            Vector3 apart = PointOn(own, i / PointsOnTrunk) - PointOn(other, i % PointsOnTrunk);
            nearest = MathF.Min(nearest, (apart with { Y = 0f }).Length());
        }

        // Where two lie crosswise, only their middles say which way is shorter.
        Vector3 between = own.Hips + own.Neck - other.Hips - other.Neck;
        return Direction(between with { Y = 0f }) * (TrunkWidth - nearest);
    }

    private static Vector3 PointOn((Vector3 Hips, Vector3 Neck) trunk, int index) =>
        Vector3.Lerp(trunk.Hips, trunk.Neck, index / (PointsOnTrunk - 1f));

    private static (Vector3 Hips, Vector3 Neck) TrunkOf(ZombieBase body) =>
        body.Object.Get<Armature>() is { } armature && armature.Skeleton.Find(Bip.Neck) >= 0
            ? (armature[Bip.Pelvis].Position, armature[Bip.Neck].Position)
            : (body.Object.Position, body.Object.Position);
}
