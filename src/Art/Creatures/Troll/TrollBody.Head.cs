/*
 * Makes the head in three pieces that Build joins: Head and Jaw as sculptures, Beard as tubes. The
 * jaw is sculpted apart from the skull and bound to a bone of its own, so the two don't melt into
 * one and the mouth can open. The beard is bound to that same bone and follows it. Within a
 * sculpture the order of calls counts, since a Carve cuts only what was added before it. Sizes and
 * places are in the bind pose and must stay inside the head bounds that Build passes.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>An old man's nose, ears and beard, a boar's tusks, and the porter's cap that no longer fits.</summary>
internal static partial class TrollBody
{
    private static SkinnedSculpture Head()
    {
        var face = new SkinnedSculpture(bones)
        {
            Sculpture = new Sculpture
            {
                Displacement = p =>
                    (Noise.Fbm(p * 16) - 0.5f) * 0.018f + (p.Y is > 2.46f and < 2.56f ? MathF.Abs(MathF.Sin((p.Y - MathF.Abs(p.X) * 0.3f) * 90)) * 0.008f : 0),
            },
        };
        face.Add(Bip.Head, new Ellipsoid(new(0, 2.38f, 0.76f), new(0.245f, 0.22f, 0.26f)))
            .Add(Bip.Head, new Ellipsoid(new(0, 2.24f, 0.90f), new(0.20f, 0.085f, 0.16f)), MaterialId.Skin, 0.06f);
        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            Vector3 eye = Trolls.Eye(s);
            // The socket is cut before the eyeball goes in, or the cut would take the eyeball too.
            // The ear's hollow likewise follows the ear.
            face.Add(Bip.Head, new Ellipsoid(new(0.17f * s, 2.30f, 0.92f), new(0.08f, 0.055f, 0.08f)), MaterialId.Skin, 0.04f)
                .Carve(new Ellipsoid(eye + new Vector3(0, 0, 0.03f), new(0.062f, 0.045f, 0.06f)), MaterialId.Lid, 0.025f)
                .Add(Bip.Head, new Ellipsoid(eye, new(0.030f)), MaterialId.Eye, 0.002f)
                .Add(Bip.Head, new RoundCone(new(0.04f * s, 2.425f, 1.015f), new(0.20f * s, 2.48f, 0.93f), 0.042f, 0.048f), MaterialId.Skin, 0.025f)
                .Add(
                    Bip.Head,
                    new Ellipsoid(new(0.39f * s, 2.38f, 0.70f), new(0.21f, 0.095f, 0.035f), Quaternion.CreateFromYawPitchRoll(0.2f * s, 0, -0.28f * s)),
                    MaterialId.Skin,
                    0.04f
                )
                .Carve(new Ellipsoid(new(0.38f * s, 2.38f, 0.74f), new(0.13f, 0.05f, 0.035f)), MaterialId.Lid, 0.015f)
                .Add(Bip.Head, new Ellipsoid(new(0.065f * s, 2.265f, 1.08f), new(0.05f, 0.04f, 0.05f)), MaterialId.Skin, 0.02f);
        }

        // The torn bite is at x -0.52 only, so the left ear is ragged and the right one whole. The
        // last ellipsoid closes the back of the mouth and has to come after the cut that opens it.
        face.Add(Bip.Head, new RoundCone(new(0, 2.39f, 1.00f), new(0.01f, 2.27f, 1.16f), 0.035f, 0.072f), MaterialId.Skin, 0.025f)
            .Carve(new Torn(new Ellipsoid(new(-0.52f, 2.29f, 0.68f), new(0.05f, 0.06f, 0.1f)), 0.015f), MaterialId.Gore)
            .Carve(new Ellipsoid(new(0, 2.14f, 0.92f), new(0.16f, 0.06f, 0.20f)), MaterialId.Mouth, 0.015f)
            .Add(Bip.Head, new Ellipsoid(new(0, 2.14f, 0.70f), new(0.17f, 0.15f, 0.13f)), MaterialId.Mouth, 0.02f);
        for (int i = -3; i <= 3; i++)
        {
            // The i * i term bends the row into an arch: the middle tooth is at z 1.03, the
            // outermost at 0.958.
            Vector3 root = new(i * 0.042f, 2.20f, 1.03f - i * i * 0.008f);
            face.Add(Bip.Head, new RoundCone(root, root - new Vector3(0, 0.03f + Hash(i + 3, 5) * 0.03f, 0), 0.02f, 0.013f), MaterialId.Tooth, 0.002f);
        }

        // The cap is set a little to the left, and its top leans further that way, from x -0.05 to
        // -0.08.
        return face.Add(Bip.Head, new RoundCylinder(new(-0.05f, 2.56f, 0.81f), new(-0.08f, 2.67f, 0.82f), 0.125f, 0.02f), MaterialId.Cap, 0.004f)
            .Add(Bip.Head, new Ellipsoid(new(-0.055f, 2.58f, 0.93f), new(0.115f, 0.016f, 0.10f)), MaterialId.Leather, 0.004f)
            .Add(Bip.Head, new Ellipsoid(new(-0.07f, 2.635f, 0.94f), new(0.032f, 0.028f, 0.016f)), MaterialId.Brass, 0.002f);
    }

    private static SkinnedSculpture Jaw()
    {
        const string Bone = TrollSkeleton.Jaw;
        var jaw = new SkinnedSculpture(bones) { Sculpture = new Sculpture { Displacement = p => (Noise.Fbm(p * 18) - 0.5f) * 0.012f } };
        // The floor of the mouth is hollowed first, and the tongue is then laid in the hollow.
        jaw.Add(Bone, new Ellipsoid(new(0, 2.08f, 0.90f), new(0.24f, 0.095f, 0.22f)))
            .Carve(new Ellipsoid(new(0, 2.17f, 0.90f), new(0.17f, 0.07f, 0.17f)), MaterialId.Mouth, 0.02f)
            .Add(Bone, new Ellipsoid(new(0, 2.10f, 0.90f), new(0.08f, 0.035f, 0.13f)), MaterialId.Gore, 0.01f);
        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            Vector3 root = new(0.165f * s, 2.11f, 1.02f),
                bend = new(0.235f * s, 2.23f, 1.10f);
            // A tusk is two cones that meet at bend with the same radius of 0.034. The right one
            // rises another 0.17 to a point; the left stops after 0.06 with a blunt end of 0.026.
            jaw.Add(Bone, new RoundCone(new(0.21f * s, 2.24f, 0.72f), new(0.19f * s, 2.09f, 0.84f), 0.06f, 0.075f), MaterialId.Skin, 0.04f)
                .Add(Bone, new RoundCone(root, bend, 0.046f, 0.034f), MaterialId.Tooth, 0.004f)
                .Add(
                    Bone,
                    new RoundCone(bend, bend + new Vector3(0.03f * s, s > 0 ? 0.17f : 0.06f, 0), 0.034f, s > 0 ? 0.008f : 0.026f),
                    MaterialId.Tooth,
                    0.004f
                );
        }

        for (int i = -2; i <= 2; i++)
        {
            // These five teeth reach only x 0.092 to either side, which leaves room for the tusks
            // rooted at 0.165.
            Vector3 root = new(i * 0.046f, 2.11f, 1.075f - i * i * 0.005f);
            jaw.Add(Bone, new RoundCone(root, root + new Vector3(0, 0.04f + Hash(i + 2, 6) * 0.03f, 0.005f), 0.021f, 0.012f), MaterialId.Tooth, 0.002f);
        }

        return jaw;
    }

    private static MeshData Beard()
    {
        var beard = new MeshData();
        for (int i = 0; i < 46; i++)
        {
            // Angles run from -1.5 to 1.5 radians around the chin; the 45 is the strand count less
            // one. Strands are longest in the middle, where the factor is 1.15, and shrink to 0.55
            // of their drawn length at the ends. Successive strands take insets of 0.70, 0.83 and
            // 0.96, which fills three rows.
            float angle = (i / 45f - 0.5f) * 3f,
                length = (0.25f + Hash(i, 7) * 0.35f) * (1.15f - MathF.Abs(angle) * 0.4f),
                inset = 0.7f + i % 3 * 0.13f;
            Vector3 root = new(MathF.Sin(angle) * 0.22f * inset, 2.05f, 0.90f + MathF.Cos(angle) * 0.20f * inset);
            // Each strand swells forward halfway down, and its tip drifts back towards the middle
            // by 0.3 of the root's X.
            beard.Append(
                Tube.Through(
                        MaterialId.Hair,
                        0.028f,
                        0.004f,
                        0.2f,
                        root,
                        root + new Vector3(root.X * 0.1f, -length / 2, 0.035f),
                        root + new Vector3((Hash(i, 8) - 0.5f) * 0.12f - root.X * 0.3f, -length, 0)
                    )
                    .Build(TrollPainter.PaintAt)
            );
        }

        return beard.BoundTo(bones, TrollSkeleton.Jaw);
    }
}
