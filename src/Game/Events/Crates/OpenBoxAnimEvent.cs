/*
 * Plays the three motions of a crate as routines: the shake, the opening, and the jump that sends
 * a reward out. Each goes through Run, which puts every pose back to rest and replaces the motion
 * under way. When a motion ends it calls openboxscreen, and that screen picks the next one. The
 * item has to be assigned before Created runs, because its resting place is read there.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Events.Crates;

/// <summary>Moves the box and its reward, and tells the screen what has come to its end.</summary>
public sealed class OpenBoxAnimEvent : Component
{
    private const float ShakeSeconds = 1.1f,
        OpenSeconds = 0.45f,
        GetSeconds = 0.4f,
        ShowSeconds = 0.55f;

    public OpenBoxScreen openboxscreen = null!;
    public SceneObject boxClosed = null!,
        boxOpened = null!,
        item = null!;

    private Vector3 itemPlace;
    private Routine? running;

    public void Shake() => Run(PlayShake());

    public void Open() => Run(PlayOpen());

    /// <summary>The box jumps, and a reward comes out.</summary>
    public void Get() => Run(PlayGet());

    public void Idle()
    {
        running?.Stop();
        boxClosed.LocalRotation = Quaternion.Identity;
        boxClosed.LocalScale = boxOpened.LocalScale = item.LocalScale = Vector3.One;
        item.LocalPosition = itemPlace;
    }

    protected override void Created() => itemPlace = item.LocalPosition;

    private void Run(IEnumerator<Wait> motion)
    {
        Idle();
        running = StartRoutine(motion);
    }

    /// <summary>
    /// Passes the elapsed share of real time to the pose, starting at 0. The loop stops short of 1,
    /// so the last call sets the exact end pose at any frame rate.
    /// </summary>
    private static IEnumerator<Wait> Over(float seconds, Action<float> pose)
    {
        for (float time = 0f; time < seconds; time += Clock.RealDelta)
        {
            pose(time / seconds);
            yield return Wait.Frame;
        }

        pose(1f);
    }

    private IEnumerator<Wait> PlayShake()
    {
        yield return StartRoutine(Over(ShakeSeconds, part =>
            {
                // The swing grows with time and drops to zero at the end, leaving the box upright.
                // Half way it is at most 3.5 degrees, with a scale of 1.03.
                float strength = part < 1f ? part : 0f;
                boxClosed.LocalRotation = Angles.ToRotation(0f, 0f, MathF.Sin(part * 46f) * 7f * strength);
                boxClosed.LocalScale = new Vector3(1f + 0.06f * strength, 1f + 0.06f * strength, 1f);
            }));
        openboxscreen.ShakeDone();
    }

    private IEnumerator<Wait> PlayOpen()
    {
        yield return StartRoutine(Over(OpenSeconds, part => boxOpened.LocalScale = Squash(part, 0.22f)));
        openboxscreen.OpenDone();
    }

    private IEnumerator<Wait> PlayGet()
    {
        yield return StartRoutine(Over(GetSeconds, part => boxOpened.LocalScale = Squash(part, 0.14f)));
        // The picture must be filled and visible before it starts to rise.
        openboxscreen.ShowReward();
        yield return StartRoutine(Over(ShowSeconds, part =>
            {
                // Cubed, so the reward starts fast and settles gently. Half way, left is 0.125:
                // the item is 21.25 short of its place, at scale 0.9.
                float left = MathF.Pow(1f - part, 3f);
                item.LocalPosition = itemPlace - new Vector3(0f, 170f * left, 0f);
                item.LocalScale = new Vector3(1f - 0.8f * left, 1f - 0.8f * left, 1f);
            }));
        openboxscreen.ClaimReward();
    }

    /// <summary>Stretched and flattened in turn, less and less.</summary>
    private static Vector3 Squash(float part, float strength)
    {
        // With strength 0.22 the box starts 0.78 wide and 1.22 high. The last factor brings the
        // wave to zero, so it ends at its normal size.
        float wave = MathF.Cos(part * MathF.PI * 3f) * strength * (1f - part);
        return new Vector3(1f - wave, 1f + wave, 1f);
    }
}
