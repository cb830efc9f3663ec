using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The ground of a main level: drawn, and asked for its height. The stages in space have none.</summary>
public sealed partial class TerrainScript : Component
{
    /// <summary>It is drawn and answers real heights.</summary>
    public bool Visible = true;

    /// <summary>Of the ground that was asked for last with <see cref="GetBaseYN"/>.</summary>
    public Vector3 LastNormal = Vector3.UnitY;

    /// <summary>Where in the tube was asked last: -1 its left side, 1 its right.</summary>
    public float LastTubeRotate;

    public float MinimumZ, MaximumZ = 16000;

    /// <summary>The ground's materials by kind of tile.</summary>
    public Material[] material = [];

    public float GetBaseY(in Vector3 v) => throw new NotImplementedException();

    public float GetBaseYN(in Vector3 v) => throw new NotImplementedException();

    /// <summary>For whoever flies: above a roof, the roof.</summary>
    public float GetBaseYFlying(in Vector3 v) => throw new NotImplementedException();

    /// <summary>Flat ground at a height, on a rectangle.</summary>
    public void SetFakeY(bool mode, float y, float x, float tx, float z, float tz) => throw new NotImplementedException();

    public void ActiveTubeMode(bool mode, float radius, float y) => throw new NotImplementedException();

    /// <param name="s">How fine the ground's details are.</param>
    /// <param name="ground">The robot stands on it.</param>
    public void SetDetailScale(float s, bool ground) => throw new NotImplementedException();
}
