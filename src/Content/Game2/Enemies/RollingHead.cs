using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>The guest who lost his body: a paper lantern with a grin on either side, hooped with spikes. It rolls.</summary>
internal static class RollingHead
{
    private const float Radius = 14;

    public static Rig Build(string name, Livery c)
    {
        var rig = new Rig("R", "L");
        rig.Add(name, null, Vector3.Zero);
        var center = new Vector3(0, Radius, 0);
        rig.Add("Boule", name, center, Body(c).Move(center));
        Mask.Wear(rig, "Boule", center + new Vector3(0, 0, Radius - 3.4f), 1.15f, c);
        Mask.Wear(rig, "Boule", center - new Vector3(0, 0, Radius - 3.4f), 1.15f, c, turn: 180, suffix: " behind");
        return rig;
    }

    private static Solid Body(Livery c)
    {
        // Pleats run around the axle, so that the eye can follow the rolling.
        const int rows = 9;
        var profile = new (float, float)[rows];
        for (int i = 0; i < rows; i++)
        {
            float angle = MathF.PI * i / (rows - 1);
            profile[i] = ((Radius - 1.6f) * MathF.Sin(angle), -(Radius - 1.6f) * MathF.Cos(angle));
        }
        var body = Dress.Lantern(c.Coat, c.Stripe, 12, .1f, profile).RotZ(90);
        // Two hoops with studs, and lamps in the hubs.
        for (int i = 0; i < 10; i++)
        {
            float turn = 36 * i;
            foreach (float x in (ReadOnlySpan<float>)[-7.4f, 7.4f])
                body.Add(Dress.Needle(c.Rib, 1.3f, 5, new(x, 9, 0), new(x, 11.4f, 0), new(x * 1.1f, Radius, 0)).RotX(turn));
        }
        return body.Add(Ball(Livery.Ember, 2.6f, 8).Move(Radius - 2.4f, 0, 0), Ball(Livery.Ember, 2.6f, 8).Move(2.4f - Radius, 0, 0));
    }
}
