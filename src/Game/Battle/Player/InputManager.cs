using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>The mouse turns the player's view while the battle holds the pointer.</summary>
public sealed class InputManager : Component
{
    /// <summary>Mouse pixels are finer than a finger's travel over a screen.</summary>
    private const float MouseScale = 0.45f;

    public SmoothType smoothType = SmoothType.SMOOTH_TYPE_1;

    private PlayerController player = null!;

    protected override void Created() => player = Object.Get<PlayerController>()!;

    protected override void Step()
    {
        if (Pointer.IsCaptured && Pointer.Movement != Vector2.Zero)
        {
            player.UpdateCamera(Pointer.Movement * MouseScale, smoothType);
        }
    }
}
