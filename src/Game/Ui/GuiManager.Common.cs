/*
 * Names the shared screens and rebuilds the interface after a change of language. Each property
 * goes through Get, so reading one makes the screen if it is missing, while RebuildScreens asks
 * Existing where it must not make any.
 */
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>Screens that every part of the game uses.</summary>
public sealed partial class GuiManager
{
    public VMessageBox vMessageBox => Get<VMessageBox>();

    public StartMenu StartMenu => Get<StartMenu>();

    public LanguagePicker LanguagePicker => Get<LanguagePicker>();

    public NotifyLine Notify => Get<NotifyLine>();

    /// <summary>The world map.</summary>
    public ControlMap2D bigMap => Get<ControlMap2D>();

    /// <summary>All screens are made anew when they are next asked for: the language has changed.</summary>
    public void RebuildScreens()
    {
        // Read before anything is destroyed, because afterwards Existing finds none of these
        // screens.
        bool onStartMenu = Existing<StartMenu>() is { IsOpen: true };
        bool onMap = Existing<ControlMap2D>() is { IsOpen: true };
        bool hadMap = Existing<ControlMap2D>() != null;

        foreach (GuiController controller in _dicGui.Values.ToArray())
        {
            controller.DestroyThisUI();
        }

        foreach (SceneObject screen in _UIcamera.Children.ToArray())
        {
            if (screen.Get<GameScreen>() is { IsOpen: true, OutlastsLanguage: true } kept)
            {
                kept.Refresh();
            }
            else
            {
                // Closed screens go too, even those that outlast a language; Get makes them anew
                // in the new language.
                screen.DestroyNow();
            }
        }

        if (onStartMenu)
        {
            StartMenu.Open();
            // The menu is a new object now, so the reference held by VSystem has to follow.
            VSystem.instance.goSuperMenu = StartMenu.Object;
        }

        if (hadMap)
        {
            bigMap.Init();
        }

        if (onMap)
        {
            bigMap.Show();
        }
    }
}
