using SableFen.Protocol;
using SableFen.Server.Seasons;

namespace SableFen.Server.Commands;

/// <summary>Deletes the account with its energy, battles and scores. It succeeds as well when there was none.</summary>
internal sealed class DeleteSeasonAccount : SeasonCommand
{
    public override int Id => VKCmd.WO_CMD_DELETE_ACCOUNT;

    protected override bool NeedsAccount => false;

    protected override SeasonFailure? Answer(SeasonCall call, FBEncode reply)
    {
        call.Db.Execute("DELETE FROM season_accounts WHERE id = $1", call.Account);
        return null;
    }
}
