using System.Numerics;

namespace SableFen.Engine;

/// <summary>Renders sprites in the scene: particles, lines, trails.</summary>
public abstract class SpriteRenderer : Component
{
    /// <summary>None is a soft round spot.</summary>
    public Texture? Texture { get; set; }

    /// <summary>The atlas cell, when the texture holds several.</summary>
    public int Cell { get; set; }

    /// <summary>Adds light to what is behind it instead of covering it.</summary>
    public bool IsAdditive { get; set; }

    /// <summary>How much of what is behind it an additive sprite hides all the same, so that it is seen before a bright ground.</summary>
    public float Cover { get; set; }

    /// <summary>Darker in the dark: smoke and dust.</summary>
    public bool IsLit { get; set; }

    /// <summary>Lower orders are drawn first, regardless of distance. Decals have the lowest.</summary>
    public int DrawOrder { get; set; }

    /// <summary>A mark is left out wherever nothing solid is seen right behind it.</summary>
    internal virtual bool IsMark => false;

    /// <summary>Its billboards thin out towards walls and ground instead of being cut by them.</summary>
    public bool IsSoft { get; set; }

    /// <summary>The gap to what is behind a soft billboard at which it comes to its full strength, as a share of its size.</summary>
    public float SoftShare { get; set; } = 0.3f;

    /// <summary>Whether anything soft is to be drawn now.</summary>
    internal virtual bool IsSoftNow => false;

    /// <summary>Where along a ribbon the texture is read. The soft spot is only soft across, or every joint would show.</summary>
    private protected float AlongTexture(float share) => Texture == null ? 0.5f : 1f - share;

    internal void Render(SpriteBatch batch, in SpriteView spriteView, Texture shown)
    {
        batch.Glow = IsAdditive ? 1f - Cover : 0f;
        (batch.IsSoft, batch.SoftShare) = (IsSoft, SoftShare);
        batch.Light = IsLit ? spriteView.Light.At(Object.Position) : Vector3.One;
        batch.SetCell(shown.Cells, Cell);
        Draw(batch, spriteView);
    }

    private protected abstract void Draw(SpriteBatch batch, in SpriteView spriteView);

    protected internal override void Enabled() => RenderScene.Current.Sprites.Add(this);

    protected internal override void Disabled() => RenderScene.SwapRemove(RenderScene.Current.Sprites, this);
}
