using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Hud;

/// <summary>The panels of battles that come in blocks of waves.</summary>
public sealed partial class MainUIEvent
{
    public EndlessProcessUI endlessProcess = null!;
    public WaveBonusDialog waveBonusDialog = null!;
    internal ARScoreUI ARScore = null!;

    /// <summary>Pays and shows the reward of the block that ends with this wave, if the table has one.</summary>
    public void ShowWaveBonus(int wave)
    {
        int gold = 0,
            cash = 0;
        if (ConfigManager.instance.configEndlessReward.GetRewardByWave(wave, ref gold, ref cash))
        {
            waveBonusDialog.ShowWaveBonus(wave, System.IsFirstEndlessReward(wave), gold, cash);
        }
    }

    public void HideWaveBonus() => waveBonusDialog.HideWaveBonus();

    private void ShowBlockPanels()
    {
        endlessProcess.Object.Active = System.missiontype == MissionType.Endless;
        lbWave.Object.Active = !endlessProcess.Object.Active;
        ARScore.Object.Active = System.missiontype == MissionType.AR;
    }
}
