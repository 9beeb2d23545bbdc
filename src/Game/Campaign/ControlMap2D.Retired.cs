namespace SableFen.Game.Campaign;

/// <summary>Receivers that icon tables and layouts may still name. Nothing lies behind them.</summary>
public sealed partial class ControlMap2D
{
    public void Lab(int idMark) { }

    public void Setting(int idMark) { }

    public void LevelInfoClick() { }

    public void OpenSettingsOniOSDevice() { }

    public void CheckFreeBox() { }
}
