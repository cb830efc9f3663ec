/*
 * Fills the forest slice by slice with glowing shafts of light and floating dust. Each slice has
 * its own random sequence and two meshes, built relative to a common origin and added to the room
 * with different reaches.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Sunbeams through the canopy, and dust that shines in them.</summary>
internal static class ForestAir
{
    private const float Slice = 250;

    /// <summary>The way of the sunlight.</summary>
    private static readonly Vector3 Down = Vector3.Normalize(new(-.42f, -1, -.50f));

    private static readonly Vector3 Light = new(1, .84f, .46f);

    /// <param name="beams">How many there are in a slice, by depth.</param>
    public static void Fill(Arrangement room, Func<float, int> beams)
    {
        for (float z = 0; z < Level2.Course.Length; z += Slice)
        {
            // Seeded by depth, so a slice doesn't depend on the others; within it, another number
            // of beams also moves the dust.
            var random = new Random((int)z + 9);
            float Any() => random.NextSingle() * 2 - 1;
            var origin = ForestGround.Place(0, z);
            var shafts = new Air();
            // The count is asked for again before each beam, so the function has to give a steady
            // answer for a depth.
            for (int i = 0; i < beams(z); i++)
            {
                var foot = ForestGround.Place(Any() * 170, z + Slice * random.NextSingle(), 4) - origin;
                // Goes back 210 against the light: the upper end lies about 176 higher, 74 towards
                // +x and 88 further on.
                shafts.Shaft(foot - Down * 210, foot, 8 + 12 * random.NextSingle(), 14 + 20 * random.NextSingle(), Light, .32f + .3f * random.NextSingle());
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
