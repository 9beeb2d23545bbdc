using System.Globalization;
using System.Reflection;

namespace SableFen.Game.Config;

public enum CellKind { Text, Whole, Real, Truth, Name }

/// <summary>One column of a record type's files.</summary>
public sealed class TableColumn
{
    internal TableColumn(FieldInfo field)
    {
        Field = field;
        Name = field.Name;
        var type = field.FieldType;
        Kind = type == typeof(string) ? CellKind.Text
            : type == typeof(float) ? CellKind.Real
            : type == typeof(bool) ? CellKind.Truth
            : type.IsEnum ? CellKind.Name
            : CellKind.Whole;
        (Least, Most) = Kind is CellKind.Whole or CellKind.Name ? Range(type.IsEnum ? type.GetEnumUnderlyingType() : type) : default;

        if (field.GetCustomAttribute<EmptyCellAttribute>() is { } empty && Kind != CellKind.Text)
        {
            MayBeEmpty = true;
            EmptyReal = Convert.ToSingle(empty.Value, CultureInfo.InvariantCulture);
            EmptyWhole = Convert.ToInt64(empty.Value, CultureInfo.InvariantCulture);
        }
    }

    public string Name { get; }
    public CellKind Kind { get; }
    public bool MayBeEmpty { get; }
    internal FieldInfo Field { get; }
    internal long Least { get; }
    internal long Most { get; }
    internal long EmptyWhole { get; }
    internal float EmptyReal { get; }

    internal object Read(RowReader reader, int place) => Type.GetTypeCode(Field.FieldType) switch
    {
        TypeCode.String => reader.Text(place),
        TypeCode.Single => reader.Real(place),
        TypeCode.Boolean => reader.Truth(place),
        TypeCode.Byte => (byte)reader.Whole(place),
        TypeCode.Int16 => (short)reader.Whole(place),
        TypeCode.UInt16 => (ushort)reader.Whole(place),
        TypeCode.Int32 when Field.FieldType.IsEnum => Enum.ToObject(Field.FieldType, reader.Name(place)),
        TypeCode.Int32 => (int)reader.Whole(place),
        TypeCode.UInt32 => (uint)reader.Whole(place),
        _ => reader.Whole(place),
    };

    private static (long Least, long Most) Range(Type type) => Type.GetTypeCode(type) switch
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
