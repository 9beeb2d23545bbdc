/*
 * Computes eased values from closed formulas and keeps no state, so a caller passes the time or
 * share anew for each sample. The curves that take d divide by it, so it must not be zero. Input
 * is not clamped: past the end, the formula simply runs on.
 */
namespace SableFen.Game.Core;

/// <summary>Curves: t time passed, b first value, c change, d duration; or p, the share from 0 to 1.</summary>
public static partial class VUtil
{
    public const float HALFPI = MathF.PI / 2f;

    public static float SineEaseIn(float p) => MathF.Sin((p - 1f) * HALFPI) + 1f;

    public static float SineEaseOut(float p) => MathF.Sin(p * HALFPI);

    /// <summary>
    /// The sine starts at -1 and the power fades to 1/1024, so the value leaves 0, swings past 1
    /// and settles there.
    /// </summary>
    public static float ElasticEaseOut(float p) => MathF.Sin(-13f * HALFPI * (p + 1f)) * MathF.Pow(2f, -10f * p) + 1f;

    public static float easeInCubic(float p) => p * p * p;

    public static float easeInQuad(float t, float b, float c, float d) => c * Square(t / d) + b;

    public static float easeOutQuad(float t, float b, float c, float d) => -c * (t / d) * (t / d - 2f) + b;

    public static float easeInOutQuad(float t, float b, float c, float d)
    {
        // u runs from 0 to 2; both branches give b + c / 2 at u = 1, so they join without a jump.
        float u = t / (d / 2f);
        return u < 1f ? c / 2f * u * u + b : -c / 2f * ((u - 1f) * (u - 3f) - 1f) + b;
    }

    public static float easeOutInQuad(float t, float b, float c, float d)
    {
        float u = t / (d / 2f);
        return u < 1f ? -c / 2f * u * (u - 2f) + b : c / 2f * (Square(u - 1f) + 1f) + b;
    }

    /// <summary>
    /// At t = 0 this gives b + c / 1024, not quite b.
    /// </summary>
    public static float easeInExpo(float t, float b, float c, float d) => c * MathF.Pow(2f, 10f * (t / d - 1f)) + b;

    public static float easeInCubic(float t, float b, float c, float d) => c * easeInCubic(t / d) + b;

    public static float easeOutCubic(float t, float b, float c, float d) => c * (easeInCubic(t / d - 1f) + 1f) + b;

    /// <summary>Half way up and back again.</summary>
    public static float easeInOutSinePingPong(float t, float b, float c, float d)
    {
        // The cosine makes only a quarter turn, so the peak, at t = d / 2, is b + c / 2.
        float there = t >= d / 2f ? d - t : t;
        return -c / 2f * (MathF.Cos(HALFPI * there / (d / 2f)) - 1f) + b;
    }

    /// <summary>0 at both ends, 1 in the middle.</summary>
    public static float easeInOutQuadPingPong(float t)
    {
        // t = 0.25 and t = 0.75 both fold to u = 0.5, which gives 0.5.
        float u = 2f * (t > 0.5f ? 1f - t : t);
        return u < 0.5f ? 2f * u * u : u * (4f - 2f * u) - 1f;
    }

    private static float Square(float value) => value * value;
}
