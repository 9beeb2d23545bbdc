using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A police trestle that walkers vault and all others go round. Shots pass below its plank.</summary>
public static class Hurdle
{
    private const float Width = 2.2f,
        Height = 0.95f,
        Ahead = 0.45f,
        Plank = 0.16f;
    private const int Stripes = 7;

    /// <summary>One before each of the post's way points that has a fence to leap.</summary>
    public static void AddAll(PlaceKit kit, Post post)
    {
        foreach (WayPoint point in post.Entries.All.SelectMany(entry => entry.WayPoints).Where(point => point.Leap == Leap.Fence))
        {
            Build(kit, point.PositionAt(post), post.Facing(point.Bearing));
        }
    }

    private static void Build(PlaceKit kit, Vector3 takeOff, float facing)
    {
        Quaternion rotation = Angles.ToRotation(0f, facing);
        Vector3 At(float x, float y, float z = 0f) => takeOff + Vector3.Transform(new Vector3(x, y, Ahead + z), rotation);
        for (int i = 0; i < Stripes; i++)
        {
            Vector3 paint = i % 2 == 0 ? new(0.66f, 0.17f, 0.13f) : new(0.80f, 0.78f, 0.70f);
            kit.Painted.AddBox(At((i + 0.5f) * Width / Stripes - Width / 2f, Height - Plank / 2f), new Vector3(Width / Stripes, Plank, 0.06f), paint, rotation);
        }

        Vector3 wood = new(0.52f, 0.46f, 0.36f);
        foreach (float x in (ReadOnlySpan<float>)[-0.95f, 0.95f])
        {
            kit.Painted.AddBar(At(x, 0f, -0.3f), At(x, Height - 0.05f, -0.05f), 0.06f, wood);
            kit.Painted.AddBar(At(x, 0f, 0.3f), At(x, Height - 0.05f, 0.05f), 0.06f, wood);
            kit.Painted.AddBar(At(x, 0.35f, -0.2f), At(x, 0.35f, 0.2f), 0.05f, wood);
        }

        kit.AddCollider(At(0f, Height - Plank / 2f), new Vector3(Width, Plank, 0.06f), facing, SolidKind.Wood);
    }
}
