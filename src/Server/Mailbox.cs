using System.Text;
using Microsoft.AspNetCore.Http;
using SableFen.Server.Storage;

namespace SableFen.Server;

/// <summary>Keeps the players' feedback in the table "feedback", as it was sent: five fields joined by "#".</summary>
internal sealed class Mailbox(Database database, TimeProvider clock)
{
    /// <summary>Bytes. The game's form takes 500 letters.</summary>
    private const int LongestMail = 8 << 10;

    /// <summary>What was written first stays, until the operator has read and deleted it.</summary>
    private const int MostMails = 2000;

    public byte[] Receive(byte[] body)
    {
        if (body.Length > LongestMail)
        {
            throw new RefusedException($"the mail is longer than {LongestMail} bytes", StatusCodes.Status413PayloadTooLarge);
        }

        string text = Encoding.UTF8.GetString(body);
        if (string.IsNullOrWhiteSpace(text))
        {
            throw new RefusedException("the mail is empty");
        }

        using Transaction transaction = database.Begin();
        if (transaction.Value<long>("SELECT count(*) FROM feedback") >= MostMails)
        {
            throw new RefusedException($"the mailbox holds {MostMails} mails", StatusCodes.Status507InsufficientStorage);
        }

        transaction.Execute(
            "INSERT INTO feedback (received_at, body) VALUES ($1, $2)",
            clock.GetUtcNow().ToUnixTimeSeconds(),
            text
        );
        transaction.Commit();

        // The client parses the reply as JSON.
        return "{}"u8.ToArray();
    }
}
