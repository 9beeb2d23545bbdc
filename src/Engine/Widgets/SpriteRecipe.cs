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

    /// <summary>In play it is drawn in the background, and shows when it is ready.</summary>
    public bool IsSlow { get; init; }

    /// <summary>A sprite that is drawn from a model, which may have to be made first.</summary>
    public static SpriteRecipe OfModel(
        string name,
        float width,
        float height,
        Mesh model,
        Action<SKCanvas, SKRect, MeshData> draw
    ) => new(name, width, height, (canvas, room, _) => model.Lend(data => draw(canvas, room, data))) { IsSlow = true };

    /// <summary>The sprite as a texture of its own, drawn on first use with so many pixels to a unit.</summary>
    public Texture ToTexture(float scale) => new((int)(Width * scale), (int)(Height * scale), () =>
        {
            using SKBitmap bitmap = SpriteSheet.Draw(this, (int)(Width * scale), (int)(Height * scale), scale);
            return bitmap.GetPixelSpan().ToArray();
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
