/*
 * Describes how a record field is read from its column: the kind of cell, the range of its
 * integers and the meaning of an empty cell. RecordFormat builds one for each column, and
 * RowReader asks it for limits and defaults while reading. Everything is worked out in the
 * constructor and stays fixed.
 */
using System.Globalization;
using System.Reflection;

namespace SableFen.Game.Config;

/// <summary>
/// RecordFormat finds the RowReader method by the kind's name, so each name must match a public
/// method there that takes an int.
/// </summary>
public enum CellKind
{
    Text,
    Integer,
    Float,
    Bool,
    Name,
}

/// <summary>One column of a record type's files.</summary>
public sealed class TableColumn
{
    internal TableColumn(FieldInfo field)
    {
        Field = field;
        Name = field.Name;
        var type = field.FieldType;
        // Other types count as Integer at first; Range then throws for those it does not know,
        // such as double.
        Kind =
            type == typeof(string) ? CellKind.Text
            : type == typeof(float) ? CellKind.Float
            : type == typeof(bool) ? CellKind.Bool
            : type.IsEnum ? CellKind.Name
            : CellKind.Integer;
        (Min, Max) = Kind is CellKind.Integer or CellKind.Name
            ? Range(type.IsEnum ? type.GetEnumUnderlyingType() : type)
            : default;

        // Texts are left out: an empty text cell is just an empty string, and the numeric
        // conversions below could throw on a text default.
        if (field.GetCustomAttribute<EmptyCellAttribute>() is { } empty && Kind != CellKind.Text)
        {
            MayBeEmpty = true;
            DefaultCell = Convert.ToString(empty.Value, CultureInfo.InvariantCulture)!;
            EmptyFloat = Convert.ToSingle(empty.Value, CultureInfo.InvariantCulture);
            // A default of true becomes 1, which RowReader.Bool compares with 0.
            EmptyInteger = Convert.ToInt64(empty.Value, CultureInfo.InvariantCulture);
        }
    }

    public string Name { get; }
    public CellKind Kind { get; }
    public bool MayBeEmpty { get; }

    /// <summary>What an empty cell stands for, as it would be written; empty where it has no default.</summary>
    public string DefaultCell { get; } = "";
    internal FieldInfo Field { get; }
    internal long Min { get; }
    internal long Max { get; }
    internal long EmptyInteger { get; }
    internal float EmptyFloat { get; }

    /// <summary>
    /// The enum arm must stand before the plain Int32 arm, because GetTypeCode reports an enum's
    /// underlying type. Each call takes the reader's next cell, so call it in column order.
    /// </summary>
    internal object Read(RowReader reader, int place) =>
        Type.GetTypeCode(Field.FieldType) switch
        {
            TypeCode.String => reader.Text(place),
            TypeCode.Single => reader.Float(place),
            TypeCode.Boolean => reader.Bool(place),
            TypeCode.Byte => (byte)reader.Integer(place),
            TypeCode.Int16 => (short)reader.Integer(place),
            TypeCode.UInt16 => (ushort)reader.Integer(place),
            TypeCode.Int32 when Field.FieldType.IsEnum => Enum.ToObject(Field.FieldType, reader.Name(place)),
            TypeCode.Int32 => (int)reader.Integer(place),
            TypeCode.UInt32 => (uint)reader.Integer(place),
            _ => reader.Integer(place),
        };

    private static (long Least, long Most) Range(Type type) =>
        Type.GetTypeCode(type) switch
        {
            TypeCode.Byte => (byte.MinValue, byte.MaxValue),
            TypeCode.Int16 => (short.MinValue, short.MaxValue),
            TypeCode.UInt16 => (ushort.MinValue, ushort.MaxValue),
            TypeCode.Int32 => (int.MinValue, int.MaxValue),
            TypeCode.UInt32 => (uint.MinValue, uint.MaxValue),
            TypeCode.Int64 => (long.MinValue, long.MaxValue),
            _ => throw new NotSupportedException($"A table column cannot hold {type.Name}; mark the field [NotInFile]."),
        };
}
