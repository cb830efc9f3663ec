/*
 * Builds the models of heavy street vehicles out of boxes, lathes, tubes and lettering. Each
 * public method chooses paints, a name and a load, lets Boxed, Tanker or Bus assemble the body
 * (Pipes starts from the bare cab), and hands the solid to Finish for the model data. Lorries and
 * tankers share Cab and Rear, while a bus is one hull with its own back. In all of them z runs
 * along the vehicle with the back at negative z, y is the height and x runs across. Nothing is
 * kept between calls.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.VehicleParts;

namespace Tarvik.Content;

/// <summary>Lorries, tankers and buses, 48 to 60 units long. Their backs carry name, stripes and rows of lamps.</summary>
internal static class Lorries
{
    /// <summary>
    /// Half the width of a body: a lorry's box and a bus are 15.2 wide. Axles and the parts set on
    /// those sides are placed from it and follow a change; cab, rear and barrel have numbers of
    /// their own.
    /// </summary>
    private const float Half = 7.6f;

    public static ModelData Cargo() => Finish(
        "lorry",
        Boxed(new Paint(0x2F6F7C, .5f, .1f, 0, Surfaces.SheetMetal, 14), CityPaints.Cream, "CARGO", CityPaints.Petrol),
        0, 4, -24, 6);

    public static ModelData Cola()
    {
        var lorry = Boxed(new Paint(0xB32A22, .55f), new Paint(0xB32A22, .6f), "ORBIT COLA", CityPaints.Cream);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // Just outside the side of the box, at 7.6 + .35 = 7.95. Lettering that isn't turned
            // faces the back, so each side turns it a quarter the other way to face outward.
            float out0 = side * (Half + .35f);
            lorry.Add(SignText.Line(CityPaints.Cream, "ORBIT", SignWords.Face, 5.4f).RotY(side > 0 ? -90 : 90).Move(out0, 13.6f, -6));
            lorry.Add(Box(CityPaints.Cream, 0, side * (Half + .2f), 8.4f, -6, .2f, .8f, 33));
        }
        return Finish("lorry", lorry, -12, 4, -24, 6);
    }

    /// <summary>Carries pipes for a building site.</summary>
    public static ModelData Pipes()
    {
        // The bed's top lies at 5.9 + .5 = 6.4, where the lowest pipes rest: their middle is at
        // 8.1 and their radius 1.75.
        var lorry = Cab(new Paint(0xD88A1C, .55f))
            .Add(Chassis(), Box(new Paint(0x6A4A30, .35f, 0, 0, Surfaces.Bark, 20), .2f, 0, 5.9f, -7, 14.6f, 1, 33));
        for (int i = 0; i < 9; i++)
        {
            // Nine pipes in a heap of four, three and two. They lie 3.5 apart, which is their own
            // thickness, and each row is shifted by about half of that to sit in the gaps below:
            // the first row starts at -5.2, the second at -3.5, the third at -1.8.
            float x = i < 4 ? -5.2f + i * 3.5f : i < 7 ? -3.5f + (i - 4) * 3.5f : -1.8f + (i - 7) * 3.5f;
            float y = 8.1f + (i < 4 ? 0 : i < 7 ? 3 : 6);
            // The profile returns to its first point, so the lathe gives a wall between the radii
            // 1.2 and 1.75 and the pipe is hollow. Every second pipe is pushed .6 forward, which
            // keeps the ends from forming one flat face.
            lorry.Add(Lathe(CityPaints.Cast.Dim(.9f + i % 3 * .08f), 10, (1.2f, 0), (1.75f, 0), (1.75f, 31), (1.2f, 31), (1.2f, 0)).RotX(90).Move(x, y, -22.4f + i % 2 * .6f));
        }
        foreach (float z in (ReadOnlySpan<float>)[-20, -8, 4]) lorry.Add(Box(CityPaints.Iron, 0, 7, 9.4f, z, .6f, 7, .8f).Both());
        // At 9.6 the bars pass midway between the middles of the first row (8.1) and the second
        // (11.1).
        for (int i = 0; i < 2; i++) lorry.Add(Box(CityPaints.Orange, 0, 0, 9.6f, -18 + i * 16, 13.4f, .2f, .7f));
        return Finish("lorry", lorry.Add(Rear(-23.6f)), 16, 4, -24, 6);
    }

    /// <summary>A container, askew across two lanes.</summary>
    public static ModelData Container() => Finish(
        "lorry",
        Boxed(new Paint(0x8A4A26, .45f, .15f, 0, Surfaces.SheetMetal, 9), new Paint(0x3A4A5A, .6f), "NOVA LINE", CityPaints.Cream),
        72, 4, -24, 6);

    public static ModelData Fuel() => Finish("tanker", Tanker(new Paint(0xD8D2C4, .7f, .2f), CityPaints.Crimson, "VEGA OIL"), 6, 4, -30, 6);

    public static ModelData Milk() => Finish("tanker", Tanker(new Paint(0xA8ACB4, .85f, .8f), CityPaints.Petrol, "LUNA"), 0, 4, -30, 6);

    public static ModelData CityBus() => Finish("bus", Bus(new Paint(0xD8CDB8, .55f), CityPaints.Petrol, "7 HARBOR"), 58, 4, -29, 6);

    public static ModelData Coach() => Finish("bus", Bus(new Paint(0x3A5E8C, .6f, .1f), CityPaints.Orange, "AURORA"), -7, 4, -29, 6);

    private static Vector3 V(float x, float y, float z) => new(x, y, z);

    /// <summary>
    /// Closed lorry: cab, chassis, a box with the name on its back, then the rear. The box ends at
    /// z = -23.8, so whatever is fixed to its back has to lie a little beyond that to be seen.
    /// </summary>
    private static Solid Boxed(Paint box, Paint cab, string name, Paint letters)
    {
        var lorry = Cab(cab).Add(Chassis());
        var body = Box(box, .4f, 0, 14, -6.6f, Half * 2, 16.6f, 34.4f);
        // The panel must contrast with the letters: cream letters get the darkened paint of the
        // box, others a cream panel.
        body.Plate(-Vector3.UnitZ, .9f, .2f, letters == CityPaints.Cream ? box.Dim(.8f) : CityPaints.Cream.Dim(.85f), box);
        lorry.Add(body, Box(Plastic, 0, 0, 13.4f, -24.05f, .3f, 14, .3f));
        foreach (float x in (ReadOnlySpan<float>)[2.2f, 4.8f]) lorry.Add(
            Tube(Chrome, .2f, 4, V(x, 6.4f, -24.2f), V(x, 20.6f, -24.2f)).Both(),
            Box(Chrome, 0, x, 12, -24.3f, 1, .5f, .5f).Both());
        // Shrinks a long name to a width of 12 and never enlarges a short one. A name 15.6 wide at
        // size 2.6 gets 2.6 * 12 / 15.6 = 2.
        float size = MathF.Min(2.6f, 2.6f * 12 / SignText.Width(name, SignWords.Face, 2.6f));
        lorry.Add(SignText.Line(letters, name, SignWords.Face, size).Move(0, 17.8f, -24.2f));
        for (int i = 0; i < 5; i++) lorry.Add(Box(i % 2 == 0 ? Palette.TailLight : Indicator, 0, -5.6f + i * 2.8f, 21.9f, -23.7f, 1, .5f, .4f));
        return lorry.Add(Rear(-24));
    }

    /// <summary>Driver's cab over the engine.</summary>
    private static Solid Cab(Paint paint)
    {
        // Placed for the lorry's chassis, with the front near z = 25. Tanker moves the finished
        // cab forward by 5, so everything that belongs to it has to be added here.
        var cab = Block(paint, .4f, (0, 3.6f, 18.6f, 14.4f, 11), (0, 17, 17.6f, 13.4f, 8.4f));
        cab.Add(Box(Palette.Glass, .2f, 0, 12.6f, 23.1f, 12, 5, 1.2f), Box(Plastic, .3f, 0, 5.4f, 24.2f, 14, 3, 1.2f), Box(Plastic, .1f, 0, 17.8f, 21, 13, .8f, 3));
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            cab.Add(
                Box(Palette.Glass, .1f, side * 7.05f, 12.6f, 19, .5f, 4.6f, 5),
                Box(Plastic, .15f, side * 8.6f, 12.4f, 22.4f, .9f, 3.8f, 1.2f),
                Box(HeadLight, .1f, side * 5, 5.6f, 24.9f, 2.4f, 1.2f, .4f),
                Lathe(Chrome, 8, (.7f, 6), (.7f, 21), (.5f, 22)).Move(side * 6.2f, 0, 12.2f));
        return cab;
    }

    /// <summary>
    /// The frame reaches from z = -24 to 22. The last three numbers are the places of the axles;
    /// the first, 18.5, lies under the cab and has to move with it.
    /// </summary>
    private static Solid Chassis() =>
        Box(Plastic, .2f, 0, 4.4f, -1, 8, 1.8f, 46).Add(Box(Chrome.Dim(.6f), .5f, 6, 3.6f, 6, 3, 3.2f, 7).Both(), Axles(Half, 3.1f, 2.4f, 18.5f, -12, -19));

    /// <summary>Bumper with warning stripes, lamps and a plate.</summary>
    private static Solid Rear(float z)
    {
        // Everything here is placed from z, the plane of the vehicle's back, so that lorries can
        // pass -24 or -23.6 and tankers -29.6.
        var rear = Plate("TK 2068", 2.6f, z - .2f, 1.2f);
        // Eight stripes of 1.88 side by side make 15.04, nearly the full width of 15.2.
        for (int i = 0; i < 8; i++) rear.Add(Box(i % 2 == 0 ? Palette.YellowLine : Plastic, 0, -6.6f + i * 1.88f, 5, z - .1f, 1.88f, 1.1f, .4f));
        foreach (int side in (ReadOnlySpan<int>)[1, -1]) rear.Add(
            Box(Palette.TailLight, .1f, side * 6, 3.7f, z, 2.4f, 1.1f, .5f),
            Box(Indicator, 0, side * 6, 2.6f, z, 2.4f, .5f, .5f),
            Box(Palette.Rubber, 0, side * 5.8f, 2, z + 1.2f, 3.4f, 3.4f, .3f));
        return rear;
    }

    private static Solid Tanker(Paint tank, Paint band, string name)
    {
        // A longer frame than Chassis gives. The cab stands 5 further forward, and so does the
        // front axle: 18.5 + 5 = 23.5.
        var lorry = Cab(band).Move(0, 0, 5).Add(Box(Plastic, .2f, 0, 4.4f, -2, 8, 1.8f, 54), Axles(Half, 3.1f, 2.4f, 23.5f, -12, -19, -26));
        var barrel = Lathe(tank, 18, (0, 0), (4.6f, 0), (6.7f, 1), (7.4f, 2.4f), (7.4f, 39.6f), (6.7f, 41), (4.6f, 42), (0, 42)).RotX(90).Move(0, 13, -29.6f);
        // Flattens the barrel about its own axis at height 13, for it has been moved there
        // already: the radius of 7.4 stays across but becomes 6.5 upward, with the top at 19.5.
        lorry.Add(barrel.Warp(p => p with { Y = 13 + (p.Y - 13) * .88f }));
        // The hoops are flattened by the same factor, but before they are moved, while their axis
        // is still at height 0. Flattened after the move in this way they would sink to 11.4.
        foreach (float z in (ReadOnlySpan<float>)[-26, -16, -6, 4]) lorry.Add(Lathe(Chrome.Dim(.8f), 18, (7.3f, 0), (7.65f, 0), (7.65f, .8f), (7.3f, .8f)).RotX(90).Warp(p => p with { Y = p.Y * .88f }).Move(0, 13, z));
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // The band's outer face is at 7.52, beyond the barrel's 7.4, and the name at 7.6 lies
            // in front of both.
            lorry.Add(
                Box(band, 0, side * 7.42f, 13, -9, .2f, 2.6f, 30),
                SignText.Line(CityPaints.Cream, name, SignWords.Face, 2.1f).RotY(side > 0 ? -90 : 90).Move(side * 7.6f, 13, -9));
            lorry.Add(Tube(Chrome, .22f, 4, V(side * 2.4f, 20, -28), V(side * 2.4f, 20.6f, 10)));
        }
        // The lids start at 19.4, a little inside the barrel's top at 19.5, so no gap shows under
        // them.
        for (int i = 0; i < 3; i++) lorry.Add(Lathe(Chrome, 10, (1.5f, 0), (1.5f, .7f), (1, 1.1f), (0, 1.2f)).Move(0, 19.4f, -20 + i * 11));
        // The back: a ladder, a warning and the valves.
        lorry.Add(
            SignText.Line(band, name, SignWords.Face, 1.5f).Move(0, 15.6f, -29.75f),
            Box(CityPaints.Orange, .1f, -2.6f, 11.6f, -29.7f, 3, 2.4f, .2f),
            Box(Plastic, .1f, 0, 7.2f, -29, 8, 2.4f, 1.4f));
        for (int i = 0; i < 5; i++) lorry.Add(Box(Chrome, 0, 3.2f, 9 + i * 2, -30, 2.6f, .25f, .25f));
        lorry.Add(Tube(Chrome, .18f, 4, V(2, 7, -30), V(2, 19.6f, -29.6f)), Tube(Chrome, .18f, 4, V(4.4f, 7, -30), V(4.4f, 19, -29.6f)));
        return lorry.Add(Rear(-29.6f));
    }

    private static Solid Bus(Paint body, Paint band, string line)
    {
        // Corners are given for one side only and the hull mirrors them. The front leans back from
        // z = 29 at the bottom to 27.4 at the height of 16, and the roof is narrower than the
        // walls.
        var bus = SymHull(body, .6f, V(Half, 2.6f, 29), V(Half, 2.6f, -29), V(Half, 16, 27.4f), V(Half, 16, -29), V(6.4f, 17.8f, 25.6f), V(6.4f, 17.8f, -28.4f));
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // Windows 6.6 long at steps of 7.4 leave posts of .8 between them.
            for (int i = 0; i < 7; i++) bus.Add(Box(Cabin, .1f, side * Half, 11.8f, -23.6f + i * 7.4f, .35f, 5.6f, 6.6f));
            bus.Add(Box(band, 0, side * (Half + .02f), 6, 0, .3f, 2.4f, 55), Box(CityPaints.Orange, 0, side * (Half + .04f), 7.8f, 0, .3f, .5f, 55));
            bus.Add(
                Box(Palette.TailLight, .1f, side * 6, 5, -29, 1.8f, 2.2f, .4f),
                Box(Indicator, 0, side * 6, 7, -29, 1.8f, .8f, .4f),
                Box(Palette.TailLight, 0, side * 6, 16.6f, -28.9f, 1.2f, .5f, .4f));
            bus.Add(Box(Plastic, .15f, side * 8.6f, 13, 27, .9f, 3.4f, 1), Box(HeadLight, .1f, side * 5.4f, 4.8f, 28.9f, 2.4f, 1.1f, .5f));
        }
        bus.Add(
            Box(Cabin, .1f, 0, 12, -29, 11.4f, 4.8f, .35f), Box(Palette.Glass, .2f, 0, 11.4f, 28.6f, 13, 7, 1),
            Box(Plastic, 0, 0, 8.2f, -29, 9, 1.4f, .3f), Box(band, 0, 0, 6, -29, 10, 1.6f, .35f));
        bus.Add(
            Box(Plastic, 0, 0, 15.6f, -28.95f, 10, 1.8f, .4f),
            SignText.Line(Palette.NeonYellow, line, SignWords.Face, 1.2f).Move(0, 15.6f, -29.25f),
            Plate("TK 880", 3.4f, -29.2f, 1.1f));
        for (int i = 0; i < 5; i++) bus.Add(Box(Plastic, 0, 0, 7.8f + i * .3f, -29.1f, 8, .12f, .3f));
        // Both boxes on the roof start at 17.6, sunk .2 into the roof at 17.8.
        return bus.Add(Box(CityPaints.Plates, .3f, 0, 18.6f, -8, 9, 2, 18), Box(CityPaints.Plates, .3f, 0, 18.3f, 12, 8, 1.4f, 9), Axles(Half, 3, 2.2f, 18, -17));
    }
}
