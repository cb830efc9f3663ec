/*
 * Draws catalog content into PNG files on request from the command line. TryRun picks the command,
 * Make builds the named item from the catalog, View renders a figure from one side, OnBackdrop
 * lays the views out in a grid and Save writes the file. Moments and Contact sit between these
 * steps and decide which poses or models fill the grid. Names that are not in the catalog end in a
 * ContentException.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>
/// Tools to look at content while it is made:
/// <code>
/// sheet MODEL OUT.png                    a model from eight sides
/// sheet MODEL OUT.png --clip NAME        eight moments of a motion
/// sheet MODEL OUT.png --keys STRIP,FROM,TO  the same for a range of a strip of keys
/// sheet MODEL OUT.png --view TURN,HEIGHT one large view, in degrees: 0,0 is the front, 180,20 from behind and above;
///                                        with a motion, the side from which it is seen
/// sheet MODEL OUT.png --size 500         pixels of a view
/// sheet Tvk1*,boss1prefab OUT.png        several models beside each other, each in one view; --view and --size count here too
/// picture TEXTURE OUT.png                a texture as it is
/// surfaces OUT.png                       a block of every surface layer, with its number
/// </code>
/// </summary>
public static class ModelSheet
{
    /// <summary>
    /// Eight entries fill two rows of four on the sheet.
    /// </summary>
    private static readonly (float Turn, float Height)[] Sides = [(0, 6), (-40, 10), (90, 4), (150, 12), (180, 6), (180, 35), (215, -25), (20, 85)];

    private static readonly Vector3 Backdrop = Paint.Hex(0x3A3E4A);

    /// <summary>Runs one of the commands; any other first word is not for this tool.</summary>
    public static bool TryRun(string[] args)
    {
        // The patterns also check the number of words: picture takes exactly two after it,
        // surfaces one, and sheet two or more. With another number the result is false, as for an
        // unknown command.
        if (args is ["picture", var texture, var file])
        {
            Save((TextureData)Make(ContentKind.Texture, texture), file);
            return true;
        }
        if (args is ["surfaces", var board])
        {
            Save(OnBackdrop([SurfaceBoard()], 1), board);
            return true;
        }
        if (args is not ["sheet", var model, var output, ..]) return false;
        // Gives the word after the option, or null if the option is missing or stands last, so
        // that the defaults apply.
        string? Option(string name) => Array.IndexOf(args, name) is > 0 and var i && i + 1 < args.Length ? args[i + 1] : null;
        // Both numbers are needed, since side[0] and side[1] are read later. Null means that no
        // view was asked for, and each kind of sheet then has its own default.
        var side = Option("--view") is { } view
            ? Array.ConvertAll(view.Split(','), a => float.Parse(a, CultureInfo.InvariantCulture))
            : null;
        // A comma or star leads to the contact sheet, which returns before motions are looked at,
        // so --clip and --keys have no effect there.
        if (model.AsSpan().ContainsAny(',', '*'))
        {
            Save(Contact(model.Split(','), side ?? [-35, 14], int.Parse(Option("--size") ?? "300", CultureInfo.InvariantCulture)), output);
            return true;
        }
        var clock = System.Diagnostics.Stopwatch.StartNew();
        var data = (ModelData)Make(ContentKind.Model, model);
        Console.WriteLine($"made in {clock.Elapsed.TotalSeconds:F1} s");
        Describe(data);
        int size = int.Parse(Option("--size") ?? "400", CultureInfo.InvariantCulture);
        // Needs exactly three parts; otherwise the next branches decide. If both are given, --keys
        // goes before --clip.
        if (Option("--keys")?.Split(',') is [var strip, var from, var to])
        {
            var keys = (byte[])Make(ContentKind.Bytes, strip);
            float first = float.Parse(from, CultureInfo.InvariantCulture), last = float.Parse(to, CultureInfo.InvariantCulture);
            Save(Moments(data, size, side, share =>
            {
                // A new figure for each moment keeps rotations of the previous one from staying on
                // parts that this moment does not turn. With keys 10 to 24, the share 3/7 reads
                // key 16.
                var figure = new StudioFigure(data);
                foreach (var (part, rotation) in KeyStrip.Read(keys, float.Lerp(first, last, share))) figure.Turned(part, rotation);
                return figure;
            }), output);
        }
        else if (Option("--clip") is { } name)
        {
            // The name must match exactly, including case, unlike the names of models.
            var clip = Array.Find(data.Clips, c => c.Name == name) ?? throw new ContentException($"The model has no clip \"{name}\".");
            Save(Moments(data, size, side, share => new StudioFigure(data).At(name, clip.Length * share)), output);
        }
        else if (side != null)
        {
            // A single view gets twice the size, 800 pixels by default, both wide and high.
            Save(OnBackdrop([View(new StudioFigure(data), side[0], side[1], size * 2, null)], 1), output);
        }
        else
        {
            Save(OnBackdrop([.. Sides.Select(s => View(new StudioFigure(data), s.Turn, s.Height, size, null))], 4), output);
        }
        // The clock still runs from before the model was made, so this time includes the making.
        Console.WriteLine($"drawn after {clock.Elapsed.TotalSeconds:F1} s");
        return true;
    }

    /// <summary>Eight moments of a motion, all seen from one place, or the motion would not show.</summary>
    private static TextureData Moments(ModelData model, int size, float[]? side, Func<float, StudioFigure> pose)
    {
        side ??= [150, 15];
        var views = new TextureData[8];
        // Dividing by 7 makes the shares run from 0 to 1 with both ends included; a clip of 1.4 s
        // is shown every .2 s. The camera is set by an unposed figure, so all eight views share
        // one frame and movement shows as movement.
        for (int i = 0; i < views.Length; i++) views[i] = View(pose(i / 7f), side[0], side[1], size, new StudioFigure(model));
        return OnBackdrop(views, 4);
    }

    /// <summary>All models whose names fit one of the patterns, where a star at the end stands for anything.</summary>
    private static TextureData Contact(string[] patterns, float[] side, int size)
    {
        // Only a star at the end is special, and a lone star fits every model because its prefix
        // is empty. A star elsewhere is compared as a plain character.
        bool Fits(string name) =>
            patterns.Any(
                p => p.EndsWith('*')
                ? name.StartsWith(p[..^1], StringComparison.OrdinalIgnoreCase)
                : name.Equals(p, StringComparison.OrdinalIgnoreCase));
        // The order is that of the catalog, not of the patterns, and an item that fits several
        // patterns is taken once.
        string[] names = [.. ContentCatalog.Everything().Items.Where(i => i.Kind == ContentKind.Model && Fits(i.Name)).Select(i => i.Name)];
        if (names.Length == 0) throw new ContentException($"There is no model like {string.Join(", ", patterns)}.");
        Console.WriteLine(string.Join(", ", names));
        // Makes the sheet wider than high: 5 models give the root of 8, rounded up to 3 across,
        // and one blank view fills the second row. For a single model the formula gives 2, which
        // the clamp brings back to 1.
        int across = Math.Clamp((int)MathF.Ceiling(MathF.Sqrt(names.Length * 1.6f)), 1, Math.Max(1, names.Length));
        var views = new List<TextureData>();
        foreach (string name in names)
            views.Add(View(new StudioFigure((ModelData)Make(ContentKind.Model, name)), side[0], side[1], size, null));
        while (views.Count % across != 0) views.Add(new TextureData(size, size, new byte[size * size * 4]));
        return OnBackdrop([.. views], across);
    }

    private static TextureData SurfaceBoard()
    {
        var scenery = new Scenery();
        for (int layer = 0; layer < Surfaces.Count; layer++)
        {
            // Seven to a row, with x falling because +x is on the left for a viewer who looks
            // towards -z. Layer 9 stands in column 2 of row 1, at x = -6.8 and y = -3.7.
            var place = new Vector3(layer % 7 * -3.4f, layer / 7 * -3.7f, 0);
            var paint = new Paint(0xA89C8C, .5f, 0, Surfaces.HasWindows(layer) ? .4f : 0, layer, 2.6f);
            if (Surfaces.IsFoliage(layer))
            {
                var card = new Cards(paint, layer)
                    .Quad(place, Vector3.UnitX * -1.2f, Vector3.UnitY * 1.2f, Paint.Hex(0x7E9A3C), _ => Vector3.UnitZ, _ => 1);
                scenery.Add(SurfaceKind.Foliage, card.ToMesh());
            }
            else
            {
                // SolidMesher hands on the tile of a natural layer as it is but divides positions
                // by that of the others, so the two kinds need values of their own.
                scenery.Add(Solid.Box(paint with { Tile = Surfaces.IsNatural(layer) ? 4 : 2.6f }, .1f, place, new Vector3(2.6f)), .8f);
            }
            // The number stands below the block's place and in front of it, at z = 1.3, so that
            // the block does not hide it.
            scenery.Add(Solid.Text(new Paint(0xE8E4DC, .4f), $"{layer}", .55f, .1f).Move(place + new Vector3(0, -1.75f, 1.3f)));
        }
        var figure = new StudioFigure(scenery.Build("surfaces", 1));
        return Studio.Render(
            [figure], StudioCamera.Around([figure], -14, 18), StudioLooks.Workshop with { Sun = Vector3.Normalize(new(-.6f, .6f, .8f)) },
            1200, 1200);
    }

    private static TextureData View(StudioFigure figure, float turn, float height, int size, StudioFigure? framed)
    {
        // The camera is fitted to the framed figure if there is one, else to the drawn figure
        // itself. The wider margin leaves room for poses that reach beyond the framed one.
        var camera = StudioCamera.Around([framed ?? figure], turn, height, margin: framed == null ? 1.06f : 1.3f);
        return Studio.Render([figure], camera, StudioLooks.Workshop, size, size);
    }

    /// <summary>
    /// Finds the first item of the kind, ignoring case, and runs its maker. The caller casts the
    /// result, so the kind asked for must match the type expected. An exception inside the maker
    /// arrives wrapped in a TargetInvocationException, because DynamicInvoke is used.
    /// </summary>
    private static object Make(ContentKind kind, string name)
    {
        var item = ContentCatalog.Everything().Items.FirstOrDefault(
            i => i.Kind == kind && i.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        return item?.Make.DynamicInvoke()
            ?? throw new ContentException($"There is no {kind.ToString().ToLowerInvariant()} named \"{name}\".");
    }

    private static void Describe(ModelData model)
    {
        // Places run parallel to the model's nodes, so index i means the same node in both. They
        // take the vertices from node space to model space, without which the measured size would
        // ignore how the parts are put together.
        var places = new StudioFigure(model).Places();
        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        int triangles = 0, vertices = 0;
        for (int i = 0; i < places.Length; i++)
        {
            if (model.Nodes[i].Mesh is not { } mesh) continue;
            // Counted per node, so a mesh used by two nodes counts twice.
            triangles += mesh.Indices.Length / 3;
            vertices += mesh.Vertices.Length;
            foreach (var vertex in mesh.Vertices)
            {
                var point = Vector3.Transform(vertex.Position, places[i]);
                low = Vector3.Min(low, point);
                high = Vector3.Max(high, point);
            }
        }
        Console.WriteLine($"{triangles} triangles, {vertices} vertices, from {low:F1} to {high:F1}, size {high - low:F1}");
        // For a node without a mesh the count is null and only the name is printed.
        Console.WriteLine(string.Join(", ", model.Nodes.Select(n => $"{n.Name} {n.Mesh?.Indices.Length / 3}")));
        if (model.Clips.Length > 0) Console.WriteLine("clips: " + string.Join(", ", model.Clips.Select(c => $"{c.Name} {c.Length:F1} s")));
    }

    /// <summary>
    /// Views must be square, of one size, and fill whole rows: size comes from the first view
    /// alone, and the division for the rows drops a remainder, whose pixels would then fall outside
    /// the buffer.
    /// </summary>
    private static TextureData OnBackdrop(TextureData[] views, int across)
    {
        int size = views[0].Width, down = views.Length / across;
        var rgba = new byte[size * across * size * down * 4];
        for (int i = 0; i < views.Length; i++)
        {
            for (int y = 0; y < size; y++)
            {
                for (int x = 0; x < size; x++)
                {
                    int from = (y * size + x) * 4;
                    // With four views of 400 pixels across, view 5 lies in column 1 of row 1 and
                    // starts at pixel 400 * 1600 + 400 = 640400, times 4 bytes.
                    int to = ((i / across * size + y) * size * across + i % across * size + x) * 4;
                    byte[] picture = views[i].Rgba;
                    float alpha = picture[from + 3] / 255f;
                    // The ground fades from 1.25 times the backdrop at the top of each view to
                    // about .65 at its foot, so every row of the sheet starts bright again.
                    var ground = Backdrop * (1.25f - .6f * y / size);
                    // Alpha 0, as in the blank views of Contact, leaves just the ground. The
                    // colours must not be multiplied by alpha beforehand, or soft edges would turn
                    // out too dark.
                    for (int k = 0; k < 3; k++) rgba[to + k] = Color32.Round(float.Lerp(ground[k], picture[from + k] / 255f, alpha));
                    rgba[to + 3] = 255;
                }
            }
        }
        return new TextureData(size * across, size * down, rgba);
    }

    private static void Save(TextureData picture, string file)
    {
        // The full path is taken first so that a bare file name also yields a folder; creating one
        // that exists does nothing.
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        // This must describe the buffer as it is: four bytes per pixel in the order red, green,
        // blue, alpha, with colour not multiplied by alpha.
        var info = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var image = SKImage.FromPixelCopy(info, picture.Rgba);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        // An existing file of this name is overwritten.
        using var stream = File.Create(file);
        png.SaveTo(stream);
        Console.WriteLine($"wrote {file}");
    }
}
