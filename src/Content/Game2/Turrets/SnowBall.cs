/*
 * Builds a ball of eight chunks, one for each octant, as separate nodes under an empty root so
 * that each can move alone. The chunks' places are in their points, so every node sits at the
 * origin.
 */
using System.Numerics;
using Tarvik.Content.Game2.Snow;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Turrets;

/// <summary>"SnowBallPrefab": as tall as a robot, of pieces that fly apart. What it rolled over sticks in it.</summary>
internal static class SnowBall
{
    public const float Radius = 34;

    public static ModelData Build()
    {
        var nodes = new List<NodeData> { new("SnowBallPrefab", -1, Vector3.Zero, Quaternion.Identity, Vector3.One, null) };
        for (int i = 0; i < 8; i++)
        {
            // The three bits of i choose the signs of x, y and z: 5 gives (1, -1, 1).
            var side = new Vector3((i & 1) == 0 ? -1 : 1, (i & 2) == 0 ? -1 : 1, (i & 4) == 0 ? -1 : 1);
            var points = new List<Vector3> { side * .4f };
            // Spreads 21 directions over the octant's triangle, those with a + b + c = 5.
            for (int a = 0; a <= 5; a++)
            {
                for (int b = 0; a + b <= 5; b++)
                {
                    var direction = Vector3.Normalize(new Vector3(a, b, 5 - a - b) * side + side * .02f);
                    // Neighbours share their rims: lumps depend on the place alone.
                    points.Add(
                        direction * Radius * (1 + .075f * SpatialNoise.At(direction.X * 2.3f, direction.Y * 2.3f, direction.Z * 2.3f)));
                }
            }
            var chunk = Solid.Hull(SnowPaints.Snow, 0, [.. points]);
            if (i is 2 or 5) chunk.Add(Solid.Box(SnowPaints.RedBoards, .3f, 0, 0, 0, 4, 3, 26).RotX(i * 20).RotY(i * 37).Move(side * Radius * .56f));
            // Runs along the diagonal from about 24 to 44 from the centre, so its end sticks out
            // of the snow.
            if (i is 1 or 6) chunk.Add(Solid.Tube(SnowPaints.Timber, t => 1.6f - t, 5, side * Radius * .4f, side * Radius * .75f));
            nodes.Add(TurretModule.Node($"Chunk {i}", 0, Vector3.Zero, chunk, 12));
        }
        return new ModelData([.. nodes], []);
    }
}
