/*
 * Builds the avenue as a model by cutting the level's course into pieces of equal share. For each
 * piece Build makes a road node and, where trees find room, a tree node, both placed at the
 * piece's middle on the ground. AddRoad, AddSquare and Trees draw through one function, At, which
 * turns a share along the piece, a distance aside and a height into a point relative to that
 * middle. IsFree compares with the level's things and course in world space, so its callers add
 * the middle back first.
 */
using System.Numerics;
using Tarvik.Content.Game2.Courses;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.City.GardenCityPaints;

namespace Tarvik.Content.Game2.City;

/// <summary>
/// The avenue along which one comes through the city: a dark road with a band of blue tiles and tram rails, leaves in its
/// gutters, trees on both sides. It follows the level's course, also below the houses on whose roofs one lands.
/// </summary>
internal static class Boulevard
{
    private const float Grid = 3000;
    private const float KerbAside = 366;
    private const float TreeAside = 440;
    /// <summary>
    /// Goes into Piece eight times (1800 / 225), which gives eight trees on each side of a piece.
    /// </summary>
    private const float BetweenTrees = 225;
    private const int Clumps = 4;

    /// <summary>So high the course is over the roofs, and no tree is in its way.</summary>
    private const float OverRoofs = 420;

    /// <summary>Small steps upwards, or the layers would flicker from far away. Nobody notices them under his feet.</summary>
    private const float RoadHeight = 4.8f, LineHeight = 5.4f, LeafHeight = 5.8f;

    private const float Piece = 1800;
    private const int Steps = 18;

    private static readonly Paint Road = new(0x565E8C, .42f, .10f, 0, Surfaces.Masonry, 62);

    public static ModelData Build()
    {
        var course = LevelCourses.City;
        var things = Placement.Read("level1.csv");
        // Rounds down, so a piece is never shorter than Piece: a length of 10000 gives 5 pieces of
        // 2000. A course shorter than 1800 gives no nodes.
        int pieces = (int)(course.Length / Piece);
        var nodes = new List<NodeData>();
        for (int i = 0; i < pieces; i++)
        {
            float from = (float)i / pieces, to = (i + 1f) / pieces;
            var middle = course.At((from + to) / 2, out _) with { Y = 0 };
            // Here t runs from 0 to 1 within the piece, but AddSquare also goes a little beyond
            // either end. The height replaces the course's own, so the road stays on the ground
            // while the course climbs over roofs. The course must not point straight up, or right
            // would be a normalized zero vector.
            Vector3 At(float t, float aside, float height)
            {
                var place = course.At(from + (to - from) * t, out var ahead);
                var right = Vector3.Normalize(new Vector3(ahead.Z, 0, -ahead.X));
                return place with { Y = height } + right * aside - middle;
            }
            var road = new Solid();
            AddRoad(road, At, i);
            AddSquare(road, At, middle);
            nodes.Add(new NodeData($"Road {i}", -1, middle, Quaternion.Identity, Vector3.One, Mesh.From(road).ToData()));
            if (Trees(At, middle, course, things, i) is { } trees) nodes.Add(trees);
        }
        return new ModelData([.. nodes], []);
    }

    private static void AddRoad(Solid road, Func<float, float, float, Vector3> at, int piece)
    {
        // Lays a strip of 18 quads between two edges that may change along the way. Left must stay
        // smaller than right, as the order of the corners makes the faces look up; swapped edges
        // would turn them down.
        void Band(Paint paint, Func<float, float> left, Func<float, float> right, float height)
        {
            for (int k = 0; k < Steps; k++)
            {
                float a = (float)k / Steps, b = (k + 1f) / Steps;
                road.Faces.Add(
                    new Face(
                        [at(a, left(a), height), at(b, left(b), height), at(b, right(b), height), at(a, right(a), height)], paint,
                        new SmoothGroup()));
            }
        }
        void Line(Paint paint, float aside, float width) => Band(paint, _ => aside - width / 2, _ => aside + width / 2, LineHeight);

        Band(Road, _ => -KerbAside, _ => KerbAside, RoadHeight);
        Line(Inlay, 0, 44);
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            // Brass would be white in the sun and orange in each shadow that runs over it.
            Line(Stone, side * 27, 6);
            foreach (float x in (ReadOnlySpan<float>)[88, 128]) Line(Steel, side * x, 5);
            Line(White, side * 250, 8);
            // Covers 365 to 383 aside, so it overlaps the road's edge at 366 by 1 and leaves no
            // gap.
            Line(Stone, side * (KerbAside + 8), 18);
            // What the wind has swept together: a ragged heap that comes and goes.
            float Heap(float t) =>
                KerbAside - 4 - 82 * MathF.Max(
                    0,
                    .45f + .75f * SpatialNoise.At((piece + t) * 7.3f, side * 5, 3) + .30f * SpatialNoise.At((piece + t) * 23, side * 5, 8));
            // Heap gives the inner edge, at most 362, so the strip is at least 4 wide and its
            // edges never cross. Its noise is read at piece + t, which is the same number at the
            // end of one piece and the start of the next, so the heaps join up. On the other side
            // the edges are negated and change places to keep left below right.
            if (side > 0) Band(Lawn, Heap, _ => KerbAside, LeafHeight);
            else Band(Lawn, _ => -KerbAside, t => -Heap(t), LeafHeight);
        }
    }

    /// <summary>Where two of the city's streets cross: rings of tiles, and stripes for who goes on foot.</summary>
    private static void AddSquare(Solid road, Func<float, float, float, Vector3> at, Vector3 middle)
    {
        // Samples the piece for the point nearest to a crossing, which lies wherever world X and Z
        // are both multiples of Grid. A point at (2900, 6100) is measured against (3000, 6000) and
        // is 141 away.
        float nearest = float.MaxValue, there = 0;
        for (float t = 0; t < 1; t += .02f)
        {
            var place = at(t, 0, 0) + middle;
            float distance = Vector2.Distance(
                new(place.X, place.Z), new(MathF.Round(place.X / Grid) * Grid, MathF.Round(place.Z / Grid) * Grid));
            if (distance < nearest) (nearest, there) = (distance, t);
        }
        // Beyond 330 the course passes no crossing. A minimum at the first or the last samples
        // means that the nearest point may lie beyond this piece, so nothing is drawn for it here.
        if (nearest > 330 || there is < .01f or > .97f) return;
        void Ring(Paint paint, float inner, float outer)
        {
            const int corners = 28;
            // Dividing by Piece turns the radius into a share, so a radius of 190 reaches about
            // .106 along. The ring therefore bends with the course. Its height of 5.55 lies
            // between the lines at 5.4 and the leaves at 5.8.
            Vector3 Corner(int k, float radius) =>
                at(
                    there + MathF.Cos(k * MathF.Tau / corners) * radius / Piece, MathF.Sin(k * MathF.Tau / corners) * radius,
                    LineHeight + .15f);
            for (int i = 0; i < corners; i++)
            {
                road.Faces.Add(
                    new Face([Corner(i, inner), Corner(i, outer), Corner(i + 1, outer), Corner(i + 1, inner)], paint, new SmoothGroup()));
            }
        }
        Ring(Inlay, 120, 190);
        Ring(Stone, 196, 205);
        Ring(Inlay, 318, 338);
        foreach (float end in (ReadOnlySpan<float>)[-1, 1])
        {
            // The stripes start at 430, clear of the outermost ring at 338. Near and far are then
            // put in ascending order, because for the end at -1 they come out reversed and the
            // faces would look down.
            float near = there + end * 430 / Piece, far = there + end * 520 / Piece;
            (near, far) = (MathF.Min(near, far), MathF.Max(near, far));
            for (int i = 0; i < 13; i++)
            {
                // Thirteen stripes of 28 with gaps of 28 reach from -350 to 350, even about the
                // road's middle.
                float x = -350 + i * 56;
                road.Faces.Add(new Face([at(near, x, LineHeight + .1f), at(far, x, LineHeight + .1f), at(far, x + 28, LineHeight + .1f), at(near, x + 28, LineHeight + .1f)], White, new SmoothGroup()));
            }
        }
    }

    private static NodeData? Trees(
        Func<float, float, float, Vector3> at, Vector3 middle, Courses.Course course, Placement[] things, int piece)
    {
        var wood = new Solid();
        Grove crowns = new(31 + piece), farCrowns = new(32 + piece);
        int count = (int)(Piece / BetweenTrees);
        for (int i = 0; i < count; i++)
        {
            foreach (float side in (ReadOnlySpan<float>)[-1, 1])
            {
                // The half step keeps trees off the piece's ends, so neighbouring pieces never
                // plant two on the same spot.
                var foot = at((i + .5f) / count, side * TreeAside, 0);
                if (!IsFree(foot + middle, course, things)) continue;
                wood.Add(Solid.Lathe(Bark, 5, (8, 0), (5, 34), (4, 70)).Move(foot));
                crowns.Crown(foot + Vector3.UnitY * 98, 50, 12);
                farCrowns.Crown(foot + Vector3.UnitY * 90, 56, 3);
            }
        }
        // A refused clump has drawn two numbers and a planted one seven, so moving a thing in the
        // level can also shift the later clumps of its piece.
        var random = new Random(piece);
        for (int i = 0; i < Clumps; i++)
        {
            // In the gardens they stand together.
            float along = (i + random.NextSingle()) / Clumps, aside = (i % 2 * 2 - 1) * (660 + 620 * random.NextSingle());
            var middleOfClump = at(along, aside, 0);
            if (!IsFree(middleOfClump + middle, course, things)) continue;
            for (int k = 0; k < 5; k++)
            {
                // Each tree turns 2.4 radians on from the last and stands 42 farther out, from 34
                // to 202, which spreads the five without rows. Only the clump's middle has been
                // tested with IsFree.
                var (sin, cos) = MathF.SinCos(k * 2.4f + i);
                var foot = middleOfClump + new Vector3(cos, 0, sin) * (34 + 42 * k);
                float size = 46 + 34 * random.NextSingle();
                wood.Add(Solid.Lathe(Bark, 5, (9, 0), (6, 34), (4, size * 1.3f)).Move(foot));
                crowns.Crown(foot + Vector3.UnitY * size * 1.8f, size, 12);
                farCrowns.Crown(foot + Vector3.UnitY * size * 1.7f, size * 1.12f, 3);
            }
        }
        // Trunks and crowns are always added together, so no wood means no crowns either, and
        // Build then leaves the node out.
        if (wood.Faces.Count == 0) return null;
        var trees = Mesh.ToData((SurfaceKind.Solid, Mesh.From(wood)), (SurfaceKind.Foliage, crowns.ToMesh()));
        return new NodeData(
            $"Trees {piece}", -1, middle, Quaternion.Identity, Vector3.One, trees, Plain: farCrowns.ToMesh().ToData(SurfaceKind.Foliage),
            PlainFrom: 2600);
    }

    /// <summary>They fill a house's plot.</summary>
    private static readonly string[] OnHousePlots = ["ArcdetriomphePrefab", "DomePrefab", "FountainAPrefab", "HighwayPrefab", "MonumentPrefab"];

    /// <summary>No house is there, nothing that one must see, and no other stretch of the course.</summary>
    private static bool IsFree(Vector3 place, Courses.Course course, Placement[] things)
    {
        const float halfHouse = 560, aroundThings = 130;
        foreach (var thing in things)
        {
            // Undoes the thing's rotation, so that a turned house can be tested as a box along its
            // own axes.
            var off = Vector3.Transform(place - thing.Position, Quaternion.Conjugate(thing.Rotation));
            // The houses are all made on the same plot.
            bool isHouse = thing.Kind.StartsWith("Build", StringComparison.Ordinal) || Array.IndexOf(OnHousePlots, thing.Kind) >= 0;
            // A house blocks a square of 560 to each side, times its scale. Other things block a
            // circle of 130, unless they are the named rail or stand at 300 or higher: one that is
            // 100 and 80 off is 128 away and blocks.
            if (isHouse ? MathF.Abs(off.X) < halfHouse * thing.Scale.X
                && MathF.Abs(off.Z) < halfHouse * thing.Scale.Z : thing.Kind != "guardRailSPrefab" && thing.Position.Y < 300
                && new Vector2(off.X, off.Z).Length() < aroundThings)
            {
                return false;
            }
        }
        // Walks the whole course in about a thousand steps for each spot, which makes this the
        // costly test, so it comes last. The limit of 390 is 50 less than TreeAside; otherwise the
        // avenue's own trees could be refused in slight bends.
        for (float share = 0; share < 1; share += .001f)
        {
            var way = course.At(share, out _);
            if (way.Y < OverRoofs && Vector2.Distance(new(way.X, way.Z), new(place.X, place.Z)) < TreeAside - 50) return false;
        }
        return true;
    }
}
