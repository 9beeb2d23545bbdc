/*
 * Models one eel head with its neck, and the burrow it rises from. Build sculpts neck, skull and
 * jaw apart and joins them into one skinned mesh, while Burrow gives a separate mesh without
 * bones. In the rest pose the head bone lies at the origin looking along Z, and the neck runs
 * straight back along -Z. EelPainter colours the surfaces in that pose, before any bending. Shapes
 * must stay inside the bounds given to their builder, or they are cut off there.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>A conger's head full of needles, open gills, a ragged fin, and the hook of somebody who once had it on a line.</summary>
public static class EelBody
{
    /// <summary>
    /// Taken from the skeleton, so the flesh and the back fin grow with the number of vertebrae.
    /// </summary>
    private const float Length = EelSkeleton.Vertebrae * EelSkeleton.Spacing;

    private static readonly Skeleton Bones = EelSkeleton.Shared;

    /// <summary>
    /// Skull and jaw are separate volumes, so their surfaces cannot melt together at the mouth, and
    /// they use a finer grid than the neck because of the teeth. The jaw's box reaches down to
    /// -0.62 to hold the hook, which ends near -0.52.
    /// </summary>
    public static MeshData Build() =>
        SkinnedSculpture.Join(
            Neck,
            () => Skull().Build(new Bounds(new(-0.45f, -0.45f, -0.4f), new(0.45f, 0.48f, 1.2f)), 0.015f, EelPainter.PaintAt),
            () => Jaw().Build(new Bounds(new(-0.4f, -0.62f, -0.1f), new(0.4f, 0.12f, 1.2f)), 0.014f, EelPainter.PaintAt)
        );

    /// <summary>The heap of mud and paving that a head comes out of.</summary>
    public static MeshData Burrow()
    {
        // EelPainter has no arm for Lid, so this disc gets its near-black, glossy default and
        // reads as the hole.
        Sculpture heap = new Sculpture { Displacement = p => (Noise.Fbm(p * 5) - 0.5f) * 0.1f }
            .Add(new Hoop(new(0, -0.08f, 0), Vector3.UnitY, 0.62f, 0.26f), MaterialId.Rubber)
            .Add(new Ellipsoid(default, new(0.6f, 0.07f, 0.6f)), MaterialId.Lid);
        // Nine steps of 0.7 radians make 6.3, just over a full turn, so the stones close the ring
        // evenly.
        for (int i = 0; i < 9; i++)
        {
            // The noise depends only on the index, so the stones lie the same way at each build.
            float angle = i * 0.7f,
                chance = Noise.At(new Vector3(i * 3.7f));
            Vector3 place = new(MathF.Sin(angle) * 0.8f, 0.12f, MathF.Cos(angle) * 0.8f);
            heap.Add(
                new RoundBox(
                    place,
                    new(0.14f + 0.1f * chance, 0.055f, 0.22f),
                    0.015f,
                    Quaternion.CreateFromYawPitchRoll(angle, 0.4f + chance * 0.6f, chance - 0.5f)
                ),
                MaterialId.Stone,
                0.01f
            );
        }

        // The box starts at the height of the hoop's centre, so just the upper half of the mud
        // ring is meshed.
        return SurfaceNets.Build(heap, new Bounds(new(-1.2f, -0.08f, -1.2f), new(1.2f, 0.5f, 1.2f)), 0.04f, EelPainter.PaintAt);
    }

    /// <summary>
    /// A point towards the outer front of the eyeball. Skull sets the ball's centre about 0.037 m
    /// further in, so moving this moves the eye as well.
    /// </summary>
    public static Vector3 Eye(Side side) => new(0.165f * side.Sign(), 0.15f, 0.62f);

    private static MeshData Neck()
    {
        // The ripple repeats about every 0.24 m. EelPainter bands the belly with the same sine of
        // Z times 26, so change both together.
        Sculpture flesh = new Sculpture { Displacement = p => 0.006f * MathF.Sin(p.Z * 26) }
            .Add(new RoundCone(new(0, 0.02f, -0.12f), new(0, 0.02f, -1.8f), 0.27f, 0.23f), MaterialId.Skin)
            .Add(new RoundCone(new(0, 0.02f, -1.8f), new(0, 0.02f, -Length), 0.23f, 0.36f), MaterialId.Skin, 0.005f)
            .Add(new Ellipsoid(new(0, -0.08f, -0.45f), new(0.31f, 0.3f, 0.62f)), MaterialId.Skin, 0.08f);
        var neck = new MeshData();
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            for (int gill = 0; gill < 3; gill++)
            {
                // Three slits on each side, at Z -0.36, -0.53 and -0.70.
                flesh.Carve(new Ellipsoid(new(0.25f * s, -0.2f, -0.36f - gill * 0.17f), new(0.13f, 0.17f, 0.04f)), MaterialId.Gore, 0.02f);
            }

            // A fin behind the head on each side: u runs along its root, v from the root to the
            // free edge.
            neck.Append(new Shell(MaterialId.Leather, 20, 3, (u, v) =>
                {
                    // Zero at six values of u, where the fin is longest at 0.62, and 1 midway
                    // between them, where it shrinks to 0.46. That makes the ragged edge.
                    float ray = MathF.Abs(MathF.Sin(u * MathF.PI * 5)),
                        angle = float.Lerp(-0.7f, 1.15f, u);
                    return new Vector3(0.24f * s, 0.04f - 0.05f * ray * v, -0.25f - 0.2f * u)
                        + new Vector3(MathF.Cos(angle) * s, 0.3f - 0.6f * u, -MathF.Sin(angle)) * (v * (0.62f - 0.16f * ray));
                }).Build(EelPainter.PaintAt));
        }

        // The neck ends in a round cap of radius 0.36, which the extra 0.4 of the box leaves room
        // for.
        neck.Append(SurfaceNets.Build(flesh, new Bounds(new(-0.45f, -0.48f, -Length - 0.4f), new(0.45f, 0.48f, 0.3f)), 0.038f, EelPainter.PaintAt));
        neck.Append(new Shell(MaterialId.Leather, 150, 2, (u, v) =>
            {
                // The fin's height swings with a period of about 0.31 m, and slower noise keeps
                // the points from being equal.
                float z = 0.1f - u * Length,
                    height = (0.42f - 0.17f * MathF.Abs(MathF.Sin(z * 10))) * (0.6f + 0.6f * Noise.At(new Vector3(z * 2)));
                return new Vector3(0.04f * v * MathF.Sin(z * 6), 0.21f + u * 0.1f + v * height, z - 0.14f * v);
            }).Build(EelPainter.PaintAt));

        // Each vertebra has the middle of its stretch to itself and shares the rest with a neighbour.
        var skin = new SegmentSkin(Bones);
        Vector3 reach = Vector3.UnitZ * 0.05f;
        // The head's stretch runs a full metre forward, so the front of the neck and its fins
        // follow the head rather than a vertebra.
        skin.Add(Bip.Head, -reach, Vector3.UnitZ);
        for (int i = 0; i < EelSkeleton.Vertebrae; i++)
        {
            Vector3 joint = Bones[EelSkeleton.Vertebra(i)].Position;
            skin.Add(EelSkeleton.Vertebra(i), joint - reach, joint + reach);
        }

        return skin.Bind(neck);
    }

    private static SkinnedSculpture Skull()
    {
        const string bone = Bip.Head;
        // Carving affects what is already there, so eyes, nostrils and teeth are added after the
        // mouth is cut. The cut takes away what lies below about -0.06, and the gum line of -0.04
        // sinks the upper teeth a little into the palate.
        SkinnedSculpture skull = new SkinnedSculpture(Bones)
            .Add(bone, new Ellipsoid(new(0, 0.06f, 0.12f), new(0.29f, 0.29f, 0.42f)))
            .Add(bone, new RoundCone(new(0, 0.04f, 0.35f), new(0, -0.02f, 0.96f), 0.22f, 0.11f), MaterialId.Skin, 0.08f)
            .Carve(new RoundBox(new(0, -0.36f, 0.8f), new(0.5f, 0.3f, 0.58f), 0.05f), MaterialId.Mouth, 0.02f)
            .Carve(new Ellipsoid(new(0, -0.12f, 0.38f), new(0.15f, 0.15f, 0.42f)), MaterialId.Mouth, 0.02f);
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            skull
                .Add(bone, new RoundCone(new(0.09f * s, 0.17f, 0.72f), new(0.2f * s, 0.25f, 0.45f), 0.035f, 0.055f), MaterialId.Skin, 0.04f)
                .Add(bone, new Ellipsoid(Eye(side) - new Vector3(0.03f * s, 0.01f, 0.02f), new(0.062f)), MaterialId.Eye, 0.004f)
                .Add(bone, new RoundCone(new(0.05f * s, 0.05f, 0.98f), new(0.085f * s, 0.14f, 1.08f), 0.02f, 0.016f), MaterialId.Skin, 0.02f);
            AddTeeth(skull, bone, s, -0.04f, -1);
        }

        return skull;
    }

    private static SkinnedSculpture Jaw()
    {
        const string bone = EelSkeleton.Jaw;
        // The half space removes the upper half of the cone and leaves a trough. Teeth rooted at
        // -0.15 sit 0.02 below that cut. The two steel hoops hang on the jaw's bone, one through
        // the other, and swing with it.
        SkinnedSculpture jaw = new SkinnedSculpture(Bones)
            .Add(bone, new RoundCone(new(0, -0.13f, 0.22f), new(0, -0.15f, 1f), 0.235f, 0.105f))
            .Carve(new HalfSpace(new(0, -0.13f, 0), Vector3.UnitY), MaterialId.Gore, 0.02f)
            .Carve(new Ellipsoid(new(0, -0.12f, 0.5f), new(0.12f, 0.08f, 0.45f)), MaterialId.Mouth, 0.02f)
            .Add(bone, new Hoop(new(0.15f, -0.27f, 0.76f), Vector3.UnitZ, 0.1f, 0.016f), MaterialId.Steel, 0.003f)
            .Add(bone, new Hoop(new(0.17f, -0.43f, 0.76f), Vector3.UnitX, 0.07f, 0.015f), MaterialId.Steel, 0.003f);
        foreach (Side side in Sides.Both)
        {
            AddTeeth(jaw, bone, side.Sign(), -0.15f, 1);
        }

        return jaw;
    }

    /// <summary>
    /// Serves both rows: up is -1 for the skull, whose teeth hang, and 1 for the jaw.
    /// </summary>
    private static void AddTeeth(SkinnedSculpture jaw, string bone, float side, float gum, float up)
    {
        for (int tooth = 0; tooth < 8; tooth++)
        {
            // The square root spreads the row fast at the snout and slowly behind: 0.045 from the
            // middle for the first tooth, 0.096 for the second, 0.18 for the last. The term with
            // up shifts the rows 0.05 apart, so that upper and lower teeth pass between each
            // other.
            Vector3 root = new(side * (0.045f + 0.135f * MathF.Sqrt(tooth / 7f)), gum, 1.02f + up * 0.025f - tooth * 0.085f);
            // The front two teeth are fangs, 0.08 longer than the rest.
            float length = (tooth < 2 ? 0.17f : 0.09f) + 0.08f * Noise.At(root * 40);
            jaw.Add(bone, new RoundCone(root, root + new Vector3(0.015f * side, up * length, -0.03f), 0.024f, 0.008f), MaterialId.Tooth, 0.004f);
        }
    }
}
