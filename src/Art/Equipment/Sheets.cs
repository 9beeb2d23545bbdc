using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Equipment;

/// <summary>How far a rim reaches on one side, and how high its edge ends: above 0 it curls up, below it hangs.</summary>
public readonly record struct RimSide(float Reach, float Rise);

/// <summary>
/// The rim of a hat: a thin sheet all around the crown, of another shape in front, behind and at the sides. Too thin to
/// be sculpted, so it is bent from a ring of quads.
/// </summary>
public sealed record Rim(Vector3 Centre, float Crown, float HalfThickness, RimSide Front, RimSide Back, RimSide Side)
{
    private const int Around = 56,
        Along = 7;

    /// <summary>Metres by which its edge rises and falls on the way round. Cloth and felt have lost their shape; pressed steel has not.</summary>
    public float Wave { get; init; } = 0.016f;

    public MeshData Build(MaterialId materialId, Func<SurfacePoint, Paint> painter)
    {
        var mesh = new MeshData();
        foreach (float face in (ReadOnlySpan<float>)[1, -1])
        {
            int first = mesh.Vertices.Count;
            for (int i = 0; i <= Around; i++)
            {
                for (int j = 0; j <= Along; j++)
                {
                    float angle = MathF.Tau * i / Around,
                        along = j / (float)Along;
                    Vector3 across = At(angle + 0.02f, along) - At(angle - 0.02f, along),
                        outwards = At(angle, along + 0.02f) - At(angle, along - 0.02f);
                    Vector3 normal = Vector3.Normalize(Vector3.Cross(outwards, across)) * face;
                    Vector3 place = At(angle, along) + normal * (HalfThickness * (1 - along * along * along));
                    var point = new SurfacePoint(place, normal, materialId, face > 0 ? 1 : 0.45f, Convexity: along > 0.99f ? 0.6f : 0);
                    mesh.Vertices.Add(painter(point).ToVertex(point));
                    if (i < Around && j < Along)
                    {
                        int a = first + i * (Along + 1) + j,
                            b = a + 1,
                            c = b + Along + 1,
                            d = a + Along + 1;
                        (b, d) = face > 0 ? (b, d) : (d, b);
                        mesh.AddQuad(a, b, c, d);
                    }
                }
            }
        }

        return mesh;
    }

    private Vector3 At(float angle, float along)
    {
        float ahead = MathF.Cos(angle),
            share = ahead * ahead;
        RimSide end = ahead > 0 ? Front : Back;
        float reach = float.Lerp(Side.Reach, end.Reach, share),
            rise = float.Lerp(Side.Rise, end.Rise, share);
        float wave = (Noise.At(new Vector3(MathF.Sin(angle), ahead, Crown * 90) * 2.3f) - 0.5f) * Wave * along;
        float away = float.Lerp(Crown, reach, along),
            height = rise * MathF.Sign(along) * MathF.Pow(MathF.Abs(along), 1.5f) + wave;
        return Centre + new Vector3(MathF.Sin(angle) * away, height, ahead * away);
    }
}

/// <summary>An upright board, facing +Z and bent back at its sides.</summary>
public sealed record BentBoard(Vector3 Centre, Vector2 HalfSize, float HalfThickness, float Corner, float Bend = 0) : Shape
{
    public override float Distance(Vector3 p)
    {
        Vector3 offset = p - Centre;
        float depth = MathF.Abs(offset.Z + Bend * offset.X * offset.X) - HalfThickness;
        Vector2 q = Vector2.Abs(new(offset.X, offset.Y)) - HalfSize + new Vector2(Corner);
        float outline = Vector2.Max(q, Vector2.Zero).Length() + MathF.Min(MathF.Max(q.X, q.Y), 0) - Corner;
        return MathF.Max(depth * 0.85f, outline);
    }
}
