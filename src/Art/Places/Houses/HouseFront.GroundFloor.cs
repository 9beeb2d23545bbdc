/*
 * Fills the lowest storey of a front, from the foot of the wall to GroundHeight, in one of two
 * ways that Build chooses between. The usual one splits the width into a cell for a door and a
 * cell for a shop, cuts an opening into each and fills it; the plain one sets a row of windows or
 * leaves a gateway open. Door, shop and windows all draw from the shared random, so their order
 * decides how the floors above turn out.
 */
using System.Numerics;

namespace SableFen.Art.Places;

public sealed partial class HouseFront
{
    private static readonly Vector3[] doorColors = [new(0.45f, 0.20f, 0.16f), new(0.19f, 0.32f, 0.30f), new(0.42f, 0.31f, 0.20f)];

    /// <summary>
    /// X is the distance from the middle of the door and Y the centre of the panel, to which
    /// AddDoor adds 0.1. The upper pair thus spans 1.21 to 2.09, inside a door leaf that ends at
    /// 2.28.
    /// </summary>
    private static readonly (float X, float Y, float Height)[] doorPanels =
    [
        (-0.24f, 0.62f, 0.62f),
        (0.24f, 0.62f, 0.62f),
        (-0.24f, 1.55f, 0.88f),
        (0.24f, 1.55f, 0.88f),
    ];

    private void BuildGroundFloor()
    {
        // The door is 1.2 wide and keeps 0.5 from whichever end it is given.
        float doorLeft = random.Next(2) == 0 ? 0.5f : width - 1.7f;
        var door = new Opening(doorLeft, doorLeft + 1.2f, 0.12f, 2.75f);
        bool isDoorLeft = doorLeft < width / 2f;
        // The cells meet 0.4 beyond the door. At a width of 8 with the door on the left, it spans
        // 0.5 to 1.7, the split is at 2.1 and the shop window runs from 2.4 to 7.7.
        float split = isDoorLeft ? door.Right + 0.4f : door.Left - 0.4f;
        Opening left = new(0f, split, 0f, GroundHeight),
            right = new(split, width, 0f, GroundHeight);
        (Opening doorCell, Opening shopCell) = isDoorLeft ? (left, right) : (right, left);
        AddWallAround(doorCell, door);
        AddDoor(door);
        var shop = new Opening(shopCell.Left + 0.3f, shopCell.Right - 0.3f, 0.60f, 2.65f);
        AddWallAround(shopCell, shop);
        AddShopWindow(shop);
    }

    private void BuildPlainFloor()
    {
        if (Gateway > 0f)
        {
            // The gateway takes the full width, so only the strip above it is built, without
            // windows.
            AddWall(0f, width, Gateway, GroundHeight);
            return;
        }

        // Rounding down makes bays at least 2.6 wide, so a hole of 1.4 keeps wall on both sides. A
        // width of 10 gives 3 bays of 3.33.
        int bays = (int)(width / 2.6f);
        float bay = width / bays;
        for (int i = 0; i < bays; i++)
        {
            float middle = (i + 0.5f) * bay;
            var hole = new Opening(middle - 0.7f, middle + 0.7f, 0.95f, 2.95f);
            AddWallAround(new Opening(i * bay, (i + 1) * bay, 0f, GroundHeight), hole);
            AddWindow(hole);
        }
    }

    private void AddDoor(Opening door)
    {
        Vector3 color = doorColors[random.Next(doorColors.Length)];
        // The parts are stacked without gaps: leaf from 0.12 to 2.28, crossbar to 2.36, then a
        // pane up to the top of the opening. Change one height and its neighbours must follow.
        kit.Painted.AddBox(wall.At(door.Middle, 1.20f, -Recess), new Vector3(1.10f, 2.16f, 0.06f), color, wall.Facing, 0.6f);
        foreach ((float x, float y, float height) in doorPanels)
        {
            kit.Painted.AddBox(wall.At(door.Middle + x, y + 0.1f, -Recess + 0.04f), new Vector3(0.34f, height, 0.03f), color * 1.25f, wall.Facing, 0.7f);
        }

        kit.Painted.AddBox(
            wall.At(door.Middle + 0.46f, 1.1f, -Recess + 0.07f),
            new Vector3(0.04f, 0.16f, 0.06f),
            new Vector3(0.85f, 0.70f, 0.40f),
            wall.Facing
        );
        AddPane(new Opening(door.Left, door.Right, 2.36f, door.High), isLit: random.Next(3) == 0);
        AddFrame(door, 0.08f, frame);
        Bar(door.Left, door.Right, 2.32f, 0.08f, frame, TrimSides.Under);
        kit.Concrete.AddBox(wall.At(door.Middle, 0.08f, 0.16f), new Vector3(1.5f, 0.16f, 0.5f), stone, wall.Facing);
        AddBand(door.Left - 0.15f, door.Right + 0.15f, door.High, 0.18f, 0.14f);
    }

    private void AddShopWindow(Opening shop)
    {
        AddPane(shop, isLit: false);
        AddFrame(shop, 0.09f, dark * 1.6f);
        // Counts panes, not bars: a shop 5.3 wide gives 4 panes and three bars between them.
        int bars = (int)(shop.Width / 1.3f);
        for (int i = 1; i < bars; i++)
        {
            float x = shop.Left + shop.Width * i / bars;
            Bar(x - 0.03f, x + 0.03f, (shop.Low + shop.High) / 2f, shop.Height, dark * 1.6f, TrimSides.Left | TrimSides.Right);
        }

        AddBand(shop.Left - 0.08f, shop.Right + 0.08f, shop.Low - 0.10f, 0.10f, 0.12f);
        // Three shops in five get a shutter. The two branches take different numbers of draws,
        // which also shifts the windows above.
        if (random.Next(5) < 3)
        {
            AddShutter(shop, closed: 0.45f + random.NextSingle() * 0.55f);
        }
        else
        {
            AddAwning(shop);
        }
    }

    private void AddShutter(Opening shop, float closed)
    {
        // Slats hang from the top at a pitch of 0.13, with a gap of 0.015 between them. A shop
        // 2.05 high gets 7 at closed 0.45 and 15 when closed is nearly 1.
        int slats = (int)(shop.Height * closed / 0.13f);
        for (int i = 0; i < slats; i++)
        {
            kit.Painted.AddTrim(
                wall.At(shop.Middle, shop.High - 0.065f - i * 0.13f, -0.07f),
                new Vector3(shop.Width, 0.115f, 0.05f),
                new Vector3(0.50f, 0.54f, 0.57f),
                wall.Facing,
                0.8f,
                TrimSides.Under
            );
        }
    }

    /// <summary>Striped cloth on a frame, sagging to one side.</summary>
    private void AddAwning(Opening shop)
    {
        Vector3 color = doorColors[random.Next(doorColors.Length)] * 1.3f,
            pale = new(0.74f, 0.70f, 0.60f);
        int stripes = Math.Max(4, (int)(shop.Width / 0.42f));
        float sag = (random.NextSingle() - 0.5f) * 0.3f,
            stripe = shop.Width / stripes;
        for (int i = 0; i < stripes; i++)
        {
            // The sag tilts the row of stripes by at most 0.075 at either end; every stripe is
            // itself level, so the edge descends in tiny steps.
            float left = shop.Left + i * stripe,
                low = 2.42f + sag * (i / (float)stripes - 0.5f);
            Vector3 from = wall.At(left, low, 1.15f),
                slope = wall.At(left, 3.05f, 0.02f) - from;
            Vector3 across = wall.Right * stripe,
                own = i % 2 == 0 ? color : pale;
            kit.Painted.AddFace(from, across, slope, own, 1f, 0.8f);
            // The underside: the same slope built from the other end, so that it faces down, and
            // darker.
            kit.Painted.AddFace(from + across, -across, slope, own * 0.5f, 0.4f, 0.2f);
            kit.Painted.AddFace(from - Vector3.UnitY * 0.16f, across, Vector3.UnitY * 0.16f, own, 0.9f, 0.9f);
        }
    }
}
