namespace SableFen.Game.Net;

/// <summary>From some time after the player's first ad on, rewarded videos pay a multiple. Written as "60,120;3".</summary>
public sealed class AdsRule
{
    /// <summary>Seconds; one of them is drawn.</summary>
    public List<int> times = [];

    public int COEFFICIENT = 1;

    /// <summary>A text of another form gives the rule that never applies.</summary>
    public AdsRule(string? text)
    {
        if (
            text?.Split(';') is [var seconds, var factor, ..]
            && int.TryParse(factor, out int coefficient)
            && Numbers(seconds, ',') is { } parsed
        )
        {
            times = [.. parsed];
            COEFFICIENT = coefficient;
        }
    }

    /// <summary>None unless every part is a number.</summary>
    internal static int[]? Numbers(string text, char separator)
    {
        string[] parts = text.Split(separator);
        return Array.TrueForAll(parts, part => int.TryParse(part, out _)) ? Array.ConvertAll(parts, int.Parse) : null;
    }
}
