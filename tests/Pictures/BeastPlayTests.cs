/*
 * Each scene is built from nothing by Build: a city corner's model and floor, a camera at the
 * first post, an inactive player with a gun, and zombies set down by bearing and distance from
 * that post. The tests differ in the crowd, in the second at which the picture is taken, and in
 * whether one zombie is shot. A shot is fired by a Marksman component, which runs with the scene's
 * own time, so a picture's moment is given relative to it. These tests assert nothing about the
 * pictures; they only make them.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Pictures;

/// <summary>Beasts in the street: a pack on its way and in the leap, and a crowd of the drowned of whom one is shot.</summary>
public sealed class BeastPlayTests
{
    /// <summary>
    /// Seconds that the Marksman waits before he fires. The tests add their own offset, so 0.25
    /// shows the scene at 3.25 s, just after the hit.
    /// </summary>
    private const float Shot = 3f;

    [PictureFact]
    public void A_pack_comes()
    {
        var ground = new BattlePlace.Ground(new CityCorner());
        foreach (float seconds in (float[])[1.6f, 2.6f, 3.1f, 3.22f])
        {
            // The six dogs come in two rows of three at bearings -9, 0 and 9, each 0.9 further
            // away than the last: the first at 14, the sixth at 18.5.
            Studio.Shot(
                $"pack-{seconds}",
                () =>
                    Build(
                        ground,
                        [.. Enumerable.Range(0, 6).Select(i => (1130, ZombieModel.Dog, i % 3 * 9f - 9f, 14f + i * 0.9f))],
                        null
                    ),
                seconds
            );
        }

        foreach (float later in (float[])[0.25f, 0.6f, 2f])
        {
            // The final 0 is an index into the crowd, so the dog at bearing -4 is hit and the one
            // at 6 is not.
            Studio.Shot(
                $"pack-falls-{later}",
                () => Build(ground, [(1130, ZombieModel.Dog, -4f, 17.5f), (1130, ZombieModel.Dog, 6f, 19f)], 0),
                Shot + later
            );
        }
    }

    [PictureFact]
    public void The_drowned_burst()
    {
        var ground = new BattlePlace.Ground(new CityCorner());
        (int, ZombieModel, float, float)[] crowd =
        [
            (1180, ZombieModel.Boomer, -4f, 14f),
            (1180, ZombieModel.Boomer, 3f, 15f),
            (1180, ZombieModel.Boomer, 10f, 15.5f),
            (1010, ZombieModel.Homeless, 0f, 9.5f),
            (1010, ZombieModel.Homeless, 8f, 10f),
            (1140, ZombieModel.Machinist, -9f, 10f),
        ];
        foreach (float later in (float[])[-0.4f, 1.1f, 1.62f, 1.8f, 2.3f])
        {
            // The first offset is negative: -0.4 gives the picture at 2.6 s, before the shot. The
            // format keeps the sign in the name, as in burst-0.40 and burst+1.10.
            Studio.Shot($"burst{later:+0.00;-0.00}", () => Build(ground, crowd, 0), Shot + later);
        }
    }

    /// <summary>
    /// The order matters: the floor is handed to Navigation and the player exists before any zombie
    /// is spawned, and the Marksman comes last because he needs a finished body from the list.
    /// </summary>
    private static void Build(
        BattlePlace.Ground ground,
        (int Id, ZombieModel Model, float Bearing, float Away)[] crowd,
        int? shot
    )
    {
        // Made before the system object, the battle brings no screens.
        new SceneObject("Battle").Add<Gameplay>(battle => battle.totalZombie = 1000);
        VSystem game = new SceneObject("System").Add<VSystem>();
        // The system object is switched off, and the state that it would otherwise bring about is
        // set by hand.
        game.On = false;
        game.gameCurState = GameState.GAME_STATE_ACTION_PHRASE;
        GuiManager.instance.On = false;
        GlobalLayers.SetLayerCollisions();
        ground.Model.Prepare();
        ground.Model.Instantiate();
        Navigation.Use(ground.Floor);
        new SceneObject("Ground")
        {
            // Half a unit down at a height of 1, the box has its upper face at y = 0, where the
            // zombies are put.
            LocalPosition = new Vector3(0, -0.5f, 0),
            LocalScale = new Vector3(200, 1, 200),
            Layer = GlobalLayers.Ground,
        }.Add<BoxCollider>();
        Post post = ground.Plan.Posts[0];
        new SceneObject("Camera")
        {
            LocalPosition = new Vector3(post.X, 1.7f, post.Z),
            LocalAngles = new Vector3(4f, post.Yaw, 0f),
        }.Add<Camera>();
        TargetPositionZombie.instance.position = new Vector3(post.X, 0f, post.Z);
        // The player stands where the camera is but stays inactive; he is there for code that asks
        // the game for its player, gun or health.
        var hands = new SceneObject("Player") { LocalPosition = new Vector3(post.X, 1.7f, post.Z), Active = false };
        GunController gun = hands.Add<GunController>(added =>
            added.gunConfig = new UpgradeWeaponRecord
            {
                gunType = (byte)GunType.Normal,
                ragdollPercent = 100,
                ragdollDistance = 30,
                ragdollForce = 3500f,
            }
        );
        game.player = hands.Add<PlayerController>(player =>
        {
            player.gun = gun;
            player.maxHP = 10000;
            player.curHP = 10000;
        });
        var bodies = new List<ZombieBase>();
        foreach ((int id, ZombieModel model, float bearing, float away) in crowd)
        {
            // Spawned far outside the picture at 1000 on each axis, a body comes to its real place
            // only with StartAction below.
            ZombieBase zombie = game.zombilePool.SpawnZombieType(model, id, new Vector3(1000f), true, 1f)!.Get<ZombieBase>()!;
            // Dogs and boomers keep the speed of their own configuration, while the others are
            // slowed to 0.8.
            zombie.SetOriginalSpeed(model is ZombieModel.Dog or ZombieModel.Boomer ? zombie.zombieConfig.moveSpeed : 0.8f);
            zombie.SetAction("0");
            // The plan is flat: the second coordinate of the point is the world's z, and the
            // height is 0.
            Vector2 at = post.At(away, bearing);
            zombie.StartAction(AppearanceType.Normal, new Vector3(at.X, 0f, at.Y), post.Facing(bearing));
            bodies.Add(zombie);
        }

        // Null means that nobody is shot. Index 0 is a valid target and passes this pattern.
        if (shot is { } target)
        {
            new SceneObject("Marksman").Add<Marksman>(marksman => marksman.Target = bodies[target]);
        }
    }

    /// <summary>
    /// Shoots one zombie once, at a fixed time after the scene starts.
    /// </summary>
    private sealed class Marksman : Component
    {
        public ZombieBase Target = null!;

        protected override void Started() => StartRoutine(Fire());

        /// <summary>
        /// ZombieEffect is updated by hand here on each step, so a scene without a shot gets no
        /// such call from this class.
        /// </summary>
        protected override void Step() => ZombieEffect.instance.Update();

        private IEnumerator<Wait> Fire()
        {
            yield return Wait.Seconds(BeastPlayTests.Shot);
            // 5000 is the damage. The hit lies 0.7 above the body's origin, and its force of 20
            // points against the way the target faces, so it is thrown backwards, away from the
            // shooter.
            Target.BeHit(
                5000,
                ZombiePart.BodyUpper,
                Target.Object.Position + new Vector3(0f, 0.7f, 0f),
                Target.Object.Forward * -20f,
                false,
                false,
                false,
                false
            );
        }
    }
}
