using System.Numerics;

namespace SableFen.Art.Characters;

/// <summary>What stands out against the street of somebody's head.</summary>
public enum HeadOutline
{
    Bald,
    Short,
    Long,
    Curlers,
    Bunches,
    Knot,
    Curls,
    Bob,
    Plait,
    Quiff,
    Crest,
    Tufts,

    /// <summary>The first of what is worn; all before it are hair.</summary>
    Cap,
    Scarf,
    Mask,
    Hat,
    Beret,
    Bandage,
    Muffs,
    Goggles,
}

/// <summary>
/// What one takes in of a person across the street, before any detail: the colour above the waist, the outline of the head,
/// a beard, the build, and on which side the wounds are.
/// </summary>
/// <param name="Top">In OKLab, where distances are as large as they look.</param>
/// <param name="Headgear">The name of its design; null for none.</param>
public sealed record Impression(Vector3 Top, string? Headgear, Look Look, bool IsMirrored)
{
    /// <summary>Between two colours that nobody would give the same name.</summary>
    internal const float Apart = 0.085f;

    private bool IsWoman => Look.Build.Bust > 0;

    private bool IsBearded => Look.Beard is Beard.Full or Beard.Long;

    /// <summary>Whether a player would say that he has seen this one twice.</summary>
    public bool IsTwinOf(Impression other) =>
        ColorDistance(Top, other.Top) < Apart && HasHeadOf(other) && IsWoman == other.IsWoman && IsBearded == other.IsBearded;

    /// <summary>From 0 for nobody's brother up to 7.3 for twins with the same wounds. Colours that are merely alike hardly count.</summary>
    public float Likeness(Impression other)
    {
        float color = Math.Clamp(1 - ColorDistance(Top, other.Top) / (2 * Apart), 0, 1);
        return (IsTwinOf(other) ? 2 : 0)
            + 1.5f * color * color * color
            + (
                !HasHeadOf(other) ? 0
                : IsStriking(other.Look.Head) ? 1.2f
                : 0.3f
            )
            + (Look == other.Look ? 0.7f : 0)
            + (Look.Body == other.Look.Body ? 0.4f : 0)
            + (IsWoman == other.IsWoman && Look.Face.Expression == other.Look.Face.Expression ? 0.4f : 0)
            + (HasWoundsOf(other) ? 0.3f : 0)
            + (Look.Wounds.Any(wound => other.Look.Wounds.Any(wound.IsLike)) ? 0.8f : 0);
    }

    /// <summary>Light counts half: the same shirt is darker in the next man's shadow.</summary>
    public static float ColorDistance(Vector3 one, Vector3 other) => ((one - other) * new Vector3(0.5f, 1, 1)).Length();

    /// <param name="color">As painted, with a gamma of 2.2.</param>
    internal static Vector3 ToOklab(Vector3 color)
    {
        Vector3 light = new(MathF.Pow(color.X, 2.2f), MathF.Pow(color.Y, 2.2f), MathF.Pow(color.Z, 2.2f));
        float l = MathF.Cbrt(Vector3.Dot(light, new(0.4122f, 0.5363f, 0.0514f))),
            m = MathF.Cbrt(Vector3.Dot(light, new(0.2119f, 0.6807f, 0.1074f))),
            s = MathF.Cbrt(Vector3.Dot(light, new(0.0883f, 0.2817f, 0.6300f)));
        return new(0.2105f * l + 0.7936f * m - 0.0041f * s, 1.9780f * l - 2.4286f * m + 0.4506f * s, 0.0259f * l + 0.7828f * m - 0.8087f * s);
    }

    private bool HasHeadOf(Impression other) => Headgear == other.Headgear && (Headgear != null || Look.Head == other.Look.Head);

    /// <summary>One remembers the hair, and takes whoever has it for the same person.</summary>
    private static bool IsStriking(HeadOutline head) => head is HeadOutline.Crest or HeadOutline.Tufts or HeadOutline.Curlers;

    private bool HasWoundsOf(Impression other) => Look.Body == other.Look.Body && IsMirrored == other.IsMirrored;
}

/// <summary>Somebody who is there already. One looks at those who walk, and less at those who lie.</summary>
public readonly record struct Bystander(Impression Seen, bool IsLying)
{
    private const float Lying = 0.4f;

    /// <summary>How much he speaks against somebody else.</summary>
    internal float Counts(Impression next) => Seen.Likeness(next) * (IsLying ? Lying : 1);
}
