using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Tests.Zombies;

/// <summary>How much of the arms of somebody who lies there is seen by who stands over him.</summary>
internal static class LyingArms
{
    private const int Points = 24;

    /// <summary>What covers an arm: the trunk and the thighs with their clothes, in the bind pose.</summary>
    private static readonly (string Bone, Vector3 Centre, Vector3 HalfSize)[] covers =
    [
        (Bip.Pelvis, new(0f, 1.05f, 0f), new(0.19f, 0.2f, 0.12f)),
        (Bip.Spine2, new(0f, 1.34f, 0f), new(0.2f, 0.14f, 0.13f)),
        .. Sides.Both.Select(side =>
            (Bip.Thigh(side), new Vector3(0.1f * side.Sign(), 0.71f, 0f), new Vector3(0.1f, 0.2f, 0.1f))
        ),
    ];

    /// <summary>The share of an arm, from the shoulder to the tips of its fingers.</summary>
    public static float Seen(Armature body, Side side, Vector3 eye)
    {
        Vector3[] joints =
        [
            body[Bip.UpperArm(side)].Position,
            body[Bip.Forearm(side)].Position,
            body[Bip.Hand(side)].Position,
            body[Bip.Finger12(side)].Position,
        ];
        float[] ends = [0f, 0.42f, 0.8f, 1f];
        int seen = 0;
        for (int i = 0; i < Points; i++)
        {
            float at = (i + 0.5f) / Points;
            int bone = Array.FindIndex(ends, end => end > at) - 1;
            Vector3 place = Vector3.Lerp(joints[bone], joints[bone + 1], (at - ends[bone]) / (ends[bone + 1] - ends[bone]));
            seen += covers.Any(cover => Hides(body, cover, place, eye)) ? 0 : 1;
        }

        return (float)seen / Points;
    }

    /// <summary>Degrees by which an elbow is bent.</summary>
    public static float Bend(Armature body, Side side)
    {
        Vector3 elbow = body[Bip.Forearm(side)].Position,
            upper = Vector3.Normalize(elbow - body[Bip.UpperArm(side)].Position),
            lower = Vector3.Normalize(body[Bip.Hand(side)].Position - elbow);
        return MathF.Acos(Math.Clamp(Vector3.Dot(upper, lower), -1f, 1f)) * 180f / MathF.PI;
    }

    private static bool Hides(Armature body, (string Bone, Vector3 Centre, Vector3 HalfSize) cover, Vector3 place, Vector3 eye)
    {
        SkeletonBone bone = body.Skeleton[cover.Bone];
        Quaternion back = Quaternion.Conjugate(body[cover.Bone].Rotation * Quaternion.Conjugate(bone.Rotation));
        Vector3 from = Vector3.Transform(place - body[cover.Bone].Position, back) - (cover.Centre - bone.Position),
            way = Vector3.Transform(Vector3.Normalize(eye - place), back);
        for (float metres = 0.04f; metres < 1f; metres += 0.04f)
        {
            Vector3 inside = cover.HalfSize - Vector3.Abs(from + way * metres);
            if (inside is { X: > 0f, Y: > 0f, Z: > 0f })
            {
                return true;
            }
        }

        return false;
    }
}
