using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies;

/// <summary>A wave may mark one of its zombies with a glow around the body.</summary>
public abstract partial class ZombieBase
{
    private const float Glow = 0.16f;

    /// <summary>Bosses come from afar, and must not arrive as a stain in the fog.</summary>
    private const float BossBacklight = 3f;

    private Color highlight;

    /// <param name="color">Hex digits; none takes the mark away.</param>
    public void SetHighlightColor(string? color)
    {
        Vector4 rgb = string.IsNullOrEmpty(color) ? default : VUtil.HexToColor(color) with { W = Glow };
        var wanted = new Color(rgb.X, rgb.Y, rgb.Z, rgb.W);
        if (wanted != highlight)
        {
            highlight = wanted;
            ShowHighlight();
        }
    }

    private void ShowHighlight()
    {
        foreach (SkinnedRenderer skin in Object.GetAllBelow<SkinnedRenderer>(hidden: true))
        {
            skin.Highlight = highlight;
            skin.Backlight = IsBoss() ? BossBacklight : 0f;
        }
    }
}
