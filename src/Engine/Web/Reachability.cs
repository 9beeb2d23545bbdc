namespace SableFen.Engine;

public enum Reachability
{
    /// <summary>No network: HTTP requests fail without being sent.</summary>
    None,

    /// <summary>The servers are elsewhere: reachable while the device has a network.</summary>
    AskDevice,

    /// <summary>The servers are on this device and need no network.</summary>
    Always,
}
