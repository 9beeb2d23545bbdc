using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A sheet-iron roof on four posts over the warden. It ends where the eyes begin.</summary>
internal static class Shelter
{
    private const float HalfWide = 2.75f, Front = 2.75f, Back = -2.4f;

    public static void Build(PlaceKit kit, Post post, float height)
    {
        Quaternion turn = Angles.ToRotation(0f, post.Yaw);
        var middle = new Vector3(post.X, 0f, post.Z);
        Vector3 At(float x, float y, float z) => middle + Vector3.Transform(new Vector3(x, y, z), turn);
        Vector3 wood = new(0.50f, 0.44f, 0.37f);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            foreach (float z in (ReadOnlySpan<float>)[Front - 0.15f, Back + 0.15f])
            {
                kit.Timber.AddBox(At(HalfWide * side * 0.97f, height / 2f, z), new Vector3(0.14f, height, 0.14f), wood, turn);
                kit.Block(At(HalfWide * side * 0.97f, height / 2f, z), new Vector3(0.16f, height, 0.16f), post.Yaw);
            }

            kit.Timber.AddBar(At(HalfWide * side * 0.97f, height - 0.9f, Front - 0.15f), At(HalfWide * side * 0.7f, height - 0.05f, Front - 0.15f), 0.09f, wood);
            kit.Timber.AddBar(At(HalfWide * side * 0.97f, height - 0.02f, Back), At(HalfWide * side * 0.97f, height - 0.02f, Front), 0.12f, wood);
        }

        kit.Timber.AddBox(At(0f, height + 0.02f, Front - 0.08f), new Vector3(HalfWide * 2f, 0.12f, 0.1f), wood, turn);
        kit.Timber.AddBox(At(0f, height + 0.02f, 0.4f), new Vector3(HalfWide * 2f, 0.12f, 0.1f), wood * 0.8f, turn);
        kit.Iron.AddBox(At(0f, height + 0.12f, (Front + Back) / 2f), new Vector3(HalfWide * 2f + 0.3f, 0.05f, Front - Back + 0.2f), new Vector3(0.52f, 0.55f, 0.55f), turn);
        kit.Block(At(0f, height + 0.12f, (Front + Back) / 2f), new Vector3(HalfWide * 2f + 0.3f, 0.24f, Front - Back + 0.2f), post.Yaw, SolidKind.Ceiling);
    }
}
