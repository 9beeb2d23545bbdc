/*
 * Gives each test a running server, a client for the game service and a folder that is deleted
 * afterwards. Write places content files and Sql reaches into the database, both while the server
 * runs. The clock moves only when a test advances it.
 */
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Time.Testing;

namespace SableFen.Server.Tests;

/// <summary>A server with a database file and an empty content folder of its own.</summary>
public abstract class ServerTest : IDisposable
{
    protected const int HashKey = 0x12345678;

    private readonly ServerLogWriter log = new();

    /// <summary>
    /// Field and property initializers run before this body, so the folder, the clock and the log
    /// exist when Start uses them. A derived class can write its content files only after the
    /// server has started.
    /// </summary>
    protected ServerTest()
    {
        Server = Start();
        Client = new Peer(Server.AddressOf(Service.Game), HashKey);
    }

    protected string Home { get; } = Directory.CreateTempSubdirectory("server").FullName;

    /// <summary>2026/05/05 03:00:00 on the server's wall clock.</summary>
    protected FakeTimeProvider Clock { get; } = new(new DateTimeOffset(2026, 5, 4, 20, 0, 0, TimeSpan.Zero));

    protected GameServer Server { get; }

    protected string Log => log.ToString();

    private protected Peer Client { get; }

    public void Dispose()
    {
        // The server has to let go of its files before the folder can be deleted.
        Client.Dispose();
        Server.Dispose();
        Directory.Delete(Home, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Each call opens a further server on the same folder, clock and log; whoever calls it has to
    /// dispose of it.
    /// </summary>
    protected GameServer Start() =>
        new(
            new ServerSettings
            {
                DataFolder = Home,
                ContentFolder = Path.Combine(Home, "content"),
                Clock = Clock,
                Log = log,
                HashKey = HashKey,
            }
        );

    protected void Write(string path, string text)
    {
        string file = Path.Combine(Home, "content", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    protected object? Sql(string statement)
    {
        // The server makes its tables while the test has begun already.
        Server.Ready.Wait();
        // Without pooling, closing the connection really releases the file; a pooled one would
        // keep it open and could block the deletion of the folder.
        using var connection = new SqliteConnection($"Data Source={Path.Combine(Home, "server.db")};Pooling=false");
        connection.Open();
        using var command = new SqliteCommand(statement, connection);
        // Gives the first column of the first row: a long for a count, null for an UPDATE or
        // INSERT.
        return command.ExecuteScalar();
    }
}
