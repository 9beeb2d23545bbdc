using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Fish crates and packing cases.</summary>
internal static class Crates
{
    /// <summary>A stack as high as a man, off whose front edge the dead jump.</summary>
    /// <param name="edge">Below the middle of that edge.</param>
    public static void AddStack(PlaceKit kit, Vector3 edge, float facing, int seed)
    {
        var random = new Random(seed);
        Quaternion turn = Angles.ToRotation(0f, facing);
        Vector3 right = Vector3.Transform(-Vector3.UnitX, turn), ahead = Vector3.Transform(Vector3.UnitZ, turn);
        for (int row = 0; row < 2; row++)
        {
            for (int i = -1; i <= 1; i++)
            {
                for (int back = 0; back < 2; back++)
                {
                    Vector3 centre = edge + right * (i * 1.12f + (random.NextSingle() - 0.5f) * 0.1f) - ahead * (0.55f + back * 1.12f) + Vector3.UnitY * (0.5f + row * 1.02f);
                    Add(kit, centre, 1f, facing + (random.NextSingle() - 0.5f) * 9f, random);
                }
            }
        }

        Add(kit, edge + right * 2.0f + ahead * 0.5f + Vector3.UnitY * 0.36f, 0.72f, facing + 24f, random);
        Add(kit, edge - right * 0.9f - ahead * 1.5f + Vector3.UnitY * 2.42f, 0.78f, facing - 14f, random);
        kit.Block(edge - ahead * 1.1f + Vector3.UnitY * 1.02f, new Vector3(3.4f, 2.04f, 2.2f), facing);
    }

    /// <summary>Boards between a frame.</summary>
    public static void Add(PlaceKit kit, Vector3 centre, float size, float yaw, Random random)
    {
        Quaternion turn = Angles.ToRotation(0f, yaw);
        Vector3 wood = Vector3.Lerp(new Vector3(0.62f, 0.52f, 0.40f), new Vector3(0.50f, 0.54f, 0.52f), random.NextSingle());
        kit.Timber.AddBox(centre, new Vector3(size * 0.94f), wood * 0.8f, turn);
        float half = size / 2f - 0.035f;
        foreach ((float a, float b) in ((float, float)[])[(-1f, -1f), (-1f, 1f), (1f, -1f), (1f, 1f)])
        {
            kit.Timber.AddBox(centre + Vector3.Transform(new Vector3(a * half, 0f, b * half), turn), new Vector3(0.08f, size, 0.08f), wood, turn);
            kit.Timber.AddBox(centre + Vector3.Transform(new Vector3(0f, a * half, b * half), turn), new Vector3(size, 0.08f, 0.08f), wood, turn);
            kit.Timber.AddBox(centre + Vector3.Transform(new Vector3(a * half, b * half, 0f), turn), new Vector3(0.08f, 0.08f, size), wood, turn);
        }
    }
}
