/*
 * Hangs 28 curtains of light beams along the way, one for each 150 units before the deep. Each
 * slice seeds its own Random from z, so a change within one leaves the others alone.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Sunlight that hangs in the water like curtains. There is less of it the deeper the way leads.</summary>
internal static class SeaLight
{
    private const float Slice = 150;
    private const float Surface = 330;

    private static readonly Vector3 Down = -Vector3.Normalize(SeaRoom.Sun);
    private static readonly Vector3 Light = new(.42f, 1, .90f);

    public static void Fill(SeaSite site)
    {
        for (float z = -60; z < Level5.Abyss; z += Slice)
        {
            var random = new Random((int)z + 500);
            float Any() => random.NextSingle() * 2 - 1;
            float deep = Field.Step(Level5.City, Level5.Abyss, z);
            var origin = SeaSite.Foot(0, z);
            var curtain = new Air();
            // Beams hang together in groups, with dark water between them.
            for (int group = 0; group < 2; group++)
            {
                float aside = Any() * 190, along = z + Slice * random.NextSingle();
                for (int i = 0; i < 3; i++)
                {
                    // Made relative to origin, because the finished curtain is placed there.
                    var foot = SeaSite.Foot(aside + i * 30 + Any() * 9, along + Any() * 30) - origin;
                    // From .36 to .66 in the shallows; near the deep only three tenths of that is
                    // left.
                    float strength = (.36f + .30f * random.NextSingle()) * (1 - .7f * deep);
                    // Surface is measured along the slanting beam, so its top lies about 312 above
                    // the foot, not 330.
                    curtain.Shaft(
                        foot - Down * Surface, foot, 5 + 9 * random.NextSingle(), 12 + 22 * random.NextSingle(), Light, strength, 2);
                }
            }
            site.Room.Add(curtain.ToMesh().ToData(SurfaceKind.Glow), origin, reach: 700);
        }
    }
}
