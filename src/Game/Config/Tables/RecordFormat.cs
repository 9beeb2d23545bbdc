using System.Reflection;
using System.Reflection.Emit;

namespace SableFen.Game.Config;

/// <summary>
/// The columns of one record type, taken from its fields, with a row reader compiled from them once for the whole program.
/// </summary>
public sealed class RecordFormat<T>
    where T : class, new()
{
    public static readonly RecordFormat<T> Instance = new();

    private readonly Action<T, RowReader> read;

    private RecordFormat()
    {
        var file = typeof(T).GetCustomAttribute<TableFileAttribute>() ?? new TableFileAttribute();
        HeaderLines = file.HeaderLines;
        Comments = file.Comments;
        Columns = typeof(T)
            .GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Where(field => !field.IsDefined(typeof(NotInFileAttribute)))
            .OrderBy(field => field.DeclaringType != typeof(T)) // its own fields first, then the inherited ones
            .ThenBy(field => field.MetadataToken)
            .Select(field => new TableColumn(field))
            .ToArray();
        read = Compile(Columns);
    }

    public int HeaderLines { get; }
    public bool Comments { get; }
    public TableColumn[] Columns { get; }

    /// <summary>Reads a whole file. One bad cell spoils it: the error then lists every bad cell.</summary>
    /// <param name="lines">Receives the line number of each row.</param>
    public List<T> Read(string text, string file, List<int>? lines = null)
    {
        var rows = new List<T>();
        var reader = new RowReader(text, file, Columns);
        for (var skipped = 0; skipped < HeaderLines && reader.NextLine(); skipped++) { }

        while (reader.NextLine())
        {
            if (Comments && reader.IsComment)
            {
                continue;
            }

            var row = new T();
            read(row, reader);
            rows.Add(row);
            lines?.Add(reader.Line);
        }

        reader.ThrowFaults();
        return rows;
    }

    /// <summary>One compiled method that reads every cell of a row into its field: reflection would cost more than the parsing.</summary>
    private static Action<T, RowReader> Compile(TableColumn[] columns)
    {
        var method = new DynamicMethod(
            "Read" + typeof(T).Name,
            null,
            [typeof(T), typeof(RowReader)],
            typeof(RowReader).Module,
            true
        );
        var code = method.GetILGenerator();
        for (var place = 0; place < columns.Length; place++)
        {
            var field = columns[place].Field;
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Ldc_I4, place);
            code.Emit(OpCodes.Call, typeof(RowReader).GetMethod(columns[place].Kind.ToString(), [typeof(int)])!);
            if (columns[place].Kind is CellKind.Integer or CellKind.Name)
            {
                code.Emit(Narrow(field.FieldType));
            }

            code.Emit(OpCodes.Stfld, field);
        }

        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<T, RowReader>>();
    }

    private static OpCode Narrow(Type type) =>
        Type.GetTypeCode(type) switch
        {
            TypeCode.Byte => OpCodes.Conv_U1,
            TypeCode.Int16 => OpCodes.Conv_I2,
            TypeCode.UInt16 => OpCodes.Conv_U2,
            TypeCode.Int32 => OpCodes.Conv_I4,
            TypeCode.UInt32 => OpCodes.Conv_U4,
            _ => OpCodes.Conv_I8,
        };
}
