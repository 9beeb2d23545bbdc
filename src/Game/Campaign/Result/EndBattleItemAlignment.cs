using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Campaign.Result;

/// <summary>An amount and its icon side by side, as wide as the number needs.</summary>
public sealed class EndBattleItemAlignment : Component
{
    private const float Widest = 400f;

    public Label number = null!;
    public Sprite icon = null!;

    /// <summary>As wide as it was laid out.</summary>
    public float totalsize;
    public float spacesize = 5f;

    public float GetTotalSize() => totalsize;

    /// <summary>Puts the icon behind the number. Returns how wide both are.</summary>
    public float Align()
    {
        // A narrow label would shrink its text.
        number.Size = number.Size with { X = Widest };
        float width = number.TextWidth,
            drawn = icon.Width;
        number.Rect = new Area(width / 2f, 0f, width, number.Height);
        icon.Object.LocalPosition = new Vector3(spacesize + width + drawn / 2f, 0f, 0f);
        return totalsize = spacesize + width + drawn;
    }
}
