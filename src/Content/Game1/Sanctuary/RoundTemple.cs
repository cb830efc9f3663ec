/*
 * Builds the round room at the end of the level, centred on the arena's pivot. Build models one
 * wall side, plain and with a niche, at -z, and turns copies of it about the middle; floor and
 * dome are whole pieces in the same coordinates, with the ground at y 0. Sectors 0, 1 and 19 get
 * no wall, and BuildEntrance fills that gap with an arch. A shaft of moonlight through the dome's
 * eye comes last.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Where the scorpion waits: a round temple under a dome with an eye that lets the moon in.</summary>
internal static class RoundTemple
{
    /// <summary>
    /// Each sector takes 18 degrees. At Radius a side then has to be 2 * 545 * tan(9°), about 172.6
    /// wide, and Panel's half of 86 is fitted to that; a change here or to Radius needs a new half.
    /// </summary>
    private const int Sectors = 20;
    private const float Radius = 545;
    private const float WallHeight = 268;

    public static void Build(Arrangement room, FireBowl fire)
    {
        // Arena has to be set on the course, or Value throws. Its pivot gives x and z only.
        var middle = Level3.Course.Arena!.Value.Pivot with { Y = Level3.TempleFloor };
        room.Add(Stonework.Piece(room, Floor(), 10, 60, 10), middle);
        room.Add(Dome().ToData(), middle);
        var panel = Stonework.Piece(room, Panel(hasNiche: false), 34, 60, 200);
        var niche = Stonework.Piece(room, Panel(hasNiche: true), 34, 60, 200);
        var column = Stonework.Piece(room, Stonework.Column(3, 236, 17), 30, 50, 60);
        var rib = Stonework.Piece(room, Rib(), 20, 70, 10);
        var guardian = Stonework.Piece(room, TempleGuardian.Build(eyes: SanctuaryPaints.Script));
        for (int i = 0; i < Sectors; i++)
        {
            // Sector 0 is where one comes in; everything is modelled there and turned about the middle.
            float turn = i * 360f / Sectors;
            var rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn * MathF.PI / 180);
            Vector3 At(float x, float y, float z) => middle + Vector3.Transform(new Vector3(x, y, z), rotation);
            // The extra 9 degrees are half a sector, which puts the ribs above the joints of the
            // wall. They go in before the check below, so the dome has all 20 of them, over the
            // entrance too.
            room.Add(rib, middle, turn + 9);
            if (i is <= 1 or Sectors - 1) continue;
            room.Add(i % 2 == 0 ? niche : panel, middle, turn);
            if (i != 2) room.Add(column, At(-80, 0, -Radius + 46), turn);
            if (i == Sectors - 2) room.Add(column, At(80, 0, -Radius + 46), turn);
            // Even sectors are those with a niche and get a guardian; the plain ones between them
            // get a fire.
            if (i % 2 == 0) room.Add(guardian, At(0, 0, -Radius + 42), turn + 180, 1.75f);
            else fire.Place(room, At(0, 0, -Radius + 92), 2.1f, 380);
        }
        BuildEntrance(room, middle);

        var air = new Air();
        var down = SanctuaryPaints.Moonbeam;
        var eye = new Vector3(0, 560, 0);
        // Moonbeam falls about .79 for each unit, so 690 along it from 560 ends some 13 above the
        // floor, about 420 from the middle and still inside the wall.
        air.Shaft(eye - down * 40, eye + down * 690, 190, 260, new Vector3(.45f, .62f, 1), .5f, 3);
        room.Add(air.ToMesh().ToData(SurfaceKind.Glow), middle);
    }

    /// <summary>Rings of stone round a seal, a little above the ground that the game knows.</summary>
    private static Solid Floor()
    {
        var floor = Stonework.Arch(SanctuaryPaints.Flags, 330, Radius + 30, 16, 40, 0, 360, 1, .5f).Add(Stonework.Arch(SanctuaryPaints.Polished, 232, 326, 16, 30, 0, 360, 2, .5f));
        floor.Add(Stonework.Arch(SanctuaryPaints.Inlay, 206, 230, 16, 24, 0, 360, 3, .5f), Stonework.Arch(SanctuaryPaints.Polished, 96, 204, 16, 20, 0, 360, 4, .5f), Stonework.Arch(Stonework.Carved, 40, 94, 16, 14, 0, 360, 5, .5f));
        // The rings are modelled upright and laid flat by the next step. The seal is already
        // level, so it is turned the other way first and the two turns cancel.
        floor.Add(Solid.Lathe(SanctuaryPaints.Bronze, 24, (40, -8), (40, 8), (0, 8.6f)).RotX(-90));
        // Lowers the top of the seal's rim from 8 to .6. The rubble is added afterwards because it
        // is modelled level and at its final height, just under the ground.
        floor = floor.RotX(90).Move(0, -7.4f, 0);
        // What shows between the stones.
        floor.Add(Solid.Lathe(SanctuaryPaints.Rubble, 30, (Radius + 30, -6), (Radius + 20, -.9f), (0, -.9f)));
        // 24 rows, one every 15 degrees, each with its own seed. They lie at 218, the middle of
        // the inlaid ring from 206 to 230.
        for (int i = 0; i < 24; i++) floor.Add(OldScript.Row(SanctuaryPaints.Script, i, 3, 15).Move(-20, -7, 0).RotX(-90).Move(0, 1.4f, 218).RotY(i * 15));
        return floor;
    }

    /// <summary>One side of the wall, seen from the middle; the way in looks to -z, so this stands there.</summary>
    private static Solid Panel(bool hasNiche)
    {
        const float half = 86;
        var panel = Solid.Box(SanctuaryPaints.Blocks, 1.2f, 0, WallHeight / 2 - 10, -Radius - 12, half * 2, WallHeight + 20, 24);
        panel.Add(
            Solid.Box(SanctuaryPaints.Dressed, 1.2f, 0, 12, -Radius + 2, half * 2, 24, 12),
            Solid.Box(SanctuaryPaints.Dressed, 1.4f, 0, WallHeight - 14, -Radius + 20, half * 2, 24, 84),
            Solid.Box(Stonework.Carved, 1.2f, 0, WallHeight + 8, -Radius + 14, half * 2, 22, 96));
        if (hasNiche)
        {
            panel.Add(Solid.Box(SanctuaryPaints.Blocks.Dim(.5f), 0, 0, 110, -Radius + 1, 84, 190, 4));
            panel.Add(Stonework.Arch(SanctuaryPaints.Dressed, 42, 56, 14, 9, 0, 180, 2, .8f).Move(0, 170, -Radius + 4));
            foreach (int side in new[] { -1, 1 }) panel.Add(Solid.Box(SanctuaryPaints.Dressed, 1, side * 49, 92, -Radius + 4, 14, 160, 14));
            return panel;
        }
        panel.Add(Solid.Box(Stonework.Carved with { Tile = 70 }, 1.2f, 0, 92, -Radius + 3, 124, 92, 8));
        // A row is read looking towards +z, but this wall is seen looking towards -z, hence the
        // half turn. Nine signs of 13 take about 108, so -54 centres them.
        for (int i = 0; i < 4; i++) panel.Add(OldScript.Row(SanctuaryPaints.Script, 60 + i, 9, 13).Move(-54, 0, 0).RotY(180).Move(0, 206 - i * 19, -Radius + 1));
        return panel;
    }

    private static Mesh Dome()
    {
        var dome = Mesh.From(Solid.Lathe(SanctuaryPaints.Vault, 40, (118, 588), (126, 560), (260, 532), (385, 468), (480, 378), (Radius + 6, WallHeight + 6)));
        // Going through the vertices by reference changes the mesh itself. Alpha falls from .75 at
        // the dome's foot to .40 near the eye.
        foreach (ref var v in dome.Vertices.AsSpan())
            v.Color = v.Color with { A = Color32.Round(.75f - .35f * Field.Step(280, 520, v.Position.Y)) };
        return dome;
    }

    /// <summary>
    /// The line follows the profile in Dome a few units further in, so a new dome needs a new line.
    /// Four hulls join its five points, and their half width shrinks from 13 to 7 on the way up.
    /// </summary>
    private static Solid Rib()
    {
        (float Radius, float Y)[] line = [(Radius - 4, WallHeight + 14), (474, 374), (380, 462), (257, 525), (130, 554)];
        var rib = new Solid();
        for (int i = 0; i + 1 < line.Length; i++)
        {
            var (a, b) = (line[i], line[i + 1]);
            float wide = 13 - i * 2;
            rib.Add(Solid.Hull(SanctuaryPaints.Dressed, 1,
                new(-wide, a.Y, -a.Radius), new(wide, a.Y, -a.Radius), new(-wide, a.Y - 14, -a.Radius + 9), new(wide, a.Y - 14, -a.Radius + 9),
                new(-wide + 1.5f, b.Y, -b.Radius), new(wide - 1.5f, b.Y, -b.Radius), new(-wide + 1.5f, b.Y - 14, -b.Radius + 6), new(wide - 1.5f, b.Y - 14, -b.Radius + 6)));
        }
        return rib;
    }

    /// <summary>Fills the gap that three missing sides leave round the crypt's mouth.</summary>
    private static void BuildEntrance(Arrangement room, Vector3 middle)
    {
        // The arches run 12 degrees past the half circle at both ends. With their centre at 45
        // even the inner edge, 262 out, comes down to about -9.5, so the feet stand in the floor.
        float z = Level3.Temple + 52 - middle.Z;
        var entrance = Stonework.Arch(SanctuaryPaints.Dressed, 262, 308, 50, 19, -12, 192, 2, 1.2f).Move(0, 45, z);
        entrance.Add(Stonework.Arch(Stonework.Carved, 306, 392, 30, 19, -12, 192, 3, 1).Move(0, 45, z - 4));
        foreach (int side in new[] { -1, 1 }) entrance.Add(Solid.Box(SanctuaryPaints.Blocks, 1.4f, side * 338, 160, z - 8, 130, 340, 24));
        room.Add(Stonework.Piece(room, entrance, 40, 60, 10), middle);
    }
}
