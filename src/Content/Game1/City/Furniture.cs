/*
 * Makes the meshes of the street furniture, once for each instance, when its fields are
 * initialised. Each maker puts a solid together from simple shapes, adds pools of light or leaf
 * cards where the piece has them, and ends in Finish, which shades it and splits it into solid,
 * glow and foliage surfaces. Unturned signs face -z, and BothWays adds a copy for the opposite
 * direction. The random makers use fixed seeds, so a piece comes out the same each time.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.CityShapes;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>
/// What stands on the pavements: each piece on the ground at the origin, made for the right side, the street towards -x.
/// </summary>
internal sealed class Furniture
{
    /// <summary>
    /// All pieces, with their shading, are worked out as soon as an instance is created.
    /// CityRoom.Build therefore makes one and passes it to the districts that need it.
    /// </summary>
    public readonly MeshData Lamp = MakeLamp();
    public readonly MeshData TwinLamp = MakeTwinLamp();
    public readonly MeshData Shelter = MakeShelter();
    public readonly MeshData Vending = MakeVendingMachines();
    public readonly MeshData Kiosk = MakeKiosk();
    public readonly MeshData Booth = MakeBooth();
    public readonly MeshData Bench = MakeBench();
    public readonly MeshData Bollards = MakeBollards();
    public readonly MeshData Signal = MakeSignal();
    public readonly MeshData Planter = MakePlanter(1);
    public readonly MeshData LongPlanter = MakePlanter(3);
    /// <summary>
    /// The seed alone sets the trees apart, so a further kind needs only another number.
    /// </summary>
    public readonly MeshData[] Trees = [MakeTree(1), MakeTree(2), MakeTree(3)];
    public readonly MeshData Tables = MakeTables();
    public readonly MeshData Bins = MakeBins();

    private static readonly Paint Leaf = new(0, .3f, 0, 0, Surfaces.Leaves);
    private static readonly Paint Hedge = new(0x3D5A30, .2f, 0, 0, Surfaces.Litter, 9);
    private static readonly Paint Trunk = new(0x4A3A30, .2f, 0, 0, Surfaces.Bark, 12);

    /// <summary>Finishes a piece: shaded by itself and the ground.</summary>
    private static MeshData Finish(Solid shape, Air? light = null, Mesh? leaves = null, float reach = 10)
    {
        var mesh = Mesh.From(shape, 0, .14f);
        // Bake works on the mesh in place. The sheet of ground takes part only to darken the piece
        // near its foot and is then dropped. Leaves are not in the list, so they get no such
        // shading.
        Occlusion.Bake([mesh, Mesh.From(Sheet(CityPaints.Pavement, -60, 60, 0, -60, 60))], reach, 24, .25f);
        // Pieces without light or leaves get empty meshes, so all pieces carry the same three
        // surfaces in the same order.
        return Mesh.ToData(
            (SurfaceKind.Solid, mesh), (SurfaceKind.Glow, light?.ToMesh() ?? Mesh.Empty), (SurfaceKind.Foliage, leaves ?? Mesh.Empty));
    }

    /// <summary>Adds the same turned round, for those who stand on the other side of the street.</summary>
    private static Solid BothWays(Solid shape) => shape.Add(shape.Copy().RotY(180));

    /// <summary>Leans over the kerb and lights the outer lanes.</summary>
    private static MeshData MakeLamp()
    {
        var post = Lathe(CityPaints.Iron, 6, (1.8f, 0), (1.8f, 3.5f), (1.1f, 5), (.65f, 40));
        // The arm starts at 36, inside the post that goes up to 40, which hides the joint. It then
        // leans towards -x, over the street.
        post.Add(Tube(CityPaints.Iron, .5f, 4, Curve(2, new Vector3(0, 36, 0), new(-1.5f, 43, 0), new(-9, 46, 0))));
        post.Add(Block(CityPaints.Iron, 0, (-10.5f, 45.3f, 0, 9, 2.6f), (-10, 46.8f, 0, 7, 1.6f)), Box(CityPaints.Sodium, 0, -10.8f, 45.1f, 0, 7, .4f, 1.9f));
        post.Add(
            BothWays(
                Box(CityPaints.Petrol, 0, 0, 20, -1.6f, 5, 9, .5f)
                .Add(SignText.Line(CityPaints.Cream, "7", SignWords.Face, 4).Move(0, 20, -2))));
        // The piece stands on the pavement, but this pool lies on the street, which is
        // PavementHeight lower: .15 - 1.5 = -1.35, just above the road. The second pool is the
        // halo around the lamp itself.
        var light = new Air().Pool(new(-26, .15f - CityPlan.PavementHeight, 0), Vector3.UnitY, 48, CityPaints.LampLight, .34f)
            .Pool(new(-10.8f, 45, 0), -Vector3.UnitZ, 9, CityPaints.LampLight, .5f);
        return Finish(post, light);
    }

    /// <summary>Two globes on a cast post, for old streets.</summary>
    private static MeshData MakeTwinLamp()
    {
        var post = Lathe(CityPaints.GreenIron, 8, (2.2f, 0), (2.2f, 2), (1.3f, 4), (1.1f, 8), (1.5f, 8.6f), (.6f, 10), (.5f, 24), (0, 24.4f));
        var light = new Air();
        foreach (int end in (ReadOnlySpan<int>)[1, -1])
        {
            post.Add(
                Tube(CityPaints.GreenIron, .3f, 4, Curve(3, new Vector3(0, 21, 0), new(0, 23.5f, end * 2), new(0, 22.2f, end * 4.4f))));
            // The profile begins and ends at radius 0, which closes the globe at both ends.
            post.Add(Lathe(CityPaints.WarmTube, 8, (0, 22.4f), (1.5f, 23), (1.9f, 24.4f), (1.2f, 26), (0, 26.6f)).Move(0, 0, end * 4.4f));
            light.Pool(new(0, 24.5f, end * 4.4f), -Vector3.UnitZ, 6, CityPaints.LampLight, .55f);
        }
        // Unlike the pool of the tall lamp, this one stays at .25, on the pavement itself.
        light.Pool(new(-3, .25f, 0), Vector3.UnitY, 30, CityPaints.LampLight, .30f);
        return Finish(post, light);
    }

    /// <summary>A bus stop: a roof over a bench, glass behind, a lit poster at its end.</summary>
    private static MeshData MakeShelter()
    {
        // The roof is .9 thick around 15, so its underside is at 14.55. The tube, .3 high around
        // 14.4, ends exactly there and hangs against it.
        var s = Box(CityPaints.Iron, .25f, 0, 15, 0, 12, .9f, 38).Add(
            Box(CityPaints.Petrol, .1f, -5.6f, 15, 0, 1.2f, 1.8f, 38.6f), Box(CityPaints.CoolTube, 0, 0, 14.4f, 0, 1, .3f, 30));
        s.Add(Box(Palette.Glass, 0, 5, 8, 0, .3f, 11, 36), Box(CityPaints.Wood, .15f, 2.5f, 4.4f, 2, 3.6f, .7f, 22));
        foreach (float z in (ReadOnlySpan<float>)[-18, -6, 6, 18]) s.Add(Box(CityPaints.Iron, 0, 5, 7.5f, z, .7f, 15, .7f));
        var poster = Box(CityPaints.Iron, .2f, 0, 7.6f, -19, 10, 13.5f, 1.2f).Add(Box(Palette.NeonCyan.Lit(.36f), 0, 0, 7.8f, -19.8f, 8.4f, 11.6f, .3f));
        poster.Add(
            SignText.Line(CityPaints.Board, "AURORA", SignWords.Face, 1.5f).Move(0, 11.6f, -20),
            Prism(CityPaints.Cream, 12, 2.4f, 2.4f, .2f, .05f).RotX(-90).Move(0, 7, -20));
        // The turn is about the middle of the shelter, so the copy of the poster at z = -19 lands
        // at the other end, z = 19, and faces +z.
        s.Add(BothWays(poster));
        s.Add(Box(CityPaints.Iron, 0, -4.5f, 10, 22, .7f, 20, .7f), Box(CityPaints.Orange, .2f, -4.5f, 19, 22, 4.6f, 4.6f, .7f));
        // Here the text is turned before it is moved, so both copies stay at the pole and lie on
        // the two faces of its sign. Moved first, the second would swing round to the far end of
        // the shelter.
        foreach (int way in (ReadOnlySpan<int>)[0, 180])
            s.Add(SignText.Line(CityPaints.Cream, "BUS", SignWords.Face, 1.5f).Move(0, 0, -.4f).RotY(way).Move(-4.5f, 19, 22));
        var light = new Air().Pool(new(-2, .25f, -24), Vector3.UnitY, 16, new(.3f, .8f, .9f), .4f)
            .Pool(new(-2, .25f, 0), Vector3.UnitY, 24, CityPaints.CoolLight, .2f);
        return Finish(s, light);
    }

    /// <summary>Three drinks machines in a row, seen from the street.</summary>
    private static MeshData MakeVendingMachines()
    {
        Paint[] bodies = [CityPaints.Crimson, CityPaints.Cream, CityPaints.Petrol];
        var s = new Solid();
        var random = new Random(3);
        for (int i = 0; i < 3; i++)
        {
            // Centres the row on the origin: -6.6, 0 and 6.6. The machines are 6 wide, which
            // leaves gaps of .6.
            float z = (i - 1) * 6.6f;
            s.Add(Box(bodies[i], .25f, 0, 6.8f, z, 5, 13.4f, 6));
            s.Add(Box(CityPaints.CoolRoom.Lit(.42f), 0, -2.5f, 9.3f, z, .25f, 7, 5));
            for (int row = 0; row < 3; row++)
            {
                // Five cans at steps of .95 span 3.8, from 1.9 on one side of the machine's middle
                // to 1.9 on the other. Their front at -2.9 lies before the lit window, which ends
                // at -2.625, so they show against it.
                for (int k = 0; k < 5; k++)
                    s.Add(
                        Box(
                            new Paint(new[] { 0xC8281E, 0xE8B020, 0x2C8A4A, 0x2858B0, 0xE8E4DA }[random.Next(5)], .5f, 0, .16f),
                            0, -2.75f, 7.2f + row * 2.1f, z - 1.9f + k * .95f, .3f, 1.4f, .6f));
            }
            s.Add(Box(CityPaints.Board, 0, -2.55f, 3, z, .2f, 1.6f, 4.4f), Box(Palette.NeonCyan.Lit(.4f), 0, -2.6f, 5, z + 2, .2f, .5f, .8f));
        }
        return Finish(s, new Air().Pool(new(-10, .25f, 0), Vector3.UnitY, 18, CityPaints.CoolLight, .42f));
    }

    /// <summary>A newspaper stand with an open front.</summary>
    private static MeshData MakeKiosk()
    {
        // The counter, the back wall and its lit panel. Walls follow only at the back and the two
        // ends, so the side towards the street stays open. The panel ends at 6.15, just before the
        // wall's inner face at 6.2.
        var s = Box(CityPaints.GreenIron, .3f, 2, 1.6f, 0, 12, 3.2f, 18).Add(
            Box(CityPaints.GreenIron, .2f, 7, 8, 0, 1.6f, 14, 18), Box(CityPaints.WarmRoom.Lit(.34f), 0, 6, 9, 0, .3f, 9, 16));
        foreach (float z in (ReadOnlySpan<float>)[-8.5f, 8.5f]) s.Add(Box(CityPaints.GreenIron, .2f, 2, 8, z, 11, 14, .9f));
        s.Add(Block(CityPaints.GreenIron, .2f, (1, 15, 0, 17, 22), (2, 19, 0, 8, 12)), Prism(Palette.Brass, 8, .8f, .2f, 3, .1f).Move(2, 19, 0));
        s.Add(Box(CityPaints.Board, 0, -7.2f, 14, 0, .6f, 2.8f, 18), SignText.Line(Palette.NeonYellow, "EXTRA", SignWords.Face, 2).RotY(90).Move(-7.6f, 14, 0));
        var random = new Random(4);
        // Nine papers at steps of 1.75 run from -7 to 7. Each is 1.4 wide, which leaves .35
        // between them.
        for (int i = 0; i < 9; i++)
        {
            s.Add(
                Box(
                    new Paint(new[] { 0xB83028, 0xD8B040, 0x2C6A8A, 0xD8D0C0 }[random.Next(4)], .4f), 0, -3.4f, 4.2f, -7 + i * 1.75f, 2.4f,
                    1.6f + random.NextSingle(), 1.4f));
        }
        return Finish(s, new Air().Pool(new(-9, .25f, 0), Vector3.UnitY, 20, CityPaints.LampLight, .42f));
    }

    private static MeshData MakeBooth()
    {
        var red = new Paint(0xA82420, .55f);
        var s = Box(red, .25f, 0, 14.6f, 0, 6.2f, 1.6f, 6.2f).Add(Box(red, .2f, 0, .6f, 0, 6.2f, 1.2f, 6.2f), Box(CityPaints.WarmTube, 0, 0, 13.6f, 0, 4, .3f, 4));
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
        {
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) s.Add(Box(red, .1f, x * 2.8f, 7, z * 2.8f, .6f, 13, .6f));
            // Gives bars at 3, 5.5, 8 and 10.5; the next step reaches 13 and ends the loop. The
            // same x serves twice, as the side for one pair of walls and as the depth for the
            // other pair.
            for (float y = 3; y < 13; y += 2.5f) s.Add(Box(red, 0, x * 2.9f, y, 0, .2f, .3f, 5.4f), Box(red, 0, 0, y, x * 2.9f, 5.4f, .3f, .2f));
        }
        s.Add(
            Box(CityPaints.Iron, .1f, 2, 8, 0, 1, 4, 2.4f),
            SignText.Line(CityPaints.Cream.Lit(.3f), "PHONE", SignWords.Face, 1).Move(0, 14.7f, -3.2f));
        return Finish(s, new Air().Pool(new(0, .25f, 0), Vector3.UnitY, 11, CityPaints.LampLight, .4f));
    }

    /// <summary>
    /// The slats of the back are at x = 2.2, behind the seat, so that whoever sits here looks
    /// towards the street.
    /// </summary>
    private static MeshData MakeBench()
    {
        var s = new Solid();
        for (int i = 0; i < 3; i++) s.Add(
            Box(CityPaints.Wood, .1f, -1.2f + i * 1.2f, 3, 0, .9f, .5f, 13),
            Box(CityPaints.Wood, .1f, 2.2f, 4.4f + i * 1.2f, 0, .5f, .9f, 13));
        foreach (float z in (ReadOnlySpan<float>)[-5, 5]) s.Add(
            Box(CityPaints.GreenIron, .1f, 0, 1.4f, z, 4, 2.8f, .6f), Box(CityPaints.GreenIron, .1f, 2.6f, 4, z, .5f, 7, .6f));
        return Finish(s);
    }

    private static MeshData MakeBollards()
    {
        var s = new Solid();
        // Seven posts from -21 to 21, so the row is centred on the origin and 42 long between its
        // outer posts.
        for (int i = 0; i < 7; i++) s.Add(Lathe(CityPaints.Iron, 6, (.9f, 0), (.8f, 4.4f), (1, 4.8f), (0, 5.6f)).Move(0, 0, i * 7 - 21));
        return Finish(s, reach: 6);
    }

    /// <summary>Lights for cars and for people, at the corner of a crossing.</summary>
    private static MeshData MakeSignal()
    {
        var s = Lathe(CityPaints.Iron, 6, (1.2f, 0), (1.2f, 2), (.6f, 3), (.5f, 34), (0, 34.4f));
        Paint off = new(0x2A2A2E, .5f);
        // The lamps are counted from the top: 0 is red, 1 yellow, 2 green. A number outside that
        // range would leave all three dark.
        void Head(float y, float z, int lit)
        {
            s.Add(Box(CityPaints.Board, .2f, 0, y, z, 3.4f, 9.4f, 2.6f));
            for (int i = 0; i < 3; i++)
            {
                var lamp = i != lit ? off : i == 0 ? Palette.TailLight : i == 1 ? Palette.NeonYellow : new Paint(0x38F0A0, .5f, 0, .7f);
                s.Add(Prism(lamp, 8, 1.1f, 1.1f, .3f, .05f).RotX(-90).Move(0, y + 3 - i * 3, z - 1.3f));
            }
        }
        // The upper head shows green while the lower one shows red, so cars may go and people
        // wait. Change the two together to keep the crossing believable, along with the glow
        // below.
        Head(29, -2.2f, 2);
        Head(14, -2, 0);
        s.Add(
            Box(CityPaints.Petrol, 0, 0, 21, -1, 9, 2.6f, .4f),
            SignText.Line(CityPaints.Cream, "CENTRAL", SignWords.Face, 1.3f).Move(0, 21, -1.3f));
        // The result can be dropped because BothWays adds to s itself. It copies what s holds by
        // now, so parts added later would face one way only.
        BothWays(s);
        // The halo is at 26 because the green lamp is the lowest of its head: 29 + 3 - 2 * 3.
        return Finish(s, new Air().Pool(new(0, 26, -4.5f), -Vector3.UnitZ, 7, new(.2f, .9f, .6f), .5f));
    }

    /// <summary>A trough with low bushes.</summary>
    private static MeshData MakePlanter(int length)
    {
        var s = new Solid();
        // The length serves as the seed too, so the short and the long planter differ in their
        // bushes.
        var random = new Random(length);
        // Centres the troughs: one stands at 0, three at -15, 0 and 15. Dividing by 2f keeps the
        // halves that an even number needs.
        for (int i = 0; i < length; i++) s.Add(Box(CityPaints.Cast, .5f, 0, 1.6f, (i - (length - 1) / 2f) * 15, 9, 3.2f, 14.4f));
        var leaves = new Cards(Leaf, length);
        float half = length * 7.2f;
        // Bushes keep clear of the ends. A length of 1 gives half = 7.2 and four bushes, at -5.2,
        // -2, 1.2 and 4.4; a length of 3 gives thirteen.
        for (float z = -half + 2; z < half - 1; z += 3.2f)
        {
            float r = 1.7f + random.NextSingle() * 1.1f;
            leaves.Mass(
                new(random.NextSingle() * 3 - 1.5f, 3.8f, z),
                new(r * 1.3f, r * .8f, r), 9, 1.3f,
                Vector3.Lerp(Paint.Hex(0x3E5A30), Paint.Hex(0x6A7A3A), random.NextSingle()));
        }
        // A low hedge fills the trough beneath the bushes, so that its bottom is not seen between
        // them.
        s.Add(Box(Hedge, 0, 0, 3.2f, 0, 7.4f, 1, half * 2 - 2));
        return Finish(s, null, leaves.ToMesh());
    }

    /// <summary>A plane tree in its grate, with a chain of lamps in its crown.</summary>
    private static MeshData MakeTree(int seed)
    {
        var random = new Random(seed);
        float height = 26 + random.NextSingle() * 8;
        var s = new Solid();
        var leaves = new Cards(Leaf, seed);
        var top = new Vector3(random.NextSingle() * 3 - 1.5f, height, random.NextSingle() * 3 - 1.5f);
        // The trunk starts one unit below the ground, which hides its foot, and thins from 1.3 to
        // .6. It stops at .8 of the height; the crown covers the rest.
        s.Add(Tube(Trunk, t => 1.3f - .7f * t, 6, new Vector3(0, -1, 0), top * .4f, top * .8f), Box(CityPaints.Iron, 0, 0, .1f, 0, 9, .3f, 9));
        var dark = Paint.Hex(0x46592C);
        var pale = Paint.Hex(0x9A7A34);
        for (int i = 0; i < 5; i++)
        {
            // Steps of 2.5 radians, about 143 degrees, put each branch nearly opposite the one
            // before and spread the five almost evenly. The seed turns the whole set.
            float angle = i * 2.5f + seed;
            var end = top * .86f + new Vector3(MathF.Cos(angle) * 7, random.NextSingle() * 8 - 2, MathF.Sin(angle) * 7);
            s.Add(Tube(Trunk, t => .6f - .35f * t, 4, top * .62f, end));
            leaves.Mass(end, new Vector3(6, 4.6f, 6), 13, 3.1f, Vector3.Lerp(dark, pale, random.NextSingle()));
            s.Add(Box(CityPaints.WarmTube, 0, end - new Vector3(0, 4, 0), new Vector3(.7f)));
        }
        // Fills the middle of the crown above the trunk, where the five outer masses leave room.
        leaves.Mass(top + Vector3.UnitY * 3, new Vector3(7, 5, 7), 16, 3.4f, Vector3.Lerp(dark, pale, .5f));
        return Finish(s, null, leaves.ToMesh());
    }

    /// <summary>Tables under parasols, before a café.</summary>
    private static MeshData MakeTables()
    {
        var s = new Solid();
        for (int i = 0; i < 3; i++)
        {
            var cloth = i % 2 == 0 ? CityPaints.Crimson : CityPaints.Petrol;
            var table = Lathe(
                CityPaints.Iron, 6, (1.6f, 0), (.3f, .6f), (.3f, 14.6f), (0, 14.7f)).Add(Prism(CityPaints.Cream, 10, 2.8f, 2.8f, .4f, .1f).Move(0, 4.4f, 0));
            // The profile goes out along the underside to the rim and back over the top, so the
            // parasol has a face on both sides. Its peak at 14.8 just covers the pole, which ends
            // at 14.7.
            table.Add(Lathe(cloth, 8, (0, 12.4f), (7.4f, 11.6f), (7.6f, 11.6f), (0, 14.8f)));
            foreach (int side in (ReadOnlySpan<int>)[1, -1]) table.Add(
                Box(CityPaints.Wood, .1f, 0, 2.6f, side * 4.6f, 2.6f, .4f, 2.4f), Box(CityPaints.Wood, .1f, 0, 4.4f, side * 5.8f, 2.6f, 3.6f, .3f),
                Box(CityPaints.Iron, 0, 0, 1.2f, side * 4.6f, 2, 2.4f, 2));
            s.Add(table.Move(0, 0, (i - 1) * 17));
        }
        return Finish(s);
    }

    /// <summary>
    /// This piece is not centred: the first bin stands at the origin, the second at 5.4, and a
    /// short red post at z = 14, nearer the street. Leave room towards +z when placing it.
    /// </summary>
    private static MeshData MakeBins()
    {
        var s = new Solid();
        for (int i = 0; i < 2; i++) s.Add(Lathe(i == 0 ? CityPaints.GreenIron : CityPaints.Orange.Dim(.7f), 10, (1.7f, 0), (2, 5), (2.2f, 5.2f), (1.4f, 6.6f), (0, 6.9f)).Move(0, 0, i * 5.4f));
        s.Add(
            Lathe(new Paint(0xC02A20, .5f), 8, (1.2f, 0), (1, 3.6f), (1.4f, 4), (.8f, 5.2f), (0, 5.4f)).Move(-3, 0, 14),
            Box(CityPaints.Iron, .1f, -3, 3, 14, 3.4f, .9f, .9f));
        return Finish(s, reach: 6);
    }
}
