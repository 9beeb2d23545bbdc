/*
 * Builds the mods' cartridge meshes, an untimed and a timed one for each icon word. All runs the
 * constructor, which derives the name and joins Cartridge and Emblem into a single mesh. The icon
 * word serves both in the name and as the key of Emblem's switch, so a word changed in All must be
 * changed there too.
 */
using SableFen.Art.HardSurface;
using SableFen.Engine;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Loot;

/// <summary>A mod: a cartridge with its emblem on both faces, which look along x. Limited-time ones are amber, with a fuse.</summary>
public sealed class ModModel
{
    /// <summary>
    /// The emblem's thickness along x. The cartridge's frame is 6 thick, so 7.5 leaves 0.75
    /// standing out on each face; at 6 or less it would no longer stand out.
    /// </summary>
    private const float Relief = 7.5f;

    private static readonly Finish bone = LootMesh.Paint(new(0.78f, 0.76f, 0.68f));

    private ModModel(string icon, bool isTimed)
    {
        Name = isTimed ? $"Mod_{icon}_Timed" : $"Mod_{icon}";
        Mesh = new($"mod/{Name}", () => LootMesh.Bake(Group(Cartridge(isTimed), Emblem(icon)))) { HasLods = false };
    }

    /// <summary>
    /// Each icon yields its untimed mod first and then its timed one: Mod_Freeze, Mod_Freeze_Timed.
    /// </summary>
    public static IReadOnlyList<ModModel> All { get; } =
    [
        .. from icon in "InstantReload MoreBullet Freeze Explode ReloadSpeed FireRate Piercing SampleKill SampleTotal SampleHead".Split(' ')
        from isTimed in (bool[])[false, true]
        select new ModModel(icon, isTimed),
    ];

    /// <summary>Its icon's name in the mod table.</summary>
    public string Name { get; }

    public Mesh Mesh { get; }

    /// <summary>
    /// The outline after the bar cuts a window in the frame, and the rubber box backs it, 4 thick
    /// against 6. Six contacts 4.9 apart run from z -14 to 14. The fuse's caps, at -15 to -12 and 4
    /// to 7, cover both ends of its lamp.
    /// </summary>
    private static Part Cartridge(bool isTimed) =>
        Group([
            Slab(
                LootMesh.Paint(isTimed ? new(0.66f, 0.38f, 0.1f) : new(0.2f, 0.46f, 0.42f)),
                6,
                "-18,-17 18,-17 18,12 12,18 -18,18 | -15,-14 15,-14 15,10.5 10.5,15 -15,15"
            ),
            Box(Finish.Rubber, 4, (-15.5f, 15.5f), (-15, 15.2f), 0).Trim(Slab(Finish.Rubber, 9, "-17,-16 17,-16 17,11 11,17 -17,17", 0)),
            Box(Finish.Brass, 2, (-14, -10.5f), (-21.5f, -16), 0.3f).Repeat(6, z: 4.9f),
            .. isTimed
                ? [Rod(Finish.Lamp(1f, 0.7f, 0.25f), 1.8f, (-13, 5), 19.5f), Rod(Finish.Steel, 2.4f, (-15, -12), 19.5f).Repeat(2, z: 19)]
                : Array.Empty<Part>(),
        ]);

    /// <summary>
    /// A word without its own case gets the last shape, as SampleHead does, so a misspelt word
    /// draws that shape and throws nothing. Freeze is one arm repeated six times, then turned by 90
    /// degrees to face along x as the slabs do.
    /// </summary>
    private static Part Emblem(string icon) =>
        icon switch
        {
            "InstantReload" => Shape(Finish.Lamp(1f, 0.85f, 0.3f), "4,13 -8,-2 -1,-2 -4,-13 8,3 1,3"),
            "MoreBullet" => Group(Shape(bone, "-8,7 2,7 3,-2 8,-9 -1,-13 -7,-3"), Shape(Finish.Brass, "-8,8.5 1,8.5 5,10.5 1,12.5 -8,12.5")),
            "Freeze" => Bar(Finish.Lamp(0.55f, 0.85f, 1f), (-Relief / 2, Relief / 2), "-1,0 1,0 1,6 4,9 3,10 1,8.5 1,12.5 -1,12.5 -1,8.5 -3,10 -4,9 -1,6", 0.2f)
                .Radial(6)
                .Yaw(90),
            "Explode" => Shape(Finish.Lamp(1f, 0.42f, 0.18f), "0,13 3,5 10,9 6,2 13,-1 6,-4 8,-11 1,-6 -3,-12 -4,-5 -12,-6 -6,0 -11,7 -3,5"),
            "ReloadSpeed" => Shape(bone, "9,-3 5,-11r6 -11,-10r9 -11,9r9 2,9 2,13 11,7 2,1 2,5 -7,5r5 -7,-6r5 3,-7r3 5,-2"),
            "FireRate" => Shape(Finish.Brass with { Metal = 0.3f, Color = new(0.85f, 0.66f, 0.3f) }, "-11,-11 -5,-11 -5,4 -8,12 -11,4").Repeat(3, z: 8),
            "Piercing" => Group(Shape(bone, "-13,-2 5,-2 5,-6 14,0 5,6 5,2 -13,2"), Shape(Finish.RedPaint, "-5,4 -1,4 -1,12 -5,12").Repeat(2, y: -16)),
            "SampleKill" => Group(Shape(bone, "-4,12 4,12 3,4 5.5,-1 -5.5,-1 -3,4"), Shape(Finish.Lamp(0.5f, 1f, 0.4f), "-6,-2 6,-2 11,-12r2 -11,-12r2")),
            "SampleTotal" => Group(
                Shape(
                    Finish.Lamp(0.5f, 1f, 0.4f),
                    "-11,-11 11,-11 11,3 -11,3 | -1.5,-9 1.5,-9 1.5,-5.5 5,-5.5 5,-2.5 1.5,-2.5 1.5,1 -1.5,1 -1.5,-2.5 -5,-2.5 -5,-5.5 -1.5,-5.5"
                ),
                Shape(bone, "-12,4 12,4 12,8 5,8 5,12 -5,12 -5,8 -12,8")
            ),
            _ => Shape(bone, "-11,12r9 11,12r9 11,-5r3 6,-6 6,-12 -6,-12 -6,-6 -11,-5r3 | -7.5,-2r2 -2,-2r2 -2,4r2 -7.5,4r2 | 2,-2r2 7.5,-2r2 7.5,4r2 2,4r2"),
        };

    private static Part Shape(Finish finish, string outline) => Slab(finish, Relief, outline, 0.3f);
}
