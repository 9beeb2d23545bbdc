using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Tests.Zombies;

/// <summary>A flat place of 40 by 40 metres with the player's place in its middle, and whatever walls a test wants.</summary>
internal sealed class ZombieArena : IDisposable
{
    public ZombieArena(params (Vector3 Centre, Vector3 Size)[] walls)
    {
        Run = new Run(new RunSettings { Seed = 7 });
        Game = new SceneObject("System").Add<VSystem>();
        GlobalLayers.SetLayerCollisions();
        TestBundles.UseZombiePacks();
        var solids = new NavSolids();
        solids.AddFloor(new Vector3(0f, -0.5f, 0f), new Vector3(40f, 1f, 40f), Quaternion.Identity);
        foreach ((Vector3 centre, Vector3 size) in walls)
        {
            solids.AddWall(centre, size, Quaternion.Identity);
        }

        Navigation.Use(NavMesh.Bake(solids, new NavSettings()));
        TargetPositionZombie.instance.position = Vector3.Zero;
        Run.Step();
    }

    public Run Run { get; }

    public VSystem Game { get; }

    /// <summary>Rows of the table that every arena has: a plain drifter, and one who runs.</summary>
    public const int Drifter = 1010,
        Runner = 1014;

    public ZombieWalk Spawn(int id = Drifter, ZombieModel model = ZombieModel.Homeless, float speed = 0f)
    {
        var zombie = Game
            .zombilePool.SpawnZombieType(model, id, new Vector3(1000f), needInit: true, biasHealth: 1f)!
            .Get<ZombieWalk>()!;
        zombie.SetOriginalSpeed(speed > 0f ? speed : zombie.zombieConfig.moveSpeed);
        zombie.SetAction("0");
        return zombie;
    }

    /// <summary>Set up and sent in at once, as battles do it.</summary>
    public ZombieWalk Send(
        Vector3 from,
        AppearanceType appearance = AppearanceType.Normal,
        int id = Drifter,
        ZombieModel model = ZombieModel.Homeless,
        float speed = 0f
    )
    {
        ZombieWalk zombie = Spawn(id, model, speed);
        zombie.StartAction(appearance, from, Angles.From(Angles.LookRotation(-from)).Y);
        return zombie;
    }

    public void Dispose()
    {
        Run.Dispose();
    }
}
