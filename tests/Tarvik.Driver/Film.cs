using System.Globalization;
using System.Numerics;
using Tarvik.Content.Game2.Screens;
using Tarvik.Engine;
using Tokens = System.Collections.Generic.Queue<string>;

namespace Tarvik.Driver;

/// <summary>
/// The command "film": clean pictures from game two's levels, with figures and a camera that the director places. A list says
/// what to shoot, line by line; places are given from the path, to its right, up and ahead.
/// <code>
/// film NAME LEVEL PERCENT [WxH]        starts a picture at that place of the level's path
/// eye X Y Z  at X Y Z  lens DEGREES    the camera
/// put MODEL X Y Z [turn=X,Y,Z] [size=N] [sun=N] [clip=NAME] [time=SECONDS] [jets=off|wings] [gear=N]
/// stand MODEL X Y Z ...                the same, Y above the ground
/// hang MODEL X Y DISTANCE ...          the same, but where the picture shows it, in hundredths from its upper left
/// join MODEL X Y Z ...                 the same, but seen from the figure before it
/// lamp X Y Z R G B RANGE               seen from the figure before it
/// look PROPERTY=VALUE ...              of RenderSettings.Look
/// fog START END [R G B]
/// hide NAME ...                        things of the level whose name starts like that
/// </code>
/// </summary>
internal static class Film
{
    /// <summary>Steps in which the level builds itself, then in which ground and sky come to the camera.</summary>
    private const int Building = 40, Settling = 150;

    private const float Sight = 9000;

    private static readonly MaterialSet Armour = new MaterialSet("Hero", Shader.LitedDiffuseSpecular).With("Jet", "Engine", Shader.Glow);

    /// <summary>The figure placed last.</summary>
    private static SceneObject? last;

    /// <param name="args">The list, the folder for the pictures, and the names of those that are wanted.</param>
    public static int Start(string[] args)
    {
        var lines = File.ReadLines(args[0]).Select(line => line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Where(words => words.Length > 0).ToList();
        for (int i = 0; i < lines.Count; i++)
        {
            if (lines[i][0] != "film" || args.Length > 2 && !args[2..].Contains(lines[i][1])) continue;
            int end = lines.FindIndex(i + 1, line => line[0] == "film");
            Shoot(lines[i], lines[(i + 1)..(end < 0 ? lines.Count : end)], args[1]);
        }
        return 0;
    }

    private static void Shoot(string[] title, List<string[]> scene, string folder)
    {
        Templates.Register("OverlookedWorkshop", () => new Model("OverlookedWorkshop", OverlookedWorkshop.Model()).Instantiate());
        var stage = new Stage(Options.Read([Tarvik2Scene.Name, "--level", title[2]]));
        for (int i = 0; i < Building || GameController.pathManager == null || GameController.TheHeroScript == null; i++) stage.Step();
        var path = new MovementPathData();
        GameController.pathManager.CalculatePathPlaneAtPathPercentage(ref path, Number(title[3]) / 100, 0);
        var place = Matrix4x4.CreateFromQuaternion(Level(path.pathPlane.localToWorldRotation))
            * Matrix4x4.CreateTranslation(path.pathPlane.planeCenter);

        var camera = GameController.TheCamera.GetComponent<Camera>()!;
        GameController.TheCameraScript.Enabled = false;
        WakeAround(place.Translation);
        for (int i = 0; i < Settling; i++)
        {
            Aim(scene, camera, place);
            stage.Step();
        }
        Aim(scene, camera, place);
        foreach (var other in Graphics.Cameras.ToArray())
        {
            if (other != camera && other.Object.Name == SceneCameras.Flat) other.Enabled = false;
        }
        foreach (var mesh in Graphics.Renderers.ToArray())
        {
            if (mesh.Object.Layer is GameController.LAYER.HEROS or GameController.LAYER.ENEMY or GameController.LAYER.ENEMY_GROUND or GameController.LAYER.HEROS_OFFENSIF or GameController.LAYER.ENEMY_OFFENSIF) mesh.Enabled = false;
        }
        foreach (string[] line in scene) Dress(new Tokens(line), place);
        int[] sides = title.Length > 4 ? [.. title[4].Split('x').Select(int.Parse)] : [1280, 800];
        string file = Path.Combine(folder, title[1] + ".png");
        PictureMaker.Save(PictureMaker.Capture(sides[0], sides[1]), file);
        float? ground = GameController.TheTerrainScript?.GetBaseY(place.Translation) - place.Translation.Y;
        Console.WriteLine($"{file}: the ground lies at {ground:F0}; {RenderStats.Summary}");
        World.Clear(survivorsToo: true);
    }

    /// <summary>Levels wake their things as the robot comes near, and show each only from so far; a picture wants all of them.</summary>
    private static void WakeAround(Vector3 place)
    {
        if (GameController.J_Level < 10) return;
        int[] places = GameController.StaticAndDynamicReferenceIndex!;
        for (int i = 0; i < places.Length; i++)
        {
            if (places[i] < 0 || GameController.DynamicObject[places[i]] is not { } thing
                || Vector3.Distance(thing.Position, place) > Sight)
            {
                continue;
            }
            thing.SetActiveWithChildren(true);
            thing.GetComponent<LevelActor>()?.Init(
                i, GameController.DebrisGeneratorIndex![GameController.CurrentStaticAndDynamic![i].itemId]);
            if (thing.GetComponent<TagLevelOBJscript>() is { } tag) tag.DistanceClipping = Sight;
        }
    }

    /// <summary>Paths climb and bank; a picture's horizon doesn't.</summary>
    private static Quaternion Level(Quaternion way)
    {
        var ahead = Vector3.Transform(Vector3.UnitZ, way);
        return Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(ahead.X, ahead.Z));
    }

    private static void Aim(List<string[]> scene, Camera camera, Matrix4x4 place)
    {
        var words = new Tokens(scene.First(line => line[0] == "eye"));
        words.Dequeue();
        var eye = Vector3.Transform(Three(words), place);
        words.Dequeue();
        var target = Vector3.Transform(Three(words), place);
        words.Dequeue();
        camera.FieldOfView = Number(words.Dequeue());
        camera.Object.SetPose(eye, Maths.LookRotation(target - eye, Vector3.UnitY));
        GameController.TheCameraPostEffect.SetPose(camera.Object.Position, camera.Object.Rotation);
        if (GameController.SkySphere is { } sky) sky.Position = GameController.J_Level < 10 ? eye : eye with { Y = -600 };
    }

    private static void Dress(Tokens words, Matrix4x4 place)
    {
        switch (words.Dequeue())
        {
            case "put":
                Put(words, at => Vector3.Transform(at, place), place);
                break;
            case "stand":
                Put(words, at => OnGround(Vector3.Transform(at with { Y = 0 }, place), at.Y), place);
                break;
            case "join":
                var before = last!;
                Put(words, before.TransformPoint, place);
                last = before;
                break;
            case "hang":
                Put(
                    words,
                    at => GameController.TheCamera.GetComponent<Camera>()!.ViewportToWorld(new Vector3(at.X / 100, 1 - at.Y / 100, at.Z)),
                    place);
                break;
            case "lamp":
                var at = last!.TransformPoint(Three(words));
                var color = Three(words);
                new SceneObject("lamp") { LocalPosition = at }.AddComponent(
                    new Light { Kind = LightKind.Point, Color = new Color(color.X, color.Y, color.Z), Range = Number(words.Dequeue()) });
                break;
            case "look":
                var look = RenderSettings.Look with { };
                foreach (string[] pair in words.Select(word => word.Split('=')))
                {
                    var property = typeof(Look).GetProperty(pair[0]) ?? throw new ArgumentException($"A look has no {pair[0]}.");
                    property.SetValue(
                        look,
                        property.PropertyType == typeof(Vector3) ? Three(new Tokens(pair[1].Split(',')))
                        : property.PropertyType == typeof(bool) ? bool.Parse(pair[1])
                        : Number(pair[1]));
                }
                RenderSettings.Look = look;
                break;
            case "fog":
                (RenderSettings.FogStart, RenderSettings.FogEnd) = (Number(words.Dequeue()), Number(words.Dequeue()));
                if (words.Count == 0) break;
                var haze = Three(words);
                RenderSettings.FogColor = new Color(haze.X, haze.Y, haze.Z);
                break;
            case "hide":
                foreach (var thing in Graphics.Renderers.ToArray())
                {
                    if (words.Any(name => thing.Object.Root.Name.StartsWith(name, StringComparison.Ordinal))) thing.Enabled = false;
                }
                break;
        }
    }

    /// <param name="but">What goes on burning.</param>
    private static void Quench(SceneObject part, string? but)
    {
        if (part.Name.Contains("Jet", StringComparison.Ordinal) && (but == null || !part.Name.Contains(but, StringComparison.Ordinal)))
            part.SetActive(false);
        foreach (var child in part.Children) Quench(child, but);
    }

    private static Vector3 OnGround(Vector3 place, float above) =>
        place with { Y = GameController.TheTerrainScript!.GetBaseY(place) + above };

    private static void Put(Tokens words, Func<Vector3, Vector3> find, Matrix4x4 place)
    {
        string name = words.Dequeue();
        var at = Three(words);
        bool isHero = name.StartsWith("Robot", StringComparison.Ordinal) || name == "DancingRobotPrefab";
        var figure = isHero
            ? Armour.PutOn(Assets.Model(name).Instantiate())
            : Templates.Instantiate(name) ?? throw new ArgumentException($"Nobody knows {name}.");
        figure.SetActiveWithChildren(true);
        var turn = Vector3.Zero;
        float? sun = null;
        string? clip = null;
        float time = 0;
        foreach (string[] pair in words.Select(word => word.Split('=')))
        {
            switch (pair[0])
            {
                case "turn": turn = Three(new Tokens(pair[1].Split(','))); break;
                case "size": figure.LocalScale = new Vector3(Number(pair[1])); break;
                case "sun": sun = Number(pair[1]); break;
                case "clip": clip = pair[1].Replace('_', ' '); break;
                case "time": time = Number(pair[1]); break;
                case "jets": Quench(figure, pair[1] == "wings" ? "JetWing" : null); break;
                case "gear":
                    Armour.PutOn(Assets.Model($"Chest{pair[1]}Prefab").Instantiate(figure.Find("Chest")));
                    Armour.PutOn(Assets.Model($"Rifle{pair[1]}Prefab").Instantiate(figure.Find("Rifle")));
                    break;
                default: throw new ArgumentException($"Nothing can be done with {pair[0]}.");
            }
        }
        figure.SetPose(find(at), Quaternion.CreateFromRotationMatrix(place) * Maths.Euler(turn));
        last = figure;
        if (clip != null && figure.GetComponentInChildren<ClipPlayer>() is { } player)
        {
            if (player[clip] is not { } state)
                throw new ArgumentException($"{name} has these clips: {string.Join(", ", player.States.Select(s => s.Name))}");
            player.Play(clip);
            state.Time = time;
            player.Sample();
        }
        var skin = new List<MeshRenderer>();
        figure.GetComponentsInChildren(skin);
        foreach (var mesh in skin)
        {
            // Some wait to be seen before they show themselves.
            mesh.Enabled = true;
            mesh.SunFactor = sun ?? mesh.SunFactor;
        }
        // Lamps are made for figures of the usual size.
        var lamps = new List<Light>();
        figure.GetComponentsInChildren(lamps);
        foreach (var lamp in lamps) lamp.Range *= figure.LocalScale.X;
    }

    private static Vector3 Three(Tokens words) => new(Number(words.Dequeue()), Number(words.Dequeue()), Number(words.Dequeue()));

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
