/*
 * Talks to a server over HTTP in the protocol's own frames. Send packs its entries with Record,
 * frames them with the hash key, posts them and hands the reply to Decode; Post and Get go around
 * the frames, for raw bodies and content files. The hash key has to be the one the server was set
 * up with.
 */
using System.Net;
using SableFen.Protocol;

namespace SableFen.Server.Tests;

/// <summary>A client of the protocol, with nothing of the game.</summary>
internal sealed class Peer(string address, int hashKey = 0) : IDisposable
{
    /// <summary>
    /// A proxy configured on the machine would otherwise be asked for the loopback address.
    /// </summary>
    public HttpClient Http { get; } =
        new(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new Uri($"http://{address}") };

    /// <summary>
    /// Only int, string and byte[] can be written; a long or a bool falls to the last case and
    /// fails at the cast.
    /// </summary>
    public static byte[] Record(params (int Key, object Value)[] entries)
    {
        var record = new FBEncode();
        foreach ((int key, object value) in entries)
        {
            switch (value)
            {
                case int number:
                    record.addInt(key, number);
                    break;
                case string text:
                    record.addString(key, text);
                    break;
                default:
                    record.addBinary(key, (byte[])value);
                    break;
            }
        }

        return record.toByteArray();
    }

    public static FBDecode Decode(byte[]? bytes)
    {
        // A malformed reply fails the test here, with the decoder's own reason, and not later as a
        // missing value.
        var record = new FBDecode();
        Assert.True(record.decode(bytes), record.Error);
        return record;
    }

    public async Task<FBDecode> Send(int cmdId, params (int Key, object Value)[] entries)
    {
        using HttpResponseMessage reply = await Http.PostAsync(
            "",
            new ByteArrayContent(CommandFrame.Write(cmdId, Record(entries), hashKey))
        );
        // An error status throws an HttpRequestException with its StatusCode set, while a broken
        // connection leaves it null; KilledServerTests relies on the difference.
        return Decode(await reply.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync());
    }

    public async Task<HttpStatusCode> Post(byte[] body)
    {
        // Asking first lets a refusal of the size arrive before the connection is closed under the upload.
        using var request = new HttpRequestMessage(HttpMethod.Post, "")
        {
            Content = new ByteArrayContent(body),
            Headers = { ExpectContinue = true },
        };
        using HttpResponseMessage reply = await Http.SendAsync(request);
        return reply.StatusCode;
    }

    public Task<byte[]> Get(string file) => Http.GetByteArrayAsync($"SF/live/Android/5.35.3/{file}");

    public void Dispose() => Http.Dispose();
}
