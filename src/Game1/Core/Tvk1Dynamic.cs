using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The heavy objects of a level, all made while it is set up: the room and the sky stay in view, the others wait hidden
/// in batches until they are handed out, and are hidden again when they are no longer needed.
/// </summary>
public static class Tvk1Dynamic
{
    private const int MaxObjects = 200;
    private const int RaylightCount = 20;
    private const int MinionsOfAKind = 8;

    /// <summary>Minions of all four kinds.</summary>
    public const int SbireCount = 4 * MinionsOfAKind;
    private const int MidBossUnits = 4;
    private const int LightCount = 8;
    private const int MissileCount = 20;

    public static readonly SceneObject?[] DynamicObject = new SceneObject?[MaxObjects];

    /// <summary>At the first object of a batch: how many it has.</summary>
    public static readonly byte[] BatchNb = new byte[MaxObjects];
    public static int NbDynamicObject;

    // Where each batch begins.
    public static int dyn_ROOM;
    public static int dyn_SKY;
    public static int dyn_RAYLIGHT;
    public static int dyn_LIGHT;
    public static int dyn_MISSILE;
    public static int dyn_SBIRE;
    public static int dyn_BOSS;
    public static int dyn_MBOSS;

    /// <summary>The kinds of the four batches of minions.</summary>
    public static readonly int[] baseSbire = new int[4];

    // ---------- making ----------

    public static void install_room(string template) => dyn_ROOM = Add(template);

    public static void install_sky(string template) => dyn_SKY = Add(template);

    public static void pre_install_raylight() => dyn_RAYLIGHT = AddHidden(Tarvik1GameController.GCO.Tvk1RayLighPrefab, RaylightCount);

    public static void pre_install_mboss() => dyn_MBOSS = AddHidden("mbossprefab", MidBossUnits);

    public static void pre_install_dynlight() => dyn_LIGHT = AddHidden(Tarvik1GameController.GCO.Tvk1DynLightPrefab, LightCount);

    public static void pre_install_missile() => dyn_MISSILE = AddHidden(Tarvik1GameController.GCO.Tvk1MissilePrefab, MissileCount);

    public static void pre_install_boss(string template) => dyn_BOSS = AddHidden(template, 1);

    public static void pre_install_sbire(int sb1, int sb2, int sb3, int sb4)
    {
        dyn_SBIRE = NbDynamicObject;
        ReadOnlySpan<int> kinds = [sb1, sb2, sb3, sb4];
        for (int k = 0; k < kinds.Length; k++)
        {
            baseSbire[k] = kinds[k];
            AddHidden(GV.Minions[kinds[k] - 1].Template, MinionsOfAKind);
        }
        Tvk1Insert.PrepareSbires();
    }

    /// <summary>Destroys everything at the end of the level.</summary>
    public static void Free()
    {
        for (int i = 0; i < NbDynamicObject; i++)
        {
            DynamicObject[i]!.DestroyAtOnce();
            DynamicObject[i] = null;
        }
        NbDynamicObject = 0;
        Tvk1Insert.ForgetSbires();
    }

    // ---------- handing out ----------

    /// <summary>The first hidden object of the batch that begins there, or null.</summary>
    public static SceneObject? FromDynamic(int start)
    {
        for (int i = start; i < start + BatchNb[start]; i++)
        {
            if (DynamicObject[i] is { ActiveSelf: false } hidden) return hidden;
        }
        return null;
    }

    public static SceneObject? GetMBOSS() => FromDynamic(dyn_MBOSS);

    public static SceneObject GetBoss()
    {
        var boss = DynamicObject[dyn_BOSS]!;
        boss.SetActiveWithChildren(true);
        return boss;
    }

    /// <summary>A hidden minion of that kind; of the first kind if the level has none of it.</summary>
    public static SceneObject? GetSbire(int sb) => FromDynamic(dyn_SBIRE + MinionsOfAKind * Math.Max(Array.LastIndexOf(baseSbire, sb), 0));

    /// <summary>Lights a lamp, unless all are in use.</summary>
    public static Light? insert_dynlight(Vector3 pos, float range, float intensite, Color col)
    {
        if (FromDynamic(dyn_LIGHT) is not { } lamp) return null;
        lamp.Position = pos;
        var light = lamp.GetComponentInChildren<Light>()!;
        light.Range = range;
        light.Intensity = intensite;
        light.Color = col;
        lamp.SetActiveWithChildren(true);
        return light;
    }

    /// <summary>A shaft of sunlight that stands on the ground, leaning.</summary>
    /// <param name="x">Like z in hundredths of a unit; everything else is in units.</param>
    /// <param name="zx">Half its width.</param>
    public static void insert_raylight(
        float x, float z, float hauteur_from_ground, float light_hauteur_from_ground, float light_range, float zx, float zy, int intensity)
    {
        if (FromDynamic(dyn_RAYLIGHT) is not { } ray) return;
        Tvk1Zonex.Find_Current_Path(z * 0.01f);
        var path = GV.Current_Path;
        var foot = new Vector3(x * 0.01f, (path.Bas_Gauche.Y + path.Bas_Droite.Y) / 2, path.Centre.Z);
        ray.GetComponentInChildren<Tvk1RaylightScript>()!.Init(
            foot + new Vector3(0, hauteur_from_ground, 0),
            foot + new Vector3(0, light_hauteur_from_ground, 0),
            light_range, Maths.Euler(0, 0, 20) * path.AngleXY, zx, zx, zy,
            new Color(1, 1, 0.8f), new Color(1, 1, 0.8f), new Color(0.5f, 0.5f, 0.4f, 0.5f), intensity, false);
        ray.SetActiveWithChildren(true);
    }

    /// <summary>A faint green shaft that hangs from the water's surface.</summary>
    public static void insert_raylight_water(
        float z, float hauteur_from_ground, float light_hauteur_from_ground, float light_range, float zx, float zy, int intensity)
    {
        if (FromDynamic(dyn_RAYLIGHT) is not { } ray) return;
        Tvk1Zonex.Find_Current_Path(z * 0.01f);
        var path = GV.Current_Path;
        var top = new Vector3(path.Centre.X, (path.Haut_Gauche.Y + path.Haut_Droite.Y) / 2, path.Centre.Z);
        var faint = new Color(0.03f, 0.08f, 0.03f, 0.1f);
        ray.GetComponentInChildren<Tvk1RaylightScript>()!.Init(
            top + new Vector3(0, hauteur_from_ground, 0),
            top + new Vector3(0, light_hauteur_from_ground, 0),
            light_range, path.AngleXY, zx, zx, zy, new Color(0.3f, 0.8f, 0.3f), faint, faint, intensity, false);
        ray.SetActiveWithChildren(true);
    }

    private static int Add(string template)
    {
        DynamicObject[NbDynamicObject] = Templates.Need(template);
        return NbDynamicObject++;
    }

    /// <returns>The place of the first.</returns>
    private static int AddHidden(string template, int count)
    {
        int start = NbDynamicObject;
        for (int i = 0; i < count; i++) DynamicObject[Add(template)]!.SetActiveWithChildren(false);
        BatchNb[start] = (byte)count;
        return start;
    }
}
