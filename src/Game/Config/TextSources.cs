using SableFen.Engine;

namespace SableFen.Game.Config;

/// <summary>Where the text of a table comes from: the first downloaded bundle that holds it, else the game's own files.</summary>
public sealed class TextSources
{
    /// <summary>Each answers an asset name with its text, or nothing. Empty while the bundle is not loaded.</summary>
    public Func<string, string?>? configurationBundle,
        firstBundle,
        eventBundle,
        liveEventBundles,
        masterConfigs;

    public TextAsset? Find(string path)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        var text = configurationBundle?.Invoke(name)
            ?? firstBundle?.Invoke(name)
            ?? eventBundle?.Invoke(name)
            ?? liveEventBundles?.Invoke(name)
            ?? masterConfigs?.Invoke(name)
            ?? Resources.Text(path);
        return text is null ? null : new TextAsset(path + ".txt", text);
    }
}
