using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>
/// Moves the skin of a bilge: bones as the clips want it, and the soft parts after them, a moment late. Whoever owns it says how full
/// the throat is and how far the mouth stands open.
/// </summary>
public sealed class BilgeWater
{
    /// <summary>How the water swings: times a second, how soon it rests, and how far it gets.</summary>
    private const float Hertz = 1.9f,
        Damping = 0.22f,
        Farthest = 0.085f;

    private static readonly int human = HumanSkeleton.Shared.Count;
    private static readonly int[] carriers = [.. BilgeSkeleton.Soft.Select(soft => HumanSkeleton.Shared.Index(soft.On))];

    private Vector3 swung,
        easing;
    private bool isSwinging;

    /// <summary>0 is empty, 1 as large as it gets.</summary>
    public float Throat { get; set; }

    /// <summary>1 is full; a mouthful less after each throw.</summary>
    public float Fill { get; set; } = 1f;

    /// <summary>In degrees.</summary>
    public float Mouth { get; set; }

    public Matrix4x4[] Skin { get; } = [.. Enumerable.Repeat(Matrix4x4.Identity, BilgeSkeleton.Shared.Count)];

    public void Follow(SkeletonPose pose, float seconds)
    {
        pose.WriteSkin(Skin.AsSpan(0, human));
        Vector3 belly = BilgeSkeleton.Soft[0].Middle;
        Vector3 swing = Swing(Vector3.Transform(belly, Skin[carriers[0]]), seconds);
        float breath = 1f + (Fill - 1f) * 0.35f;
        Write(0, Matrix4x4.CreateScale(breath, 1f + (Fill - 1f) * 0.2f, breath), swing);
        Write(1, Matrix4x4.CreateScale(1f + 0.55f * Throat, 1f + 0.40f * Throat, 1f + 0.85f * Throat), new Vector3(0f, -0.01f, 0.02f) * Throat);
        Write(2, Matrix4x4.CreateRotationX(Mouth * MathF.PI / 180f), default);
    }

    private void Write(int soft, in Matrix4x4 own, Vector3 moved)
    {
        Vector3 middle = BilgeSkeleton.Soft[soft].Middle;
        Matrix4x4 skin = Matrix4x4.CreateTranslation(-middle) * own * Matrix4x4.CreateTranslation(middle) * Skin[carriers[soft]];
        skin.Translation += moved;
        Skin[human + soft] = skin;
    }

    /// <summary>How far the water is from where the body has got to.</summary>
    private Vector3 Swing(Vector3 place, float seconds)
    {
        if (!isSwinging || Vector3.DistanceSquared(swung, place) > 0.25f)
        {
            swung = place;
            easing = default;
            isSwinging = true;
        }

        const float Pull = MathF.Tau * Hertz;
        for (float left = MathF.Min(seconds, 0.1f); left > 0f; left -= 0.01f)
        {
            float step = MathF.Min(left, 0.01f);
            easing += ((place - swung) * (Pull * Pull) - easing * (2f * Damping * Pull)) * step;
            swung += easing * step;
        }

        Vector3 off = swung - place;
        return off.Length() > Farthest ? off * (Farthest / off.Length()) : off;
    }
}
