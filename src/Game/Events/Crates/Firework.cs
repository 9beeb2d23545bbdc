/*
 * Shows a burst of light sprites that are made once and reused by each launch. Launch places the
 * group, colours the sparks and sets age to zero; Step then advances age, and Pose works out each
 * spark's place, size and brightness from age and its fixed direction. As no other motion is
 * stored, a launch during a burst simply starts it over.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Events.Crates;

/// <summary>A firework over a screen: sparks that fly apart, slow down and sink while they go out.</summary>
public sealed class Firework : Component
{
    private const int Sparks = 26;
    private const float Seconds = 1.3f,
        Reach = 130f,
        Drag = 3.2f,
        Fall = 46f,
        SparkSize = 30f,
        Volume = 0.4f;

    private static readonly Color[] colors = [Palette.Signal, Palette.Bone, Palette.Sea, Palette.Danger];

    private readonly List<(Sprite Sprite, Vector2 Direction)> sparks = [];
    /// <summary>
    /// Starts at the end of its life, so Step does nothing and the sparks have zero alpha until the
    /// first launch.
    /// </summary>
    private float age = Seconds;

    public static Firework Add(SceneObject parent, string name) =>
        parent.AddGroup(name, new Area(0f, 0f, 1f, 1f)).Object.Add<Firework>(made => made.Build());

    public void Launch(float x, float y)
    {
        Object.LocalPosition = new Vector3(x, y, 0f);
        Color color = colors[Rng.Range(0, colors.Length)];
        foreach ((int i, (Sprite sprite, _)) in sparks.Index())
        {
            // Every third spark is bone, 9 of the 26; the others share the drawn colour.
            sprite.Color = Kit.LightOf(i % 3 == 0 ? Palette.Bone : color, 1f);
        }

        age = 0f;
        Pose();
        SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID(EffectID.FireWork), volume: Volume);
    }

    protected override void Step()
    {
        if (age < Seconds)
        {
            age += Clock.RealDelta;
            Pose();
        }
    }

    private void Build()
    {
        for (int i = 0; i < Sparks; i++)
        {
            // Two rings, so that the middle is not empty.
            float angle = MathF.Tau * i / Sparks,
                speed = i % 2 == 0 ? 1f : 0.6f;
            Sprite spark = Object.AddLight($"Spark{i}", "light", new Area(0f, 0f, SparkSize, SparkSize), Palette.Signal, 1f);
            sparks.Add((spark, new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * speed));
        }

        Pose();
    }

    private void Pose()
    {
        // At age 0.65 left is 0.5 and spread about 0.875, so an outer spark is some 114 units out
        // and has sunk about 19. The last step can carry age past Seconds, hence the floor at
        // zero.
        float spread = 1f - MathF.Exp(-Drag * age),
            left = MathF.Max(0f, 1f - age / Seconds);
        foreach ((Sprite spark, Vector2 direction) in sparks)
        {
            Vector2 place = direction * Reach * spread - Vector2.UnitY * Fall * age * age;
            spark.Object.LocalPosition = new Vector3(place, 0f);
            spark.Object.LocalScale = new Vector3(0.4f + 0.6f * left);
            // Full brightness for the first half of the life, then an even fade.
            spark.Alpha = MathF.Min(1f, left * 2f);
        }
    }
}
