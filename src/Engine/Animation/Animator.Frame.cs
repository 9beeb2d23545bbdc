/*
 * Moves each layer's state on in time and turns the layers into one pose. AnimationClock calls
 * Advance, which takes transitions, counts time and sends clip events, before it lets the
 * armatures update; WritePose works from the state that Advance left. Time is kept in Cycles, the
 * number of clip lengths played, which ClipTime folds into the clip by the wrap mode. Events and
 * StateEntered call other code in the middle of a step, so a layer's state can change under the
 * loops.
 */
namespace SableFen.Engine;

public sealed partial class Animator
{
    private SkeletonPose? scratch;

    void IAnimated.Advance(float seconds)
    {
        // Asked again at each turn, since an event or a handler may destroy the animator.
        for (int i = 0; i < layers.Count && !IsDestroyed; i++)
        {
            LayerState layer = layers[i];
            if (layer.State == null)
            {
                if (layer.Plan.States.Count == 0)
                {
                    continue;
                }

                Enter(i, layer.Plan.States[0], 0, 0);
            }

            // Comes before time moves, so a new state gets this frame's seconds and its events at
            // time 0 are sent.
            TakeReadyTransition(i);
            layer.FadeLeft = MathF.Max(0, layer.FadeLeft - seconds);
            AnimatorStatePlan state = layer.State!;
            float speedFactor = state.SpeedParameter == null ? 1 : parameters.GetValueOrDefault(state.SpeedParameter, 1);
            float before = layer.Cycles;
            // At normal speed, 0.1 s of a 0.5 s clip adds 0.2.
            layer.Cycles += seconds * Speed * state.Speed * speedFactor / state.Clip.Seconds;
            SendEvents(layer, state, before);
        }
    }

    bool IPoseSource.WritePose(SkeletonPose pose)
    {
        bool shows = false;
        scratch = scratch?.Skeleton == pose.Skeleton ? scratch : new SkeletonPose(pose.Skeleton);
        foreach (LayerState layer in layers)
        {
            if (layer.State is not { } state || layer.Weight <= 0 || state.Clip.Skeleton != pose.Skeleton)
            {
                continue;
            }

            // A fade of 0.2 with 0.05 left gives 0.75. FadeLeft is above 0 only when Enter has set
            // a Fade above 0, so this never divides by zero.
            float share = layer.FadeLeft > 0 ? 1 - layer.FadeLeft / layer.Fade : 1;
            // An unmasked layer at full weight replaces the pose outright, earlier layers
            // included; any other is blended over them.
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

    private void BlendLayer(LayerState layer, AnimatorStatePlan state, float share, SkeletonPose pose)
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

    private void TakeReadyTransition(int index)
    {
        LayerState layer = layers[index];
        foreach (AnimatorTransition transition in layer.Plan.Transitions)
        {
            if (transition.IsReady(this, layer.State!.Name, layer.Cycles) && layer.Plan.Find(transition.Target) is { } goal)
            {
                // Done before Enter, so that a trigger set again by a StateEntered handler isn't
                // lost.
                transition.ConsumeTriggers(this);
                Enter(index, goal, transition.Fade, 0);
                return;
            }
        }
    }

    private void Enter(int index, AnimatorStatePlan state, float fade, float cycles)
    {
        LayerState layer = layers[index];
        if (fade > 0 && layer.State != null && armature is { Skeleton.Count: > 0 })
        {
            layer.Leaving = layer.Leaving?.Skeleton == armature.Skeleton ? layer.Leaving : new SkeletonPose(armature.Skeleton);
            // Copies the armature's pose as it stands instead of sampling the old state, so a fade
            // that interrupts another starts from the mixture and doesn't jump.
            layer.Leaving.CopyFrom(armature.ClipPose);
            layer.Fade = fade;
            layer.FadeLeft = fade;
        }
        else
        {
            layer.FadeLeft = 0;
        }

        layer.State = state;
        layer.Cycles = cycles;
        StateEntered?.Invoke(index, state.Name);
    }

    private void SendEvents(LayerState layer, AnimatorStatePlan state, float before)
    {
        float now = layer.Cycles;
        if (state.Clip.Events.Count == 0 || now <= before)
        {
            return;
        }

        bool loops = state.Wrap == WrapMode.Loop;
        // Only loops repeat their events; the other modes, ping-pong included, send those of round
        // 0 alone.
        int last = loops ? (int)MathF.Floor(now) : 0;
        for (int round = loops ? (int)MathF.Floor(before) - 1 : 0; round <= last; round++)
        {
            // Stops as soon as a called method has moved the layer to another state.
            for (int i = 0; i < state.Clip.Events.Count && layer.State == state; i++)
            {
                ClipEvent sent = state.Clip.Events[i];
                float place = Math.Clamp(sent.Time / state.Clip.Seconds, 0, 1),
                    time = round + place;
                // The span includes its start but not its end, so an event on the border of two
                // frames is sent once: from 1.9 to 2.1, one at place 0 falls at 2.0 and is sent.
                // For an event at the clip's very end it is the other way round, so it goes out on
                // the step that reaches the end exactly.
                if (place >= 1 ? time > before && time <= now : time >= before && time < now)
                {
                    Object.Send(sent.Method, sent);
                }
            }
        }
    }

    private sealed class LayerState(AnimatorLayerPlan plan)
    {
        public AnimatorLayerPlan Plan => plan;

        public AnimatorStatePlan? State { get; set; }

        public float Cycles { get; set; }

        public float Weight { get; set; } = plan.Weight;

        public float Fade { get; set; }

        public float FadeLeft { get; set; }

        public SkeletonPose? Leaving { get; set; }

        public float ClipTime
        {
            get
            {
                // Cycles of 1.25 give 0.25 in a loop, 0.75 on the way back in ping-pong, and 1
                // otherwise, which holds the last pose.
                float round = State!.Wrap switch
                {
                    WrapMode.Loop => Cycles - MathF.Floor(Cycles),
                    WrapMode.PingPong => 1 - MathF.Abs(Cycles - MathF.Floor(Cycles / 2) * 2 - 1),
                    _ => Math.Clamp(Cycles, 0, 1),
                };
                return round * State.Clip.Seconds;
            }
        }
    }
}
