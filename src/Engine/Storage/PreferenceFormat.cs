/*
 * Turns the preference dictionary into one byte array and back. PreferenceStore gives Read to its
 * SafeFile for loading and passes it the result of Write when saving. Both methods must keep the
 * same order and tags, since an entry carries no size by which a reader could skip it.
 */
namespace SableFen.Engine;

/// <summary>The bytes of a preference file: a count, then key, kind and value of each entry.</summary>
internal static class PreferenceFormat
{
    /// <summary>
    /// These numbers are stored in the files, so changing one makes existing preferences unreadable
    /// or misread.
    /// </summary>
    private const byte IntTag = 0,
        FloatTag = 1,
        TextTag = 2;

    public static byte[] Write(Dictionary<string, object> values)
    {
        using var page = new MemoryStream(32 * 1024);
        using var writer = new BinaryWriter(page);
        writer.Write(values.Count);
        // With "a" = 5 alone the page has 11 bytes: 4 for the count, 2 for the length-prefixed
        // key, 1 tag, 4 for the number.
        foreach ((string key, object value) in values)
        {
            writer.Write(key);
            switch (value)
            {
                case int whole:
                    writer.Write(IntTag);
                    writer.Write(whole);
                    break;
                case float real:
                    writer.Write(FloatTag);
                    writer.Write(real);
                    break;
                case string text:
                    writer.Write(TextTag);
                    writer.Write(text);
                    break;
            }
        }

        return page.ToArray();
    }

    public static Dictionary<string, object> Read(byte[] page)
    {
        using var reader = new BinaryReader(new MemoryStream(page));
        int count = reader.ReadInt32();
        var values = new Dictionary<string, object>(StringComparer.Ordinal);
        for (int i = 0; i < count; i++)
        {
            string key = reader.ReadString();
            // The arms have no common type, so each value is boxed as its own: an int stays an
            // int, which GetInt tests for.
            values[key] = reader.ReadByte() switch
            {
                IntTag => reader.ReadInt32(),
                FloatTag => reader.ReadSingle(),
                TextTag => reader.ReadString(),
                byte kind => throw new InvalidDataException($"it holds an unknown kind of value, {kind}"),
            };
        }

        return values;
    }
}
