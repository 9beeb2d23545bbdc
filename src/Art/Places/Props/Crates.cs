/*
 * Stacks wooden crates into a heap with one collider. AddStack places them from a seed, so the
 * same seed gives the same heap, and Add draws each crate as a panelled box in a frame. Both take
 * numbers from one Random, so an extra draw anywhere changes all that follows.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Fish crates and packing cases.</summary>
internal static class Crates
{
    /// <summary>A heap higher than a man, to stand behind something.</summary>
    public static void AddStack(PlaceKit kit, Vector3 middle, float facing, int seed)
    {
        const float RowHeight = 1.02f;
        var random = new Random(seed);
        Quaternion rotation = Angles.ToRotation(0f, facing);
        Vector3 At(float x, float y, float z) => middle + Vector3.Transform(new Vector3(x, y, z), rotation);
        float top = RowHeight;
        for (int row = 0; row < 2; row++)
        {
            for (int i = -1; i <= 1; i++)
            {
                // The bottom row is always whole and draws no number here. Above it, each crate
                // draws afresh from -1 to 2 and is left out when it hits its own place, a chance
                // of one in four.
                if (row == 0 || i != random.Next(-1, 3))
                {
                    // Follows the middle column only: 2.04 if its upper crate is there, else 1.02.
                    // The small crate added last therefore rests on the middle one either way.
                    top = i == 0 ? RowHeight * (row + 1) : top;
                    Add(
                        kit,
                        At(i * 1.12f + (random.NextSingle() - 0.5f) * 0.1f, 0.5f + row * RowHeight, 0f),
                        1f,
                        facing + (random.NextSingle() - 0.5f) * 9f,
                        random
                    );
                }
            }
        }

        Add(kit, At(2.05f, 0.36f, 0.3f), 0.72f, facing + 24f, random);
        Add(kit, At(-0.05f, top + 0.38f, 0f), 0.74f, facing - 14f, random);
        // One box for both rows, whichever upper crates are left out. The small crates beside and
        // on top are not covered.
        kit.AddCollider(At(0f, 1.02f, 0f), new Vector3(3.4f, 2.04f, 1.1f), facing, SolidKind.Wood);
    }

    /// <summary>Boards between a frame.</summary>
    public static void Add(PlaceKit kit, Vector3 centre, float size, float yaw, Random random)
    {
        Quaternion rotation = Angles.ToRotation(0f, yaw);
        Vector3 wood = Vector3.Lerp(new Vector3(0.62f, 0.52f, 0.40f), new Vector3(0.50f, 0.54f, 0.52f), random.NextSingle());
        kit.Timber.AddBox(centre, new Vector3(size * 0.94f), wood * 0.8f, rotation);
        float half = size / 2f - 0.035f;
        // Four pairs of signs, with one beam along each axis, make the twelve edges of the frame.
        // The beams stand slightly proud of the panels, which are only 0.94 of the size.
        foreach ((float a, float b) in ((float, float)[])[(-1f, -1f), (-1f, 1f), (1f, -1f), (1f, 1f)])
        {
            kit.Painted.AddBeam(centre + Vector3.Transform(new Vector3(a * half, 0f, b * half), rotation), new Vector3(0.08f, size, 0.08f), wood, rotation);
            kit.Painted.AddBeam(centre + Vector3.Transform(new Vector3(0f, a * half, b * half), rotation), new Vector3(size, 0.08f, 0.08f), wood, rotation);
            kit.Painted.AddBeam(centre + Vector3.Transform(new Vector3(a * half, b * half, 0f), rotation), new Vector3(0.08f, 0.08f, size), wood, rotation);
        }
    }
}
