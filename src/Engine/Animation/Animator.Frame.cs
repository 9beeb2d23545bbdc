namespace SableFen.Engine;

public sealed partial class Animator
{
    private SkeletonPose? scratch;

    void IAnimated.Advance(float seconds)
    {
        for (int i = 0; i < layers.Count && !IsDestroyed; i++)
        {
            Playing layer = layers[i];
            if (layer.State == null)
            {
                if (layer.Plan.States.Count == 0)
                {
                    continue;
                }

                Enter(i, layer.Plan.States[0], 0, 0);
            }

            TakeOpenWay(i);
            layer.FadeLeft = MathF.Max(0, layer.FadeLeft - seconds);
            AnimatorStatePlan state = layer.State!;
            float pace = state.Pace == null ? 1 : parameters.GetValueOrDefault(state.Pace, 1);
            float before = layer.Rounds;
            layer.Rounds += seconds * Speed * state.Speed * pace / state.Clip.Seconds;
            SendEvents(layer, state, before);
        }
    }

    bool IPoseSource.WritePose(SkeletonPose pose)
    {
        bool shows = false;
        scratch = scratch?.Skeleton == pose.Skeleton ? scratch : new SkeletonPose(pose.Skeleton);
        foreach (Playing layer in layers)
        {
            if (layer.State is not { } state || layer.Weight <= 0 || state.Clip.Skeleton != pose.Skeleton)
            {
                continue;
            }

            float share = layer.FadeLeft > 0 ? 1 - layer.FadeLeft / layer.Fade : 1;
            if (layer.Plan.Mask == null && layer.Weight >= 1 && (share >= 1 || layer.Leaving == null))
            {
                state.Clip.Sample(layer.ClipTime, pose);
            }
            else
            {
                BlendLayer(layer, state, share, pose);
            }

            shows = true;
        }

        return shows;
    }

    private void BlendLayer(Playing layer, AnimatorStatePlan state, float share, SkeletonPose pose)
    {
        BoneMask mask = layer.Plan.Mask ?? pose.Skeleton.Everything;
        if (share < 1 && layer.Leaving != null)
        {
            // The pose from which the fade began, then the new state over it.
            pose.Blend(layer.Leaving, layer.Weight, mask);
        }

        state.Clip.Sample(layer.ClipTime, scratch!);
        pose.Blend(scratch!, share * layer.Weight, mask);
    }

    private void TakeOpenWay(int index)
    {
        Playing layer = layers[index];
        foreach (AnimatorWay way in layer.Plan.Ways)
        {
            if (way.IsOpen(this, layer.State!.Name, layer.Rounds) && layer.Plan.Find(way.Goal) is { } goal)
            {
                way.UseTriggers(this);
                Enter(index, goal, way.Fade, 0);
                return;
            }
        }
    }

    private void Enter(int index, AnimatorStatePlan state, float fade, float rounds)
    {
        Playing layer = layers[index];
        if (fade > 0 && layer.State != null && armature is { Skeleton.Count: > 0 })
        {
            layer.Leaving = layer.Leaving?.Skeleton == armature.Skeleton ? layer.Leaving : new SkeletonPose(armature.Skeleton);
            layer.Leaving.CopyFrom(armature.ClipPose);
            (layer.Fade, layer.FadeLeft) = (fade, fade);
        }
        else
        {
            layer.FadeLeft = 0;
        }

        layer.State = state;
        layer.Rounds = rounds;
        StateEntered?.Invoke(index, state.Name);
    }

    private void SendEvents(Playing layer, AnimatorStatePlan state, float before)
    {
        float now = layer.Rounds;
        if (state.Clip.Events.Count == 0 || now <= before)
        {
            return;
        }

        bool loops = state.Wrap == WrapMode.Loop;
        int last = loops ? (int)MathF.Floor(now) : 0;
        for (int round = loops ? (int)MathF.Floor(before) - 1 : 0; round <= last; round++)
        {
            for (int i = 0; i < state.Clip.Events.Count && layer.State == state; i++)
            {
                ClipEvent sent = state.Clip.Events[i];
                float place = Math.Clamp(sent.Time / state.Clip.Seconds, 0, 1), time = round + place;
                if (place >= 1 ? time > before && time <= now : time >= before && time < now)
                {
                    Object.Send(sent.Method, sent);
                }
            }
        }
    }

    private sealed class Playing(AnimatorLayerPlan plan)
    {
        public AnimatorLayerPlan Plan => plan;

        public AnimatorStatePlan? State { get; set; }

        public float Rounds { get; set; }

        public float Weight { get; set; } = plan.Weight;

        public float Fade { get; set; }

        public float FadeLeft { get; set; }

        public SkeletonPose? Leaving { get; set; }

        public float ClipTime
        {
            get
            {
                float round = State!.Wrap switch
                {
                    WrapMode.Loop => Rounds - MathF.Floor(Rounds),
                    WrapMode.PingPong => 1 - MathF.Abs(Rounds - MathF.Floor(Rounds / 2) * 2 - 1),
                    _ => Math.Clamp(Rounds, 0, 1),
                };
                return round * State.Clip.Seconds;
            }
        }
    }
}
