/*
 * Renders what a camera on this object sees into a square texture, and shows it in a framed
 * picture on the battle display while the component is enabled. Created must run before Enabled,
 * which reads the camera's texture.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;

namespace SableFen.Game.Battle.Targets;

/// <summary>A small camera before a target. What it sees stands in a corner of the display: there the rings can be told apart.</summary>
public sealed class TargetView : Component
{
    private const float Side = 176f,
        Edge = 4f;
    private const int Pixels = 352;

    private Sprite? frame;

    protected override void Created() =>
        Object.Add<Camera>(camera =>
        {
            camera.Order = -5f;
            camera.FieldOfView = 46f;
            camera.Far = 30f;
            camera.LayerMask = ~(1 << Player.PlayerTemplate.HandsLayer);
            camera.Target = new RenderTexture(Pixels, Pixels);
        });

    protected override void Enabled()
    {
        if (MainUIEvent.Instance is not { } display)
        {
            return;
        }

        // Built at the first enabling that finds a display, then only shown and hidden.
        if (!frame.Exists())
        {
            Area place = display.Object.Room().WithoutTop(118f).TopPart(Side).RightPart(Side + Metrics.Inset).LeftPart(Side);
            frame = display.Object.AddPlate("TargetView", "well", place);
            frame.Object.AddPicture("Picture", frame.LocalRect.Inset(Edge), texture: Object.Get<Camera>()!.Target);
        }

        frame.Object.Active = true;
    }

    protected override void Disabled() => frame.OrNone()?.Object.Active = false;

    /// <summary>
    /// The frame hangs under the display and not under this object, so it has to be destroyed by
    /// hand.
    /// </summary>
    protected override void Destroyed() => frame.OrNone()?.Object.Destroy();
}
