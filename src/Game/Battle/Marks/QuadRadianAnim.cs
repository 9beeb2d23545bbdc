using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>A sprite that fills like a clock face, in whole degrees.</summary>
public sealed class QuadRadianAnim : Component
{
    public Sprite sprite = null!;

    /// <summary>Shows a share of 0 to 1; a value beyond that changes nothing.</summary>
    public void setCircleAngle(float value)
    {
        int gone = (int)((1f - value) * 360f);
        if (gone is >= 0 and <= 360)
        {
            sprite.FillDirection = FillDirection.Radial;
            sprite.Fill = 1f - gone / 360f;
        }
    }

    protected override void Created()
    {
        sprite ??= Object.Get<Sprite>()!;
        setCircleAngle(0f);
    }
}
