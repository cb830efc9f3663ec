using System.Numerics;
using Clipper2Lib;
using Tarvik.Content.Kit;
using Tarvik.Content.Pictures.Lettering;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;
using LetterForms = Tarvik.Content.Pictures.Lettering.Letters;

namespace Tarvik.Content.Models.Letters;

/// <summary>
/// The letters from which names are put together, as signs of light in steel frames: the game colours the light. They
/// stand on their base line, each on a piece of the wheel, and are read by someone who looks towards -z.
/// </summary>
internal static class LetterWheel
{
    /// <summary>Part of a letter that goes along when the letter is copied into a name.</summary>
    private const string Frame = "frame";

    private const float Height = 6.2f;
    private const float Widest = 4.7f;
    private const float Thickness = 1.3f;
    private const float Bevel = .12f;

    /// <summary>Steel left round the light.</summary>
    private const float Rim = .11f;

    /// <summary>The wheel's radius, and the way from one letter to the next.</summary>
    private const float Radius = 40;
    private const int Count = 39;

    /// <param name="Line">Light along the wheel's edges.</param>
    /// <param name="Accent">The marks below each letter.</param>
    public readonly record struct Finish(Paint Steel, Paint Back, Paint Wall, Paint Deck, Paint Accent, Paint Line);

    public static readonly Finish Navy = new(
        new(0xA9BACB, .78f, .55f),
        new(0x10161F, .5f, .4f),
        new(0x2A3442, .62f, .45f, 0, Surfaces.MetalPlate, 7),
        new(0x171D27, .72f, .5f, 0, Surfaces.MetalPlate, 5),
        new(0xE8582A, .5f, .1f),
        new(0x3FB8FF, .5f, 0, .3f));

    /// <summary>Lacquer, brass and jade.</summary>
    public static readonly Finish Lacquer = new(
        new(0xE0B45A, .74f, .6f),
        new(0x140F26, .5f, .4f),
        new(0x2E2470, .8f, .3f, 0, Surfaces.MetalPlate, 7),
        new(0x17123A, .8f, .35f, 0, Surfaces.MetalPlate, 5),
        new(0xF0B040, .6f, .5f),
        new(0x4CFFB0, .5f, 0, .3f));

    // White, for the game's colour multiplies it. The edges shine more than the face, which lets the light look thick.
    private static readonly Paint Light = new(0xFFFFFF, .8f, 0, .15f);
    private static readonly Paint LightEdge = new(0xFFFFFF, .6f, 0, .32f);

    private static readonly TypeStyle Style = new(.215f, Cut: .14f);

    private const string Characters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

    public static string[] Parts => [.. Characters.Select(c => $"Font{c}"), "SPC", "DEL", "END"];

    public static ModelData Build(Finish finish)
    {
        var nodes = new List<NodeData> { new("Font3D", -1, Vector3.Zero, Quaternion.Identity, Vector3.One) };
        var stand = Shaded(Stand(finish), 4);
        foreach (string name in Parts)
        {
            var light = new Solid();
            var frame = new Solid();
            foreach (var (outer, holes) in Outline(name)) Add(light, frame, finish, outer, holes);
            int letter = nodes.Count;
            nodes.Add(Node(name, 0, Shaded(light, 1)));
            nodes.Add(Node(Frame, letter, Shaded(frame, 1.5f)));
            nodes.Add(Node("stand", letter, stand));
        }
        return new ModelData([.. nodes], []);
    }

    private static NodeData Node(string name, int parent, MeshData mesh) =>
        new(name, parent, Vector3.Zero, Quaternion.Identity, Vector3.One, mesh);

    private static MeshData Shaded(Solid shape, float reach)
    {
        var mesh = Mesh.From(shape);
        Occlusion.Bake([mesh], reach, 24, .35f);
        return mesh.ToData();
    }

    private static IEnumerable<(Vector2[] Outer, Vector2[][] Holes)> Outline(string name) => name switch
    {
        "SPC" => [(Tray, [])],
        "DEL" => [(Arrow, [Cross()])],
        "END" => [(Tick, [])],
        _ => Letter(name[^1]),
    };

    private static IEnumerable<(Vector2[] Outer, Vector2[][] Holes)> Letter(char c)
    {
        var glyph = LetterForms.Outline(c, Style);
        // Wide letters are drawn narrower and thinner; only what is still missing is pressed together.
        float tooWide = (glyph.Right - glyph.Left) * Height / Widest;
        if (tooWide > 1)
            glyph = LetterForms.Outline(c, Style with { Width = 1 / tooWide, Weight = Style.Weight * MathF.Max(.6f, 1 / tooWide) });
        float middle = (glyph.Left + glyph.Right) / 2;
        float width = MathF.Min(Height, Widest / (glyph.Right - glyph.Left));
        Vector2 Place(Vector2 p) => new((p.X - middle) * width, p.Y * Height);
        return glyph.Shapes().Select(s => (Array.ConvertAll(s.Outer, Place), Array.ConvertAll(s.Holes, h => Array.ConvertAll(h, Place))));
    }

    /// <summary>The open box that stands for a blank.</summary>
    private static Vector2[] Tray => [new(-2.4f, 2.4f), new(-2.4f, 0), new(2.4f, 0), new(2.4f, 2.4f), new(1.3f, 2.4f), new(1.3f, 1.1f), new(-1.3f, 1.1f), new(-1.3f, 2.4f)];

    private static Vector2[] Arrow => [new(-2.45f, 3.1f), new(-.75f, .9f), new(2.45f, .9f), new(2.45f, 5.3f), new(-.75f, 5.3f)];

    private static Vector2[] Tick => [new(-2.45f, 2.6f), new(-.8f, .4f), new(2.45f, 5), new(1.45f, 5.9f), new(-.85f, 2.6f), new(-1.55f, 3.6f)];

    /// <summary>Cut out of the arrow.</summary>
    private static Vector2[] Cross()
    {
        const float arm = .36f, reach = 1.1f;
        var middle = new Vector2(.55f, 3.1f);
        var cross = new Vector2[12];
        for (int i = 0; i < 4; i++)
        {
            var along = new Vector2(MathF.Cos(MathF.PI * (.25f + i * .5f)), MathF.Sin(MathF.PI * (.25f + i * .5f)));
            var side = new Vector2(-along.Y, along.X);
            cross[i * 3] = middle + along * reach - side * arm;
            cross[i * 3 + 1] = middle + along * reach + side * arm;
            cross[i * 3 + 2] = middle + (along + side) * arm;
        }
        Array.Reverse(cross);
        return cross;
    }

    /// <summary>Outlines are drawn as they are read, so x is turned round.</summary>
    private static void Add(Solid light, Solid frame, Finish finish, Vector2[] outer, Vector2[][] holes)
    {
        frame.Add(Extrude(finish.Steel, Thickness, Bevel, outer, holes).Repaint(Vector3.UnitZ, finish.Back, .9f).RotY(180));
        foreach (var (within, gaps) in Shrunk(outer, holes))
            light.Add(Extrude(LightEdge, .7f, .1f, within, gaps).Repaint(-Vector3.UnitZ, Light, .9f).Move(0, 0, -Thickness / 2).RotY(180));
    }

    /// <summary>What is left of a shape within its rim.</summary>
    private static IEnumerable<(Vector2[] Outer, Vector2[][] Holes)> Shrunk(Vector2[] outer, Vector2[][] holes)
    {
        static Vector2[] Loop(PathD path) => [.. path.Select(p => new Vector2((float)p.x, (float)p.y))];
        var loops = new PathsD(((Vector2[][])[outer, .. holes]).Select(loop => new PathD(loop.Select(p => new PointD(p.X, p.Y)))));
        var shrunk = Clipper.InflatePaths(loops, -(Rim + Bevel), JoinType.Miter, EndType.Polygon, 4, 5);
        foreach (var path in shrunk.Where(Clipper.IsPositive))
        {
            var gaps = shrunk.Where(
                hole => !Clipper.IsPositive(hole) && Clipper.PointInPolygon(hole[0], path) != PointInPolygonResult.IsOutside);
            yield return (Loop(path), [.. gaps.Select(Loop)]);
        }
    }

    /// <summary>A letter's share of the wheel: a deck to stand on, and the drum's wall below it.</summary>
    private static Solid Stand(Finish finish)
    {
        float half = Radius * MathF.Tan(MathF.PI / Count);
        // The wall stands out a little, and with it the way round gets longer.
        float At(float z) => half * (Radius + z) / Radius - .03f;
        Vector3[] Level(float y, float inner, float outer) =>
            [new(-At(inner), y, inner), new(At(inner), y, inner), new(At(outer), y, outer), new(-At(outer), y, outer)];
        var (_, _, wall, deck, accent, line) = finish;
        var stand = Loft(wall, Level(-9.5f, -1.5f, -.4f), Level(-8.6f, -1.5f, .6f), Level(-3.2f, -1.5f, 1.1f), Level(-2.6f, -1.5f, 1.9f), Level(-.5f, -1.5f, 1.9f), Level(-.15f, -1.5f, 1.5f));
        stand.Repaint(Vector3.UnitY, deck, .9f);
        stand.Plate(Vector3.UnitZ, .35f, -.2f, deck);
        stand.Add(Box(line, .03f, 0, -.12f, 1.2f, half * 2, .1f, .16f));
        stand.Add(Box(line.Dim(.7f), .03f, 0, -2.9f, 1.55f, half * 2, .12f, .2f));
        stand.Add(Box(accent, .08f, 0, -1.5f, 1.85f, 1.5f, .5f, .3f));
        return stand;
    }
}
