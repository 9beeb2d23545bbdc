using SableFen.Protocol;
using SableFen.Server.Seasons;

namespace SableFen.Server.Commands;

/// <summary>
/// A command of the seasons' port. It answers success, or a fail code that the game can show. Most have a second number, under
/// which they serve PvP.
/// </summary>
internal abstract class SeasonCommand : ICommand
{
    public abstract int Id { get; }

    public IEnumerable<int> Ids => PvPId is { } second ? [Id, second] : [Id];

    protected virtual int? PvPId => null;

    /// <summary>False for the commands that the game may send before its login.</summary>
    protected virtual bool NeedsAccount => true;

    public void Run(CommandContext call, FBEncode reply)
    {
        var season = new SeasonCall(call);
        SeasonFailure? failure = (NeedsAccount ? season.CheckAccount() : null) ?? Answer(season, reply);
        reply.addInt(VKKeys.SF_RESP_SUCCESS, failure == null ? 1 : 0);
        if (failure != null)
        {
            reply.addInt(VKKeys.SF_RESP_INT_RESULT, failure.Code);
            reply.addInt(VKKeys.SF_RESP_REASON_BAN_NICK_STR_ID, failure.Text);
            reply.addLong(VKKeys.SF_RESP_TIME_BAN_NICK, failure.BanSeconds);
        }
    }

    /// <summary>Nothing on success. A failure undoes nothing, so check before storing.</summary>
    protected abstract SeasonFailure? Answer(SeasonCall call, FBEncode reply);
}
