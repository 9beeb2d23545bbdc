using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Battle.Hud;

/// <summary>A few words for beginners, on a plate that is no larger than they are.</summary>
public sealed class HintPlate : Component
{
    private const float Margins = 20f,
        Ends = 6f;

    private Area place;
    private Sprite plate = null!;
    private Label label = null!;

    public string Text => label.Text;

    /// <param name="place">The longest text takes all of it.</param>
    public static HintPlate Add(SceneObject parent, Area place, int lines = 1)
    {
        Sprite plate = parent.AddPlate("BeginnersHint", "card.selected", place);
        Label label = plate.Object.AddLabel("Text", "", TypeScale.Strong, plate.LocalRect, align: TextAlign.Centre);
        label.MaxLines = lines;
        plate.Object.Active = false;
        return plate.Object.Add<HintPlate>(hint => (hint.place, hint.plate, hint.label) = (place, plate, label));
    }

    public void Write(string text)
    {
        label.Text = text;
        Fit(place);
        Fit(
            place
                .LeftPart(MathF.Ceiling(label.TextWidth) + 1f + Margins)
                .TopPart(MathF.Min(label.TextHeight + Ends, place.Height))
        );
    }

    private void Fit(Area room)
    {
        plate.Rect = room;
        label.Rect = plate.LocalRect.Inset(Margins / 2f, 0f); // After its plate, which has just resized it.
    }
}
