using System.Globalization;

namespace SableFen.Game.Config;

/// <summary>One level of the piggy bank. A step is a won campaign battle.</summary>
public sealed class ConfigPiggyBankRecord
{
    private const int ListedSteps = 9;

    public int PigLevel,
        GoldPerStep,
        GoldMax;

    /// <summary>The early steps at which the popup opens by itself, joined by "|"; later it does at each multiple of the distance.</summary>
    public string ShowingSteps = "";
    public int ShowingStepDistance,
        ShowingDayDistance,
        PurchaseID;
    public float Price;

    public bool CanShowPiggyBankPopup(int step) =>
        step > ListedSteps
            ? ShowingStepDistance != 0 && step % ShowingStepDistance == 0
            : ShowingSteps.Split('|').Contains(step.ToString(CultureInfo.InvariantCulture));

    public int GoldAt(int step) => (int)Math.Clamp((long)step * GoldPerStep, 0, GoldMax);
}

public sealed class ConfigPiggyBankInfo() : GConfigDataTable<ConfigPiggyBankRecord>("ConfigPiggyBankInfo")
{
    /// <summary>Levels beyond the table take its last row.</summary>
    public ConfigPiggyBankRecord GetPiggyBankInfoByLevel(int pigLevel) =>
        FindRecordByIndex(nameof(ConfigPiggyBankRecord.PigLevel), pigLevel) ?? records[^1];

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigPiggyBankRecord.PigLevel));
}
