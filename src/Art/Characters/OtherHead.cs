using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>
/// Makes somebody else of a <see cref="Look"/>: hair, beard, glasses and the face are what one knows people by. It takes a quarter of the
/// memory of a whole look, since both share a mesh.
/// </summary>
/// <param name="Body">The name of the look whose body and clothes these are.</param>
public sealed record OtherHead(string Name, string Body)
{
    public Face Face { get; init; } = new();

    public HairCut Hair { get; init; }

    public Beard Beard { get; init; }

    public Vector3 HairColor { get; init; } = new(0.23f, 0.18f, 0.13f);

    /// <inheritdoc cref="Look.HasHeadgear"/>
    public bool HasHeadgear { get; init; }

    public bool TakesHats { get; init; } = true;

    /// <summary>What is on the head.</summary>
    public IReadOnlyList<Garment> Worn { get; init; } = [];

    public IReadOnlyDictionary<MaterialId, Dye> Dyes { get; init; } = new Dictionary<MaterialId, Dye>();

    /// <summary>Beside those of the body.</summary>
    public IReadOnlyList<Wound> Wounds { get; init; } = [];
}
