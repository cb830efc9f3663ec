/*
 * Builds a horn and an ear as two nodes, the ear hung at the horn's tip so that it can turn alone.
 * The horn's girth, window bands and side roots follow from the height, while the ear keeps its
 * size however tall the horn is.
 */
using System.Numerics;
using Tarvik.Content.Game2.Alien;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Turrets.TurretModule;

namespace Tarvik.Content.Game2.Turrets;

/// <summary>Horns of dark iron that grew out of the glass, with an ear of petals that turns on top.</summary>
internal static class Listeners
{
    public static ModelData Build(string name, float height, int petals)
    {
        float foot = height * .11f;
        // It starts 60 below the ground and thins to .22 of the foot: for a height of 500, from 55
        // to about 12.
        var horn = Solid.Tube(
            AlienPaints.Iron, t => foot * (1 - .78f * t), 9,
            Solid.Curve(
                3, new Vector3(0, -60, 0), new Vector3(foot * .5f, height * .3f, 0), new Vector3(foot * .3f, height * .7f, foot * .3f),
                new Vector3(0, height, 0)));
        for (int i = 0; i < 4; i++)
        {
            // The same taper as the horn's, but from 1.06, so the bands stand out a little from
            // the iron.
            float y = height * (.24f + .17f * i), r = foot * (1.06f - .78f * y / height);
            horn.Add(Solid.Lathe(AlienPaints.Window, 10, (r, y), (r * 1.12f, y + 2), (r * 1.1f, y + 5), (r * .96f, y + 7)).Move(foot * .35f, 0, 0));
        }
        for (int i = 0; i < 3; i++)
        {
            horn.Add(
                Solid.Tube(
                    AlienPaints.IronPlain, t => foot * .5f * (1.05f - t), 6,
                    Solid.Curve(
                        3, new Vector3(foot * .6f, -40, 0), new Vector3(foot * 2.1f, height * .12f, 0),
                        new Vector3(foot * 1.9f, height * .42f, 0)))
                .RotY(i * 120 + 40));
        }
        var ear = Solid.Lathe(AlienPaints.Star, 10, (0, 6), (7, 10), (8, 17), (0, 23));
        for (int i = 0; i < petals; i++)
        {
            // The sine makes the petal about 4.7 thick at its root, 11.6 just before the middle
            // and 1.3 at the tip.
            var petal = Solid.Tube(
                AlienPaints.Glass, t => 11 * MathF.Sin(MathF.PI * (.12f + .86f * t)) + .6f, 6,
                Solid.Curve(3, new Vector3(6, 2, 0), new Vector3(30, 12, 0), new Vector3(52, 36, 0), new Vector3(58, 70, 0)));
            ear.Add(petal.Scale(1, 1, .8f).RotY(i * 360f / petals));
        }
        ear.Add(Solid.Lathe(AlienPaints.IronPlain, 10, (0, -8), (9, -6), (12, 0), (8, 7), (0, 8)));
        return new ModelData([Node(name, -1, Vector3.Zero, horn, 60), Node("Head", 0, new Vector3(0, height, 0), ear, 40)], []);
    }
}
