using System.ComponentModel;
using System.Diagnostics;
using SableFen.Engine;

namespace SableFen.Game.Services;

/// <summary>Hands web and mail addresses to the desktop. Any other kind could start a local file, and is refused.</summary>
public sealed class DesktopApps : IApps
{
    public void Open(string address, Action failed)
    {
        Run run = Run.Current;
        if (
            run.Settings.Headless
            || !Uri.TryCreate(address, UriKind.Absolute, out Uri? link)
            || link.Scheme is not ("http" or "https" or "mailto")
        )
        {
            run.Post(failed);
            return;
        }

        _ = Task.Run(async () =>
        {
            if (!await Launch(link))
            {
                run.Post(failed);
            }
        });
    }

    /// <summary>Phone packages do not exist here.</summary>
    public bool IsInstalled(string package) => false;

    private static async Task<bool> Launch(Uri link)
    {
        try
        {
            using Process? opener = Process.Start(new ProcessStartInfo(link.AbsoluteUri) { UseShellExecute = true });
            if (opener == null)
            {
                return true; // A program that was running already took it.
            }

            await opener.WaitForExitAsync();
            return opener.ExitCode == 0;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }
}
