/*
 * Builds the meshes of supply chests from one design that varies by grade and by three finishes.
 * MakeBody and MakeLid put the parts together, and the constructor wraps them into four meshes:
 * body and lid apart for a scene, and two joined poses for pictures. The constructor is private,
 * so chests come from All, Driftwood and Captain. Build shows the body as root and hangs the lid
 * on it at the hinge.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Engine;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Loot;

/// <summary>A supply chest, long along z, its lock towards +x. The lid is a mesh of its own, with the hinge at its origin.</summary>
public sealed class ChestModel
{
    /// <summary>
    /// Name of the child that Build hangs on the root; turning that child opens the chest.
    /// </summary>
    public const string LidName = "Lid";

    /// <summary>
    /// In degrees, 15 past upright. Only the Opened mesh uses it, not Build.
    /// </summary>
    private const float OpenAngle = 105f;

    /// <summary>
    /// The rear upper edge of the body. Static members are set in the order of the text, so this
    /// and lining have their values before All creates its chests.
    /// </summary>
    private static readonly Vector3 hinge = new(-25, 36, 0);

    private static readonly Finish lining = new(new(0.16f, 0.15f, 0.15f), 0, 0.1f, 0, Grain.Mesh, 30);

    private readonly Finish shell,
        trim,
        lamp;
    /// <summary>
    /// Runs from 0 to 4. It sets the height of the lid and the number of small lamps on the body,
    /// and from 3 upwards adds a lamp to the lid.
    /// </summary>
    private readonly int grade;

    private ChestModel(string name, int grade, Finish shell, Finish trim, Finish lamp)
    {
        (Name, this.grade, this.shell, this.trim, this.lamp) = (name, grade, shell, trim, lamp);
        Body = new($"chest/{name}/body", () => LootMesh.Bake(MakeBody())) { HasLods = false };
        Lid = new($"chest/{name}/lid", () => LootMesh.Bake(MakeLid())) { HasLods = false };
        Whole = new($"chest/{name}", () => LootMesh.Bake(Group(MakeBody(), MakeLid().Move(hinge)))) { HasLods = false };
        // Roll has to come before Move: the lid then turns about its own origin, the hinge. The
        // other way round it would swing about the origin of the chest.
        Opened = new($"chest/{name}/open", () => LootMesh.Bake(Group(MakeBody(), MakeLid().Roll(-OpenAngle).Move(hinge)))) { HasLods = false };
    }

    /// <summary>
    /// Chests of equal grade share their shape: Gold, Tide and Warden differ only in name and
    /// finishes. Driftwood and Captain are not in this list, so a loop over it passes them by.
    /// </summary>
    public static IReadOnlyList<ChestModel> All { get; } =
    [
        new("Free", 0, Finish.Laminate with { GrainSize = 60 }, Finish.Phosphate, Finish.Lamp(1f, 0.8f, 0.45f)),
        new("Silver", 1, LootMesh.Paint(new(0.25f, 0.32f, 0.25f)), Metal(0.66f, 0.68f, 0.7f), Finish.Lamp(0.8f, 1f, 0.85f)),
        new("Gold", 2, LootMesh.Paint(new(0.42f, 0.12f, 0.09f)), Metal(0.8f, 0.58f, 0.2f), Finish.Lamp(1f, 0.75f, 0.25f)),
        new("Platinum", 3, LootMesh.Paint(new(0.13f, 0.25f, 0.42f)), Metal(0.74f, 0.8f, 0.84f), Finish.Lamp(0.35f, 0.8f, 1f)),
        new("Diamond", 4, LootMesh.Paint(new(0.24f, 0.13f, 0.36f)), Metal(0.82f, 0.7f, 0.42f), Finish.Lamp(0.85f, 0.5f, 1f)),
        // Of live events, then of the battle pass.
        new("Tide", 2, LootMesh.Paint(new(0.09f, 0.3f, 0.31f)), Metal(0.72f, 0.46f, 0.3f), Finish.Lamp(0.4f, 1f, 0.85f)),
        new("Storm", 3, LootMesh.Paint(new(0.12f, 0.14f, 0.18f)), Metal(0.5f, 0.56f, 0.64f), Finish.Lamp(0.6f, 0.75f, 1f)),
        new("Warden", 2, LootMesh.Paint(new(0.36f, 0.27f, 0.1f)), Metal(0.6f, 0.6f, 0.56f), Finish.Lamp(1f, 0.85f, 0.4f)),
        new("Marshal", 3, LootMesh.Paint(new(0.4f, 0.08f, 0.12f)), Metal(0.84f, 0.66f, 0.32f), Finish.Lamp(1f, 0.55f, 0.4f)),
    ];

    /// <summary>The two crates of a crate event. They are opened for tokens and never owned.</summary>
    public static ChestModel Driftwood { get; } =
        new("Driftwood", 0, LootMesh.Paint(new(0.33f, 0.28f, 0.2f)), Metal(0.5f, 0.52f, 0.5f), Finish.Lamp(0.55f, 1f, 0.85f));

    /// <inheritdoc cref="Driftwood"/>
    public static ChestModel Captain { get; } =
        new("Captain", 3, LootMesh.Paint(new(0.3f, 0.11f, 0.07f)), Metal(0.86f, 0.64f, 0.24f), Finish.Lamp(1f, 0.78f, 0.3f));

    public string Name { get; }

    public Mesh Body { get; }

    public Mesh Lid { get; }

    /// <summary>Closed, for pictures.</summary>
    public Mesh Whole { get; }

    /// <summary>With its lid thrown back, for pictures.</summary>
    public Mesh Opened { get; }

    /// <summary>
    /// Uses the separate meshes, so the lid can swing by a rotation alone, its mesh having the
    /// hinge at its origin.
    /// </summary>
    public SceneObject Build()
    {
        SceneObject root = LootMesh.Show(Name, null, Body);
        LootMesh.Show(LidName, root, Lid, hinge);
        return root;
    }

    private static Finish Metal(float red, float green, float blue) => new(new(red, green, blue), 1f, 0.72f, 0.3f, GrainSize: 40);

    /// <summary>
    /// Stands on y = 0, centred along z. Paired pieces are made at the negative end and repeated:
    /// the corner trim starts at -42.5 and its copy at -42.5 + 77.5 = 35. The last entry sets a
    /// centred row of lamps 6 apart: grade 3 gives -6, 0 and 6, grade 2 gives -3 and 3, grade 0
    /// none. The divisor must stay 2f, as whole-number division would put grade 2 at 0 and 6.
    /// </summary>
    private Part MakeBody() =>
        Group([
            Plan(shell, (2, 36), "-40,-24 40,-24 40,24 -40,24 | -36,-20 36,-20 36,20 -36,20", 1),
            Box(shell, 46, (-39, 39), (1, 5)),
            Box(lining, 40, (-36, 36), (20, 26), 0),
            Plan(lamp, (24, 26.6f), "-36,-20 36,-20 36,20 -36,20 | -33.6,-17.6 33.6,-17.6 33.6,17.6 -33.6,17.6", 0),
            Plan(trim, (0, 4), "-42,-26 42,-26 42,26 -42,26 | -38,-22 38,-22 38,22 -38,22").Repeat(2, y: 32.3f),
            Box(trim, 7, (-42.5f, -35), (0, 35), 1).Pair(23).Repeat(2, z: 77.5f),
            Box(trim, 2, (-25, -18), (3, 33)).Pair(24.6f).Repeat(2, z: 43),
            Pin(Finish.Steel, 1.2f, 2, -21.5f, 10, 0.4f).Move(x: 26).Repeat(3, y: 8).Repeat(2, z: 43),
            Slab(trim, 3, "-9,34 9,34 9,20 0,13 -9,20").Move(x: 26),
            Slab(lamp, 2, "0,31 4.5,25 0,18.5 -4.5,25", 0.3f).Move(x: 27.4f),
            Wire(trim, 1.2f, "-9,24,40 -9,20,46 9,20,46 9,24,40"),
            Wire(trim, 1.2f, "-9,24,-40 -9,20,-46 9,20,-46 9,24,-40"),
            .. Enumerable.Range(0, grade).Select(i => Box(lamp, 1, (-1.5f, 1.5f), (6.5f, 9.5f), 0).Move(24.3f, 0, (i - (grade - 1) / 2f) * 6)),
        ]);

    private Part MakeLid()
    {
        // From 9 at grade 0 to 17 at grade 4. Arch writes the outline at that height, and more
        // makes it larger for the trims: at grade 2, Arch(1) runs from -1 to 51 and up to 14. It
        // formats only whole numbers; a formatted fraction could bring a comma in some cultures,
        // and commas part the coordinates here.
        int rise = 9 + 2 * grade;

        // The trims reach a little below the shell, or the two would flicker where an open lid shows its inside.
        string Arch(int more) =>
            $"{-more},{(more > 0 ? "-0.3" : "0")} {50 + more},{(more > 0 ? "-0.3" : "0")} {50 + more},5 41,{rise + more}r8 9,{rise + more}r8 {-more},5";
        // The bands at -25 to -18 repeat by 43 as on the body, so they meet when the lid is shut.
        // The lamp of the higher grades spans rise - 1 to rise + 1.5, at grade 3 from 14 to 16.5,
        // so its foot is sunk into the top.
        return Group([
            Bar(shell, (-40, 40), Arch(0), 1),
            Bar(trim, (-25, -18), Arch(1)).Repeat(2, z: 43),
            Bar(trim, (-42.5f, -36), Arch(2)).Repeat(2, z: 78.5f),
            Box(trim, 3, (-6, 6), (-2, 7)).Move(x: 52),
            Rod(trim, 2, (-30, -14)).Repeat(2, z: 44),
            .. grade >= 3 ? [Box(lamp, 12, (-9, 9), (rise - 1, rise + 1.5f), 1).Move(x: 25)] : Array.Empty<Part>(),
        ]);
    }
}
