using SableFen.Engine;

namespace SableFen.Game.Battle.Hud;

/// <summary>How long gifts have been flying. It stands still while they do.</summary>
public sealed partial class MainUIEvent
{
    private float currentTimeGift;

    public bool CountingTimeGift { get; set; } = true;

    public float TimeGift => currentTimeGift;

    public void PlusTimeGift(float value) => currentTimeGift = MathF.Max(0f, currentTimeGift - value);

    private void StepGiftTime()
    {
        if (CountingTimeGift)
        {
            currentTimeGift += Clock.Delta;
        }
    }
}
