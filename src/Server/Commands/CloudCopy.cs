using System.Security.Cryptography;
using System.Text;
using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>A player's row of the table "profiles": one tagged record, as the game sent it.</summary>
internal static class CloudCopy
{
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

    private static byte[] ChecksumOf(string player, byte[] record) =>
        SHA256.HashData([.. Encoding.UTF8.GetBytes(player), .. record]);
}
