namespace Tavi.Engine;

/// <summary>From which side an image is filled, or which way round its middle, beginning at the top.</summary>
public enum ImageFill
{
    /// <summary>All of it shows.</summary>
    None,
    FromLeft, FromRight, FromBottom, FromTop, Clockwise, Anticlockwise
}
