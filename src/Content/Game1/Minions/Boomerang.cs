/*
 * Models the boomerang as an empty root and one child, "c0", with all the geometry. The right arm
 * is built flat as five hulls along a bent line, each doubled to the left, and the finished bend
 * is then tipped up. The nose and guns are added only after that turn, so they keep pointing
 * ahead.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Minions.MinionPaints;
using static Tarvik.Content.Models.Minions.MinionParts;

namespace Tarvik.Content.Models.Minions;

/// <summary>A boomerang: one bent blade, striped like a wasp, with an eye in its bend.</summary>
internal static class Boomerang
{
    private static readonly MinionPaints C = new(Armour(0xF4B81E, .64f), Armour(0x1C1E24, .6f, .3f), Palette.Steel, Lamp(0xFF3038, .55f));

    public static Rig Build()
    {
        var rig = new Rig();
        rig.Add("boomerang", null, Vector3.Zero);
        // Segments of the right arm sweep back from the bend and rise a little to the tip.
        var body = new Solid();
        Vector2[] line = [new(0, 1.4f), new(3.4f, .2f), new(6.4f, -2.6f), new(8.8f, -6), new(10.8f, -9.8f), new(12, -13.6f)];
        // Six points give five links. The lone i == 4 below marks the last one, which narrows to
        // the tip, so it has to follow any change in the number of points.
        for (int i = 0; i + 1 < line.Length; i++)
        {
            var (a, b) = (line[i], line[i + 1]);
            var along = Vector2.Normalize(b - a);
            var side = new Vector2(-along.Y, along.X);
            float wa = 2.7f - i * .3f, wb = i == 4 ? .3f : wa - .2f, y = i * .34f;
            // Maps a point on the line to space: positive across leads to the front edge, and the
            // Y of the flat vectors becomes z.
            Vector3 At(Vector2 p, float across, float height) => new(p.X + side.X * across, height, p.Y + side.Y * across);
            // The far end reaches .3 beyond its point, so that neighbouring links overlap where
            // the line bends.
            var link = Hull(i % 2 == 0 ? C.Shell : C.Second, .12f,
                At(a, wa, y), At(a, wa * .1f, y + 1.1f), At(a, -wa, y + .3f), At(a, 0, y - .8f), At(b + along * .3f, wb, y + .3f),
                At(b + along * .3f, wb * .1f, y + 1.2f), At(b + along * .3f, -wb, y + .5f), At(b + along * .3f, 0, y - .4f));
            body.Add(link.Both());
            if (i is > 0 and < 4)
            {
                // Turns the strip's long z axis onto the blade's cross direction, about 43 degrees
                // for i = 1, before moving it to the joint. It lies just above the ridge at y +
                // 1.1.
                body.Add(
                    Box(C.Light, 0, 0, y + 1.15f, 0, .45f, .5f, wa).RotY(MathF.Atan2(side.X, side.Y) * 180 / MathF.PI).Move(a.X, 0, a.Y)
                    .Both());
            }
            if (i is 1 or 3)
            {
                // A tooth on the front edge: its foot is sunk .3 into the blade and its point
                // stands 1.1 out.
                body.Add(
                    Hull(
                        C.Trim, .05f, At(a, wa - .3f, y), At(b, wb - .3f, y), At(a, wa - .3f, y + .4f), At(b, wb - .3f, y + .4f),
                        At((a + b) / 2, wa + 1.1f, y + .2f))
                    .Both());
            }
        }
        // It flies upright like a thrown one: the whole bend is seen from ahead and from behind.
        body.RotX(58).Move(0, -5.6f, 0);
        // Built level, and lowered by the same 5.6 as the tipped blade so that it stays in the
        // bend.
        var nose = SymHull(C.Second, .14f, new(0, 2, -1), new(2.4f, 1.2f, -1), new(2.2f, -.8f, 1), new(0, -1.6f, 0), new(0, 1.4f, 2.6f), new(1.6f, .8f, 2.6f), new(0, 1.4f, -5), new(1.4f, .6f, -5), new(0, -1, -5)).Plate(Vector3.UnitY, .4f, .2f, C.Shell);
        body.Add(nose.Add(Eye(C, 1.5f).Move(0, .1f, 2.6f), Jet(C.Shell, 1.3f, 2.4f).Move(0, .2f, -6.6f)).Move(0, -5.6f, 0));
        // Guns where the arms bend.
        body.Add(Lathe(Iron, 8, (0, -2), (.7f, -2), (.7f, 2.4f), (.5f, 2.6f), (0, 2.3f)).Repaint(Vector3.UnitY, C.Light, .9f).RotX(90).Move(9.9f, .4f, -2).Both());
        rig.Add("c0", "boomerang", Vector3.Zero, body);
        return rig;
    }
}
