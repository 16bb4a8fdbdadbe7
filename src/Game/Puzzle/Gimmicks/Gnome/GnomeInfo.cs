namespace Tavi.Puzzle;

/// <summary>A gnome in the ground. It comes out once no lawn is left on any of its cells.</summary>
public sealed class GnomeInfo(List<BlockInfo> cells, GnomeBehaviour picture)
{
    public enum Step
    {
        Buried, Out, Sent
    }

    /// <summary>Those that are on the board.</summary>
    public List<BlockInfo> Cells { get; } = cells;

    public GnomeBehaviour Picture { get; } = picture;

    public Step State { get; set; }

    /// <summary>Whose content has to vanish before the gnome leaves.</summary>
    public List<GimmickObjectBase> RequestedGimmicks { get; } = [];
}
