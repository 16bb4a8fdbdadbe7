/*
 * Finds character pictures by group and number in four tables of the same shape, one for each
 * eDataType. Lookups of a whole group and of a single picture both go through GetRows, which picks
 * the table and filters it by GroupID. IData lets them treat the four record types alike.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>The numbered pictures and drawings of the characters.</summary>
public sealed class CharacterPatternDataBase
{
    public enum eDataType
    {
        Chara = 0, FaceIcon = 1, StandIcon = 2, BustupIcon = 3
    }

    /// <summary>A picture or drawing.</summary>
    public interface IData
    {
        /// <summary>Its path is made from this.</summary>
        string ID { get; }

        string GroupID { get; }

        /// <summary>Its number within the group.</summary>
        int Index { get; }
    }

    [Table("CharacterPatternData", Index = [nameof(GroupID)])]
    public sealed record Pattern(string ID, string GroupID, int Index) : IData;

    [Table("CharacterFaceIconData", Index = [nameof(GroupID)])]
    public sealed record FaceIcon(string ID, string GroupID, int Index) : IData;

    [Table("CharacterStandIconData", Index = [nameof(GroupID)])]
    public sealed record StandIcon(string ID, string GroupID, int Index) : IData;

    [Table("CharacterBustupIconData", Index = [nameof(GroupID)])]
    public sealed record BustupIcon(string ID, string GroupID, int Index) : IData;

    /// <summary>A group by number. False for an unknown one.</summary>
    public bool TryGetData(string groupKey, eDataType type, [NotNullWhen(true)] out IReadOnlyDictionary<int, IData>? data)
    {
        var rows = GetRows(groupKey, type);
        // Where rows share an Index the first one stays; without DistinctBy, ToDictionary would
        // throw on the second. Numbers 1, 1, 2 give two entries.
        data = rows.Count == 0 ? null : rows.DistinctBy(static row => row.Index).ToDictionary(static row => row.Index);
        return data is not null;
    }

    public IReadOnlyDictionary<int, IData>? GetData(string key, eDataType type) => TryGetData(key, type, out var data) ? data : null;

    /// <summary>One picture or drawing of a group. Cheaper than asking for the whole group.</summary>
    public IData? GetData(string groupKey, eDataType type, int index)
    {
        // Stops at the first match, so for a repeated number it picks the same row as the
        // dictionary of the whole group.
        foreach (var row in GetRows(groupKey, type))
            if (row.Index == index)
                return row;
        return null;
    }

    /// <summary>
    /// A type outside the enum gives an empty list, so callers answer as for an unknown group. The
    /// typed lists pass as lists of IData by covariance, which needs the records to stay reference
    /// types.
    /// </summary>
    static IReadOnlyList<IData> GetRows(string group, eDataType type) => type switch
    {
        eDataType.Chara => DataBaseManager.Parameters.Table<Pattern>().Where(nameof(Pattern.GroupID), group),
        eDataType.FaceIcon => DataBaseManager.Parameters.Table<FaceIcon>().Where(nameof(FaceIcon.GroupID), group),
        eDataType.StandIcon => DataBaseManager.Parameters.Table<StandIcon>().Where(nameof(StandIcon.GroupID), group),
        eDataType.BustupIcon => DataBaseManager.Parameters.Table<BustupIcon>().Where(nameof(BustupIcon.GroupID), group),
        _ => []
    };
}
