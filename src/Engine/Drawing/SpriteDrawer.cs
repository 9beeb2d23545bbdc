using System.Numerics;

namespace SableFen.Engine;

/// <summary>Draws flat, unlit pictures in the scene: particles, lines, trails.</summary>
public abstract class SpriteDrawer : Component
{
    /// <summary>None is a soft round spot.</summary>
    public Texture? Texture { get; set; }

    /// <summary>The picture of the texture, when it holds several.</summary>
    public int Cell { get; set; }

    /// <summary>Adds light to what is behind it instead of covering it.</summary>
    public bool Glows { get; set; }

    /// <summary>Darker in the dark: smoke and dust.</summary>
    public bool TakesLight { get; set; }

    /// <summary>Drawn before all of a higher number, however near it is. Marks on the ground lie below everything.</summary>
    public int DrawOrder { get; set; }

    /// <summary>Where it meets the ground, so that it sinks in softly instead of being cut.</summary>
    public float? Floor { get; set; }

    /// <summary>Where along a ribbon the texture is read. The soft spot is only soft across, or every joint would show.</summary>
    private protected float AlongTexture(float share) => Texture == null ? 0.5f : 1f - share;

    internal void Paint(SpriteBatch batch, in Sight sight, Texture shown)
    {
        (batch.Glow, batch.Floor) = (Glows ? 1f : 0f, Floor ?? SpriteBatch.NoFloor);
        batch.Light = TakesLight ? sight.Light.At(Object.Position) : Vector3.One;
        batch.Show(shown.Cells, Cell);
        Draw(batch, sight);
    }

    private protected abstract void Draw(SpriteBatch batch, in Sight sight);

    protected internal override void Enabled() => Stage.Current.Sprites.Add(this);

    protected internal override void Disabled() => Stage.Leave(Stage.Current.Sprites, this);
}
