using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>What the player would see going, of all that lies in the scene.</summary>
internal static class InPicture
{
    /// <summary>Share of the picture by which a trunk may lie outside while its limbs are still in it.</summary>
    private const float Margin = 0.15f;

    private const int Opaque = GlobalLayersMask.GroundMask | GlobalLayersMask.StaticObjectMask;

    /// <summary>Metres from the middle of a body to the top of it, which is seen over a kerb.</summary>
    private const float Top = 0.2f;

    /// <summary>Whether it is there, if only behind something.</summary>
    public static bool Has(Vector3 place) =>
        Camera.Main?.ToViewport(place) is { X: > -Margin and < 1f + Margin, Y: > -Margin and < 1f + Margin, Z: > 0f };

    /// <summary>Metres from the player's eye. Without one, everything is equally near.</summary>
    public static float Away(Vector3 place) => Camera.Main is { } camera ? Vector3.Distance(camera.Object.Position, place) : 0f;

    /// <summary>How little one would miss it: most if something stands before it, then the farther away and the nearer to the picture's edge.</summary>
    public static float Remoteness(Vector3 place)
    {
        const float Hidden = 1000f;
        Camera camera = Camera.Main!;
        Vector3 seen = camera.ToViewport(place),
            eye = camera.Object.Position,
            way = place + Vector3.UnitY * Top - eye;
        float away = way.Length(),
            aside = MathF.Max(MathF.Abs(seen.X - 0.5f), MathF.Abs(seen.Y - 0.5f)) * 2f;
        bool isHidden = Physics.RayCast(eye, way / away, out _, away - Top, Opaque, triggers: false);
        return away * (1f + aside) + (isHidden ? Hidden : 0f);
    }
}
