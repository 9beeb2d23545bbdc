namespace SableFen.Engine;

/// <summary>What happens in every frame: time, events, and the mixed pose.</summary>
public sealed partial class ClipPlayer
{
    private readonly List<ClipState> moving = [];
    private SkeletonPose? scratch,
        held;

    /// <summary>A clip that ended in this frame still shows its last pose.</summary>
    private ClipState? lastEnded;

    /// <summary>
    /// While an event is received: the clip that sent it. A clip that gives way to another goes on sending until it has faded out,
    /// and a clip may give way to its own copy, so the name alone does not tell.
    /// </summary>
    public ClipState? Sender { get; private set; }

    void IAnimated.Advance(float seconds)
    {
        if (queue.Count > 0)
        {
            StartQueued();
        }

        // Events may start and stop clips, so the walk is over a list of its own.
        moving.Clear();
        foreach (ClipState state in states)
        {
            if (state.IsPlaying)
            {
                moving.Add(state);
            }
        }

        foreach (ClipState state in moving)
        {
            if (state.IsPlaying && !IsDestroyed)
            {
                Advance(state, seconds);
            }
        }
    }

    /// <summary>Upper layers cover lower ones; what the weights leave open shows the pose from before the fade.</summary>
    bool IPoseSource.WritePose(SkeletonPose pose)
    {
        bool isPlaying = false;
        scratch = scratch?.Skeleton == pose.Skeleton ? scratch : new SkeletonPose(pose.Skeleton);
        if (lastEnded is { } ended)
        {
            lastEnded = null;
            if (ended.Clip.Skeleton == pose.Skeleton && !AnyShows())
            {
                ended.Clip.Sample(ended.Speed < 0 ? 0 : ended.Length, pose);
                return true;
            }
        }

        int first = 0;
        while (first < states.Count)
        {
            int next = first;
            float sum = 0;
            for (; next < states.Count && states[next].Layer == states[first].Layer; next++)
            {
                sum += Shows(states[next], pose) ? states[next].Weight : 0;
            }

            if (sum > 0)
            {
                if (!isPlaying && sum < 1 && held?.Skeleton == pose.Skeleton)
                {
                    pose.CopyFrom(held);
                }

                MixLayer(pose, first, next, sum);
                isPlaying = true;
            }

            first = next;
        }

        return isPlaying;
    }

    private void MixLayer(SkeletonPose pose, int first, int next, float sum)
    {
        // Mixed one after the other, each takes the share that the later ones will leave it.
        float scale = 1 / MathF.Max(sum, 1),
            later = sum * scale;
        for (int i = first; i < next; i++)
        {
            ClipState state = states[i];
            if (!Shows(state, pose))
            {
                continue;
            }

            float weight = state.Weight * scale;
            later -= weight;
            float share = weight / MathF.Max(1 - later, weight);
            if (share > 0.999f && state.Mask is null or { IsWhole: true })
            {
                state.Clip.Sample(state.ClipTime, pose);
                continue;
            }

            state.Clip.Sample(state.ClipTime, scratch!);
            pose.Blend(scratch!, share, state.Mask ?? pose.Skeleton.Everything);
        }
    }

    private static bool Shows(ClipState state, SkeletonPose pose) =>
        state.IsPlaying && state.Weight > 0 && state.Clip.Skeleton == pose.Skeleton;

    private bool AnyShows()
    {
        foreach (ClipState state in states)
        {
            if (state.IsPlaying && state.Weight > 0)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Remembers what shows now, for fades that have nothing else to come from.</summary>
    private void HoldPose()
    {
        if (EnsureArmature().Skeleton.Count > 0)
        {
            held = held?.Skeleton == armature!.Skeleton ? held : new SkeletonPose(armature!.Skeleton);
            held.CopyFrom(armature.ClipPose);
        }
    }

    private void Advance(ClipState state, float seconds)
    {
        if (state.FadeSpeed > 0)
        {
            float step = state.FadeSpeed * seconds,
                remaining = state.TargetWeight - state.Weight;
            state.Weight = MathF.Abs(remaining) <= step ? state.TargetWeight : state.Weight + MathF.CopySign(step, remaining);
            if (state.Weight == state.TargetWeight)
            {
                state.FadeSpeed = 0;
                if (state.Weight == 0)
                {
                    End(state);
                    return;
                }
            }
        }

        float before = state.Time;
        state.Time += seconds * state.Speed;
        bool ends = state.EffectiveWrap == WrapMode.Once && (state.Speed < 0 ? state.Time <= 0 : state.Time >= state.Length);
        SendEvents(state, before, state.Time);
        if (ends && state.IsPlaying && (state.Speed < 0 ? state.Time <= 0 : state.Time >= state.Length))
        {
            lastEnded = state;
            End(state);
        }
    }

    private void SendEvents(ClipState state, float from, float to)
    {
        IReadOnlyList<ClipEvent> events = state.Clip.Events;
        if (events.Count == 0 || from == to)
        {
            return;
        }

        // Loops go round by round. An event at the very end belongs to the round that ends there.
        float length = state.Length;
        bool repeats = state.EffectiveWrap is WrapMode.Loop or WrapMode.PingPong;
        float low = MathF.Min(from, to),
            high = MathF.Max(from, to);
        int lastRound = repeats ? (int)MathF.Floor(high / length) : 0;
        for (int round = repeats ? (int)MathF.Floor(low / length) - 1 : 0; round <= lastRound; round++)
        {
            bool backwards = state.EffectiveWrap == WrapMode.PingPong && (round & 1) != 0;
            for (int i = 0; i < events.Count && state.IsPlaying; i++)
            {
                ClipEvent sent = events[backwards ? events.Count - 1 - i : i];
                float place = Math.Clamp(sent.Time, 0, length);
                float time = round * length + (backwards ? length - place : place);
                bool isLast = place >= length && !backwards;
                if (isLast ? time > low && time <= high : time >= low && time < high)
                {
                    Sender = state;
                    Object.Send(sent.Method, sent);
                    Sender = null;
                }
            }
        }
    }
}
