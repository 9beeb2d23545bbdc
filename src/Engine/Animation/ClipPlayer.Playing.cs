/*
 * Begins, fades and ends clip states, and holds queued copies back until the playing clips are
 * nearly over. Fades are only set up here: Advance moves the weights frame by frame and calls End
 * when a fade reaches 0. While anything waits, Advance first runs StartQueued, which passes due
 * copies to Begin and so into the shared states list.
 */
namespace SableFen.Engine;

/// <summary>Starting, fading, queueing and stopping.</summary>
public sealed partial class ClipPlayer
{
    private const float DefaultFade = 0.3f;

    private readonly List<QueuedClip> queue = [];

    /// <summary>Plays a clip without a fade. One that already plays goes on. False when there is no such clip.</summary>
    public bool Play(string name, StopMode stops = StopMode.SameLayer)
    {
        if (this[name] is not { } state)
        {
            return false;
        }

        // With 0 seconds the others end at once instead of fading. Time is left alone, so a clip
        // that already plays goes on from where it is.
        MakeRoom(state, stops, 0);
        state.IsPlaying = true;
        state.FadeTo(1, 0);
        return true;
    }

    public void CrossFade(string name, float seconds = DefaultFade, StopMode stops = StopMode.SameLayer)
    {
        if (this[name] is { } state)
        {
            FadeIn(state, seconds, stops);
        }
    }

    /// <summary>Cross-fades to a copy of the clip, from its beginning. Returns the copy's state, or null without such a clip.</summary>
    public ClipState? CrossFadeQueued(
        string name,
        float seconds = DefaultFade,
        QueueMode when = QueueMode.AfterOthers,
        StopMode stops = StopMode.SameLayer
    )
    {
        if (this[name] is not { } original)
        {
            return null;
        }

        // The copy shares the clip but has its own time and weight, both 0 at first. IsCopy hides
        // it from lookup by name and lets End remove it.
        var copy = new ClipState(original.Name, original.Clip, this)
        {
            IsCopy = true,
            Layer = original.Layer,
            Wrap = original.Wrap,
            Speed = original.Speed,
            Mask = original.Mask,
        };
        if (when == QueueMode.Now)
        {
            Begin(copy, seconds, stops);
        }
        else
        {
            queue.Add(new QueuedClip(copy, seconds, stops));
        }

        return copy;
    }

    /// <summary>Brings a clip to a weight and leaves all others alone.</summary>
    public void Blend(string name, float weight = 1, float seconds = DefaultFade)
    {
        if (this[name] is { } state)
        {
            HoldPose();
            state.IsPlaying = true;
            state.FadeTo(weight, seconds);
        }
    }

    /// <summary>Stops everything, queue included. The figure keeps its pose.</summary>
    public void Stop()
    {
        queue.Clear();
        // Backwards, because End takes copies out of the list.
        for (int i = states.Count - 1; i >= 0; i--)
        {
            End(states[i]);
        }
    }

    public void Stop(string name)
    {
        queue.RemoveAll(waiting => waiting.State.Name == name);
        for (int i = states.Count - 1; i >= 0; i--)
        {
            if (states[i].Name == name)
            {
                End(states[i]);
            }
        }
    }

    private void Begin(ClipState copy, float seconds, StopMode stops)
    {
        states.Add(copy);
        // WritePose mixes neighbours of one layer together, so the list must be sorted again.
        LayersChanged();
        FadeIn(copy, seconds, stops);
    }

    private void FadeIn(ClipState state, float seconds, StopMode stops)
    {
        // WritePose starts from this pose while the weights of the lowest showing layer add up to
        // less than 1.
        HoldPose();
        MakeRoom(state, stops, seconds);
        state.IsPlaying = true;
        state.FadeTo(1, seconds);
    }

    private void MakeRoom(ClipState arriving, StopMode stops, float seconds)
    {
        for (int i = states.Count - 1; i >= 0; i--)
        {
            ClipState other = states[i];
            if (other == arriving || !other.IsPlaying || (stops == StopMode.SameLayer && other.Layer != arriving.Layer))
            {
                continue;
            }

            // At weight 0 FadeTo would leave FadeSpeed at 0, and Advance would not end the clip by
            // its fade.
            if (seconds <= 0 || other.Weight <= 0)
            {
                End(other);
            }
            else
            {
                other.FadeTo(0, seconds);
            }
        }
    }

    private void End(ClipState state)
    {
        state.Stop();
        if (state.IsCopy)
        {
            states.Remove(state);
        }
    }

    /// <summary>Queued clips begin as soon as the others need no longer than the fade to end.</summary>
    private void StartQueued()
    {
        // A copy begun in one round counts as playing in the next, so its own time left can hold
        // back the one behind it.
        while (queue.Count > 0)
        {
            QueuedClip next = queue[0];
            foreach (ClipState state in states)
            {
                if (state.IsPlaying && TimeLeft(state) > next.Seconds)
                {
                    return;
                }
            }

            queue.RemoveAt(0);
            Begin(next.State, next.Seconds, next.Stops);
        }
    }

    /// <summary>
    /// Seconds to the end at the clip's speed: length 2, time 1.5 and speed 2 leave 0.25, so a fade
    /// of 0.3 may begin. The fade-out is tested first, so that a loop on its way out does not block
    /// the queue.
    /// </summary>
    private static float TimeLeft(ClipState state) =>
        state.FadeSpeed > 0 && state.TargetWeight == 0 ? 0
        : state.EffectiveWrap is WrapMode.Loop or WrapMode.PingPong || state.Speed <= 0 ? float.PositiveInfinity
        : (state.Length - state.Time) / state.Speed;

    private readonly record struct QueuedClip(ClipState State, float Seconds, StopMode Stops);
}
