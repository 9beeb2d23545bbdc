/*
 * Writes the call's own season, then PvP's under separate keys, so one request informs the game
 * about both modes. No account is needed, so it may come before login.
 */
using SableFen.Protocol;
using SableFen.Server.Seasons;

namespace SableFen.Server.Commands;

/// <summary>The running season of each mode.</summary>
internal sealed class GetSeasons : SeasonCommand
{
    public override int Id => VKCmd.WO_CMD_GET_CONFIGS;

    protected override bool NeedsAccount => false;

    protected override SeasonFailure? Answer(SeasonCall call, FBEncode reply)
    {
        call.WriteSeason(reply);
        (string code, long left) = call.SeasonOfPvP;
        reply.addLong(VKKeys.SF_RESP_EVENT_PVP_TIME_REMAIN, left);
        reply.addString(VKKeys.SF_RESP_EVENT_PVP_CURRENT_CODE, code);
        return null;
    }
}
