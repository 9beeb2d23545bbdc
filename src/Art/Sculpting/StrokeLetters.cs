using System.Numerics;

namespace SableFen.Art.Sculpting;

/// <summary>Capital letters as strokes on a grid two units wide and four high.</summary>
public static class StrokeLetters
{
    public const int Advance = 3;

    /// <summary>Of a printed stroke, on the grid.</summary>
    private const float HalfWidth = 0.36f;

    /// <summary>Metres above the solid, whose LODs are less smooth than it is.</summary>
    private const float Lift = 0.008f;

    private static readonly Dictionary<char, string> Strokes = new()
    {
        ['A'] = "0003 0314 1423 2320 0222",
        ['C'] = "2404 0400 0020",
        ['E'] = "0004 0424 0222 0020",
        ['F'] = "0004 0424 0222",
        ['H'] = "0004 2024 0222",
        ['I'] = "1014",
        ['L'] = "0400 0020",
        ['M'] = "0004 0412 1224 2420",
        ['N'] = "0004 0420 2024",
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

    /// <summary>Letters printed on the +Z side of a solid.</summary>
    public static IEnumerable<Shell> Print(IDistanceField ground, string text, Vector2 centre, float height, MaterialId materialId)
    {
        float unit = height / 4;
        Vector2 start = centre - new Vector2(text.Length * Advance - 1, 4) * unit / 2;
        foreach ((Vector2 from, Vector2 to) in LinesOf(text))
        {
            Vector2 along = Vector2.Normalize(to - from) * HalfWidth,
                across = new(-along.Y, along.X);
            Vector3 On(float u, float v)
            {
                Vector2 place = Vector2.Lerp(from - along, to + along, u) + across * (v * 2 - 1);
                return ground.FrontAt(start + place * unit) + Vector3.UnitZ * Lift;
            }

            // In short pieces, so that long strokes do not cut through a curved chest.
            yield return Shell.Print(materialId, (int)MathF.Ceiling(Vector2.Distance(from, to) / 1.5f), 1, On);
        }
    }

    private static Vector2 Point(char x, char y) => new(x - '0', y - '0');
}
