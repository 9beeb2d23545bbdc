/*
 * Adds a ridged tent to the kit: two side walls, two roof slopes, a back wall, gables, front
 * posts, a light and one collider. At turns local metres into world positions, with the open front
 * at +z. Sheet lays cloth as two faces, one for each side, while crosses and gables are single
 * faces whose corner order decides where they face.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A field hospital's tent, open to the front.</summary>
internal static class Tent
{
    private const float Wide = 4.4f,
        Deep = 6f,
        Wall = 1.7f,
        Ridge = 3.1f;

    public static void Build(PlaceKit kit, Vector3 middle, float facing)
    {
        Quaternion rotation = Angles.ToRotation(0f, facing);
        Vector3 At(float x, float y, float z) => middle + Vector3.Transform(new Vector3(x, y, z), rotation);
        Vector3 canvas = new(0.66f, 0.69f, 0.64f),
            red = new(0.55f, 0.10f, 0.08f);
        QuadBatch cloth = kit[Surface.Plaster];
        void Sheet(Vector3 corner, Vector3 right, Vector3 up, Vector3 tint)
        {
            cloth.AddFace(corner, right, up, tint);
            cloth.AddFace(corner + right, -right, up, tint * 0.7f);
        }

        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            Vector3 foot = At(side * Wide / 2f, 0f, -Deep / 2f),
                along = At(side * Wide / 2f, 0f, Deep / 2f) - foot,
                up = Vector3.UnitY * Wall;
            Sheet(foot, along, up, canvas);
            // The roof starts 0.2 m outside the wall and 0.1 m below its top, so it overhangs and
            // covers the joint.
            Vector3 eaves = At(side * (Wide / 2f + 0.2f), Wall - 0.1f, -Deep / 2f);
            Sheet(eaves, along, At(0f, Ridge, -Deep / 2f) - eaves, canvas);
            kit.Painted.AddBox(At(side * Wide / 2f, Wall / 2f, Deep / 2f), new Vector3(0.07f, Wall, 0.07f), new Vector3(0.4f), rotation);

            // A cross on the roof, to be seen from the air.
            Vector3 slope = Vector3.Normalize(At(0f, Ridge, 0f) - At(side * (Wide / 2f + 0.2f), Wall - 0.1f, 0f));
            // Lifted about 0.1 m off the cloth so that the cross does not sink into it.
            // Multiplying by side reverses the edge on one slope, which makes the crosses face
            // outwards on both.
            Vector3 heart = At(side * Wide * 0.27f, (Wall + Ridge) / 2f + 0.06f, 0f),
                length = Vector3.Normalize(along) * side;
            cloth.AddFace(heart - length * 0.7f - slope * 0.22f, length * 1.4f, slope * 0.44f, red);
            cloth.AddFace(heart - length * 0.22f - slope * 0.7f, length * 0.44f, slope * 1.4f, red);
        }

        Sheet(At(Wide / 2f, 0f, -Deep / 2f), At(-Wide / 2f, 0f, -Deep / 2f) - At(Wide / 2f, 0f, -Deep / 2f), Vector3.UnitY * Wall, canvas * 0.9f);
        // The gables list their corners in opposite turns, so they face away from each other.
        cloth.AddTriangle(At(-Wide / 2f, Wall, -Deep / 2f), At(Wide / 2f, Wall, -Deep / 2f), At(0f, Ridge, -Deep / 2f), canvas * 0.9f);
        cloth.AddTriangle(At(Wide / 2f, Wall, Deep / 2f), At(-Wide / 2f, Wall, Deep / 2f), At(0f, Ridge, Deep / 2f), canvas);
        kit.AddLight(At(0f, 2.3f, 0.6f), new Vector3(2.6f, 2.3f, 1.6f), 0.9f);
        // One box for the whole tent, its open front included, so the inside cannot be entered.
        kit.AddCollider(At(0f, 1.4f, 0f), new Vector3(Wide, 2.8f, Deep), facing, matter: Matter.Sacking);
    }
}
