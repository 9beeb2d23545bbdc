using System.Globalization;
using SableFen.Game.Core;

namespace SableFen.Game.Net;

/// <summary>How far downloads have come, weighted by their sizes.</summary>
public sealed partial class DownloadManager
{
    /// <summary>The sizes of the last progress query, such as "1.25MB/3.50MB".</summary>
    public string bundleDownloadDetail { get; private set; } = "";

    /// <summary>The detail says something: bundles that only name art weigh less than its two decimals.</summary>
    public bool HasVisibleSize { get; private set; }

    public string GetDownloadBundleDetail() => bundleDownloadDetail;

    public void ResetDownloadBundleDetail() => (bundleDownloadDetail, HasVisibleSize) = ("", false);

    /// <summary>The share of these bundles and their ancestors that is done.</summary>
    /// <param name="resumeSupport">The result never moves backwards, as it would at a retry, and never reaches 1.</param>
    public float ProgressOfBundles(IEnumerable<string> bundlefiles, bool resumeSupport)
    {
        if (!ConfigLoaded)
        {
            return 0f;
        }

        long total = 0,
            done = 0;
        foreach (string file in WithAncestors(bundlefiles.Where(IsCountable).Select(file => Path.GetFileName(file))))
        {
            if (!buildStatesDict.TryGetValue(stripBundleSuffix(file), out var built))
            {
                CDebug.Log(
                    $"Cannot get progress of [{stripBundleSuffix(file)}]. It's not such bundle in bundle build states list."
                );
                continue;
            }

            string address = formatUrl(file);
            total += built.size;
            done +=
                processingRequest.TryGetValue(address, out WWWRequest? running) ? (long)(running.www!.Progress * built.size)
                : succeedRequest.ContainsKey(address) ? built.size
                : 0;
        }

        if (total <= 0)
        {
            ResetDownloadBundleDetail();
            return 0f;
        }

        VSystem game = VSystem.instance;
        if (!resumeSupport || (done != total && done >= game.downloadCDNCurrentProcess))
        {
            game.downloadCDNCurrentProcess = done;
        }

        bundleDownloadDetail = string.Create(
            CultureInfo.InvariantCulture,
            $"{game.downloadCDNCurrentProcess / 1e6:0.00}MB/{total / 1e6:0.00}MB"
        );
        HasVisibleSize = total >= 10_000;
        return (float)game.downloadCDNCurrentProcess / total;
    }

    /// <summary>The host says nothing about one of these bundles.</summary>
    public bool IsSilent(IEnumerable<string> bundlefiles) =>
        WithAncestors(bundlefiles).Exists(file => processingRequest.GetValueOrDefault(formatUrl(file))?.www!.IsSilent == true);

    private bool IsCountable(string file)
    {
        if (!isBundleUrl(file))
        {
            CDebug.Log($"ProgressOfBundles only accept bundle files. {file} is not a bundle file.");
        }

        return isBundleUrl(file);
    }
}
