namespace SableFen.Engine;

/// <summary>Shows a fraction of 0 to 1 as the fill of a sprite: its own, or another one on top.</summary>
public sealed class ProgressBar : Component
{
    private float value;

    public Sprite? Filling { get; set; }

    public float Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0f, 1f);
            if ((Filling.OrNone() ?? Object.Get<Sprite>()) is { } sprite)
            {
                sprite.Fill = this.value;
            }
        }
    }
}
