using System.Diagnostics;
using System.Runtime.InteropServices;

namespace SableFen.Pictures;

/// <summary>Where there is no display, or one that others use, Xvfb is started for as long as the tests run.</summary>
internal static partial class VirtualScreen
{
    private static Process? server;

    public static string? SkipReason =>
        !OperatingSystem.IsLinux() || HasScreen || FindServer() != null
            ? null
            : "There is no display, and Xvfb is not installed.";

    private static bool HasScreen => Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 };

    /// <summary>The screen that programs started from here should open their windows on.</summary>
    public static string Name { get; private set; } = Environment.GetEnvironmentVariable("DISPLAY") ?? "";

    /// <param name="isOwn">Also beside a display: who moves the pointer there would meet other windows.</param>
    public static void Start(bool isOwn = true)
    {
        if (!OperatingSystem.IsLinux() || (HasScreen && !isOwn) || server != null || FindServer() is not { } program)
        {
            return;
        }

        server = Process.Start(
            new ProcessStartInfo(program, "-displayfd 1 -screen 0 1920x1200x24 -nolisten tcp -noreset")
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            }
        )!;
        server.BeginErrorReadLine();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => server.Kill();
        Name = ":" + server.StandardOutput.ReadLine();

        // The window library reads the system's own environment, which .NET does not change.
        _ = SetVariable("DISPLAY", Name, 1);
    }

    private static string? FindServer() =>
        (Environment.GetEnvironmentVariable("PATH") ?? "")
            .Split(':')
            .Select(folder => Path.Combine(folder, "Xvfb"))
            .FirstOrDefault(File.Exists);

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int replace);
}
