namespace SableFen.Server.Content;

/// <param name="Settings">A file of Server/Events, without its extension.</param>
internal sealed record EventTurn(string Settings, int Days)
{
    public string File => $"Server/Events/{Settings}.json";
}
