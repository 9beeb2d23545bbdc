namespace SableFen.Game.Seasons;

/// <summary>The numbers of the commands that every season mode has.</summary>
public sealed record SeasonCommands(
    int Login,
    int AskingCurrentAP,
    int DecreaseAP,
    int IncreaseAP,
    int PushScore,
    int GetLeaderboard,
    int GetCustomEventRank,
    int UpdateConfigAndTime
);
