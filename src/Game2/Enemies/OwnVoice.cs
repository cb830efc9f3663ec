using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Each kind of enemy is known by its voice: where all would cry the same, a clip of its own takes the part, as fast and as loud.
/// </summary>
/// <param name="template">The kind, by its template; what is added to the name of a copy doesn't matter.</param>
public sealed class OwnVoice(string template)
{
    /// <summary>Template, what it has in place of SOUND_monsterdead, of SOUND_monsterdead2 and of SOUND_robotpresence.</summary>
    private static readonly (string Template, string Cry, string Roar, string Call)[] Kinds =
    [
        ("Boss01Prefab", "", "", "EyeVoice"),
        ("Boss02Prefab", "GiantVoice", "GiantRoar", ""),
        ("Boss03Prefab", "GateVoice", "GateRoar", ""),
        ("DragonPrefab", "DragonVoice", "DragonRoar", ""),
        ("KnightPrefab", "KnightVoice", "KnightRoar", ""),
        ("RaptorPrefab", "RaptorCry", "", ""),
        ("CrawlerPrefab", "CrawlerCry", "", ""),
        ("DogPrefab", "DogCry", "", ""),
        ("MonsterTrollPrefab", "TrollCry", "", ""),
        ("GargoylePrefab", "GargoyleCry", "", ""),
        ("Chimera2_Jungle_Prefab", "ChimeraCry", "", ""),
        ("WurmPrefab", "WurmCry", "", ""),
        ("Wurm2Prefab", "WurmCry", "", ""),
        ("MechPrefab", "", "", "MechCall"),
        ("MechCityPrefab", "", "", "MechCall"),
    ];

    private readonly AudioClip? cry = Load(template, kind => kind.Cry);
    private readonly AudioClip? roar = Load(template, kind => kind.Roar);
    private readonly AudioClip? call = Load(template, kind => kind.Call);

    /// <summary>The kind's own clip, or the common one if it has none.</summary>
    public AudioClip Of(AudioClip common)
    {
        var all = GameController.GCO;
        return (common == all.SOUND_monsterdead ? cry : common == all.SOUND_monsterdead2 ? roar : common == all.SOUND_robotpresence ? call : null) ?? common;
    }

    private static AudioClip? Load(string template, Func<(string Template, string Cry, string Roar, string Call), string> column)
    {
        foreach (var kind in Kinds)
        {
            if (template.StartsWith(kind.Template, StringComparison.Ordinal))
                return column(kind) is { Length: > 0 } name ? Assets.Sound(name) : null;
        }
        return null;
    }
}
