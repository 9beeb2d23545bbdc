/*
 * Drives the first clip of the ClipPlayer on its object. Created sets scale, speed and wrap and
 * plays it once; with isDelay, Repeat then goes on for ever, hiding objReference when a play is
 * over and showing it just before the next. Play returns the clip time until the hiding.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Fx.Sequences;

/// <summary>Plays an object's clip at a speed of its own, from anywhere in it, and may hide something between two plays.</summary>
public sealed class speedController : Component
{
    public float AnimSpeed = 0.5f,
        percentStart,
        ScaleX = 1f,
        ScaleY = 1f,
        ScaleZ = 1f,
        timeDelay;
    public bool IsLoop,
        IsRandomStart,
        IsScale,
        isDelay;
    public SceneObject? objReference;

    private ClipState? state;

    protected override void Created()
    {
        if (IsScale)
        {
            Object.LocalScale = new Vector3(ScaleX, ScaleY, ScaleZ);
        }

        if (Object.Get<ClipPlayer>() is not { States.Count: > 0 } player)
        {
            return;
        }

        state = player.States[0];
        state.Speed = AnimSpeed;
        state.Wrap = IsLoop ? WrapMode.Loop : state.Wrap;
        float fade = Play(player);
        if (isDelay)
        {
            StartRoutine(Repeat(player, fade));
        }
    }

    private float Play(ClipPlayer player)
    {
        float length = state!.Length;
        if (!IsRandomStart)
        {
            state.Time = 0f;
            player.Play(state.Name);
            return length;
        }

        player.CrossFade(state.Name, percentStart * length);
        // Starts at a random point within the clip's last second, not at percentStart, which sets
        // the fade and the time until hiding.
        state.Time = length - Rng.OfLooks.Value();
        return percentStart * length;
    }

    private IEnumerator<Wait> Repeat(ClipPlayer player, float fade)
    {
        // A speed of zero or less would make the waits below endless or negative.
        float speed = AnimSpeed > 0f ? AnimSpeed : 1f;
        while (true)
        {
            float hidden = fade / speed,
                again = timeDelay + state!.Length / speed;
            // With a length of 1, speed 0.5 and timeDelay 0.4, it hides after 2 seconds and
            // replays at 2.4.
            yield return Wait.Seconds(Math.Min(hidden, again));
            objReference.OrNone()?.SetActiveWithChildren(false);
            yield return Wait.Seconds(Math.Max(0f, again - hidden));
            objReference.OrNone()?.SetActiveWithChildren(true);
            fade = Play(player);
        }
    }
}
