using System.Numerics;

namespace SableFen.Art.Motion.Authoring;

/// <param name="Ball">The point of the ground under the ball of the foot.</param>
/// <param name="Yaw">Degrees outwards.</param>
/// <param name="Pitch">Degrees: positive lifts the heel, negative the toes.</param>
public readonly record struct FootPose(Vector3 Ball, float Yaw = 0, float Pitch = 0);

/// <summary>How a foot travels from one place to the next.</summary>
/// <param name="Lift">How high the foot swings.</param>
/// <param name="Peel">How far the heel has risen when the foot leaves the ground.</param>
/// <param name="ToesUp">How far the toes point up when the heel lands.</param>
/// <param name="Tuck">How much further the sole turns back in the middle of the swing: running.</param>
/// <param name="PeelTime">How long before leaving the ground the heel begins to rise.</param>
public sealed record StepStyle(float Lift = 0.07f, float Peel = 22, float ToesUp = 0, float Tuck = 0, float PeelTime = 0.16f);

/// <summary>
/// One foot's path over the ground. It stands still between its steps; that is what gives a figure weight.
/// All places are seen from where the figure's root was at time 0.
/// </summary>
public sealed class FootTrack(FootPose start)
{
    private const float RollTime = 0.09f;

    private readonly List<Swing> steps = [];

    public FootPose Start { get; set; } = start;

    /// <summary>Feet of lying, falling or crawling bodies carry nothing: they do not pull the hips down.</summary>
    public bool CarriesWeight { get; set; } = true;

    public void StepTo(FootPose target, float from, float to, StepStyle style)
    {
        steps.Add(new Swing(from, to, target, style));
        steps.Sort((a, b) => a.From.CompareTo(b.From));
    }

    public bool IsPlanted(float time) => !steps.Any(step => time > step.From && time < step.To);

    public FootPose At(float time)
    {
        Swing? last = steps.FindLast(step => step.To <= time);
        Swing? next = steps.Find(step => step.To > time);
        FootPose here = last?.Target ?? Start;
        if (next is not null && time > next.From)
        {
            return Swinging(here, next, (time - next.From) / (next.To - next.From));
        }

        float pitch = here.Pitch;
        if (last is not null)
        {
            pitch -= last.Style.ToesUp * Square(1 - (time - last.To) / RollTime);
        }

        if (next is not null)
        {
            pitch += next.Style.Peel * Square(1 - (next.From - time) / next.Style.PeelTime);
        }

        return here with
        {
            Pitch = pitch,
        };
    }

    private static FootPose Swinging(FootPose from, Swing step, float t)
    {
        FootPose to = step.Target;
        float share = t * t * (3 - 2 * t);
        float arc = MathF.Pow(4 * t * (1 - t), 1.4f);
        float pitch = float.Lerp(from.Pitch + step.Style.Peel, to.Pitch - step.Style.ToesUp, share);
        float tuck = step.Style.Tuck * MathF.Sin(MathF.PI * MathF.Min(t * 1.5f, 1));
        return new FootPose(Vector3.Lerp(from.Ball, to.Ball, share) + Vector3.UnitY * step.Style.Lift * arc, float.Lerp(from.Yaw, to.Yaw, share), pitch + tuck);
    }

    private static float Square(float share) => share <= 0 ? 0 : MathF.Min(share, 1) * MathF.Min(share, 1);

    private sealed record Swing(float From, float To, FootPose Target, StepStyle Style);
}
