using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace SableFen.Server.Storage;

/// <summary>
/// The database on disk, with what SQLite keeps beside it: its write-ahead log and the log's index. A damaged one is kept aside and a
/// new one begins, in which each game saves its copy again.
/// </summary>
internal static class DatabaseFile
{
    public static Database Open(ServerSettings settings, ServerLog log)
    {
        if (settings.DataFolder == null)
        {
            return new Database(":memory:");
        }

        string path = Path.Combine(Directory.CreateDirectory(settings.DataFolder).FullName, "server.db");
        try
        {
            return new Database(path, settings.FlushesLate);
        }
        catch (SqliteException fault) when (fault.SqliteErrorCode is SQLITE_CORRUPT or SQLITE_NOTADB)
        {
            string aside = path + ".damaged";
            foreach (string part in ((string[])["", "-wal", "-shm"]).Where(part => File.Exists(path + part)))
            {
                File.Move(path + part, aside + part, overwrite: true);
            }

            log.Write($"the database is damaged ({fault.Message}) and is kept as {aside}; a new one begins");
            return new Database(path, settings.FlushesLate);
        }
    }
}
