using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>One sheet of a figure: skin, shirt, trousers, gear. Later layers cover earlier ones.</summary>
/// <param name="Cell">The cell size in metres: what the smallest detail needs, and no less.</param>
/// <param name="Only">The body parts this layer belongs to; none for all.</param>
public sealed record Layer(Sculpture Sculpture, float Cell, params BodyPart[] Only)
{
    /// <summary>Ends further back than flesh where a limb is torn off.</summary>
    public bool IsCloth { get; init; }

    /// <summary>Lost with one part, and not cut off where that ends: long hair.</summary>
    public bool IsWhole { get; init; }

    /// <summary>Goes round both legs below the hips, instead of round each.</summary>
    public bool Hangs { get; init; }

    /// <summary>For what <see cref="Hangs"/>: narrow enough to fall between the thighs of who sits, instead of spanning them.</summary>
    public bool SinksBetweenLegs { get; init; }

    public Bounds? Within { get; init; }

    /// <summary>Of hair: where it thins out, and one sees through it.</summary>
    internal HairEdge? Edge { get; init; }

    /// <summary>Thin pieces on this layer, each with the body part that it is lost with.</summary>
    public IReadOnlyList<(Shell Shell, BodyPart Part)> Shells { get; init; } = [];
}

/// <summary>A piece of clothing, cut to the body it is worn by.</summary>
public delegate IEnumerable<Layer> Garment(Tailor tailor);

/// <summary>How a material looks on one person.</summary>
public readonly record struct Dye(Vector3 Clean, Vector3 Dirty)
{
    /// <summary>Above 0 for what is hard or greasy instead of woven.</summary>
    public float Gloss { get; init; }

    /// <summary>Stripes or checks of a second colour; metres from one to the next.</summary>
    public float Stripes { get; init; }

    public bool IsChecked { get; init; }

    public Vector3 Second { get; init; }

    /// <summary>Worn cloth: paler than when it was bought.</summary>
    public static Dye Of(float r, float g, float b)
    {
        Vector3 color = Vector3.Lerp(new(r, g, b), new((r + g + b) / 3), 0.18f);
        return new(color, color * 0.5f + new Vector3(0.035f, 0.025f, 0.005f));
    }
}

public enum Complexion
{
    Ashen,
    Pale,
    Sallow,
    Brown,
    Livid,

    /// <summary>Warm: nobody bit this one.</summary>
    Living,
}

/// <summary>Everything that makes one dead person somebody. Written as tables: see the lists of each kind.</summary>
public sealed record Look(string Name)
{
    /// <summary>Whose body and clothes these are: two people may share them, and a mesh.</summary>
    public string Body { get; private init; } = Name;

    public Measures Build { get; init; } = new(Bulk: 0.97f, Belly: 0, ShoulderHalfWidth: 0.185f, HipHalfWidth: 0.092f);

    /// <summary>Metres in the bind pose down to which cloth is dyed as the top is, unless it is trousers: the longest rags of a coat end above it.</summary>
    public float Waist { get; init; } = 0.62f;

    /// <summary>What is worn above covers the thighs, and is no suit in one piece.</summary>
    internal bool HasSkirt => Waist is > 0 and < 0.6f;

    /// <summary>1 for the skeleton's own 1.78 metres.</summary>
    public float Height { get; init; } = 1;

    public Face Face { get; init; } = new();

    public Complexion Skin { get; init; }

    public bool IsAlive => Skin == Complexion.Living;

    /// <summary>Among the living: hollow cheeks, jowls, and a nose that never stopped growing.</summary>
    public bool IsOld { get; init; }

    public HairCut Hair { get; init; }

    public Beard Beard { get; init; }

    /// <summary>Some of the clothes are worn on the head.</summary>
    public bool HasHeadgear { get; init; }

    public Vector3 HairColor { get; init; } = new(0.23f, 0.18f, 0.13f);

    /// <summary>Coal dust over everything, thickest on face and hands. 0 to 1.</summary>
    public float Soot { get; init; }

    public IReadOnlyList<Wound> Wounds { get; init; } = [];

    /// <summary>Singlets, and frocks without a jacket, bare the shoulders, which therefore need their muscles.</summary>
    public bool IsSleeveless { get; init; }

    /// <summary>From the skin outwards.</summary>
    public IReadOnlyList<Garment> Clothes { get; init; } = [];

    public IReadOnlyDictionary<MaterialId, Dye> Dyes { get; init; } = new Dictionary<MaterialId, Dye>();

    /// <summary>Unless curlers, a knot or a cap of its own are in the way.</summary>
    public bool TakesHats { get; init; } = true;

    /// <summary>Something is written on it, which no mirror may turn round.</summary>
    public bool IsLettered { get; init; }

    /// <summary>From 0 to 1: nobody has his veins and bruises where his neighbour does.</summary>
    internal float Spots => Body.Sum(letter => letter) * 7 % 64 / 64f;

    /// <summary>What most of the trunk is covered with.</summary>
    internal Dye MainCloth => Woven.First();

    /// <summary>Trousers and top are one piece, whose colour changes at the <see cref="Waist"/>.</summary>
    internal bool IsSuit => !Dyes.Keys.Any(part => part is MaterialId.Coat or MaterialId.Vest or MaterialId.Shirt);

    /// <summary>Cloth above the waist, from the outside inwards.</summary>
    internal IEnumerable<Dye> Woven =>
        ((MaterialId[])[MaterialId.Coat, MaterialId.Vest, MaterialId.Shirt, MaterialId.Trousers])
            .Where(Dyes.ContainsKey)
            .Select(part => Dyes[part])
            .Where(dye => dye.Gloss == 0);

    public BodyBias Bias { get; init; } = new();

    /// <summary>Somebody else with this body and these clothes.</summary>
    internal Look With(OtherHead other) =>
        this with
        {
            Name = other.Name,
            Face = other.Face,
            Hair = other.Hair,
            Beard = other.Beard,
            HairColor = other.HairColor,
            HasHeadgear = other.HasHeadgear,
            TakesHats = other.TakesHats,
            Wounds = [.. Wounds.Where(wound => !wound.IsOnHead), .. other.Wounds],
            Clothes = other.Worn,
            Dyes = Dyes.Concat(other.Dyes).GroupBy(dye => dye.Key).ToDictionary(dye => dye.Key, dye => dye.Last().Value),
        };
}
