namespace SableFen.Server;

/// <summary>A way to answer badly, for trying how the game bears it.</summary>
public enum Fault
{
    /// <summary>Served, but only after <see cref="Faults.Delay"/>.</summary>
    Delay,

    /// <summary>Status 500; the request is not served.</summary>
    ServerError,

    /// <summary>Status 404: a missing bundle or, set on a parent, a failing parent.</summary>
    Missing,

    /// <summary>Status 200 and no body; the request is not served.</summary>
    EmptyBody,

    /// <summary>The connection ends after half of the announced body.</summary>
    CutConnection,

    /// <summary>Half of the body, announced as the whole: only its reader can tell.</summary>
    CutBody,

    /// <summary>One byte of the body is wrong, and with it a bundle's checksum.</summary>
    Corrupt,

    /// <summary>A record whose key 0 is 2; the request is not served.</summary>
    ResultTwo,

    /// <summary>The body comes in slices over <see cref="Faults.SlowTransfer"/>.</summary>
    Slow,

    /// <summary>A text without "alive".</summary>
    NotAlive,

    /// <summary>A network's sign-in page, which quotes the address that was asked for.</summary>
    SignInPage,
}
