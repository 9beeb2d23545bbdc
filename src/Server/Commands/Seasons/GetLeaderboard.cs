/*
 * Writes the leaderboard of the call's season as seen by the calling account; both command numbers
 * share this path, and SeasonCommand checks the account first.
 */
using SableFen.Protocol;
using SableFen.Server.Seasons;

namespace SableFen.Server.Commands;

/// <summary>The ranking of the running season.</summary>
internal sealed class GetLeaderboard : SeasonCommand
{
    public override int Id => VKCmd.WO_CMD_GET_LEADERBOARD;

    protected override int? PvPId => VKCmd.PVP_CMD_GET_LEADERBOARD;

    protected override SeasonFailure? Answer(SeasonCall call, FBEncode reply)
    {
        new Leaderboard(call.Db, call.Season).Write(reply, call.Account);
        return null;
    }
}
