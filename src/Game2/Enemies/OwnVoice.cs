using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Each kind of enemy is known by its voice: where all would cry the same, a clip of its own takes the part, as fast and as loud.
/// </summary>
public sealed class OwnVoice
{
    private readonly AudioClip? cry, roar, call;

    /// <param name="enemy">The name of an enemy made from its kind's template.</param>
    public OwnVoice(string enemy)
    {
        if (Array.Find(GameScript.Enemies, kind => enemy == $"{kind.Template}(Clone)") is not { } kind) return;
        (cry, roar, call) = (Load(kind.Cry), Load(kind.Roar), Load(kind.Call));
    }

    /// <summary>The kind's own clip, or the common one if it has none.</summary>
    public AudioClip Of(AudioClip common)
    {
        var all = GameController.GCO;
        return (common == all.SOUND_monsterdead ? cry : common == all.SOUND_monsterdead2 ? roar : common == all.SOUND_robotpresence ? call : null) ?? common;
    }

    private static AudioClip? Load(string? clip) => clip == null ? null : Assets.Sound(clip);
}
