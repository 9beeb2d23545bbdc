/*
 * Lights up a map point as the scanner's line crosses it: each Step compares the line with the
 * point's place, fills the highlight that far, and fades it afterwards.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>A point's highlight: it fills while the scanner's line passes over it, then fades.</summary>
public sealed class ControlMap2DScanner : Component
{
    private const float FadeSeconds = 1f;

    private Sprite highlight = null!;
    private float alpha;

    protected override void Created()
    {
        highlight = Object.AddPlate("Highlight", "card.hover", Object.Room());
        highlight.Object.Active = false;
    }

    protected override void Step()
    {
        // The share of the width already crossed: 10 right of the centre at width 50 gives 0.7.
        // Null fails the range test.
        float? passed = (GuiManager.instance.bigMap.scanner.LineX - Object.LocalPosition.X) / highlight.Width + 0.5f;
        bool isUnderLine = passed is >= 0f and <= 1f;
        alpha = isUnderLine ? 1f : MathF.Max(0f, alpha - Clock.Delta / FadeSeconds);
        highlight.Object.Active = alpha > 0f;
        highlight.Fill = isUnderLine ? passed!.Value : 1f;
        highlight.Color = ((Color)Palette.Sea).WithAlpha(alpha * 0.6f);
    }
}
