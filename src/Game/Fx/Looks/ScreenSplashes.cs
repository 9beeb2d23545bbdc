using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>Spit on the player's eyes: it lands, runs down the screen and dries.</summary>
internal static class ScreenSplashes
{
    public const string AcidOrange = "Effects/AcidOrange",
        AcidGreen = "Effects/AcidGreen",
        ToadSlime = "Effects/ToadSlime";

    private const float Seconds = 5f;
    private const int Drops = 9;

    [Template(AcidOrange)]
    private static SceneObject Orange() => Build(nameof(AcidOrange), Color.FromBytes(196, 112, 20));

    [Template(AcidGreen)]
    private static SceneObject Green() => Build(nameof(AcidGreen), Color.FromBytes(96, 150, 36));

    [Template(ToadSlime)]
    private static SceneObject Slime() => Build(nameof(ToadSlime), Color.FromBytes(86, 128, 62));

    private static SceneObject Build(string name, Color color)
    {
        var root = new SceneObject(name);
        root.Add<Panel>(panel => panel.Size = Display.Size);
        AddBlur(root, color);
        var random = new Random(name.Length);
        for (int i = 0; i < Drops; i++)
        {
            // Round the aim one can still see.
            float angle = i * 2.4f,
                away = 190f + 110f * random.NextSingle(),
                size = 90f + 210f * random.NextSingle();
            var place = new Area(
                MathF.Cos(angle) * away * 1.7f,
                MathF.Sin(angle) * away,
                size,
                size * (1f + 0.5f * random.NextSingle())
            );
            Sprite drop = root.AddSprite($"Drop{i}", $"splash.{i % 3}", place, MarkSprites.Atlas);
            drop.Color = Color.Lerp(color, color.Times(0.45f), random.NextSingle()).WithAlpha(1f);
            Run(drop, random);
        }

        root.Add<DestroyThisTimed>(timed => timed.destroyTime = Seconds);
        root.Add<PlayTweensOnEnable>();
        return root;
    }

    /// <summary>What lies on the lids colours everything.</summary>
    private static void AddBlur(SceneObject root, Color color)
    {
        Sprite blur = root.AddSprite("Blur", "rim", root.Room());
        blur.Color = color;
        blur.Object.Add<TweenAlpha>(fade =>
        {
            fade.From = 0.75f;
            fade.To = 0f;
            fade.Delay = 0.8f;
            fade.Duration = 3f;
            fade.IsRealTime = false;
        });
    }

    private static void Run(Sprite drop, Random random)
    {
        Vector3 place = drop.Object.LocalPosition;
        drop.Object.Add<TweenPosition>(down =>
        {
            down.From = place;
            down.To = place - new Vector3(0f, 50f + 90f * random.NextSingle(), 0f);
            down.Duration = Seconds;
            down.Ease = Ease.InQuad;
            down.IsRealTime = false;
        });
        drop.Object.Add<TweenScale>(land =>
        {
            land.From = new Vector3(0.2f, 0.2f, 1f);
            land.To = Vector3.One;
            land.Duration = 0.12f + 0.1f * random.NextSingle();
            land.Ease = Ease.OutCubic;
            land.IsRealTime = false;
        });
        drop.Object.Add<TweenAlpha>(fade =>
        {
            fade.From = 0.66f;
            fade.To = 0f;
            fade.Delay = 1f + random.NextSingle();
            fade.Duration = 2.2f;
            fade.IsRealTime = false;
        });
    }
}
