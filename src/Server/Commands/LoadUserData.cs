/*
 * Reads the row through CloudCopy and passes the record on undecoded; a player without a row gets
 * success 0 and no binary data.
 */
using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>Hands out a player's cloud copy.</summary>
internal sealed class LoadUserData : ICommand
{
    public int Id => VKCmd.VK_CMD_LOAD_USER_DATA;

    public void Run(CommandContext call, FBEncode reply)
    {
        byte[]? record = CloudCopy.Read(call);
        reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, record != null ? 1 : 0);
        if (record != null)
        {
            reply.addBinary(VKKeys.VK_RESP_KEY_BINARY_DATA, record);
        }
    }
}
