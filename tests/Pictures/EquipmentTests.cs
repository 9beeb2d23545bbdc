/*
 * Photographs zombies with hats, shields and event gear, alone in the studio or as a crowd of
 * thirty. The studio pictures get light and camera from StudioLight, bodies from Stand and worn
 * pieces from Put, which hangs a mesh on a bone. Crowd goes another way: it spawns through the
 * game's own pool and starts the zombies walking, so its callers set up navigation first. Most
 * tests only make pictures for people to look at; the lying shield and the crowd at the city
 * corner are also checked by their pixels.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Equipment;
using SableFen.Art.Motion;
using SableFen.Art.Places;
using SableFen.Art.Surfaces;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Routes;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Pictures;

/// <summary>Hats on heads and shields in hands, from near.</summary>
public sealed class EquipmentTests
{
    [PictureFact]
    public void Hats() => Studio.Shot("hats", () =>
        {
            StudioLight.Build(2.6f, 1.70f).FieldOfView = 32f;
            // One look for each hat in the list below, so a longer list needs more entries. Each
            // number must exist among the looks of the kind chosen for that hat.
            int[] wearers = [0, 1, 3, 5, 3, 2, 3, 0, 2];
            HatDesign[] hats =
            [
                .. Art.Equipment.Hats.Souwesters,
                .. Art.Equipment.Hats.Stokers,
                .. Art.Equipment.Hats.Constables,
            ];
            for (int i = 0; i < hats.Length; i++)
            {
                // The limits 4 and 7 follow the order and sizes of the groups joined above; a hat
                // added to the first group would shift the later ones onto the wrong kind of head.
                WalkerKind kind =
                    i < 4 ? WalkerKind.Homeless
                    : i < 7 ? WalkerKind.Machinist
                    : WalkerKind.Policeman;
                // Centres the row: with nine hats X runs from -1.2 to 1.2. Every second body
                // stands 0.12 further back and is turned the other way.
                Armature body = Stand(
                    kind,
                    wearers[i],
                    new Vector3((i - (hats.Length - 1) * 0.5f) * 0.30f, 0, (i % 2) * 0.12f),
                    180 + (i % 2 == 0 ? 38 : -14)
                );
                // The conjugate undoes the head bone's own rotation, so the hat sits upright in
                // the body's axes and not in the bone's.
                Put(body, Bip.Head, hats[i].Mesh, Quaternion.Conjugate(HumanSkeleton.Shared[Bip.Head].Rotation));

                // And its inside, once it was shot off.
                new SceneObject("Hat")
                {
                    // Keeps the X of the wearer, so the loose hat hangs right above the same hat
                    // being worn.
                    LocalPosition = body.Object.LocalPosition with { Y = 1.9f, Z = 0f },
                    LocalAngles = new Vector3(-65, 180 + (i % 2 * 30 - 15), 0),
                }.Add<MeshRenderer>(renderer =>
                {
                    renderer.Mesh = hats[i].Mesh;
                    renderer.Material = Patterns.Painted(3.2f).With("cloth", Color.White);
                });
            }
        });

    /// <summary>No hair, bandage or ear sticks out of a hat.</summary>
    [PictureTheory]
    [InlineData(WalkerKind.Homeless)]
    [InlineData(WalkerKind.Policeman)]
    [InlineData(WalkerKind.Machinist)]
    public void Everybody_who_takes_hats_has_room_in_them(WalkerKind kind) => Studio.Shot($"hats-on-{kind}", () =>
        {
            const int Columns = 10;
            const float Distance = 5f;
            Studio.Resize(1920, 1080);
            Camera camera = StudioLight.Build(Distance, 0f);
            camera.FieldOfView = 22f;
            // Replaces the pose from StudioLight with a level view from 5 away; the narrow field
            // of view keeps the perspective of the outer heads small.
            camera.Object.LocalPosition = new Vector3(0f, 0f, -Distance);
            camera.Object.LocalAngles = default;
            IReadOnlyList<HatDesign> hats = kind switch
            {
                WalkerKind.Policeman => Art.Equipment.Hats.Constables,
                WalkerKind.Machinist => Art.Equipment.Hats.Stokers,
                _ => Art.Equipment.Hats.Souwesters,
            };
            // Index is taken twice on purpose. The inner number is the person's place among all
            // looks of the kind, which Stand needs; the outer one counts only those who take hats
            // and sets the place in the grid. If looks 0 and 2 take hats, i is 0 and 1 while look
            // is 0 and 2.
            foreach (
                (int i, (int look, WalkerBody person)) in Walkers.Of(kind).Index().Where(one => one.Item.Look.TakesHats).Index()
            )
            {
                // Ten to a row, the next row 0.55 lower. Taking off 1.66 times the height brings
                // tall and short heads level: a person of height 1 in the first row stands at
                // -1.11, and a point 1.66 above that is at 0.55.
                var place = new Vector3(
                    (i % Columns - (Columns - 1) / 2f) * 0.34f,
                    0.55f - i / Columns * 0.55f - 1.66f * person.Look.Height,
                    0f
                );
                Armature body = Stand(kind, look, place, i % 2 == 0 ? 200 : 140);
                SkinnedRenderer skin = body.Object.Get<SkinnedRenderer>()!;
                // Rows are closer together than a body is tall, so whole bodies would cover the
                // heads below them.
                skin.ShowOnly((int)BodyPart.Head);
                (skin.LodBias, skin.Feet) = (100f, []);
                // Starts again with the first hat when there are more heads than hats.
                Put(body, Bip.Head, hats[i % hats.Count].Mesh, Quaternion.Conjugate(HumanSkeleton.Shared[Bip.Head].Rotation));
            }
        });

    /// <summary>What live events put on their heads.</summary>
    [PictureFact]
    public void EventItems() => Studio.Shot("event-hats", () =>
        {
            StudioLight.Build(2.2f, 1.70f).FieldOfView = 32f;
            foreach (
                (int place, WalkerKind kind) in new[] { WalkerKind.Homeless, WalkerKind.Machinist, WalkerKind.Policeman }.Index()
            )
            {
                foreach ((int item, string name) in new[] { "EventPumpkin", "EventFestive" }.Index())
                {
                    // Gives six places side by side, two for each kind: the first pair at -2.5 and
                    // -1.5 steps of 0.34, the last at 1.5 and 2.5.
                    Armature body = Stand(kind, 0, new Vector3((place * 2 + item - 2.5f) * 0.34f, 0, 0), item == 0 ? 200 : 160);
                    // Only the pumpkin brings a material of its own; null lets Put fall back on
                    // its white painted one.
                    Put(
                        body,
                        Bip.Head,
                        Assets.Load<Mesh>($"DataEvents/Equip/{name}")!,
                        Quaternion.Conjugate(HumanSkeleton.Shared[Bip.Head].Rotation),
                        item == 0 ? Assets.Load<Material>("DataEvents/Equip/EventCandle") : null
                    );
                }
            }
        });

    /// <summary>What live events paint them with and put into their hands.</summary>
    [PictureFact]
    public void EventSkins() =>
        Studio.Shot(
            "event-skins",
            () =>
            {
                StudioLight.Build(2.9f, 1.25f).FieldOfView = 36f;
                WalkerKind[] kinds = [WalkerKind.Homeless, WalkerKind.Machinist, WalkerKind.Policeman];
                foreach ((int index, string skin) in new[] { "BonePaint", "Frostbite" }.Index())
                {
                    foreach ((int place, WalkerKind kind) in kinds.Index())
                    {
                        // Six in one row, three for each skin. The yaw changes by 9 for each
                        // place, from 202.5 at the first to 157.5 at the last.
                        Armature body = Stand(
                            kind,
                            place,
                            new Vector3((index * 3 + place - 2.5f) * 0.52f, 0, 0),
                            180 - (index * 3 + place - 2.5f) * 9f
                        );
                        // Plays the idle clip so that the half second given to Studio.Shot brings
                        // the body out of its rest pose.
                        ClipPlayer player = body.Object.Add<ClipPlayer>();
                        player.Add(WalkerClips.Find("Idle")!, "shown");
                        player.Play("shown");
                        // Comes after Stand, in which Wear sets up this renderer, so that the
                        // event skin has the last word.
                        body.Object.Get<SkinnedRenderer>()!.Material = Assets.Load<Material>($"DataEvents/Skins/{skin}");
                        // The third kind, the policeman, stays without a tool.
                        if (place < 2)
                        {
                            string tool = index == 0 ? "EventFork" : "EventCane";
                            // Undoes the rotation of the hand bone. It serves twice below: the
                            // tool is first tipped by 90 and then turned by grip, and the offset,
                            // given in the body's axes, is turned by grip into those of the bone.
                            Quaternion grip = Quaternion.Conjugate(HumanSkeleton.Shared[Bip.Hand(Side.Right)].Rotation);
                            Put(
                                body,
                                Bip.Hand(Side.Right),
                                Assets.Load<Mesh>($"DataEvents/Equip/{tool}")!,
                                grip * Angles.ToRotation(90f, 0f, 0f),
                                at: Vector3.Transform(new Vector3(0.068f, -0.051f, 0f), grip)
                            );
                        }
                    }
                }
            },
            0.5f
        );

    [PictureFact]
    public void Shields() => Studio.Shot("shields", () =>
        {
            StudioLight.Build(4.4f, 0.8f);
            ShieldDesign[] shields = [.. ShieldDesign.Riots, .. HatchCovers.All];
            // Each shield is shown twice, above at yaw 165 and below at 25, so both sides can be
            // seen. The offset of 3.5 centres a row of eight.
            for (int i = 0; i < shields.Length * 2; i++)
            {
                var shield = new SceneObject("Shield")
                {
                    LocalPosition = new Vector3((i % shields.Length - 3.5f) * 0.72f, i < shields.Length ? 1.4f : 0.4f, 0),
                    LocalAngles = new Vector3(0, i < shields.Length ? 165 : 25, 0),
                };
                shield.Add<MeshRenderer>(renderer =>
                {
                    renderer.Mesh = shields[i % shields.Length].Mesh;
                    renderer.Material = Patterns.Painted(3.2f).With("cloth", Color.White);
                });
            }
        });

    /// <summary>Seen from as low as that, rim light could cover the whole board, which then looks like cardboard.</summary>
    [PictureTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_black_shield_is_black_on_the_ground_too(bool isLow)
    {
        // Lays the board on one side and then on the other by turning it 90 either way about X;
        // each side gets its own picture and check.
        foreach (float side in (float[])[90f, -90f])
        {
            Screenshot shot = Studio.Shot(
                $"shield-lies-{(side > 0f ? "back" : "face")}",
                () => Lay(side),
                quality: isLow ? Quality.Low : Quality.High
            );
            Assert.InRange(shot.Share(0, 0, 1, 1, pixel => pixel.G > 0.2f), 0, 0.2); // the lettering
        }

        static void Lay(float side)
        {
            Scenes.Load((int)SceneID.Prison);
            // Switches off the match that comes with the scene, as only the place and its light
            // are wanted.
            Gameplay.instance.On = false;
            // Read from a new Prison plan, so the post fits only as long as the loaded scene
            // follows the same plan.
            Post post = new Prison().Posts[2];
            Vector2 at = post.At(5f, 0f);
            SceneObject shield = Templates.Create(VDefine.Shield_Equip_Path + "Shield_Riot_001")!;
            SceneObject board = shield.Child("Board")!;
            board.LocalAngles = new Vector3(side, post.Yaw, 0f);
            BoxCollider form = board.Get<BoxCollider>()!;
            shield.Position = new Vector3(at.X, 0.1f, at.Y);
            // Worked out only after the board is turned and the shield is placed, because the
            // world point depends on both.
            Vector3 middle = board.ToWorldPoint(form.Centre - 0.1f * Vector3.UnitY);
            new SceneObject("Camera")
            {
                // Looks from where a player's eye is at that post. A view of 2 degrees spans about
                // 0.17 at a distance of 5, which keeps the ground around the board out of the
                // measured share.
                LocalPosition = post.Eye,
                LocalRotation = Angles.LookRotation(middle - post.Eye),
            }.Add<Camera>(camera => camera.FieldOfView = 2f);
        }
    }

    /// <summary>Thirty zombies in all they wear, as the pool hands them out: in daylight, and where they are met.</summary>
    [PictureFact]
    public void A_battleground_of_thirty()
    {
        Studio.Shot(
            "thirty-day",
            () =>
            {
                SceneObject cameraObject = StudioLight.Build(6.5f, 1.2f).Object;
                // Replaces the studio's pose: the camera stands higher and looks down, so the back
                // rows show over the front ones.
                cameraObject.Position = new Vector3(0f, 2.3f, -1.2f);
                cameraObject.LocalAngles = new Vector3(13f, 0f, 0f);
                var floor = new NavSolids();
                // Centred at -0.5 and 1 high, so the walkable top is at height 0, where the crowd
                // is placed. It has to be baked and in use before Crowd starts the zombies.
                floor.AddFloor(new Vector3(0f, -0.5f, 6f), new Vector3(30f, 1f, 30f), Quaternion.Identity);
                Navigation.Use(NavMesh.Bake(floor, new NavSettings()));
                // Five rows of six, every second row shifted by 0.5 to fill the gaps: number 7
                // stands at X -1.075, Z 4.55. The target lies far behind the camera, so they all
                // walk towards the viewer.
                Crowd(new Vector3(0f, 0f, -12f), i => new Vector3(
                    (i % 6 - 2.5f) * 1.05f + i / 6 % 2 * 0.5f,
                    0f,
                    3.2f + i / 6 * 1.35f
                ));
            },
            1.2f
        );

        // Made outside the setup, because the post is needed for it and both qualities are to show
        // the same ground.
        var ground = new BattlePlace.Ground(new CityCorner());
        Post post = ground.Plan.Posts[0];
        Screenshot high = Studio
            .BothQualities(
                "thirty",
                () =>
                {
                    ground.Model.Prepare();
                    ground.Model.Instantiate();
                    Navigation.Use(ground.Floor);
                    new SceneObject("Camera")
                    {
                        LocalPosition = new Vector3(post.X, 1.7f, post.Z),
                        LocalAngles = new Vector3(2f, post.Yaw, 0f),
                    }.Add<Camera>();
                    Crowd(new Vector3(post.X, 0f, post.Z), i =>
                    {
                        // Six rows of five, from 4.2 to 14.7 away from the post. The step between
                        // neighbours shrinks from 15 in the first row to 7 in the last, since the
                        // same step would spread distant rows too wide; odd rows are shifted by 4.
                        Vector2 at = post.At(4.2f + i / 5 * 2.1f, (i % 5 - 2) * (15f - i / 5 * 1.6f) + i / 5 % 2 * 4f);
                        return new Vector3(at.X, 0f, at.Y);
                    });
                },
                1.6f
            )
            .High;
        // Only the picture in high quality is checked; the low one is there to be looked at.
        Assert.True(high.Contrast > 0.05, $"{high.Contrast}");
    }

    /// <summary>
    /// Spawns thirty zombies at the places that placeOf gives for 0 to 29 and sends them towards
    /// target. Navigation must be in use before the call.
    /// </summary>
    internal static void Crowd(Vector3 target, Func<int, Vector3> placeOf)
    {
        VSystem game = new SceneObject("System").Add<VSystem>();
        // The system is needed only for its configuration and its pool; switched off, it does not
        // run a game of its own beside the picture.
        game.On = false;
        GlobalLayers.SetLayerCollisions();
        // Set before any zombie starts, so that each finds its goal when it begins to walk.
        TargetPositionZombie.instance.position = target;
        // One id above zero is enough, so rows with only a hat or only a shield count as dressed
        // too.
        ZombieRecord[] dressed = [.. game.GetConfigZombie().records.Where(row => row.hatId + row.shieldId > 0)];
        // Takes the first three matching rows in the order of the configuration, which need not be
        // one of each type.
        ZombieRecord[] plain =
        [
            .. game.GetConfigZombie()
                .records.Where(row => row.hatId + row.shieldId == 0 && row.zombieType is 1 or 14 or 17)
                .Take(3),
        ];
        for (int i = 0; i < 30; i++)
        {
            // Every fourth zombie is plain: numbers 3, 7 and 11 take plain rows 0, 1 and 2, and 15
            // starts again at 0. The others go through the dressed rows in steps of 7, so
            // neighbours differ in what they wear. Both lists must have rows, or the remainder
            // divides by zero.
            ZombieRecord row = i % 4 == 3 ? plain[i / 4 % plain.Length] : dressed[i * 7 % dressed.Length];
            // Spawned far away at first; StartAction below brings each to its real place, facing
            // the target.
            var zombie = game
                .zombilePool.SpawnZombieType((ZombieModel)row.zombieType, row.zombieId, new Vector3(1000f), true, 1f)!
                .Get<ZombieWalk>()!;
            zombie.SetOriginalSpeed(0.9f);
            zombie.SetAction("0");
            Vector3 place = placeOf(i);
            zombie.StartAction(AppearanceType.Normal, place, Angles.From(Angles.LookRotation(target - place)).Y);
        }
    }

    /// <summary>
    /// Dresses a body in one look of its kind. The skeleton is set while the armature is being
    /// added, so it is there when Wear receives the armature; look must be a valid index for the
    /// kind.
    /// </summary>
    private static Armature Stand(WalkerKind kind, int look, Vector3 place, float yaw)
    {
        var zombie = new SceneObject("Zombie") { LocalPosition = place, LocalAngles = new Vector3(0, yaw, 0) };
        Armature armature = zombie.Add<Armature>(added => added.Skeleton = HumanSkeleton.Shared);
        Walkers.Of(kind)[look].Wear(zombie.Add<SkinnedRenderer>(), armature);
        return armature;
    }

    /// <summary>
    /// Hangs a mesh on a bone as a child object, so it follows the bone when the body moves. Both
    /// at and rotation are in the bone's own axes, which is why callers pass the conjugate of its
    /// rotation. Without a material the piece gets white painted cloth.
    /// </summary>
    private static void Put(
        Armature body,
        string bone,
        Mesh mesh,
        Quaternion rotation,
        Material? material = null,
        Vector3 at = default
    )
    {
        var piece = new SceneObject("Piece", body.ObjectOn(bone)) { LocalPosition = at, LocalRotation = rotation };
        piece.Add<MeshRenderer>(renderer =>
        {
            renderer.CastsShadow = false;
            renderer.Mesh = mesh;
            renderer.Material = material ?? Patterns.Painted(3.2f).With("cloth", Color.White);
        });
    }
}
