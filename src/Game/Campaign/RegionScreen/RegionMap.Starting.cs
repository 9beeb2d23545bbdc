using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>Off to the chosen mission, for its energy.</summary>
public sealed partial class RegionMap
{
    private int energyPaid;

    /// <summary>A battle is on its way: nothing here may start another one.</summary>
    private static bool HasStarted => VSystem.instance.gameNextState != GameState.GAME_STATE_MAP;

    /// <summary>The start button.</summary>
    public void StartMission()
    {
        StopSliding();
        if (HasStarted)
        {
            return;
        }

        if (!VSystem.instance.IsAPEnough(Current.GetMissionEnergy(GetCurMissionId(), GetCurMissionType())))
        {
            GuiManager.instance.sellingAPBox.Show();
        }
        else if (!CheckRequirementForStartBattle())
        {
            battleRequireWarning.Show();
        }
        else if (GetCurMissionType() == RegionMissionType.Trial)
        {
            GuiManager.instance.dailyMissionIntro.Show(StartMissionOk);
        }
        else
        {
            StartMissionOk();
        }
    }

    /// <summary>Starts it whatever the equipped gun is.</summary>
    public void StartMissionOk()
    {
        int mission = GetCurMissionId();
        RegionMissionType type = GetCurMissionType();
        int energy = Current.GetMissionEnergy(mission, type);
        if (HasStarted || !VSystem.instance.DecreaseAP(energy))
        {
            return;
        }

        energyPaid = energy;
        VSystem.instance.isReviveByAds = false;
        if (Campaign.is_new_mission(mission, type))
        {
            ResetCurMisionIndex(curRegionId, type);
        }

        Campaign.StartMission(mission, type);

        // Farm missions repeat, so they are logged by how many were played.
        int id = type == RegionMissionType.Farm ? Current.GetCurPassedMission(type) : mission;
        VSystem.instance.trackingManager.LogStartMission($"{type}", id, mission);
        VSystem.instance.IncreasePlayingBattleCounter();
    }

    /// <summary>The battle has no place to be fought at. The player is brought back here.</summary>
    private void RefundEnergy()
    {
        if (energyPaid > 0)
        {
            VSystem.instance.IncreaseAP(energyPaid);
            energyPaid = 0;
            GuiManager.instance.autoShowQ = true;
        }
    }

    /// <summary>The battle is being loaded: what it cost is spent for good.</summary>
    private void KeepEnergy() => energyPaid = 0;
}
