using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Palette;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Robots.RobotParts;

namespace Tarvik.Content.Game2.Robots;

/// <summary>
/// The four jet packs. Like a beetle's body they are built of bands; one jet more each time, so that the speed is counted from
/// behind. All keep between the hinges of the wing-cases.
/// </summary>
internal static class HeroPacks
{
    private static readonly HeroPaints Paints = HeroPaints.ByArmour[2];

    /// <summary>Places of the nozzles' mouths and their radii.</summary>
    private static readonly (float X, float Y, float Z, float Radius)[][] Jets =
    [
        [(0, 10.9f, -2.35f, .98f)],
        [(.86f, 10.8f, -2.3f, .82f)],
        [(0, 10.3f, -2.75f, .95f), (1.3f, 11.3f, -2.05f, .62f)],
        [(.78f, 10.3f, -2.85f, .80f), (1.62f, 11.5f, -2.1f, .62f)],
    ];

    public static Rig Build(int level)
    {
        var pack = Harness(level);
        var flames = new Solid();
        foreach (var (x, y, z, radius) in Jets[level])
        {
            var jet = Jet(radius, 14.9f - y - (x > 1 ? 1.1f : 0)).Move(x, y, z);
            var flame = Flame(HeroPaints.Machine, radius * .66f, radius * 5.5f).Move(x, y + .1f, z);
            pack.Add(x > 0 ? jet.Both() : jet);
            flames.Add(x > 0 ? flame.Both() : flame);
        }
        var mount = HeroRobot.Modelled(HeroRobot.PackMount);
        var rig = new Rig("R", "L");
        rig.Add($"Chest{level}", null, Vector3.Zero, pack.Move(-mount).Scale(HeroRobot.Size));
        rig.Add("JetFlames", $"Chest{level}", Vector3.Zero, null, flames.Move(-mount).Scale(HeroRobot.Size));
        return rig;
    }

    /// <summary>What grips the back; its fin grows with the level.</summary>
    private static Solid Harness(int level)
    {
        var harness = SymHull(Paints.Under, .08f,
            new(.9f, 15.0f, -1.0f), new(1.05f, 14.6f, -1.9f), new(.5f, 15.2f, -1.9f), new(1.25f, 12.4f, -1.0f), new(1.1f, 12.4f, -1.9f), new(.6f, 11.4f, -.95f), new(.5f, 11.7f, -1.7f));
        harness.Add(Box(Frame, .08f, 0, 13.9f, -1.9f, 2.6f + level * .35f, .6f, .7f), Box(Frame, .08f, 0, 12.6f, -1.8f, 2.2f + level * .3f, .45f, .6f));
        float rise = .1f + level * .25f;
        var fin = Extrude(Paints.Lacquer, .26f, .07f, new(-1.1f, 14.2f), new(-1.1f, 15.1f), new(-2.0f - rise * .4f, 15.3f + rise), new(-2.5f - rise * .3f, 15.2f + rise * .9f), new(-2.7f, 14.4f), new(-2.2f, 13.4f));
        return harness.Add(fin.RotY(-90));
    }

    /// <summary>A banded body over a flared bell, its mouth at the origin.</summary>
    private static Solid Jet(float radius, float height)
    {
        var jet = Lathe(Steel, 10, (0, .85f), (radius * .55f, .85f), (radius * .92f, .04f), (radius, 0), (radius * 1.04f, .14f), (radius * .82f, .8f), (radius * .74f, 1.15f));
        jet.Repaint(-Vector3.UnitY, HeroPaints.Hot, .93f);
        jet.Add(Lathe(HeroPaints.Light, 10, (radius * .5f, .9f), (radius * .74f, .32f)));
        // Bands that overlap downwards like those of a beetle's body, under a lacquered dome.
        int bands = radius > .7f ? 2 : 1;
        float body = (height - 1.9f) * .52f, step = body / bands;
        for (int i = 0; i < bands; i++)
        {
            float y = 1.05f + i * step, swell = radius * (.98f + .06f * i);
            jet.Add(
                Lathe(
                    i == 0 ? Paints.Edge : Paints.Under, 10, (swell * .8f, y), (swell * 1.04f, y + .05f), (swell * .95f, y + step),
                    (swell * .7f, y + step + .06f)));
        }
        float top = 1.05f + body, dome = height - .85f - top;
        jet.Add(
            Lathe(
                Paints.Edge, 10, (radius * .9f, top), (radius * 1.16f, top + .04f), (radius * 1.16f, top + .14f),
                (radius * .9f, top + .2f)));
        var cap = Lathe(
            Paints.Lacquer, 10, (radius * .9f, top + .1f), (radius * 1.09f, top + .16f), (radius * 1.06f, top + dome * .45f),
            (radius * .82f, top + dome * .78f), (radius * .4f, top + dome * .97f), (0, top + dome));
        cap.Repaint(f => f.Normal.X > .45f ? Paints.Glance : f.Normal.X < -.45f ? Paints.Sheen : f.Paint);
        jet.Add(cap);
        return jet;
    }
}
