using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Cuts models into the pieces that they burst into, while the level is built. The work can be spread: each call of
/// <see cref="DoGeneration"/> does one slice of it.
/// </summary>
public sealed class DebrisMeshGenerator(int maxVerticesToProcessPerFrame, int maxGenerateAtOnce)
{
    public const int INVALID_ID = -1;
    public const int DEFAULT_MAX_VERTICES_TO_PROCESS_PER_FRAME = 5000;

    private readonly int maxVertsPerFrame = maxVerticesToProcessPerFrame;
    private readonly DebrisMeshHolder?[] debrisGeneratedArray = new DebrisMeshHolder?[maxGenerateAtOnce];
    private readonly DebrisMeshHolder?[] generatingDebrisArray = new DebrisMeshHolder?[maxGenerateAtOnce];
    private int numberBusyGenerating;

    public enum DebrisGenerationState
    {
        StillGenerating = 0,
        Completed = 1,
        InvalidId = 2,
    }

    /// <param name="childName">Only the part of that name, if there is one; null cuts all.</param>
    /// <returns>The number to ask for the pieces by, or -1.</returns>
    public int GenerateDebris(SceneObject? o, int numDebrisGenerate, string? childName = null)
    {
        if (o == null || SceneTree.FindAllChildrenWithComponent<MeshRenderer>(o) is not { } children) return INVALID_ID;
        if (childName != null && SceneTree.FindChildInList(children, childName) is { } named) children = [named];
        return GenerateDebrisFromChildList(children, numDebrisGenerate, o.WorldScale, o);
    }

    public int GenerateDebrisFromChild(SceneObject? child, int numGenerate, Vector3 originalScale) =>
        GenerateDebrisFromChildList(child == null ? null : [child], numGenerate, originalScale);

    /// <param name="whole">What bursts: the pieces lie in its frame. Without it each lies in the frame of its part.</param>
    public int GenerateDebrisFromChildList(SceneObject[]? children, int numGenerate, Vector3 originalScale, SceneObject? whole = null)
    {
        if (children is not { Length: > 0 } || numGenerate <= 0) return INVALID_ID;
        int id = GetEmptyIndex();
        if (id == INVALID_ID) return INVALID_ID;
        var parts = Array.ConvertAll(children, static child => child.GetComponent<MeshRenderer>()!);
        debrisGeneratedArray[id] = generatingDebrisArray[id] = new DebrisMeshHolder(parts, numGenerate, originalScale, whole);
        numberBusyGenerating++;
        return id;
    }

    /// <summary>The lowest number that is neither held nor worked on, or -1.</summary>
    public int GetEmptyIndex()
    {
        for (int i = 0; i < debrisGeneratedArray.Length; i++)
        {
            if (debrisGeneratedArray[i] == null && generatingDebrisArray[i] == null) return i;
        }
        return INVALID_ID;
    }

    /// <summary>One slice of work; false when nothing is left to do.</summary>
    public bool DoGeneration()
    {
        if (numberBusyGenerating == 0) return false;
        int processed = 0;
        for (int i = generatingDebrisArray.Length - 1; i >= 0 && processed < maxVertsPerFrame; i--)
        {
            if (generatingDebrisArray[i] is not { } holder) continue;
            ContinueGeneration(holder, ref processed);
            if (!holder.generationCompleted) continue;
            generatingDebrisArray[i] = null;
            numberBusyGenerating--;
        }
        return true;
    }

    public void ContinueGeneration(DebrisMeshHolder holder, ref int currentProcessedVertices)
    {
        while (currentProcessedVertices < maxVertsPerFrame && !holder.generationCompleted) currentProcessedVertices += holder.Continue();
    }

    public DebrisGenerationState CheckGenerationStatus(int uniqueId) => Held(uniqueId) switch
    {
        null => DebrisGenerationState.InvalidId,
        { generationCompleted: true } => DebrisGenerationState.Completed,
        _ => DebrisGenerationState.StillGenerating,
    };

    /// <summary>The pieces, part by part; null for a number that is not held.</summary>
    public DebrisMesh[]? GetGeneratedDebris(int uniqueId) => Held(uniqueId)?.debrisMeshes;

    /// <summary>Lets go of the pieces; what is still worked on is finished and dropped.</summary>
    public void DoneWithDebris(int uniqueId)
    {
        if (Held(uniqueId) != null) debrisGeneratedArray[uniqueId] = null;
    }

    public void DoneWithAllDebris() => Array.Clear(debrisGeneratedArray);

    private DebrisMeshHolder? Held(int id) => (uint)id < (uint)debrisGeneratedArray.Length ? debrisGeneratedArray[id] : null;
}
