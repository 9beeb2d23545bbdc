using System.Reflection;
using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace SableFen.Server.Storage;

/// <summary>The tables, as the files Schema/001-*.sql, 002-*.sql and so on make them. A database's user_version says how many have run.</summary>
internal static class Schema
{
    /// <summary>
    /// From this version on the header names the version twice: as user_version, and added to this as application_id. Else one
    /// flipped bit would pass for a newer server's database.
    /// </summary>
    private const int FirstMarked = 5,
        Mark = 0x53460000;

    private static readonly string[] steps =
    [
        .. typeof(Schema)
            .Assembly.GetManifestResourceNames()
            .Where(name => name.StartsWith("Schema/", StringComparison.Ordinal))
            .Order(StringComparer.Ordinal),
    ];

    public static int Newest => steps.Length;

    public static int VersionOf(Transaction transaction)
    {
        long version = transaction.Value<long>("PRAGMA user_version"),
            mark = transaction.Value<long>("PRAGMA application_id");
        if (version < 0 || (mark != Mark + version && (mark != 0 || version >= FirstMarked)))
        {
            throw new DamagedDatabaseException($"its version cannot be {version}");
        }

        return version <= Newest
            ? (int)version
            : throw new InvalidDataException($"the database has schema version {version}, and this server knows {Newest}");
    }

    /// <exception cref="InvalidDataException">A step fails, which is not for the database to answer for.</exception>
    public static void Upgrade(Transaction transaction, int from, int to)
    {
        for (int next = from + 1; next <= to; next++)
        {
            string step = steps[next - 1];
            if (!step.StartsWith($"Schema/{next:000}-", StringComparison.Ordinal))
            {
                throw new InvalidDataException($"{step} must have the number {next:000}");
            }

            using var reader = new StreamReader(Assembly.GetExecutingAssembly().GetManifestResourceStream(step)!);
            try
            {
                // A pragma takes no parameters.
                transaction.Execute(
                    $"{reader.ReadToEnd()}\nPRAGMA user_version = {next}; PRAGMA application_id = {Mark + next};"
                );
            }
            catch (SqliteException fault) when (fault.SqliteErrorCode == SQLITE_ERROR)
            {
                throw fault.Message.Contains("already exists", StringComparison.Ordinal)
                    ? new DamagedDatabaseException($"its version cannot be {from}")
                    : new InvalidDataException($"the database cannot be brought to version {next}: {fault.Message}");
            }
        }
    }

    /// <summary>Tables, their columns, indexes and triggers.</summary>
    public static List<string> NamesIn(Transaction transaction) =>
        transaction.Rows(
            """
            SELECT type || ' ' || name FROM sqlite_schema
            UNION SELECT 'column ' || made.name || '.' || held.name
            FROM sqlite_schema made JOIN pragma_table_info(made.name) held WHERE made.type = 'table'
            """,
            row => row.GetString(0)
        );
}
