/*
 * Renders zombies and hounds near the camera under shots, fire, explosions and the light of a
 * bridge, and checks by colour that they can still be made out. Most tests build a street, call
 * Look for the camera, pose figures and have Studio take both qualities at a given moment. Some
 * count burnt-out pixels in a part of the picture, others ask for contrast or compare with a
 * second picture that lacks one light or effect. BuildShot uses a real player, whose routine fires
 * at a set time just before the picture.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.PlayerData;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Pictures;

/// <summary>Bodies at the distances at which they are fought, in both qualities. Light and effects must not hide them.</summary>
public sealed class CloseUpTests
{
    /// <summary>
    /// The same id is used for the equipped item and for the gun's record, and the two must agree.
    /// </summary>
    private const int Rifle = 1;
    /// <summary>
    /// Shared by the routine that fires and the test that takes the picture 0.01 seconds later, so
    /// the flash is caught at its start.
    /// </summary>
    private const float ShotTime = 1.5f;

    [PictureFact]
    public void A_zombie_at_two_metres_keeps_its_colours_during_a_shot()
    {
        (Screenshot high, Screenshot low) = Studio.BothQualities("zombie-shot", BuildShot, ShotTime + 0.01f);
        // The area holds the body of the nearest zombie, of which no more than 4 % may be burnt
        // out.
        Assert.All([high, low], shot => Assert.InRange(shot.Share(0.42, 0.35, 0.52, 0.85, IsBurntOut), 0, 0.04));
    }

    [PictureFact]
    public void Clothes_and_skin_from_near()
    {
        (WalkerKind Kind, int Look)[][] groups =
        [
            [(WalkerKind.Homeless, 0), (WalkerKind.Homeless, 4), (WalkerKind.Homeless, 3), (WalkerKind.Homeless, 1)],
            [(WalkerKind.Policeman, 1), (WalkerKind.Machinist, 0), (WalkerKind.Homeless, 2), (WalkerKind.Policeman, 0)],
        ];
        for (int group = 0; group < groups.Length; group++)
        {
            (Screenshot high, Screenshot low) = Studio.BothQualities($"zombie-materials-{group + 1}", () =>
            {
                StudioLight.Build(1.9f, 1.15f);
                foreach ((int i, (WalkerKind kind, int look)) in groups[group].Index())
                {
                    // Four figures stand at x = -0.84, -0.28, 0.28 and 0.84, turned by 171 to 189
                    // degrees.
                    Figures.Walker(kind, look, new Vector3((i - 1.5f) * 0.56f, 0f, 0.2f), 180f + (i - 1.5f) * 6f, "Idle", 3.75f);
                }
            });
            Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.1, $"{shot.Contrast}"));
        }
    }

    [PictureFact]
    public void Every_gait_from_the_player_s_side()
    {
        string[] gaits = ["MoveWalk", "MoveWalk3", "MoveWalk2", "MoveWalkFast", "MoveRun2", "MoveWalkFast2", "MoveRun"];
        (Screenshot high, Screenshot low) = Studio.BothQualities("walks", () =>
        {
            Street.Instantiate();
            Look(new Vector3(0f, 1.6f, 1.5f), new Vector3(0f, 1f, 6f), 44f);
            foreach ((int i, string gait) in gaits.Index())
            {
                // Every second figure stands 0.7 farther back, so seven of them fit without hiding
                // one another.
                var position = new Vector3((i - 3) * 0.78f, 0f, 5.9f + i % 2 * 0.7f);
                // i % 4 % 3 gives the kinds 0, 1, 2, 0, 0, 1, 2. The look, i % 4, differs where
                // the kind repeats, so no two neighbours are dressed alike.
                Figures.Walker((WalkerKind)(i % 4 % 3), i % 4, position, 180f - (i - 3) * 4f + 14f, gait, 0.1f + i * 0.06f);
            }
        });
        Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.1, $"{shot.Contrast}"));
    }

    /// <summary>The far row fell by clips, the near one as ragdolls, all shot in the chest from the front.</summary>
    [PictureFact]
    public void Corpses_lie_in_many_ways()
    {
        string[] deaths = ["DeadBodyUpper1", "DeadHead2", "DeadBodyUpper2", "DeadHead1", "DeadBodyUpper3"];
        (Screenshot high, Screenshot low) = Studio.BothQualities(
            "corpses",
            () =>
            {
                Street.Instantiate();
                Look(new Vector3(0f, 3.1f, 2.2f), new Vector3(0f, 0f, 7.2f), 44f);
                // Ragdolls need something to fall on. The top of this box is at 0, level with the
                // figures' feet.
                new SceneObject("Ground")
                {
                    LocalPosition = new Vector3(0, -0.5f, 0),
                    LocalScale = new Vector3(60, 1, 60),
                    Layer = GlobalLayers.Ground,
                }.Add<BoxCollider>();
                GlobalLayers.SetLayerCollisions();
                foreach ((int i, string death) in deaths.Index())
                {
                    // A time of 9 seconds shows the clips well after the fall. The last body lies
                    // nearer than the other four.
                    SceneObject fallen = Figures.Walker(
                        (WalkerKind)(i % 3),
                        i % 4,
                        new Vector3((i - 2) * 1.8f, 0f, i == 4 ? 7.6f : 9.2f),
                        180f,
                        death,
                        9f
                    );
                    SceneObject body = Figures.Walker(
                        WalkerKind.Homeless,
                        i,
                        new Vector3((i - 2) * 1.25f, 0f, 5.1f),
                        180f,
                        "MoveWalk",
                        i * 0.2f
                    );
                    // The clip would go on posing the bones that the ragdoll is to move.
                    body.Get<ClipPlayer>()!.On = false;
                    // A ragdoll wants a ZombieBase as its owner, and Fallen is one that does
                    // nothing more.
                    var ragdoll = new ZombieRagdoll(body.Add<Fallen>(), RagdollBoneType.HumanBone);
                    ragdoll.CreateRagdoll();
                    var push = new RagdollEffect();
                    // Pushes away from the camera at a height of 1.3, about the chest. The ragdoll
                    // has to be created before the push is applied to it.
                    push.SetForceEffect(Vector3.UnitZ * 3000f, body.Position + new Vector3(0f, 1.3f, 0f));
                    ragdoll.ApplyRagdollEffect(push);
                }
            },
            3f
        );
        Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.1, $"{shot.Contrast}"));
    }

    [PictureTheory]
    [InlineData(0.14f)]
    [InlineData(0.4f)]
    public void An_explosion_leaves_the_zombies_beside_it_visible(float seconds)
    {
        (Screenshot high, Screenshot low) = Studio.BothQualities(
            $"explosion-{seconds:0.00}",
            () =>
            {
                Street.Instantiate();
                Look(new Vector3(0f, 1.7f, 0.5f), new Vector3(0f, 1.6f, 9f), 50f);
                Figures.Walker(WalkerKind.Homeless, 0, new Vector3(-2.6f, 0f, 7f), 165f, "MoveWalk3", 0.2f);
                Figures.Walker(WalkerKind.Policeman, 1, new Vector3(2.2f, 0f, 6f), 200f, "MoveWalk", 0.5f);
                // The blast is at z = 9, behind both zombies, so its light and fire surround them
                // in the picture.
                EffectPoolManager.instance.SpawnEff("Effects/FX Explosion Fireball Upward Small Ver 2")!.Position = new Vector3(
                    0f,
                    0f,
                    9f
                );
            },
            seconds
        );
        Assert.All([high, low], shot => Assert.InRange(shot.Share(0.2, 0.2, 0.8, 0.9, IsBurntOut), 0, 0.06));
    }

    /// <summary>Two metres from the player, in the slow motion of the last kill. Under several layers of fire he would be a flat orange shape.</summary>
    [PictureFact]
    public void Who_is_thrown_through_a_blast_keeps_his_relief()
    {
        (Screenshot High, Screenshot Low) Shots(bool isBurnt, bool isBlast) =>
            Studio.BothQualities(
                $"in-blast{(isBurnt ? "-burnt" : "")}{(isBlast ? "" : "-without")}",
                () =>
                {
                    // The four variants share this scene and differ only in the two flags, so any
                    // difference between pictures comes from the burning or the blast.
                    Street.Instantiate();
                    Look(new Vector3(0f, 1.7f, 0f), new Vector3(0f, 0.9f, 2.4f), 65f);
                    SceneObject body = Figures.Walker(WalkerKind.Homeless, 0, new Vector3(0f, 0.4f, 2f), 220f, "MoveWalk", 0.3f);
                    if (isBurnt)
                    {
                        body.Add<ZombieSbApEffControl>().ActiveEffect(Skill_Type.Fire);
                    }

                    if (isBlast)
                    {
                        EffectPoolManager.instance.SpawnEff("Effects/FX Explosion Fireball Upward Small Ver 2")!.Position =
                            new Vector3(0.2f, 0f, 2.2f);
                    }
                },
                0.4f
            );

        // What is charred of him is black: how much that changes the picture is how much of him shows.
        (Screenshot high, Screenshot low) = Shots(isBurnt: false, isBlast: true);
        (Screenshot highBurnt, Screenshot lowBurnt) = Shots(isBurnt: true, isBlast: true);
        (Screenshot clear, _) = Shots(isBurnt: false, isBlast: false);
        (Screenshot clearBurnt, _) = Shots(isBurnt: true, isBlast: false);
        // A signed sum of the loss in green from plain to burnt. It grows with the visible area of
        // the body, while fire that covers him looks alike in both pictures and adds little.
        double Change(Screenshot plain, Screenshot burnt) =>
            Where().Sum(at => plain.PixelAt(at.U, at.V).G - burnt.PixelAt(at.U, at.V).G);
        // 60 by 120 points over the part of the picture where he is, from 0.42 to 0.56 across and
        // from 0.3 to 0.85 in height.
        IEnumerable<(double U, double V)> Where() =>
            from i in Enumerable.Range(0, 60)
            from j in Enumerable.Range(0, 120)
            select (0.42 + i * 0.14 / 60, 0.3 + j * 0.55 / 120);
        // The change without a blast is the measure: if that is 1000 and the change within it 500,
        // the ratio is 0.5 and passes. Both qualities are divided by the clear pictures in high
        // quality.
        Assert.All([Change(high, highBurnt), Change(low, lowBurnt)], change =>
            Assert.InRange(change / Change(clear, clearBurnt), 0.4, 1)
        );
    }

    [PictureTheory]
    [InlineData(0.017f)]
    [InlineData(0.05f)]
    public void A_grenade_at_the_player_s_feet_does_not_whiten_the_picture(float seconds)
    {
        (Screenshot high, Screenshot low) = Studio.BothQualities(
            $"grenade-at-feet-{seconds:0.00}",
            () =>
            {
                Street.Instantiate();
                Look(new Vector3(0f, 1.7f, 0f), new Vector3(0f, 0.7f, 3f), 60f);
                // One unit before the camera and on the ground, so the flash fills far more of the
                // view than one down the street.
                EffectPoolManager.instance.SpawnEff("Effects/FX Explosion Fireball Upward Small Ver 2")!.Position = Vector3.UnitZ;
            },
            seconds
        );
        Assert.All([high, low], shot => Assert.InRange(shot.Share(0, 0, 1, 1, IsBurntOut), 0, 0.15));
    }

    [PictureFact]
    public void Zombies_and_hounds_on_the_bridge_are_not_black_shapes()
    {
        var plan = new CausewayBridge();
        var model = new PlaceModel(plan);
        Post post = plan.Posts[0];
        // The post reckons on the ground in two dimensions; its Y becomes the world's Z.
        Vector3 At(float distance, float bearing) => new(post.At(distance, bearing).X, 0f, post.At(distance, bearing).Y);
        void Build()
        {
            model.Instantiate();
            Look(At(0f, 0f) + new Vector3(0f, 1.7f, 0f), At(14f, 0f) + new Vector3(0f, 2f, 0f), 42f);
            for (int i = 0; i < 7; i++)
            {
                float bearing = (i - 3) * 8f;
                // i * 5 % 7 runs through 0, 5, 3, 1, 6, 4, 2, so the seven walkers get seven
                // distances from 11 to 20.6 in mixed order; for i = 1 it is 11 + 5 * 1.6 = 19.
                Figures.Walker(
                    (WalkerKind)(i % 3),
                    i % 4,
                    At(11f + i * 5 % 7 * 1.6f, bearing),
                    post.Facing(bearing),
                    "MoveWalk",
                    i * 0.15f
                );
            }

            // Three hounds at 8, 9 and 10 away, on bearings of -20, 0 and 20, nearer than any
            // walker.
            foreach (int i in (int[])[0, 1, 2])
            {
                Figures.Pose(
                    HoundClips.Find("Run")!,
                    At(8f + i, i * 20f - 20f),
                    post.Facing(-25f),
                    i * 0.1f,
                    (renderer, armature) => Hounds.Wear(renderer, armature, i, i)
                );
            }
        }

        Studio.Shot("bridge-fill", Build);
        Screenshot filled = Studio.Shot("bridge-fill", Build, quality: Quality.Low);
        Screenshot unfilled = Studio.Shot(
            "bridge-no-fill",
            () =>
            {
                Build();
                // Put out after Build, so the scene is otherwise the same. At the two points
                // checked, red must then be over 15 % stronger with the fill light than without.
                Atmosphere.Current.FillLight = Color.Black;
            },
            quality: Quality.Low
        );

        // The chest of the nearest walker, and the flank of the hound on the right.
        Assert.All([(0.168, 0.6), (0.775, 0.69)], ((double U, double V) at) =>
            Assert.True(filled.PixelAt(at.U, at.V).R > unfilled.PixelAt(at.U, at.V).R * 1.15f, $"{at}")
        );
    }

    /// <summary>
    /// Blue isn't asked about, so pale yellow counts as burnt out as well as white, while an orange
    /// with green at 0.6 does not.
    /// </summary>
    private static bool IsBurntOut(Color color) => color.R > 0.85f && color.G > 0.8f;

    /// <summary>
    /// Also used by other tests of this assembly. It adds a new camera each time, so it is called
    /// once for a scene.
    /// </summary>
    internal static void Look(Vector3 from, Vector3 at, float fieldOfView)
    {
        var eye = new SceneObject("Camera") { LocalPosition = from };
        eye.LookAt(at);
        eye.Add<Camera>(camera => camera.FieldOfView = fieldOfView);
    }

    private static void BuildShot()
    {
        VSystem game = new SceneObject("System").Add<VSystem>();
        // The system has to exist for the player and the effects, but its own updates are kept
        // from running.
        game.On = false;
        Street.Instantiate();
        Figures.Walker(WalkerKind.Homeless, 0, new Vector3(-0.1f, 0f, 2.1f), 184f, "MoveWalk3", 0.2f);
        Figures.Walker(WalkerKind.Policeman, 1, new Vector3(-1.3f, 0f, 2.7f), 156f, "MoveWalk", 0.5f);
        Figures.Walker(WalkerKind.Homeless, 3, new Vector3(1.3f, 0f, 3.1f), 202f, "MoveWalkFast", 0.3f);
        // The scene, the equipped item and the gun's record are set before the player is created
        // and Init is called.
        game.curSceneID = SceneID.City_Corner;
        game.userData.equipedItems = new Dictionary<int, int> { [0] = Rifle };
        game.userData.guns[Rifle] = new InfoGun { gun_id = Rifle };
        game.player = Templates.Create("Prefab/Player/Player")!.Get<PlayerController>();
        game.player!.Init();
        game.player.Object.SetPose(new Vector3(0f, 1.7f, 0f), Angles.ToRotation(9f, 0f));
        // Made equal to the pose just given, so there is no other direction left for the view to
        // turn to.
        game.player.destinationRot = game.player.Object.Rotation;
        game.player.StartRoutine(Shoot(game.player));
    }

    /// <summary>The blood of the last hit is still in the air when the next shot lights the body.</summary>
    private static IEnumerator<Wait> Shoot(PlayerController player)
    {
        // The two waits add up to ShotTime: blood at 1.44, the shot at 1.5, the picture at 1.51.
        yield return Wait.Seconds(ShotTime - 0.06f);
        ZombieEffect.instance.PlayEffectByPart(new Vector3(-0.24f, 1.36f, 1.9f), ZombiePart.BodyUpper);
        ZombieEffect.instance.Update();
        yield return Wait.Seconds(0.06f);
        player.gun.Fire(true);
    }

    private sealed class Fallen : ZombieBase
    {
        public override ZombieModel ZOMBIE_TYPE => ZombieModel.Homeless;
    }
}
