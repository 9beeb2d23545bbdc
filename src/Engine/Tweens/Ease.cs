/*
 * Turns normalised time, 0 to 1, into progress along the curve an Ease value names. At picks the
 * formula: Both builds the InOut curves, except the sine, from their In halves, and Bounce serves
 * the bounces. Linear and undefined values return the time unchanged. Back and elastic curves
 * leave the range 0 to 1 on the way, so users of the result must bear that.
 */
namespace SableFen.Engine;

/// <summary>How a movement begins and ends.</summary>
public enum Ease
{
    Linear,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InSine,
    OutSine,
    InOutSine,
    InBack,
    OutBack,
    InOutBack,
    InBounce,
    OutBounce,
    InOutBounce,
    OutElastic,
}

public static class Easing
{
    /// <summary>
    /// Sets how far InBack dips below 0 first: at time 0.5 it gives 0.25 * (1.35079 - 1.70158),
    /// about -0.088.
    /// </summary>
    private const float Overshoot = 1.70158f;

    /// <summary>Maps normalised time to eased progress.</summary>
    public static float At(this Ease ease, float time) =>
        ease switch
        {
            Ease.InQuad => time * time,
            Ease.OutQuad => 1f - (1f - time) * (1f - time),
            Ease.InOutQuad => Both(Ease.InQuad, time),
            Ease.InCubic => time * time * time,
            Ease.OutCubic => 1f - MathF.Pow(1f - time, 3f),
            Ease.InOutCubic => Both(Ease.InCubic, time),
            Ease.InSine => 1f - MathF.Cos(time * MathF.PI / 2f),
            Ease.OutSine => MathF.Sin(time * MathF.PI / 2f),
            Ease.InOutSine => (1f - MathF.Cos(time * MathF.PI)) / 2f,
            Ease.InBack => time * time * ((Overshoot + 1f) * time - Overshoot),
            Ease.OutBack => 1f - Ease.InBack.At(1f - time),
            Ease.InOutBack => Both(Ease.InBack, time),
            Ease.InBounce => 1f - Bounce(1f - time),
            Ease.OutBounce => Bounce(time),
            Ease.InOutBounce => Both(Ease.InBounce, time),
            Ease.OutElastic => time <= 0f ? 0f
            : time >= 1f ? 1f
            : MathF.Pow(2f, -10f * time) * MathF.Sin((time * 10f - 0.75f) * MathF.Tau / 3f) + 1f,
            _ => time,
        };

    /// <summary>
    /// Runs the In curve at half size, then its mirror image, so the halves meet at 0.5. InQuad at
    /// time 0.75 gives 1 - 0.25 / 2 = 0.875.
    /// </summary>
    private static float Both(Ease begin, float time) =>
        time < 0.5f ? begin.At(time * 2f) / 2f : 1f - begin.At(2f - time * 2f) / 2f;

    private static float Bounce(float time)
    {
        const float Height = 7.5625f,
            Length = 2.75f;
        // Every arc is the same parabola moved to its own lowest point. Height is Length squared,
        // so neighbouring arcs meet at 1: at time 2 / 2.75, shift 1.5 leaves 0.5 / 2.75, which
        // gives 0.25, and lift 0.75 makes it 1.
        float shift =
            time < 1f / Length ? 0f
            : time < 2f / Length ? 1.5f
            : time < 2.5f / Length ? 2.25f
            : 2.625f;
        float lift =
            time < 1f / Length ? 0f
            : time < 2f / Length ? 0.75f
            : time < 2.5f / Length ? 0.9375f
            : 0.984375f;
        float from = time - shift / Length;
        return Height * from * from + lift;
    }
}
