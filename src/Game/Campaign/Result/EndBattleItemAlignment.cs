using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Campaign.Result;

/// <summary>An amount and its icon side by side, as wide as the number needs.</summary>
public sealed class EndBattleItemAlignment : Component
{
    private const float IconScale = 0.4f;

    public Label number = null!;
    public Sprite icon = null!;

    /// <summary>As wide as it was laid out.</summary>
    public float totalsize;
    public float spacesize = 5f;

    public float GetTotalSize() => totalsize;

    public float Align(eTypeLuckyGift gifttype, byte value)
    {
        float width = number.TextWidth, drawn = IconScale * icon.Width;
        number.Place = new Area(width / 2f, 0f, width, number.Height);
        icon.Object.LocalScale = new Vector3(IconScale, IconScale, 1f);
        icon.Object.LocalPosition = new Vector3(spacesize + width + drawn / 2f, 0f, 0f);
        return totalsize = spacesize + width + drawn;
    }
}
