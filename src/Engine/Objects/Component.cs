using System.Runtime.CompilerServices;

namespace SableFen.Engine;

/// <summary>
/// What makes a scene object do something. The engine calls the steps that a kind overrides and skips the others,
/// so an empty step costs nothing.
/// </summary>
public abstract partial class Component
{
    internal bool HasRoutines;
    internal ComponentState State;
    private bool on = true;

    /// <summary>The object that this is part of.</summary>
    public SceneObject Object { get; private set; } = null!;

    /// <summary>Its own switch. It works when it is on and its object is active in the scene.</summary>
    public bool On
    {
        get => on;
        set
        {
            if (on != value)
            {
                on = value;
                Refresh();
            }
        }
    }

    public bool IsActiveAndEnabled => (State & ComponentState.Enabled) != 0;

    public bool IsDestroyed => (State & ComponentState.Destroyed) != 0;

    /// <summary>Removes this component alone, at once.</summary>
    public void Remove()
    {
        if (!IsDestroyed)
        {
            Object.Drop(this);
            End();
        }
    }

    public override string ToString() => $"{GetType().Name} of {(Object == null ? "nothing" : Object.Name)}";

    /// <summary>Once, when its object is first active: at once inside the building call.</summary>
    protected internal virtual void Created() { }

    /// <summary>Each time it begins to work.</summary>
    protected internal virtual void Enabled() { }

    /// <summary>Once, before its first step.</summary>
    protected internal virtual void Started() { }

    /// <summary>Every frame.</summary>
    protected internal virtual void Step() { }

    /// <summary>Every physics step, zero to several times a frame.</summary>
    protected internal virtual void FixedStep() { }

    /// <summary>Every frame, after routines and animation.</summary>
    protected internal virtual void LateStep() { }

    /// <summary>Each time it ceases to work, also right before its end.</summary>
    protected internal virtual void Disabled() { }

    protected internal virtual void Destroyed() { }

    /// <summary>Starts a routine: it runs to its first wait inside this call.</summary>
    public Routine StartRoutine(IEnumerator<Wait> body, [CallerArgumentExpression(nameof(body))] string call = "") =>
        Run.Current.Routines.Start(this, body, call);

    /// <summary>Stops all routines of this name: StopRoutine(nameof(Spawn)).</summary>
    public void StopRoutine(string name) => Run.Current.Routines.StopAll(this, name);

    public void StopAllRoutines() => Run.Current.Routines.StopAll(this);

    /// <summary>Calls a method by name after some game time, then again every so often when asked.</summary>
    public void CallLater(string method, float seconds = 0f, float every = 0f) =>
        Run.Current.Routines.CallLater(this, method, seconds, every);

    public void CancelCalls(string? method = null) => Run.Current.Routines.CancelCalls(this, method);

    public bool IsCallWaiting(string method) => Run.Current.Routines.IsCallWaiting(this, method);

    internal void Attach(SceneObject owner) => Object = owner;

    /// <summary>Brings its state in line with its switch and its object's activity.</summary>
    internal void Refresh()
    {
        bool active = Object.ActiveInScene && !IsDestroyed;
        if (active && (State & ComponentState.Created) == 0)
        {
            State |= ComponentState.Created;
            Guarded(ComponentCall.Created);
            active = Object.ActiveInScene && !IsDestroyed;
        }

        bool works = active && on;
        if (works == IsActiveAndEnabled)
        {
            return;
        }

        if (works)
        {
            State |= ComponentState.Enabled;
            Run.Current.Objects.Register(this);
            Guarded(ComponentCall.Enabled);
        }
        else
        {
            State &= ~ComponentState.Enabled;
            Run.Current.Objects.Unregister(this);
            Guarded(ComponentCall.Disabled);
            Unsubscribe(all: false);
        }
    }

    internal void End()
    {
        if (IsDestroyed)
        {
            return;
        }

        Run.Current.Routines.StopAll(this);
        if (IsActiveAndEnabled)
        {
            State &= ~ComponentState.Enabled;
            Run.Current.Objects.Unregister(this);
            Guarded(ComponentCall.Disabled);
            Unsubscribe(all: false);
        }

        State |= ComponentState.Destroyed;
        Unsubscribe(all: true);
        if ((State & ComponentState.Created) != 0)
        {
            Guarded(ComponentCall.Destroyed);
        }
    }

    /// <summary>An error in one component is logged; the frame goes on for all others.</summary>
    internal void Guarded(ComponentCall call)
    {
        try
        {
            switch (call)
            {
                case ComponentCall.Created:
                    Created();
                    break;
                case ComponentCall.Enabled:
                    Enabled();
                    break;
                case ComponentCall.Started:
                    Started();
                    break;
                case ComponentCall.Step:
                    Step();
                    break;
                case ComponentCall.FixedStep:
                    FixedStep();
                    break;
                case ComponentCall.LateStep:
                    LateStep();
                    break;
                case ComponentCall.Disabled:
                    Disabled();
                    break;
                case ComponentCall.Destroyed:
                    Destroyed();
                    break;
            }
        }
        catch (Exception error)
        {
            Log.Error($"{this}, {call}: {error}");
        }
    }
}

[Flags]
internal enum ComponentState : byte
{
    None = 0,
    Created = 1,
    Enabled = 2,
    Started = 4,
    Destroyed = 8,
}

internal enum ComponentCall
{
    Created,
    Enabled,
    Started,
    Step,
    FixedStep,
    LateStep,
    Disabled,
    Destroyed,
}
