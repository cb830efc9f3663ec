using System.Numerics;
using Tarvik.Content.Game2.Enemies;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Turrets.TurretModule;

namespace Tarvik.Content.Game2.Turrets;

/// <summary>
/// Turrets of the masked army: a laughing face on a pleated drum, and what comes out of its mouth is a gun. Behind it a red
/// fan stands open: whoever sees red is shot at.
/// </summary>
internal static class Singers
{
    /// <summary>They stand on the ground or high in the air, so they have a leg for both.</summary>
    private const float LegLength = 540;

    /// <summary>Where the heads turn.</summary>
    private const float Shoulder = 46;

    /// <summary>One long barrel, 150 ahead.</summary>
    public static ModelData Solo(string name, Livery livery)
    {
        const float size = 6.4f;
        var face = new Vector3(0, 38, 20);
        var head = Skull(livery, 27, face.Y).Add(Mask.Token(livery).Scale(size).Move(face));
        head.Add(Dress.Gun(livery, 7.5f, 134).Move(0, 20, 16), Ring(livery, 20, 60), Ring(livery, 20, 96));
        head.Add(Dress.Fan(livery, 9, 8, 172, _ => 78, .2f).Move(0, 34, -10));
        return Standing(name, "TheCannon", livery, head);
    }

    /// <summary>Two short barrels beside the face, which is gilt.</summary>
    public static ModelData Duet(string name, Livery livery)
    {
        var head = Skull(livery, 22, 26).Add(Mask.Token(livery).Scale(5.4f).Move(0, 28, 18));
        foreach (int side in (int[])[-1, 1])
        {
            head.Add(
                Dress.Gun(livery, 9, 46).Move(side * 35, 20, 4),
                Dress.Limb(livery.Coat, new(side * 16, 22, -4), new(side * 35, 20, -6), 5, 8));
            head.Add(Dress.Fan(livery, 5, side > 0 ? -10 : 110, side > 0 ? 70 : 190, _ => 52, .2f).Move(side * 14, 24, -12));
        }
        return Standing(name, "TheCannon", livery, head);
    }

    /// <summary>It hangs head over heels from above, with a gun in each hand.</summary>
    public static ModelData Chandelier(string name, Livery livery)
    {
        var hanger = Dress.Lantern(livery.Coat, livery.Stripe, 9, .16f, (0, 16), (20, 18), (27, 30), (22, 46), (8, 56), (0, 58));
        hanger.Add(Solid.Tube(livery.Rib, 4, 6, new(0, 54, 0), new(0, 96, 0)), Solid.Lathe(livery.Rib, 12, (30, 94), (32, 98), (30, 102), (0, 104)));
        var head = Skull(livery, 24, 0).Add(Mask.Token(livery).Scale(5.8f).Move(0, 0, 19));
        foreach (int side in (int[])[-1, 1])
        {
            head.Add(
                Dress.Gun(livery, 9, 44).Move(side * 50, -20, 6),
                Dress.Limb(livery.Coat, new(side * 18, -4, -4), new(side * 50, -20, -6), 5, 9));
            head.Add(Dress.Fan(livery, 5, side > 0 ? -80 : 180, side > 0 ? 0 : 260, _ => 56, .2f).Move(side * 12, -8, -12));
        }
        return new ModelData([Node(name, -1, Vector3.Zero, hanger, 40), Node("TheCannon", 0, Vector3.Zero, head, 40)], []);
    }

    /// <summary>A flower of fans; its heart is the muzzle of a beam.</summary>
    /// <param name="petals">Pleats of the outer fan.</param>
    public static ModelData Flower(string name, Livery livery, int petals)
    {
        var head = Dress.Fan(livery, petals * 2, 0, 360, _ => 62, .26f, .10f).Move(0, 24, 4);
        head.Add(Dress.Fan(livery, petals, 0, 360, _ => 33, .3f, .22f).Move(0, 24, 15));
        head.Add(Solid.Lathe(livery.Coat, 12, (0, -34), (14, -28), (20, -10), (17, 8), (12, 14)).RotX(90).Move(0, 24, 4));
        head.Add(Solid.Lathe(livery.Rib, 12, (9, 10), (14, 13), (13, 20), (8, 21)).RotX(90).Move(0, 24, 4), Solid.Lathe(Livery.Fire, 10, (8, 18), (5, 23), (0, 25)).RotX(90).Move(0, 24, 4));
        var model = Standing(name, "TheCannon", livery, head);
        return model with { Nodes = [.. model.Nodes, new NodeData("Laser", 1, new Vector3(0, 24, 32), Quaternion.Identity, Vector3.One, null)] };
    }

    /// <summary>Two quivers full of missiles, and a small face that chooses.</summary>
    public static ModelData Quivers(string name, Livery livery)
    {
        var head = Skull(livery, 17, 27).Add(Mask.Token(livery).Scale(4).Move(0, 28, 13));
        foreach (int side in (int[])[-1, 1])
        {
            var quiver = Dress.Lantern(livery.Coat, livery.Stripe, 8, .14f, (0, -36), (13, -34), (19, -20), (20, 8), (17, 24));
            quiver.Add(Solid.Lathe(livery.Rib, 12, (16, 22), (20, 25), (19, 31), (15, 31)), Solid.Lathe(Livery.Ink, 12, (15, 31), (15, 16), (0, 16)));
            for (int i = 0; i < 5; i++) quiver.Add(Solid.Lathe(livery.Lining, 6, (3.4f, 14), (3.4f, 28), (0, 37)).Move(8.6f, 0, 0).RotY(i * 72));
            head.Add(quiver.RotX(90).Move(side * 35, 25, 0), Dress.Limb(livery.Coat, new(side * 10, 24, -4), new(side * 24, 25, -6), 5, 8));
        }
        head.Add(Dress.Fan(livery, 7, 25, 155, _ => 58, .2f).Move(0, 30, -12));
        return Standing(name, "Cannon", livery, head);
    }

    private static Solid Skull(Livery livery, float radius, float height) =>
        Dress.Lantern(
            livery.Coat, livery.Stripe, 9, .14f, (0, -radius), (radius * .6f, -radius * .85f), (radius, -radius * .2f),
            (radius * .95f, radius * .4f), (radius * .5f, radius * .9f), (0, radius))
        .Move(0, height, 0)
            .Add(Solid.Lathe(livery.Coat, 10, (13, -4), (11, 4), (9, height - radius * .6f)));

    private static Solid Ring(Livery livery, float height, float ahead) =>
        Solid.Lathe(livery.Rib, 10, (6, -3), (9, -2), (9, 2), (6, 3)).RotX(90).Move(0, height, ahead);

    private static ModelData Standing(string name, string headName, Livery livery, Solid head)
    {
        // A drum in a skirt of fans, on one leg that the ground hides where it stands low.
        var foot = Dress.Lantern(livery.Coat, livery.Stripe, 12, .12f, (0, -4), (44, -4), (47, 6), (38, 20), (29, 34), (22, 41), (0, 42));
        foot.Add(Solid.Lathe(livery.Rib, 16, (45, 2), (50, 4), (49, 9), (44, 9)), Solid.Lathe(livery.Rib, 12, (21, 38), (24, 41), (22, 45), (0, 46)));
        foot.Add(Solid.Tube(livery.Coat, t => 15 + 12 * MathF.Abs(t - .5f), 7, new(0, 0, 0), new(0, -LegLength * .25f, 0), new(0, -LegLength * .5f, 0), new(0, -LegLength * .75f, 0), new(0, -LegLength, 0)));
        for (int i = 1; i < 4; i++) foot.Add(Solid.Lathe(livery.Rib, 10, (20, -3), (25, 0), (20, 3)).Move(0, -LegLength * i / 4, 0));
        return new ModelData([Node(name, -1, Vector3.Zero, foot, 50), Node(headName, 0, new Vector3(0, Shoulder, 0), head, 50)], []);
    }
}
