using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

/// <summary>
/// One thing that must hold in the game's content. To add a check, add a class: it is found by itself.
/// A fault is a line that names the file, the line and what is wrong.
/// </summary>
public abstract class ContentCheck
{
    public static readonly SortedDictionary<string, Func<ContentCheck>> All = new(
        typeof(ContentCheck)
            .Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(ContentCheck)) && !type.IsAbstract)
            .ToDictionary(type => type.Name, type => (Func<ContentCheck>)(() => (ContentCheck)Activator.CreateInstance(type)!))
    );

    protected static ConfigManager Tables => ConfigManager.instance;

    public abstract IEnumerable<string> Faults();

    /// <summary>Asks for the fault of each row, nothing when it has none.</summary>
    protected static IEnumerable<string> Rows<T>(GConfigDataTable<T> table, Func<T, string?> faultOf)
        where T : class, new()
    {
        for (var place = 0; place < table.count; place++)
        {
            if (faultOf(table.records[place]) is { } fault)
            {
                yield return $"{table.LocationOf(place)}: {fault}";
            }
        }
    }

    /// <summary>A fault unless this English wording is translated.</summary>
    protected static string? Fixed(string english) =>
        english == "" || Tables.configLocalizeStatic.FindInAllTables(english) != null
            ? null
            : $"nobody has translated \"{english}\"";

    /// <summary>A fault unless the text exists.</summary>
    protected static string? Text(int id) =>
        Tables.configResourceString.GetConfigByID(id) is null ? $"there is no text {id}" : null;
}
