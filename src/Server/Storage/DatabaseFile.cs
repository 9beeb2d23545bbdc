using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace SableFen.Server.Storage;

/// <summary>
/// The database on disk, with what SQLite keeps beside it: its write-ahead log and the log's index. A damaged one is kept aside and a
/// new one begins, in which each game saves its copy again. What a full disk refuses, a player's own server keeps in memory.
/// </summary>
internal static class DatabaseFile
{
    private const string Memory = ":memory:";

    public static Database Open(ServerSettings settings, ServerLog log)
    {
        if (settings.DataFolder == null)
        {
            return new Database(Memory);
        }

        string path = Path.Combine(settings.DataFolder, "server.db");
        try
        {
            Directory.CreateDirectory(settings.DataFolder);
            return new Database(path, settings.ServesMany);
        }
        catch (Exception refusal)
            when (!settings.ServesMany
                && refusal is IOException or SqliteException { SqliteErrorCode: SQLITE_FULL or SQLITE_IOERR or SQLITE_CANTOPEN }
            )
        {
            log.Write($"the database lasts until the game ends, because the disk refuses it: {refusal.Message}");
            return new Database(Memory);
        }
        catch (SqliteException fault) when (fault.SqliteErrorCode is SQLITE_CORRUPT or SQLITE_NOTADB)
        {
            string aside = path + ".damaged";
            foreach (string part in ((string[])["", "-wal", "-shm"]).Where(part => File.Exists(path + part)))
            {
                File.Move(path + part, aside + part, overwrite: true);
            }

            log.Write($"the database is damaged ({fault.Message}) and is kept as {aside}; a new one begins");
            return new Database(path, settings.ServesMany);
        }
    }
}
