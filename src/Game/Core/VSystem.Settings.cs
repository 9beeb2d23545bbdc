namespace SableFen.Game.Core;

/// <summary>Settings that others act on, and what the battle's menu tells the battle.</summary>
public sealed partial class VSystem
{
    public const float minSensitivity = 0.1f;
    public const float maxSensitivity = 3f;

    /// <summary>The music may be heard from now on, if the player wants any; or it pauses.</summary>
    public event Action<bool>? MusicSettingChange;

    /// <summary>The player gave up the battle. True: it ends here with its result; false: back to the map without one.</summary>
    public event Action<bool>? BattleAbandoned;

    /// <summary>The battle goes on after its menu: its display comes back.</summary>
    public event Action? BattleMenuClosed;

    /// <summary>The battle gives way to its menu: its display goes.</summary>
    public event Action? BattleMenuOpened;

    public float GetSensitivity() => userData.sensitivity;

    /// <summary>From the slider's 0 to 1.</summary>
    public void SetSensitivity(float valueSlider) =>
        userData.sensitivity = minSensitivity + (maxSensitivity - minSensitivity) * valueSlider;

    public float GetValueSliderSen() => (userData.sensitivity - minSensitivity) / (maxSensitivity - minSensitivity);

    public void CallMusicSettingChange(bool heard) => MusicSettingChange?.Invoke(heard && userData.isEnableSoundBG);

    public void CallBattleAbandoned(bool withResult) => BattleAbandoned?.Invoke(withResult);

    public void BattleResumed() => BattleMenuClosed?.Invoke();

    /// <summary>Shows the menu over the battle. The state machine is told by whoever asks.</summary>
    public void ShowBattleMenu()
    {
        BattleMenuOpened?.Invoke();
        Ui.GuiManager.instance.Show(Ui.GuiManager.instance.optionControllerController);
    }
}
