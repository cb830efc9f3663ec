/*
 * Gathers the whole forest scene in one Arrangement and turns it into model data. Build lays the
 * ground, then lets each further step, from trees to air, add to the same room. PlantTrees grows a
 * few trees of each shape and hands Woods many turned and scaled placings of them. Obstacles and
 * fixtures come from Level2.Course, and ForestRuins also calls IsColumn and IsFree, so both
 * classes agree on which pillars are stone and which spots are open.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>All that is seen of the forest.</summary>
internal static class ForestRoom
{
    private const float Slice = 250;

    /// <summary>
    /// Static fields are set in the order they are written, so both colours must stay above
    /// GoldenOak, or it would copy zeros.
    /// </summary>
    private static readonly Vector3 Gold = Paint.Hex(0xC89A34);
    private static readonly Vector3 Copper = Paint.Hex(0x9A6A2A);

    private static readonly TreeShape Sapling = new(3.6f, 135)
    {
        Bark = ForestPaints.PaleBark,
        Sides = 9,
        Taper = .7f,
        RootSpread = .6f,
        Lean = .09f,
        LimbsFrom = .34f,
        Limbs = 8,
        LimbLength = 7,
        LeafSize = 5.2f,
        Leaves = 22,
        Clump = .74f,
        DarkLeaves = Paint.Hex(0x5F8A34),
        LightLeaves = Paint.Hex(0x97AE48),
    };

    private static readonly TreeShape Oak = new(7.5f, 165);
    private static readonly TreeShape GoldenOak = Oak with { DarkLeaves = Copper, LightLeaves = Gold };
    private static readonly TreeShape Willow = new(6.5f, 120) { LimbsFrom = .45f, Limbs = 7, LimbLength = 5.5f, Beards = 9, Lean = .12f, DarkLeaves = Paint.Hex(0x7A9640), LightLeaves = Paint.Hex(0xB8BE62) };

    /// <summary>In the way of the robot: a bare trunk up to where it can fly.</summary>
    private static readonly TreeShape Mast = new(9, 330) { Taper = .4f, LimbsFrom = .53f, Limbs = 9, LimbLength = 7, Clump = .55f, LeafSize = 9, Leaves = 26, RootSpread = 1.1f, Lean = 0 };

    private static readonly TreeShape Giant = new(26, 430)
    {
        Sides = 24,
        Taper = .5f,
        Roots = 7,
        RootSpread = 1.7f,
        Lean = .02f,
        LimbsFrom = .32f,
        Limbs = 8,
        LimbLength = 3.6f,
        LeafSize = 11,
        Leaves = 44,
        Beards = 5,
    };

    /// <summary>
    /// Goes by place and radius alone: a tree of radius 8 set beyond Ruins would become a column.
    /// Fallen trunks are given 8 as well, so callers also test for Pillar.
    /// </summary>
    public static bool IsColumn(Obstacle obstacle) => obstacle.From.Z > Level2.Ruins && obstacle.Radius == 8;

    /// <summary>Whether something may stand there without being in a fixture's way or hiding it.</summary>
    public static bool IsFree(float aside, float z, float radius)
    {
        float x = Level2.Course.CenterAt(z).X + aside;
        foreach (var f in Level2.Course.Fixtures)
        {
            var place = new Vector3(f.X, 0, f.Z);
            // Heights are zero, so this is distance on the plan. A jet's pad of 80 and a radius of
            // 14 keep 80 * .8 + 14 = 78 clear.
            if (Vector3.Distance(new Vector3(x, 0, z), place) < f.Pad * .8f + radius) return false;
            // Turrets aim at who comes along the course: both must see each other.
            var viewer = Level2.Course.CenterAt(f.Z - 330) with { Y = 0 };
            if (f.Kind == FixtureKind.Turret && Field.Rod(new Vector3(x, 0, z), viewer, place, 20, 20) < radius) return false;
        }
        return true;
    }

    public static ModelData Build()
    {
        var room = new Arrangement("Forest");
        // Moving a slice back by its z and placing it at that z leaves it where it was, but its
        // vertices now count from the slice's own origin.
        foreach (var (z, part) in ForestGround.Slices(Slice)) room.Add(part.Move(new Vector3(0, 0, -z)).ToData(), new Vector3(0, 0, z));
        PlantTrees(room);
        // The share is .75 on dry ground and .45 along the brook, and fades to 0 between 9560 and
        // 9980.
        Undergrowth.Strew(room, Level2.Course, z => .75f - .3f * Level2.Wetness(z) - .75f * Field.Step(9560, 9980, z));
        int seed = 1;
        foreach (var obstacle in Level2.Course.Obstacles.Where(o => o.Kind == ObstacleKind.Beam))
        {
            var (trunk, origin) = FallenTrunk.Build(obstacle, seed++, 55);
            room.Add(trunk, origin);
        }
        BrookWater.Fill(room);
        ForestLife.Fill(room);
        ForestRuins.Build(room);
        ForestArena.Build(room);
        ForestAir.Fill(room, z => z < Level2.Giants ? 9 : z < Level2.Avenue ? 7 : 3);
        return room.Build();
    }

    private static void PlantTrees(Arrangement room)
    {
        var woods = new Woods(room, Slice);
        ForestTree[] saplings = Kinds(Sapling, 1, 3), masts = Kinds(Mast, 21, 2), giants = Kinds(Giant, 31, 2),
            willows = Kinds(Willow, 41, 2);
        // The golden oak must stay last: the props of fallen trunks draw from the first three
        // only, the belts from all four.
        ForestTree[] oaks = [.. Kinds(Oak, 11, 3), .. Kinds(GoldenOak, 14, 1)];
        // One generator serves masts, props and belts in turn, so one more pillar changes the
        // kind, turn or size of trees planted later. Belt positions come from each belt's own seed
        // instead.
        var random = new Random(5);
        foreach (var obstacle in Level2.Course.Obstacles.Where(o => o.Kind == ObstacleKind.Pillar && !IsColumn(o)))
        {
            var tree = masts[random.Next(masts.Length)];
            // A pillar of radius 12 scales a mast of radius 9 by 12 / 9 * 1.05 = 1.4, which leaves
            // the trunk slightly thicker than its obstacle.
            woods.Plant(tree, obstacle.From + Vector3.UnitY * 10, random.Next(360), obstacle.Radius / tree.Radius * 1.05f);
        }

        // What fell across the way leans against two that stand.
        foreach (var trunk in Level2.Course.Obstacles.Where(o => o.Kind == ObstacleKind.Beam))
        {
            var along = Vector3.Normalize(trunk.To - trunk.From);
            foreach (var end in (ReadOnlySpan<Vector3>)[trunk.From - along * 30, trunk.To + along * 30])
            {
                woods.Plant(
                    oaks[random.Next(3)], end with { Y = Level2.Course.GroundAt(end.X, end.Z + 15) - 2, Z = end.Z + 15 }, random.Next(360),
                    1.5f);
            }
        }

        // A belt of trees along both edges of the way: how far off it begins, and how wide it is.
        void Belt(
            int seed, ForestTree[] kinds, float from, float to, float gap, float off, float width, float least, float most,
            bool isNear = true)
        {
            // The number asked for grows with length and shrinks with the square of the gap: belt
            // 1 gets 2350 * 4000 / (46 * 46), cut to 4442. Spots for which the function returns
            // null are dropped.
            foreach (var p in Scatter.Points(seed, (int)((to - from) * 4000 / (gap * gap)), new(-540, from), new(540, to), gap, (aside, z) =>
            {
                float beyond = MathF.Abs(aside) - Level2.Course.SectionAt(z).Half;
                // Behind the arena the wood closes.
                if (z > 10680) beyond += 420 * Field.Step(10680, 10900, z);
                // The avenue opens toward the gate and its watchmen.
                if (z is > 9250 and < ForestArena.GateZ) beyond -= .38f * (z - 9250);
                // At z 9350 the avenue has taken 38 off, so a belt with off 60 begins 98 from the
                // edge.
                bool isClear = beyond > off && beyond < off + width && IsFree(aside, z, 14) && MathF.Abs(z - ForestArena.GateZ) > 70;
                return isClear && !ForestRuins.IsAtRing(z, 55) ? ForestGround.At(aside, z) : null;
            }))
            {
                woods.Plant(
                    kinds[random.Next(kinds.Length)], ForestGround.Place(p.X, p.Z), random.Next(360),
                    least + (most - least) * random.NextSingle(), isNear);
            }
        }
        Belt(1, saplings, -200, Level2.Giants, 46, 5, 100, .8f, 1.3f);
        Belt(2, saplings, -200, Level2.Giants, 60, 105, 260, 1.1f, 1.6f, isNear: false);
        Belt(3, giants, Level2.Giants - 60, Level2.Brook, 150, 52, 90, .8f, 1.25f);
        Belt(4, oaks, Level2.Giants - 60, Level2.Brook, 72, 18, 110, .7f, 1.1f);
        Belt(5, willows, Level2.Brook, Level2.Ruins, 84, 24, 64, .8f, 1.3f);
        Belt(6, oaks, Level2.Brook, Level2.Ruins, 70, 80, 90, .9f, 1.4f);
        Belt(7, oaks, Level2.Ruins, Level2.Avenue, 92, 30, 150, .9f, 1.4f);
        Belt(8, oaks, Level2.Avenue, 10700, 66, 60, 110, 1.1f, 1.7f);
        Belt(9, oaks, Level2.Giants - 60, 12300, 92, 170, 340, 1, 1.7f, isNear: false);
        woods.Finish();
    }

    private static ForestTree[] Kinds(TreeShape shape, int seed, int count) =>
        [.. Enumerable.Range(seed, count).Select(s => ForestTree.Grow(shape, s))];
}
