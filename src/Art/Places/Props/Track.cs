using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A straight piece of railway along z, low enough to walk over.</summary>
internal static class Track
{
    /// <summary>Metres above the ground.</summary>
    private const float Bed = 0.012f,
        SleeperTop = 0.05f;

    /// <summary>Of a sleeper's sides in the bed.</summary>
    private const float Slope = 0.022f;

    /// <summary>Along the track, from a sleeper's middle.</summary>
    private static readonly float[] rims =
    [
        -TrackBed.SleeperDepth / 2f - Slope,
        -TrackBed.SleeperDepth / 2f,
        TrackBed.SleeperDepth / 2f,
        TrackBed.SleeperDepth / 2f + Slope,
    ];

    private static readonly Vector3 weathered = new(0.52f, 0.50f, 0.52f);

    /// <param name="snow">The tint of the snow around it, which has drifted over its bed. Without, its sleepers lie on the ground.</param>
    public static void Build(Site site, float from, float to, Func<Vector3, Vector3>? snow = null)
    {
        if (snow != null)
        {
            AddBed(site, from, to, snow);
        }
        else
        {
            for (float z = from + 0.3f; z < to; z += TrackBed.Spacing)
            {
                AddSleeper(site, z);
            }
        }

        foreach (float x in (ReadOnlySpan<float>)[-TrackBed.Gauge, TrackBed.Gauge])
        {
            site.Bar(Surface.Painted, new(x, 0.07f, from), new(x, 0.07f, to), 0.085f, new(0.30f, 0.22f, 0.18f), 0.1f);
            site.Face(Surface.Rail, new(x - 0.035f, 0.125f, from), Vector3.UnitX * 0.07f, Vector3.UnitZ * (to - from), new(0.95f));
        }
    }

    /// <summary>
    /// The two rows of a bed's vertices between which it darkens towards something that lies across it. Ground that has them too gets the same
    /// light there.
    /// </summary>
    /// <param name="edge">Where that thing ends, along the track.</param>
    /// <param name="side">1 if it is open beyond, -1 if it is open before.</param>
    public static float[] RowsBeside(float edge, int side)
    {
        const float Least = 0.1f;
        int sleeper = (int)MathF.Floor(edge / TrackBed.Spacing);
        float[] rows =
        [
            .. Enumerable.Range(sleeper - 2, 5).SelectMany(i => rims.Select(rim => (i + 0.5f) * TrackBed.Spacing + rim)).OrderBy(row => row * side),
        ];
        int lit = Array.FindIndex(rows, row => (row - edge) * side > Least);
        return rows[(lit - 1)..(lit + 1)];
    }

    /// <summary>One sheet over stones and sleepers, which stand out of it.</summary>
    private static void AddBed(Site site, float from, float to, Func<Vector3, Vector3> snow)
    {
        const float Half = TrackBed.HalfSleeper;
        float[] columns = [-TrackBed.Width / 2f, -Half - Slope, -Half, 0f, Half, Half + Slope, TrackBed.Width / 2f];
        List<(float Z, bool IsHigh)> rows = [(from, false)];
        for (float middle = (MathF.Floor(from / TrackBed.Spacing) + 0.5f) * TrackBed.Spacing; middle < to; middle += TrackBed.Spacing)
        {
            for (int rim = 0; rim < rims.Length; rim++)
            {
                if (middle + rims[0] > from && middle + rims[^1] < to)
                {
                    rows.Add((middle + rims[rim], rim is 1 or 2));
                }
            }
        }

        rows.Add((to, false));
        site.Kit[Surface.Ballast].AddOutline(Outline(site, from, to));
        List<Vertex> vertices = site.Kit[Surface.Ballast].Mesh.Vertices;
        int first = vertices.Count;
        site.Kit[Surface.Ballast]
            .AddNet(
                rows.Count - 1,
                columns.Length - 1,
                (row, column) =>
                {
                    (float z, bool isHigh) = rows[row];
                    float x = columns[column];
                    bool isBorder = column == 0 || column == columns.Length - 1;
                    return isBorder
                        ? site.At(x * (0.88f + 0.24f * Noise.At(site.At(x, 0f, z) * 0.9f)), Bed * 0.5f, z)
                        : site.At(x, isHigh && column is > 1 and < 5 ? SleeperTop : Bed, z);
                },
                Vector3.One
            );
        for (int i = first; i < vertices.Count; i++)
        {
            float x = columns[(i - first) % columns.Length],
                z = rows[(i - first) / columns.Length].Z;
            Vector3 tint = snow(vertices[i].Position with { Y = 0f });
            vertices[i] = vertices[i] with
            {
                Normal = Vector3.UnitY,
                Tint = Byte4.Of(tint.X, tint.Y, tint.Z, 1f),
                TexCoord = new Vector2(x / TrackBed.Width + 0.5f, z / TrackBed.Length),
            };
        }
    }

    /// <summary>Its texture begins at one end.</summary>
    private static Glazing Outline(Site site, float from, float to)
    {
        float first = MathF.Ceiling(from / TrackBed.Length) * TrackBed.Length;
        Vector3 corner = site.At(-TrackBed.Width / 2f, Bed, first);
        return new Glazing(corner, site.At(TrackBed.Width / 2f, Bed, first) - corner, site.At(-TrackBed.Width / 2f, Bed, to) - corner);
    }

    /// <summary>What is seen on an outline, from 0 to 1 across it and in metres along it.</summary>
    public static Surface SeenOnBed(float across, float along)
    {
        (_, float wood, float snow) = TrackBed.At(across, along / TrackBed.Length % 1f);
        return snow > 0.5f ? Surface.Snow
            : wood > 0.5f ? Surface.Timber
            : Surface.Ballast;
    }

    private static void AddSleeper(Site site, float z)
    {
        const float Half = TrackBed.HalfSleeper,
            HalfDepth = 0.11f;
        Vector3 along = Vector3.UnitX * Half * 2f,
            across = Vector3.UnitZ * HalfDepth * 2f,
            high = Vector3.UnitY * SleeperTop;
        site.Face(Surface.Timber, new(-Half, SleeperTop, z - HalfDepth), along, across, weathered);
        site.Face(Surface.Timber, new(-Half, 0f, z - HalfDepth), along, high, weathered * 0.7f);
        site.Face(Surface.Timber, new(Half, 0f, z + HalfDepth), -along, high, weathered * 0.7f);
        site.Face(Surface.Timber, new(-Half, 0f, z + HalfDepth), -across, high, weathered * 0.7f);
        site.Face(Surface.Timber, new(Half, 0f, z - HalfDepth), across, high, weathered * 0.7f);
        site.Lying((-Half, Half), (0f, SleeperTop), (z - HalfDepth, z + HalfDepth));
    }
}
