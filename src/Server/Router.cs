/*
 * Takes each request from Kestrel through ProcessRequestAsync, which lets Route check it and
 * choose an answer, then passes that answer to the fault switches for sending. Route returns the
 * answer as a delegate together with the fault drawn for it, so nothing is served or stored while
 * routing. Refusals are thrown as RefusedException from wherever they are found, and
 * ProcessRequestAsync alone turns exceptions into a status and a log line.
 */
using System.Net;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using SableFen.Protocol;
using SableFen.Server.Commands;
using SableFen.Server.Content;
using SableFen.Server.Storage;

namespace SableFen.Server;

/// <summary>Hands each HTTP request to the service of its port, and sends the reply or the refusal.</summary>
internal sealed class Router : IHttpApplication<HttpContext>
{
    private readonly ServerSettings settings;
    private readonly int[] ports;
    private readonly Faults faults;
    private readonly ServerLog log;
    private readonly CommandTable commands;
    private readonly ContentHost content;
    private readonly Mailbox mailbox;

    public Router(ServerSettings settings, int[] ports, Database database, Faults faults, ServerLog log)
    {
        this.settings = settings;
        this.ports = ports;
        this.faults = faults;
        this.log = log;
        var files = new ContentFolder(settings.ContentFolder);
        commands = new CommandTable(database, files, faults, log, settings.Clock, settings.StoreKey);
        content = new ContentHost(files, settings.Clock, faults, log);
        mailbox = new Mailbox(database, settings.Clock);
    }

    public HttpContext CreateContext(IFeatureCollection contextFeatures) => new DefaultHttpContext(contextFeatures);

    public void DisposeContext(HttpContext context, Exception? exception) { }

    public async Task ProcessRequestAsync(HttpContext context)
    {
        // The target as sent, still escaped. The query is cut off, so it reaches neither the path
        // check nor the log.
        string target = context.Features.GetRequiredFeature<IHttpRequestFeature>().RawTarget.Split('?')[0];
        try
        {
            (Fault? fault, Func<byte[]> answer) = await Route(context, target);
            await faults.Send(context, fault, answer, settings.Clock);
        }
        catch (Exception error) when (error is RefusedException or BadHttpRequestException)
        {
            log.Write($"refused {context.Request.Method} {target}: {error.Message}");
            // A refusal carries its own status, 400 unless given. Kestrel's exception brings one
            // too, such as 413 for a body above the limit.
            context.Response.StatusCode = (error as RefusedException)?.Status ?? ((BadHttpRequestException)error).StatusCode;
        }
        catch (Exception error) when (error is OperationCanceledException || context.RequestAborted.IsCancellationRequested)
        {
            // The client has gone, or the server is closing.
            context.Abort();
        }
        catch (Exception error)
        {
            // For InvalidDataException the message is enough; anything else is logged with its
            // stack trace. The client sees only the status.
            log.Write($"failed {context.Request.Method} {target}: {(error is InvalidDataException ? error.Message : error)}");
            context.Response.StatusCode = StatusCodes.Status500InternalServerError;
        }
    }

    private static async Task<byte[]> ReadBody(HttpRequest request)
    {
        // The announced length is only a hint for the first allocation, capped at 1 MiB so that a
        // header alone cannot reserve more. A chunked body announces none and starts at 0.
        using var body = new MemoryStream((int)Math.Min(request.ContentLength ?? 0, GameServer.MaxBodySize));
        try
        {
            await request.BodyReader.CopyToAsync(body);
        }
        catch (IOException fault) when (fault.InnerException is OverflowException)
        {
            // Of all malformed bodies, Kestrel reports only this one as a fault of its own.
            throw new RefusedException("a chunk's size overflows");
        }

        return body.ToArray();
    }

    /// <summary>
    /// A page in the player's browser reaches this server too. Browsers name the page's origin with every command that it
    /// sends, and the page's own host when its address was made to lead here.
    /// </summary>
    private void RefusePages(HttpRequest request)
    {
        // The host is judged only when the server listens on loopback; on other addresses players
        // may use any name. An absent host, "localhost" and loopback literals pass.
        string host = request.Host.Host;
        bool isForeign =
            IPAddress.IsLoopback(settings.Address)
            && host != ""
            && !host.Equals("localhost", StringComparison.OrdinalIgnoreCase)
            && !(IPAddress.TryParse(host, out IPAddress? address) && IPAddress.IsLoopback(address));
        // The mere presence of an Origin header refuses the request, whatever it names.
        if (isForeign || request.Headers.Origin.Count > 0)
        {
            throw new RefusedException("it comes from a web page", StatusCodes.Status403Forbidden);
        }
    }

    /// <summary>
    /// Take counts the request and uses up one turn of a switch, so each path calls it once, after
    /// its checks. Refused requests thus leave the tally and the switches alone.
    /// </summary>
    private async Task<(Fault?, Func<byte[]>)> Route(HttpContext context, string target)
    {
        RefusePages(context.Request);

        // Kestrel resolves dot segments before it shows the path, so the target is judged as it was sent.
        if (Uri.UnescapeDataString(target).Split('/', '\\').Contains(".."))
        {
            // The target is unescaped and split at both slashes, so "/%2e%2e/x" is caught, while
            // "/a..b" passes.
            throw new RefusedException("the path leaves its folder");
        }

        HttpRequest request = context.Request;
        // Relies on GameServer listing the ports in the order of the Service values.
        var service = (Service)Array.IndexOf(ports, context.Connection.LocalPort);
        if (HttpMethods.IsGet(request.Method) && service == Service.Game)
        {
            // Folders are dropped: "/a/b/BM.data" asks for "BM.data", which is also the name of
            // its fault switch.
            string file = Path.GetFileName(request.Path.Value ?? "");
            return (faults.Take(file), () => content.Get(file));
        }

        if (!HttpMethods.IsPost(request.Method) || request.Path != "/")
        {
            throw new RefusedException("nothing is served here", StatusCodes.Status404NotFound);
        }

        byte[] body = await ReadBody(request);
        if (service == Service.Mail)
        {
            return (faults.Take(Faults.Mail), () => mailbox.Receive(body));
        }

        // Covers only the reading of the frame. The delegate runs later, outside this try, so an
        // InvalidDataException from a command is a failure with status 500, not a refusal with
        // 400.
        try
        {
            (int id, FBDecode record) = CommandFrame.Read(body, settings.HashKey);
            return (faults.Take(id), () => commands.Run(service, id, record));
        }
        catch (InvalidDataException malformed)
        {
            throw new RefusedException(malformed.Message);
        }
    }
}
