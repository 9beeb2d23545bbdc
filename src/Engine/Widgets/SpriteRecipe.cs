using System.Runtime.CompilerServices;
using SkiaSharp;

namespace SableFen.Engine;

/// <summary>One sprite of an atlas: its native size in UI units and the code that draws it.</summary>
/// <param name="Draw">Draws into a rect in pixels; the last number is the pixels of one interface unit.</param>
public sealed record SpriteRecipe(string Name, float Width, float Height, Action<SKCanvas, SKRect, float> Draw)
{
    /// <summary>The nine-slice border in units; 0 for a plain sprite.</summary>
    public float Border { get; init; }

    /// <summary>Drawn once at its natural size and stretched from there. Others are drawn anew for each size they are shown at.</summary>
    public bool Stretches { get; init; }

    /// <summary>The model that it is drawn from. In play the sprite shows only once that has been made, off the game's thread.</summary>
    public Mesh? Model { get; init; }

    /// <summary>The sprite as a texture of its own, drawn on first use with so many pixels to a unit.</summary>
    public Texture ToTexture(float scale) =>
        new(() =>
        {
            using SKBitmap bitmap = SpriteSheet.Draw(this, (int)(Width * scale), (int)(Height * scale), scale);
            return new TextureData(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan().ToArray());
        });

    /// <summary>Reference equality: it is looked up every frame, so comparing its members would cost too much.</summary>
    public bool Equals(SpriteRecipe? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}

/// <summary>Marks a static function without parameters that lists the sprites of an atlas. Several may add to one atlas.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SpriteAtlasAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
