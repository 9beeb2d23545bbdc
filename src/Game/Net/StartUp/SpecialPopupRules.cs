/*
 * Reads the layout of a banner from the JSON text "staticconfigs" in its artwork bundle. The
 * constructor parses the text into a table of members and then fills the fields through three
 * local readers, which fall back to a default for a member that is missing or unreadable.
 * DownloadPopupImage keeps the result if isInited is true.
 */
using System.Text.Json;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Game.Net;

/// <summary>The layout and texts that come with the banners' artwork. Boxes are x, y, width and height.</summary>
public sealed class SpecialPopupRules
{
    public int[]? bannerInfo;
    public int titleStringID = -1;
    public int[]? titleStringInfo;
    public Color titleStringColor = Color.White;
    public int desStringID = -1;
    public int[]? desStringInfo;
    public Color desStringColor = Color.White;
    public int buttonStringID = -1;

    /// <summary>As it stands in the JSON text, quotes included.</summary>
    public string linkAction = "";

    public int maxTimeDisplayPerDay = -1;
    public bool isInited;

    public SpecialPopupRules(AssetBundle? bundle)
    {
        // No bundle, no text, malformed JSON and the JSON word null all end here, with the
        // defaults kept and isInited false.
        if (Parse(bundle?.Text("staticconfigs")) is not { } members)
        {
            return;
        }

        bannerInfo = getXYWH(Text("BANNER_XYWH"));
        titleStringID = Number("TITLE_STRING_ID");
        titleStringInfo = getXYWH(Text("TITLE_STRING_XYWH"));
        titleStringColor = Tint("TITLE_STRING_COLOR");
        desStringID = Number("DES_STRING_ID");
        desStringInfo = getXYWH(Text("DES_STRING_XYWH"));
        desStringColor = Tint("DES_STRING_COLOR");
        buttonStringID = Number("BUTTON_STRING_ID");
        linkAction = Text("LINK_ACTION");
        maxTimeDisplayPerDay = Number("MAX_TIME_DISPLAY_PER_DAY");
        isInited = true;

        // Raw text keeps a string's quotes, so the readers below trim them: 12 and "12" both
        // become the number 12, while "abc" becomes -1.
        string Text(string name) => members.TryGetValue(name, out JsonElement value) ? value.GetRawText() : "";
        int Number(string name) => int.TryParse(Text(name).Trim('"'), out int number) ? number : -1;
        Color Tint(string name) => SKColor.TryParse(Text(name).Trim('"'), out SKColor color) ? color : Color.White;
    }

    /// <summary>From "10;20;300;100"; none for anything but four numbers.</summary>
    public static int[]? getXYWH(string? text) =>
        AdsRule.Numbers(text?.Replace("\"", "", StringComparison.Ordinal) ?? "", ';') is { Length: 4 } box ? box : null;

    private static Dictionary<string, JsonElement>? Parse(string? json)
    {
        try
        {
            // A missing text is passed over silently; malformed JSON, or JSON that is not an
            // object, throws and is logged below.
            return json == null ? null : JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(json);
        }
        catch (JsonException fault)
        {
            Log.Warning($"The banners' layout is malformed and is not used: {fault.Message}");
            return null;
        }
    }
}
