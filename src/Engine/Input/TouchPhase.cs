namespace Tavi.Engine;

/// <summary>How far a touch has come. Beginning and end last exactly one frame each.</summary>
public enum TouchPhase
{
    None, Began, Moved, Stationary, Ended, Canceled
}
