using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>Counts one accepted invitation under the friend's social id, the only one that the request carries.</summary>
internal sealed class RegisterSmartInvite : ICommand
{
    public int Id => VKCmd.VK_CMD_REGISTER_SMART_INVITE;

    public void Run(CommandContext call, FBEncode reply)
    {
        call.Db.Execute(
            "INSERT INTO invites (social_id, joined) VALUES ($1, 1) ON CONFLICT (social_id) DO UPDATE SET joined = joined + 1",
            call.Id()
        );
        reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, 1);
    }
}
