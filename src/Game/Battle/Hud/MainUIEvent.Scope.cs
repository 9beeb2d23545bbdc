using System.Globalization;
using SableFen.Engine;

namespace SableFen.Game.Battle.Hud;

/// <summary>The view through a scope, and how near it brings things.</summary>
public sealed partial class MainUIEvent
{
    internal SceneObject sniperZoom = null!;
    internal SceneObject[] lsHideForSniperZoom = [];

    public ZoomSlider zoomSlider { get; internal set; } = null!;

    /// <summary>The zoom, 0 to 1. The wheel moves it, and the gun reads it.</summary>
    public Slider sendSlider { get; internal set; } = null!;

    public void ShowZoomSniperUI(bool isShow)
    {
        foreach (SceneObject thing in lsHideForSniperZoom)
        {
            thing.Active = !isShow;
        }

        sniperZoom.Active = isShow;
    }

    public void SetZoomValue(float _value) => sendSlider.Value = _value;
}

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
