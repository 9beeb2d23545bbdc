/*
 * Turns a list of nights into a fixed-width text table and a PNG chart, both named after the
 * caller's name and placed in artifacts/pictures under Workshop.Root. The overload for nights has
 * Lines build the rows and the other overload write them, then passes the same list to
 * AccountPicture.
 */
using System.Globalization;
using SableFen.Balance;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>What became of somebody, night by night, in words beside the pictures.</summary>
internal static class Account
{
    /// <summary>
    /// Same order as the cells in Lines: a column added to one must be added to the other at the
    /// same place.
    /// </summary>
    private static readonly string[] heads =
        ["night", "mission", "end", "seconds", "health", "kits", "shots", "heads", "dead", "gun", "parts", "damage", "cash", "gold", "level", "hours"];

    public static void Write(string name, IReadOnlyList<Night> nights)
    {
        if (nights.Count > 0)
        {
            Write(name, Lines(nights));
            AccountPicture.Save(PathOf(name + ".png"), nights);
        }
    }

    public static void Write(string name, IEnumerable<string> lines) => File.WriteAllLines(PathOf(name + ".txt"), lines);

    private static string PathOf(string file) =>
        Path.Combine(Directory.CreateDirectory(Path.Combine(Workshop.Root, "artifacts", "pictures")).FullName, file);

    private static IEnumerable<string> Lines(IReadOnlyList<Night> nights)
    {
        yield return Line(heads);
        foreach ((int i, Night night) in nights.Index())
        {
            yield return Line(
                i + 1, night.Name, night.Won ? "won" : "LOST", (int)night.Seconds, night.Health, night.Kits, night.Shots, night.HeadShots, night.Kills,
                night.Gun, night.Parts, night.Damage, night.Cash, night.Gold, night.Level, Math.Round(night.Evening, 1));
        }
    }

    /// <summary>
    /// Pads each cell to 11 characters; a longer one is not cut but pushes the rest of its row
    /// right.
    /// </summary>
    private static string Line(params object[] cells) =>
        string.Concat(cells.Select(cell => string.Create(CultureInfo.InvariantCulture, $"{cell,-11}"))).TrimEnd();
}
