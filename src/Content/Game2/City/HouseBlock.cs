using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.City.GardenCityPaints;

namespace Tarvik.Content.Game2.City;

/// <summary>Which way a front looks. A quarter turn of the house brings the next one to the street.</summary>
internal enum Side
{
    South,
    West,
    North,
    East,
}

/// <summary>One upright box of a house.</summary>
internal readonly record struct Body(float X, float Z, float Width, float Depth, float Foot, float Top)
{
    public float Length(Side side) => side is Side.South or Side.North ? Width : Depth;

    public float Reach(Side side) => (side is Side.South or Side.North ? Depth : Width) / 2;
}

/// <summary>
/// A whole block of houses as one model: a broad base with a wood on its rim, and houses that stand back behind it. Its
/// four sides differ in height, wall and ornament, so that quarter turns of six models fill a city.
/// </summary>
internal sealed class HouseBlock(string name, int seed)
{
    public static readonly Side[] Around = Enum.GetValues<Side>();

    /// <summary>From here on a plainer block stands for it, in units of the world.</summary>
    private const float PlainFrom = 5600;

    private const float WoodsPlainFrom = 3400;

    public const float TwigReach = 1900;

    /// <summary>Half the width of a block; the pavement runs round it.</summary>
    private const float Half = 550;

    private readonly Solid walls = new();
    private readonly Solid ornaments = new();
    private readonly Grove woods = new(seed);
    private readonly Grove farWoods = new(seed + 1);

    /// <summary>The base that meets the street: arcades of its own on each side, trees at the height at which one flies by.</summary>
    public Body AddBase(float height, Paint wall, params int[] arches) => AddBase(-Half, Half, height, wall, arches);

    /// <summary>One that leaves a part of the block's width to the street.</summary>
    public Body AddBase(float from, float to, float height, Paint wall, params int[] arches)
    {
        var body = Add(new Body((from + to) / 2, 0, to - from, Half * 2, -20, height), wall, 12, Frieze);
        foreach (var side in Around)
        {
            int count = arches[(int)side];
            if (count > 0)
                On(body, side, half => HouseFront.Arches(Stone, -half, half, 0, height - 16, count, 70f / count + 3, 22, ShopGlass));
            else On(body, side, half => HouseFront.Ribs(Stone, -half, half, 0, height - 14, -count, 24, 20));
        }
        Plant(body, 40, 60, .55f, 11, Around);
        return body;
    }

    /// <summary>A box of walls with a deck on top and a cornice round it.</summary>
    public Body Add(Body body, Paint wall, float cornice = 9, Paint? rim = null)
    {
        float x0 = body.X - body.Width / 2, x1 = x0 + body.Width, z0 = body.Z - body.Depth / 2, z1 = z0 + body.Depth;
        walls.Add(Solid.Crate(wall, x0, body.Foot, z0, x1, body.Top, z1, Deck));
        if (cornice > 0)
        {
            AddCourses(body);
            foreach (var side in Around)
            {
                float half = body.Length(side) / 2 + cornice;
                walls.Add(
                    Placed(HouseFront.Slab(rim ?? Stone, -half, half, body.Top - 14, body.Top + 5, 0, cornice, hangs: true), body, side));
            }
        }
        return body;
    }

    /// <summary>Bands that part a high wall into three: rows of equal windows tire the eye.</summary>
    private void AddCourses(Body body)
    {
        float height = body.Top - body.Foot;
        if (height < 260) return;
        foreach (var side in Around)
        {
            float half = body.Length(side) / 2 + 4;
            walls.Add(
                Placed(HouseFront.Slab(Stone, -half, half, body.Foot + height * .30f, body.Foot + height * .30f + 12, 0, 7), body, side));
            walls.Add(
                Placed(HouseFront.Slab(Stone, -half, half, body.Foot + height * .78f, body.Foot + height * .78f + 26, 0, 7), body, side));
        }
    }

    /// <summary>Puts ornaments on one front. They are made for half its length, in the plane z = 0.</summary>
    public HouseBlock On(Body body, Side side, Func<float, Solid> make)
    {
        ornaments.Add(Placed(make(body.Length(side) / 2), body, side));
        return this;
    }

    private static Solid Placed(Solid made, Body body, Side side) =>
        made.Move(0, 0, -body.Reach(side)).RotY((int)side * 90).Move(body.X, 0, body.Z);

    /// <summary>A planted ledge half-way up a front.</summary>
    public HouseBlock Hang(Body body, Side side, float y, float share = .6f)
    {
        const float reach = 28;
        float half = body.Length(side) / 2 * share;
        // It belongs to the walls: the plainer block keeps it, or its trees would float before a bare front.
        walls.Add(Placed(HouseFront.Slab(Stone, -half, half, y - 14, y, 0, reach, hangs: true), body, side));
        float wide = half * 2, deep = body.Reach(side) * 2 + reach * 2 - 12;
        var ledge = side is Side.South or Side.North
            ? new Body(body.X, body.Z, wide, deep, y, y)
            : new Body(body.X, body.Z, deep, wide, y, y);
        return Plant(ledge, 30, 34, .8f, side);
    }

    /// <summary>Trees along the rims of a deck.</summary>
    public HouseBlock Plant(Body body, float size, float spacing, float hanging, params Side[] sides) =>
        Plant(body, size, spacing, hanging, 7, sides);

    private HouseBlock Plant(Body body, float size, float spacing, float hanging, int leaves, Side[] sides)
    {
        foreach (var side in sides)
        {
            float half = body.Length(side) / 2 - size * .5f, off = body.Reach(side) - size * .35f;
            var turn = Matrix4x4.CreateRotationY((int)side * MathF.PI / 2) * Matrix4x4.CreateTranslation(body.X, 0, body.Z);
            var from = Vector3.Transform(new Vector3(half, body.Top, -off), turn);
            var to = Vector3.Transform(new Vector3(-half, body.Top, -off), turn);
            woods.Row(from, to, spacing, size, leaves, hanging);
            farWoods.Row(from, to, spacing * 1.25f, size * 1.1f, 4);
        }
        return this;
    }

    /// <summary>A lawn with a pool, for decks that are seen from above.</summary>
    public HouseBlock LayOut(Body deck)
    {
        void Field(Paint paint, float share, float shift, float rise)
        {
            float x = deck.X + deck.Width * shift, w = deck.Width * share / 2, d = deck.Depth * share / 2;
            ornaments.Add(Solid.Crate(paint, x - w, deck.Top - 4, deck.Z - d, x + w, deck.Top + rise, deck.Z + d));
        }
        Field(Lawn, .62f, 0, 3);
        Field(Pool, .26f, .1f, 5);
        woods.Crown(new Vector3(deck.X - deck.Width * .2f, deck.Top + 34, deck.Z + deck.Depth * .16f), 40, 8);
        woods.Crown(new Vector3(deck.X - deck.Width * .16f, deck.Top + 26, deck.Z - deck.Depth * .2f), 30, 8);
        return this;
    }

    public HouseBlock Stand(Solid ornament)
    {
        ornaments.Add(ornament);
        return this;
    }

    public ModelData Build()
    {
        var fine = Mesh.From(walls, maxEdge: 400);
        var trim = Mesh.From(ornaments);
        Occlusion.Bake([fine, trim], reach: 190, rays: 40, floor: .3f, power: 1.1f);
        var house = Mesh.ToData((SurfaceKind.Solid, Sunk(fine)), (SurfaceKind.Solid, Sunk(trim)));
        var box = Sunk(Mesh.From(walls));
        return new ModelData(
        [
            new NodeData(name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One, house, Plain: box.ToData(), PlainFrom: PlainFrom),
            new NodeData("Woods", 0, Vector3.Zero, Quaternion.Identity, Vector3.One, woods.ToMesh().ToData(SurfaceKind.Foliage),
                Plain: farWoods.ToMesh().ToData(SurfaceKind.Foliage), PlainFrom: WoodsPlainFrom),
            new NodeData("Twigs", 0, Vector3.Zero, Quaternion.Identity, Vector3.One, woods.Twigs().ToData(SurfaceKind.Foliage), TwigReach),
        ], []);
    }

    /// <summary>Less sky is seen from the foot of a street than from its roofs.</summary>
    private static Mesh Sunk(Mesh mesh)
    {
        foreach (ref var v in mesh.Vertices.AsSpan())
        {
            float open = .55f + .45f * Math.Clamp(v.Position.Y / 420, 0, 1);
            v.Color = v.Color with { A = Color32.Round(open * v.Color.A / 255) };
        }
        return mesh;
    }
}
