/*
 * Puts up a roofed shelter round a post's position, turned by its yaw. Everything is laid out in
 * the post's own space, with X across and Z ahead, and the local function At carries it into the
 * world. Posts and roof get colliders as well; beams, braces and the lamp are only drawn.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A sheet-iron roof on four posts over the player. It ends where the eyes begin.</summary>
internal static class Shelter
{
    /// <summary>
    /// Front and Back are distances along Z from the post, so the roof is not centred on it: its
    /// middle lies at 0.175.
    /// </summary>
    private const float HalfWide = 3.1f,
        Front = 2.75f,
        Back = -2.4f;

    /// <summary>Metres ahead of the player at which the front posts stand, clear of what is built for the post before.</summary>
    private const float FrontPosts = 2.15f;

    public static void Build(PlaceKit kit, Post post, float height)
    {
        Quaternion rotation = Angles.ToRotation(0f, post.Yaw);
        var middle = post.Position;
        // Bars need only their end points from here, but boxes also need the rotation, or they
        // would stay square to the world.
        Vector3 At(float x, float y, float z) => middle + Vector3.Transform(new Vector3(x, y, z), rotation);
        Vector3 wood = new(0.46f, 0.37f, 0.29f);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            foreach (float z in (ReadOnlySpan<float>)[FrontPosts, Back + 0.15f])
            {
                kit.Painted.AddBox(At(HalfWide * side * 0.97f, height / 2f, z), new Vector3(0.14f, height, 0.14f), wood, rotation);
                kit.AddCollider(At(HalfWide * side * 0.97f, height / 2f, z), new Vector3(0.16f, height, 0.16f), post.Yaw, SolidKind.Wood);
            }

            // A slanting brace from the post up to the front beam.
            kit.Painted.AddBar(At(HalfWide * side * 0.97f, height - 0.9f, FrontPosts), At(HalfWide * side * 0.7f, height - 0.05f, FrontPosts), 0.09f, wood);
            kit.Painted.AddBar(At(HalfWide * side * 0.97f, height - 0.02f, Back), At(HalfWide * side * 0.97f, height - 0.02f, Front), 0.12f, wood);
        }

        kit.Painted.AddBox(At(0f, height + 0.02f, Front - 0.08f), new Vector3(HalfWide * 2f, 0.12f, 0.1f), wood, rotation);
        kit.Painted.AddBox(At(0f, height + 0.02f, 0.4f), new Vector3(HalfWide * 2f, 0.12f, 0.1f), wood * 0.8f, rotation);
        Vector3 hook = At(-HalfWide * 0.8f, height - 0.42f, Front - 0.2f),
            light = new(2.1f, 1.25f, 0.55f),
            bulb = hook - Vector3.UnitY * 0.1f;
        // The cord ends at the roof's height, as the hook hangs 0.42 below it. World up serves
        // here because the shelter is only ever yawed.
        kit.Painted.AddBar(bulb + Vector3.UnitY * HangingLamp.Neck, hook + new Vector3(0f, 0.42f, 0f), 0.02f, wood * 0.4f);
        HangingLamp.Add(kit, bulb, light);
        kit.AddLight(bulb, light, 0.9f);
        kit.Iron.AddBox(
            At(0f, height + 0.12f, (Front + Back) / 2f),
            new Vector3(HalfWide * 2f + 0.3f, 0.05f, Front - Back + 0.2f),
            new Vector3(0.52f, 0.55f, 0.55f),
            rotation
        );
        // Thicker than the drawn sheet, 0.24 against 0.05, about the same middle. Its underside
        // therefore lies exactly at height, level with the tops of the posts.
        kit.AddCollider(
            At(0f, height + 0.12f, (Front + Back) / 2f),
            new Vector3(HalfWide * 2f + 0.3f, 0.24f, Front - Back + 0.2f),
            post.Yaw,
            SolidKind.Ceiling
        );
    }
}
