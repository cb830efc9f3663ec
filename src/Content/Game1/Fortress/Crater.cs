/*
 * Builds the last stretch of the fortress: a gorge that opens into a round crater with the throne
 * on its far side. Build runs the steps one after another, and each adds its meshes to the stage
 * it is given. They share the crater's middle and radius, the depth where the gorge begins, and
 * one way of counting angles, in which 0 points back to the gorge. Steps that need chance have
 * their own generator with a fixed seed, so the place comes out alike each time and a change to
 * one step leaves the draws of the others alone.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.FortressPaints;
using static Tarvik.Content.FortressShapes;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>
/// The throne's crater, open to the sky: a way between bowls of fire, cracked ground, a crown of talons, the empty throne.
/// </summary>
internal static class Crater
{
    private static readonly float From = Gates.Doors[3] + 18;
    private const float Radius = 380;
    /// <summary>
    /// The course of this level must have an arena: without one, Value throws while the class is
    /// being initialised, and nothing here can be built.
    /// </summary>
    private static readonly Vector3 Middle = Level6.Course.Arena!.Value.Pivot with { Y = Level6.Crater };

    private static readonly Paint Basalt = new(0x4A3C44, .42f, 0, 0, Surfaces.Rock, 84);
    private static readonly Paint Melt = new(0xFF7A28, .5f, 0, .50f);
    private static readonly Paint Flame = new(0xFF5A18, 0, 0, .27f);
    private static readonly Paint FlameHeart = new(0xFFC878, 0, 0, .30f);
    private static readonly Paint Rock = new(0x4A3A40, .3f, 0, 0, Surfaces.Rock, 60);

    public static void Build(StageSet place)
    {
        AddGround(place);
        AddCracks(place);
        AddCauseway(place);
        AddGorge(place);
        AddCrown(place);
        // Radius - 70 puts the throne 310 beyond the middle, opposite the gorge, with its steps
        // towards whoever comes in.
        place.Join(Shaded(Mesh.From(MakeThrone(), 80), 0, 160, .4f).Move(Middle + new Vector3(0, 0, Radius - 70)));
        place.Join(Mesh.From(MakeSeal()).Move(Middle));
        AddSpires(place);
    }

    private static void AddGround(StageSet place)
    {
        var course = Level6.Course;
        // Here x counts from the crater's middle but z is the world's depth, which is why the mesh
        // is then moved in x alone.
        var ground = Skin.Ground(Basalt, (x, z) => course.GroundAt(x + Middle.X, z) + Swell(x, z), -720, 720, 9640, 11700, 36);
        place.Join(
            ground.Move(new Vector3(Middle.X, 0, 0))
            .ToMesh((p, _) => (Basalt.Color * (.8f + .35f * SpatialNoise.At(p.X / 120, 4, p.Z / 120)), 0)));
    }

    /// <summary>
    /// Waves on top of the course's own height; x counts from the crater's middle. The -3 makes
    /// them dip more than they rise: a noise of 1 lifts by 2, one of -1 sinks by 8.
    /// </summary>
    private static float Swell(float x, float z) => 5 * SpatialNoise.At(x / 70, 0, z / 70) - 3;

    /// <summary>
    /// Takes a world x, and so subtracts the middle before asking for the swell. The sum has to
    /// match the height in AddGround, or the fire would float or sink.
    /// </summary>
    private static Vector3 OnGround(float x, float z, float above) =>
        new(x, Level6.Course.GroundAt(x, z) + Swell(x - Middle.X, z) + above, z);

    /// <summary>Rivers of fire from the seal to the crown and all along the gorge, and falls that feed them.</summary>
    private static void AddCracks(StageSet place)
    {
        var random = new Random(12);
        var melt = new Solid();
        var light = new Air();
        // Draws one river as a chain of flat quads. The heading is in radians, 0 along +z, and
        // drifts by up to .45 either way at each piece. Every new point is put back on the ground,
        // so the river follows its waves.
        void Crack(Vector3 from, float turn, int pieces, float piece, float widest)
        {
            var (last, width) = (from, 1f);
            for (int i = 1; i <= pieces; i++)
            {
                turn += (random.NextSingle() - .5f) * .9f;
                var next = last + new Vector3(MathF.Sin(turn), 0, MathF.Cos(turn)) * piece;
                next = OnGround(next.X, next.Z, 2.6f);
                var across = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, next - last));
                // The last piece narrows to .5, the others end between .35 and 1 times the widest:
                // 3.15 to 9 for the rivers round the seal. Each end width is carried on as the
                // next piece's start, so the width never jumps.
                float wide = i == pieces ? .5f : widest * (.35f + .65f * random.NextSingle());
                melt.Faces.Add(
                    new Face(
                        [last - across * width, next - across * wide, next + across * wide, last + across * width], Melt,
                        new SmoothGroup()));
                if (i % 2 == 1) light.Pool(next + new Vector3(0, 1.5f, 0), Vector3.UnitY, 16 + widest * 5, EmberLight, .30f);
                (last, width) = (next, wide);
            }
        }
        for (int i = 0; i < 16; i++)
        {
            // The jitter fills only half of each 22.5 degree sector, so neighbours stay at least
            // 11.25 degrees apart at their start.
            float angle = (i + random.NextSingle() * .5f) * MathF.Tau / 16;
            var from = On(angle, 156);
            // A heading of pi minus the angle leads straight outwards: at a quarter turn both
            // point to +x. The start at 156 lies just outside the seal, whose rim ends at 153, and
            // 8 pieces of 32 reach about 412 if they run straight, past the crown at 380.
            Crack(OnGround(from.X, from.Z, 2.6f), MathF.PI - angle, 8, 32, 9);
            // No falls within about 45 degrees of the gorge, where the rim is open. The river
            // itself is already drawn by then.
            if (MathF.Cos(angle) > .7f) continue;
            // Fire runs down from the rim.
            float fall = 130 + random.Next(80);
            var foot = On(angle, Radius + 30);
            var inward = Vector3.Normalize(Middle - foot);
            // The curve climbs from 26 inside the foot to 26 behind it, so t is 0 at the bottom:
            // the stream is about 9 thick there and 4 at the top. Adding i shifts the ripple, so
            // that the falls differ.
            melt.Add(
                Tube(
                    Melt,
                    t => 9 - 5 * t + 2 * MathF.Sin(t * 9 + i),
                    7,
                    Curve(
                        4, foot + inward * 26, foot + inward * 8 + new Vector3(0, fall * .3f, 0), foot + inward * 3 + new Vector3(0, fall * .7f, 0),
                        foot - inward * 26 + new Vector3(0, fall, 0))));
            light.Pool(foot + new Vector3(0, 24, 0) + inward * 40, inward, 90, EmberLight, .9f);
        }
        for (float z = 9720; z < 10640; z += 34)
        {
            int side = random.Next(2) * 2 - 1;
            // Starts between 48 and half + 8 to the side, clear of the causeway, whose skirts end
            // at 40.
            float half = Level6.Course.SectionAt(z).Half, x = Level6.Course.CenterAt(z).X + side * (48 + random.NextSingle() * (half - 40));
            Crack(OnGround(x, z, 2.6f), random.NextSingle() * 6.28f, 5, 17, 4.5f);
        }
        place.Join(melt);
        place.Join(light.ToMesh(), Rank.Outline, SurfaceKind.Glow);
    }

    /// <summary>The way to the throne: plates of steel between bowls of fire.</summary>
    private static void AddCauseway(StageSet place)
    {
        const float half = 34, end = 10690;
        var way = place.Way;
        var plates = new Solid();
        for (float z = From + 44; z < end; z += 46)
        {
            // Plates are 41 long on a step of 46, which leaves gaps of 5. The gold and the glowing
            // strip lie a little higher than the steel at 6, so that the surfaces don't flicker
            // into each other.
            float next = z + 41;
            plates.Add(
                way.Band(Plate, -half, half, 6, z, next), way.Band(Gold, -half - 2, -half, 6.6f, z, next),
                way.Band(Gold, half, half + 2, 6.6f, z, next), way.Band(Ember, -1.6f, 1.6f, 6.5f, z + 6, next - 6));
            Vector3 At(float aside, float height, float at) => way.At(aside, height, at);
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                Vector3[] skirt = [At(side * (half + 2), 6.6f, z), At(side * (half + 2), 6.6f, next), At(side * (half + 6), -6, next), At(side * (half + 6), -6, z)];
                // Mirrored corners run the other way round, so the left skirt is reversed to face
                // outwards like the right one.
                if (side < 0) Array.Reverse(skirt);
                plates.Faces.Add(new Face(skirt, Armour, new SmoothGroup()));
            }
            plates.Faces.Add(
                new Face([At(-half - 2, 6, z), At(half + 2, 6, z), At(half + 6, -8, z), At(-half - 6, -8, z)], Armour, new SmoothGroup()));
        }
        place.Join(plates);
        var bowl = MakeBowl();
        for (float z = From + 130; z < end - 60; z += 96)
        {
            foreach (int side in (ReadOnlySpan<int>)[1, -1]) place.Place(bowl, side, half + 22, -25, z, 0);
        }
    }

    private static MeshData MakeBowl()
    {
        var s = Lathe(
            Armour, 10, (9, 0), (7, 4), (3, 8), (3, 20), (6, 24), (14, 32), (15, 35), (12, 35), (0, 31)).Add(Lathe(Gold, 10, (14.4f, 32), (16, 33.6f), (14.6f, 35)));
        // Soft tongues, the hottest in the middle.
        var random = new Random(5);
        var fire = new Solid();
        for (int i = 0; i < 6; i++)
        {
            // Five tongues stand in a ring, 1.257 being about a fifth of a full turn; the sixth
            // stands in the middle, 34 high against 16 to 27 for the rest.
            float angle = i * 1.257f, r = i == 5 ? 0 : 6, height = i == 5 ? 34 : 16 + random.Next(12), wide = i == 5 ? 9 : 6;
            var foot = new Vector3(MathF.Cos(angle) * r, 29, MathF.Sin(angle) * r);
            // The factors draw x and z in towards the axis as the tongue rises, but leave the
            // foot's height of 29 whole, so the rise is simply added to it.
            Vector3[] path = Curve(
                2, foot,
                foot * new Vector3(.8f, 1, .8f) + new Vector3(1.4f, height * .4f, 0),
                foot * new Vector3(.4f, 1, .4f) + new Vector3(-1.6f, height * .75f, 1),
                foot * new Vector3(.2f, 1, .2f) + new Vector3(.6f, height, 0));
            // An outer tongue is about 2.9 thick at its foot, fullest a quarter of the way up, and
            // thins to .05 at the tip, where the sine reaches zero.
            fire.Add(Tube(Flame, t => wide * MathF.Sin(MathF.PI * (.16f + .84f * MathF.Pow(t, .7f))) + .05f, 7, path));
            if (i == 5)
            {
                fire.Add(
                    Tube(
                        FlameHeart, t => wide * .55f * MathF.Sin(MathF.PI * (.2f + .8f * t)) + .05f, 7,
                        Array.ConvertAll(path, p => p with { Y = 29 + (p.Y - 29) * .7f })));
            }
        }
        var light = new Air().Pool(new Vector3(0, 44, 0), -Vector3.UnitZ, 30, EmberLight, .42f)
            .Pool(new Vector3(0, 31, 0), Vector3.UnitY, 52, EmberLight, .26f);
        return Mesh.ToData((SurfaceKind.Solid, Mesh.From(s)), (SurfaceKind.Glow, Mesh.From(fire)), (SurfaceKind.Glow, light.ToMesh()));
    }

    /// <summary>From the iris down to the crater: walls of rock with ribs of steel in them.</summary>
    private static void AddGorge(StageSet place)
    {
        var rib = Shaded(Mesh.From(Talon(Armour, 300, 70, 20), 90), 0, 200).ToData();
        var random = new Random(8);
        for (float z = From; z < 10420; z += 62)
        {
            float half = place.Way.Course.SectionAt(z).Half + 16;
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                float top = 230 + random.Next(90), wide = 90 + random.Next(60);
                var rock = Skin.Boulder(Rock, random.Next(1000), new Vector3(wide, top, 64), 2).ToMesh();
                // Moving the rock out by .86 of its width lets the same share of any rock, 14 in
                // 100, reach in over the line, so wide and narrow ones form one wall.
                place.Join(Shaded(rock, -top * .2f, top * .5f, .3f).Move(place.Way.At(side * (half + wide * .86f), 20, z)));
                // Depth grows by 62 a step, so every second rock gets a rib, on both sides. The
                // first 160 are left to the mouth.
                if (z > From + 160 && (int)(z / 62) % 2 == 0) place.Place(rib, side, half + 4, -4, z, 0);
            }
        }
        // The mouth of the shaft, seen from behind and from afar.
        place.Place(MakeMouth(), 1, 0, 0, From + 60, 0);
    }

    private static MeshData MakeMouth()
    {
        var s = new Solid();
        // Signs are simply flipped for the left side: a hull is made from its points whatever
        // their order, so nothing has to be reversed.
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            s.Add(
                Hull(
                    Armour, 2, new(side * 98, -10, -80), new(side * 98, -10, 40), new(side * 180, -10, -80), new(side * 180, -10, 40),
                    new(side * 92, 190, -80), new(side * 104, 170, 20), new(side * 180, 190, -80)),
                Box(Eye, 0, side * 97, 60, 20, 2, 80, 4));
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
            // Leaves out the three talons on each side of the gorge, those within about 40
            // degrees, so 20 of the 26 stand. The half step in the angle also puts the throne
            // between two talons instead of behind one.
            if (MathF.Cos(angle) > .76f) continue;
            // Talons are modelled for the +x side, with their eye towards -x. There the turn is 0;
            // at the far side, angle pi, it is -90 and the eye looks to -z, again at the middle.
            float turn = 90 - angle * 180 / MathF.PI;
            place.Place(talons[i % 2], On(angle, Radius), turn, 0);
            float wide = 70 + random.Next(40), top = 130 + random.Next(110);
            var rock = Skin.Boulder(Rock, 50 + i, new Vector3(wide, top, wide * 1.2f), 2).ToMesh();
            // Half a step further round and 70 further out, the rock fills the gap between this
            // talon and the next.
            place.Join(Shaded(rock, -top * .2f, top * .5f, .3f).Move(On(angle + MathF.PI / count, Radius + 70)));
        }
    }

    private static MeshData MakeTalon(float height, float hook)
    {
        var s = Talon(Armour, height, hook, 26);
        s.Add(
            Box(Ember, 0, -2, height * .5f, -13.6f, 3, height * .5f, 1),
            Box(Ember, 0, -2, height * .5f, 13.6f, 3, height * .5f, 1),
            Lathe(Eye, 8, (0, -5), (6, -3), (6, 3), (0, 5)).RotZ(90).Move(-7, height * .34f, 0));
        var light = new Air().Pool(new Vector3(-16, 4, 0), Vector3.UnitY, 70, EmberLight, .6f);
        return Mesh.ToData((SurfaceKind.Solid, Shaded(Mesh.From(s, 90), 0, height * .7f, .4f)), (SurfaceKind.Glow, light.ToMesh()));
    }

    /// <summary>
    /// A point round the middle at the crater's level: angle 0 lies towards -z, a quarter turn
    /// towards +x, half a turn towards the throne. Tests on the cosine elsewhere rely on this to
    /// find the gorge.
    /// </summary>
    private static Vector3 On(float angle, float radius) => Middle + new Vector3(MathF.Sin(angle) * radius, 0, -MathF.Cos(angle) * radius);

    /// <summary>Rings of steel in the ground, where its lord lands.</summary>
    private static Solid MakeSeal()
    {
        var s = Lathe(Armour, 40, (150, 0), (150, 5), (132, 6), (132, 0)).Add(
            Lathe(Gold, 40, (131, 4), (129, 6), (127, 4)), Lathe(Ember, 40, (150.4f, 3), (152, 4), (153, 2)),
            Lathe(Armour, 30, (70, 0), (70, 5), (58, 5), (58, 0)));
        // Eight spokes from 66 to 134, so that their ends reach into the inner ring (58 to 70) and
        // the outer one (132 to 150).
        for (int i = 0; i < 8; i++) s.Add(Hull(Crimson, .8f, new(66, 1, -9), new(66, 1, 9), new(134, 1, -3), new(134, 1, 3), new(70, 6, -6), new(70, 6, 6), new(130, 6, 0)).RotY(i * 45));
        return s;
    }

    /// <summary>Steps, a seat for a giant, and blades behind it like wings.</summary>
    private static Solid MakeThrone()
    {
        var s = new Solid();
        // Each step is 18 high, and its front moves back by 16 from -65 while its back stays at
        // 85. The sixth ends at 108, where the backrest begins.
        for (int i = 0; i < 6; i++) s.Add(
            Box(i % 2 == 0 ? Armour : Plating, 1, 0, 9 + i * 18, 10 + i * 8, 260 - i * 26, 18, 150 - i * 16),
            Box(Ember, 0, 0, 17 + i * 18, -65 + i * 16, 240 - i * 26, 1.6f, 1));
        s.Add(
            Hull(
                Crimson, 2, new(-52, 108, 34), new(52, 108, 34), new(-44, 330, 60), new(44, 330, 60), new(0, 372, 64), new(-60, 108, 84),
                new(60, 108, 84), new(-44, 330, 84), new(44, 330, 84), new(0, 372, 84)));
        s.Add(Box(Armour, 2, 62, 136, 10, 24, 50, 74).Both(), Box(Gold, .6f, 62, 163, 10, 28, 5, 78).Both(), Box(Dark, 1, 0, 116, 0, 96, 14, 66));
        s.Add(
            Lathe(Gold, 20, (26, -2), (30, 0), (26, 3), (22, 0), (26, -2)).RotX(-90).Move(0, 290, 46),
            Lathe(Eye, 16, (0, -2), (15, -1), (15, 3), (0, 4)).RotX(-90).Move(0, 290, 46));
        for (int i = 0; i < 7; i++)
        {
            // Blades fan out from 12 to 90 degrees, from upright to flat, and shorten from 320 to
            // 212. Each is turned about its own foot before it is moved, and set 3 further back
            // than the last so that their faces don't coincide.
            float angle = 12 + i * 13, length = 320 - i * 18;
            s.Add(
                Extrude(
                    i % 2 == 0 ? Armour : Crimson, 9, 1, new(-13, 40), new(13, 40), new(17, length * .62f), new(3, length), new(-12, length * .6f)).Add(Box(Ember, 0, 1, length * .42f, -5.2f, 3, length * .4f, 1)).RotZ(-angle).Move(26, 130, 78 + i * 3).Both());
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
                // Keeps the view down the gorge open, about 37 degrees to each side.
                if (MathF.Cos(angle) > .8f) continue;
                float height = 340 + random.Next(260);
                // The two rings stand 540 and 670 from the middle, within the 720 that the ground
                // reaches to each side.
                place.Join(
                    Shaded(Mesh.From(Trench.MakeSpire(random, height, MathF.Sin(angle) > 0 ? 1 : -1)), 0, height * .5f)
                    .Move(On(angle, Radius + 160 + ring * 130)),
                    Rank.Far);
            }
        }
    }
}
