using System.Globalization;

namespace SableFen.Game.Config;

/// <summary>The cell form of a list of skins: reward ids separated by "|".</summary>
internal static class SkinList
{
    /// <summary>Parts that are no numbers are skipped.</summary>
    public static List<int> Parse(string skins) =>
        [
            .. skins
                .Split('|')
                .Where(part => int.TryParse(part, CultureInfo.InvariantCulture, out _))
                .Select(part => int.Parse(part, CultureInfo.InvariantCulture)),
        ];
}
