namespace SableFen.Game.Config;

/// <summary>Texts found by their English wording, whatever its letter case.</summary>
public abstract class TextTable(string name) : GConfigDataTable<ResourceStringConfig>(name)
{
    public ResourceStringConfig? GetConfigByTextE(string? text) => string.IsNullOrEmpty(text) || isEmpty
        ? null
        : FindRecordByIndex(nameof(ResourceStringConfig.strKey), text.ToLowerInvariant());

    protected override void OnDataLoaded()
    {
        records.ForEach(row => row.strKey = row.English.Replace("\\n", "\n", StringComparison.Ordinal).ToLowerInvariant());
        RebuildIndexField<string>(nameof(ResourceStringConfig.strKey));
    }
}

/// <summary>The numbered texts.</summary>
public sealed class ConfigResourceString() : TextTable("ConfigResourceString")
{
    /// <summary>Nothing also when the table could not be read: a missing text must not stop a screen.</summary>
    public ResourceStringConfig? GetConfigByID(int id) =>
        isEmpty ? null : FindRecordByIndex(nameof(ResourceStringConfig.id), id);

    protected override void OnDataLoaded()
    {
        base.OnDataLoaded();
        RebuildIndexField<int>(nameof(ResourceStringConfig.id));
    }
}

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
