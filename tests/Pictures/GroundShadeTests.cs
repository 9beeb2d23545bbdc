/*
 * Measures the dark patches and shadows that figures cast on the ground. Most tests take a picture
 * with the shade and one without it from the same scene, then divide or subtract the green of
 * matching pixels, so that paving, light and fog cancel out. Skins often lose their meshes first,
 * which leaves the shade in view with no body over it. The steps of a series share one scene: the
 * first builds it and fills the captured variables, and later ones take things away. Their order
 * must therefore match the indexes by which the shots are read.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Art.Effects;
using SableFen.Art.Places;
using SableFen.Art.Surfaces;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Limbs;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>Whom a clip lays down darkens the ground under his trunk; who stands, only under his feet.</summary>
public sealed class GroundShadeTests(ITestOutputHelper output)
{
    /// <summary>
    /// The first two entries of a skin's Feet are its soles; what follows them is the trunk's
    /// shade.
    /// </summary>
    private const int Soles = 2,
        Bodies = 3;

    private const string Limbs = "Zombies/ZombiePartAsset/Homeless/Zombie_0001_";

    private static readonly string[] fallen =
    [
        $"{Limbs}LegL_Mesh_01",
        $"{Limbs}HandR_Mesh_01",
        $"{Limbs}Head_Mesh_01",
        VDefine.Hat_Equip_Path + "Hat_Stoker_001",
        VDefine.Hat_Equip_Path + "Hat_Souwester_001",
        VDefine.Shield_Equip_Path + "Shield_HatchCover_001",
        VDefine.Shield_Equip_Path + "Shield_Riot_001",
    ];

    /// <summary>
    /// Clips are looked up by name in each giant's own set. The Stevedore has no walk here, so his
    /// Idle serves twice, at its start and at 30 percent of its length.
    /// </summary>
    private static readonly (
        string Stands,
        string Walks,
        string Lies,
        Func<string, Clip> Find,
        Action<SkinnedRenderer, Armature> Wear
    )[] bodies =
    [
        ("Idle", "Walk", "Die", name => QuarrymanClips.All[name], (skin, armature) => QuarrymanBody.Giant.Wear(skin, armature)),
        ("Idle", "JumpIdle", "Dead", name => ButcherClips.All[name], (skin, armature) => ButcherBody.Giant.Wear(skin, armature)),
        ("Idle", "Idle", "Dead", name => StevedoreClips.All[name], (skin, armature) => StevedoreBody.Giant.Wear(skin, armature)),
        ("Idle", "Move", "Dead", name => TrollClips.Find(name)!, Trolls.Wear),
    ];

    /// <summary>
    /// Takes three poses, each with its full shade and then with the soles' alone. What differs
    /// within a pair is the trunk's share, which should be next to nothing for those upright and
    /// plain for those lying.
    /// </summary>
    [PictureTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_lies_darkens_the_ground_under_his_trunk(bool isLow)
    {
        var plan = new CityCorner();
        Post post = plan.Posts[0];
        List<SceneObject> figures = [];
        List<(string, Action)> steps = [];
        foreach (string pose in (string[])["stands", "walks", "lies"])
        {
            steps.Add(($"shade-of-giants-{pose}", () => Pose(pose)));
            // The list is read when the step runs, so this strips the figures that the step before
            // it has just posed.
            steps.Add(($"shade-of-giants-{pose}-soles", () => figures.ForEach(TakeTrunkShade)));
        }

        List<Screenshot> shots = Studio.Series(steps, isLow ? Quality.Low : Quality.High);
        // Six shots make three pairs, in the order stands, walks, lies.
        double[] darkened = [.. shots.Chunk(2).Select(pair => Darkened(pair[0], pair[1]))];
        output.WriteLine(string.Join(' ', darkened.Select(share => $"{share:P2}")));
        // Of 90,000 samples, at most 90 may darken under those who stand or walk, while those who
        // lie need more than 450.
        Assert.InRange(darkened[0], 0.0, 0.001);
        Assert.InRange(darkened[1], 0.0, 0.001);
        Assert.True(darkened[2] > 0.005, "Who lies seems to float.");

        void Pose(string pose)
        {
            // An empty list marks the first pose, the only one that builds the street and the
            // camera. Later poses replace the figures and keep the rest.
            if (figures.Count == 0)
            {
                var model = new PlaceModel(plan);
                model.Prepare();
                model.Instantiate();
                Vector2 eye = post.At(1f, 0f);
                new SceneObject("Camera")
                {
                    LocalPosition = new Vector3(eye.X, 5f, eye.Y),
                    LocalAngles = new Vector3(18f, post.Yaw, 0f),
                }.Add<Camera>();
            }

            figures.ForEach(figure => figure.DestroyNow());
            figures.Clear();
            for (int i = 0; i < bodies.Length; i++)
            {
                var body = bodies[i];
                Clip clip = body.Find(
                    pose == "lies" ? body.Lies
                    : pose == "walks" ? body.Walks
                    : body.Stands
                );
                Vector2 at = post.At(12f, (i - 1.5f) * 17f);
                // The last moment of the clip has him down on the ground. A walk is caught on its
                // way, at 30 percent.
                float time =
                    pose == "lies" ? clip.Seconds
                    : pose == "walks" ? clip.Seconds * 0.3f
                    : 0f;
                figures.Add(Figures.Pose(clip, new Vector3(at.X, 0f, at.Y), post.Yaw + 180f, time, body.Wear));
            }
        }
    }

    /// <summary>Seen from above without their meshes.</summary>
    [PictureTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whom_a_grenade_killed_darkens_the_ground_where_he_lies(bool isLow)
    {
        List<Fallen> dead = [];
        Camera camera = null!;
        (string, Action) Look(int i, string name, Action? change = null) => ($"shade-of-fallen-{i}-{name}", () =>
            {
                // The bodies can be created only once a step runs, so the first step does it for
                // all. Until then the list is empty, and it may be indexed only inside the step.
                if (dead.Count == 0)
                {
                    camera = BlowUp(dead);
                }

                change?.Invoke();
                LookDownOn(dead[i].Object, camera);
            });
        List<Screenshot> shots = Studio.Series(
            [
                .. Enumerable.Range(0, Bodies).Select(i => Look(i, "whole")),
                .. Enumerable.Range(0, Bodies).Select(i => Look(i, "without", () => TakeShade(dead[i].Object))),
            ],
            isLow ? Quality.Low : Quality.High
        );
        for (int i = 0; i < Bodies; i++)
        {
            AssertDarkUnderTrunk(dead[i].Object, shots[i], shots[Bodies + i]);
        }
    }

    /// <summary>
    /// A crawler is posed by his clip alone, with no ragdoll, and is judged like the fallen ones
    /// from straight above.
    /// </summary>
    [PictureTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_crawls_darkens_the_ground_under_his_trunk(bool isLow)
    {
        SceneObject figure = null!;
        List<Screenshot> shots = Studio.Series(
            [("shade-of-crawler", Crawl), ("shade-of-crawler-without", () => TakeShade(figure))],
            isLow ? Quality.Low : Quality.High
        );
        AssertDarkUnderTrunk(figure, shots[0], shots[1]);

        void Crawl()
        {
            Scenes.Load((int)SceneID.City_Corner);
            Gameplay.instance.On = false;
            GlobalLayers.SetLayerCollisions();
            Vector2 at = new CityCorner().Posts[0].At(6f, 0f);
            figure = Figures.Walker(WalkerKind.Homeless, 0, GroundLevel.Below(new Vector3(at.X, 1f, at.Y)), 0f, "CrawlIdle", 0f);
            Undress(figure);
            LookDownOn(figure, LookingDown());
        }
    }

    /// <summary>
    /// Looks under the pelvis and the chest, and wants at least a quarter of the light gone at
    /// both. The bones are read after the pictures, so the figure must still lie as it was seen.
    /// </summary>
    private void AssertDarkUnderTrunk(SceneObject figure, Screenshot with, Screenshot without)
    {
        Armature body = figure.Get<Armature>()!;
        string[] trunk = [Bip.Pelvis, Bip.Spine2];
        float[] left = [.. trunk.Select(bone => LeftUnder(bone, body, with, without))];
        output.WriteLine(string.Join(' ', left.Select(share => $"{share:P0}")));
        Assert.All(left, share => Assert.InRange(share, 0f, 0.75f));
    }

    /// <summary>
    /// Only the mesh goes. The skin keeps its Feet, from which the shade is drawn.
    /// </summary>
    private static void Undress(SceneObject figure) => figure.GetAllBelow<SkinnedRenderer>().ForEach(skin => skin.Mesh = null);

    private static void TakeShade(SceneObject figure) => figure.GetAllBelow<SkinnedRenderer>().ForEach(skin => skin.Feet = []);

    private static Camera LookingDown() =>
        new SceneObject("Camera") { LocalAngles = new Vector3(90f, 0f, 0f) }.Add<Camera>(camera => camera.FieldOfView = 28f);

    private static void LookDownOn(SceneObject figure, Camera camera)
    {
        const float Above = 6f;
        // The chest is put in the middle of the picture, which is where LeftUnder starts measuring
        // from.
        camera.Object.Position = figure.Get<Armature>()![Bip.Spine2].Position + Vector3.UnitY * Above;
    }

    /// <summary>The share of the light that its shadow leaves below a bone, as <see cref="LookDownOn"/> shows it.</summary>
    private static float LeftUnder(string bone, Armature body, Screenshot with, Screenshot without)
    {
        // A view of 28 degrees from 6 above covers 2 × 6 × tan 14°, about 3, from top to bottom.
        // Change the angle or the height, and this must follow.
        const float High = 3f;
        Vector3 off = body[bone].Position - body[Bip.Spine2].Position;
        // Looking down, +X is to the right and +Z is up, while v grows downwards. A pelvis 0.3
        // towards -Z from the chest is at v = 0.6.
        double u = 0.5 + off.X / (High * with.Width / with.Height),
            v = 0.5 - off.Z / High;
        return with.PixelAt(u, v).G / without.PixelAt(u, v).G;
    }

    private static Camera BlowUp(List<Fallen> dead)
    {
        Scenes.Load((int)SceneID.City_Corner);
        Gameplay.instance.On = false;
        GlobalLayers.SetLayerCollisions();
        Post post = new CityCorner().Posts[0];
        for (int i = 0; i < Bodies; i++)
        {
            Vector2 at = post.At(6f + i, (i - 1) * 14f);
            // The blast goes off low and to one side, at x offsets of 0.5, 0.1 and -0.3, so the
            // three are thrown differently. The push runs from there to a point 1 above the feet.
            Vector3 feet = GroundLevel.Below(new Vector3(at.X, 1f, at.Y)),
                blast = feet + new Vector3(0.5f - i * 0.4f, 0.1f, 0.6f);
            SceneObject figure = Figures.Walker(WalkerKind.Homeless, i, feet, post.Yaw + 180f, "MoveWalk", i * 0.3f);
            figure.Get<ClipPlayer>()!.On = false;
            Undress(figure);
            // Added before the ragdoll is made, which takes the body from the list by its number.
            // That holds only if the list was empty at the start.
            dead.Add(figure.Add<Fallen>());
            var ragdoll = new ZombieRagdoll(dead[i], RagdollBoneType.HumanBone);
            ragdoll.CreateRagdoll();
            var push = new RagdollEffect();
            push.SetMixEffect(Vector3.Normalize(feet + Vector3.UnitY - blast) * 1500f, blast, 3000f, blast, 100f);
            ragdoll.ApplyRagdollEffect(push);
        }

        // They need time to fall and settle, as later steps aim the camera at bones where they
        // lie. The camera returned has no position yet.
        Run.Current.StepFor(7f);
        return LookingDown();
    }

    /// <summary>Holes and blood lie on the paving, not on what has fallen on them.</summary>
    [PictureTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_came_off_hides_what_marks_the_ground_under_it(bool isLow)
    {
        // Each step takes one more thing away: first the marks, then the fallen pieces. The second
        // picture against the third shows where a piece is, and against the first where a mark was
        // drawn over it.
        List<Screenshot> shots = Studio.Series(
            [
                ("marked", () => Drop(Mark)),
                ("marked-clean", () => Find.All<ParticleSystem>().FindAll(IsMark).ForEach(marks => marks.Clear())),
                ("marked-bare", () => Find.All<FallenPiece>().ForEach(Hide)),
            ],
            isLow ? Quality.Low : Quality.High
        );
        int seen = 0,
            marked = 0;
        for (int i = 0; i < shots[0].Width * shots[0].Height; i++)
        {
            // Samples the middle of each pixel: the remainder gives the column and the whole
            // division the row.
            double u = (i % shots[0].Width + 0.5) / shots[0].Width,
                v = (i / shots[0].Width + 0.5) / shots[0].Height;
            Color thing = shots[1].PixelAt(u, v);
            if (Vector3.Distance(thing.Rgb, shots[2].PixelAt(u, v).Rgb) > 0.15f)
            {
                seen++;
                marked += Vector3.Distance(thing.Rgb, shots[0].PixelAt(u, v).Rgb) > 0.1f ? 1 : 0;
            }
        }

        output.WriteLine($"{marked} of {seen} pixels");
        // Too few pixels would mean that nothing fell in view, and too many that the whole picture
        // changed. With 6000 seen, up to 500 may be marked.
        Assert.InRange(seen, 1000, 100_000);
        Assert.InRange(marked, 0, seen / 12); // Their outlines.

        static void Hide(FallenPiece piece) => piece.Object.GetAllBelow<IMeshRenderer>().ForEach(mesh => mesh.Material = null);
        // Catches both the holes and the pools, so that clearing these systems leaves the ground
        // unmarked.
        static bool IsMark(ParticleSystem particles) => particles.Relief > 0f || particles.IsOnSolids;
        static void Mark(Vector3 place)
        {
            Decals.Add(
                ParticleAtlas.Texture,
                place,
                Vector3.UnitY,
                1.2f,
                60f,
                new Color(0.1f, 1f, 0.1f),
                cell: ParticleAtlas.Pool
            );
            EnvHitEff holes = ParticleEffects.instance.EffBulletHitPaving;
            for (int i = 0; i < 9; i++)
            {
                // Nine holes form a square grid, 0.14 apart, around the place. Number 5 is in
                // column 2 of row 1 and lies 0.14 to the right of its middle.
                holes.Object.SetPose(place + new Vector3(i % 3 - 1, 0f, i / 3 - 1) * 0.14f, Angles.LookRotation(Vector3.UnitY));
                holes.Emit();
            }
        }
    }

    /// <param name="mark">Told of each place before the thing falls there.</param>
    private static void Drop(Action<Vector3> mark)
    {
        Scenes.Load((int)SceneID.City_Corner);
        Gameplay.instance.On = false;
        Post post = new CityCorner().Posts[0];
        new SceneObject("Camera") { LocalPosition = post.Eye, LocalAngles = new Vector3(18f, post.Yaw, 0f) }.Add<Camera>(camera =>
            camera.FieldOfView = 36f
        );
        // One armature stands in for the former owner of every piece and is moved from place to
        // place. Limbs take their pose from its bones.
        var victim = new SceneObject("Victim");
        victim.Add<Armature>(armature => armature.Skeleton = HumanSkeleton.Shared);
        for (int i = 0; i < fallen.Length; i++)
        {
            // Seven things are spread from -21 to 21 degrees, alternately at 4.4 and 5.7, to keep
            // them apart.
            Vector2 at = post.At(4.4f + i % 2 * 1.3f, (i - 3) * 7f);
            victim.Position = new Vector3(at.X, 0.2f, at.Y);
            // The mark has to be on the bare ground first, since the test asks what happens when
            // something comes to lie over it.
            mark(victim.Position with { Y = 0f });
            SceneObject thing = Templates.Create(fallen[i])!;
            thing.Get<DropPart>()?.MapToParentBones(victim);
            // Limbs have no Equipment and hats and shields do, so only the latter are lifted by 1
            // and let fall without a push.
            if (thing.Get<Equipment>() is { } piece)
            {
                thing.Position = victim.Position + Vector3.UnitY;
                piece.Fall(Vector3.Zero);
            }
        }

        Run.Current.StepFor(3f);
    }

    /// <summary>Where a ramp rises through a flat patch, that ends in a line across it.</summary>
    [PictureTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_ramp_does_not_cut_it(bool isLow)
    {
        SkinnedRenderer[] skins = [];
        List<Screenshot> shots = Studio.Series(
            [("shade-on-ramp", Stand), ("shade-on-ramp-without", () => Array.ForEach(skins, skin => skin.Feet = []))],
            isLow ? Quality.Low : Quality.High
        );
        (float darkest, float sharpest) = LeftInTheMiddle(shots);
        // Above 0.9 there would be hardly any shade, below 0.2 a blot. A patch cut off by the ramp
        // would show as a jump between neighbouring rows.
        Assert.InRange(darkest, 0.2f, 0.9f);
        Assert.InRange(sharpest, 0f, 0.25f); // The joints between its boards are dark anyway.

        void Stand()
        {
            Scenes.Load((int)SceneID.RailRoad);
            Gameplay.instance.On = false;
            // Moving particles would differ between the two pictures and pass for shade.
            Find.All<ParticleSystem>().ForEach(system => system.On = false);
            Post dock = new Railyard().Posts[3];
            Vector2 at = dock.At(5.5f, 0f);
            Vector3 foot = GroundLevel.Below(new Vector3(at.X, 1f, at.Y)),
                eye = dock.Eye;
            // Tilts the camera so that the foot is in the middle, where the rows are read. A drop
            // of 1.7 over 5.5 would give about 17 degrees.
            float down = MathF.Atan2(eye.Y - foot.Y, 5.5f) * 180f / MathF.PI;
            new SceneObject("Camera") { LocalPosition = eye, LocalAngles = new Vector3(down, dock.Yaw, 0f) }.Add<Camera>(camera =>
                camera.FieldOfView = 14f
            );
            skins = [.. Figures.Walker(WalkerKind.Homeless, 0, foot, dock.Yaw, "MoveWalk", 0.37f).GetAllBelow<SkinnedRenderer>()];
            Array.ForEach(skins, skin => skin.Mesh = null);
        }
    }

    /// <summary>Firm under who is near. Under who stands deep in fog it would be a black blot, and seen before him.</summary>
    [PictureTheory]
    [InlineData(false, 4.5f, 0.25f, 0.6f)]
    [InlineData(true, 4.5f, 0.25f, 0.6f)]
    [InlineData(false, 18f, 0.6f, 0.9f)]
    [InlineData(true, 18f, 0.6f, 0.9f)]
    public void Fog_hides_it_as_it_hides_figures(bool isLow, float away, float least, float most)
    {
        SkinnedRenderer[] skins = [];
        List<Screenshot> shots = Studio.Series(
            [
                ($"shade-in-fog-{away:0}", Stand),
                ($"shade-in-fog-{away:0}-without", () => Array.ForEach(skins, skin => skin.Feet = [])),
            ],
            isLow ? Quality.Low : Quality.High
        );
        Assert.InRange(LeftInTheMiddle(shots).Darkest, least, most);

        void Stand()
        {
            const float Seen = 1.4f;
            Scenes.Load((int)SceneID.Bridge);
            Gameplay.instance.On = false;
            Find.All<ParticleSystem>().ForEach(system => system.On = false);
            Post post = new CausewayBridge().Posts[0];
            Vector2 at = post.At(away, 0f);
            Vector3 foot = GroundLevel.Below(new Vector3(at.X, 1f, at.Y));
            float down = MathF.Atan2(post.Eye.Y - foot.Y, away) * 180f / MathF.PI;
            new SceneObject("Camera") { LocalPosition = post.Eye, LocalAngles = new Vector3(down, post.Yaw, 0f) }.Add<Camera>(
                camera => camera.FieldOfView = Seen / away * 180f / MathF.PI
            );
            skins = [.. Figures.Walker(WalkerKind.Homeless, 0, foot, post.Yaw, "MoveWalk", 0.37f).GetAllBelow<SkinnedRenderer>()];
            Array.ForEach(skins, skin => skin.Mesh = null);
        }
    }

    /// <summary>An arm's thickness above moonlit snow, a shadow map's bias would leave a row of dots.</summary>
    [PictureFact]
    public void What_lies_low_casts_an_unbroken_shadow()
    {
        const float Long = 1.2f,
            High = 2f;
        MeshRenderer arm = null!;
        List<Screenshot> shots = Studio.Series([
            ("shadow-of-low-arm", Lay),
            ("shadow-of-low-arm-without", () => arm.CastsShadow = false),
        ]);
        // Fifteen rows, 0.03 of the picture apart, run from v = 0.32 to 0.74. The arm reaches from
        // 0.2 to 0.8, so its ends are left out.
        float[] rows = [.. Enumerable.Range(-6, 15).Select(row => LeftBeside(0.5 + row * 0.05 * Long / High))];
        output.WriteLine(string.Join(' ', rows.Select(left => $"{left:P0}")));
        Assert.All(rows, left => Assert.InRange(left, 0.3f, 0.8f));

        // The darkest of 100 points across a row is taken, since the arm lies askew and its shadow
        // shifts from row to row. A gap in the shadow would leave close to the full light and
        // break the upper bound.
        float LeftBeside(double v) =>
            Enumerable
                .Range(0, 100)
                .Min(i =>
                {
                    double u = 0.4 + i * 0.002;
                    return shots[0].PixelAt(u, v).G / shots[1].PixelAt(u, v).G;
                });

        void Lay()
        {
            Scenes.Load((int)SceneID.RailRoad);
            Gameplay.instance.On = false;
            Find.All<ParticleSystem>().ForEach(system => system.On = false);
            // The bar's middle is 0.06 above the ground. It is 1.2 long in Z and leans slightly in
            // X.
            Vector3 middle = GroundLevel.Below(new Vector3(-0.1f, 1f, 6.1f)) + Vector3.UnitY * 0.06f,
                half = new Vector3(0.08f, 0f, 0.5f) * Long;
            var shape = new QuadBatch(1f);
            shape.AddBar(middle - half, middle + half, 0.08f, Vector3.One);
            arm = new SceneObject("Arm").Add<MeshRenderer>(added =>
                (added.Mesh, added.Material) = (new Mesh(shape.Mesh), Patterns.Painted(1f))
            );
            new SceneObject("Camera")
            {
                LocalPosition = middle + Vector3.UnitY * 6f,
                LocalAngles = new Vector3(90f, 0f, 0f),
            }.Add<Camera>(camera => camera.OrthographicHeight = High);
        }
    }

    /// <summary>The least share of the light that a shadow leaves there, and the largest step from one row to the next.</summary>
    private (float Darkest, float Sharpest) LeftInTheMiddle(List<Screenshot> shots)
    {
        // Expects the shaded picture first and the bare one second. Rows of 0.9, 0.6 and 0.55
        // would give a darkest of 0.55 and a sharpest of 0.3.
        float[] rows = [.. Enumerable.Range(0, shots[0].Height).Select(Left)];
        float darkest = rows.Min(),
            sharpest = rows.Zip(rows.Skip(1), (upper, lower) => MathF.Abs(upper - lower)).Max();
        output.WriteLine($"{darkest:P0} of the light is left, with steps of {sharpest:P1}");
        return (darkest, sharpest);

        float Left(int row) =>
            Enumerable
                .Range(0, 40)
                .Average(i =>
                {
                    double u = 0.4 + i * 0.005,
                        v = (row + 0.5) / shots[0].Height;
                    // Averages 40 points around the middle of the row, which evens out the grain
                    // of the ground. The floor of 0.01 keeps a black pixel from dividing by zero.
                    return shots[0].PixelAt(u, v).G / MathF.Max(shots[1].PixelAt(u, v).G, 0.01f);
                });
    }

    /// <summary>
    /// Skins with no more than the soles are left as they are.
    /// </summary>
    private static void TakeTrunkShade(SceneObject figure) =>
        figure
            .GetAllBelow<SkinnedRenderer>()
            .ForEach(skin => skin.Feet = skin.Feet.Length > Soles ? skin.Feet[..Soles] : skin.Feet);

    /// <summary>The share of the picture that the trunk's shade makes darker.</summary>
    private static double Darkened(Screenshot with, Screenshot without)
    {
        const int Samples = 300;
        // A grid of 300 by 300 points stands for the picture, whatever its size. Only a drop in
        // green of more than 0.02 counts, so noise and brighter spots do not.
        return Enumerable
            .Range(0, Samples * Samples)
            .Average(i =>
            {
                double u = (i % Samples + 0.5) / Samples,
                    v = (i / Samples + 0.5) / Samples;
                return without.PixelAt(u, v).G - with.PixelAt(u, v).G > 0.02f ? 1.0 : 0.0;
            });
    }

    /// <summary>
    /// Gives the ragdoll a zombie to act on, and adds only the kind to its base.
    /// </summary>
    private sealed class Fallen : ZombieBase
    {
        public override ZombieModel ZOMBIE_TYPE => ZombieModel.Homeless;
    }
}
