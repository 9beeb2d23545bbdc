using System.Reflection;
using System.Runtime.CompilerServices;

namespace SableFen.Engine;

/// <summary>
/// JIT-compiles the game's code on a background thread while the player looks at logos and menus. Otherwise each first time of
/// anything, a first shot or a first loading, would cause a hitch.
/// </summary>
internal static class JitWarmUp
{
    private static int begun;

    /// <summary>Once in a process.</summary>
    public static void Begin()
    {
        if (Interlocked.Exchange(ref begun, 1) == 0)
        {
            new Thread(CompileAll)
            {
                IsBackground = true,
                Priority = ThreadPriority.Lowest,
                Name = "Code warming",
            }.Start();
        }
    }

    private static void CompileAll()
    {
        string family = typeof(JitWarmUp).Assembly.GetName().Name!.Split('.')[0] + ".";
        foreach (Assembly assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (!assembly.IsDynamic && assembly.GetName().Name!.StartsWith(family, StringComparison.Ordinal))
            {
                foreach (Type type in assembly.GetTypes())
                {
                    Compile(type);
                }
            }
        }
    }

    private static void Compile(Type type)
    {
        if (type.ContainsGenericParameters)
        {
            return;
        }

        const BindingFlags Own =
            BindingFlags.Static
            | BindingFlags.Instance
            | BindingFlags.Public
            | BindingFlags.NonPublic
            | BindingFlags.DeclaredOnly;
        foreach (MethodBase method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
        {
            if (!method.IsAbstract && !method.ContainsGenericParameters)
            {
                try
                {
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
                }
                catch (Exception error)
                    when (error
                            is TypeLoadException
                                or FileNotFoundException
                                or BadImageFormatException
                                or NotSupportedException
                                or ArgumentException
                    )
                {
                    // It will say so itself when somebody needs it.
                }
            }
        }
    }
}
