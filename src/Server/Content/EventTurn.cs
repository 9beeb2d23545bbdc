namespace SableFen.Server.Content;

/// <param name="Settings">A file of Server/Events, without its extension.</param>
/// <param name="Announce">Shows a banner for as long as the event lasts; this is what a click on it does.</param>
internal sealed record EventTurn(string Settings, int Days, string Announce = "")
{
    public string File => $"Server/Events/{Settings}.json";
}
