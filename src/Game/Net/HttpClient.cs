/*
 * Commands for the game server and JSON for the other services leave through one private Post,
 * which turns a request away at once without network and otherwise starts a routine that looks at
 * it frame by frame. Commands are framed by CommandFrame and answered with raw bytes, while JSON
 * replies are parsed before the callback sees them. The callback gets Ok, NoNetwork or Failed, and
 * with the last two a null reply. Running requests share one send time, from which the time limit
 * of them all is reckoned.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Protocol;

namespace SableFen.Game.Net;

/// <summary>Sends commands and mail to the servers. It neither retries nor reads a command's reply: that is its callers' business.</summary>
public sealed class HttpClient : ManualSingletonMono<HttpClient>
{
    /// <summary>
    /// Only says that a reply came in. Whether a command succeeded stands inside its record, which
    /// Reply.OfSuccess checks.
    /// </summary>
    public const int Ok = 1;

    /// <summary>Given before the sending call returns; nothing was sent.</summary>
    public const int NoNetwork = 901;

    /// <summary>An error status, a transport error, or no reply in time.</summary>
    public const int Failed = 902;

    /// <summary>Game seconds that a request may take, counted from the latest send of any request.</summary>
    public float waitTime = 15f;

    private static readonly Dictionary<string, string> commandHeaders = new()
    {
        ["ContentType"] = "application/x-www-form-urlencoded",
        ["Method"] = "POST",
    };
    private static readonly Dictionary<string, string> jsonHeaders = new() { ["ContentType"] = "application/json" };

    private readonly Queue<CommandObj> poolCmds = [];
    /// <summary>
    /// Clock time of the latest send. With a limit of 15, a request sent at 100 is given up after
    /// 115, but after 125 if another one leaves at 110.
    /// </summary>
    private float elapsedTimeDataPOST;

    public static bool isInternetReachable => Web.IsReachable;

    public static bool IsNetworkAvaiable() => isInternetReachable;

    public static string GetRequestAPI(string host, string port, string api) =>
        api.Length == 0 ? $"http://{host}:{port}" : $"http://{host}:{port}/{api}";

    /// <summary>To the game server.</summary>
    public void SendCmd(int cmdId, byte[]? data, Action<int, byte[]?> response) =>
        SendCmd(cmdId, data, response, NetworkInfos.SERVER_LOGIC_DOMAIN_FINAL, NetworkInfos.SERVER_LOGIC_PORT_FINAL);

    /// <summary>
    /// The command number travels in the frame, not in the address. The hash key is read at each
    /// send, so NetworkInfos.Use must have run before the first one.
    /// </summary>
    public void SendCmd(int cmdId, byte[]? data, Action<int, byte[]?> response, string host, string port)
    {
        string url = GetRequestAPI(host, port, "");
        CDebug.Log($"send cmd: host:{host} port:{port}");
        CDebug.Log($"Send to server = {url}");
        Post(url, CommandFrame.Write(cmdId, data, NetworkInfos.Settings.HashKey), commandHeaders, response);
    }

    /// <summary>Queued commands leave one a frame, without waiting for each other's replies.</summary>
    public void PushCmd(int cmdId, byte[]? data, Action<int, byte[]?> response) =>
        poolCmds.Enqueue(new CommandObj(cmdId, data, response));

    public void RequestSentEmail(string body, Action<int, JsonNode?>? response) =>
        RequestDataPOSTResponseJson(
            NetworkInfos.SERVER_MAIL_DOMAIN_FINAL,
            NetworkInfos.SERVER_MAIL_PORT_FINAL,
            "",
            jsonHeaders,
            body,
            response
        );

    public void RequestDataPOSTResponseJson(
        string host,
        string port,
        string api,
        IReadOnlyDictionary<string, string>? header,
        string body,
        Action<int, JsonNode?>? response
    )
    {
        string url = GetRequestAPI(host, port, api);
        CDebug.Log($"RequestJson: {host}:{port}/{api}");
        CDebug.Log($"Detail: {url}");
        PostJson(url, header, body, response);
    }

    public void RequestPOSTPaymentResponseJson(
        string host,
        string port,
        string api,
        IReadOnlyDictionary<string, string>? header,
        string body,
        Action<int, JsonNode?>? response
    ) => RequestDataPOSTResponseJson(host, port, api, header, body, response);

    /// <summary>A developer's probe of the way out: asks the link shortener of the settings for a link and only logs the reply.</summary>
    public void RequestGGAPI()
    {
        // Post would refuse as well, but its code would be lost here, where the callback is null;
        // this check gets the reason into the log.
        if (!isInternetReachable)
        {
            CDebug.Log("Not connect network!");
            return;
        }

        NetworkSettings settings = NetworkInfos.Settings;
        var body = new JsonObject { ["key"] = settings.LinkServiceKey, ["longUrl"] = NetworkInfos.StatusUrl };
        // The key is escaped because a character such as "&" in it would otherwise end the query's
        // parameter early.
        PostJson(
            $"{settings.LinkService}?key={Uri.EscapeDataString(settings.LinkServiceKey)}",
            jsonHeaders,
            body.ToJsonString(),
            null
        );
    }

    protected override void Step()
    {
        // A command is taken off the queue even without network: its callback then gets NoNetwork,
        // and the command is not put back.
        if (poolCmds.TryDequeue(out CommandObj? next))
        {
            SendCmd(next.cmdId, next.data, next.response);
        }
    }

    private static (int Code, JsonNode? Json) ParseReply(byte[] reply)
    {
        string text = Encoding.UTF8.GetString(reply);
        CDebug.Log(text);
        try
        {
            // The JSON text "null" parses to a null node, so a receiver must allow for null even
            // with Ok. An empty reply throws and becomes Failed.
            return (Ok, JsonNode.Parse(text));
        }
        catch (JsonException)
        {
            // Somebody else has answered, a network's sign-in page for one: the text did not arrive.
            return (Failed, null);
        }
    }

    private void PostJson(
        string url,
        IReadOnlyDictionary<string, string>? headers,
        string body,
        Action<int, JsonNode?>? response
    ) => Post(url, Encoding.UTF8.GetBytes(body), headers, (code, reply) =>
        {
            (int result, JsonNode? json) = reply == null ? (code, null) : ParseReply(reply);
            response?.Invoke(result, json);
        });

    private void Post(string url, byte[] body, IReadOnlyDictionary<string, string>? headers, Action<int, byte[]?> response)
    {
        if (!isInternetReachable)
        {
            response(NoNetwork, null);
            return;
        }

        // Set before the routine starts, which would otherwise measure from an older send: with
        // the last one at 100 and the clock at 200, it would time out at its first look.
        elapsedTimeDataPOST = Clock.Time;
        StartRoutine(AwaitReply(WebRequest.Post(url, body, headers), response));
    }

    private IEnumerator<Wait> AwaitReply(WebRequest request, Action<int, byte[]?> response)
    {
        // Disposed only once response has returned, so the callback runs while the request still
        // exists.
        using (request)
        {
            while (!request.IsDone && Clock.Time - elapsedTimeDataPOST <= waitTime)
            {
                yield return Wait.Frame;
            }

            // Asked again because the loop ends for either reason: a reply that is complete when
            // the time runs out still counts.
            if (request is { IsDone: true, Error: null })
            {
                response(Ok, request.Bytes);
                yield break;
            }

            CDebug.Log(request.IsDone ? $"Error: {request.Error}" : "Timeout!");
            response(Failed, null);
        }
    }

    /// <summary>
    /// Holds no address: a queued command goes to the server that the settings name when it leaves
    /// the queue, not when it was pushed.
    /// </summary>
    private sealed record CommandObj(int cmdId, byte[]? data, Action<int, byte[]?> response);
}
