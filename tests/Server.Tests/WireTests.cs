/*
 * Checks the wire format without a server: the hash, the command frame, and the records with the
 * objects nested in them. Fixed values pin down the bytes that both sides must agree on. Two
 * further tests build records that would be costly to read and bound the memory and the time they
 * may take.
 */
using System.Diagnostics;
using SableFen.Protocol;

namespace SableFen.Server.Tests;

public sealed class WireTests
{
    [Theory]
    [InlineData("", 0, 0x00000000u)]
    [InlineData("a", 0, 0x115EA782u)]
    [InlineData("ab", 0, 0x516B0944u)]
    [InlineData("abc", 0, 0xCEBD978Au)]
    [InlineData("abcd", 0, 0xD6D836DBu)]
    [InlineData("", 0x12345678, 0x724C3D4Du)]
    [InlineData("abcd", 0x12345678, 0xEAFF891Fu)]
    public void Known_hashes(string text, int key, uint hash) => Assert.Equal(hash, (uint)Fhash.hashString(text, key));

    [Fact]
    public void Known_frames()
    {
        // Four bytes of command, highest first, then four of hash, then the body: 100 is 64 in
        // hex. A frame without a body has a zero hash under any key, though the hash of an empty
        // text under a key is not zero, so it can be read with a key it was not written with.
        Assert.Equal("0000006400000000", Convert.ToHexString(CommandFrame.Write(100, null, hashKey: 5)));
        Assert.Equal("000000659BE80CF5020701", Convert.ToHexString(CommandFrame.Write(101, [2, 7, 1])));
        Assert.Equal(100, CommandFrame.Read(CommandFrame.Write(100, null), hashKey: 5).CmdId);
    }

    [Fact]
    public void Objects_write_themselves_into_records_and_a_damaged_one_changes_nothing()
    {
        var record = new FBEncode();
        record.addFBEncodeable(1, new Crate { Bolts = 7 });
        record.addArrayFBEncodeable(2, [new Crate { Bolts = 8 }, new Crate { Bolts = 9 }]);
        FBDecode read = Peer.Decode(record.toByteArray());
        Assert.Equal(7, read.getFBEncodeable(1, new Crate())!.Bolts);
        // A missing key gives null, not the object passed in.
        Assert.Null(read.getFBEncodeable(3, new Crate()));
        Assert.Equal([8, 9], read.getArrayFBDecode(2)!.Select(crate => crate.getInt(1, 0)));

        byte[] whole = new Crate { Bolts = 5 }.toByteArray();
        var crate = new Crate { Bolts = 3 };
        // One byte short, the record is refused before the object is touched: Bolts stays 3.
        Assert.Null(FBEncodeable.decodeFrom(whole[..^1], crate));
        Assert.Equal(3, crate.Bolts);
        Assert.Equal(5, FBEncodeable.decodeFrom(whole, crate)!.Bolts);
    }

    /// <summary>
    /// Room reserved by the claimed counts would exceed the limit of 1,048,576 bytes in each row.
    /// Even 32 levels of 16,000 references of 8 bytes make 4,096,000.
    /// </summary>
    [Theory]
    [InlineData(32, 1_000_000)]
    [InlineData(32, 16_000)]
    [InlineData(1, 1_000_000)]
    public void Nested_counts_cannot_claim_much_memory(int levels, int count)
    {
        var head = new FBEncode();
        for (int i = 0; i < levels; i++)
        {
            head.writeVarInt(FBType.FBTYPE_ARRAY_OBJECT);
            head.writeVarInt(0);
            head.writeVarInt((uint)count);
        }

        // The filling is longer than 1,000,000 bytes, so a count cannot be refused merely for
        // exceeding the bytes that remain.
        byte[] record = [.. head.toByteArray(), .. Enumerable.Repeat((byte)FBType.FBTYPE_OBJECT_END, 1 << 20)];
        // Counts this thread alone, and starts after the record itself was allocated.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.False(new FBDecode().TryRead(record));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1 << 20);
    }

    [Fact]
    public void Keys_cannot_be_chosen_to_make_a_record_slow()
    {
        // The length that a hash table of so many keys comes to have: unless they are scattered, all fall into one bucket.
        const int Entries = 55_000,
            TableLength = 75_431;
        // From i = 28,470 the product overflows and turns negative. Read as unsigned it remains a
        // multiple of the table length, since the largest, 4,148,629,569, is below 2^32.
        TimeSpan usual = Fastest(i => i * 3),
            chosen = Fastest(i => i * TableLength);
        // Compares with ordinary keys on the same machine, so a slow one does not fail the test.
        Assert.True(chosen < usual * 20, $"{chosen.TotalMilliseconds} ms in place of {usual.TotalMilliseconds} ms");

        static TimeSpan Fastest(Func<int, int> keyOf)
        {
            var record = new FBEncode();
            for (int i = 0; i < Entries; i++)
            {
                record.addBoolean(keyOf(i), true);
            }

            byte[] bytes = record.toByteArray();
            // The fastest of three runs leaves out warming up and chance pauses.
            return Enumerable
                .Range(0, 3)
                .Min(_ =>
                {
                    var watch = Stopwatch.StartNew();
                    Assert.True(new FBDecode().TryRead(bytes));
                    return watch.Elapsed;
                });
        }
    }

    [Fact]
    public void Keys_are_found_and_replaced_in_whatever_order_they_came()
    {
        var random = new Random(1);
        for (int length = 0; length < 60; length++)
        {
            var record = new FBEncode();
            var expected = new Dictionary<int, int>();
            for (int i = 0; i < length; i++)
            {
                // The first length % 20 keys rise from 3, the rest are random from -5 to 39, with
                // repeats. Length 25 gives 3 to 7 in order and then 20 random ones; length 15 is
                // in order throughout.
                int key = i < length % 20 ? i + 3 : random.Next(-5, 40);
                // A repeated key takes its latest value, in the dictionary as in the record.
                record.addInt(key, expected[key] = i);
            }

            FBDecode read = Peer.Decode(record.toByteArray());
            // Asks for -6 to 43, past both ends of the keys, so that absent ones are checked as
            // well.
            Assert.All(Enumerable.Range(-6, 50), key => Assert.Equal(expected.GetValueOrDefault(key, -1), read.getInt(key, -1)));
        }
    }

    /// <summary>
    /// The smallest object that can go into a record; both directions have to use the same key.
    /// </summary>
    private sealed class Crate : FBEncodeable
    {
        public int Bolts { get; set; }

        public override void encodeTo(FBEncode en) => en.addInt(1, Bolts);

        public override void decodeFrom(FBDecode de) => Bolts = de.getInt(1, 0);
    }
}
