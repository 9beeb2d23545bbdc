namespace SableFen.Engine;

/// <summary>
/// The states of an <see cref="Animator"/> and the ways between them. One plan serves all figures of a kind.
/// Parameters exist by being named in a condition.
/// </summary>
public sealed class AnimatorPlan
{
    private readonly List<AnimatorLayerPlan> layers = [new("Base", null, 1)];

    public IReadOnlyList<AnimatorLayerPlan> Layers => layers;

    internal Dictionary<string, ParameterKind> Parameters { get; } = [];

    /// <summary>A state of the lowest layer. The first one named is where figures begin.</summary>
    public AnimatorStatePlan State(string name, Clip clip, WrapMode wrap = WrapMode.Default) => layers[0].State(name, clip, wrap);

    /// <summary>A way from a state of the lowest layer.</summary>
    public AnimatorWay From(string state) => layers[0].From(state);

    /// <summary>A way from every state but its goal.</summary>
    public AnimatorWay FromAny() => layers[0].FromAny();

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
    private readonly List<AnimatorWay> ways = [];

    public string Name => name;

    public BoneMask? Mask => mask;

    public float Weight => weight;

    internal AnimatorPlan Plan { get; set; } = null!;

    internal IReadOnlyList<AnimatorStatePlan> States => states;

    internal IReadOnlyList<AnimatorWay> Ways => ways;

    public AnimatorStatePlan State(string stateName, Clip clip, WrapMode wrap = WrapMode.Default)
    {
        var state = new AnimatorStatePlan(stateName, clip, wrap != WrapMode.Default ? wrap : clip.Wrap);
        states.Add(state);
        return state;
    }

    public AnimatorWay From(string state) => Add(new AnimatorWay(Plan, state));

    public AnimatorWay FromAny() => Add(new AnimatorWay(Plan, null));

    internal AnimatorStatePlan? Find(string stateName) => states.Find(state => state.Name == stateName);

    private AnimatorWay Add(AnimatorWay way)
    {
        ways.Add(way);
        return way;
    }
}

/// <param name="Wrap">Anything but a loop holds its last pose until a way leads on.</param>
public sealed record AnimatorStatePlan(string Name, Clip Clip, WrapMode Wrap)
{
    public float Speed { get; set; } = 1;

    /// <summary>A float parameter that the speed is multiplied by.</summary>
    public string? Pace { get; set; }
}

/// <summary>A way to another state. All its conditions must hold. The first open way in the order of the plan is taken.</summary>
public sealed class AnimatorWay(AnimatorPlan plan, string? from)
{
    private readonly List<Condition> conditions = [];
    private float exit = -1;

    internal string? Source => from;

    internal string Goal { get; private set; } = "";

    internal float Fade { get; private set; }

    public AnimatorWay To(string state, float fade = 0.15f)
    {
        (Goal, Fade) = (state, fade);
        return this;
    }

    /// <summary>Opens with a trigger, and uses it up.</summary>
    public AnimatorWay When(string trigger) => Add(trigger, ParameterKind.Trigger, 0, 0);

    public AnimatorWay When(string parameter, int value) => Add(parameter, ParameterKind.Whole, value, 0);

    public AnimatorWay When(string parameter, bool value) => Add(parameter, ParameterKind.Switch, value ? 1 : 0, 0);

    public AnimatorWay WhenOver(string parameter, float value) => Add(parameter, ParameterKind.Number, value, 1);

    public AnimatorWay WhenUnder(string parameter, float value) => Add(parameter, ParameterKind.Number, value, -1);

    /// <summary>Opens when so much of the state's clip has played: 1 is once through.</summary>
    public AnimatorWay After(float rounds = 1)
    {
        exit = rounds;
        return this;
    }

    internal bool IsOpen(Animator animator, string state, float rounds)
    {
        if ((from == null ? state == Goal : state != from) || rounds < exit || (exit < 0 && conditions.Count == 0))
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

    internal void UseTriggers(Animator animator)
    {
        foreach (Condition condition in conditions)
        {
            if (condition.Kind == ParameterKind.Trigger)
            {
                animator.ResetTrigger(condition.Parameter);
            }
        }
    }

    private AnimatorWay Add(string parameter, ParameterKind kind, float value, int side)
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
    Whole,
    Number,
    Switch,
    Trigger,
}
