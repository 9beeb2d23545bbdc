/*
 * Runs through the files of each source in TableSource.All once per check. One check loads the
 * table through its own class and reports what that throws; the other compares the first line of
 * the text with the column names the class declares. Both create the table from the property type
 * of the source's accessor, and both pass over absent files.
 */
using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

/// <summary>Every table that the game can ask for, and that is there, can be read.</summary>
public sealed class TablesCanBeRead : ContentCheck
{
    public override IEnumerable<string> Faults()
    {
        foreach (var (source, file) in TableSource.All.Values.SelectMany(source => source.Files.Select(file => (source, file))))
        {
            if (!Resources.Has(file.Path))
            {
                continue;
            }

            var table = (IConfigDataTable)Activator.CreateInstance(source.Accessor.PropertyType)!;
            var error = Record.Exception(() => table.LoadFromAssetPath(file.Path));
            if (error is not null)
            {
                yield return $"{file.Path}.txt: {error.Message}";
            }
        }
    }
}

/// <summary>Columns are read by their place, so a header that names others means shifted cells.</summary>
public sealed class HeadersNameTheColumns : ContentCheck
{
    public override IEnumerable<string> Faults()
    {
        foreach (var (source, file) in TableSource.All.Values.SelectMany(source => source.Files.Select(file => (source, file))))
        {
            if (Resources.Text(file.Path) is not { } text)
            {
                continue;
            }

            var columns = ((IConfigDataTable)Activator.CreateInstance(source.Accessor.PropertyType)!).ColumnNames;
            var header = text.Split('\n')[0].TrimEnd('\r').Split('\t');
            if (!header.SequenceEqual(columns))
            {
                // Counts the leading names that agree: with A X C against A B C the count is 1, so
                // the fault names column 2. Zip ends with the shorter row, so a header that merely
                // stops early is blamed just past its end.
                var place = header.Zip(columns).TakeWhile(pair => pair.First == pair.Second).Count();
                yield return $"{file.Path}.txt, line 1, column {place + 1}: the columns are {string.Join(' ', columns)}";
            }
        }
    }
}
