/*
 * Builds the helicopter's rig from a cabin, a fan, a tail fan, two baskets and a pair of shoes,
 * then gives it its hovering motion and its pose before a shot. Shapes are modelled in the
 * coordinates of the whole figure, the same in which the pivots are given, so a part and its pivot
 * must be moved together.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// The helicopter: a lantern that hangs from a whirling fan and stands on pointed shoes, with a basket of rockets in each
/// hand. It bows before it fires, and the baskets swing forward.
/// </summary>
internal static class Gunship
{
    public static Rig Build(string name, Livery c)
    {
        var rig = Flyer.Start(name, Cabin(c));
        Mask.Wear(rig, "Body", new(0, -1, 11.6f), 1.4f, c, 4);
        rig.Add("Heli02Prop", "Body", new(0, 16.5f, -1), Rotor(c));
        // The pivot lies close to where a sixth tail tile would go, (0, 4.75, -36), so a change to
        // the tail loop in Cabin has to move this fan too.
        rig.Add("Tail Fan", "Body", new(0, 5, -37), Crest(c, 8, 0, 360, _ => 8, .2f).Add(Knob(Livery.Joint, default, 1.6f, 1)).Move(0, 5, -37));
        rig.Pair("Basket *", "Body", new(23, -4, 0), Basket(c));
        rig.Add("Shoes", "Body", new(0, -10, 0), Shoes(c));
        // As t goes from 0 to 1 the fan turns 72 degrees, the spacing of its five blades, so it
        // looks the same at both ends and a loop shows no jump. In the second pose the baskets
        // take opposite signs about z to stay mirror images.
        return rig.Moved(2, t => new Pose
        {
            ["Body"] = new(6 + 2 * Flyer.Wave(t), 0, 4 * Flyer.Wave(t, .25f)), ["Heli02Prop"] = new(0, t * 72, 0), ["Shoes"] = new(5 * Flyer.Wave(t, .1f), 0, 0),
            ["Basket R"] = new(8 * Flyer.Wave(t, .2f), 0, 0), ["Basket L"] = new(8 * Flyer.Wave(t, .3f), 0, 0),
        }, new Pose { ["Body"] = new(17, 0, 0), ["Basket R"] = new(-26, 0, 14), ["Basket L"] = new(-26, 0, -14), ["Shoes"] = new(-24, 0, 0) });
    }

    private static Solid Cabin(Livery c)
    {
        var cabin = Lantern(c.Coat, c.Stripe, 9, .10f, (0, -12), (4.4f, -11.4f), (8.4f, -7), (9.8f, -1), (8.8f, 5), (5.4f, 9.4f), (2.4f, 11), (0, 11)).Scale(1, 1, 1.06f);
        cabin.Add(Lathe(c.Rib, 12, (5, 9.2f), (6.2f, 9.6f), (6, 10.6f), (4, 11)), Lathe(c.Rib, 12, (3.8f, -12), (5.4f, -11.6f), (5.2f, -10.8f)));
        cabin.Add(Tube(Livery.Joint, 1.3f, 7, new(0, 10, -1), new(0, 16.5f, -1)));
        // The tail is a row of tiles, like a spine.
        for (int i = 0; i < 5; i++)
        {
            // From i = 0 to 4 the tiles move back from z -8 to -30.4, shrink from radius 3.7 to
            // 1.7 and climb from 0 to 3.8. Each is 6.4 long but only 5.6 from the next, so they
            // overlap by .8.
            float z = -8 - i * 5.6f, r = 3.7f - i * .5f, y = i * .95f;
            cabin.Add(Lathe(i % 2 == 0 ? c.Coat : c.Cloth, 8, (0, -3.4f), (r * .72f, -3.4f), (r, 2.6f), (r * .8f, 3), (0, 3)).RotX(90).Move(0, y, z));
            cabin.Add(Hull(c.Rib, 0, new(-.5f, y + r * .7f, z + 2), new(.5f, y + r * .7f, z + 2), new(0, y + r * .6f, z - 2.4f), new(0, y + r + 2.6f, z - 2.6f)));
        }
        // The arms belong to the cabin and stay still while the baskets swing at their ends.
        cabin.Add(Tube(Livery.Joint, 1, 6, new(8, 0, -1), new(16, 1.5f, -1), new(23, -2, 0)).Both());
        return cabin.Add(Lathe(Livery.Ember, 8, (0, -1.4f), (1.4f, 0), (0, 1.4f)).Move(0, -13.6f, 0));
    }

    private static Solid Rotor(Livery c)
    {
        var rotor = Lathe(c.Rib, 10, (0, -1.6f), (2.4f, -1.4f), (3, -.4f), (2, 1.2f), (0, 3.6f));
        // The pitch comes before the turn about y, so each blade tilts about its own length. The
        // other way round, the tilt would differ from blade to blade. The with expression
        // recolours a copy and leaves the shared livery alone.
        for (int i = 0; i < 5; i++) rotor.Add(Wing(c with { Rib = c.Stripe }, 2, -9, 15, Through(34, 35, 31), .09f, .012f, .05f).RotX(7).RotY(i * 72));
        return rotor.Move(0, 16.5f, -1);
    }

    private static Solid Basket(Livery c)
    {
        var basket = Tube(Livery.Joint, .7f, 5, new(23, -3, 0), new(23, -8, 2)).Add(Knob(Livery.Joint, new(23, -3, 0), 1.5f, 1.5f));
        basket.Add(Lantern(c.Coat, c.Stripe, 6, .12f, (0, -8), (3, -7.6f), (4.6f, -3), (4.8f, 4), (4.2f, 6), (0, 5)).RotX(90).Move(23, -12, 3));
        basket.Add(Lathe(c.Rib, 12, (4, 5.4f), (5, 5.6f), (5, 6.8f), (4, 7)).RotX(90).Move(23, -12, 3));
        // Each rocket is pushed 2.1 off the axis before the turn by 120 degrees, which spreads the
        // three in a ring; only then do they get the same tilt and place as the basket.
        for (int i = 0; i < 3; i++) basket.Add(Lathe(c.Lining, 6, (1.3f, 4), (1.3f, 7.4f), (0, 10.4f)).Move(0, 0, 2.1f).RotY(i * 120).RotX(90).Move(23, -12, 3));
        return basket;
    }

    /// <summary>Skids.</summary>
    private static Solid Shoes(Livery c)
    {
        // The runner is 1.5 thick up to t = .7, then thins towards the curled tip, where 1.5 *
        // (1.7 - 1.55) leaves .225.
        var shoe = Tube(c.Coat, t => t > .7f ? 1.5f * (1.7f - t * 1.55f) : 1.5f, 6, Curve(2, new Vector3(8.6f, -18.4f, -11), new(8.8f, -18.6f, 2), new(9, -18, 11), new(9, -13.6f, 16), new(9, -12, 12.4f)));
        shoe.Add(Limb(c.Cloth, new(5, -9, -5), new(8.6f, -18, -5), .7f, 1.2f), Limb(c.Cloth, new(5, -9, 3), new(8.8f, -18, 4), .7f, 1.2f));
        shoe.Add(Lathe(c.Rib, 7, (0, -1), (1, 0), (0, 1)).Move(9, -11.6f, 11.6f));
        return shoe.Both();
    }
}
