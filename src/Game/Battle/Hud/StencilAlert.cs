using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Battle.Hud;

/// <summary>The alert: stencilled words like those that end a battle, on a shade that keeps them readable over any scene.</summary>
public sealed class StencilAlert : Component
{
    /// <summary>It swells to twice its size, so it is painted for that and shown at half.</summary>
    private const float Full = 2f;

    /// <summary>Capitals as a part of the size of their letters.</summary>
    private const float CapitalHeight = 0.73f;

    private Picture words = null!;
    private Sprite shade = null!;

    public string Text { get; private set; } = "";

    /// <param name="size">Of the letters before they swell.</param>
    public void Show(string text, int size, Color color)
    {
        Text = text;
        Area room = Object.Room();

        // Callers ask for a pure red; the interface has one colour of danger.
        var title = new StencilTitle(text, color == Color.Red ? Palette.Danger : color.ToSkia())
        {
            IsCentred = true,
            HasRim = true,
        };

        // Other notices stand close above and below.
        float height = title.HeightWithin(size * CapitalHeight * Full);
        words.Painting = null; // The last alert's words must not stand in for these.
        words.Painting = title;
        words.Rect = StencilTitle.Around(room.Centre(MathF.Min(room.Width, title.WidthAt(height)), height));
        shade.Rect = room.Centre(words.Width * 1.3f, height * 3f);
    }

    internal static StencilAlert Build(SceneObject titles) =>
        titles
            .AddGroup("Alert", titles.Room())
            .Object.Add<StencilAlert>(made =>
            {
                SceneObject painted = made.Object.AddGroup("Painted", made.Object.Room()).Object;
                painted.LocalScale = new(1f / Full, 1f / Full, 1f);
                made.shade = painted.AddQuiet(painted.Room());
                made.words = painted.AddPicture("Words", painted.Room());
            });
}
