using System.Collections.Concurrent;
using SkiaSharp;

namespace SableFen.Engine;

/// <summary>
/// Finds a font of the player's system that has a character. The system's own search is asked first;
/// the drawing library has none on Linux, so there the font folders are read.
/// </summary>
internal static class SystemFonts
{
    private const int MaxFacesInFile = 12;

    private static readonly string[] linuxFolders =
    [
        "/usr/share/fonts",
        "/usr/local/share/fonts",
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "fonts"),
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".fonts"),
    ];

    /// <summary>Plain ones that suit Inter. Any other serves where none of these has the character.</summary>
    private static readonly string[] goodNames =
    [
        "NotoSans",
        "Loma",
        "Sarabun",
        "Nanum",
        "WenQuanYi",
        "wqy",
        "DroidSans",
        "DejaVuSans",
    ];

    /// <summary>With options .NET leaves out the folders that this user may not look into.</summary>
    private static readonly EnumerationOptions readable = new() { RecurseSubdirectories = true };

    private static readonly Lazy<List<string>> files = new(ListFiles);

    /// <summary>What has been opened. Opening a file takes far longer than looking for a character in it.</summary>
    private static readonly ConcurrentDictionary<string, SKTypeface[]> faces = new();

    public static SKTypeface? Find(int character, bool bold, string language)
    {
        SKTypeface? match = SKFontManager.Default.MatchCharacter(
            null,
            bold ? SKFontStyle.Bold : SKFontStyle.Normal,
            [language],
            character
        );
        if (match != null && Fonts.Has(match, character))
        {
            return match;
        }

        SKTypeface? second = null;
        foreach (
            string file in files
                .Value.OrderByDescending(IsGood)
                .ThenByDescending(file => Path.GetFileName(file).Contains("Bold", StringComparison.Ordinal) == bold)
        )
        {
            foreach (SKTypeface face in faces.GetOrAdd(file, Open))
            {
                if (!Fonts.Has(face, character))
                {
                    break;
                }

                if (Suits(face.FamilyName, language))
                {
                    return face;
                }

                second ??= face;
            }
        }

        return second;
    }

    private static bool IsGood(string file) =>
        Array.Exists(goodNames, name => Path.GetFileName(file).StartsWith(name, StringComparison.Ordinal));

    private static SKTypeface[] Open(string file) =>
        [
            .. Enumerable
                .Range(0, file.EndsWith(".ttc", StringComparison.OrdinalIgnoreCase) ? MaxFacesInFile : 1)
                .Select(index => SKTypeface.FromFile(file, index))
                .TakeWhile(face => face != null),
        ];

    /// <summary>One file often holds the Japanese, Korean and both Chinese shapes; their names end in the country.</summary>
    private static bool Suits(string family, string language)
    {
        string? country = language switch
        {
            "ko" => "KR",
            "zh-Hans" => "SC",
            "zh-Hant" => "TC",
            _ => "JP",
        };
        return !family.Contains("CJK", StringComparison.Ordinal) || family.EndsWith(country, StringComparison.Ordinal);
    }

    private static List<string> ListFiles() =>
        [
            .. linuxFolders
                .Where(Directory.Exists)
                .SelectMany(folder => Directory.EnumerateFiles(folder, "*.?t?", readable))
                .Where(file =>
                    !file.Contains("Mono", StringComparison.Ordinal) && !file.Contains("Oblique", StringComparison.Ordinal)
                )
                .Order(StringComparer.Ordinal),
        ];
}
