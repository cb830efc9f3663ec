/*
 * Holds the values that UploadFrame copies byte for byte into the uniform buffer at binding 0, so
 * the order and types of the fields must match the block the shaders read.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Tarvik.Engine;

/// <summary>What all programs know about the picture that is being drawn; Frame.glsl says what each value means.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct FrameBlock
{
    /// <summary>
    /// Built from the camera's turn and projection without its position, so places must be given
    /// relative to the eye.
    /// </summary>
    public Matrix4x4 ToPicture;
    public Matrix4x4 ToShadowMap;
    public Vector4 Clock;
    public Vector4 Picture;
    public Vector4 Sun;
    public Vector4 SunLight;
    public Vector4 AmbientUp;
    public Vector4 AmbientDown;
    public Vector4 Rim;
    public Vector4 Fog;
    public Vector4 FogLight;
    public Vector4 Horizon;
    public Vector4 Middle;
    public Vector4 Zenith;
    public Vector4 Glow;
    public Vector4 GlowDirection;
    public Vector4 Ground;
    public Vector4 Cover;
    public Vector4 CoverSurface;
    public Vector4 Mist;
    public Vector4 MistLight;
    public Vector4 Absorb;
    public Vector4 TrackTint;
    public Vector4 Subject;
}
