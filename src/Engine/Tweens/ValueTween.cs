using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Tweens a value and reports it each frame. No reference need be kept; with one, it can be stopped
/// (<see cref="Kill"/>) or make it arrive at once (<see cref="Complete"/>).
/// </summary>
public sealed class ValueTween
{
    private static readonly RunSlot<Running> all = new(() => new Running());

    private readonly float from,
        to,
        duration;
    private readonly Action<float> onUpdate;
    private float elapsed;
    private Action? ended;

    private ValueTween(float from, float to, float duration, Action<float> onUpdate)
    {
        this.from = from;
        this.to = to;
        this.duration = duration;
        this.onUpdate = onUpdate;
    }

    public bool IsAlive { get; private set; } = true;

    public Ease Ease { get; set; } = Ease.OutQuad;

    public float Delay { get; set; }

    /// <summary>Stands still while the game's time does, unless this is set.</summary>
    public bool IsRealTime { get; set; }

    /// <summary>How fast it runs compared with the clock.</summary>
    public float Speed { get; set; } = 1f;

    /// <summary>Plays back and forth until it is killed.</summary>
    public bool IsPingPong { get; set; }

    /// <summary>Ends with this component, without its end call.</summary>
    public Component? Owner { get; set; }

    /// <summary>From one number to another within so many seconds.</summary>
    public static ValueTween Run(float from, float to, float seconds, Action<float> onUpdate, Ease ease = Ease.OutQuad)
    {
        var tween = new ValueTween(from, to, seconds, onUpdate) { Ease = ease };
        all.Value.Add(tween);
        return tween;
    }

    public static ValueTween Move(SceneObject target, Vector3 to, float seconds, Ease ease = Ease.OutQuad)
    {
        Vector3 from = target.LocalPosition;
        return Of(target, seconds, ease, t => target.LocalPosition = from + (to - from) * t);
    }

    public static ValueTween Scale(SceneObject target, Vector3 to, float seconds, Ease ease = Ease.OutQuad)
    {
        Vector3 from = target.LocalScale;
        return Of(target, seconds, ease, t => target.LocalScale = from + (to - from) * t);
    }

    public static ValueTween Rotate(SceneObject target, Quaternion to, float seconds, Ease ease = Ease.OutQuad)
    {
        Quaternion from = target.LocalRotation;
        return Of(target, seconds, ease, t => target.LocalRotation = Quaternion.Slerp(from, to, t));
    }

    public static ValueTween Fade(Widget widget, float to, float seconds, Ease ease = Ease.Linear)
    {
        float from = widget.Alpha;
        return Of(widget.Object, seconds, ease, t => widget.Alpha = from + (to - from) * t);
    }

    /// <summary>What happens when it arrives. A killed tween never does.</summary>
    public ValueTween Then(Action action)
    {
        ended += action;
        return this;
    }

    /// <summary>Stops where it is, without its end call.</summary>
    public void Kill() => (IsAlive, ended) = (false, null);

    /// <summary>Jumps to the end and runs its end call.</summary>
    public void Complete()
    {
        if (IsAlive)
        {
            IsAlive = false;
            onUpdate(to);
            ended?.Invoke();
        }
    }

    private static ValueTween Of(SceneObject target, float seconds, Ease ease, Action<float> onUpdate)
    {
        ValueTween tween = null!;
        return tween = Run(
            0f,
            1f,
            seconds,
            t =>
            {
                if (target.Exists())
                {
                    onUpdate(t);
                }
                else
                {
                    tween.Kill();
                }
            },
            ease
        );
    }

    private void Step()
    {
        if (Owner is { IsDestroyed: true })
        {
            Kill();
            return;
        }

        float time = (IsRealTime ? Clock.RealDelta : Clock.Delta) * Speed;
        if (Delay > 0f)
        {
            Delay -= time;
            if (Delay > 0f)
            {
                return;
            }

            time = -Delay;
        }

        elapsed += time;
        if (IsPingPong && duration > 0f)
        {
            float phase = elapsed / duration % 2f;
            onUpdate(from + (to - from) * Ease.At(phase > 1f ? 2f - phase : phase));
        }
        else if (elapsed >= duration)
        {
            Complete();
        }
        else
        {
            onUpdate(from + (to - from) * Ease.At(elapsed / duration));
        }
    }

    private sealed class Running
    {
        private readonly List<ValueTween> running = [];

        public Running() => Engine.Run.Current.Join(FramePhase.Frame, StepAll);

        public void Add(ValueTween tween) => running.Add(tween);

        private void StepAll()
        {
            int count = running.Count;
            for (int i = 0; i < count; i++)
            {
                if (running[i].IsAlive)
                {
                    Guarded(running[i]);
                }
            }

            running.RemoveAll(static tween => !tween.IsAlive);
        }

        private static void Guarded(ValueTween tween)
        {
            try
            {
                tween.Step();
            }
            catch (Exception error)
            {
                tween.Kill();
                Log.Error(error);
            }
        }
    }
}
