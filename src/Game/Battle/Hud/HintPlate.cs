using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Hud;

/// <summary>A few words for beginners, on a plate that is no larger than they are. Their size never changes: a long text breaks.</summary>
public sealed class HintPlate : Component
{
    private const float Margins = 20f,
        Ends = 6f;

    /// <summary>Share of its size by which it swells, and seconds.</summary>
    private const float Swells = 0.08f,
        Settles = 0.45f;

    private Func<Area> place = null!;
    private Sprite plate = null!;
    private Label label = null!;
    private bool growsUp;
    private Vector2 window;

    public string Text => label.Text;

    /// <param name="place">The longest text takes all of it. Asked again when the window changes.</param>
    /// <param name="growsUp">The second line comes above that place.</param>
    public static HintPlate Add(SceneObject parent, Func<Area> place, bool growsUp = false)
    {
        Sprite plate = parent.AddPlate("BeginnersHint", "card.selected", place());
        Label label = plate.Object.AddLabel("Text", "", TypeScale.Strong, plate.LocalRect, align: TextAlign.Centre);
        label.MaxLines = 2;
        plate.Object.Active = false;
        return plate.Object.Add<HintPlate>(hint =>
            (hint.place, hint.plate, hint.label, hint.growsUp) = (place, plate, label, growsUp)
        );
    }

    public void Write(string text)
    {
        window = Display.Size;
        label.Text = text;
        Area room = place();
        room = growsUp ? Area.Edges(room.Left, room.Top + room.Height, room.Right, room.Bottom) : room;
        Fit(room);
        Area words = room.LeftPart(MathF.Ceiling(label.TextWidth) + 1f + Margins);
        float height = MathF.Min(label.TextHeight + Ends, room.Height);
        Fit(growsUp ? words.BottomPart(height) : words.TopPart(height));
    }

    /// <summary>The player has not read it: it swells for a moment.</summary>
    public void Insist() => TweenScale.Play(Object, 1f + Swells, 1f, Settles);

    protected override void Step()
    {
        if (Display.Size != window)
        {
            Write(Text);
        }
    }

    private void Fit(Area room)
    {
        plate.Rect = room;
        label.Rect = plate.LocalRect.Inset(Margins / 2f, 0f); // After its plate, which has just resized it.
    }
}
