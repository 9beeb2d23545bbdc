using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>Screens that every part of the game uses.</summary>
public sealed partial class GuiManager
{
    private VMessageBox? _vMessageBox;
    private StartMenu? _startMenu;
    private LanguagePicker? _languagePicker;
    private NotifyLine? _notify;
    private ControlMap2D? _bigMap;

    public VMessageBox vMessageBox =>
        Screen(ref _vMessageBox, "Prefab/UI/GuiManager/_UICamera/220VMessageBox", box => box.Hide());

    public StartMenu startMenu => Screen(ref _startMenu, "Prefab/UI/StartMenu");

    public LanguagePicker languagePicker => Screen(ref _languagePicker, "Prefab/UI/LanguagePicker");

    public NotifyLine notify => Screen(ref _notify, "Prefab/UI/Notify");

    /// <summary>The world map.</summary>
    public ControlMap2D bigMap => Screen(ref _bigMap, "Prefab/UI/GuiManager/_UICamera/BigMap");

    /// <summary>The settings, and the menu of a battle.</summary>
    public OptionControllerController optionControllerController =>
        Controller<OptionControllerController>("Options", made => made.autoDeactiveOnLoadMap = false);

    /// <summary>All screens are made anew when they are next asked for: the language has changed.</summary>
    public void RebuildScreens()
    {
        bool onStartMenu = _startMenu.Exists(),
            onMap = _bigMap.Exists() && _bigMap.Object.Active;
        foreach (GuiController controller in _dicGui.Values.ToArray())
        {
            controller.DestroyThisUI();
        }

        foreach (SceneObject screen in _UIcamera.Children.ToArray())
        {
            screen.DestroyNow();
        }

        if (onStartMenu)
        {
            VSystem.instance.goSuperMenu = startMenu.Object;
        }

        if (onMap)
        {
            bigMap.Init();
            bigMap.Show();
        }
    }
}
