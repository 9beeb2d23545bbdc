/*
 * Paints the effect sprites in code, cell by cell, into one sheet of 8 by 10 cells. The shaders
 * table ties a kind's first cell and number of variants to the function that draws it, and both
 * Paint methods go through that table. They turn pixels into places, ask the function for a
 * colour, clamp it and store four bytes. Rows are painted in parallel, so a drawing function must
 * not write to shared state. A new kind needs free cells, a table entry and a function.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>
/// All sprites that effects are made of, on one texture, so that a whole battle's smoke, blood and sparks are drawn in one batch.
/// The numbers are cells; a kind with variants has them side by side.
/// </summary>
public static partial class ParticleAtlas
{
    /// <summary>
    /// A kind fills the cells from its number on, as many as its count, so ranges must not overlap.
    /// Pool holds 24 to 26 and Scorch 27: a fourth pool would be painted into Scorch's cell.
    /// </summary>
    public const int Spot = 0,
        Streak = 1,
        Ring = 2,
        Flare = 3,
        MuzzleJet = 4,
        Spark = 6,
        Bolt = 7;
    public const int Smoke = 8,
        Fireball = 12;
    public const int Flame = 16,
        Splash = 20;
    public const int Pool = 24,
        Scorch = 27,
        IronHole = 28,
        EarthHole = 29,
        StoneHole = 30;
    public const int StoneGrain = 32,
        WoodGrain = 33,
        Flesh = 34,
        Ice = 36,
        Glass = 38;
    public const int Frost = 40,
        Wisp = 41,
        Sheen = 43,
        Portal = 44,
        Snow = 45,
        Paper = 46,
        Dust = 47;
    public const int MuzzleBurst = 48,
        Billow = 52;
    public const int Drop = 56,
        Spray = 58,
        GlassHole = 62;
    /// <summary>
    /// No kind covers cell 75, which stays zero in the sheet. WoodHole ends at 79, the last cell of
    /// the grid.
    /// </summary>
    public const int TileHole = 64,
        ColdBurst = 66,
        SnowHole = 68,
        SackHole = 70,
        PavingHole = 72,
        Ripple = 74,
        WoodHole = 76;

    /// <summary>How many of each kind stand side by side.</summary>
    public const int SmokeKinds = 4,
        FireballKinds = 4,
        BillowKinds = 4,
        FlameKinds = 4,
        SplashKinds = 4,
        PoolKinds = 3,
        PieceKinds = 2,
        WispKinds = 2,
        MuzzleJetKinds = 2,
        MuzzleBurstKinds = 4,
        ColdBurstKinds = 2,
        DropKinds = 2,
        SprayKinds = 4,
        HoleKinds = 2,
        WoodHoleKinds = 4;

    /// <summary>
    /// Down must leave room for the highest cell: a cell 80 would start at pixel row 2560, past the
    /// end of the array.
    /// </summary>
    private const int Across = 8,
        Down = 10,
        CellSize = 256;

    /// <summary>
    /// Paint reads shaders, which is initialised after this field, so it must not run before the
    /// static fields are set.
    /// </summary>
    public static readonly Texture Texture = new("texture/effects", Across * CellSize, Down * CellSize, Paint) { Cells = (Across, Down), HasMipmaps = true };

    /// <summary>Colour and opacity of one point, asked for with places from -1 to 1, y downwards.</summary>
    private delegate Vector4 CellShader(Vector2 place, int variant);

    private static readonly (int First, int Count, CellShader Draw)[] shaders =
    [
        (Spot, 1, DrawSpot),
        (Streak, 1, DrawStreak),
        (Ring, 1, DrawRing),
        (Ripple, 1, DrawRipple),
        (Flare, 1, DrawFlare),
        (MuzzleJet, MuzzleJetKinds, DrawMuzzleJet),
        (MuzzleBurst, MuzzleBurstKinds, DrawMuzzleBurst),
        (ColdBurst, ColdBurstKinds, DrawColdBurst),
        (Spark, 1, DrawSpark),
        (Bolt, 1, DrawBolt),
        (Smoke, SmokeKinds, DrawSmoke),
        (Fireball, FireballKinds, DrawFireball),
        (Billow, BillowKinds, DrawBillow),
        (Flame, FlameKinds, DrawFlame),
        (Splash, SplashKinds, DrawSplash),
        (Pool, PoolKinds, DrawPool),
        (Sheen, 1, DrawSheen),
        (Scorch, 1, DrawScorch),
        (IronHole, 1, DrawIronHole),
        (EarthHole, 1, DrawEarthHole),
        (StoneHole, HoleKinds, DrawStoneHole),
        (StoneGrain, 1, DrawStoneGrain),
        (WoodGrain, 1, DrawWoodGrain),
        (Flesh, PieceKinds, DrawFlesh),
        (Ice, PieceKinds, DrawIce),
        (Glass, PieceKinds, DrawGlass),
        (Frost, 1, DrawFrost),
        (Wisp, WispKinds, DrawWisp),
        (Portal, 1, DrawPortal),
        (Snow, 1, DrawSnow),
        (Paper, 1, DrawPaper),
        (Dust, 1, DrawDust),
        (Drop, DropKinds, DrawDrop),
        (Spray, SprayKinds, DrawSpray),
        (GlassHole, HoleKinds, DrawGlassHole),
        (TileHole, HoleKinds, DrawTileHole),
        (WoodHole, WoodHoleKinds, DrawWoodHole),
        (SnowHole, HoleKinds, DrawSnowHole),
        (SackHole, HoleKinds, DrawSackHole),
        (PavingHole, HoleKinds, DrawPavingHole),
    ];

    /// <summary>One cell alone, for the interface.</summary>
    internal static byte[] Paint(int cell, int size)
    {
        (int first, _, CellShader draw) = Array.Find(shaders, shader => cell >= shader.First && cell < shader.First + shader.Count);
        // The cell must lie in a range of the table. Cell 35 finds Flesh, which starts at 34, and
        // so asks for variant 1; for 75 nothing is found and draw is null.
        byte[] pixels = new byte[size * size * 4];
        Parallel.For(0, size, y =>
        {
            for (int x = 0; x < size; x++)
            {
                // Half a pixel is added to sample at pixel centres: at a size of 256, places run
                // from about -0.996 to 0.996.
                var place = new Vector2((x + 0.5f) / size, (y + 0.5f) / size) * 2f - Vector2.One;
                Vector4 point = Vector4.Clamp(draw(place, cell - first), Vector4.Zero, Vector4.One);
                Byte4 bytes = Byte4.Of(point.X, point.Y, point.Z, point.W);
                int at = (y * size + x) * 4;
                pixels[at] = bytes.X;
                pixels[at + 1] = bytes.Y;
                pixels[at + 2] = bytes.Z;
                pixels[at + 3] = bytes.W;
            }
        });

        return pixels;
    }

    private static byte[] Paint()
    {
        byte[] pixels = new byte[Across * CellSize * Down * CellSize * 4];
        // One entry per variant, 79 in all, so that the loop can share out single pixel rows. Its
        // row / CellSize is an index into this list, not a cell number.
        var cells = (from shader in shaders from variant in Enumerable.Range(0, shader.Count) select (shader.First + variant, variant, shader.Draw)).ToArray();
        Parallel.For(0, cells.Length * CellSize, row =>
        {
            (int cell, int variant, CellShader draw) = cells[row / CellSize];
            int y = row % CellSize,
                left = cell % Across * CellSize,
                top = cell / Across * CellSize;
            for (int x = 0; x < CellSize; x++)
            {
                var place = new Vector2((x + 0.5f) / CellSize, (y + 0.5f) / CellSize) * 2f - Vector2.One;
                Vector4 point = Vector4.Clamp(draw(place, variant), Vector4.Zero, Vector4.One);

                // Nothing may reach its neighbour in the smaller copies of the texture.
                point.W *= Smooth(1f - MathF.Max(MathF.Abs(place.X), MathF.Abs(place.Y)), 0f, 0.05f);
                // In the outermost pixels the fade leaves about 0.017 of the opacity, and from 6.4
                // pixels inwards all of it. The Paint for a single cell has no such fade.
                Byte4 bytes = Byte4.Of(point.X, point.Y, point.Z, point.W);
                // Smoke's variant 2 is cell 10, with left 512 and top 256, so it starts at byte
                // (256 * 2048 + 512) * 4 = 2099200. Rows share no bytes, so no lock is needed.
                int at = ((top + y) * Across * CellSize + left + x) * 4;
                pixels[at] = bytes.X;
                pixels[at + 1] = bytes.Y;
                pixels[at + 2] = bytes.Z;
                pixels[at + 3] = bytes.W;
            }
        });
        return pixels;
    }

    private static Vector4 White(float alpha) => new(1f, 1f, 1f, alpha);

    /// <summary>
    /// Colour is not multiplied by opacity, so even a fully transparent point keeps its colour.
    /// </summary>
    private static Vector4 Inked(Vector3 color, float alpha) => new(color, alpha);

    /// <summary>
    /// Eases from 0 at low to 1 at high, flat at both ends: 0.08 between 0 and 0.10 gives t = 0.8
    /// and so 0.896. The two bounds must differ, or the division is by zero.
    /// </summary>
    private static float Smooth(float value, float low, float high)
    {
        float t = Math.Clamp((value - low) / (high - low), 0f, 1f);
        return t * t * (3f - 2f * t);
    }
}
