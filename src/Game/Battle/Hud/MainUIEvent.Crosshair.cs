/*
 * Keeps the crosshair, the gun's picture and name, and the place of the kill bar in step with the
 * weapon held. UpdateGunType chooses between the self-aiming mark and the ordinary crosshair, and
 * UpdateTaget opens the latter to the current spread. ShowTargetPanel and HideTargetPanel do this
 * through one delayed routine, of which only the latest request survives. UpdatePicGun and
 * UpdateMissionProgressPos stand apart and are given their gun by the caller.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Hud;

/// <summary>Crosshair and gun panel follow the gun in hand.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>Interface units for a unit of spread.</summary>
    private const float SpreadToUnits = 6.4f;

    internal OverHeatUIControl overHeat = null!;
    internal SceneObject TargetAutoAim = null!;
    internal Widget aim = null!;
    internal Sprite gunPicIngame = null!;
    internal Label lbGunName = null!;

    public TargetPanel targetPanel { get; internal set; } = null!;

    /// <summary>The crosshair of the gun in hand.</summary>
    public void UpdateGunType()
    {
        // A fighter's weapon comes first, then the player's gun, then the default. If all are
        // missing the crosshair stays as it was.
        gunConfigCur = (fighter?.currentWeapon?.rec ?? player.gun.gunConfig) ?? System.GetDefaultGun();
        if (gunConfigCur == null)
        {
            return;
        }

        bool aimsItself = (GunType)gunConfigCur.gunType == GunType.AutoAim;
        // Only one of the two marks may show, so each branch settles both.
        TargetAutoAim.SetActiveWithChildren(aimsItself);
        if (aimsItself)
        {
            targetPanel.DisableAll();
        }
        else
        {
            targetPanel.SetTypeTarget(gunConfigCur);
        }
    }

    /// <summary>Opens the crosshair as far as the gun spreads now.</summary>
    public void UpdateTaget()
    {
        if (System.curSceneID == SceneID.Map)
        {
            return;
        }

        // A spread that is not a number is logged and the last opening kept, so it never reaches
        // the panel.
        if (float.IsNaN(Gun.curRadius))
        {
            Log.Error($"Wrong calculation !!! {Gun.curAccuracy} : {Gun.minAccuracy} : {Gun.maxAccuracy} : {Gun.curRadius}");
            return;
        }

        // A radius of 5 opens the crosshair by 32 units.
        targetPanel.UpdateAccuracy(Gun.curRadius * SpreadToUnits);
    }

    public void ShowTargetPanel(float delay) => ShowTargetPanel(delay, true);

    public void HideTargetPanel(float delay) => ShowTargetPanel(delay, false);

    /// <summary>The gun's name and sprite.</summary>
    public void UpdatePicGun(int idGun)
    {
        if (ConfigManager.instance.configItem.GetConfigByID(idGun) is { } gun)
        {
            string sprite = GunSprites.SilhouetteName(gun.picName);
            // If the atlas lacks the silhouette the former picture stays, while name and heat
            // display still change.
            if (Atlases.Has(Sprite.InterfaceAtlas, sprite))
            {
                gunPicIngame.SpriteName = sprite;
            }

            lbGunName.Text = VUtil.GetString(gun.idName);
            overHeat.RefreshInGame(idGun);
        }
    }

    /// <summary>The kills' bar makes room for a clip counter of two or three digits.</summary>
    public void UpdateMissionProgressPos(UpgradeWeaponRecord? gunConfig)
    {
        if (gunConfig != null)
        {
            // The mod's bonus counts too, cut to a whole number: 95 and 10 make 105, so the bar
            // goes to -143; a clip of 30 alone gives -120.
            int clip = gunConfig.clipSize + (int)ModManager.Instance.GetActiveModStat(ModType.MoreBullet, checkWQ: true);
            float x =
                clip < 10 ? -100f
                : clip < 100 ? -120f
                : -143f;
            missionProgressHolder.LocalPosition = missionProgressHolder.LocalPosition with { X = x };
        }
    }

    /// <summary>What was asked for last holds.</summary>
    private void ShowTargetPanel(float delay, bool visible)
    {
        // The routine is stopped by its method's name, so an earlier request still waiting can't
        // undo this one.
        StopRoutine(nameof(SetVisibleTargetPanel));
        StartRoutine(SetVisibleTargetPanel(delay, visible));
    }

    private IEnumerator<Wait> SetVisibleTargetPanel(float delay, bool visible)
    {
        if (delay > 0f)
        {
            yield return Wait.Seconds(delay);
        }

        if (visible)
        {
            // The type comes first, as it selects the crosshair that is then opened.
            UpdateGunType();
            UpdateTaget();
        }
        else
        {
            targetPanel.DisableAll();
            TargetAutoAim.SetActiveWithChildren(false);
        }
    }
}
