/*
 * Builds the frozen-sea level by handing its own models, looks, enemies and numbers to the shared
 * LevelSetup helpers and to static members of GameController. Control enters at init, which works
 * from light, path and ground through scenery to enemies, sun and fog. On the way it calls
 * WarmUpStaticAndDynamicLevel, which passes the level's tagged-object table to LevelSetup together
 * with Kinds, and near the end Fog, which registers the view distances along the way. The two
 * WakeUp methods only forward to LevelSetup.
 */
using System.Numerics;
using Tarvik.Content.Game2;
using Tarvik.Content.Game2.Lands;
using Tarvik.Content.Game2.Snow;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The second level: a sea that froze over its oil fleet.</summary>
public static class level2script
{
    /// <summary>
    /// Names are matched as plain strings, so a typo compiles. Derrick1Prefab and TankerPrefab are
    /// also written out in init, and a rename has to touch both places.
    /// </summary>
    private static readonly LevelKind[] Kinds =
    [
        new("Antenna1Prefab", 3, IsGrounded: true),
        new("Antenna2Prefab", 3, IsGrounded: true),
        new("BarrelPrefab", IsBarrel: true),
        new("BigAntennaPrefab"),
        new("BunkerPrefab", 3, IsGrounded: true),
        new("Derrick1Prefab", 4, IsGrounded: true),
        new("MissleLanchPrefab", 2, IsGrounded: true),
        new("Rocks01GPrefab", 3, IsGrounded: true),
        new("Rocks02GPrefab", 3, IsGrounded: true),
        new("Rocks06WPrefab", 3, IsGrounded: true),
        new("TankerPrefab", 4, IsGrounded: true),
        new("Tree01GPrefab", 6, IsGrounded: true),
        new("Tree02GPrefab", 6, IsGrounded: true),
        new("VillaPrefab", IsGrounded: true),
    ];

    public static void init()
    {
        LevelSetup.Light(GameController.OriginalAmbient, 0.5f);
        LevelSetup.Time();
        LevelSetup.Path(GameController.GCO.pathLevel2);
        GameController.L2Derrick = "Derrick1Prefab";
        GameController.L2Tanker = "TankerPrefab";
        LevelSetup.Ground("LV2Geometry");
        // The with expression copies SnowLook.Day and changes Land in the copy alone. The
        // stretches cover 365 to 406 and 733 to 781, the same two ranges that Fog marks as
        // tunnels, so move them together.
        LevelSetup.Mood(SnowLook.Day with { Land = LandLooks.Snow }, new(365, 395, SnowLook.Tunnel), new(396, 406, SnowLook.TunnelMouth), new(733, 769, SnowLook.Tunnel), new(770, 781, SnowLook.TunnelMouth));
        GameController.InsertGroundGate();
        LevelSetup.Detail();
        LevelSetup.Landscape(Dressing.All());
        LevelSetup.Landscape(Wayside.OfSnow());
        LevelSetup.Doors("TunnelDoorSet");
        LevelSetup.Sky("SkySphereLevel2", new Color(1, 1, 1.5f));
        GameController.SnowSystem = LevelSetup.Weather("SnowPrefab", Color.Black);
        WarmUpStaticAndDynamicLevel();
        LevelSetup.Stargates(5);
        LevelSetup.Enemies(
            (GameScript.ID_sfship1, 8, true),
            (GameScript.ID_sfship2, 8, true),
            (GameScript.ID_sfship3, 8, true),
            (GameScript.ID_raptor, 4, false),
            (GameScript.ID_trooper, 4, false),
            (GameScript.ID_crawler, 4, false),
            (GameScript.ID_mecha, 4, false),
            (GameScript.ID_raptor2, 4, false),
            (GameScript.ID_trooper2, 4, false),
            (GameScript.ID_boss2, 1, false));
        GameController.IndexSnowBall = LevelSetup.Pool("SnowBallPrefab", 4);
        LevelSetup.Mines();
        LevelSetup.Sun(new Color(0.5019608f, 1, 1), new Vector3(0, 100, 0));
        LevelSetup.LensFlare();
        Fog();
        // Fog has registered its zones whatever the mode; only this switch depends on TegraMode.
        GameController.EnableFog = GameController.TegraMode;
    }

    public static void WarmUpStaticAndDynamicLevel() => LevelSetup.WarmUp(level2StaticAndDynamicObjectInfo.taggedObjectInfo, Kinds);

    public static void WakeUpStaticLevel() => LevelSetup.WakeUp();

    public static void WakeUpGroundLevel(int ground) => LevelSetup.WakeUpGround(ground);

    /// <summary>Clear over the open ice, thick before the villages, and green in the tunnels.</summary>
    private static void Fog()
    {
        // Far holds at a zone's start and FarEnd at its end. Where FarEnd equals the next Far, the
        // view changes without a jump: 0 to 80 closes from 50000 to 18000, and 81 starts at 18000.
        // Tunnels stay at 2000 from end to end.
        ReadOnlySpan<(int From, int To, int Far, int FarEnd, bool IsTunnel)> zones =
        [
            (0, 80, 50000, 18000, false),
            (81, 165, 18000, 30000, false),
            (166, 183, 30000, 50000, false),
            (184, 210, 50000, 18000, false),
            (211, 364, 18000, 19000, false),
            (365, 406, 2000, 2000, true),
            (407, 500, 50000, 5000, false),
            (501, 589, 5000, 50000, false),
            (590, 593, 50000, 50000, false),
            (593, 615, 50000, 50000, false),
            (616, 732, 50000, 19000, false),
            (733, 781, 2000, 2000, true),
            (782, 819, 50000, 4000, false),
            (820, 840, 4000, 18000, false),
            (841, 980, 18000, 50000, false),
            (881, 999, 50000, 50000, false),
        ];
        // Both near distances are 0. The last three numbers are the colour, in which green and
        // blue trade places: 175, 225, 255 outside and 175, 255, 225 in a tunnel.
        foreach (var z in zones) GameController.RegisterFOG(z.From, z.To, 0, z.Far, 0, z.FarEnd, 175, z.IsTunnel ? 255 : 225, z.IsTunnel ? 225 : 255);
    }
}
