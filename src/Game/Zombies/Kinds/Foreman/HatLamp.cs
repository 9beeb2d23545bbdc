/*
 * Drives the lamp's strength from the zombie's state. Alive, it wavers by at most 5 percent; in
 * death it fades over 2.3 seconds and gutters, so at 1.15 seconds it burns at about 1.3, or 0.26
 * in a dip.
 */
using SableFen.Engine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The hat's lamp stays lit until he dies.</summary>
public sealed class HatLamp : Component
{
    private const float Burning = 2.6f,
        GoesOutIn = 2.3f;

    public ZombieBase zombie = null!;
    public PointLight Light = null!;

    protected override void Step()
    {
        float left = zombie.isDeadAlready ? 1f - zombie.DeadFor / GoesOutIn : 1f;
        float flicker = MathF.Sin(Clock.Time * 31f) * MathF.Sin(Clock.Time * 13.7f);
        Light.On = zombie.isStartedAction && left > 0f;
        Light.Strength = Burning * left * (left < 1f && flicker > 0.25f ? 0.2f : 1f + 0.05f * flicker);
    }
}
