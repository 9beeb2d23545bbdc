/*
 * Draws the icon afresh at each size and wraps the PNG bytes in two hand-written containers. Each
 * writer encodes its images first, because the headers ahead of them state their lengths. The
 * folder must exist, and files of the same name are overwritten.
 */
using System.Buffers.Binary;
using SableFen.Art.Interface;
using SkiaSharp;

// Writes the game's icon as SableFen.ico (Windows) and SableFen.icns (macOS) into a folder. Both formats hold PNG files.
if (args is not [string folder])
{
    Console.Error.WriteLine("Usage: Icon <folder>");
    return 2;
}

// An entry stores its size in one byte, so 256 is the largest that fits.
WriteIco(Path.Combine(folder, "SableFen.ico"), [16, 24, 32, 48, 64, 128, 256]);
WriteIcns(Path.Combine(folder, "SableFen.icns"), [("icp4", 16), ("icp5", 32), ("ic07", 128), ("ic08", 256), ("ic09", 512)]);
return 0;

static void WriteIco(string path, int[] sizes)
{
    const int HeaderSize = 6;
    const int EntrySize = 16;

    using var writer = new BinaryWriter(File.Create(path));
    byte[][] images = [.. sizes.Select(Png)];
    writer.Write((ushort)0);
    writer.Write((ushort)1); // an icon, not a pointer
    writer.Write((ushort)images.Length);
    // Offsets count from the start of the file: with seven images the first lies at 6 + 16 * 7 =
    // 118.
    int offset = HeaderSize + EntrySize * images.Length;
    for (int i = 0; i < images.Length; i++)
    {
        writer.Write((byte)sizes[i]); // 256 is written as 0
        writer.Write((byte)sizes[i]);
        writer.Write((ushort)0); // no palette
        writer.Write((ushort)1); // planes
        writer.Write((ushort)32); // bits per pixel
        writer.Write(images[i].Length);
        writer.Write(offset);
        offset += images[i].Length;
    }

    // Must keep the order of the entries, whose offsets assume it.
    Array.ForEach(images, writer.Write);
}

static void WriteIcns(string path, (string Type, int Size)[] entries)
{
    const int HeaderSize = 8;

    using FileStream file = File.Create(path);
    (string Type, byte[] Image)[] images = [.. entries.Select(entry => (entry.Type, Png(entry.Size)))];
    // Lengths here include the header itself, for the file and for each entry.
    WriteHeader(file, "icns", HeaderSize + images.Sum(entry => HeaderSize + entry.Image.Length));
    foreach ((string type, byte[] image) in images)
    {
        WriteHeader(file, type, HeaderSize + image.Length);
        file.Write(image);
    }
}

// The type must be four ASCII characters to fill the eight-byte header; the length is big-endian,
// unlike in the ICO file.
static void WriteHeader(FileStream file, string type, int length)
{
    file.Write(System.Text.Encoding.ASCII.GetBytes(type));
    Span<byte> size = stackalloc byte[sizeof(int)];
    BinaryPrimitives.WriteInt32BigEndian(size, length);
    file.Write(size);
}

static byte[] Png(int size)
{
    using SKBitmap picture = AppIcon.Draw(size);
    using SKData png = picture.Encode(SKEncodedImageFormat.Png, quality: 100);
    return png.ToArray();
}
