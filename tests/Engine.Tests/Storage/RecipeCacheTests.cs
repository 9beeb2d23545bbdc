/*
 * Counts how often a recipe is really run while the cache is asked for its result, under damage, a
 * blocked disk, expiry, concurrent requests and a shipped archive. Get and Make share the counter
 * made, so a hit leaves it alone and a miss raises it by one. Files are found by the name of the
 * test, which is unique because the folder is shared. Static settings of the cache that a test
 * changes affect the other users of it too.
 */
using System.IO.Compression;

namespace SableFen.Engine.Tests.Storage;

/// <summary>The cache of generated art. Other tests use the same folder meanwhile.</summary>
public sealed class RecipeCacheTests : IDisposable
{
    private readonly string name = $"test/{Guid.NewGuid():N}";
    private readonly ManualResetEventSlim begun = new();
    private int made;
    /// <summary>
    /// Weak, so that the test itself does not keep the mesh alive that it wants to see collected.
    /// </summary>
    private WeakReference? triangle;

    /// <summary>
    /// Also asserts that there is exactly one entry, so a leftover temporary file with this name
    /// fails the test.
    /// </summary>
    private string Piece => Assert.Single(Files);

    /// <summary>
    /// Lists directories too, which the test with the blocked path needs. A slash in the name
    /// becomes a dash on disk.
    /// </summary>
    private string[] Files => Directory.GetFileSystemEntries(RecipeCache.Folder, $"{name.Replace('/', '-')}-*");

    public void Dispose()
    {
        begun.Dispose();
        foreach (string file in Files)
        {
            File.Delete(file);
        }
    }

    [Fact]
    public void An_asset_is_generated_once()
    {
        Assert.Equal(Get(), Get());
        Assert.Equal(1, made);
    }

    public static TheoryData<string, Func<byte[], byte[]>> Damages =>
        new()
        {
            { "emptied", _ => [] },
            { "cut off", bytes => bytes[..^3] },
            { "zeros after a power cut", bytes => new byte[bytes.Length] },
            { "a bit turned", bytes => [.. bytes[..5], (byte)(bytes[5] ^ 4), .. bytes[6..]] },
        };

    [Theory]
    [MemberData(nameof(Damages))]
    public void A_damaged_asset_is_regenerated_and_cached(string kind, Func<byte[], byte[]> damage)
    {
        byte[] whole = Get();
        File.WriteAllBytes(Piece, damage(File.ReadAllBytes(Piece)));
        Assert.True(whole.SequenceEqual(Get()), kind);
        Assert.True(whole.SequenceEqual(Get()), kind);
        // Once at first and once after the damage; the third request was served by the repaired
        // file.
        Assert.Equal(2, made);
    }

    [Fact]
    public void What_cannot_be_cached_is_generated_each_time()
    {
        byte[] whole = Get();
        string blocked = Piece;
        File.Delete(blocked);
        // A directory that is not empty stands at the file's path, so the file can be neither read
        // nor replaced.
        Directory.CreateDirectory(Path.Combine(blocked, "in the way"));
        try
        {
            Assert.Equal(whole, Get());
            Assert.Equal(whole, Get());
            Assert.Equal(3, made);
            Assert.Equal(blocked, Piece); // Half-written files would fill a full disk for good.
        }
        finally
        {
            Directory.Delete(blocked, recursive: true);
        }
    }

    [Fact]
    public void The_last_of_the_disk_is_left_to_others()
    {
        long usual = RecipeCache.LeastFree;
        try
        {
            // No disk has this much space free, so nothing is stored and both requests run the
            // recipe.
            RecipeCache.LeastFree = long.MaxValue;
            Assert.Equal(Get(), Get());
            Assert.Equal((2, 0), (made, Files.Length));
        }
        finally
        {
            RecipeCache.LeastFree = usual;
        }
    }

    [Fact]
    public void Assets_of_old_versions_expire()
    {
        Get();
        // The last eight characters are four of the key and ".art". Changing those four gives
        // files of the same asset under other keys, as older versions of its recipe would leave
        // them.
        string old = Piece[..^8] + "0000.art",
            recent = Piece[..^8] + "1111.art",
            current = Piece;
        File.Move(current, old);
        File.Copy(old, recent);
        File.SetLastWriteTimeUtc(old, DateTime.UtcNow.AddDays(-30));
        // The current file was moved away, so this makes it anew and clears out the copy that is
        // 30 days old, but not the recent one.
        Get();
        Assert.Equal([.. new[] { recent, current }.Order()], Files.Order());
    }

    [Fact]
    public void Of_a_picture_that_is_painted_for_each_size_the_latest_sizes_stay()
    {
        for (int size = 1; size <= 4; size++)
        {
            // A copy for each round: the loop variable is shared by all its closures. The captured
            // length is part of the key, so each size gets a file of its own.
            int length = size;
            Assert.Equal(length, RecipeCache.Get(name, () => new byte[length], versions: 2).Length);
        }

        Assert.Equal(2, Files.Length);
    }

    [Fact]
    public void What_is_only_to_be_there_is_made_once_and_not_read()
    {
        const int Size = 10 << 20;
        Ensure();
        // The file is the content and four more bytes.
        Assert.Equal(Size, new FileInfo(Piece).Length - sizeof(uint));
        long before = GC.GetAllocatedBytesForCurrentThread();
        Ensure();
        // Reading the file back would allocate at least its 10 MB on this thread; a quarter of
        // that is the limit.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, Size / 4);
        Assert.Equal(1, made);

        void Ensure() => RecipeCache.Ensure(name, () =>
            {
                made++;
                return new byte[Size];
            });
    }

    /// <summary>What is made ahead may be asked for meanwhile, and some of it takes a gigabyte to make.</summary>
    [Fact]
    public async Task Who_asks_for_what_is_being_made_waits_for_it()
    {
        Func<byte[]> make = () =>
        {
            made++;
            begun.Set();
            Thread.Sleep(200);
            return [1, 2, 3];
        };
        var ahead = Task.Run(() => RecipeCache.Ensure(name, make));
        // Ensures that the recipe has begun before Get asks; the sleep in it keeps it going
        // meanwhile.
        begun.Wait();
        Assert.Equal([1, 2, 3], RecipeCache.Get(name, make));
        Assert.Equal(1, made);
        await ahead;
    }

    /// <summary>All guns of the locker together take hundreds of megabytes.</summary>
    [Fact]
    public void A_mesh_that_is_made_for_the_disk_is_not_kept_in_memory()
    {
        var mesh = new Mesh(name, MakeTriangle);
        mesh.Store();
        mesh.Store();
        GC.Collect();
        // Storing twice made the mesh once, and nothing held on to it afterwards.
        Assert.Equal((1, false), (made, triangle!.IsAlive));
        // The vertices come back from the disk: made stays at 1.
        Assert.Equal(3, mesh.Data.Vertices.Count);
        Assert.Equal(1, made);

        MeshData MakeTriangle()
        {
            made++;
            var data = new MeshData();
            data.Vertices.AddRange(new Vertex[3]);
            data.AddTriangle(0, 1, 2);
            triangle = new WeakReference(data);
            return data;
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("release")]
    public void What_came_with_the_program_is_not_made_again(string build)
    {
        string usual = RecipeCache.Shipped,
            archive = Path.GetTempFileName();
        RecipeCache.Build = build == "" ? null : build;
        byte[] whole = Get();
        // GetTempFileName leaves an empty file behind, and creating an archive fails if the file
        // exists.
        File.Delete(archive);
        using (ZipArchive zip = ZipFile.Open(archive, ZipArchiveMode.Create))
        {
            zip.Comment = build;
            zip.CreateEntryFromFile(Piece, Path.GetFileName(Piece));
        }

        // With the cached piece gone, only the archive can save making it again.
        File.Delete(Piece);
        try
        {
            RecipeCache.Shipped = archive;
            Assert.Equal(whole, Get());
            RecipeCache.Ensure(name, Make);
            Assert.Equal((1, 0), (made, Files.Length));
            // Reversed, the archive is no longer a readable zip, so the cache has to fall back on
            // the recipe and made goes to 2.
            File.WriteAllBytes(archive, [.. File.ReadAllBytes(archive).Reverse()]);
            Assert.Equal(whole, Get());
            Assert.Equal(2, made);
        }
        finally
        {
            RecipeCache.Shipped = usual;
            File.Delete(archive);
        }
    }

    private byte[] Get() => RecipeCache.Get(name, Make);

    private byte[] Make()
    {
        made++;
        // The cast keeps the low byte: 7 * 37 = 259 becomes 3. No two of the 29 bytes are equal,
        // so a shifted or shortened result is noticed.
        return [.. Enumerable.Range(1, 29).Select(i => (byte)(i * 37))];
    }
}
