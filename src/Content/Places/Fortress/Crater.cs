/*
 * Builds a round arena about Middle and puts it all into the StageSet it is given. Build lays the
 * glowing ground, the cracks, the gorge that leads in, the crown, the throne, the seal and the far
 * spires. What stands in a circle is placed through On, whose angle 0 points to -z, where the
 * gorge enters; cosine tests keep that side open. The random generators have fixed seeds, so each
 * build draws the same numbers.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.FortressPaints;
using static Tarvik.Content.FortressShapes;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>The throne's crater, open to the sky: cracked ground over fire, a crown of talons, the empty throne.</summary>
internal static class Crater
{
    private static readonly float From = Gates.Doors[3] + 18;
    private const float Radius = 380;
    /// <summary>
    /// The course must have an arena: without one, Value throws while the static fields are set up.
    /// Only the pivot's height is replaced.
    /// </summary>
    private static readonly Vector3 Middle = Level6.Course.Arena!.Value.Pivot with { Y = Level6.Crater };

    private static readonly Paint Crust = new(0xE8541C, .35f, 0, .36f, Surfaces.Rock, 110);
    private static readonly Paint Melt = new(0xFF8A30, .5f, 0, .66f);
    private static readonly Paint Rock = new(0x4A3A40, .3f, 0, 0, Surfaces.Rock, 60);

    public static void Build(StageSet place)
    {
        AddGround(place);
        AddCracks(place);
        AddGorge(place);
        AddCrown(place);
        place.Join(Shaded(Mesh.From(MakeThrone(), 80), 0, 160, .4f).Move(Middle + new Vector3(0, 0, Radius - 70)));
        place.Join(Mesh.From(MakeSeal()).Move(Middle));
        AddSpires(place);
    }

    private static void AddGround(StageSet place)
    {
        var course = Level6.Course;
        // Here x is local, so Middle.X is added to ask the course for its height, and the ground
        // is moved by it afterwards.
        var ground = Skin.Ground(Crust, (x, z) => course.GroundAt(x + Middle.X, z) + 5 * SpatialNoise.At(x / 70, 0, z / 70) - 2, -720, 720, 9640, 11700, 44);
        var mesh = ground.Move(new Vector3(Middle.X, 0, 0)).ToMesh((p, _) =>
        {
            // Noise below -.1 leaves the dark crust and above .5 gives the full glowing colour,
            // with a blend between.
            float heat = Field.Step(-.1f, .5f, SpatialNoise.At(p.X / 210, 4, p.Z / 210));
            return (Vector3.Lerp(Paint.Hex(0x3A1814), Crust.Color, heat), 0);
        });
        place.Join(mesh);
    }

    /// <summary>Rivers of fire from the seal to the crown, and falls that feed them.</summary>
    private static void AddCracks(StageSet place)
    {
        var random = new Random(12);
        var melt = new Solid();
        var light = new Air();
        for (int i = 0; i < 13; i++)
        {
            // Thirteen spokes lie about 27.7 degrees apart, each turned by up to half of that, so
            // they start unevenly but keep their order.
            float angle = (i + random.NextSingle() * .5f) * MathF.Tau / 13;
            var (last, width) = (On(angle, 158), 9f);
            // This makes seven pieces, ending at 190 to 394; each starts at the last one's end
            // with its half-width.
            for (float radius = 190; radius < Radius + 40; radius += 34)
            {
                angle += (random.NextSingle() - .5f) * .16f;
                var next = On(angle, radius);
                var across = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, next - last));
                float wide = 3 + random.NextSingle() * 9;
                var lift = new Vector3(0, 5.5f, 0);
                // The corners run anticlockwise seen from above, so the face's normal points up.
                melt.Faces.Add(new Face([last - across * width + lift, next - across * wide + lift, next + across * wide + lift, last + across * width + lift], Melt, new SmoothGroup()));
                light.Pool(next + lift * 1.2f, Vector3.UnitY, 44, EmberLight, .55f);
                (last, width) = (next, wide);
            }
            // Within about 45 degrees of the gorge's side a crack gets no fall.
            if (MathF.Cos(angle) > .7f) continue;
            // Where it ends, fire runs down from the rim.
            float fall = 130 + random.Next(80);
            var foot = On(angle, Radius + 30);
            var inward = Vector3.Normalize(Middle - foot);
            // The tube climbs from 26 inside the foot to 26 outside it at full height. Its radius
            // shrinks from about 9 to 4, give or take 2, and i shifts the wave so that the falls
            // differ.
            melt.Add(Tube(Melt, t => 9 - 5 * t + 2 * MathF.Sin(t * 9 + i), 7, Curve(4, foot + inward * 26, foot + inward * 8 + new Vector3(0, fall * .3f, 0), foot + inward * 3 + new Vector3(0, fall * .7f, 0), foot - inward * 26 + new Vector3(0, fall, 0))));
            light.Pool(foot + new Vector3(0, 24, 0) + inward * 40, inward, 90, EmberLight, .9f);
        }
        place.Join(melt);
        place.Join(light.ToMesh(), Rank.Outline, SurfaceKind.Glow);
    }

    /// <summary>From the iris down to the crater: walls of rock with ribs of steel in them.</summary>
    private static void AddGorge(StageSet place)
    {
        var rib = Shaded(Mesh.From(Talon(Armour, 260, 70, 20), 90), 0, 200).ToData();
        var random = new Random(8);
        for (float z = From; z < 10420; z += 62)
        {
            float half = place.Way.Course.SectionAt(z).Half + 16;
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                float top = 230 + random.Next(90), wide = 90 + random.Next(60);
                var rock = Skin.Boulder(Rock, random.Next(1000), new Vector3(wide, top, 64), 2).ToMesh();
                place.Join(Shaded(rock, -top * .2f, top * .5f, .3f).Move(place.Way.At(side * (half + wide * .86f), 20, z)));
                // Ribs stand at every second step, 124 apart, and only where z is more than 160
                // past the start.
                if (z > From + 160 && (int)(z / 62) % 2 == 0) place.Place(rib, side, half + 4, -4, z, 0);
            }
        }
        // The mouth of the shaft, seen from behind and from afar.
        place.Place(MakeMouth(), 1, 0, 0, From + 60, 0);
    }

    private static MeshData MakeMouth()
    {
        var s = new Solid();
        // Multiplying x by side mirrors the pillar; at the back the opening narrows from 196 at
        // the foot to 184 at the top.
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            s.Add(Hull(Armour, 2, new(side * 98, -10, -80), new(side * 98, -10, 40), new(side * 180, -10, -80), new(side * 180, -10, 40), new(side * 92, 190, -80), new(side * 104, 170, 20), new(side * 180, 190, -80)), Box(Eye, 0, side * 97, 60, 20, 2, 80, 4));
        s.Add(CityShapes.Sheet(Plate, -110, 110, .4f, -80, 44), Box(Gold, .5f, 0, 0, 44, 220, 5, 5));
        return Shaded(Mesh.From(s, 60), 0, 120).ToData();
    }

    /// <summary>Talons all around, their tips over the fighters; where the gorge comes in they stand apart.</summary>
    private static void AddCrown(StageSet place)
    {
        MeshData[] talons = [MakeTalon(300, 130), MakeTalon(360, 160)];
        const int count = 26;
        var random = new Random(9);
        for (int i = 0; i < count; i++)
        {
            float angle = (i + .5f) * MathF.Tau / count;
            // Leaves out i 0, 1, 24 and 25, which lie 6.9 and 20.8 degrees off the gorge's side,
            // while i 2 at 34.6 stays. That makes 22 talons, and the rock beside each missing one
            // is skipped too.
            if (MathF.Cos(angle) > .84f) continue;
            // A talon's front is its own -x. At 90 degrees it stands at +x and turns by 0, at 180
            // by -90, so it faces the middle each time.
            float turn = 90 - angle * 180 / MathF.PI;
            place.Place(talons[i % 2], On(angle, Radius), turn, 0);
            float wide = 70 + random.Next(40), top = 130 + random.Next(110);
            var rock = Skin.Boulder(Rock, 50 + i, new Vector3(wide, top, wide * 1.2f), 2).ToMesh();
            place.Join(Shaded(rock, -top * .2f, top * .5f, .3f).Move(On(angle + MathF.PI / count, Radius + 70)));
        }
    }

    private static MeshData MakeTalon(float height, float hook)
    {
        var s = Talon(Armour, height, hook, 26);
        s.Add(Box(Ember, 0, -2, height * .5f, -13.6f, 3, height * .5f, 1), Box(Ember, 0, -2, height * .5f, 13.6f, 3, height * .5f, 1), Lathe(Eye, 8, (0, -5), (6, -3), (6, 3), (0, 5)).RotZ(90).Move(-7, height * .34f, 0));
        var light = new Air().Pool(new Vector3(-16, 4, 0), Vector3.UnitY, 70, EmberLight, .6f);
        return Mesh.ToData((SurfaceKind.Solid, Shaded(Mesh.From(s, 90), 0, height * .7f, .4f)), (SurfaceKind.Glow, light.ToMesh()));
    }

    /// <summary>
    /// Angle 0 lies at -z and a quarter turn at +x; the throne stands at half a turn. The cosine
    /// tests rely on this.
    /// </summary>
    private static Vector3 On(float angle, float radius) => Middle + new Vector3(MathF.Sin(angle) * radius, 0, -MathF.Cos(angle) * radius);

    /// <summary>Rings of steel in the ground, where its lord lands.</summary>
    private static Solid MakeSeal()
    {
        var s = Lathe(Armour, 40, (150, 0), (150, 5), (132, 6), (132, 0)).Add(Lathe(Gold, 40, (131, 4), (129, 6), (127, 4)), Lathe(Ember, 40, (150.4f, 3), (152, 4), (153, 2)), Lathe(Armour, 30, (70, 0), (70, 5), (58, 5), (58, 0)));
        // The wedges reach from 66 to 134 and so overlap both the inner ring, which ends at 70,
        // and the outer one, which begins at 132.
        for (int i = 0; i < 8; i++) s.Add(Hull(Crimson, .8f, new(66, 1, -9), new(66, 1, 9), new(134, 1, -3), new(134, 1, 3), new(70, 6, -6), new(70, 6, 6), new(130, 6, 0)).RotY(i * 45));
        return s;
    }

    /// <summary>Steps, a seat for a giant, and blades behind it like wings.</summary>
    private static Solid MakeThrone()
    {
        var s = new Solid();
        // Each step is 16 less deep and its middle 8 farther back, so all end at z 85 behind while
        // the front edge moves from -65 to 15. The ember strip follows that edge, and the top step
        // ends at 108, where the backrest begins.
        for (int i = 0; i < 6; i++) s.Add(Box(i % 2 == 0 ? Armour : Plating, 1, 0, 9 + i * 18, 10 + i * 8, 260 - i * 26, 18, 150 - i * 16), Box(Ember, 0, 0, 17 + i * 18, -65 + i * 16, 240 - i * 26, 1.6f, 1));
        s.Add(Hull(Crimson, 2, new(-52, 108, 34), new(52, 108, 34), new(-44, 330, 60), new(44, 330, 60), new(0, 372, 64), new(-60, 108, 84), new(60, 108, 84), new(-44, 330, 84), new(44, 330, 84), new(0, 372, 84)));
        s.Add(Box(Armour, 2, 62, 136, 10, 24, 50, 74).Both(), Box(Gold, .6f, 62, 163, 10, 28, 5, 78).Both(), Box(Dark, 1, 0, 116, 0, 96, 14, 66));
        s.Add(Lathe(Gold, 20, (26, -2), (30, 0), (26, 3), (22, 0), (26, -2)).RotX(-90).Move(0, 290, 46), Lathe(Eye, 16, (0, -2), (15, -1), (15, 3), (0, 4)).RotX(-90).Move(0, 290, 46));
        // The blades fan out from 12 to 90 degrees while they shorten from 320 to 212; each lies 3
        // farther back, so overlapping faces do not coincide.
        for (int i = 0; i < 7; i++)
        {
            float angle = 12 + i * 13, length = 320 - i * 18;
            s.Add(Extrude(i % 2 == 0 ? Armour : Crimson, 9, 1, new(-13, 40), new(13, 40), new(17, length * .62f), new(3, length), new(-12, length * .6f)).Add(Box(Ember, 0, 1, length * .42f, -5.2f, 3, length * .4f, 1)).RotZ(-angle).Move(26, 130, 78 + i * 3).Both());
        }
        return s;
    }

    private static void AddSpires(StageSet place)
    {
        var random = new Random(10);
        for (int ring = 0; ring < 2; ring++)
        {
            for (int i = 0; i < 24; i++)
            {
                float angle = (i + random.NextSingle() * .6f) * MathF.Tau / 24;
                // The angle is drawn before this test, so a skipped spire still uses up one
                // number.
                if (MathF.Cos(angle) > .8f) continue;
                float height = 340 + random.Next(260);
                place.Join(Shaded(Mesh.From(Trench.MakeSpire(random, height, MathF.Sin(angle) > 0 ? 1 : -1)), 0, height * .5f).Move(On(angle, Radius + 160 + ring * 130)), Rank.Far);
            }
        }
    }
}
