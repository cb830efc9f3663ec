/*
 * Lays the second level's brook into an arrangement: first a sheet of water cut into slices, then
 * stones and reeds in pieces 150 deep. Each mesh is built relative to its own start in depth and
 * put back there when it is added, while its x stays that of the world.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>The brook: its water, the stones in and beside it, and the reeds.</summary>
internal static class BrookWater
{
    private const float HalfWidth = 56;
    private static readonly Paint Deep = new(0x1E4438, .9f);

    public static void Fill(Arrangement room)
    {
        var course = Level2.Course;
        // It springs from the ground at one end and ends in a pond at the other.
        float Level(float z) => course.SectionAt(z).Bottom - 5;
        // Widening comes before shifting, so the sheet spreads evenly about the brook's own
        // middle: towards the pond from 56 to 56 * 1.35 = 75.6 on each side.
        var water = Skin.Ground(Deep, (_, z) => Level(z), -HalfWidth, HalfWidth, Level2.Brook - 20, Level2.Ruins - 40, 12)
            .Warp(p => p with { X = p.X * (1 + .35f * Field.Step(6150, 6320, p.Z)) + Level2.BrookAt(p.Z) + course.CenterAt(p.Z).X }).ToMesh();
        foreach (ref var v in water.Vertices.AsSpan()) v.Color = v.Color with { A = 205 };
        foreach (var (z, part) in water.Slices(250))
            room.Add(part.Move(new Vector3(0, 0, -z)).ToData(SurfaceKind.Water), new Vector3(0, 0, z));

        // The step equals the depth that Banks covers; a different one would leave gaps or double
        // the stones.
        for (float z = Level2.Brook; z < Level2.Ruins; z += 150) room.Add(Banks(z), new Vector3(0, 0, z), reach: 420);
    }

    private static MeshData Banks(float from)
    {
        var reeds = new Cards(ForestPaints.Creeper, (int)from);
        var stones = new List<Mesh>();
        foreach (var p in Scatter.Points((int)from + 5, 600, new(-HalfWidth - 14, from), new(HalfWidth + 14, from + 150), 11, (off, z) => 0))
        {
            // Noise shares out the places: above .12 a stone, below 0 a reed if it is near the
            // water's edge, otherwise nothing.
            float lot = SpatialNoise.At(p.X / 3, 5, p.Z / 3), off = MathF.Abs(p.X);
            var place = ForestGround.Place(p.X + Level2.BrookAt(p.Z), p.Z);
            if (lot > .12f)
            {
                // A lot of .5 gives 1.5 + 2.25 = 3.75, or 5.25 at the edge; both get the middle
                // level of detail.
                float size = 1.5f + 9 * lot * lot + (off is > 30 and < 54 ? 1.5f : 0);
                int seed = (int)(p.X * 13 + p.Z * 7);
                stones.Add(Skin.Boulder(ForestPaints.Rock, seed, new Vector3(size * 1.5f, size, size * 1.2f), size > 7 ? 2 : size > 2.6f ? 1 : 0)
                    .Apply(Matrix4x4.CreateRotationY(seed) * Matrix4x4.CreateTranslation(place + new Vector3(0, size * .3f, -from))).ToMesh());
            }
            else if (off is > 38 and < 62 && lot < 0)
            {
                var tint = Vector3.Lerp(Paint.Hex(0x4E7034), Paint.Hex(0x8E9A48), .5f + .5f * SpatialNoise.At(p.X, 2, p.Z));
                reeds.Tuft(place - new Vector3(0, 1, from), 8, 1.5f, 13, .4f, tint);
            }
        }
        return Mesh.ToData((SurfaceKind.Solid, Mesh.Join(stones)), (SurfaceKind.Foliage, reeds.ToMesh()));
    }
}
