using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>The small state engine of bosses, drones and fighters. A state is a number of its owner's and one handler.</summary>
public sealed class StateMachine(object owner)
{
    private readonly Dictionary<int, Handler> states = [];
    private Handler? activeState;

    public delegate void Handler(StateMachine machine, Phase phase);

    public enum Phase
    {
        Enter,
        Update,
        Exit,
    }

    /// <summary>Raised after every switch, also into a state without a handler.</summary>
    public event Action<StateMachine>? OnStateChanged;

    public object Owner { get; } = owner;

    /// <summary>-1 is none.</summary>
    public int cur_state { get; set; } = -1;

    public int prev_state { get; set; } = -1;

    /// <summary>The frame time of the last update.</summary>
    public float deltaTime { get; set; }

    public void RegisterState(int key, Handler state, bool allowOverride = false)
    {
        if (!states.TryAdd(key, state))
        {
            if (allowOverride)
            {
                states[key] = state;
            }
            else
            {
                Log.Error($"State {key} was registed!!!!");
            }
        }
    }

    public void SwitchState(int key)
    {
        if (key == cur_state)
        {
            return;
        }

        activeState?.Invoke(this, Phase.Exit);
        int left = cur_state; // Leaving may itself have switched.
        activeState = null;
        cur_state = key;
        prev_state = left;
        if (key >= 0 && states.TryGetValue(key, out Handler? next))
        {
            activeState = next;
            next(this, Phase.Enter);
        }

        OnStateChanged?.Invoke(this);
    }

    public void Update(float frameTime)
    {
        deltaTime = frameTime;
        UpdatePhase(Phase.Update);
    }

    public void UpdatePhase(Phase phase) => activeState?.Invoke(this, phase);

    public bool IsCurrentState(int key) => key == cur_state;
}
