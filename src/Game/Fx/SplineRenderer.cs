using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>An outline with bright dashes that march along it: what points at a control. It moves in real time.</summary>
public sealed class SplineRenderer : Widget
{
    public enum AnimType
    {
        Linear,
        Pingpong,
    }

    private const int Corners = 4,
        Laps = 3;

    /// <summary>Width in x and height in z, in interface units.</summary>
    public Vector3 size = Vector3.One;

    /// <summary>Points of the line: 4 is the rectangle, more give an oval through its corners.</summary>
    public int step = Corners;
    public AnimType animType;

    /// <summary>The dashes' offset, in periods, over one cycle.</summary>
    public Curve curve = Curve.Line((0f, 0f), (1f, 1f));
    public float width = 3f;

    /// <summary>Dashes all round.</summary>
    public int textureTiling = 12;

    /// <summary>Cycles a second.</summary>
    public float speed = 1f;

    /// <summary>Set it to have the line rebuilt in the next frame.</summary>
    public bool Test;

    private readonly List<Vector2> points = [];
    private Spline spline = null!;
    private float animCount,
        duration,
        _speed;
    private int changeAnim = 1;

    public IReadOnlyList<Vector2> Points => points;

    public float texOffset { get; private set; }

    public void Reset(Vector3 newSize)
    {
        size = newSize;
        Reset();
    }

    public void Reset()
    {
        float x = size.X / 2f,
            y = size.Z / 2f;
        Vector3[] cachePos = [new(-x, y, 0f), new(x, y, 0f), new(x, -y, 0f), new(-x, -y, 0f)];

        // A spline has two ends. The middle one of three laps closes without a kink.
        float Lay(int laps)
        {
            spline.Points = [.. Enumerable.Range(0, laps * Corners + 1).Select(i => cachePos[i % Corners])];
            return spline.Length;
        }

        float lap = 1f - Lay(Laps - 1) / MathF.Max(Lay(Laps), 1e-6f);
        points.Clear();
        for (int i = 0; i < step; i++)
        {
            Vector3 point =
                step == Corners ? cachePos[i] : Object.ToLocal(spline.PositionAt(0.5f + lap * ((float)i / step - 0.5f)));
            points.Add(new Vector2(point.X, point.Y));
        }
    }

    protected override void Created()
    {
        base.Created();
        spline = Object.GetOrAdd<Spline>();
        Reset();
    }

    protected override void Step()
    {
        if (Test)
        {
            Test = false;
            Reset();
        }

        if (speed != _speed)
        {
            _speed = speed;
            animCount = 0f;
        }

        if (animType == AnimType.Pingpong)
        {
            changeAnim =
                animCount <= 0f ? 1
                : animCount >= 1f ? -1
                : changeAnim;
            animCount += speed * Clock.RealDelta * changeAnim;
            texOffset = curve.At(animCount);
        }
        else if (animCount > 0f)
        {
            animCount -= Clock.RealDelta;
            texOffset = curve.At(animCount / duration);
        }
        else
        {
            texOffset = 0f;
            animCount = duration = speed == 0f ? 1f : 1f / speed;
        }
    }

    /// <summary>The interface draws upright quads only, so the line is stamped as a row of squares.</summary>
    protected override void Draw(UiRenderer renderer)
    {
        float length = 0f,
            passed = 0f;
        for (int i = 0; i < points.Count; i++)
        {
            length += Vector2.Distance(points[i], points[(i + 1) % points.Count]);
        }

        Color gap = Color.Times(0.55f).WithAlpha(Color.A);
        for (int i = 0; i < points.Count; i++)
        {
            Vector2 from = points[i],
                to = points[(i + 1) % points.Count];
            float span = Vector2.Distance(from, to),
                stamps = MathF.Ceiling(span / MathF.Max(width * 0.6f, 1f));
            for (int stamp = 0; stamp < stamps; stamp++)
            {
                Vector2 at = Vector2.Lerp(from, to, stamp / stamps);
                float phase = (passed + span * stamp / stamps) / length * textureTiling + texOffset;
                renderer.Flat(new Area(at.X, at.Y, width, width), phase - MathF.Floor(phase) < 0.6f ? Color : gap);
            }

            passed += span;
        }
    }
}
