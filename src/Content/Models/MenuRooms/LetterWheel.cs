using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Content.Pictures.Lettering;
using Tarvik.Engine;

namespace Tarvik.Content.Models.MenuRooms;

/// <summary>
/// The letters from which names are put together, as solid bodies. They are white, for the game colours them, stand on
/// their base line and are read by someone who looks towards -z.
/// </summary>
internal static class LetterWheel
{
    private const float Height = 6.4f;
    private const float Widest = 4.9f;
    private const float Thickness = 1.5f;
    private const float Bevel = .17f;

    private static readonly Paint White = new(0xF4F6FA, .72f, .1f);

    private static readonly TypeStyle Style = new(.185f, Cut: .14f);

    private const string Characters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

    public static string[] Parts => [.. Characters.Select(c => $"Font{c}"), "SPC", "DEL", "END"];

    public static ModelData Build()
    {
        var nodes = new List<NodeData> { new("Font3D", -1, Vector3.Zero, Quaternion.Identity, Vector3.One) };
        void Add(string name, Solid shape)
        {
            var mesh = Mesh.From(shape);
            Occlusion.Bake([mesh], 2, 24, .35f);
            nodes.Add(new NodeData(name, 0, Vector3.Zero, Quaternion.Identity, Vector3.One, mesh.ToData()));
        }
        foreach (char c in Characters) Add($"Font{c}", Letter(c));
        Add("SPC", Tray());
        Add("DEL", Eraser());
        Add("END", Tick());
        return new ModelData([.. nodes], []);
    }

    private static Solid Letter(char c)
    {
        var glyph = Letters.Outline(c, Style);
        float middle = (glyph.Left + glyph.Right) / 2;
        float width = MathF.Min(Height, Widest / (glyph.Right - glyph.Left));
        var letter = new Solid();
        foreach (var (outer, holes) in glyph.Shapes())
            letter.Add(Body(Array.ConvertAll(outer, Place), Array.ConvertAll(holes, h => Array.ConvertAll(h, Place))));
        return letter;

        Vector2 Place(Vector2 p) => new((p.X - middle) * width, p.Y * Height);
    }

    /// <summary>The open box that stands for a blank.</summary>
    private static Solid Tray() => Body([new(-2.4f, 2.2f), new(-2.4f, 0), new(2.4f, 0), new(2.4f, 2.2f), new(1.4f, 2.2f), new(1.4f, 1), new(-1.4f, 1), new(-1.4f, 2.2f)], []);

    /// <summary>An arrow to the left with a cross in it.</summary>
    private static Solid Eraser()
    {
        const float arm = .42f, reach = 1.15f;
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
        return Body([new(-2.45f, 3.1f), new(-.75f, .9f), new(2.45f, .9f), new(2.45f, 5.3f), new(-.75f, 5.3f)], [cross]);
    }

    private static Solid Tick() => Body([new(-2.45f, 2.6f), new(-.75f, .5f), new(2.45f, 5), new(1.5f, 5.8f), new(-.8f, 2.5f), new(-1.6f, 3.5f)], []);

    /// <summary>Drawn as it is read, so x is turned round.</summary>
    private static Solid Body(Vector2[] outer, Vector2[][] holes) => Solid.Extrude(White, Thickness, Bevel, outer, holes).RotY(180);
}
