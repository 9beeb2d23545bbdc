namespace SableFen.Game.Config;

/// <summary>
/// How the files of a record type are laid out. The public fields of the record, in the order they are written,
/// are the columns of its files; everything that reads, checks or explains a file goes by them.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableFileAttribute : Attribute
{
    public int HeaderLines { get; init; } = 1;

    /// <summary>Lines that begin with "//" are comments.</summary>
    public bool Comments { get; init; }
}

/// <summary>What an empty cell of this column means. Without it, an empty cell is a fault (texts aside).</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EmptyCellAttribute(object value) : Attribute
{
    public object Value { get; } = value;
}

/// <summary>A field that the table works out after loading.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotInFileAttribute : Attribute;
