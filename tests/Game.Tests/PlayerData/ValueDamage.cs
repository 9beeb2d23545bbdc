using System.Text.RegularExpressions;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>One saved value, replaced by one that the game did not write.</summary>
internal sealed partial record ValueDamage(string Key, object Value)
{
    /// <summary>Records repeat their fields; the first so many numbers of a text cover each field once.</summary>
    private const int NumbersOfText = 12;

    private static readonly string[] oddNumbers = ["-1", "0", "99", "2147483647", "9000000000000000000"];

    /// <summary>Values of another kind, at the edges of their own, cut short, and with each number in turn gone wrong.</summary>
    public static IEnumerable<ValueDamage> Of(string key, object sound)
    {
        IEnumerable<object> values = sound switch
        {
            int => ["7", 0.5f, -1, 0, 3, 99, int.MaxValue, int.MinValue],
            float => ["7", 7, -1f, float.NaN, 1e30f],
            _ => [7, "", "x", ((string)sound)[..(((string)sound).Length / 2)], .. WrongNumbers((string)sound)],
        };
        return values.Distinct().Where(value => !value.Equals(sound)).Select(value => new ValueDamage(key, value));
    }

    public override string ToString() => $"{Key} = {Value} ({Value.GetType().Name})";

    private static IEnumerable<string> WrongNumbers(string text) =>
        Number()
            .Matches(text)
            .Take(NumbersOfText)
            .SelectMany(number => oddNumbers.Select(odd => text[..number.Index] + odd + text[(number.Index + number.Length)..]));

    [GeneratedRegex(@"-?\d+")]
    private static partial Regex Number();
}
