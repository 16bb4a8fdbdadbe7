namespace Tavi.Engine;

/// <summary>Neighbours in the picture that go out in one call: quads of four vertices each, from one texture, drawn in one way.</summary>
/// <param name="Clip">The part of the picture outside which nothing shows, in world units; none for all of it.</param>
/// <param name="Masking">What the batch has to do with the shape that sprite masks cut.</param>
/// <param name="Cutoff">For the quads of a mask: only what is less transparent belongs to the shape.</param>
/// <param name="Layer">What belongs to the same one is put together first, and then seen as one picture. 0 for most.</param>
public readonly record struct Batch(
    Texture Texture, Material? Material, Rect? Clip, int FirstQuad, int Quads, MaskStep Masking = MaskStep.None, float Cutoff = 0,
    int Layer = 0);
