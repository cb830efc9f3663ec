using System.Numerics;
using System.Runtime.InteropServices;

namespace Tarvik.Engine;

/// <summary>One corner of a modelled triangle, as the graphics card reads it.</summary>
/// <remarks>
/// <see cref="Color"/> is sRGB, its alpha the baked openness (ambient occlusion).
/// <see cref="Surface"/> holds the texture layer, gloss, metal and emission.
/// </remarks>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct Vertex
{
    public Vector3 Position;
    public Vector3 Normal;
    public Vector3 Tangent;
    public Vector2 Uv;
    public Color32 Color;
    public Color32 Surface;
}
