using System.Numerics;
using SkiaSharp;
using Tarvik.Content.Game2.Desert;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Pictures.Pages;

/// <summary>A figure in a scene.</summary>
/// <param name="At">From the scene's middle: right, up, along the course.</param>
/// <param name="Turn">Pitch, yaw and roll in degrees; a figure looks along the course by itself.</param>
internal readonly record struct Actor(string Model, Vector3 At = default, Vector3 Turn = default, float Scale = 1, Pose? Pose = null);

/// <summary>A picture taken in one of game one's levels.</summary>
/// <param name="Level">From 0.</param>
/// <param name="Along">Where on the course, from 0 to 1.</param>
/// <param name="Cast">The camera frames them all.</param>
internal sealed record Scene(int Level, float Along, params Actor[] Cast)
{
    /// <summary>The side that the figures are seen from: 0 sees those that look along the course from the front, 180 from behind.</summary>
    public float From { get; init; } = 150;

    /// <summary>Degrees above the horizon.</summary>
    public float Height { get; init; } = 6;

    /// <summary>Room around the figures; 1 leaves none.</summary>
    public float Margin { get; init; } = 1.5f;

    public float Lens { get; init; } = 48;

    /// <summary>Moves the figures within the picture, in parts of its size: right, up.</summary>
    public Vector2 Shift { get; init; }

    /// <summary>Above the line that robots fly along.</summary>
    public float Lift { get; init; }

    public float Roll { get; init; }

    /// <summary>Without one the place's own holds.</summary>
    public Look? Look { get; init; }

    public Vector2? Fog { get; init; }

    public float Reach { get; init; } = 1100;
}

/// <summary>Takes pictures in the places of the games, with their figures in them.</summary>
internal static class Film
{
    /// <summary>The rooms by level.</summary>
    public static readonly string[] Rooms = ["course1bprefab", "course2bprefab", "course3prefab", "course4bprefab", "course5prefab", "course6prefab"];

    /// <summary>No lamp shines in pictures: the light of the sanctuary's fires comes from everywhere.</summary>
    private static readonly Look FireLit = SanctuaryLook.Night with
    {
        AmbientDown = new(.52f, .15f, .04f),
        Rim = new(1.0f, .38f, .12f),
        Horizon = new(.30f, .16f, .09f),
        Middle = new(.10f, .07f, .08f),
        Glow = new(.5f, .26f, .10f),
    };

    /// <summary>The mood of each level, and how far one sees there.</summary>
    private static readonly (Look Look, Vector2 Fog)[] Places =
    [
        (CityLook.Dusk, new(120, 1150)),
        (ForestLook.Morning, new(80, 1150)),
        (FireLit, new(150, 1500)),
        (CanyonLook.Evening, new(110, 1900)),
        (SeaLook.Noon, new(20, 700)),
        (FortressLook.Night, new(120, 1150)),
    ];

    /// <summary>The castle at the end of the frost canyon, with sand in the place of snow.</summary>
    public static readonly Scene SandCastle = new(3, 0.95f)
    {
        Lens = 48,
        Lift = 136,
        Look = DesertLook.Day with { Sun = new(.55f, .62f, -.50f), AmbientUp = new(.30f, .28f, .30f), AmbientDown = new(.34f, .22f, .13f) },
        Fog = new(180, 1700),
    };

    /// <summary>The fortress where the lava shines on everything.</summary>
    public static readonly Look RedHot = FortressLook.Night with
    {
        AmbientUp = new(.11f, .12f, .21f),
        AmbientDown = new(.52f, .15f, .04f),
        Rim = new(1.0f, .38f, .12f),
        Horizon = new(.42f, .125f, .055f),
        Middle = new(.105f, .052f, .075f),
        Glow = new(1.1f, .38f, .08f),
        Ground = new(.28f, .07f, .02f),
    };

    /// <summary>The last hall.</summary>
    public static readonly Scene LavaField = new(5, 0.92f) { Lens = 56, Lift = 10, Look = RedHot, Fog = new(150, 1500) };

    public static readonly Scene Fortress = new(5, 0.05f) { Lens = 56, Lift = 30 };

    /// <summary>A painter of the scene within a frame.</summary>
    public static Action<Board, Shape> View(Scene scene) => (board, frame) =>
    {
        using var picture = Shoot(scene, (int)(board.Width * board.Fine), (int)(board.Height * board.Fine));
        using var window = frame.ToPath();
        board.Canvas.Save();
        board.Canvas.ClipPath(window, antialias: true);
        Portraits.Place(board, picture, 0, 0, board.Width, board.Height, 0);
        board.Canvas.Restore();
    };

    public static SKBitmap Shoot(Scene scene, int width, int height)
    {
        var course = CourseModule.All[scene.Level];
        var middle = course.CenterAt(course.Length * scene.Along) + new Vector3(0, scene.Lift, 0);
        var figures = new List<StudioFigure>();
        foreach (var actor in scene.Cast)
        {
            var turn = actor.Turn * (MathF.PI / 180);
            var place = Matrix4x4.CreateScale(actor.Scale) * Matrix4x4.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z)
                * Matrix4x4.CreateTranslation(middle + actor.At);
            figures.Add(new StudioFigure(ModelShelf.Find(actor.Model), place, actor.Pose) { Key = 1.5f });
        }
        var camera = figures.Count > 0
            ? StudioCamera.Around(figures, scene.From, scene.Height, width / (float)height, scene.Lens, scene.Margin)
            : new StudioCamera(middle, middle + new Vector3(0, 0, 100), scene.Lens);
        camera = Shifted(camera, scene.Shift, width / (float)height) with { Roll = scene.Roll, Fog = scene.Fog ?? Places[scene.Level].Fog };
        figures.Add(Room(scene.Level, camera, scene.Reach));
        var texture = Studio.Render(figures, camera, scene.Look ?? Places[scene.Level].Look, width, height, 2);
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        texture.Rgba.CopyTo(picture.GetPixelSpan());
        return picture;
    }

    /// <summary>The hangar of the introduction, with the giant in its middle.</summary>
    public const string Hangar = "introprefab";

    /// <param name="eye">Seen from the hall's middle, 30 above the robots' flight.</param>
    public static SKBitmap ShootHangar(Vector3 eye, Vector3 target, float lens, int width, int height)
    {
        var look = CityLook.Dusk with
        {
            Sun = Vector3.Normalize(eye with { Y = 260 }),
            SunColor = new(.95f, .9f, .95f),
            AmbientUp = new(.16f, .22f, .36f),
            AmbientDown = new(.10f, .10f, .16f),
            Exposure = 1.15f,
        };
        var texture = Studio.Render(
            [new StudioFigure(ModelShelf.Find(Hangar))], new StudioCamera(eye, target, lens) { Fog = new(300, 1500) }, look, width, height,
            2);
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        texture.Rgba.CopyTo(picture.GetPixelSpan());
        return picture;
    }

    /// <summary>Moves the camera, so that what it looks at stands aside in the picture.</summary>
    private static StudioCamera Shifted(StudioCamera camera, Vector2 shift, float aspect)
    {
        var way = camera.Target - camera.Eye;
        float high = 2 * way.Length() * MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way));
        var off = right * (-shift.X * high * aspect) + new Vector3(0, -shift.Y * high, 0);
        return camera with { Eye = camera.Eye + off, Target = camera.Target + off };
    }

    /// <summary>The part of a level's room that a camera can see.</summary>
    private static StudioFigure Room(int level, StudioCamera camera, float reach)
    {
        var model = ModelShelf.Find(Rooms[level]);
        var places = new StudioFigure(model).Places();
        var ahead = Vector3.Normalize(camera.Target - camera.Eye);
        var nodes = (NodeData[])model.Nodes.Clone();
        for (int i = 0; i < nodes.Length; i++)
        {
            if (nodes[i].Mesh is not { } mesh) continue;
            var (low, high) = BoundsOf(mesh, places[i]);
            float size = Vector3.Distance(low, high) / 2;
            var off = (low + high) / 2 - camera.Eye;
            float far = off.Length() - size;
            bool isSeen = Vector3.Dot(off, ahead) > -size - 60 && far < reach && (nodes[i].Reach <= 0 || far < nodes[i].Reach);
            if (!isSeen) nodes[i] = nodes[i] with { Mesh = null };
        }
        return new StudioFigure(model with { Nodes = nodes });
    }

    private static (Vector3 Low, Vector3 High) BoundsOf(MeshData mesh, Matrix4x4 place)
    {
        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        // Every few corners are enough to place it.
        int step = Math.Max(1, mesh.Vertices.Length / 200);
        for (int i = 0; i < mesh.Vertices.Length; i += step)
        {
            var at = Vector3.Transform(mesh.Vertices[i].Position, place);
            low = Vector3.Min(low, at);
            high = Vector3.Max(high, at);
        }
        return (low, high);
    }
}
