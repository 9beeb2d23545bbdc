/*
 * Pins down the text format that GConfigDataTable reads: tab-separated cells below the header
 * lines, each converted by the type of its field. Sample and Commented, declared at the end, give
 * the parser a known set of columns. LoadFromString goes through the whole text and gathers
 * faults; if there are any it throws one TableFileException with all of them and keeps no row.
 * After a good load, OnDataLoaded builds the index that the lookups by key need.
 */
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

/// <summary>The text format: what a cell may hold, and how a bad file is reported.</summary>
public class TableFileTests : GameTables
{
    private const string Header = "number\tsmall\tsize\topen\tkind\tnote";

    /// <summary>
    /// Blanks around a cell are dropped except in the last column, which is text and also swallows
    /// further tabs. An empty small becomes 9 through EmptyCell, "-12.0" passes as a whole number,
    /// and a kind may be given by name in any case or by number, so 2 is Hard.
    /// </summary>
    [Theory]
    [InlineData("7\t1\t0.25\ttrue\tHard\thi", 7, 1, 0.25f, true, Kind.Hard, "hi")]
    [InlineData(" 7 \t\t -12.5 \tTRUE \t2\t  two blanks  ", 7, 9, -12.5f, true, Kind.Hard, "  two blanks  ")]
    [InlineData("-12.0\t255\t16777217.5\t0\teasy\t", -12, 255, 16777217.5f, false, Kind.Easy, "")]
    [InlineData("+3\t0\t3\tFalse\tEasy\ta\tb\t\"c\"", 3, 0, 3f, false, Kind.Easy, "a\tb\t\"c\"")]
    public void ReadsACell(string line, int number, byte small, float size, bool open, Kind kind, string note)
    {
        var row = Assert.Single(Load(Header, line));
        Assert.Equal((number, small, size, open, kind, note), (row.number, row.small, row.size, row.open, row.kind, row.note));
    }

    [Theory]
    [InlineData("x\t1\t1\t1\tHard\t", "line 3, column 1 (number): \"x\" is no whole number")]
    [InlineData("1.5\t1\t1\t1\tHard\t", "line 3, column 1 (number): \"1.5\" is no whole number")]
    [InlineData("\t1\t1\t1\tHard\t", "line 3, column 1 (number): the cell is empty and has no default")]
    [InlineData("1\t256\t1\t1\tHard\t", "line 3, column 2 (small): \"256\" lies outside 0 to 255")]
    [InlineData("1\t1\t1e3\t1\tHard\t", "line 3, column 3 (size): \"1e3\" is no plain number")]
    [InlineData("1\t1\t1\tyes\tHard\t", "line 3, column 4 (open): \"yes\" is neither true nor false")]
    [InlineData("1\t1\t1\t1\t7\t", "line 3, column 5 (kind): \"7\" is none of Easy, Hard")]
    [InlineData("1\t1\t1", "line 3: 3 cells where 6 are needed, up to note")]
    [InlineData("", "line 3: 1 cells where 6 are needed, up to note")]
    [InlineData("  // a remark", "line 3: 1 cells where 6 are needed, up to note")]
    public void NamesTheBadCell(string line, string fault)
    {
        var error = Assert.Throws<TableFileException>(() => Load(Header, "1\t1\t1\t1\tEasy\t", line, "2\t1\t1\t1\tEasy\t"));
        Assert.Equal("Sample, " + fault, Assert.Single(error.Faults));
    }

    [Fact]
    public void FindsEveryFaultAtOnceAndKeepsNoRow()
    {
        var table = new Sample();
        var error = Assert.Throws<TableFileException>(() =>
            table.LoadFromString($"{Header}\nx\t1\t1\t1\tEasy\t\n1\ty\tz\t1\tEasy\t\n")
        );
        // One fault in the first row and two in the second: reading goes on after a fault, within
        // a row as well.
        Assert.Equal(3, error.Faults.Count);
        Assert.True(table.isEmpty && !table.isLoaded);
    }

    [Fact]
    public void KnowsLineEndsHeadersAndComments()
    {
        var table = new Commented();
        table.LoadFromString("header\r\nsecond header\r  // 1\r\n1\r2\n\t// 3\n4");
        Assert.Equal([1, 2, 4], table.Select(row => row.id));
        // LocationOf takes the row's place among the kept rows, counted from 0, and gives the line
        // in the file, with remarks and headers counted.
        Assert.Equal("Commented, line 7", table.LocationOf(2));
    }

    [Fact]
    public void FindsRowsByIndex()
    {
        var table = Load(Header, "7\t1\t1\t1\tEasy\ta", "8\t1\t1\t1\tEasy\tb", "7\t2\t1\t1\tEasy\tc", "7\t3\t1\t1\tEasy\td");
        // Three rows that do not stand together share the number 7. The single lookup gives the
        // first of them, the list gives them all in file order, and an unknown key gives null.
        Assert.Equal("a", table.FindRecordByIndex("number", 7)!.note);
        Assert.Equal(["a", "c", "d"], table.FindRecordsByIndex("number", 7)!.Select(row => row.note));
        Assert.Equal("b", Assert.Single(table.FindRecordsByIndex("number", 8)!).note);
        Assert.Null(table.FindRecordByIndex("number", 9));

        // The key's type must be exactly that of the index: a byte 7 is refused where an int 7 is
        // found.
        Assert.Equal("Index type and search key mismatch", Failure(() => table.FindRecordByIndex("number", (byte)7)));
        // Sample builds an index on number only.
        Assert.Equal("Index not found 1: small", Failure(() => table.FindRecordByIndex("small", 7)));

        // Without rows there is nothing to index, also when there were rows before.
        table.LoadFromString(Header + "\n");
        Assert.True(table.isLoaded);
        Assert.Equal("Index not found 1: number", Failure(() => table.FindRecordByIndex("number", 7)));
    }

    /// <summary>
    /// Fails the test if the lookup returns at all, and otherwise passes on the message.
    /// </summary>
    private static string Failure(Func<object?> lookup) => Assert.Throws<InvalidOperationException>(lookup).Message;

    private static Sample Load(params string[] lines)
    {
        var table = new Sample();
        table.LoadFromString(string.Join('\n', lines));
        return table;
    }

    public enum Kind
    {
        /// <summary>
        /// Starts at 1, so Hard is 2 and a cell with 7 names no member.
        /// </summary>
        Easy = 1,
        Hard,
    }

    /// <summary>
    /// Columns follow the order in which the fields are declared, so moving a field here means
    /// moving its cells and its name in Header too.
    /// </summary>
    public sealed class SampleRecord
    {
        /// <summary>
        /// A constant takes no column; were it counted, the cells would all shift by one.
        /// </summary>
        public const int NoColumn = 1;
        public int number;

        [EmptyCell(9)]
        public byte small;
        public float size;

        /// <summary>
        /// Not a column either, which also spares the parser a type that has no cell format.
        /// </summary>
        [NotInFile]
        public List<int> worked = [];
        public bool open;
        public Kind kind;
        public string note = "";
    }

    [TableFile(HeaderLines = 2, Comments = true)]
    public sealed class CommentedRecord
    {
        public int id;
    }

    private sealed class Sample : GConfigDataTable<SampleRecord>
    {
        /// <summary>
        /// Runs after each good load, so the index always belongs to the present rows.
        /// </summary>
        protected override void OnDataLoaded() => RebuildIndexField<int>("number");
    }

    private sealed class Commented : GConfigDataTable<CommentedRecord>;
}
