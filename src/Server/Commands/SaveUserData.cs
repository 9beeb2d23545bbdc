using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>
/// Replaces a player's cloud copy, but never by something that could not be loaded again, nor one by another profile unless the game
/// names it.
/// </summary>
internal sealed class SaveUserData : ICommand
{
    public int Id => VKCmd.VK_CMD_SAVE_USER_DATA;

    public void Run(CommandContext call, FBEncode reply)
    {
        byte[]? record = call.Request.getBinary(VKKeys.VK_PROTOCOL_KEY_USER_BINARY_DATA);
        if (record == null || !new FBDecode().TryRead(record))
        {
            throw new RefusedException("the profile is missing or malformed");
        }

        if (
            call.Request.getString(VKKeys.VK_PROTOCOL_KEY_REPLACEABLE_COPY, null) is { } replaceable
            && CloudCopy.Read(call) is { } held
            && CopyRevision.IsForeign(CopyRevision.Of(held), CopyRevision.WriterOf(record), replaceable)
            && CloudCopy.Describe(held, reply)
        )
        {
            reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, 0);
            return;
        }

        CloudCopy.Write(call, record);
        reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, 1);
    }
}
