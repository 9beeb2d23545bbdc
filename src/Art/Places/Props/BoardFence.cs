/*
 * Builds one fence mesh from nine upright boards and two cross rails, and pairs it with a timber
 * material. The random seed is fixed, so the fence has the same ragged outline at every run.
 */
using System.Numerics;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Boards and doors that people nailed together across a gap. It stands on its own, because it falls.</summary>
public static class BoardFence
{
    public const float Wide = 2.8f,
        High = 1.55f;

    public static readonly Mesh Mesh = new(Make);

    public static readonly Material Material = new Material(ShaderKind.Surface) { Texture = Paving.Timber }.With("gloss", 0.12f);

    private static MeshData Make()
    {
        var boards = new QuadBatch(SurfaceMaterials.RepeatsOf(Surface.Timber)) { Board = SurfaceMaterials.Board };
        var random = new Random(6);
        for (int i = 0; i < 9; i++)
        {
            // Heights run from 0.82 to 1.12 times High, about 1.27 to 1.74, so some boards rise
            // above High. Centres are 0.31 apart and boards 0.28 wide, which leaves narrow gaps
            // between them.
            float high = High * (0.82f + random.NextSingle() * 0.3f),
                x = (i - 4f) * Wide / 9f;
            Vector3 wood = Vector3.Lerp(new Vector3(0.62f, 0.52f, 0.42f), new Vector3(0.44f, 0.50f, 0.48f), random.NextSingle());
            boards.AddBox(new Vector3(x, high / 2f, 0f), new Vector3(0.28f, high, 0.05f), wood, Angles.ToRotation(0f, 0f, (random.NextSingle() - 0.5f) * 5f));
        }

        foreach ((float y, float roll) in ((float, float)[])[(0.45f, 2f), (1.15f, -3f)])
        {
            boards.AddBox(new Vector3(0f, y, -0.06f), new Vector3(Wide, 0.16f, 0.06f), new Vector3(0.58f, 0.46f, 0.34f), Angles.ToRotation(0f, 0f, roll));
        }

        return boards.Mesh;
    }
}
