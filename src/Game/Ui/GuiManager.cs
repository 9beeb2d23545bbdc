using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>
/// Owner of every screen. A feature adds its screens in a partial file of its own: a controller with
/// <see cref="Controller{T}"/>, a screen made on first use with <see cref="Screen{T}"/>.
/// </summary>
public sealed partial class GuiManager : SingletonMono<GuiManager>
{
    private static readonly Vector3 HiddenScale = new(0.001f);

    private readonly Dictionary<Type, GuiController> controllers = [];
    private readonly Dictionary<string, GuiController> _dicGui = [];

    /// <summary>Everything that is drawn as interface hangs below it.</summary>
    public SceneObject _UIcamera { get; private set; } = null!;

    /// <summary>Opens a screen; makes it first when it does not exist.</summary>
    public void Show(GuiController controller, params object[] parameters)
    {
        string key = controller.Object.Name;
        if (!_dicGui.ContainsKey(key))
        {
            SceneObject screen = controller.Init();
            screen.SetParent(_UIcamera, keepPose: false);
            screen.LocalScale = Vector3.One;
            _dicGui[key] = controller;
        }
        else if (controller.guiObject.Exists())
        {
            Present(controller, true);
        }

        controller.Show(parameters);
    }

    /// <summary>Closes a screen. It stays, too small to be seen or touched, and opens again at once.</summary>
    public void Hide(GuiController controller, params object[] parameters)
    {
        if (_dicGui.ContainsKey(controller.Object.Name))
        {
            Present(controller, false);
            controller.Hide(parameters);
        }
    }

    public void RemoveGuiObject(GuiController controller) => _dicGui.Remove(controller.Object.Name);

    protected override void Created()
    {
        UiRoot root = UiRoot.Create("_UICamera");
        root.Object.Add<GlobalData>();
        _UIcamera = root.Object;
        WatchLoadings();
    }

    protected override void Started()
    {
        Templates.Create("Prefab/UI/Logos", _UIcamera);
        WatchSpending();
    }

    protected override void Step()
    {
        StepReopening();
        VSystem.instance?.UpdateDeliveryTime();
        VSystem.instance?.autoPlay.Update();
    }

    /// <summary>The HUD is rotated edge-on instead of scaled down, so that its animations go on.</summary>
    private static void Present(GuiController controller, bool shown)
    {
        if (!controller.guiObject.Exists())
        {
            return;
        }

        if (controller is IHidesByRotation)
        {
            controller.guiObject.LocalAngles = shown ? default : new Vector3(0f, 90f, 0f);
        }
        else
        {
            controller.guiObject.LocalScale = shown ? Vector3.One : HiddenScale;
        }
    }

    /// <summary>The controller of its kind; it sits on an object of its own. Its template lies below "Prefab/UI/".</summary>
    private T Controller<T>(string prefabName, Action<T>? setUp = null)
        where T : GuiController, new()
    {
        if (!controllers.TryGetValue(typeof(T), out GuiController? controller))
        {
            controllers[typeof(T)] = controller = new SceneObject(typeof(T).Name, Object).Add<T>(made =>
            {
                made.PrefabName = prefabName;
                setUp?.Invoke(made);
            });
        }

        return (T)controller;
    }

    /// <summary>A screen that is made when somebody first asks for it, and again should it be destroyed.</summary>
    private T Screen<T>(ref T? cached, string template, Action<T>? prepare = null)
        where T : Component
    {
        if (cached.Exists())
        {
            return cached;
        }

        SceneObject screen = Templates.Create(template, _UIcamera)
            ?? throw new InvalidOperationException($"The screen {template} has no template.");
        cached = screen.Get<T>() ?? throw new InvalidOperationException($"The screen {template} has no {typeof(T).Name}.");
        prepare?.Invoke(cached);
        return cached;
    }
}

/// <summary>A controller whose screen hides by rotating edge-on.</summary>
public interface IHidesByRotation;
