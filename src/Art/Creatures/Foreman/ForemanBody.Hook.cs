/*
 * Builds the cargo hook in the right fist and the chain around the bare forearm. Both are laid out
 * from Elbow and Wrist, which the class reads from the skeleton, so they follow if the arm's
 * joints move. The hook hangs on the hand and swings with the wrist; the chain hangs on the
 * forearm and does not. Link supplies the distance to one chain link.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>What he strikes with.</summary>
internal static partial class ForemanBody
{
    /// <summary>The cargo hook that he was found with. Its chain has grown in.</summary>
    private static SkinnedSculpture Hook()
    {
        var iron = new SkinnedSculpture(ForemanSkeleton.Model);
        string hand = Bip.Hand(Side.Right);
        Vector3 along = Vector3.Normalize(Wrist - Elbow),
            fist = Wrist + along * 0.115f,
            down = along,
            ahead = Vector3.UnitZ;

        // A grip across the fist, a shank, and a claw as long as a forearm.
        iron.Add(hand, new RoundCone(fist - ahead * 0.115f, fist + ahead * 0.115f, 0.019f, 0.019f), MaterialId.Steel);
        Vector3 last = fist + down * 0.02f;
        for (int i = 1; i <= 12; i++)
        {
            float turn = i / 12f;
            // Stays zero for the first 30 percent, the straight shank, then grows to 3.9 radians,
            // about 223 degrees, around a circle of 0.130. The shank ends 0.206 from the fist,
            // where the curve starts in the same direction, so there is no kink.
            float angle = MathF.Max(0, turn - 0.30f) / 0.70f * 3.9f;
            Vector3 next = fist + down * (0.02f + MathF.Min(turn, 0.30f) * 0.62f + MathF.Sin(angle) * 0.130f) + ahead * ((1 - MathF.Cos(angle)) * 0.130f);
            iron.Add(hand, new RoundCone(last, next, 0.033f - turn * 0.018f, 0.032f - turn * 0.021f), MaterialId.Steel, 0.004f);
            last = next;
        }

        Vector3 above = Vector3.Cross(along, ahead);
        for (int i = 0; i < 16; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 1.15f);
            // The spiral runs from 64 to 94 percent of the forearm while its radius shrinks from
            // 0.102 to 0.078 with the limb.
            float share = 0.64f + i * 0.020f;
            Vector3 link = Vector3.Lerp(Elbow, Wrist, share) + (above * sin + ahead * cos) * (0.102f - (share - 0.64f) * 0.080f);
            // The normal points outward for even links and along the arm for odd ones, so
            // neighbours stand at right angles.
            Vector3 tangent = Vector3.Normalize(above * cos - ahead * sin),
                normal = i % 2 == 0 ? above * sin + ahead * cos : along;
            iron.Add(Bip.Forearm(Side.Right), new Link(link, tangent, Vector3.Normalize(normal)), MaterialId.Chrome, 0.001f);
        }

        return iron;
    }

    /// <summary>One link of a chain.</summary>
    private sealed record Link(Vector3 Centre, Vector3 Along, Vector3 Normal) : Shape
    {
        private const float HalfLength = 0.014f,
            Bow = 0.015f,
            Wire = 0.0078f;

        public override float Distance(Vector3 p)
        {
            // Clamping the length to the straight part leaves the distance to a stretched ring,
            // and the wire's radius is taken off last. At the centre that gives 0.015 - 0.0078 =
            // 0.0072, above zero, so the hole stays open. Along and Normal must be perpendicular
            // unit vectors.
            Vector3 offset = p - Centre;
            float along = Vector3.Dot(offset, Along),
                above = Vector3.Dot(offset, Normal);
            float aside = Vector3.Dot(offset, Vector3.Cross(Along, Normal));
            along = MathF.Max(MathF.Abs(along) - HalfLength, 0);
            float ring = MathF.Sqrt(along * along + aside * aside) - Bow;
            return MathF.Sqrt(ring * ring + above * above) - Wire;
        }
    }
}
