using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Sculpting;

/// <summary>What a piece of a sculpture is made of. Painters turn it into colours.</summary>
public enum MaterialId
{
    Skin,
    Hair,
    Eye,
    Lid,
    Mouth,
    Tooth,
    Gore,
    Bone,
    Shirt,
    Tie,
    Trousers,
    Vest,
    Coat,
    Apron,
    Cap,
    Strap,
    Stripe,
    Leather,
    Helmet,
    Visor,
    Badge,
    Steel,
    Polymer,
    Brass,
    Glove,
    Sleeve,
    CarPaint,
    Glass,
    Rubber,
    Chrome,
    HeadLamp,
    Stone,
    Lip,

    /// <summary>The sky on a lens.</summary>
    Glint,

    /// <summary>Trousers that reach up to the chest.</summary>
    Bib,

    /// <summary>What one sees of hair between the strands that lie on it: dark.</summary>
    HairBeneath,
}

/// <summary>One point of a finished surface, as a painter sees it.</summary>
/// <param name="AmbientOcclusion">Ambient occlusion factor: 1 in the open, near 0 in deep creases.</param>
/// <param name="Convexity">0 on flat ground, towards 1 on sharp outer edges, where things wear.</param>
public readonly record struct SurfacePoint(Vector3 Position, Vector3 Normal, MaterialId MaterialId, float AmbientOcclusion, float Convexity);

/// <summary>The look of one point. Blood, wear, grime and rust are soft amounts from 0 to 1; the shader gives them ragged borders.</summary>
/// <param name="Gloss">About 0.1 for skin and cloth. Above 0.5 is wet or polished: wounds, eyes, metal.</param>
/// <param name="Blood">Spatter from 0.1, dried from 0.5, wet from 0.8.</param>
/// <param name="Weave">0 shows pores and veins, 1 threads and creases. <see cref="OfTrousers"/> is dyed as trousers are, however high it is worn.</param>
public readonly record struct Paint(Vector3 Color, float Gloss = 0.1f, float Blood = 0, float Weave = 0, float Wear = 0, float Grime = 0.25f, float Rust = 0)
{
    public const float OfTrousers = 0.95f;

    /// <summary>The weave of cloth that no dye colours.</summary>
    public const float Undyed = 0.85f;

    /// <summary>Locks of hair are dyed by themselves, and each has edges of its own, which would shine as grey dots.</summary>
    public bool IsHair { get; init; }

    /// <summary>Of hair: the share of its strands that have ended before this point, from 0 to 1.</summary>
    public float Thinness { get; init; }

    public Vertex ToVertex(in SurfacePoint point) =>
        new()
        {
            Position = point.Position,
            Normal = point.Normal,
            Tint = Byte4.Of(Color.X, Color.Y, Color.Z, point.AmbientOcclusion),
            Paint = Byte4.Of(Blood, Gloss, Weave, Wear),
            TexCoord = new Vector2(Grime, IsHair ? -1 - Thinness : Rust),
        };
}
