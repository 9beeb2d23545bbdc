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
