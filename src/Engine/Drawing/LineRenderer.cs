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

    public void SetPoint(int index, Vector3 transform) => points[index] = transform;

    private protected override void Draw(SpriteBatch batch, in SpriteView spriteView)
    {
        Matrix4x4 transform = IsLocalSpace ? Object.ToWorld : Matrix4x4.Identity;
        for (int i = 1; i < points.Count; i++)
        {
            float from = (i - 1f) / (points.Count - 1),
                to = (float)i / (points.Count - 1);
            batch.AddStreak(
                Vector3.Transform(points[i - 1], transform),
                Vector3.Transform(points[i], transform),
                StartWidth + (EndWidth - StartWidth) * from,
                StartWidth + (EndWidth - StartWidth) * to,
                Color.Lerp(StartColor, EndColor, from),
                Color.Lerp(StartColor, EndColor, to),
                spriteView,
                AlongTexture(from),
                AlongTexture(to)
            );
        }
    }
}
