using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>Who draws for the window: a graphics card, or the processor in its place.</summary>
internal static class CardName
{
    private const uint Renderer = 0x1F01;

    private static readonly string[] imitations = ["llvmpipe", "softpipe", "SwiftShader", "Basic Render", "Software", "GDI Generic"];

    public static bool IsImitation(string name) => Array.Exists(imitations, one => name.Contains(one, StringComparison.OrdinalIgnoreCase));

    /// <summary>Empty when nobody says. A window must be open.</summary>
    public static unsafe string Read()
    {
        string library = OperatingSystem.IsWindows() ? "opengl32.dll" : "libGL.so.1";
        if (OperatingSystem.IsMacOS() || !NativeLibrary.TryLoad(library, out nint loaded) || !NativeLibrary.TryGetExport(loaded, "glGetString", out nint ask))
        {
            return "";
        }

        return Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)ask)(Renderer)) ?? "";
    }
}
