/*
 * Models one supply case and shows it in the scene. Make lays out the parts in centimetres, the
 * static mesh bakes them through its function, and Build passes that one mesh to LootMesh.Show at
 * each call.
 */
using SableFen.Art.HardSurface;
using SableFen.Art.Loot;
using SableFen.Engine;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Fighters;

/// <summary>What a fighter finds behind a cover: a case of the harbour watch with its lamp on, 40 cm long.</summary>
public static class SupplyBox
{
    /// <summary>
    /// All boxes share this mesh, so a change made to it for one of them shows on the others too.
    /// </summary>
    private static readonly Mesh mesh = new("fighter/supply-box", () => LootMesh.Bake(Make())) { HasLods = false };

    /// <summary>It stands on its origin.</summary>
    public static SceneObject Build(SceneObject parent) => LootMesh.Show("Supplies", parent, mesh);

    private static Part Make()
    {
        Finish paint = LootMesh.Paint(new(0.28f, 0.33f, 0.22f)),
            white = LootMesh.Paint(new(0.82f, 0.81f, 0.74f)),
            strap = LootMesh.Paint(new(0.72f, 0.44f, 0.12f));
        // The body ends at 14 and the lid starts at 14.6. The soot box, a little narrower than
        // both, runs from 13 to 16 and closes that seam with a dark line.
        return Group(
            Box(paint, 40, (-13, 13), (0, 14), 1.2f, 2),
            Box(paint, 41, (-13.6f, 13.6f), (14.6f, 21), 1.6f, 3),
            Box(Finish.Soot, 39, (-12.6f, 12.6f), (13, 16), 0),
            Box(strap, 3.4f, (-13.9f, 13.9f), (-0.2f, 21.3f), 0.5f).Pair(12.5f),
            Box(Finish.Steel, 4.6f, (13.4f, 14.8f), (11.5f, 17), 0.5f).Pair(12.5f),
            Box(white, 9, (-4.5f, 4.5f), (20.8f, 21.4f), 0.1f),
            Box(LootMesh.Paint(new(0.10f, 0.42f, 0.30f)), 2, (-3.4f, 3.4f), (21.3f, 21.7f), 0.1f),
            Box(LootMesh.Paint(new(0.10f, 0.42f, 0.30f)), 6.8f, (-1, 1), (21.3f, 21.7f), 0.1f),
            Wire(Finish.Phosphate, 0.8f, "-6,10,13 -5,7,15.5 5,7,15.5 6,10,13"),
            Wire(Finish.Phosphate, 0.8f, "-20,11,-5 -22.5,8,-4 -22.5,8,4 -20,11,5").Pair(),
            Box(Finish.Lamp(0.35f, 1f, 0.55f), 5, (13, 14), (16.5f, 18.5f), 0),
            Box(Finish.Phosphate, 2.4f, (-12, 12), (-0.8f, 0.4f), 0.3f).Pair(16)
        );
    }
}
