/*
 * Draws a line as one separate streak for each pair of neighbouring points, with width, colour and
 * texture running evenly from the first point to the last. SetPoints copies the points into a list
 * that Draw reads.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>A ribbon through points that always shows its broad side: bullet lines, bolts of lightning.</summary>
public sealed class LineDrawer : SpriteDrawer
{
    private readonly List<Vector3> points = [];

    /// <summary>In the world, or in the object's own space where it moves along.</summary>
    public IReadOnlyList<Vector3> Points => points;

    public float StartWidth { get; set; } = 0.05f;
    public float EndWidth { get; set; } = 0.05f;
    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.White;
    public bool MovesAlong { get; set; }

    public void SetPoints(params ReadOnlySpan<Vector3> places)
    {
        points.Clear();
        points.AddRange(places);
    }

    /// <summary>
    /// Replaces a point that SetPoints has given; an index beyond those throws.
    /// </summary>
    public void SetPoint(int index, Vector3 place) => points[index] = place;

    private protected override void Draw(SpriteBatch batch, in Sight sight)
    {
        Matrix4x4 place = MovesAlong ? Object.ToWorld : Matrix4x4.Identity;
        for (int i = 1; i < points.Count; i++)
        {
            // Shares go by index, not by length: with four points, the second streak runs from 1/3
            // to 2/3. Fewer than two points never get here, so nothing divides by zero.
            float from = (i - 1f) / (points.Count - 1), to = (float)i / (points.Count - 1);
            batch.AddStreak(
                Vector3.Transform(points[i - 1], place), Vector3.Transform(points[i], place),
                StartWidth + (EndWidth - StartWidth) * from, StartWidth + (EndWidth - StartWidth) * to,
                Color.Lerp(StartColor, EndColor, from), Color.Lerp(StartColor, EndColor, to), sight,
                AlongTexture(from), AlongTexture(to));
        }
    }
}
