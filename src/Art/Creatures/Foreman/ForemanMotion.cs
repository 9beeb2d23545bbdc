/*
 * Joins a body motion, a separate jaw channel and a list of footfall events under one name and
 * length. Keys are written through At, Mouth and AddEvent; Bake then samples body and jaw frame by
 * frame, scales the offsets to the creature's size and lays the result on its own skeleton.
 */
using System.Numerics;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>A motion of the Foreman: a man's, a jaw, and the moments at which the street feels him.</summary>
internal sealed class ForemanMotion(string name, float seconds, bool loops = false)
{
    private readonly KeyChannel jaw = new(new(4f, 0, 0));

    public string Name => name;

    public BodyMotion Body { get; } = new(name, seconds, loops) { Bones = ForemanSkeleton.Model };

    /// <summary>
    /// Bake leaves these out; ForemanClips.Load writes the motion once more and adds them to the
    /// clip it has read.
    /// </summary>
    public List<ClipEvent> Events { get; } = [];

    public Keyframe At(float time, KeyEasing easing = KeyEasing.Spline) => Body.At(time, easing);

    /// <summary>How far his mouth is open, in degrees.</summary>
    public ForemanMotion Mouth(float time, float open, KeyEasing easing = KeyEasing.Spline)
    {
        jaw.Set(time, new Vector3(open, 0, 0), easing);
        return this;
    }

    /// <summary>Weight arrives on the ground.</summary>
    /// <param name="weight">1 for a step.</param>
    public ForemanMotion AddEvent(float time, float weight = 1f)
    {
        Events.Add(new ClipEvent(time, "FootDown", weight));
        return this;
    }

    public Clip Bake()
    {
        SkeletonPose[] written = ClipBaker.Poses(Body);
        // Takes the number of intervals, one less than the poses: 60 for 61 poses, and open must
        // then hold 61 values.
        Vector3[] open = jaw.Bake(written.Length - 1, seconds, loops);
        int hinge = ForemanSkeleton.Shared.Index(ForemanSkeleton.Jaw);
        var grown = new SkeletonPose[written.Length];
        for (int i = 0; i < written.Length; i++)
        {
            grown[i] = new SkeletonPose(ForemanSkeleton.Shared);
            // Copied by index, so the shared skeleton must begin with the model's bones in the
            // same order.
            written[i].Rotations.CopyTo(grown[i].Rotations, 0);
            for (int bone = 0; bone < written[i].Offsets.Length; bone++)
            {
                grown[i].Offsets[bone] = written[i].Offsets[bone] * ForemanSkeleton.Size;
            }

            // Multiplied after the copy, so the opening is added to the rotation the jaw already
            // has.
            grown[i].Rotations[hinge] *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, open[i].X * (MathF.PI / 180f));
        }

        return new Clip(name, seconds, loops ? WrapMode.Loop : WrapMode.Default, grown) { GroundSpeed = Body.Speed * ForemanSkeleton.Size };
    }
}
