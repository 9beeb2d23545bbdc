using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Art.Sculpting;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>Where a limb was torn off: what is raw there, and how far the clothes around it are soaked.</summary>
public static class Stump
{
    /// <summary>Metres from the shoulder, or above the cut through the thigh, to the middle of what a torn limb ends in.</summary>
    private const float TornArm = 0.085f,
        TornThigh = 0.045f;

    /// <summary>Metres in the bind pose.</summary>
    private const float Hem = 0.74f,
        TornSkirt = 0.80f;

    /// <summary>Metres from the shoulder to the middle of the stump there.</summary>
    private const float Shoulder = 0.118f;

    /// <summary>Muscle, a splintered bone and shreds, for an arm: it ends along +z.</summary>
    private static readonly Mesh flesh = new("stump", Sculpt);

    private static readonly Mesh[] shoulders = [.. Sides.Both.Select(side => new Mesh($"stump-{side}", () => OnShoulder(side)))];

    /// <summary>Collars end above the cut: without flesh that stands out of them, a body that lost its head is an empty coat.</summary>
    private static readonly Mesh neck = new("stump-neck", static () => OnBone(Bip.Neck, SculptNeck(), new(0f, 1.552f, -0.014f), new(0f, 1f, 0.12f)));

    private static readonly Material material = Patterns.Painted(4f);

    public static void Prepare() => Array.ForEach([flesh, neck, .. shoulders], mesh => mesh.Prepare());

    /// <summary>The middle of a cut in the bind pose, and how far around it blood soaks in.</summary>
    /// <param name="isTorn">Asked for the limb that came off, not for the body that lost it.</param>
    public static Vector4 SoakedAround(BodyPart limb, bool isTorn = false) =>
        limb switch
        {
            BodyPart.Head => new Vector4(0f, 1.535f, 0f, isTorn ? 0.078f : 0.105f),
            BodyPart.LeftArm => new Vector4(OnArm(Side.Left, isTorn ? TornArm : Shoulder), 0.17f),
            BodyPart.RightArm => new Vector4(OnArm(Side.Right, isTorn ? TornArm : Shoulder), 0.17f),
            // Only a hand's breadth of the trouser leg is left on the body: with more, it would look skinned up to the hip.
            _ => new Vector4(HumanSkeleton.Shared[ThighOf(limb)].Position with { Y = isTorn ? 0.79f : 0.77f }, isTorn ? 0.15f : 0.105f),
        };

    /// <summary>Where a skirt or coat ends on either side: no lower than the stump, or one would look into an empty tube.</summary>
    public static Vector2 TornHem(bool isLeftLost, bool isRightLost) => new(isLeftLost ? Hem : 0f, isRightLost ? Hem : 0f);

    /// <summary>Leaves on a torn leg what hung around it of a skirt.</summary>
    /// <param name="looks">Whose leg it was.</param>
    /// <param name="pose">What the leg itself is posed by.</param>
    public static void KeepHem(SkinnedRenderer leg, Armature pose, WalkerBody looks, BodyPart part)
    {
        if (part is not (BodyPart.LeftLeg or BodyPart.RightLeg) || !looks.Look.HasSkirt)
        {
            return;
        }

        pose.Pose.Missing = HumanSkeleton.Shared.Index(ThighOf(part == BodyPart.LeftLeg ? BodyPart.RightLeg : BodyPart.LeftLeg));
        new SceneObject("Hem", leg.Object) { Layer = leg.Object.Layer }.Add<SkinnedRenderer>(hem =>
        {
            looks.Wear(hem, pose, leg.Material);
            hem.Feet = [];
            hem.CastsShadow = false;
            hem.ShowOnly((int)BodyPart.Torso);
            hem.Soaked = leg.Soaked;
            hem.TornAbove = part == BodyPart.LeftLeg ? -TornSkirt : TornSkirt;
        });
    }

    /// <summary>Closes the end of a torn limb, whose sleeve or trouser leg reaches further than its flesh. Heads have theirs.</summary>
    /// <param name="pose">What the limb itself is posed by.</param>
    public static void Close(SceneObject limb, Armature pose, BodyPart part)
    {
        if (part is BodyPart.Head or BodyPart.Torso)
        {
            return;
        }

        Side side = part is BodyPart.LeftArm or BodyPart.LeftLeg ? Side.Left : Side.Right;
        bool isArm = part is BodyPart.LeftArm or BodyPart.RightArm;
        (string upper, string lower) = isArm ? (Bip.UpperArm(side), Bip.Forearm(side)) : (Bip.Thigh(side), Bip.Calf(side));
        Vector3 joint = pose[upper].LocalPosition,
            outwards = Vector3.Normalize(joint - pose[lower].LocalPosition);
        float away = isArm ? TornArm : HumanSkeleton.Shared[upper].Position.Y - 0.76f - TornThigh;
        var end = new SceneObject("Torn end", limb) { Layer = limb.Layer, LocalScale = new Vector3(isArm ? 1f : 1.6f) };
        end.SetLocalPose(joint - outwards * away, Angles.LookRotation(outwards));
        end.Add<SkinnedRenderer>(renderer =>
        {
            renderer.Mesh = flesh;
            renderer.Material = material;
            renderer.Bones = [Matrix4x4.Identity];
            renderer.LocalBounds = new Bounds(new Vector3(-0.1f), new Vector3(0.1f));
        });
    }

    /// <summary>Lets flesh and bone stand out of the sleeve or the collar of a body that lost an arm or its head. Thighs end raw by themselves.</summary>
    public static void Open(SceneObject body, Armature armature, BodyPart part)
    {
        Mesh? stump = part switch
        {
            BodyPart.Head => neck,
            BodyPart.LeftArm => shoulders[(int)Side.Left],
            BodyPart.RightArm => shoulders[(int)Side.Right],
            _ => null,
        };
        if (stump != null && body.Child(part.ToString()) == null)
        {
            new SceneObject(part.ToString(), body) { Layer = body.Layer }.Add<SkinnedRenderer>(renderer =>
            {
                renderer.Mesh = stump;
                renderer.Material = material;
                renderer.Armature = armature;
            });
        }
    }

    private static Vector3 OnArm(Side side, float away) => HumanSkeleton.Shared[Bip.UpperArm(side)].Position + HumanSkeleton.ArmDirection(side) * away;

    private static string ThighOf(BodyPart leg) => Bip.Thigh(leg == BodyPart.LeftLeg ? Side.Left : Side.Right);

    private static MeshData OnShoulder(Side side) => OnBone(Bip.UpperArm(side), Sculpt(), OnArm(side, Shoulder), HumanSkeleton.ArmDirection(side));

    private static MeshData OnBone(string bone, MeshData mesh, Vector3 middle, Vector3 outwards)
    {
        Matrix4x4 place = Matrix4x4.CreateFromQuaternion(Angles.LookRotation(outwards)) * Matrix4x4.CreateTranslation(middle);
        foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(mesh.Vertices))
        {
            vertex.Position = Vector3.Transform(vertex.Position, place);
            vertex.Normal = Vector3.TransformNormal(vertex.Normal, place);
            vertex.Bones = new Byte4((byte)HumanSkeleton.Shared.Index(bone), 0, 0, 0);
        }

        return mesh;
    }

    private static MeshData Sculpt()
    {
        Sculpture torn = new Sculpture { Displacement = static p => (Noise.Fbm(p * 55) - 0.5f) * 0.022f }
            .Add(new Ellipsoid(default, new(0.050f, 0.050f, 0.046f)), MaterialId.Gore)
            .Carve(new Ellipsoid(new(0.014f, 0.012f, 0.050f), new(0.026f, 0.022f, 0.018f)), MaterialId.Gore, 0.006f)
            .Add(new RoundCone(new(0f, 0f, 0.01f), new(-0.004f, 0.003f, 0.066f), 0.013f, 0.010f), MaterialId.Bone, 0.004f);
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 1.05f + 0.4f);
            Vector3 root = new(cos * 0.037f, sin * 0.037f, 0.026f),
                tip = new(cos * (0.045f + i % 3 * 0.006f), sin * 0.048f, 0.052f + i % 2 * 0.020f);
            torn.Add(new RoundCone(root, tip, 0.010f, 0.003f), MaterialId.Gore, 0.008f);
        }

        return Built(torn);
    }

    /// <summary>The spine stands out of the muscles, behind the open windpipe: without them it would be the plug of a keg.</summary>
    private static MeshData SculptNeck()
    {
        Vector3 windpipe = new(0.002f, -0.024f, 0.020f);
        Sculpture torn = new Sculpture { Displacement = static p => (Noise.Fbm(p * 55) - 0.5f) * 0.014f }.Add(
            new Ellipsoid(default, new(0.054f, 0.050f, 0.026f)),
            MaterialId.Gore
        );
        for (int i = 0; i < 8; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 0.785f + 0.4f);
            Vector3 root = new(cos * 0.044f, sin * 0.040f, 0.006f),
                tip = new(cos * 0.058f, sin * 0.052f, 0.016f + i % 3 * 0.008f);
            torn.Add(new RoundCone(root, tip, 0.011f, 0.005f), MaterialId.Gore, 0.008f);
        }

        torn.Add(new RoundCone(windpipe - Vector3.UnitZ * 0.02f, windpipe, 0.016f, 0.015f), MaterialId.Bone, 0.003f)
            .Carve(new RoundCone(windpipe - Vector3.UnitZ * 0.01f, windpipe + Vector3.UnitZ * 0.03f, 0.009f, 0.010f), MaterialId.Mouth, 0.002f);
        foreach ((float height, float width) in ((float, float)[])[(0.022f, 0.030f), (0.052f, 0.024f)])
        {
            torn.Add(new RoundCone(new(0f, 0.014f, height - 0.010f), new(0.001f, 0.014f, height + 0.006f), 0.017f, 0.018f), MaterialId.Bone, 0.002f)
                .Add(new RoundCone(new(-width, 0.020f, height), new(width, 0.020f, height + 0.003f), 0.007f, 0.007f), MaterialId.Bone, 0.004f)
                .Add(new RoundCone(new(0f, 0.014f, height), new(0f, 0.046f, height - 0.010f), 0.008f, 0.006f), MaterialId.Bone, 0.004f);
        }

        return Built(torn);
    }

    private static MeshData Built(Sculpture torn)
    {
        MeshData mesh = SurfaceNets.Build(torn, new Bounds(new(-0.08f), new(0.08f, 0.08f, 0.1f)), 0.005f, PaintAt).Mirrored();
        foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(mesh.Vertices))
        {
            vertex.Weights = new Byte4(255, 0, 0, 0);
        }

        return mesh;
    }

    private static Paint PaintAt(SurfacePoint point)
    {
        float fibre = Noise.At(point.Position * new Vector3(130, 130, 40));
        return point.MaterialId switch
        {
            MaterialId.Bone => new Paint(new(0.74f, 0.65f, 0.50f), Gloss: 0.35f, Blood: 0.12f),
            MaterialId.Mouth => new Paint(new(0.06f, 0.01f, 0.015f), Gloss: 0.4f),
            _ => new Paint(Vector3.Lerp(new(0.40f, 0.07f, 0.06f), new(0.14f, 0.02f, 0.025f), fibre), Gloss: 0.75f),
        };
    }
}
