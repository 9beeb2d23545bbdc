using System.Globalization;
using System.Text.RegularExpressions;
using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Core;

/// <summary>Texts in the player's language.</summary>
public static partial class VUtil
{
    /// <summary>The text with this number. An unknown one is a logged error and shows as "E:" and its number.</summary>
    public static string GetString(int idString, bool forceFromCDNOnly = false) =>
        WithKeys(Find(idString, forceFromCDNOnly)?.In(Tables.game.language) ?? Unknown(idString));

    /// <summary>The English text, for logs.</summary>
    public static string GetLogString(int idString) => Find(idString, false)?.English ?? Unknown(idString);

    /// <summary>The text with its {0}, {1} ... filled in.</summary>
    public static string ParseString(int strId, object[] myParams, bool forceFromCDNOnly = false) =>
        string.Format(CultureInfo.InvariantCulture, GetString(strId, forceFromCDNOnly), myParams);

    /// <summary>A fixed English text, left as it is until the player has left the start menu unless forced. Screens call Say.</summary>
    public static string GetString(string str, bool forceLang = false) =>
        WithKeys(Tables.configLocalizeStatic.GetCurLocalizeText(str, forceLang));

    public static string GetBattlePassEventName() => GetString(100006);

    public static string getMissionDifficulty(int id) =>
        id switch
        {
            1 => "Easy",
            2 => "Medium",
            _ => "Hard",
        };

    /// <summary>Texts call a key by its letter on an American keyboard, as {R}. The player reads what stands on his.</summary>
    private static string WithKeys(string text) =>
        text.Contains('{') ? KeyName().Replace(text, key => $"{Keyboard.LetterOn((Key)key.Value[1])}") : text;

    [GeneratedRegex("{[A-Z]}")]
    private static partial Regex KeyName();

    private static ConfigManager Tables => ConfigManager.instance;

    private static ResourceStringConfig? Find(int id, bool forceFromCDNOnly) =>
        (forceFromCDNOnly ? null : Tables.configResourceString.GetConfigByID(id))
        ?? Tables.configResourceString_CDN.GetConfigByID(id);

    private static string Unknown(int id)
    {
        Tables.configResourceString.ReportMissing(id);
        return string.Create(CultureInfo.InvariantCulture, $"E:{id}");
    }
}
