/*
 * Builds the second level's forest as one model. Build lays the ground in slices, sets columns
 * where the course has pillars, scatters saplings, oaks and giants in bands beside the way, adds
 * undergrowth and returns the finished room. Trees go through Woods, which holds the same room, so
 * Finish comes after the last Plant and before room.Build.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>All that is seen of the forest.</summary>
internal static class ForestRoom
{
    private const float Slice = 250;

    private static readonly TreeShape Sapling = new(3.6f, 135)
    {
        Bark = ForestPaints.PaleBark,
        Taper = .7f,
        RootSpread = .6f,
        Lean = .09f,
        LimbsFrom = .34f,
        Limbs = 8,
        LimbLength = 7,
        LeafSize = 3.8f,
        Leaves = 22,
        Clump = .8f,
        Sides = 9,
        DarkLeaves = Paint.Hex(0x5F8A34),
        LightLeaves = Paint.Hex(0xA9BC4E),
    };

    private static readonly TreeShape Oak = new(7.5f, 165);

    private static readonly TreeShape Column = new(9, 330) { Taper = .4f, LimbsFrom = .58f, Limbs = 6, LimbLength = 6.5f, LeafSize = 6, RootSpread = 1.1f, Lean = 0 };

    private static readonly TreeShape Giant = new(24, 430) { Taper = .5f, Roots = 7, RootSpread = 1.7f, Lean = .02f, LimbsFrom = .34f, Limbs = 8, LimbLength = 3.6f, LeafSize = 8, Leaves = 44, Beards = 4 };

    public static ModelData Build()
    {
        var course = Level2.Course;
        var room = new Arrangement("Forest");
        // Each slice is moved back by its z and then placed at z, so its points stay near its own
        // origin and still end up where the ground was modelled.
        foreach (var (z, part) in ForestGround.Slices(course, Slice)) room.Add(part.Move(new Vector3(0, 0, -z)).ToData(), new Vector3(0, 0, z));

        var woods = new Woods(room, Slice);
        ForestTree[] saplings = [ForestTree.Grow(Sapling, 1), ForestTree.Grow(Sapling, 2), ForestTree.Grow(Sapling, 3)];
        ForestTree[] oaks = [ForestTree.Grow(Oak, 11), ForestTree.Grow(Oak, 12), ForestTree.Grow(Oak, 13)];
        ForestTree[] columns = [ForestTree.Grow(Column, 21), ForestTree.Grow(Column, 22)];
        ForestTree[] giants = [ForestTree.Grow(Giant, 31), ForestTree.Grow(Giant, 32)];
        // Shared by the pillars and then the Strew calls in order: an extra draw changes the kind,
        // turn and size of the trees after it.
        var random = new Random(5);
        foreach (var obstacle in course.Obstacles.Where(o => o.Kind == ObstacleKind.Pillar))
        {
            var tree = columns[random.Next(columns.Length)];
            // The factor makes the trunk 5% thicker than the obstacle: radius 18 over a tree
            // radius of 9 gives 2.1.
            woods.Plant(tree, obstacle.From + Vector3.UnitY * 10, random.Next(360), obstacle.Radius / tree.Radius * 1.05f);
        }
        void Strew(int seed, ForestTree[] kinds, float from, float to, float gap, float clear, float width, float least, float most, bool isNear)
        {
            float? Ground(float aside, float z)
            {
                var section = course.SectionAt(z);
                float off = MathF.Abs(aside) - section.Half;
                // Distance counts from the edge of the way, on both sides: clear 4 and width 95
                // keep 4 to 99, and null refuses the rest.
                return off < clear || off > clear + width ? null : course.GroundAt(section.Center.X + aside, z);
            }
            foreach (var p in Scatter.Points(seed, (int)((to - from) * 900 / (gap * gap) * 4), new(-460, from), new(460, to), gap, Ground))
            {
                // The points are scattered along a straight line; adding the course's centre bends
                // them along with it.
                var foot = p with { X = p.X + course.CenterAt(p.Z).X };
                woods.Plant(kinds[random.Next(kinds.Length)], foot, random.Next(360), least + (most - least) * random.NextSingle(), isNear);
            }
        }
        Strew(1, saplings, -200, 2100, 48, 4, 95, .8f, 1.3f, true);
        Strew(4, saplings, -200, 2100, 56, 100, 250, 1.1f, 1.6f, false);
        Strew(2, oaks, 1900, 11800, 68, 16, 110, .8f, 1.4f, true);
        Strew(5, oaks, 1900, 11800, 74, 140, 230, 1, 1.6f, false);
        Strew(3, giants, 2200, 4700, 170, 60, 100, .8f, 1.3f, true);
        Undergrowth.Strew(room, course, _ => .7f);
        woods.Finish();
        return room.Build();
    }
}
