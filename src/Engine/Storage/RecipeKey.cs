using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;

namespace SableFen.Engine;

/// <summary>
/// The cache key of a recipe: a hash of all code that its delegate can reach (see <see cref="CodeGraph"/>) and of the values
/// it has captured. Nobody lists sources, so none can be forgotten. Of captured objects only read-only fields count: a recipe
/// must not depend on state that changes. A released build is one state of the code, whose name takes the place of the hash.
/// </summary>
public sealed class RecipeKey
{
    private const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly StringBuilder values = new();
    private readonly HashSet<MemberInfo> roots = [];
    private readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);

    private RecipeKey() { }

    /// <summary>Sixteen hex digits.</summary>
    /// <param name="build">None while the code may change from one start to the next.</param>
    public static string Of(Delegate recipe, string? build = null)
    {
        var key = new RecipeKey();
        key.Add(recipe);
        key.values.Append(build ?? $"{CodeGraph.HashFrom(key.roots)}");
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(key.values.ToString())), 0, 8);
    }

    /// <summary>False for an object of the framework, whose content cannot be followed.</summary>
    private bool Add(object? value)
    {
        values.Append('|');
        if (value is null or IConvertible or nint or nuint)
        {
            values.Append(Convert.ToString(value, CultureInfo.InvariantCulture));
            return true;
        }

        Type type = value.GetType();
        if (!type.IsValueType && !seen.Add(value))
        {
            return true;
        }

        if (value is Delegate code)
        {
            foreach (Delegate one in code.GetInvocationList())
            {
                roots.Add(one.Method);
                values.Append(one.Method.Name);
                Add(one.Target);
            }
        }
        else if (value is Array items)
        {
            AddAll(items);
        }
        else if (type.IsValueType || CodeGraph.IsOwn(type))
        {
            AddFields(value, type);
        }
        else
        {
            return false;
        }

        return true;
    }

    private void AddAll(IEnumerable items)
    {
        foreach (object? item in items)
        {
            Add(item);
        }
    }

    private void AddFields(object value, Type type)
    {
        bool isClosure = type.IsDefined(typeof(CompilerGeneratedAttribute)) && type.IsNested;
        roots.Add(type);
        for (Type? level = type; level != null; level = level.BaseType)
        {
            // Whatever cannot be followed was filled by a constructor, or by the code around the closure.
            roots.UnionWith(level.GetConstructors(OwnFields));
            foreach (FieldInfo field in level.GetFields(OwnFields).OrderBy(field => field.MetadataToken))
            {
                // The compiler keeps a closure's own delegates in fields that it fills on first use.
                bool counts =
                    field.IsInitOnly
                    || IsParameter(field)
                    || type.IsValueType
                    || (isClosure && !field.Name.StartsWith("<>9", StringComparison.Ordinal));
                if (!counts)
                {
                    continue;
                }

                object? held = field.GetValue(value);
                if (Add(held))
                {
                    continue;
                }

                if (IsFixed(field) && held is IEnumerable items)
                {
                    AddAll(items);
                }

                if (isClosure)
                {
                    roots.UnionWith(CodeGraph.MethodsOf(type.DeclaringType!));
                }
            }
        }
    }

    /// <summary>Of a primary constructor. The compiler cannot mark its field as read-only.</summary>
    private static bool IsParameter(FieldInfo field) => field.Name.EndsWith(">P", StringComparison.Ordinal);

    /// <summary>A collection of the framework that nobody fills later: it is declared so, or the compiler made it of a collection expression.</summary>
    private static bool IsFixed(FieldInfo field) =>
        field.FieldType.Name.StartsWith("IReadOnly", StringComparison.Ordinal)
        || field.DeclaringType!.Name.StartsWith("<>z__ReadOnly", StringComparison.Ordinal);
}
