using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>The rims of a pair of spectacles. People are known by them from afar. Metres.</summary>
/// <param name="Wire">Thickness of the rim.</param>
/// <param name="Lens">Half of its width and height.</param>
/// <param name="Squareness">Exponent of the superellipse: 2 is round.</param>
internal sealed record SpectacleFrame(MaterialId Material, float Wire, Vector2 Lens, float Squareness = 2)
{
    /// <summary>From the middle of the nose to that of a lens.</summary>
    public const float Apart = 0.0325f;

    /// <summary>How far they have slid down the nose.</summary>
    public float Slip { get; init; }

    /// <summary>How far the outer corners sweep up.</summary>
    public float Sweep { get; init; }

    /// <summary>Height of the upper half of a lens as a part of the lower one's: reading glasses are flat at the top.</summary>
    public float UpperHalf { get; init; } = 1;

    public static SpectacleFrame Round { get; } = new(MaterialId.Chrome, 0.0024f, new(0.0215f));

    public static SpectacleFrame Horn { get; } = new(MaterialId.Polymer, 0.0046f, new(0.0225f, 0.0165f), Squareness: 4);

    public static SpectacleFrame CatEye { get; } = new(MaterialId.Polymer, 0.0042f, new(0.0225f, 0.0150f), Squareness: 2.6f) { Sweep = 0.0075f };

    public static SpectacleFrame HalfMoon { get; } =
        new(MaterialId.Brass, 0.0024f, new(0.0205f, 0.0165f), Squareness: 2.3f) { Slip = 0.0085f, UpperHalf = 0.25f };

    /// <summary>A point of a lens, seen from the front.</summary>
    /// <param name="angle">Radians from its top, towards the left.</param>
    /// <param name="inset">Inwards from the middle of the rim.</param>
    public Vector2 At(float side, float angle, float inset)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        float reach = MathF.Pow(MathF.Pow(MathF.Abs(sin), Squareness) + MathF.Pow(MathF.Abs(cos), Squareness), -1 / Squareness),
            across = sin * reach * (Lens.X - inset),
            up = cos * reach * (Lens.Y - inset) * (cos > 0 ? UpperHalf : 1);
        float outwards = MathF.Max(0, across * side / Lens.X);
        return new(Apart * side + across, up - Slip + Sweep * outwards * outwards);
    }
}
