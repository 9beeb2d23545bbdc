using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace SableFen.Server.Storage;

/// <summary>
/// The server's one SQLite file. SQLite has one writer at a time, so there is one connection and transactions take turns.
/// </summary>
internal sealed class Database : IDisposable
{
    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> statements = [];
    private readonly Lock turn = new();

    /// <param name="source">A file, or ":memory:".</param>
    /// <param name="flushesLate">See <see cref="ServerSettings.ServesMany"/>.</param>
    public Database(string source, bool flushesLate = false)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = source, Pooling = false }.ToString());
        try
        {
            connection.Open();

            // A commit is in the write-ahead log before it is acknowledged, so it outlives the process. NORMAL flushes that log
            // only at a checkpoint: a power cut may cost the last commits, never a part of one.
            string flushes = flushesLate ? "NORMAL" : "FULL";
            Statement($"PRAGMA journal_mode = WAL; PRAGMA synchronous = {flushes}; PRAGMA foreign_keys = ON").ExecuteNonQuery();

            // A checkpoint syncs the disk inside the commit that triggers it. At the default of 1,000 pages that is more
            // than one score push in a hundred; this lets the log grow to 40 MB between them.
            Statement("PRAGMA wal_autocheckpoint = 10000").ExecuteNonQuery();

            // The quick check takes half as long, but passes an index that has lost a player: his copy would not be found.
            if (Statement("PRAGMA integrity_check(1)").ExecuteScalar() is not "ok" and var finding)
            {
                throw new SqliteException($"{finding}", raw.SQLITE_CORRUPT);
            }

            using Transaction transaction = Begin();
            Schema.Upgrade(transaction);
            transaction.Commit();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Waits for the turn. The transaction must end on the thread that began it.</summary>
    public Transaction Begin() => new(this, turn);

    public void Dispose()
    {
        lock (turn)
        {
            foreach (SqliteCommand statement in statements.Values)
            {
                statement.Dispose();
            }

            connection.Dispose();
        }
    }

    /// <summary>The statement, prepared once, with the values bound to $1, $2 and so on.</summary>
    internal SqliteCommand Statement(string sql, params ReadOnlySpan<object?> values)
    {
        if (!statements.TryGetValue(sql, out SqliteCommand? statement))
        {
            statements[sql] = statement = new SqliteCommand(sql, connection);
        }

        statement.Parameters.Clear();
        for (int i = 0; i < values.Length; i++)
        {
            statement.Parameters.AddWithValue($"${i + 1}", values[i] ?? DBNull.Value);
        }

        return statement;
    }
}
