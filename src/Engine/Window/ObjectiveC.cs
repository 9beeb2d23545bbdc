using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>
/// Calls to macOS' own classes. A method is called through its implementation: a function whose first parameters are the
/// object and the selector, and which may return a structure like any other.
/// </summary>
internal static partial class ObjectiveC
{
    private const string Runtime = "/usr/lib/libobjc.A.dylib";

    [LibraryImport(Runtime, EntryPoint = "sel_registerName", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint Selector(string name);

    /// <summary>A class is an object too: <see cref="Get"/> calls its own methods.</summary>
    [LibraryImport(Runtime, EntryPoint = "objc_getClass", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint Class(string name);

    [LibraryImport(Runtime, EntryPoint = "object_getClass")]
    public static partial nint ClassOf(nint target);

    [LibraryImport(Runtime, EntryPoint = "class_getMethodImplementation")]
    public static partial nint Implementation(nint type, nint selector);

    [LibraryImport(Runtime, EntryPoint = "class_getInstanceMethod")]
    public static partial nint Method(nint type, nint selector);

    /// <summary>Returns the implementation that it had.</summary>
    [LibraryImport(Runtime, EntryPoint = "method_setImplementation")]
    public static partial nint Replace(nint method, nint implementation);

    /// <summary>A method without parameters that returns an object or a whole number; 0 for no object.</summary>
    public static unsafe nint Get(nint target, string name)
    {
        nint selector = Selector(name);
        return target == 0
            ? 0
            : ((delegate* unmanaged<nint, nint, nint>)Implementation(ClassOf(target), selector))(target, selector);
    }
}
