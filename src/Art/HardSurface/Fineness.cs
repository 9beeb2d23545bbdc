namespace SableFen.Art.HardSurface;

/// <summary>How closely <see cref="Parts"/> follow what is round. Lengths are in model units.</summary>
/// <param name="Tolerance">How far a chord may lie from its arc.</param>
internal sealed record Fineness(float Tolerance)
{
    private const float UsualTolerance = 0.16f;

    public static readonly Fineness Full = new(UsualTolerance),
        FromAfar = new(UsualTolerance) { LeastRounding = 4f, MostSides = 10 },
        InFewPixels = new(0.3f);

    /// <summary>Smaller bevels and roundings are left sharp.</summary>
    private float LeastRounding { get; init; }

    private int MostSides { get; init; } = int.MaxValue;

    public float Rounding(float radius) => radius > 0 && radius < LeastRounding ? 0 : radius;

    /// <param name="sides">Enough for the usual tolerance. The error grows with the square of what is left out.</param>
    public int Sides(int sides)
    {
        const int Fewest = 6;
        int enough = 2 * (int)MathF.Ceiling(sides * MathF.Sqrt(UsualTolerance / Tolerance) / 2);
        return Math.Min(MostSides, Math.Min(sides, Math.Max(enough, Fewest)));
    }

    public int BevelSteps(float bevel)
    {
        float size = bevel * UsualTolerance / Tolerance;
        return bevel <= 0 ? 0
            : size < 1.7f ? 1
            : size < 5 ? 2
            : 4;
    }
}
