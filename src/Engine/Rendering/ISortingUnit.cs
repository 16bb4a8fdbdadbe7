namespace Tavi.Engine;

/// <summary>Something whose parts are drawn together, at one place in the order: a sorting group or a canvas.</summary>
internal interface ISortingUnit
{
    SceneObject Object { get; }

    int SortingLayerIndex { get; }

    int Order { get; }

    /// <summary>False for a canvas that is only a part of the one above it.</summary>
    bool HasOwnPlace { get; }

    /// <summary>The parts of this frame's picture.</summary>
    SortingBucket Bucket { get; }
}
