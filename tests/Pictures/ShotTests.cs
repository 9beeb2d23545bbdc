/*
 * Sets up eight zombies in an arc before a post and pictures them at chosen moments around being
 * shot. Both tests go through Build, which makes the battle, system, ground, camera, gun and crowd
 * in that order and then hands the crowd to a Marksman. His routine waits and then either hits
 * each target in its own way or kills them all. The build, the routine and the picture times share
 * the constant At. The tests assert nothing themselves: the pictures are there to be looked at.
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
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Pictures;

/// <summary>
/// One shot at each of eight, all at the same moment. From the left: the head, a leg, an arm, the hat, the shield, a flame,
/// ice and then a bullet, and a shot that throws its man back.
/// </summary>
public sealed class ShotTests
{
    /// <summary>
    /// Seconds from the start of the scene to the eight shots. Fire waits At - 0.8 = 1.4, freezes
    /// one target, and waits 0.8 more. With KillsAll the shots already fall at 1.4, so a pool
    /// pictured at "3" is 3.8 seconds old.
    /// </summary>
    private const float At = 2.2f;

    /// <summary>
    /// Fire picks its targets by index, so a change of order here changes who gets which hit. An id
    /// of 0 is replaced in Build by that of a shield carrier.
    /// </summary>
    private static readonly (int Id, ZombieModel Model)[] targets =
    [
        (1010, ZombieModel.Homeless),
        (1010, ZombieModel.Homeless),
        (1140, ZombieModel.Machinist),
        (1011, ZombieModel.Homeless),
        (0, ZombieModel.Policeman),
        (1170, ZombieModel.Policeman),
        (1140, ZombieModel.Machinist),
        (1010, ZombieModel.Homeless),
    ];

    [PictureFact]
    public void Eight_shots()
    {
        var ground = new BattlePlace.Ground(new CityCorner());
        // The scene is built anew for each delay, over the same ground. The pictures are taken at
        // 2.32, 2.7, 3.3 and 4.8 seconds.
        foreach (float later in (float[])[0.12f, 0.5f, 1.1f, 2.6f])
        {
            Studio.Shot($"shots-{later}", () => Build(ground), At + later);
        }
    }

    /// <summary>All of them shot dead, every other in the head, seen from above: each pool lies under the wound, and stays as long as the body.</summary>
    [PictureTheory]
    [InlineData("paving", 3f)]
    [InlineData("paving", 9f)]
    [InlineData("grass", 9f)]
    public void Pools_of_blood(string ground, float later) =>
        Studio.Shot(
            $"pools-{ground}-{later}",
            () =>
            {
                PlacePlan plan = ground == "grass" ? new StiltRow() : new CityCorner();
                Build(new BattlePlace.Ground(plan), areAllKilled: true, ground == "grass" ? 3 : 0);
            },
            At + later
        );

    private static void Build(BattlePlace.Ground ground, bool areAllKilled = false, int station = 0)
    {
        // Made before the system object, the battle brings no screens.
        new SceneObject("Battle").Add<Gameplay>(battle => battle.totalZombie = 1000);
        VSystem game = new SceneObject("System").Add<VSystem>();
        game.On = false;
        game.gameCurState = GameState.GAME_STATE_ACTION_PHRASE;
        GuiManager.instance.On = false;
        GlobalLayers.SetLayerCollisions();
        ground.Model.Prepare();
        ground.Model.Instantiate();
        Navigation.Use(ground.Floor);
        new SceneObject("Ground")
        {
            // Scaled to a height of 1 and centred at -0.5, the box has its top at 0, the height at
            // which the crowd is placed.
            LocalPosition = new Vector3(0, -0.5f, 0),
            LocalScale = new Vector3(200, 1, 200),
            Layer = GlobalLayers.Ground,
        }.Add<BoxCollider>();
        Post post = ground.Plan.Posts[station];
        var place = new Vector3(post.X, 1.7f, post.Z);
        Vector2 before = post.At(2f, 0f);
        new SceneObject("Camera")
        {
            // For the pools the camera moves 2 towards the crowd, rises to 3.2 and tilts down
            // further, to see the floor. The Marksman's Eye stays at the post, so the shots still
            // come from there.
            LocalPosition = areAllKilled ? new Vector3(before.X, 3.2f, before.Y) : place,
            LocalAngles = new Vector3(areAllKilled ? 24f : 4f, post.Yaw, 0f),
        }.Add<Camera>();
        TargetPositionZombie.instance.position = place with { Y = 0f };
        var hands = new SceneObject("Player") { LocalPosition = place, Active = false };
        GunController gun = hands.Add<GunController>(added =>
        {
            added.damage = 70;
            added.gunConfig = new UpgradeWeaponRecord
            {
                gunType = (byte)GunType.Normal,
                gunEffect = (byte)GunEffect.DropPart,
                ragdollPercent = 100,
                ragdollDistance = 30,
                ragdollForce = 4500f,
            };
        });
        game.player = hands.Add<PlayerController>(player => player.gun = gun);
        // The first record with this shield gives the id for the target listed as 0. If no record
        // has it, this line throws.
        int carrier = game.GetConfigZombie().records.Find(row => row.shieldId == 401)!.zombieId;
        var crowd = new List<ZombieWalk>();
        for (int i = 0; i < targets.Length; i++)
        {
            (int id, ZombieModel model) = targets[i];
            // Spawned far away from the scene; StartAction below brings the zombie to its place.
            var zombie = game
                .zombilePool.SpawnZombieType(model, id == 0 ? carrier : id, new Vector3(1000f), true, 1f)!
                .Get<ZombieWalk>()!;
            zombie.SetOriginalSpeed(0.5f);
            zombie.SetAction("0");
            // 3.5 is the middle of the indices 0 to 7, so the bearings run evenly from -29.4 to
            // 29.4. Another number of targets needs another middle.
            float bearing = (i - 3.5f) * 8.4f;
            Vector2 at = post.At(7.2f, bearing);
            zombie.StartAction(AppearanceType.Normal, new Vector3(at.X, 0f, at.Y), post.Facing(bearing));
            crowd.Add(zombie);
        }

        hands.Root.Active = false;
        new SceneObject("Marksman").Add<Marksman>(marksman =>
        {
            marksman.Crowd = crowd;
            marksman.Eye = place;
            marksman.KillsAll = areAllKilled;
        });
    }

    private sealed class Marksman : Component
    {
        public List<ZombieWalk> Crowd { get; set; } = [];

        public Vector3 Eye { get; set; }

        public bool KillsAll { get; set; }

        protected override void Started() => StartRoutine(Fire());

        /// <summary>
        /// Drives ZombieEffect by hand, once a step, for as long as the Marksman is in the scene.
        /// </summary>
        protected override void Step() => ZombieEffect.instance.Update();

        private IEnumerator<Wait> Fire()
        {
            yield return Wait.Seconds(At - 0.8f);
            if (KillsAll)
            {
                foreach ((int i, ZombieWalk walker) in Crowd.Index())
                {
                    // Even indices are hit in the head, odd ones in the belly, so both kinds of
                    // wound lie side by side.
                    if (i % 2 == 0)
                    {
                        // Less than the gun's damage of 70. Hit passes no damage of its own.
                        walker.curHeadHP = 40;
                        Hit(i, ZombiePart.Head);
                        continue;
                    }

                    Vector3 belly = walker.Object.Position + new Vector3(0f, 1.1f, 0f);
                    walker.BeHit(5000, ZombiePart.BodyUpper, belly, belly - Eye, false, false, false, false);
                }

                yield break;
            }

            // Frozen 0.8 seconds ahead of the other shots, so that the ice is there when the
            // bullet comes.
            Crowd[6].FreezeZombie();
            Crowd[6].zombieSbApEffControl!.ActiveEffect(Skill_Type.Ice);
            yield return Wait.Seconds(0.8f);
            Crowd[0].curHeadHP = 40;
            Hit(0, ZombiePart.Head);
            Hit(1, ZombiePart.RightLegBelow);
            Crowd[2].curLArmHP = 40;
            Hit(2, ZombiePart.LeftArmBelow);
            Crowd[3].BeHit(500, ZombiePart.Hat, Crowd[3].Object.Position, Vector3.UnitZ, false, false, false, false);
            Crowd[4].BeHit(500, ZombiePart.Shield, Crowd[4].Object.Position, Vector3.UnitZ, false, false, false, false);
            // The flame: the one hit here with the third flag set, and with far less damage than
            // the direct hits around it.
            Crowd[5].BeHit(30, ZombiePart.BodyUpper, Crowd[5].Object.Position, Vector3.UnitZ, false, false, true, false);
            Crowd[6].BeHit(5000, ZombiePart.BodyUpper, Crowd[6].Object.Position, Vector3.UnitZ, false, false, false, false);
            // Unlike the direct hits above, this one has a real point, 1.35 above the feet, and a
            // direction from the eye, so that the man is thrown away from the shooter.
            Vector3 chest = Crowd[7].Object.Position + new Vector3(0f, 1.35f, 0f);
            Crowd[7].BeHit(5000, ZombiePart.BodyBelow, chest, chest - Eye, false, false, false, false);
        }

        private void Hit(int target, ZombiePart part)
        {
            // Looks through everything below the zombie for the receiver of this part. If the
            // model has none, Find gives null and the next statement throws, which ends the
            // routine.
            ZombiePartDetectOnHit receiver = Crowd[target]
                .Object.GetAllBelow<ZombiePartDetectOnHit>()
                .Find(found => found.part == part)!;
            receiver.BeHit(receiver.Object.Position, receiver.Object.Position - Eye, false);
        }
    }
}
