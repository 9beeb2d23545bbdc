/*
 * Describes the usual headgear of the crowd as designs: a name, a painter with dyes and stains,
 * sometimes a bent Rim, and a lambda that sculpts the crown. The lists are filled once, when the
 * type is initialised. The private methods only put a design together and leave the sculpting to
 * its lambda; Prepare makes the meshes of a list in parallel. Within a lambda the order counts,
 * since a carve cuts what was added before it. OddHats supplies the rarer entries and borrows the
 * measures and dents kept here.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Equipment;

/// <summary>What zombies wore against rain, coal and stones. Each kind has several.</summary>
public static class Hats
{
    /// <summary>
    /// Shells and hollow share this centre, so a wall is as thick as the difference of their radii:
    /// a souwester has 0.088 + 0.010 - 0.074 = 0.024 at the side.
    /// </summary>
    internal static readonly Vector3 Skull = HeadShapes.At(0, 0.030f, -0.016f);

    /// <summary>Room for hair and for the broadest skull.</summary>
    internal static readonly Vector3 Room = new(0.088f, 0.094f, 0.106f);

    /// <summary>Seen only once it lies on the ground. Walls are thick: nobody sees it, and the mesh stays simple.</summary>
    internal static readonly Vector3 Hollow = new(0.074f, 0.080f, 0.090f);

    /// <summary>
    /// Must stay above the lists. Static initialisers run from top to bottom, and both the methods
    /// here and OddHats read it while the lists are being filled.
    /// </summary>
    internal static readonly Stain Temple = new(HeadShapes.At(0.09f, 0.07f, 0.06f), 0.075f);

    /// <summary>What keeps the rain off drifters. One in four found a pot.</summary>
    public static IReadOnlyList<HatDesign> Souwesters { get; } =
    [
        Souwester("Souwester-yellow", Dye.Of(0.80f, 0.58f, 0.10f)),
        Souwester("Souwester-black", Dye.Of(0.13f, 0.14f, 0.15f)),
        Souwester("Souwester-red", Dye.Of(0.52f, 0.16f, 0.10f)),
        OddHats.Pot(),
    ];

    public static IReadOnlyList<HatDesign> Stokers { get; } =
    [Stoker("Stoker-red", Dye.Of(0.50f, 0.17f, 0.10f)), Stoker("Stoker-white", Dye.Of(0.62f, 0.62f, 0.57f)), OddHats.Mask()];

    public static IReadOnlyList<HatDesign> Constables { get; } = [Constable(), OddHats.Custodian()];

    /// <summary>Makes all meshes ahead of their first drawing. Safe on any thread.</summary>
    public static void Prepare(IReadOnlyList<HatDesign> hats) => Parallel.ForEach(hats, hat => hat.Mesh.Prepare());

    /// <summary>A fisherman's oilskin: short before the eyes, long over the neck.</summary>
    private static HatDesign Souwester(string name, Dye oilskin)
    {
        var dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Cap] = oilskin with { Gloss = 0.55f }, [MaterialId.Strap] = Dye.Of(0.30f, 0.26f, 0.20f) };
        // Curls up 34 mm in front and hangs 135 mm behind. It starts at 0.080, inside the shell's
        // outer radii of 0.098 and 0.118, so that no gap shows around the crown.
        var rim = new Rim(HeadShapes.At(0, 0.041f, -0.012f), 0.080f, 0.0030f, new(0.150f, 0.034f), new(0.262f, -0.135f), new(0.146f, -0.010f));
        return new HatDesign(name, new EquipmentPainter(dyes, Temple), rim, () =>
        {
            var hat = new Sculpture { Displacement = p => Seams(p, 6) + (Noise.Fbm(p * 14) - 0.5f) * 0.005f };
            hat.Add(new Ellipsoid(Skull, Room + new Vector3(0.010f, 0.010f, 0.012f)), MaterialId.Cap);
            // The side the normal points to is cut away. The tilt puts the edge at 0.034 + 0.10 z:
            // higher over the brow, lower at the neck.
            hat.Carve(new HalfSpace(HeadShapes.At(0, 0.034f, 0), Vector3.Normalize(new(0, -1, 0.10f))), MaterialId.Cap, 0.003f);
            hat.Carve(new Ellipsoid(Skull, Hollow), MaterialId.Strap, 0.002f);
            return [hat];
        });
    }

    /// <summary>A pressed steel helmet with a ridge, rivets, and a lamp that has gone out.</summary>
    private static HatDesign Stoker(string name, Dye paint)
    {
        var dyes = new Dictionary<MaterialId, Dye>
        {
            [MaterialId.Cap] = paint with { Gloss = 0.45f },
            [MaterialId.Leather] = Dye.Of(0.24f, 0.16f, 0.10f) with { Gloss = 0.3f },
            [MaterialId.Steel] = Dye.Of(0.50f, 0.49f, 0.46f) with { Gloss = 0.6f },
            [MaterialId.Glass] = Dye.Of(0.78f, 0.76f, 0.62f) with { Gloss = 0.95f },
        };
        // Hangs a little all around. The small Wave replaces the default of 0.016, which would
        // make steel look like cloth.
        var rim = new Rim(HeadShapes.At(0, 0.041f, -0.010f), 0.084f, 0.0026f, new(0.164f, -0.014f), new(0.160f, -0.022f), new(0.128f, -0.006f))
        {
            Wave = 0.002f,
        };
        return new HatDesign(name, new EquipmentPainter(dyes, Temple), rim, () =>
        {
            var shell = new Sculpture { Displacement = Dents };
            shell.Add(new Ellipsoid(Skull, Room + new Vector3(0.012f, 0.010f, 0.012f)), MaterialId.Cap);
            // The ridge is a thin upright disc through the whole head, standing 10 mm over the
            // crown. It has to come before the two carves, which take away its lower and inner
            // parts.
            shell.Add(new Ellipsoid(Skull, new(0.0105f, Room.Y + 0.020f, Room.Z + 0.020f)), MaterialId.Cap, 0.010f);
            shell.Carve(new HalfSpace(HeadShapes.At(0, 0.038f, 0), -Vector3.UnitY), MaterialId.Cap, 0.002f);
            shell.Carve(new Ellipsoid(Skull, Hollow), MaterialId.Leather, 0.002f);
            for (int i = 0; i < 10; i++)
            {
                // The half step keeps rivets off the ridge: the first sits at 18 degrees from the
                // front, and those nearest the back at 162 and 198.
                float angle = MathF.Tau * (i + 0.5f) / 10;
                // Centred on the shell's surface and so half sunk: 28 mm above Skull the shell's
                // radii of 0.100 and 0.118 have shrunk to about 0.096 and 0.114.
                shell.Add(
                    new Ellipsoid(HeadShapes.At(MathF.Sin(angle) * 0.096f, 0.058f, -0.016f + MathF.Cos(angle) * 0.114f), new(0.0052f)),
                    MaterialId.Steel,
                    0.001f
                );
            }

            // A sculpture of its own, so that the dents and the carving of the shell do not touch
            // it.
            var lamp = new Sculpture();
            Vector3 back = HeadShapes.At(0, 0.086f, 0.086f),
                front = HeadShapes.At(0, 0.092f, 0.128f);
            lamp.Add(new RoundCylinder(back, front, 0.0290f, 0.006f), MaterialId.Steel, 0.003f);
            // Opens the front 8 mm deep and leaves a ring of 0.0290 - 0.0245 = 4.5 mm. It runs on
            // past the front end, so no skin remains before the glass.
            lamp.Carve(new RoundCylinder(front - new Vector3(0, 0, 0.008f), front + new Vector3(0, 0, 0.02f), 0.0245f, 0.002f), MaterialId.Steel, 0.001f);
            // Comes after the recess, which would otherwise cut off its front half. Centred on the
            // floor, it bulges just as far as the front end.
            lamp.Add(new Ellipsoid(front - new Vector3(0, 0, 0.008f), new(0.0245f, 0.0245f, 0.008f)), MaterialId.Glass, 0.001f);
            lamp.Add(new RoundBox(HeadShapes.At(0, 0.070f, 0.094f), new(0.016f, 0.020f, 0.010f), 0.004f), MaterialId.Leather, 0.004f);
            return [shell, lamp];
        });
    }

    /// <summary>Made for crowds: a heavy shell down to the neck, its visor pushed up.</summary>
    private static HatDesign Constable()
    {
        var dyes = new Dictionary<MaterialId, Dye>
        {
            [MaterialId.Helmet] = Dye.Of(0.09f, 0.12f, 0.19f) with { Gloss = 0.6f },
            [MaterialId.Stripe] = Dye.Of(0.78f, 0.78f, 0.74f) with { Gloss = 0.4f },
            [MaterialId.Rubber] = Dye.Of(0.07f, 0.07f, 0.07f) with { Gloss = 0.2f },
            [MaterialId.Visor] = Dye.Of(0.40f, 0.47f, 0.50f) with { Gloss = 0.95f },
            [MaterialId.Badge] = Dye.Of(0.72f, 0.60f, 0.30f) with { Gloss = 0.8f },
        };
        return new HatDesign("Constable", new EquipmentPainter(dyes, Temple), rim: null, () =>
        {
            // The visor is sized from this as well, so it grows with the shell.
            Vector3 shellSize = Room + new Vector3(0.016f, 0.014f, 0.018f);
            var shell = new Sculpture { Displacement = Dents };
            shell.Add(new Ellipsoid(Skull, shellSize), MaterialId.Helmet);
            shell.Add(new Ellipsoid(HeadShapes.At(0, -0.020f, -0.030f), new(0.102f, 0.075f, 0.102f)), MaterialId.Helmet, 0.030f);
            shell.Carve(new Ellipsoid(HeadShapes.At(0, -0.052f, 0.120f), new(0.120f, 0.098f, 0.130f)), MaterialId.Rubber, 0.006f);
            // Cuts the neck off flat. The hollow below reaches down to -0.136, well past this
            // plane, and so leaves the helmet open underneath.
            shell.Carve(new HalfSpace(HeadShapes.At(0, -0.062f, 0), -Vector3.UnitY), MaterialId.Rubber, 0.006f);
            shell.Add(new Ellipsoid(HeadShapes.At(0, 0.128f, -0.016f), new(0.020f, 0.008f, 0.070f)), MaterialId.Stripe, 0.001f);

            // Last, since the stripe is a whole disc.
            Vector3 within = HeadShapes.At(0, -0.010f, -0.014f),
                hollow = new(0.083f, 0.126f, 0.096f);
            shell.Carve(new Ellipsoid(within, hollow), MaterialId.Rubber, 0.003f);

            var visor = new Sculpture();
            visor.Add(new Ellipsoid(HeadShapes.At(0, 0.040f, -0.006f), shellSize + new Vector3(0.012f, 0.018f, 0.020f)), MaterialId.Visor);
            // Lower edge, at 0.060 - 0.25 z: it comes down towards the front.
            visor.Carve(new HalfSpace(HeadShapes.At(0, 0.060f, 0), Vector3.Normalize(new(0, -1, -0.25f))), MaterialId.Rubber, 0.001f);
            // Takes away the back, so that only a piece over the brow is left. This edge moves
            // forward as it rises.
            visor.Carve(new HalfSpace(HeadShapes.At(0, 0.020f, 0.020f), Vector3.Normalize(new(0, 0.46f, -1))), MaterialId.Rubber, 0.001f);
            visor.Carve(new Ellipsoid(within, hollow + new Vector3(0.006f)), MaterialId.Rubber, 0.001f); // Ends in the shell's wall.
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                // Runs from the shell's wall at 0.101 out to 0.121, past the visor's 0.116. It
                // lies where both cuts above take material away, so it has to be added after them.
                Vector3 hinge = HeadShapes.At(0.101f * side, 0.056f, 0.012f);
                visor.Add(new RoundCylinder(hinge, hinge + new Vector3(0.020f * side, 0, 0), 0.0170f, 0.003f), MaterialId.Rubber, 0.002f);
            }

            return [shell, visor];
        });
    }

    /// <summary>Sewn from wedges.</summary>
    private static float Seams(Vector3 p, int wedges)
    {
        // No seams lower than 12 mm above Skull, which is about where the rim begins.
        Vector3 from = p - Skull;
        if (from.Y < 0.012f)
        {
            return 0;
        }

        // Counted in wedges from the front, so whole numbers are seams. With six wedges, 50
        // degrees gives 0.83, and the nearest seam is number 1, at 60 degrees.
        float angle = MathF.Atan2(from.X, from.Z) * wedges / MathF.Tau;
        // The rest of the angle, turned into metres along the circle. Without the radius, seams
        // would narrow towards the crown.
        float aside = (angle - MathF.Round(angle)) * MathF.Tau / wedges * new Vector2(from.X, from.Z).Length();
        // Full strength on the seam, about a third of it 3.5 mm aside. The sign is opposite to
        // that of Dents, so one raises what the other sinks.
        return -0.0022f * MathF.Exp(-aside * aside / 0.000012f);
    }

    /// <summary>
    /// Noise up to 0.625 gives 0, which leaves smooth metal between the dents; 0.8 gives 0.35 *
    /// 0.006 = 0.0021.
    /// </summary>
    internal static float Dents(Vector3 p) => Math.Clamp(Noise.At(p * 19) * 2 - 1.25f, 0, 1) * 0.006f;
}
