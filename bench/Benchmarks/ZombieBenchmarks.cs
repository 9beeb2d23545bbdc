using System.Numerics;
using BenchmarkDotNet.Attributes;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Benchmarks;

/// <summary>
/// One frame of the game with a moving crowd: AI, navigation, physics, animation, behaviours and the bones that hit
/// capsules ride on. They run to and fro between two places, over a square with pillars, and strike when they arrive.
/// </summary>
[MemoryDiagnoser]
public class ZombieBenchmarks
{
    private static readonly (ZombieModel Model, int Id)[] walkers = [(ZombieModel.Homeless, 1010)];

    private static readonly (ZombieModel Model, int Id)[] pack =
    [
        (ZombieModel.Homeless, 1010),
        (ZombieModel.Dog, 1130),
        (ZombieModel.Machinist, 1140),
        (ZombieModel.Boomer, 1180),
        (ZombieModel.Policeman, 1170),
        (ZombieModel.Dog, 1130),
    ];

    private readonly List<ZombieWalkingBase> crowd = [];
    private Run run = null!;
    private int frame;

    [Params(20, 30)]
    public int Zombies { get; set; }

    /// <summary>With hounds and the drowned among them.</summary>
    [Params(false, true)]
    public bool Mixed { get; set; }

    [GlobalSetup]
    public void Fill()
    {
        run = new Run();
        VSystem game = new SceneObject("System").Add<VSystem>();
        GlobalLayers.SetLayerCollisions();
        var solids = new NavSolids();
        solids.AddFloor(new Vector3(0f, -0.5f, 0f), new Vector3(60f, 1f, 60f), Quaternion.Identity);
        for (int i = 0; i < 25; i++)
        {
            solids.AddWall(new Vector3(i % 5 * 10f - 20f, 1f, i / 5 * 10f - 20f), new Vector3(2f), Quaternion.Identity);
        }

        Navigation.Use(NavMesh.Bake(solids, new NavSettings()));
        for (int i = 0; i < Zombies; i++)
        {
            (ZombieModel model, int id) = Mixed ? pack[i % pack.Length] : walkers[0];
            var zombie = game.zombilePool.SpawnZombieType(model, id, new Vector3(1000f), true, 1f)!.Get<ZombieWalkingBase>()!;
            zombie.SetOriginalSpeed(zombie is ZombieBeeline ? zombie.zombieConfig.moveSpeed : 1f + i % 4 * 0.6f);
            if (zombie is ZombieBoomer boomer)
            {
                boomer.alphaDistance = -100f; // Never near enough to burst.
            }

            zombie.SetAction("0");
            zombie.StartAction(AppearanceType.Normal, new Vector3(i % 6 * 4f - 12f, 0f, 15f + i / 6), 180f);
            crowd.Add(zombie);
        }

        for (int i = 0; i < 600; i++)
        {
            Frame();
        }
    }

    [GlobalCleanup]
    public void Empty() => run.Dispose();

    [Benchmark]
    public void Frame()
    {
        if (frame++ % 1200 == 0)
        {
            TargetPositionZombie.instance.position = new Vector3(0f, 0f, frame / 1200 % 2 == 0 ? -15f : 15f);
            crowd.ForEach(zombie => zombie.ChangeDestination());
        }

        run.Step();
    }

    /// <summary>The same with a shot in every frame, tested against the capsules of all of them.</summary>
    [Benchmark]
    public int FrameUnderFire()
    {
        Frame();
        int hits = 0;
        var muzzle = new Vector3(0f, 1.7f, -28f);
        Vector3 end = muzzle + new Vector3(MathF.Sin(frame * 0.1f) * 20f, -1f, 60f);
        foreach (ZombieWalkingBase zombie in crowd)
        {
            for (int i = 0; i < zombie.fastColliders.Count; i++)
            {
                hits += zombie.fastColliders[i].IsLineSegmentIntersect(muzzle, end, out _) ? 1 : 0;
            }
        }

        return hits;
    }
}
