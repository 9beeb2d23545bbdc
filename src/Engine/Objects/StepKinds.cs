/*
 * Finds out by reflection, once per component type, which of the three steps a type overrides, and
 * caches the answer as flags: overriding Step and LateStep gives 1 | 4 = 5.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace SableFen.Engine;

/// <summary>Which steps a kind of component overrides: only those are ever called.</summary>
[Flags]
internal enum StepKinds
{
    None = 0,
    Frame = 1,
    Fixed = 2,
    Late = 4,
}

internal static class StepKindsOf
{
    private static readonly ConcurrentDictionary<Type, StepKinds> known = new();

    public static StepKinds Type(Type type) =>
        known.GetOrAdd(type, static type =>
            (Overrides(type, nameof(Component.Step)) ? StepKinds.Frame : 0)
            | (Overrides(type, nameof(Component.FixedStep)) ? StepKinds.Fixed : 0)
            | (Overrides(type, nameof(Component.LateStep)) ? StepKinds.Late : 0)
        );

    /// <summary>
    /// An override inherited from a class in between counts too, since the method found is then
    /// declared there and not on Component.
    /// </summary>
    private static bool Overrides(Type type, string step) =>
        type.GetMethod(
            step,
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic,
            System.Type.EmptyTypes
        )?.DeclaringType != typeof(Component);
}
