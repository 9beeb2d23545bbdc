using System.Runtime.CompilerServices;
using SkiaSharp;

namespace SableFen.Engine;

/// <summary>One picture of an atlas: its natural size in interface units and the code that draws it.</summary>
/// <param name="Draw">Draws into a room of pixels; the last number is the pixels of one interface unit.</param>
public sealed record SpriteRecipe(string Name, float Width, float Height, Action<SKCanvas, SKRect, float> Draw)
{
    /// <summary>Units of the corners that keep their size when it is stretched; 0 for a plain sprite.</summary>
    public float Border { get; init; }

    /// <summary>Drawn once at its natural size and stretched from there. Others are drawn anew for each size they are shown at.</summary>
    public bool Stretches { get; init; }

    /// <summary>Each is one of its kind: it is looked up every frame, so comparing its parts would cost too much.</summary>
    public bool Equals(SpriteRecipe? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}

/// <summary>Marks a static function without parameters that lists the sprites of an atlas. Several may add to one atlas.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SpriteAtlasAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
