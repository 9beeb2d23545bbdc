/*
 * Draws a line as a joined ribbon that turns towards the eye. For each point, Draw works out a
 * sideways offset from the line's direction there and the view, then spans a piece back to the
 * point before. Neighbouring pieces share that offset, so they meet without a gap at bends.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>A camera-facing ribbon through points: tracers, lightning.</summary>
public sealed class LineRenderer : SpriteRenderer
{
    private readonly List<Vector3> points = [];

    /// <summary>In the world, or in the object's own space where it moves along.</summary>
    public IReadOnlyList<Vector3> Points => points;

    public float StartWidth { get; set; } = 0.05f;
    public float EndWidth { get; set; } = 0.05f;
    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.White;
    public bool IsLocalSpace { get; set; }

    public void SetPoints(params ReadOnlySpan<Vector3> positions)
    {
        points.Clear();
        points.AddRange(positions);
    }

    private protected override void Draw(SpriteBatch batch, in SpriteView spriteView)
    {
        // A single point would make the shares below divide by zero.
        if (points.Count < 2)
        {
            return;
        }

        Matrix4x4 transform = IsLocalSpace ? Object.ToWorld : Matrix4x4.Identity;
        Vector3 from = default,
            fromAcross = default;
        for (int i = 0; i < points.Count; i++)
        {
            float before = (i - 1f) / (points.Count - 1),
                share = (float)i / (points.Count - 1);
            // At right angles to both the line and the view, which turns the broad side to the
            // eye.
            Vector3 to = Vector3.Transform(points[i], transform),
                toAcross = Vector3.Cross(Vector3.TransformNormal(DirectionAt(i), transform), spriteView.Eye - to);
            // Scales the offset to half the width, whatever the length of the direction or the
            // scale of the object. Where the line points straight at the eye the offset is near
            // zero, and the lower bound keeps the division from giving NaN.
            toAcross *= WidthAt(share) / 2f / MathF.Max(toAcross.Length(), 1e-7f);
            // The first point only supplies from and fromAcross; its before is negative and goes
            // unused.
            if (i > 0)
            {
                batch.AddRibbon(
                    from,
                    to,
                    fromAcross,
                    toAcross,
                    Color.Lerp(StartColor, EndColor, before),
                    Color.Lerp(StartColor, EndColor, share),
                    AlongTexture(before),
                    AlongTexture(share)
                );
            }

            (from, fromAcross) = (to, toAcross);
        }
    }

    private float WidthAt(float share) => StartWidth + (EndWidth - StartWidth) * share;

    /// <summary>Halfway between the pieces that meet there. A line that ends where it begins is closed.</summary>
    private Vector3 DirectionAt(int i)
    {
        int last = points.Count - 1;
        // With five points and the last on the first, both ends take point 1 minus point 3, so the
        // seam closes. Two points never count as closed.
        bool isClosed = last > 1 && Vector3.DistanceSquared(points[0], points[last]) < 1e-8f;
        Vector3 next =
                points[
                    i < last ? i + 1
                    : isClosed ? 1
                    : last
                ],
            previous =
                points[
                    i > 0 ? i - 1
                    : isClosed ? last - 1
                    : 0
                ];
        return next - previous;
    }
}
