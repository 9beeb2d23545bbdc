namespace SableFen.Engine;

/// <param name="Scale">Size of the drawn picture relative to the window.</param>
/// <param name="IsDetailed">Shadow map, relief, three-way texture mapping, edge smoothing and bleeding lights.</param>
/// <param name="FineHeight">From this share of the picture's height on, figures use their fine meshes.</param>
public sealed record Quality(string Name, float Scale, bool IsDetailed, float FineHeight)
{
    public static readonly Quality High = new("high", 1f, IsDetailed: true, FineHeight: 0.27f);

    public static readonly Quality Low = new("low", 0.7f, IsDetailed: false, FineHeight: 0.42f);
}
