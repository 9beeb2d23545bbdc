namespace SableFen.Protocol;

/// <summary>An endpoint of a server.</summary>
public sealed record ServerHost(string host, string port)
{
    /// <summary>Reads "host" or "host:port"; an IPv6 address stands in brackets.</summary>
    public static ServerHost Parse(string address, string defaultPort)
    {
        int colon = address.LastIndexOf(':');
        return colon > address.LastIndexOf(']') ? new(address[..colon], address[(colon + 1)..]) : new(address, defaultPort);
    }

    public override string ToString() => $"{host}:{port}";
}
