namespace SableFen.Engine;

public enum FillDirection
{
    Right,
    Left,
    Up,
    Down,

    /// <summary>Clockwise from the top.</summary>
    Radial,
}

/// <summary>A sprite of an atlas. One with a border is nine-sliced.</summary>
public sealed class Sprite : Widget
{
    /// <summary>Where the game's own look is drawn.</summary>
    public const string InterfaceAtlas = "Interface";

    private string atlas = InterfaceAtlas;
    private string spriteName = "";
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
    public string SpriteName
    {
        get => spriteName;
        set
        {
            known &= spriteName == value;
            spriteName = value;
        }
    }

    /// <summary>How much of it shows, 0 to 1.</summary>
    public float Fill { get; set; } = 1f;

    public FillDirection FillDirection { get; set; }

    /// <summary>Shows nothing because the atlas has no such sprite.</summary>
    public bool IsMissing => spriteName.Length > 0 && Recipe == null;

    internal SpriteRecipe? Recipe
    {
        get
        {
            if (!known)
            {
                recipe = spriteName.Length == 0 ? null : Atlases.Find(atlas, spriteName);
                known = true;
            }

            return recipe;
        }
    }

    public void Show(string atlasName, string name)
    {
        Atlas = atlasName;
        SpriteName = name;
    }

    /// <summary>Takes the sprite's native size.</summary>
    public void TakeNaturalSize()
    {
        if (Recipe is { } drawn)
        {
            Size = new System.Numerics.Vector2(drawn.Width, drawn.Height);
        }
    }

    protected internal override void Draw(UiRenderer renderer)
    {
        if (Recipe is { } drawn && Fill > 0f)
        {
            renderer.Sprite(drawn, LocalRect, Color, Fill, FillDirection);
        }
        else if (IsMissing)
        {
            Log.WarnOnce($"Atlas {atlas} has no picture \"{spriteName}\", asked for by {Object.Parent?.Name}/{Object.Name}.");
        }
    }
}
