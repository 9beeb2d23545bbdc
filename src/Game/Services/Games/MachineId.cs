/*
 * Asks the operating system for a machine id: the registry on Windows, gethostuuid on macOS, a
 * text file elsewhere. Read falls back to the MAC address both when the answer is empty and when a
 * listed exception is thrown; other exceptions reach the caller.
 */
using System.Runtime.InteropServices;
using Microsoft.Win32;
using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>The system's own id of this machine: many are named alike. It outlasts whatever happens to the game's files.</summary>
internal static partial class MachineId
{
    private const string WindowsKey = @"HKEY_LOCAL_MACHINE\SOFTWARE\Microsoft\Cryptography";
    private const string LinuxFile = "/etc/machine-id";

    public static string Read()
    {
        try
        {
            // A registry value that is missing or not a string becomes "", which leads to the
            // fallback below.
            string id =
                OperatingSystem.IsWindows() ? Registry.GetValue(WindowsKey, "MachineGuid", null) as string ?? ""
                : OperatingSystem.IsMacOS() ? HostId()
                : File.ReadAllText(LinuxFile).Trim();
            return id != "" ? id : VUtil.UDID.GetMacAddress();
        }
        catch (Exception refusal)
            when (refusal
                    is IOException
                        or UnauthorizedAccessException
                        or System.Security.SecurityException
                        or DllNotFoundException
                        or EntryPointNotFoundException
            )
        {
            return VUtil.UDID.GetMacAddress();
        }
    }

    private static string HostId()
    {
        byte[] id = new byte[16];
        var patience = new TimeSpec { Seconds = 1 };
        // A non-zero result gives "", so Read falls back; otherwise the 16 bytes become 32 hex
        // digits.
        return gethostuuid(id, in patience) == 0 ? Convert.ToHexString(id) : "";
    }

    [LibraryImport("libc")]
    private static partial int gethostuuid(byte[] id, in TimeSpec patience);

    /// <summary>
    /// Passed to native code, so the order and size of the fields must match C's timespec.
    /// </summary>
    private struct TimeSpec
    {
        public nint Seconds,
            Nanoseconds;
    }
}
