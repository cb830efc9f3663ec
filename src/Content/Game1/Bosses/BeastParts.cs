using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Bosses.BeastPaints;

namespace Tarvik.Content.Models.Bosses;

/// <summary>What war beasts are put together from, in one beast's colours.</summary>
internal sealed class BeastParts(BeastPaints c)
{
    /// <summary>
    /// A link of a neck or tail, upright on its joint: plates round a sleeve, whose lower rims cover the link below like
    /// tiles, so that no gap opens when it bends. Its throat looks ahead.
    /// </summary>
    /// <param name="fin">Length of the spike on its back, in radii; 0 for none.</param>
    public Solid Link(float radius, float length, float fin, Paint back, Paint side)
    {
        float r = radius, l = length, bevel = r * .05f;
        var link = Prism(Iron, 8, r * .70f, r * .64f, l * 1.2f, r * .06f);
        link.Add(SymHull(back, bevel,
            new(0, l * .95f, -r * .86f), new(r * .52f, l * .95f, -r * .68f), new(r * .60f, l * .90f, -r * .40f),
            new(0, -l * .28f, -r * 1.22f), new(r * .62f, -l * .24f, -r * .98f), new(r * .84f, -l * .18f, -r * .46f), new(0, l * .3f, -r * .4f)));
        var cheek = Hull(side, bevel,
            new(r * .70f, l * .86f, -r * .32f), new(r * .74f, l * .84f, r * .34f), new(r * .98f, -l * .24f, -r * .36f),
            new(r * 1.10f, -l * .28f, r * .12f), new(r * .90f, -l * .18f, r * .56f), new(r * .5f, l * .3f, 0));
        link.Add(cheek.Both());
        link.Add(SymHull(c.Under, bevel,
            new(0, l * .86f, r * .84f), new(r * .40f, l * .86f, r * .70f), new(0, -l * .20f, r * 1.10f), new(r * .52f, -l * .18f, r * .88f), new(r * .4f, l * .3f, r * .4f)));
        // Heat between throat and cheeks.
        link.Add(Box(c.Heat, 0, r * .62f, l * .36f, r * .60f, r * .10f, l * .8f, r * .16f).RotY(-12).Both());
        if (fin > 0)
        {
            link.Add(Hull(c.Trim, r * .02f,
                new(-r * .09f, l * .7f, -r * .9f), new(r * .09f, l * .7f, -r * .9f), new(-r * .11f, -l * .15f, -r * 1.05f), new(r * .11f, -l * .15f, -r * 1.05f),
                new(0, l * .95f, -r * (1.1f + fin)), new(0, l * .6f, -r * (1.1f + fin * .8f))));
        }
        return link;
    }

    /// <summary>A pointed tube: horns, fangs, spikes.</summary>
    public static Solid Spike(Paint paint, float radius, int sides, params Vector3[] through) =>
        Tube(paint, t => radius * (1.02f - t), sides, Curve(3, through));

    /// <summary>A tooth that hangs from a gum line, or stands on it if its length is negative.</summary>
    public Solid Fang(Vector3 at, float width, float length) => Hull(c.Horn, 0,
        at + new Vector3(-width / 2, 0, -width / 2), at + new Vector3(width / 2, 0, -width / 2), at + new Vector3(width / 2, 0, width / 2),
        at + new Vector3(-width / 2, 0, width / 2), at + new Vector3(0, -length, width * .2f));

    /// <summary>
    /// What a torn-off part leaves: a bent strut, a broken sleeve and loose cables. It points along +y and hides inside the part.
    /// </summary>
    public Solid Stump(float radius, float length)
    {
        float r = radius, l = length;
        var stump = Prism(Iron, 8, r, r * .9f, l * .45f, r * .08f);
        stump.Add(Hull(Dark, 0, new(-r * .7f, l * .4f, -r * .6f), new(r * .1f, l * .4f, -r * .8f), new(-r * .2f, l * .4f, r * .2f), new(-r * .5f, l * .85f, -r * .6f)));
        stump.Add(Hull(Steel, 0, new(r * .2f, l * .4f, r * .7f), new(r * .8f, l * .4f, 0), new(r * .1f, l * .4f, 0), new(r * .55f, l * .95f, r * .5f)));
        stump.Add(Hull(c.Heat, 0, new(-r * .45f, l * .45f, -r * .45f), new(r * .45f, l * .45f, -r * .45f), new(r * .45f, l * .45f, r * .45f), new(-r * .45f, l * .45f, r * .45f), new(0, l * .52f, 0)));
        for (int i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.9f + .4f);
            var foot = new Vector3(cos * r * .5f, l * .35f, sin * r * .5f);
            stump.Add(
                Tube(
                    Palette.Cable, r * .09f, 5,
                    Curve(
                        2, foot, foot + new Vector3(cos * r * .2f, l * .35f, sin * r * .2f),
                        foot + new Vector3(cos * r * .5f, l * (.45f + .08f * i), sin * r * .3f))));
        }
        return stump;
    }
}
