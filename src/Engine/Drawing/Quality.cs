namespace SableFen.Engine;

/// <param name="Scale">Size of the drawn picture relative to the window. Without a graphics card it follows what the processor can do.</param>
/// <param name="IsDetailed">Shadow map, relief, three-way texture mapping, edge smoothing and bleeding lights.</param>
/// <param name="Triangles">What a sculpted thing as high as the picture is drawn with. One half as high takes a third.</param>
public sealed record Quality(string Name, float Scale, bool IsDetailed, int Triangles)
{
    public static readonly Quality High = new("high", 1f, IsDetailed: true, Triangles: 100_000);

    public static readonly Quality Low = new("low", 0.7f, IsDetailed: false, Triangles: 13_000);
}
