/*
 * Packs preferences in the same layout and with the same tags as PreferenceFormat, so each can
 * read what the other writes. Read takes the fields in exactly the order in which Write puts them.
 */
namespace SableFen.Engine;

/// <summary>The bytes of a preference file: a count, then key, kind and value of each entry.</summary>
internal static class PreferencePage
{
    private const byte Whole = 0, Real = 1, Text = 2;

    public static byte[] Write(Dictionary<string, object> values)
    {
        // The 32 KB are only a starting capacity; the stream grows when the entries need more.
        using var page = new MemoryStream(32 * 1024);
        using var writer = new BinaryWriter(page);
        writer.Write(values.Count);
        foreach ((string key, object value) in values)
        {
            writer.Write(key);
            switch (value)
            {
                case int whole:
                    writer.Write(Whole);
                    writer.Write(whole);
                    break;
                case float real:
                    writer.Write(Real);
                    writer.Write(real);
                    break;
                case string text:
                    writer.Write(Text);
                    writer.Write(text);
                    break;
            }
        }

        // Copies just the bytes written, without the unused capacity.
        return page.ToArray();
    }

    public static Dictionary<string, object> Read(byte[] page)
    {
        using var reader = new BinaryReader(new MemoryStream(page));
        int count = reader.ReadInt32();
        var values = new Dictionary<string, object>(StringComparer.Ordinal);
        // Nothing separates the entries, so each must be consumed whole before the next; a page
        // that ends too early throws EndOfStreamException.
        for (int i = 0; i < count; i++)
        {
            string key = reader.ReadString();
            // Assigning by index lets the last of two equal keys win. An unknown tag ends the
            // whole read, because the length of its value cannot be known.
            values[key] = reader.ReadByte() switch
            {
                Whole => reader.ReadInt32(),
                Real => reader.ReadSingle(),
                Text => reader.ReadString(),
                byte kind => throw new InvalidDataException($"it holds an unknown kind of value, {kind}"),
            };
        }

        return values;
    }
}
