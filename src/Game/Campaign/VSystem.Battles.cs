/*
 * Starts the battle chosen by missiontype: picks a scene, checks that it loads and that there is
 * something to fight, then hands over to LoadingManager. LoadBattleScene drives this;
 * ChooseBattleScene and HasWaves answer for it from the mission selected beforehand. When a check
 * fails, the game goes back to the map, and BattleWithoutPlace lets subscribers return what was
 * paid.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>Where the next battle is fought.</summary>
public sealed partial class VSystem
{
    /// <summary>A battle that cannot be loaded: whoever took energy for it gives it back.</summary>
    public event Action? BattleWithoutPlace;

    private const int TitleNotice = 5178;

    private void LoadBattleScene()
    {
        // End stands for "no scene". If the choice throws, these starting values remain for the
        // check and the log below.
        SceneID scene = SceneID.End;
        string name = "";
        bool canBeFought = false;
        try
        {
            (scene, name) = ChooseBattleScene();
            canBeFought = scene != SceneID.End && BundleUtil.LoadScene(scene, name) != null && HasWaves();
        }
        catch (InvalidOperationException fault)
        {
            Log.Error(fault); // A whole table is missing.
        }

        if (!canBeFought)
        {
            Log.Error(
                $"Battle {(missiontype == MissionType.RegionMission ? curRegionBattleId : missiontype)} cannot be fought: its row, its waves or its place ({scene} {name}) is missing."
            );
            // The log, this call and the event all run before missiontype is reset, so they still
            // see the kind of battle that failed.
            CheckReStoreBoostIfUnused();
            BattleWithoutPlace?.Invoke();
            missiontype = MissionType.Normal;
            gameNextState = GameState.GAME_STATE_LOADING_MAP;
            ReportMissingScene();
            return;
        }

        if (missiontype != MissionType.RegionMission)
        {
            // Comes after the checks, so a refused battle is not tracked as begun.
            TrackingManager.BeginBattle(GetMissionType(), GetCurMissionSelect().battleInfoID);
        }

        LoadingManager.instance.LoadToScene(scene, name);
    }

    /// <summary>A battle of the regions without anybody in it would be won at once.</summary>
    private bool HasWaves()
    {
        if (missiontype != MissionType.RegionMission || regionMissionType == RegionMissionType.PvP)
        {
            return GetCurBattle() != null;
        }

        ConfigManager tables = ConfigManager.instance;
        // A missionID of 0 needs no lookup; any other must have at least one row in
        // configMissionRegion.
        return !tables.configZombieRegion.isEmpty
            && GetCurBattle() is { } battle
            && (battle.missionID == 0 || tables.configMissionRegion.GetConfigByMission(battle.missionID) is { Count: > 0 });
    }

    private (SceneID Scene, string Name) ChooseBattleScene()
    {
        switch (missiontype)
        {
            case MissionType.AR:
                return (SceneID.ARMap01, "ARMap01");
            case MissionType.Endless:
                return (SceneID.RailRoad, "Railroad");
        }

        MisssionInfo mission = GetCurMissionSelect();
        if (mission.battleInfoID == 0)
        {
            return (SceneID.Hospital, "");
        }

        // A position without a row becomes End, which makes LoadBattleScene refuse the battle.
        var scene = (SceneID)(
            ConfigManager.instance.configPosition.GetConfigByID(mission.idPosition)?.idScene ?? (int)SceneID.End
        );
        // Both China Town scenes carry a bundle name, so they are matched before the general
        // range. ARMap01 is turned down here because only MissionType.AR may lead to it.
        return scene switch
        {
            SceneID.ChinaTown => (scene, "EVR_ChinaTown"),
            SceneID.ChinaTownView_2 => (scene, "EVR_ChinaTown_Cam02"),
            >= SceneID.Hospital and not SceneID.ARMap01 => (scene, ""),
            _ => (SceneID.End, ""),
        };
    }

    /// <summary>Waits until the map is back.</summary>
    private static void ReportMissingScene() =>
        PopupController.Instance.Push(
            _ => Tell(UiScreen.Say("This place cannot be reached. Your energy was returned.")),
            POPUP_NAME.MESSAGEBOX,
            POPUP_TYPE.MESSAGEBOX,
            DISPLAY_TYPE.ANYWHERE
        );
}
