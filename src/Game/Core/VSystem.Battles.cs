using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>Which battle is next, and where it is fought.</summary>
public sealed partial class VSystem
{
    /// <summary>Battles chosen by the launchers of their kinds.</summary>
    public int curRegionBattleId,
        curChallengeSelect,
        curBattleCrossbowTrial1,
        curBattleCrossbowTrial2,
        curBattleCrossbowTrial4;

    /// <summary>A battle that cannot be loaded: whoever took energy for it gives it back.</summary>
    public event Action? BattleWithoutPlace;

    private const int TitleNotice = 5178;

    /// <summary>The mission about to be played, or just played.</summary>
    public MisssionInfo GetCurMissionSelect()
    {
        if (GetCurBattle() is { } battle)
        {
            return new MisssionInfo { battleInfoID = battle.battleInfoID, idPosition = battle.idPosition };
        }

        if (userData.dicMission.TryGetValue(curMissionSelect, out MisssionInfo chosen))
        {
            return chosen;
        }

        byte place = ConfigManager.instance.configBattle.GetConfigByID(1)?.idPosition ?? 0;
        return new MisssionInfo { battleInfoID = 1, idPosition = place };
    }

    /// <summary>The stand point that the battle begins at.</summary>
    public ushort GetPlayerPosIndex()
    {
        if (missiontype is MissionType.Endless or MissionType.AR)
        {
            return 1;
        }

        BattleConfig? battle = GetCurBattle()
            ?? ConfigManager.instance.configBattle.GetConfigByID(GetCurMissionSelect().battleInfoID);
        return battle?.PlayerPos ?? 1;
    }

    /// <summary>The record of the next battle in the table of its kind; none for the old missions of the world map.</summary>
    public BattleConfig? GetCurBattle()
    {
        ConfigManager tables = ConfigManager.instance;
        return missiontype switch
        {
            MissionType.Trial => tables.configGunTrainBattle.GetConfigByID(userData.MissionTrialId),
            MissionType.Sniper => tables.configBattleSniper.GetConfigByID(userData.CurMissionSniper),
            MissionType.RegionMission => tables.configBattleRegion(regionMissionType).GetConfigByID(curRegionBattleId),
            _ => null,
        };
    }

    /// <summary>Off to a battle of the regions.</summary>
    public void EnterRegionBattle(int battle)
    {
        missiontype = MissionType.RegionMission;
        curRegionBattleId = battle;
        gameNextState = GameState.GAME_STATE_LOADING_SENCE;
    }

    private void LoadBattleScene()
    {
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
                $"Battle {curRegionBattleId} cannot be fought: its row, its waves or its place ({scene} {name}) is missing."
            );
            BattleWithoutPlace?.Invoke();
            missiontype = MissionType.Normal;
            gameNextState = GameState.GAME_STATE_LOADING_MAP;
            ReportMissingScene();
            return;
        }

        LoadingManager.instance.LoadToScene(scene, name);
    }

    /// <summary>A battle of the regions without anybody in it would be won at once.</summary>
    private bool HasWaves()
    {
        if (missiontype != MissionType.RegionMission)
        {
            return true;
        }

        ConfigManager tables = ConfigManager.instance;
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

        var scene = (SceneID)(
            ConfigManager.instance.configPosition.GetConfigByID(mission.idPosition)?.idScene ?? (int)SceneID.End
        );
        return scene switch
        {
            SceneID.ChinaTown => (scene, "EVR_ChinaTown"),
            SceneID.ChinaTownView_2 => (scene, "EVR_ChinaTown_Cam02"),
            >= SceneID.Hospital and <= SceneID.Harbour and not SceneID.ARMap01 => (scene, ""),
            _ => (SceneID.End, ""),
        };
    }

    /// <summary>Waits until the map is back.</summary>
    private static void ReportMissingScene() =>
        PopupController.Instance.Push(
            _ =>
                VMessageBox.instance.Show(
                    VMessageType.OKBtnOnly,
                    VUtil.GetString(TitleNotice),
                    UiScreen.Say("This place cannot be reached. Your energy was returned."),
                    VMessageBox.instance.Hide
                ),
            POPUP_NAME.MESSAGEBOX,
            POPUP_TYPE.MESSAGEBOX,
            DISPLAY_TYPE.ANYWHERE
        );
}
