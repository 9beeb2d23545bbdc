namespace SableFen.Engine;

/// <summary>Draws flat, unlit pictures in the scene: particles, lines, trails.</summary>
public abstract class SpriteDrawer : Component
{
    /// <summary>None is a soft round spot.</summary>
    public Texture? Texture { get; set; }

    /// <summary>Adds light to what is behind it instead of covering it.</summary>
    public bool Glows { get; set; }

    /// <summary>Where along a ribbon the texture is read. The soft spot is only soft across, or every joint would show.</summary>
    private protected float AlongTexture(float share) => Texture == null ? 0.5f : 1f - share;

    internal abstract void Draw(SpriteBatch batch, in Sight sight);

    protected internal override void Enabled() => Stage.Current.Sprites.Add(this);

    protected internal override void Disabled() => Stage.Leave(Stage.Current.Sprites, this);
}
