/*
 * Builds two models out of lathed, pleated and tubular pieces. Mine is a single node, with all its
 * pieces joined into one solid. Carousel is a small tree: a tower that stays, a roof that can turn
 * on it, and two empty nodes under the roof that mark where the beams start.
 */
using System.Numerics;
using Tarvik.Content.Game2.Alien;
using Tarvik.Content.Game2.Enemies;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Turrets.TurretModule;

namespace Tarvik.Content.Game2.Turrets;

/// <summary>Paper lanterns that one better doesn't touch.</summary>
internal static class Lanterns
{
    /// <summary>A ball of 20 with needles all around, and a face on either side.</summary>
    public static ModelData Mine(string name, Livery livery)
    {
        var ball = Dress.Lantern(livery.Lining, livery.Stripe, 9, .12f, (0, -13), (8, -11.4f), (13, -4), (13, 4), (8, 11.4f), (0, 13));
        ball.Add(Solid.Lathe(livery.Rib, 12, (4, -13.6f), (6.5f, -12), (4, -10)), Solid.Lathe(livery.Rib, 12, (4, 10), (6.5f, 12), (4, 13.6f)));
        for (int i = 0; i < 8; i++)
        {
            // The half step puts the needles at 22.5, 67.5, 112.5 degrees and so on, which leaves
            // the front and back, at 90 and 270, free for the faces. They lean up and down by
            // turns.
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / 8);
            var outward = new Vector3(cos, i % 2 == 0 ? .45f : -.45f, sin);
            ball.Add(Dress.Needle(livery.Rib, 1.7f, 5, outward * 11, outward * 16, outward * 22));
        }
        ball.Add(Dress.Needle(livery.Rib, 1.7f, 5, new(0, 12, 0), new(0, 17, 0), new(0, 23, 0)), Dress.Needle(livery.Rib, 1.7f, 5, new(0, -12, 0), new(0, -17, 0), new(0, -23, 0)));
        // The second face is moved out to the front like the first and only then turned, which
        // carries it round to the back.
        ball.Add(Mask.Token(livery).Scale(1.35f).Move(0, 0, 11.6f), Mask.Token(livery).Scale(1.35f).Move(0, 0, 11.6f).RotY(180));
        return new ModelData([Node(name, -1, Vector3.Zero, ball, 12)], []);
    }

    /// <summary>A tower that swings two beams like the seats of a merry-go-round. The level makes it five times as large.</summary>
    public static ModelData Carousel()
    {
        var livery = Livery.Host;
        var tower = Solid.Lathe(AlienPaints.Iron, 10, (0, -14), (13, -14), (11, -2), (7, 6), (5, 22), (4.6f, 36), (6, 40), (0, 41));
        for (int i = 0; i < 5; i++)
        {
            tower.Add(
                Dress.Needle(AlienPaints.IronPlain, 2.2f, 5, new Vector3(5, 26, 0), new Vector3(13, 12, 0), new Vector3(20, -12, 0))
                .RotY(i * 72));
        }
        tower.Add(Solid.Lathe(AlienPaints.Window, 10, (4.9f, 25), (5.3f, 26), (5.1f, 28), (4.7f, 29)));
        // The roof is built about its own origin, since its node lifts it to 42, just above the
        // tower's top at 41.
        var roof = Dress.Fan(livery, 24, 0, 360, _ => 17, .16f, .16f, .12f).RotX(90).Move(0, 8, 0);
        roof.Add(Dress.Lantern(livery.Coat, livery.Stripe, 9, .12f, (0, -3), (5, -2), (6.4f, 2), (4, 7), (1, 13), (0, 16)));
        foreach (int side in (int[])[-1, 1])
        {
            roof.Add(Solid.Tube(livery.Rib, .7f, 5, new(side * 4, 3, 0), new(side * 15, 0, 0)));
            // Both pieces are lathed upright, then tipped so that their tops point away from the
            // axis: to +x for side 1, to -x for side -1. The flame ends at 16 + 4.7 = 20.7, just
            // short of the beam's node at 21.
            roof.Add(Solid.Lathe(livery.Coat, 8, (0, -3), (2.4f, -2), (2.9f, 1), (2, 3.6f)).RotZ(-90 * side).Move(side * 16, 0, 0), Solid.Lathe(Livery.Fire, 8, (1.9f, 3.2f), (1, 4.4f), (0, 4.7f)).RotZ(-90 * side).Move(side * 16, 0, 0));
        }
        // Turns +z to +x for 90 and to -x for -90, so each beam's node faces outward.
        Quaternion Aside(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * MathF.PI / 180);
        // The second argument is the parent's place in this list, so the order matters: both beams
        // name 1, the roof, and swing with it.
        return new ModelData(
        [
            Node("L5Base03Prefab", -1, Vector3.Zero, tower, 14),
            Node("ChildrenRotate", 0, new Vector3(0, 42, 0), roof, 14),
            Node("LaserEnemy1", 1, new Vector3(21, 0, 0), null, 0, Aside(90)),
            Node("LaserEnemy2", 1, new Vector3(-21, 0, 0), null, 0, Aside(-90)),
        ], []);
    }
}
