using SableFen.Art.HardSurface;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>Every <see cref="GunDesign"/> there is, its mesh, and the gloves that hold it. Meshes are made on first use and kept on disk.</summary>
public static class Guns
{
    private static readonly GunDesign[] designs =
    [
        .. typeof(GunDesign)
            .Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(GunDesign)) && !type.IsAbstract)
            .Select(type => (GunDesign)Activator.CreateInstance(type)!)
            .OrderBy(gun => gun.Name, StringComparer.Ordinal),
    ];

    private static readonly Dictionary<GunDesign, Mesh> meshes = designs.ToDictionary(
        gun => gun,
        gun =>
            GunMesh.Make(gun.Name, () =>
                [
                    (HandsSkeleton.Gun, gun.Body()),
                    (HandsSkeleton.Magazine, gun.Magazine()),
                    (HandsSkeleton.Slide, gun.Slide()),
                    (HandsSkeleton.Grenade, gun.Shell()),
                ]
            )
    );

    private static readonly Dictionary<GunDesign, Mesh> gloves = designs.ToDictionary(
        gun => gun,
        gun =>
            GunMesh.Make($"{gun.Name}-gloves", () =>
                [(HandsSkeleton.RightHand, [Glove.Make(gun.FiringHand)]), (HandsSkeleton.LeftHand, [Glove.Make(gun.SupportHand)])]
            )
    );

    /// <summary>The rifle, whose left hand also throws grenades.</summary>
    public static GunDesign Thrower { get; } = designs.OfType<AssaultRifle>().Single();

    public static Mesh Gloves => gloves[Thrower];

    public static Mesh Grenade { get; } =
        GunMesh.Make("Grenade", () => [(HandsSkeleton.Grenade, [Weapons.Grenade.Make().Pitch(65).Move(Weapons.Grenade.Centre)])]);

    public static Material Material => HardMaterial.Handled;

    public static IReadOnlyList<GunDesign> All => designs;

    /// <summary>Gloves of live events; none is made yet.</summary>
    public static Material? GlovesNamed(string name) => null;

    /// <summary>A gun by the name of its animations. Guns without a design of their own borrow the rifle's.</summary>
    public static GunDesign Named(string name) => Array.Find(designs, gun => gun.Name == name) ?? Thrower;

    /// <summary>The hands that hold a gun.</summary>
    public static Mesh GlovesFor(GunDesign gun) => gloves[gun];

    /// <summary>A mesh whose parts hang on the bones of <see cref="HandsSkeleton"/>.</summary>
    public static Mesh MeshOf(GunDesign gun) => meshes[gun];
}
