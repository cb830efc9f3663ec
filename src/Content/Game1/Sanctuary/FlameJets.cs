/*
 * Builds the rig of a fire trap: a root, JETS, with five maws and the four channels between them
 * as its children. Build sets out pivots and shapes by Spacing, while Maw and Channel model one
 * piece each round its own middle.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>Five stone maws in a row across the way, joined by a channel of fire. The flames rise from their pivots.</summary>
internal static class FlameJets
{
    private const float Spacing = 36;
    private const float Mouth = 7;
    private static readonly Paint Ember = new(0xFF7A20, .4f, 0, .34f);
    private static readonly Paint Soot = new(0x2A2624, .3f);

    public static ModelData Build()
    {
        var rig = new Rig();
        rig.Add("JETS", null, Vector3.Zero);
        for (int i = 0; i < 5; i++)
        {
            float x = (i - 2) * Spacing;
            // The shape is moved in x like its pivot, but not in y: the maw keeps its foot at
            // floor level while the pivot sits up in the mouth.
            rig.Add($"JET{i + 1}", "JETS", new Vector3(x, Mouth, 0), Maw().Move(x, 0, 0));
        }
        for (int i = 1; i < 5; i++)
        {
            // Midway between two maws: -54, -18, 18 and 54. As i starts at 1, the names run from
            // PIPE2 to PIPE5.
            float x = (i - 2.5f) * Spacing;
            rig.Add($"PIPE{i + 1}", "JETS", new Vector3(x, 2, 0), Channel().Move(x, 0, 0));
        }
        return rig.Build(9, 9);
    }

    private static Solid Maw()
    {
        var maw = Lathe(Stonework.Smooth, 10, (13, -4), (12, 3), (12.6f, 4), (12.2f, 7.4f), (10.4f, 9), (8.2f, 8.6f), (7, 5)).Add(Lathe(Soot, 10, (7.2f, 6), (6.4f, 3), (4, 2)));
        maw.Add(Lathe(Ember, 10, (4.6f, 2.2f), (0, 2.6f)));
        // A fang thins from 2.7 to almost nothing, leaning in from radius 11.4 to 5.6 at its tip.
        for (int i = 0; i < 5; i++)
        {
            // Fangs that close over the mouth.
            var fang = Tube(Stonework.Smooth, t => 2.7f * (1.02f - t), 5, Curve(2, new Vector3(11.4f, 4, 0), new(13.6f, 10, 0), new(11, 17, 0), new(5.6f, 20, 0)));
            maw.Add(fang.RotY(i * 72 + 18));
        }
        return maw;
    }

    private static Solid Channel()
    {
        // At 16 long it is wider than the gap between two maws, so its ends are buried in them.
        // The embers rise .3 above the soot, or the two would share a surface.
        var channel = Box(Stonework.Stone, .6f, 0, 0, -6, Spacing - 20, 7, 5).Add(Box(Stonework.Stone, .6f, 0, 0, 6, Spacing - 20, 7, 5));
        channel.Add(Box(Soot, 0, 0, -1.4f, 0, Spacing - 20, 4, 8), Box(Ember, 0, 0, .4f, 0, Spacing - 20, 1, 4.4f));
        channel.Add(Box(Stonework.Carved, .5f, 0, 2.5f, 0, 5, 4, 19));
        return channel;
    }
}
