/*
 * Builds one front of a house on a wall frame, where positions are given as distance along the
 * wall, height above its foot and distance out of it. Build works upwards: the ground floor, the
 * rows of windows, the stone bands, a dark post at the left end and the chimneys. Each window cuts
 * its bay of wall into strips around a hole, then adds glass, frame, ledges and perhaps boards.
 * All parts share one random that the caller may go on using, so the order and number of draws are
 * part of the result.
 */
using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>One house: a ground floor with a door and a shop, and rows of windows above.</summary>
public sealed partial class HouseFront(PlaceKit kit, Wall wall, float width, int floors, Surface surface, Vector3 tint, Random random)
{
    private const float GroundHeight = 3.5f;
    private const float FloorHeight = 3f;
    /// <summary>
    /// How far openings go into the wall. Glass, bars and door are placed relative to it, the glass
    /// 0.02 before its end and the bars 0.05.
    /// </summary>
    private const float Recess = 0.20f;

    /// <summary>Of somebody on a terrace. He sees no ledge or sill from above that is higher.</summary>
    private const float HighestEye = 5f;

    private static readonly Vector3 stone = new(0.62f, 0.61f, 0.59f);
    private static readonly Vector3 frame = new(0.66f, 0.64f, 0.58f);
    private static readonly Vector3 dark = new(0.22f, 0.24f, 0.27f);

    /// <summary>
    /// The 0.34 is the height of the cornice that Build lays on the top floor. Roofs are set on
    /// this value, so both must change together.
    /// </summary>
    public static float HeightOf(int floors) => GroundHeight + floors * FloorHeight + 0.34f;

    /// <summary>An institution: rows of windows from the ground up, neither shops nor doors.</summary>
    public bool IsPlain { get; init; }

    /// <summary>How much of its foot is left out, for a gateway.</summary>
    public float Gateway { get; init; }

    public void Build()
    {
        if (IsPlain)
        {
            BuildPlainFloor();
        }
        else
        {
            BuildGroundFloor();
        }

        // Rounding down makes each bay at least 2.1 wide, enough for a hole of 1.04 with wall on
        // both sides. A width of 8 gives 3 bays of 2.67.
        int bays = (int)(width / 2.1f);
        float bay = width / bays;
        for (int floor = 0; floor < floors; floor++)
        {
            float low = GroundHeight + floor * FloorHeight;
            for (int i = 0; i < bays; i++)
            {
                float middle = (i + 0.5f) * bay;
                var hole = new Opening(middle - 0.52f, middle + 0.52f, low + 0.75f, low + 2.45f);
                AddWallAround(new Opening(i * bay, (i + 1) * bay, low, low + FloorHeight), hole);
                AddWindow(hole);
            }
        }

        float top = GroundHeight + floors * FloorHeight;
        // Runs from 3.45 to 3.67 and so covers the joint at 3.5, where the ground floor, with its
        // own division, meets the bays above.
        AddBand(0f, width, GroundHeight - 0.05f, 0.22f, 0.16f);
        AddBand(0f, width, top, 0.34f, 0.34f);
        AddBand(0f, width, top - 0.28f, 0.14f, 0.16f);
        kit.Painted.AddBox(wall.At(0.06f, top / 2f, 0.08f), new Vector3(0.11f, top, 0.11f), dark * 1.3f);
        AddChimneys(top);
    }

    /// <summary>They break the straight line of the roofs against the sky.</summary>
    private void AddChimneys(float top)
    {
        // Counts down so that the number, 0 to 2, is drawn once only. As the loop's limit it would
        // be drawn anew on every turn.
        for (int i = random.Next(3); i > 0; i--)
        {
            float along = width * (0.15f + 0.7f * random.NextSingle()),
                height = 0.9f + random.NextSingle() * 0.9f;
            // The foot is 0.3 above the top floor, a little below the upper edge of the cornice,
            // so no gap shows under the chimney.
            kit.Brick.AddBox(wall.At(along, top + 0.3f + height / 2f, -1.4f), new Vector3(0.9f, height, 0.6f), tint * 0.7f, wall.Facing);
            kit.Concrete.AddBox(wall.At(along, top + 0.3f + height, -1.4f), new Vector3(1.05f, 0.12f, 0.75f), stone * 0.8f, wall.Facing);
        }
    }

    private void AddWallAround(Opening cell, Opening hole)
    {
        // The strips below and above take the whole width of the cell, those beside the hole only
        // its height, so none overlap. Where a hole touches the edge of its cell, AddWall drops
        // the empty strip.
        AddWall(cell.Left, cell.Right, cell.Low, hole.Low);
        AddWall(cell.Left, cell.Right, hole.High, cell.High);
        AddWall(cell.Left, hole.Left, hole.Low, hole.High);
        AddWall(hole.Right, cell.Right, hole.Low, hole.High);
        Vector3 up = Vector3.UnitY * hole.Height,
            across = wall.Right * hole.Width,
            inwards = -wall.Out * Recess;
        QuadBatch batch = kit[surface];
        // The sides of the hole, from the wall's face back to Recess. Start point and order of
        // directions differ from face to face, so that each one looks into the hole.
        batch.AddFace(wall.At(hole.Left, hole.Low), inwards, up, tint * 0.8f, 0.5f, 0.4f);
        batch.AddFace(wall.At(hole.Right, hole.Low) + inwards, -inwards, up, tint * 0.8f, 0.5f, 0.4f);
        batch.AddFace(wall.At(hole.Left, hole.High), inwards, across, tint * 0.6f, 0.3f, 0.3f);
        // The sill is left out where nobody can look down on it: the first upper floor has its
        // sill at 4.25 and gets one, the next at 7.25 does not.
        if (hole.Low < HighestEye)
        {
            batch.AddFace(wall.At(hole.Left, hole.Low), across, inwards, tint * 0.8f, 0.5f, 0.4f);
        }
    }

    private void AddWall(float left, float right, float low, float high)
    {
        // Grows from 0.45 at the foot to 1 at a height of about 1.22. It depends on height alone,
        // so strips that meet at one level get the same value there.
        static float OpenAt(float height) => Math.Clamp(0.45f + height * 0.45f, 0f, 1f);
        if (right - left > 0.01f && high - low > 0.01f)
        {
            kit[surface].AddFace(wall.At(left, low), wall.Right * (right - left), Vector3.UnitY * (high - low), tint, OpenAt(low), OpenAt(high));
        }
    }

    private void AddWindow(Opening hole)
    {
        bool isLit = random.Next(9) == 0;
        AddPane(hole, isLit);
        AddFrame(hole, 0.07f, frame);
        Bar(hole.Left, hole.Right, hole.Low + hole.Height * 0.62f, 0.05f, frame, TrimSides.Under);
        Bar(hole.Middle - 0.025f, hole.Middle + 0.025f, hole.Low + hole.Height / 2f, hole.Height, frame, TrimSides.Left | TrimSides.Right);
        AddBand(hole.Left - 0.12f, hole.Right + 0.12f, hole.Low - 0.10f, 0.10f, 0.13f);
        AddBand(hole.Left - 0.10f, hole.Right + 0.10f, hole.High, 0.20f, 0.05f);
        // Only dark windows draw for boards, so about two windows in nine are boarded up. Lit ones
        // skip that draw.
        if (!isLit && random.Next(4) == 0)
        {
            AddBoards(hole);
        }
    }

    private void AddPane(Opening hole, bool isLit)
    {
        Vector3 color = isLit ? new Vector3(0.95f, 0.62f, 0.30f) : new Vector3(0.20f, 0.25f, 0.31f);
        kit[isLit ? Surface.LitGlass : Surface.Glass]
            .AddFace(
                wall.At(hole.Left, hole.Low, -Recess + 0.02f),
                wall.Right * hole.Width,
                Vector3.UnitY * hole.Height,
                isLit ? color * Site.LowLight : color,
                0.9f,
                0.55f,
                highTint: color
            );
    }

    private void AddFrame(Opening hole, float thickness, Vector3 color)
    {
        // The bars lie inside the opening. Each names only the side turned to the glass, as the
        // opposite one touches the wall; the bottom bar names none.
        Bar(hole.Left, hole.Right, hole.Low + thickness / 2f, thickness, color, TrimSides.None);
        Bar(hole.Left, hole.Right, hole.High - thickness / 2f, thickness, color, TrimSides.Under);
        Bar(hole.Left, hole.Left + thickness, (hole.Low + hole.High) / 2f, hole.Height, color, TrimSides.Right);
        Bar(hole.Right - thickness, hole.Right, (hole.Low + hole.High) / 2f, hole.Height, color, TrimSides.Left);
    }

    /// <summary>Planks nailed over a window, each a little askew.</summary>
    private void AddBoards(Opening hole)
    {
        for (int i = 0; i < 3; i++)
        {
            float height = hole.Low + hole.Height * (0.22f + i * 0.28f);
            // Tilts by up to 0.11 radians either way. The right factor acts first, so the plank is
            // turned to the wall before it is tilted about the wall's outward direction.
            Quaternion rotation = Quaternion.CreateFromAxisAngle(wall.Out, (random.NextSingle() - 0.5f) * 0.22f) * wall.Facing;
            kit.Painted.AddTrim(wall.At(hole.Middle, height, 0.02f), new Vector3(hole.Width + 0.3f, 0.20f, 0.035f), new Vector3(0.56f, 0.43f, 0.29f), rotation);
        }
    }

    /// <summary>A piece of a window frame, standing a little out of the glass.</summary>
    private void Bar(float left, float right, float middle, float height, Vector3 color, TrimSides sides) =>
        kit.Painted.AddTrim(wall.At((left + right) / 2f, middle, -Recess + 0.05f), new Vector3(right - left, height, 0.07f), color, wall.Facing, 0.75f, sides);

    /// <summary>
    /// Takes the underside as low and rests its back on the wall. A band whose upper edge is above
    /// HighestEye loses its top face: one ending at 3.67 keeps it, a lintel ending at 6.15 does
    /// not.
    /// </summary>
    private void AddBand(float left, float right, float low, float height, float depth) =>
        kit.Concrete.AddTrim(
            wall.At((left + right) / 2f, low + height / 2f, depth / 2f),
            new Vector3(right - left, height, depth),
            stone,
            wall.Facing,
            sides: low + height > HighestEye ? TrimSides.AllButOver : TrimSides.All
        );
}
