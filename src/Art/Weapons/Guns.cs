using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>All guns by name, their meshes, and the gloves that hold them. Sculpted once and cached on disk.</summary>
public static class Guns
{
    private const float Fine = 0.0030f,
        Leather = 0.0045f;

    private static readonly string[] recipe = ["Sculpting/", "Weapons/"];

    private static readonly GunDesign[] designs =
    [
        new AssaultRifle(),
        new ServicePistol(),
        new SubmachineGun(),
        new PumpShotgun(),
        new HeavyRevolver(),
        new CompactGun(),
        new SelfLoadingShotgun(),
    ];

    private static readonly Dictionary<string, Mesh> meshes = designs.ToDictionary(gun => gun.Name, MakeMesh);

    /// <summary>Both hands, around a rifle or around a pistol.</summary>
    public static Mesh Gloves { get; } = MakeGloves(SupportGrip.Handguard);

    private static readonly Mesh pistolGloves = MakeGloves(SupportGrip.Pistol);

    public static Mesh Grenade { get; } = Make("Grenade", () => Assemble((HandsSkeleton.Grenade, GrenadeShapes.Make(), GrenadeShapes.Bounds, Fine)));

    /// <summary>Steel, polymer and leather, seen from very near.</summary>
    public static Material Material { get; } = new Material(ShaderKind.Painted).With("cloth", Color.White).With("detail", 7f).With("outline", 0.22f);

    /// <summary>Gloves of live events; none is made yet.</summary>
    public static Material? GlovesNamed(string name) => null;

    public static IReadOnlyList<GunDesign> All => designs;

    /// <summary>A gun by the name of its animations. Guns without a design of their own borrow the rifle's.</summary>
    public static GunDesign Named(string name) => Array.Find(designs, gun => gun.Name == name) ?? designs[0];

    /// <summary>The hands that hold a gun.</summary>
    public static Mesh GlovesFor(GunDesign gun) => gun.Support == SupportGrip.Pistol ? pistolGloves : Gloves;

    /// <summary>A mesh whose parts hang on the bones of <see cref="HandsSkeleton"/>.</summary>
    public static Mesh MeshOf(GunDesign gun) => meshes[gun.Name];

    private static Mesh MakeGloves(SupportGrip grip) =>
        Make(grip.Name, () =>
            Assemble(
                (HandsSkeleton.RightHand, GloveShapes.MakeRight(), GloveShapes.Bounds, Leather),
                (HandsSkeleton.LeftHand, GloveShapes.MakeLeft(grip), GloveShapes.Bounds, Leather)
            )
        );

    private static Mesh MakeMesh(GunDesign gun)
    {
        // Small guns are held nearer to the eye.
        float cell = Fine * (gun.Support == SupportGrip.Pistol ? 0.55f : 1);
        return Make(gun.Name, () =>
        {
            List<(string, Sculpture, Bounds, float)> pieces = [];
            foreach (
                (string bone, Sculpture? sculpture) in ((string, Sculpture?)[])
                    [
                        (HandsSkeleton.Gun, gun.MakeBody()),
                        (HandsSkeleton.Magazine, gun.MakeMagazine()),
                        (HandsSkeleton.Slide, gun.MakeSlide()),
                        (HandsSkeleton.Grenade, gun.MakeShell()),
                    ]
            )
            {
                if (sculpture != null)
                {
                    pieces.Add((bone, sculpture, bone == HandsSkeleton.Grenade ? gun.ShellBounds : gun.Bounds, cell));
                }
            }

            return Assemble([.. pieces]);
        });
    }

    private static Mesh Make(string name, Func<MeshData> make) => new(typeof(Guns), $"Gun-{name}", recipe, make);

    private static MeshData Assemble(params (string Bone, Sculpture Clay, Bounds Bounds, float Cell)[] pieces)
    {
        var whole = new MeshData();
        foreach ((string bone, Sculpture sculpture, Bounds bounds, float cell) in pieces)
        {
            MeshData piece = SurfaceNets.Build(sculpture, bounds, cell, WeaponPainter.PaintAt);
            byte index = (byte)HandsSkeleton.Shared.Index(bone);
            for (int i = 0; i < piece.Vertices.Count; i++)
            {
                piece.Vertices[i] = piece.Vertices[i] with { Bones = new Byte4(index, 0, 0, 0), Weights = new Byte4(255, 0, 0, 0) };
            }

            // Half a turn and a mirror: the muzzle points ahead, and right stays right.
            whole.Append(piece, Matrix4x4.CreateRotationY(MathF.PI), bone);
        }

        return whole.Mirrored();
    }
}
