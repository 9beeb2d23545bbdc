using System.Text;
using SableFen.Server.Storage;

namespace SableFen.Server;

/// <summary>Keeps the players' feedback in the table "feedback", as it was sent: five fields joined by "#".</summary>
internal sealed class Mailbox(Database database, TimeProvider clock)
{
    public byte[] Receive(byte[] body)
    {
        string text = Encoding.UTF8.GetString(body);
        if (string.IsNullOrWhiteSpace(text))
        {
            throw new RefusedException("the mail is empty");
        }

        using Transaction transaction = database.Begin();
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
