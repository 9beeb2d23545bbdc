/*
 * Turns a click on a HUD object into the action its name stands for. OnClick is the dispatcher,
 * and names it doesn't know go on to OnCheat when cheats are on. Several handlers have two paths:
 * in a match against other players they act on fighter and return, otherwise they act on the gun
 * or player and keep the usage counts. Renaming a button in the scene therefore means changing its
 * case here.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Services;

namespace SableFen.Game.Battle.Hud;

/// <summary>What each button does, by its name. Keys press the same buttons.</summary>
public sealed partial class MainUIEvent
{
    internal SceneObject btnAidKit = null!,
        btnGrenades = null!,
        btnReload = null!,
        btnChangeGun = null!;

    /// <summary>One of the HUD's buttons was clicked: the one given, or else the one under the pointer.</summary>
    public void OnClick(SceneObject? clicked)
    {
        // With nothing clicked and nothing under the pointer the name is null, which matches no
        // case.
        switch ((clicked ?? Pointer.Hovered)?.Name)
        {
            case "ReloadBtn":
                ReloadBtnOnClick();
                break;
            case "BtnChangeGun":
                BtnChangeGunOnClick();
                break;
            case "BtnGrenades":
                BtnGrenadesOnClick();
                break;
            case "BtnAidKit":
                BtnAidKitOnClick();
                break;
            case "IGMBtn":
                IGMBtnOnClick();
                break;
            case "BtnPow":
                BtnPowOnClick();
                break;
            case "SwitchBtn":
                SwitchBtnOnClick();
                break;
            case "BtnCapture":
                BtnCaptureOnClick();
                break;
            case "BtnResetAR":
                System.ResetPlayerPos();
                break;
            // An ability that isn't ready fails its guard, so the click does nothing here; with
            // cheats on it reaches OnCheat, which has no case for it either.
            case "SpAbFireBtn" when player.IsFireSpAbReady():
                player.UseFireSpAb();
                break;
            case "SpAbIceBtn" when player.IsNovaSpAbReady():
                player.UseNovaSpAb();
                break;
            case "SpAbLightningBtn" when player.IsLightningSpAbReady():
                player.UseLightningSpAb();
                break;
            // The pattern needs a name, so one of the two objects exists and the null-forgiving
            // mark holds.
            case { } other when System.isUseCheat:
                OnCheat(other, (clicked ?? Pointer.Hovered)!);
                break;
        }
    }

    /// <summary>The display has no such button while the sharing service is dormant.</summary>
    public static void BtnCaptureOnClick()
    {
        if (!System.endBattle)
        {
            GetSocialManager.Instance.TakeScreenshotAndShowReview();
        }
    }

    public void ReloadBtnOnClick() => Gun.PressReload();

    public void BtnChangeGunOnClick()
    {
        if (fighter != null)
        {
            fighter.SwitchGun();
            HideTargetPanel(0f);
            // After 0.1 seconds the crosshair is built again from the weapon the fighter then
            // holds. Each request stops the one still waiting.
            ShowTargetPanel(0.1f);
            return;
        }

        Gun.ChangeGun();
        // Worked out after the change of gun. An empty slot yields the default value instead of an
        // exception.
        btnPow.Active =
            System.userData.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1) != Player.GUNID.Sniper_AWM
            && System.missiontype != MissionType.AR;
        // The row is laid out again because the button above may have come or gone.
        supplies.Reposition();
    }

    public void BtnGrenadesOnClick()
    {
        if (fighter != null)
        {
            fighter.ThrowGrenade();
            return;
        }

        SetActiveBtnGrenadeEffect(false);
        player.ThrowGrenades(grenadeCountEffect);
        System.IncreaseTrackingTotalGrenadesUsed(1);
    }

    public void BtnAidKitOnClick()
    {
        if (fighter != null)
        {
            // At full health the press is ignored, and no kit is asked for.
            if (fighter.Hp < fighter.MaxHP)
            {
                fighter.Heal();
                ShowHealth();
            }

            return;
        }

        player.UseAidKid(aidCountEffect, tweealphRestoreHPOB);
        System.IncreaseTrackingTotalAidKitUsed(1);
    }

    /// <summary>Pause.</summary>
    public void IGMBtnOnClick()
    {
        // While the flag is set, neither the menu nor the change of state happens.
        if (!System.isHoldPauseButton)
        {
            System.ShowBattleMenu();
            System.gameNextState = GameState.GAME_STATE_IGM;
        }
    }

    /// <summary>Only guns with a scope answer.</summary>
    public void BtnZoom() => Gun.SniperZoom();

    public void StopGunAnimation() => Gun.StopShotting();
}
