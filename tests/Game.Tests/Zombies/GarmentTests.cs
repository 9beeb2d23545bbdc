/*
 * Checks that skirts, sleeves and wounds keep their form while the body under them moves. Most
 * tests move mesh vertices with the skin matrices of a pose and compare the result with the
 * vertices at rest. Beyond the skeleton's own bones lie drape bones, which come in pairs of Taut
 * and Fallen and carry the cloth around the legs. Some tests step a run with ragdolls or a clip,
 * the others set a pose by hand and resolve it before writing matrices. The helpers at the end
 * measure cloth against the sculpted skin and against the sheet between the thighs.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;
using Xunit.Abstractions;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Cloth stays with who wears it, however he falls: no skirt stands up like a sail.</summary>
public sealed class GarmentTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>
    /// Metres that a thread may grow where the legs lie apart, that cloth may lie above them, and by which it may sink into a thigh as it
    /// falls: under skirts lies a slip.
    /// </summary>
    private const float Slack = 0.07f,
        Highest = 0.17f,
        Deepest = 0.025f;

    /// <summary>
    /// Three pairs of bone indices: the gap between the legs and a lap for each side.
    /// </summary>
    private static readonly (int Taut, int Fallen)[] cloths = [HumanSkeleton.Gap, .. Sides.Both.Select(HumanSkeleton.Lap)];

    private readonly Run run = new(new RunSettings { Seed = 5 });

    public void Dispose() => run.Dispose();

    /// <summary>Else ribs show through a tall window while a hit throws her back, and through a slit when she bends again.</summary>
    [Theory]
    [InlineData("Typist")]
    [InlineData("Fisherman")]
    public void A_wound_keeps_its_form_however_the_back_is_bent(string look)
    {
        WalkerBody walker = Walkers.Of(WalkerKind.Homeless).First(body => body.Look.Name == look);
        Wound wound = new Tailor(walker.Look, new SkinBones()).OpenFront.First();
        Vector3 middle = wound.Place with { X = -wound.Place.X }; // Sculptures are mirrored to become meshes.
        // Finds the vertex closest to the upper or lower end of the wound, so the test holds no
        // vertex numbers.
        Vertex Rim(float up) =>
            walker.Mesh.Data.Vertices.MinBy(vertex => Vector3.Distance(vertex.Position, middle + Vector3.UnitY * up));
        (Vertex top, Vertex bottom) = (Rim(wound.Size.Y), Rim(-wound.Size.Y));
        // Bends an idle body and returns the height of the wound as a share of its height at rest,
        // so 1 means unchanged. The bias is applied to the sampled pose, which must be resolved
        // before the matrices are written.
        float Height(float stoop)
        {
            Armature body = DummyZombie.Create(clip: "Idle").Armature;
            new BodyBiaser().Apply(body.Pose, new BodyBias(Stoop: stoop), 0, 0);
            body.Pose.Resolve();
            var skin = new Matrix4x4[body.Skin.Length];
            body.Pose.WriteSkin(skin);
            return Vector3.Distance(top.Moved(skin), bottom.Moved(skin)) / Vector3.Distance(top.Position, bottom.Position);
        }

        (float bent, float arched) = (Height(40), Height(-40));
        output.WriteLine($"{look}: {bent:P0} bent, {arched:P0} arched");
        Assert.InRange(bent, 0.9f, 1.1f);
        Assert.InRange(arched, 0.9f, 1.1f);
    }

    [Theory]
    [InlineData(WalkerKind.Homeless, "Fisherman")]
    [InlineData(WalkerKind.Homeless, "Landlady")]
    [InlineData(WalkerKind.Machinist, "Fireman")]
    public void No_cloth_stands_off_a_fallen_body_or_sinks_into_it(WalkerKind kind, string look)
    {
        GlobalLayers.SetLayerCollisions();
        DummyZombie.AddGround();
        WalkerBody walker = Walkers.Of(kind).First(body => body.Look.Name == look);
        MeshData mesh = walker.Mesh.Data;
        Sculpture skin = new Tailor(walker.Look, new SkinBones()).Skin;
        MeshPart torso = mesh.Parts[(int)BodyPart.Torso];
        // Three corners in a row make a triangle, counted from the start of the torso part.
        int[] corners = [.. mesh.Indices.Skip(torso.FirstIndex).Take(torso.IndexCount)];
        int[] laps = [.. cloths.SelectMany(cloth => (int[])[cloth.Taut, cloth.Fallen])];
        // Cloth hangs if it lies below 0.84 m at rest and its first or second bone belongs to a
        // pair.
        bool Hangs(int index) =>
            mesh.Vertices[index] is { Position.Y: < 0.84f, Bones: var bones }
            && (laps.Contains(bones.X) || laps.Contains(bones.Y));
        (int From, int To)[] threads =
        [
            .. corners
                .Select((from, i) => (from, corners[i - i % 3 + (i + 1) % 3]))
                .Where(edge => Hangs(edge.from) && Hangs(edge.Item2)),
        ];
        string[] clips = ["Idle", "MoveWalk", "MoveRun", "AttackRightHandDown", "CrawlMove", "BeHitFire"];
        var fallen = new List<DummyZombie>();
        for (int i = 0; i < 24; i++)
        {
            // A grid of six by four, 5 m apart, keeps the bodies from falling on each other. Yaw,
            // clip and push differ, so that the cloth is tried in many positions.
            DummyZombie body = DummyZombie.Create(new Vector3(i % 6 * 5 - 12, 0, i / 6 * 5 - 8), i * 15, clips[i % clips.Length]);
            var ragdoll = new ZombieRagdoll(body, RagdollBoneType.HumanBone);
            ragdoll.CreateRagdoll();
            var blow = new RagdollEffect();
            // The push leans left, straight or right in turn, and the hit moves sideways by up to
            // 0.69 m.
            blow.SetForceEffect(new Vector3(i % 3 - 1, 0.1f, 1) * 2500, body.Object.Position + new Vector3(i * 0.03f, 1.2f, 0));
            ragdoll.ApplyRagdollEffect(blow);
            fallen.Add(body);
        }

        run.StepFor(5f);
        // Only cloth that lies outside the skin at rest is tested for sinking. What begins beneath
        // the skin would fail before anyone had moved.
        int[] draped =
        [
            .. corners
                .Distinct()
                .Where(index => IsDraped(mesh.Vertices[index]) && Above(skin, mesh.Vertices[index].Position) > 0),
        ];
        float longest = 0,
            highest = 0,
            lowest = 1;
        foreach (DummyZombie body in fallen)
        {
            Vector3[] moved = [.. mesh.Vertices.Select(vertex => vertex.Moved(body.Armature.Skin))];
            // Growth in metres of the thread that grew most. A thread that went slack gives a
            // negative number.
            float stretched = threads.Max(edge =>
                Vector3.Distance(moved[edge.From], moved[edge.To])
                - Vector3.Distance(mesh.Vertices[edge.From].Position, mesh.Vertices[edge.To].Position)
            );
            longest = MathF.Max(longest, stretched);
            highest = MathF.Max(highest, threads.Max(edge => Height(body.Armature.Pose, moved[edge.From])));
            // Depth that the cloth would have even if it followed the thighs is not held against
            // it. Cloth at -0.03 m that would lie at -0.02 m when taut counts as -0.01; where the
            // taut place is outside the skin, nothing is taken off.
            lowest = MathF.Min(
                lowest,
                draped.Min(index =>
                    AboveThigh(skin, moved[index], body.Armature.Skin)
                    - MathF.Min(0f, AboveThigh(skin, Taut(mesh.Vertices[index], body.Armature.Skin), body.Armature.Skin))
                )
            );
        }

        output.WriteLine(
            $"{look}: at most {longest:0.000} m stretched, {highest:0.000} m above the legs, {lowest:0.0000} m above the skin"
        );
        Assert.InRange(longest, 0, Slack);
        Assert.InRange(highest, 0, Highest);
        // The upper limit also fails a test that measured nothing: with no cloth over a thigh, the
        // value would stay at 1.
        Assert.InRange(lowest, -Deepest, Highest);
    }

    /// <summary>Pulled up to the crotch between the legs of whoever crawls, it looks like short trousers.</summary>
    [Theory]
    [InlineData("Landlady")]
    [InlineData("Waitress")]
    [InlineData("Widow")]
    public void A_frock_stays_long_between_spread_legs(string look)
    {
        MeshData mesh = Walkers.Of(WalkerKind.Homeless).First(body => body.Look.Name == look).Mesh.Data;
        MeshPart torso = mesh.Parts[(int)BodyPart.Torso];
        // The lowest cloth in the middle: below 0.66 m and within 3 cm of the plane between the
        // legs. A vertex counts once for each triangle corner that uses it.
        Vertex[] hem =
        [
            .. mesh
                .Indices.Skip(torso.FirstIndex)
                .Take(torso.IndexCount)
                .Select(index => mesh.Vertices[index])
                .Where(vertex => vertex.Position.Y < 0.66f && MathF.Abs(vertex.Position.X) < 0.03f),
        ];
        DummyZombie crawler = DummyZombie.Create(Vector3.Zero, 0f, "CrawlMove");
        run.StepFor(0.3f);
        SkeletonPose pose = crawler.Armature.Pose;
        // The point halfway between the two thigh joints, in the pose he crawls in.
        Vector3 hips = Sides.Both.Aggregate(Vector3.Zero, (sum, side) =>
            sum + pose.PositionOf(HumanSkeleton.Shared.Index(Bip.Thigh(side))) / 2f
        );
        // Asserted first, since an average over no vertices would throw and hide the reason.
        Assert.NotEmpty(hem);
        // Distance from hips to hem as a share of the same distance at rest, where the hips are
        // taken to be 0.92 m high.
        double left = hem.Average(vertex =>
            Vector3.Distance(vertex.Moved(crawler.Armature.Skin), hips)
            / Vector3.Distance(vertex.Position, new Vector3(0f, 0.92f, 0f))
        );
        output.WriteLine($"{look}: {left:P0} of its length");
        Assert.InRange(left, 0.88, 1.1);
    }

    /// <summary>Thighs of the fallen turn about themselves. If the cloth between them turned along, a frock would be split up to the waist.</summary>
    [Theory]
    [InlineData(100f)]
    [InlineData(-170f)]
    public void Cloth_between_the_legs_faces_as_the_hips_do(float twist)
    {
        var pose = new SkeletonPose(HumanSkeleton.Shared);
        int thigh = HumanSkeleton.Shared.Index(Bip.Thigh(Side.Left));
        // The thigh's own X axis as it lies in the pose. Turning about it twists the leg and
        // leaves its direction as it was.
        Vector3 along = Vector3.Transform(Vector3.UnitX, pose.RotationOf(thigh));
        pose.Rotate(thigh, Quaternion.CreateFromAxisAngle(along, twist * MathF.PI / 180f));
        pose.Resolve();
        // Sized for all bones a renderer can have, since the drape bones are numbered after those
        // of the skeleton.
        var skin = new Matrix4x4[SkinnedRenderer.MaxBones];
        pose.WriteSkin(skin);
        // Fills in the drape bones in the same array, after the skeleton's own matrices are there.
        pose.WriteDrapes(skin);
        Vector3 back = new(0f, 0.6f, -0.15f);
        // The hips have not moved, so a point between the legs must stay within 1 cm of its place
        // at rest, however far the thigh is twisted.
        Assert.InRange(Vector3.Distance(back, Vector3.Transform(back, skin[HumanSkeleton.Gap.Taut])), 0f, 0.01f);
    }

    /// <summary>The other thigh lies anywhere: halfway to it, the hem would stand out over the stones in a sharp corner.</summary>
    [Theory]
    [InlineData(Side.Left)]
    [InlineData(Side.Right)]
    public void After_the_loss_of_a_leg_the_skirt_hangs_on_the_other(Side lost)
    {
        DummyZombie crawler = DummyZombie.Create(Vector3.Zero, 0f, "Idle");
        WalkerBody body = Walkers.Of(WalkerKind.Homeless).First(one => one.Look.Name == "Landlady");
        var figure = new SceneObject("ZM_Cutoff_0000_H", crawler.Object);
        figure.Add<SkinnedRenderer>();
        MeshDynamicCutting cutting = figure.Add<MeshDynamicCutting>(made => made.OrigenalName = figure.Name);
        cutting.Wear(body);
        ModelStatus status = lost == Side.Left ? ModelStatus.LeftLeg : ModelStatus.RightLeg;
        SceneObject model = cutting.GenerateMissingMesh((int)status);
        Vector3 hem = new(0f, 0.6f, 0f);
        // Swings the thigh of the lost side by 1.5 radians, leaves the other at rest and returns
        // how far the gap bone carries a point of the hem. Hanging between both legs the hem is
        // drawn along; hanging on the remaining one it stays near its place.
        float Aside()
        {
            SkeletonPose pose = crawler.Armature.Pose;
            // Each call starts from the rest pose, or the swings would add up.
            pose.Reset();
            pose.Rotate(HumanSkeleton.Shared.Index(Bip.Thigh(lost)), Quaternion.CreateFromAxisAngle(Vector3.UnitX, 1.5f));
            pose.Resolve();
            var skin = new Matrix4x4[SkinnedRenderer.MaxBones];
            pose.WriteSkin(skin);
            pose.WriteDrapes(skin);
            return Vector3.Distance(hem, Vector3.Transform(hem, skin[HumanSkeleton.Gap.Taut]));
        }

        Assert.InRange(Aside(), 0.15f, 1f);
        // Showing the model of the missing leg is what moves the skirt to the other one. It is
        // hidden again afterwards to see that the skirt returns.
        model.Active = true;
        Assert.InRange(Aside(), 0f, 0.03f);
        model.Active = false;
        Assert.InRange(Aside(), 0.15f, 1f);
    }

    /// <summary>Else only their rims show before his chest, and his forearms begin in the air.</summary>
    [Theory]
    [InlineData("Idle")]
    [InlineData("Walk")]
    [InlineData("Run")]
    [InlineData("Attack")]
    [InlineData("Howl")]
    [InlineData("Hit")]
    public void A_choristers_sleeves_hang_outside_his_surplice(string name)
    {
        Skeleton bones = ChoristerSkeleton.Shared;
        int[] forearms = [.. Sides.Both.Select(side => bones.Index(Bip.Forearm(side)))];
        // Only vertices whose first bone is a forearm with a weight above 200 count as sleeve,
        // which leaves out cloth shared more evenly at the elbow.
        Vertex[] sleeves =
        [
            .. ChoristerBody.Build().Vertices.Where(vertex => forearms.Contains(vertex.Bones.X) && vertex.Weights.X > 200),
        ];
        Clip clip = ChoristerClips.Find(name)!;
        var pose = new SkeletonPose(bones);
        var skin = new Matrix4x4[SkinnedRenderer.MaxBones];
        float deepest = 1f,
            when = 0f;
        // Looks at the whole clip in steps of 0.05 s and keeps the deepest moment with its time.
        for (float time = 0f; time < clip.Seconds; time += 0.05f)
        {
            clip.Sample(time, pose);
            pose.Resolve();
            pose.WriteSkin(skin);
            // The surplice is known only in its rest form, so sleeves are carried back to it by
            // the inverse of the chest or of the hips.
            Matrix4x4.Invert(skin[bones.Index(Bip.Spine2)], out Matrix4x4 chest);
            Matrix4x4.Invert(skin[bones.Index(Bip.Pelvis)], out Matrix4x4 hips);
            // Cloth that the chest's inverse puts above 1.15 m is measured there; the rest is
            // carried back again with the hips. A sleeve at 1.3 m is thus judged by the chest, one
            // at 1.0 m by the hips.
            float Above(Vector3 cloth) =>
                Vector3.Transform(cloth, chest) is { Y: > 1.15f } high
                    ? ChoristerBody.Surplice.Distance(high)
                    : ChoristerBody.Surplice.Distance(Vector3.Transform(cloth, hips));
            float depth = sleeves.Min(vertex => Above(vertex.Moved(skin)));
            (deepest, when) = depth < deepest ? (depth, time) : (deepest, when);
        }

        output.WriteLine($"{name}: {deepest:0.000} m above the surplice after {when:0.00} s");
        Assert.InRange(deepest, 0f, 1f);
    }

    /// <summary>
    /// Drape bones come after the skeleton's own, so the highest of the four indices tells whether
    /// one of them is used.
    /// </summary>
    private static bool IsDraped(in Vertex vertex) =>
        Math.Max(Math.Max(vertex.Bones.X, vertex.Bones.Y), Math.Max(vertex.Bones.Z, vertex.Bones.W))
        >= HumanSkeleton.Shared.Count;

    /// <summary>Sculptures are mirrored to become meshes.</summary>
    private static float Above(Sculpture skin, Vector3 p) => skin.Distance(p with { X = -p.X }, out _);

    /// <summary>Metres from the skin of either thigh to the cloth that lies on it, less than 0 inside; nothing beside the thigh.</summary>
    private static float AboveThigh(Sculpture skin, Vector3 cloth, Matrix4x4[] bones)
    {
        // The value for cloth beside both thighs, large enough never to be taken for sinking.
        float nearest = 1f;
        foreach (Side side in Sides.Both)
        {
            int thigh = HumanSkeleton.Shared.Index(Bip.Thigh(side));
            Matrix4x4.Invert(bones[thigh], out Matrix4x4 back);
            // The sculpture is in the rest pose, so the cloth is brought back there as if it were
            // fixed to this thigh.
            Vector3 p = Vector3.Transform(cloth, back);
            // Only the stretch of thigh between 0.55 and 0.80 m counts, and only more than 2 cm
            // out on its own side, so that cloth is not measured against the other leg.
            if (p.Y is > 0.55f and < 0.80f && p.X * side.Sign() > 0.02f)
            {
                nearest = MathF.Min(nearest, Above(skin, p));
            }
        }

        return nearest;
    }

    /// <summary>Where cloth would lie if it followed the thighs themselves.</summary>
    private static Vector3 Taut(Vertex vertex, Matrix4x4[] skin)
    {
        // Replaces a Fallen bone by the Taut one of its pair. A bone in no pair gets the default
        // made of itself and stays as it is.
        static byte Bone(byte bone) => (byte)cloths.FirstOrDefault(cloth => cloth.Fallen == bone, (bone, bone)).Taut;
        vertex.Bones = new Byte4(Bone(vertex.Bones.X), Bone(vertex.Bones.Y), Bone(vertex.Bones.Z), Bone(vertex.Bones.W));
        return vertex.Moved(skin);
    }

    /// <summary>Above the surface that both thighs span, which is where a skirt lies between them.</summary>
    private static float Height(SkeletonPose pose, Vector3 p)
    {
        const int Steps = 8;
        // A point on the line from hip to knee: 0 is the hip, 1 the knee.
        Vector3 On(Side side, float share) =>
            Vector3.Lerp(
                pose.PositionOf(HumanSkeleton.Shared.Index(Bip.Thigh(side))),
                pose.PositionOf(HumanSkeleton.Shared.Index(Bip.Calf(side))),
                share
            );
        Vector3 Nearest(float down)
        {
            Vector3 left = On(Side.Left, down),
                across = On(Side.Right, down) - left;
            // The nearest place on the straight line between the legs, held to its ends, so cloth
            // outside them is measured from the nearer leg. With legs 0.4 m apart and p 0.1 m
            // along, the share is 0.04 / 0.16 = 0.25.
            return left + across * Math.Clamp(Vector3.Dot(p - left, across) / across.LengthSquared(), 0, 1);
        }

        // Tries nine such lines from hips to knees and takes the nearest place on them. Only the
        // difference in height is returned, negative for cloth below it.
        return p.Y - Enumerable.Range(0, Steps + 1).Select(i => Nearest((float)i / Steps)).MinBy(at => Vector3.Distance(at, p)).Y;
    }
}
