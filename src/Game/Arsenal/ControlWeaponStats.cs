using SableFen.Engine;

namespace SableFen.Game.Arsenal;

/// <summary>One figure of a gun as a player reads it: larger is better.</summary>
public sealed partial class ControlWeaponStats : Component
{
    public static float GetAccuracyValue(float max_radius) => MathF.Round(70f - 1.5f * max_radius, 2);

    /// <summary>Shots a second, from milliseconds between shots.</summary>
    public static float GetFirerateValue(float fire_rate) => fire_rate <= 0f ? 0f : MathF.Round(1000f / fire_rate, 2);
}
