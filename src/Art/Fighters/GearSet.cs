using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Fighters;

/// <summary>
/// Gear for every slot, in one mesh with a part for each. Pieces of all sets fit together: they meet at the same seams, which
/// belts, boots and shoulder pieces hide.
/// </summary>
public sealed class GearSet
{
    /// <summary>The value by which a material, and every copy of it, names its set: 1 for the first.</summary>
    internal const string MaterialValue = "set";

    private const float Coarseness = 1.2f;

    private static readonly string[] partNames = Enum.GetNames<SkinSlot>();

    private GearSet(int index, Look look, Func<GearFitting, IEnumerable<GearPiece>> pieces)
    {
        Name = look.Name;
        Mesh = new Mesh($"fighter/{Name}", () => GearSculptor.Build(look, pieces, Coarseness)) { PartNames = partNames };
        Material = WardenFace.Apply(Patterns.Painted(2.9f).With("pores", 0.3f), isBearded: index == 0).With(MaterialValue, index + 1);
    }

    /// <summary>In the order of their gear's numbers.</summary>
    public static IReadOnlyList<GearSet> All { get; } =
    [new(0, DockerGear.Look, DockerGear.Pieces), new(1, WatchGear.Look, WatchGear.Pieces), new(2, DiverGear.Look, DiverGear.Pieces)];

    public string Name { get; }

    public Mesh Mesh { get; }

    public Material Material { get; }

    /// <summary>"docker.head" is a piece of a set, as the gear table names it; "run_icon" is the mark over covers.</summary>
    [AssetFolder("Fighters/")]
    private static object? At(string name) =>
        name == "run_icon" ? FighterMarks.RunIcon : All.FirstOrDefault(set => name.StartsWith(set.Name + ".", StringComparison.Ordinal))?.Material;

    /// <summary>The set that a material was made for.</summary>
    public static GearSet? Of(Material? material) =>
        material != null && (int)material.GetFloat(MaterialValue) is > 0 and var number && number <= All.Count ? All[number - 1] : null;
}
