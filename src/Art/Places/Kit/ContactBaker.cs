using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// Bakes the dark at the foot of things: ambient occlusion of short reach, and the shadows next to them. The light of a place is
/// baked for points a metre apart, which is too far for either. So each face of the ground that has something near gets a patch of
/// its own in one texture, and is drawn once more through that.
/// </summary>
/// <param name="size">Texels across the texture.</param>
/// <param name="shadows">None for what may stand in any light.</param>
internal sealed class ContactBaker(NearThings things, int size, CastShadows? shadows = null)
{
    /// <summary>Texels across the texture of a whole place.</summary>
    public const int PlaceTexture = 1024;

    /// <summary>Texels across a patch.</summary>
    public const int PatchSize = 16;

    /// <summary>Metres to which a thing darkens the ground.</summary>
    public const float Reach = 0.6f;

    /// <summary>Metres. Rays begin so high, and what is narrower shows no patch.</summary>
    private const float Lift = 0.025f,
        Narrow = 0.03f;

    /// <summary>The height of a steeper face's normal is less.</summary>
    private const float Level = 0.6f;

    /// <summary>Metres from an outlook, where a metre of ground is but a line.</summary>
    private const float Farthest = 45f;

    /// <summary>A wall hides half of what its foot sees, and a post much less: the curve rises steeply, and then hardly.</summary>
    private const float Steepness = 3.4f,
        Darkest = 0.85f,
        Faintest = 0.05f;

    /// <summary>What counts as hidden where a sheet's edge touches the ground, and beside the thinnest leg.</summary>
    private const float UnderSheet = 0.5f,
        BesideLeg = 0.6f;

    /// <summary>Metres from a leg to where the ground is bright again.</summary>
    private const float LegReach = 0.2f;

    /// <summary>Of 255: nobody sees it.</summary>
    private const int Invisible = 2;

    /// <summary>Texels that the mipmaps of a distant patch blend into one.</summary>
    private const int Blended = 4;

    private static readonly Vector3[] hemisphere = LightBaker.HemisphereDirections(16);

    /// <summary>All round, and a little upwards.</summary>
    private static readonly Vector3[] aside =
    [
        .. Enumerable.Range(0, 12).Select(i => Vector3.Normalize(new Vector3(MathF.Cos(i * MathF.Tau / 12f), 0.3f, MathF.Sin(i * MathF.Tau / 12f)))),
    ];

    private readonly int across = size / PatchSize;

    /// <param name="ground">Meshes whose level faces may be darkened.</param>
    /// <param name="outlooks">Where it is seen from. If the texture cannot hold all, the farthest stay without.</param>
    /// <returns>The faces, and the opacity of the dark on them.</returns>
    public (MeshData Faces, byte[] Pixels) Bake(IEnumerable<MeshData> ground, Vector3[] outlooks)
    {
        float DistanceTo(GroundPatch patch) => outlooks.Min(eye => eye.Y > patch.Middle.Y ? Vector3.Distance(eye, patch.Middle) : float.PositiveInfinity);
        GroundPatch[] near =
        [
            .. ground
                .SelectMany(LevelFaces)
                .Where(patch => DistanceTo(patch) < Farthest && things.HasAny(patch, shadows == null ? Reach : CastShadows.Reach) && !things.IsDouble(patch)),
        ];
        var baked = new byte[near.Length][];
        Parallel.For(0, near.Length, i => baked[i] = Darken(near[i]));
        var faces = new MeshData();
        byte[] pixels = new byte[size * size * 4];
        int[] shown =
        [
            .. Enumerable.Range(0, near.Length).Where(i => baked[i].Max() > Faintest * 255f).OrderBy(i => DistanceTo(near[i])).Take(across * across),
        ];
        foreach ((int slot, int patch) in shown.Index())
        {
            Add(faces, near[patch], slot, baked[patch]);
            for (int i = 0; i < PatchSize * PatchSize; i++)
            {
                int x = slot % across * PatchSize + i % PatchSize,
                    y = slot / across * PatchSize + i / PatchSize;
                pixels[(y * size + x) * 4 + 3] = baked[patch][i];
            }
        }

        return (faces, pixels);
    }

    /// <summary>All that is about level, of the pairs of triangles a, b, c and a, c, d that a <see cref="QuadBatch"/> makes.</summary>
    private static IEnumerable<GroundPatch> LevelFaces(MeshData mesh)
    {
        var thirds = new Dictionary<(int, int), int>();
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            thirds[(mesh.Indices[i], mesh.Indices[i + 1])] = mesh.Indices[i + 2];
        }

        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            (int a, int b, int c) = (mesh.Indices[i], mesh.Indices[i + 1], mesh.Indices[i + 2]);
            if (mesh.Vertices[a].Normal.Y > Level && mesh.Vertices[c].Normal.Y > Level && thirds.TryGetValue((a, c), out int d))
            {
                var patch = new GroundPatch(mesh.Vertices[a], mesh.Vertices[b], mesh.Vertices[c], mesh.Vertices[d]);
                if (patch.Width > Narrow)
                {
                    yield return patch;
                }
            }
        }
    }

    /// <summary>Few rays for each texel, turned by its place, and blurred: neighbouring patches agree where they meet.</summary>
    private byte[] Darken(GroundPatch patch)
    {
        const int Wide = PatchSize + 2;
        Span<Vector2> sums = stackalloc Vector2[Wide * Wide];
        CastShadows.Source[] sources = shadows?.Over(patch) ?? [];
        Solid[] sheets = things.SheetsBeside(patch);
        byte[] dark = new byte[PatchSize * PatchSize];
        if (!IsDarkened(patch, sources, sheets))
        {
            return dark;
        }

        for (int i = 0; i < sums.Length; i++)
        {
            float u = (i % Wide - 1f) / (PatchSize - 1f),
                v = (i / Wide - 1f) / (PatchSize - 1f);
            sums[i] = new Vector2(HiddenAt(patch.At(u, v), patch.Normal, sheets), shadows?.LeftAt(patch, sources, u, v) ?? 1f);
        }

        for (int i = 0; i < dark.Length; i++)
        {
            int middle = (i / PatchSize + 1) * Wide + i % PatchSize + 1;
            Vector2 sum = default;
            for (int y = -1; y <= 1; y++)
            {
                for (int x = -1; x <= 1; x++)
                {
                    sum += sums[middle + y * Wide + x] * ((2 - Math.Abs(x)) * (2 - Math.Abs(y)) / 16f);
                }
            }

            // What is left of the light, as it shows on the screen.
            float left = MathF.Exp(-Steepness * sum.X) * MathF.Pow(MathF.Max(0f, sum.Y), 0.45f);
            dark[i] = (byte)((1f - left) * Darkest * 255f);
        }

        return dark;
    }

    /// <summary>Tries a few spots: most patches with something near lie beside its shadow.</summary>
    private bool IsDarkened(GroundPatch patch, CastShadows.Source[] sources, Solid[] sheets)
    {
        const int Spots = 7; // Closer together than a leg's dark is wide.
        for (int i = 0; i < Spots * Spots; i++)
        {
            float u = i % Spots / (Spots - 1f),
                v = i / Spots / (Spots - 1f);
            if (HiddenAt(patch.At(u, v), patch.Normal, sheets) > 0f || shadows?.LeftAt(patch, sources, u, v) < 1f - Faintest)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The share of the sky that something near by hides, the nearer the more.</summary>
    private float HiddenAt(Vector3 place, Vector3 normal, Solid[] sheets)
    {
        int seed = (int)MathF.Round(place.X * 50f) * 73856093 ^ (int)MathF.Round(place.Z * 50f) * 19349663;
        (float sin, float cos) = MathF.SinCos((seed >>> 4) % 1024 * (MathF.Tau / 1024f));
        Vector3 x = Vector3.Normalize(Vector3.Cross(Vector3.UnitX, normal)),
            z = Vector3.Cross(normal, x),
            from = place + normal * Lift;
        Vector3 Turned(Vector3 direction) => x * (direction.X * cos - direction.Z * sin) + normal * direction.Y + z * (direction.X * sin + direction.Z * cos);
        float hidden = 0f,
            leg = 0f;
        foreach (Vector3 direction in hemisphere)
        {
            float distance = things.DistanceTo(from, Turned(direction), Reach) / Reach;
            hidden += 1f - distance * distance;
        }

        // What is thin hides next to nothing, but without a dark foot it seems to hover.
        foreach (Vector3 direction in aside)
        {
            leg = MathF.Max(leg, 1f - things.DistanceTo(from, Turned(direction), LegReach) / LegReach);
        }

        float rim = NearThings.NearnessOf(sheets, place);
        return MathF.Max(hidden / hemisphere.Length, BesideLeg * leg) + UnderSheet * rim * rim;
    }

    /// <summary>Only the part of it that is dark: clear pixels cost as much as any others.</summary>
    private void Add(MeshData faces, GroundPatch patch, int slot, byte[] dark)
    {
        const float Last = PatchSize - 1f;
        (Vector2 least, Vector2 most) = patch.IsFlat ? DarkPart(dark) : (Vector2.Zero, new Vector2(Last));
        int first = faces.Vertices.Count;
        foreach (Vector2 corner in (Vector2[])[least, new(least.X, most.Y), most, new(most.X, least.Y)])
        {
            Vector2 texel = new Vector2(slot % across, slot / across) * PatchSize + new Vector2(0.5f) + corner;
            faces.Vertices.Add(
                new Vertex
                {
                    Position = patch.At(corner.X / Last, corner.Y / Last),
                    Normal = patch.Normal,
                    Tint = new Byte4(255, 255, 255, 255),
                    TexCoord = texel / size,
                }
            );
        }

        faces.AddQuad(first, first + 1, first + 2, first + 3);
    }

    /// <summary>The first and last texels, in both directions, that are dark at any distance.</summary>
    private static (Vector2 Least, Vector2 Most) DarkPart(byte[] dark)
    {
        (int left, int top, int right, int bottom) = (PatchSize, PatchSize, 0, 0);
        for (int i = 0; i < dark.Length; i++)
        {
            if (dark[i] > Invisible)
            {
                (int x, int y) = (i % PatchSize, i / PatchSize);
                (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x), Math.Max(bottom, y));
            }
        }

        static int Before(int texel) => Math.Max(0, texel - 1) / Blended * Blended;
        static int After(int texel) => Math.Min(PatchSize - 1, (texel + 1) / Blended * Blended + Blended - 1);
        return (new Vector2(Before(left), Before(top)), new Vector2(After(right), After(bottom)));
    }
}
