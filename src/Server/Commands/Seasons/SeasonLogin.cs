using System.Security.Cryptography;
using SableFen.Protocol;
using SableFen.Server.Seasons;

namespace SableFen.Server.Commands;

/// <summary>Makes the account when it is new, and tells all that the mode's screen shows.</summary>
internal sealed class SeasonLogin : SeasonCommand
{
    private const int IdLength = 32;

    public override int Id => VKCmd.WO_CMD_LOGIN;

    protected override int? PvPId => VKCmd.PVP_CMD_LOGIN;

    protected override bool NeedsAccount => false;

    protected override SeasonFailure? Answer(SeasonCall call, FBEncode reply)
    {
        if (int.TryParse(call.Text(VKKeys.SF_CLIENT_VERSION_CODE), out int build) && build < call.OldestBuild)
        {
            return SeasonFailure.TooOld;
        }

        if (!IsSecret(call.Account) && !call.HasAccount)
        {
            // The id is the account's only credential, so it must not be guessable. Games without one send the games service's.
            call.Account = RandomNumberGenerator.GetHexString(IdLength);
            reply.addString(VKKeys.SF_RESP_GENID, call.Account);
        }

        string alias = Alias.Clean(call.Text(VKKeys.SF_CLIENT_KEY_ALIASNAME));
        call.Db.Execute(
            "INSERT INTO season_accounts (id, alias, country) VALUES ($1, $2, $3) ON CONFLICT DO UPDATE SET country = $3",
            call.Account,
            alias == "" ? "Warden" : alias,
            Alias.Country(call.Text(VKKeys.SF_CLIENT_KEY_COUNTRY))
        );
        if (call.CheckAccount() is { } ban)
        {
            return ban;
        }

        reply.addString(
            VKKeys.SF_RESP_ALIASNAME,
            call.Db.Value<string>("SELECT alias FROM season_accounts WHERE id = $1", call.Account)
        );
        reply.addInt(VKKeys.SF_RESP_MAX_AP, call.Rules.MaxEnergy);
        reply.addInt(VKKeys.SF_RESP_TIME_REFILL_1_AP, call.Rules.SecondsPerPoint);
        reply.addInt(VKKeys.SF_RESP_GOLD_BUY_1AP, call.Rules.GoldPerPoint);
        new Energy(call).WriteTo(reply);
        new Leaderboard(call.Db, call.Season).Write(reply, call.Account);
        return null;
    }

    /// <summary>This server has made it. An account that is gone with a lost database begins anew under its id.</summary>
    private static bool IsSecret(string id) => id.Length == IdLength && id.All(char.IsAsciiHexDigitUpper);
}
