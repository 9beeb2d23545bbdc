using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>
/// Raylib goes on without the window that a system without OpenGL 3.3 refused, and crashes the process. Its warning comes just
/// before that: the last chance to say what is wrong.
/// </summary>
internal static unsafe class OpenGlCheck
{
    /// <summary>With these begins what GLFW says of each system's OpenGL; all of it means that there is no window.</summary>
    private static readonly string[] contexts = ["GLX: ", "WGL: ", "NSGL: "];

    private static string refusal = "";

    /// <param name="toTell">The player, if there is none.</param>
    public static void Begin(string toTell)
    {
        refusal = toTell;
        Raylib.SetTraceLogCallback(&OnMessage);
    }

    public static void End() => Raylib.SetTraceLogCallback(null);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnMessage(int level, sbyte* format, sbyte* values)
    {
        string message = Logging.GetLogMessage((nint)format, (nint)values);
        Log.Warning(message);
        if (contexts.Any(message.Contains))
        {
            ErrorBox.Show(refusal);

            // No exception can pass through native code.
            Environment.Exit(1);
        }
    }
}
