/*
 * Cleans the requested name, stores what is left of it and replies with that, so the game can show
 * the stored form.
 */
using SableFen.Protocol;
using SableFen.Server.Seasons;

namespace SableFen.Server.Commands;

/// <summary>Renames the account, and answers with the name as it was stored.</summary>
internal sealed class ChangeAlias : SeasonCommand
{
    public override int Id => VKCmd.WO_CMD_CREATE_ALIAS_NAME;

    protected override SeasonFailure? Answer(SeasonCall call, FBEncode reply)
    {
        string alias = Alias.Clean(call.Text(VKKeys.SF_CLIENT_KEY_ALIASNAME));
        // Checked before the update, because a returned failure does not undo what was stored.
        if (alias == "")
        {
            return SeasonFailure.Silent;
        }

        call.Db.Execute("UPDATE season_accounts SET alias = $2 WHERE id = $1", call.Account, alias);
        reply.addString(VKKeys.SF_RESP_ALIASNAME, alias);
        return null;
    }
}
