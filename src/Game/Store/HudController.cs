/*
 * Builds a small draggable window whose two toggles write the public failure flags, which other
 * code can read. Created makes it once and leaves it hidden; Step then shows it only while render
 * is set and cheats are on.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Store;

/// <summary>A developer's window with two switches for payment faults. Put it on an object of the interface and set <see cref="render"/>.</summary>
public sealed class HudController : Component
{
    /// <summary>
    /// Hiding the window does not reset the two failure flags; they keep the last position of their
    /// toggles.
    /// </summary>
    public bool render,
        isFailedRequestPayload,
        isFailedVerify;

    private SceneObject window = null!;

    protected override void Created()
    {
        window = Object.AddPlate("Window", "panel", Object.Room().WithoutLeft(80f).LeftPart(150f).BottomPart(100f)).Object;
        Widget plate = window.Get<Widget>()!;
        window.Add<TouchArea>().Dragged += moved => plate.Rect = plate.Rect.Move(moved.X, moved.Y);
        Area[] rows = window.Room().Inset(Metrics.Small).Rows(2, Metrics.Hair);
        AddSwitch("Payload", rows[0], on => isFailedRequestPayload = on);
        AddSwitch("Verify", rows[1], on => isFailedVerify = on);
        window.Active = false;
    }

    protected override void Step() => window.Active = render && VSystem.instance.isUseCheat;

    private void AddSwitch(string name, Area row, Action<bool> changed)
    {
        // The label stops 62 from the right edge and the toggle takes 58, which leaves a gap of 4.
        window.AddLabel($"{name}Label", name, TypeScale.Caption, row.WithoutRight(62f));
        window.AddToggle(name, row.RightPart(58f), false, changed);
    }
}
