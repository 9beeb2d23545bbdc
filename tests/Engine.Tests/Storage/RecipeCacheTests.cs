using System.IO.Compression;

namespace SableFen.Engine.Tests.Storage;

/// <summary>The cache of generated art. Other tests use the same folder meanwhile.</summary>
public sealed class RecipeCacheTests : IDisposable
{
    private readonly string name = $"test/{Guid.NewGuid():N}";
    private int made;

    private string Piece => Assert.Single(Files);

    private string[] Files => Directory.GetFileSystemEntries(RecipeCache.Folder, $"{name.Replace('/', '-')}-*");

    public void Dispose()
    {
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
        Assert.Equal(2, made);
    }

    [Fact]
    public void What_cannot_be_cached_is_generated_each_time()
    {
        byte[] whole = Get();
        string blocked = Piece;
        File.Delete(blocked);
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
    public void Assets_of_old_versions_expire()
    {
        Get();
        string old = Piece[..^8] + "0000.art",
            recent = Piece[..^8] + "1111.art",
            current = Piece;
        File.Move(current, old);
        File.Copy(old, recent);
        File.SetLastWriteTimeUtc(old, DateTime.UtcNow.AddDays(-30));
        Get();
        Assert.Equal([.. new[] { recent, current }.Order()], Files.Order());
    }

    [Fact]
    public void What_came_with_the_program_is_not_made_again()
    {
        string usual = RecipeCache.Shipped,
            archive = Path.GetTempFileName();
        byte[] whole = Get();
        File.Delete(archive);
        using (ZipArchive zip = ZipFile.Open(archive, ZipArchiveMode.Create))
        {
            zip.CreateEntryFromFile(Piece, Path.GetFileName(Piece));
        }

        File.Delete(Piece);
        try
        {
            RecipeCache.Shipped = archive;
            Assert.Equal(whole, Get());
            Assert.Equal((1, 0), (made, Files.Length));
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

    private byte[] Get() => RecipeCache.Get(name, () =>
        {
            made++;
            return [.. Enumerable.Range(1, 29).Select(i => (byte)(i * 37))];
        });
}
