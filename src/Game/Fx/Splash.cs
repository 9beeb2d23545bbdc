using System.Numerics;
using SableFen.Art.Effects;

namespace SableFen.Game.Fx;

/// <summary>What falls into the open water of a place is seen and heard.</summary>
public static class Splash
{
    public const float Body = 1f,
        Limb = 0.4f,
        Bullet = 0.1f;

    /// <param name="floor">Where it touches the floor. False on dry ground, where nothing happens.</param>
    public static bool At(Vector3 floor, float size)
    {
        if (OpenWater.At(floor) is not { } water)
        {
            return false;
        }

        water.Splash(floor, size);
        SoundManager.instance.Splash(floor, size);
        return true;
    }
}
