using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>
/// Computes skin weights. All weight starts on the hips; each joint, from the inside out, takes what lies beyond it.
/// The falloff is a smoothstep across a plane through the joint, so elbows and knees bend without creasing.
/// </summary>
public static class SkinWeights
{
    private const int MaxBones = 4;

    /// <summary>Metres from the middle line over which hanging cloth changes from the gap between the thighs to one of them.</summary>
    private const float LapHalfWidth = 0.13f;

    /// <summary>The up to four bones a point follows, and how much it follows each.</summary>
    /// <param name="hangs">It goes round both legs: no thigh or shin pulls at it.</param>
    /// <param name="room">
    /// Metres down to what is worn below, for hanging cloth that spans the gap between the thighs. Without it the cloth sinks into that gap.
    /// </param>
    public static (Byte4 Bones, Byte4 Weights) At(SkinBones skeleton, Vector3 p, bool hangs = false, float? room = null)
    {
        foreach (Wound wound in skeleton.Stiff)
        {
            p = wound.Held(p);
        }

        Span<float> weights = stackalloc float[skeleton.Joints.Count];
        weights.Clear();
        weights[0] = 1;
        for (int i = 1; i < weights.Length; i++)
        {
            SkinJoint joint = skeleton.Joints[i];
            float share = joint.Use == SkinUse.Lap || (hangs && joint.Use == SkinUse.Leg) ? 0 : Share(joint, p);
            if (share > 0)
            {
                Scale(weights[..i], 1 - share);
                weights[i] = share;
            }
        }

        if (room is { } below)
        {
            ShareBetweenLaps(skeleton, p, below, weights);
        }

        return Strongest(skeleton, weights);
    }

    /// <summary>What lies close to a thigh follows it. What stands off may fall onto it, but never through the body.</summary>
    private static void ShareBetweenLaps(SkinBones skeleton, Vector3 p, float room, Span<float> weights)
    {
        const float Used = 0.75f, // of the room, so that layers stay apart
            Kept = 0.012f; // metres: legs bend and turn beneath it
        SkinJoint any = skeleton.Joints[skeleton.Laps[0].Taut];
        float below = SoftStep(Vector3.Dot(p - any.Position, any.Axis), any.Softness);
        Scale(weights, 1 - below);
        foreach ((int taut, int fallen) in skeleton.Laps)
        {
            Vector3 hip = skeleton.Joints[taut].Position;
            float distance = new Vector2(p.X - hip.X, p.Z - hip.Z).Length(),
                falls = Math.Clamp((room - Kept) * Used / MathF.Max(distance * Skirt.Fall, 1e-6f), 0, 1),
                share = below * OnThigh(p.X * MathF.Sign(hip.X));
            weights[taut] = share * (1 - falls);
            weights[fallen] = share * falls;
            if (p.X * hip.X >= 0)
            {
                weights[skeleton.Gap.Taut] = (below - share) * (1 - falls);
                weights[skeleton.Gap.Fallen] = (below - share) * falls;
            }
        }
    }

    private static float OnThigh(float aside) => aside > 0 ? SoftStep(aside - LapHalfWidth / 2, LapHalfWidth / 2) : 0;

    private static void Scale(Span<float> weights, float factor)
    {
        foreach (ref float weight in weights)
        {
            weight *= factor;
        }
    }

    private static float Share(SkinJoint joint, Vector3 p)
    {
        bool isPaired = joint.Position.X != 0;
        Vector3 offset = isPaired ? p - joint.Position : p with { X = MathF.Abs(p.X) } - joint.Position;
        float along = Vector3.Dot(offset, joint.Axis);
        float across = (offset - joint.Axis * along).Length();
        float share = SoftStep(along - joint.Start, joint.Softness) * SoftStep(joint.Girth - across, 0.020f);
        return isPaired ? share * SoftStep(p.X * MathF.Sign(joint.Position.X), 0.012f) : share;
    }

    private static float SoftStep(float distance, float softness)
    {
        float t = Math.Clamp(distance / softness * 0.5f + 0.5f, 0, 1);
        return t * t * (3 - 2 * t);
    }

    private static (Byte4 Bones, Byte4 Weights) Strongest(SkinBones skeleton, Span<float> weights)
    {
        Span<byte> bones = stackalloc byte[MaxBones];
        Span<float> shares = stackalloc float[MaxBones];
        float sum = 0;
        for (int i = 0; i < MaxBones; i++)
        {
            int best = 0;
            for (int other = 1; other < weights.Length; other++)
            {
                best = weights[other] > weights[best] ? other : best;
            }

            bones[i] = (byte)skeleton.Joints[best].Index;
            shares[i] = weights[best];
            sum += shares[i];
            weights[best] = 0;
        }

        // The strongest takes what rounding left over, or the skin would shrink towards the root.
        byte second = Byte(shares[1] / sum),
            third = Byte(shares[2] / sum),
            fourth = Byte(shares[3] / sum);
        return (new Byte4(bones[0], bones[1], bones[2], bones[3]), new Byte4((byte)(255 - second - third - fourth), second, third, fourth));
    }

    private static byte Byte(float share) => (byte)(share * 255 + 0.5f);
}
