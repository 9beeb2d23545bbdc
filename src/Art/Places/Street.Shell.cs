/*
 * Builds the fixed surroundings of the street: road and pavements, rows of houses on both sides,
 * the lanes between them and scattered litter. BuildShell runs the steps, and each adds faces to
 * the batches of the PlaceKit it is given. The street runs along z from Near to Far with x 0 in
 * the middle, and side, 1 or -1, mirrors the work to the other half. Houses and litter draw from
 * generators with fixed seeds, so adding or reordering a draw changes what comes after it.
 */
using System.Numerics;

namespace SableFen.Art.Places;

public static partial class Street
{
    /// <summary>
    /// AddHouse wraps its index around this list, but the closing house and the lane walls read
    /// entries 1 and 0 directly.
    /// </summary>
    private static readonly Vector3[] houseTints =
        [new(0.84f, 0.72f, 0.67f), new(0.78f, 0.80f, 0.82f), new(0.80f, 0.76f, 0.70f), new(0.70f, 0.77f, 0.75f)];

    private static void BuildShell(PlaceKit kit)
    {
        AddGround(kit);
        AddHouses(kit);
        foreach (float lane in lanes)
        {
            AddLane(kit, lane);
        }

        AddLitter(kit);
    }

    private static void AddGround(PlaceKit kit)
    {
        // Sky light is 0.55 at the kerb and full from 0.9 metres inwards. AddFloor asks for it at
        // strip edges alone, so it blends in a straight line between them.
        static float RoadOpen(float x) => Math.Clamp(0.55f + (RoadHalfWidth - MathF.Abs(x)) * 0.5f, 0f, 1f);
        static float PavementOpen(float x) => Math.Clamp(0.35f + (HouseLine - MathF.Abs(x)) * 0.5f, 0f, 1f);
        kit[Surface.Road].AddFloor(-RoadHalfWidth, RoadHalfWidth, Near, Far, 0f, new Vector3(0.72f, 0.74f, 0.78f), RoadOpen);
        foreach (float side in (ReadOnlySpan<float>)[1f, -1f])
        {
            // On the left side outer is less than inner. AddFloor walks from left to right and
            // would add nothing if they were swapped, hence Min and Max below.
            float inner = RoadHalfWidth * side, outer = HouseLine * side;
            kit.Concrete.AddFloor(
                MathF.Min(inner, outer), MathF.Max(inner, outer), Near, Far, PavementHeight, new Vector3(0.74f, 0.73f, 0.72f), PavementOpen);
            // The kerb runs from y -0.02 to 0.15, sunk a little so that no gap shows at the road.
            kit.Concrete.AddBox(
                new Vector3(inner, 0.065f, (Near + Far) / 2f), new Vector3(0.24f, 0.17f, Far - Near), new Vector3(0.80f, 0.80f, 0.78f));
        }

        // Dashes 1.9 long with gaps of 2.3, raised 4 millimetres so that they do not flicker
        // against the road.
        for (float z = Near + 2f; z < Far; z += 4.2f)
        {
            kit.Concrete.AddFace(
                new Vector3(-0.07f, 0.004f, z), new Vector3(0.14f, 0f, 0f), new Vector3(0f, 0f, 1.9f), new Vector3(0.78f, 0.77f, 0.68f));
        }
    }

    private static void AddHouses(PlaceKit kit)
    {
        var random = new Random(5);
        foreach (float side in (ReadOnlySpan<float>)[1f, -1f])
        {
            // Both sides have the same number of houses, so starting one apart gives facing houses
            // different surfaces and tints.
            int index = side > 0f ? 0 : 1;
            float from = Near;
            // The added last gap makes the final stretch end at Far. The lanes must be in rising
            // order, or a stretch would get a negative length.
            foreach (float gap in (float[])[.. lanes, Far + LaneHalfWidth])
            {
                float to = gap - LaneHalfWidth;
                // Fits whole houses of about 7.2 metres: a stretch of 20 gives 2.8, so three
                // houses of 6.67. A short stretch still gets one.
                int count = Math.Max(1, (int)MathF.Round((to - from) / 7.2f));
                for (int i = 0; i < count; i++)
                {
                    float near = from + (to - from) * i / count, far = from + (to - from) * (i + 1) / count;
                    AddHouse(kit, side, near, far, index++, random, isFirst: i == 0 && from > Near, isLast: i == count - 1 && to < Far);
                }

                from = gap + LaneHalfWidth;
            }
        }

        // A house across the street closes it behind the player.
        var back = new Wall(new Vector3(HouseLine, PavementHeight, Near), -Vector3.UnitX);
        new HouseFront(kit, back, HouseLine * 2f, 3, Surface.Brick, houseTints[1], random).Build();
    }

    private static void AddHouse(PlaceKit kit, float side, float near, float far, int index, Random random, bool isFirst, bool isLast)
    {
        // The wall starts at its left end as seen from the street, which is far on the right side
        // and near on the left; this turns its front to the road.
        Wall wall = side > 0f
            ? new Wall(new Vector3(HouseLine, PavementHeight, far), -Vector3.UnitZ)
            : new Wall(new Vector3(-HouseLine, PavementHeight, near), Vector3.UnitZ);
        int floors = 2 + random.Next(2);
        Surface surface = index % 2 == 0 ? Surface.Brick : Surface.Plaster;
        Vector3 tint = houseTints[index % houseTints.Length];
        new HouseFront(kit, wall, far - near, floors, surface, tint, random).Build();

        // Bare walls towards the lanes, and above lower neighbours.
        float height = HouseFront.HeightOf(floors), depth = LaneEnd - HouseLine;
        foreach (bool isFar in (ReadOnlySpan<bool>)[false, true])
        {
            bool atLane = isFar ? isLast : isFirst;
            // Houses have two or three floors, so a neighbour hides the wall up to two floors.
            // Starting 0.4 below that height leaves no gap.
            float low = atLane ? 0f : HouseFront.HeightOf(2) - 0.4f;
            float x = HouseLine * side, z = isFar ? far : near;
            // Picks the corner from which the face runs towards +x on the near wall and -x on the
            // far one, so that both look away from the house.
            bool startsInside = side > 0f != isFar;
            Vector3 corner = new(startsInside ? x : x + depth * side, PavementHeight + low, z);
            Vector3 right = new((startsInside ? depth : -depth) * side, 0f, 0f);
            kit[surface].AddFace(corner, right, Vector3.UnitY * (height - low), tint * 0.85f, atLane ? 0.3f : 0.7f, 0.9f);
        }
    }

    /// <summary>A narrow way between two houses, out of which the dead come; a wall with a gate closes it.</summary>
    private static void AddLane(PlaceKit kit, float middle)
    {
        foreach (float side in (ReadOnlySpan<float>)[1f, -1f])
        {
            float inner = HouseLine * side, outer = LaneEnd * side;
            kit.Concrete.AddFloor(
                MathF.Min(inner, outer), MathF.Max(inner, outer), middle - LaneHalfWidth, middle + LaneHalfWidth, PavementHeight,
                new Vector3(0.50f, 0.50f, 0.50f), x => Math.Clamp(0.75f - (MathF.Abs(x) - HouseLine) * 0.06f, 0.1f, 1f));
            var end = new Wall(
                new Vector3(outer, PavementHeight, middle + LaneHalfWidth * side), new Vector3(0f, 0f, -side));
            kit.Brick.AddFace(end.Origin, end.Right * LaneHalfWidth * 2f, Vector3.UnitY * 4.6f, houseTints[0] * 0.8f, 0.35f, 0.8f);
            // Half the gate's height and half its depth place its centre, so it stands on the
            // pavement with its back against the wall.
            kit.Painted.AddBox(end.At(LaneHalfWidth, 1.3f, 0.06f), new Vector3(2.4f, 2.6f, 0.12f), new Vector3(0.24f, 0.30f, 0.30f), end.Facing, 0.4f);
        }
    }

    private static void AddLitter(PlaceKit kit)
    {
        var random = new Random(21);
        for (int i = 0; i < 80; i++)
        {
            // Spreads x over -5 to 5 and z over -3 to 53, so pieces fall on both road and
            // pavement; the height below is chosen by x.
            float x = (random.NextSingle() - 0.5f) * 10f, z = -3f + random.NextSingle() * 56f;
            var turn = Quaternion.CreateFromYawPitchRoll(random.NextSingle() * 6f, 0.03f, 0.02f);
            // Gives 12 planks among the 80 pieces, from 0, 7, 14 up to 77; the rest are thin
            // sheets.
            bool isPlank = i % 7 == 0;
            kit.Painted.AddBox(
                new Vector3(x, MathF.Abs(x) > RoadHalfWidth ? 0.155f : 0.014f, z),
                isPlank ? new Vector3(1.2f, 0.035f, 0.14f) : new Vector3(0.21f, 0.004f, 0.29f),
                isPlank ? new Vector3(0.55f, 0.42f, 0.28f) : new Vector3(0.74f, 0.73f, 0.66f), turn);
        }
    }
}
