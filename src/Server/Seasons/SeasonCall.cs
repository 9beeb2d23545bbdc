using SableFen.Protocol;
using SableFen.Server.Commands;
using SableFen.Server.Storage;

namespace SableFen.Server.Seasons;

/// <summary>One call of a season command: who asks, in which mode, and the season that is running.</summary>
internal sealed class SeasonCall
{
    private const string PvP = "PVP";

    private readonly CommandContext call;

    public SeasonCall(CommandContext call)
    {
        this.call = call;
        SeasonRules rules = SeasonRules.Of(call);
        IsPvP = call.Command >= VKCmd.PVP_CMD_LOGIN;
        Mode = IsPvP ? PvP : "WO";
        (Rules, OldestBuild) = (IsPvP ? rules.Pvp : rules.WorldOps, rules.OldestBuild);
        SeasonOfPvP = rules.Pvp.SeasonAt(PvP, call.Now);
        (Season, TimeLeft) = Rules.SeasonAt(Mode, call.Now);
        Account = string.IsNullOrEmpty(Text(VKKeys.SF_CLIENT_KEY_USER_ID)) ? "" : call.Id(VKKeys.SF_CLIENT_KEY_USER_ID);
    }

    public bool IsPvP { get; }

    public string Mode { get; }

    public ModeRules Rules { get; }

    public int OldestBuild { get; }

    public string Season { get; }

    /// <summary>That mode's season and its milliseconds left, whichever mode asks.</summary>
    public (string Code, long Left) SeasonOfPvP { get; }

    /// <summary>Milliseconds.</summary>
    public long TimeLeft { get; }

    /// <summary>Empty before the first login.</summary>
    public string Account { get; set; }

    public bool HasAccount => Db.Value<long>("SELECT count(*) FROM season_accounts WHERE id = $1", Account) > 0;

    /// <summary>The number of the battle that the request names, if it is paid for and its score has not come yet.</summary>
    public long? PaidBattle =>
        Db.Value<long?>(
            "SELECT number FROM season_battles WHERE code = $1 AND account = $2 AND mode = $3",
            Text(VKKeys.SF_CLIENT_PRIVATE_CODE),
            Account,
            Mode
        );

    public FBDecode Request => call.Request;

    public Transaction Db => call.Db;

    /// <summary>Unix milliseconds.</summary>
    public long Now => call.Now.ToUnixTimeMilliseconds();

    public string? Text(int key) => Request.getString(key, null);

    /// <summary>Why the account may not play, if it is unknown or banned.</summary>
    public SeasonFailure? CheckAccount() =>
        Db.Value<long?>("SELECT banned_until FROM season_accounts WHERE id = $1", Account) switch
        {
            null => SeasonFailure.Silent,
            { } until when until > Now => SeasonFailure.Ban((until - Now + 999) / 1000),
            _ => null,
        };

    public void WriteSeason(FBEncode reply)
    {
        reply.addLong(VKKeys.SF_RESP_EVENTINFO_TIME_REMAIN, TimeLeft);
        reply.addString(VKKeys.SF_RESP_EVENTINFO_CURRENT_CODE, Season);
    }
}
