using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// A rectangle by its middle, y up, in interface units. Screens are laid out by cutting areas into smaller ones, so that
/// neighbours line up without arithmetic. Each edge is anchored to the edges it was cut from: when the window
/// is resized, the layout follows by itself.
/// </summary>
public readonly record struct Area
{
    // Anchors: the fraction of a change in the parent's size that each edge follows, -0.5 to 0.5.
    private readonly float leftAnchor,
        rightAnchor,
        topAnchor,
        bottomAnchor;

    /// <summary>A fixed place around the middle of its parent.</summary>
    public Area(float x, float y, float width, float height)
        : this(x - width / 2f, y + height / 2f, x + width / 2f, y - height / 2f, 0f, 0f, 0f, 0f) { }

    private Area(
        float left,
        float top,
        float right,
        float bottom,
        float leftAnchor,
        float topAnchor,
        float rightAnchor,
        float bottomAnchor
    )
    {
        Left = left;
        Top = top;
        Right = right;
        Bottom = bottom;
        this.leftAnchor = leftAnchor;
        this.topAnchor = topAnchor;
        this.rightAnchor = rightAnchor;
        this.bottomAnchor = bottomAnchor;
    }

    public float Left { get; }

    public float Top { get; }

    public float Right { get; }

    public float Bottom { get; }

    public float X => (Left + Right) / 2f;

    public float Y => (Top + Bottom) / 2f;

    public float Width => Right - Left;

    public float Height => Top - Bottom;

    /// <summary>The whole inside of something of this size, whose middle is the origin.</summary>
    public static Area Whole(float width, float height, float x = 0f, float y = 0f) =>
        new(x - width / 2f, y + height / 2f, x + width / 2f, y - height / 2f, -0.5f, 0.5f, 0.5f, -0.5f);

    /// <summary>A fixed place by its edges.</summary>
    public static Area Edges(float left, float top, float right, float bottom) => new(left, top, right, bottom, 0f, 0f, 0f, 0f);

    public Area Inset(float sides, float ends) => With(Left + sides, Top - ends, Right - sides, Bottom + ends);

    public Area Inset(float all) => Inset(all, all);

    public Area Move(float x, float y) => With(Left + x, Top + y, Right + x, Bottom + y);

    /// <summary>This size in the middle.</summary>
    public Area Centre(float width, float height)
    {
        float x = (leftAnchor + rightAnchor) / 2f;
        float y = (topAnchor + bottomAnchor) / 2f;
        return new Area(X - width / 2f, Y + height / 2f, X + width / 2f, Y - height / 2f, x, y, x, y);
    }

    public Area TopPart(float height) => new(Left, Top, Right, Top - height, leftAnchor, topAnchor, rightAnchor, topAnchor);

    public Area BottomPart(float height) =>
        new(Left, Bottom + height, Right, Bottom, leftAnchor, bottomAnchor, rightAnchor, bottomAnchor);

    public Area LeftPart(float width) => new(Left, Top, Left + width, Bottom, leftAnchor, topAnchor, leftAnchor, bottomAnchor);

    public Area RightPart(float width) =>
        new(Right - width, Top, Right, Bottom, rightAnchor, topAnchor, rightAnchor, bottomAnchor);

    public Area WithoutTop(float height) => With(Left, Top - height, Right, Bottom);

    public Area WithoutBottom(float height) => With(Left, Top, Right, Bottom + height);

    public Area WithoutLeft(float width) => With(Left + width, Top, Right, Bottom);

    public Area WithoutRight(float width) => With(Left, Top, Right - width, Bottom);

    /// <summary>Equal columns with a gap between them, from the left.</summary>
    public Area[] Columns(int count, float gap)
    {
        var columns = new Area[count];
        float width = (Width - gap * (count - 1)) / count;
        for (int i = 0; i < count; i++)
        {
            float left = Left + i * (width + gap);
            columns[i] = new Area(
                left,
                Top,
                left + width,
                Bottom,
                Between(leftAnchor, rightAnchor, i, count),
                topAnchor,
                Between(leftAnchor, rightAnchor, i + 1, count),
                bottomAnchor
            );
        }

        return columns;
    }

    /// <summary>Columns for contents of these widths, from the left: equal ones where these have room for them all.</summary>
    public Area[] ColumnsFor(float[] contents, float gap)
    {
        float room = Width - gap * (contents.Length - 1),
            needed = contents.Sum();
        if (contents.Max() <= room / contents.Length)
        {
            return Columns(contents.Length, gap);
        }

        var columns = new Area[contents.Length];
        float left = Left,
            anchor = leftAnchor;
        for (int i = 0; i < contents.Length; i++)
        {
            float width = needed > room ? contents[i] * room / needed : contents[i] + (room - needed) / contents.Length;
            float end = anchor + (rightAnchor - leftAnchor) * width / room;
            columns[i] = new Area(left, Top, left + width, Bottom, anchor, topAnchor, end, bottomAnchor);
            (left, anchor) = (left + width + gap, end);
        }

        return columns;
    }

    /// <summary>Equal rows with a gap between them, from the top.</summary>
    public Area[] Rows(int count, float gap)
    {
        var rows = new Area[count];
        float height = (Height - gap * (count - 1)) / count;
        for (int i = 0; i < count; i++)
        {
            float top = Top - i * (height + gap);
            rows[i] = new Area(
                Left,
                top,
                Right,
                top - height,
                leftAnchor,
                Between(topAnchor, bottomAnchor, i, count),
                rightAnchor,
                Between(topAnchor, bottomAnchor, i + 1, count)
            );
        }

        return rows;
    }

    public bool Contains(float x, float y) => x >= Left && x <= Right && y >= Bottom && y <= Top;

    /// <summary>Its place after the parent has become this much wider and higher.</summary>
    internal Area Follow(float wider, float higher) =>
        With(Left + leftAnchor * wider, Top + topAnchor * higher, Right + rightAnchor * wider, Bottom + bottomAnchor * higher);

    /// <summary>Somewhere else, with edges that follow as these do.</summary>
    internal Area At(System.Numerics.Vector2 middle, System.Numerics.Vector2 size) =>
        With(middle.X - size.X / 2f, middle.Y + size.Y / 2f, middle.X + size.X / 2f, middle.Y - size.Y / 2f);

    private static float Between(float from, float to, int step, int steps) => from + (to - from) * step / steps;

    private Area With(float left, float top, float right, float bottom) =>
        new(left, top, right, bottom, leftAnchor, topAnchor, rightAnchor, bottomAnchor);
}
