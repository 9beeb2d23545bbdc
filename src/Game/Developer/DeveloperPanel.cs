/*
 * Lays out rows of controls on one plate that grows with them. Created makes the cover and the
 * plate and then calls the subclass's Build, whose calls to the Add helpers each take their place
 * from NextRow. Open and BackToBattle are a pair: they swap the panel with the battle's display
 * and set the game's next state.
 */
using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Developer;

/// <summary>A developer's panel over a paused battle: a column of plain controls, in English only.</summary>
public abstract class DeveloperPanel : Component
{
    private const float Width = 340f,
        RowHeight = 40f;

    private Sprite plate = null!;
    private int rows;

    protected static VSystem Game => VSystem.instance;

    /// <summary>Pauses the battle and puts the panel in the place of its display.</summary>
    public static void Open(GuiController controller)
    {
        GuiManager gui = GuiManager.instance;
        gui.Show(controller);
        gui.Hide(gui.mainUIController);
        Game.gameNextState = GameState.GAME_STATE_IGM;
    }

    protected static void BackToBattle(GuiController controller)
    {
        GuiManager gui = GuiManager.instance;
        gui.Hide(controller);
        gui.Show(gui.mainUIController);
        Game.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
    }

    protected abstract void Build();

    protected sealed override void Created()
    {
        Object.Get<Panel>()!.SortOrder = (int)ScreenLayer.Dialog;
        Object.AddCover("Cover", 0.3f);
        // Begins with no rows, only a gap above and below, and must exist before Build, since the
        // helpers add to it.
        plate = Object.AddPlate("Frame", "panel", Object.Room().Centre(Width, 2f * Metrics.Gap));
        Build();
    }

    protected void AddButton(string name, string text, Action clicked) =>
        plate.Object.AddButton(name, text, NextRow(), clicked, ButtonKind.Primary);

    /// <param name="group">Switches of one group other than 0 are one choice.</param>
    protected Toggle AddSwitch(string name, string text, bool isOn, int group = 0)
    {
        Toggle toggle = plate.Object.AddToggle(name, Titled(name, text).RightPart(58f), isOn);
        toggle.Group = group;
        return toggle;
    }

    protected TextInput AddNumber(string name, string text, int value)
    {
        TextInput input = plate.Object.AddInput(name, Titled(name, text).RightPart(140f));
        input.Text = value.ToString(CultureInfo.InvariantCulture);
        return input;
    }

    private Area Titled(string name, string text)
    {
        Area row = NextRow();
        // The title leaves 150 units on the right, enough for the widest control, the number input
        // of 140.
        plate.Object.AddLabel($"{name}Title", text, TypeScale.Strong, row.WithoutRight(150f), Palette.Ash);
        return row;
    }

    private Area NextRow()
    {
        // The plate grows before its rectangle is read, so the row is measured from the new top
        // edge. The first row is not moved; the third, with rows at 2, goes down by twice the
        // row's height and spacing.
        plate.Height += RowHeight + Metrics.Hair;
        return plate.LocalRect.Inset(Metrics.Gap).TopPart(RowHeight).Move(0f, -rows++ * (RowHeight + Metrics.Hair));
    }
}
