using System.Collections.Concurrent;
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

    private static readonly Dictionary<GunDesign, Mesh> meshes = designs.ToDictionary(gun => gun, GunMesh.Make);

    private static readonly ConcurrentDictionary<(GunDesign Gun, GloveStyle Style), Mesh> gloves = new();

    private static readonly ConcurrentDictionary<(GloveStyle Style, bool IsOpen), Mesh> throwing = new();

    private static readonly Material golden = HardMaterial.Plated(new Color(0.27f, 0.15f, 0.036f)),
        copper = HardMaterial.Plated(new Color(0.25f, 0.085f, 0.045f));

    /// <summary>The rifle: grenades are thrown with clips made for its hands.</summary>
    public static GunDesign Thrower { get; } = designs.OfType<AssaultRifle>().Single();

    public static Mesh Gloves => GlovesFor(Thrower);

    public static Mesh Grenade { get; } = GunMesh.Make("Grenade", Thrower, () => [(HandsSkeleton.LeftHand, [Weapons.Grenade.InHand()])]);

    public static Material Material => HardMaterial.Handled;

    public static IReadOnlyList<GunDesign> All => designs;

    /// <summary>Of a gun in the skin with this index. A skin without a look of its own shows the plain gun.</summary>
    public static Material MaterialOf(GunDesign gun, int skinIndex) =>
        skinIndex == gun.GoldenSkin ? golden
        : skinIndex == GunDesign.CopperSkin ? copper
        : Material;

    /// <summary>A gun by the name of its animations.</summary>
    public static GunDesign? Find(string name) => Array.Find(designs, gun => gun.Name == name);

    public static GunDesign Named(string name) => Find(name) ?? throw new KeyNotFoundException($"No gun is called {name}.");

    /// <summary>The hands that hold a gun.</summary>
    public static Mesh GlovesFor(GunDesign gun, GloveStyle? style = null) =>
        gloves.GetOrAdd((gun, style ?? GloveStyle.Work), key =>
            GunMesh.MakeHands(
                $"{key.Gun.Name}-{key.Style.Name}",
                key.Gun,
                key.Style,
                [(HandsSkeleton.RightHand, key.Gun.FiringHand), (HandsSkeleton.LeftHand, key.Gun.SupportHand)]
            )
        );

    /// <summary>The hand that throws a grenade, closed around it or open when it has let go.</summary>
    public static Mesh ThrowingGlove(GloveStyle style, bool isOpen) =>
        throwing.GetOrAdd((style, isOpen), key =>
            GunMesh.MakeHands(
                $"{(key.IsOpen ? "Thrown" : "Grenade")}-{key.Style.Name}",
                Thrower,
                key.Style,
                [(HandsSkeleton.LeftHand, key.IsOpen ? Weapons.Grenade.OpenHand : Weapons.Grenade.Hand)]
            )
        );

    /// <summary>A mesh whose parts hang on the bones of <see cref="HandsSkeleton"/>.</summary>
    public static Mesh MeshOf(GunDesign gun) => meshes[gun];

    /// <summary>"AK47" is the plain gun's, "AK47_4" that of a skin.</summary>
    [AssetFolder("GunMaterials/")]
    private static Material? MaterialAt(string path) =>
        path.Split('_') is [var name, .. var skin] && Find(name) is { } gun
            ? MaterialOf(gun, skin is [var number] && int.TryParse(number, out int index) ? index : 0)
            : null;
}
