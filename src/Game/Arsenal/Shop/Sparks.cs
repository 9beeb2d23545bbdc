using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>UI spark particles: they fly, fade and fall.</summary>
internal sealed class Sparks : Widget
{
    private const int Most = 160;
    private const float Gravity = -620f;

    private readonly Spark[] flying = new Spark[Most];
    private int count;

    /// <param name="from">Units from the middle.</param>
    public void Throw(Vector2 from, int number)
    {
        for (int i = 0; i < number && count < Most; i++)
        {
            float angle = Rng.OfLooks.Range(0f, MathF.Tau);
            Vector2 speed = new Vector2(MathF.Cos(angle), MathF.Sin(angle) + 0.5f) * Rng.OfLooks.Range(60f, 330f);
            flying[count++] = new Spark(from, speed, Rng.OfLooks.Range(0.25f, 0.7f));
        }
    }

    public void Clear() => count = 0;

    protected override void Step()
    {
        float time = Clock.RealDelta;
        for (int i = count - 1; i >= 0; i--)
        {
            Spark spark = flying[i];
            flying[i] = new Spark(
                spark.Place + spark.Speed * time,
                spark.Speed + new Vector2(0f, Gravity * time),
                spark.Left - time
            );
            if (flying[i].Left <= 0f)
            {
                flying[i] = flying[--count];
            }
        }
    }

    protected override void Draw(UiRenderer painter)
    {
        for (int i = 0; i < count; i++)
        {
            Spark spark = flying[i];
            float size = 1.6f + spark.Left * 5f;
            painter.Flat(
                new Area(spark.Place.X, spark.Place.Y, size, size),
                Color.Lerp(Palette.SignalDeep, Palette.Bone, Math.Clamp(spark.Left * 2f, 0f, 1f))
            );
        }
    }

    private readonly record struct Spark(Vector2 Place, Vector2 Speed, float Left);
}
