using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Effects;

/// <summary>
/// What shots and blasts leave on walls and floors. Bullet holes, but for those in glass, are drawn as what they do to the colour of the
/// surface: see <see cref="ParticleSystem.IsOnSolids"/>. All else is in its own colours.
/// </summary>
public static partial class ParticleAtlas
{
    /// <summary>
    /// Brick, plaster or paving that has split off in flat flakes: raw, in the shade of its upper edge, and its dust thrown around it. The
    /// dust lets the wall through, which keeps the mark from looking stuck on.
    /// </summary>
    private static Vector4 DrawStoneHole(Vector2 place, int variant) => Chipped(place, 3f + variant * 17f, depth: 0.36f, dustiness: 1f);

    /// <summary>
    /// Paving is harder and gives less dust, which must not hide its dark joints. It is seen at a flat angle, from which only what is dark
    /// all over can be made out.
    /// </summary>
    private static Vector4 DrawPavingHole(Vector2 place, int variant) => Chipped(place, 171f + variant * 17f, depth: 0.42f, dustiness: 0.6f);

    /// <summary>A shallow crater with light from above: its upper wall lies in shade. It is no hole through anything, so nothing in it is black.</summary>
    private static Vector4 Chipped(Vector2 place, float seed, float depth, float dustiness)
    {
        const float Step = 0.03f;
        float r = place.Length(),
            angle = Angle(place),
            deep = Depth(place),
            rises = (deep - Depth(place + new Vector2(Step * 0.4f, Step))) / Step;
        float chipped = Smooth(deep, 0f, 0.06f),
            light = 0.50f + Math.Clamp(rises * 0.085f, -0.22f, 0.14f) - depth * Smooth(deep, 0.25f, 0.75f) + (Rough(place * 9f, seed + 1f) - 0.5f) * 0.3f;
        float thrown = Rough(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 1.5f + place * 1.6f, seed + 5f),
            dust = Smooth(0.88f - r + (thrown - 0.5f), 0f, 0.6f) * (0.38f + 0.55f * Rough(place * 5f, seed + 13f)) * dustiness;
        return Inked(Vector3.Lerp(new Vector3(0.34f), new Vector3(MathF.Max(light, 0.1f)), chipped), MathF.Max(chipped, dust));

        // Flat flakes have split off side by side; the bullet has bruised what is under them.
        float Depth(Vector2 at)
        {
            const int Flakes = 6;
            Vector2 jagged = at + (new Vector2(Rough(at * 4f, seed), Rough(at * 4f, seed + 20f)) - new Vector2(0.5f)) * 0.26f;
            float outwards = 0f;
            for (int i = 0; i < Flakes; i++)
            {
                float own = (i + (Noise.At(new Vector3(i * 4.3f, seed, 0.5f)) - 0.5f) * 1.1f) * MathF.Tau / Flakes,
                    reach = 0.34f + 0.26f * Noise.At(new Vector3(i * 6.1f, seed, 3.5f));
                (float sin, float cos) = MathF.SinCos(own);
                outwards = MathF.Max(outwards, Vector2.Dot(jagged, new Vector2(cos, sin)) / reach);
            }

            return MathF.Max(0f, 1f - outwards);
        }
    }

    /// <summary>
    /// Punched metal: a black hole, a bent rim that shines where it faces up, and worn steel where the paint has flaked off. Steel out of
    /// doors is hardly lighter than rust: several marks close together would look like white petals.
    /// </summary>
    private static Vector4 DrawIronHole(Vector2 place, int _)
    {
        float r = place.Length() + (Rough(place * 4f, 21f) - 0.5f) * 0.12f;
        float hole = Smooth(0.27f - r, -0.03f, 0.03f),
            rim = Smooth(0.42f - r, 0f, 0.05f),
            flaked = Smooth(0.62f - r - (Rough(place * 6f, 23f) - 0.5f) * 0.6f, 0f, 0.08f) * 0.8f;
        float light = Math.Clamp(0.55f + (place.X + place.Y) * 1.4f, 0.15f, 1f);
        Vector3 color = Vector3.Lerp(new Vector3(0.30f, 0.31f, 0.32f) * (0.6f + 0.8f * Rough(place * 11f, 29f)), new Vector3(light), rim);
        return Inked(Vector3.Lerp(color, new Vector3(0.01f), hole), MathF.Max(rim, flaked));
    }

    /// <summary>Soil that a bullet has gone into: a ragged dark hole, and the crumbs it threw up.</summary>
    private static Vector4 DrawEarthHole(Vector2 place, int _)
    {
        float r = (place + Bend(place * 1.4f, 33f) * 0.30f).Length(),
            grain = Rough(place * 8f, 5f);
        float hole = Smooth(0.30f - r + (grain - 0.5f) * 0.22f, -0.02f, 0.10f),
            heap = Smooth(0.62f - r + (Rough(place * 5f, 15f) - 0.5f) * 0.55f, 0f, 0.22f),
            crumbs = Smooth(Rough(place * 8f, 25f), 0.57f, 0.64f) * Smooth(0.95f - place.Length(), 0f, 0.35f);
        float light = (0.45f + 0.9f * grain) * (1f + place.Y * 0.35f);
        return Inked(Vector3.Lerp(new Vector3(light), new Vector3(0.03f), hole), MathF.Max(hole, MathF.Max(heap * 0.75f, crumbs * 0.85f)));
    }

    /// <summary>Glaze that has sprung off around the hole, and a few cracks that run on through the tile.</summary>
    private static Vector4 DrawTileHole(Vector2 place, int variant)
    {
        const int Cracks = 6;
        float r = place.Length(),
            angle = Angle(place),
            seed = 91f + variant * 13f,
            outwards = 0f,
            cracks = 0f;
        Vector2 jagged = place + Bend(place * 2f, seed) * 0.16f;
        for (int i = 0; i < Cracks; i++)
        {
            float own = (i + (Noise.At(new Vector3(i * 4.3f, seed, 0.5f)) - 0.5f) * 1.2f) * MathF.Tau / Cracks,
                reach = 0.26f + 0.24f * Noise.At(new Vector3(i * 6.1f, seed, 3.5f)),
                length = 0.45f + 0.55f * Noise.At(new Vector3(i * 3.1f, seed, 6.5f));
            (float sin, float cos) = MathF.SinCos(own);
            outwards = MathF.Max(outwards, Vector2.Dot(jagged, new Vector2(cos, sin)) / reach);
            float bent = own + (Noise.At(new Vector3(r * 4f, i * 2.7f, seed)) - 0.5f) * 0.4f,
                off = MathF.Abs(MathF.IEEERemainder(angle - bent, MathF.Tau)) * r;
            cracks = MathF.Max(cracks, Smooth(0.024f - off, -0.012f, 0.012f) * Smooth(length - r, 0f, 0.3f));
        }

        float sprung = Smooth(1f - outwards, -0.01f, 0.06f),
            hole = Smooth(0.16f - r + (Rough(place * 5f, seed + 9f) - 0.5f) * 0.45f, -0.08f, 0.12f),
            edge = sprung * Smooth(outwards, 0.72f, 0.98f) * Smooth(-place.Y, -0.1f, 0.25f);
        Vector3 clay = new Vector3(0.56f, 0.49f, 0.44f) * (0.60f + 0.70f * Rough(place * 9f, seed + 1f)) * (1f - 0.6f * edge);
        return Inked(Vector3.Lerp(Vector3.Lerp(new Vector3(0.26f, 0.25f, 0.24f), clay, sprung), new Vector3(0.10f), hole), MathF.Max(sprung, cracks * 0.8f));
    }

    /// <summary>A ragged hole, and what it has torn out along the grain, which runs across the picture: pale splinters with a dark split in most.</summary>
    private static Vector4 DrawWoodHole(Vector2 place, int variant)
    {
        const int Splinters = 6,
            Splits = 4;
        float seed = 111f + variant * 17f,
            threads = Noise.At(new Vector3(place.X * 2.2f, place.Y * 30f, seed + 7f)),
            row = place.Y + (Noise.At(new Vector3(place.X * 2.4f, place.Y * 1.5f, seed + 3f)) - 0.5f) * 0.10f,
            r = new Vector2(place.X * 0.52f, row).Length() + (threads - 0.5f) * 0.11f,
            hole = Smooth(0.135f - r, -0.03f, 0.03f),
            torn = 0f;
        for (int i = 0; i < Splinters; i++)
        {
            float along = i % 2 == 0 ? place.X : -place.X,
                off = MathF.Abs(row - (Noise.Hash(i, variant, 1) - 0.5f) * 0.26f),
                reach = 0.35f + 0.60f * Noise.Hash(i, variant, 2);
            torn = MathF.Max(torn, Pointed(along, reach, off, 0.16f));
            hole = i < Splits ? MathF.Max(hole, Pointed(along, reach * 0.9f, off, 0.06f) * 0.8f) : hole;
        }

        Vector3 raw = new Vector3(1.2f, 1.15f, 1.05f) * (0.25f + 0.85f * threads);
        return Inked(Vector3.Lerp(raw, new Vector3(0.06f, 0.045f, 0.035f), hole), MathF.Max(hole, torn));

        static float Pointed(float along, float reach, float off, float wide) =>
            Smooth(wide * MathF.Min(1f - along / reach, 1f + along / 0.16f) - off, -0.01f, 0.03f);
    }

    /// <summary>A deep hole with a blue shade in it and a soft rim: snow does not splinter.</summary>
    private static Vector4 DrawSnowHole(Vector2 place, int variant)
    {
        float seed = 131f + variant * 11f,
            r = (place + Bend(place * 1.5f, seed) * 0.25f).Length() + (Rough(place * 4f, seed + 5f) - 0.5f) * 0.10f;
        float hole = Smooth(0.36f - r, 0f, 0.16f),
            rim = Smooth(0.62f - r, 0f, 0.25f),
            crumbs = Smooth(Rough(place * 7f, seed + 7f), 0.60f, 0.67f) * Smooth(0.95f - place.Length(), 0f, 0.4f);
        float light = 0.86f + place.Y * 0.22f;
        Vector3 deep = Vector3.Lerp(new Vector3(0.66f, 0.69f, 0.74f), new Vector3(0.42f, 0.45f, 0.51f), Smooth(0.28f - r, -0.05f, 0.12f));
        return Inked(Vector3.Lerp(new Vector3(0.95f, 0.98f, 1f) * light, deep, hole), MathF.Max(hole, MathF.Max(rim * 0.55f, crumbs * 0.6f)));
    }

    /// <summary>Burst sackcloth with frayed threads, and the sand that trickles out below it.</summary>
    private static Vector4 DrawSackHole(Vector2 place, int variant)
    {
        float seed = 151f + variant * 19f,
            r = place.Length(),
            angle = Angle(place);
        float threads = Rough(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 6f, seed),
            hole = Smooth(0.19f - r + (threads - 0.5f) * 0.16f, -0.02f, 0.04f),
            frayed = Smooth(0.34f - r + (threads - 0.5f) * 0.65f, 0f, 0.08f);
        float down = place.Y - 0.1f,
            trickle = down > 0f
                ? Smooth(0.10f + down * 0.16f - MathF.Abs(place.X + Bend(place, seed).X * 0.3f), 0f, 0.10f) * Smooth(0.9f - down, 0f, 0.5f)
                : 0f;
        float grain = 0.6f + 0.7f * Rough(place * 12f, seed + 3f);
        Vector3 sand = new Vector3(0.80f, 0.78f, 0.74f) * grain,
            cloth = new Vector3(0.55f, 0.53f, 0.50f) * (0.5f + threads);
        return Inked(
            Vector3.Lerp(Vector3.Lerp(sand, cloth, frayed), new Vector3(0.03f, 0.025f, 0.02f), hole),
            MathF.Max(MathF.Max(hole, frayed * 0.9f), trickle * 0.8f)
        );
    }

    /// <summary>A pane that held: a black hole in crushed glass, with cracks running out of it and a few across.</summary>
    private static Vector4 DrawGlassHole(Vector2 place, int variant)
    {
        float r = place.Length(),
            angle = Angle(place),
            seed = 71f + variant * 9f;
        float cracks = 0f;
        const int Rays = 11;
        for (int i = 0; i < Rays; i++)
        {
            float own = (i + (Noise.At(new Vector3(i * 4.3f, seed, 0.5f)) - 0.5f) * 1.5f) * MathF.Tau / Rays,
                length = 0.35f + 0.75f * Noise.At(new Vector3(i * 6.1f, seed, 3.5f));
            float bent = own + (Noise.At(new Vector3(r * 3f, i * 2.7f, seed)) - 0.5f) * 0.35f;
            float off = MathF.Abs(MathF.IEEERemainder(angle - bent, MathF.Tau)) * r;
            cracks = MathF.Max(cracks, Smooth(0.016f - off, -0.010f, 0.010f) * Smooth(length - r, 0f, 0.3f));
        }

        for (int ring = 0; ring < 2; ring++)
        {
            float corner = MathF.Abs(MathF.Sin(angle * 4.5f + ring * 1.7f + seed)) * 0.05f,
                off = MathF.Abs(r - 0.30f - ring * 0.22f + corner);
            bool isBroken = Noise.At(new Vector3(angle * 1.3f, ring * 7f, seed)) < 0.5f;
            cracks = MathF.Max(cracks, isBroken ? 0f : Smooth(0.013f - off, -0.008f, 0.008f) * 0.8f);
        }

        float ragged = r + (Rough(place * 6f, seed) - 0.5f) * 0.12f;
        float hole = Smooth(0.085f - ragged, -0.015f, 0.015f),
            crushed = Smooth(0.20f - ragged, 0f, 0.10f);
        float light = 0.72f + (Rough(place * 14f, seed + 3f) - 0.5f) * 0.7f;
        return Inked(
            Vector3.Lerp(new Vector3(0.78f, 0.86f, 0.88f) * light, new Vector3(0.01f), hole),
            MathF.Max(MathF.Max(hole, crushed * 0.9f), MathF.Max(cracks * 0.75f, Smooth(0.45f - r, 0f, 0.4f) * 0.12f))
        );
    }

    /// <summary>Soot thrown outwards in broken tongues and specks, thin enough to show the ground, with patches of ash where it burnt hottest.</summary>
    private static Vector4 DrawScorch(Vector2 place, int _)
    {
        float r = (place + Bend(place, 57f) * 0.45f).Length(),
            angle = Angle(place);
        float tongues = Crested(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 1.9f + place * 2.4f, 51f),
            clumps = Rough(place * 3.4f, 59f),
            grain = Rough(place * 13f, 53f);
        float soot = Smooth(0.32f + 0.52f * tongues - r + (clumps - 0.5f) * 0.55f + (grain - 0.5f) * 0.40f, -0.08f, 0.46f),
            specks = Smooth(Rough(place * 36f, 61f), 0.62f, 0.68f) * Smooth(0.95f - place.Length(), 0f, 0.5f),
            ash = Smooth(0.40f - r, 0f, 0.3f) * Smooth(clumps + (grain - 0.5f) * 0.5f, 0.48f, 0.68f);
        Vector3 color = Vector3.Lerp(new Vector3(0.050f, 0.042f, 0.036f) * (0.6f + 0.8f * grain), new Vector3(0.22f, 0.20f, 0.185f), ash * 0.8f);
        return Inked(color, MathF.Max(soot * (0.55f + 0.42f * grain), specks * 0.7f));
    }
}
