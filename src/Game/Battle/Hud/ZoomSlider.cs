using System.Globalization;
using SableFen.Engine;

namespace SableFen.Game.Battle.Hud;

/// <summary>Writes the zoom beside its slider.</summary>
public sealed class ZoomSlider : Component
{
    public Label zoomSide = null!;

    private int shown;

    /// <param name="zoom">From 0, once as near, to 1, nine times.</param>
    public void SetZoomSide(float zoom)
    {
        int tenths = (int)MathF.Round((zoom * 8f + 1f) * 10f);
        if (tenths != shown)
        {
            shown = tenths;
            zoomSide.Text = string.Create(CultureInfo.InvariantCulture, $"{tenths / 10f}X");
        }
    }
}
