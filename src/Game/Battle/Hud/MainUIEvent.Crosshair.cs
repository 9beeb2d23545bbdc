using SableFen.Game.Config;

namespace SableFen.Game.Battle.Hud;

/// <summary>Crosshair and gun panel follow the gun in hand.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>The crosshair of the gun in hand.</summary>
    public void UpdateGunType()
    {
    }

    /// <summary>Opens the crosshair as far as the gun spreads now.</summary>
    public void UpdateTaget()
    {
    }

    public void ShowTargetPanel(float delay)
    {
    }

    public void HideTargetPanel(float delay)
    {
    }

    /// <summary>A shot of the player struck: the crosshair answers.</summary>
    public void MarkHit(bool head, bool killed)
    {
    }

    public void UpdatePicGun(int idGun)
    {
    }

    public void UpdateMissionProgressPos(UpgradeWeaponRecord? gunConfig)
    {
    }
}
