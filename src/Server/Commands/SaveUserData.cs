using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>Replaces a player's cloud copy, but never by something that could not be loaded again.</summary>
internal sealed class SaveUserData : ICommand
{
    public int Id => VKCmd.VK_CMD_SAVE_USER_DATA;

    public void Run(CommandContext call, FBEncode reply)
    {
        string player = call.Id();
        byte[]? record = call.Request.getBinary(VKKeys.VK_PROTOCOL_KEY_USER_BINARY_DATA);
        if (record == null || !new FBDecode().TryRead(record))
        {
            throw new RefusedException("the profile is missing or malformed");
        }

        call.Db.Execute(
            """
            INSERT INTO profiles (player_id, record, saved_at) VALUES ($1, $2, $3)
            ON CONFLICT (player_id) DO UPDATE SET record = $2, saved_at = $3
            """,
            player,
            record,
            call.Now.ToUnixTimeSeconds()
        );
        reply.addInt(VKKeys.VK_RESP_KEY_SUCCESS, 1);
    }
}
