using System.Numerics;

namespace SableFen.Art.Weapons;

/// <summary>The joints of a hand that holds something, in the gun's millimetres. The fingers find their way around it by themselves.</summary>
/// <param name="Centre">The middle of what it holds.</param>
/// <param name="Fingers">From the index to the little finger: knuckle, two joints and tip of each.</param>
/// <param name="Thumb">Its root at the wrist, two joints and its tip.</param>
public sealed record HandPose(Vector3 Centre, Vector3 Wrist, Vector3 Elbow, Vector3[][] Fingers, Vector3[] Thumb)
{
    public const float FingerRadius = 9.4f;

    private const float Spacing = 20.5f;

    private static readonly float[] Phalanges = [44, 27, 20];
    private static readonly float[] FingerSizes = [0.95f, 1, 0.95f, 0.78f];

    /// <summary>Down a pistol grip, and across it to the front.</summary>
    private static readonly Vector3 Down = Vector3.Normalize(new(0, -1, -0.3f)),
        Ahead = Vector3.Normalize(new(0, -0.3f, 1));

    /// <summary>The right hand on a pistol grip, its index on a trigger some 50 ahead and 25 higher.</summary>
    /// <param name="z">With y, the middle of the grip where the middle finger lies.</param>
    public static HandPose OnGrip(float z, float y, float width, float depth)
    {
        HandPose fist = Fist(new(0, y, z), width, depth, first: -1);
        Vector3 knuckle = fist.Fingers[0][0];
        fist.Fingers[0] = [knuckle, new(27, y + 26, -10), new(13, y + 25, 10), new(-6, y + 24, 9)];
        return fist;
    }

    /// <summary>The left hand on an upright grip.</summary>
    public static HandPose OnForegrip(float z, float y, float width, float depth)
    {
        HandPose fist = Fist(new(0, y, z), width, depth, first: -0.6f).Mirrored();
        return fist with { Wrist = fist.Centre + new Vector3(-52, -30, -74), Elbow = fist.Centre + new Vector3(-220, -190, -250) };
    }

    /// <summary>The left hand around something upright that fills it, the thumb across its back. Around more than it holds, it is open.</summary>
    public static HandPose AroundBall(Vector3 centre, float diameter)
    {
        float wide = diameter / 58;
        Vector3 Thumb(float x, float y, float z) => centre + new Vector3(x * wide, y, z * wide);
        return Fist(centre, diameter, diameter, first: -1.15f).Mirrored() with
        {
            Wrist = centre + new Vector3(-52, -30, -74),
            Elbow = centre + new Vector3(-190, -290, -230),
            Thumb = [centre + new Vector3(-20, -14, -70), Thumb(-2, 14, -46), Thumb(26, 24, -30), Thumb(38, 22, -8)],
        };
    }

    /// <summary>The left hand around the fingers of the right, its thumb along the frame.</summary>
    public static HandPose Cupping(HandPose right)
    {
        Vector3 c = right.Centre;
        return Fist(c + new Vector3(0, -2, 8), 52, 70, first: -0.1f).Mirrored() with
        {
            Centre = c,
            Wrist = c + new Vector3(-50, -44, -72),
            Elbow = c + new Vector3(-210, -190, -290),
            Thumb = [c + new Vector3(-42, -22, -52), c + new Vector3(-33, 9, -10), c + new Vector3(-25, 21, 24), c + new Vector3(-21, 25, 52)],
        };
    }

    /// <summary>
    /// The left hand on a forend: fingers up its left side, the thumb under it. The camera looks from the left, so a hand held palm
    /// up would show nothing but its thumb.
    /// </summary>
    public static HandPose OnForend(float z, float y, float width, float height)
    {
        Vector3 c = new(0, y, z),
            left = c - new Vector3(width / 2, 0, 0),
            below = new(0, -height / 2, 0);
        return new HandPose(
            c,
            left + below + new Vector3(-26, -72, -44),
            c + new Vector3(-190, -290, -230),
            Wrap(
                c - new Vector3(0, 6, 0),
                Vector3.UnitZ,
                -Vector3.UnitX,
                Vector3.Normalize(new(0, 1, 0.4f)),
                width + 6,
                height * 1.25f,
                first: -1.2f,
                start: -0.85f
            ),
            [
                left + below + new Vector3(-14, -56, -46),
                left + below + new Vector3(8, -26, -50),
                c + below + new Vector3(8, -12, -42),
                c + below + new Vector3(width / 2 + 6, 4, -32),
            ]
        );
    }

    public HandPose Moved(Vector3 offset) => Map(p => p + offset);

    private static HandPose Fist(Vector3 c, float width, float depth, float first) =>
        new(
            c,
            c + new Vector3(27, -20, -88),
            c + new Vector3(130, -170, -330),
            Wrap(c, Down, Vector3.UnitX, Ahead, width, depth, first, start: 0),
            [c + new Vector3(12, -4, -66), c + new Vector3(-13, 24, -44), c + new Vector3(-width / 2 - 13, 33, -13), c + new Vector3(-width / 2 - 7, 27, 11)]
        );

    /// <summary>Lays each joint on an ellipse around the handle, a phalanx further than the last.</summary>
    /// <param name="along">From the index to the little finger.</param>
    /// <param name="back">Where the knuckles are; the fingers go on from there towards <paramref name="onwards"/>.</param>
    /// <param name="first">The index finger's place along the handle, in fingers.</param>
    private static Vector3[][] Wrap(Vector3 centre, Vector3 along, Vector3 back, Vector3 onwards, float width, float depth, float first, float start) =>
        [
            .. FingerSizes.Select(
                (size, finger) =>
                {
                    Vector3 middle = centre + along * ((first + finger) * Spacing);
                    Vector3 Around(float angle) =>
                        middle + back * (MathF.Cos(angle) * (width / 2 + FingerRadius + 1)) + onwards * (MathF.Sin(angle) * (depth / 2 + FingerRadius + 2));
                    float angle = start;
                    List<Vector3> joints = [Around(angle) + back * 6];
                    foreach (float length in Phalanges)
                    {
                        while (angle < MathF.Tau && Vector3.Distance(Around(angle), joints[^1]) < length * size)
                        {
                            angle += 0.02f;
                        }

                        joints.Add(Around(angle));
                    }

                    return joints.ToArray();
                }
            ),
        ];

    private HandPose Mirrored() => Map(p => p with { X = -p.X });

    private HandPose Map(Converter<Vector3, Vector3> move) =>
        new(move(Centre), move(Wrist), move(Elbow), Array.ConvertAll(Fingers, finger => Array.ConvertAll(finger, move)), Array.ConvertAll(Thumb, move));
}
