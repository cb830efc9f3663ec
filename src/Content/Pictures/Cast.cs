namespace Tarvik.Content.Pictures;

/// <summary>Who is seen in the atlases: the games' models and how they sit for a portrait.</summary>
public static class Cast
{
    /// <summary>Game one's three robots in the order of their pilots.</summary>
    public static readonly string[] Heroes = ["heros1prefab", "heros2prefab", "heros3prefab"];

    /// <summary>Game one's bosses of levels 1, 2, 3, 5 and 6, and the guardian in the middle of the last.</summary>
    public static readonly Sitting[] BossesOne =
    [
        new("boss1prefab", -30, 4, ["RHEAD01"]) { Margin = 1.16f },
        new("boss2prefab", 0, 4, ["KAO"]) { Margin = 1.1f },
        new("boss3prefab", -16, 12, ["RED", "LARM01C", "RARM01C"]) { Margin = 1 },
        new("boss4prefab", 0, 0, ["DEFAULT13"]) { Margin = 0.5f },
        new("boss6prefab", -20, 4, ["DEFAULT"]) { Margin = 1.3f },
        new("mbossprefab", -20, 6),
    ];

    /// <summary>Game two's bosses by level.</summary>
    public static readonly Sitting[] BossesTwo =
    [
        new("Boss01Prefab", -25, 10), new("Boss02Prefab", -25, 8), new("Boss03Prefab", -25, 8),
        new("DragonPrefab", -35, 10, ["Bip01 Head", "Bip01 HeadNub"]), new("KnightPrefab", -25, 4, ["Bip01 Head", "Head"]),
    ];

    /// <summary>Game two's robot in its four armours.</summary>
    public static readonly string[] Robots = ["Robot0Prefab", "Robot1Prefab", "Robot2Prefab", "Robot3Prefab"];

    /// <summary>What game two's shop sells for its robot.</summary>
    public static readonly string[] Gear =
        ["Rifle1Prefab", "Rifle2Prefab", "Rifle3Prefab", "Robot1Prefab", "Robot2Prefab", "Robot3Prefab", "Chest1Prefab", "Chest2Prefab", "Chest3Prefab"];
}
