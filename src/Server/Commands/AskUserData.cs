using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>Whether a player has a cloud copy, with its level and balances for the question that the game then asks.</summary>
internal sealed class AskUserData : ICommand
{
    // Keys of the profile record: all that the server knows of it.
    private const int CashKey = 6;
    private const int GoldKey = 7;
    private const int LevelKey = 9;

    public int Id => VKCmd.VK_CMD_ASK_USER_DATA_IS_VISIBLE;

    public void Run(CommandContext call, FBEncode reply)
    {
        byte[]? record = CloudCopy.Read(call);
        var profile = new FBDecode();
        bool exists = record != null && profile.TryRead(record);
        reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, exists ? 1 : 0);
        if (exists)
        {
            reply.addInt(VKKeys.VK_RESP_KEY_INT_RESULT, profile.getInt(LevelKey, 0));
            reply.addString(VKKeys.VK_RESP_KEY_INT_RESULT_02, profile.getString(GoldKey, "0"));
            reply.addString(VKKeys.VK_RESP_KEY_INT_RESULT_03, profile.getString(CashKey, "0"));
        }
    }
}
