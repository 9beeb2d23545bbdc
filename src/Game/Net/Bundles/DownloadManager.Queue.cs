/*
 * Moves download requests through a queue. StartDownload holds a request until the list is loaded;
 * download then resolves its address, queues its missing ancestors and files it by priority in
 * waitingRequests. While there is work, Step lets PollRunning sort ended requests into
 * succeedRequest or failedRequest or try them again, and lets StartWaiting fill the free places.
 * The waiting list and the three dictionaries go by absolute address, requestedBeforeInit by the
 * address as the caller gave it.
 */
using SableFen.Engine;

namespace SableFen.Game.Net;

/// <summary>A request's way: held until the list is in, waiting, running, then finished or failed.</summary>
public sealed partial class DownloadManager
{
    private readonly List<WWWRequest> requestedBeforeInit = [];

    /// <summary>From the highest priority to the lowest; equal ones in order of arrival.</summary>
    private readonly List<WWWRequest> waitingRequests = [];

    private readonly Dictionary<string, WWWRequest> processingRequest = [];
    private readonly Dictionary<string, WWWRequest> succeedRequest = [];
    private readonly Dictionary<string, WWWRequest> failedRequest = [];

    /// <param name="priority">-1 takes the bundle's own.</param>
    public void StartDownload(string url, int priority = -1)
    {
        if (ConfigLoaded)
        {
            download(new WWWRequest(url, priority));
        }
        else if (!isInBeforeInitList(url))
        {
            requestedBeforeInit.Add(new WWWRequest(url, priority));
        }
    }

    /// <summary>Waits for the list, requests the file and waits until it has finished, failed or been stopped. Then ask <see cref="GetWWW"/>.</summary>
    public IEnumerator<Wait> WaitDownload(string url, int priority = -1)
    {
        // A list that fails to load does not end this wait; only a later load that succeeds does.
        while (!ConfigLoaded)
        {
            yield return Wait.Frame;
        }

        var request = new WWWRequest(url, priority);
        download(request);
        // download has turned request.url into the absolute address by now. The loop ends at once
        // for a file that has finished already or a bundle that is not listed.
        while (isDownloadingWWW(request.url))
        {
            yield return Wait.Frame;
        }
    }

    /// <summary>A stopped request counts neither as finished nor as failed.</summary>
    public void StopDownload(string url)
    {
        if (!ConfigLoaded)
        {
            requestedBeforeInit.RemoveAll(request => request.url == url);
            return;
        }

        string address = formatUrl(url);
        waitingRequests.RemoveAll(request => request.url == address);
        Discard(processingRequest, address);
    }

    /// <summary>Stops it, and forgets how it ended.</summary>
    public void DisposeWWW(string url)
    {
        StopDownload(url);
        Discard(succeedRequest, formatUrl(url));
        Discard(failedRequest, formatUrl(url));
    }

    public void StopAll()
    {
        requestedBeforeInit.Clear();
        waitingRequests.Clear();
        // The keys are copied, since Discard removes entries from the dictionary meanwhile.
        foreach (string address in processingRequest.Keys.ToArray())
        {
            Discard(processingRequest, address);
        }
    }

    /// <summary>Forgets every request and unloads its bundle. The list stays.</summary>
    public void UnloadAllAssetBundle()
    {
        StopAll();
        foreach (WWWRequest request in succeedRequest.Values)
        {
            request.www?.assetBundle?.Unload();
        }

        succeedRequest.Clear();
        failedRequest.Clear();
    }

    protected override void Step()
    {
        if (IsBusyToDownloading())
        {
            // Polling first frees places and completes parents, so StartWaiting can use both in
            // the same step.
            PollRunning();
            StartWaiting();
        }
    }

    private static void Discard(Dictionary<string, WWWRequest> requests, string address)
    {
        if (requests.Remove(address, out WWWRequest? request))
        {
            request.www?.Dispose();
        }
    }

    private void download(WWWRequest request)
    {
        request.url = formatUrl(request.url);
        // A failed request does not count here, so asking again gives it a new round of tries.
        if (isRunningOrFinished(request.url))
        {
            return;
        }

        if (isBundleUrl(request.url))
        {
            // The name comes from the caller's text, since request.url now carries the root
            // address, which bundle names lack.
            string name = stripBundleSuffix(request.requestString);
            if (!bundleDict.ContainsKey(name))
            {
                Log.Warning($"Cannot download bundle [{name}]. It's not in the bundle config.");
                return;
            }

            // Ancestors are queued at their own priorities, whatever the caller gave for the
            // bundle; those that wait already are sorted out by addRequestToWaitingList.
            foreach (string ancestor in getDependList(name).Where(ancestor => !isRunningOrFinished(AddressOf(ancestor))))
            {
                addRequestToWaitingList(Describe(new WWWRequest(FileOf(ancestor), -1) { url = AddressOf(ancestor) }, ancestor));
            }

            Describe(request, name);
        }
        else if (request.priority == -1)
        {
            request.priority = 0;
        }

        addRequestToWaitingList(request);
    }

    private WWWRequest Describe(WWWRequest request, string name)
    {
        request.bundleData = bundleDict[name];
        request.bundleBuildState = buildStatesDict[name];
        request.priority = request.priority == -1 ? request.bundleData.priority : request.priority;
        return request;
    }

    private void addRequestToWaitingList(WWWRequest request)
    {
        // A request with the same address and priority keeps its earlier place; with another
        // priority, the newer request replaces the older.
        if (waitingRequests.Exists(other => other.url == request.url && other.priority == request.priority))
        {
            return;
        }

        waitingRequests.RemoveAll(other => other.url == request.url);
        // The request goes in front of the first lower priority: 3 added to 5, 3, 1 lands at index
        // 2, behind its equal. With none lower, FindIndex gives -1 and it goes to the end.
        int place = waitingRequests.FindIndex(other => other.priority < request.priority);
        waitingRequests.Insert(place < 0 ? waitingRequests.Count : place, request);
    }

    private void PollRunning()
    {
        // The array fixes the set of ended requests before the loop, which removes entries from
        // processingRequest.
        foreach (WWWRequest request in processingRequest.Values.Where(request => request.www!.Poll()).ToArray())
        {
            if (request.www!.Error is not { } error)
            {
                processingRequest.Remove(request.url);
                failedRequest.Remove(request.url);
                succeedRequest[request.url] = request;
            }
            else if (request.triedTimes - 1 < bmConfiger.downloadRetryTime)
            {
                request.CreatWWW(bmConfiger);
            }
            else
            {
                processingRequest.Remove(request.url);
                Fail(request, error, $"Download {request.url} failed for {request.triedTimes} times.\nError: {error}");
            }
        }
    }

    /// <summary>From the end of the list: of the requests that can start, the lowest priority goes first.</summary>
    private void StartWaiting()
    {
        // Walking backwards means that RemoveAt(i) does not shift the entries still to be visited.
        // Math.Max keeps one place open even if the setting is 0 or less.
        for (
            int i = waitingRequests.Count - 1;
            i >= 0 && processingRequest.Count < Math.Max(1, bmConfiger.downloadThreadsCount);
            i--
        )
        {
            WWWRequest request = waitingRequests[i];
            // With a parent still waiting or running, neither branch applies and the request stays
            // queued for a later step.
            if (FirstMissingAncestor(request) is not { } ancestor)
            {
                waitingRequests.RemoveAt(i);
                request.CreatWWW(bmConfiger);
                processingRequest[request.url] = request;
            }
            else if (!isDownloadingWWW(ancestor))
            {
                // Its ancestor failed or was stopped, so its turn would never come.
                waitingRequests.RemoveAt(i);
                string error = failedRequest.GetValueOrDefault(ancestor)?.Error ?? "The download was stopped";
                Fail(request, error, $"Download {request.url} failed with its parent {ancestor}.\nError: {error}");
            }
        }
    }

    private void Fail(WWWRequest request, string error, string report)
    {
        request.Error = error;
        failedRequest.TryAdd(request.url, request);
        ReportFailure(report);
    }

    /// <summary>
    /// Ancestors come root first, so this is the topmost one that has not succeeded. Null means
    /// that the request may start, as a plain file may at any time.
    /// </summary>
    private string? FirstMissingAncestor(WWWRequest request) =>
        request.bundleData == null
            ? null
            : getDependList(request.bundleData.name)
                .Select(AddressOf)
                .FirstOrDefault(address => !succeedRequest.ContainsKey(address));

    private bool isRunningOrFinished(string address) =>
        processingRequest.ContainsKey(address) || succeedRequest.ContainsKey(address);

    private bool isDownloadingWWW(string address) => processingRequest.ContainsKey(address) || isInWaitingList(address);

    private bool isInWaitingList(string address) => waitingRequests.Exists(request => request.url == address);

    private bool isInBeforeInitList(string url) => requestedBeforeInit.Exists(request => request.url == url);
}
