/*
 * Answers, for one point seen from above, where a solid lies over it and whether it keeps an agent
 * from standing there. The constructor prepares what the queries share and sorts solids into two
 * kinds. Those with one axis vertical are a flat outline with one bottom and one top; tilted ones
 * are cut by a vertical line and probed at several heights. Heights given to and returned by
 * Covers and Blocks are in the agents' world, negated for a ceiling, while centre, rotation and
 * Nearest stay in scene coordinates.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>One floor, wall or obstacle as seen from above, with the agents' world turned so that ground is below.</summary>
internal sealed class NavSolid
{
    /// <summary>At how many heights of a body the nearest point of a tilted solid is looked for.</summary>
    private const int Heights = 8;

    private readonly NavSettings settings;
    private readonly float reach;
    private readonly float slope;
    private readonly float level;
    private readonly bool flipped;
    private readonly Vector3 centre;
    private readonly Vector3 half;
    private readonly Quaternion rotation;
    private readonly Quaternion back;
    private readonly Vector3 up;

    /// <summary>An upright solid is a rectangle of one height: two directions and their half lengths.</summary>
    private readonly bool isUpright;
    /// <summary>
    /// These four are set for upright solids only, so isUpright must be checked before DistanceTo
    /// is called.
    /// </summary>
    private readonly Vector2 along;
    private readonly Vector2 across;
    private readonly Vector2 halfFlat;
    private readonly float round;
    private readonly float low;
    private readonly float high;

    public NavSolid(RoundedBox shape, bool walkable, NavSettings settings)
    {
        this.settings = settings;
        IsWalkable = walkable;

        // Nodes are as wide as a cell: those on the edge must keep away from the wall as well.
        reach = settings.Radius + settings.Cell * 0.25f;
        // At 45 degrees the tangent is 1, a unit of rise for each unit of distance. The cosine,
        // about 0.706 with its tolerance, is compared with the vertical part of a face's normal.
        slope = MathF.Tan(settings.Slope * MathF.PI / 180f);
        level = MathF.Cos(settings.Slope * MathF.PI / 180f) - 1e-3f;
        flipped = settings.Area == NavAreas.Ceiling;
        centre = shape.Centre;
        // The rounding is added to the box, so a tilted solid counts with sharp corners; an
        // upright one keeps it apart in its outline.
        half = shape.HalfExtents + new Vector3(shape.Radius);
        rotation = shape.Rotation;
        back = Quaternion.Conjugate(rotation);
        // The scene's up in the solid's own axes: each component is the cosine between that axis
        // and the vertical.
        up = Vector3.Transform(Vector3.UnitY, back);

        Vector3 size = new RoundedBox(centre, shape.Rotation, half, 0f).BoundsExtents;
        Low = new Vector2(centre.X - size.X, centre.Z - size.Z);
        High = new Vector2(centre.X + size.X, centre.Z + size.Z);
        (low, high) = Flipped(centre.Y - size.Y, centre.Y + size.Y);

        int axis = Upright(up);
        isUpright = axis >= 0;
        if (isUpright)
        {
            // A box lying on its side is upright too. The two axes after the vertical one span the
            // outline: Z and X when Y is vertical.
            Vector3 one = default;
            Vector3 two = default;
            one[(axis + 1) % 3] = 1f;
            two[(axis + 2) % 3] = 1f;
            along = Flat(Vector3.Transform(one, shape.Rotation));
            across = Flat(Vector3.Transform(two, shape.Rotation));
            halfFlat = new Vector2(shape.HalfExtents[(axis + 1) % 3], shape.HalfExtents[(axis + 2) % 3]);
            round = shape.Radius;
        }
    }

    public bool IsWalkable { get; }

    public Vector2 Low { get; }

    public Vector2 High { get; }

    /// <summary>Where a vertical line enters and exits, and whether one could stand where it comes out.</summary>
    public bool Covers(Vector2 point, out float from, out float to, out bool isLevel)
    {
        from = low;
        to = high;
        isLevel = true;
        // The heights are filled in even on a miss, so they mean something only when the result is
        // true.
        return isUpright ? DistanceTo(point) <= 0f : IntersectVertical(point, out from, out to, out isLevel);
    }

    /// <summary>Whether nobody can stand at a point of the ground because of this solid.</summary>
    public bool Blocks(Vector2 point, float ground)
    {
        if (isUpright)
        {
            // The 0.05 keeps the floor that a node stands on from blocking it. With the default
            // settings, a wall 0.2 away is let through up to a rise of 0.4 + 0.2 = 0.6.
            return low < ground + settings.Height && high > ground + 0.05f && Obstructs(DistanceTo(point), high - ground);
        }

        if (
            IntersectVertical(point, out float from, out float to, out _)
            && from < ground + settings.Height
            && to > ground + 0.05f
        )
        {
            return true;
        }

        for (int i = 0; i < Heights; i++)
        {
            // From step height up to the head, about 0.21 apart by default. Beside a solid, only a
            // rise above the step can obstruct.
            float height = float.Lerp(settings.Step, settings.Height, (float)i / (Heights - 1));
            Vector3 nearest = Nearest(new Vector3(point.X, flipped ? -ground - height : ground + height, point.Y));
            float rise = (flipped ? -nearest.Y : nearest.Y) - ground;
            if (rise > 0.05f && rise < settings.Height && Obstructs(Vector2.Distance(Flat(nearest), point), rise))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Close by, stairs and ramps may rise as steeply as one can climb; walls may not.</summary>
    private bool Obstructs(float distance, float rise) =>
        distance <= 0f || (distance < reach && rise > settings.Step + distance * slope);

    private Vector3 Nearest(Vector3 point) =>
        centre + Vector3.Transform(Vector3.Clamp(Vector3.Transform(point - centre, back), -half, half), rotation);

    /// <summary>
    /// Negative or zero inside, though not the true depth there. With half lengths 1 and 0.5 and a
    /// rounding of 0.2, an offset of (1.3, 0.9) is outside by (0.3, 0.4), so 0.5 - 0.2 = 0.3.
    /// </summary>
    private float DistanceTo(Vector2 point)
    {
        Vector2 off = point - new Vector2(centre.X, centre.Z);
        var outside = new Vector2(MathF.Abs(Vector2.Dot(off, along)), MathF.Abs(Vector2.Dot(off, across)));
        return Vector2.Max(outside - halfFlat, Vector2.Zero).Length() - round;
    }

    private bool IntersectVertical(Vector2 point, out float from, out float to, out bool isLevel)
    {
        // Starts level with the centre, so both bounds are heights relative to it until the end.
        Vector3 start = Vector3.Transform(new Vector3(point.X, 0f, point.Y) - centre with { Y = 0f }, back);
        from = float.NegativeInfinity;
        to = float.PositiveInfinity;
        isLevel = false;
        bool fromLevel = false;
        bool toLevel = false;
        for (int axis = 0; axis < 3; axis++)
        {
            float direction = up[axis];
            // The line runs parallel to this pair of faces: it misses the solid, or they set no
            // bound.
            if (MathF.Abs(direction) < 1e-6f)
            {
                if (MathF.Abs(start[axis]) > half[axis])
                {
                    return false;
                }

                continue;
            }

            float one = (-half[axis] - start[axis]) / direction;
            float two = (half[axis] - start[axis]) / direction;
            // The line is inside from its last entry to its first exit, and the face that sets a
            // bound also decides whether it is level.
            if (MathF.Min(one, two) > from)
            {
                from = MathF.Min(one, two);
                fromLevel = MathF.Abs(direction) >= level;
            }

            if (MathF.Max(one, two) < to)
            {
                to = MathF.Max(one, two);
                toLevel = MathF.Abs(direction) >= level;
            }
        }

        if (from > to)
        {
            return false;
        }

        (from, to) = Flipped(centre.Y + from, centre.Y + to);
        // On a ceiling agents stand on the underside, so the lower face in the scene counts.
        isLevel = flipped ? fromLevel : toLevel;
        return true;
    }

    /// <summary>
    /// Negating also swaps the ends: 2 to 3 becomes -3 to -2.
    /// </summary>
    private (float, float) Flipped(float from, float to) => flipped ? (-to, -from) : (from, to);

    private static Vector2 Flat(Vector3 direction) => new(direction.X, direction.Z);

    /// <summary>
    /// The own axis that is vertical, whichever way it points, or -1 for a tilted solid. A tilt
    /// below about 0.6 degrees counts as none.
    /// </summary>
    private static int Upright(Vector3 up)
    {
        for (int axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(up[axis]) > 0.99995f)
            {
                return axis;
            }
        }

        return -1;
    }
}
