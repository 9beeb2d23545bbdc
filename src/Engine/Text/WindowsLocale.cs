using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>Windows sets no variables such as LANG. It keeps the display language and the region as settings of their own.</summary>
internal static unsafe partial class WindowsLocale
{
    private const uint ByName = 8;
    private const int Nation = 16;
    private const int TwoLetters = 4;

    public static SystemLocale Read() => new(DisplayLanguage(), Region());

    /// <summary>The first of the list, whose entries end with a zero each.</summary>
    private static string? DisplayLanguage()
    {
        char* names = stackalloc char[512];
        uint length = 512;
        return PreferredLanguages(ByName, out uint count, names, ref length) != 0 && count > 0 ? new string(names) : null;
    }

    private static string? Region()
    {
        char* code = stackalloc char[8];
        return PlaceInfo(Place(Nation), TwoLetters, code, 8, 0) > 0 ? new string(code) : null;
    }

    [LibraryImport("kernel32.dll", EntryPoint = "GetUserPreferredUILanguages")]
    private static partial int PreferredLanguages(uint flags, out uint count, char* names, ref uint length);

    [LibraryImport("kernel32.dll", EntryPoint = "GetUserGeoID")]
    private static partial int Place(int kind);

    [LibraryImport("kernel32.dll", EntryPoint = "GetGeoInfoW")]
    private static partial int PlaceInfo(int place, int what, char* text, int length, ushort language);
}
