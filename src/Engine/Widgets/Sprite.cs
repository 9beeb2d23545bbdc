namespace SableFen.Engine;

public enum FillDirection
{
    Right,
    Left,
    Up,
    Down,

    /// <summary>Like the hand of a clock, from the top.</summary>
    Round,
}

/// <summary>A picture of an atlas. One with a border stretches to any size, its corners staying as they are.</summary>
public sealed class Sprite : Widget
{
    /// <summary>Where the game's own look is drawn.</summary>
    public const string InterfaceAtlas = "Interface";

    private string atlas = InterfaceAtlas;
    private string picture = "";
    private SpriteRecipe? recipe;
    private bool known;

    public string Atlas
    {
        get => atlas;
        set
        {
            known &= atlas == value;
            atlas = value;
        }
    }

    /// <summary>The name inside the atlas; empty shows nothing.</summary>
    public string Picture
    {
        get => picture;
        set
        {
            known &= picture == value;
            picture = value;
        }
    }

    /// <summary>How much of it shows, 0 to 1.</summary>
    public float Fill { get; set; } = 1f;

    public FillDirection FillDirection { get; set; }

    /// <summary>Shows nothing because the atlas has no such picture.</summary>
    public bool IsMissing => picture.Length > 0 && Recipe == null;

    internal SpriteRecipe? Recipe
    {
        get
        {
            if (!known)
            {
                recipe = picture.Length == 0 ? null : Atlases.Find(atlas, picture);
                known = true;
            }

            return recipe;
        }
    }

    public void Show(string atlasName, string pictureName)
    {
        Atlas = atlasName;
        Picture = pictureName;
    }

    /// <summary>Takes the size that the picture was drawn for.</summary>
    public void TakeNaturalSize()
    {
        if (Recipe is { } drawn)
        {
            Size = new System.Numerics.Vector2(drawn.Width, drawn.Height);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (Recipe is { } drawn && Fill > 0f)
        {
            painter.Sprite(drawn, Inside, Color, Fill, FillDirection);
        }
        else if (IsMissing)
        {
            Log.WarnOnce($"Atlas {atlas} has no picture \"{picture}\", asked for by {Object.Parent?.Name}/{Object.Name}.");
        }
    }
}
