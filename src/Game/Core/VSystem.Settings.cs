namespace SableFen.Game.Core;

/// <summary>Settings that others act on, and what the battle's menu tells the battle.</summary>
public sealed partial class VSystem
{
    public const float minSensitivity = 0.1f;
    public const float maxSensitivity = 3f;

    /// <summary>The battle goes on after its menu: its display comes back.</summary>
    public event Action? BattleMenuClosed;

    /// <summary>The battle gives way to its menu: its display goes.</summary>
    public event Action? BattleMenuOpened;

    public float GetSensitivity() => userData.sensitivity;

    /// <summary>From the slider's 0 to 1.</summary>
    public void SetSensitivity(float valueSlider) =>
        userData.sensitivity = minSensitivity + (maxSensitivity - minSensitivity) * valueSlider;

    public float GetValueSliderSen() => (userData.sensitivity - minSensitivity) / (maxSensitivity - minSensitivity);

    public void BattleResumed() => BattleMenuClosed?.Invoke();

    /// <summary>Shows the menu over the battle. The state machine is told by whoever asks.</summary>
    public void ShowBattleMenu()
    {
        BattleMenuOpened?.Invoke();
        Ui.GuiManager.instance.Show(Ui.GuiManager.instance.optionControllerController);
    }
}
