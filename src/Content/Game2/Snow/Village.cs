using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Snow;

/// <summary>What stands between the houses. It belongs to "LV2Geometry" and has no colliders, so it keeps off the robots' lane.</summary>
public static class Village
{
    /// <summary>The landmark: half a tanker that went down by the stern and froze in upright. Its tanks are flats now.</summary>
    public static ModelData Tower()
    {
        var tower = Tanker.Bow(isAfloat: false);
        for (int row = 0; row < 11; row++)
        {
            for (int i = 0; i < 4; i++)
            {
                if ((row * 5 + i * 3) % 4 == 0) continue;
                foreach (int side in (int[])[-1, 1]) tower.Add(Box(SnowPaints.Window, 0, side * 31, 6 + i * 10, 20 + row * 8, 3, 3, 2.6f));
            }
        }
        tower.Add(Solid.Text(SnowPaints.Flag, "HOPE", 11, 1.8f).RotY(90).Move(33, 30, 128));
        tower.RotX(-86).RotY(28).RotZ(-6).Move(0, -4, 0);
        return One("Tower", Site.Shaded(tower, 26));
    }

    /// <summary>Signal flags on a line over the lane, along x; it hangs between its two posts.</summary>
    public static ModelData Flags(float width, float height)
    {
        var flags = new Solid();
        foreach (int side in (int[])[-1, 1])
        {
            flags.Add(
                Tube(SnowPaints.Timber, t => 1.5f - t * .6f, 5, new(side * width / 2, -8, 0), new(side * (width / 2 - 2), height + 12, 0)));
        }
        Vector3 On(float t) => new((t - .5f) * (width - 4), height - 18 * (1 - 4 * (t - .5f) * (t - .5f)) + 8, 0);
        var line = new Vector3[9];
        for (int i = 0; i < line.Length; i++) line[i] = On(i / 8f);
        flags.Add(Tube(Palette.Cable, .25f, 3, line));
        Paint[] colors = [SnowPaints.Signal, SnowPaints.Flag, SnowPaints.Signal, SnowPaints.OchreBoards with { Layer = Surfaces.Plain, Metal = 0 }, SnowPaints.Flag, new(0x1F7F8C, .2f)];
        int count = (int)(width / 9);
        for (int i = 1; i < count; i++)
        {
            var at = On((float)i / count);
            // The wind holds them out.
            var tip = at + new Vector3(2.5f, -4.5f, 5.5f);
            var paint = colors[i * 5 % colors.Length];
            flags.Faces.Add(new Face([at + Vector3.UnitX * 2.4f, at - Vector3.UnitX * 2.4f, tip], paint, new SmoothGroup()));
            flags.Faces.Add(new Face([at - Vector3.UnitX * 2.4f, at + Vector3.UnitX * 2.4f, tip], paint, new SmoothGroup()));
        }
        return One("Flags", Kit.Mesh.From(flags));
    }

    /// <summary>Racks of drying fish, the only food there is.</summary>
    public static ModelData Rack()
    {
        var rack = new Solid();
        for (int i = 0; i < 4; i++)
        {
            float z = -18 + i * 12;
            rack.Add(
                Tube(SnowPaints.Timber, .7f, 3, new(-9, -4, z), new(1, 20, z)),
                Tube(SnowPaints.Timber, .7f, 3, new(9, -4, z), new(-1, 20, z)));
        }
        for (int row = 0; row < 3; row++)
        {
            float y = 8 + row * 5, x = 5.2f - row * 2.1f;
            foreach (int side in (int[])[-1, 1])
            {
                rack.Add(Tube(SnowPaints.Timber, .4f, 3, new(side * x, y, -20), new(side * x, y, 20)));
                for (int i = 0; i < 9; i++) rack.Add(Box(SnowPaints.Salmon, 0, side * x, y - 2, -17.6f + i * 4.4f, .7f, 3.6f, 1.8f));
            }
        }
        return One("Rack", Site.Shaded(rack, 6));
    }

    /// <summary>A sledge with drums of oil that nobody misses.</summary>
    public static ModelData Sledge()
    {
        var sledge = new Solid();
        foreach (int side in (int[])[-1, 1])
        {
            sledge.Add(
                Tube(SnowPaints.Timber, .7f, 4, new(side * 5, 1, -14), new(side * 5, 1, 12), new(side * 5, 4, 17), new(side * 5, 8, 18)));
        }
        sledge.Add(Box(SnowPaints.Timber, 0, 0, 4, -1, 13, 1.2f, 27));
        for (int i = 0; i < 3; i++) sledge.Add(Prism(i == 1 ? SnowPaints.Signal : SnowPaints.RedLead, 8, 4, 4, 11, .5f).Move(i % 2 * 2 - 1, 4.6f, -9 + i * 8.5f));
        return One("Sledge", Site.Shaded(sledge, 6));
    }

    private static ModelData One(string name, Kit.Mesh mesh) => ModelData.Of(name, mesh.ToData());
}
