using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>How many friends have joined under a social id since it last asked. Each is told once, for the game adds them up.</summary>
internal sealed class AskSmartInvite : ICommand
{
    public int Id => VKCmd.VK_CMD_ASK_SMART_INVITE;

    public void Run(CommandContext call, FBEncode reply)
    {
        long joined = call.Db.Value<long>("DELETE FROM invites WHERE social_id = $1 RETURNING joined", call.Id());
        reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, 1);
        reply.addInt(VKKeys.VK_RESP_KEY_INT_RESULT, (int)joined);
    }
}
