using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>The things that the challenge after the last stage lets players collect.</summary>
public sealed class EXItemDataBase
{
    [Table("EXItemData")]
    public sealed record EXItem(string ID, string SpriteID);

    public bool TryGetData(string iD, [NotNullWhen(true)] out EXItem? item) =>
        DataBaseManager.Parameters.Table<EXItem>().TryFind(iD, out item);
}
