using System.Numerics;
using SkiaSharp;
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

    public StudioLight? Light { get; init; }

    public float Reach { get; init; } = 1100;
}

/// <summary>Takes pictures in the places of the games, with their figures in them.</summary>
internal static class Film
{
    /// <summary>The rooms by level.</summary>
    public static readonly string[] Rooms = ["course1bprefab", "course2bprefab", "course3prefab", "course4bprefab", "course5prefab", "course6prefab"];

    /// <summary>The mood of each level.</summary>
    private static readonly StudioLight[] Lights =
    [
        StudioLight.City,
        StudioLight.Forest,
        StudioLight.Lava with { Horizon = new(.30f, .16f, .09f), Middle = new(.10f, .07f, .08f), Glow = new(.5f, .26f, .10f), Zenith = new(.03f, .03f, .05f) },
        StudioLight.Snow,
        StudioLight.Sea,
        StudioLight.City with { Horizon = new(.16f, .08f, .22f), Middle = new(.05f, .04f, .14f), Zenith = new(.01f, .01f, .05f), Glow = new(.5f, .16f, .5f), SunColor = new(1.1f, 1.0f, 1.5f) },
    ];

    /// <summary>The castle at the end of the frost canyon, with sand in the place of snow.</summary>
    public static readonly Scene SandCastle = new(3, 0.95f)
    {
        Lens = 48,
        Lift = 136,
        Light = StudioLight.Desert with { AmbientAbove = new(.30f, .28f, .30f), CoverFrom = .6f },
    };

    /// <summary>The last hall, red hot.</summary>
    public static readonly Scene LavaField = new(5, 0.92f) { Lens = 56, Lift = 10, Light = StudioLight.Lava };

    public static readonly Scene Fortress = new(5, 0.05f) { Lens = 56, Lift = 30 };

    public static StudioLight LightOf(int level) => Lights[level];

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
            if (ModelShelf.Find(actor.Model) is not { } model) continue;
            var turn = actor.Turn * (MathF.PI / 180);
            var place = Matrix4x4.CreateScale(actor.Scale) * Matrix4x4.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z) * Matrix4x4.CreateTranslation(middle + actor.At);
            figures.Add(new StudioFigure(model, place, actor.Pose) { Key = 1.5f });
        }
        var camera = figures.Count > 0
            ? StudioCamera.Around(figures, scene.From, scene.Height, width / (float)height, scene.Lens, scene.Margin)
            : new StudioCamera(middle, middle + new Vector3(0, 0, 100), scene.Lens);
        camera = Shifted(camera, scene.Shift, width / (float)height) with { Roll = scene.Roll };
        if (Room(scene.Level, camera, scene.Reach) is { } room) figures.Add(room);
        var texture = Studio.Render(figures, camera, scene.Light ?? Lights[scene.Level], width, height, 2);
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        texture.Rgba.CopyTo(picture.GetPixelSpan());
        return picture;
    }

    /// <summary>The hangar of the introduction, with the giant in its middle.</summary>
    public const string Hangar = "introprefab";

    /// <param name="eye">Seen from the hall's middle, 30 above the robots' flight.</param>
    public static SKBitmap ShootHangar(Vector3 eye, Vector3 target, float lens, int width, int height)
    {
        var figures = ModelShelf.Find(Hangar) is { } hall ? new[] { new StudioFigure(hall) } : [];
        var light = StudioLight.City with
        {
            Sun = Vector3.Normalize(eye with { Y = 260 }),
            SunColor = new(.95f, .9f, .95f),
            AmbientAbove = new(.16f, .22f, .36f),
            AmbientBelow = new(.10f, .10f, .16f),
            Fog = new(300, 1500),
            Exposure = 1.15f,
        };
        var texture = Studio.Render(figures, new StudioCamera(eye, target, lens), light, width, height, 2);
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
    private static StudioFigure? Room(int level, StudioCamera camera, float reach)
    {
        if (ModelShelf.Find(Rooms[level]) is not { } model) return null;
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
