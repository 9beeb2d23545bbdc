using System.Globalization;

namespace SableFen.Balance.Tables;

public enum CellKind
{
    Text,
    Byte,
    Short,
    UShort,
    Int,
    UInt,
    Float,
    Bool,
    Name,
}

/// <summary>One column of a table file. Without a default, an empty cell is an error.</summary>
public sealed record Column(string Name, CellKind Kind, string? Default);

/// <summary>A table file: where it lies and what its columns hold.</summary>
public sealed class Schema
{
    private readonly Dictionary<string, int> indices;

    private Schema(string path, Column[] columns)
    {
        Path = path;
        Columns = columns;
        indices = columns.Select((column, place) => (column.Name, place)).ToDictionary(pair => pair.Name, pair => pair.place);
    }

    public string Path { get; }

    public IReadOnlyList<Column> Columns { get; }

    /// <summary>Columns are written "Name:kind" or "Name:kind=default", separated by blanks. No kind means text.</summary>
    public static Schema Of(string path, string columns) =>
        new(path, columns.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(Declare).ToArray());

    /// <summary>The same columns in another file.</summary>
    public Schema At(string path) => new(path, [.. Columns]);

    public int IndexOf(string column) =>
        indices.TryGetValue(column, out var place) ? place : throw new ArgumentException($"{Path} has no column {column}.");

    private static Column Declare(string text)
    {
        var (name, rest) = Split(text, ':');
        var (kind, standard) = Split(rest ?? "text", '=');
        return new Column(name, Enum.Parse<CellKind>(kind, ignoreCase: true), standard);
    }

    private static (string Before, string? After) Split(string text, char mark)
    {
        var at = text.IndexOf(mark);
        return at < 0 ? (text, null) : (text[..at], text[(at + 1)..]);
    }
}

/// <summary>What a cell of each kind may hold.</summary>
public static class Cells
{
    public static string? Fault(Column column, string cell)
    {
        if (column.Kind == CellKind.Text)
        {
            return null;
        }

        if (string.IsNullOrWhiteSpace(cell))
        {
            return column.Default is null ? "is empty and has no default" : null;
        }

        return column.Kind switch
        {
            CellKind.Byte => Whole(cell, byte.MinValue, byte.MaxValue),
            CellKind.Short => Whole(cell, short.MinValue, short.MaxValue),
            CellKind.UShort => Whole(cell, ushort.MinValue, ushort.MaxValue),
            CellKind.Int => Whole(cell, int.MinValue, int.MaxValue),
            CellKind.UInt => Whole(cell, uint.MinValue, uint.MaxValue),
            CellKind.Float => IsPlainNumber(cell) ? null : "is no plain number",
            CellKind.Bool => cell.ToLowerInvariant() is "true" or "false" or "0" or "1" ? null : "is neither true nor false",
            _ => cell.All(char.IsLetterOrDigit) ? null : "is no name",
        };
    }

    private static string? Whole(string cell, long least, long most)
    {
        if (!long.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value))
        {
            return "is no whole number";
        }

        return value < least || value > most ? $"lies outside {least} to {most}" : null;
    }

    private static bool IsPlainNumber(string cell) =>
        double.TryParse(
            cell,
            NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint,
            CultureInfo.InvariantCulture,
            out _
        );
}
