using System.Globalization;
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>What cards and tiles share: their rows give positions from the centre, hex colours and font sizes.</summary>
internal static class CardKit
{
    public static Area At(float x, float y, float width, float height) => Area.Whole(1f, 1f, x, y).Centre(width, height);

    public static void Place(this Widget widget, float x, float y) => widget.Rect = At(x, y, widget.Width, widget.Height);

    /// <summary>An empty or malformed colour gives the usual one of texts.</summary>
    public static Color ColorOf(string hex) => Color.FromHex(hex, Palette.Bone);

    public static void Set(this Label label, string text, Area place, string color, float size)
    {
        label.Object.Active = text != "";
        (label.Rect, label.Color, label.Text) = (place, ColorOf(color), text);
        label.Style = label.Style with { Size = MathF.Max(size, 1f) };
    }

    public static Label AddCentred(this SceneObject parent, string name, TextStyle style) =>
        parent.AddLabel(name, "", style, At(0f, 0f, 100f, 30f), align: TextAlign.Centre);

    /// <summary>A red line through the label's text.</summary>
    public static void StrikeOut(this Label label, float? width = null) =>
        (label.Object.Child("Line")?.Get<Fill>() ?? label.Object.AddFill("Line", default, Palette.Danger)).Rect = At(
            0f,
            0f,
            width ?? label.TextWidth + 6f,
            2f
        );

    /// <summary>Tables mix wordings with figures and names; what has a translation is translated.</summary>
    public static string Word(string text) =>
        text != "" && ConfigManager.instance.configLocalizeStatic.FindInAllTables(text) != null ? UiScreen.Say(text) : text;

    public static string Plain(float number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>An item's icon, or any other sprite by its name.</summary>
    public static string SpriteOf(string icon) => Icons.Items.ContainsKey(icon) ? Icons.SpriteName(icon) : icon;

    /// <summary>Scales by size: sprites are drawn anew for each size, and stay sharp.</summary>
    public static void SizeBy(this Sprite sprite, float scale)
    {
        sprite.TakeNaturalSize();
        sprite.Size *= scale;
    }

    /// <summary>Cards are laid out 400 high; screens show them smaller.</summary>
    public static void Shrink(this SceneObject thing, float scale) => thing.LocalScale = new Vector3(scale, scale, 1f);
}
