/*
 * Provides the pieces of a glass tank: a frame modelled in centimetres, two meshes of the glass in
 * metres, whole and broken, and the material of what is inside. Both meshes come from Wall, which
 * differs only in the height it is given for each pane.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Surfaces;
using SableFen.Engine;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>An upright tank of glass, large enough for a man, full of something murky.</summary>
public static class GlassTube
{
    public const float Radius = 0.62f;

    private const int Sides = 18;

    public static readonly Prop Frame = new(
        "tube-frame",
        () =>
            [
                Lathe(Iron, "0,78 10,78 14,70 24,68", sides: Sides).Pitch(90),
                Lathe(Lacquer(new(0.20f, 0.34f, 0.30f)), "244,68 250,74 266,74 290,30 304,14", sides: Sides).Pitch(90),
                Wire(Finish.Copper, 5, "0,296,0 0,322,-20 0,312,-80 0,250,-92 0,0,-92", 3),
            ],
        () => [Rod(Chrome, 2.5f, (24, 246), 67, 0).Radial(3).Pitch(90), Lathe(Finish.Lamp(0.3f, 0.9f, 0.6f), "24,50 26,48", bevel: 0, sides: Sides).Pitch(90)],
        Abandoned(0.5f)
    );

    /// <summary>
    /// From the foot at 0.23 m this reaches 2.45 m, just inside the cap, which starts at 244 cm.
    /// </summary>
    public static readonly Mesh Whole = new(() => Wall(_ => 2.22f));
    /// <summary>
    /// A jagged edge without random numbers: sides 0 to 4 give 0.12, 0.34, 0.56, 0.23 and 0.45 m,
    /// and then the pattern repeats.
    /// </summary>
    public static readonly Mesh Broken = new(() => Wall(side => 0.12f + side * 7 % 5 * 0.11f));

    public static readonly Material Brine = new Material(ShaderKind.Surface)
    {
        Texture = Fluids.Murk,
        Tint = new Color(1f, 1f, 1f, 0.86f),
        IsTransparent = true,
    }
        .With("gloss", 1.6f)
        .With("emission", 1.4f);

    private static MeshData Wall(Func<int, float> height)
    {
        static Vector3 Foot(int side) => new(MathF.Cos(side * MathF.Tau / Sides) * Radius, 0.23f, MathF.Sin(side * MathF.Tau / Sides) * Radius);
        var glass = new QuadBatch(0.4f);
        for (int side = 0; side < Sides; side++)
        {
            // The last pane asks for the foot of side 18, a full turn, which closes the ring at
            // side 0.
            glass.AddFace(Foot(side), Foot(side + 1) - Foot(side), Vector3.UnitY * height(side), new Vector3(0.30f, 0.72f, 0.56f));
        }

        return glass.Mesh;
    }
}
