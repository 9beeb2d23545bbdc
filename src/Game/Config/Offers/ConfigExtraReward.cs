namespace SableFen.Game.Config;

/// <summary>The offer beside the result's video button. Only the first row is read, and of it only the time and the text.</summary>
public sealed class ConfigExtraRewardRecord
{
    public bool ShowPopup;
    public float Multiphy;

    /// <summary>Seconds that it stays.</summary>
    public int TimeLeft;

    /// <summary>In English.</summary>
    public string NPCText = "";
}

public sealed class ConfigExtraReward() : GConfigDataTable<ConfigExtraRewardRecord>("ConfigExtraReward");
