/*
 * Poses walkers and creatures in the studio, or lets walkers drop as ragdolls, and asserts that
 * the pictures have enough contrast. Every scene starts with Ground, which sets up the light, the
 * collision layers and the floor that falling bodies need. Fall turns a posed walker into a pushed
 * ragdoll but lets no time pass, so its caller has to provide the seconds in which the body lands.
 * Freeze serves the creatures instead and holds a previewed model at one moment of a clip.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Art.Motion;
using SableFen.Engine;
using SableFen.Game.Battle.Preview;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Pictures;

/// <summary>The common dead from three metres: how clothes, hair and wounds look in every posture, and on the ground.</summary>
public sealed class PostureTests
{
    /// <summary>
    /// The index counts for more than order: entry i is worn by people[i] and stands at x = (i - 2)
    /// * 1.15, so five entries spread evenly from -2.3 to 2.3.
    /// </summary>
    private static readonly (string Clip, float Time, float Yaw)[] postures =
    [
        ("Idle", 3.75f, 180f),
        ("MoveWalk", 0.2f, 135f),
        ("AttackRightHandDown", 0.45f, 200f),
        ("BeHitFire", 0.5f, 165f),
        ("MoveRun", 0.35f, 20f),
    ];

    /// <summary>Where a blow came from, and where it struck.</summary>
    private static readonly (Vector3 Direction, float Height, float Yaw)[] falls =
    [
        (new(0.1f, 0f, 1f), 1.4f, 170f),
        (new(-0.3f, 0f, -1f), 1.2f, 200f),
        (new(1f, 0.1f, 0.3f), 0.7f, 90f),
    ];

    public static TheoryData<WalkerKind, string> People
    {
        get
        {
            TheoryData<WalkerKind, string> people = [];
            foreach (WalkerBody body in Enum.GetValues<WalkerKind>().SelectMany(Walkers.Of))
            {
                people.Add(body.Kind, body.Look.Name);
            }

            return people;
        }
    }

    [PictureTheory]
    [MemberData(nameof(People))]
    public void Clothes_stay_on_who_moves_and_falls(WalkerKind kind, string look)
    {
        // At least five bodies of this look are needed: the standing row takes indices 0 to 4, and
        // the fallen reuse 0, 2 and 4. Fewer end in an index error.
        WalkerBody[] people = [.. Walkers.Everybody(kind).Where(one => one.Look.Name == look)];
        (Screenshot high, Screenshot low) = Studio.BothQualities(
            $"postures/{kind}-{look}",
            () =>
            {
                Studio.Resize(1920, 1080);
                Camera camera = Ground();
                camera.FieldOfView = 40f;
                camera.Object.Position = new Vector3(0f, 2.5f, -4.4f);
                camera.Object.LookAt(new Vector3(0f, 0.5f, 0f));
                foreach ((int i, (string clip, float time, float yaw)) in postures.Index())
                {
                    Figures.Pose(
                        WalkerClips.Find(clip)!,
                        new Vector3((i - 2f) * 1.15f, 0f, 0.9f),
                        yaw,
                        time,
                        (renderer, armature) => people[i].Wear(renderer, armature)
                    );
                }

                foreach ((int i, (Vector3 direction, float height, float yaw)) in falls.Index())
                {
                    // The start is moved back against the push, so that the body is driven towards
                    // its slot. The first, with its slot at (-1.5, 0, -0.9), starts at (-1.57, 0,
                    // -1.6).
                    Fall(people[i * 2], new Vector3((i - 1f) * 1.5f, 0f, -0.9f) - direction * 0.7f, yaw, direction, height);
                }
            },
            4f
        );
        Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}"));
    }

    /// <summary>Seen over their heads, as by who has shot them: a skirt between two thighs is one cloth.</summary>
    [PictureTheory]
    [InlineData("Landlady")]
    [InlineData("Fisherman")]
    public void Skirts_and_coats_lie_on_the_fallen(string look)
    {
        const int Bodies = 12;
        // Begin fills the camera and the bodies and See only reads them, so Begin has to stay the
        // first step of the series.
        Camera? camera = null;
        var fallen = new SceneObject[Bodies];
        void Begin()
        {
            Studio.Resize(720, 540);
            camera = Ground();
            camera.FieldOfView = 50f;
            WalkerBody body = Walkers.Of(WalkerKind.Homeless).First(one => one.Look.Name == look);
            for (int i = 0; i < Bodies; i++)
            {
                // The remainders vary the cases: the sideways push cycles through -1, 0 and 1
                // while the push along z flips, so twelve bodies meet all six pairs twice. Body 7
                // is pushed along (0, 0.1, -1), stands at (5.25, 0, 0), is struck at 1.7 and
                // starts from MoveRun.
                var direction = new Vector3(i % 3 - 1, 0.1f, i % 2 == 0 ? 1f : -1f);
                var place = new Vector3((i % 4 - 1.5f) * 3.5f, 0f, (i / 4 - 1f) * 3.5f);
                fallen[i] = Fall(body, place, i * 24f, direction, 0.5f + i % 4 * 0.4f, falling[i % falling.Length]);
            }

            Run.Current.StepFor(5f);
        }

        void See(int i)
        {
            Armature armature = fallen[i].Get<Armature>()!;
            // The flattened line from spine to hips points towards the feet of a lying body. The
            // camera hangs 1.5 above the hips and 0.9 back along that line. The body must be down
            // by now, as an upright torso leaves the vector almost no length to normalize.
            Vector3 hips = armature[Bip.Pelvis].Position,
                ahead = Vector3.Normalize((hips - armature[Bip.Spine2].Position) with { Y = 0f });
            camera!.Object.Position = hips - ahead * 0.9f + Vector3.UnitY * 1.5f;
            camera.Object.LookAt(hips + ahead * 0.25f);
        }

        List<Screenshot> shots = Studio.Series([
            ($"postures/skirt-{look}", Begin),
            .. Enumerable.Range(0, Bodies).Select(i => ($"postures/skirt-{look}-{i}", (Action)(() => See(i)))),
        ]);
        Assert.All(shots.Skip(1), shot => Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}"));
    }

    /// <summary>Standing, on its way, attacking, hit and dead, from the front and from behind.</summary>
    [PictureTheory]
    [InlineData("Hound", "Idle", "Run", "Leap", "Hit", "Death")]
    [InlineData("Drowned", "Idle", "Wade", "Totter", "Hit", "Blown")]
    [InlineData("Bat", "Hover", "Fly", "Bite", "Hit", "Death")]
    [InlineData("Rafter", "Idle", "Crawl", "Strike", "Hit", "Death")]
    [InlineData("Toad", "Idle", "Hop", "Butt", "Swell", "Swell")]
    [InlineData("Apothecary", "Idle", "Walk", "Throw", "HitBody", "Death")]
    [InlineData("Quarryman", "Idle", "Walk", "Attack_RHand", "Behit", "Die")]
    [InlineData("Troll", "Idle", "Move", "Attack", "Behit", "Dead")]
    [InlineData("Foreman", "Idle", "Move", "Attack", "BeHit", "Dead")]
    [InlineData("Queen", "Idle", "Move", "Attack", "Howl", "Dead")]
    [InlineData("Chorister", "Idle", "Walk", "Attack", "Hit", "Death")]
    [InlineData("Stevedore", "Idle", "PickUp", "Throw", "Behit", "Dead")]
    [InlineData("Butcher", "Idle", "AppearAngry", "AttackKnife", "Behit", "Dead")]
    public void Creatures_stay_whole(string name, params string[] clips)
    {
        ZombieKind kind = ZombieKinds.All.First(one => one.Name == name);
        // The preview frame scales the camera's distance and the spacing alike, so small and large
        // kinds fill the picture to a similar degree.
        float size = kind.Preview.Frame;
        (Screenshot high, Screenshot low) = Studio.BothQualities($"postures/{name}", () =>
        {
            TestBundles.UseZombiePacks();
            new SceneObject("System").Add<VSystem>().On = false;
            Studio.Resize(1920, 1080);
            Camera camera = Ground();
            camera.FieldOfView = 46f;
            camera.Object.Position = new Vector3(0f, size * 1.15f, -size * 2.7f);
            camera.Object.LookAt(new Vector3(0f, size * 0.25f, 0f));
            foreach ((int i, string clip) in clips.Index())
            {
                // The near row, at 200 degrees, shows the front and the far row, at 30, the back;
                // each further column is turned by another 12 degrees.
                foreach ((int row, float yaw) in ((float[])[200f, 30f]).Index())
                {
                    var place = new SceneObject("Place")
                    {
                        LocalPosition = new Vector3((i - 2f) * size * 0.55f, 0f, (row - 0.45f) * size * 1.1f),
                        LocalAngles = new Vector3(0f, yaw + i * 12f, 0f),
                    };
                    ZombiePreviewer previewer = Templates.Create(ZombiePreviewer.Path)!.Get<ZombiePreviewer>()!;
                    previewer.Setup(new PreviewZBInfo(1000 + 10 * (int)kind.Model, 0, 0), place);
                    previewer.ShowModel();
                    Freeze(
                        previewer.zbBase!.Object,
                        name == "Stevedore" ? StevedoreClips.All[clip] : Clips.Load($"{AnimConst.ClipFolder}{name}/{clip}")!,
                        i
                    );
                }
            }
        });
        Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}"));
    }

    private static void Freeze(SceneObject body, Clip clip, int number)
    {
        // The components that already move the body go first, or they could pose the same bones as
        // the new player.
        foreach (Component moving in ((Component?[])[body.Get<Animator>(), body.Get<ClipPlayer>()]).OfType<Component>().ToArray())
        {
            moving.Remove();
        }

        ClipPlayer player = body.Add<ClipPlayer>();
        ClipState state = player.Add(clip.WithoutEvents(), "shown");
        player.Play("shown");
        // The fifth clip is held near its end, the others at 40 percent: a clip of two seconds
        // stops at 1.98 or at 0.8. This is why the Toad can name Swell twice and still show two
        // poses.
        float share = number == 4 ? 0.99f : 0.4f;
        (state.Time, state.Speed, state.Wrap) = (clip.Seconds * share, 0f, WrapMode.Clamp);
        player.SampleNow();
    }

    private static readonly string[] falling = ["Idle", "MoveWalk", "MoveRun", "AttackRightHandDown", "BeHitFire"];

    private static Camera Ground()
    {
        Camera camera = StudioLight.Build(4f, 0f);
        Atmosphere.Current.FogDensity = 0f;
        GlobalLayers.SetLayerCollisions();
        // The centre lies half a unit down and the box is one unit thick, so its top is at y = 0,
        // where the figures stand.
        new SceneObject("Ground")
        {
            LocalPosition = new Vector3(0f, -0.5f, 0f),
            LocalScale = new Vector3(40f, 1f, 40f),
            Layer = GlobalLayers.Ground,
        }.Add<BoxCollider>();
        return camera;
    }

    private static SceneObject Fall(
        WalkerBody body,
        Vector3 place,
        float yaw,
        Vector3 direction,
        float height,
        string clip = "Idle"
    )
    {
        SceneObject figure = Figures.Pose(WalkerClips.Find(clip)!, place, yaw, 0.3f, (renderer, armature) =>
            body.Wear(renderer, armature)
        );
        // The clip player is switched off before the ragdoll takes over, or it would keep writing
        // the clip's pose over the fall.
        figure.Get<ClipPlayer>()!.On = false;
        var ragdoll = new ZombieRagdoll(figure.Add<Fallen>(), RagdollBoneType.HumanBone);
        ragdoll.CreateRagdoll();
        var push = new RagdollEffect();
        // The direction is normalized, so its length in the tables doesn't change the force. The
        // blow lands at the given height straight above the place.
        push.SetForceEffect(Vector3.Normalize(direction) * 2500f, place + new Vector3(0f, height, 0f));
        ragdoll.ApplyRagdollEffect(push);
        return figure;
    }

    /// <summary>
    /// The ragdoll is built on a zombie component, which a posed figure lacks. This one answers
    /// Homeless whatever kind of walker wears it.
    /// </summary>
    private sealed class Fallen : ZombieBase
    {
        public override ZombieModel ZOMBIE_TYPE => ZombieModel.Homeless;
    }
}
