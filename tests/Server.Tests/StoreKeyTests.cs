/*
 * Checks which store key a server settles on after its key file was edited, damaged or deleted.
 * Start stands for one run of the program: it opens a server on the folder, reads the key and
 * closes it again, so calls in a row are restarts. Between them the tests change store.key and the
 * files beside it, .copy and .former, and KeptBeside shows which old keys were set aside.
 */
using SableFen.Protocol;

namespace SableFen.Server.Tests;

/// <summary>The file store.key: what its owner writes into it counts, and what damage has left of a key does not.</summary>
public sealed class StoreKeyTests : IDisposable
{
    /// <summary>
    /// A phrase, eight digits, and 64 hex digits, which is as long as a key that the server makes
    /// itself.
    /// </summary>
    private const string Own = "a pass phrase of the owner",
        Short = "20261227",
        Restored = "0123456789ABCDEF0123456789ABCDEF0123456789ABCDEF0123456789ABCDEF";

    private readonly StringWriter log = new();
    private readonly string folder = Directory.CreateTempSubdirectory("key").FullName;

    /// <summary>
    /// Hides the class System.IO.File within this class, which is why that one is written out in
    /// full.
    /// </summary>
    private string File => Path.Combine(folder, "store.key");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(Restored, true)]
    [InlineData(Restored, false)]
    [InlineData(Own, true)]
    [InlineData(Own, false)]
    [InlineData(Short, true)]
    [InlineData(Short, false)]
    public void A_key_that_the_owner_writes_is_used_and_the_one_before_is_kept(string written, bool hasCopy)
    {
        string first = Start();
        // The copy is how the server knows the earlier key. Without it the change can be neither
        // noticed nor logged, and the first key is not kept.
        if (!hasCopy)
        {
            System.IO.File.Delete(File + ".copy");
        }

        // An editor leaves a line break at the end, which must not become part of the key.
        System.IO.File.WriteAllText(File, written + "\n");
        Assert.Equal((written, written), (Start(), Start()));
        Assert.Equal(hasCopy, KeptBeside().Contains(first));
        Assert.Equal(hasCopy, log.ToString().Contains("another key", StringComparison.Ordinal));

        // The copy must have followed the change, as it now brings back the written key and not
        // the first one.
        System.IO.File.Delete(File);
        Assert.Equal(written, Start());
    }

    [Fact]
    public async Task What_was_paid_under_the_former_key_is_delivered_until_its_file_is_emptied()
    {
        var receipt = new StoreReceipt("t1", "gold", "ann");
        string first = Start();
        System.IO.File.WriteAllText(File, Own);
        // The receipt is signed with the former key, the present one, one that was never in use
        // and an empty one; 1 means accepted. The same receipt may be accepted more than once.
        Assert.Equal("1 1 0 0", await Verify(first, Own, Restored, ""));
        // Emptying the file, not deleting it, is how the owner ends the time of the former key.
        System.IO.File.WriteAllText(File + ".former", "");
        Assert.Equal("0 1 0 0", await Verify(first, Own, Restored, ""));

        async Task<string> Verify(params string[] keys)
        {
            using var server = new GameServer(new ServerSettings { DataFolder = folder, Log = log });
            Assert.True(await server.Ready);
            using var client = new Peer(server.AddressOf(Service.Game));
            List<int> answers = [];
            foreach (string key in keys)
            {
                answers.Add(
                    (await client.Send(VKCmd.VK_CMD_VERIFY_PAYMENT, (1, "ann"), (9, "gold"), (8, receipt.Sign(key)))).getInt(
                        0,
                        -1
                    )
                );
            }

            return string.Join(' ', answers);
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("half")]
    [InlineData("flipped")]
    [InlineData("zeroed")]
    public void What_is_left_of_a_damaged_key_gives_way_to_its_copy_and_is_kept(string damage)
    {
        // A flipped digit and the zeroed rest keep the length of 64, so length alone cannot reveal
        // the damage.
        string first = Start(),
            left = damage switch
            {
                "half" => first[..32],
                "flipped" => (first[0] == '0' ? '1' : '0') + first[1..],
                "zeroed" => first[..8] + new string('\0', 56),
                _ => "",
            };
        System.IO.File.WriteAllText(File, left);
        // The file itself is repaired too, not only the key in use.
        Assert.Equal((first, first), (Start(), System.IO.File.ReadAllText(File)));
        Assert.Equal(left != "", KeptBeside().Contains(left));
    }

    [Fact]
    public void Damage_without_a_copy_costs_the_key_but_not_what_is_left_of_it()
    {
        // The second Start reads the key that the first one made, so both remnants belong to the
        // same key.
        string[] lost = [Start()[..32], Start()[..1]];
        foreach (string left in lost)
        {
            System.IO.File.Delete(File + ".copy");
            System.IO.File.WriteAllText(File, left);
            // A single character is treated as damage, not as a key of the owner, and a new key of
            // full length takes its place.
            Assert.Equal(64, Start().Length);
        }

        // The second remnant must not have overwritten the first.
        Assert.Superset(lost.ToHashSet(), KeptBeside().ToHashSet());
    }

    private IEnumerable<string> KeptBeside() =>
        Directory.GetFiles(folder, "store.key.*").Where(file => file != File + ".copy").Select(System.IO.File.ReadAllText);

    /// <summary>
    /// The key is read only after Ready, and the server is closed before the caller gets it, so the
    /// next call finds the folder free.
    /// </summary>
    private string Start()
    {
        using var server = new GameServer(new ServerSettings { DataFolder = folder, Log = log });
        Assert.True(server.Ready.Result);
        return server.FillIn(new NetworkSettings()).StoreKey;
    }
}
