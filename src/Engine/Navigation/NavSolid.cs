using System.Numerics;

namespace SableFen.Engine;

/// <summary>One floor, wall or obstacle as seen from above, with the agents' world turned so that ground is below.</summary>
internal sealed class NavSolid
{
    /// <summary>Where a leaning solid is felt for around a point.</summary>
    private static readonly Vector2[] Around = [.. Enumerable.Range(0, 8).Select(static i => new Vector2(MathF.Cos(i * MathF.PI / 4), MathF.Sin(i * MathF.PI / 4)))];

    private readonly NavSettings settings;
    private readonly float reach;
    private readonly float slope;
    private readonly float level;
    private readonly bool flipped;
    private readonly Vector3 centre;
    private readonly Vector3 half;
    private readonly Quaternion back;
    private readonly Vector3 up;

    /// <summary>An upright solid is a rectangle of one height: two directions and their half lengths.</summary>
    private readonly bool isUpright;
    private readonly Vector2 along;
    private readonly Vector2 across;
    private readonly Vector2 halfFlat;
    private readonly float round;
    private readonly float low;
    private readonly float high;

    public NavSolid(RoundedBox form, bool walkable, NavSettings settings)
    {
        this.settings = settings;
        IsWalkable = walkable;

        // Places are as wide as a cell: those on the edge must keep away from the wall as well.
        reach = settings.Radius + settings.Cell * 0.25f;
        slope = MathF.Tan(settings.Slope * MathF.PI / 180f);
        level = MathF.Cos(settings.Slope * MathF.PI / 180f) - 1e-3f;
        flipped = settings.Area == NavAreas.Ceiling;
        centre = form.Centre;
        half = form.Half + new Vector3(form.Round);
        back = Quaternion.Conjugate(form.Turn);
        up = Vector3.Transform(Vector3.UnitY, back);

        Vector3 size = new RoundedBox(centre, form.Turn, half, 0f).Reach;
        Low = new Vector2(centre.X - size.X, centre.Z - size.Z);
        High = new Vector2(centre.X + size.X, centre.Z + size.Z);
        (low, high) = Turned(centre.Y - size.Y, centre.Y + size.Y);

        int axis = Upright(up);
        isUpright = axis >= 0;
        if (isUpright)
        {
            Vector3 one = default;
            Vector3 two = default;
            one[(axis + 1) % 3] = 1f;
            two[(axis + 2) % 3] = 1f;
            along = Flat(Vector3.Transform(one, form.Turn));
            across = Flat(Vector3.Transform(two, form.Turn));
            halfFlat = new Vector2(form.Half[(axis + 1) % 3], form.Half[(axis + 2) % 3]);
            round = form.Round;
        }
    }

    public bool IsWalkable { get; }

    public Vector2 Low { get; }

    public Vector2 High { get; }

    /// <summary>Where a plumb line goes in and out, and whether one could stand where it comes out.</summary>
    public bool Covers(Vector2 point, out float from, out float to, out bool isLevel)
    {
        (from, to, isLevel) = (low, high, true);
        return isUpright ? Apart(point) <= 0f : Pierces(point, out from, out to, out isLevel);
    }

    /// <summary>Whether nobody can stand at a point of the ground because of this solid.</summary>
    public bool Takes(Vector2 point, float ground)
    {
        if (isUpright)
        {
            return low < ground + settings.Height && high > ground + 0.05f && IsInWay(Apart(point), high - ground);
        }

        if (Pierces(point, out float from, out float to, out _) && from < ground + settings.Height && to > ground + 0.05f)
        {
            return true;
        }

        foreach (Vector2 way in Around)
        {
            if (Pierces(point + way * reach, out from, out to, out _)
                && from < ground + settings.Height
                && IsInWay(reach * 0.99f, to - ground))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Close by, stairs and ramps may rise as steeply as one can climb; walls may not.</summary>
    private bool IsInWay(float distance, float rise) =>
        distance <= 0f || (distance < reach && rise > settings.Step + distance * slope);

    private float Apart(Vector2 point)
    {
        Vector2 off = point - new Vector2(centre.X, centre.Z);
        var outside = new Vector2(MathF.Abs(Vector2.Dot(off, along)), MathF.Abs(Vector2.Dot(off, across)));
        return Vector2.Max(outside - halfFlat, Vector2.Zero).Length() - round;
    }

    private bool Pierces(Vector2 point, out float from, out float to, out bool isLevel)
    {
        Vector3 start = Vector3.Transform(new Vector3(point.X, 0f, point.Y) - centre with { Y = 0f }, back);
        (from, to, isLevel) = (float.NegativeInfinity, float.PositiveInfinity, false);
        bool fromLevel = false;
        bool toLevel = false;
        for (int axis = 0; axis < 3; axis++)
        {
            float way = up[axis];
            if (MathF.Abs(way) < 1e-6f)
            {
                if (MathF.Abs(start[axis]) > half[axis])
                {
                    return false;
                }

                continue;
            }

            float one = (-half[axis] - start[axis]) / way;
            float two = (half[axis] - start[axis]) / way;
            if (MathF.Min(one, two) > from)
            {
                (from, fromLevel) = (MathF.Min(one, two), MathF.Abs(way) >= level);
            }

            if (MathF.Max(one, two) < to)
            {
                (to, toLevel) = (MathF.Max(one, two), MathF.Abs(way) >= level);
            }
        }

        if (from > to)
        {
            return false;
        }

        (from, to) = Turned(centre.Y + from, centre.Y + to);
        isLevel = flipped ? fromLevel : toLevel;
        return true;
    }

    private (float, float) Turned(float from, float to) => flipped ? (-to, -from) : (from, to);

    private static Vector2 Flat(Vector3 way) => new(way.X, way.Z);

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
