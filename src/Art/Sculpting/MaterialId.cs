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
}

/// <summary>One point of a finished surface, as a painter sees it.</summary>
/// <param name="AmbientOcclusion">Ambient occlusion factor: 1 in the open, near 0 in deep creases.</param>
/// <param name="Convexity">0 on flat ground, towards 1 on sharp outer edges, where things wear.</param>
public readonly record struct SurfacePoint(Vector3 Position, Vector3 Normal, MaterialId MaterialId, float AmbientOcclusion, float Convexity);

/// <summary>The look of one point. Blood and wear are soft amounts; the shader gives them hard, ragged borders.</summary>
public readonly record struct Paint(Vector3 Color, float Gloss = 0.1f, float Blood = 0, float Weave = 0, float Wear = 0);
