using System.ComponentModel;
using System.Diagnostics;

namespace SableFen.Engine;

/// <summary>Says why the game cannot start, to players who see no console.</summary>
public static class ErrorBox
{
    /// <summary>What desktops on Linux bring for this, in the order of how well it looks; the text comes last.</summary>
    private static readonly string[][] commands =
    [
        ["zenity", "--error", "--no-markup", "--title=Sable Fen", "--text"],
        ["kdialog", "--title", "Sable Fen", "--error"],
        ["env", "LC_ALL=C.UTF-8", "xmessage", "-center", "-xrm", "*international: true"], // Else it takes any text for Latin-1.
    ];

    /// <summary>Waits until it has been read.</summary>
    public static void Show(string text)
    {
        Log.Error(text);
        if (OperatingSystem.IsWindows())
        {
            WindowsDesktop.ShowError(text);
        }
        else if (OperatingSystem.IsMacOS())
        {
            Run(
                ["osascript", "-e", "on run argv", "-e", "display alert \"Sable Fen\" message (item 1 of argv)", "-e", "end run"],
                text
            );
        }
        else
        {
            _ = Array.Exists(commands, command => Run(command, text));
        }
    }

    /// <summary>False where there is no such program.</summary>
    private static bool Run(string[] command, string text)
    {
        try
        {
            using var box = Process.Start(
                new ProcessStartInfo(command[0], [.. command[1..], text]) { RedirectStandardError = true }
            );
            box?.WaitForExit();
            return true;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }
}
