using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>Deletes a player's cloud copy. It succeeds as well when there was none.</summary>
internal sealed class DeleteAccount : ICommand
{
    public int Id => VKCmd.VK_CMD_DELETE_ACCOUNT;

    public void Run(CommandContext call, FBEncode reply)
    {
        call.Db.Execute("DELETE FROM profiles WHERE player_id = $1", call.Id());
        reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, 1);
    }
}
