using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// A value on its way to another, told at every step. Nobody needs to keep it; whoever does can stop it where it is
/// (<see cref="Kill"/>) or make it arrive at once (<see cref="Complete"/>).
/// </summary>
public sealed class ValueTween
{
    private static readonly RunSlot<Running> all = new(() => new Running());

    private readonly float from, to, duration;
    private readonly Action<float> tell;
    private float passed;
    private Action? ended;

    private ValueTween(float from, float to, float duration, Action<float> tell)
    {
        (this.from, this.to, this.duration, this.tell) = (from, to, duration, tell);
    }

    public bool IsAlive { get; private set; } = true;

    public Ease Ease { get; set; } = Ease.OutQuad;

    public float Delay { get; set; }

    /// <summary>Stands still while the game's time does, unless this is set.</summary>
    public bool IsRealTime { get; set; }

    /// <summary>How fast it runs compared with the clock.</summary>
    public float Speed { get; set; } = 1f;

    /// <summary>Goes to and fro until it is killed.</summary>
    public bool IsEndless { get; set; }

    /// <summary>Ends with this component, without its end call.</summary>
    public Component? Owner { get; set; }

    /// <summary>From one number to another within so many seconds.</summary>
    public static ValueTween Run(float from, float to, float seconds, Action<float> tell, Ease ease = Ease.OutQuad)
    {
        var tween = new ValueTween(from, to, seconds, tell) { Ease = ease };
        all.Value.Add(tween);
        return tween;
    }

    public static ValueTween Move(SceneObject thing, Vector3 to, float seconds, Ease ease = Ease.OutQuad)
    {
        Vector3 from = thing.LocalPosition;
        return Of(thing, seconds, ease, share => thing.LocalPosition = from + (to - from) * share);
    }

    public static ValueTween Scale(SceneObject thing, Vector3 to, float seconds, Ease ease = Ease.OutQuad)
    {
        Vector3 from = thing.LocalScale;
        return Of(thing, seconds, ease, share => thing.LocalScale = from + (to - from) * share);
    }

    public static ValueTween Turn(SceneObject thing, Quaternion to, float seconds, Ease ease = Ease.OutQuad)
    {
        Quaternion from = thing.LocalRotation;
        return Of(thing, seconds, ease, share => thing.LocalRotation = Quaternion.Slerp(from, to, share));
    }

    public static ValueTween Fade(Widget widget, float to, float seconds, Ease ease = Ease.Linear)
    {
        float from = widget.Alpha;
        return Of(widget.Object, seconds, ease, share => widget.Alpha = from + (to - from) * share);
    }

    /// <summary>What happens when it arrives. A killed tween never does.</summary>
    public ValueTween Then(Action action)
    {
        ended += action;
        return this;
    }

    /// <summary>Stops where it is, without its end call.</summary>
    public void Kill() => IsAlive = false;

    /// <summary>Jumps to the end and runs its end call.</summary>
    public void Complete()
    {
        if (IsAlive)
        {
            IsAlive = false;
            tell(to);
            ended?.Invoke();
        }
    }

    private static ValueTween Of(SceneObject thing, float seconds, Ease ease, Action<float> tell)
    {
        ValueTween tween = null!;
        return tween = Run(0f, 1f, seconds, share =>
        {
            if (thing.Exists())
            {
                tell(share);
            }
            else
            {
                tween.Kill();
            }
        }, ease);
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

        passed += time;
        if (IsEndless && duration > 0f)
        {
            float phase = passed / duration % 2f;
            tell(from + (to - from) * Ease.At(phase > 1f ? 2f - phase : phase));
        }
        else if (passed >= duration)
        {
            Complete();
        }
        else
        {
            tell(from + (to - from) * Ease.At(passed / duration));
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
