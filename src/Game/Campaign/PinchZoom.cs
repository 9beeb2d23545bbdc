using SableFen.Engine;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Campaign;

/// <summary>
/// The chart's zoom; the wheel stands for two fingers. It may go a little beyond its range, and springs back when the wheel rests.
/// </summary>
public sealed class PinchZoom : Component
{
    private const float MinZoom = 0.8f,
        MinSuperZoom = 0.76f;

    /// <summary>The view at its widest, in interface units.</summary>
    private const float WidestAcross = 1445f,
        WidestDown = 932f;

    /// <summary>How much one notch of the wheel spreads the fingers.</summary>
    private const float SpreadPerNotch = 0.07f;
    private const float SpringSeconds = 0.25f;

    /// <summary>The widest view of the window that the zoom was chosen in.</summary>
    private float widest = MaxSuperZoom;
    private double releaseTime;
    private ValueTween? spring;

    /// <summary>The size of the view: smaller is closer.</summary>
    public float zoomFactor { get; private set; } = MaxZoom;

    /// <summary>How much larger the chart is drawn than at its widest.</summary>
    public float Magnification => MathF.Max(1f, MaxSuperZoom / zoomFactor);

    private static float MaxSuperZoom => MathF.Min(WidestAcross / Display.Whole.Width, WidestDown / Display.Whole.Height);

    private static float MaxZoom => MathF.Max(MinZoom, MaxSuperZoom * 0.9f);

    /// <param name="spread">The fingers' distance over their distance before. A step beyond the bounds is refused.</param>
    public void Zoom(float spread)
    {
        float zoom = zoomFactor - (spread - 1f);
        releaseTime = Clock.RealTime + SpringSeconds;
        if (zoom > MinSuperZoom && zoom < MaxSuperZoom)
        {
            spring?.Complete();
            zoomFactor = zoom;
        }
    }

    public void ZoomAfterTutorial() => SpringTo(MaxZoom);

    protected override void Step()
    {
        FollowWindow();
        if (VTutorialManager.isTutorialPlay)
        {
            return;
        }

        if (Pointer.Wheel != 0f && Pointer.Hovered?.IsWithin(Object) == true)
        {
            Zoom(1f + Math.Clamp(Pointer.Wheel, -2f, 2f) * SpreadPerNotch);
        }
        else if (Clock.RealTime > releaseTime && (zoomFactor < MinZoom || zoomFactor > MaxZoom))
        {
            SpringTo(Math.Clamp(zoomFactor, MinZoom, MaxZoom));
        }
    }

    /// <summary>In a window of another shape the chart stays as close as it was.</summary>
    private void FollowWindow()
    {
        if (widest != MaxSuperZoom)
        {
            spring?.Complete();
            zoomFactor *= MaxSuperZoom / widest;
            widest = MaxSuperZoom;
        }
    }

    private void SpringTo(float zoom)
    {
        releaseTime = Clock.RealTime + 2f * SpringSeconds;
        spring = ValueTween.Run(zoomFactor, zoom, SpringSeconds, value => zoomFactor = value);
        spring.IsRealTime = true;
        spring.Owner = this;
    }
}
