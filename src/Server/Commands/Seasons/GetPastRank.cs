using SableFen.Protocol;
using SableFen.Server.Seasons;

namespace SableFen.Server.Commands;

/// <summary>The final rank in a season that is over; -1 for who did not score in it.</summary>
internal sealed class GetPastRank : SeasonCommand
{
    public override int Id => VKCmd.WO_CMD_GET_CUSTOM_EVENT_GLOBAL_RANK;

    protected override int? PvPId => VKCmd.PVP_CMD_GET_CUSTOM_EVENT_GLOBAL_RANK;

    protected override bool NeedsAccount => false;

    protected override SeasonFailure? Answer(SeasonCall call, FBEncode reply)
    {
        string season = call.Text(VKKeys.SF_CLIENT_KEY_CUSTOM_EVENT_CODE) ?? "";
        if (season == call.Season)
        {
            return SeasonFailure.Silent;
        }

        new Leaderboard(call.Db, season).WriteStanding(reply, call.Account);
        return null;
    }
}
