namespace Tavi.Engine;

/// <summary>Where a text stands across its rectangle.</summary>
public enum TextAlign
{
    Left, Center, Right
}

/// <summary>Where a text stands along its rectangle's height.</summary>
public enum TextStand
{
    Top, Middle, Bottom
}
