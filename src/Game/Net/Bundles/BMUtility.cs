/*
 * Expands $(Name) macros in bundle paths, which is how BMUrls turns its outputs into folders, and
 * packs two ints into a long and back.
 */
using System.Text.RegularExpressions;
using SableFen.Engine;

namespace SableFen.Game.Net;

/// <summary>Macros in bundle paths, such as "$(PersistentDataPath)/$(Platform)".</summary>
public static partial class BMUtility
{
    public static string InterpretPath(string origPath, BuildPlatform platform) =>
        Macro().Replace(origPath, macro => EnvVarToString(macro.Groups[1].Value, platform));

    public static string EnvVarToString(string varString, BuildPlatform platform)
    {
        switch (varString)
        {
            case "DataPath":
                return Path.TrimEndingDirectorySeparator(AppContext.BaseDirectory);
            case "PersistentDataPath":
                return Run.Current.Settings.DataFolder ?? "";
            case "StreamingAssetsPath":
                return Run.Current.Settings.ContentFolder;
            case "Platform":
                return platform.ToString();
            // An unknown macro is logged and becomes empty, so "$(Foo)/a" turns into "/a".
            default:
                Log.Error("Cannot solve enviroment var " + varString);
                return "";
        }
    }

    /// <summary>The low word, then the high word.</summary>
    public static int[] long2doubleInt(long value) => [(int)value, (int)(value >> 32)];

    /// <summary>
    /// The uint cast stops a negative low word from filling the high one with ones: low -1 with
    /// high 0 gives 4294967295, not -1.
    /// </summary>
    public static long doubleInt2long(int low, int high) => ((long)high << 32) | (uint)low;

    [GeneratedRegex(@"\$\((\w+)\)")]
    private static partial Regex Macro();
}
