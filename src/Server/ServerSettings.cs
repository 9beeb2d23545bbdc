using System.Net;
using SableFen.Protocol;

namespace SableFen.Server;

/// <summary>What a server is given from outside. The defaults are those of the server inside the game.</summary>
public sealed record ServerSettings
{
    /// <summary>Where the database lies; none keeps it in memory.</summary>
    public string? DataFolder { get; init; }

    /// <summary>
    /// Commits reach the disk some seconds later, together: the thousand a second of many players would wait for it one by one. A
    /// power cut then costs the last of them, while a single player's own server loses none. Only that one serves without a disk.
    /// </summary>
    public bool ServesMany { get; init; }

    /// <summary>The server's own files are in its folder "Server"; bundles may pack any file of it.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>The protocol has no login: whoever reaches this address can read and replace every cloud copy.</summary>
    public IPAddress Address { get; init; } = IPAddress.Loopback;

    /// <summary>Commands and content. 0 takes any free port, here and below.</summary>
    public int GamePort { get; init; }

    public int MailPort { get; init; }

    public int SeasonPort { get; init; }

    public int HashKey { get; init; } = Fhash.HASH_KEY_COMMAND;

    /// <summary>Checks the store's receipts. Empty makes one at random and keeps it in the data folder.</summary>
    public string StoreKey { get; init; } = "";

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Gets one line for everything that is refused or goes wrong.</summary>
    public TextWriter Log { get; init; } = Console.Error;
}
