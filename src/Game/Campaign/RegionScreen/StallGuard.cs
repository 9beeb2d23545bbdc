using SableFen.Engine;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>Looks at one download every 15 seconds of game time, and gives up after four looks in a row without progress.</summary>
internal sealed class StallGuard
{
    private const double CheckEvery = 15.0;
    private const int MostIdleChecks = 3;

    private double downloadTimeSavePoint = Clock.Time;
    private float downloadProgressSavePoint;
    private int retryDownloadCounter;

    public bool IsMoving => retryDownloadCounter == 0;

    public bool HasGivenUp => retryDownloadCounter > MostIdleChecks;

    /// <param name="isAtWork">It waits for this device and not for the network, which is no stall.</param>
    public void Watch(float progress, bool isAtWork)
    {
        if (Clock.Time - downloadTimeSavePoint > CheckEvery)
        {
            retryDownloadCounter = progress > downloadProgressSavePoint || isAtWork ? 0 : retryDownloadCounter + 1;
            downloadTimeSavePoint = Clock.Time;
            downloadProgressSavePoint = progress;
        }
    }
}
