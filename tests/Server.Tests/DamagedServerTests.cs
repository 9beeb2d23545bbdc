/*
 * Starts servers one after another on the same folder and checks what becomes of the database and
 * key they find there. Serve is one whole run: each player loads his copy, then saves it, and the
 * number of copies found must match. Between runs the tests change the files directly or through
 * Sql, which is possible because each server is disposed first.
 */
using Microsoft.Data.Sqlite;

namespace SableFen.Server.Tests;

/// <summary>A server whose files were damaged while it was off, or are another version's.</summary>
public sealed class DamagedServerTests : IDisposable
{
    private const int Players = 20;

    private readonly StringWriter log = new();
    private readonly string home = Directory.CreateTempSubdirectory("server").FullName;
    /// <summary>
    /// The copies are large enough to spread the database over many pages, so that halving it or
    /// spoiling one page hits something.
    /// </summary>
    private readonly byte[] copy = Peer.Record((9, 12), (10, new byte[9000]));

    private string Database => Path.Combine(home, "server.db");

    public void Dispose() => Directory.Delete(home, recursive: true);

    [Theory]
    [InlineData("its header is gone")]
    [InlineData("a page is noise")]
    [InlineData("its second half is gone")]
    [InlineData("its index has lost a player")]
    public async Task A_damaged_database_is_kept_aside_and_each_game_saves_its_copy_again(string damage)
    {
        // The first run finds nothing and fills the database that is damaged next.
        await Serve(copiesBefore: 0);
        byte[] bytes = File.ReadAllBytes(Database);
        switch (damage)
        {
            case "its header is gone":
                // An SQLite file begins with a header of 100 bytes.
                Array.Clear(bytes, 0, 100);
                break;
            case "a page is noise":
                // The fixed seed gives the same noise in each run. It covers bytes 4096 to 8191,
                // leaving the header as it was.
                new Random(1).NextBytes(bytes.AsSpan(4096, 4096));
                break;
            case "its second half is gone":
                bytes = bytes[..(bytes.Length / 2)];
                break;
            default:
                // Flipping the lowest bit of the 7 makes it a 6, so the first p17 in the file
                // becomes p16 and no longer matches its other mention.
                bytes[bytes.AsSpan().IndexOf("p17"u8) + 2] ^= 1;
                break;
        }

        File.WriteAllBytes(Database, bytes);
        // This run finds no copies, but its saves go into the new database; the last run then
        // finds all 20.
        await Serve(copiesBefore: 0);
        Assert.Equal(bytes, File.ReadAllBytes(Database + ".damaged"));
        Assert.Contains("a new one begins", log.ToString(), StringComparison.Ordinal);
        await Serve(copiesBefore: Players);
    }

    [Fact]
    public async Task The_first_version_s_database_goes_on_and_a_newer_one_s_is_left_alone()
    {
        using var first = new StreamReader(typeof(GameServer).Assembly.GetManifestResourceStream("Schema/001-profiles")!);
        // Builds a database of version 1 from the server's own first schema, without starting a
        // server.
        Sql($"{first.ReadToEnd()}; PRAGMA user_version = 1");
        foreach (int player in Enumerable.Range(0, Players))
        {
            Sql($"INSERT INTO profiles VALUES ('p{player}', x'{Convert.ToHexString(copy)}', 0)");
        }

        await Serve(copiesBefore: Players);
        Sql("PRAGMA user_version = 99");
        using (var server = new GameServer(new ServerSettings { DataFolder = home, Log = log }))
        {
            Assert.False(await server.Ready);
        }

        // The refused start must not have cost any rows. SQLite returns counts as long, hence the
        // cast.
        Assert.Equal((long)Players, Sql("SELECT count(*) FROM profiles"));
    }

    /// <summary>A folder in the database's place refuses it as a full disk does.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task What_the_disk_refuses_only_a_player_s_own_server_keeps_in_memory(bool servesMany)
    {
        // No database file can be opened where a folder has its name. A server for many then
        // reports that it is not ready, while a player's own one does start.
        Directory.CreateDirectory(Database);
        using var server = new GameServer(
            new ServerSettings
            {
                DataFolder = home,
                Log = log,
                ServesMany = servesMany,
            }
        );
        Assert.Equal(!servesMany, await server.Ready);
    }

    [Fact]
    public void The_store_s_key_is_made_once_and_may_be_the_owner_s()
    {
        string file = Path.Combine(home, "store.key"),
            made = Key();
        // Each call starts another server, so equal keys mean that the second was read from the
        // file.
        Assert.Equal((64, made), (made.Length, Key()));
        File.WriteAllText(file, "a pass phrase of the owner\n");
        // The line break at the end of the file is not part of the key.
        Assert.Equal("a pass phrase of the owner", Key());
        File.WriteAllText(file, "");
        // An empty file counts as no key: a new one is made and written to the file.
        Assert.NotEqual(made, Key());
        Assert.Equal(File.ReadAllText(file), Key());

        string Key()
        {
            using var server = new GameServer(new ServerSettings { DataFolder = home, Log = log });
            return server.FillIn(new()).StoreKey;
        }
    }

    /// <summary>A server's run in which each player loads his copy, or finds none, and saves.</summary>
    private async Task Serve(int copiesBefore)
    {
        using var server = new GameServer(new ServerSettings { DataFolder = home, Log = log });
        Assert.True(await server.Ready);
        using var client = new Peer(server.AddressOf(Service.Game));
        int found = 0;
        foreach (int player in Enumerable.Range(0, Players))
        {
            // A missing copy gives null, which counts as not found. Loading comes before saving,
            // as otherwise each player would find what he had just stored.
            found += (await client.Send(103, (1, $"p{player}"))).getBinary(1)?.SequenceEqual(copy) == true ? 1 : 0;
            Assert.Equal(1, (await client.Send(104, (1, $"p{player}"), (2, copy))).getInt(0, -1));
        }

        Assert.Equal(copiesBefore, found);
    }

    private object? Sql(string statement)
    {
        // Without pooling, disposing the connection closes the file, so a server or the clean-up
        // can have it next.
        using var connection = new SqliteConnection($"Data Source={Database};Pooling=false");
        connection.Open();
        using var command = new SqliteCommand(statement, connection);
        return command.ExecuteScalar();
    }
}
