using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>Spit on the player's eyes: it lands, runs down the screen and dries.</summary>
internal static class ScreenSplashes
{
    private const float Seconds = 5f;
    private const int Drops = 9;

    [Template("Effects/AcidOrange")]
    private static SceneObject Orange() => Build("AcidOrange", Color.FromBytes(196, 112, 20));

    [Template("Effects/AcidGreen")]
    private static SceneObject Green() => Build("AcidGreen", Color.FromBytes(96, 150, 36));

    [Template("Effects/ToadSlime")]
    private static SceneObject Slime() => Build("ToadSlime", Color.FromBytes(86, 128, 62));

    private static SceneObject Build(string name, Color color)
    {
        var root = new SceneObject(name);
        root.Add<Panel>();
        AddBlur(root, color);
        var random = new Random(name.Length);
        for (int i = 0; i < Drops; i++)
        {
            // Round the aim one can still see.
            float angle = i * 2.4f, away = 190f + 110f * random.NextSingle(), size = 90f + 210f * random.NextSingle();
            var place = new Area(MathF.Cos(angle) * away * 1.7f, MathF.Sin(angle) * away, size, size * (1f + 0.5f * random.NextSingle()));
            Sprite drop = root.AddSprite($"Drop{i}", $"splash.{i % 3}", place, MarkSprites.Atlas);
            drop.Color = Color.Lerp(color, color.Times(0.45f), random.NextSingle()).WithAlpha(1f);
            Run(drop, random);
        }

        root.Add<DestroyThisTimed>(timed => timed.destroyTime = Seconds);
        root.Add<PlaysTweens>();
        return root;
    }

    /// <summary>What lies on the lids colours everything.</summary>
    private static void AddBlur(SceneObject root, Color color)
    {
        Sprite blur = root.AddSprite("Blur", "rim", new Area(0f, 0f, 1420f, 660f));
        blur.Color = color;
        blur.Object.Add<TweenAlpha>(fade => (fade.From, fade.To, fade.Delay, fade.Duration, fade.IsRealTime) = (0.75f, 0f, 0.8f, 3f, false));
    }

    private static void Run(Sprite drop, Random random)
    {
        Vector3 place = drop.Object.LocalPosition;
        drop.Object.Add<TweenPosition>(down => (down.From, down.To, down.Duration, down.Ease, down.IsRealTime) =
            (place, place - new Vector3(0f, 50f + 90f * random.NextSingle(), 0f), Seconds, Ease.InQuad, false));
        drop.Object.Add<TweenScale>(land => (land.From, land.To, land.Duration, land.Ease, land.IsRealTime) =
            (new Vector3(0.2f, 0.2f, 1f), Vector3.One, 0.12f + 0.1f * random.NextSingle(), Ease.OutCubic, false));
        drop.Object.Add<TweenAlpha>(fade => (fade.From, fade.To, fade.Delay, fade.Duration, fade.IsRealTime) =
            (0.66f, 0f, 1f + random.NextSingle(), 2.2f, false));
    }
}

/// <summary>Plays every tween below it each time it is shown.</summary>
internal sealed class PlaysTweens : Component
{
    protected override void Enabled() => Tween.PlayAll(Object);
}
