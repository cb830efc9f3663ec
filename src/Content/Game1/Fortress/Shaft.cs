/*
 * Lines the way between four gates with three styles of ready-made bay. Build makes seven meshes
 * once and lays them repeatedly, so modelling and baking cost the same however long the tunnel is.
 * Each maker gets its bare shell from Tunnel, adds ribs and fittings for both sides, gathers pools
 * of light in an Air, and passes both to Finish, which bakes and packs them. Bays are modelled
 * from z = 0 forwards, with x = 0 on the middle of the way.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.FortressPaints;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>
/// The long way in, between its doors: first cold tubes and clean panels, then bundles of cable in amber light, at last
/// a throat of crimson ribs.
/// </summary>
internal static class Shaft
{
    private const float Bay = 54;
    /// <summary>
    /// Reference line for the side walls, not their widest point: outlines step out as far as Half
    /// + 12. Ribs and wall fittings are placed relative to it, so they move along with the walls
    /// when it changes.
    /// </summary>
    private const float Half = 92;
    private const float Roof = 130;

    public static void Build(StageSet place)
    {
        (float From, float To, MeshData[] Bays, Vector3 Light)[] parts =
        [
            (Gates.Doors[0] + 22, Gates.Doors[1] - 22, [MakeCold(0), MakeCold(1), MakeCold(2)], new(.55f, .75f, 1.2f)),
            (Gates.Doors[1] + 22, Gates.Doors[2] - 22, [MakeCables(0), MakeCables(1)], new(1.2f, .7f, .3f)),
            (Gates.Doors[2] + 22, Gates.Doors[3] - 22, [MakeThroat(0), MakeThroat(1)], new(.62f, .2f, .13f)),
        ];
        foreach (var (from, to, bays, light) in parts)
        {
            int i = 0;
            // Only the start of a bay is tested against the end, and each bay is laid at full
            // length, so the last one can reach almost 54 beyond it.
            for (float z = from; z < to; z += Bay, i++)
            {
                place.Lay(bays[i % bays.Length], z, Bay, 0);
                // One lamp for every three bays, at i = 1, 4, 7, which is 162 apart. In the cold
                // part, with its three kinds, the lamp therefore falls on kind 1 each time.
                if (i % 3 == 1) place.AddLamp(place.Way.At(0, 104, z), light, 150);
            }
        }
    }

    private static MeshData Finish(Solid s, Air light)
    {
        var mesh = Mesh.From(s, 44);
        // The bake works on the mesh in place, so it has to come before ToData. The glow is not
        // passed to it and takes no part in the shading.
        Occlusion.Bake([mesh], 26, 24, .2f, 1);
        return Mesh.ToData((SurfaceKind.Solid, mesh), (SurfaceKind.Glow, light.ToMesh()));
    }

    /// <summary>Floor, walls and ceiling around the way.</summary>
    /// <param name="outline">
    /// Half a cross-section from the floor's middle to the ceiling's: across, up, and the paint of the part that ends there.
    /// </param>
    private static Solid Tunnel(params (float X, float Y, Paint Paint)[] outline)
    {
        // Two more than the step between bays, so that each shell overlaps the start of the next
        // and no gap shows at the joint.
        const float length = Bay + 2;
        var s = new Solid();
        for (int i = 1; i < outline.Length; i++)
        {
            // A strip takes the paint of its far point, so the paint of the first point is never
            // used. In MakeCold, (62, 4, Gold) paints the slope from (58, 0) to (62, 4).
            var (a, b) = (outline[i - 1], outline[i]);
            Vector3[] right = [new(a.X, a.Y, 0), new(a.X, a.Y, length), new(b.X, b.Y, length), new(b.X, b.Y, 0)];
            s.Faces.Add(new Face(right, b.Paint, new SmoothGroup()));
            // Negating x alone would turn the face inside out; reversing the order of the corners
            // restores its facing.
            s.Faces.Add(new Face([.. right.Reverse().Select(p => p with { X = -p.X })], b.Paint, new SmoothGroup()));
        }
        return s;
    }

    private static MeshData MakeCold(int kind)
    {
        const float z = Bay / 2;
        var s = Tunnel(
            (0, 0, Floor), (58, 0, Floor), (62, 4, Gold), (Half - 8, 8, Plate), (Half, 20, Armour), (Half, 58, Plating), (Half + 6, 60, Dark),
            (Half + 6, 66, ColdTube), (Half, 68, Dark), (Half, 96, Plating), (Half - 30, Roof, Armour), (0, Roof, DarkHull));
        var light = new Air();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // The profile is drawn relative to the wall, so x = -28 ends up at 64. Scaling both x
            // and z by -1 is a half turn, not a mirroring, so the left rib keeps its faces
            // outwards. It must come before the move.
            s.Add(Extrude(Armour, 9, 1, new(1, 6), new(1, 100), new(-28, Roof), new(-40, Roof - 3), new(-7, 96), new(-9, 20)).Scale(side, 1, side).Move(side * Half, 0, 7));
            s.Add(
                Box(Charge, 0, side * (Half - 9.4f), 56, 7, .8f, 56, 2), Box(ColdTube, 0, side * 30, Roof - 2, z + 5, 4, 1.4f, 34),
                Box(Armour, .4f, side * 30, Roof - 1, z + 5, 9, 3, 40));
            light.Pool(
                new Vector3(side * (Half - 1), 63, z), new Vector3(-side, 0, 0), 40, CityPaints.CoolLight, .4f).Pool(new Vector3(side * 30, .5f, z), Vector3.UnitY, 40, CityPaints.CoolLight, .30f);
            // Kind 0 gets neither of the two extras below and stays the plain bay.
            if (kind == 1)
            {
                s.Add(Box(Armour, 1, side * (Half - 2), 36, z + 6, 10, 26, 28), Box(Charge.Lit(.36f), 0, side * (Half - 7.2f), 36, z + 6, .6f, 18, 20));
                // Slats at heights 29, 34, 39 and 44. Their x of 84.2, against 84.8 for the lit
                // panel, sets them in front of it.
                for (int i = 0; i < 4; i++) s.Add(Box(Dark, 0, side * (Half - 7.8f), 29 + i * 5, z + 6, .8f, 1.4f, 22));
            }
            if (kind == 2) s.Add(
                Tube(Steel, 3.4f, 7, new Vector3(side * (Half - 4), 82, 12), new(side * (Half - 4), 82, Bay + 2)),
                Tube(Copper, 2.4f, 7, new Vector3(side * (Half - 4), 90, 12), new(side * (Half - 4), 90, Bay + 2)),
                Box(Crimson, .8f, side * (Half - 1), 38, z + 6, 6, 30, 30));
        }
        return Finish(s, light);
    }

    private static MeshData MakeCables(int kind)
    {
        const float z = Bay / 2;
        var s = Tunnel(
            (0, 0, Amber.Lit(.20f)), (16, 0, Amber.Lit(.20f)), (17, 2, Gold), (70, 2, Plate), (Half, 24, Armour), (Half + 12, 50, Dark),
            (Half + 12, 84, Dark), (Half - 6, 100, Armour), (Half - 40, Roof, DarkHull), (0, Roof - 8, Dark));
        var light = new Air().Pool(new Vector3(0, 3.6f, z), Vector3.UnitY, 50, AmberLight, .5f);
        // Nine bars, at 3 to 51. Since 54 is nine times 6, the next bay's first bar at 57 keeps
        // the same spacing.
        for (float k = 3; k < Bay; k += 6) s.Add(Box(Dark, 0, 0, 1.6f, k, 34, 2, 2));
        // A fixed seed for each kind gives the same cables on every build. Both sides draw from
        // one sequence, so left and right differ.
        var random = new Random(kind + 5);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            for (int i = 0; i < 7; i++)
            {
                // Centres run from 50 to 82.4, inside the wall's recess between 50 and 84. Only
                // the middle point sags; both ends keep the same x and y, so cables meet those of
                // the next bay.
                float y = 50 + i * 5.4f, r = 1.6f + random.NextSingle() * 1.8f, sag = random.NextSingle() * 5;
                s.Add(
                    Tube(
                        i % 3 == 0 ? Copper : i % 3 == 1 ? Palette.Rubber : Ribbed, r, 6, new Vector3(side * (Half + 5), y, 0),
                        new(side * (Half + 2), y - sag, z), new(side * (Half + 5), y, Bay + 2)));
            }
            s.Add(
                Extrude(
                    Armour, 8, 1, new(-11, 14), new(2, 14), new(6, 60), new(-2, 108), new(-32, Roof), new(-44, Roof - 4), new(-18, 98), new(-10, 60)).Scale(side, 1, side).Move(side * Half, 0, 5));
            s.Add(Box(Amber, 0, side * (Half - 10.6f), 60, 5, .8f, 44, 2.2f), Box(kind == 0 ? Amber : Ember, 0, side * 46, Roof - 9, z + 6, 3, 1.4f, 26));
            light.Pool(
                new Vector3(side * (Half - 12), 60, 5), new Vector3(-side, 0, 0), 34, AmberLight, .4f).Pool(new Vector3(side * 50, 3.2f, z), Vector3.UnitY, 34, AmberLight, .26f);
            if (kind == 1) s.Add(Box(Armour, 1, side * (Half + 2), 34, z + 8, 14, 22, 22), Box(Eye.Lit(.5f), 0, side * (Half - 5.4f), 34, z + 8, .6f, 3, 14));
        }
        return Finish(s, light);
    }

    private static MeshData MakeThroat(int kind)
    {
        const float z = Bay / 2;
        var s = Tunnel(
            (0, 0, Floor), (50, 0, Floor), (55, 3, Armour), (58, 3, Ember), (64, 8, Armour), (Half, 34, Crimson.Dim(.5f)), (Half + 4, 74, DarkHull),
            (Half - 14, 108, Crimson.Dim(.5f)), (Half - 50, Roof, DarkHull), (0, Roof + 4, Dark));
        var light = new Air();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            for (int i = 0; i < 2; i++)
            {
                // Ribs stand at 6 and 33, half a bay apart. The second is thinner, 6.48 against 9,
                // and its inner tip reaches 46 from the wall line instead of 64; the other points
                // are unscaled.
                float at = 6 + i * z, size = i == 0 ? 1 : .72f;
                s.Add(
                    Extrude(
                        i == 0 ? Armour : Crimson.Dim(.7f), 9 * size, 1, new(2, 8), new(10, 40), new(6, 78), new(-14, 112), new(-50, Roof + 2),
                        new(-64 * size, Roof - 16), new(-38, Roof - 18), new(-12, 100), new(-8, 70), new(-6, 40), new(-15, 8)).Scale(side, 1, side).Move(side * Half, 0, at));
                // The half turn also swaps a rib's front and back, so the offset along z changes
                // sign with the side. For the first rib the tube lies at z = 1 on the right and 11
                // on the left.
                s.Add(
                    Tube(
                        Gold, 1, 4, new Vector3(side * (Half - 7), 38, at - side * 5 * size),
                        new(side * (Half - 9), 70, at - side * 5 * size),
                        new(side * (Half - 13), 99, at - side * 5 * size)));
            }
            // At z = 43 the eye sits between the second rib and the next bay's first, at 60. It
            // lies flat in kind 0 and stands upright in kind 1.
            s.Add(Box(Eye, 0, side * (Half + 1), 56, z + 16, 2, kind == 0 ? 4 : 20, kind == 0 ? 18 : 4));
            light.Pool(
                new Vector3(side * (Half - 1), 56, z + 16), new Vector3(-side, 0, 0), 38, new Vector3(1, .12f, .06f), .6f).Pool(new Vector3(side * 57, 4, z), Vector3.UnitY, 44, EmberLight, .6f);
        }
        return Finish(s, light);
    }
}
