using System.Collections.Concurrent;
using System.Reflection;

namespace Tavi.MasterData;

/// <summary>What a record says about its table. All statements are made here, from the code's own names only.</summary>
public sealed class TableLayout
{
    static readonly ConcurrentDictionary<Type, TableLayout> Known = new();
    readonly TableAttribute table;
    readonly ConstructorInfo constructor;
    readonly PropertyInfo[] properties;

    TableLayout(Type record)
    {
        table = record.GetCustomAttribute<TableAttribute>() ?? throw new NotSupportedException($"{record.Name} is no row of a table.");
        constructor = record.GetConstructors().MaxBy(static one => one.GetParameters().Length)!;
        Record = record;
        Columns = [.. constructor.GetParameters().Select(static parameter => new TableColumn(parameter))];
        properties = [.. constructor.GetParameters().Select(parameter => record.GetProperty(parameter.Name!)!)];
        var columns = string.Join(", ", Columns.Select(static column => $"\"{column.Name}\""));
        Select = $"SELECT {columns} FROM \"{Name}\" ";
        Insert = $"INSERT INTO \"{Name}\" ({columns}) VALUES ({string.Join(", ", Columns.Select(static (_, index) => $"${index}"))})";
    }

    public static TableLayout Of(Type record) => Known.GetOrAdd(record, static type => new TableLayout(type));

    public string Name => table.Name;

    public Type Record { get; }

    public IReadOnlyList<TableColumn> Columns { get; }

    public TableColumn Key => Columns[0];

    public bool CountsKeys => table.CountsKeys;

    internal string Select { get; }

    internal string Insert { get; }

    internal string Create => $"CREATE TABLE IF NOT EXISTS \"{Name}\" (\n{string.Join(",\n", Columns.Select(Declare))})";

    internal string? CreateIndex
    {
        get
        {
            if (table.Index.Length == 0)
                return null;
            var name = table.IndexName.Length > 0 ? table.IndexName : $"{Name}_{table.Index[0]}";
            var columns = string.Join(", ", table.Index.Select(static column => $"\"{column}\""));
            return $"CREATE INDEX IF NOT EXISTS \"{name}\" ON \"{Name}\" ({columns})";
        }
    }

    /// <summary>A column as the table declares it.</summary>
    public string Declare(TableColumn column) =>
        $"\"{column.Name}\" {column.SqlType}"
            + (column != Key ? "" : table.CountsKeys ? " primary key autoincrement not null" : " primary key not null");

    /// <summary>A record from its values, in the order of the columns.</summary>
    public object Make(object[] values) => constructor.Invoke(values);

    /// <summary>A record's values, in the order of the columns. A key that the database counts is left to it.</summary>
    public IEnumerable<object> ValuesOf(object record) =>
        Columns.Select((column, index) => index == 0 && table.CountsKeys ? DBNull.Value : column.Write(properties[index].GetValue(record)));
}
