using System.Numerics;

namespace SableFen.Art.Sculpting;

/// <summary>Capital letters as strokes on a grid two units wide and four high: for neon signs and raised lettering.</summary>
public static class StrokeLetters
{
    public const int Advance = 3;

    private static readonly Dictionary<char, string> Strokes = new()
    {
        ['A'] = "0003 0314 1423 2320 0222",
        ['C'] = "2404 0400 0020",
        ['E'] = "0004 0424 0212 0020",
        ['F'] = "0004 0424 0212",
        ['H'] = "0004 2024 0222",
        ['I'] = "1014",
        ['L'] = "0400 0020",
        ['M'] = "0004 0412 1224 2420",
        ['O'] = "0004 0424 2420 2000",
        ['P'] = "0004 0424 2422 2202",
        ['R'] = "0004 0424 2422 2202 1220",
        ['T'] = "0424 1410",
        ['W'] = "0400 0012 1220 2024",
        ['Y'] = "0412 2412 1210",
    };

    public static IEnumerable<(Vector2 From, Vector2 To)> LinesOf(string text)
    {
        for (int i = 0; i < text.Length; i++)
        {
            var start = new Vector2(i * Advance, 0);
            foreach (string stroke in Strokes[text[i]].Split(' '))
            {
                yield return (start + Point(stroke[0], stroke[1]), start + Point(stroke[2], stroke[3]));
            }
        }
    }

    /// <summary>Raised letters on the +Z side of a solid. Each end of a stroke is dropped onto the surface.</summary>
    public static Sculpture Emboss(IDistanceField ground, string text, Vector2 centre, float height, MaterialId materialId)
    {
        var letters = new Sculpture();
        float unit = height / 4;
        var start = centre - new Vector2(text.Length * Advance - 1, 4) * unit / 2;
        foreach ((Vector2 from, Vector2 to) in LinesOf(text))
        {
            // In short pieces, so that long strokes do not cut through a curved chest.
            int pieces = (int)MathF.Ceiling(Vector2.Distance(from, to) / 1.5f);
            for (int i = 0; i < pieces; i++)
            {
                Vector3 On(int piece) => ground.FrontAt(start + Vector2.Lerp(from, to, (float)piece / pieces) * unit);
                letters.Add(new RoundCone(On(i), On(i + 1), unit * 0.34f, unit * 0.34f), materialId, 0.0005f);
            }
        }

        return letters;
    }

    private static Vector2 Point(char x, char y) => new(x - '0', y - '0');
}
