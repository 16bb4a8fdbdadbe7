using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>The rows of a table in memory, in the order in which they were written. Looking one up costs no memory.</summary>
public sealed class Table<T>(List<T> rows) : IReadOnlyList<T> where T : class
{
    readonly Dictionary<string, object> indexes = [];

    public int Count => rows.Count;

    public T this[int index] => rows[index];

    /// <summary>The row with a key.</summary>
    public bool TryFind<TKey>(TKey key, [NotNullWhen(true)] out T? row) where TKey : notnull
    {
        var found = Where(TableLayout.Of(typeof(T)).Key.Property, key);
        row = found.Count > 0 ? found[0] : null;
        return row is not null;
    }

    public T? Find<TKey>(TKey key) where TKey : notnull => TryFind(key, out var row) ? row : null;

    /// <summary>The rows with some keys. False when none of them has one.</summary>
    public bool TryFindAll<TKey>(IEnumerable<TKey> keys, out Dictionary<TKey, T> found) where TKey : notnull
    {
        found = [];
        var wasAsked = false;
        foreach (var key in keys)
        {
            wasAsked = true;
            if (TryFind(key, out var row))
                found[key] = row;
        }
        return found.Count > 0 || !wasAsked;
    }

    /// <summary>All rows with a value in a column, in their order; none without one.</summary>
    /// <param name="column">The column's name in the record.</param>
    public IReadOnlyList<T> Where<TKey>(string column, TKey value) where TKey : notnull
    {
        if (!indexes.TryGetValue(column, out var index))
        {
            var read = typeof(T).GetProperty(column)!.GetMethod!.CreateDelegate<Func<T, TKey>>();
            indexes[column] = index = rows.GroupBy(read).ToDictionary(static group => group.Key, static group => group.ToArray());
        }
        return ((Dictionary<TKey, T[]>)index).GetValueOrDefault(value, []);
    }

    public List<T>.Enumerator GetEnumerator() => rows.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => rows.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => rows.GetEnumerator();
}
