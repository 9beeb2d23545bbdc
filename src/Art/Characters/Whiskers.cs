/*
 * Builds the hair of a beard or moustache as one head layer: a bed of blended cones, with separate
 * locks laid over it. Make sculpts the bed first, because the locks are shaped against it and
 * against the head. GrowsOnJaw, GrowsOnChin and the checks for a goatee decide both what the bed
 * covers and where locks grow, so the two have to change together. Positions are built from the
 * face's jaw drop, width and chin, so hair follows the face's proportions.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using static SableFen.Art.Characters.HeadShapes;

namespace SableFen.Art.Characters;

/// <summary>Beards and moustaches: a thin bed that hides the skin, and locks on it that make the edge.</summary>
internal sealed class Whiskers(Face face, IDistanceField head)
{
    /// <summary>
    /// The drop lowers whatever hangs on the lower jaw, in part or in full; the width spreads only
    /// the ear and corner points of JawAt.
    /// </summary>
    private readonly float drop = face.JawDrop,
        width = face.Fullness * face.Jaw;

    /// <summary>
    /// The fixed seed gives the same face and beard the same locks at each build. All locks draw
    /// from this one sequence, so an additional draw changes those that come after it.
    /// </summary>
    private readonly Random random = new(7);

    /// <summary>
    /// An iterator: nothing is sculpted until it is enumerated, and Beard.None gives an empty
    /// sequence.
    /// </summary>
    public static IEnumerable<Layer> Make(Beard beard, Face face, IDistanceField head)
    {
        if (beard != Beard.None)
        {
            var whiskers = new Whiskers(face, head);
            Sculpture bed = whiskers.Bed(beard);
            // The spreads run at once and in this order, which fixes the random numbers each group
            // gets. Whiskers stop at 0.62 of the way to the chin, a little past the corner of the
            // jaw at 0.5.
            IEnumerable<Shell> locks =
            [
                .. beard == Beard.Goatee ? [] : whiskers.Moustache(bed, beard == Beard.Walrus ? Drooping : 1),
                .. GrowsOnJaw(beard) ? whiskers.OnJaw(bed, beard == Beard.Whiskers ? 0.62f : 1) : [],
                .. GrowsOnChin(beard) ? whiskers.OnChin(bed, beard == Beard.Long ? Uncut : 0) : [],
            ];
            yield return new Layer(bed, 0.0042f, BodyPart.Head)
            {
                IsWhole = beard == Beard.Long,
                Edge = new HairEdge(bed, head, fringe: 0.008f, wisps: beard == Beard.Long ? 0.026f : 0.016f),
                Shells = [.. locks.Select(strip => (strip, BodyPart.Head))],
            };
        }
    }

    /// <summary>How much longer its locks are than a trimmed moustache's.</summary>
    private const float Drooping = 2.4f;

    /// <summary>Metres that it reaches further down.</summary>
    private const float Uncut = 0.045f;

    private static bool GrowsOnJaw(Beard beard) => beard is Beard.Full or Beard.Long or Beard.Whiskers;

    private static bool GrowsOnChin(Beard beard) => beard is Beard.Full or Beard.Long or Beard.Goatee;

    private Sculpture Bed(Beard beard)
    {
        // The noise runs three times slower downwards than across (45 against 140), so the bumps
        // are drawn out vertically like combed hair.
        var bed = new Sculpture { Displacement = p => (Noise.At(p * new Vector3(140, 45, 90)) - 0.5f) * 0.004f };
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            if (beard != Beard.Goatee)
            {
                // Takes only 0.6 of the jaw drop, since the corner of a mouth moves less than the
                // chin. The drooping ends of a walrus start here too.
                Vector3 corner = At(0.027f * side, -0.060f - drop * 0.6f, 0.079f);
                bed.Add(new RoundCone(At(0.004f * side, -0.046f, 0.094f), corner, 0.0066f, 0.0045f), MaterialId.Hair, 0.005f);
                if (beard == Beard.Walrus)
                {
                    bed.Add(new RoundCone(corner, At(0.034f * side, -0.100f - drop, 0.066f), 0.0085f, 0.0060f), MaterialId.Hair, 0.006f);
                }
            }

            if (GrowsOnJaw(beard))
            {
                // Each stretch begins with the radius that the one before ended with, here 0.0145,
                // so the bed has no step at the corner of the jaw.
                bed.Add(new RoundCone(JawAt(0, side), JawAt(0.5f, side), 0.007f, 0.0145f), MaterialId.Hair, 0.012f);
                if (beard == Beard.Whiskers)
                {
                    // Leaves the jaw at its corner and runs to just beside the end of the
                    // moustache, so the two join and the chin stays bare.
                    bed.Add(new RoundCone(JawAt(0.5f, side), At(0.030f * side, -0.066f - drop * 0.6f, 0.074f), 0.0145f, 0.0070f), MaterialId.Hair, 0.010f);
                }
                else
                {
                    bed.Add(new RoundCone(JawAt(0.5f, side), JawAt(1, side), 0.0145f, 0.0175f), MaterialId.Hair, 0.012f);
                }
            }
        }

        if (GrowsOnChin(beard))
        {
            float uncut = beard == Beard.Long ? Uncut : 0;
            bed.Add(
                new RoundCone(
                    At(0, -0.118f - drop, 0.070f + face.Chin),
                    At(0.003f, -0.142f - drop - uncut, 0.068f + face.Chin),
                    beard == Beard.Goatee ? 0.016f : 0.019f,
                    beard == Beard.Long ? 0.006f : 0.010f
                ),
                MaterialId.Hair,
                0.012f
            );
        }

        // Done after all hair is added, so that the opening of the mouth cuts through moustache
        // and chin alike. It sinks by half the jaw drop.
        bed.Carve(new Ellipsoid(At(0, -0.075f - drop * 0.5f, 0.095f), new(0.024f, 0.0155f * face.Mouth, 0.03f)), MaterialId.Hair, 0.004f);
        return bed;
    }

    /// <summary>Combed from under the nose to the corners of the mouth.</summary>
    private IEnumerable<Shell> Moustache(IDistanceField bed, float length)
    {
        const int PerSide = 8;
        // An array, because a span cannot be kept across a yield return.
        foreach (float side in (float[])[1, -1])
        {
            for (int i = 0; i < PerSide; i++)
            {
                // The jitter stays below half a slot, so locks keep their order. The reach grows
                // outwards: with a length of 2.4, a lock at 0.5 gets 1.7, while those under the
                // nose stay short.
                float wide = (i + random.NextSingle() * 0.5f) / PerSide,
                    reach = float.Lerp(1, length, wide);
                Vector3 root = At((0.001f + wide * 0.019f) * side, -0.0405f - wide * (0.008f + drop * 0.3f), 0.100f - wide * 0.011f),
                    tip =
                        root
                        + new Vector3((0.007f + wide * 0.008f) * side, (-0.0135f - wide * (0.005f + drop * 0.3f)) * reach, -0.002f - wide * 0.007f * reach);
                yield return Strand(bed, root, tip, 0.0036f, loose: 0.3f);
            }
        }
    }

    /// <summary>Two rows down each jaw.</summary>
    /// <param name="to">The share of the way to the chin.</param>
    private IEnumerable<Shell> OnJaw(IDistanceField bed, float to)
    {
        const int PerSide = 12;
        foreach (float side in (float[])[1, -1])
        {
            for (int row = 0; row < 2; row++)
            for (int i = 0; i < PerSide; i++)
            {
                float along = (i + random.NextSingle() * 0.6f) / PerSide * to;
                // The upper row's tips end below the lower row's roots and so cover them.
                Vector3 jaw = JawAt(along, side),
                    root = jaw + new Vector3(0.008f * side, (row == 0 ? 0.018f : 0.002f) + random.NextSingle() * 0.006f, 0.004f),
                    tip = jaw + new Vector3(0.001f * side, (row == 0 ? -0.010f : -0.026f) - along * 0.014f - random.NextSingle() * 0.010f, 0.010f);
                yield return Strand(bed, root, tip, 0.0062f, loose: row == 0 ? 0 : 0.4f);
            }
        }
    }

    /// <summary>A fan from the lower lip over the chin.</summary>
    private IEnumerable<Shell> OnChin(IDistanceField bed, float uncut)
    {
        const int Count = 11;
        for (int i = 0; i < Count; i++)
        {
            // Runs from -1 to about 0.93. The squares of it below set the outer roots back and
            // lift the outer tips, which rounds the fan.
            float x = (i + random.NextSingle() * 0.6f) / Count * 2 - 1;
            // Uncut hair also narrows: with 0.045 the tips spread 0.0088 to each side instead of
            // 0.016, and their lengths vary by up to 0.030 instead of 0.012.
            Vector3 root = At(0.026f * x, -0.100f - drop + 0.004f * x * x, 0.090f + face.Chin - 0.012f * x * x),
                tip = At(
                    (0.016f - uncut * 0.16f) * x + 0.003f,
                    -0.158f - drop - uncut + 0.020f * x * x - random.NextSingle() * (0.012f + uncut * 0.4f),
                    0.076f + face.Chin
                );
            yield return Strand(bed, root, tip, 0.0062f, loose: 0.35f);
        }
    }

    private Shell Strand(IDistanceField bed, Vector3 root, Vector3 tip, float halfWidth, float loose) =>
        Hair.Lock(head, root, (root + tip) / 2, tip, halfWidth, 0.003f, 0.8f + random.NextSingle() * 0.4f, bed, loose: loose);

    /// <summary>Along the jaw, from 0 at the ear to 1 at the chin.</summary>
    private Vector3 JawAt(float along, float side)
    {
        // The ear ignores the jaw drop, the corner takes half and the chin all of it, so an open
        // jaw swings as if hinged at the ear.
        Vector3 ear = At(0.061f * width * side, -0.030f, 0.002f),
            corner = At(0.049f * width * side, -0.086f - drop * 0.5f, 0.018f),
            chin = At(0.012f * side, -0.117f - drop, 0.070f + face.Chin);
        // Two straight halves that meet at 0.5: 0.25 is midway from ear to corner, 0.75 midway
        // from corner to chin.
        return along < 0.5f ? Vector3.Lerp(ear, corner, along * 2) : Vector3.Lerp(corner, chin, along * 2 - 1);
    }
}
