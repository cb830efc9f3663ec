/*
 * Scatters 46 short shafts of light behind the origin, towards -z, and returns them as one mesh.
 * The fixed seed repeats the same wake each time, but an added or reordered draw changes what
 * follows it.
 */
using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.Alien;

/// <summary>What the skate throws up behind it: drops of light, drawn out by speed.</summary>
internal static class SkateWake
{
    public static Mesh Build()
    {
        var random = new Random(5);
        var air = new Air();
        for (int i = 0; i < 46; i++)
        {
            // Alternates -1 and 1, so each side gets 23.
            float side = i % 2 * 2 - 1;
            float back = 14 + 66 * random.NextSingle();
            float lift = MathF.Sqrt(back) * (.3f + 1.5f * random.NextSingle());
            var at = new Vector3(side * (5 + back * (.10f + .26f * random.NextSingle())), -3 + lift, -back);
            var along = Vector3.Normalize(new Vector3(side * .24f, .16f, -1)) * (5 + 11 * random.NextSingle());
            air.Shaft(at, at + along, .5f, .25f, new Vector3(1, .62f, .25f), 3.4f, 2);
        }
        return air.ToMesh();
    }
}
