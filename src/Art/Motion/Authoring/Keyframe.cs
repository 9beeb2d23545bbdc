/*
 * Writes keys into the channels of one BodyCurves, at one time and with one easing, through
 * chained calls. Each public method picks its channels and ends in the private Set, which fills
 * omitted components from the channel's latest key and stores the result. The struct holds no pose
 * of its own: the channels behind body change at once, and the returned copy only carries the
 * chain on. Gaps are filled when the call is made, so write a channel's keys in order of time.
 */
using System.Numerics;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion.Authoring;

/// <summary>Sets keys at one time. Components that are left out keep their last value.</summary>
public readonly struct Keyframe(BodyCurves body, float time, KeyEasing easing)
{
    public Keyframe Hips(float? right = null, float? up = null, float? forward = null) => Set(body.Hips, right, up, forward);

    public Keyframe HipsRotation(float? lean = null, float? yaw = null, float? tilt = null) => Set(body.HipsRotation, lean, yaw, tilt);

    public Keyframe Chest(float? lean = null, float? yaw = null, float? tilt = null) => Set(body.Chest, lean, yaw, tilt);

    public Keyframe Head(float? nod = null, float? yaw = null, float? tilt = null) => Set(body.Head, nod, yaw, tilt);

    public Keyframe Gaze(float steadiness) => Set(body.Gaze, steadiness, null, null);

    public Keyframe Hand(Side side, float? @out = null, float? up = null, float? forward = null) => Set(body.Arm(side).Hand, @out, up, forward);

    public Keyframe Hands(float? @out = null, float? up = null, float? forward = null) =>
        Hand(Side.Left, @out, up, forward).Hand(Side.Right, @out, up, forward);

    public Keyframe Elbow(Side side, float? @out = null, float? up = null, float? forward = null) => Set(body.Arm(side).Elbow, @out, up, forward);

    public Keyframe Elbows(float? @out = null, float? up = null, float? forward = null) =>
        Elbow(Side.Left, @out, up, forward).Elbow(Side.Right, @out, up, forward);

    public Keyframe Wrist(Side side, float? bend = null, float? twist = null, float? tilt = null) => Set(body.Arm(side).Wrist, bend, twist, tilt);

    public Keyframe Fingers(Side side, float curl) => Set(body.Arm(side).Fingers, curl, null, null);

    /// <summary>
    /// Raise goes to X and forward to Y here, while Hand, Elbow and Knee put forward in Z.
    /// </summary>
    public Keyframe Shoulder(Side side, float? raise = null, float? forward = null) => Set(body.Arm(side).Shoulder, raise, forward, null);

    /// <summary>Puts a hand on a spot of the scene, where it stays while the body moves.</summary>
    public Keyframe Hold(Side side, Vector3 place, float grip = 1) =>
        Set(body.Arm(side).HoldPosition, place.X, place.Y, place.Z).Set(body.Arm(side).Hold, grip, null, null);

    /// <summary>
    /// Leaves HoldPosition alone. The grip fades from its previous key: from 1 at 0.16 s to 0 at
    /// 0.36 s with InOut, it is 0.5 at 0.26 s.
    /// </summary>
    public Keyframe LetGo(Side side) => Set(body.Arm(side).Hold, 0, null, null);

    public Keyframe Knee(Side side, float? @out = null, float? up = null, float? forward = null) => Set(body.Knee(side), @out, up, forward);

    public Keyframe FreeFoot(Side side, float? @out = null, float? up = null, float? forward = null) => Set(body.FreeFoot(side), @out, up, forward);

    private Keyframe Set(KeyChannel curve, float? x, float? y, float? z)
    {
        // Latest also finds a key at this very time, so a second call refines the first: over (1,
        // 2, 3), a call with only y = 5 leaves (1, 5, 3).
        Vector3 last = curve.Latest(time);
        curve.Set(time, new Vector3(x ?? last.X, y ?? last.Y, z ?? last.Z), easing);
        return this;
    }
}
