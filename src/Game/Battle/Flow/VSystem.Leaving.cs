/*
 * Ends a battle that the player gives up, in one of two ways. LeaveBattle clears the battle away,
 * saves and heads for the map, while EndEndlessRun stays and shows the result screen. Both first
 * decide the battle as Abandoned and hold the zombies, and both finish with ReportAbandoned, which
 * logs the end and leaves CANCEL for the map to find.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Battle.Targets;
using SableFen.Game.Events.GunChallenge;
using SableFen.Game.Fx;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Core;

/// <summary>The player gives up the battle.</summary>
public sealed partial class VSystem
{
    /// <summary>Back to the map without a result. The battle stands still while the picture fades.</summary>
    public void LeaveBattle()
    {
        Gameplay battle = Gameplay.instance;
        GuiManager gui = GuiManager.instance;
        // Comes first because other code asks whether the battle is decided: a victim then takes
        // no more damage, and an open revive offer hides itself.
        battle.Decide(Gameplay.Outcome.Abandoned);
        battle.PauseAllZombie(ZombieHold.End);
        player?.gun.EndRide();
        gui.autoShowMonkeyEvent = IsCrossbowTrial;
        // Has to be read before missiontype is set back to Normal below, or it would be false
        // after a region mission too.
        gui.autoShowQ = missiontype == MissionType.RegionMission;
        Clock.Normalize();
        missiontype = MissionType.Normal;
        endBattle = true;

        gui.comboController.combo?.EndCombo();
        MainUIEvent.Instance?.DisableEffect();
        SoundManager.instance.StopSoundBack();
        // Routines run separately on the battle, the spawner and the player, so each must be
        // stopped, or it could go on acting during the fade.
        battle.StopAllRoutines();
        InitPosZombie.instance.StopAllRoutines();
        if (player is { } fighter)
        {
            fighter.gun.isEndBattle = true;
            fighter.StopAllRoutines();
            fighter.gun.ReAddBullet(); // Before the save, or closing the game during the fade would lose them.
        }

        GuiChallengeEvent.RestoreIndexInShop();
        SaveGameLocal(false);
        gameNextState = GameState.GAME_STATE_LOADING_MAP;
        isHoldPauseButton = false;
        currentSkinRecord = null;
        gui.bigMap.ActiveAPBar(PlayerData.SellingAPType.OFFLINE);
        gui.Existing<PVPRespawnUI>()?.Hide();
        gui.Existing<PVPKillerLog>()?.Close();
        gui.Existing<BuyArrowUI>()?.Close();
        ReportAbandoned();
    }

    /// <summary>An endless or AR run is over here and now, with its result.</summary>
    public void EndEndlessRun()
    {
        Gameplay battle = Gameplay.instance;
        battle.Decide(Gameplay.Outcome.Abandoned);
        battle.PauseAllZombie(ZombieHold.End);
        // Stops the spawning only; unlike LeaveBattle, this leaves the battle's other routines and
        // the player's alone.
        battle.StopAllSpawnZombieCoroutine();
        gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        SoundManager.instance.SetEnableSoundBG();
        GuiManager.instance.Show(GuiManager.instance.uiResultControl);
        ReportAbandoned();
    }

    private void ReportAbandoned()
    {
        // Without a battle record the last mission's id stays as it was.
        if (missiontype == MissionType.Normal && Gameplay.instance.currBattle is { } record)
        {
            crtPassedMissionId = record.battleInfoID;
        }

        TrackingManager.LogEndMission(false, "QUIT", LogDashboard.ALL);
        previousBattleStatus = PreviousBattleStatus.CANCEL;
        LogEndBattleInfos("Abandon");
    }

    internal void LogEndBattleInfos(string outcome)
    {
        var region = regionManager.curRegion;
        // The player may be missing: the lookup then gets -1, and if it finds no record the gun is
        // logged as an empty name.
        string gun = Config.ConfigManager.instance.configItem.GetConfigByID(player?.gun.gunID ?? -1)?.picName ?? "";
        trackingManager.LogFirebase_EndBattleInfos(
            region.RegionId,
            $"{region.curMissionTypeManual4Log}",
            region.curMissionId,
            gun,
            outcome
        );
    }
}
