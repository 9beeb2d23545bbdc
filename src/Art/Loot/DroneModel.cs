/*
 * Models the drones from hard-surface parts and hangs them together as scene objects. The
 * constructor runs for the entries of All and gives each Mesh a lambda that bakes parts sized by
 * the drone's own fields. Build sets up hull, gun, muzzle and rotors as separate objects so that
 * gun and rotors can turn by themselves, while Whole bakes the same parts into one mesh at the
 * same offsets. An offset changed for one of the two must be changed for the other.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Engine;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Loot;

/// <summary>A drone that flies along z: a hull with ducts, a rotor in each, and a gun that tilts under it.</summary>
public sealed class DroneModel
{
    public const string GunName = "Gun",
        MuzzleName = "Muzzle",
        RotorName = "Rotor";

    /// <summary>
    /// The gun's place under the hull, in centimetres. The hull's post ends here, at y -8 and z 3,
    /// so moving one without the other leaves the gun hanging in the air.
    /// </summary>
    private static readonly Vector3 mount = new(0, -8, 3);

    private readonly Vector3[] ducts;
    /// <summary>
    /// The inner radius of a ring, and the z of the barrel's tip from the gun's origin, both in
    /// centimetres.
    /// </summary>
    private readonly float duct,
        barrel;
    private readonly bool isHeavy;
    private readonly Mesh hull,
        gun,
        rotor;

    private DroneModel(string name, bool isHeavy, float duct, float barrel, Vector3[] ducts)
    {
        (Name, this.isHeavy, this.duct, this.barrel, this.ducts) = (name, isHeavy, duct, barrel, ducts);
        hull = new($"drone/{name}/hull", () => LootMesh.Bake(MakeHull())) { HasLods = false };
        gun = new($"drone/{name}/gun", () => LootMesh.Bake(MakeGun())) { HasLods = false };
        rotor = new($"drone/{name}/rotor", () => LootMesh.Bake(MakeRotor())) { HasLods = false };
        Whole = new($"drone/{name}", () => LootMesh.Bake(Group([MakeHull(), MakeGun().Move(mount), .. ducts.Select(at => MakeRotor().Move(at))])))
        {
            HasLods = false,
        };
    }

    public static IReadOnlyList<DroneModel> All { get; } =
    [
        new("Drone_Gull", false, 8.5f, 19, [new(-17, 3, 13), new(17, 3, 13), new(-17, 3, -13), new(17, 3, -13)]),
        new("Drone_Heron", true, 12.5f, 34, [new(-22, 4, 2), new(22, 4, 2)]),
    ];

    /// <summary>Its icon's name in the mod table.</summary>
    public string Name { get; }

    /// <summary>In one piece, for pictures.</summary>
    public Mesh Whole { get; }

    public SceneObject Build()
    {
        SceneObject root = LootMesh.Show(Name, null, hull);
        SceneObject turret = LootMesh.Show(GunName, root, gun, mount);
        // The muzzle has no mesh and bypasses Show, so it converts units itself: a barrel of 19
        // puts it at 0.19. As a child of the turret it follows the gun's tilt.
        _ = new SceneObject(MuzzleName, turret) { LocalPosition = new(0, 0, barrel * LootMesh.Centimetre) };
        Array.ForEach(ducts, at => LootMesh.Show(RotorName, root, rotor, at));
        return root;
    }

    private Part MakeHull()
    {
        Finish paint = LootMesh.Paint(isHeavy ? new(0.3f, 0.4f, 0.5f) : new(0.74f, 0.74f, 0.68f));
        Finish stripe = LootMesh.Paint(isHeavy ? new(0.6f, 0.16f, 0.1f) : new(0.85f, 0.5f, 0.12f));
        // Invariant keeps the decimal point in cultures that write a comma, which would break up
        // the outline's numbers. A duct of 8.5 gives radii 8.5 and 9.9.
        Part ring = Ring(stripe, FormattableString.Invariant($"-2,{duct} 2,{duct} 2,{duct + 1.4f} -2,{duct + 1.4f}"), bevel: 0.4f, sides: 20).Pitch(90);
        return Group([
            Slab(paint, 13, "-15,-3r2 -13,5r3 4,7r8 17,1r2 15,-4r2 0,-5", 2.5f),
            Box(Finish.Polymer, 8, (-11, -1), (5, 8), 1),
            Rod(Finish.Polymer, 3.2f, (13, 18)),
            Rod(Finish.Lamp(0.4f, 1f, 0.85f), 2.2f, (17, 18.6f)),
            Box(Finish.Lamp(1f, 0.3f, 0.15f), 6, (-15.4f, -13), (0, 1.6f), 0),
            Post(Finish.Phosphate, 2.5f, 3, (-8, -3)),
            Post(Finish.Steel, 0.35f, -10, (7, 16), 0).Move(x: 3),
            .. ducts.SelectMany(at =>
                (Part[])
                    [
                        ring.Move(at),
                        Post(Finish.Phosphate, 2, 0, (-4, -0.5f)).Move(at),
                        Wire(Finish.Polymer, 1.3f, [new(0, 0, at.Z / 3), at with { Y = at.Y - 3 }]),
                    ]
            ),
            .. isHeavy
                ? (Part[])
                    [
                        Rod(paint, 1.8f, (-34, -12), 2),
                        Slab(stripe, 1.2f, "-36,1 -27,1 -33,13 -38,13", 0.4f),
                        Plan(stripe, (1.5f, 2.7f), "-29,0 -36,9 -36,-9", 0.4f),
                    ]
                : [],
        ]);
    }

    private Part MakeGun() =>
        Group(
            Box(Finish.Blued, 5.5f, (-7, 7), (-2.6f, 2.6f)),
            Pin(Finish.Olive, 3.6f, 9, -2, -1),
            Rod(Finish.Phosphate, 1.1f, (6, barrel), 0, 0.2f).Pair(isHeavy ? 0.01f : 1.4f),
            Box(Finish.Steel, isHeavy ? 3.4f : 5.6f, (barrel - 4, barrel - 1), (-1.5f, 1.5f), 0.4f)
        );

    /// <summary>
    /// The blade stops 0.5 short of the ring: a duct of 8.5 gives -8 to 8. The hub starts at -0.5,
    /// where the hull's post under it ends.
    /// </summary>
    private Part MakeRotor() => Group(Box(Finish.Polymer, 2.2f, (0.5f - duct, duct - 0.5f), (0, 0.5f), 0.2f), Post(Finish.Steel, 1.3f, 0, (-0.5f, 1.6f), 0.3f));
}
