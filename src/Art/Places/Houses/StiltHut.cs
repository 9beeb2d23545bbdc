/*
 * Builds a hut on piles in the local space of a Site, with x across, y up from the ground and z
 * running back from the front wall. Seed fixes the proportions, paint and light directly through
 * remainders, while a Random made from it only varies sheets, pile feet and patches. Build sets
 * the body first, then roof, piles and flank for the left and the right side in turn, and last the
 * front and the porch. Windows on the front and the flanks share one method, because each flank
 * gets a Site turned so that its -z looks outwards.
 */
using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>A gabled hut of boards and sheet iron on piles. Its porch faces -z; the origin is on the ground under its front wall.</summary>
internal sealed record StiltHut(int Seed)
{
    private static readonly Vector3[] paints =
    [
        new(0.52f, 0.68f, 0.66f),
        new(0.80f, 0.52f, 0.40f),
        new(0.62f, 0.60f, 0.54f),
        new(0.80f, 0.74f, 0.48f),
        new(0.46f, 0.56f, 0.70f),
    ];
    private static readonly Vector3 pile = new(0.36f, 0.32f, 0.25f),
        trim = new(0.70f, 0.68f, 0.58f);

    /// <summary>
    /// The remainders give 2.2, 2.5 or 2.8. Seed 7 makes a hut with Half 2.5, Floor 2.4 and Rise
    /// 2.1, unlit. Each value can be set on its own, and the rest do not follow.
    /// </summary>
    public float Half { get; init; } = 2.2f + Seed % 3 * 0.3f;
    public float Floor { get; init; } = 1.5f + Seed % 4 * 0.3f;
    public float Walls { get; init; } = 2.4f;
    public float Depth { get; init; } = 5f;
    public float Rise { get; init; } = 1.5f + Seed % 2 * 0.6f;
    public bool IsLit { get; init; } = Seed % 2 == 0;

    private float Eaves => Floor + Walls;

    public void Build(Site site)
    {
        var random = new Random(Seed);
        // Seed must not be negative, or the index would be.
        Vector3 paint = paints[Seed % paints.Length];
        site.Block(Surface.Timber, (-Half, Half), (Floor, Eaves), (0f, Depth), paint);
        site.Box(Surface.Timber, (-Half - 0.2f, Half + 0.2f), (Floor - 0.16f, Floor), (-1.4f, Depth + 0.1f), new(0.62f));
        // Closes the space between the piles near the ground, far below the raised floor.
        site.Collider((-Half, Half), (0f, 0.6f), (-1.2f, Depth), SolidKind.Wood);
        site.Kit.Timber.AddTriangle(site.At(-Half, Eaves, 0f), site.At(Half, Eaves, 0f), site.At(0f, Eaves + Rise, 0f), paint * 0.85f);
        // The base runs the other way than on the front gable, so this one faces backwards.
        site.Kit.Timber.AddTriangle(site.At(Half, Eaves, Depth), site.At(-Half, Eaves, Depth), site.At(0f, Eaves + Rise, Depth), paint * 0.85f);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            AddRoof(site, side, random);
            AddPiles(site, side * Half, random);
            Site flank = site.Within(side * Half, 0f, Depth / 2f, -side * 90f);
            AddWindow(flank, -0.7f, IsLit);
            // A sheet-iron patch on the rear or front part of the flank, 1.2 to 2.2 high, in any
            // of the paints.
            flank.Box(Surface.Iron, (0.5f, 1.9f), (Floor + 0.1f, Floor + 1.3f + random.NextSingle()), (-0.04f, 0f), paints[random.Next(paints.Length)]);
        }

        AddWindow(site, Half * 0.45f, IsLit);
        site.Box(Surface.Painted, (-1.55f, -0.5f), (Floor, Floor + 2.05f), (-0.03f, 0f), trim);
        // Stands 0.02 further out than the trim around it, or the two would share a plane. Every
        // third seed has a nearly black doorway.
        site.Box(Surface.Painted, (-1.45f, -0.6f), (Floor, Floor + 1.95f), (-0.05f, 0f), Seed % 3 == 0 ? new Vector3(0.04f) : paint * 0.45f);
        AddPorch(site);
        // A pipe that passes through the roof and ends 0.7 above the ridge's level.
        site.Bar(Surface.Painted, new(Half * 0.5f, Eaves, Depth * 0.6f), new(Half * 0.55f, Eaves + Rise + 0.7f, Depth * 0.6f), 0.18f, new(0.2f));
        if (IsLit)
        {
            site.Lamp(0.1f, Floor + 2.1f, -1.1f, new Vector3(4.6f, 2.9f, 0.9f), 0.8f);
        }
    }

    private void AddRoof(Site site, float side, Random random)
    {
        const int Sheets = 5;
        // The roof reaches from 1.4 before the front wall, over the porch, to 0.4 behind the back
        // one: 6.8 in five sheets of 1.36 at a Depth of 5.
        float length = (Depth + 1.8f) / Sheets;
        // Points from the eaves up to the ridge; the factor 1.2 carries the roof a fifth beyond
        // the wall.
        Vector3 slope = new Vector3(-side * Half, Rise, 0f) * 1.2f,
            ridge = new(0f, Eaves + Rise + 0.05f, -1.4f);
        for (int i = 0; i < Sheets; i++)
        {
            Vector3 own = slope * (0.95f + random.NextSingle() * 0.12f),
                tint = Vector3.Lerp(new(0.62f, 0.66f, 0.62f), new(0.70f, 0.42f, 0.28f), random.NextSingle());
            // Measured down from the ridge, so sheets of unequal length still meet there and only
            // their lower edges are ragged.
            site.Sheet(Surface.Iron, ridge - own + Vector3.UnitZ * (i * length), Vector3.UnitZ * length, own, tint);
        }

        site.Bar(Surface.Painted, ridge - slope, ridge, 0.09f, trim * 0.8f, 0.16f);
    }

    private void AddPiles(Site site, float x, Random random)
    {
        foreach (float z in (ReadOnlySpan<float>)[-1.3f, Depth * 0.35f, Depth])
        {
            // Feet are sunk 0.6 and shifted by up to 0.2, but heads stay exact. The front pile
            // goes on to the eaves to carry the porch roof.
            site.Bar(Surface.Painted, new(x + (random.NextSingle() - 0.5f) * 0.4f, -0.6f, z), new(x, z < 0f ? Eaves : Floor, z), 0.17f, pile);
        }

        site.Bar(Surface.Painted, new(x, 0.1f, -1.3f), new(x, Floor - 0.2f, Depth * 0.35f), 0.09f, pile);
        // Runs to the opposite side; as both sides call this, the two braces form a cross at the
        // back.
        site.Bar(Surface.Painted, new(x, 0.1f, Depth), new(-x, Floor - 0.2f, Depth), 0.09f, pile);
    }

    private void AddPorch(Site site)
    {
        // Starts at -0.4 to leave the way from the ladder to the door open.
        site.Bar(Surface.Painted, new(-0.4f, Floor + 0.95f, -1.3f), new(Half, Floor + 0.9f, -1.3f), 0.08f, trim * 0.8f);
        for (float x = -0.4f; x < Half; x += 0.45f)
        {
            site.Bar(Surface.Painted, new(x, Floor, -1.3f), new(x, Floor + 0.92f, -1.3f), 0.05f, trim * 0.7f);
        }

        foreach (float x in (ReadOnlySpan<float>)[-1.4f, -0.7f])
        {
            site.Bar(Surface.Painted, new(x, -0.4f, -2.3f), new(x, Floor + 0.4f, -1.3f), 0.07f, pile * 1.4f);
        }

        for (float y = 0f; y < Floor; y += 0.33f)
        {
            // Keeps the rungs on the ladder's rails, which move 1 in z while rising Floor + 0.8
            // from -0.4. With Floor 1.5, the rung at 0.99 lies at z -1.70. Change the rails and
            // this must follow.
            float z = -2.3f + (y + 0.4f) / (Floor + 0.8f);
            site.Bar(Surface.Painted, new(-1.4f, y, z), new(-0.7f, y, z), 0.05f, pile * 1.4f);
        }
    }

    private void AddWindow(Site wall, float x, bool isLit)
    {
        (float Low, float High) y = (Floor + 1f, Eaves - 0.5f);
        // Frame, glass and bars reach out 0.03, 0.05 and 0.07, so each layer shows before the
        // last.
        wall.Box(Surface.Painted, (x - 0.55f, x + 0.55f), (y.Low - 0.08f, y.High + 0.08f), (-0.03f, 0f), trim);
        wall.Box(
            isLit ? Surface.LitGlass : Surface.Glass,
            (x - 0.46f, x + 0.46f),
            y,
            (-0.05f, 0f),
            isLit ? new(0.98f, 0.72f, 0.32f) : new(0.16f, 0.22f, 0.22f)
        );
        wall.Box(Surface.Painted, (x - 0.03f, x + 0.03f), y, (-0.07f, 0f), pile);
        wall.Box(Surface.Painted, (x - 0.46f, x + 0.46f), (y.Low + 0.45f, y.Low + 0.5f), (-0.07f, 0f), pile);
    }
}
