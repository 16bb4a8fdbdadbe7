namespace Tavi.Puzzle;

/// <summary>The objects below which everything of the puzzle scene hangs, to be shown and hidden as wholes.</summary>
public sealed class PuzzleObjectParents
{
    readonly List<SceneObject> all = [];

    public PuzzleObjectParents()
    {
        BackgroundParent = Make("BG");
        FrameParent = Make("Frame");
        BlockParent = Make("Block");
        WaterSurfaceParent = Make("WaterSurface");
        OtherParent = Make("Other");
        PieceParent = Make("Piece");
        EffectParent = Make("Effect");
        UIParent = Make("UI");
    }

    public Transform BackgroundParent { get; }

    public Transform FrameParent { get; }

    public Transform BlockParent { get; }

    public Transform WaterSurfaceParent { get; }

    /// <summary>Walls, lawn and whatever else belongs to the ground.</summary>
    public Transform OtherParent { get; }

    public Transform PieceParent { get; }

    public Transform EffectParent { get; }

    public Transform UIParent { get; }

    /// <summary>Nothing below them does anything more, not even in this frame.</summary>
    public void Finish() => all.ForEach(static thing =>
    {
        thing.SetActive(false);
        thing.Destroy();
    });

    Transform Make(string name)
    {
        all.Add(new SceneObject(name));
        return all[^1].Transform;
    }
}
