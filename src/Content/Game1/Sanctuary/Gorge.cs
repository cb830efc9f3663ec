/*
 * Builds the open approach to the temple, from Before to Level3.Gallery: cliffs, rubble ground,
 * paved way, gates with their bowls and guardians, and the front. Level3.Course gives the centre
 * line and the floor that all of it follows. Build lays the long meshes in slices, furnishes the
 * flights, and leaves the end to BuildFront, handing on the guardian mesh and the shared FireBowl
 * so that neither is made twice.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>The way in: terraces and stairs between cliffs, a gate at the head of each flight, and the temple's front at the end.</summary>
internal static class Gorge
{
    private const float Before = -280;
    private const float Slice = 300;
    private const float CliffHeight = 430;

    /// <summary>Where the flights begin.</summary>
    private static readonly float[] Flights = [495, 1078, 1658, 2238];

    public static void Build(Arrangement room, FireBowl fire)
    {
        foreach (int side in new[] { -1, 1 })
        {
            foreach (var (z, part) in Cliff(side).Slices(Slice)) room.Add(part.Move(new Vector3(0, 0, -z)).ToData(), new Vector3(0, 0, z));
        }
        var course = Level3.Course;
        // The sheet is laid out straight, with x as the distance from the centre line. The height
        // is therefore asked for at centre + aside, and the warp then moves the point to that same
        // x; changing one without the other would put hills in the wrong place. It lies 1.5 low so
        // that the flagstones cover it.
        var ground = Skin.Ground(
            SanctuaryPaints.Rubble, (aside, z) => course.GroundAt(course.CenterAt(z).X + aside, z) - 1.5f, -330, 330, Before,
            Level3.Gallery, 16, .01f)
            .Warp(p => p with { X = p.X + course.CenterAt(p.Z).X }).ToMesh();
        foreach (var (z, part) in ground.Slices(Slice)) room.Add(part.Move(new Vector3(0, 0, -z)).ToData(), new Vector3(0, 0, z));
        foreach (var (z, part) in Mesh.From(Way()).Slices(Slice)) room.Add(part.Move(new Vector3(0, 0, -z)).ToData(), new Vector3(0, 0, z));

        var gate = Stonework.Piece(room, Gate(), 30, 40, 200);
        var guardian = Stonework.Piece(room, TempleGuardian.Build(eyes: SanctuaryPaints.Script));
        foreach (float z in Flights)
        {
            // The section's centre is in mid-air, so its height is replaced by that of the floor.
            var foot = course.SectionAt(z).Center with { Y = course.SectionAt(z).Bottom };
            room.Add(gate, foot);
            foreach (int side in new[] { -1, 1 })
            {
                // These bowls stand close before the gate and share its floor height. The pair
                // further on and the guardians are too far from it for that, so Foot looks up the
                // ground under them.
                fire.Place(room, foot + new Vector3(side * 126, 0, -52), 1.25f, 230);
                fire.Place(room, Foot(z + 205, side * 124), 1.1f, 190);
                room.Add(guardian, Foot(z - 150, side * 148), side * 62, 1.1f, 1500);
            }
        }
        BuildFront(room, fire, guardian);
    }

    private static Vector3 Foot(float z, float aside)
    {
        // GroundAt takes x in the level, not the distance from the centre line, so the centre is
        // added first.
        float x = Level3.Course.CenterAt(z).X + aside;
        return new Vector3(x, Level3.Course.GroundAt(x, z), z);
    }

    /// <summary>Flagstones on the terraces, steps where the way falls, and low walls beside them.</summary>
    private static Solid Way()
    {
        var course = Level3.Course;
        var way = new Solid();
        for (float z = Before; z < Level3.Gallery;)
        {
            // A fall of more than .5 within 12 units makes a step 12 long, otherwise a flagstone
            // of 38. The loop moves on by that run at its end.
            float fall = course.SectionAt(z).Bottom - course.SectionAt(z + 12).Bottom;
            float run = fall > .5f ? 12 : 38;
            var middle = course.CenterAt(z + run / 2);
            float height = course.SectionAt(z + run / 2).Bottom;
            // Centred 9 below the floor and 18 high, so its top is level with the floor. The extra
            // .2 in length overlaps the next slab and closes the joint.
            way.Add(Solid.Box(SanctuaryPaints.Flags, .5f, middle.X, height - 9, z + run / 2, 206, 18, run + .2f));
            foreach (int side in new[] { -1, 1 })
            {
                // Walls rise 17 above steps but 11 above terraces; a run under 20 is what tells a
                // step.
                way.Add(
                    Solid.Box(Stonework.Carved, .8f, middle.X + side * 108, height + (run < 20 ? 4 : -2), z + run / 2, 12, 26, run + .3f));
            }
            z += run;
        }
        return way;
    }

    private static Mesh Cliff(int side)
    {
        var course = Level3.Course;
        // Starts as a flat sheet whose x, from -20 to 430, stands for height up the cliff.
        var face = Skin.Ground(SanctuaryPaints.Cliff, (_, _) => 0, -20, CliffHeight, Before - 40, Level3.Hall + 60, 17);
        face.Warp(p =>
        {
            // On side -1 the sheet is read backwards, x = -20 becoming the top at 430. Mirroring
            // alone would turn its faces away from the way.
            float up = side > 0 ? p.X : CliffHeight - 20 - p.X;
            float bottom = course.SectionAt(p.Z).Bottom;
            // Ledges at the same heights all along, which the weather has broken here and there.
            float ledge = up / 78 + .5f * SpatialNoise.Layers(p.Z / 210, 2, side, 2), within = ledge - MathF.Floor(ledge);
            // Distance from the centre line: 172 at least, opening by 110 towards the temple,
            // leaning back with height, and set back 17 more for each ledge. The last .28 of a
            // ledge blends into the next, so there is no tear where Floor jumps.
            float off = 172 + 110 * Field.Step(Level3.Gallery - 260, Level3.Gallery + 60, p.Z) + .10f * up
                + 17 * (MathF.Floor(ledge) + Field.Step(.72f, 1, within));
            // The second noise is cut off at 0, so it hollows the cliff and never pushes it
            // towards the way.
            off += 42 * SpatialNoise.Layers(p.Z / 130, up / 190, side * 7, 3)
                + 16 * MathF.Max(0, SpatialNoise.At(p.Z / 37, up / 300, side * 3));
            return new Vector3(course.CenterAt(p.Z).X + side * off, bottom - 12 + up, p.Z);
        });
        // The noise changes far faster with height than along z, which draws the two colours out
        // into level bands.
        var mesh = face.ToMesh((p, n) => (Vector3.Lerp(SanctuaryPaints.Cliff.Color, Paint.Hex(0x4A4450), .5f + .5f * SpatialNoise.At(p.Z / 160, p.Y / 24, 4)), 0));
        foreach (ref var v in mesh.Vertices.AsSpan())
        {
            float up = v.Position.Y - course.SectionAt(v.Position.Z).Bottom;
            // Alpha grows from .35 at the floor to full 260 above it. Up there a surface facing
            // the sky gets 1 and an upright one .87, which sets off the ledges.
            v.Color = v.Color with { A = Color32.Round(.35f + .65f * Field.Step(-10, 260, up) * (.8f + .2f * v.Normal.Y)) };
        }
        return mesh;
    }

    /// <summary>Two leaning pylons and a lintel, high enough to fly through; its foot is the middle of the way.</summary>
    private static Solid Gate()
    {
        var gate = new Solid();
        foreach (int side in new[] { -1, 1 })
        {
            // The pylon starts 30 below its foot, so uneven ground shows no gap under it. Its
            // inner face stays about 121 from the middle, outside the way's low walls, which end
            // at 114.
            gate.Add(
                Solid.Block(SanctuaryPaints.Blocks, 1.4f, (side * 152, -30, 0, 62, 52), (side * 145, 168, 0, 46, 38))
                .Plate(-Vector3.UnitZ, 9, -3, Stonework.Carved).Plate(Vector3.UnitZ, 9, -3, Stonework.Carved));
            gate.Add(Solid.Box(Stonework.Carved, 1, side * 145, 171, 0, 54, 8, 46), Solid.Box(SanctuaryPaints.Dressed, 1, side * 152, 12, 0, 70, 9, 60));
            // Turned by -90 degrees the row reads downward, hence its start near the top at 134.
            gate.Add(OldScript.Row(SanctuaryPaints.Script, side + 5, 5, 15).RotZ(-90).Move(side * 149 - 7, 134, -20.5f));
        }
        gate.Add(Solid.Block(SanctuaryPaints.Dressed, 1.4f, (0, 174, 0, 366, 34), (0, 198, 0, 376, 42)).Plate(-Vector3.UnitZ, 5, -2, Stonework.Carved));
        gate.Add(Solid.Box(Stonework.Carved, 1, 0, 201, 0, 388, 7, 52));
        // A winged disc over the middle.
        gate.Add(Solid.Lathe(SanctuaryPaints.Bronze, 20, (0, 0), (21, 0), (23, 3), (17, 6), (0, 7)).RotX(-90).Move(0, 190, -20));
        // A lathe's axis is upright; the turn points it to -z, towards those who arrive.
        gate.Add(Solid.Lathe(SanctuaryPaints.Script, 16, (13, 6.4f), (11, 8), (9, 6.8f)).RotX(-90).Move(0, 190, -20));
        // The curve describes the wing on +x, and Both adds its mirror image.
        gate.Add(Solid.Blade(SanctuaryPaints.Bronze, 5, .8f, t => 22 - 15 * t, Solid.Curve(3, new Vector2(24, 189), new(58, 195), new(104, 190))).Move(0, 0, -21).Both());
        return gate;
    }

    private static void BuildFront(Arrangement room, FireBowl fire, MeshData guardian)
    {
        float floor = Level3.Course.SectionAt(Level3.Gallery).Bottom;
        // Modelled round x = 0 without asking for the centre line, so the course has to run
        // through x = 0 here.
        var foot = new Vector3(0, floor, Level3.Gallery - 36);
        var front = new Solid();
        foreach (int side in new[] { -1, 1 })
        {
            front.Add(Solid.Block(SanctuaryPaints.Blocks, 2, (side * 242, -40, 0, 224, 84), (side * 232, 300, 8, 186, 52)).Plate(-Vector3.UnitZ, 20, -5, SanctuaryPaints.Blocks.Dim(.9f)));
            front.Add(Solid.Box(Stonework.Carved, 1.4f, side * 232, 304, 8, 200, 12, 66), Solid.Box(Stonework.Carved, 1.2f, side * 238, 30, 0, 222, 16, 88));
            // The jambs' inner faces stay 126 from the middle from bottom to top, a doorway 252
            // wide, and their tops at 176 reach into the lintel that starts at 158.
            front.Add(Solid.Block(SanctuaryPaints.Dressed, 1.2f, (side * 138, -30, -10, 24, 86), (side * 136, 176, -4, 20, 70)));
            // The tower leans back as it rises, so a lower row is set 1.4 further out to stay
            // clear of the wall.
            for (int i = 0; i < 3; i++) front.Add(OldScript.Row(SanctuaryPaints.Script, 20 + i + side, 8, 17).Move(side * 236 - 62, 226 - i * 24, -33 - i * 1.4f));
        }
        front.Add(Solid.Block(SanctuaryPaints.Dressed, 1.6f, (0, 158, 0, 296, 74), (0, 214, 4, 300, 62)).Plate(-Vector3.UnitZ, 8, -3, Stonework.Carved));
        // The gable narrows from 290 to 150 and carries the bronze disc at 256, between its foot
        // at 222 and its top at 292.
        front.Add(Solid.Box(Stonework.Carved, 1.2f, 0, 218, 2, 312, 10, 78), Solid.Block(SanctuaryPaints.Blocks, 1.4f, (0, 222, 6, 290, 50), (0, 292, 10, 150, 34)));
        front.Add(Solid.Lathe(SanctuaryPaints.Bronze, 26, (0, 0), (44, 0), (47, 4), (36, 8), (33, 4), (0, 5)).RotX(-90).Move(0, 256, -20));
        front.Add(Solid.Lathe(SanctuaryPaints.Script, 20, (30, 4), (27, 8), (24, 5)).RotX(-90).Move(0, 256, -20));
        room.Add(Stonework.Piece(room, front, 40, 60, 300), foot);
        foreach (int side in new[] { -1, 1 })
        {
            room.Add(guardian, foot + new Vector3(side * 188, -2, -92), side * 16, 2);
            fire.Place(room, foot + new Vector3(side * 136, 0, -136), 1.7f, 300);
        }
    }
}
