using System.Collections.Concurrent;
using System.Reflection;
using SkiaSharp;

namespace SableFen.Engine;

/// <summary>Gives the typeface for a character: Inter, or one of the player's system for scripts that Inter lacks.</summary>
public static class Fonts
{
    /// <summary>Height of Inter's x in ems, and a little for the closed forms of Thai.</summary>
    private const float SmallLetters = 0.58f;

    private static readonly RunSlot<Choice> choice = new(() => new Choice());
    private static readonly Lazy<Dictionary<FontWeight, SKTypeface>> inter = new(ReadInter);
    private static readonly ConcurrentDictionary<(int Block, bool Bold, string Language), SKTypeface> others = new();
    private static readonly ConcurrentDictionary<(nint Face, int Character), bool> known = new();
    private static readonly ConcurrentDictionary<nint, float> thaiScales = new();

    /// <summary>Characters that no font of this system has: to find that out takes a look into every font file.</summary>
    private static readonly ConcurrentDictionary<int, bool> missing = new();

    /// <summary>
    /// The game's language as "en", "ja", "ko", "zh-Hans", "zh-Hant", "th" and so on. The same sign has another shape in Japan
    /// than in China. Labels redo their layout when it changes.
    /// </summary>
    public static string Language
    {
        get => choice.Value.Language;
        set => choice.Value.Language = value;
    }

    /// <summary>
    /// A text in the capitals of the game's language: the invariant rules know neither the two letters i of Turkish, nor what
    /// becomes of ß.
    /// </summary>
    public static string Capitals(string text) =>
        (
            Language == "tr" ? text.Replace('i', 'İ').Replace('ı', 'I') : text.Replace("ß", "SS", StringComparison.Ordinal)
        ).ToUpperInvariant();

    /// <summary>The reverse; a German SS stays as it is.</summary>
    public static string LowerCase(string text) =>
        (Language == "tr" ? text.Replace('I', 'ı').Replace('İ', 'i') : text).ToLowerInvariant();

    public static SKTypeface Get(FontWeight weight) => inter.Value[weight];

    /// <summary>Spaces and marks stay with the typeface before them.</summary>
    public static SKTypeface ForCharacter(int character, FontWeight weight, SKTypeface? before = null)
    {
        SKTypeface own = inter.Value[weight];
        if (character <= ' ')
        {
            return before ?? own;
        }

        if (Has(own, character))
        {
            return own;
        }

        bool bold = weight >= FontWeight.SemiBold;
        (int, bool, string) key = (character >> 8, bold, Language);
        if (others.TryGetValue(key, out SKTypeface? other) && Has(other, character))
        {
            return other;
        }

        if (missing.ContainsKey(character))
        {
            return own;
        }

        other = SystemFonts.Find(character, bold, Language);
        if (other == null)
        {
            missing[character] = true;
            Log.WarnOnce($"No font of this system has the characters around U+{character & ~0xff:X4}.");
            return own;
        }

        return others[key] = other;
    }

    /// <summary>
    /// Thai fonts leave very different room for vowels and tones, and their letters come out half as high as Inter's. This gives
    /// them the height of its small letters.
    /// </summary>
    internal static float ThaiScale(SKTypeface face) => thaiScales.GetOrAdd(face.Handle, _ =>
        {
            using var font = new SKFont(face, 1000f) { Hinting = SKFontHinting.None };
            font.MeasureText("\u0E1A", out SKRect letter);
            return letter.Height > 0f ? Math.Clamp(SmallLetters * 1000f / letter.Height, 1f, 1.35f) : 1f;
        });

    /// <summary>False when no font here has one of its letters: they would be drawn as boxes.</summary>
    public static bool CanWrite(string text) =>
        text.EnumerateRunes()
            .All(letter =>
                Has(Get(FontWeight.Regular), letter.Value) || SystemFonts.Find(letter.Value, bold: false, "en") != null
            );

    internal static bool Has(SKTypeface face, int character) => known.GetOrAdd((face.Handle, character), _ =>
        {
            using var font = new SKFont(face);
            return font.ContainsGlyph(character);
        });

    /// <summary>The font package packs its files into one resource: a length, an index, then the files.</summary>
    private static Dictionary<FontWeight, SKTypeface> ReadInter()
    {
        using Stream package = typeof(Fonts).Assembly.GetManifestResourceStream("Inter.dll")!;
        var bytes = new byte[package.Length];
        package.ReadExactly(bytes);
        using Stream resource = Assembly.Load(bytes).GetManifestResourceStream("!AvaloniaResources")!;
        using var reader = new BinaryReader(resource);

        int filesStart = sizeof(int) + reader.ReadInt32();
        _ = reader.ReadInt32(); // the version of the index
        var places = new Dictionary<string, (int Offset, int Size)>();
        for (int count = reader.ReadInt32(); count > 0; count--)
        {
            string path = reader.ReadString();
            places[Path.GetFileNameWithoutExtension(path)] = (reader.ReadInt32(), reader.ReadInt32());
        }

        return Enum.GetValues<FontWeight>()
            .ToDictionary(
                weight => weight,
                weight =>
                {
                    (int offset, int size) = places[$"Inter-{weight}"];
                    resource.Position = filesStart + offset;
                    using SKData data = SKData.CreateCopy(reader.ReadBytes(size));
                    return SKTypeface.FromData(data, 0);
                }
            );
    }

    private sealed class Choice
    {
        public string Language { get; set; } = "en";
    }
}
