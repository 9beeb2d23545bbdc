using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>A player's row of the table "profiles": one tagged record, as the game sent it.</summary>
internal static class CloudCopy
{
    // Keys of the profile record: all that the server knows of it.
    private const int CashKey = 6;
    private const int GoldKey = 7;
    private const int LevelKey = 9;

    public static byte[]? Read(CommandContext call) =>
        call.Db.Value<byte[]>("SELECT record FROM profiles WHERE player_id = $1", call.Id());

    public static void Write(CommandContext call, byte[] record) =>
        call.Db.Execute(
            """
            INSERT INTO profiles (player_id, record, saved_at) VALUES ($1, $2, $3)
            ON CONFLICT (player_id) DO UPDATE SET record = $2, saved_at = $3
            """,
            call.Id(),
            record,
            call.Now.ToUnixTimeSeconds()
        );

    /// <summary>What the game shows of a copy when it asks the player about it. False when the record cannot be read.</summary>
    public static bool Describe(byte[] record, FBEncode reply)
    {
        var profile = new FBDecode();
        if (!profile.TryRead(record))
        {
            return false;
        }

        reply.addInt(VKKeys.VK_RESP_KEY_INT_RESULT, profile.getInt(LevelKey, 0));
        reply.addString(VKKeys.VK_RESP_KEY_INT_RESULT_02, profile.getString(GoldKey, "0"));
        reply.addString(VKKeys.VK_RESP_KEY_INT_RESULT_03, profile.getString(CashKey, "0"));
        reply.addString(VKKeys.VK_RESP_KEY_COPY_REVISION, CopyRevision.Of(record));
        return true;
    }
}
