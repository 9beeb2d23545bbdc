namespace SableFen.Engine;

/// <summary>
/// The states of an <see cref="Animator"/> and the transitions between them. One plan serves all figures of a kind.
/// Parameters exist by being named in a condition.
/// </summary>
public sealed class AnimatorPlan
{
    private readonly List<AnimatorLayerPlan> layers = [new("Base", null, 1)];

    public IReadOnlyList<AnimatorLayerPlan> Layers => layers;

    internal Dictionary<string, ParameterKind> Parameters { get; } = [];

    /// <summary>A state of the lowest layer. The first one named is where figures begin.</summary>
    public AnimatorStatePlan State(string name, Clip clip, WrapMode wrap = WrapMode.Default) => layers[0].State(name, clip, wrap);

    /// <summary>A transition from a state of the lowest layer.</summary>
    public AnimatorTransition From(string state) => layers[0].From(state);

    /// <summary>A transition from every state but its goal.</summary>
    public AnimatorTransition FromAny() => layers[0].FromAny();

    /// <summary>A layer over the others, moving some bones only.</summary>
    public AnimatorLayerPlan Layer(string name, BoneMask? mask = null, float weight = 1)
    {
        var layer = new AnimatorLayerPlan(name, mask, weight) { Plan = this };
        layers.Add(layer);
        return layer;
    }

    public AnimatorPlan() => layers[0].Plan = this;
}

public sealed class AnimatorLayerPlan(string name, BoneMask? mask, float weight)
{
    private readonly List<AnimatorStatePlan> states = [];
    private readonly List<AnimatorTransition> transitions = [];

    public string Name => name;

    public BoneMask? Mask => mask;

    public float Weight => weight;

    internal AnimatorPlan Plan { get; set; } = null!;

    internal IReadOnlyList<AnimatorStatePlan> States => states;

    internal List<AnimatorTransition> Transitions => transitions;

    public AnimatorStatePlan State(string stateName, Clip clip, WrapMode wrap = WrapMode.Default)
    {
        var state = new AnimatorStatePlan(stateName, clip, wrap != WrapMode.Default ? wrap : clip.Wrap);
        states.Add(state);
        return state;
    }

    public AnimatorTransition From(string state) => Add(new AnimatorTransition(Plan, state));

    public AnimatorTransition FromAny() => Add(new AnimatorTransition(Plan, null));

    internal AnimatorStatePlan? Find(string stateName) => states.Find(state => state.Name == stateName);

    private AnimatorTransition Add(AnimatorTransition transition)
    {
        transitions.Add(transition);
        return transition;
    }
}

/// <param name="Wrap">Anything but a loop holds its last pose until a transition leads on.</param>
public sealed record AnimatorStatePlan(string Name, Clip Clip, WrapMode Wrap)
{
    public float Speed { get; set; } = 1;

    /// <summary>A float parameter that the speed is multiplied by.</summary>
    public string? SpeedParameter { get; set; }
}

/// <summary>A transition to another state. All its conditions must hold. The first ready transition in the order of the plan is taken.</summary>
public sealed class AnimatorTransition(AnimatorPlan plan, string? from)
{
    private readonly List<Condition> conditions = [];
    private float exit = -1;

    internal string Target { get; private set; } = "";

    internal float Fade { get; private set; }

    public AnimatorTransition To(string state, float fade = 0.15f)
    {
        Target = state;
        Fade = fade;
        return this;
    }

    /// <summary>Fires on a trigger, and consumes it.</summary>
    public AnimatorTransition When(string trigger) => Add(trigger, ParameterKind.Trigger, 0, 0);

    public AnimatorTransition When(string parameter, int value) => Add(parameter, ParameterKind.Int, value, 0);

    public AnimatorTransition When(string parameter, bool value) => Add(parameter, ParameterKind.Bool, value ? 1 : 0, 0);

    public AnimatorTransition WhenOver(string parameter, float value) => Add(parameter, ParameterKind.Float, value, 1);

    public AnimatorTransition WhenUnder(string parameter, float value) => Add(parameter, ParameterKind.Float, value, -1);

    /// <summary>Exit time: fires when so much of the state's clip has played: 1 is once through.</summary>
    public AnimatorTransition After(float cycles = 1)
    {
        exit = cycles;
        return this;
    }

    internal bool IsReady(Animator animator, string state, float cycles)
    {
        if ((from == null ? state == Target : state != from) || cycles < exit || (exit < 0 && conditions.Count == 0))
        {
            return false;
        }

        foreach (Condition condition in conditions)
        {
            if (!condition.Holds(animator))
            {
                return false;
            }
        }

        return true;
    }

    internal void ConsumeTriggers(Animator animator)
    {
        foreach (Condition condition in conditions)
        {
            if (condition.Kind == ParameterKind.Trigger)
            {
                animator.ResetTrigger(condition.Parameter);
            }
        }
    }

    private AnimatorTransition Add(string parameter, ParameterKind kind, float value, int side)
    {
        plan.Parameters.TryAdd(parameter, kind);
        conditions.Add(new Condition(parameter, kind, value, side));
        return this;
    }

    private readonly record struct Condition(string Parameter, ParameterKind Kind, float Value, int Side)
    {
        public bool Holds(Animator animator)
        {
            float now = animator.ValueOf(Parameter);
            return Kind == ParameterKind.Trigger ? now != 0
                : Side > 0 ? now > Value
                : Side < 0 ? now < Value
                : now == Value;
        }
    }
}

internal enum ParameterKind
{
    Int,
    Float,
    Bool,
    Trigger,
}
