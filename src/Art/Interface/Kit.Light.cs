using SableFen.Engine;

namespace SableFen.Art.Interface;

public static partial class Kit
{
    private const float Thin = 12f;

    /// <summary>
    /// A soft sprite ("light", "rays") that brightens what lies behind instead of covering it: colours far beyond white, nearly
    /// transparent.
    /// </summary>
    public static Sprite AddLight(this SceneObject parent, string name, string spriteName, Area place, Color color, float strength)
    {
        Sprite light = parent.AddSprite(name, spriteName, place);
        light.Color = LightOf(color, strength);
        return light;
    }

    /// <summary>The colour that makes a sprite a light.</summary>
    public static Color LightOf(Color color, float strength) => new(color.R * Thin, color.G * Thin, color.B * Thin, strength / Thin);
}
