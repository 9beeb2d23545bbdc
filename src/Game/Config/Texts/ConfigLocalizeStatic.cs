using SableFen.Engine;

namespace SableFen.Game.Config;

/// <summary>The fixed texts of screens, written there in English.</summary>
public sealed class ConfigLocalizeStatic() : TextTable("ConfigLocalizeStatic")
{
    private readonly HashSet<string> reported = [];

    /// <summary>The row of an English text, from whichever text table has it.</summary>
    public ResourceStringConfig? FindInAllTables(string english) =>
        GetConfigByTextE(english)
        ?? ConfigManager.instance.configResourceString.GetConfigByTextE(english)
        ?? ConfigManager.instance.configResourceString_CDN.GetConfigByTextE(english);

    /// <summary>
    /// Every fixed text comes through here. One that no table has stays English and is logged as an error, once and in every
    /// language, so that a test in English finds it too.
    /// </summary>
    public string GetCurLocalizeText(string curE, bool isForceLang = false, Country_Use_Lang langForce = Country_Use_Lang.None)
    {
        GameFacts game = ConfigManager.instance.game;
        if (string.IsNullOrEmpty(curE) || (!game.HasLeftStartMenu && !isForceLang))
        {
            return curE;
        }

        if (FindInAllTables(curE) is not { } text)
        {
            // A table that could not be read has been reported as a whole.
            if (isLoaded && ConfigManager.instance.configResourceString.isLoaded && reported.Add(curE))
            {
                Log.Error($"The text \"{curE}\" is not translated: it needs a row in {name}.");
            }

            return curE;
        }

        var language = isForceLang && langForce != Country_Use_Lang.None ? langForce : game.language;
        return language is Country_Use_Lang.None or Country_Use_Lang.US ? curE : text.In(language);
    }
}
