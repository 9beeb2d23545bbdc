using System.Reflection;
using Microsoft.Data.Sqlite;

namespace SableFen.Server.Storage;

/// <summary>
/// The server's one SQLite file. SQLite has one writer at a time, so there is one connection and transactions take turns.
/// The schema is the files Schema/001-*.sql, 002-*.sql and so on; the database's user_version says how many have run.
/// </summary>
internal sealed class Database : IDisposable
{
    /// <summary>
    /// From this version on the header names the version twice: as user_version, and added to this as application_id. Else one
    /// flipped bit would pass for a newer server's database.
    /// </summary>
    private const int FirstMarked = 5,
        Mark = 0x53460000;

    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> statements = [];
    private readonly Lock turn = new();

    /// <param name="source">A file, or ":memory:".</param>
    /// <exception cref="DamagedDatabaseException">SQLite itself reports damage as a <see cref="SqliteException"/>.</exception>
    public Database(string source)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = source, Pooling = false }.ToString());
        try
        {
            connection.Open();

            // A commit is in the write-ahead log before it is acknowledged, so it outlives the process. A power cut
            // may cost the last commits, never a part of one.
            Statement("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON").ExecuteNonQuery();

            // A checkpoint syncs the disk inside the commit that triggers it. At the default of 1,000 pages that is more
            // than one score push in a hundred; this lets the log grow to 40 MB between them.
            Statement("PRAGMA wal_autocheckpoint = 10000").ExecuteNonQuery();
            Migrate();
            Check();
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

    private void Migrate()
    {
        Assembly assembly = typeof(Database).Assembly;
        string[] steps =
        [
            .. assembly
                .GetManifestResourceNames()
                .Where(name => name.StartsWith("Schema/", StringComparison.Ordinal))
                .Order(StringComparer.Ordinal),
        ];

        using Transaction transaction = Begin();
        long version = transaction.Value<long>("PRAGMA user_version"),
            mark = transaction.Value<long>("PRAGMA application_id");
        if (mark != Mark + version && (mark != 0 || version >= FirstMarked))
        {
            throw new DamagedDatabaseException($"its version cannot be {version}");
        }

        if (version > steps.Length)
        {
            throw new InvalidDataException($"the database has schema version {version}, and this server knows {steps.Length}");
        }

        for (long next = version + 1; next <= steps.Length; next++)
        {
            string step = steps[next - 1];
            if (!step.StartsWith($"Schema/{next:000}-", StringComparison.Ordinal))
            {
                throw new InvalidDataException($"{step} must have the number {next:000}");
            }

            using var reader = new StreamReader(assembly.GetManifestResourceStream(step)!);

            // A pragma takes no parameters.
            transaction.Execute($"{reader.ReadToEnd()}\nPRAGMA user_version = {next}; PRAGMA application_id = {Mark + next};");
        }

        transaction.Commit();
    }

    private void Check()
    {
        using Transaction transaction = Begin();
        if (transaction.Value<string>("PRAGMA integrity_check(1)") is not "ok" and var finding)
        {
            throw new DamagedDatabaseException(finding ?? "it cannot be checked");
        }
    }
}
