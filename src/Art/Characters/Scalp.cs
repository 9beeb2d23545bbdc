using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>Short, flat hair wherever it grows on a head: from the forehead round the ears to the nape. All thicker hair rises from it.</summary>
/// <param name="Forehead">The plane of the hairline. It faces the way the face does.</param>
internal sealed record Scalp(IDistanceField Skin, HalfSpace Forehead) : Shape
{
    private const float Length = 0.0024f;

    private static readonly HalfSpace nape = new(HeadShapes.At(0, -0.070f, -0.070f), Vector3.Normalize(new(0, -1, 0.25f)));
    private static readonly Ellipsoid ear = new(HeadShapes.At(0.081f, -0.010f, -0.008f), new(0.020f, 0.036f, 0.025f));

    private readonly IDistanceField head = Skin.Near(Hair.Crown, 0.12f);

    public override float Distance(Vector3 p)
    {
        float bare = MathF.Min(MathF.Min(Forehead.Distance(p), nape.Distance(p)), ear.Distance(p with { X = MathF.Abs(p.X) }));
        return bare < -0.03f ? -bare : MathF.Max(head.Distance(p, out _) - Length, -bare);
    }
}
