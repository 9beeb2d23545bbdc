using SableFen.Engine;
using SableFen.Game.Net;

namespace SableFen.Game.Core;

/// <summary>Whether the game is online: the device has a network, and the content host's status file says "alive".</summary>
public sealed partial class VSystem
{
    private const float StatusPatience = 10f;
    private const float SecondsBetweenLooks = 10f;

    /// <summary>No check has ended yet.</summary>
    public bool waitForCheckingInternet = true;

    /// <summary>The network answered with a sign-in page of its own. Never cleared in a run.</summary>
    public bool isAuthenNetwork;

    private bool isNetworkAvailable_private,
        isHostFound;

    /// <summary>The last check of the content host went well and the device is still connected.</summary>
    public bool isNetworkAvailable
    {
        get => isNetworkAvailable_private && HasInternetStatus();
        set
        {
            isNetworkAvailable_private = value;
            waitForCheckingInternet = false;
        }
    }

    /// <summary>The game's own server on this device needs no network.</summary>
    public bool HasInternetStatus() => Web.IsReachable;

    public string getNetworkStatus() => isNetworkAvailable ? "ONLINE" : "OFFLINE";

    /// <summary>Asks the content host afresh; the callback hears whether it is there.</summary>
    public void QuickCheckNetworkShell(Action<bool> callback) => StartRoutine(QuickCheckNetwork(callback));

    public IEnumerator<Wait> QuickCheckNetwork(Action<bool> callback) => FetchStatus(NetworkInfos.StatusUrl, text =>
        {
            if (text == null || IsAlive(text))
            {
                isNetworkAvailable = text != null;
                callback(text != null);
            }
            else
            {
                callback(false);
                isNetworkAvailable = false;
            }
        });

    /// <summary>
    /// Doors only read the flag, and the daily gift the server's date. While the last look has not found the host, there is another every
    /// ten seconds: what one failed answer has shut opens again by itself. These looks shut nothing.
    /// </summary>
    private IEnumerator<Wait> WatchNetwork()
    {
        yield return StartRoutine(CheckInternetConnection());
        while (true)
        {
            yield return Wait.RealSeconds(SecondsBetweenLooks);
            if (!isHostFound && HasInternetStatus())
            {
                yield return StartRoutine(FetchStatus(NetworkInfos.StatusUrl, _ => isNetworkAvailable_private |= isHostFound));
                if (isHostFound && !ServerConfigManager.instance.IsHeard)
                {
                    AskServerAgain();
                }
            }
        }
    }

    private static bool IsAlive(string status) => status.Contains("alive", StringComparison.Ordinal);

    /// <summary>Hands over the status file's text; none after an error or a time-out.</summary>
    private IEnumerator<Wait> FetchStatus(string url, Action<string?> ended)
    {
        using var request = WebRequest.Get(url);
        for (float waited = 0f; !request.IsDone && waited <= StatusPatience; waited += Clock.Delta)
        {
            yield return Wait.Frame;
        }

        string? text = request is { IsDone: true, Error: null } ? request.Text : null;
        isHostFound = text != null && IsAlive(text);
        ended(text);
    }

    /// <summary>At the start a silent host gets the benefit of the doubt; only a wrong answer counts as offline.</summary>
    private IEnumerator<Wait> CheckInternetConnection() => FetchStatus($"{NetworkInfos.StatusUrl}?t={Clock.Now.Ticks}", text =>
        {
            isNetworkAvailable = text == null || IsAlive(text);
            if (text != null && IsAlive(text))
            {
                CheckBackupDataBoostProblem();
                HandlePushLogToServer_BoostItemMonitor();
            }
            else if (text?.Contains(NetworkInfos.StatusUrl, StringComparison.Ordinal) == true)
            {
                isAuthenNetwork = true;
            }
        });
}
