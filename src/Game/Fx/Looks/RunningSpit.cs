/*
 * Moves nine pairs of sprites, a drop and its run, over the screen. Created makes the pairs once;
 * Enabled then gives each new random values every time, writes them into position, scale and alpha
 * tweens through Fall, Grow and Fade, and starts them all at the end. Color is read in Enabled, so
 * it has to be set before the object is shown.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>
/// Drops that land on the player's eyes, run down and dry. Each time it is shown they fall elsewhere, in other shapes, sizes and turns,
/// but always round the aim, which stays clear.
/// </summary>
internal sealed class RunningSpit : Component
{
    /// <summary>
    /// How long falling and running take, and also when ScreenSplashes destroys the effect. The
    /// fades must end within it.
    /// </summary>
    public const float Seconds = 5f;

    private const int Drops = 9;
    private const float Drawn = 256f; // Points that the sprites are wide; tweens scale them.

    private readonly List<(Sprite Drop, Sprite Run)> drops = [];

    public Color Color { get; set; }

    protected override void Created()
    {
        for (int i = 0; i < Drops; i++)
        {
            Sprite run = Object.AddSprite($"Run{i}", MarkSprites.Run, new Area(0f, 0f, Drawn, Drawn), MarkSprites.Atlas);
            drops.Add(
                (Object.AddSprite($"Drop{i}", MarkSprites.SplashOf(0), new Area(0f, 0f, Drawn, Drawn), MarkSprites.Atlas), run)
            );
        }
    }

    protected override void Enabled()
    {
        Pcg32 rng = Rng.OfLooks;
        int missing = rng.Range(0, 4);
        float turn = rng.Range(0f, MathF.Tau);
        foreach ((int i, (Sprite drop, Sprite run)) in drops.Index())
        {
            // Switches off the first pairs: with missing at 2, pairs 0 and 1 are hidden. The
            // random turn keeps the gap from always being in the same place.
            drop.On = run.On = i >= missing;
            drop.SpriteName = MarkSprites.SplashOf(rng.Range(0, MarkSprites.Splashes));
            drop.Color = run.Color = Color.Lerp(Color, Color.Times(0.45f), rng.Value()).WithAlpha(1f);
            drop.Object.LocalAngles = new Vector3(0f, 0f, rng.Range(-40f, 40f)); // The light still comes from above.
            // Steps of 2.4 radians, about 137 degrees, keep neighbouring drops far apart and
            // spread them round the circle. The power of 1.5 favours small drops: a random value
            // of 0.5 gives a size of about 155 in the range from 70 to 310.
            float angle = turn + i * 2.4f,
                away = rng.Range(190f, 310f),
                size = 70f + 240f * MathF.Pow(rng.Value(), 1.5f),
                falls = rng.Range(30f, 130f),
                fades = rng.Range(1f, 2f);
            // Stretches the circle to suit a wide screen. The nearest drops lie 190 points from
            // the middle upwards and 323 sideways, which keeps the aim clear.
            var place = new Vector3(MathF.Cos(angle) * away * 1.7f, MathF.Sin(angle) * away, 0f);
            Fall(drop, place, falls);
            Vector3 landed = Wide(size, size * rng.Range(0.7f, 1.3f));
            Grow(drop, landed * 0.2f, landed, rng.Range(0.10f, 0.22f), Ease.OutCubic);

            // Its upper end stays where the drop landed, while the lower one gets ahead of it.
            float length = falls + size * rng.Range(0.7f, 1.5f),
                aside = size * rng.Range(-0.18f, 0.18f);
            // A sprite scales about its centre, so the centre sinks by half the final length: at
            // 200 points long it moves 100 down and reaches 100 up. This holds throughout only
            // while Fall and the Grow below share duration and easing.
            Fall(run, place + new Vector3(aside, 0f, 0f), length / 2f);
            float width = size * rng.Range(0.14f, 0.24f);
            Grow(run, Wide(width, 1f), Wide(width, length), Seconds, Ease.OutQuad);
            // Drop and run get the same delay, so they vanish together.
            Fade(drop, fades);
            Fade(run, fades);
        }

        // Comes last so that the tweens start from the values just written.
        Tween.PlayAll(Object);
    }

    private static void Fall(Sprite thing, Vector3 from, float down)
    {
        TweenPosition falling = Tween.Of<TweenPosition>(thing.Object);
        (falling.From, falling.To) = (from, from - new Vector3(0f, down, 0f));
        (falling.Duration, falling.Ease, falling.IsRealTime) = (Seconds, Ease.OutQuad, false);
    }

    private static void Grow(Sprite thing, Vector3 from, Vector3 to, float seconds, Ease ease)
    {
        TweenScale growing = Tween.Of<TweenScale>(thing.Object);
        (growing.From, growing.To) = (from, to);
        (growing.Duration, growing.Ease, growing.IsRealTime) = (seconds, ease, false);
    }

    /// <summary>
    /// With a delay of 1 to 2 seconds, the fade ends between 3.2 and 4.2, before Seconds is up.
    /// </summary>
    private static void Fade(Sprite thing, float delay)
    {
        TweenAlpha fading = Tween.Of<TweenAlpha>(thing.Object);
        (fading.From, fading.To) = (0.8f, 0f);
        (fading.Delay, fading.Duration, fading.IsRealTime) = (delay, 2.2f, false);
    }

    /// <summary>
    /// Turns points into a scale of the sprite's drawn size: 128 points become 0.5.
    /// </summary>
    private static Vector3 Wide(float width, float height) => new(width / Drawn, height / Drawn, 1f);
}
