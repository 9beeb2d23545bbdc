using System.Linq.Expressions;
using SableFen.Game.Config;

namespace SableFen.Balance.Tables;

/// <summary>A table file that the sheet writes. Its path and its columns are the game's own declarations.</summary>
public sealed class Schema
{
    private readonly Dictionary<string, int> indexes;
    private readonly Action<string> read;

    private Schema(string path, TableColumn[] columns, Action<string> read)
    {
        Path = path;
        Columns = columns;
        this.read = read;
        indexes = columns.Index().ToDictionary(column => column.Item.Name, column => column.Index);
    }

    public string Path { get; }

    /// <summary>A file of the sheet, which the game does not read.</summary>
    public bool IsOwn { get; init; }

    public IReadOnlyList<TableColumn> Columns { get; }

    /// <summary>The file behind one of the game's accessors.</summary>
    public static Schema Of<T>(
        Expression<Func<ConfigManager, GConfigDataTable<T>>> accessor,
        RegionMissionType mission = RegionMissionType.Main
    )
        where T : class, new() => Of<T>(TableSource.All[((MemberExpression)accessor.Body).Member.Name].FileFor(mission).Path);

    /// <summary>A file of such records under any path.</summary>
    public static Schema Of<T>(string path)
        where T : class, new() => new(path, RecordFormat<T>.Instance.Columns, text => RecordFormat<T>.Instance.Read(text, path));

    /// <summary>A file beside the sheet's code.</summary>
    public static Schema Own<T>(string name)
        where T : class, new() =>
        new(name, RecordFormat<T>.Instance.Columns, text => RecordFormat<T>.Instance.Read(text, name)) { IsOwn = true };

    public int IndexOf(string column) =>
        indexes.TryGetValue(column, out var index) ? index : throw new ArgumentException($"{Path} has no column {column}.");

    /// <summary>What the game's reader refuses in a text.</summary>
    public IReadOnlyList<string> FaultsOf(string text)
    {
        try
        {
            read(text);
            return [];
        }
        catch (TableFileException error)
        {
            return error.Faults;
        }
    }
}
