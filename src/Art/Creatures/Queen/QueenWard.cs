using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>
/// The web of glowing slime that stands between the Mire Queen and the player while her lantern's ward holds. It hangs in the x-y plane,
/// and is open enough to watch her through.
/// </summary>
public static class QueenWard
{
    private const int Spokes = 13,
        Rings = 6;

    private const float HalfWidth = 2.6f,
        HalfHeight = 1.15f;

    /// <summary>Thrown, not woven: its middle is off the centre.</summary>
    private static readonly Vector3 hub = new(0.32f, -0.08f, 0);

    private static readonly Vector3 towardsPlayer = Vector3.Normalize(new(0, -0.3f, -1)),
        highlight = Vector3.Normalize(new(-0.3f, 0.5f, -1));

    public static Material Slime { get; } = new Material(ShaderKind.Unlit).With("slender", 0.01f);

    public static Mesh Web { get; } = new("queen-ward", Build);

    private static MeshData Build()
    {
        var web = new MeshData();
        for (int spoke = 0; spoke < Spokes; spoke++)
        {
            AddSpoke(web, spoke);
            for (int ring = 0; ring <= Rings; ring++)
            {
                AddThread(web, spoke, ring);
            }
        }

        return web;
    }

    /// <summary>A point on a spoke: 0 is the hub, 1 the rim.</summary>
    private static Vector3 On(int spoke, float share)
    {
        spoke %= Spokes;
        float angle = (spoke + 0.15f + (Chance(spoke, 1) - 0.5f) * 0.6f) * MathF.Tau / Spokes,
            reach = 0.84f + Chance(spoke, 2) * 0.26f;
        (float sin, float cos) = MathF.SinCos(angle);

        // Between an ellipse and a rectangle, as the ward's corners stop lightning, too.
        float corner = 1 / MathF.Pow(MathF.Pow(MathF.Abs(cos), 2.8f) + MathF.Pow(MathF.Abs(sin), 2.8f), 1 / 2.8f);
        Vector3 rim = new Vector3(cos * HalfWidth, sin * HalfHeight, 0) * (corner * reach),
            place = Vector3.Lerp(hub, rim, share);
        float slack = share * (1 - share);
        return place + new Vector3((Chance(spoke, 3) - 0.5f) * 0.3f, -0.22f * MathF.Abs(cos), 0.5f) * slack;
    }

    private static Vector3 Knot(int spoke, int ring) =>
        On(spoke, ring == Rings ? 0.97f : 0.1f + 0.86f * MathF.Pow((ring + (Chance(spoke % Spokes, 10 + ring) - 0.5f) * 0.55f + 0.3f) / Rings, 1.15f));

    /// <summary>It runs past the rim and ends in a tatter that hangs.</summary>
    private static void AddSpoke(MeshData web, int spoke)
    {
        Vector3 rim = On(spoke, 1),
            outwards = Vector3.Normalize(rim - On(spoke, 0.9f));
        float tail = 0.12f + Chance(spoke, 4) * 0.34f,
            thick = 0.009f + MathF.Pow(Chance(spoke, 5), 2) * 0.022f;
        Vector3[] points =
        [
            .. Enumerable.Range(0, 6).Select(i => On(spoke, i / 5f)),
            rim + outwards * tail * 0.4f - Vector3.UnitY * tail * 0.25f,
            rim + outwards * tail * 0.55f - Vector3.UnitY * tail,
        ];
        AddStrand(web, points, way => thick * (1.25f - 0.5f * way) * MathF.Min(1, (1 - way) * 7 + 0.08f), spoke * 17, 22);
    }

    /// <summary>From a spoke to the next one, sagging towards the hub and the ground; some have torn, and their ends dangle.</summary>
    private static void AddThread(MeshData web, int spoke, int ring)
    {
        int seed = spoke * 31 + ring * 7 + 100;
        Vector3 from = Knot(spoke, ring),
            to = Knot(spoke + 1, ring),
            middle = (from + to) / 2;
        float length = Vector3.Distance(from, to),
            thick = ring == Rings ? 0.009f + Chance(seed, 1) * 0.016f : 0.004f + MathF.Pow(Chance(seed, 1), 3) * 0.015f;
        Vector3 sag = Vector3.Normalize(hub - middle) * length * 0.13f - Vector3.UnitY * length * (0.05f + Chance(seed, 2) * 0.14f);
        if (ring is > 0 and < Rings && Chance(seed, 3) < 0.17f)
        {
            foreach ((Vector3 end, Vector3 other) in ((Vector3, Vector3)[])[(from, to), (to, from)])
            {
                float hangs = length * (0.25f + Chance(seed, end == from ? 4 : 5) * 0.3f);
                Vector3 side = (other - end) * 0.12f;
                AddStrand(
                    web,
                    [end, end + side - Vector3.UnitY * hangs * 0.5f, end + side * 0.8f - Vector3.UnitY * hangs],
                    way => thick * (1.5f - way),
                    seed,
                    5
                );
                AddDrop(web, end + side * 0.8f - Vector3.UnitY * hangs, 0.01f + thick);
            }

            return;
        }

        // Slime gathers where strands meet.
        Vector3[] points = [from, Vector3.Lerp(from, to, 0.25f) + sag * 0.72f, middle + sag, Vector3.Lerp(from, to, 0.75f) + sag * 0.72f, to];
        AddStrand(web, points, way => thick * (1 + 2.2f * MathF.Pow(MathF.Abs(2 * way - 1), 7)), seed, 8);
        for (int i = 0; i < 3; i++)
        {
            float chance = Chance(seed, 20 + i);
            if (chance > 0.74f)
            {
                AddDrop(web, Tube.Spline(points, 0.2f + 0.6f * Chance(seed, 30 + i)), 0.008f + MathF.Pow((chance - 0.74f) / 0.26f, 2) * 0.024f);
            }
        }
    }

    private static void AddStrand(MeshData web, Vector3[] points, Func<float, float> radius, int seed, int segments) =>
        web.Append(
            new Tube(
                MaterialId.HeadLamp,
                way => Tube.Spline(points, way),
                way => radius(way) * (0.55f + 0.9f * Noise.At(new Vector3(way * segments * 0.45f, seed, 3))),
                segments,
                4
            ).Build(Paint)
        );

    private static void AddDrop(MeshData web, Vector3 from, float size)
    {
        MeshData drop = new Tube(MaterialId.Glass, way => from - Vector3.UnitY * (way * size * 3.6f), way => size * Round(way), 5, 5).Build(Paint);
        Vector3 belly = from - Vector3.UnitY * (size * 2.4f);
        foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(drop.Vertices))
        {
            vertex.Normal = Vector3.Normalize(vertex.Position - belly);
        }

        web.Append(drop);
    }

    /// <summary>A drop's radius from its neck to its belly.</summary>
    private static float Round(float way)
    {
        const float Belly = 0.68f;
        float below = (way - Belly) / (1 - Belly);
        return way < Belly ? 0.2f + 0.8f * MathF.Pow(way / Belly, 2) : MathF.Sqrt(MathF.Max(0.001f, 1 - below * below));
    }

    /// <summary>
    /// It shines by itself, and is always seen from the same side: the light in it and on it is painted. Murky and clear by turns,
    /// brighter at its edges, and brightest in its drops.
    /// </summary>
    private static Paint Paint(SurfacePoint point)
    {
        float clear = point.MaterialId == MaterialId.Glass ? 0.9f : Math.Clamp(Noise.Fbm(point.Position * 6) * 2.4f - 0.75f, 0, 1),
            edge = 1 - MathF.Abs(Vector3.Dot(point.Normal, towardsPlayer)),
            shine = MathF.Pow(MathF.Max(0, Vector3.Dot(point.Normal, highlight)), 6);
        Vector3 slime = Vector3.Lerp(new(0.10f, 0.42f, 0.28f), new(0.76f, 1, 0.88f), clear) * (0.75f + 0.35f * edge + 0.2f * point.Normal.Y);
        return new Paint(Vector3.Clamp(slime + new Vector3(0.42f, 0.5f, 0.46f) * shine, Vector3.Zero, Vector3.One));
    }

    private static float Chance(int seed, int what) => Noise.Hash(seed, what, 8);
}
