using System.Numerics;

namespace Tavi.Engine;

/// <summary>One character of a laid-out text: there is exactly one for each outside tags, spaces and line breaks included.</summary>
/// <param name="Line">From 0.</param>
/// <param name="Place">Where it stands on its base line, x to the right, y up, from the top left of the text's field.</param>
/// <param name="Size">Its font size.</param>
public readonly record struct LaidCharacter(char Character, int Line, Vector2 Place, float Size, float Advance, CharacterStyle Style);
