/*
 * Builds the round square at the end of the course, all of it laid out around Middle. On turns an
 * angle and a radius into a place, with angle 0 at the avenue and half a turn at the town hall,
 * and the ground, house ring, lamps, obelisks and far towers all go through it. Build lays the
 * ground, closes the ring of houses from the avenue round to the town hall, and then adds what
 * stands inside and behind it.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>The great square where the course ends: a ring of stately houses, wet stone in circles, the town hall beyond.</summary>
internal static class Plaza
{
    /// <summary>Where the avenue opens.</summary>
    public const float Mouth = 9430;

    private const float Radius = 560;
    /// <summary>
    /// The course must have an arena, or this throws when the class is first initialised. The
    /// height is dropped so that On gives places at ground level.
    /// </summary>
    private static readonly Vector3 Middle = Level1.Course.Arena!.Value.Pivot with { Y = 0 };

    private static readonly Paint Stone = new(0x66626A, .66f, 0, 0, Surfaces.Asphalt, 90);
    private static readonly Paint PaleStone = new(0x8A8078, .5f, 0, 0, Surfaces.Paving, 30);
    private static readonly Paint Inlay = new(0xFFB060, .5f, 0, .46f);
    private static readonly Paint Marble = new(0xB0A498, .45f, 0, 0, Surfaces.Concrete, 50);
    private static readonly Paint Copper = new(0x3E7A6A, .45f, .2f, 0, Surfaces.SheetMetal, 20);

    private static readonly HouseStyle Stately = new(CityPaints.Limestone, Marble) { PierEvery = 2, PierDepth = 3, BandEvery = 5, Cornice = 7, Fittings = .04f, HasSigns = false };
    private static readonly HouseStyle Grand = new(CityPaints.Sandstone, Marble) { PierEvery = 3, PierDepth = 3.4f, BandEvery = 4, Cornice = 7, Fittings = .05f, HasSigns = false };

    public static void Build(StageSet city, Furniture furniture)
    {
        AddGround(city);
        House[] houses =
        [
            HouseBuilder.Build(Stately, 401, 12, 13), HouseBuilder.Build(Grand, 402, 12, 13, 4),
            HouseBuilder.Build(Stately, 403, 12, 13, 7), HouseBuilder.Build(Grand, 404, 12, 13),
        ];
        // One front after the other around the square, from the avenue to the town hall.
        const float width = 120;
        // The angle that a front of 120 takes up as a chord of the circle: 2 * asin(60 / 560),
        // about .215 radians or 12.3 degrees. With this step, neighbouring fronts meet at their
        // corners.
        float step = 2 * MathF.Asin(width / 2 / Radius);
        // The middle of the first front: half a step on from where the avenue's house line, plus
        // 4, cuts the circle.
        float first = MathF.Asin((CityPlan.FrontAside + 4) / Radius) + step / 2;
        // Stops at about 159 degrees on either side, which leaves the gap for the town hall.
        for (int i = 0; first + i * step < MathF.PI * .885f; i++)
        {
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                float angle = side * (first + i * step);
                // The middle of a chord lies nearer than its ends, hence the cosine: about 557 for
                // a radius of 560. The shift by 2 on the other side keeps the same house from
                // facing itself across the square.
                city.Place(
                    houses[(i + (side > 0 ? 0 : 2)) % 4], On(angle, Radius * MathF.Cos(step / 2)), 90 - angle * 180 / MathF.PI, 1100);
            }
        }
        city.Join(MakeTownHall().Move(Middle + new Vector3(0, 0, Radius + 10)));
        for (int i = 0; i < 30; i++)
        {
            float angle = (i + .5f) * MathF.Tau / 30;
            // Leaves the mouth of the avenue open. Lamps stand 12 degrees apart starting at 6, and
            // those within about 22 degrees of angle 0 are skipped: i = 0, 1, 28 and 29.
            if (MathF.Abs(angle - MathF.PI) > 2.75f) continue;
            float turn = 90 - angle * 180 / MathF.PI;
            city.Place(furniture.TwinLamp, On(angle, Radius - 34), turn, 900, 1.5f);
            city.Place(furniture.Trees[i % 3], On(angle + .1f, Radius - 40), turn, 900, 1.25f);
        }
        var obelisk = MakeObelisk();
        foreach (float angle in (ReadOnlySpan<float>)[.9f, 1.75f, 2.5f, -.9f, -1.75f, -2.5f])
            city.Place(obelisk, On(angle, Radius - 130), 90 - angle * 180 / MathF.PI, 0);
        AddTowersBehind(city);
    }

    /// <summary>A place by its angle as seen from the middle: 0 is where the avenue comes in, to the right of it is positive.</summary>
    private static Vector3 On(float angle, float radius) => Middle + new Vector3(MathF.Sin(angle) * radius, 0, -MathF.Cos(angle) * radius);

    private static void AddGround(StageSet city)
    {
        (Paint Paint, float Inner, float Outer)[] rings =
        [
            (Stone, 0, 150), (PaleStone, 152, 178), (Stone, 178, 318), (PaleStone, 320, 352), (Stone, 352, Radius - 70), (PaleStone, Radius - 68, Radius + 20),
            (Inlay, 150, 152), (Inlay, 318, 320), (Inlay, Radius - 70, Radius - 68),
        ];
        const int sides = 72;
        var ground = new Solid();
        // The rings touch but don't overlap, since the stone stops 2 short wherever an inlay runs,
        // so no two faces share a place and flicker.
        foreach (var (paint, inner, outer) in rings)
        {
            for (int i = 0; i < sides; i++)
            {
                Vector3 At(int k, float radius) => On(k * MathF.Tau / sides, radius) + new Vector3(0, .2f, 0);
                // At radius 0 both inner corners would fall together, so the innermost ring is
                // made of triangles.
                Vector3[] corners = inner > 0
                    ? [At(i, inner), At(i, outer), At(i + 1, outer), At(i + 1, inner)]
                    : [At(i, 0), At(i, outer), At(i + 1, outer)];
                var face = new Face(corners, paint, new SmoothGroup());
                // A negative Y means that the face looks down; reversing its corners turns it up.
                if (face.Area.Y < 0) Array.Reverse(corners);
                ground.Faces.Add(face with { Points = corners });
            }
        }
        // Rays of light run in from the ring.
        for (int i = 0; i < 12; i++)
        {
            float angle = (i + .5f) * MathF.Tau / 12;
            // At right angles to the ray, whose direction is (sin, 0, -cos). The .9 to either side
            // makes a strip 1.8 wide.
            var across = new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle)) * .9f;
            // Raised to .3, above the paving at .2, so that the strips aren't in one plane with
            // it. They end at 318, where the middle inlay ring begins.
            var (a, b) = (On(angle, 180) + Vector3.UnitY * .3f, On(angle, 318) + Vector3.UnitY * .3f);
            Vector3[] corners = [a - across, b - across, b + across, a + across];
            if (new Face(corners, Inlay, new SmoothGroup()).Area.Y < 0) Array.Reverse(corners);
            ground.Faces.Add(new Face(corners, Inlay, new SmoothGroup()));
        }
        city.Join(ground);
    }

    /// <summary>Stairs, a row of columns, a dome and a bell tower on either side.</summary>
    private static Solid MakeTownHall()
    {
        const float half = 190, floor = 26, eaves = 150;
        var s = new Solid();
        // Six steps of 4.4 reach 26.4, about the height of floor. Each begins 9 further back and
        // is 5 narrower at both ends.
        for (int i = 0; i < 6; i++) s.Add(Crate(Marble.Dim(.95f), -half + 20 + i * 5, i * 4.4f, -70 + i * 9, half - 20 - i * 5, (i + 1) * 4.4f, 60));
        s.Add(
            Crate(CityPaints.Limestone.Lit(.5f), -half, 0, 0, half, eaves, 90, CityPaints.Plates),
            Box(Marble, 0, 0, eaves + 5, 0, half * 2 + 16, 12, 40),
            Box(Marble, 0, 0, floor + 4, -16, half * 2 - 30, 5, 34));
        // Fourteen columns leave thirteen gaps, hence the i < 13 for the windows. Columns stand
        // about 25.2 apart, so x + 13 is close to the middle of a gap.
        for (int i = 0; i < 14; i++)
        {
            float x = -half + 26 + i * (half * 2 - 52) / 13;
            s.Add(Lathe(Marble, 10, (9, floor), (9, floor + 5), (6.6f, floor + 8), (5.8f, eaves - 8), (8.6f, eaves - 3), (9, eaves)).Move(x, 0, -22));
            if (i < 13) s.Add(
                Box(CityPaints.WarmRoom.Lit(.34f), 0, x + 13, floor + 50, -.6f, 14, 84, .8f),
                Box(CityPaints.Iron, 0, x + 13, floor + 50, -1.2f, 1.2f, 84, .6f),
                Box(CityPaints.Iron, 0, x + 13, floor + 62, -1.2f, 14, 1.2f, .6f));
        }
        // The gable with the city's sign, then drum and dome.
        s.Add(
            Hull(
                Marble, 0, new(-96, eaves + 11, -24), new(96, eaves + 11, -24), new(0, eaves + 52, -24), new(-96, eaves + 11, 20),
                new(96, eaves + 11, 20), new(0, eaves + 52, 20)));
        s.Add(
            Lathe(Inlay.Lit(.6f), 24, (11, 0), (13, .6f), (11, 1.6f)).RotX(-90).Move(0, eaves + 27, -24),
            SignText.Line(Inlay.Lit(.7f), "T", SignWords.Face, 12).Move(0, eaves + 27, -25));
        s.Add(Lathe(Marble, 24, (66, eaves), (66, eaves + 16), (56, eaves + 18), (56, eaves + 62), (62, eaves + 64), (62, eaves + 70)).Move(0, 0, 60));
        // The dome starts at eaves + 70, where the drum ends, and the lantern starts inside the
        // dome's top, so no slit shows between them.
        s.Add(
            Lathe(Copper, 24, (58, eaves + 70), (55, eaves + 92), (44, eaves + 112), (27, eaves + 126), (12, eaves + 131), (12, eaves + 134)).Move(0, 0, 60),
            Lathe(Marble, 10, (11, eaves + 132), (11, eaves + 152), (13, eaves + 154), (0, eaves + 176)).Move(0, 0, 60));
        // The middles lie at 56.2, just outside the drum's wall at 56, so about half of each box
        // shows as a lit window.
        for (int i = 0; i < 16; i++)
        {
            float angle = i * MathF.Tau / 16;
            s.Add(Box(CityPaints.WarmRoom.Lit(.5f), 0, 56.2f * MathF.Cos(angle), eaves + 40, 60 + 56.2f * MathF.Sin(angle), 7, 28, 7));
        }
        s.Add(Box(CityPaints.WarmTube, 0, 0, eaves + 142, 60, 15, 12, 15), Box(CityPaints.Beacon, 0, 0, eaves + 180, 60, 4, 7, 4));
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // The towers are 56 wide, from 180 to 236 off the middle, and so overlap the hall's
            // end at 190 by 10.
            float x = side * (half + 18);
            s.Add(
                Crate(CityPaints.Limestone.Lit(.36f), x - 28, 0, -16, x + 28, 240, 40, Marble),
                Box(Marble, 0, x, 243, 12, 66, 8, 66),
                Crate(Marble, x - 20, 247, -8, x + 20, 296, 32),
                Hull(Copper, 0, new(x - 25, 296, -13), new(x + 25, 296, -13), new(x - 25, 296, 37), new(x + 25, 296, 37), new(x, 372, 12)));
            // Both hands meet at the middle of the dial, (x, 212): one runs up from there and the
            // other towards +x. They lie before the dial, which itself sits before the wall at
            // -16.
            s.Add(
                Prism(CityPaints.WarmRoom.Lit(.46f), 24, 17, 17, 1, .2f).RotX(-90).Move(x, 212, -16.4f),
                Box(CityPaints.Board, 0, x, 217, -18, 1.6f, 12, .4f),
                Box(CityPaints.Board, 0, x + 4, 212, -18, 9, 1.6f, .4f));
            s.Add(Box(CityPaints.WarmTube.Lit(.5f), 0, x, 272, -8.6f, 14, 32, .8f), Box(CityPaints.Beacon, 0, x, 376, 12, 4, 7, 4));
        }
        return s;
    }

    private static MeshData MakeObelisk()
    {
        var s = Block(Marble, 1, (0, 0, 0, 34, 34), (0, 12, 0, 28, 28)).Add(
            Block(Marble, .8f, (0, 12, 0, 20, 20), (0, 130, 0, 11, 11)),
            Hull(Palette.Brass, .3f, new(-5.6f, 130, -5.6f), new(5.6f, 130, -5.6f), new(-5.6f, 130, 5.6f), new(5.6f, 130, 5.6f), new(0, 144, 0)));
        // Both strips are made for the -z face and then given quarter turns about the upright
        // axis, one for each face.
        foreach (int i in (ReadOnlySpan<int>)[0, 1, 2, 3]) s.Add(
            Box(Inlay, 0, 0, 72, -8.6f, 1.4f, 96, .6f).RotX(2).RotY(i * 90), Box(Inlay, 0, 0, 11, -14.6f, 22, 1.2f, .6f).RotY(i * 90));
        var mesh = Mesh.From(s, 30, .1f);
        // A pool of light at the foot and a shaft from 140, just under the tip at 144, widening
        // from 10 to 60 on its way up. Both go into a glow part of their own, apart from the solid
        // stone.
        var light = new Air().Pool(new Vector3(0, .6f, 0), Vector3.UnitY, 48, CityPaints.LampLight, .5f).Shaft(
            new Vector3(0, 140, 0), new Vector3(0, 620, 0), 10, 60, new Vector3(1, .75f, .5f), .5f);
        return Mesh.ToData((SurfaceKind.Solid, mesh), (SurfaceKind.Glow, light.ToMesh()));
    }

    /// <summary>The city all around, denser and higher to both sides of the town hall.</summary>
    private static void AddTowersBehind(StageSet city)
    {
        var random = new Random(71);
        for (int ring = 0; ring < 4; ring++)
        {
            float radius = Radius + 190 + ring * 150;
            // One tower for about 135 of the circle's length: 34 on the nearest ring at 750, 55 on
            // the farthest at 1200.
            int count = (int)(radius * MathF.Tau / 135);
            for (int i = 0; i < count; i++)
            {
                // The shift is less than half a slot, so neighbours keep their order and at least
                // half a slot between them.
                float angle = (i + random.NextSingle() * .5f) * MathF.Tau / count;
                // Leaves about 35 degrees free on both sides of the avenue. The angle's draw is
                // already spent by then, so changing this limit also changes the towers that
                // follow.
                if (MathF.Cos(angle) > .82f) continue;
                // The product of two draws favours small values, so most towers stay near the
                // ring's base height and a few rise far above it: 150 to 410 on the first ring,
                // 360 to 620 on the last.
                float height = 150 + 70 * ring + 260 * random.NextSingle() * random.NextSingle();
                city.Join(Skyline.Tower(random, height).Apply(Matrix4x4.CreateRotationY(-angle)).Move(On(angle, radius)), Rank.Far);
            }
        }
    }
}
