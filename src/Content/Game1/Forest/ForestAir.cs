using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Sunbeams through the canopy, and dust that shines in them.</summary>
internal static class ForestAir
{
    private const float Slice = 250;

    /// <summary>Of each beam. Many lie behind each other: more would fill the picture several times and wash out who flies there.</summary>
    private const int Sheets = 2;

    /// <summary>The way of the sunlight.</summary>
    private static readonly Vector3 Down = Vector3.Normalize(new(-.42f, -1, -.50f));

    private static readonly Vector3 Light = new(1, .84f, .46f);

    /// <summary>The sun falls on each ring, and the air behind it shines: one sees from far away where the way leads.</summary>
    private static void LightGoals(Arrangement room)
    {
        foreach (var (z, scale) in ForestRuins.Rings)
        {
            var middle = ForestRuins.RingMiddle(z, scale);
            var shine = new Air();
            shine.Disc(new Vector3(0, 0, 70), -Vector3.UnitZ, 130 * scale, Light, .30f);
            for (int i = 0; i < 7; i++)
            {
                var foot = new Vector3((i - 3) * 38 * scale, -70 * scale, 26 * MathF.Sin(i * 2.4f));
                shine.Shaft(foot - Down * 330, foot, 14 + i % 3 * 6, 26 + i % 2 * 22, Light, .5f + .2f * MathF.Sin(i * 1.7f), Sheets);
            }
            room.Add(shine.ToMesh().ToData(SurfaceKind.Glow), middle, reach: 1500);
        }
    }

    /// <param name="beams">How many there are in a slice, by depth.</param>
    public static void Fill(Arrangement room, Func<float, int> beams)
    {
        LightGoals(room);
        for (float z = 0; z < Level2.Course.Length; z += Slice)
        {
            var random = new Random((int)z + 9);
            float Any() => random.NextSingle() * 2 - 1;
            var origin = ForestGround.Place(0, z);
            var shafts = new Air();
            for (int i = 0; i < beams(z); i++)
            {
                float aside = Any() * 170, along = z + Slice * random.NextSingle();
                // The sun comes through where the ground is light.
                for (int k = 0; k < 12 && ForestGround.SunAt(aside, along) < .7f; k++)
                    (aside, along) = (Any() * 170, z + Slice * random.NextSingle());
                var foot = ForestGround.Place(aside, along, 4) - origin;
                shafts.Shaft(
                    foot - Down * 230, foot, 8 + 12 * random.NextSingle(), 16 + 24 * random.NextSingle(), Light,
                    .28f + .27f * random.NextSingle(), Sheets);
            }
            room.Add(shafts.ToMesh().ToData(SurfaceKind.Glow), origin, reach: 1100);
            var motes = new Air();
            for (int i = 0; i < 90; i++)
            {
                var at = ForestGround.Place(Any() * 110, z + Slice * random.NextSingle(), 8 + 110 * random.NextSingle()) - origin;
                motes.Mote(at, .12f + .2f * random.NextSingle(), new Vector3(1, .92f, .5f), .8f);
            }
            room.Add(motes.ToMesh().ToData(SurfaceKind.Glow), origin, reach: 170);
        }
    }
}
