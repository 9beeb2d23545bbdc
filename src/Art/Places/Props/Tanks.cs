/*
 * Shapes and paints two props, a drum and a bottle, in metres. Each Prop is given a Shape method,
 * which builds its sculpture, and a Paint method, which colours one surface point at a time by its
 * position and by the material that the shape gave it. The painters therefore rely on the heights
 * and materials chosen in the shapes, and both have to be changed together.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>What bursts when it is shot: a drum of fuel, red so that everybody sees it, and a blue bottle of nitrogen with frost at its foot.</summary>
public static class Tanks
{
    /// <summary>
    /// ShapeFuel follows the fuel pair, but the drum's Bounds and the heights of its painted band
    /// are plain numbers that have to be adapted by hand.
    /// </summary>
    public const float FuelHeight = 0.92f,
        FuelRadius = 0.30f,
        NitrogenHeight = 1.28f,
        NitrogenRadius = 0.24f;

    private const float Cell = 0.014f;

    public static readonly Prop Fuel =
            new("fuel-drum", new Bounds(new(-0.33f, -0.02f, -0.33f), new(0.33f, 0.96f, 0.33f)), Cell, ShapeFuel, PaintFuel, detail: 1.2f),
        Nitrogen = new("nitrogen-bottle", new Bounds(new(-0.26f, -0.02f, -0.26f), new(0.26f, 1.30f, 0.26f)), Cell, ShapeNitrogen, PaintNitrogen, detail: 1.2f);

    private static Sculpture ShapeFuel()
    {
        var drum = new Sculpture { Displacement = p => (Noise.At(p * 9f) - 0.5f) * 0.012f };
        drum.Add(new RoundCylinder(new(0, 0.01f, 0), new(0, FuelHeight - 0.01f, 0), FuelRadius - 0.018f, 0.012f), MaterialId.CarPaint, 0.004f);
        // Rings at full radius on a shell 18 mm narrower, so they stand out as ribs.
        foreach (float height in (float[])[0.02f, 0.31f, 0.61f, FuelHeight - 0.02f])
        {
            drum.Add(new RoundCylinder(new(0, height - 0.012f, 0), new(0, height + 0.012f, 0), FuelRadius, 0.010f), MaterialId.CarPaint, 0.012f);
        }

        // Sinks the lid and leaves a rim around it. The two caps are added afterwards because they
        // stand in this hollow and would be cut away with it.
        drum.Carve(new RoundCylinder(new(0, FuelHeight - 0.016f, 0), new(0, FuelHeight + 0.05f, 0), FuelRadius - 0.035f, 0.004f), MaterialId.Steel, 0.006f);
        drum.Add(new RoundCylinder(new(0.15f, FuelHeight - 0.03f, 0.06f), new(0.15f, FuelHeight + 0.006f, 0.06f), 0.032f, 0.004f), MaterialId.Steel, 0.003f);
        drum.Add(new RoundCylinder(new(-0.17f, FuelHeight - 0.03f, -0.05f), new(-0.17f, FuelHeight, -0.05f), 0.018f, 0.003f), MaterialId.Steel, 0.003f);
        return drum;
    }

    private static Sculpture ShapeNitrogen()
    {
        var bottle = new Sculpture();
        // Equal radii make a capsule, from 0.01 to 1.11 m. Its round bottom stands in the rubber
        // foot added next.
        bottle.Add(new RoundCone(new(0, 0.20f, 0), new(0, 0.92f, 0), 0.19f, 0.19f), MaterialId.CarPaint, 0.01f);
        bottle.Add(new RoundCylinder(new(0, 0.0f, 0), new(0, 0.10f, 0), 0.175f, 0.01f), MaterialId.Rubber, 0.01f);
        bottle.Add(new RoundCylinder(new(0, 1.05f, 0), new(0, 1.20f, 0), 0.034f, 0.006f), MaterialId.Chrome, 0.012f);
        bottle.Add(new RoundCylinder(new(0, 1.17f, 0), new(0, 1.20f, 0), 0.075f, 0.008f), MaterialId.Steel, 0.004f);
        for (int i = 0; i < 4; i++)
        {
            // Four struts at 45, 135, 225 and 315 degrees. They start at 1.02 m, inside the
            // shoulder, and end in the ring above.
            Vector3 side = Vector3.Transform(Vector3.UnitX * 0.13f, Quaternion.CreateFromAxisAngle(Vector3.UnitY, (i + 0.5f) * MathF.PI / 2f));
            bottle.Add(new RoundCone(side + Vector3.UnitY * 1.02f, side + Vector3.UnitY * 1.24f, 0.012f, 0.012f), MaterialId.Steel, 0.006f);
        }

        bottle.Add(new RoundCylinder(new(0, 1.235f, 0), new(0, 1.26f, 0), 0.145f, 0.010f), MaterialId.Steel, 0.008f);
        // Opens the disc into a ring from 0.112 to 0.145 m; the struts, 0.118 to 0.142 m from the
        // axis, are spared.
        bottle.Carve(new RoundCylinder(new(0, 1.20f, 0), new(0, 1.30f, 0), 0.112f, 0.006f), MaterialId.Steel, 0.006f);
        return bottle;
    }

    private static Paint PaintFuel(SurfacePoint point)
    {
        float dirt = 1.15f - Noise.Fbm(point.Position * 7f) * 0.45f,
            rust = Noise.Fbm(point.Position * 12f + new Vector3(4f));
        // Bare metal gets no band and no rust, so it leaves early.
        if (point.MaterialId == MaterialId.Steel)
        {
            return new Paint(new Vector3(0.30f, 0.28f, 0.26f) * dirt, Gloss: 0.4f, Wear: point.Convexity * 0.3f);
        }

        bool band = point.Position.Y is > 0.35f and < 0.57f;
        // The angle as a length around the shell, so that stripes are measured in metres. Adding
        // the height below makes them slant.
        float arc = MathF.Atan2(point.Position.Z, point.Position.X) * FuelRadius;
        // The remainder keeps its sign, so negative lengths need a range of their own to carry the
        // stripes on across zero: 0.08 is dark, and so is -0.05, which matches 0.07, but -0.10
        // matches 0.02 and is not.
        bool dark = band && (arc + point.Position.Y) % 0.12f is > 0.06f or < 0f and > -0.06f;
        Vector3 color =
            !band ? new Vector3(0.62f, 0.09f, 0.05f)
            : dark ? new Vector3(0.07f, 0.07f, 0.07f)
            : new Vector3(0.80f, 0.58f, 0.10f);
        // Rust begins where its noise passes 0.62 and is held at 0.85, so some paint shows
        // through.
        color = Vector3.Lerp(color, new Vector3(0.24f, 0.12f, 0.07f), Math.Clamp((rust - 0.62f) * 6f, 0f, 0.85f));
        return new Paint(color * dirt, Gloss: 0.35f, Wear: point.Convexity * 0.45f);
    }

    private static Paint PaintNitrogen(SurfacePoint point)
    {
        // Frost thins out with height: where the noise is 0.5 it is 0.52 at the ground, 0.05 at
        // 0.36 m and gone by 0.4 m.
        float frost = Math.Clamp(Noise.Fbm(point.Position * 11f) * 1.6f - 0.75f + (0.36f - point.Position.Y) * 1.3f, 0f, 1f);
        Vector3 color = point.MaterialId switch
        {
            MaterialId.CarPaint => point.Position.Y switch
            {
                > 0.93f => new Vector3(0.07f, 0.07f, 0.08f),
                > 0.62f and < 0.74f => new Vector3(0.80f, 0.58f, 0.10f),
                _ => new Vector3(0.07f, 0.25f, 0.42f),
            },
            MaterialId.Rubber => new Vector3(0.10f, 0.11f, 0.12f),
            _ => new Vector3(0.44f, 0.46f, 0.48f),
        };
        // Frost also dulls the surface, from a gloss of 0.5 down to 0.2.
        return new Paint(Vector3.Lerp(color, new Vector3(0.82f, 0.90f, 0.95f), frost * 0.8f), Gloss: 0.5f - frost * 0.3f, Wear: point.Convexity * 0.2f);
    }
}
