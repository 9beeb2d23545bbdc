namespace SableFen.Game.Battle.Hud;

/// <summary>The fire button and the time between two shots.</summary>
public sealed partial class MainUIEvent
{
    public enum eCountFireRate { Counting, End }

    /// <summary>Seconds since the last shot, while the next one must wait.</summary>
    public float countFireRate;

    /// <summary>Counting after a shot; at its end the next one may go.</summary>
    public eCountFireRate countFireRateState = eCountFireRate.End;

    /// <summary>The button is held, and a gun that may be held fires on its own.</summary>
    public bool isFireBtnPressed { get; set; }

    /// <summary>The fire button went down, or up.</summary>
    public void OnFireBtnPressEvent(bool pressed) => isFireBtnPressed = pressed;

    public void SimulateFireButtonFressed(bool pressed) => OnFireBtnPressEvent(pressed);

    // One pull of the trigger; written with the weapons.
    partial void FireBtnOnClick(bool isFirstTime);
}
