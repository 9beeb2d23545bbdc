using SableFen.Protocol;
using SableFen.Server.Seasons;

namespace SableFen.Server.Commands;

/// <summary>The running season of each mode. PvP has none.</summary>
internal sealed class GetSeasons : SeasonCommand
{
    public override int Id => VKCmd.WO_CMD_GET_CONFIGS;

    protected override bool NeedsAccount => false;

    protected override SeasonFailure? Answer(SeasonCall call, FBEncode reply)
    {
        call.WriteSeason(reply);
        reply.addLong(VKKeys.SF_RESP_EVENT_PVP_TIME_REMAIN, 0);
        reply.addString(VKKeys.SF_RESP_EVENT_PVP_CURRENT_CODE, ModeRules.NoSeason);
        return null;
    }
}
