/*
 * Sculpts a fork and a striped cane and hands out their meshes by name. Fork and Cane each give
 * Make a reach, a set of dyes and a function that adds the shapes; Make wraps these in a mesh
 * whose function sculpts, builds the surface and paints it. The origin is where the hand grips, so
 * parts with negative y lie below the hand.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Equipment;

/// <summary>What a live event puts into dead hands. A tool is gripped at its origin and points up.</summary>
internal static class EventTools
{
    /// <summary>
    /// Edge of one grid cell. The fork's tips are 0.012 across, less than two cells, so a coarser
    /// grid could lose them; half the edge means about eight times the cells.
    /// </summary>
    private const float Cell = 0.007f;

    private static readonly Dictionary<string, Mesh> all = new() { ["EventFork"] = Fork(), ["EventCane"] = Cane() };

    public static Mesh? Find(string name) => all.GetValueOrDefault(name);

    /// <summary>For hay and eels.</summary>
    private static Mesh Fork() =>
        Make(
            "EventFork",
            new Vector3(0.16f, 0.95f, 0.06f),
            new()
            {
                [MaterialId.Leather] = Dye.Of(0.34f, 0.24f, 0.15f) with { Stripes = 0.006f },
                [MaterialId.Steel] = Dye.Of(0.30f, 0.29f, 0.28f) with { Gloss = 0.5f },
            },
            tool =>
            {
                Vector3 neck = new(0f, 0.56f, 0f);
                tool.Add(new RoundCone(new(0f, -0.42f, 0f), neck, 0.017f, 0.015f), MaterialId.Leather);
                tool.Add(new RoundCone(neck + new Vector3(-0.095f, 0.03f, 0f), neck + new Vector3(0.095f, 0.03f, 0f), 0.013f, 0.013f), MaterialId.Steel, 0.01f);
                foreach (float x in (ReadOnlySpan<float>)[-0.095f, 0f, 0.095f])
                {
                    tool.Add(
                        new RoundCone(neck + new Vector3(x, 0.03f, 0f), neck + new Vector3(x * 0.9f, 0.32f, 0.03f), 0.012f, 0.006f),
                        MaterialId.Steel,
                        0.006f
                    );
                }
            }
        );

    /// <summary>Striped like sugar, and as long as a walking stick.</summary>
    private static Mesh Cane() =>
        Make(
            "EventCane",
            new Vector3(0.24f, 0.85f, 0.06f),
            new()
            {
                [MaterialId.Cap] = Dye.Of(0.66f, 0.07f, 0.06f) with { Gloss = 0.5f },
                [MaterialId.Stripe] = Dye.Of(0.86f, 0.85f, 0.80f) with { Gloss = 0.5f },
            },
            tool =>
            {
                const int Pieces = 18;
                for (int piece = 0; piece < Pieces; piece++)
                {
                    tool.Add(new RoundCone(At(piece), At(piece + 1), 0.024f, 0.024f), piece % 2 == 0 ? MaterialId.Cap : MaterialId.Stripe, 0.002f);
                }

                // A straight stick, then half a turn.
                static Vector3 At(int knot)
                {
                    // Knots 0 to 11 climb from -0.30 to 0.602 in steps of 0.082. The other 7
                    // pieces turn through pi, so knot 18 is back at 0.602 with x at 0.18, twice
                    // Bend. Stripes there are about 0.040 long, half of those below.
                    const int Straight = 11;
                    const float Bend = 0.09f;
                    float angle = MathF.PI * Math.Max(0, knot - Straight) / (Pieces - Straight);
                    return new Vector3(Bend - Bend * MathF.Cos(angle), Math.Min(knot, Straight) * 0.082f - 0.30f + Bend * MathF.Sin(angle), 0f);
                }
            }
        );

    /// <summary>
    /// Reach counts both ways from the grip, so on each axis it must cover the farther end: the
    /// fork goes up to about 0.89 and gets 0.95, though its shaft ends near -0.44. A shape that
    /// grows past the box needs a larger reach.
    /// </summary>
    private static Mesh Make(string name, Vector3 reach, Dictionary<MaterialId, Dye> dyes, Action<Sculpture> shape) => new($"Tool-{name}", () =>
        {
            var tool = new Sculpture { Displacement = p => (Noise.Fbm(p * 40) - 0.5f) * 0.003f };
            shape(tool);
            return SurfaceNets.Build(tool, new Bounds(-reach, reach), Cell, new EquipmentPainter(dyes).PaintAt);
        });
}
