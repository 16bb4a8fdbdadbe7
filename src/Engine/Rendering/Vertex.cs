using System.Numerics;
using System.Runtime.InteropServices;

namespace Tavi.Engine;

/// <summary>
/// A corner of what is drawn: place in the world, colour with its opacity multiplied in, place in the texture from 0 to 1.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public readonly record struct Vertex(Vector3 Position, uint Color, Vector2 Texture);
