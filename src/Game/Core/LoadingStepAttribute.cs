using System.Reflection;
using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>
/// Makes a static method a step of a loading: [LoadingStep(typeof(FirstLoading), 20, "ZombieModelData Init")].
/// Each feature marks its own steps, beside the code that they prepare. A step of a kind of loading also serves the kinds
/// derived from it. The method takes nothing or the <see cref="Loading"/>; it returns nothing, or a routine
/// (IEnumerator&lt;Wait&gt;) that the loading waits for.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class LoadingStepAttribute(Type kind, int step, string? caption = null) : Attribute
{
    public Type Kind { get; } = kind;

    /// <summary>1 to 99, one a frame.</summary>
    public int Step { get; } = step;

    public string? Caption { get; } = caption;

    /// <summary>Among the steps of one number the lower comes first.</summary>
    public int Order { get; init; }

    /// <summary>How much of the progress bar it takes. An ordinary step takes 1.</summary>
    public float Weight { get; init; } = 1f;
}

/// <summary>All steps that the game's features have marked, ready to be called.</summary>
internal static class LoadingSteps
{
    private static readonly Lazy<List<LoadingStep>> all = new(Collect);

    /// <summary>The steps of one kind of loading by number: those of its base kinds first.</summary>
    public static ILookup<int, LoadingStep> Of(Type kind) =>
        all
            .Value.Where(step => step.Mark.Kind.IsAssignableFrom(kind))
            .OrderBy(step => step.Depth)
            .ThenBy(step => step.Mark.Order)
            .ToLookup(step => step.Mark.Step);

    private static List<LoadingStep> Collect()
    {
        var found = new List<LoadingStep>();
        const BindingFlags Declared =
            BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (Type type in typeof(Loading).Assembly.GetTypes())
        {
            foreach (MethodInfo method in type.GetMethods(Declared))
            {
                foreach (LoadingStepAttribute mark in method.GetCustomAttributes<LoadingStepAttribute>())
                {
                    found.Add(new LoadingStep(mark, method));
                }
            }
        }

        return found;
    }
}

internal sealed class LoadingStep(LoadingStepAttribute mark, MethodInfo method)
{
    private readonly Func<Loading, IEnumerator<Wait>?> work = Bind(method);

    public LoadingStepAttribute Mark { get; } = mark;

    /// <summary>How far its kind of loading is derived.</summary>
    public int Depth { get; } = CountBases(mark.Kind);

    /// <summary>Runs the step, or begins it: then the routine is returned.</summary>
    public IEnumerator<Wait>? Begin(Loading loading) => work(loading);

    private static Func<Loading, IEnumerator<Wait>?> Bind(MethodInfo method)
    {
        bool asks = method.GetParameters().Length == 1,
            lasts = method.ReturnType != typeof(void);
        if (lasts)
        {
            return asks
                ? method.CreateDelegate<Func<Loading, IEnumerator<Wait>?>>()
                : Plain(method.CreateDelegate<Func<IEnumerator<Wait>?>>());
        }

        Action<Loading> act = asks ? method.CreateDelegate<Action<Loading>>() : Plain(method.CreateDelegate<Action>());
        return loading =>
        {
            act(loading);
            return null;
        };
    }

    private static Func<Loading, IEnumerator<Wait>?> Plain(Func<IEnumerator<Wait>?> begin) => _ => begin();

    private static Action<Loading> Plain(Action act) => _ => act();

    private static int CountBases(Type? type)
    {
        int count = 0;
        for (; type != null; type = type.BaseType)
        {
            count++;
        }

        return count;
    }
}
