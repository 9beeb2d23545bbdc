using System.Collections.Frozen;
using System.Reflection;

namespace SableFen.Game.Config;

/// <summary>The file behind an accessor of <see cref="ConfigManager"/>, and the files that take its place in season missions.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class TableAttribute(string path) : Attribute
{
    public string Path { get; } = path;

    /// <summary>The name that the table is kept under; the lower-cased file name unless given.</summary>
    public string? Key { get; init; }
    public string? WorldOps { get; init; }
    public string? WorldOpsKey { get; init; }
    public string? PvP { get; init; }

    /// <summary>Kept for the whole run under the accessor's own name: no drop by file name reaches it, and no test varies it.</summary>
    public bool Held { get; init; }
}

public sealed record TableFile(string Path, string Key)
{
    internal static TableFile Of(string path, string? key = null) =>
        new(path, key ?? path[(path.LastIndexOf('/') + 1)..].ToLowerInvariant());
}

/// <summary>One entry of the table registry, which is built from the accessors by reflection.</summary>
public sealed class TableSource
{
    public static readonly FrozenDictionary<string, TableSource> All = typeof(ConfigManager)
        .GetProperties()
        .Where(accessor => accessor.IsDefined(typeof(TableAttribute)))
        .ToFrozenDictionary(accessor => accessor.Name, accessor => new TableSource(accessor));

    private readonly TableFile plain;
    private readonly TableFile? worldOps;
    private readonly TableFile? pvp;

    private TableSource(PropertyInfo accessor)
    {
        Accessor = accessor;
        var table = accessor.GetCustomAttribute<TableAttribute>()!;
        IsHeld = table.Held;
        plain = TableFile.Of(table.Path, table.Held ? accessor.Name : table.Key);
        worldOps = table.WorldOps is null ? null : TableFile.Of(table.WorldOps, table.WorldOpsKey);
        pvp = table.PvP is null ? null : TableFile.Of(table.PvP);
    }

    public PropertyInfo Accessor { get; }

    public bool IsHeld { get; }

    public IEnumerable<TableFile> Files => new[] { plain, worldOps, pvp }.OfType<TableFile>();

    public TableFile FileFor(RegionMissionType mission) =>
        mission switch
        {
            RegionMissionType.WorldOps => worldOps ?? plain,
            RegionMissionType.PvP => pvp ?? plain,
            _ => plain,
        };
}
