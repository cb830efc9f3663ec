/*
 * Registers a builder under each name by which game one creates objects, and holds those builders.
 * Most names stand in one table that pairs a model with its use; Build instantiates the model and
 * lets the use decide layer, materials and behaviours. Arcs, rays, missiles, snow, lamps and
 * voices have builders of their own. Nothing is built during registration, as each builder runs
 * when its name is asked for. The line and shaft textures are computed once, with the static
 * materials that all instances share.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using LAYER = Tarvik.Tarvik1GameController.LAYER;

namespace Tarvik;

/// <summary>The objects that game one creates by name: models from the built content, with their behaviours.</summary>
public static class Tarvik1Templates
{
    /// <summary>Line materials of arcs and beams, shared by all of them.</summary>
    private static readonly Material MatLaser = new(Shader.Ribbon, LineOfLight("arc", core: 0.075f, halo: 0.2f)) { Color = new Color(2, 2, 2) };
    /// <summary>
    /// Broader and less bright than the arc: its core reaches 0.2 of the half width against 0.075.
    /// Each arc's script is handed both materials.
    /// </summary>
    private static readonly Material MatBeam = new(Shader.Ribbon, LineOfLight("beam", core: 0.2f, halo: 0.35f)) { Color = new Color(1.5f, 1.5f, 1.5f) };
    private static readonly Material Rays = new(Shader.Ribbon, ShaftOfLight());
    /// <summary>
    /// Has no texture of its own and serves both the robots' jets and the missile's trail, so a
    /// change to it shows on both.
    /// </summary>
    private static readonly Material Jet = new(Shader.Ribbon);

    /// <summary>
    /// The glow of any robot without a colour of its own in Build.
    /// </summary>
    private static readonly Color JetBlue = new(0.25f, 0.5f, 0.8f, 0.3f);

    /// <summary>All that darkens with the course's tint.</summary>
    private static readonly Material Course = new(Shader.TrackColor);

    /// <summary>What stands behind the fog and goes along with the camera.</summary>
    private static readonly Material FarLand = new(Shader.Vista);

    /// <summary>How a model is used.</summary>
    private enum Use
    {
        /// <summary>The robots: lit as figures, with jets.</summary>
        Robot,
        /// <summary>
        /// Gets the flames of its kind and can flash.
        /// </summary>
        Enemy,

        /// <summary>Vehicles, doors and walls: part of the course, but they can flash.</summary>
        Prop,
        /// <summary>
        /// Treated as a prop, except that it plays its looping life if it has a clip player, and
        /// gets no component for flashing.
        /// </summary>
        Room,
        Sky,
        PickUp,

        /// <summary>Figures of the menus, which never fight.</summary>
        Exhibit,
    }

    private readonly record struct Entry(string Name, Use Use);

    /// <summary>
    /// A model must be listed here to be created by name, and its use must fit, as it decides layer
    /// and materials. The minions come from GV.Minions, so a new kind there needs no line here. The
    /// missile is left out because BuildMissile registers its name.
    /// </summary>
    private static readonly Entry[] Models =
    [
        new("heros1prefab", Use.Robot),
        new("heros2prefab", Use.Robot),
        new("heros3prefab", Use.Robot),

        .. GV.Minions.Select(static kind => new Entry(kind.Template, Use.Enemy)),

        new("boss1prefab", Use.Enemy),
        new("boss2prefab", Use.Enemy),
        new("boss3prefab", Use.Enemy),
        new("boss4prefab", Use.Enemy),
        new("boss6prefab", Use.Enemy),
        new("mbossprefab", Use.Enemy),

        new("bus1prefab", Use.Prop),
        new("bus2prefab", Use.Prop),
        new("sed1prefab", Use.Prop),
        new("sed2prefab", Use.Prop),
        new("sed3prefab", Use.Prop),
        new("sed4prefab", Use.Prop),
        new("tra1prefab", Use.Prop),
        new("tra2prefab", Use.Prop),
        new("tra3prefab", Use.Prop),
        new("tra4prefab", Use.Prop),
        new("wag1prefab", Use.Prop),
        new("wag2prefab", Use.Prop),
        new("wag3prefab", Use.Prop),
        new("tan1prefab", Use.Prop),
        new("tan2prefab", Use.Prop),

        new("doorl2prefab", Use.Prop),
        new("door1prefab", Use.Prop),
        new("door2prefab", Use.Prop),
        new("door3prefab", Use.Prop),
        new("door81prefab", Use.Prop),
        new("wall1prefab", Use.Prop),
        new("wall2prefab", Use.Prop),

        new("trap0prefab", Use.Prop),
        new("trap1prefab", Use.Prop),
        new("trap2prefab", Use.Prop),
        new("trap3prefab", Use.Prop),

        new("course1bprefab", Use.Room),
        new("course2bprefab", Use.Room),
        new("course3prefab", Use.Room),
        new("course4bprefab", Use.Room),
        new("course5prefab", Use.Room),
        new("course6prefab", Use.Room),
        new("skycourse1prefab", Use.Sky),
        new("skycourse4prefab", Use.Sky),

        new("introprefab", Use.Room),
        new("tvk1selectroomprefab", Use.Room),
        new("tvk1selectpl1prefab", Use.Exhibit),
        new("tvk1selectpl2prefab", Use.Exhibit),
        new("tvk1selectpl3prefab", Use.Exhibit),
        new("Font3DPrefab", Use.Exhibit),

        new("laserprefab", Use.PickUp),
        new("Tvk1BombPrefab", Use.PickUp),
        new("Tvk1BonusEnergyPrefab", Use.PickUp),
        new("Tvk1BonusGoldPrefab", Use.PickUp),
        new("Tvk1BonusLockPrefab", Use.PickUp),
        new("Tvk1BonusShieldPrefab", Use.PickUp),
        new("Tvk1BonusPowerUpPrefab", Use.PickUp),
        new("Tvk1BonusDolarPrefab", Use.PickUp),
        new("Tvk1BonusBoosterPrefab", Use.PickUp),
    ];

    public static void Register()
    {
        // Each pass of the loop has its own entry, so every builder keeps the right one although
        // it runs much later.
        foreach (var entry in Models) Templates.Register(entry.Name, () => Build(entry));
        Templates.Register("AudioSourcePrefab", () => With(new SceneObject("voice"), new AudioSource()));
        Templates.Register("Tvk1DynLightPrefab", () => With(new SceneObject("lamp"), Lamp(200)));
        Templates.Register("Tvk1LaserPrefab", BuildArc);
        Templates.Register("Tvk1RayLighPrefab", BuildRay);
        Templates.Register("Tvk1MissilePrefab", BuildMissile);
        Templates.Register("Tvk1SnowPrefab", BuildSnow);
    }

    private static SceneObject Build(Entry entry)
    {
        var root = Assets.Model(entry.Name).Instantiate();
        switch (entry.Use)
        {
            case Use.Robot:
                // The layer goes down the whole tree before the jets are added, because a jet
                // copies the layer of the part it sits on. The enemies' flames below depend on the
                // same order.
                root.SetLayerWithChildren((int)LAYER.HEROS);
                var glow = entry.Name switch
                {
                    "heros2prefab" => new Color(0.45f, 0.25f, 0.8f, 0.3f),
                    "heros3prefab" => new Color(0.8f, 0.4f, 0.15f, 0.3f),
                    _ => JetBlue,
                };
                AddJet(root, "TUYG", glow);
                AddJet(root, "TUYD", glow);
                break;
            case Use.Enemy:
                root.SetLayerWithChildren((int)LAYER.ENEMY);
                EnemyFlames.Light(root, entry.Name);
                break;
            case Use.Prop or Use.Room:
                root.SetLayerWithChildren((int)LAYER.LEVEL_OBJ);
                MakeScenery(root, Course, castsShadow: true);
                // A room without a clip player simply stands still.
                if (entry.Use == Use.Room) root.GetComponent<ClipPlayer>()?.Play(Arrangement.Life);
                break;
            case Use.Sky:
                root.SetLayerWithChildren((int)LAYER.SKYBOX);
                // The far land gets its own material and casts no shadow, whatever its size.
                MakeScenery(root, FarLand, castsShadow: false);
                break;
            case Use.Exhibit:
                root.SetLayerWithChildren((int)LAYER.LEVEL_OBJ);
                break;
            case Use.PickUp:
                root.SetLayerWithChildren((int)LAYER.LEVEL_OBJ);
                root.AddComponent<Tvk1FlatShader>();
                break;
        }
        // Last, for it takes stock of everything below it.
        if (entry.Use is Use.Robot or Use.Enemy or Use.Prop) root.AddComponent<Tvk1FlatColorShader>();
        return root;
    }

    /// <summary>
    /// Replaces all materials of the model by one, so whatever it brought along is lost. A mesh
    /// casts a shadow if that is wanted and its Reach is 0 or above 300; one with a Reach of 250
    /// casts none.
    /// </summary>
    private static void MakeScenery(SceneObject root, Material material, bool castsShadow)
    {
        var meshes = new List<MeshRenderer>();
        root.GetComponentsInChildren(meshes);
        foreach (var mesh in meshes)
        {
            // As long as the old list, so that each part of the mesh still finds a material in its
            // slot.
            var materials = new Material[mesh.SharedMaterials.Length];
            Array.Fill(materials, material);
            mesh.SharedMaterials = materials;
            // What vanishes a stone's throw away is too small to be missed in the shadows.
            mesh.CastsShadow = castsShadow && mesh.Reach is 0 or > 300;
            mesh.SunFactor = 1;
        }
    }

    /// <summary>A soft trail of glow behind a part of the model, if it has that part.</summary>
    private static void AddJet(SceneObject root, string part, Color glow)
    {
        // A model without the part goes without the jet and raises no error, unlike an enemy's
        // flame, whose missing part throws.
        if (root.Find(part) is not { } nozzle) return;
        var jet = new SceneObject("JET", nozzle) { Layer = nozzle.Layer };
        // At 60 puffs a second and 0.2 seconds of life about 12 are alive at once, well within the
        // 24 given here.
        jet.AddComponent(new ParticleSystem(24, Jet)
        {
            Rate = 60,
            Life = 0.2f,
            StartSize = 4.5f,
            EndSize = 1.5f,
            StartColor = glow,
            EndColor = glow with { A = 0 },
        });
    }

    private static SceneObject BuildArc()
    {
        var arc = new SceneObject("arc") { Layer = (int)LAYER.SPRITE3D };
        arc.AddComponent(new LineRenderer(Tvk1LaserScript.MaxPoints, MatLaser));
        arc.AddComponent(Lamp(60));
        // The script receives both line materials; the line itself starts out with the arc's.
        arc.AddComponent(new Tvk1LaserScript { MatLaser = MatLaser, MatBeam = MatBeam });
        return arc;
    }

    private static SceneObject BuildRay()
    {
        var ray = new SceneObject("ray");
        // The lamp is a child and not a component of the ray, so it can be placed apart from it.
        // The result is dropped because the constructor has already tied it to its parent.
        With(new SceneObject("lamp", ray), Lamp(400));
        return With(ray, new Tvk1RaylightScript { mat = Rays });
    }

    private static SceneObject BuildMissile()
    {
        var missile = Assets.Model("Tvk1MissilePrefab").Instantiate();
        missile.SetLayerWithChildren((int)LAYER.HEROS_OFFENSIF);
        // Four units behind the missile in its own frame, so the trail follows from the tail
        // however the missile turns. Its layer is copied, so the line above has to come first.
        var tail = new SceneObject("trail", missile) { LocalPosition = new Vector3(0, 0, -4), Layer = missile.Layer };
        tail.AddComponent(new TrailRenderer(24, Jet)
        {
            StartWidth = 2.5f,
            EndWidth = 0.3f,
            StartColor = new Color(1, 0.75f, 0.35f, 0.9f),
            EndColor = new Color(0.6f, 0.1f, 0.05f, 0),
        });
        return With(missile, new Tvk1MissileScript());
    }

    /// <summary>Flakes all round a point ahead of the camera; they stay where they are in the world while it moves.</summary>
    private static SceneObject BuildSnow() =>
        With(new SceneObject("snow") { Layer = (int)LAYER.SPRITE3D }, new ParticleSystem(1400, new Material(Shader.Ribbon))
        {
            Rate = 400,
            Life = 3.5f,
            StartSize = 2.4f,
            EndSize = 2.4f,
            StartColor = Color.White,
            EndColor = Color.White,
            Velocity = new Vector3(0, -45, 0),
            Spread = 12,
            Box = new Vector3(260, 90, 320),
        });

    /// <summary>What a line looks like across its width: a bright core in a faint glow.</summary>
    /// <param name="core">How far the core reaches to each side, of the line's half width.</param>
    /// <param name="halo">Strength of the glow.</param>
    private static Texture LineOfLight(string name, float core, float halo)
    {
        const int size = 64;
        // A single column of 64 texels: the line looks the same along its length, and just its
        // width needs a picture.
        var rgba = new byte[size * 4];
        for (int i = 0; i < size; i++)
        {
            // Distance from the middle of the line, 0 there and 1 at the border, taken at texel
            // centres: the first row gives 0.984 and rows 31 and 32 both 0.016.
            float off = MathF.Abs((i + 0.5f) / size * 2 - 1);
            // Pulls the halo to nothing at the border, where its own curve would still leave a
            // trace and show the ribbon's edge.
            float edge = 1 - off * off;
            // The core falls to about 0.37 of its strength at the distance given by core, while
            // the halo spreads over the whole width. In the middle both add up to nearly 1 + halo.
            float light = MathF.Exp(-off * off / (core * core)) + halo * MathF.Exp(-off * off * 5) * edge;
            // White throughout, with the shape in the alpha alone, so the colour is left to the
            // material and the renderer.
            rgba.AsSpan(i * 4, 3).Fill(255);
            rgba[i * 4 + 3] = Color32.Round(light);
        }
        return new Texture(name, new TextureData(1, size, rgba));
    }

    /// <summary>Sunlight through leaves or waves, seen from the side: streaks that fade toward all edges.</summary>
    private static Texture ShaftOfLight()
    {
        const int width = 128;
        const int height = 32;
        var rgba = new byte[width * height * 4];
        for (int i = 0; i < width * height; i++)
        {
            float u = (i % width + 0.5f) / width;
            // Its top is often in the picture: light that ends in a line would look like a hanging sheet.
            float v = (i / width + 0.5f) / height;
            // Full over the middle half of the height and falling to the edges over the outer
            // quarters. The first row, with v at 0.016, gets 0.0625, which the smoothing in the
            // last step lowers to about 0.011.
            float fade = Math.Clamp(4 * MathF.Min(v, 1 - v), 0, 1);
            // Fades the two ends of u. Texel centres keep u strictly between 0 and 1, so the sine
            // stays positive and the fractional power is defined.
            float bulge = MathF.Pow(MathF.Sin(u * MathF.PI), 0.8f);
            // Two waves of unlike frequency make the streaks uneven; together they stay between
            // 0.53 and 1.03, so no streak goes fully dark.
            float streaks = 0.78f + 0.13f * MathF.Sin(u * 23 + 1) + 0.12f * MathF.Sin(u * 51 + 4);
            rgba.AsSpan(i * 4, 3).Fill(255);
            rgba[i * 4 + 3] = Color32.Round(bulge * streaks * fade * fade * (3 - 2 * fade));
        }
        return new Texture("shaft of light", new TextureData(width, height, rgba));
    }

    /// <summary>
    /// Makes a new light on each call, as every object needs its own component.
    /// </summary>
    private static Light Lamp(float range) => new() { Kind = LightKind.Point, Range = range };

    /// <summary>
    /// Hands back the object and not the component, so that a builder can be written as a single
    /// expression.
    /// </summary>
    private static SceneObject With(SceneObject made, Component component)
    {
        made.AddComponent(component);
        return made;
    }
}
