/*
 * Makes a primary button with an empty caption, lays its own caption, an energy icon and a cost on
 * the face, and returns the button with the cost label, which reads "1" until the caller writes to
 * it.
 */
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>A button that starts a battle, with the energy that this takes.</summary>
public static class StartButton
{
    private const float CostWidth = 110f,
        IconSize = 40f;

    public static (Button Button, Label Energy) Add(SceneObject parent, string name, Area place, string caption, Action pressed)
    {
        Button button = parent.AddButton(name, "", place, pressed, ButtonKind.Primary);
        SceneObject face = button.Face!;
        Area room = face.Room();
        face.AddLabel("Label", caption, TypeScale.Heading, room.WithoutLeft(Metrics.Margin).WithoutRight(CostWidth), Palette.Ink);
        // Covers 88 to 48 units from the right edge, within the 110 that the caption leaves free.
        face.AddIcon("Energy", "energy", room.RightPart(88f).LeftPart(IconSize).Centre(IconSize, IconSize));
        return (
            button,
            face.AddLabel("EnergyCost", "1", TypeScale.Heading, room.WithoutRight(Metrics.Margin), Palette.Ink, TextAlign.Right)
        );
    }
}
