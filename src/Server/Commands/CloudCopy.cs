using System.Security.Cryptography;
using System.Text;
using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>A player's row of the table "profiles": one tagged record, as the game sent it.</summary>
internal static class CloudCopy
{
    // Keys of the profile record: all that the server knows of it.
    private const int CashKey = 6;
    private const int GoldKey = 7;
    private const int LevelKey = 9;

    /// <summary>None also when what is stored is not what was saved: the game then offers to save its own profile anew.</summary>
    public static byte[]? Read(CommandContext call)
    {
        string player = call.Id();
        (byte[] record, byte[]? checksum) = call
            .Db.Rows(
                "SELECT record, checksum FROM profiles WHERE player_id = $1",
                row => (row.GetFieldValue<byte[]>(0), row.IsDBNull(1) ? null : row.GetFieldValue<byte[]>(1)),
                player
            )
            .FirstOrDefault();
        if (record == null)
        {
            return null;
        }

        if (checksum == null ? new FBDecode().TryRead(record) : checksum.AsSpan().SequenceEqual(ChecksumOf(player, record)))
        {
            return record;
        }

        call.Log.Write($"the cloud copy of {player} is damaged and is not handed out");
        return null;
    }

    public static void Write(CommandContext call, byte[] record)
    {
        string player = call.Id();
        call.Db.Execute(
            """
            INSERT INTO profiles (player_id, record, saved_at, checksum) VALUES ($1, $2, $3, $4)
            ON CONFLICT (player_id) DO UPDATE SET record = $2, saved_at = $3, checksum = $4
            """,
            player,
            record,
            call.Now.ToUnixTimeSeconds(),
            ChecksumOf(player, record)
        );
    }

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

    private static byte[] ChecksumOf(string player, byte[] record) =>
        SHA256.HashData([.. Encoding.UTF8.GetBytes(player), .. record]);
}
