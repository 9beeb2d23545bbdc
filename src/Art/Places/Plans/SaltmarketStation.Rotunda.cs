/*
 * Builds a round, glazed drum over a hole in the passage ceiling, with gantries across it, a
 * hanging fish, a compass in the floor, and lights. AddRotunda is the way in: AddCeiling lays the
 * flat ceiling and its solids, the walls go up side by side from the corners that Rim gives, and
 * AddSturgeon and AddCompass come after. Two frames are in use: hall has its origin on the floor
 * at the middle of the drum, while the gantries and the ceiling are measured in site.
 */
using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>
/// Where the underpass crosses the way from the market, its roof opens into a drum of windows with a glass dome, and under
/// the dome hangs the Saltmarket Sturgeon.
/// </summary>
public sealed partial class SaltmarketStation
{
    /// <summary>
    /// The hole, the walls and the solids follow the radius. The bands of the wall are fixed
    /// heights in AddRotunda, so a new DrumTop needs those looked at too.
    /// </summary>
    private const float RotundaRadius = 5.2f,
        DrumTop = 7.4f;

    /// <summary>
    /// Keep this a multiple of 8. Corners then fall on the diagonals (corner 3 is at 45 degrees),
    /// which AddCeiling needs to reach the corners of its square. An even count also keeps window
    /// and wall alternating all the way round.
    /// </summary>
    private const int DrumSides = 24;

    private static readonly Vector3 rotunda = new(0f, 0f, 42.2f),
        brass = new(0.86f, 0.62f, 0.26f),
        night = new(0.30f, 0.50f, 0.80f);

    /// <summary>What crawls under the roof crosses the drum on two gantries. They lie where its paths do.</summary>
    private static readonly (float From, float To)[] gantries = [(37.2f, 39f), (43f, 44.8f)];

    private void AddRotunda(Site site)
    {
        PlaceKit kit = site.Kit;
        Site hall = site.Within(rotunda.X, 0f, rotunda.Z);
        AddCeiling(site);
        for (int side = 0; side < DrumSides; side++)
        {
            Vector3 from = Rim(side, CeilingHeight),
                across = Rim(side + 1, CeilingHeight) - from;
            // Low and high are heights above the floor, since Raised replaces the corner's own.
            // The band starts at the next corner and runs back, so that along cross up points out
            // of the drum, away from who looks, just as it points upwards on the ceiling.
            void Ring(Surface surface, float low, float high, Vector3 tint) =>
                hall.Face(surface, Raised(from + across, low), -across, Vector3.UnitY * (high - low), tint);

            // Each band starts where the one below it ends, up to DrumTop, so the wall has no
            // slit. This first one needs a CeilingHeight below 4.5.
            Ring(Surface.Tiles, CeilingHeight, 4.5f, seaGreen);
            Ring(Surface.Tiles, 4.5f, 4.8f, cream);
            if (side % 2 == 0)
            {
                // The brightness varies from pane to pane: sides 0, 2 and 4 get 0.9, 1.14 and
                // 1.02, and then it repeats.
                Ring(Surface.LitGlass, 4.8f, 6.9f, night * (0.9f + side % 3 * 0.12f));
                // The middle of a side is about 5.16 from the centre; taking off one per cent sets
                // the upright some 5 cm in front of the glass. The height shrinks too, but Raised
                // replaces it.
                Vector3 middle = (from + across / 2f) * 0.99f;
                hall.Bar(Surface.Painted, Raised(middle, 4.8f), Raised(middle, 6.9f), 0.06f, iron);
                hall.Bar(Surface.Painted, Raised(from, 6f), Raised(from + across, 6f), 0.06f, iron);
            }
            else
            {
                Ring(Surface.Tiles, 4.8f, 6.9f, cream);
            }

            Ring(Surface.Tiles, 6.9f, DrumTop, oxblood);
            hall.Bar(Surface.Painted, Raised(from, CeilingHeight), Raised(from + across, CeilingHeight), 0.22f, brass, 0.34f);
            hall.Bar(Surface.Painted, Raised(from, 4.82f), Raised(from + across, 4.82f), 0.12f, brass);

            // A ring of bulbs, of which some have burnt out.
            bool isLit = side % 7 != 3;
            // Pulled in by 3 per cent, about 16 cm, with the height left alone. The dark bulbs are
            // 3, 10 and 17, which leave 3 when divided by 7.
            Vector3 bulb = Rim(side, CeilingHeight - 0.02f) * new Vector3(0.97f, 1f, 0.97f);
            hall.Box(
                isLit ? Surface.Glow : Surface.Painted,
                (bulb.X - 0.08f, bulb.X + 0.08f),
                (bulb.Y - 0.2f, bulb.Y - 0.04f),
                (bulb.Z - 0.08f, bulb.Z + 0.08f),
                isLit ? new(1f, 0.78f, 0.44f) : new(0.2f)
            );
        }

        hall.Dome(Surface.LitGlass, new(0f, DrumTop, 0f), RotundaRadius, 2.2f, 12, night * 0.8f, iron);
        // The solids make a square box around the round drum: this lid, and four walls that start
        // at the top of the ceiling slab and reach up to it.
        hall.Collider((-RotundaRadius, RotundaRadius), (9.4f, 9.8f), (-RotundaRadius, RotundaRadius));
        foreach (float end in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // For end -1 the range runs from -5.2 to -5.6, the larger value first, so Collider has
            // to accept either order.
            hall.Collider((-RotundaRadius, RotundaRadius), (CeilingHeight + 0.3f, 9.4f), (end * RotundaRadius, end * (RotundaRadius + 0.4f)));
            hall.Collider((end * RotundaRadius, end * (RotundaRadius + 0.4f)), (CeilingHeight + 0.3f, 9.4f), (-RotundaRadius, RotundaRadius));
        }

        foreach ((float from, float to) in gantries)
        {
            foreach (float z in (ReadOnlySpan<float>)[from, to])
            {
                site.Lattice(
                    new(-RotundaRadius, CeilingHeight + 0.05f, z),
                    new(RotundaRadius, CeilingHeight + 0.05f, z),
                    Vector3.UnitY * 0.5f,
                    iron * 1.4f,
                    0.09f
                );
            }

            // Thirteen rungs, from -4.8 to 4.8. The bound lies 0.4 past the last one, so rounding
            // in the running sum cannot add or drop a rung.
            for (float x = -4.8f; x < RotundaRadius; x += 0.8f)
            {
                site.Bar(Surface.Painted, new(x, CeilingHeight + 0.03f, from), new(x, CeilingHeight + 0.03f, to), 0.06f, iron * 1.4f);
            }
        }

        AddSturgeon(hall.Within(0f, 4f, -1.2f));
        AddCompass(hall);

        // Moonlight from above, and the warmth of the bulbs around it.
        kit.AddLight(hall.At(-1.2f, 5.6f, 0f), new Vector3(3.4f, 5f, 7.6f), halo: 0f);
        kit.AddBounceLight(hall.At(0f, 6f, 0f), new Vector3(4f, 6f, 10f));
        foreach ((float x, float z) in (ReadOnlySpan<(float, float)>)[(-4.6f, -3f), (-4.6f, 3f), (4.4f, -3.4f), (4.4f, 3f)])
        {
            kit.AddBounceLight(hall.At(x, 3f, z), new Vector3(5f, 3.2f, 1.5f));
        }

        // Who comes from the trains stands out against a lit hall.
        foreach ((float x, float z) in (ReadOnlySpan<(float, float)>)[(11f, 39f), (17f, 45f), (25f, 41f), (43f, 39f), (43f, 45f)])
        {
            // Measured in site, not hall: the row runs along the passage and on into the shed,
            // which begins at x 22.
            kit.AddBounceLight(site.At(x, 2.9f, z), new Vector3(6f, 4.4f, 2.5f));
        }

        foreach ((float x, float z) in (ReadOnlySpan<(float, float)>)[(-1.6f, 0.8f), (1.8f, -0.6f), (0.4f, 2.4f)])
        {
            // The shafts start above DrumTop, inside the dome, and spread as they fall while
            // drifting towards -x: the one from (-1.6, 0.8) lands at (-3.2, 1.04).
            kit.Beams.Add(new Beam(hall.At(x, 8.6f, z), hall.At(x * 1.5f - 0.8f, 0f, z * 1.3f), 1.1f, 2.3f, new Vector3(0.17f, 0.26f, 0.40f)));
        }
    }

    /// <summary>A corner of the drum, from the middle of the hall.</summary>
    private static Vector3 Rim(int corner, float height)
    {
        (float sin, float cos) = MathF.SinCos(corner * MathF.Tau / DrumSides);
        // Corner 0 lies on +x and the count goes towards +z, so corner 6 is at z 5.2. Corner 24
        // comes round to corner 0 again, which lets the loops ask for side + 1 without wrapping.
        return new Vector3(cos * RotundaRadius, height, sin * RotundaRadius);
    }

    private static Vector3 Raised(Vector3 point, float height) => point with { Y = height };

    /// <summary>White tiles up to the drum, and the solids that are walked on from below.</summary>
    private void AddCeiling(Site site)
    {
        float south = rotunda.Z - RotundaRadius,
            north = rotunda.Z + RotundaRadius;
        void Part(float west, float east, float from, float to)
        {
            site.Face(Surface.Tiles, new(west, CeilingHeight, to), Vector3.UnitX * (east - west), Vector3.UnitZ * (from - to), cream * 0.95f);
        }

        // Four strips leave a square hole, 10.4 on a side. The loop below fills what remains
        // between that square and the round drum.
        Part(PassWest, -RotundaRadius, PassSouth, PassNorth);
        Part(RotundaRadius, ShedWest, PassSouth, PassNorth);
        Part(-RotundaRadius, RotundaRadius, PassSouth, south);
        Part(-RotundaRadius, RotundaRadius, north, PassNorth);
        Vector3 middle = rotunda with { Y = CeilingHeight };
        for (int side = 0; side < DrumSides; side++)
        {
            // Between the round rim and the square around it.
            Vector3 one = Rim(side, 0f),
                other = Rim(side + 1, 0f);
            // Pushes a rim point straight outwards until its larger coordinate is the radius:
            // corner 1, (5.02, 1.35), becomes (5.2, 1.39), and corner 3 lands on the corner of the
            // square. The rim points have height 0 because this scales y as well.
            Vector3 Squared(Vector3 rim) => rim * (RotundaRadius / MathF.Max(MathF.Abs(rim.X), MathF.Abs(rim.Z)));
            Vector3[] corners = [one, Squared(one), Squared(other), other];
            foreach ((int a, int b, int c) in (ReadOnlySpan<(int, int, int)>)[(0, 1, 2), (0, 2, 3)])
            {
                // Laid twice with two corners swapped, so that the piece shows from either side.
                // Where rim and square touch, as at corner 0, the first triangle has no area.
                site.Kit[Surface.Tiles].AddTriangle(site.At(middle + corners[a]), site.At(middle + corners[b]), site.At(middle + corners[c]), cream * 0.95f);
                site.Kit[Surface.Tiles].AddTriangle(site.At(middle + corners[b]), site.At(middle + corners[a]), site.At(middle + corners[c]), cream * 0.95f);
            }
        }

        (float, float) thick = (CeilingHeight, CeilingHeight + 0.3f);
        site.Collider((PassWest, -RotundaRadius), thick, (PassSouth, 63f), SolidKind.Ceiling);
        site.Collider((RotundaRadius, ShedWest), thick, (PassSouth, 63f), SolidKind.Ceiling);
        // Solid as far as the first gantry's far edge, then again at the second gantry and beyond
        // the drum. That leaves z 39 to 43 and 44.8 to 47.4 open, and the openings move with the
        // gantries.
        site.Collider((-RotundaRadius, RotundaRadius), thick, (PassSouth, gantries[0].To), SolidKind.Ceiling);
        site.Collider((-RotundaRadius, RotundaRadius), thick, gantries[1], SolidKind.Ceiling);
        site.Collider((-RotundaRadius, RotundaRadius), thick, (north, 63f), SolidKind.Ceiling);
    }

    /// <summary>Four metres of beaten copper, the market's sign since there was a market.</summary>
    private static void AddSturgeon(Site fish)
    {
        const int Rings = 14,
            Sides = 10;
        const float Half = 2.1f;
        Vector3 copper = new(0.86f, 0.50f, 0.26f),
            verdigris = new(0.36f, 0.62f, 0.52f);
        Vector3 Point(int ring, int side)
        {
            // Runs from -1 at the tail to 1 at the snout. The body is thickest, 0.55, at 0.2; it
            // tapers to 0.03 at the tail but stays about 0.39 at the snout. Max keeps a rounding
            // error below zero from turning the fractional power into NaN.
            float along = ring * 2f / Rings - 1f,
                thick = 0.52f * MathF.Pow(MathF.Max(0f, 1f - MathF.Pow(MathF.Abs(along - 0.2f) / 1.2f, 2.4f)), 0.8f) + 0.03f;
            (float sin, float cos) = MathF.SinCos(side * MathF.Tau / Sides);
            return new Vector3(cos * thick * 0.62f, sin * thick + Bend(along), along * Half);
        }

        float Bend(float along) => 0.26f * MathF.Sin(along * 2.6f + 0.6f);
        // Odd rings take the tint of the next even one, so the colour changes in bands of two.
        // Ring 0 is the greenest, at 0.25, and from ring 5 on it is pure copper.
        fish.Skin(Surface.Painted, Rings, Sides, Point, ring => Vector3.Lerp(verdigris, copper, Math.Clamp((ring + ring % 2) / 6f, 0.25f, 1f)));

        // Plates along the back, fins, the tail's upper lobe, and a chain at each end.
        for (int ring = 3; ring < Rings - 1; ring++)
        {
            // Side 2 of 10 is the nearest corner short of the top, so x is set to 0 to bring the
            // plate onto the spine. Lowering it by 0.06 sinks its root into the back.
            Vector3 back = Point(ring, Sides / 4) with { X = 0f };
            fish.Sheet(Surface.Painted, back + new Vector3(0f, -0.06f, -0.12f), Vector3.UnitZ * 0.24f, new(0f, 0.2f, -0.06f), brass);
        }

        // Bend(-1) is about -0.24, so the tail fins sit on the curved centre line. They start 0.15
        // further forward, inside the body.
        Vector3 tail = new(0f, Bend(-1f), -Half);
        fish.Sheet(Surface.Painted, tail + Vector3.UnitZ * 0.15f, new(0f, 0.7f, -0.75f), new(0f, 0.16f, 0.3f), verdigris);
        fish.Sheet(Surface.Painted, tail + Vector3.UnitZ * 0.15f, new(0f, -0.4f, -0.45f), new(0f, 0.2f, 0.16f), verdigris);
        fish.Sheet(Surface.Painted, new(0f, 0.5f, -0.9f), new(0f, 0.1f, 0.6f), new(0f, 0.42f, -0.22f), verdigris);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            fish.Sheet(Surface.Painted, new(side * 0.24f, 0f, 0.9f), new(0f, 0f, -0.5f), new(side * 0.4f, -0.42f, -0.3f), verdigris);
            fish.Box(Surface.Glow, (side * 0.2f, side * 0.25f), (0.33f, 0.43f), (1.5f, 1.6f), new(1f, 0.8f, 0.4f));
        }

        // The chains end 4 above the fish's origin, which itself hangs at 4: at 8 they are past
        // DrumTop and up in the dome.
        fish.Bar(Surface.Painted, new(0f, 0.5f, 1.1f), new(0f, 4f, 0.4f), 0.05f, iron);
        fish.Bar(Surface.Painted, new(0f, 0.3f, -0.9f), new(0f, 4f, -0.4f), 0.05f, iron);
    }

    /// <summary>Laid into the floor under the dome.</summary>
    private static void AddCompass(Site hall)
    {
        // Twice as many parts as the drum has sides, at half the angle: 48 steps of 7.5 degrees
        // close the circle.
        for (int side = 0; side < DrumSides * 2; side++)
        {
            Vector3 Ring(int part, float radius) =>
                new(MathF.Cos(part * MathF.PI / DrumSides) * radius, 0.004f, MathF.Sin(part * MathF.PI / DrumSides) * radius);
            hall.Bar(Surface.WardFloor, Ring(side, 4.4f), Ring(side + 1, 4.4f), 0.3f, oxblood * 1.3f, 0.012f);
            hall.Bar(Surface.WardFloor, Ring(side, 4f), Ring(side + 1, 4f), 0.14f, brass, 0.012f);
        }
    }
}
