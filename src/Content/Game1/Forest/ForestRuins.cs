/*
 * Dresses the course's stone pillars as columns, strews walls and statues beside the avenue, paves
 * the old road and sets up the four rings. Build runs these steps in turn and adds to the room it
 * is given. Overgrown is the common path for columns, strewn pieces and the ring: it bakes the
 * stone, grows leaves on it, tells the room of a plainer version for far off, and returns the near
 * one for the caller to place. Fixed seeds keep the result the same from run to run.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>What the old people left in the forest: an avenue of columns, walls and arches under creepers, and the stone ring.</summary>
internal static class ForestRuins
{
    /// <summary>
    /// Rings of stone stand round the whole way, half sunk into the ground: the goal of each part of the forest, in the sun.
    /// </summary>
    public static readonly (float Z, float Scale)[] Rings = [(2290, 1), (4590, 1.2f), (6710, 1.5f), (8290, 1.4f)];

    private const float RingInner = 136;

    public static void Build(Arrangement room)
    {
        var random = new Random(3);
        // Three tall columns are built once and shared by the tall pillars; shorter pillars each
        // get a piece of their own below.
        var whole = Enumerable.Range(0, 3).Select(i => Overgrown(room, Stonework.Column(i + 3, 128, 8), i, 128, 10)).ToArray();
        foreach (var obstacle in Level2.Course.Obstacles.Where(o => o.Kind == ObstacleKind.Pillar && ForestRoom.IsColumn(o)))
        {
            // The model stands 2 in from either end of its obstacle. One 128 tall leaves 124 and
            // takes a shared column; one 90 tall leaves 86 and gets its own, seeded by its z.
            float height = obstacle.To.Y - obstacle.From.Y - 4;
            var foot = obstacle.From + Vector3.UnitY * 2;
            if (height > 120) room.Add(whole[random.Next(3)], foot, random.Next(4) * 90);
            else
            {
                room.Add(
                    Overgrown(room, Stonework.Column((int)foot.Z, height + 6, 8, false), (int)foot.Z, height, 10), foot,
                    random.Next(4) * 90);
            }
        }
        Strew(room);
        Pave(room);

        var ring = Ring(room);
        foreach (var (z, scale) in Rings)
        {
            var middle = RingMiddle(z, scale);
            room.Add(ring, middle, 0, scale);
            // Offsets grow with the ring, but the last number does not. The lamps stand at -30 in
            // z, on the side where the signs are.
            room.AddLamp(middle + new Vector3(0, RingInner - 14, -30) * scale, new Vector3(.1f, .7f, .5f), 110);
            room.AddLamp(middle + new Vector3(-RingInner + 10, 10, -30) * scale, new Vector3(.1f, .7f, .5f), 100);
            room.AddLamp(middle + new Vector3(RingInner - 10, 10, -30) * scale, new Vector3(.1f, .7f, .5f), 100);
        }
    }

    /// <summary>
    /// The middle lies 74 above the course's bottom while the opening's radius is 136, both times
    /// the scale, so the opening's lowest 62 are below that level.
    /// </summary>
    public static Vector3 RingMiddle(float z, float scale) =>
        Level2.Course.CenterAt(z) with { Y = Level2.Course.SectionAt(z).Bottom + 74 * scale };

    /// <summary>
    /// Looks at z only, so it covers the full width: with 55, the ring at 2290 claims everything
    /// between 2235 and 2345.
    /// </summary>
    public static bool IsAtRing(float z, float apart) => Rings.Any(r => MathF.Abs(z - r.Z) < apart);

    /// <summary>The old road to the gate: flagstones that the ground has tilted, with gaps.</summary>
    private static void Pave(Arrangement room)
    {
        var patches = Enumerable.Range(0, 4).Select(seed =>
        {
            var random = new Random(seed);
            var slabs = new Solid();
            // Twelve places in three rows of four, about a quarter left empty. Stones are at most
            // 12.4 wide on a 13.2 grid, so gaps remain, and a patch is 39.6 long, which fits the
            // 39.8 step along the road. Stone 5 lands in column 1, row 1, at x -6.6 and z 0.
            for (int i = 0; i < 12; i++)
            {
                if (random.Next(4) == 0) continue;
                var size = new Vector3(12.4f, 3, 12.4f) * (.9f + .1f * random.NextSingle());
                slabs.Add(Solid.Box(i % 5 == 0 ? Stonework.Carved : Stonework.Smooth, .5f, Vector3.Zero, size)
                    .RotX(random.Next(-3, 4)).RotZ(random.Next(-3, 4)).Move((i % 4 - 1.5f) * 13.2f, -.9f + .8f * random.NextSingle(), (i / 4 - 1) * 13.2f));
            }
            return Stonework.Piece(room, slabs, 8, 0, plainFrom: 300);
        }).ToArray();
        int next = 0;
        for (float z = Level2.Ruins + 30; z < ForestArena.GateZ + 100; z += 39.8f)
        {
            var here = ForestGround.Place(ForestGround.PathAt(z), z);
            var ahead = ForestGround.Place(ForestGround.PathAt(z + 20), z + 20) - here;
            var right = ForestGround.Place(ForestGround.PathAt(z) + 20, z) - here;
            // CreateWorld takes forward as -Z, so ahead is negated to turn the patch's +Z along
            // the road. Ahead crossed with right points up; swapped, the patch would lie upside
            // down.
            var turn = Matrix4x4.CreateWorld(Vector3.Zero, -Vector3.Normalize(ahead), Vector3.Normalize(Vector3.Cross(ahead, right)));
            room.Add(patches[next++ % patches.Length], here, Quaternion.CreateFromRotationMatrix(turn), Vector3.One, reach: 700);
        }
    }

    /// <summary>Walls, arches, watchmen and rubble on both sides of the avenue.</summary>
    private static void Strew(Arrangement room)
    {
        // The order matters: the turn below treats places 3 and 4 as the watchmen.
        MeshData[] pieces =
        [
            Overgrown(room, Stonework.Wall(3, 96, 58, 12, .75f), 31, 50, 44),
            Overgrown(room, Stonework.Wall(8, 70, 84, 13, .9f), 32, 60, 32),
            Overgrown(room, Stonework.Wall(5, 26, 62, 22, .1f).Add(Stonework.Wall(6, 26, 62, 22, .1f).Move(74, 0, 0), Stonework.Arch(Stonework.Smooth, 25, 37, 20, 11).Move(37, 58, 0)).Move(-37, 0, 0), 33, 90, 50),
            Overgrown(room, TempleGuardian.Build(), 34, 60, 20),
            Overgrown(room, TempleGuardian.Build(hasHead: false), 35, 50, 20),
            Overgrown(room, Stonework.Column(9, 120, 7).RotZ(88).Move(50, 6, 0), 36, 8, 50),
            Overgrown(room, TempleGuardian.Head().Scale(2.4f).RotX(28).RotZ(16).Move(0, -6, 0), 37, 30, 14),
        ];
        int next = 0;
        foreach (var p in Scatter.Points(17, 900, new(-250, Level2.Ruins + 60), new(250, Level2.Avenue + 500), 88, (aside, z) =>
        {
            // Spots reach only 250 to either side, so where half is 212 or more nothing is strewn.
            float half = Level2.Course.SectionAt(z).Half;
            bool isClear = MathF.Abs(aside) > half + 38 && !IsAtRing(z, 80) && ForestRoom.IsFree(aside, z, 50);
            return isClear ? ForestGround.At(aside, z) : null;
        }))
        {
            // Watchmen look at the avenue, walls run along it or across.
            int kind = next++ % pieces.Length;
            // next has already moved on here. With seven pieces, an odd number, a wall that stood
            // at 90 degrees comes back at 0 in the next round, before the noise.
            float turn = kind is 3 or 4 ? (p.X > 0 ? 60 : -60) : 90 * (next % 2) + 24 * SpatialNoise.At(p.X, 2, p.Z);
            room.Add(pieces[kind], ForestGround.Place(p.X, p.Z, -3), turn);
        }
    }

    /// <summary>Stonework with creepers: leaves on its upper rims, ribbons that hang down its sides.</summary>
    public static MeshData Overgrown(Arrangement room, Solid solid, int seed, float height, float width, float maxEdge = 18)
    {
        var stone = Stonework.Baked(solid, maxEdge: maxEdge);
        var random = new Random(seed);
        var leaves = new Cards(ForestPaints.Leaves, seed);
        var ribbons = new Cards(ForestPaints.Creeper, seed + 1);
        // Takes points that face within about 37 degrees of straight up and lie above 35 % of the
        // given height, so bases stay bare. They are vertices of the baked mesh, so maxEdge also
        // affects where growth can sit.
        var tops = stone.Vertices.Where(v => v.Normal.Y > .8f && v.Position.Y > height * .35f).ToArray();
        // A width of 10 gives 7 tufts, 180 gives 41. Stone without such points gets none, and the
        // length test keeps the pick below from indexing an empty array.
        for (int i = 0; i < 5 + width / 5 && tops.Length > 0; i++)
        {
            var at = tops[random.Next(tops.Length)].Position;
            float size = 3 + 4 * random.NextSingle();
            leaves.Mass(
                at, new Vector3(size * 1.3f, size * .6f, size * 1.3f), 7, 3.2f,
                Vector3.Lerp(Paint.Hex(0x5E8032), Paint.Hex(0x9CAA48), random.NextSingle()));
            float drop = 10 + 26 * random.NextSingle(), turn = random.NextSingle() * 3;
            // X counts a tenth, so ribbons hang mostly off the front and back. The added .01 keeps
            // the vector from being zero, which could not be normalized.
            var outward = Vector3.Normalize(new Vector3(at.X * .1f, 0, at.Z) + new Vector3(.01f));
            // A drop of 20 puts the middle 9 below the rim and the ends 10 either way, so the
            // ribbon starts 1 above the edge and no gap shows.
            ribbons.Quad(
                at + outward * 1.5f - Vector3.UnitY * drop * .45f, new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn)) * (1.2f + drop * .05f),
                -Vector3.UnitY * drop / 2, Paint.Hex(0x4A6030), _ => Vector3.Normalize(outward + Vector3.UnitY), _ => .7f);
        }
        var growth = Mesh.Join(leaves.ToMesh(), ribbons.ToMesh());
        var piece = Mesh.ToData((SurfaceKind.Solid, stone), (SurfaceKind.Foliage, growth));
        // The far version has coarser stone but the very same growth, so leaves and ribbons keep
        // their places when one replaces the other.
        var plain = Stonework.Baked(solid.Plain(8), maxEdge: maxEdge * 2);
        room.FromAfar(piece, Mesh.ToData((SurfaceKind.Solid, plain), (SurfaceKind.Foliage, growth)), 330);
        return piece;
    }

    /// <summary>Wedge stones, each second one with a sign that still shines. Its middle is the origin.</summary>
    private static MeshData Ring(Arrangement room)
    {
        const int stones = 26;
        // Degrees from +X through the top: 276 are built, and the open 84 are centred on the
        // bottom, which is sunk.
        const float from = -48, to = 228;
        var ring = Stonework.Arch(Stonework.Smooth, RingInner, RingInner + 34, 40, stones, from, to, 4, 1.2f);
        ring.Add(Stonework.Arch(Stonework.Carved, RingInner + 7, RingInner + 27, 46, stones, from, to, 5, .8f));
        ring.Add(Stonework.Arch(Stonework.Stone, RingInner + 34, RingInner + 44, 28, 34, 20, 160, 6, .8f));
        for (int i = 1; i < stones; i += 2)
        {
            float angle = from + (to - from) * (i + .5f) / stones;
            // Two sides and three heights for the crossbar make six signs, repeating after twelve
            // stones. Each is made at the top of the ring, then turned by angle - 90 to its stone.
            var sign = Solid.Box(Stonework.Rune, .2f, 0, 0, -23.2f, 3, 13, 2).Add(Solid.Box(Stonework.Rune, .2f, i % 4 == 1 ? 3 : -3, i % 3 * 3 - 3, -23.2f, 5, 2.4f, 2));
            ring.Add(sign.Move(0, RingInner + 17, 0).RotZ(angle - 90));
        }
        return Overgrown(room, ring, 77, RingInner * 1.1f, 180, 60);
    }
}
