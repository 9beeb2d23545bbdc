/*
 * Carries out one GET, POST or file read on the thread pool and yields its bytes or an error text.
 * The constructor settles a malformed address or a missing network at once; otherwise it starts
 * Fetch, which checks the status and has Receive collect the body. Receive publishes the progress
 * for other threads to read meanwhile, while the result passes only through Outcome. Dispose
 * cancels what still runs.
 */
using System.Buffers;

namespace SableFen.Engine;

/// <summary>The side of a <see cref="WebRequest"/> that runs on the thread pool.</summary>
internal sealed class WebTransfer : IDisposable
{
    /// <summary>
    /// 128 * 2^20 = 134,217,728 bytes. It holds for files too, as the whole body is kept in memory.
    /// </summary>
    private const int MaxReplySize = 128 << 20;

    // A proxy of the device's settings could not reach a server on loopback. Made on the pool: the first client takes a frame's time.
    private static readonly Lazy<HttpClient> direct = new(() => NewClient(useProxy: false));
    private static readonly Lazy<HttpClient> proxied = new(() => NewClient(useProxy: true));

    private readonly CancellationTokenSource abandon = new();
    /// <summary>
    /// Written on the pool and read from other threads without a lock. The two fields are set one
    /// after the other, so a reader may see a new count beside an old share.
    /// </summary>
    private volatile float progress;
    private volatile int arrived;

    public WebTransfer(string url, byte[]? body, IReadOnlyDictionary<string, string>? headers, bool online)
    {
        // Taken before the task starts: Token throws on a disposed source, and Dispose may come
        // before the pool gets to Fetch.
        CancellationToken token = abandon.Token;
        // Copied, so the caller may change its dictionary afterwards. The body is not copied and
        // must stay as it is until the transfer ends.
        KeyValuePair<string, string>[] ownHeaders = headers?.ToArray() ?? [];
        Outcome =
            !Uri.TryCreate(url, UriKind.Absolute, out Uri? address) ? Failed("The address is malformed")
            : !online && !address.IsFile ? Failed("There is no network")
            : Task.Run(() => Fetch(address, body, ownHeaders, token));
    }

    /// <summary>Never faults.</summary>
    public Task<(byte[] Bytes, string? Error)> Outcome { get; }

    public float Progress => progress;

    /// <summary>Bytes of the body.</summary>
    public int Arrived => arrived;

    /// <summary>
    /// To be called once, since Cancel throws on a disposed source; WebRequest sees to that with
    /// IsDone.
    /// </summary>
    public void Dispose()
    {
        abandon.Cancel();
        abandon.Dispose();
    }

    private static Task<(byte[], string?)> Failed(string error) => Task.FromResult<(byte[], string?)>(([], error));

    private static HttpClient NewClient(bool useProxy) =>
        new(
            new SocketsHttpHandler
            {
                UseProxy = useProxy,
                UseCookies = false,
                PooledConnectionLifetime = TimeSpan.FromMinutes(5),
            }
        )
        {
            // Without this HttpClient would give up by itself after 100 seconds.
            Timeout = Timeout.InfiniteTimeSpan,
        };

    private async Task<(byte[], string?)> Fetch(
        Uri address,
        byte[]? body,
        KeyValuePair<string, string>[] headers,
        CancellationToken token
    )
    {
        try
        {
            if (address.IsFile)
            {
                await using FileStream file = File.OpenRead(address.LocalPath);
                return (await Receive(file, file.Length, token), null);
            }

            using var request = new HttpRequestMessage(body == null ? HttpMethod.Get : HttpMethod.Post, address);
            request.Content = body == null ? null : new ByteArrayContent(body);
            foreach ((string name, string value) in headers)
            {
                // The request's own collection refuses content headers such as Content-Type, which
                // then go to the body; without a body they are dropped.
                if (!request.Headers.TryAddWithoutValidation(name, value))
                {
                    request.Content?.Headers.TryAddWithoutValidation(name, value);
                }
            }

            HttpClient client = (address.IsLoopback ? direct : proxied).Value;
            using HttpResponseMessage response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, token);
            if (!response.IsSuccessStatusCode)
            {
                return ([], $"{(int)response.StatusCode} {response.ReasonPhrase}");
            }

            // The stream throws when the body ends before its announced length.
            await using Stream stream = await response.Content.ReadAsStreamAsync(token);
            // An unannounced length counts as 0, which leaves the share at 0 while bytes arrive.
            return (await Receive(stream, response.Content.Headers.ContentLength ?? 0, token), null);
        }
        catch (Exception error)
        {
            // Cancellation ends here as well, so the task completes normally and reading its
            // Result in Poll does not throw.
            return ([], error.Message);
        }
    }

    private async Task<byte[]> Receive(Stream stream, long announced, CancellationToken token)
    {
        var received = new ArrayBufferWriter<byte>();
        int count;
        while ((count = await stream.ReadAsync(received.GetMemory(4096), token)) > 0)
        {
            received.Advance(count);
            // An announced length over the limit fails at the first chunk, an unannounced one once
            // the bytes received exceed it.
            if (Math.Max(announced, received.WrittenCount) > MaxReplySize)
            {
                throw new IOException($"The reply is longer than {MaxReplySize} bytes");
            }

            arrived = received.WrittenCount;
            progress = announced > 0 ? (float)received.WrittenCount / announced : 0f;
        }

        return received.WrittenSpan.ToArray();
    }
}
