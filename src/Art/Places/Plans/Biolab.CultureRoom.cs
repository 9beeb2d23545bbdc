/*
 * Builds the tall eight-sided hall that joins the rooms around it. AddCultureRoom raises the walls
 * and goes round them by number, giving each a gallery and, where no wide opening is, tanks and a
 * console. Then come the doors, the great vat with its hoses, the props, and platforms over two of
 * the posts. The helpers work in the coordinates of the Site they are given, so they fit a wall or
 * post at any angle. Tanks and vat share the tint liquid.
 */
using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

public sealed partial class Biolab
{
    /// <summary>What the tanks are filled with, lit from below.</summary>
    private static readonly Vector3 liquid = new(0.44f, 0.90f, 0.27f);

    private void AddCultureRoom(PlaceKit kit, Pit[] hatches)
    {
        // Half the length of a straight side. The slanting ones span 9.4 m both ways, which makes
        // 13.3 m against 13.2, so one layout fits all eight.
        const float Side = 6.6f;
        var room = new Site(kit, new(0f, 0f, 38f), 0f);
        Vector3 panel = new(0.56f, 0.62f, 0.66f),
            violet = new(2.6f, 0.9f, 6.5f);
        // Both wide openings end at Low though the walls rise to High, because the rooms behind
        // them are lower.
        Doorway fromDispensary = new(0f, 22f, 0f) { Width = 8f, Height = Low },
            toColdStore = new(16f, 38f, 270f) { Width = 6f, Height = Low };
        // The first corner is repeated at the end to close the ring. The order of the corners
        // fixes the side numbers that the loop below relies on.
        var walls = new Enclosure(Surface.Plate, panel, High) { Doorways = [isolation, furnace, animals, showers, fromDispensary, toColdStore] };
        (Site Wall, float Half)[] sides = walls.Build(
            kit,
            new(-Side, 22f),
            new(-16f, 38f - Side),
            new(-16f, 38f + Side),
            new(-Side, 54f),
            new(Side, 54f),
            new(16f, 38f + Side),
            new(16f, 38f - Side),
            new(Side, 22f),
            new(-Side, 22f)
        );
        // The floor is a full square, so its four corners lie outside the slanting walls.
        kit[Surface.WardFloor].AddFloor(new Vector2(-16f, 22f), new Vector2(16f, 54f), 0f, new Vector3(0.50f, 0.55f, 0.55f), hatches);
        kit.Concrete.AddFace(new Vector3(-16f, High, 54f), Vector3.UnitX * 32f, Vector3.UnitZ * -32f, new Vector3(0.5f));

        foreach ((int index, (Site wall, float half)) in sides.Index())
        {
            AddGallery(wall, half);
            wall.WallLamp(new(0f, 8.2f, 0f), violet);
            // Side 5 holds the way to the cold store and side 7 the one from the dispensary. Tanks
            // or a console there would stand in the opening.
            bool hasWideOpening = index is 5 or 7;
            if (!hasWideOpening)
            {
                Site tank = wall.Within(-4.6f, 0f, 1.1f);
                // The tank is left out when the stack behind any post is within 2.2 m of it.
                if (Posts.All(post => Vector3.Distance(tank.Origin, post.Behind(post.Entries.Stack, 2.8f)) > 2.2f))
                {
                    AddTank(tank); // Elsewhere an autoclave has its place.
                }

                // This tank stands at the middle of its wall, so these must be sides without a
                // doorway.
                if (index is 3 or 6)
                {
                    AddTank(wall.Within(0f, 0f, 1.1f));
                }

                wall.Add(LabProps.Console, 4.4f, 0f, 0.45f);
            }
        }

        isolation.Build(kit, Surface.Tiles, panel, new Vector3(4.4f, 0.7f, 0.5f)).Neon("ISOLATION", new(0f, 3.2f, 0.05f), 0.6f, new SKColor(255, 50, 44));
        furnace
            .Build(kit, Surface.Brick, new Vector3(0.8f, 0.6f, 0.5f), new Vector3(8f, 2.8f, 0.6f))
            .Sign("FURNACE", new(0f, 3.75f, 0.05f), 0.5f, new SKColor(110, 30, 26));
        animals.Build(kit, Surface.Tiles, panel, amber).Sign("ANIMAL HOUSE", new(0f, 3.2f, 0.05f), 0.5f, new SKColor(30, 58, 60));
        showers.Build(kit, Surface.Tiles, new Vector3(0.85f), violet).Neon("DECONTAMINATION", new(0f, 3.75f, 0.05f), 0.5f, new SKColor(190, 110, 255));
        AddVat(room.Within(0f, 0f, 6f, 190f));
        room.Add(LabProps.Bench, -9.6f, 0f, -2.6f, 80f);
        room.Add(LabProps.Bench, 5.4f, 0f, -6.6f, 150f);
        room.Add(WardProps.SleptBed, -2.6f, 0f, 1.6f, 20f);
        room.Add(LabProps.Dewar, 12.6f, 0f, -4.4f);
        room.Add(LabProps.Dewar, 13.6f, 0f, -3.7f, 100f);
        // The second and third post; the slice needs at least three.
        foreach (Post post in Posts[1..3])
        {
            AddPlatform(new Site(kit, post.Position, post.Yaw));

            // The autoclave's flue is as high as the other rooms; here it must go on to the roof.
            var flue = new Site(kit, post.Behind(post.Entries.Stack, 3.3f));
            flue.Pipe(Surface.Painted, new(0f, Low - 0.2f, 0f), new(0f, High, 0f), 0.12f, new Vector3(0.76f, 0.42f, 0.26f));
        }

        Litter.Scatter(kit, new Vector2(-10f, 26f), new Vector2(10f, 50f), 70);
        foreach ((float x, float z) in (ReadOnlySpan<(float, float)>)[(-4f, 38f), (-6f, 42f), (2f, 36f), (4f, 33f), (-2f, 30f), (8f, 46f)])
        {
            kit.AddBloodStain(x, z, 1.6f);
        }

        kit.Mists.Add((new Vector3(0f, 0.5f, 42f), 9f));
        kit.Motes.Add(
            new Motes(new Vector3(0f, 0.5f, 38f), new Vector3(22f, 22f, 2f), new Vector3(0.05f, 0.4f, 0f), new Color(0.5f, 1f, 0.3f, 0.7f), 0.06f, 140)
            {
                Glows = true,
                Seconds = 12f,
            }
        );
    }

    /// <summary>The upper floor's walkway along one wall, with the windows of the offices behind it.</summary>
    private static void AddGallery(Site wall, float half)
    {
        const float Deck = 4.5f;
        wall.Box(Surface.Plate, (-half, half), (Deck - 0.25f, Deck), (0f, 1.8f), steel);
        // Neighbouring decks meet at 135 degrees, so at a depth of 1.8 m each edge loses 1.8 × tan
        // 22.5° = 0.75 m at both ends. The railing, 5 cm further in, loses 0.72. Other depths need
        // other insets.
        wall.Stripes(-half + 0.75f, half - 0.75f, Deck - 0.25f, Deck, 1.81f);
        Railing.Build(wall.Kit, wall.At(-half + 0.72f, Deck, 1.75f), wall.At(half - 0.72f, Deck, 1.75f), new Vector3(0.72f, 0.62f, 0.24f), isSolid: false);
        // One pillar, at the left end only: the next wall's pillar covers the right end.
        wall.Box(Surface.Concrete, (-half - 0.3f, -half + 0.45f), (0f, High), (0f, 0.5f), new Vector3(0.6f));
        AddPipes(wall, half, 8.7f);
        for (int i = -2; i <= 2; i++)
        {
            // The wall's direction shifts the pattern, so that the sides differ. At yaw 90 the sum
            // is 11 + i, which lights windows -2 and 1. The 9 keeps the sum from going negative
            // without changing the remainder.
            bool isLit = ((int)wall.Yaw / 45 + i + 9) % 3 == 0;
            wall.Box(Surface.Painted, (i * 2.2f - 0.98f, i * 2.2f + 0.98f), (5.6f, 7.3f), (0f, 0.06f), steel * 0.5f);
            wall.Panel(
                isLit ? Surface.LitGlass : Surface.Glass,
                i * 2.2f - 0.88f,
                i * 2.2f + 0.88f,
                5.7f,
                7.2f,
                0.07f,
                isLit ? new Vector3(0.52f, 0.36f, 0.72f) : new Vector3(0.2f, 0.25f, 0.28f)
            );
        }
    }

    private static void AddTank(Site at)
    {
        at.Pipe(Surface.Plate, Vector3.Zero, new(0f, 0.55f, 0f), 0.8f, steel);
        at.Disc(Surface.Liquid, new(0f, 0.55f, 0f), 0.8f, liquid);
        // Turned inside out, the liquid shows its far side and leaves the specimen in view. It
        // fades to half towards the top, where the upper disc has the same half tint, so no edge
        // shows.
        at.Pipe(Surface.Liquid, new(0f, 0.55f, 0f), new(0f, 2.9f, 0f), 0.7f, liquid, isInsideOut: true, endTint: liquid * 0.5f);
        at.Pipe(Surface.Plate, new(0f, 2.9f, 0f), new(0f, 3.35f, 0f), 0.8f, steel);
        at.Disc(Surface.Liquid, new(0f, 2.9f, 0f), 0.8f, liquid * 0.5f);
        at.Pipe(Surface.Painted, new(0f, 3.35f, 0f), new(0f, 4.3f, 0f), 0.16f, steel);
        // The turn comes from the tank's place, so the men face different ways without any random
        // numbers.
        at.Add(Specimens.Man, 0f, 0.75f, 0f, at.Origin.X * 3f);
        at.Collider((-0.7f, 0.7f), (0f, 3.3f), (-0.7f, 0.7f), SolidKind.Iron);
        at.Kit.AddBounceLight(at.At(0f, 1.7f, 1.1f), new Vector3(0.7f, 2.8f, 0.5f));
    }

    /// <summary>What they grew from the first patient.</summary>
    private static void AddVat(Site at)
    {
        const float Radius = 2.1f,
            Foot = 1f,
            Top = 6.9f;
        at.Pipe(Surface.Concrete, Vector3.Zero, new(0f, 0.25f, 0f), Radius + 0.6f, new Vector3(0.80f, 0.66f, 0.2f));
        at.Disc(Surface.Painted, new(0f, 0.25f, 0f), Radius + 0.6f, steel);
        at.Pipe(Surface.Plate, Vector3.Zero, new(0f, Foot, 0f), Radius + 0.2f, steel);
        at.Disc(Surface.Liquid, new(0f, Foot, 0f), Radius + 0.2f, liquid);
        at.Pipe(Surface.Liquid, new(0f, Foot, 0f), new(0f, Top, 0f), Radius, liquid, isInsideOut: true, endTint: liquid * 0.5f);
        at.Disc(Surface.Liquid, new(0f, Top, 0f), Radius + 0.2f, liquid * 0.5f);
        at.Pipe(Surface.Plate, new(0f, Top, 0f), new(0f, Top + 1f, 0f), Radius + 0.2f, steel);
        at.Pipe(Surface.Plate, new(0f, Top + 1f, 0f), new(0f, High, 0f), 1.2f, steel);
        at.Add(Specimens.Giant, 0f, Foot + 0.3f, 0f);
        for (int i = 0; i < 6; i++)
        {
            // Six spokes, 60 degrees apart. Each carries a strut along the glass, a pipe up to the
            // roof and a lamp, which hangs at 2 m and 4.6 m by turns.
            Site spoke = at.Within(0f, 0f, 0f, 30f + i * 60f);
            spoke.Box(Surface.Painted, (-0.07f, 0.07f), (0f, Top), (Radius, Radius + 0.25f), steel * 0.7f);
            spoke.Pipe(Surface.Painted, new(0f, Top + 0.5f, Radius), new(0f, High, 8f), 0.26f, steel * 1.2f);
            at.Kit.AddLight(spoke.At(0f, 2f + i % 2 * 2.6f, Radius + 1.2f), new Vector3(1.3f, 5.4f, 0.9f), 0f);
        }

        const float Hose = 0.07f;

        // Hoses wind over the floor to the tanks along the walls.
        foreach (float bearing in (ReadOnlySpan<float>)[-52f, -24f, 24f, 75f, 130f, 250f])
        {
            Site run = at.Within(0f, 0.05f, 0f, bearing);
            // The vat is turned by 190 degrees and stands near the far end, so hoses within 60
            // degrees of its front have the longer way to the walls.
            float length = MathF.Abs(bearing) < 60f ? 19f : 11.5f;
            // The bearing shifts the wave, so that no two hoses wind alike. They swing half a
            // metre to either side and repeat about every 9 m.
            Vector3 Bend(float z) => new(MathF.Sin(z * 0.7f + bearing) * 0.5f, 0f, z);
            for (float z = Radius; z < length; z += 0.8f)
            {
                // Pieces are 0.82 m long but start every 0.8 m: the overlap closes the gaps at the
                // bends. A long hose takes 22 of them, a short one 12.
                run.Pipe(Surface.Painted, Bend(z), Bend(z + 0.82f), Hose, bearing > 0f ? new Vector3(0.2f) : new Vector3(0.76f, 0.6f, 0.2f));
                Vector3 from = run.At(Bend(z)),
                    to = run.At(Bend(z + 0.8f));
                // Each piece also gets a flat box along its own direction, so the solid follows
                // the curve.
                at.Kit.LyingThings.Add(
                    new Solid((from + to) / 2f, new(Hose * 2f, Hose, Vector3.Distance(from, to)), Angles.LookRotation(to - from), SolidKind.Wall)
                );
            }
        }

        // Two squares, one turned by 45 degrees, stand in for a cylinder. Together they reach at
        // least 2.16 m out, past the glass at 2.1; one alone would stop at 2 m in the middle of
        // its sides.
        at.Collider((-2f, 2f), (0f, High), (-2f, 2f), SolidKind.Iron);
        at.Within(0f, 0f, 0f, 45f).Collider((-2f, 2f), (0f, High), (-2f, 2f), SolidKind.Iron);
        at.Kit.Motes.Add(
            new Motes(at.At(0f, Foot, 0f), new Vector3(2.4f, 2.4f, 0.1f), new Vector3(0.01f, 1.1f, 0f), new Color(0.8f, 1f, 0.7f, 0.8f), 0.14f, 60)
            {
                Glows = true,
                Seconds = 5f,
            }
        );
    }

    /// <summary>A service platform that hangs from the roof over a post.</summary>
    private static void AddPlatform(Site post)
    {
        post.Block(Surface.Plate, (-1.8f, 1.8f), (Low, Low + 0.16f), (-1.4f, 2.9f), steel, SolidKind.Ceiling);
        // The corners go round the plate, 5 cm inside its edge. Each gets a bar up to the roof and
        // a railing to the next, and the remainder joins the last to the first. In another order
        // railings would cross the deck.
        Vector3[] corners = [new(-1.75f, Low, -1.35f), new(-1.75f, Low, 2.85f), new(1.75f, Low, 2.85f), new(1.75f, Low, -1.35f)];
        for (int i = 0; i < corners.Length; i++)
        {
            post.Bar(Surface.Painted, corners[i], corners[i] with { Y = High }, 0.07f, steel);
            Railing.Build(post.Kit, post.At(corners[i]), post.At(corners[(i + 1) % 4]), new Vector3(0.72f, 0.62f, 0.24f), isSolid: false);
        }

        AddStripLight(post.Within(0f, 0f, 2f), new Vector3(3.2f, 3.6f, 3.4f));
    }
}
