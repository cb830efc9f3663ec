/*
 * Registers, by name, the factories that build the grounds of the main levels and the things that
 * stand on them. Register is the entry point: it hands over the grounds itself and then calls one
 * method for each group of things. A ground comes from Ground, which makes an object with a
 * configured TerrainScript on it. Scenery goes through Add, which prepares the materials once and
 * registers a closure that instantiates the model, gives it a body, sets its layer and attaches
 * its script. The names double as model names in Add, so a name has to match both its model and
 * whoever asks for the template.
 */
using Tarvik.Content.Game2.Lands;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using LAYER = Tarvik.GameController.LAYER;

namespace Tarvik;

/// <summary>What stands on the levels, and the ground below it.</summary>
internal static partial class WorldTemplates
{
    /// <summary>A layer that neither the robot nor its shots touch.</summary>
    private const int Untouchable = 0;

    /// <summary>
    /// Chooses how Add builds the colliders: Balls and Boxes hand the model's name to Bodies, while
    /// None adds nothing. A positive ball radius passed to Add overrules this choice.
    /// </summary>
    private enum Body
    {
        None,
        Balls,
        Boxes,
    }

    /// <summary>
    /// The lambdas only run when a template is built, so registering a ground creates no terrain
    /// yet. The two numbers after the land's name are the column and row of the boss tile.
    /// </summary>
    public static void Register()
    {
        // The ground of each main level. Its caves, tunnels and waters hang below the same object.
        Templates.Register("LV1Geometry", () => Ground("LV1", 17, 19));
        Templates.Register("LV2Geometry", () => Ground("LV2", 11, 8));
        // The only ground here that passes herbs, so the only one for which Ground sets HasHERB.
        // The last argument is the herbs' colour as 0xRRGGBB.
        Templates.Register("LV3Geometry", () => Ground("LV3", -1, 18, Surfaces.Needles, 0x96764A));
        Templates.Register(
            "LV4Geometry",
            () => Ground("LV4", -8, 10, fit: static land => (land.Standing, land.Zlod1, land.Zlod2) = (LavaLand.Standing, 3100, 4500)));
        Templates.Register("LV5Geometry", () => Ground("LV5", 3, 23));
        RegisterScenery();
        RegisterTurrets();
        RegisterHazards();
        RegisterLights();
    }

    /// <param name="bossX">Column of the tile on which the boss is fought.</param>
    private static SceneObject Ground(
        string land, int bossX, int bossZ, int herbs = -1, int herbColor = 0xFFFFFF, Action<TerrainScript>? fit = null)
    {
        // A fresh root and terrain are made on each run, so two grounds never share settings.
        var root = new SceneObject(land + "Geometry") { Layer = LAYER.LEVEL_OBJNoLight };
        var terrain = new TerrainScript
        {
            Land = land, BossBlocX = bossX, BossBlocZ = bossZ,
            HasHERB = herbs >= 0, HerbLeaves = (byte)Math.Max(herbs, 0), HerbColor = new Color32(Color.FromHex(herbColor)),
        };
        // Land-specific values go in after the common ones and before the component is attached,
        // so fit can override what the initializer set and the terrain joins the object fully
        // configured.
        fit?.Invoke(terrain);
        root.AddComponent(terrain);
        return root;
    }

    // ---------- scenery ----------

    private static void RegisterScenery()
    {
        // The city: what blocks the way, and what hangs too high or is too thin for it.
        foreach (string name in (ReadOnlySpan<string>)[
            "ArcdetriomphePrefab", "BorderPrefab", "BuildWareHouse", "Building1a", "Building2a", "Building3a", "Building4a", "Building5a", "Building6a", "DomePrefab",
            "FountainAPrefab", "HighwayPrefab", "MonumentPrefab", "PedBridgePrefab", "cranePrefab", "RockBridgePrefab", "RockBridge2Prefab", "L5Base05Prefab"])
            Add(name, Body.Boxes, static () => new BuildingScript());
        // With Body.None, Add gives these no collider, though they carry the same script as the
        // blocking buildings above.
        foreach (string name in (ReadOnlySpan<string>)[
            "CableAPrefab", "CableASPrefab", "CableBPrefab", "CableBSPrefab", "EboxPrefab", "RoofFencePrefab", "TrafficLightPrefab", "aerationPrefab", "fencePrefab",
            "guardRailPrefab", "guardRailSPrefab", "pipelinePrefab"])
            Add(name, Body.None, static () => new BuildingScript());
        Add("PancarteHPrefab", Body.Boxes, static () => new PannelScript { IsHorizontal = true });
        Add("PancarteVPrefab", Body.Boxes, static () => new PannelScript { IsHorizontal = false });
        foreach (string name in (ReadOnlySpan<string>)["JeepPrefab", "TankVillePrefab", "camionPrefab", "carPrefab"])
            Add(name, Body.Balls, static () => new RockScript { ShadowSize = 40, GuardY = 10, ContainGlass = true, CanBeLocked = false, DeleteOnTakeOff = false });
        // Barriers break under whoever runs into them.
        Add(
            "barrierPrefab", Body.Boxes,
            static () => new RockScript { Live = 1, GuardY = 5, CanBeLocked = false, Breaks = GameController.GCO.WoodBreaks });

        // Too large to be broken.
        foreach (string name in (ReadOnlySpan<string>)[
            "BigAntennaPrefab", "VillaPrefab", "Castle02Prefab", "CastleBridgePrefab", "CastleTowerAPrefab", "CastleTowerBPrefab", "CastleTowerCPrefab", "MountainPrefab",
            "DefTowerPrefab", "L5Base06Prefab", "CannonPolePrefab", "L5CastlePrefab", "L5CastleDecoPrefab", "L5CastleRingPrefab"])
            Add(name, Body.Balls, static () => new StaticOBJOnlyScript { AppearWithFade = true });
        // One rides through these. Along all of them runs the same light.
        var stream = new Material(Shader.Ribbon, Assets.Texture("SkateStream")) { Name = "Stream" };
        // The ten kinds are handed the same stream material object, so a change to it shows on all
        // of them. Add also recognises by it the renderers that must cast no shadow.
        foreach (string name in (ReadOnlySpan<string>)[
            "Curve01Prefab", "Curve02Prefab", "Curve03Prefab", "Curve04Prefab", "Curve05Prefab", "Curve06Prefab", "Curve07Prefab", "SkateBlockPrefab", "SkateEnterPrefab", "SkateRingPrefab"])
            Add(name, Body.None, static () => new StaticOBJOnlyScript { AppearWithFade = true }, stream: stream);

        // The scripts in these groups are built by a lambda and not passed as an object, because
        // each copy needs a component of its own. KeepSameMaterialExploded and Breaks are what
        // differ between stone, snow and crystal.
        foreach (string name in (ReadOnlySpan<string>)[
            "L3Rocks01Prefab", "L3Rocks02Prefab", "L3Rocks03Prefab", "L3Rocks04Prefab", "L3Rocks05Prefab", "L3Rocks06Prefab",
            "LavaRock1Prefab", "LavaRock2Prefab", "LavaRock6Prefab", "L5Rock1Prefab", "L5Rock2Prefab", "L5Rock3Prefab", "L5Rock4Prefab", "L5Rock5Prefab", "L5Rock6Prefab",
            "Bone1Prefab", "Bone2Prefab", "MonsterBonePrefab", "MonsterHandPrefab", "RuinBuilding1Prefab", "RuinBuilding2Prefab", "RuinTower1Prefab", "RuinTower2Prefab", "Dome02Prefab",
            "L5Tower01Prefab", "L5Tower02Prefab", "L5Tower03Prefab"])
            Add(name, Body.Balls, static () => new RockScript { AppearWithFade = true, CanBeLocked = false, KeepSameMaterialExploded = true, Breaks = GameController.GCO.StoneBreaks });
        foreach (string name in (ReadOnlySpan<string>)["Rocks01GPrefab", "Rocks02GPrefab", "Rocks06WPrefab"])
            Add(name, Body.Balls, static () => new RockScript { AppearWithFade = true, CanBeLocked = false, KeepSameMaterialExploded = true, Breaks = GameController.GCO.SnowBreaks });
        foreach (string name in (ReadOnlySpan<string>)["Crystal2Prefab", "CrystalPrefab", "AlienDeco01Prefab", "AlienDeco02Prefab", "BlueStonePrefab"])
            Add(name, Body.Balls, static () => new RockScript { AppearWithFade = true, CanBeLocked = false, ContainGlass = true, KeepSameMaterialExploded = true });
        // What the other side has built is worth a missile.
        foreach (string name in (ReadOnlySpan<string>)[
            "BunkerPrefab", "Derrick1Prefab", "TankerPrefab", "L3EnemyBasePrefab", "PowerPlantPrefab", "SmallTowerGrPrefab", "ThunderDomePrefab",
            "L5Base01Prefab", "L5Base07Prefab", "L5Base08Prefab"])
            Add(name, Body.Balls, static () => new RockScript { AppearWithFade = true, Live = 20, UseBigExplosion = true, ContainGlass = true, OffsetY = 30 });

        Add("Tree01GPrefab", Body.Balls, static () => new TreesScript());
        Add("Tree02GPrefab", Body.Balls, static () => new TreesScript());
        Add("DesertPlantPrefab", Body.Balls, static () => new L3PlantScript());
        Add("Geyser1Prefab", Body.Balls, static () => new GeyserScript { AppearWithFade = true });
        Add("Geyser2Prefab", Body.Balls, static () => new GeyserScript { AppearWithFade = true });
        // The only scenery here that leaves the default layer: it gets neither a body nor a layer
        // that the robot or its shots touch.
        Add("ManHolePrefab", Body.None, static () => new ManHoleScript(), Untouchable);
        // Body.None does not leave the barrel without a body: the radius of 9 wins in Add, which
        // gives it a single sphere and asks Bodies for nothing.
        Add("BarrelPrefab", Body.None, static () => new BidonScript(), ball: 9);
    }

    /// <summary>One kind, with materials of its own that all its copies share: what shines on them can be dimmed and pulsed.</summary>
    /// <param name="ball">Radius of the one ball around its origin that is its body.</param>
    /// <param name="stream">What its light that flows is made of.</param>
    private static void Add(
        string name, Body body, Func<Component> script, int layer = LAYER.LEVEL_OBJ, float ball = 0, Action<SceneObject>? fit = null,
        Material? stream = null)
    {
        // Made once per registration and captured by the factory below, which is how the copies of
        // a kind come to share materials. Creating it inside the factory would give each copy its
        // own, and dimming one would no longer dim the rest.
        var look = new MaterialSet(name, Shader.LitedDiffuseGlow);
        if (stream != null) look.With("STREAM", stream);
        // One list serves all runs of this factory to spare allocations. It is cleared before each
        // use, and nothing may keep a reference to it or run the same factory from within itself
        // while it is being read.
        var renderers = new List<MeshRenderer>();
        Templates.Register(name, () =>
        {
            var made = look.PutOn(Assets.Model(name).Instantiate());
            renderers.Clear();
            made.GetComponentsInChildren(renderers);
            // Only the first material decides: a renderer whose first material is the stream casts
            // no shadow. Where no stream was given, the comparison is against null, so a renderer
            // with a first material casts one.
            foreach (var renderer in renderers) (renderer.CastsShadow, renderer.SunFactor) = (renderer.SharedMaterials[0] != stream, 1);
            // The order is the precedence: an explicit radius first, then the body kind. Only one
            // of the three branches runs.
            if (ball > 0) made.AddComponent(new SphereCollider { Radius = ball });
            else if (body == Body.Balls) Bodies.AddBalls(made, name);
            else if (body == Body.Boxes) Bodies.AddBoxes(made, name);
            fit?.Invoke(made);
            // Runs after the colliders and fit, so that children which fit adds get the layer too.
            made.SetLayerWithChildren(layer);
            // A new component for each copy. Turrets and laser towers still need references to
            // parts of the model, and these are set here, before the component is attached.
            var component = script();
            if (component is Turret turret) Equip(turret, made);
            else if (component is ToweLaserScript tower) tower.ChildrenRotate = made.Find("ChildrenRotate");
            // It comes last, for it takes stock of everything else.
            made.AddComponent(component);
            return made;
        });
    }
}
