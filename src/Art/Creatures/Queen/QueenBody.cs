/*
 * Builds the queen's skinned mesh in the bind pose. Trunk, Head and Jaw describe solids by adding
 * and carving simple shapes, each tied to a bone, and Build turns them into surfaces inside fixed
 * bounds. It hands these and the mesh-building methods Claws, Crown, Hair, Ruff and Gown to
 * SkinnedSculpture.Join as delegates. They share the skeleton and the bounds, which are read and
 * not changed.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>Sculpts what the fen kept of a bride: a starved trunk open over the heart, long arms, and a long face.</summary>
internal static partial class QueenBody
{
    /// <summary>
    /// This is the same shared skeleton the clips are posed on; mesh and motion have to agree on
    /// its bind pose.
    /// </summary>
    private static readonly Skeleton bones = QueenSkeleton.Shared;
    /// <summary>
    /// The bounds must enclose the whole shape, spread arms included, so widen them when a joint or
    /// a limb grows outward. The jaw is built within the head's bounds.
    /// </summary>
    private static readonly Bounds trunk = new(new(-1.62f, 1.55f, -0.36f), new(1.62f, 3.10f, 0.36f));
    private static readonly Bounds head = new(new(-0.22f, 2.82f, -0.22f), new(0.22f, 3.42f, 0.28f));

    public static MeshData Build() =>
        SkinnedSculpture.Join(
            () => Trunk().Build(trunk, 0.013f, QueenPainter.PaintAt),
            () => Head().Build(head, 0.0065f, QueenPainter.PaintAt),
            () => Jaw().Build(head, 0.0065f, QueenPainter.PaintAt),
            Claws,
            Crown,
            Hair,
            Ruff,
            Gown
        );

    /// <summary>A number from 0 to 1 that belongs to the two given.</summary>
    private static float Hash(int index, int salt) => Noise.At(new Vector3(index * 7, salt * 13, 5));

    private static SkinnedSculpture Trunk()
    {
        // Noise is centred on zero, so it swells and hollows the surface alike: up to 0.015 below
        // height 2.25 and 0.006 above. The low Y frequency draws the grain out lengthwise, like
        // wood.
        var body = new SkinnedSculpture(bones)
        {
            Softness = 0.04f,
            Midline = 0.15f,
            Sculpture = new Sculpture { Displacement = p => (Noise.Fbm(p * new Vector3(22, 7, 22)) - 0.5f) * (p.Y < 2.25f ? 0.03f : 0.012f) },
        };
        // Order matters from the carving on: the chest must exist before it is opened, and the
        // heart comes after the cut so that it sits whole in the hollow.
        body.Add(Bip.Pelvis, new Ellipsoid(new(0, 1.84f, 0), new(0.27f, 0.22f, 0.24f)), MaterialId.Leather, 0.08f)
            .Add(Bip.Spine, new RoundCone(new(0, 1.95f, 0), new(0, 2.14f, 0), 0.16f, 0.115f), MaterialId.Leather, 0.06f)
            .Add(Bip.Spine1, new RoundCone(new(0, 2.16f, 0), new(0, 2.36f, 0), 0.115f, 0.16f), MaterialId.Leather, 0.04f)
            .Add(Bip.Spine2, new Ellipsoid(new(0, 2.52f, 0), new(0.245f, 0.25f, 0.175f)), MaterialId.Skin, 0.05f)
            .Add(Bip.Neck, new RoundCone(new(0, 2.72f, -0.03f), new(0, 3.03f, 0), 0.07f, 0.052f), MaterialId.Skin, 0.07f)
            .Carve(new Torn(new Ellipsoid(new(0, 2.49f, 0.16f), new(0.14f, 0.17f, 0.14f)), 0.02f, 20), MaterialId.Mouth, 0.015f)
            .Add(Bip.Spine2, new Ellipsoid(Queens.Heart, new(0.065f, 0.08f, 0.06f)), MaterialId.HeadLamp, 0.005f);
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            (string upper, string lower, string hand) = QueenSkeleton.Arm(side);
            // Arm shapes start from the skeleton's joints and follow them if they move, whereas
            // the torso uses fixed coordinates that must be kept in step by hand.
            Vector3 shoulder = bones[upper].Position,
                elbow = bones[lower].Position,
                wrist = bones[hand].Position;
            body.Add(Bip.Spine2, new RoundCone(new(0.03f * s, 2.71f, 0.09f), shoulder + new Vector3(0, 0.05f, 0.02f), 0.022f, 0.03f), MaterialId.Skin, 0.04f)
                .Add(Bip.Spine2, new RoundCone(new(0, 2.74f, -0.04f), shoulder, 0.07f, 0.07f), MaterialId.Skin, 0.05f)
                .Add(upper, new RoundCone(shoulder, elbow, 0.074f, 0.044f))
                .Add(lower, new Ellipsoid(elbow, new(0.058f)), MaterialId.Skin, 0.02f)
                .Add(lower, new RoundCone(elbow, wrist, 0.056f, 0.034f))
                .Add(hand, new Ellipsoid(wrist + Vector3.Normalize(wrist - elbow) * 0.08f, new(0.075f, 0.07f, 0.05f)));
            // Ribs come after the chest was carved, so they bridge the opening uncut. Each is two
            // cones that share the point bend and so leave no break. Their front ends stop short
            // of the midline, from 0.03 at the top rib to 0.072 at the lowest, which widens the
            // gap downward.
            for (int rib = 0; rib < 4; rib++)
            {
                float y = 2.63f - rib * 0.075f;
                Vector3 bend = new(0.12f * s, y - 0.01f, 0.165f - rib * 0.008f);
                body.Add(Bip.Spine2, new RoundCone(new((0.215f - rib * 0.008f) * s, y + 0.02f, 0.06f), bend, 0.02f, 0.018f), MaterialId.Bone, 0.01f)
                    .Add(Bip.Spine2, new RoundCone(bend, new((0.03f + rib * 0.014f) * s, y - 0.045f, 0.185f), 0.018f, 0.010f), MaterialId.Bone, 0.005f);
            }
        }

        return body;
    }

    private static SkinnedSculpture Head()
    {
        var face = new SkinnedSculpture(bones) { Sculpture = new Sculpture { Displacement = p => (Noise.Fbm(p * 30) - 0.5f) * 0.006f } };
        face.Add(Bip.Head, new Ellipsoid(new(0, 3.19f, 0.02f), new(0.125f, 0.155f, 0.15f)))
            .Add(Bip.Head, new Ellipsoid(new(0, 3.08f, 0.085f), new(0.075f, 0.07f, 0.075f)), MaterialId.Skin, 0.04f)
            .Add(Bip.Head, new RoundCone(new(0, 3.18f, 0.16f), new(0, 3.11f, 0.178f), 0.010f, 0.014f), MaterialId.Skin, 0.015f);
        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            // The socket is cut a little in front of the eye and tilted by 0.35 radians, mirrored
            // by s. The eyeball is added last, or the cut would take it away too.
            face.Add(Bip.Head, new RoundCone(new(0.07f * s, 3.125f, 0.125f), new(0.112f * s, 3.15f, 0.05f), 0.022f, 0.018f), MaterialId.Skin, 0.02f)
                .Carve(new Ellipsoid(new(0.10f * s, 3.06f, 0.115f), new(0.035f, 0.045f, 0.05f)), MaterialId.Skin, 0.02f)
                .Carve(
                    new Ellipsoid(
                        Queens.Eye(s) + new Vector3(0, 0, 0.025f),
                        new(0.042f, 0.028f, 0.045f),
                        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.35f * s)
                    ),
                    MaterialId.Lid,
                    0.012f
                )
                .Add(Bip.Head, new Ellipsoid(Queens.Eye(s), new(0.016f)), MaterialId.HeadLamp, 0.001f);
        }

        // After the mouth is cut, a dark shape is set behind it as the back of the throat.
        face.Carve(new Ellipsoid(new(0, 3.015f, 0.12f), new(0.055f, 0.04f, 0.08f)), MaterialId.Mouth, 0.008f)
            .Add(Bip.Head, new Ellipsoid(new(0, 3.00f, 0.04f), new(0.055f, 0.08f, 0.045f)), MaterialId.Mouth, 0.008f);
        // Seven upper teeth follow the curve of the mouth, the outer ones set back by i * i *
        // 0.003. Even ones are 0.036 long and odd ones 0.024; comparing the remainder with 0 also
        // holds for negative i.
        for (int i = -3; i <= 3; i++)
        {
            Vector3 root = new(i * 0.014f, 3.058f, 0.152f - i * i * 0.003f);
            face.Add(Bip.Head, new RoundCone(root, root - new Vector3(0, i % 2 == 0 ? 0.036f : 0.024f, 0), 0.008f, 0.004f), MaterialId.Bone, 0.001f);
        }

        return face;
    }

    /// <summary>
    /// The jaw is a sculpture of its own, so it doesn't melt into the face and can swing on its
    /// bone when the mouth opens.
    /// </summary>
    private static SkinnedSculpture Jaw()
    {
        var jaw = new SkinnedSculpture(bones);
        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            Vector3 corner = new(0.068f * s, 2.995f, 0.055f);
            // Both halves end 0.008 from the midline with a radius of 0.024, so they overlap and
            // close the chin.
            jaw.Add(QueenSkeleton.Jaw, new RoundCone(new(0.088f * s, 3.09f, 0.02f), corner, 0.018f, 0.02f), MaterialId.Skin, 0.015f)
                .Add(QueenSkeleton.Jaw, new RoundCone(corner, new(0.008f * s, 2.95f, 0.135f), 0.02f, 0.024f), MaterialId.Skin, 0.02f);
        }

        for (int i = -2; i <= 2; i++)
        {
            // Lower teeth reach up to 3.006 while the longest upper ones end at 3.022, so the rows
            // don't cross in the bind pose.
            Vector3 root = new(i * 0.015f, 2.972f, 0.142f - i * i * 0.005f);
            jaw.Add(QueenSkeleton.Jaw, new RoundCone(root, root + new Vector3(0, 0.034f, 0), 0.008f, 0.004f), MaterialId.Bone, 0.001f);
        }

        return jaw;
    }
}
