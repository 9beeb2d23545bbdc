namespace SableFen.Game.Ui;

/// <summary>Screens that every part of the game uses.</summary>
public sealed partial class GuiManager
{
    private VMessageBox? _vMessageBox;

    public VMessageBox vMessageBox => Screen(ref _vMessageBox, "Prefab/UI/GuiManager/_UICamera/220VMessageBox", box => box.Hide());
}
