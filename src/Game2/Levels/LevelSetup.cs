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

    /// <summary>What the level being played is made of.</summary>
    private static LevelKind[] kinds = [];

    /// <exception cref="ContentException">Something that the level names is missing or can't be.</exception>
    public static void Build(Tarvik2Level level)
    {
        GameScript.Check(level);
        try
        {
            BuildAll(level);
        }
        catch (ContentException e)
        {
            throw level.File.Slip(e);
        }
    }

    private static void BuildAll(Tarvik2Level level)
    {
        if (level.Ambient is { } ambient) RenderSettings.Ambient = ambient;
        GameController.MainLightIntensity = GameController.MainLightIntensityTarget = level.Sun.Strength;
        GameController.Heros_TimeLeft = GameController.Heros_TimeLeftRom = level.Time;
        GameController.pathManager = new LevelPathManager(level.Course(), 1);
        RenderSettings.Look = level.Look;
        if (level.Land is { } land) Ground(land, level);
        Sky(level);
        GameController.SetFightMusic(level.FightMusic);
        if (level.HasSnow) GameController.SnowSystem = Weather("SnowPrefab", Color.Black);
        level.Dress();
        if (level.Placements != null) WarmUp(level);
        foreach (int percent in level.Stargates) GameController.InsertStargate(percent / 100f);
        int index = 0;
        foreach (var (id, count, bursts) in level.Enemies) index = GameController.Add_EnemyPool(index, id, count, bursts);
        level.AddExtras?.Invoke();
        GameController.MainLight.Color = level.Sun.Color;
        GameController.MainLight.Object.Rotation = Maths.Euler(level.Sun.Turn);
        if (level.HasAsh) GameController.CendreSystem = Weather("CendrePrefab", Color.White);
        if (level.HasLensFlare) LensFlare();
        foreach (var z in level.Fog) GameController.RegisterFOG(z.From, z.To, z.Near, z.Far, z.LastNear, z.LastFar, z.Red, z.Green, z.Blue);
        GameController.EnableFog = level.HasFog && GameController.TegraMode;
        GameController.FindSharedMaterials();
    }

    // ---------- place ----------

    private static void Ground(string land, Tarvik2Level level)
    {
        GameController.TheTerrain = Make(land);
        GameController.TheTerrainScript = GameController.TheTerrain.GetComponent<TerrainScript>();
        if (level.Inside.Length > 0)
        {
            // The land is seen from inside too.
            var inside = Array.ConvertAll(level.Inside, s => s with { Look = s.Look with { Land = level.Look.Land } });
            GameController.TheTerrain.AddComponent(new PlaceMood { Outside = level.Look, Inside = inside });
        }
        if (level.Tunnels is { ComeFirst: true }) Tunnels(level.Tunnels);
        GameController.InsertGroundGate();
        GameController.TheTerrainScript!.SetDetailScale(24, false);
        if (level.Tunnels is { ComeFirst: false }) Tunnels(level.Tunnels);
    }

    private static void Tunnels(LevelTunnels tunnels) => Insert(tunnels.Template, Vector3.Zero, Quaternion.Identity, true);

    /// <summary>Landscape that nobody can reach.</summary>
    /// <param name="sun">Less where pale cloth in full sun would dazzle.</param>
    /// <param name="reach">From farther away it isn't drawn; 0 for always.</param>
    public static void Landscape(IEnumerable<Standing> things, float sun = 1, float reach = 0)
    {
        foreach (var thing in things)
        {
            var made = Assets.Model(thing.Piece).Instantiate(GameController.TheTerrain);
            var place = new Vector3(thing.At.X, 0, thing.At.Y);
            made.SetPose(
                place with { Y = thing.Height ?? GameController.TheTerrainScript!.GetBaseY(place) + thing.Up },
                Maths.Euler(0, thing.Turn, 0));
            made.LocalScale = new Vector3(thing.Scale);
            BecomeScenery(made, reach, sun);
        }
    }

    /// <summary>Something above or beside the way that nobody can reach: it hangs, swims or fights there.</summary>
    /// <param name="At">In thousandths of the path.</param>
    /// <param name="Aside">To the right of its middle, seen in flight.</param>
    /// <param name="Turn">In degrees; 0 looks ahead.</param>
    /// <param name="Lean">In degrees; its bow goes down.</param>
    /// <param name="Every">Shows only for a moment, again and again after so many seconds.</param>
    /// <param name="Spin">Degrees a second.</param>
    /// <param name="Speed">Forward, in units a second, from when the camera has come near; it bursts so many seconds later.</param>
    public readonly record struct Passing(
        string Model, int At, float Aside, float Up, float Turn = 0, float Scale = 1, float Lean = 0, float Every = 0, float Spin = 0,
        float Speed = 0, float Bursts = 0);

    /// <summary>What flies across the way sets out that far ahead of the camera.</summary>
    private const float SetsOut = 2200;

    /// <param name="reach">From farther away they aren't drawn.</param>
    public static void Along(float reach, ReadOnlySpan<Passing> things)
    {
        foreach (var thing in things)
        {
            var middle = LevelTunnels.MiddleOf(thing.At, out var ahead);
            var way = Maths.LookRotation(ahead with { Y = 0 });
            var made = PutUp(
                thing.Model, middle + Vector3.Transform(new Vector3(thing.Aside, thing.Up, 0), way),
                way * Maths.Euler(thing.Lean, thing.Turn, 0), thing.Scale, reach);
            if (thing.Every == 0 && thing.Spin == 0 && thing.Speed == 0) continue;
            var bow = Vector3.Transform(Vector3.UnitZ, made.Rotation);
            made.AddComponent(new Drifting
            {
                Kind = new(
                    thing.Model, 0, 0, 0, MathF.Atan2(bow.X, bow.Z) * Maths.RadiansToDegrees, thing.Scale, thing.Speed, thing.Spin,
                    Every: thing.Every, Bursts: thing.Bursts, Near: thing.Speed > 0 ? SetsOut : 6000),
            });
        }
    }

    /// <summary>They circle over the places where the camera looks up at the robot, as it lands or comes by.</summary>
    public static void Birds(string flock, params ReadOnlySpan<int> places)
    {
        foreach (int at in places) Along(4000, [new(flock, at, 50, 210, Spin: 24)]);
    }

    /// <summary>Scenery that is no part of the land: there is none in space, and elsewhere it is hidden in caves and tubes.</summary>
    public static SceneObject PutUp(string model, Vector3 place, Quaternion turn, float scale, float reach)
    {
        var made = Assets.Model(model).Instantiate();
        made.SetPose(place, turn);
        made.LocalScale = new Vector3(scale);
        BecomeScenery(made, reach);
        GameController.DynamicObject[GameController.NbDynamicObject++] = made;
        return made;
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

    private static void Sky(Tarvik2Level level)
    {
        var sphere = Make(level.Sky.Template, Maths.Euler(0, 80, 0));
        GameController.SkySphere = sphere;
        sphere.AddComponent(new PlaceSound
        {
            Beds = level.Sounds,
            Progression = () => GameController.Heros_Progression,
            Hurry = () => (GameController.TheHeroScript?.Speed.Z ?? 0) / 250,
            IsPaused = () => PauseScript.PauseStatus > 0,
            Option = () => GameController.DataOption.SfxVolume,
        });
        if (level.FarVoice is var (voice, from, to, light))
            sphere.AddComponent(new FarVoice { Call = (Assets.Sound(voice), from, to, light) });
        var material = sphere.GetComponentInChildren<MeshRenderer>()!.Materials[0];
        var blend = material.Get("_BlendTex");
        // In space clouds and stars turn with the flight, from where they are.
        GameController.SkySphereUV = new Vector2(level.Land == null ? blend.X : 0.55f, blend.Y);
        GameController.SkyColorDest = GameController.SkyColor = level.Sky.Tint;
    }

    private static SceneObject Weather(string template, Color color)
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
        GameController.SpritePlanet = renderer;
        float angle = 30;
        foreach (int sprite in sprites)
        {
            if ((uint)sprite >= (uint)planets0SpriteInfo.spriteInfo.Length) throw new ContentException($"There is no planet \"{sprite}\".");
            var way = Vector3.Transform(Vector3.UnitZ, Maths.Euler(0, angle, 0));
            float height = 0.05f + 0.2f * SeededRandom.Shared.Next();
            float distance = (0.5f + 0.5f * SeededRandom.Shared.Next()) * 15000;
            angle += 2 * (20 + 20 * SeededRandom.Shared.Next());
            renderer.Insert3DSpriteCameraSpace(
                Maths.NormalizeOrZero(new Vector3(way.X, height, way.Z)) * distance, new Vector3(8, 8, 1), tint, sprite);
        }
    }

    private static void LensFlare()
    {
        var way = Vector3.Transform(Vector3.UnitZ, Maths.Euler(0, 10, 0));
        GameController.LensFlarePosition = Maths.NormalizeOrZero(new Vector3(way.X, 0.3f, way.Z)) * 10000 * 0.9f;
        if (GameController.GCO.lensFlareLight is not { } flare) return;
        flare.SetActive(true);
        flare.GetComponent<Light>()!.Enabled = true;
    }

    // ---------- pools ----------

    /// <summary>Sleeping copies of a template.</summary>
    /// <returns>The place of the first.</returns>
    public static int Pool(string template, int count)
    {
        int first = GameController.NbDynamicObject;
        for (int i = 0; i < count; i++) Insert(template, Vector3.Zero, Quaternion.Identity, false);
        return first;
    }

    /// <summary>Into what the objects of a pool burst.</summary>
    public static int DebrisOf(int pool, int pieces) =>
        GameController.TheDMG!.GenerateDebris(GameController.DynamicObject[pool]!, pieces, null);

    /// <summary>Mines that are laid on the way, and what they burst into.</summary>
    public static void Mines()
    {
        GameController.IndexMine = Pool("EnemyMinePrefab", 16);
        GameController.MineDebris = DebrisOf(GameController.IndexMine, 3);
    }

    // ---------- what stands there ----------

    public static void WarmUp(Tarvik2Level level)
    {
        kinds = level.Kinds;
        var table = GameController.CurrentStaticAndDynamic = level.Table;
        int n = table.Length - 1;
        int[] places = GameController.StaticAndDynamicReferenceIndex = new int[n];
        int[] debris = GameController.DebrisGeneratorIndex = new int[level.DebrisEntries];
        Array.Fill(debris, -1);
        GameController.TotalStaticDynamic = n;
        for (int i = 0; i < n; i++)
        {
            var r = table[i];
            places[i] = -1;
            if ((uint)r.itemId >= (uint)kinds.Length) continue;
            var kind = kinds[r.itemId];
            int place = places[i] = Insert(kind.Template, kind.IsGrounded ? OnGround(r.position) : r.position, r.rotation, true);
            var made = GameController.DynamicObject[place]!;
            made.LocalScale = r.scaling;
            if (kind.Debris > 0 && debris[r.itemId] == -1)
                debris[r.itemId] = GameController.TheDMG!.GenerateDebris(made, kind.Debris, null);
            made.SetActiveWithChildren(false);
        }
    }

    /// <summary>
    /// Wakes what the robot comes near. The table is in the order of the path: the first that is too far ends the search.
    /// </summary>
    public static void WakeUp()
    {
        var table = GameController.CurrentStaticAndDynamic!;
        while (true)
        {
            int i = GameController.CurrentProgressionStaticDynamic;
            var r = table[i];
            if (r.startingPercentage * 1000 - WakeAhead > GameController.Heros_Progression || i == GameController.TotalStaticDynamic)
                return;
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
        sleeper.GetComponent<LevelActor>()?.Init(
            record, GameController.DebrisGeneratorIndex![GameController.CurrentStaticAndDynamic![record].itemId]);
    }

    private static Vector3 OnGround(Vector3 place)
    {
        float ground = GameController.TheTerrainScript!.GetBaseY(place);
        return MathF.Abs(place.Y - ground) <= NearGround ? place with { Y = ground } : place;
    }

    /// <summary>In play something may be missing; a level that is being built must have all of it.</summary>
    public static int Insert(string template, Vector3 position, Quaternion rotation, bool isActive)
    {
        int place = GameController.InsertDynamic(template, position, rotation, isActive);
        if (place < 0)
        {
            throw new ContentException(
                $"There is no room for \"{template}\": a level has {GameController.DynamicObject.Length} objects at most.");
        }
        return GameController.DynamicObject[place] != null ? place : throw new ContentException($"There is no template \"{template}\".");
    }

    private static SceneObject Make(string template, Quaternion? rotation = null) => Templates.Need(template, Vector3.Zero, rotation);
}
