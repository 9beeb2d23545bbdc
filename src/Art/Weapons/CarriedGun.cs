using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Art.HardSurface;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>A gun as others carry it: seen from some metres away, so it is one still mesh with few triangles and LODs.</summary>
public sealed class CarriedGun : Component
{
    private static readonly Dictionary<GunDesign, Mesh> meshes = Guns.All.ToDictionary(gun => gun, gun => new Mesh($"gun/{gun.Name}-carried", () => Make(gun)));

    public GunDesign Design { get; private set; } = Guns.Thrower;

    public static Mesh MeshOf(GunDesign gun) => meshes[gun];

    /// <summary>Puts the gun on an object, in its own space, and returns the object at its muzzle.</summary>
    public static SceneObject Build(SceneObject root, GunDesign gun)
    {
        root.Add<CarriedGun>(carried => carried.Design = gun);
        root.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.Material) = (MeshOf(gun), Guns.Material));
        return new SceneObject(GunModel.MuzzleName, root) { Layer = root.Layer, LocalPosition = gun.Muzzle * GunDesign.Millimetre };
    }

    private static MeshData Make(GunDesign gun)
    {
        Part whole = Parts.Group([.. gun.Body(), .. gun.Magazine(), .. gun.Slide()]);
        return Weld(MeshBaker.Bake(whole, new Weathering(GunDesign.Millimetre) { Detail = 150 }));
    }

    /// <summary>
    /// Joins vertices that hard edges keep apart, so that the simplifier does not tear them open. Normals weighted by area leave
    /// the flat faces flat and the bevels round.
    /// </summary>
    private static MeshData Weld(MeshData hard)
    {
        const float Step = 0.0002f;
        var welded = new MeshData();
        var places = new Dictionary<(int, int, int, uint), int>();
        int[] newIndex = new int[hard.Vertices.Count];
        for (int i = 0; i < newIndex.Length; i++)
        {
            Vertex vertex = hard.Vertices[i];
            Vector3 cell = vertex.Position / Step;
            uint paint = (uint)(vertex.Tint.X / 24 | vertex.Tint.Y / 24 << 8 | vertex.Paint.X / 64 << 16);
            var place = ((int)MathF.Round(cell.X), (int)MathF.Round(cell.Y), (int)MathF.Round(cell.Z), paint);
            if (!places.TryGetValue(place, out int index))
            {
                places[place] = index = welded.Vertices.Count;
                Vector3 p = vertex.Position;
                welded.Vertices.Add(vertex with { Normal = Vector3.Zero, TexCoord = new Vector2(p.Z + p.X * 0.3f, p.Y + p.X * 0.8f) * 9 });
            }

            newIndex[i] = index;
        }

        Span<Vertex> vertices = CollectionsMarshal.AsSpan(welded.Vertices);
        for (int i = 0; i < hard.Indices.Count; i += 3)
        {
            int a = newIndex[hard.Indices[i]],
                b = newIndex[hard.Indices[i + 1]],
                c = newIndex[hard.Indices[i + 2]];
            if (a == b || b == c || c == a)
            {
                continue;
            }

            welded.AddTriangle(a, b, c);
            Vector3 area = Vector3.Cross(vertices[b].Position - vertices[a].Position, vertices[c].Position - vertices[a].Position);
            vertices[a].Normal += area;
            vertices[b].Normal += area;
            vertices[c].Normal += area;
        }

        foreach (ref Vertex vertex in vertices)
        {
            vertex.Normal = vertex.Normal.LengthSquared() > 1e-20f ? Vector3.Normalize(vertex.Normal) : Vector3.UnitY;
        }

        return welded;
    }
}
