namespace SableFen.Server.Content;

/// <summary>Turns of whole days that follow one another and start over after the last. So it was before the first day, too.</summary>
internal static class Rotation
{
    /// <summary>The turn of a day.</summary>
    /// <param name="days">How long each turn lasts.</param>
    /// <returns>Its place in the list, its number among all turns ever, and its first day; nothing without turns.</returns>
    public static (int Place, int Number, DateTime Start)? At(DateOnly begins, IReadOnlyList<int> days, DateTime now)
    {
        int length = days.Sum();
        if (length < 1 || days.Any(one => one < 1))
        {
            return null;
        }

        int since = DateOnly.FromDateTime(now).DayNumber - begins.DayNumber;
        int round = (int)Math.Floor((double)since / length);
        int start = round * length;
        int place = 0;
        while (since >= start + days[place])
        {
            start += days[place++];
        }

        return (place, round * days.Count + place, begins.AddDays(start).ToDateTime(default));
    }

    /// <summary>The same code comes again only after so many turns.</summary>
    public static int Code(int number, int first, int codes) => first + (number % codes + codes) % codes;
}
