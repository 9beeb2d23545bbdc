namespace SableFen.Game.Net;

/// <summary>The server time that the day's change is reckoned from.</summary>
/// <param name="realDateTime">The server's wall clock when it was heard.</param>
/// <param name="timegetservertime">Whole real seconds of the run at that moment.</param>
/// <param name="dayGetRealTime">The number of that day.</param>
public sealed record DailyClock(DateTime realDateTime, int timegetservertime, int dayGetRealTime);
