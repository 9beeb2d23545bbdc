/*
 * Asks the system's OpenGL library for the renderer's name, and tells from fragments of such a
 * name whether the CPU does the drawing.
 */
using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>Identifies the OpenGL renderer: a GPU or a software rasteriser.</summary>
internal static class GpuInfo
{
    private const uint Renderer = 0x1F01;

    private static readonly string[] softwareRenderers =
    [
        "llvmpipe",
        "softpipe",
        "SwiftShader",
        "Basic Render",
        "Software",
        "GDI Generic",
    ];

    /// <summary>
    /// A fragment in upper or lower case is enough; the empty name that Read may give matches none
    /// and counts as a GPU.
    /// </summary>
    public static bool IsSoftwareRenderer(string name) =>
        Array.Exists(softwareRenderers, one => name.Contains(one, StringComparison.OrdinalIgnoreCase));

    /// <summary>The GL_RENDERER string, empty if unavailable. A window must be open.</summary>
    public static unsafe string Read()
    {
        string library = OperatingSystem.IsWindows() ? "opengl32.dll" : "libGL.so.1";
        if (
            OperatingSystem.IsMacOS()
            || !NativeLibrary.TryLoad(library, out nint loaded)
            || !NativeLibrary.TryGetExport(loaded, "glGetString", out nint ask)
        )
        {
            return "";
        }

        // Without a current context glGetString gives a null pointer, which ends up as the empty
        // string here.
        return Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)ask)(Renderer)) ?? "";
    }
}
