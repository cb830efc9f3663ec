using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.CanyonSite;

namespace Tarvik.Content;

/// <summary>Daylight that comes blue through the ice, and white through its clefts.</summary>
internal static class GlacierLight
{
    private static readonly Vector3 ThroughIce = new(.10f, .75f, 1.9f);

    public static void Build(CanyonSite site)
    {
        var random = new Random(6);
        for (float z = Level4.Glacier + 40; z < Level4.Fortress - 20; z += 95)
        {
            foreach (int side in (int[])[-1, 1]) site.Light(At(side * 100, 50 + 60 * random.NextSingle(), z + side * 24), ThroughIce, 170);
        }
        foreach (float z in (float[])[4610, 5010])
        {
            var shafts = new Air();
            for (int i = 0; i < 6; i++)
            {
                var foot = new Vector3(-120 + 200 * random.NextSingle(), 4, 50 * (random.NextSingle() - .5f));
                shafts.Shaft(
                    foot + CanyonRoom.Sun * 250, foot, 12 + 12 * random.NextSingle(), 22 + 22 * random.NextSingle(), new(1, .78f, .56f),
                    .15f + .2f * random.NextSingle(), 2);
            }
            // With a reach it gives way to the camera that flies through it.
            site.Room.Add(shafts.ToMesh().ToData(SurfaceKind.Glow), At(0, 0, z), reach: 1200);
        }
    }
}
