using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>Whether a player has a cloud copy, with its level and balances for the question that the game then asks.</summary>
internal sealed class AskUserData : ICommand
{
    public int Id => VKCmd.VK_CMD_ASK_USER_DATA_IS_VISIBLE;

    public void Run(CommandContext call, FBEncode reply)
    {
        byte[]? record = CloudCopy.Read(call);
        bool exists = record != null && CloudCopy.Describe(record, reply);
        reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, exists ? 1 : 0);
    }
}
