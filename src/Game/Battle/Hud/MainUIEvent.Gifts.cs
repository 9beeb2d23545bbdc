namespace SableFen.Game.Battle.Hud;

/// <summary>Gifts that pass by, and the bonus of endless waves.</summary>
public sealed partial class MainUIEvent
{
    private const int LastFirstTimeWave = 46;

    private float currentTimeGift;

    /// <summary>The time until the next gift runs.</summary>
    public bool CountingTimeGift { get; set; } = true;

    public void PlusTimeGift(float value) => currentTimeGift = Math.Max(0f, currentTimeGift - value);

    /// <summary>Offers the bonus of an endless wave, if it has one.</summary>
    public void ShowWaveBonus(int wave)
    {
        int gold = 0, cash = 0;
        if (Config.ConfigManager.instance.configEndlessReward.GetRewardByWave(wave, ref gold, ref cash))
        {
            OpenWaveBonus(wave, System.userData.CurrentBonusEndlessWave < wave && wave < LastFirstTimeWave, gold, cash);
        }
    }

    public void HideWaveBonus() => CloseWaveBonus();

    // Written with the endless mode and the AR battles, whose dialogs and counters these are.
    partial void OpenWaveBonus(int wave, bool firsttime, int gold, int cash);

    partial void CloseWaveBonus();

    partial void ShowModePanels();
}
