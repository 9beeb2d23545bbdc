/*
 * Collects the keys of one boss clip and bakes them into a Clip for the full-size skeleton. The
 * constructor plants the feet and keys the stance at time 0; callers then add steps, mouth keys
 * and events, most of which return the motion for chaining. Bake poses the man-sized body first,
 * then scales it and adds the jaw. Events aren't part of the baked clip: GiantClips copies them
 * over.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;
using static SableFen.Art.Motion.Authoring.KeyEasing;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>A clip of a two-legged boss: a man's motion, a jaw, and the events that the game is called with.</summary>
public sealed class GiantMotion
{
    private readonly KeyChannel jaw = new(new(4f, 0, 0));
    private readonly GiantRig rig;
    private readonly GiantStance stance;

    /// <summary>Begins in his stance.</summary>
    public GiantMotion(GiantRig rig, GiantStance stance, string name, float seconds, bool loops = false)
    {
        this.rig = rig;
        this.stance = stance;
        Body = new BodyMotion(name, seconds, loops) { Bones = rig.Model };
        foreach (Side side in Sides.Both)
        {
            // Step starts from these same stance numbers, so a step with ahead left at 0 brings
            // the foot back to this spot.
            Body.Stand(side, stance.Width, stance.Ahead(side), stance.TurnOut);
        }

        stance.Pose(At(0f));
        Body.Loosen(head: 3.2f, hands: 3.6f, chest: 4.5f);
    }

    public BodyMotion Body { get; }

    public List<ClipEvent> Events { get; } = [];

    public Keyframe At(float time, KeyEasing easing = KeyEasing.Spline) => Body.At(time, easing);

    /// <summary>Back in his stance.</summary>
    public Keyframe Home(float time) => stance.Pose(At(time, InOut));

    /// <summary>A step to so far ahead of where that foot stands in his stance.</summary>
    public GiantMotion Step(Side side, float from, float to, float ahead = 0f, float lift = 0.08f, float pitch = 0f, float up = 0f)
    {
        Body.Step(side, from, to, stance.Width, stance.Ahead(side) + ahead, stance.TurnOut, pitch, up, new(Lift: lift, Peel: 16));
        return this;
    }

    /// <summary>Keys of his mouth: seconds, and degrees open.</summary>
    public GiantMotion Mouth(params (float Time, float Open)[] keys)
    {
        foreach ((float time, float open) in keys)
        {
            // Only X carries the angle; Bake ignores Y and Z.
            jaw.Set(time, new Vector3(open, 0, 0), KeyEasing.Spline);
        }

        return this;
    }

    public GiantMotion Calls(string method, float time, float value = 0f)
    {
        Events.Add(new ClipEvent(time, method, value));
        return this;
    }

    /// <summary>Weight arrives on the ground: 1 for a step.</summary>
    public GiantMotion Thud(float time, float weight = 1f) => Calls("FootDown", time, weight);

    public Clip Bake()
    {
        SkeletonPose[] written = ClipBaker.Poses(Body);
        // A clip of 31 poses has 30 intervals, hence the minus one. The loop below reads one jaw
        // value for each pose.
        Vector3[] open = jaw.Bake(written.Length - 1, Body.Seconds, Body.Loops);
        int hinge = rig.Shared.Index(GiantRig.Jaw);
        var grown = new SkeletonPose[written.Length];
        for (int i = 0; i < written.Length; i++)
        {
            grown[i] = new SkeletonPose(rig.Shared);
            // Rotations don't change with size and are copied as they are; only the offsets are
            // multiplied. Both go by index, so rig.Model and rig.Shared must hold the same bones
            // in the same order.
            written[i].Rotations.CopyTo(grown[i].Rotations, 0);
            for (int bone = 0; bone < written[i].Offsets.Length; bone++)
            {
                grown[i].Offsets[bone] = written[i].Offsets[bone] * rig.Size;
            }

            // Multiplying on the right turns the jaw about its own Z axis, on top of whatever the
            // body's motion gave it.
            grown[i].Rotations[hinge] *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(open[i].X));
        }

        // The stride grew with the offsets, so the ground speed must grow by the same factor or
        // the feet would slide.
        return new Clip(Body.Name, Body.Seconds, Body.Loops ? WrapMode.Loop : WrapMode.Default, grown) { GroundSpeed = Body.Speed * rig.Size };
    }
}
