/*
 * Turns a motion's curves and foot tracks into one BodyFrame per index, the input BodySolver works
 * on. The constructor samples the key channels once into arrays; the indexer then joins those
 * samples with foot and hand tracks, which it evaluates at the frame's time. Places on the ground
 * are shifted back by the distance travelled, so they are seen from the moving root. ClipBaker
 * reads indices 0 to count, both included.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion.Authoring;

/// <summary>The values of all channels at one frame.</summary>
public sealed record BodyFrame(Vector3 Hips, Vector3 HipsRotation, Vector3 Chest, Vector3 Head, float Gaze, ArmFrame[] Arms, LegFrame[] Legs)
{
    /// <summary>
    /// Makes BodySolver keep wrists and knees off the ground, and ClipBaker lift the hips instead
    /// of sinking them.
    /// </summary>
    public bool StaysAboveGround { get; init; }

    public Skeleton Bones { get; init; } = HumanSkeleton.Shared;
}

/// <summary>
/// Hand and Elbow still count X outwards and are mirrored by the solver; HoldPosition is used as it
/// stands.
/// </summary>
public sealed record ArmFrame(Vector3 Hand, Vector3 Elbow, Vector3 Wrist, float Fingers, Vector3 Shoulder, Vector3 HoldPosition, float Hold);

/// <param name="Foot">Where the foot is, seen from the figure's root at this moment.</param>
public sealed record LegFrame(FootPose Foot, Vector3 Knee, bool CarriesWeight);

/// <summary>Reads a motion frame by frame.</summary>
public sealed class BodyFrames
{
    private static readonly Vector3 WristHeight = new(0, 0.05f, 0);

    private readonly BodyMotion motion;
    private readonly int count;
    private readonly Vector3[] hips,
        hipsRotation,
        chest,
        head,
        gaze;
    private readonly ArmTracks[] arms;
    private readonly Vector3[][] knees,
        freeFeet;

    /// <summary>
    /// Keys added to the channels after this are not seen, while speed, tracks and flags are still
    /// read from the motion. The count must be above zero, since frame times are divided by it.
    /// </summary>
    public BodyFrames(BodyMotion motion, int count)
    {
        this.motion = motion;
        this.count = count;
        BodyCurves body = motion.Body;
        hips = Bake(body.Hips);
        hipsRotation = Bake(body.HipsRotation);
        chest = Bake(body.Chest);
        head = Bake(body.Head);
        gaze = Bake(body.Gaze);
        // Arrays are filled in the order of Sides.Both but read by (int)side, so the two orders
        // must agree.
        arms = Sides.Both.Select(side => new ArmTracks(body.Arm(side), Bake)).ToArray();
        knees = Sides.Both.Select(side => Bake(body.Knee(side))).ToArray();
        freeFeet = Sides.Both.Select(side => Bake(body.FreeFoot(side))).ToArray();
    }

    public BodyFrame this[int i]
    {
        get
        {
            // Multiplying from the left keeps this in floats; i / count in brackets would be an
            // integer division and give 0 until the last frame.
            var travelled = new Vector3(0, 0, motion.Speed * motion.Seconds * i / count);
            return new BodyFrame(
                hips[i],
                hipsRotation[i],
                chest[i],
                head[i],
                gaze[i].X,
                Sides.Both.Select(side => Arm(side, i, travelled)).ToArray(),
                Sides.Both.Select(side => Leg(side, i, travelled)).ToArray()
            )
            {
                StaysAboveGround = motion.StaysAboveGround,
                Bones = motion.Bones,
            };
        }
    }

    private ArmFrame Arm(Side side, int i, Vector3 travelled)
    {
        ArmFrame arm = arms[(int)side].At(i);
        // A hand track overrides the authored hold: with Hold at 1 the solver aims for the track's
        // place alone, raised from the ground to the wrist.
        return motion.HandTrack(side) is { } hand
            ? arm with
            {
                HoldPosition = hand.At(motion.Seconds * i / count).Ball - travelled + WristHeight,
                Hold = 1,
            }
            : arm;
    }

    private LegFrame Leg(Side side, int i, Vector3 travelled)
    {
        float time = motion.Seconds * i / count;
        FootTrack footwork = motion.Foot(side);
        FootPose foot = footwork.At(time);
        Vector3 loose = freeFeet[(int)side][i];
        loose.X *= side.Sign();
        // Weightless feet move along with the root, so travel is not taken off them. A foot in
        // mid-swing counts as carrying no weight, or it would pull the hips down.
        return new LegFrame(
            foot with
            {
                Ball = foot.Ball + loose - (footwork.CarriesWeight ? travelled : Vector3.Zero),
            },
            knees[(int)side][i],
            footwork.CarriesWeight && footwork.IsPlanted(time)
        );
    }

    private Vector3[] Bake(KeyChannel curve) => curve.Bake(count, motion.Seconds, motion.Loops);

    private sealed class ArmTracks(ArmCurves arm, Func<KeyChannel, Vector3[]> bake)
    {
        private readonly Vector3[] hand = bake(arm.Hand),
            elbow = bake(arm.Elbow),
            wrist = bake(arm.Wrist);
        private readonly Vector3[] fingers = bake(arm.Fingers),
            shoulder = bake(arm.Shoulder);
        private readonly Vector3[] holdPosition = bake(arm.HoldPosition),
            hold = bake(arm.Hold);

        public ArmFrame At(int i) => new(hand[i], elbow[i], wrist[i], fingers[i].X, shoulder[i], holdPosition[i], hold[i].X);
    }
}
