using System.Text.RegularExpressions;
using SableFen.Balance;

namespace SableFen.Game.Tests.Config;

/// <summary>Texts written in the code are English; the table knows them in every language.</summary>
public sealed partial class FixedTextsAreTranslated : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        Directory
            .EnumerateFiles(Path.Combine(RepoPaths.Root, "src", "Game"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file =>
                FixedText()
                    .Matches(File.ReadAllText(file))
                    .Select(text => (File: Path.GetFileName(file), Text: text.Groups[1].Value))
            )
            .Where(spoken =>
                (
                    Tables.configLocalizeStatic.GetConfigByTextE(spoken.Text)
                    ?? Tables.configResourceString.GetConfigByTextE(spoken.Text)
                ) == null
            )
            .Select(spoken => $"{spoken.File}: nobody has translated \"{spoken.Text}\"");

    [GeneratedRegex("Say\\(\"([^\"]+)\"\\)")]
    private static partial Regex FixedText();
}
