namespace SableFen.Game.Config;

/// <summary>The fixed texts of screens, written there in English.</summary>
public sealed class ConfigLocalizeStatic() : TextTable("ConfigLocalizeStatic")
{
    public string GetCurLocalizeText(string curE, bool isForceLang = false, Country_Use_Lang langForce = Country_Use_Lang.None)
    {
        var hub = ConfigManager.instance;
        if (!hub.game.hasLeftStartMenu && !isForceLang)
        {
            return curE;
        }

        var text = GetConfigByTextE(curE)
            ?? hub.configResourceString.GetConfigByTextE(curE)
            ?? hub.configResourceString_CDN.GetConfigByTextE(curE);
        var language = isForceLang && langForce != Country_Use_Lang.None ? langForce : hub.game.language;
        return text is null || language is Country_Use_Lang.None or Country_Use_Lang.US ? curE : text.In(language);
    }
}
