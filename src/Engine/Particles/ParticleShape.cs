namespace Tavi.Engine;

/// <summary>Where in its area a particle begins. An area without width or height is a line, one without both a point.</summary>
public enum ParticleShape
{
    Box,
    Ellipse,

    /// <summary>On the outline of the box.</summary>
    Frame
}
