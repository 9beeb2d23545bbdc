namespace SableFen.Game.Config;

/// <summary>The ranks at which the modes open for one test group, and its highest gun level.</summary>
public sealed class ABTestRankSystemRecord
{
    public string Type = "";
    public int EndlessRank;
    public int ChallengeRank;
    public int DailyQuestRank;
    public int MaxGunLevel;
}

/// <summary>Only the first row counts: a group's variant of the file brings its own.</summary>
public sealed class ConfigABTestRankSystem() : GConfigDataTable<ABTestRankSystemRecord>("ConfigABTestRankSystem");
