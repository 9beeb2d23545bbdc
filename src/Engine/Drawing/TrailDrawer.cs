using System.Numerics;

namespace SableFen.Engine;

/// <summary>Remembers where its object has been and draws a fading ribbon there.</summary>
public sealed class TrailDrawer : SpriteDrawer
{
    private readonly List<(Vector3 Place, float Time)> way = [];

    /// <summary>How long the way behind it is remembered.</summary>
    public float Seconds { get; set; } = 0.5f;

    /// <summary>It notes its place each time it has moved this far.</summary>
    public float StepLength { get; set; } = 0.05f;

    public float StartWidth { get; set; } = 0.05f;
    public float EndWidth { get; set; }
    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = new(1f, 1f, 1f, 0f);

    /// <summary>Forgets the way, for instance after a jump to another place.</summary>
    public void Clear() => way.Clear();

    protected internal override void Disabled()
    {
        base.Disabled();
        Clear();
    }

    protected internal override void LateStep()
    {
        Vector3 place = Object.Position;
        int old = 0;
        while (old < way.Count && way[old].Time < Clock.Time - Seconds)
        {
            old++;
        }

        way.RemoveRange(0, old);
        if (way.Count == 0 || Vector3.DistanceSquared(way[^1].Place, place) >= StepLength * StepLength)
        {
            way.Add((place, Clock.Time));
        }
    }

    private protected override void Draw(SpriteBatch batch, in Sight sight)
    {
        Vector3 newer = Object.Position;
        float newerAge = 0f;
        for (int i = way.Count - 1; i >= 0; i--)
        {
            float age = Math.Clamp((Clock.Time - way[i].Time) / Seconds, 0f, 1f);
            batch.AddStreak(
                newer, way[i].Place, WidthAt(newerAge), WidthAt(age), ColorAt(newerAge), ColorAt(age), sight,
                AlongTexture(newerAge), AlongTexture(age));
            (newer, newerAge) = (way[i].Place, age);
        }
    }

    private float WidthAt(float age) => StartWidth + (EndWidth - StartWidth) * age;

    private Color ColorAt(float age) => Color.Lerp(StartColor, EndColor, age);
}
