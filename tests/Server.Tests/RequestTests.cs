/*
 * Sends hand-written HTTP over a bare socket, since an HTTP client would correct or refuse such
 * heads, and checks which status the server answers with. Each row gives the request line, the
 * Host, further headers and the expected status. Only the first line of the reply is read.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace SableFen.Server.Tests;

/// <summary>Requests that no game sends: of pages in a browser, and malformed ones.</summary>
public sealed class RequestTests : ServerTest
{
    /// <summary>
    /// A loopback Host passes in capitals and with another port. Any Origin in these rows is
    /// refused, even the server's own address or "null". The Host 127.0.0.1.example.org merely
    /// begins like a loopback address, so comparing prefixes would let it in.
    /// </summary>
    [Theory]
    [InlineData("POST / HTTP/1.1", "Host: 127.0.0.1", "Content-Length: 8", 200)]
    [InlineData("POST / HTTP/1.1", "Host: LOCALHOST:8001", "Content-Length: 8", 200)]
    [InlineData("POST / HTTP/1.1", "Host: 127.0.0.1", "Content-Length: 8\r\nOrigin: http://127.0.0.1", 403)]
    [InlineData("POST / HTTP/1.1", "Host: 127.0.0.1", "Content-Length: 8\r\nOrigin: null", 403)]
    [InlineData("GET /vkstatus.vkobj HTTP/1.1", "Host: 127.0.0.1", "Origin: http://example.org", 403)]
    [InlineData("GET /vkstatus.vkobj HTTP/1.1", "Host: example.org", "Accept: */*", 403)]
    [InlineData("POST / HTTP/1.1", "Host: 127.0.0.1.example.org:8001", "Content-Length: 8", 403)]
    [InlineData("POST / HTTP/1.1", "Host: 127.0.0.1", "Transfer-Encoding: chunked", 400)]
    public async Task Only_a_game_s_request_is_served(string line, string host, string header, int status)
    {
        // The body asks for the time; as a chunk it has a size that overflows.
        byte[] body = header.StartsWith("Transfer", StringComparison.Ordinal)
            ? "FFFFFFFFFFFFFFFFFF\r\n"u8.ToArray()
            : [0, 0, 0, 100, 0, 0, 0, 0];
        using var socket = new TcpClient();
        await socket.ConnectAsync(IPEndPoint.Parse(Server.AddressOf(Service.Game)));
        NetworkStream stream = socket.GetStream();
        // The body follows the GET rows as well; no header announces it there, so it is not part
        // of that request.
        await stream.WriteAsync((byte[])[.. Encoding.ASCII.GetBytes($"{line}\r\n{host}\r\n{header}\r\n\r\n"), .. body]);
        using var reader = new StreamReader(stream);
        // The reason phrase after the number is left open. The time limit turns a request without
        // an answer into a failure instead of a hanging run.
        Assert.StartsWith($"HTTP/1.1 {status}", await reader.ReadLineAsync().WaitAsync(TimeSpan.FromMinutes(1)));
    }
}
