namespace SableFen.Engine;

/// <summary>
/// Moves a figure through the named states of a plan, led by parameters. Unknown names of parameters, states and layers
/// are ignored. Events on the clips call methods by name on this object's components.
/// </summary>
public sealed partial class Animator : Component, IAnimated, IPoseSource
{
    private readonly Dictionary<string, float> parameters = [];
    private readonly List<LayerState> layers = [];
    private AnimatorPlan? plan;
    private Armature? armature;

    /// <summary>Set it while adding the component.</summary>
    public AnimatorPlan? Plan
    {
        get => plan;
        set
        {
            plan = value;
            parameters.Clear();
            layers.Clear();
            foreach (AnimatorLayerPlan layer in value?.Layers ?? [])
            {
                layers.Add(new LayerState(layer));
            }
        }
    }

    /// <summary>1 plays as authored, 0 stands still.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Raised with layer and state whenever a state is entered.</summary>
    public event Action<int, string>? StateEntered;

    bool IAnimated.IsRealTime => armature?.IsRealTime == true;

    public void SetInteger(string name, int value) => Set(name, value);

    public void SetFloat(string name, float value) => Set(name, value);

    public void SetBool(string name, bool value) => Set(name, value ? 1 : 0);

    /// <summary>Stays set until a transition uses it, or until it is reset.</summary>
    public void SetTrigger(string name) => Set(name, 1);

    public void ResetTrigger(string name) => Set(name, 0);

    public bool GetBool(string name) => ValueOf(name) != 0;

    /// <summary>The state of a layer, the one being entered during a fade.</summary>
    public string StateOf(int layer = 0) => layer < layers.Count ? layers[layer].State?.Name ?? "" : "";

    public bool IsIn(string state, int layer = 0) => StateOf(layer) == state;

    /// <summary>How often the state's clip has played through: 0.5 is its middle, 1 its end.</summary>
    public float NormalizedTime(int layer = 0) => layer < layers.Count ? layers[layer].Cycles : 0;

    /// <summary>Goes to a state at once, or with a fade.</summary>
    public void Play(string state, float fade = 0, int layer = 0, float normalizedTime = 0)
    {
        if (layer < layers.Count && layers[layer].Plan.Find(state) is { } found)
        {
            Enter(layer, found, fade, normalizedTime);
        }
    }

    public void SetLayerWeight(string layer, float weight)
    {
        foreach (LayerState playing in layers)
        {
            if (playing.Plan.Name == layer)
            {
                playing.Weight = Math.Clamp(weight, 0, 1);
            }
        }
    }

    internal float ValueOf(string name) => parameters.GetValueOrDefault(name);

    protected internal override void Enabled()
    {
        armature = Object.GetOrAdd<Armature>();
        foreach (LayerState layer in layers)
        {
            foreach (AnimatorStatePlan state in layer.Plan.States)
            {
                armature.Accept(this, state.Clip.Skeleton);
            }
        }

        AnimationClock.Current.Add(this);
    }

    protected internal override void Disabled() => AnimationClock.Current.Remove(this);

    private void Set(string name, float value)
    {
        // A speed parameter is read by a state without any condition on it.
        if (plan != null && (plan.Parameters.ContainsKey(name) || IsSpeedParameter(name)))
        {
            parameters[name] = value;
        }
    }

    private bool IsSpeedParameter(string name)
    {
        foreach (LayerState layer in layers)
        {
            foreach (AnimatorStatePlan state in layer.Plan.States)
            {
                if (state.SpeedParameter == name)
                {
                    return true;
                }
            }
        }

        return false;
    }
}
