namespace SableFen.Game.Config;

/// <summary>A step of the older step tutorial.</summary>
public sealed class TutorialConfig
{
    public byte step,
        idControl,
        useCount,
        delay,
        isPause,
        isShowNext;
    public string sideText = "",
        sideFinger = "",
        sideBtnNext = "";
    public byte showNextScene,
        isWaitSignalNPC;
    public string stringTip = "",
        image = "";

    /// <summary>"EndPhaseONE" in it marks the last step of the first phase.</summary>
    public string des = "";
}

public sealed class ConfigTutorial() : GConfigDataTable<TutorialConfig>("ConfigTutorial")
{
    private int stepEndPhase1;

    /// <summary>The step at which the tutorial counts as finished.</summary>
    public int GetEndTuto() => count + 1;

    public int GetEndTutoPhaseONE()
    {
        if (stepEndPhase1 == 0)
        {
            stepEndPhase1 = records.Find(row => row.des.Contains("EndPhaseONE", StringComparison.Ordinal))?.step ?? 0;
        }

        return stepEndPhase1 == 0 ? GetEndTuto() : stepEndPhase1;
    }

    protected override void OnDataLoaded()
    {
        RebuildIndexField<byte>(nameof(TutorialConfig.idControl));
        RebuildIndexField<byte>(nameof(TutorialConfig.step));
    }
}
