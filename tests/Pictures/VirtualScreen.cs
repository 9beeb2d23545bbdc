using System.Diagnostics;
using System.Runtime.InteropServices;

namespace SableFen.Pictures;

/// <summary>On a machine without a display, Xvfb is started for as long as the tests run.</summary>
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

    public static void Start()
    {
        if (!OperatingSystem.IsLinux() || HasScreen || server != null)
        {
            return;
        }

        server = Process.Start(
            new ProcessStartInfo(FindServer()!, "-displayfd 1 -screen 0 1920x1200x24 -nolisten tcp -noreset")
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
