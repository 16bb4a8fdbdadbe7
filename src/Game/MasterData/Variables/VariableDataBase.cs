using System.Globalization;
using Tavi.Framework;

namespace Tavi.MasterData;

/// <summary>Tuning values by key. The remote configuration comes before the tables.</summary>
public sealed class VariableDataBase
{
    public enum Result
    {
        OK = 0, NotFindData = -32767, FatalError = -32768
    }

    public Result SearchVariableData(string key, out string? value)
    {
        var own = DataBaseManager.Parameters.Table<VariableData>().Find(key)?.Value;
        value = GetRemote(key) is { } remote && (IsNumber(remote) || !IsNumber(own)) ? remote : own;
        return value is null ? Result.NotFindData : Result.OK;

        // A slip of the configuration must not lock anybody out: a number is changed only by another.
        static bool IsNumber(string? text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) && number >= 0;
    }

    /// <summary>Empty for a key that has no value.</summary>
    public string GetText(string key) => SearchVariableData(key, out var value) == Result.OK ? value ?? "" : "";

    /// <summary>The name of something; that in the tables when the configuration names what does not exist.</summary>
    public string GetName(string key, Func<string, bool> isKnown) =>
        GetText(key) is var name && isKnown(name) ? name : DataBaseManager.Parameters.Table<VariableData>().Find(key)?.Value ?? "";

    public float GetSeconds(string key) => float.TryParse(GetText(key), CultureInfo.InvariantCulture, out var time) ? time : 0;

    /// <summary>A whole number. False while the tables are closed, or when there is none.</summary>
    public bool TryGetNumber(string key, out int number)
    {
        number = 0;
        return Repository.IsLoaded && SearchVariableData(key, out var value) == Result.OK && TryReadNumber(value, out number);
    }

    /// <summary>A whole number, also when somebody has written 600.0.</summary>
    public static bool TryReadNumber(string? value, out int number)
    {
        var isNumber = double.TryParse(value, CultureInfo.InvariantCulture, out var read) && Math.Abs(read) <= int.MaxValue;
        number = isNumber ? (int)read : 0;
        return isNumber;
    }

    public int GetNumber(string key, int otherwise = 0) => TryGetNumber(key, out var number) ? number : otherwise;

    /// <summary>Hands over a value as soon as the tables are there: now, or in the first frame in which they are.</summary>
    public void SearchRequestVariableTable(string key, Action<string?> callback)
    {
        if (Repository.IsLoaded)
            Answer();
        else
            RoutineManager.Instance?.StartIE(WaitForTables());

        void Answer()
        {
            SearchVariableData(key, out var value);
            callback(value);
        }

        IEnumerator<Wait> WaitForTables()
        {
            do
                yield return Wait.Frame;
            while (!Repository.IsLoaded);
            Answer();
        }
    }

    /// <summary>One of the few values that are there before anything has been downloaded.</summary>
    public string? GetBuildInValue(string key) =>
        GetRemote(key) ?? SqliteProvider.Instance.BuildInParametersRepository.Driver?.Table<BuildInVariableData>().Find(key)?.Value;

    static IDataRepository Repository => SqliteProvider.Instance.ParametersRepository;

    static string? GetRemote(string key) =>
        DataBaseManager.Instance.Remote is { } remote && remote.ChangeVariableData(key, out var value) ? value : null;
}
