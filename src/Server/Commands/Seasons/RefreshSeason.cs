using SableFen.Protocol;
using SableFen.Server.Seasons;

namespace SableFen.Server.Commands;

/// <summary>Season and energy, for a game that comes back from a pause.</summary>
internal sealed class RefreshSeason : SeasonCommand
{
    public override int Id => VKCmd.WO_CMD_UPDATE_CONFIG_AND_TIME;

    protected override int? PvPId => VKCmd.PVP_CMD_UPDATE_CONFIG_AND_TIME;

    protected override bool NeedsAccount => false;

    protected override SeasonFailure? Answer(SeasonCall call, FBEncode reply)
    {
        call.WriteSeason(reply);
        new Energy(call).WriteTo(reply);
        return null;
    }
}
