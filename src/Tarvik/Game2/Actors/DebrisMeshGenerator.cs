using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Cuts models into the pieces that they burst into, while the level is built.</summary>
public sealed partial class DebrisMeshGenerator
{
    public const int INVALID_ID = -1;
    public const int DEFAULT_MAX_VERTICES_TO_PROCESS_PER_FRAME = 5000;

    public enum DebrisGenerationState
    {
        StillGenerating = 0,
        Completed = 1,
        InvalidId = 2,
    }

    public DebrisMeshGenerator(int maxVerticesToProcessPerFrame, int maxGenerateAtOnce) => throw new NotImplementedException();

    /// <param name="childName">Only the part of that name, if there is one; null cuts all.</param>
    /// <returns>The number to ask for the pieces by, or -1.</returns>
    public int GenerateDebris(SceneObject? o, int numDebrisGenerate, string? childName = null) => throw new NotImplementedException();

    public int GenerateDebrisFromChild(SceneObject? child, int numGenerate, Vector3 originalScale) => throw new NotImplementedException();

    public int GenerateDebrisFromChildList(SceneObject[]? children, int numGenerate, Vector3 originalScale) => throw new NotImplementedException();

    /// <summary>One slice of work; false when nothing is left to do.</summary>
    public bool DoGeneration() => throw new NotImplementedException();

    public DebrisGenerationState CheckGenerationStatus(int uniqueId) => throw new NotImplementedException();

    /// <summary>The pieces, part by part; null for a number that is not held.</summary>
    public DebrisMesh[]? GetGeneratedDebris(int uniqueId) => throw new NotImplementedException();

    public void DoneWithDebris(int uniqueId) => throw new NotImplementedException();

    public void DoneWithAllDebris() => throw new NotImplementedException();
}
