/*
 * Times a shot through the game's own colliders against a ray cast in a Jitter2 world with the
 * same capsules. Fill sets up the crowd once, and the benchmarks share it without moving it. Shoot
 * asks each collider in turn, while RayCast searches the library's tree, for which MoveBodies
 * copies the bones' poses to the bodies. The first-shot variants add the work that a new frame
 * brings; the others leave it out.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Jitter2;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Benchmarks;

/// <summary>
/// One shot through a crowd of thirty: every capsule on every bone is tested. Compared with the same capsules as bodies of the
/// physics library, which finds the nearest one in its tree, but must be told first where all bones have moved to.
/// </summary>
[MemoryDiagnoser]
public class HitBenchmarks
{
    private const int Crowd = 30;

    private static readonly Vector3 muzzle = new(0.1f, 1.6f, -6f),
        end = new(0.4f, 1.1f, 59f);

    private readonly List<FastCollider> parts = [];
    private readonly List<FastColliderNode> nodes = [];
    /// <summary>
    /// Runs parallel to the nodes: bodies[i] is the capsule of nodes[i], and MoveBodies relies on
    /// it.
    /// </summary>
    private readonly List<RigidBody> bodies = [];
    private Run run = null!;
    private World world = null!;

    [GlobalSetup]
    public void Fill()
    {
        run = new Run();
        new SceneObject("System").Add<VSystem>();
        for (int i = 0; i < Crowd; i++)
        {
            SceneObject zombie = Templates.Create("Prefab/Zombie/MaleZombieHigh_NoMecanim")!;
            // Rows of six: the last one, i = 29, stands at x = 5 * 0.9 - 2.2 = 2.3 and z = 4 * 1.5
            // = 6, as i / 6 drops the remainder.
            zombie.SetPose(new Vector3(i % 6 * 0.9f - 2.2f, 0, i / 6 * 1.5f), Angles.ToRotation(0, 160 + i * 7));
            parts.AddRange(zombie.GetAllBelow<FastCollider>());
        }

        run.Step();
        nodes.AddRange(parts.SelectMany(part => part.colliderNodes));
        world = new World();
        foreach (FastColliderNode node in nodes)
        {
            float length = Vector3.Distance(node.GetWorldFirstPt(), node.GetWorldLastPt());
            RigidBody body = world.CreateRigidBody();
            body.AddShape(new CapsuleShape(node.GetWorldRadius(), length));
            body.MotionType = MotionType.Kinematic;
            bodies.Add(body);
        }

        MoveBodies();
    }

    [GlobalCleanup]
    public void Empty()
    {
        world.Dispose();
        run.Dispose();
    }

    /// <summary>All bones have moved since the last one.</summary>
    [Benchmark(Baseline = true)]
    public int FirstShotOfFrame()
    {
        foreach (FastColliderNode node in nodes)
        {
            // The engine's frame does not advance between calls, so without this reset the
            // benchmark would do the same as NextShotOfFrame.
            node.curFrame = -1;
        }

        return Shoot();
    }

    /// <summary>Further pellets of the same frame.</summary>
    [Benchmark]
    public int NextShotOfFrame() => Shoot();

    [Benchmark]
    public bool PhysicsFirstShotOfFrame()
    {
        MoveBodies();
        return RayCast();
    }

    [Benchmark]
    public bool PhysicsNextShotOfFrame() => RayCast();

    private int Shoot()
    {
        int hits = 0;
        foreach (FastCollider part in parts)
        {
            hits += part.IsCylindricalIntersect(muzzle, end, 0.06f, out _, out _) ? 1 : 0;
        }

        return hits;
    }

    /// <summary>
    /// The direction is not normalized: it spans the whole way, so the limit of 1 stops the ray at
    /// its end point.
    /// </summary>
    private bool RayCast() => world.DynamicTree.RayCast(muzzle, end - muzzle, 1f, null, null, out _, out _, out _);

    private void MoveBodies()
    {
        for (int i = 0; i < bodies.Count; i++)
        {
            Vector3 from = nodes[i].GetWorldFirstPt(),
                direction = nodes[i].GetWorldLastPt() - from;
            // The library's capsules stand along Y. The quarter turn around X comes first and lays
            // Y onto Z, which LookRotation then points along the bone.
            Quaternion rotation = Angles.LookRotation(direction) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2f);
            bodies[i].Position = from + direction * 0.5f;
            bodies[i].Orientation = new JQuaternion(rotation.X, rotation.Y, rotation.Z, rotation.W);
        }
    }
}
