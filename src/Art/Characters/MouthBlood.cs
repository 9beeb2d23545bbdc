using System.Numerics;
using System.Text;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>
/// What has run out of a dead man's open mouth. It is painted on the projected face: the vertices of a chin lie too far apart for anything
/// but a slab.
/// </summary>
internal static class MouthBlood
{
    private const uint Film = 0x78401010,
        Clot = 0xC8260707;

    /// <summary>Many have none. The first has to stay empty: the plain face is also worn by heads with another chin.</summary>
    private static readonly Run[][] shapes =
    [
        [],
        [new(-0.92f, 0.95f, 4.2f, 5), new(-0.62f, 0.40f, 2.6f, -1)],
        [new(0.95f, 0.55f, 3.4f, -4), new(0.70f, 1.05f, 2.8f, -3), new(0.34f, 0.22f, 4.0f, 1)],
        [],
        [new(0.30f, 0.50f, 3.0f, 2), new(-0.20f, 0.18f, 5.0f, 0), new(-0.55f, 0.30f, 2.4f, -2)],
        [new(0.90f, 0.80f, 2.6f, 3)],
        [],
        [new(-0.80f, 0.35f, 5.0f, -3), new(-1.00f, 0.70f, 2.4f, 1), new(0.55f, 0.25f, 2.6f, 1)],
        [new(-0.35f, 0.85f, 2.8f, -4), new(0.88f, 0.30f, 3.4f, 2)],
    ];

    /// <param name="number">Picks the shape.</param>
    public static void Paint(FaceCanvas face, Expression expression, int number)
    {
        Run[] runs = shapes[number % shapes.Length];
        if (runs.Length == 0)
        {
            return;
        }

        var mouth = ExpressionShape.Of(expression);
        float middle = -73 - mouth.JawDrop * 500,
            chin = -119 - mouth.JawDrop * 1000;
        foreach ((int i, Run run) in runs.Index())
        {
            // From inside the mouth, where nothing is painted, so that it meets the lip of every jaw.
            float x = run.Across * mouth.MouthWidth * 1000,
                lip = middle - mouth.MouthHeight * 1000 * MathF.Sqrt(1 - MathF.Min(run.Across * run.Across, 1)),
                end = lip + (chin - lip) * run.Down;
            var seed = new Vector3(number * 7.3f, i * 3.1f, 0);
            face.Fill(Outline(x, lip + 5, end, run.Width * 2.6f, run.Lean, seed), Film, blur: 1.5f);
            face.Fill(Outline(x, lip + 5, lip + (end - lip) * 0.8f, run.Width * 1.2f, run.Lean * 0.8f, seed), Clot, blur: 0.7f);
        }

        // Coughed out.
        for (int drop = 0; drop < 2 + number % 4; drop++)
        {
            float side = MathF.Sign(runs[0].Across),
                size = 0.6f + drop * 5 % 4 * 0.3f;
            face.Spot(side * (8 + (drop * 11 + number * 5) % 27), chin + 3 + (drop * 17 + number * 3) % 24, size, size * 1.4f, Clot, blur: 0.4f);
        }
    }

    /// <summary>Ragged on both sides, and thinner the further it has run.</summary>
    private static string Outline(float x, float top, float end, float width, float lean, Vector3 seed)
    {
        const int Steps = 14;
        var path = new StringBuilder();
        for (int i = 0; i <= Steps * 2 + 1; i++)
        {
            bool isBack = i > Steps;
            float along = (isBack ? Steps * 2 + 1 - i : i) / (float)Steps,
                wander = (Noise.At(seed + new Vector3(0, along * 2.5f, 9)) - 0.5f) * 7 * along,
                ragged = 0.45f + Noise.At(seed + new Vector3(isBack ? 5 : 0, along * 6, 0)) * 1.1f,
                half = width / 2 * ragged * (1 - 0.75f * along);
            path.Append(
                FormattableString.Invariant($"{(i == 0 ? 'M' : 'L')}{x + lean * along * along + wander + (isBack ? half : -half)} {top + (end - top) * along} ")
            );
        }

        return path.Append('Z').ToString();
    }

    /// <param name="Across">Where it leaves the mouth, from one corner at -1 to the other at 1.</param>
    /// <param name="Down">The share of the way to the chin's edge.</param>
    /// <param name="Width">At the lip, in millimetres.</param>
    /// <param name="Lean">How far aside it ends, in millimetres.</param>
    private readonly record struct Run(float Across, float Down, float Width, float Lean);
}
