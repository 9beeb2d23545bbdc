/*
 * Sculpts the Foreman's face, jaw and hat as three separate sculptures in the skeleton's model
 * space, which Build in the same class turns into meshes. Shapes are added to a bone, and carvings
 * cut what is already there, so the order of the chained calls decides what survives. What must
 * swing with the mouth hangs on the jaw bone, the rest on the head. Teeth, strands and beard come
 * from short loops whose index sets place, length and gaps.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>Above the shoulders: a face, a jaw on a hinge, and the white hat.</summary>
internal static partial class ForemanBody
{
    /// <summary>Small between such shoulders, broad in the jaw, and turned towards you.</summary>
    private static SkinnedSculpture Head()
    {
        var face = new SkinnedSculpture(ForemanSkeleton.Model)
        {
            Softness = 0.012f,
            Sculpture = new Sculpture { Displacement = Weathered },
        };
        // Skull, muzzle, brow and nose come first with wide blends, so that they melt into one
        // mass before the sockets and the mouth are cut into it.
        face.Add(Bip.Head, new Ellipsoid(new(0, 1.600f, 0.185f), new(0.092f, 0.105f, 0.112f)), MaterialId.Skin, 0.03f)
            .Add(Bip.Head, new Ellipsoid(new(0, 1.545f, 0.235f), new(0.074f, 0.062f, 0.060f)), MaterialId.Skin, 0.03f)
            .Add(Bip.Head, new RoundCone(new(-0.050f, 1.618f, 0.272f), new(0.050f, 1.618f, 0.272f), 0.022f, 0.022f), MaterialId.Skin, 0.020f)
            .Add(Bip.Head, new RoundCone(new(0, 1.600f, 0.290f), new(0.010f, 1.560f, 0.312f), 0.014f, 0.021f), MaterialId.Skin, 0.016f);
        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            Vector3 eye = new(0.039f * s, 1.588f, 0.270f);
            // The socket is carved before the eyeball is added, or the cut would take the eye with
            // it. The tiny blend of 0.001 keeps the ball from melting into the lid.
            face.Add(Bip.Head, new RoundCone(new(0.054f * s, 1.560f, 0.258f), new(0.084f * s, 1.565f, 0.205f), 0.020f, 0.018f), MaterialId.Skin, 0.022f)
                .Carve(new Ellipsoid(eye + new Vector3(0, 0, 0.018f), new(0.025f, 0.016f, 0.028f)), MaterialId.Lid, 0.014f)
                .Add(Bip.Head, new Ellipsoid(eye, new(0.0165f)), MaterialId.Eye, 0.001f)
                .Add(Bip.Head, new Ellipsoid(new(0.094f * s, 1.575f, 0.165f), new(0.014f, 0.036f, 0.024f)), MaterialId.Skin, 0.010f);
        }

        // A throat behind the teeth, and what is left of the cheeks.
        face.Carve(new Ellipsoid(new(0, 1.505f, 0.290f), new(0.056f, 0.024f, 0.070f)), MaterialId.Mouth, 0.010f)
            .Add(Bip.Head, new Ellipsoid(new(0, 1.500f, 0.190f), new(0.066f, 0.052f, 0.058f)), MaterialId.Mouth, 0.010f)
            .Add(ForemanSkeleton.Jaw, new RoundCone(new(0, 1.476f, 0.200f), new(0.006f, 1.486f, 0.272f), 0.026f, 0.019f), MaterialId.Gore, 0.006f);
        // Three strands a side bridge the gap between cheek and jaw. They hang on the head alone,
        // so they stay put when the jaw drops, unlike the gore-coloured cone just above, which is
        // on the jaw bone.
        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            for (int strand = 0; strand < 3; strand++)
            {
                Vector3 top = new(0.074f * s, 1.540f, 0.222f + strand * 0.017f);
                face.Add(Bip.Head, new RoundCone(top, new(0.072f * s, 1.492f, 0.216f + strand * 0.019f), 0.0085f, 0.0060f), MaterialId.Gore, 0.006f);
            }
        }

        for (int i = -4; i <= 4; i++)
        {
            // Leaves two gaps, on different sides of the middle, so seven of nine upper teeth
            // remain.
            if (i is not (2 or -3))
            {
                Vector3 root = new(i * 0.0115f, 1.520f, 0.296f - i * i * 0.0016f);
                // In C# the remainder keeps the sign of i, so the lengths are uneven from side to
                // side: 22 mm for 1 and 3, 16 mm for -1, and 19 mm for even numbers.
                face.Add(Bip.Head, new RoundCone(root, root - new Vector3(0, 0.019f + i % 2 * 0.003f, -0.002f), 0.0070f, 0.0052f), MaterialId.Tooth, 0.001f);
            }
        }

        return face;
    }

    /// <summary>On a hinge of its own, for the howl.</summary>
    private static SkinnedSculpture Jaw()
    {
        // Has its own sculpture so that its surface noise differs from the face's; all its shapes
        // go on the jaw bone, beard and lower teeth included.
        var jaw = new SkinnedSculpture(ForemanSkeleton.Model)
        {
            Softness = 0.010f,
            Sculpture = new Sculpture { Displacement = p => (Noise.At(p * 55) - 0.5f) * 0.005f },
        };
        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            // Both cones share the point at the corner of the jaw and its radius of 0.026. Change
            // them together, or the corner gets a step.
            jaw.Add(
                    ForemanSkeleton.Jaw,
                    new RoundCone(new(0.078f * s, 1.528f, 0.175f), new(0.072f * s, 1.462f, 0.205f), 0.021f, 0.026f),
                    MaterialId.Skin,
                    0.02f
                )
                .Add(
                    ForemanSkeleton.Jaw,
                    new RoundCone(new(0.072f * s, 1.462f, 0.205f), new(0.024f * s, 1.446f, 0.290f), 0.026f, 0.030f),
                    MaterialId.Skin,
                    0.022f
                );
        }

        // A beard, as far as the rust has left one.
        for (int i = 0; i < 13; i++)
        {
            // Runs from -1 over 0 at the seventh strand to 1. Its square bends the row into an
            // arc: the outer roots sit 20 mm higher and 80 mm further back than the middle one.
            float along = (i - 6) / 6f;
            Vector3 root = new(along * 0.070f, 1.442f + along * along * 0.020f, 0.296f - along * along * 0.080f);
            jaw.Add(
                ForemanSkeleton.Jaw,
                new RoundCone(root, root + new Vector3(along * 0.012f, -0.050f - Noise.At(new Vector3(i * 3.3f, 1, 2)) * 0.045f, -0.004f), 0.0165f, 0.0050f),
                MaterialId.Hair,
                0.010f
            );
        }

        for (int i = -4; i <= 4; i++)
        {
            if (i is not (1 or -1))
            {
                Vector3 root = new(i * 0.0110f, 1.474f, 0.300f - i * i * 0.0017f);
                // The sign works against the upper row: 15 mm for 3, 23 mm for -3 and 19 mm for
                // even numbers. The gaps are at 1 and -1, so one middle tooth stands alone.
                jaw.Add(
                    ForemanSkeleton.Jaw,
                    new RoundCone(root, root + new Vector3(0, 0.019f - i % 2 * 0.004f, 0), 0.0068f, 0.0046f),
                    MaterialId.Tooth,
                    0.001f
                );
            }
        }

        return jaw;
    }

    /// <summary>White, for those in charge. The lamp on it still burns.</summary>
    private static SkinnedSculpture Hat()
    {
        var hat = new SkinnedSculpture(ForemanSkeleton.Model);
        Vector3 skull = new(0, 1.628f, 0.175f);
        // The order matters: dome and ridge, a cut along the lower edge, the hollow, and only then
        // the brim. The brim is a filled disc that would close the hat again, so a second, flatter
        // hollow opens it. The shell is 14 mm thick at the sides (0.116 less 0.102). The torn dent
        // comes last and so bites through everything before it.
        hat.Add(Bip.Head, new Ellipsoid(skull, new(0.116f, 0.104f, 0.134f)), MaterialId.Helmet)
            .Add(Bip.Head, new Ellipsoid(skull, new(0.014f, 0.114f, 0.142f)), MaterialId.Helmet, 0.008f)
            .Carve(new HalfSpace(new(0, 1.630f, 0.175f), Vector3.Normalize(new(0, -1, 0.10f))), MaterialId.Leather, 0.003f)
            .Carve(new Ellipsoid(skull - new Vector3(0, 0.006f, 0), new(0.102f, 0.092f, 0.120f)), MaterialId.Leather, 0.002f)
            .Add(Bip.Head, new Ellipsoid(new(0, 1.638f, 0.205f), new(0.136f, 0.010f, 0.160f)), MaterialId.Helmet, 0.010f)
            .Carve(new Ellipsoid(skull - new Vector3(0, 0.010f, 0), new(0.102f, 0.040f, 0.120f)), MaterialId.Leather, 0.002f)
            .Carve(new Torn(new Ellipsoid(new(-0.080f, 1.712f, 0.130f), new(0.034f, 0.030f, 0.026f)), 0.008f, 50), MaterialId.Leather, 0.002f);
        Vector3 back = new(0, 1.685f, 0.295f),
            front = new(0, 1.690f, 0.345f);
        // The lens sits at the front end of the housing and is narrower, 28 mm against 34, so a
        // steel rim shows around it.
        hat.Add(Bip.Head, new RoundCylinder(back, front, 0.034f, 0.006f), MaterialId.Steel, 0.004f)
            .Add(Bip.Head, new Ellipsoid(front, new(0.028f, 0.028f, 0.012f)), MaterialId.HeadLamp, 0.001f);
        return hat;
    }

    /// <summary>Thirty years of salt wind: furrows over the brow, and a scar that a rope left.</summary>
    private static float Weathered(Vector3 p)
    {
        // Ridges repeat about every 12 mm (pi / 260), and only above y 1.605. The share of |x|
        // makes them slope down towards the temples.
        float furrows = p.Y > 1.605f ? MathF.Abs(MathF.Sin((p.Y + MathF.Abs(p.X) * 0.25f) * 260)) * 0.0045f : 0;
        // A bell curve about 6 mm wide around a slanted line: x is -0.040 at y 1.55 and -0.010 at
        // y 1.60. The test on z keeps it off the back of the head.
        float scar = MathF.Exp(-MathF.Pow((p.X + 0.040f - (p.Y - 1.55f) * 0.6f) / 0.006f, 2)) * (p.Z > 0.2f ? 0.008f : 0);
        return (Noise.Fbm(p * 34) - 0.5f) * 0.013f + furrows + scar;
    }
}
