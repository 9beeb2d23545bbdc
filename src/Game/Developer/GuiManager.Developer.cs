/*
 * Gives the developers' overlay panels typed access through the manager: each property asks
 * Controller for its own controller type on every read and stores nothing itself.
 */
using SableFen.Game.Developer;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public UIReplayControl uiReplayControl => Controller<UIReplayControl>();

    public UIShowHideModelControl uiShowHideModelControl => Controller<UIShowHideModelControl>();

    public GuiSpawnZombieController guiSpawnZombieController => Controller<GuiSpawnZombieController>();

    public GuiMovingSettingController uiMovingSettingController => Controller<GuiMovingSettingController>();

    public GuiPlayerSettingController uiPlayerSettingController => Controller<GuiPlayerSettingController>();
}
