using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Config;

/// <summary>Where the text of a table comes from: the first downloaded bundle that holds it, else the game's own files.</summary>
public static class TextSources
{
    public static TextAsset? Find(string path)
    {
        string name = path[(path.LastIndexOf('/') + 1)..];
        string? text = VSystem.instance?.binaryController?.Text(name)
            ?? BundleUtil.firstBundle?.Text(name)
            ?? BundleUtil.eventBundle?.Text(name)
            ?? BundleUtil.LiveEvent?.Text(name)
            ?? BundleUtil.masterConfigs?.Text(name)
            ?? Resources.Text(path);
        return text is null ? null : new TextAsset(path + ".txt", text);
    }
}
