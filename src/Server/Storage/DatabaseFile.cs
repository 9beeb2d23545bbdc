using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace SableFen.Server.Storage;

/// <summary>
/// The database on disk, with what SQLite keeps beside it: its write-ahead log and the log's index. A damaged one is kept aside,
/// and a new one takes its place with the cloud copies that could still be read.
/// </summary>
internal sealed class DatabaseFile(string path, bool flushesLate)
{
    private const string Name = "server.db";

    private static readonly string[] parts = ["", "-wal", "-shm"];

    /// <summary>False when the system refuses the file, which is no damage.</summary>
    private bool IsWritable
    {
        get
        {
            try
            {
                using FileStream file = File.Open(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite);
                return true;
            }
            catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
            {
                return false;
            }
        }
    }

    public static Database Open(ServerSettings settings, ServerLog log) =>
        settings.DataFolder == null
            ? new Database(":memory:")
            : new DatabaseFile(
                Path.Combine(Directory.CreateDirectory(settings.DataFolder).FullName, Name),
                settings.FlushesLate
            ).Open(log);

    private Database Open(ServerLog log)
    {
        try
        {
            return new Database(path, flushesLate);
        }
        catch (Exception fault) when (IsDamage(fault) && IsWritable)
        {
            string aside = SetAside();
            log.Write($"the database is damaged ({fault.Message}) and is kept as {aside}");
            var anew = new Database(path, flushesLate);
            log.Write($"a new database takes its place, with {Rescue(aside, anew)} cloud copies");
            return anew;
        }
    }

    /// <summary>Another server, a full disk and too little memory pass.</summary>
    private static bool IsDamage(Exception fault) =>
        fault is DamagedDatabaseException
        || (
            fault is SqliteException
            {
                SqliteErrorCode: not (SQLITE_BUSY or SQLITE_LOCKED or SQLITE_NOMEM or SQLITE_IOERR or SQLITE_FULL)
            }
        );

    /// <summary>Gives the name under which it now lies, which is a database's again.</summary>
    private string SetAside()
    {
        string aside = $"{path}.damaged";
        for (int n = 2; Array.Exists(parts, part => File.Exists(aside + part)); n++)
        {
            aside = $"{path}.damaged{n}";
        }

        foreach (string part in parts.Where(part => File.Exists(path + part)))
        {
            File.Move(path + part, aside + part);
        }

        return aside;
    }

    /// <summary>Reads from both ends up to the damage. Whoever hands a copy out checks it.</summary>
    private static int Rescue(string damaged, Database anew)
    {
        using Transaction transaction = anew.Begin();
        int rescued = 0;
        foreach (string order in (string[])["ASC", "DESC"])
        {
            try
            {
                var source = new SqliteConnectionStringBuilder { DataSource = damaged, Pooling = false };
                using var old = new SqliteConnection(source.ToString());
                old.Open();
                using var query = new SqliteCommand($"SELECT * FROM profiles ORDER BY rowid {order}", old);
                using SqliteDataReader row = query.ExecuteReader();
                while (row.Read())
                {
                    rescued += transaction.Execute(
                        "INSERT OR IGNORE INTO profiles (player_id, record, saved_at, checksum) VALUES ($1, $2, $3, $4)",
                        row["player_id"],
                        row["record"],
                        row["saved_at"],
                        row.FieldCount > 3 ? row["checksum"] : null
                    );
                }
            }
            catch (Exception end) when (end is SqliteException or ArgumentOutOfRangeException)
            {
                // Here the damage begins, if it is not in the names of the columns.
            }
        }

        transaction.Commit();
        return rescued;
    }
}
