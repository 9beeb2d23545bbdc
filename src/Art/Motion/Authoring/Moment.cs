/*
 * Turns a chain of pose calls into entries on Intention curves, all stamped with the same time and
 * pace. The public methods choose a curve from body and pack their arguments into X, Y and Z; the
 * private Set merges these with the curve's latest value and stores them. Each call returns the
 * same moment, so one expression can describe a whole pose.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion.Authoring;

/// <summary>One moment of a motion. Says only what changes; numbers that are left out keep their last value.</summary>
public readonly struct Moment(BodyCurves body, float time, Pace pace)
{
    public Moment Hips(float? right = null, float? up = null, float? forward = null) =>
        Set(body.Hips, right, up, forward);

    public Moment HipsTurn(float? lean = null, float? turn = null, float? tilt = null) =>
        Set(body.HipsTurn, lean, turn, tilt);

    public Moment Chest(float? lean = null, float? turn = null, float? tilt = null) =>
        Set(body.Chest, lean, turn, tilt);

    public Moment Head(float? nod = null, float? turn = null, float? tilt = null) =>
        Set(body.Head, nod, turn, tilt);

    /// <summary>
    /// Only X carries the steadiness; Y and Z are passed as null and take over the latest values.
    /// </summary>
    public Moment Gaze(float steadiness) => Set(body.Gaze, steadiness, null, null);

    public Moment Hand(Side side, float? @out = null, float? up = null, float? forward = null) =>
        Set(body.Arm(side).Hand, @out, up, forward);

    /// <summary>
    /// Both sides get the same numbers, without a change of sign. Null is handed on as well, so
    /// each hand falls back on its own last value and not on the other's.
    /// </summary>
    public Moment Hands(float? @out = null, float? up = null, float? forward = null) =>
        Hand(Side.Left, @out, up, forward).Hand(Side.Right, @out, up, forward);

    public Moment Elbow(Side side, float? @out = null, float? up = null, float? forward = null) =>
        Set(body.Arm(side).Elbow, @out, up, forward);

    public Moment Elbows(float? @out = null, float? up = null, float? forward = null) =>
        Elbow(Side.Left, @out, up, forward).Elbow(Side.Right, @out, up, forward);

    public Moment Wrist(Side side, float? bend = null, float? twist = null, float? tilt = null) =>
        Set(body.Arm(side).Wrist, bend, twist, tilt);

    public Moment Fingers(Side side, float curl) => Set(body.Arm(side).Fingers, curl, null, null);

    public Moment Shoulder(Side side, float? raise = null, float? forward = null) =>
        Set(body.Arm(side).Shoulder, raise, forward, null);

    /// <summary>Puts a hand on a spot of the scene, where it stays while the body moves.</summary>
    public Moment Hold(Side side, Vector3 place, float grip = 1) =>
        Set(body.Arm(side).HoldPlace, place.X, place.Y, place.Z).Set(body.Arm(side).Hold, grip, null, null);

    /// <summary>
    /// HoldPlace keeps its entry; only the grip is written.
    /// </summary>
    public Moment LetGo(Side side) => Set(body.Arm(side).Hold, 0, null, null);

    public Moment Knee(Side side, float? @out = null, float? up = null, float? forward = null) =>
        Set(body.Knee(side), @out, up, forward);

    public Moment LooseFoot(Side side, float? @out = null, float? up = null, float? forward = null) =>
        Set(body.LooseFoot(side), @out, up, forward);

    private Moment Set(Intention curve, float? x, float? y, float? z)
    {
        // The fallback works per component and only on null, so an explicit 0 is written: with
        // last at (1, 2, 3), the arguments null, 0 and 5 give (1, 0, 5).
        Vector3 last = curve.Latest(time);
        curve.Set(time, new Vector3(x ?? last.X, y ?? last.Y, z ?? last.Z), pace);
        return this;
    }
}
