/*
 * Show keeps a text and an action and opens the screen; Refresh puts the kept text into the label
 * that Build made. A click on the cover ends in OnBack, which closes the prompt and then runs the
 * action.
 */
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>A prompt over everything that runs an action at the next click, Enter or Space.</summary>
[Template("Prefab/UI/VTouchAction")]
public sealed class VTouchAction : GameScreen
{
    private string text = "";
    private Label txt = null!;

    public event Action? action;

    public static VTouchAction instance => GuiManager.instance.Get<VTouchAction>();

    public override ScreenLayer Layer => ScreenLayer.Alert;

    /// <param name="txt">In the player's language.</param>
    public void Show(string txt, Action? action)
    {
        (text, this.action) = (txt, action);
        Open();
    }

    public void Hide() => Close();

    public override void Refresh() => txt.Text = text;

    protected override void Build()
    {
        SceneObject cover = Object.AddCover("Cover", 0.5f).Object;
        cover.Get<TouchArea>()!.Clicked += OnBack;
        cover.Add<ContinueKey>();
        SceneObject plate = Object.AddPlate("Plate", "panel", Object.Room().Centre(520f, 64f)).Object;
        txt = plate.AddLabel("Text", "", TypeScale.Heading, plate.Room().Inset(Metrics.Inset, 0f), align: TextAlign.Centre);
    }

    /// <summary>Without an action it stays.</summary>
    protected override void OnBack()
    {
        if (action is { } stored)
        {
            // Hidden before the action runs, so an action that calls Show again leaves its new
            // prompt open; the other way round, this call would close it.
            Hide();
            stored();
        }
    }
}
