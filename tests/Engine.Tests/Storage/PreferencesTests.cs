/*
 * Checks that preferences survive a restart, a failed change and a damaged file, and when they
 * reach the disk. Some tests go through the static Preferences, which needs a Run and writes at
 * the end of a frame; others use a PreferenceStore directly on a temporary folder. Opening a
 * second store or run on the same folder stands for the next start of the game. Disk writes and
 * folder locks, on which saving depends, are tested here as well.
 */
namespace SableFen.Engine.Tests.Storage;

public sealed class PreferencesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("preferences").FullName;

    /// <summary>
    /// Hides System.IO.File within this class, which is why the calls below spell out the full
    /// name.
    /// </summary>
    private string File => Path.Combine(folder, "preferences.dat");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Values_outlive_the_run_and_keep_their_kind()
    {
        using (var run = new Run(new RunSettings { DataFolder = folder }))
        {
            Preferences.SetInt("level", -7);
            Preferences.SetFloat("aim", 0.25f);
            // Letters beyond ASCII, a line break, a NUL and a bar would show a format that relies
            // on separators or on one byte per character.
            Preferences.SetText("name", "Żółw\n\0|");
            Preferences.SetInt("gone", 1);
            Preferences.Delete("gone");
            Preferences.Save();
            // Save only asks; the write comes at the end of this frame. The value set afterwards
            // therefore never gets to the file.
            run.Step();
            Preferences.SetInt("level", 99); // not saved any more
        }

        using (new Run(new RunSettings { DataFolder = folder }))
        {
            Assert.Equal(-7, Preferences.GetInt("level"));
            Assert.Equal(0.25f, Preferences.GetFloat("aim"));
            Assert.Equal("Żółw\n\0|", Preferences.GetText("name"));
            Assert.False(Preferences.HasKey("gone"));
            // The key holds a text, so asking for a number gives the fallback instead of an error.
            Assert.Equal(5, Preferences.GetInt("name", 5));
            Preferences.DeleteAll();
            Assert.True(Preferences.SaveNow());
        }

        // A store opened afresh proves that the deletion reached the disk and not just the memory.
        Assert.False(new PreferenceStore(folder).HasKey("level"));
    }

    [Fact]
    public void What_a_frame_asks_to_be_saved_is_one_write_at_its_end_or_none()
    {
        using var run = new Run();
        (int gold, int energy, bool isSound) = (5, 0, true);
        List<string> written = [];
        Preferences.Store.Written += values => written.Add(string.Join(' ', values.Select(pair => $"{pair.Key}{pair.Value}")));
        // Runs as part of each save, so the gold written is the amount at that moment and not at
        // the time of asking. With isSound false it throws, as a faulty handler would.
        run.Saving += () => Preferences.SetInt("gold", isSound ? gold : throw new InvalidDataException("no number"));

        run.Post(() => Buy(3));
        run.Step();
        run.Step(); // Nobody asks.
        // Buy asks twice, once before the gold is paid. One write at the end of the frame has both
        // halves: energy 0 + 3 and gold 5 - 3. A write at the first request would have shown the
        // energy without its price.
        Assert.Equal(["energy3 gold2"], written);

        TestLog.ExpectError("no number", times: 1);
        isSound = false;
        run.Post(() => Buy(1));
        run.Step();
        // The handler threw, so the whole write was dropped rather than made with the old gold.
        Assert.Single(written);
        isSound = true;
        Assert.True(Preferences.SaveNow());
        // The energy set in the failed frame was still in memory: 3 + 1 = 4, and gold 2 - 1 = 1.
        Assert.Equal("energy4 gold1", written[^1]);

        void Buy(int points)
        {
            Preferences.SetInt("energy", energy += points);
            Preferences.Save();
            gold -= points;
            Preferences.Save();
        }
    }

    [Fact]
    public void No_frame_halts_for_a_slow_disk_but_the_end_of_the_run_does()
    {
        using var disk = new ManualResetEventSlim();
        bool isWritten = false;
        List<bool> told = [];
        using (var run = new Run())
        {
            // The write lasts until the event is set, and its result, true, is handed to told.
            DiskWrites.Do(() => disk.Wait(TimeSpan.FromMinutes(1)), told.Add);
            run.Step();
            // The frame came to its end with the write still under way and nobody told.
            Assert.Equal((1, 0), (DiskWrites.UnderWay, told.Count));
            disk.Set();
            Assert.True(SpinWait.SpinUntil(() => DiskWrites.UnderWay == 0, TimeSpan.FromMinutes(1)));
            // The result is delivered in a frame, so told changes only during a step even though
            // the write ended earlier.
            run.Step();
            Assert.Equal([true], told);
            DiskWrites.Do(
                () =>
                {
                    // Long enough that the run is disposed while the write goes on; without
                    // waiting for it, isWritten would still be false below.
                    Thread.Sleep(100);
                    return isWritten = true;
                },
                told.Add
            );
        }

        Assert.True(isWritten);
    }

    /// <summary>
    /// Each entry turns the bytes of a good file into unusable ones. The header has 8 bytes and a
    /// hash of 32, so a cut after 20 bytes falls within the hash.
    /// </summary>
    public static TheoryData<string, Func<byte[], byte[]>> Damages =>
        new()
        {
            { "emptied", _ => [] },
            { "cut off", bytes => bytes[..^1] },
            { "cut in its header", bytes => bytes[..20] },
            { "one bit turned", bytes => Changed(bytes, bytes.Length / 2, b => b ^ 1) },
            { "another file", _ => "something else altogether, long enough to have a header of its own"u8.ToArray() },
            {
                "a length that is no number, under a right hash",
                bytes => Sealed(bytes, [1, 0, 0, 0, 255, 255, 255, 255, 255, 255])
            },
        };

    [Theory]
    [MemberData(nameof(Damages))]
    public void An_unusable_file_gives_way_to_its_previous_copy_and_is_never_lost(string kind, Func<byte[], byte[]> damage)
    {
        TestLog.ExpectError("is damaged", times: 1);
        var store = new PreferenceStore(folder);
        store.SetInt("gold", 1);
        Assert.True(store.SaveNow());
        // The second save turns the first into the previous copy, so gold 1 below can only come
        // from there.
        store.SetInt("gold", 2);
        Assert.True(store.SaveNow());
        byte[] unusable = damage(System.IO.File.ReadAllBytes(File));
        System.IO.File.WriteAllBytes(File, unusable);

        store = new PreferenceStore(folder);
        Assert.True(store.GetInt("gold") == 1, kind);
        Assert.Contains(TestLog.Warnings, text => text.Contains(folder) && text.Contains("previous copy"));

        store.SetInt("gold", 3);
        // Until the loss is accepted, saving is refused, so the damaged file stays as it is for a
        // rescue.
        Assert.Equal((LoadOutcome.PreviousCopy, false), (store.Outcome, store.SaveNow()));
        Assert.Equal(unusable, System.IO.File.ReadAllBytes(File));
        store.AcceptLoss();
        Assert.True(store.SaveNow());
        Assert.Equal(3, new PreferenceStore(folder).GetInt("gold"));
        // After the new save the damaged bytes still exist under some name in the folder.
        Assert.Contains(Directory.GetFiles(folder), file => System.IO.File.ReadAllBytes(file).SequenceEqual(unusable));
    }

    [Fact]
    public void A_change_that_fails_halfway_leaves_nothing_behind()
    {
        var store = new PreferenceStore(folder);
        store.SetInt("gold", 1);
        // Change takes back the value and the request to save made within it, and lets the
        // exception through.
        Assert.Throws<InvalidOperationException>(() =>
            store.Change(() =>
            {
                store.SetInt("gold", 2);
                store.Save();
                throw new InvalidOperationException();
            })
        );
        Assert.Equal(1, store.GetInt("gold"));
        Assert.True(store.SaveNow());
        Assert.Equal(1, new PreferenceStore(folder).GetInt("gold"));
    }

    [Fact]
    public void A_locked_store_and_an_unwritable_folder_say_that_nothing_was_saved()
    {
        TestLog.ExpectError("could not be written");
        var store = new PreferenceStore(folder);
        store.SetInt("gold", 1);
        store.SaveNow();
        // A locked store still takes values in memory but reports false on saving and leaves the
        // file with gold 1.
        store.Lock();
        store.SetInt("gold", 2);
        Assert.False(store.SaveNow());
        Assert.Equal(1, new PreferenceStore(folder).GetInt("gold"));

        // A folder cannot be created beneath a file, which fails on any system and without
        // changing permissions.
        string blocked = Path.Combine(File, "within a file");
        store = new PreferenceStore(blocked);
        store.SetInt("gold", 3);
        Assert.False(store.SaveNow());
    }

    [Fact]
    public void One_game_at_a_time_locks_a_folder()
    {
        using (var first = new FolderLock(folder))
        {
            // The same folder by a roundabout path must count as the same, while a folder inside
            // it is separate.
            using var second = new FolderLock(Path.Combine(folder, "..", Path.GetFileName(folder)));
            using var elsewhere = new FolderLock(Path.Combine(folder, "other"));
            Assert.Equal((true, false, true), (first.IsFirst, second.IsFirst, elsewhere.IsFirst));
        }

        string link = Path.Combine(folder, "link");
        Directory.CreateSymbolicLink(link, folder);
        // The first lock ended with its block, so the folder is free again; the link then leads to
        // a folder already taken.
        using var next = new FolderLock(folder);
        using var throughLink = new FolderLock(link);
        Assert.Equal((true, false), (next.IsFirst, throughLink.IsFirst));
    }

    /// <summary>
    /// Keeps the first 8 bytes and computes a matching hash over the new content, so that the
    /// damage gets past the hash check and has to be noticed in the content itself.
    /// </summary>
    private static byte[] Sealed(byte[] file, byte[] content) =>
        [.. file[..8], .. System.Security.Cryptography.SHA256.HashData(content), .. content];

    private static byte[] Changed(byte[] bytes, int at, Func<int, int> change)
    {
        bytes[at] = (byte)change(bytes[at]);
        return bytes;
    }
}
