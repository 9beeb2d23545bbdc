/*
 * Finds a component's method by name through reflection, calls it with at most one argument and
 * logs what goes wrong. Call takes the method from a cache that Find fills once per type and name,
 * and lets an ICallArgument shape itself to the parameter before the call.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace SableFen.Engine;

/// <summary>An argument that suits itself to the method it is passed to.</summary>
internal interface ICallArgument
{
    object? For(Type parameter);
}

/// <summary>Calls methods by name, as clip events, tween endings and buttons do.</summary>
internal static class Messages
{
    private const BindingFlags AnyInstance =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy;

    /// <summary>
    /// Null is stored too, so a name that a type lacks is not searched for again.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type, string), MethodInfo?> methods = new();

    /// <summary>True when the component has such a method. A method without parameters ignores the argument.</summary>
    public static bool Call(Component receiver, string name, object? argument, bool hasArgument)
    {
        MethodInfo? method = methods.GetOrAdd((receiver.GetType(), name), Find);
        if (method == null)
        {
            return false;
        }

        try
        {
            ParameterInfo[] parameters = method.GetParameters();
            if (parameters.Length == 1 && argument is ICallArgument suiting)
            {
                argument = suiting.For(parameters[0].ParameterType);
            }

            // Without an argument a single parameter gets null, which reflection turns into the
            // default value for a value type.
            method.Invoke(receiver, parameters.Length == 0 ? null : [hasArgument ? argument : null]);
        }
        catch (TargetInvocationException error)
        {
            Log.Error($"{receiver}, call of {name}: {error.InnerException}");
        }
        catch (ArgumentException error)
        {
            Log.Error($"{receiver}, call of {name}: {error.Message}");
        }

        // Tells that the method was found, even when it threw or the argument did not fit.
        return true;
    }

    private static MethodInfo? Find((Type Type, string Name) key)
    {
        // Going up level by level also finds private methods of base classes, and lets the most
        // derived match win. It stops before Component, whose own methods can't be called this
        // way.
        for (Type? type = key.Type; type != null && type != typeof(Component); type = type.BaseType)
        {
            MethodInfo? method = Array.Find(type.GetMethods(AnyInstance | BindingFlags.DeclaredOnly), candidate =>
                candidate.Name == key.Name && candidate.GetParameters().Length <= 1
            );
            if (method != null)
            {
                return method;
            }
        }

        return null;
    }
}
