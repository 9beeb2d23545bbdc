/*
 * Readies the battle HUD once, when Started calls SetUp, and afterwards keeps the button for
 * changing sides in step with the player's stand point. SetUp takes the equipped gun's row and
 * clears the firing state before it sets out the buttons, supplies and modes. From then on
 * StepTurnButton compares player.newpos with turnsAt in each frame and calls SetUpTurnButton only
 * when they differ.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Battle.Hud;

/// <summary>Once for each battle: what its kind shows and what it does without.</summary>
public sealed partial class MainUIEvent
{
    internal SceneObject corners = null!;
    internal Grid supplies = null!;

    /// <summary>
    /// The newpos for which the button was last worked out. It may be null, and StandPoint then
    /// falls back to the configured start.
    /// </summary>
    private ConfigPlayerPositionRecord? turnsAt;

    private static bool IsTutorialRunning => System.isShowFirstPlay && !TutorialManager.instance.IsTutorialEnd();

    /// <summary>Where the player stands now; at first where the battle begins.</summary>
    private static ConfigPlayerPositionRecord? StandPoint =>
        player.newpos
        ?? ConfigManager.instance.configPlayerPos.GetConfigBySceneId((ushort)System.curSceneID, System.GetPlayerPosIndex());

    private void SetUp()
    {
        gunConfigCur = System.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1);
        isFireBtnPressed = isFireBtnHovered = false;
        countFireRate = 0f;
        countFireRateState = eCountFireRate.End;

        SetUpWorldOps();
        SetUpTrials();
        SetUpTurnButton();
        SetUpRage();
        alert.Object.LocalScale = Shrunk;
        ShowSupply(btnAidKit, txtAidKitCount, player.aidKitCount, 0);
        ShowSupply(btnGrenades, txtGrenadesCount, player.grenadesCount, 0);
        SetUpCheats();
        overHeat.GetDataIngame();
        ShowZoomSniperUI(false);
        SetUpAr();
        btnPow.Active = System.userData.FurthestRegion >= 2 && !System.isInPvpBattle() && System.missiontype != MissionType.AR;
        btnChangeGun.Active = RegionKind == RegionMissionType.PvP;
        // Lays the grid out once more after the last buttons are switched; the call in
        // ShowTurnButton comes before them and is skipped in PvP and AR.
        supplies.Reposition();
        UnlockManager.HideUntil(UnlockManager.UNLOCKINDEX.AP_BTN_FIRE, Object, btnFireBG);
        UnlockManager.HideUntil(UnlockManager.UNLOCKINDEX.AP_BTN_RELOAD, Object, btnReload, btnAidKit, btnGrenades);
        if (Gun.HandsCamera is { } hands)
        {
            UnlockManager.HideUntil(UnlockManager.UNLOCKINDEX.PLAYER_HAND_GUN, Object, hands.Object);
        }
    }

    /// <summary>The next stand point may be open to one side only.</summary>
    private void StepTurnButton()
    {
        // During a run the difference simply remains, so the change is taken up in the first frame
        // after the player has stopped.
        if (turnsAt != player.newpos && !player.isMoving)
        {
            SetUpTurnButton();
        }
    }

    private void SetUpTurnButton()
    {
        // Noted even where the button is left alone, or StepTurnButton would come back here in
        // every frame.
        turnsAt = player.newpos;
        if (!System.isInPvpBattle() && System.missiontype != MissionType.AR && StandPoint is { } place)
        {
            // Equal values, whether both sides are open or neither, hide the button.
            ShowTurnButton(place.SwitchL != place.SwitchR);
        }
    }

    private void ShowTurnButton(bool shown)
    {
        obSwitchDir.Active = shown;
        runEffect.Active = shown && IsTutorialRunning;
        supplies.Reposition();
    }
}
