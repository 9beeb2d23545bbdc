/*
 * Adds one market stall to the kit: four posts, a table with a front board, a sloping striped
 * cloth, nine fish and one collider. It is laid out in metres around its own middle, and At turns
 * and shifts each point into the world. Boxes are given the rotation too, because At moves only
 * their centres.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A market stall: a table under striped cloth. Fish still lies on some.</summary>
internal static class Stall
{
    public static void Build(PlaceKit kit, Vector3 middle, float yaw, Vector3 cloth)
    {
        const float wide = 3f,
            deep = 1.7f,
            high = 2.25f;
        Quaternion rotation = Angles.ToRotation(0f, yaw);
        Vector3 At(float x, float y, float z) => middle + Vector3.Transform(new Vector3(x, y, z), rotation);
        Vector3 wood = new(0.48f, 0.40f, 0.31f),
            pale = new(0.74f, 0.71f, 0.62f);
        foreach (float x in (ReadOnlySpan<float>)[-wide / 2f, wide / 2f])
        {
            kit.Painted.AddBox(At(x, high / 2f, deep / 2f), new Vector3(0.07f, high, 0.07f), wood, rotation);
            // The back posts are 0.4 m taller, so their centre rises by half of that and their
            // feet stay on the ground.
            kit.Painted.AddBox(At(x, high / 2f + 0.2f, -deep / 2f), new Vector3(0.07f, high + 0.4f, 0.07f), wood, rotation);
        }

        kit.Timber.AddBox(At(0f, 0.84f, 0.1f), new Vector3(wide, 0.07f, 1.1f), wood * 1.1f, rotation);
        kit.Timber.AddBox(At(0f, 0.5f, 0.6f), new Vector3(wide, 0.6f, 0.05f), wood, rotation);
        const int stripes = 10;
        for (int i = 0; i < stripes; i++)
        {
            float left = -wide / 2f - 0.15f + i * (wide + 0.3f) / stripes,
                width = (wide + 0.3f) / stripes;
            Vector3 front = At(left + width, high - 0.02f, deep / 2f + 0.35f),
                right = At(left, high - 0.02f, deep / 2f + 0.35f) - front;
            Vector3 slope = At(left + width, high + 0.45f, -deep / 2f) - front,
                own = i % 2 == 0 ? cloth : pale;
            kit.Painted.AddFace(front, right, slope, own);
            // The same sheet from its other corner with the edge reversed, so that it faces the
            // other way, darker as its shaded side.
            kit.Painted.AddFace(front + right, -right, slope, own * 0.55f);
            kit.Painted.AddFace(front - Vector3.UnitY * 0.2f, right, Vector3.UnitY * 0.2f, own);
        }

        // Seeded by the stall's x, so a rebuilt stall has the same fish.
        var random = new Random((int)(middle.X * 13f));
        for (int i = 0; i < 9; i++)
        {
            Vector3 fish = Vector3.Lerp(new Vector3(0.46f, 0.52f, 0.56f), new Vector3(0.62f, 0.40f, 0.36f), random.NextSingle());
            // The fish lie on the table's top, at 0.84 + 0.035 = 0.875 m. Their spread of 1.3 by
            // 0.35 m keeps them within its edges however they are turned.
            kit.Painted.AddBox(
                At((random.NextSingle() - 0.5f) * 2.6f, 0.91f, 0.1f + (random.NextSingle() - 0.5f) * 0.7f),
                new Vector3(0.11f, 0.07f, 0.36f),
                fish,
                Angles.ToRotation(0f, random.Next(360))
            );
        }

        // Covers the table only, up to 0.9 m, not the posts or the cloth.
        kit.AddCollider(At(0f, 0.45f, 0.1f), new Vector3(wide, 0.9f, 1.1f), yaw, SolidKind.Wood);
    }
}
