/*
 * Works in two separate steps: downloadPack saves PNG files, and updateTextures later decodes them
 * into textures that are in use. Only StoredPath joins the two, so a picture's name in the lists
 * must equal the texture's name, mark included. The pack table and the server's list are read by
 * the first download that needs them and then kept. Both steps run as routines over many frames,
 * and a second start of the same work is ignored while the first is running.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Net;

/// <summary>
/// A developer's tool: fetches packs of pictures from a pack server into the data folder, and swaps them into the textures
/// whose names begin with "CDN@". The game's own content goes through <see cref="DownloadManager"/>.
/// </summary>
public sealed class CDNController : SingletonMono<CDNController>
{
    private const string ReplaceableMark = "CDN@";

    /// <summary>
    /// Progress from 0 to 1 by pack. The presence of a key is what marks a pack as running, so it
    /// must be removed at the end.
    /// </summary>
    private readonly Dictionary<string, float> packDownloading = [];
    private List<CDNPackInfo>? packInfo;
    /// <summary>
    /// Null until a list has come. After an error it stays null, so the next pack asks again; once
    /// it is set, a change of serverUrl does not renew it.
    /// </summary>
    private List<CDNData>? data;
    private bool textureUpdating;

    /// <summary>
    /// Must end with a slash, because file names are appended to it directly.
    /// </summary>
    public string serverUrl { get; set; } = "http://localhost:8080/VK1/";

    /// <summary>A JSON text about the build, for <see cref="LoadInfos"/>.</summary>
    public string? buildInfo { get; set; }

    public JsonNode? jsonInfo { get; private set; }

    /// <summary>
    /// Cuts off as many characters as root has, without comparing them, so path must begin with
    /// root. "Art/UI/Big Icon.png" with root "Art/" gives "UI_Big_Icon". A dot in first place is
    /// not taken for an extension.
    /// </summary>
    public static string GetResourceName(string path, string? root = null)
    {
        string name = path[Math.Min(path.Length, root?.Length ?? 0)..];
        return (name.LastIndexOf('.') is > 0 and var dot ? name[..dot] : name).Replace('/', '_').Replace(' ', '_');
    }

    /// <summary>
    /// Without a buildInfo the earlier result stays; a malformed text makes JsonNode.Parse throw to
    /// the caller.
    /// </summary>
    public void LoadInfos() => jsonInfo = buildInfo == null ? jsonInfo : JsonNode.Parse(buildInfo);

    public bool isDownloading() => packDownloading.Count > 0;

    public bool isUpdating() => textureUpdating;

    /// <summary>1 for a pack that is not being fetched.</summary>
    public float getDownloadingProgress(string pack) => packDownloading.GetValueOrDefault(pack, 1f);

    public void downloadPack(string pack)
    {
        // TryAdd both tests and marks, so a pack that is running is not started twice.
        if (packDownloading.TryAdd(pack, 0f))
        {
            StartRoutine(CDNDownloadPack(pack));
        }
    }

    public void updateTextures()
    {
        if (!textureUpdating)
        {
            StartRoutine(CDNUpdateTextures());
        }
    }

    protected override void Created() => Object.SurvivesScenes = true;

    private static string StoredPath(string name) =>
        Path.Combine(Run.Current.Settings.DataFolder ?? Path.GetTempPath(), name + "@vk1.png");

    /// <summary>
    /// Each line is trimmed as a whole, which also removes a carriage return, and blank or "//"
    /// lines are dropped. Every row thus has at least one cell, and row[0] is not empty.
    /// </summary>
    private static IEnumerable<string[]> Rows(string text) =>
        text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Where(line => !line.StartsWith("//", StringComparison.Ordinal))
            .Select(line => line.Split('\t'));

    /// <summary>A row without a possible time is passed over.</summary>
    private static List<CDNData> ReadList(string text) =>
        [
            .. Rows(text)
                .Select(row =>
                    (
                        row[0],
                        Seconds: row.Length > 1 && long.TryParse(row[1], CultureInfo.InvariantCulture, out long time) ? time : -1
                    )
                )
                .Where(row => row.Seconds >= 0 && row.Seconds <= DateTime.MaxValue.Ticks / TimeSpan.TicksPerSecond)
                .Select(row => new CDNData(row.Item1, new DateTime(row.Seconds * TimeSpan.TicksPerSecond, DateTimeKind.Utc))),
        ];

    /// <summary>
    /// A failure is logged and not passed on, so the pack goes on with its next picture.
    /// </summary>
    private static void Store(string file, byte[] bytes, DateTime time)
    {
        try
        {
            File.WriteAllBytes(file, bytes);
            File.SetCreationTimeUtc(file, time);
            // The file takes the server's time in place of its own, because Refresh compares
            // exactly this value to decide whether the picture is up to date.
            File.SetLastWriteTimeUtc(file, time);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentOutOfRangeException)
        {
            Log.Info("Download error :" + error.Message);
        }
    }

    private IEnumerator<Wait> CDNDownloadPack(string pack)
    {
        // The first row left after blank and comment lines is a heading and is skipped; the others
        // hold the name, then the pack. A missing table gives an empty list, which is not read
        // again.
        packInfo ??=
        [
            .. Rows(Resources.Text("Config/CDN") ?? "")
                .Skip(1)
                .Where(row => row.Length > 1)
                .Select(row => new CDNPackInfo(row[0], row[1])),
        ];
        if (data == null)
        {
            using var list = WebRequest.Get(serverUrl + "data.txt");
            yield return Wait.Until(() => list.IsDone);
            if (list.Error == null)
            {
                // Times in the list are seconds since the start of the year 1, as ReadList turns
                // them straight into ticks.
                data = ReadList(list.Text);
            }
            else
            {
                Log.Info("version file error :" + list.Error);
            }
        }

        // Only names of the game's own table become file names, never the server's.
        HashSet<string> files = [.. packInfo.Where(row => row.pack == pack).Select(row => row.name)];
        int handled = 0;
        foreach (CDNData row in data?.FindAll(row => files.Contains(row.name)) ?? [])
        {
            yield return StartRoutine(Refresh(row));
            // Measured against the table's names, not the server's rows. With 4 names of which the
            // server lists 3, it stops at 0.75 and becomes 1 only when the entry is removed. A
            // name listed twice could pass 1, hence the limit.
            packDownloading[pack] = Math.Min(1f, (float)++handled / files.Count);
        }

        packDownloading.Remove(pack);
    }

    private IEnumerator<Wait> Refresh(CDNData row)
    {
        string file = StoredPath(row.name);
        Log.Info("We will cached file " + file);
        // Any difference in time, older or newer, leads to a new download.
        if (File.Exists(file) && File.GetLastWriteTimeUtc(file) == row.time)
        {
            yield break;
        }

        using var request = WebRequest.Get(serverUrl + row.name + ".png");
        yield return Wait.Until(() => request.IsDone);
        Log.Info(request.Error == null ? "Downloaded new file " + row.name : "Download error :" + request.Error);
        // After an error the file saved earlier stays and can still be used.
        if (request.Error == null)
        {
            Store(file, request.Bytes, row.time);
        }
    }

    private IEnumerator<Wait> CDNUpdateTextures()
    {
        textureUpdating = true;
        // Gathered into an array before the first wait, since the scene may change during the
        // pass. Materials can share a texture, and Distinct keeps it from being decoded twice.
        Texture[] textures =
        [
            .. Find
                .Roots.SelectMany(Assets.ShownBy)
                .OfType<Material>()
                .Select(material => material.Texture)
                .OfType<Texture>()
                .Distinct(),
        ];
        foreach (Texture texture in textures)
        {
            if (texture.Name.StartsWith(ReplaceableMark, StringComparison.Ordinal))
            {
                yield return StartRoutine(Replace(texture));
            }

            // Waits after unmarked textures too, which spreads the work: 300 textures take at
            // least 300 frames.
            yield return Wait.Frame;
        }

        textureUpdating = false;
    }

    private static IEnumerator<Wait> Replace(Texture texture)
    {
        string file = StoredPath(texture.Name);
        if (!File.Exists(file))
        {
            Log.Info("file doens't cached =>" + texture.Name);
            yield break;
        }

        // WebRequest wants an address, so the path becomes a file URI, with characters such as
        // blanks escaped.
        using var request = WebRequest.Get(new Uri(file).AbsoluteUri);
        yield return Wait.Until(() => request.IsDone);
        // Decodes into the existing texture, so the materials that use it need no change. After a
        // request error the decoding is not tried.
        if (request.Error != null || !Picture.DecodeInto(texture, request.Bytes))
        {
            Log.Info("cached error :" + (request.Error ?? "it is no picture"));
        }
    }

    private sealed record CDNPackInfo(string name, string pack);

    /// <param name="time">When the server's file was last changed.</param>
    private sealed record CDNData(string name, DateTime time);
}
