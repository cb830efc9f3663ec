using System.Numerics;
using Tarvik.Content.Game2.Enemies;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Turrets.TurretModule;

namespace Tarvik.Content.Game2.Turrets;

/// <summary>
/// Over these the army's worlds talk with each other: a paper fan as wide as a village, spread towards the sky on three
/// closed ones, with a lantern that hears.
/// </summary>
internal static class GreatFan
{
    private const float Height = 640;

    public static ModelData Build()
    {
        var livery = Livery.Guest with { Lining = Livery.Guest.Face.Dim(.72f), Rib = Livery.Host.Rib };
        var legs = new Solid();
        for (int i = 0; i < 3; i++)
        {
            // Each is a closed fan: sticks side by side, spread a little at the foot.
            for (int k = -2; k <= 2; k++)
            {
                var foot = new Vector3(k * 26, -140, 250);
                legs.Add(
                    Solid.Tube(
                        k % 2 == 0 ? livery.Coat : livery.Stripe, t => 17 - 8 * t, 5, foot, new Vector3(k * 13, Height * .45f, 92),
                        new Vector3(k * 5, Height, 12))
                    .RotY(i * 120 + 60));
            }
        }
        foreach (var (y, r) in ((float, float)[])[(100, 186), (288, 118), (480, 74)])
            legs.Add(Solid.Lathe(livery.Rib, 15, (r, y - 9), (r + 12, y), (r, y + 9), (r - 9, y)));
        legs.Add(Solid.Lathe(livery.Coat, 12, (0, Height - 44), (44, Height - 36), (58, Height), (36, Height + 34), (0, Height + 42)));

        // A shallow cone, so that the sticks lie in their folds as in a flat one.
        var dish = Dress.Fan(livery, 30, 0, 360, _ => 34, .1f, .05f, .06f).Warp(p => p with { Z = p.Z + .3f * new Vector2(p.X, p.Y).Length() }).Scale(10);
        dish.Add(Mask.Token(livery).Scale(15).Move(0, 0, 26));
        for (int i = 0; i < 3; i++)
            dish.Add(Solid.Tube(livery.Rib, 4.5f, 4, new Vector3(0, 250, 70), new Vector3(0, 20, 300)).RotZ(i * 120));
        dish.Add(Dress.Lantern(Livery.Fire, livery.Stripe, 9, .14f, (0, -40), (22, -32), (34, -8), (34, 8), (22, 32), (0, 40)).RotX(90).Move(0, 0, 310));
        dish.RotX(-38).Move(0, Height + 60, 30);
        return new ModelData([Node("BigAntennaPrefab", -1, Vector3.Zero, legs, 120), Node("Fan", 0, Vector3.Zero, dish, 120)], []);
    }
}
