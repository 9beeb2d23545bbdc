/*
 * Checks that Bundle.Open and BundleList.Read refuse unsound input with an InvalidDataException
 * whose message tells the reason. Zip packs an archive by hand, so it can hold paths and asset
 * lists that are wrong, while BundleWriter makes a sound bundle that a test then damages or fills
 * with contradictory lists.
 */
using System.IO.Compression;
using System.Text;
using SableFen.Protocol;

namespace SableFen.Server.Tests;

public sealed class BundleTests
{
    /// <summary>
    /// The first five rows put the bad path in the archive entry and leave the asset list empty.
    /// The others keep a plain entry, a.txt, and break assets.json instead.
    /// </summary>
    [Theory]
    [InlineData("../evil.txt", "[]", "leaves its folder")]
    [InlineData("a/../../evil.txt", "[]", "leaves its folder")]
    [InlineData("/etc/evil", "[]", "leaves its folder")]
    [InlineData("C:evil", "[]", "leaves its folder")]
    [InlineData("..\\evil", "[]", "leaves its folder")]
    [InlineData("a.txt", """[{"name":"a","kind":"Template","path":"../a"}]""", "leaves its folder")]
    [InlineData("a.txt", """[{"name":"b","kind":"File","path":"b.txt"}]""", "does not hold it")]
    [InlineData("a.txt", """[{"name":"a"}]""", "malformed")]
    [InlineData("a.txt", "[null]", "empty entry")]
    public void An_unsound_bundle_is_refused_whole(string entry, string assets, string reason) =>
        Assert.Contains(reason, Assert.Throws<InvalidDataException>(() => Bundle.Open(Zip(assets, entry, [1]))).Message);

    /// <summary>
    /// Zeros compress to almost nothing, so the archive stays small. Unpacked, the entry alone
    /// takes MaxUnpackedSize, and the two bytes of assets.json come on top.
    /// </summary>
    [Fact]
    public void A_small_file_cannot_unpack_to_a_huge_one() =>
        Assert.Contains(
            "unpacks to more",
            Assert.Throws<InvalidDataException>(() => Bundle.Open(Zip("[]", "a", new byte[Bundle.MaxUnpackedSize]))).Message
        );

    [Fact]
    public void Damage_anywhere_is_refused_or_harmless_even_without_a_checksum()
    {
        const string Table = "id\tname\n1\tone\n2\ttwo";
        var writer = new BundleWriter();
        writer.AddFile("Guns", "Config/Guns.txt", Encoding.UTF8.GetBytes(Table));
        byte[] sound = writer.ToBytes();
        for (int i = 0; i < sound.Length; i++)
        {
            // A fresh copy keeps the damage to one byte at a time. XOR with 0xFF inverts all its
            // bits, so the byte is sure to differ; the cut file runs from empty to one byte short.
            byte[] flipped = [.. sound];
            flipped[i] ^= 0xFF;
            foreach (byte[] file in new[] { flipped, sound[..i] })
            {
                // No checksum is passed. The comparison stands inside Record.Exception, so a wrong
                // text counts as a fault too, and one that is not an InvalidDataException. Asking
                // for "guns" also shows that case does not matter.
                Exception? fault = Record.Exception(() => Assert.Equal(Table, Bundle.Open(file).Text("guns")));
                Assert.True(fault is null or InvalidDataException, $"Byte {i}: {fault}");
            }
        }
    }

    [Theory]
    [InlineData("""[{"name":"a","parent":"b"},{"name":"b","parent":"a"}]""", "loop")]
    [InlineData("""[{"name":"a"},{"name":"a"}]""", "twice")]
    [InlineData("""[{"name":"c"}]""", "no build state")]
    [InlineData("""[{"name":"../a"}]""", "leaves its folder")]
    public void An_unsound_list_is_refused(string bundles, string reason)
    {
        var writer = new BundleWriter();
        writer.AddFile("BundleData", "1", Encoding.UTF8.GetBytes(bundles));
        // Only a and b get a build state, which is why the row that lists c is refused.
        writer.AddFile("BuildStates", "2", """[{"bundleName":"a"},{"bundleName":"b"}]"""u8.ToArray());
        writer.AddFile("BMConfiger", "3", "{}"u8.ToArray());
        Assert.Contains(
            reason,
            Assert.Throws<InvalidDataException>(() => BundleList.Read(Bundle.Open(writer.ToBytes()))).Message
        );
    }

    private static byte[] Zip(string assets, string entry, byte[] bytes)
    {
        var file = new MemoryStream();
        // The archive writes its directory when it is disposed, so the block must end before the
        // bytes are taken. ToArray still works on the stream that this closes.
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create))
        {
            // An archive being created allows one open entry at a time; each stream is closed at
            // the end of its turn, before the next entry begins.
            foreach ((string name, byte[] content) in new[] { ("assets.json", Encoding.UTF8.GetBytes(assets)), (entry, bytes) })
            {
                using Stream stream = archive.CreateEntry(name).Open();
                stream.Write(content);
            }
        }

        return file.ToArray();
    }
}
