/*
 * Builds the living things round the last world: a jellyfish, a reef and a chained leviathan. They
 * combine lathed or swept bodies with tubes along curves and small shining balls, and
 * SightParts.Finish turns the parts into one model. The methods share only the paints and don't
 * depend on each other. Chance comes from a fixed seed, and other irregularity from remainders and
 * golden angles, so repeated calls give the same shapes.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Space.SpacePaints;

namespace Tarvik.Content.Game2.Space;

/// <summary>Round the last world even the void is alive. Its colours are cold: red and pink are who shoots.</summary>
internal static class LivingSpace
{
    private static readonly Paint Bell = new(0x4A56B8, .75f, .1f, .05f, Surfaces.Coral, 60);
    private static readonly Paint Frill = new(0x5CB4D8, .7f, .1f, .10f);
    private static readonly Paint Hem = new(0x3E78B0, .8f, .1f, .03f);
    private static readonly Paint Lobe = new(0xA080FF, .7f, 0, .30f);
    private static readonly Paint Shine = new(0x6CFFC8, .6f, 0, .45f);
    private static readonly Paint Hide = new(0x3A4C8C, .7f, .15f, .02f, Surfaces.Comb, 90);
    private static readonly Paint Coral = new(0x8A4CA8, .4f, .3f, .03f, Surfaces.Coral, 70);
    private static readonly Vector3 Teal = new(.2f, 1, .65f);

    /// <summary>
    /// Swims along z, its arms behind it. One sees into its bell: four lobes of light, ruffled arms, fine threads round them.
    /// </summary>
    public static MeshData Jelly()
    {
        // The animal is modelled upright, crown at +y and arms hanging down, and is tipped forward
        // by RotX(90) at the very end. Coordinates up to there are for the upright pose.
        var jelly = Solid.Lathe(Bell, 30, (124, -34), (133, -10), (128, 14), (112, 44), (84, 70), (46, 89), (0, 96));
        jelly.Add(Solid.Lathe(Hem, 30, (102, -26), (118, -42), (131, -40), (135, -26), (132, -8)), Solid.Lathe(Bell.Dim(.45f), 30, (0, 46), (58, 32), (92, 4), (106, -30)));
        for (int i = 0; i < 4; i++)
        {
            // The lobes start at 20 degrees and the arms add 45 to that, so an arm hangs in each
            // gap between two lobes.
            float turn = i * 90 + 20;
            jelly.Add(Solid.Ball(Lobe, 30, 10).Scale(1, .55f, .8f).Move(44, 18, 0).RotY(turn));
            var way = Solid.Curve(9, new Vector3(16, 16, 0), new(40, -110, 22), new(12, -250, -18), new(46, -400 - i * 40, 10));
            // The radius tapers from 17 to 3 while the sine adds about seven ripples for the
            // ruffle. The ripple takes off a third at most, so the radius never reaches zero.
            jelly.Add(Solid.Tube(Hem, t => (17 - 14 * t) * (1 + .34f * MathF.Sin(t * 46)), 6, way).RotY(turn + 45));
        }
        for (int i = 0; i < 12; i++)
        {
            // The remainder gives uneven lengths between 330 and 489 without chance: 330, 383,
            // 436, 489, 372 and so on. Bends alternate in sign, so neighbouring threads curve
            // opposite ways.
            float turn = i * 30, far = 330 + i * 53 % 170, bend = i % 2 == 0 ? 24 : -24;
            var way = Solid.Curve(
                6, new Vector3(118, -34, 0), new(122 + bend, -far * .33f, bend), new(96 - bend, -far * .66f, -bend),
                new(112, -far, bend * 2));
            // The light is moved to the thread's last point before both are turned by the same
            // angle; turning it first would part it from its thread.
            jelly.Add(
                Solid.Tube(Bell, t => 4.2f - 3 * t, 4, way).RotY(turn), Solid.Ball(Shine, 7, 8).Move(way[^1]).RotY(turn),
                Solid.Ball(Shine, 8, 8).Move(130, -4, 0).RotY(turn + 15));
        }
        return SightParts.Finish(40, new Air().Ball(new(0, 10, 0), 150, new(.30f, .35f, 1), .26f, 2).Ball(new(0, 16, 0), 74, new(.55f, .35f, 1), .5f, 2), Mesh.From(jelly.RotX(90), 0, .2f));
    }

    /// <summary>A reef that needs no sea.</summary>
    public static MeshData Reef()
    {
        var parts = new List<Mesh> { Skin.Boulder(Coral, 31, new Vector3(190, 120, 230)).ToMesh() };
        var growth = new Solid();
        var random = new Random(8);
        for (int i = 0; i < 15; i++)
        {
            // The root spaces the growths evenly by area, where a plain fraction would crowd them
            // in the middle.
            float turn = i * 2.39996f, out1 = MathF.Sqrt((i + .5f) / 15);
            // Feet follow a dome that lies a little inside the rock, so no stem shows a gap at its
            // base. Taking 1.1 and not 1 keeps the root well above zero at the outermost foot,
            // where out1 squared is about .97.
            var foot = new Vector3(MathF.Cos(turn) * out1 * 150, 96 * MathF.Sqrt(1.1f - out1 * out1) - 24, MathF.Sin(turn) * out1 * 185);
            var way = Vector3.Normalize(foot + new Vector3(0, 50, 0));
            float high = 90 + 120 * random.NextSingle();
            // Only the tip is shifted by chance, while the middle point stays on the straight line
            // from the foot, which gives the stem its bend.
            var tip = foot + way * high + new Vector3(random.Next(-30, 30), 0, random.Next(-30, 30));
            growth.Add(
                Solid.Tube(i % 3 == 0 ? Frill : Bell, t => 17 - 9 * t, 6, foot, foot + way * high * .5f, tip),
                Solid.Ball(Shine, 13 + i % 3 * 5, 10).Move(tip));
        }
        parts.Add(Mesh.From(growth, 0, .2f));
        return SightParts.Finish(60, new Air().Ball(new(0, 90, 0), 250, Teal, .12f, 2), [.. parts]);
    }

    /// <summary>The oldest of them, in irons like its world.</summary>
    public static MeshData Leviathan()
    {
        // Half the body's width at t, counted from the head: 12 at both ends and 162 at about t =
        // .33. Max is needed because the sine of a float pi comes out just below zero, and a
        // negative number to the power .8 is not a number.
        float Girth(float t) => 12 + 150 * MathF.Pow(MathF.Max(MathF.Sin(MathF.PI * MathF.Pow(t, .62f)), 0), .8f);
        Vector3[] spine = Solid.Curve(5, new Vector3(150, -40, -760), new(-70, 10, -420), new(40, 30, -60), new(0, 10, 300), new(0, 0, 560));
        // The spine runs from tail to head, so 1 - t turns the count round for Girth. The cosine
        // raises eight shallow ridges along the hide.
        var body = Skin.Sweep(Hide, 16, (t, angle) => Girth(1 - t) * (1 + .05f * MathF.Cos(angle * 8)), spine);
        var more = new Solid();
        more.Add(Solid.Extrude(Hide.Dim(1.3f), 14, 3, new(90, 180), new(330, 20), new(420, -130), new(300, -70), new(110, 20)).RotX(90).Both().Move(0, 10, 60));
        more.Add(Solid.Extrude(Hide.Dim(1.3f), 12, 3, new(0, 30), new(150, -120), new(60, -60), new(0, -40), new(-60, -60), new(-150, -120)).RotX(90).Move(150, -40, -760));
        for (int i = 3; i < spine.Length - 2; i++)
        {
            // Has to use the same reversed Girth as the sweep, or lamps and hoops would float off
            // the hide or sink into it. The lamp offsets of .62 and .80 make a length of about
            // 1.01, just at the skin.
            float wide = Girth(1 - (float)i / (spine.Length - 1));
            foreach (float side in new[] { -.62f, .62f })
                more.Add(Solid.Ball(Shine, 13, 10).Move(spine[i] + new Vector3(side * wide, wide * .80f, 0)));
            // Irons go on every fifth spine point, starting with 7. Their radius of 1.14 times the
            // girth clears the ridges, which rise by only .05.
            if (i % 5 != 2) continue;
            more.Add(
                SightParts.Hoop(Pale, wide * 1.14f, 13, 20).RotX(90).Move(spine[i]),
                Solid.Box(Red, 3, spine[i] + new Vector3(0, wide * 1.14f, 0), new(60, 34, 50)));
            more.Add(Solid.Box(Beacon, 0, spine[i] + new Vector3(0, wide * 1.14f + 22, 0), new(12)));
        }
        return SightParts.Finish(70, null, body.ToMesh(), Mesh.From(more, 0, .2f));
    }
}
