using System.Reflection;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>
/// Owner of every screen. <see cref="Get{T}"/> reaches any of them; a feature gives its screens and controllers their names
/// in a partial file of its own, a line each.
/// </summary>
public sealed partial class GuiManager : SingletonMono<GuiManager>
{
    private readonly Dictionary<Type, GameScreen> screens = [];
    private readonly Dictionary<Type, GuiController> controllers = [];
    private readonly Dictionary<string, GuiController> _dicGui = [];

    /// <summary>Everything that is drawn as interface hangs below it.</summary>
    public SceneObject _UIcamera { get; private set; } = null!;

    public TextChangeEff textChangeEff { get; private set; } = null!;

    /// <summary>The screens that are open.</summary>
    public ScreenStack Screens { get; } = new();

    /// <summary>The screen of this type. It is made, closed, when first asked for, and again should it be destroyed.</summary>
    public T Get<T>()
        where T : GameScreen
    {
        if (Existing<T>() is { } kept)
        {
            return kept;
        }

        T made = Templates.Create(TemplateOf<T>(), _UIcamera)!.Get<T>()!;
        screens[typeof(T)] = made;
        return made;
    }

    internal static string TemplateOf<T>()
        where T : GameScreen =>
        typeof(T).GetCustomAttribute<TemplateAttribute>()?.Path
        ?? throw new InvalidOperationException($"The screen {typeof(T).Name} names no template.");

    /// <summary>The screen of this type if it exists; never makes it.</summary>
    public T? Existing<T>()
        where T : GameScreen => (T?)screens.GetValueOrDefault(typeof(T)).OrNone();

    /// <summary>Opens a controller's screen; makes it first when it does not exist.</summary>
    public void Show(GuiController controller, params object[] parameters)
    {
        string key = controller.Object.Name;
        if (!_dicGui.ContainsKey(key))
        {
            controller.Init();
            _dicGui[key] = controller;
        }

        controller.ShowMade(parameters);
    }

    /// <summary>Closes a controller's screen. It is kept, and opens again at once.</summary>
    public void Hide(GuiController controller, params object[] parameters)
    {
        if (_dicGui.ContainsKey(controller.Object.Name))
        {
            controller.Present(false);
            controller.Hide(parameters);
        }
    }

    public void RemoveGuiObject(GuiController controller) => _dicGui.Remove(controller.Object.Name);

    protected override void Created()
    {
        UiRoot root = UiRoot.Create("_UICamera");
        root.Object.Add<GlobalData>();
        _UIcamera = root.Object;

        // On a root of its own, so that it outlasts a change of language. Texts rise to the top bar's balances.
        SceneObject changes = UiRoot.Create("BalanceChanges").Object;
        changes.Add<GlobalData>();
        Area below = changes.Room().WithoutTop(TopBar.Height + RisingText.lenghtMove).TopPart(48f);
        SceneObject centre = changes.AddGroup("Centre", below.RightPart(TopBar.BalancesWidth)).Object;
        textChangeEff = changes.Add<TextChangeEff>(made => made.goCen = centre);
        WatchLoadings();
    }

    protected override void Started()
    {
        Get<LogoController>().Open();
        WatchSpending();
    }

    protected override void Step()
    {
        StepReopening();
        VSystem.instance?.UpdateDeliveryTime();
        VSystem.instance?.autoPlay.Update();
    }

    /// <summary>The controller of this type; it sits on an object of its own.</summary>
    private T Controller<T>()
        where T : GuiController, new()
    {
        if (!controllers.TryGetValue(typeof(T), out GuiController? controller))
        {
            controllers[typeof(T)] = controller = new SceneObject(typeof(T).Name, Object).Add<T>();
        }

        return (T)controller;
    }
}

/// <summary>A controller whose screen hides by rotating edge-on.</summary>
public interface IHidesByRotation;
