/*
 * Models the rafter's skinned mesh in code. Build joins five pieces: trunk, head and jaw are
 * solids whose parts are tied to bones and then turned into surfaces, while hair and rags are
 * strips that get their bones from a sculpture through Bind. Limbs take their joints from
 * Rafters.Rig, but trunk positions are typed in and must be kept in step with it by hand. The
 * model is upside down: y = 0 is the ceiling that its claws touch, and what hangs runs towards +y.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>Sculpts the rafter: ribs, spine and joints under too little skin, hooks for fingers, and a jaw that has come loose.</summary>
internal static class RafterBody
{
    /// <summary>
    /// The solids are meshed inside these boxes, and a part that sticks out would be cut off, so
    /// widen them along with the body. Hair and rags are built without them and may hang beyond.
    /// </summary>
    private static readonly Bounds whole = new(new(-0.74f, -0.04f, -1.12f), new(0.74f, 0.68f, 0.52f)),
        head = new(new(-0.14f, 0.38f, 0.02f), new(0.14f, 0.76f, 0.36f));

    private static Skeleton Bones => Rafters.Rig.Skeleton;

    /// <summary>
    /// The jaw is a piece of its own so that it does not melt into the skull and can swing. Head
    /// and jaw use cells of 0.004 against the trunk's 0.0085, as a tooth's tip has a radius of just
    /// 0.0026.
    /// </summary>
    public static MeshData Build() =>
        SkinnedSculpture.Join(
            () => Trunk().Build(whole, 0.0085f, RafterPainter.PaintAt),
            () => Head().Build(head, 0.004f, RafterPainter.PaintAt),
            () => Jaw().Build(head, 0.004f, RafterPainter.PaintAt),
            Hair,
            Rags
        );

    private static SkinnedSculpture Trunk()
    {
        var body = new SkinnedSculpture(Bones) { Sculpture = new Sculpture { Displacement = p => (Noise.At(p * 40) - 0.5f) * 0.005f } };
        body.Add(Bip.Spine2, new Ellipsoid(new(0, 0.385f, -0.25f), new(0.140f, 0.120f, 0.20f)))
            .Add(Bip.Spine1, new RoundCone(new(0, 0.40f, -0.40f), new(0, 0.40f, -0.52f), 0.085f, 0.058f), MaterialId.Skin, 0.04f)
            .Add(Bip.Spine, new RoundCone(new(0, 0.40f, -0.52f), new(0, 0.37f, -0.66f), 0.058f, 0.075f))
            .Add(Bip.Neck, new RoundCone(new(0, 0.42f, -0.08f), new(0, 0.52f, 0.12f), 0.052f, 0.036f))
            .Add(Bip.Pelvis, new Ellipsoid(new(0, 0.36f, -0.74f), new(0.140f, 0.095f, 0.11f)), MaterialId.Trousers, 0.006f)
            .Add(Bip.Pelvis, new Hoop(new(0, 0.37f, -0.655f), Vector3.UnitZ, 0.088f, 0.014f), MaterialId.Strap, 0.003f)
            .Add(Bip.Neck, new Torn(new Hoop(new(0, 0.455f, -0.01f), new(0.2f, 0.5f, 1), 0.050f, 0.016f), 0.012f), MaterialId.Tie, 0.003f);
        for (int rib = 0; rib < 7; rib++)
        {
            // The ribs follow an ellipse around the chest's middle at z = -0.25: rib 0 gets a
            // radius of 0.105, rib 3 nearly the full 0.128. The square root needs z within 0.21 of
            // that middle; at this spacing a ninth rib, at -0.466, would give NaN.
            float z = -0.13f - rib * 0.042f,
                radius = 0.128f * MathF.Sqrt(1 - MathF.Pow((z + 0.25f) / 0.21f, 2));
            body.Add(Bip.Spine2, new Hoop(new(0, 0.385f, z), new(0, 0.25f, 1), radius, 0.013f), MaterialId.Skin, 0.008f);
        }

        for (int i = 0; i < 11; i++)
        {
            // The row arches over the chest, from 0.455 up to 0.507 at knob 4 and back down by
            // knob 8. Min keeps the last two level, where the sine would go negative.
            Vector3 root = new(0, 0.455f + 0.052f * MathF.Sin(MathF.Min(i / 8f, 1) * MathF.PI), -0.08f - i * 0.052f);
            string bone =
                i < 6 ? Bip.Spine2
                : i < 9 ? Bip.Spine1
                : Bip.Spine;
            body.Add(bone, new RoundCone(root, root + new Vector3(0, 0.045f, -0.018f), 0.020f, 0.008f), MaterialId.Bone, 0.008f);
        }

        foreach (Side side in Sides.Both)
        {
            LimbJoints arm = Rafters.Rig.Arm.On(side),
                leg = Rafters.Rig.Leg.On(side);
            body.Add(Bip.Clavicle(side), new RoundCone(new(0.06f * side.Sign(), 0.49f, -0.24f), arm.Root, 0.026f, 0.052f), MaterialId.Skin, 0.02f);
            AddLimb(body, LimbedRig.ArmBones(side), arm, 0.046f, 0.27f);
            AddLimb(body, LimbedRig.LegBones(side), leg, 0.052f, 0.22f);
            // The trouser leg covers two thirds of the thigh. At the hip its radius is 0.078 over
            // the leg's 0.052, so the cloth stands clear of the skin.
            body.Add(
                Bip.Thigh(side),
                new Torn(new RoundCone(leg.Root, Vector3.Lerp(leg.Root, leg.Middle, 0.66f), 0.078f, 0.056f), 0.010f),
                MaterialId.Trousers,
                0.004f
            );
        }

        return body;
    }

    private static void AddLimb(SkinnedSculpture body, string[] bones, LimbJoints limb, float thickness, float claws)
    {
        Vector3 muscle = Vector3.Lerp(limb.Middle, limb.End, 0.25f);
        body.Add(bones[0], new RoundCone(limb.Root, limb.Middle, thickness, 0.027f), MaterialId.Skin, 0.02f)
            .Add(bones[1], new Ellipsoid(limb.Middle, new(0.042f)), MaterialId.Skin, 0.012f)
            .Add(bones[1], new RoundCone(limb.Middle, limb.Middle + limb.Pole * 0.10f, 0.022f, 0.007f), MaterialId.Bone, 0.005f)
            .Add(bones[1], new RoundCone(limb.Middle, muscle, 0.027f, 0.039f), MaterialId.Skin, 0.01f)
            .Add(bones[1], new RoundCone(muscle, limb.End, 0.039f, 0.020f), MaterialId.Skin, 0.01f)
            .Add(bones[2], new Ellipsoid(limb.End + new Vector3(0, -0.008f, 0.035f), new(0.040f, 0.022f, 0.055f)), MaterialId.Skin, 0.015f);
        for (int finger = 0; finger < 4; finger++)
        {
            (float sin, float cos) = MathF.SinCos((finger - 1.5f) * 0.42f);
            // The fingers fan out by -36, -12, 12 and 36 degrees about +z. Setting Y outright puts
            // the knuckle at 0.085 and the claw's tip on the ceiling, whatever height the limb
            // ends at.
            Vector3 along = new(sin, 0, cos),
                knuckle = (limb.End + along * claws * 0.62f) with { Y = 0.085f };
            body.Add(bones[2], new RoundCone(limb.End + along * 0.05f, knuckle, 0.014f, 0.013f), MaterialId.Skin, 0.006f)
                .Add(bones[2], new RoundCone(knuckle, (limb.End + along * claws) with { Y = 0 }, 0.013f, 0.006f), MaterialId.Bone, 0.003f);
        }
    }

    /// <summary>A point of the head as the player sees it: y is up towards the ceiling.</summary>
    private static Vector3 Face(float x, float y, float z) => Rafters.Skull + new Vector3(x, -y, z);

    private static SkinnedSculpture Head()
    {
        SkinnedSculpture skull = new SkinnedSculpture(Bones)
            .Add(Bip.Head, new Ellipsoid(Face(0, 0.022f, -0.005f), new(0.086f, 0.088f, 0.108f)))
            .Add(Bip.Head, new Ellipsoid(Face(0, -0.045f, 0.052f), new(0.050f, 0.038f, 0.054f)), MaterialId.Skin, 0.02f);
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            // The socket must be carved before the eye is added. The eye reaches z = 0.080 and the
            // socket begins at 0.066, so carving later would cut off the eye's front.
            skull
                .Add(Bip.Head, new RoundCone(Face(0.012f * s, 0.018f, 0.096f), Face(0.066f * s, 0.034f, 0.068f), 0.014f, 0.013f), MaterialId.Skin, 0.012f)
                .Add(Bip.Head, new RoundCone(Face(0.052f * s, -0.034f, 0.072f), Face(0.078f * s, -0.018f, 0.02f), 0.016f, 0.010f), MaterialId.Skin, 0.010f)
                .Add(Bip.Head, new RoundCone(Face(0.082f * s, 0, -0.01f), Face(0.116f * s, 0.035f, -0.04f), 0.018f, 0.006f), MaterialId.Skin, 0.008f)
                .Carve(new Ellipsoid(Face(0.040f * s, -0.004f, 0.096f), new(0.027f, 0.021f, 0.030f)), MaterialId.Lid, 0.006f)
                .Add(Bip.Head, new Ellipsoid(Face(0.040f * s, -0.004f, 0.066f), new(0.014f)), MaterialId.Eye, 0.001f)
                .Carve(new Ellipsoid(Face(0.007f * s, -0.034f, 0.106f), new(0.007f, 0.015f, 0.018f)), MaterialId.Lid, 0.003f);
        }

        skull.Carve(new Ellipsoid(Face(0, -0.095f, 0.055f), new(0.052f, 0.030f, 0.075f)), MaterialId.Mouth);
        // The teeth come after the mouth is carved, since they grow into the hollow and would be
        // cut away with it.
        AddTeeth(skull, Bip.Head, -0.064f, -1f);
        return skull;
    }

    private static SkinnedSculpture Jaw()
    {
        var jaw = new SkinnedSculpture(Bones);
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            jaw.Add(LimbedRig.Jaw, new RoundCone(Face(0.062f * s, -0.03f, -0.01f), Face(0.050f * s, -0.115f, 0.02f), 0.016f, 0.015f), MaterialId.Skin, 0.01f)
                .Add(
                    LimbedRig.Jaw,
                    new RoundCone(Face(0.050f * s, -0.115f, 0.02f), Face(0.012f * s, -0.145f, 0.088f), 0.015f, 0.017f),
                    MaterialId.Skin,
                    0.012f
                );
        }

        jaw.Add(LimbedRig.Jaw, new Ellipsoid(Face(0, -0.090f, 0.005f), new(0.044f, 0.052f, 0.028f)), MaterialId.Mouth, 0.008f)
            .Add(LimbedRig.Jaw, new Ellipsoid(Face(0, -0.128f, 0.045f), new(0.034f, 0.012f, 0.042f)), MaterialId.Mouth, 0.006f);
        AddTeeth(jaw, LimbedRig.Jaw, -0.132f, 1f);
        return jaw;
    }

    private static void AddTeeth(SkinnedSculpture jaw, string bone, float height, float up)
    {
        for (int i = 0; i < 9; i++)
        {
            (float sin, float cos) = MathF.SinCos((i - 4) * 0.32f);
            Vector3 root = Face(sin * 0.040f, height, 0.052f + cos * 0.044f);
            // Face turns y over, so with up at 1 a tooth points towards the skull, and with -1
            // away from it. Lengths repeat as 0.018, 0.030, 0.024. The two rows have their roots
            // 0.068 apart, so even the longest pair leaves 0.008 between the tips.
            jaw.Add(bone, new RoundCone(root, root - new Vector3(0, up * (0.018f + i * 2 % 3 * 0.006f), 0), 0.0058f, 0.0026f), MaterialId.Tooth, 0.001f);
        }
    }

    private static MeshData Hair()
    {
        var hair = new MeshData();
        for (int i = 0; i < 22; i++)
        {
            (float sin, float cos) = MathF.SinCos(float.Lerp(1.15f, MathF.Tau - 1.15f, i / 21f));
            float length = 0.24f + i * 7 % 5 * 0.06f,
                wave = i;
            Vector3 Along(float t)
            {
                // For the first third of t the strand lies over the skull, from the crown to its
                // widest ring. After that it falls, and 0.67 * 1.5 makes the drop at t = 1 about
                // equal to length.
                float around = MathF.Min(t * 3, 1) * MathF.PI / 2,
                    outwards = MathF.Sin(around) * (1 + 0.12f * t * MathF.Sin(t * 8 + wave));
                return Face(
                    sin * 0.094f * outwards,
                    0.022f + 0.095f * MathF.Cos(around) - MathF.Max(t - 0.33f, 0) * 1.5f * length,
                    cos * 0.114f * outwards - 0.005f
                );
            }

            hair.Append(Shell.Strip(MaterialId.Hair, 12, Along, t => new Vector3(cos, 0, -sin) * (0.015f - 0.013f * t * t)).Build(RafterPainter.PaintAt));
        }

        // The strips have no bones yet, so a second skull is made just to tie them to Bip.Head.
        // This has to follow the loop, when the vertices exist.
        Head().Bind(hair);
        return hair;
    }

    /// <summary>His shirt hangs from him in strips.</summary>
    private static MeshData Rags()
    {
        var rags = new MeshData();
        for (int i = 0; i < 10; i++)
        {
            // Even strips take the -x side and odd ones +x. Below, i / 2 is a whole-number
            // division, so the strips sit in five pairs along the back.
            float s = i % 2 * 2 - 1,
                length = 0.20f + i * 3 % 5 * 0.06f,
                wave = i;
            Vector3 root = new(s * (0.115f - i / 2 * 0.008f), 0.40f, -0.36f - i / 2 * 0.095f),
                across = Vector3.Normalize(new(0.8f, 0, s * MathF.Cos(i)));
            Shell strip = Shell.Strip(
                MaterialId.Shirt,
                8,
                t => root + new Vector3(0.018f * MathF.Sin(t * 6 + wave), t * length, -0.06f * t * t),
                t => across * (0.040f - 0.030f * t)
            );
            rags.Append(strip.Build(RafterPainter.PaintAt));
        }

        // These two balls are not meshed. They stand for waist and hips, to give the finished
        // strips their bones.
        new SkinnedSculpture(Bones) { Softness = 0.05f }
            .Add(Bip.Spine1, new Ellipsoid(new(0, 0.4f, -0.42f), new(0.1f)))
            .Add(Bip.Pelvis, new Ellipsoid(new(0, 0.4f, -0.72f), new(0.1f)))
            .Bind(rags);
        return rags;
    }
}
