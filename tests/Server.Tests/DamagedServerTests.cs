using Microsoft.Data.Sqlite;
using SableFen.Protocol;

namespace SableFen.Server.Tests;

/// <summary>A server whose files were damaged while it was off.</summary>
public sealed class DamagedServerTests : IDisposable
{
    private const int Players = 20;

    private static readonly StoreReceipt paid = new("t1", "gold", "ann");

    private readonly StringWriter log = new();
    private readonly string home = Directory.CreateTempSubdirectory("server").FullName;
    private readonly byte[] copy;
    private int copiesKept;

    public DamagedServerTests()
    {
        byte[] filling = new byte[9000];
        new Random(1).NextBytes(filling);
        copy = Peer.Record((9, 12), (10, filling));
    }

    public void Dispose() => Directory.Delete(home, recursive: true);

    [Fact]
    public async Task A_server_with_damaged_files_serves_again_and_delivers_what_was_paid()
    {
        string sound = Path.Combine(home, "sound"),
            crashed = Path.Combine(home, "crashed");
        string receipt = await MakeFolders(sound, crashed);
        List<string> faults = [];
        int[] seeds = [.. Damage.Seeds(usual: 60)];
        foreach (int seed in seeds)
        {
            string folder = Path.Combine(home, $"{seed}");
            Copy(seed % 2 == 0 ? sound : crashed, folder);
            string damage = Damage.DoTo(folder, new Random(seed));
            if (await FaultOf(folder, receipt) is { } fault)
            {
                faults.Add($"{seed}: {damage}: {fault}");
            }

            Directory.Delete(folder, recursive: true);
        }

        Assert.True(faults.Count == 0, $"{faults.Count} faults\n{string.Join('\n', faults)}");

        // Only a file that is gone or has lost its first page takes all copies with it.
        Assert.True(copiesKept >= seeds.Length * Players * 0.7, $"{copiesKept} copies are left of {seeds.Length * Players}");
    }

    /// <summary>An operator has added a column that the next version adds as well.</summary>
    [Fact]
    public async Task A_sound_database_that_cannot_be_brought_up_to_date_stays_where_it_is()
    {
        await MakeFolders(Path.Combine(home, "sound"), Path.Combine(home, "crashed"));
        string folder = Path.Combine(home, "sound");
        Sql(folder, "PRAGMA user_version = 4; PRAGMA application_id = 0");
        using (var server = new GameServer(new ServerSettings { DataFolder = folder, Log = log }))
        {
            Assert.False(await server.Ready);
        }

        Assert.Equal((long)Players, Sql(folder, "SELECT count(*) FROM profiles"));
        Assert.Contains("duplicate column name", log.ToString(), StringComparison.Ordinal);
    }

    /// <summary>SQLite finds nothing wrong with a table that has another name.</summary>
    [Theory]
    [InlineData("profiles", 5)]
    [InlineData("feedback", 5)]
    [InlineData("feedback", 4)]
    [InlineData("feedback", 4 + int.MinValue)] // The sign's bit has flipped, too.
    public async Task A_damaged_name_in_the_schema_is_found(string table, int version)
    {
        string folder = Path.Combine(home, "sound"),
            receipt = await MakeFolders(folder, Path.Combine(home, "crashed"));
        Sql(folder, $"ALTER TABLE {table} RENAME TO {table[..^1]}q; PRAGMA user_version = {version}");
        if (version < 5)
        {
            Sql(folder, "ALTER TABLE profiles DROP COLUMN checksum; PRAGMA application_id = 0");
        }

        Assert.Null(await FaultOf(folder, receipt));
        Assert.Equal(0L, Sql(folder, "SELECT count(*) FROM feedback"));
        Assert.NotEmpty(Directory.GetFiles(folder, "server.db.damaged*"));
    }

    /// <summary>SQLite opens a database of an unknown write version, and refuses whatever would change it.</summary>
    [Fact]
    public async Task A_database_that_can_only_be_read_gives_way_to_one_with_all_its_copies()
    {
        string folder = Path.Combine(home, "sound"),
            receipt = await MakeFolders(folder, Path.Combine(home, "crashed"));
        FlipBit(folder, _ => 18);
        Assert.Null(await FaultOf(folder, receipt));
        Assert.Equal(Players, copiesKept);
    }

    [Fact]
    public async Task A_copy_that_its_index_has_lost_is_found_again()
    {
        string folder = Path.Combine(home, "sound"),
            receipt = await MakeFolders(folder, Path.Combine(home, "crashed"));
        FlipBit(folder, bytes => bytes.AsSpan().IndexOf("p17"u8) + 2);
        Assert.Null(await FaultOf(folder, receipt));
        Assert.Equal(Players, copiesKept);
    }

    [Fact]
    public async Task A_last_page_that_is_cut_off_costs_only_what_lies_on_it()
    {
        string folder = Path.Combine(home, "sound"),
            receipt = await MakeFolders(folder, Path.Combine(home, "crashed"));
        using (FileStream file = File.OpenWrite(Path.Combine(folder, "server.db")))
        {
            file.SetLength(file.Length - 1400);
        }

        Assert.Null(await FaultOf(folder, receipt));
        Assert.InRange(copiesKept, Players - 1, Players);
    }

    private static void FlipBit(string folder, Func<byte[], int> place)
    {
        string file = Path.Combine(folder, "server.db");
        byte[] bytes = File.ReadAllBytes(file);
        bytes[place(bytes)] ^= 1;
        File.WriteAllBytes(file, bytes);
    }

    private static object? Sql(string folder, string statement)
    {
        using var connection = new SqliteConnection($"Data Source={Path.Combine(folder, "server.db")};Pooling=false");
        connection.Open();
        using var command = new SqliteCommand(statement, connection);
        return command.ExecuteScalar();
    }

    private static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (string file in Directory.GetFiles(from))
        {
            File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
        }
    }

    /// <summary>One as a server leaves it that was closed, and one as a crash does, with its write-ahead log.</summary>
    private async Task<string> MakeFolders(string sound, string crashed)
    {
        using (var server = new GameServer(new ServerSettings { DataFolder = sound }))
        {
            using var client = new Peer(server.AddressOf(Service.Game));
            foreach (int player in Enumerable.Range(0, Players))
            {
                await client.Send(VKCmd.VK_CMD_SAVE_USER_DATA, (1, $"p{player}"), (2, copy));
            }

            Copy(sound, crashed);
        }

        return paid.Sign(File.ReadAllText(Path.Combine(sound, "store.key")));
    }

    private async Task<string?> FaultOf(string folder, string receipt)
    {
        using var server = new GameServer(new ServerSettings { DataFolder = folder, Log = log });
        if (!await server.Ready)
        {
            return "it does not start";
        }

        using var client = new Peer(server.AddressOf(Service.Game));
        try
        {
            foreach (int player in Enumerable.Range(0, Players))
            {
                byte[]? kept = (await client.Send(VKCmd.VK_CMD_LOAD_USER_DATA, (1, $"p{player}"))).getBinary(1);
                if (kept != null && !kept.SequenceEqual(copy))
                {
                    return "it serves a damaged copy";
                }

                copiesKept += kept == null ? 0 : 1;
            }

            await client.Send(VKCmd.VK_CMD_SAVE_USER_DATA, (1, "ann"), (2, copy));
            if ((await client.Send(VKCmd.VK_CMD_LOAD_USER_DATA, (1, "ann"))).getBinary(1)?.SequenceEqual(copy) != true)
            {
                return "it keeps no copy";
            }

            FBDecode answer = await client.Send(VKCmd.VK_CMD_VERIFY_PAYMENT, (1, "ann"), (9, "gold"), (8, receipt));
            return answer.getInt(0, -1) == 1 ? null : "it refuses a receipt";
        }
        catch (HttpRequestException error)
        {
            return error.Message;
        }
    }
}
