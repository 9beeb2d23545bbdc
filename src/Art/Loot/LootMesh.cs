/*
 * Bakes centimetre parts into meshes and puts such meshes into the scene, with both steps scaled
 * by Centimetre so that shapes and offsets agree.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Engine;

namespace SableFen.Art.Loot;

/// <summary>Chests, mods and drones are modelled in centimetres.</summary>
public static class LootMesh
{
    public const float Centimetre = 0.01f;

    private const byte LeastOpenness = 215;

    /// <summary>
    /// The offset comes in the models' own centimetres, so callers must not scale it first: 100
    /// becomes 1 here.
    /// </summary>
    public static SceneObject Show(string name, SceneObject? parent, Mesh mesh, Vector3 centimetres = default)
    {
        var thing = new SceneObject(name, parent) { LocalPosition = centimetres * Centimetre };
        thing.Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = mesh;
            renderer.Material = HardMaterial.Handled;
        });
        return thing;
    }

    internal static MeshData Bake(Part model)
    {
        MeshData mesh = MeshBaker.Bake(model, new Weathering(Centimetre) { Detail = 9 });

        // A panel whose corners lie under its trim would be shaded black all over.
        for (int i = 0; i < mesh.Vertices.Count; i++)
        {
            Byte4 tint = mesh.Vertices[i].Tint;
            // Only W is raised, and the colour is kept: 40 becomes 215, while 240 stays as it is.
            mesh.Vertices[i] = mesh.Vertices[i] with { Tint = new Byte4(tint.X, tint.Y, tint.Z, Math.Max(tint.W, LeastOpenness)) };
        }

        return mesh;
    }

    internal static Finish Paint(Vector3 color) => new(color, 0.1f, 0.45f, 0.6f, GrainSize: 40);
}
