namespace SableFen.Game.Battle.Hud;

/// <summary>The rage bar fills by headshots; full, it can be fired.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>1 is a full bar.</summary>
    public void GiveBonusRage(float value)
    {
    }

    /// <summary>Fires the rage.</summary>
    public void BtnPowOnClick()
    {
    }

    public bool ReadyForRage() => false;

    /// <summary>The rage is over.</summary>
    public void BeginDisableFireEffect()
    {
    }

    /// <summary>Every glow of the buttons goes: the battle is over.</summary>
    public void DisableEffect()
    {
    }
}
