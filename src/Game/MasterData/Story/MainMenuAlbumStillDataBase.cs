namespace Tavi.MasterData;

/// <summary>The pictures of the album.</summary>
public sealed class MainMenuAlbumStillDataBase
{
    /// <param name="TriggerID">The scenario that uncovers it, or the jigsaw picture that must be complete.</param>
    [Table("MainMenuAlbumStillData")]
    public sealed record AlbumStillData(
        [Column("ID")] string DataID, [Column("StillSpriteID")] string SpriteID, string TriggerID, bool IsPiece, int OrderNum);

    /// <summary>In the album's order.</summary>
    public IReadOnlyList<AlbumStillData> ListData =>
        field ??= [.. DataBaseManager.Parameters.Table<AlbumStillData>().OrderBy(static still => still.OrderNum)];
}
