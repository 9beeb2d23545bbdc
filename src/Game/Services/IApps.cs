namespace SableFen.Game.Services;

/// <summary>The device's other programs: browser, mail, store.</summary>
public interface IApps
{
    /// <param name="failed">Called on a later frame when no program took the address.</param>
    void Open(string address, Action failed);

    bool IsInstalled(string package);
}
