/*
 * Models two tied hairstyles, a pair of bunches and a single knot, each in two halves. The Add
 * methods put solid masses and the band of the tie into a Sculpture, and the iterators yield the
 * separate locks that lie over those masses. Both halves take their positions from the same
 * anchors (knot, TieAt, MiddleAt), so moving an anchor moves solid and locks together, while
 * offsets written out in both halves have to be changed in both. The iterators run only as they
 * are enumerated, and each enumeration seeds its own Random with a constant, so the same locks
 * come out again.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using static SableFen.Art.Characters.HeadShapes;

namespace SableFen.Art.Characters;

/// <summary>Bunches and knots: thick hair that is combed towards a tie, with locks on it.</summary>
internal static class TiedHair
{
    /// <summary>
    /// Anchor of the knot style: the solid, its band, the ends of the combed locks and the centre
    /// of the wound locks are all offsets from this point.
    /// </summary>
    private static readonly Vector3 knot = At(0.006f, 0.118f, -0.052f);

    /// <summary>From the nape behind each ear, through a tie, and down beside the neck.</summary>
    public static void AddBunches(Sculpture hair)
    {
        // The sign multiplies only sideways offsets, so the two bunches mirror each other while
        // height and depth stay equal.
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            Vector3 tie = TieAt(side),
                middle = MiddleAt(side);
            // Thins from 0.024 at the nape to 0.015 at the tie, which leaves the band below, at
            // 0.0195, standing out from the hair.
            hair.Add(new RoundCone(At(0.042f * side, 0.004f, -0.058f), tie, 0.024f, 0.015f), MaterialId.Hair, 0.012f);
            // Starts 0.012 outward of the tie, just past the outer end of the band at 0.010, and
            // swells to 0.023 as if released from it.
            hair.Add(new RoundCone(tie + new Vector3(0.012f * side, -0.004f, 0), middle, 0.017f, 0.023f), MaterialId.Hair, 0.006f);
            // Begins with the 0.023 that the cone above ends with, so the bunch has no step at its
            // middle, then tapers to 0.009 at the tip.
            hair.Add(new RoundCone(middle, middle + new Vector3(-0.002f * side, -0.095f, 0.012f), 0.023f, 0.009f), MaterialId.Hair, 0.010f);
            hair.Add(
                new RoundCylinder(tie + new Vector3(0.001f * side, 0, 0), tie + new Vector3(0.010f * side, -0.005f, 0), 0.0195f, 0.004f),
                MaterialId.Stripe,
                0.002f
            );
        }
    }

    /// <summary>From the parting to the ties, and round each bunch.</summary>
    public static IEnumerable<Shell> Bunches(IDistanceField head, IDistanceField hair)
    {
        // Counts for one side; with both sides the method yields 44 locks.
        const int Combed = 11,
            Hanging = 11;
        // Hanging is also the seed, so changing that count reshuffles the combed locks too. One
        // generator serves both sides, which keeps the second bunch from being an exact mirror of
        // the first.
        var random = new Random(Hanging);
        // An array here, not a span as in AddBunches, because a span cannot be kept alive across a
        // yield return.
        foreach (float side in (float[])[1, -1])
        {
            Vector3 tie = TieAt(side),
                middle = MiddleAt(side);
            for (int i = 0; i < Combed; i++)
            {
                // Runs from 0 at the front to below 0.955 at the back. The jitter is at most half
                // a step, so locks never change order: i = 5 with a draw of 0.5 gives 5.25 / 11,
                // about 0.477.
                float back = (i + random.NextSingle() * 0.5f) / Combed;
                // The root line arches along the parting: highest, at 0.088, where back is 0.45,
                // and down to 0.0745 at back = 0. The via point lies far out to the side, so the
                // lock goes round the head and not straight through it.
                Vector3 root = Hair.Crown + new Vector3(0.004f * side, 0.088f - MathF.Abs(back - 0.45f) * 0.030f, 0.058f - back * 0.125f),
                    via = Hair.Crown + new Vector3(0.088f * side, 0.050f - back * 0.020f, 0.040f - back * 0.110f);
                // Ends 0.008 inward of the tie, short of the band, which begins 0.001 outward of
                // it. The last factor falls between 0.85 and 1.20.
                yield return Hair.Lock(head, root, via, tie - new Vector3(0.008f * side, 0, 0), 0.0085f, 0.005f, 0.85f + random.NextSingle() * 0.35f, hair);
            }

            for (int i = 0; i < Hanging; i++)
            {
                (float ahead, float aside) = MathF.SinCos(MathF.Tau * (i + random.NextSingle() * 0.5f) / Hanging);
                // A level direction of length 1, so the factors below are plain distances from the
                // axis of the bunch.
                Vector3 away = new(aside, 0, ahead);
                // Leaves the tie in a ring of 0.012, bulges to 0.040 around the middle, where the
                // solid is 0.023 thick, and closes to 0.013. The ends hang 0.100 to 0.130 below
                // the middle, unevenly, past the end point of the solid at 0.095. Arguments are
                // evaluated in order, so the length is drawn before the last factor; swapping or
                // adding draws changes all later locks.
                yield return Hair.Lock(
                    head,
                    tie + new Vector3(0.019f * side, -0.006f, 0) + away * 0.012f,
                    middle + away * 0.040f + Vector3.UnitY * 0.010f,
                    middle + away * 0.013f + new Vector3(0, -0.100f - random.NextSingle() * 0.030f, 0.012f),
                    0.0085f,
                    0.004f,
                    0.85f + random.NextSingle() * 0.35f,
                    hair,
                    about: middle,
                    loose: 0.3f
                );
            }
        }
    }

    public static void AddKnot(Sculpture hair)
    {
        // Knot repeats this centre as its middle, and its winding radii are 0.003 larger than the
        // sideways and depth radii here. Change them together, or the wound locks sink in or
        // float.
        hair.Add(new Ellipsoid(knot + new Vector3(0, 0.010f, -0.006f), new(0.043f, 0.033f, 0.041f)), MaterialId.Hair, 0.004f);
        // The band shows only under the knot: 0.020 below the anchor the ellipsoid is about 0.018
        // wide, less than the band's 0.030, but at 0.008 below it is about 0.036 and covers the
        // band.
        hair.Add(new RoundCylinder(knot - new Vector3(0, 0.020f, 0), knot - new Vector3(0, 0.008f, 0), 0.030f, 0.005f), MaterialId.Stripe, 0.002f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // What came loose, beside the face.
            hair.Add(
                new RoundCone(
                    Hair.Crown + new Vector3(0.068f * side, 0.024f, 0.034f),
                    Hair.Crown + new Vector3(0.079f * side, -0.088f, 0.038f),
                    0.011f,
                    0.0065f
                ),
                MaterialId.Hair,
                0.008f
            );
        }
    }

    /// <summary>Up to the tie from all sides, and wound round the knot.</summary>
    public static IEnumerable<Shell> Knot(IDistanceField head, IDistanceField hair)
    {
        const int Combed = 22,
            Wound = 9;
        // Seeded with the number of combed locks, and the same generator goes on into the wound
        // locks, so a change to Combed alters both groups.
        var random = new Random(Combed);
        for (int i = 0; i < Combed; i++)
        {
            (float aside, float ahead) = MathF.SinCos(MathF.Tau * (i + random.NextSingle() * 0.5f) / Combed);
            // An oval longer from front to back than from side to side. Here the sine goes
            // sideways, so the first lock starts near the front.
            Vector3 away = new(aside * 0.080f, 0, ahead * 0.098f);
            // Locks within about 72 degrees of straight ahead start 0.046 above the crown point,
            // which keeps them off the face; the others start 0.030 below it. They all end in a
            // ring of 0.026 at 0.022 below the anchor, inside the band's 0.030 and just under its
            // lower end.
            yield return Hair.Lock(
                head,
                Hair.Crown + away + Vector3.UnitY * (ahead > 0.3f ? 0.046f : -0.030f),
                Hair.Crown + away * 0.9f + Vector3.UnitY * 0.075f,
                knot + new Vector3(aside * 0.026f, -0.022f, ahead * 0.026f),
                0.009f,
                0.005f,
                0.85f + random.NextSingle() * 0.35f,
                hair
            );
        }

        // Must stay equal to the centre of the ellipsoid in AddKnot.
        Vector3 middle = knot + new Vector3(0, 0.010f, -0.006f);
        for (int i = 0; i < Wound; i++)
        {
            // Even steps of 40 degrees without jitter, so only the last factor of each lock is
            // random here.
            float turn = MathF.Tau * i / Wound;
            // A point on the oval just outside the solid knot, at the given angle and height above
            // its middle.
            Vector3 On(float angle, float up) => middle + new Vector3(MathF.Sin(angle) * 0.046f, up, MathF.Cos(angle) * 0.044f);
            // Each lock climbs as it turns: it starts low on the oval, is pushed out to 1.3 times
            // the oval's radii 0.55 radians on, and ends 1.3 radians on, close to the axis and
            // 0.034 up, just over the solid's top at 0.033. The push is measured at height 0, so
            // it is purely horizontal.
            yield return Hair.Lock(
                head,
                On(turn, -0.020f),
                On(turn + 0.55f, 0.006f) + (On(turn + 0.55f, 0) - middle) * 0.3f,
                middle + new Vector3(MathF.Sin(turn + 1.3f) * 0.014f, 0.034f, MathF.Cos(turn + 1.3f) * 0.014f),
                0.0095f,
                0.004f,
                0.85f + random.NextSingle() * 0.35f,
                hair,
                about: middle
            );
        }
    }

    /// <summary>
    /// Used by both AddBunches and Bunches, with side as 1 or -1, so that band and locks meet.
    /// </summary>
    private static Vector3 TieAt(float side) => At(0.060f * side, -0.014f, -0.062f);

    /// <summary>
    /// The thickest point of a bunch: 0.028 further out than the tie, 0.034 lower and 0.006 further
    /// forward.
    /// </summary>
    private static Vector3 MiddleAt(float side) => At(0.088f * side, -0.048f, -0.056f);
}
