using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>A wave may mark one of its zombies with a glow around the body.</summary>
public abstract partial class ZombieBase
{
    private const float Glow = 0.7f;

    private string? highlight;

    /// <param name="color">Hex digits; none takes the mark away.</param>
    public void SetHighlightColor(string? color)
    {
        bool isChanged = (highlight ?? "") != (color ?? "");
        highlight = color;
        if (isChanged)
        {
            ShowHighlight();
        }
    }

    private void ShowHighlight()
    {
        if (
            highlight == null
            || Object.GetBelow<MeshDynamicCutting>(hidden: true) is not { Body: { } body, MatCharator: { } cloth } figure
        )
        {
            return;
        }

        Vector4 color = highlight == "" ? default : VUtil.HexToColor(highlight) with { W = Glow };
        figure.Wear(body, cloth.Copy().With("flash", new Color(color.X, color.Y, color.Z, color.W)));
    }
}
