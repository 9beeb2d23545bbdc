using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>All guns by name, their meshes, and the gloves that hold them. Sculpted once and kept on disk.</summary>
public static class Guns
{
    private const float Fine = 0.0030f, Coarse = 0.0048f;

    private static readonly string[] recipe = ["Sculpting/", "Weapons/"];

    private static readonly GunDesign[] designs = [new AssaultRifle()];

    private static readonly Dictionary<string, Mesh> meshes = designs.ToDictionary(gun => gun.Name, MakeMesh);

    public static Mesh Gloves { get; } = Make("Gloves", 0.0050f, 0.0080f, cell => Assemble(
        (HandsSkeleton.RightHand, GloveShapes.MakeRight(), GloveShapes.Bounds, cell),
        (HandsSkeleton.LeftHand, GloveShapes.MakeLeft(), GloveShapes.Bounds, cell)));

    public static Mesh Grenade { get; } = Make("Grenade", Fine, Coarse, cell =>
        Assemble((HandsSkeleton.Grenade, GrenadeShapes.Make(), GrenadeShapes.Bounds, cell)));

    /// <summary>Steel, polymer and leather, seen from very near.</summary>
    public static Material Material { get; } = new Material(ShaderKind.Painted).With("cloth", Color.White).With("detail", 7f);

    /// <summary>Gloves of live events; none is made yet.</summary>
    public static Material? GlovesNamed(string name) => null;

    public static IReadOnlyList<GunDesign> All => designs;

    /// <summary>A gun by the name of its animations. Guns without a design of their own borrow the rifle's.</summary>
    public static GunDesign Named(string name) => Array.Find(designs, gun => gun.Name == name) ?? designs[0];

    /// <summary>A mesh whose parts hang on the bones of <see cref="HandsSkeleton"/>.</summary>
    public static Mesh MeshOf(GunDesign gun) => meshes[gun.Name];

    private static Mesh MakeMesh(GunDesign gun) => Make(gun.Name, Fine, Coarse, cell => gun.MakeMagazine() is { } magazine
        ? Assemble((HandsSkeleton.Gun, gun.MakeBody(), gun.Bounds, cell), (HandsSkeleton.Magazine, magazine, gun.Bounds, cell))
        : Assemble((HandsSkeleton.Gun, gun.MakeBody(), gun.Bounds, cell)));

    private static Mesh Make(string name, float fine, float coarse, Func<float, MeshData> make) =>
        new(typeof(Guns), $"Gun-{name}", recipe, () => make(fine))
        {
            Coarse = new Mesh(typeof(Guns), $"Gun-{name}-far", recipe, () => make(coarse)),
        };

    private static MeshData Assemble(params (string Bone, Sculpture Clay, Bounds Bounds, float Cell)[] pieces)
    {
        var whole = new MeshData();
        foreach ((string bone, Sculpture clay, Bounds bounds, float cell) in pieces)
        {
            MeshData piece = SurfaceNets.Build(clay, bounds, cell, WeaponPainter.PaintAt);
            byte index = (byte)HandsSkeleton.Shared.Index(bone);
            for (int i = 0; i < piece.Vertices.Count; i++)
            {
                piece.Vertices[i] = piece.Vertices[i] with { Bones = new FourBytes(index, 0, 0, 0), Weights = new FourBytes(255, 0, 0, 0) };
            }

            // Half a turn and a mirror: the muzzle points ahead, and right stays right.
            whole.Append(piece, Matrix4x4.CreateRotationY(MathF.PI), bone);
        }

        return whole.Mirrored();
    }
}
