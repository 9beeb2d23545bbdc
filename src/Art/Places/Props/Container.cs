using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A low steel container, as high as a stack of crates, with its long side to the front.</summary>
internal static class Container
{
    private const float Wide = 5.2f, High = 2.04f, Deep = 2.2f;

    /// <param name="edge">Below the middle of the edge that the dead jump off.</param>
    public static void Build(PlaceKit kit, Vector3 edge, float facing, Vector3 paint)
    {
        Quaternion turn = Angles.ToRotation(0f, facing);
        Vector3 middle = edge + Vector3.Transform(new Vector3(0f, High / 2f, -Deep / 2f - 0.1f), turn);
        Vector3 At(float x, float y, float z) => middle + Vector3.Transform(new Vector3(x, y, z), turn);
        kit.Iron.AddBox(middle, new Vector3(Wide - 0.1f, High - 0.16f, Deep - 0.1f), paint, turn);
        foreach (float y in (ReadOnlySpan<float>)[-1f, 1f])
        {
            foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
            {
                kit.Painted.AddBox(At(0f, y * (High / 2f - 0.06f), side * (Deep / 2f - 0.05f)), new Vector3(Wide, 0.13f, 0.13f), paint * 0.8f, turn);
                kit.Painted.AddBox(At(side * (Wide / 2f - 0.06f), 0f, y * (Deep / 2f - 0.05f)), new Vector3(0.14f, High, 0.14f), paint * 0.8f, turn);
                kit.Painted.AddBox(At(side * (Wide / 2f - 0.06f), y * (High / 2f - 0.06f), 0f), new Vector3(0.13f, 0.13f, Deep), paint * 0.8f, turn);
            }
        }

        kit.Block(middle, new Vector3(Wide, High, Deep), facing, SolidKind.Iron);
    }
}
