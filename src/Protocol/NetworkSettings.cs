using System.Globalization;

namespace SableFen.Protocol;

/// <summary>
/// Where the servers are and what game and server must agree on. Addresses are "host" or "host:port";
/// those left empty follow <see cref="GameServer"/>.
/// </summary>
public sealed record NetworkSettings
{
    public const int GamePort = 8001;
    public const int MailPort = 8002;
    public const int SeasonPort = 8003;

    /// <summary>As <see cref="GameServer"/>: play with no server at all.</summary>
    public const string NoServer = "none";

    /// <summary>Empty lets the program start a server of its own.</summary>
    public string GameServer { get; init; } = "";

    public string MailServer { get; init; } = "";

    public string SeasonServer { get; init; } = "";

    public string ContentHost { get; init; } = "";

    /// <summary>The time service's whole address, with its key if it wants one.</summary>
    public string TimeService { get; init; } = "";

    /// <summary>Address and key of a link shortener, for the client's test request.</summary>
    public string LinkService { get; init; } = "";

    public string LinkServiceKey { get; init; } = "";

    /// <summary>The web page where the game is rated and updated.</summary>
    public string StorePage { get; init; } = "";

    /// <summary>Who gets the players' feedback mail.</summary>
    public string FeedbackAddress { get; init; } = "";

    /// <summary>Who gets the mails of the support screen.</summary>
    public string SupportAddress { get; init; } = "";

    /// <summary>The games service's account, which names the cloud copy. Empty takes the desktop's user.</summary>
    public string Account { get; init; } = "";

    /// <summary>Signs the local store's receipts. The game's own server supplies it; another server must be given the same.</summary>
    public string StoreKey { get; init; } = "";

    /// <summary>ISO code of the local store's price list.</summary>
    public string Currency { get; init; } = "USD";

    public int HashKey { get; init; } = Fhash.HASH_KEY_COMMAND;

    /// <summary>"live", or the name of a test flavour whose players the servers keep apart.</summary>
    public string Flavour { get; init; } = "live";

    /// <summary>The server runs inside the program: what it keeps lies on this computer, too.</summary>
    public bool IsOwnServer { get; init; }

    public bool HasServer => GameServer is not ("" or NoServer);

    /// <exception cref="FormatException">The hash key is no 32-bit number.</exception>
    public static NetworkSettings FromEnvironment() =>
        new()
        {
            GameServer = Variable("SERVER") ?? "",
            MailServer = Variable("MAIL_SERVER") ?? "",
            SeasonServer = Variable("SEASON_SERVER") ?? "",
            ContentHost = Variable("CONTENT_HOST") ?? "",
            TimeService = Variable("TIME_SERVICE") ?? "",
            LinkService = Variable("LINK_SERVICE") ?? "",
            LinkServiceKey = Variable("LINK_SERVICE_KEY") ?? "",
            StorePage = Variable("STORE_PAGE") ?? "",
            FeedbackAddress = Variable("FEEDBACK_ADDRESS") ?? "",
            SupportAddress = Variable("SUPPORT_ADDRESS") ?? Variable("FEEDBACK_ADDRESS") ?? "",
            Account = Variable("ACCOUNT") ?? "",
            StoreKey = Variable("STORE_KEY") ?? "",
            Currency = Variable("CURRENCY") ?? "USD",
            HashKey = Variable("HASH_KEY") is { } key ? ParseKey(key) : Fhash.HASH_KEY_COMMAND,
            Flavour = Variable("FLAVOUR") ?? "live",
        };

    private static int ParseKey(string text)
    {
        bool hex = text.StartsWith("0x", StringComparison.OrdinalIgnoreCase);
        return int.TryParse(
            hex ? text[2..] : text,
            hex ? NumberStyles.HexNumber : NumberStyles.Integer,
            CultureInfo.InvariantCulture,
            out int key
        )
            ? key
            : throw new FormatException("SABLEFEN_HASH_KEY must be a 32-bit number, decimal or with 0x in front.");
    }

    private static string? Variable(string name) =>
        Environment.GetEnvironmentVariable("SABLEFEN_" + name)?.Trim() is { Length: > 0 } value ? value : null;
}
