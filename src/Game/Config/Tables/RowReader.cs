/*
 * Turns the text of a table file into typed cell values for RecordFormat. NextLine moves to a
 * line; then one typed method per column must be called in column order, because Next moves the
 * shared cell position and the column number only picks the rules and tells which column is last.
 * A bad cell yields 0, so the rows count as read only after ThrowFaults has returned without
 * throwing.
 */
using System.Globalization;

namespace SableFen.Game.Config;

/// <summary>
/// Walks a tab-separated text line by line and cell by cell. There is no quoting, and the last column takes the rest of its line.
/// A bad cell is noted and reading goes on, so that one run over a file finds all its faults.
/// </summary>
public sealed class RowReader(string text, string file, TableColumn[] columns)
{
    private readonly List<string> faults = [];
    private int cell;
    private int lineEnd;
    private int nextLine;
    /// <summary>
    /// Set once the current line has run out of cells, so that its remaining columns are not
    /// reported again.
    /// </summary>
    private bool broken;

    internal int Line { get; private set; }

    /// <summary>
    /// Ask this before the first cell is read, while cell still marks the start of the line.
    /// </summary>
    internal bool IsComment => text.AsSpan(cell, lineEnd - cell).TrimStart().StartsWith("//");

    internal bool NextLine()
    {
        // A line break at the very end of the text starts no further line, but an empty line in
        // between counts as one.
        if (nextLine >= text.Length)
        {
            return false;
        }

        cell = nextLine;
        var length = text.AsSpan(cell).IndexOfAny('\n', '\r');
        lineEnd = length < 0 ? text.Length : cell + length;
        nextLine = lineEnd + 1;
        // A carriage return followed by a line feed is one break; otherwise an empty line would
        // follow each row.
        if (length >= 0 && text[lineEnd] == '\r' && nextLine < text.Length && text[nextLine] == '\n')
        {
            nextLine++;
        }

        Line++;
        broken = false;
        return true;
    }

    public string Text(int column)
    {
        var value = Next(column);
        return value.IsEmpty ? "" : value.ToString();
    }

    public long Integer(int column)
    {
        var value = Next(column);
        var kind = columns[column];
        if (!CellText.TryParseInteger(value, out var number))
        {
            return Empty(value, column) ? kind.EmptyInteger : Fault(column, value, "is no whole number");
        }

        return number >= kind.Min && number <= kind.Max
            ? number
            : Fault(column, value, string.Create(CultureInfo.InvariantCulture, $"lies outside {kind.Min} to {kind.Max}"));
    }

    public float Float(int column)
    {
        var value = Next(column);
        return CellText.TryParseFloat(value, out var number) ? number
            : Empty(value, column) ? columns[column].EmptyFloat
            : Fault(column, value, "is no plain number");
    }

    public bool Bool(int column)
    {
        var value = Next(column);
        return CellText.TryParseBool(value, out var truth) ? truth
            : Empty(value, column) ? columns[column].EmptyInteger != 0
            : Fault(column, value, "is neither true nor false") != 0;
    }

    public long Name(int column)
    {
        var value = Next(column);
        if (Empty(value, column))
        {
            return columns[column].EmptyInteger;
        }

        var type = columns[column].Field.FieldType;
        // TryParse also accepts digits such as "99", so IsDefined has to turn away numbers that
        // belong to no member.
        return Enum.TryParse(type, value.Trim(), ignoreCase: true, out var named) && Enum.IsDefined(type, named)
            ? Convert.ToInt64(named, CultureInfo.InvariantCulture)
            : Fault(column, value, "is none of " + string.Join(", ", Enum.GetNames(type)));
    }

    internal void ThrowFaults()
    {
        if (faults.Count > 0)
        {
            throw new TableFileException(faults);
        }
    }

    private ReadOnlySpan<char> Next(int column)
    {
        var rest = text.AsSpan(cell, lineEnd - cell);
        if (column == columns.Length - 1)
        {
            return rest;
        }

        var length = rest.IndexOf('\t');
        if (length >= 0)
        {
            cell += length + 1;
            return rest[..length];
        }

        // With 4 columns and a line of two cells, column 1 finds no tab and reports 2 cells where
        // 4 are needed; columns 2 and 3 then read as empty without a report.
        if (!broken)
        {
            faults.Add($"{file}, line {Line}: {column + 1} cells where {columns.Length} are needed, up to {columns[^1].Name}");
            broken = true;
        }

        cell = lineEnd;
        return default;
    }

    /// <summary>An empty cell that may be empty. The missing cells of a short line have been reported already.</summary>
    private bool Empty(ReadOnlySpan<char> value, int column) => broken || (columns[column].MayBeEmpty && value.IsWhiteSpace());

    /// <summary>
    /// The int 0 converts to the long or float that the callers return.
    /// </summary>
    private int Fault(int column, ReadOnlySpan<char> value, string what)
    {
        var shown = value.IsWhiteSpace() ? "the cell is empty and has no default" : $"\"{value}\" {what}";
        faults.Add($"{file}, line {Line}, column {column + 1} ({columns[column].Name}): {shown}");
        return 0;
    }
}
