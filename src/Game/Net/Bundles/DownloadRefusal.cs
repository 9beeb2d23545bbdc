namespace SableFen.Game.Net;

/// <summary>The codes that the failure action of an on-demand download is given.</summary>
public static class DownloadRefusal
{
    /// <summary>It is held already, or the game is offline and has no cached copy.</summary>
    public const int NotStarted = 1;

    /// <summary>The same download is running; only the first request's actions are called at its end.</summary>
    public const int AlreadyRunning = 0;

    /// <summary>No bundle came; or the list is not loaded yet, in which case success may still follow.</summary>
    public const int NoBundle = -1;
}
