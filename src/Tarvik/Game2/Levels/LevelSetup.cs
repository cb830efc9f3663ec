using System.Numerics;
using Tarvik.Content.Game2;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The steps that all levels are built of. Everything is made before play and put to sleep; on the way it is only woken.
/// </summary>
internal static class LevelSetup
{
    /// <summary>How far ahead things wake, in thousandths of the path.</summary>
    private const float WakeAhead = 50;

    /// <summary>Placed higher or lower than that, a thing hangs or has sunk on purpose.</summary>
    private const float NearGround = 100;

    private const int MillisecondsOfALevel = 1500000;

    /// <summary>What the level being played is made of.</summary>
    private static LevelKind[] kinds = [];

    // ---------- place ----------

    /// <param name="inside">Stretches of the path, in thousandths, with a mood of their own.</param>
    public static void Mood(Look outside, params PlaceMood.Stretch[] inside)
    {
        RenderSettings.Look = outside;
        if (inside.Length == 0) return;
        // The land is seen from inside too.
        for (int i = 0; i < inside.Length; i++) inside[i] = inside[i] with { Look = inside[i].Look with { Land = outside.Land } };
        GameController.TheTerrain!.AddComponent(new PlaceMood { Outside = outside, Inside = inside });
    }

    public static void Light(Color ambient, float intensity)
    {
        RenderSettings.Ambient = ambient;
        GameController.MainLightIntensity = GameController.MainLightIntensityTarget = intensity;
    }

    public static void Sun(Color color, Vector3 euler)
    {
        GameController.MainLight.Color = color;
        GameController.MainLight.Object.Rotation = Maths.Euler(euler);
    }

    public static void Time(int milliseconds = MillisecondsOfALevel) =>
        GameController.Heros_TimeLeft = GameController.Heros_TimeLeftRom = milliseconds;

    public static void Path(byte[] asset) => GameController.pathManager = new LevelPathManager(asset, 1);

    public static void Ground(string geometry)
    {
        GameController.TheTerrain = Make(geometry);
        GameController.TheTerrainScript = GameController.TheTerrain.GetComponent<TerrainScript>();
    }

    /// <summary>Landscape that nobody can reach.</summary>
    /// <param name="sun">Less where pale cloth in full sun would dazzle.</param>
    public static void Landscape(IEnumerable<Standing> things, float sun = 1)
    {
        foreach (var thing in things)
        {
            var made = Assets.Model(thing.Piece).Instantiate(GameController.TheTerrain);
            var place = new Vector3(thing.At.X, 0, thing.At.Y);
            made.SetPose(place with { Y = thing.Height ?? GameController.TheTerrainScript!.GetBaseY(place) + thing.Up }, Maths.Euler(0, thing.Turn, 0));
            made.LocalScale = new Vector3(thing.Scale);
            BecomeScenery(made, sun: sun);
        }
    }

    /// <summary>Figures get more sunlight than what stands round them.</summary>
    /// <param name="reach">From farther away it isn't drawn; 0 for always.</param>
    public static void BecomeScenery(SceneObject made, float reach = 0, float sun = 1)
    {
        made.SetLayerWithChildren(GameController.LAYER.LEVEL_OBJ);
        var renderers = new List<MeshRenderer>();
        made.GetComponentsInChildren(renderers);
        foreach (var renderer in renderers)
        {
            renderer.SunFactor = sun;
            // Details have a shorter one already.
            if (renderer.Reach == 0) renderer.Reach = reach;
        }
    }

    /// <summary>What lies on the ground along the whole way.</summary>
    public static void Street(string model)
    {
        var street = Assets.Model(model).Instantiate(GameController.TheTerrain);
        // Pale leaves and white lines in full sun would dazzle.
        BecomeScenery(street, sun: 0.72f);
        var renderers = new List<MeshRenderer>();
        street.GetComponentsInChildren(renderers);
        foreach (var renderer in renderers) renderer.CastsShadow = true;
    }

    public static void Detail() => GameController.TheTerrainScript!.SetDetailScale(24, false);

    public static void Doors(string template) => GameController.InsertDynamic(template, Vector3.Zero, Quaternion.Identity, true);

    public static void Sky(string template, Color tint, bool keepsPlace = false)
    {
        var sphere = Make(template, Maths.Euler(0, 80, 0));
        GameController.SkySphere = sphere;
        PlaceSound.AddTo(sphere, template);
        var material = sphere.GetComponentInChildren<MeshRenderer>()!.Materials[0];
        var blend = material.Get("_BlendTex");
        GameController.SkySphereUV = new Vector2(keepsPlace ? blend.X : 0.55f, blend.Y);
        GameController.SkyColorDest = GameController.SkyColor = tint;
    }

    public static SceneObject Weather(string template, Color color)
    {
        var system = Make(template);
        system.GetComponentInChildren<ParticleSystem>()!.Material.Color = color;
        return system;
    }

    /// <summary>Four worlds low over the horizon.</summary>
    public static void Planets(ReadOnlySpan<int> sprites, Color tint)
    {
        var renderer = GameController.TheCamera.AddComponent<SpriteRendererOstrel>();
        renderer.Initialize(SpriteRenderer.CameraType.CameraType3DCameraSpace, 4, [new(SpriteRenderer.Blending.Alpha, 2002, false)], 2);
        renderer.AddInfo(planets0SpriteInfo.spriteInfo, [GameController.GCO.planetlevel0]);
        renderer.SetRenderingParametersIndex(0);
        GameController.SpritePlanet = renderer;
        float angle = 30;
        foreach (int sprite in sprites)
        {
            var way = Vector3.Transform(Vector3.UnitZ, Maths.Euler(0, angle, 0));
            float height = 0.05f + 0.2f * SeededRandom.Shared.Next();
            float distance = (0.5f + 0.5f * SeededRandom.Shared.Next()) * 15000;
            angle += 2 * (20 + 20 * SeededRandom.Shared.Next());
            renderer.Insert3DSpriteCameraSpace(Maths.NormalizeOrZero(new Vector3(way.X, height, way.Z)) * distance, new Vector3(8, 8, 1), tint, sprite);
        }
    }

    public static void LensFlare()
    {
        var way = Vector3.Transform(Vector3.UnitZ, Maths.Euler(0, 10, 0));
        GameController.LensFlarePosition = Maths.NormalizeOrZero(new Vector3(way.X, 0.3f, way.Z)) * 10000 * 0.9f;
        if (GameController.GCO.lensFlareLight is not { } flare) return;
        flare.SetActive(true);
        flare.GetComponent<Light>()!.Enabled = true;
    }

    /// <param name="percents">Of the path.</param>
    public static void Stargates(params ReadOnlySpan<int> percents)
    {
        foreach (int p in percents) GameController.InsertStargate(p / 100f);
    }

    // ---------- pools ----------

    public static void Enemies(params ReadOnlySpan<(int Id, int Count, bool Bursts)> pools)
    {
        int index = 0;
        foreach (var (id, count, bursts) in pools) index = GameController.Add_EnemyPool(index, (short)id, count, bursts);
    }

    /// <summary>Sleeping copies of a template.</summary>
    /// <returns>The place of the first.</returns>
    public static int Pool(string template, int count)
    {
        int first = GameController.NbDynamicObject;
        for (int i = 0; i < count; i++) GameController.InsertDynamic(template, Vector3.Zero, Quaternion.Identity, false);
        return first;
    }

    /// <summary>Into what the objects of a pool burst.</summary>
    public static int DebrisOf(int pool, int pieces) => GameController.TheDMG!.GenerateDebris(GameController.DynamicObject[pool]!, pieces, null);

    /// <summary>Mines that are laid on the way, and what they burst into.</summary>
    public static void Mines()
    {
        GameController.IndexMine = Pool("EnemyMinePrefab", 16);
        GameController.MineDebris = DebrisOf(GameController.IndexMine, 3);
    }

    // ---------- what stands there ----------

    public static void WarmUp(TaggedObjectInfo[] table, LevelKind[] levelKinds, int debrisEntries = 256)
    {
        kinds = levelKinds;
        GameController.CurrentStaticAndDynamic = table;
        int n = table.Length - 1;
        int[] places = GameController.StaticAndDynamicReferenceIndex = new int[n];
        int[] debris = GameController.DebrisGeneratorIndex = new int[debrisEntries];
        Array.Fill(debris, -1);
        GameController.TotalStaticDynamic = n;
        for (int i = 0; i < n; i++)
        {
            var r = table[i];
            places[i] = -1;
            if ((uint)r.itemId >= (uint)kinds.Length || !Templates.Exists(kinds[r.itemId].Template)) continue;
            var kind = kinds[r.itemId];
            int place = places[i] = GameController.InsertDynamic(kind.Template, kind.IsGrounded ? OnGround(r.position) : r.position, r.rotation, true);
            var made = GameController.DynamicObject[place]!;
            made.LocalScale = r.scaling;
            if (kind.Debris > 0 && debris[r.itemId] == -1) debris[r.itemId] = GameController.TheDMG!.GenerateDebris(made, kind.Debris, null);
            made.SetActiveWithChildren(false);
        }
    }

    /// <summary>Wakes what the robot comes near. The table is in the order of the path: the first that is too far ends the search.</summary>
    public static void WakeUp()
    {
        var table = GameController.CurrentStaticAndDynamic!;
        while (true)
        {
            int i = GameController.CurrentProgressionStaticDynamic;
            var r = table[i];
            if (r.startingPercentage * 1000 - WakeAhead > GameController.Heros_Progression || i == GameController.TotalStaticDynamic) return;
            if (r.spawnGround == 0 && (uint)r.itemId < (uint)kinds.Length && !kinds[r.itemId].IsBarrel) Wake(i);
            GameController.CurrentProgressionStaticDynamic++;
        }
    }

    /// <summary>Wakes the barrels of a ground section.</summary>
    public static void WakeUpGround(int ground)
    {
        var table = GameController.CurrentStaticAndDynamic!;
        for (int i = 0; i < GameController.TotalStaticDynamic; i++)
        {
            if (table[i].spawnGround == ground && (uint)table[i].itemId < (uint)kinds.Length && kinds[table[i].itemId].IsBarrel) Wake(i);
        }
    }

    private static void Wake(int record)
    {
        int place = GameController.StaticAndDynamicReferenceIndex![record];
        if (place < 0) return;
        var sleeper = GameController.DynamicObject[place]!;
        sleeper.SetActiveWithChildren(true);
        sleeper.GetComponent<LevelActor>()?.Init(record, GameController.DebrisGeneratorIndex![GameController.CurrentStaticAndDynamic![record].itemId]);
    }

    private static Vector3 OnGround(Vector3 place)
    {
        float ground = GameController.TheTerrainScript!.GetBaseY(place);
        return MathF.Abs(place.Y - ground) <= NearGround ? place with { Y = ground } : place;
    }

    private static SceneObject Make(string template, Quaternion? rotation = null) =>
        Templates.Instantiate(template, Vector3.Zero, rotation) ?? throw new ContentException($"The level needs a template \"{template}\", and there is none.");
}
