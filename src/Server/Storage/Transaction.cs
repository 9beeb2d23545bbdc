using Microsoft.Data.Sqlite;

namespace SableFen.Server.Storage;

/// <summary>
/// All that one command reads and writes; undone unless it is committed. It begins with its first statement, so a command
/// that needs no database waits for none. Statements name their values $1, $2 and so on.
/// </summary>
internal sealed class Transaction(Database database, Lock turn) : IDisposable
{
    private bool hasTurn;
    private bool committed;

    /// <summary>Gives the number of rows changed.</summary>
    public int Execute(string sql, params ReadOnlySpan<object?> values) => Statement(sql, values).ExecuteNonQuery();

    /// <summary>The first column of the first row (long, double, string or byte[]); the default when there is none.</summary>
    public T? Value<T>(string sql, params ReadOnlySpan<object?> values) =>
        Statement(sql, values).ExecuteScalar() is { } value and not DBNull ? (T)value : default;

    public List<T> Rows<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values)
    {
        using SqliteDataReader reader = Statement(sql, values).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
        {
            rows.Add(read(reader));
        }

        return rows;
    }

    public void Commit()
    {
        if (hasTurn)
        {
            Execute("COMMIT");
        }

        committed = true;
    }

    public void Dispose()
    {
        if (!hasTurn)
        {
            return;
        }

        try
        {
            if (!committed)
            {
                Execute("ROLLBACK");
            }
        }
        catch (SqliteException)
        {
            // After some errors, a full disk for one, SQLite has rolled back by itself.
        }
        finally
        {
            hasTurn = false;
            turn.Exit();
        }
    }

    private SqliteCommand Statement(string sql, ReadOnlySpan<object?> values)
    {
        if (!hasTurn)
        {
            turn.Enter();
            hasTurn = true;
            database.Statement("BEGIN IMMEDIATE").ExecuteNonQuery();
        }

        return database.Statement(sql, values);
    }
}
