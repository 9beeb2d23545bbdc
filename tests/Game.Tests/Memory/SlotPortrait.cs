/*
 * Takes a snapshot of what the run's slots hold, so that two of them can be compared. The
 * constructor reads the slots by reflection and walks each value depth first. Add decides whether
 * a thing becomes one line of text or is taken apart, and AddParts hands its entries, items or
 * fields back to Add one level deeper. The result is a flat map from way to text, which
 * DiffersFrom sets against another portrait's.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using SableFen.Engine;

namespace SableFen.Game.Tests.Memory;

/// <summary>
/// The plain values in all slots of the run under way, each by the way that leads to it. Of scene objects it says only whether they
/// live, and of art only what it is.
/// </summary>
internal sealed class SlotPortrait
{
    /// <summary>
    /// A thing at depth 8 gets only its type name, though plain values there are still written. Of
    /// a list longer than 400 the rest is not read, and its Count says 400.
    /// </summary>
    private const int Deepest = 7,
        MostItems = 400;

    /// <summary>
    /// GetFields leaves out the private fields of base types, so AddParts climbs through these
    /// itself; DeclaredOnly keeps it from meeting inherited fields twice.
    /// </summary>
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly object?[] slots;
    private readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<string, string> values = [];

    public SlotPortrait()
    {
        slots = (object?[])typeof(Run).GetField("slots", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(Run.Current)!;
        for (int i = 0; i < slots.Length; i++)
        {
            if (slots[i] is { } value)
            {
                // Cleared for each slot, so that an object which two slots share is written under
                // both.
                seen.Clear();
                Add($"{i} {value.GetType()}", value, 0);
            }
        }
    }

    /// <summary>
    /// Nulls get no entry, so a value that became null and a way that is gone both read as
    /// "nothing".
    /// </summary>
    public string this[string way] => values.GetValueOrDefault(way, "nothing");

    /// <summary>The ways whose values differ.</summary>
    public IEnumerable<string> DiffersFrom(SlotPortrait other) =>
        values.Keys.Union(other.values.Keys).Where(way => this[way] != other[way]);

    private static bool IsPlain(Type type) =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(decimal) || type == typeof(DateTime);

    /// <summary>
    /// Threads, connections and the like, and what other libraries keep. Also skeletons: all runs of the process share them, and another
    /// test's battle may work out a mask on one meanwhile.
    /// </summary>
    private static bool IsClosed(object thing) =>
        thing is MemberInfo or Task or Skeleton
        || thing.GetType().Namespace?.Split('.')
            is not (["SableFen", ..] or ["System"] or ["System", "Collections", ..] or [.., "CompilerServices"]);

    private static string Life(object thing) =>
        thing is SceneObject { IsDestroyed: true } or Component { IsDestroyed: true } ? "destroyed" : "alive";

    private void Add(string way, object? thing, int depth)
    {
        if (thing == null)
        {
            return;
        }

        Type type = thing.GetType();
        if (IsPlain(type))
        {
            values[way] = Convert.ToString(thing, CultureInfo.InvariantCulture)!;
        }
        else if (thing is SceneObject or Component)
        {
            values[way] = $"{type.Name} {Life(thing)}";
        }
        else if (thing is Delegate call)
        {
            // Sorted, so that the order in which handlers were added makes no difference.
            values[way] = string.Join(
                ' ',
                call.GetInvocationList()
                    .Select(one => $"{one.Target?.GetType().Name}.{one.Method.Name}")
                    .Order(StringComparer.Ordinal)
            );
        }
        else if (IsClosed(thing) || depth > Deepest || (depth > 0 && slots.Contains(thing)))
        {
            values[way] = type.Name;
        }
        else if (type.IsValueType || seen.Add(thing))
        {
            // A class instance is taken apart only where it is first met, which also ends cycles.
            // Structs are boxed anew on each read, so their references would tell nothing.
            AddParts(way, thing, depth);
        }
    }

    private void AddParts(string way, object thing, int depth)
    {
        if (thing is IDictionary map)
        {
            values[$"{way}.Count"] = $"{map.Count}";
            foreach (DictionaryEntry entry in map)
            {
                Add($"{way}[{(IsPlain(entry.Key.GetType()) ? entry.Key : entry.Key.GetType().Name)}]", entry.Value, depth + 1);
            }
        }
        else if (
            thing is ICollection or IEnumerable
            && thing.GetType().Namespace?.StartsWith("System", StringComparison.Ordinal) == true
        )
        {
            // Take comes before the array is built, so even an endless sequence stops.
            object?[] items = [.. ((IEnumerable)thing).Cast<object?>().Take(MostItems)];
            values[$"{way}.Count"] = $"{items.Length}";
            for (int i = 0; i < items.Length; i++)
            {
                Add($"{way}[{i}]", items[i], depth + 1);
            }
        }
        else
        {
            for (Type? level = thing.GetType(); level != null && level != typeof(object); level = level.BaseType)
            {
                foreach (
                    FieldInfo field in level
                        .GetFields(Own)
                        .Where(field => !field.FieldType.IsPointer && !field.FieldType.IsByRefLike)
                )
                {
                    Add($"{way}.{field.Name}", field.GetValue(thing), depth + 1);
                }
            }
        }
    }
}
