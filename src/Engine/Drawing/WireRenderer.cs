using System.Numerics;

namespace SableFen.Engine;

/// <summary>A straight piece of something thin, in world space.</summary>
public readonly record struct Wire(Vector3 From, Vector3 To, float Thickness, Color Color);

/// <summary>
/// Keeps thin bars from breaking into dashes where they are narrower than a pixel. Each gets a soft ribbon of a fixed width
/// on screen whose opacity stands for its true coverage ("phone-wire anti-aliasing").
/// </summary>
public sealed class WireRenderer : SpriteRenderer
{
    /// <summary>In pixels; the soft spot fills about half of it.</summary>
    private const float RibbonWidth = 3.2f;

    /// <summary>A bar that is so many pixels wide needs no help.</summary>
    private const float SolidWidth = 2.5f;

    /// <summary>Distance times fog density at which nine tenths of a thing are hidden.</summary>
    private const float OpaqueFog = 1.7f;

    public Wire[] Wires { get; set; } = [];

    private protected override void Draw(SpriteBatch batch, in SpriteView spriteView)
    {
        float farthestPixel = OpaqueFog / MathF.Max(Atmosphere.Current.FogDensity, 1e-4f) * spriteView.PixelAngle;
        foreach (ref readonly Wire wire in Wires.AsSpan())
        {
            float fromPixel = Vector3.Distance(wire.From, spriteView.Eye) * spriteView.PixelAngle;
            float toPixel = Vector3.Distance(wire.To, spriteView.Eye) * spriteView.PixelAngle;
            if (wire.Thickness < SolidWidth * MathF.Max(fromPixel, toPixel) && MathF.Min(fromPixel, toPixel) < farthestPixel)
            {
                batch.AddStreak(
                    wire.From,
                    wire.To,
                    fromPixel * RibbonWidth,
                    toPixel * RibbonWidth,
                    Faded(wire, fromPixel),
                    Faded(wire, toPixel),
                    spriteView,
                    0.5f,
                    0.5f
                );
            }
        }
    }

    private static Color Faded(in Wire wire, float pixel) => wire.Color.WithAlpha(Math.Clamp(wire.Thickness / pixel, 0.3f, 0.9f));
}
