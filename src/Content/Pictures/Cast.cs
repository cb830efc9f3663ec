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

    /// <summary>Until every robot has been modelled, the first one stands in for the others.</summary>
    public static bool IsRobot(string model) => Heroes.Contains(model) || Robots.Contains(model);

    /// <summary>The helmet of a robot that nobody has modelled yet.</summary>
    public static void Mask(Board board, float x, float y, float size, int color, int crest)
    {
        float u = size / 100;
        for (int side = -1; side <= 1; side += 2)
        {
            Shape S(params ReadOnlySpan<float> p)
            {
                var moved = new float[p.Length];
                for (int i = 0; i < p.Length; i += 2) (moved[i], moved[i + 1]) = (x + side * p[i] * u, y + p[i + 1] * u);
                return Shape.Points(moved);
            }

            if (crest % 3 == 0) board.Build(S(18, -26, 30, -48, 35, -46, 30, -18), Finishes.Marking(2 * u) with { Rims = [new(2 * u, Finishes.Night)] });
            if (crest % 3 == 1) board.Build(S(26, -20, 47, -30, 42, -8, 28, 0), Finishes.Plate(2.4f * u));
            if (crest % 3 == 2) board.Build(S(6, -34, 22, -48, 26, -30, 12, -22), Finishes.Steelwork(2.4f * u));
            board.Build(S(20, -4, 36, -8, 38, 14, 28, 30, 18, 30), Finishes.Steelwork(3 * u));
            board.Build(S(0, -40, 16, -36, 32, -22, 34, -6, 12, 2, 0, -2), Finishes.Plate(4 * u));
            board.Build(S(0, 12, 12, 10, 24, 12, 20, 34, 8, 44, 0, 44), Finishes.Plate(3.4f * u));
            var eye = S(7, 3, 28, -4, 27, 6, 9, 9);
            board.Shine(eye, color, 7 * u, 0.9f);
            board.Fill(eye, (_, _) => System.Numerics.Vector4.Lerp(Ramp.Hex(color), System.Numerics.Vector4.One, 0.6f));
            board.Fill(S(5, 24, 14, 22, 13, 25, 5, 27) + S(5, 31, 12, 29, 11, 32, 5, 34), Finishes.Navy, 0.9f);
        }
        board.Build(Shape.Points(x - 5 * u, y - 42 * u, x + 5 * u, y - 42 * u, x + 7 * u, y - 14 * u, x, y - 4 * u, x - 7 * u, y - 14 * u), Finishes.Marking(2 * u) with { Rims = [new(2 * u, Finishes.Night)] });
    }
}
