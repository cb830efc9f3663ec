/*
 * Builds the seven cars of the street from boxes, hulls and turned parts, with the front towards
 * +z, the middle at x = 0 and the rear at Back. Each public method starts from Saloon or Estate,
 * which set a cabin on the common Body, then adds what marks that car and hands the solid to
 * Build. Add changes the solid it is called on and also returns it, so calls may be chained or
 * their result dropped. Signs and trims sit slightly outside the surfaces they lie on, so a change
 * to the body's measures must be carried over to them.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.VehicleParts;

namespace Tarvik.Content;

/// <summary>Saloon and estate cars, 30 units long: broad shoulders, a low roof, one bar of light across the back.</summary>
internal static class Cars
{
    /// <summary>
    /// Half the body's width at its widest, from which the flank trims are placed. The police band,
    /// .3 thick around 6.25, ends at 6.4 and so stands .2 out of the hull.
    /// </summary>
    private const float Half = 6.2f;
    private const float Back = -15;

    /// <summary>
    /// The roof sign is 1.8 deep around z = -1.6, so its rear face is at -2.5 and the letters at
    /// -2.6 stand just clear of it. Unturned sign text faces -z, towards the rear.
    /// </summary>
    public static ModelData Taxi() => Build("taxi", Saloon(new Paint(0xE8A91C, .62f)).Add(
        Box(CityPaints.Cream.Lit(.34f), .2f, 0, 9.9f, -1.6f, 5.4f, 1.5f, 1.8f), SignText.Line(Plastic, "TAXI", SignWords.Face, 1).Move(0, 9.9f, -2.6f), Checkers()), 24);

    public static ModelData Blue() => Build("saloon", Saloon(new Paint(0x1E5A8A, .7f, .25f)), 0);

    public static ModelData Red() =>
        Build("saloon", Saloon(new Paint(0xB02A22, .7f, .15f)).Add(Spoiler(new Paint(0xB02A22, .7f, .15f))), -9);

    /// <summary>Its blue and red lamps are still on.</summary>
    public static ModelData Police()
    {
        var car = Saloon(new Paint(0xD8D6D0, .6f));
        var band = new Paint(0x1B3E7A, .6f);
        foreach (int side in (ReadOnlySpan<int>)[1, -1]) car.Add(Box(band, 0, side * (Half + .05f), 4.6f, -1, .3f, 1.7f, 19));
        car.Add(
            Box(Plastic, .15f, 0, 9.5f, -1.8f, 9, .8f, 2),
            Box(new Paint(0x3A7BFF, .5f, 0, .8f), .2f, 2.8f, 10, -1.8f, 3, 1, 1.6f),
            Box(new Paint(0xFF2A20, .5f, 0, .8f), .2f, -2.8f, 10, -1.8f, 3, 1, 1.6f));
        car.Add(SignText.Line(band, "POLICE", SignWords.Face, 1.3f).Move(0, 5.4f, Back - .12f));
        return Build("police", car, 14);
    }

    /// <summary>Left in a hurry, with all their luggage on the roof.</summary>
    public static ModelData Travellers()
    {
        var car = Estate(new Paint(0xC9B48A, .55f), 0x5A3E2A);
        car.Add(Rack());
        // The three lower pieces all have their underside at 10.1 (11.6 - 1.5, 11.2 - 1.1, 11 -
        // .9), slightly sunk into the rack's bars. The last one rests on the second, whose top is
        // 12.3. Its RotY comes after placing and turns about the car's origin, so it also shifts
        // the case by about one unit.
        car.Add(
            Box(CityPaints.Crimson, .3f, 1.6f, 11.6f, -4, 4.6f, 3, 6.4f),
            Box(new Paint(0x3C5A4A, .4f), .3f, -2.6f, 11.2f, -6, 3.4f, 2.2f, 8),
            Box(CityPaints.Wood, .2f, 0, 11, -11, 7, 1.8f, 3.4f),
            Box(new Paint(0x7A5A34, .4f), .3f, -2, 13, -6, 3, 1.6f, 5).RotY(9));
        return Build("estate", car, -16);
    }

    public static ModelData Green() => Build("estate", Estate(new Paint(0x2C5A44, .66f, .15f), 0x2C5A44).Add(Rack()), 8);

    /// <summary>Brings soda to the bars.</summary>
    public static ModelData Delivery()
    {
        var car = Estate(new Paint(0xE4E0D6, .55f), 0xC8401E);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // Text faces -z, so a quarter turn points it outwards: 90 for the side at -x, -90 for
            // +x. It lies at 6.4, clear of the side panel of Estate, which ends at 6.325.
            car.Add(
                SignText.Line(CityPaints.Orange, "SODA", SignWords.Face, 2.2f).RotY(side > 0 ? -90 : 90)
                .Move(side * (Half + .2f), 4.6f, -2));
        }
        return Build("delivery", car, -22);
    }

    /// <summary>
    /// Gives all cars the same measures for finishing; only the name and the turn differ. Names
    /// repeat, as with the two saloons, so a name does not tell one car from another.
    /// </summary>
    private static ModelData Build(string name, Solid car, float turn) => Finish(name, car, turn, 5, Back, 4.2f);

    private static Vector3 V(float x, float y, float z) => new(x, y, z);

    private static Solid Saloon(Paint paint)
    {
        var car = Body(paint);
        // The cabin: glass all round, then its frame.
        car.Add(SymHull(Palette.Glass, .25f, V(5.5f, 6, 7), V(4.5f, 8.9f, 1.6f), V(4.5f, 8.9f, -6), V(5.4f, 6, -11.4f)));
        // The roof starts at 8.75 while the glass ends at 8.9. This overlap hides the joint and
        // has to stay when either height is changed.
        car.Add(SymHull(paint, .22f, V(4.5f, 8.75f, 1.9f), V(4.5f, 8.75f, -6.4f), V(4.0f, 9.35f, .8f), V(4.0f, 9.35f, -5.4f)));
        car.Add(
            Strut(paint, V(5.35f, 6.1f, 7), V(4.4f, 8.9f, 1.7f)), Strut(paint, V(5.45f, 6.1f, -2.4f), V(4.5f, 8.9f, -2.2f)),
            Strut(paint, V(5.3f, 6.1f, -11.2f), V(4.4f, 8.9f, -6.1f)));
        car.Add(Box(Cabin.Lit(.16f), 0, 0, 6.3f, -8.9f, 7, .3f, 2.4f));
        return car;
    }

    private static Solid Estate(Paint paint, int side)
    {
        var car = Body(paint);
        car.Add(SymHull(Palette.Glass, .25f, V(5.5f, 6, 7), V(4.6f, 9.3f, 2), V(4.6f, 9.3f, -13), V(5.5f, 6, -14.4f)));
        car.Add(SymHull(paint, .22f, V(4.6f, 9.1f, 2.2f), V(4.6f, 9.1f, -13.4f), V(4.1f, 9.8f, 1), V(4.2f, 9.8f, -12.8f)));
        car.Add(
            Strut(paint, V(5.35f, 6.1f, 7), V(4.5f, 9.3f, 2)), Strut(paint, V(5.45f, 6.1f, -2.4f), V(4.55f, 9.3f, -2.4f)),
            Strut(paint, V(5.45f, 6.1f, -8.4f), V(4.55f, 9.3f, -8.4f)), Strut(paint, V(5.35f, 6.1f, -14.3f), V(4.5f, 9.3f, -13.2f)));
        // A strip in a second colour along both flanks. Green passes its body colour here, so that
        // its strip does not stand out.
        foreach (int e in (ReadOnlySpan<int>)[1, -1]) car.Add(Box(paint.In(side), .05f, e * Half, 4.1f, -.5f, .25f, 2, 20));
        car.Add(Box(Plastic, .1f, 0, 9.6f, -14.1f, 7.4f, .3f, 1.4f));
        return car;
    }

    /// <summary>All below the windows.</summary>
    private static Solid Body(Paint paint)
    {
        // The points describe the side at +x alone, and SymHull supplies the other half.
        var body = SymHull(
            paint, .32f,
            V(5.5f, 1.7f, 14), V(5.0f, 3.2f, 15.2f), V(5.2f, 5.0f, 14.4f), V(Half, 4.4f, 11), V(Half, 2.2f, 12), V(5.6f, 6.2f, 6.5f),
            V(Half, 4.6f, -12), V(Half, 2.2f, -12.5f), V(5.6f, 6.4f, -11.5f), V(5.4f, 6.1f, Back + .4f), V(5.7f, 3.6f, Back), V(5.4f, 1.7f, -14));
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            foreach (float z in (ReadOnlySpan<float>)[5.4f, -2.4f, -9.6f])
                body.Add(Box(Plastic, 0, side * (Half - .02f), 4, z, .14f, 3.6f, .14f));
            // Each handle sits one unit ahead of the joint at the rear of its door: -1.4 before
            // -2.4, and -8.6 before -9.6. Move them together with the joints above.
            foreach (float z in (ReadOnlySpan<float>)[-1.4f, -8.6f])
                body.Add(Box(Chrome, .05f, side * (Half + .05f), 5, z, .3f, .35f, 1.4f));
            body.Add(Box(paint, .15f, side * 6.7f, 6.6f, 5.4f, 1.6f, 1.1f, .9f), Box(HeadLight, .1f, side * 4, 4.2f, 14.7f, 2.2f, .9f, .8f));
            body.Add(Box(Palette.TailLight, .1f, side * 4.2f, 5, Back - .05f, 2.6f, 1, .4f), Box(Indicator, .05f, side * 4.2f, 4.1f, Back, 2.6f, .4f, .3f));
            // The profile runs up the outside to 1.4 and then back down inside to .6, which leaves
            // the pipe's end hollow. RotX turns its axis to -z, so from -14 it reaches -15.4, a
            // little past the bumper.
            body.Add(Lathe(Chrome, 8, (.5f, 0), (.55f, 1.4f), (.35f, 1.4f), (.3f, .6f)).RotX(-90).Move(side * 3.4f, 1.7f, -14));
        }
        // Joins the two tail lamps into one bar: their inner edges are at 2.9 and this box reaches
        // 3.0 on either side.
        body.Add(Box(Palette.TailLight.Lit(.5f), 0, 0, 5.2f, Back - .02f, 6, .25f, .3f));
        body.Add(Box(Plastic, .2f, 0, 2.3f, Back + .2f, 11, 1.5f, .8f), Box(Plastic, .2f, 0, 2.2f, 14.8f, 10.4f, 1.4f, .8f), Box(Plastic, 0, 0, 3.7f, 15, 4.6f, 1, .3f));
        return body.Add(Plate("TK 417", 3.9f, Back - .1f), Box(Plastic, .1f, 0, 1.7f, 0, 10.4f, .9f, 24), Axles(Half, 2.6f, 1.9f, 9, -9));
    }

    /// <summary>A pillar of the cabin, and its twin.</summary>
    private static Solid Strut(Paint paint, Vector3 foot, Vector3 top) => Tube(paint, .34f, 4, foot, top).Both();

    private static Solid Spoiler(Paint paint) => Box(paint, .1f, 0, 7.8f, -13.8f, 10.6f, .35f, 1.8f).Add(Box(paint, 0, 3.4f, 7, -13.8f, .4f, 1.5f, 1).Both());

    private static Solid Checkers()
    {
        var checkers = new Solid();
        // Squares .9 long at steps of .9, in two rows whose centres differ by their height of .6,
        // so neighbours meet at the corners. Only the side at +x is made here, and Both adds the
        // other.
        for (int i = 0; i < 16; i++) checkers.Add(Box(Plastic, 0, Half + .04f, i % 2 == 0 ? 4.9f : 4.3f, -9.4f + i * .9f, .22f, .6f, .9f));
        return checkers.Both();
    }

    private static Solid Rack()
    {
        var rack = Tube(Chrome, .16f, 4, V(4, 10.3f, 0), V(4, 10.3f, -12.6f)).Both();
        // Crossbars at -.6, -4.4, -8.2 and -12, all within the rails' length. Their height suits
        // the estate, whose roof ends at 9.8.
        for (int i = 0; i < 4; i++) rack.Add(Box(Chrome, 0, 0, 10.2f, -.6f - i * 3.8f, 8, .25f, .3f));
        return rack;
    }
}
