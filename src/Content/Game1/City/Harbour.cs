/*
 * Builds the stretch of the course between From and To: a road on a suspension bridge with towers,
 * cables and piers, the water, both quays and the ships. Build runs one step for each and joins
 * the results to the StageSet. The steps share only the constants and paints at the top. Road,
 * cables and pier heights follow CityPlan.Way, while water, quays and ships stand at fixed
 * coordinates. Scattered things come from Random objects with fixed seeds, so a draw added or
 * removed changes what the same object yields afterwards.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.CityShapes;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>
/// The street climbs onto a suspension bridge over the harbour: cranes and ships below, the lights of both shores in the water.
/// </summary>
internal static class Harbour
{
    public const float From = Viaduct.To;
    public const float To = 5650;

    /// <summary>
    /// Along z the code relies on the order NearShore, NearTower, FarTower, FarShore. CableAt and
    /// AddPier compare z with the towers, and the ship positions in AddShips are plain numbers that
    /// fit water from 4410 to 5530, so moving a shore means checking them too.
    /// </summary>
    private const float NearShore = 4410;
    private const float FarShore = 5530;
    private const float Water = -3;

    private const float NearTower = 4700;
    private const float FarTower = 5190;

    /// <summary>The cables hang beside the deck, out of the way of those who fly.</summary>
    private const float CableAside = 112;
    /// <summary>
    /// Measured up from the deck, not from the street. CableAt therefore adds Deck, 95.5 + 235 =
    /// 330.5, while MakeTower uses the number as it is because its own y = 0 is at deck level.
    /// </summary>
    private const float TowerTop = 235;
    private const float Deck = 95.5f;

    private static readonly Paint BridgeRed = new(0x9A3A2A, .5f, .2f);
    private static readonly Paint BridgeDark = new(0x4A2420, .45f, .25f);
    private static readonly Paint Lane = CityPaints.Road;
    private static readonly Paint Quay = new(0x5A5654, .35f, 0, 0, Surfaces.Concrete, 44);
    private static readonly Paint Deep = new(0x0E1A2A, .8f);
    private static readonly Paint Hull = new(0x7A2A22, .5f, .1f, 0, Surfaces.SheetMetal, 30);
    private static readonly Paint DarkHull = new(0x25303E, .5f, .1f, 0, Surfaces.SheetMetal, 30);
    private static readonly int[] Containers = [0xB8481E, 0x2A6A8A, 0x8A8478, 0x3A7A4A, 0xC8A030, 0x7A2A34, 0x50607A];

    public static void Build(StageSet city)
    {
        AddWater(city);
        AddDeck(city);
        AddCables(city);
        foreach (float z in (ReadOnlySpan<float>)[NearTower, FarTower]) city.Join(MakeTower().Move(CityPlan.At(0, 0, z)));
        // The loop only offers a place every 84; AddPier turns down those where the road is too
        // low or the cables carry it.
        for (float z = From + 60; z < To - 40; z += 84) AddPier(city, z);
        AddShores(city);
        AddShips(city);
    }

    private static void AddWater(StageSet city)
    {
        var surface = new List<Mesh>();
        // Fourteen strips of 600 cover x from -4200 to 4200, as far as the quays reach, so shore
        // and water end together at the sides.
        for (float x = -4200; x < 4200; x += 600)
            surface.Add(Mesh.From(Sheet(Deep, x, x + 600, Water, NearShore, FarShore)));
        var water = Mesh.Join(surface);
        // The ref makes the loop write into the mesh's own vertices, and it must run before Join
        // takes the mesh. Alpha becomes 255 throughout, whatever Mesh.From put there.
        foreach (ref var v in water.Vertices.AsSpan()) v.Color = v.Color with { A = 255 };
        city.Join(water, Rank.Outline, SurfaceKind.Water);
    }

    private static void AddDeck(StageSet city)
    {
        const float kerb = CityPlan.KerbAside;
        var deck = new Solid();
        var rails = new Solid();
        // Four bands, each kerb / 2 wide: i = 0 runs from -kerb to -kerb / 2 and i = 3 from kerb /
        // 2 to kerb, so neighbours share an edge and leave no gap.
        for (int i = 0; i < 4; i++) deck.Add(CityPlan.Way.Band(Lane, -kerb + i * kerb / 2, -kerb / 2 + i * kerb / 2, 0, From, To));
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            deck.Add(
                CityPlan.Way.Sided(CityPaints.Kerb, side, kerb, kerb + 9, 1.2f, From, To),
                CityPlan.Way.Riser(CityPaints.Kerb, side * kerb, 0, 1.2f, From, To));
            // Side and underside of the girder, 12 below the road. They are made like a kerb and a
            // pavement, which face inwards and up, so both helpers turn their faces round.
            deck.Add(Outer(BridgeRed, side, kerb + 9, -12, 1.2f), Under(BridgeDark, side, kerb + 9));
            // Rails of the tram.
            foreach (float rail in (ReadOnlySpan<float>)[7, 17])
                rails.Add(CityPlan.Way.Sided(Palette.Steel, side, rail, rail + 1.1f, .2f, From, To));
            rails.Add(
                CityPlan.Way.Riser(BridgeRed, side * (kerb + 7), 6.8f, 7.8f, From, To),
                CityPlan.Way.Sided(BridgeRed, side, kerb + 7, kerb + 8.4f, 7.8f, From, To));
        }
        city.Join(deck);
        // A post centred at 4 and 7 tall runs from .5 to 7.5. Its foot is sunk in the walkway at
        // 1.2 and its head ends behind the hand rail, which spans 6.8 to 7.8, so neither end
        // shows.
        for (float z = From + 6; z < To; z += 12)
        {
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
                rails.Add(Box(BridgeRed, 0, CityPlan.At(side * (kerb + 7.6f), 4, z), new Vector3(.8f, 7, .8f)));
        }
        city.Join(rails, Rank.Middle);
        Roadway.Mark(city, From, To, hasMedian: false);

        var lamp = MakeLamp();
        for (float z = From + 30; z < To; z += 96)
        {
            foreach (int side in (ReadOnlySpan<int>)[1, -1]) city.Place(lamp, side, kerb + 8, 1, z, 1200);
        }
    }

    /// <summary>The outer side of the deck's girder.</summary>
    private static Solid Outer(Paint paint, int side, float aside, float low, float high) =>
        Flipped(CityPlan.Way.Riser(paint, side * aside, low, high, From, To));

    /// <summary>
    /// Reversing the point order of a face turns its normal round. This changes the solid that is
    /// passed in and returns that same one, so give it only a solid made for the call; a second
    /// pass would turn the faces back.
    /// </summary>
    private static Solid Flipped(Solid solid)
    {
        foreach (var face in solid.Faces) Array.Reverse(face.Points);
        return solid;
    }

    private static Solid Under(Paint paint, int side, float aside) => Flipped(CityPlan.Way.Sided(paint, side, 0, aside, -12, From, To));

    private static MeshData MakeLamp()
    {
        var post = Lathe(BridgeDark, 6, (1.4f, 0), (1.1f, 4), (.6f, 42)).Add(
            Tube(BridgeDark, .5f, 4, new Vector3(0, 41, 0), new(-3, 45, 0), new(-8, 46, 0)),
            Box(CityPaints.Sodium, 0, -8, 45.4f, 0, 6, .6f, 2));
        // One pool surrounds the lamp head and faces -z; the other lies flat on the road. Its y of
        // -.7 allows for AddDeck placing the lamp 1 up: 1 - .7 = .3, just over the surface.
        var light = new Air().Pool(new(-8, 45, 0), -Vector3.UnitZ, 10, CityPaints.LampLight, .55f)
            .Pool(new(-22, -.7f, 0), Vector3.UnitY, 42, CityPaints.LampLight, .30f);
        return Mesh.ToData((SurfaceKind.Solid, Mesh.From(post)), (SurfaceKind.Glow, light.ToMesh()));
    }

    /// <summary>Height of the main cables above the street's zero.</summary>
    private static float CableAt(float z)
    {
        const float top = Deck + TowerTop, low = Deck + 26;
        // Side spans: t is 0 at the anchor, 30 inside From or To, and 1 at the tower, so the cable
        // climbs from 12 to top. Between takes off 70 * t * (1 - t) for the sag, which is 0 at
        // both ends and 17.5 halfway: 171.25 - 17.5 = 153.75.
        if (z < NearTower) return Between(12, top, (z - From - 30) / (NearTower - From - 30));
        if (z > FarTower) return Between(12, top, (To - 30 - z) / (To - 30 - FarTower));
        // Main span: t is -1 at NearTower, 0 in the middle at z = 4945 and 1 at FarTower. Squaring
        // it gives a parabola that meets the side spans at 330.5 and comes down to 121.5 at its
        // lowest.
        float t = (z - (NearTower + FarTower) / 2) / ((FarTower - NearTower) / 2);
        return low + (top - low) * t * t;
    }

    /// <summary>A slack line: lower in its middle than a straight one.</summary>
    private static float Between(float low, float high, float t) => low + (high - low) * t - 70 * t * (1 - t);

    private static void AddCables(StageSet city)
    {
        const float step = 20;
        var cables = new Solid();
        var hangers = new Solid();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            Vector3 At(float z) => new(CityPlan.Way.Course.CenterAt(z).X + side * CableAside, CableAt(z), z);
            // Each bar ends where the next begins, since both call At with the same z. The last
            // one is cut off at To - 30, and the bound of To - 31 prevents a final bar of length 1
            // or less.
            for (float z = From + 30; z < To - 31; z += step)
            {
                cables.Add(Bar(BridgeRed, 4, At(z), At(MathF.Min(z + step, To - 30))));
                var at = At(z);
                float deck = CityPlan.Way.Course.SectionAt(z).Bottom;
                // Near the anchors the cable runs lower than the road, so a hanger is made only
                // where the cable is more than 4 above it. The small lamp on the cable comes at
                // each step regardless.
                if (at.Y > deck + 4) hangers.Add(Bar(BridgeDark, .8f, at with { Y = deck - 4 }, at));
                hangers.Add(Box(CityPaints.WarmTube, 0, at + new Vector3(0, 3.2f, 0), new Vector3(1.8f)));
            }
        }
        city.Join(cables);
        city.Join(hangers, Rank.Middle);
    }

    /// <summary>Two legs on a foot in the water, tied above and below the road.</summary>
    private static Solid MakeTower()
    {
        // With y = 0 at deck level, low is -105.5. The foot fills the first 26 above it and the
        // leg starts at 20, so the two overlap by 6 and show no gap between them.
        const float low = -Deck - 10;
        var tower = new Solid();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            float x = side * CableAside;
            tower.Add(
                Block(CityPaints.Cast, 2, (x, low, 0, 60, 70), (x, low + 26, 0, 44, 52)),
                Block(BridgeRed, 1.4f, (x, low + 20, 0, 22, 30), (x, TowerTop, 0, 14, 20)));
            for (int i = 0; i < 7; i++) tower.Add(Box(BridgeDark, 0, x, -50 + i * 40, 0, 19 - i * .7f, 3, 27 - i * 1.1f));
            tower.Add(Box(BridgeRed, 1, x, TowerTop + 3, 0, 20, 8, 26), Box(CityPaints.Beacon, 0, x, TowerTop + 10, 0, 4, 5, 4));
        }
        // The beam at -28 passes under the road and the other two pass high above it. Each is
        // CableAside * 2 = 224 long and so ends in the middle of both legs; the dark panels sit
        // only on the side towards -z.
        foreach (float y in (ReadOnlySpan<float>)[-28, 186, 224])
        {
            tower.Add(Box(BridgeRed, 1, 0, y, 0, CableAside * 2, 13, 12));
            for (float x = -90; x <= 90; x += 20) tower.Add(Box(BridgeDark, 0, x, y, -6.4f, 12, 8, .6f));
        }
        // The first tube, made once for each side, gives a cross between the two upper beams: its
        // ends at 192 and 218 lie just inside them, as they leave 192.5 to 217.5 open. The second
        // is a curved bracket in the corner below the beam at 186.
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            tower.Add(
                Tube(BridgeRed, 3, 4, new Vector3(side * 104, 192, 0), new(-side * 104, 218, 0)),
                Tube(BridgeRed, 2.6f, 4, Curve(3, new Vector3(side * 104, 158, 0), new(side * 96, 174, 0), new(side * 72, 181, 0))));
        return tower;
    }

    /// <summary>Below the ramps: piers that grow with the road, with an arch between them.</summary>
    private static void AddPier(StageSet city, float z)
    {
        float deck = CityPlan.Way.Course.SectionAt(z).Bottom;
        // No pier where the road is below 16, within 60 of a tower, or anywhere between the
        // towers, where the hangers hold the deck.
        if (deck < 16 || MathF.Abs(z - NearTower) < 60 || MathF.Abs(z - FarTower) < 60 || z is > NearTower and < FarTower) return;
        var pier = new Solid();
        // With deck = 60 the legs run from -10 to 50 and the cross beam from 40.5 to 49.5. The
        // girder's underside is 12 below the road, so legs that end 10 below it reach 2 into the
        // girder and leave no gap.
        foreach (int side in (ReadOnlySpan<int>)[1, -1]) pier.Add(Box(CityPaints.Cast, 0, side * 78, deck / 2 - 10, 0, 26, deck, 14));
        pier.Add(Box(CityPaints.Cast, 0, 0, deck - 15, 0, 200, 9, 16));
        city.Join(pier.Move(CityPlan.At(0, -deck, z)));
    }

    // ---------- shores ----------

    private static void AddShores(StageSet city)
    {
        var land = new Solid();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // Two quays, each with its wall towards the water.
            (float inner, float outer) = (CityPlan.FrontAside + 4, 4200);
            // Sheet gets its smaller x first, so on the negative side inner and outer change
            // places as well as sign.
            float x0 = side > 0 ? inner : -outer, x1 = side > 0 ? outer : -inner;
            land.Add(Sheet(Quay, x0, x1, 4, From - 40, NearShore), Sheet(Quay, x0, x1, 4, FarShore, To + 60));
        }
        // The quay walls are 1 thick and stand on the land side of each shore line, so they don't
        // cut into the water. They go down to -12, well under the surface at -3, and stop at 3.6,
        // just short of the quay's top at 4.
        land.Add(
            Crate(Quay.Dim(.7f), -4200, -12, NearShore - 1, 4200, 3.6f, NearShore),
            Crate(Quay.Dim(.7f), -4200, -12, FarShore, 4200, 3.6f, FarShore + 1));
        land.Add(Sheet(Quay, -126, 126, -1, From, NearShore), Sheet(Quay, -126, 126, -1, FarShore, To));
        city.Join(land);

        // Both sides and both quays draw from this one object in turn, so one more draw in
        // MakeStack moves or recolours the stacks that come later.
        var random = new Random(41);
        var lights = new Air();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            for (int i = 0; i < 9; i++)
            {
                float x = side * (190 + i * 150 + random.Next(40));
                city.Join(MakeStack(random, 90, 40).Move(x, 4, FarShore + 30), Rank.Middle);
                // MakeCrane reaches towards +z, so on the far quay it is turned by 180 to stand
                // over the water. Even i gives five cranes a side here; on the near quay i % 3 ==
                // 1 gives three, at i = 1, 4 and 7.
                if (i % 2 == 0) city.Join(MakeCrane(side).RotY(180).Move(x + side * 60, 4, FarShore + 22), Rank.Middle);
                city.Join(MakeStack(random, 80, 30).Move(x, 4, NearShore - 74), Rank.Middle);
                if (i % 3 == 1) city.Join(MakeCrane(side).Move(x, 4, NearShore - 24), Rank.Middle);
            }
            for (float x = 160; x < 2400; x += 70)
            {
                // Lamps along the far quay: the water draws them out.
                lights.Pool(new Vector3(side * x, 26, FarShore + 6), -Vector3.UnitZ, 16, CityPaints.LampLight, .9f);
            }
        }
        city.Join(lights.ToMesh(), Rank.Outline, SurfaceKind.Glow);
        AddStreaks(city);

        // The city goes on behind both quays.
        Skyline.Add(city, 43, From - 260, From - 30, 700, 2600, 120, 330, 120);
        Skyline.Add(city, 44, To - 10, To + 420, 230, 2900, 110, 460, 110);
    }

    /// <summary>Lights of the far shore, drawn out on the water towards those on the bridge.</summary>
    private static void AddStreaks(StageSet city)
    {
        var random = new Random(46);
        // Streaks point at a spot over the middle of the main span. Below, its x is set to .12 of
        // the streak's own, so they run nearly parallel instead of meeting in one point, and its y
        // to the foot's, which keeps them flat on the water.
        var viewer = new Vector3(0, 0, (NearTower + FarTower) / 2);
        for (int i = 0; i < 90; i++)
        {
            // i % 2 * 2 - 1 is -1 for even i and 1 for odd, so the lights alternate between the
            // two sides and move outwards by 17 each time.
            float x = (i % 2 * 2 - 1) * (150 + i * 17 + random.Next(14));
            var foot = new Vector3(x, Water + .6f, FarShore - 4);
            var toward = Vector3.Normalize(viewer with { X = x * .12f, Y = foot.Y } - foot);
            float length = 70 + random.Next(110), width = 4 + random.NextSingle() * 5;
            var light = random.Next(3) > 0
                ? CityPaints.LampLight
                : CityPaints.LightOf(CityPaints.Neon[random.Next(CityPaints.Neon.Length)]);
            var spot = new Air().Pool(default, Vector3.UnitY, 1, light, .85f).ToMesh();
            float turn = MathF.Atan2(toward.X, toward.Z);
            // The order matters: stretch along z first, then turn z into the direction of toward,
            // then move. Stretching after the turn would skew the streak. Its centre goes .8 of
            // length out from the foot, 80 for a length of 100.
            city.Join(
                spot.Apply(
                    Matrix4x4.CreateScale(width, 1, length) * Matrix4x4.CreateRotationY(turn)
                    * Matrix4x4.CreateTranslation(foot + toward * length * .8f)),
                Rank.Outline, SurfaceKind.Glow);
        }
    }

    /// <summary>Containers piled up to four high.</summary>
    private static Solid MakeStack(Random random, float width, float depth)
    {
        var stack = new Solid();
        // Width and depth limit where a container may start, not where it ends. A width of 90
        // gives starts at -45, -7 and 31, and the last one, 36 long, reaches 67.
        for (float z = 0; z < depth; z += 15)
        {
            for (float x = -width / 2; x < width / 2; x += 38)
            {
                // Next(4) is 0 to 3, so a pile has one to four containers, each with its own draw
                // for the colour.
                int high = 1 + random.Next(4);
                for (int i = 0; i < high; i++)
                    stack.Add(
                        Crate(
                            new Paint(Containers[random.Next(Containers.Length)], .45f, .1f, 0, Surfaces.SheetMetal, 26),
                            x, i * 14, z, x + 36, i * 14 + 13.4f, z + 13.6f));
            }
        }
        return stack;
    }

    /// <summary>A gantry crane that reaches out over the water, towards +z.</summary>
    private static Solid MakeCrane(int side)
    {
        var paint = side > 0 ? new Paint(0xC8641E, .5f, .1f) : new Paint(0x2E6A9A, .5f, .1f);
        var crane = new Solid();
        foreach (int x in (ReadOnlySpan<int>)[-16, 16])
        {
            // Legs stand at z = -20 and 16. The jib, 190 long around z = 40, reaches from -55 to
            // 135: with the crane 24 behind the near shore line, that is 111 out over the water.
            crane.Add(
                Box(paint, 0, x, 56, -20, 4, 112, 4), Box(paint, 0, x, 56, 16, 4, 112, 4), Box(paint, 0, x, 112, 0, 4, 5, 50),
                Bar(paint, 3, new(x, 20, -20), new(x, 78, 16)), Box(paint, 0, x, 116, 40, 3, 5, 190));
            crane.Add(Bar(paint, 2, new(x, 160, 4), new(x, 118, 128)), Bar(paint, 2, new(x, 160, 4), new(x, 118, -50)), Bar(paint, 3, new(x, 112, 4), new(x, 162, 4)));
        }
        crane.Add(
            Box(paint, 0, 0, 60, 16, 34, 4, 4), Box(paint, 0, 0, 160, 4, 36, 4, 4), Box(CityPaints.Cream, 0, 0, 124, -34, 24, 14, 26),
            Box(CityPaints.WarmTube, 0, 0, 108, 60, 10, 6, 10));
        // The load hangs at z = 60, under the lit cabin: the rope ends at 50, and the container,
        // 13 high around 44, has its top at 50.5, so they touch.
        return crane.Add(
            Box(CityPaints.Beacon, 0, 0, 166, 4, 3.4f, 4, 3.4f), Box(CityPaints.Beacon, 0, 0, 121, 134, 3.4f, 3.4f, 3.4f),
            Bar(Palette.Cable, 1, new(0, 108, 60), new(0, 50, 60)), Box(new Paint(Containers[1], .45f), 0, 0, 44, 60, 36, 13, 13));
    }

    // ---------- ships ----------

    private static void AddShips(StageSet city)
    {
        // The freighters draw their cargo and windows before the tugs draw their places, so
        // another ship in the list moves the tugs as well.
        var random = new Random(45);
        (float X, float Z, float Turn, bool IsDark)[] ships = [
            (330, 4640, 78, false), (-420, 4900, 96, true), (620, 5230, -84, true), (-300, 5360, -92, false), (980, 4860, 60, false),
            (-1050, 5150, 110, true)];
        foreach (var (x, z, turn, isDark) in ships) city.Join(MakeFreighter(random, isDark).RotY(turn).Move(x, Water, z), Rank.Middle);
        for (int i = 0; i < 8; i++)
        {
            float x = (i % 2 * 2 - 1) * (170 + random.Next(500));
            city.Join(MakeTug().RotY(random.Next(360)).Move(x, Water, NearShore + 120 + random.Next(800)), Rank.Middle);
        }
    }

    /// <summary>A freighter 300 long, its bow towards +z.</summary>
    private static Solid MakeFreighter(Random random, bool isDark)
    {
        var paint = isDark ? DarkHull : Hull;
        // Points are given for x >= 0 only and SymHull supplies the other half. y = 0 is the
        // waterline, because AddShips moves the ship to Water; the lowest points are at -4, so the
        // hull goes under the surface.
        var ship = SymHull(
            paint, 0, new(24, 26, 120), new(22, -4, 100), new(0, 34, 160), new(0, -4, 140), new(24, 22, -120), new(21, -4, -124), new(24, 26, -140), new(16, 4, -146));
        ship.Add(
            Box(CityPaints.Cream, 0, 0, 52, -118, 44, 56, 26),
            Box(Palette.Glass, 0, 0, 74, -104.6f, 46, 7, 1),
            Box(CityPaints.Cream, 0, 0, 82, -118, 52, 5, 20),
            Box(isDark ? CityPaints.Orange : CityPaints.Petrol, 0, 0, 92, -130, 14, 22, 14));
        // One draw in three leaves a window dark, at the front and at the back alike. The panes
        // lie against the house's walls at z = -105 and -131 and must move with it.
        for (int floor = 0; floor < 4; floor++)
            for (int i = 0; i < 5; i++)
                if (random.Next(3) > 0) ship.Add(
                    Box(CityPaints.WarmTube.Lit(.4f), 0, -16 + i * 8, 34 + floor * 10, -104.7f, 3, 3, .6f),
                    Box(CityPaints.WarmTube.Lit(.4f), 0, -16 + i * 8, 34 + floor * 10, -131.3f, 3, 3, .6f));
        // The height test draws again on each pass. The first container is certain, a second
        // follows in two draws of three, and a third after that in one of three; a fourth is
        // impossible, as i = 3 is never below 1 + 2.
        for (float z = -96; z < 96; z += 40)
            for (float x = -21; x < 20; x += 14)
                for (int i = 0; i < 1 + random.Next(3); i++)
                    ship.Add(
                        Crate(
                            new Paint(Containers[random.Next(Containers.Length)], .45f, .1f, 0, Surfaces.SheetMetal, 26),
                            x, 25 + i * 13, z, x + 13, 37.6f + i * 13, z + 37));
        ship.Add(
            Bar(CityPaints.Cream, 2, new(0, 34, 130), new(0, 74, 130)), Box(CityPaints.WarmTube, 0, 0, 75, 130, 3, 3, 3),
            Box(CityPaints.Beacon, 0, 0, 106, -130, 3, 4, 3));
        return ship;
    }

    private static Solid MakeTug()
    {
        // The hull is given by its half, as for the freighter, with the bow at z = 26. The lit
        // window sits on the cabin's rear wall at z = -5.
        var tug = SymHull(DarkHull, 0, new(8, 8, 14), new(0, 10, 26), new(7, -2, 12), new(0, -2, 22), new(8, 7, -22), new(7, -2, -22));
        return tug.Add(
            Box(CityPaints.Cream, 0, 0, 13, 2, 10, 11, 14), Box(CityPaints.WarmRoom, 0, 0, 16, -5.2f, 8, 3, .4f),
            Box(CityPaints.Orange, 0, 0, 22, -1, 4, 10, 4), Box(CityPaints.WarmTube, 0, 0, 30, 4, 1.6f, 1.6f, 1.6f));
    }
}
