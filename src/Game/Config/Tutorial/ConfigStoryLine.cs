namespace SableFen.Game.Config;

/// <summary>A step of a tutorial story.</summary>
public sealed class StoryLineConfig
{
    public int step;

    /// <summary>-1 ends the story.</summary>
    public int nextStep;

    /// <summary>Names the node that carries out the step. That of a spoken line contains "NPCTALK".</summary>
    public string idControl = "";

    /// <summary>The tip, or the spoken line; -1 for none.</summary>
    public int stringTipId;

    /// <summary>Interface bits, raised when the step is entered.</summary>
    public long unlockID;
    public string sideText = "",
        sideFinger = "";
    public byte isSaveGame,
        isLockBackKey;

    /// <summary>The step's name in analytics; empty sends nothing.</summary>
    public string loggerStep = "";
}

public sealed class ConfigStoryLine() : GConfigDataTable<StoryLineConfig>("ConfigStoryLine")
{
    public List<StoryLineConfig> GetAllConfig() => records;

    public StoryLineConfig? GetConfigByIdControl(string idControl) =>
        isEmpty ? null : FindRecordByIndex(nameof(StoryLineConfig.idControl), idControl);

    public StoryLineConfig? GetConfigByStep(int step) => isEmpty ? null : FindRecordByIndex(nameof(StoryLineConfig.step), step);

    public int GetNextStep(int curStep) => GetConfigByStep(curStep)?.nextStep ?? -1;

    protected override void OnDataLoaded()
    {
        RebuildIndexField<string>(nameof(StoryLineConfig.idControl));
        RebuildIndexField<int>(nameof(StoryLineConfig.step));
    }
}
