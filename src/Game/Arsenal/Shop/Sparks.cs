using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>UI spark particles: soft lights that fly, fade and fall, each with a short trail.</summary>
internal sealed class Sparks : Widget
{
    private const int Most = 160;
    private const float Gravity = -620f;

    /// <summary>Lights that make up a trail, and the seconds of flight between two.</summary>
    private const int Trail = 4;
    private const float TrailStep = 0.007f;

    /// <summary>The sprite fades towards its edge, and only a part of it looks bright.</summary>
    private const float Softness = 3f;

    private static readonly SpriteRecipe light = Atlases.Find(Sprite.InterfaceAtlas, "light")!;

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
            float heat = Math.Clamp(spark.Left * 2f, 0f, 1f),
                size = Softness * (1.6f + spark.Left * 5f);
            Color color = Color.Lerp(Palette.SignalDeep, Palette.Bone, heat);
            for (int step = 0; step < Trail; step++)
            {
                float rest = 1f - (float)step / Trail;
                Vector2 place = spark.Place - spark.Speed * (step * TrailStep);
                painter.Sprite(light, new Area(place.X, place.Y, size * rest, size * rest), Kit.LightOf(color, 1.6f * rest));
            }
        }
    }

    private readonly record struct Spark(Vector2 Place, Vector2 Speed, float Left);
}
