using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>Opens and closes one screen. Override Show where the screen takes parameters or decides itself whether to open.</summary>
public abstract class GuiController<T>() : GuiController(GuiManager.TemplateOf<T>())
    where T : GameScreen
{
    /// <summary>The screen, while it exists.</summary>
    protected T? Part => GuiManager.instance.Existing<T>();

    protected override void Show(params object[] parameters) => Part?.Open();

    public override void Hide(params object[] parameters) => Part?.Close();

    protected sealed override SceneObject Create() => GuiManager.instance.Get<T>().Object;
}
