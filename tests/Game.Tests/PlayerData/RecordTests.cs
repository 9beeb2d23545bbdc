/*
 * Holds the tagged record to its exact bytes, to its answers for wrong kinds and missing keys, and
 * to its refusal of damaged input. `Full` builds one record with every kind of entry, which the
 * tests read back, cut short and spoil at random. `Decode` wraps reading wherever a refusal is
 * expected and ties it to a message in the log. The last tests go one level up, to guns and energy
 * counters that are stored as such records.
 */
using SableFen.Engine;
using SableFen.Game.PlayerData;
using SableFen.Protocol;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>The tagged record of saves and servers: its bytes are fixed, and what comes in is not trusted.</summary>
public sealed class RecordTests
{
    // As the game does when it starts; otherwise the log would depend on which tests ran before.
    public RecordTests() => FBDecode.ErrorLog = Log.Error;

    /// <summary>
    /// An entry is its type, its key and its contents. Numbers go in groups of seven bits, lowest
    /// first, with the high bit set while more follow: 300 is 0xAC, 2. Negative ints and longs have
    /// types of their own. In an int array the sign is folded into the lowest bit, so 1 is written
    /// as 2 and -1 as 1. A null text or array looks like an empty one. Times count from a fixed
    /// shift, which itself becomes 0. A nested record ends with 18.
    /// </summary>
    public static TheoryData<Action<FBEncode>, byte[]> Entries =>
        new()
        {
            { en => en.addInt(7, 0), [2, 7, 0] },
            { en => en.addInt(7, -1), [3, 7, 1] },
            { en => en.addInt(300, 300), [2, 0xAC, 2, 0xAC, 2] },
            { en => en.addLong(1, long.MinValue), [5, 1, 255, 255, 255, 255, 255, 255, 255, 255, 255, 1] },
            { en => en.addBoolean(5, true), [0, 5] },
            { en => en.addBoolean(5, false), [1, 5] },
            { en => en.addFloat(1, 1f), [6, 1, 0, 0, 0x80, 0x3F] },
            { en => en.addString(3, "abc"), [8, 3, 3, 0x61, 0x62, 0x63] },
            { en => en.addString(3, null), [8, 3, 0] },
            { en => en.addArrayInt(4, [1, -1]), [11, 4, 2, 2, 1] },
            { en => en.addArrayInt(4, null), [11, 4, 0] },
            { en => en.addUnixTime(2, FBType.FBTYPE_SHIFT_TIME), [4, 2, 0] },
            { en => en.addFBEncode(9, Small(4)), [17, 9, 2, 1, 4, 18] },
            { en => en.addArrayFBEncode(9, [Small(4), Small(5)]), [19, 9, 2, 2, 1, 4, 18, 2, 1, 5, 18] },
        };

    [Theory]
    [MemberData(nameof(Entries))]
    public void Writes_exactly_these_bytes(Action<FBEncode> write, byte[] bytes)
    {
        var record = new FBEncode();
        write(record);
        Assert.Equal(bytes, record.toByteArray());
    }

    [Fact]
    public void Reads_back_every_kind_and_gives_defaults_for_the_rest()
    {
        var record = new FBDecode();
        Assert.True(record.decode(Full(out _)));
        // An int can also be read as a long.
        Assert.Equal(
            (-5, 7L, -5L, long.MaxValue),
            (record.getInt(0, 1), record.getLong(1), record.getLong(0), record.getLong(2))
        );
        // Key 2 holds long.MaxValue, which no int can hold, so the given default 99 comes back
        // instead of a cut number.
        Assert.Equal(
            (99, 0.5f, -2.25, 1_700_000_000L),
            (record.getInt(2, 99), record.getFloat(3, 0f), record.getDouble(4), record.getUnixTime(5))
        );
        Assert.Equal("Żółw", record.getString(6, ""));
        Assert.Equal([1, 2, 3], record.getBinary(7)!);
        Assert.Equal([-3, 4], record.getArrayShort(8)!);
        Assert.Equal([int.MinValue, 4], record.getArrayInt(9)!);
        Assert.Equal([-3L, long.MaxValue], record.getArrayLong(10)!);
        Assert.Equal([0.5f], record.getArrayFloat(11)!);
        Assert.Equal([2L, -2L], record.getArrayLong(12)!); // real numbers, cut
        Assert.Equal(["", "b"], record.getArrayString(13)!);
        // Within an array of binaries a null element stays null.
        Assert.Equal([null, [9]], record.getArrayBinary(14)!);
        Assert.Equal(4, record.getFBDecode(15)!.getInt(1, 0));
        Assert.Equal([4, 5], record.getArrayFBDecode(16)!.Select(one => one.getInt(1, 0)));
        // An empty array is stored, as its key shows, yet it reads back as null. Callers must be
        // ready for that.
        Assert.True(record.containsKey(17) && record.getArrayInt(17) == null);
        // Three ways to a default: a text asked for as a long, a number asked for as a text, and a
        // key that is not there.
        Assert.Equal((-1L, "none", true), (record.getLong(6), record.getString(0, "none"), record.getBoolean(99, true)));
    }

    [Fact]
    public void A_record_cut_at_any_byte_is_whole_only_between_two_entries()
    {
        TestLog.ExpectError("cut off inside an entry");
        // The ends include 0, so an empty record counts as whole. The loop stops one short of the
        // full length, which the test above covers.
        byte[] whole = Full(out HashSet<int> ends);
        for (int length = 0; length < whole.Length; length++)
        {
            var record = new FBDecode();
            Assert.True(ends.Contains(length) == record.decode(whole[..length]), $"cut after {length} bytes: {record.Error}");
            Assert.Equal(ends.Contains(length), record.Error == "");
        }
    }

    /// <summary>
    /// The last two rows differ only in the size they claim: 255 four times and then 7 is
    /// 2,147,483,647 elements, with 15 at the end it is -1 as an int. Neither may be believed, as
    /// no such contents follow.
    /// </summary>
    [Theory]
    [InlineData("a negative number twice", new byte[] { 3, 1, 1, 3, 1, 1 })]
    [InlineData("an unknown type", new byte[] { 20, 1 })]
    [InlineData("a key without end", new byte[] { 2, 255, 255, 255, 255, 255, 1, 0 })]
    [InlineData("two thousand million numbers", new byte[] { 14, 1, 255, 255, 255, 255, 7 })]
    [InlineData("a text of negative length", new byte[] { 8, 1, 255, 255, 255, 255, 15 })]
    public void Refuses(string what, byte[] bytes) => Assert.False(Decode(bytes), what);

    [Fact]
    public void Any_bytes_at_all_do_no_harm()
    {
        // A fixed seed, so that a failure can be repeated.
        var rng = new Random(5);
        byte[] whole = Full(out _);
        for (int i = 0; i < 20_000; i++)
        {
            byte[] bytes = [.. whole];
            for (int changes = rng.Next(1, 6); changes > 0; changes--)
            {
                // Even rounds put in any byte, odd ones only values below 20, which are far more
                // often valid types and so lead deeper into the decoder.
                bytes[rng.Next(bytes.Length)] = (byte)rng.Next(i % 2 == 0 ? 256 : 20);
            }

            // The result does not matter here: the round passes if nothing is thrown and a refusal
            // gives its reason.
            Decode(bytes);
        }

        // One million records opened inside each other and none closed. A decoder that called
        // itself for each level would run out of stack, which no test can catch.
        Assert.False(
            Decode([.. Enumerable.Range(0, 2_000_000).Select(i => i % 2 == 0 ? (byte)FBType.FBTYPE_OBJECT_START : (byte)1)])
        );
    }

    /// <summary>Nothing of a damaged gun is taken over, an energy counter is then unset.</summary>
    [Fact]
    public void Guns_and_energy_are_read_whole_or_not_at_all()
    {
        TestLog.ExpectError("DECODE GUN INFO ERROR");
        TestLog.ExpectError("cut off inside an entry");
        byte[] stored = new InfoGun { gun_id = 7, part_levels = [1, 2, 3, 4, 5, 0] }.ToBinary();
        // Three bytes for the number and three for the count of levels. From here on the gun says
        // that it has six, so a cut between two entries, where the record itself is readable, must
        // still be noticed as too few.
        int announced = 6; // its number and how many levels it has
        for (int length = announced; length <= stored.Length; length++)
        {
            // Set to other values beforehand, so that a level or number taken from a damaged
            // record would show.
            var gun = new InfoGun { gun_id = 3, part_levels = [9, 9, 9, 9, 9, 9] };
            gun.LoadFromBinary(stored[..length]);
            Assert.Equal(length == stored.Length ? (7, 1) : (3, 9), (gun.gun_id, gun.part_levels[0]));
        }

        var energy = new ActionPoint();
        // The type and key of an int without its value.
        energy.LoadFromBinary([2, 0]);
        Assert.Equal((-1, 0), (energy.typeAP, energy.curAP));
    }

    /// <summary>
    /// The text is the gun's number and then its levels: three are filled up with zeros to six, and
    /// of eight the last two are dropped.
    /// </summary>
    [Theory]
    [InlineData(3, "7|1|2|3|0|0|0|")]
    [InlineData(8, "7|1|2|3|4|5|6|")]
    public void A_gun_has_six_levels_whatever_its_record_brings(int levels, string saved)
    {
        var record = new FBEncode();
        record.addInt(0, 7);
        record.addInt(1, levels);
        for (int i = 0; i < levels; i++)
        {
            // Keys 0 and 1 are taken by the number and the count, so the levels begin at 2.
            record.addInt(i + 2, i + 1);
        }

        using var run = new ProfileFixture();
        var gun = new InfoGun();
        gun.LoadFromBinary(record.toByteArray());
        // The only gun in the profile, so the saved text holds nothing else.
        run.Game.userData.guns = new() { [7] = gun };
        run.Game.SaveGameLocal();
        Assert.Equal(saved, Preferences.GetText("gunstore"));
    }

    private static FBEncode Small(int value)
    {
        var record = new FBEncode();
        record.addInt(1, value);
        return record;
    }

    /// <summary>One entry of each kind, and the lengths at which an entry ends.</summary>
    private static byte[] Full(out HashSet<int> ends)
    {
        // Each key is the entry's place in this list, and the test that reads them back relies on
        // these numbers and values.
        Action<FBEncode>[] entries =
        [
            en => en.addInt(0, -5),
            en => en.addInt(1, 7),
            en => en.addLong(2, long.MaxValue),
            en => en.addFloat(3, 0.5f),
            en => en.addDouble(4, -2.25),
            en => en.addUnixTime(5, 1_700_000_000),
            en => en.addString(6, "Żółw"),
            en => en.addBinary(7, [1, 2, 3]),
            en => en.addArrayShort(8, [-3, 4]),
            en => en.addArrayInt(9, [int.MinValue, 4]),
            en => en.addArrayLong(10, [-3, long.MaxValue]),
            en => en.addArrayFloat(11, [0.5f]),
            en => en.addArrayDouble(12, [2.9, -2.9]),
            en => en.addArrayString(13, ["", "b"]),
            en => en.addArrayBinary(14, [null, [9]]),
            en => en.addFBEncode(15, Small(4)),
            en => en.addArrayFBEncode(16, [Small(4), Small(5)]),
            en => en.addArrayInt(17, []),
        ];
        var record = new FBEncode();
        ends = [0];
        foreach (Action<FBEncode> add in entries)
        {
            add(record);
            // Entries are only ever appended, so the length after each one is a place where a cut
            // leaves whole entries.
            ends.Add(record.toByteArray().Length);
        }

        return record.toByteArray();
    }

    /// <summary>A record that is refused must say why in the log.</summary>
    private static bool Decode(byte[] bytes)
    {
        var record = new FBDecode();
        bool isWhole = record.decode(bytes);
        if (!isWhole)
        {
            // The expectation can only be set afterwards, since the reason is not known before the
            // record has been read.
            TestLog.ExpectError(record.Error);
        }

        return isWhole;
    }
}
