/*
 * Sculpts a pumpkin and a pointed cap to be worn, and answers lookups by name for them, for a
 * candle material and for the tools of EventTools. Each hat gives HatDesign a painter and a
 * function returning its sculptures; the design's Mesh builds them piece by piece and moves them
 * to the neck joint. Shapes are placed on the common head through HeadShapes.At. Adding and
 * carving take effect in the order written, so steps cannot be swapped freely.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Equipment;

/// <summary>What zombies wear while a live event dresses them. It is found by name, as downloads are.</summary>
public static class EventHats
{
    /// <summary>
    /// Static fields are set from top to bottom, so both factories run while lit is still null and
    /// must not use it.
    /// </summary>
    private static readonly HatDesign[] all = [Pumpkin(), Festive()];

    /// <summary>A candle burns in it.</summary>
    private static readonly Material lit = Patterns.Painted(3.2f).With("cloth", Color.White).With("flash", new Color(0.9f, 0.32f, 0.05f, 0.28f));

    /// <summary>
    /// Gives a Material for the candle and a Mesh for the rest, hence object. EventFork matches no
    /// hat, so the null runs on to EventTools; a name unknown there too gives null.
    /// </summary>
    [AssetFolder("DataEvents/Equip/")]
    private static object? At(string name) => name == "EventCandle" ? lit : Array.Find(all, hat => hat.Name == name)?.Mesh ?? EventTools.Find(name);

    /// <summary>Hollow, and over the ears; somebody has cut a face.</summary>
    private static HatDesign Pumpkin()
    {
        var dyes = new Dictionary<MaterialId, Dye>
        {
            [MaterialId.Cap] = Dye.Of(0.86f, 0.38f, 0.06f) with { Gloss = 0.4f },
            [MaterialId.Visor] = Dye.Of(0.05f, 0.02f, 0.01f),
            [MaterialId.Leather] = Dye.Of(0.24f, 0.30f, 0.10f),
        };
        return new HatDesign("EventPumpkin", new EquipmentPainter(dyes, Hats.Temple), rim: null, () =>
        {
            Vector3 middle = HeadShapes.At(0, 0.020f, 0.000f);
            var shell = new Sculpture
            {
                // Ten ribs from pole to pole.
                Displacement = p => (MathF.Abs(MathF.Sin(MathF.Atan2(p.X - middle.X, p.Z - middle.Z) * 5f)) - 0.6f) * 0.014f,
            };
            shell.Add(new Ellipsoid(middle, new(0.150f, 0.128f, 0.150f)), MaterialId.Cap);
            shell.Carve(new HalfSpace(middle - new Vector3(0, 0.100f, 0), -Vector3.UnitY), MaterialId.Cap, 0.004f);
            // The hollow reaches 0.125 below the middle, past the cut at 0.100, so the shell is
            // open underneath. At the top it leaves 0.043 of wall, 0.128 less 0.085.
            shell.Carve(new Ellipsoid(middle - new Vector3(0, 0.020f, 0), new(0.105f)), MaterialId.Visor, 0.003f);

            // The cuts end before the nose of whoever wears it.
            void Cut(float x, float y, float width, float height, float roll = 0f)
            {
                // Depth of a sphere of radius 0.150 at x and y, which must lie within that radius
                // or the root gives NaN. The box starts 0.020 behind this depth, less than the
                // wall is thick, so a cut is a dark dent and not a hole.
                float surface = 0.150f * MathF.Sqrt(1f - (x * x + y * y) / (0.150f * 0.150f));
                shell.Carve(
                    new RoundBox(
                        middle + new Vector3(x, y, surface + 0.016f),
                        new(width, height, 0.036f),
                        0.002f,
                        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, roll)
                    ),
                    MaterialId.Visor,
                    0.001f
                );
            }

            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                Cut(0.046f * side, 0.042f, 0.024f, 0.015f, 0.5f * side);
                Cut(0.040f * side, 0.030f, 0.012f, 0.010f);
            }

            // A grin of nine cuts with teeth between, higher at its ends.
            for (int cut = -4; cut <= 4; cut++)
            {
                // Cuts are 0.0165 apart but 0.019 wide, so they run together into one mouth; teeth
                // show where the odd ones have half the height. The outermost sit at -0.056 +
                // 0.0288 = -0.0272.
                Cut(0.0165f * cut, -0.056f + 0.0018f * cut * cut, 0.0095f, cut % 2 == 0 ? 0.015f : 0.007f);
            }

            var stalk = new Sculpture();
            Vector3 top = middle + new Vector3(0, 0.112f, 0);
            stalk.Add(new RoundCone(top, top + new Vector3(0.020f, 0.058f, -0.012f), 0.019f, 0.011f), MaterialId.Leather, 0.006f);
            return [shell, stalk];
        });
    }

    /// <summary>Red felt with a white border, fallen to one side.</summary>
    private static HatDesign Festive()
    {
        var dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Cap] = Dye.Of(0.62f, 0.07f, 0.06f), [MaterialId.Stripe] = Dye.Of(0.86f, 0.85f, 0.80f) };
        return new HatDesign("EventFestive", new EquipmentPainter(dyes, Hats.Temple), rim: null, () =>
        {
            var hat = new Sculpture { Displacement = p => (Noise.Fbm(p * 30) - 0.5f) * 0.008f };
            hat.Add(new Ellipsoid(Hats.Skull, Hats.Room + new Vector3(0.010f, 0.012f, 0.012f)), MaterialId.Cap);
            hat.Carve(new HalfSpace(HeadShapes.At(0, 0.038f, 0), -Vector3.UnitY), MaterialId.Cap, 0.003f);
            Vector3 crown = HeadShapes.At(0.010f, 0.115f, -0.030f),
                bend = HeadShapes.At(0.075f, 0.165f, -0.060f),
                tip = HeadShapes.At(0.150f, 0.085f, -0.075f);
            hat.Add(new RoundCone(crown, bend, 0.070f, 0.040f), MaterialId.Cap, 0.030f);
            hat.Add(new RoundCone(bend, tip, 0.036f, 0.016f), MaterialId.Cap, 0.012f);
            // The border comes after the cut at 0.038, because its balls reach down to 0.025 and
            // would be sliced flat. They are 0.054 wide and at most about 0.050 apart, so they
            // join into a ring.
            for (int i = 0; i < 14; i++)
            {
                float angle = MathF.Tau * i / 14;
                hat.Add(
                    new Ellipsoid(HeadShapes.At(MathF.Sin(angle) * 0.094f, 0.046f, -0.016f + MathF.Cos(angle) * 0.112f), new(0.027f, 0.021f, 0.027f)),
                    MaterialId.Stripe,
                    0.008f
                );
            }

            hat.Add(new Ellipsoid(tip, new(0.027f)), MaterialId.Stripe, 0.004f);
            // Hollowed last, so that the crown and the border cannot reach into the head either.
            hat.Carve(new Ellipsoid(Hats.Skull, Hats.Hollow), MaterialId.Cap, 0.002f);
            return [hat];
        });
    }
}
