namespace SableFen.Game.Config;

/// <summary>The outline and the tip of a step that points at a control, in interface units from the control's middle.</summary>
public sealed class TutorialEffectConfig
{
    /// <summary>The step's control id.</summary>
    public string stepID = "";

    /// <summary>Of the outline; 0 takes the control's own.</summary>
    public int effSizeX,
        effizeY;

    /// <summary>0 draws no outline.</summary>
    public float effWidth;

    /// <summary>0 is a rectangle, anything else an oval.</summary>
    public int effType;
    public float effPosX,
        effPosY,
        lbPosX,
        lbPosY;
}

public sealed class ConfigTutorialEffect() : GConfigDataTable<TutorialEffectConfig>("ConfigTutorialEffect")
{
    public TutorialEffectConfig? GetConfigByStoryID(string stepID) =>
        isEmpty ? null : FindRecordByIndex(nameof(TutorialEffectConfig.stepID), stepID);

    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(TutorialEffectConfig.stepID));
}
