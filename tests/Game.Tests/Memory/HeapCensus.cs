using System.Reflection;
using SableFen.Engine;

namespace SableFen.Game.Tests.Memory;

/// <summary>
/// All that the run under way keeps alive, found by following every reference from it. Two of these tell what has grown in
/// between, and who holds on to it.
/// </summary>
internal sealed class HeapCensus
{
    private const int LongestPath = 6;

    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, FieldInfo[]> fieldsOf = [];

    private readonly Queue<object> open = new();

    /// <summary>Each object with the one that led to it, and by which field.</summary>
    private readonly Dictionary<object, (object? Holder, FieldInfo? Field)> found = new(ReferenceEqualityComparer.Instance);

    public HeapCensus()
    {
        Add(Run.Current, null, null);
        while (open.TryDequeue(out object? holder))
        {
            if (holder is Array items)
            {
                foreach (object? item in items)
                {
                    Add(item, holder, null);
                }
            }
            else
            {
                foreach (FieldInfo field in FieldsOf(holder.GetType()))
                {
                    Add(field.GetValue(holder), holder, field);
                }
            }
        }

        Objects = found.Keys.Count(IsOfScene);
        Routines = found.Keys.Count(thing => thing is Routine);
    }

    /// <summary>Scene objects and components, destroyed ones included.</summary>
    public int Objects { get; }

    public int Routines { get; }

    /// <summary>How many destroyed objects hang on each reference from something that lives.</summary>
    public Dictionary<string, int> Remains() => found.Keys.Where(IsDestroyed).Select(HeldBy).CountBy(path => path).ToDictionary();

    private static bool IsOfScene(object thing) => thing is SceneObject or Component;

    private static bool IsDestroyed(object thing) =>
        thing is SceneObject { IsDestroyed: true } or Component { IsDestroyed: true };

    private static bool MayRefer(Type type) =>
        !type.IsPrimitive
        && !type.IsEnum
        && !type.IsPointer
        && type != typeof(string)
        && !typeof(MemberInfo).IsAssignableFrom(type);

    private static FieldInfo[] FieldsOf(Type type)
    {
        if (!fieldsOf.TryGetValue(type, out FieldInfo[]? fields))
        {
            List<FieldInfo> all = [];
            for (Type? level = type; level != null; level = level.BaseType)
            {
                all.AddRange(level.GetFields(Own).Where(field => MayRefer(field.FieldType)));
            }

            fieldsOf[type] = fields = [.. all];
        }

        return fields;
    }

    private void Add(object? thing, object? holder, FieldInfo? field)
    {
        if (
            thing != null
            && MayRefer(thing.GetType())
            && (thing is not Array || MayRefer(thing.GetType().GetElementType()!))
            && found.TryAdd(thing, (holder, field))
        )
        {
            open.Enqueue(thing);
        }
    }

    /// <summary>The way back from the destroyed object that is nearest to the run.</summary>
    private string HeldBy(object remains)
    {
        object nearest = remains;
        for (object? at = remains; at != null; at = found[at].Holder)
        {
            nearest = IsDestroyed(at) ? at : nearest;
        }

        List<string> path = [nearest.GetType().Name];
        for (object? at = nearest; at != null && path.Count < LongestPath; at = found[at].Holder)
        {
            if (found[at].Field is { } field)
            {
                path.Add($"{field.DeclaringType!.Name}.{field.Name}");
            }
        }

        return string.Join(" < ", path);
    }
}
