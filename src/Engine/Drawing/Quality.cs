namespace SableFen.Engine;

/// <param name="Scale">Render scale relative to the window; the starting value where dynamic resolution applies.</param>
/// <param name="IsDetailed">Shadow map, bump mapping, triplanar mapping, FXAA and bloom.</param>
/// <param name="Triangles">LOD triangle budget of a mesh as high as the screen. One half as high takes a third.</param>
public sealed record Quality(string Name, float Scale, bool IsDetailed, int Triangles)
{
    public static readonly Quality High = new("high", 1f, IsDetailed: true, Triangles: 100_000);

    public static readonly Quality Low = new("low", 0.66f, IsDetailed: false, Triangles: 13_000);

    /// <param name="height">Of what is drawn, as a share of the picture's.</param>
    internal float TrianglesOf(float height) => Triangles * MathF.Pow(MathF.Min(height, 1f), 1.5f);
}
