/*
 * Keeps a list of timed places, oldest first, and turns it into a ribbon. LateStep drops what has
 * expired and notes the object's position once it has moved far enough; Draw walks the list from
 * newest to oldest, one streak per point. Width, colour and texture all follow from a point's age
 * as a share of Seconds.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>Remembers where its object has been and draws a fading ribbon there.</summary>
public sealed class TrailRenderer : SpriteRenderer
{
    private readonly List<(Vector3 Place, float Time)> points = [];

    /// <summary>Lifetime of a trail point.</summary>
    public float Seconds { get; set; } = 0.5f;

    /// <summary>Minimum distance between trail points.</summary>
    public float StepLength { get; set; } = 0.05f;

    public float StartWidth { get; set; } = 0.05f;
    public float EndWidth { get; set; }
    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = new(1f, 1f, 1f, 0f);

    /// <summary>Clears the trail, for instance after a teleport.</summary>
    public void Clear() => points.Clear();

    protected internal override void Disabled()
    {
        base.Disabled();
        // Otherwise, switched on again within Seconds elsewhere, it would draw a streak across the
        // gap.
        Clear();
    }

    protected internal override void LateStep()
    {
        Vector3 position = Object.Position;
        int old = 0;
        // Times only grow along the list, so the expired points all stand at its front.
        while (old < points.Count && points[old].Time < Clock.Time - Seconds)
        {
            old++;
        }

        points.RemoveRange(0, old);
        if (points.Count == 0 || Vector3.DistanceSquared(points[^1].Place, position) >= StepLength * StepLength)
        {
            points.Add((position, Clock.Time));
        }
    }

    private protected override void Draw(SpriteBatch batch, in SpriteView spriteView)
    {
        // Starting at the object itself closes the gap to the last noted point.
        Vector3 newer = Object.Position;
        float newerAge = 0f;
        for (int i = points.Count - 1; i >= 0; i--)
        {
            // With the defaults, a point 0.2 seconds old has age 0.4 and width 0.03.
            float age = Math.Clamp((Clock.Time - points[i].Time) / Seconds, 0f, 1f);
            batch.AddStreak(
                newer,
                points[i].Place,
                WidthAt(newerAge),
                WidthAt(age),
                ColorAt(newerAge),
                ColorAt(age),
                spriteView,
                AlongTexture(newerAge),
                AlongTexture(age)
            );
            newer = points[i].Place;
            newerAge = age;
        }
    }

    private float WidthAt(float age) => StartWidth + (EndWidth - StartWidth) * age;

    private Color ColorAt(float age) => Color.Lerp(StartColor, EndColor, age);
}
