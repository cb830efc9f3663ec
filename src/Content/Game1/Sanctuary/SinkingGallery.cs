/*
 * Builds the covered stairs from Level3.Gallery to Level3.Hall in 15 bays. Build takes each bay's
 * floor from the course and its ceiling from CeilingAt, both at the middle of the bay, and fits
 * shared meshes between them. Only the frame is squeezed; floor and roof keep their shape and are
 * moved to their heights. SanctuaryRoom also uses CeilingAt to hang the sockets of the loose
 * stones.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>The covered stairs from the front to the hall: open to the gorge at both sides, with watchmen between the columns.</summary>
internal static class SinkingGallery
{
    private const float Bay = 150;

    /// <summary>Height for which columns and roof are modelled; each bay squeezes them to its own.</summary>
    private const float Full = 146;

    /// <summary>The ceiling rushes past so low that beams as light as the columns would flicker against the night.</summary>
    private const float Sooted = .5f;

    public static void Build(Arrangement room, FireBowl fire)
    {
        var floor = Stonework.Piece(room, Floor(), 14, 40, 10);
        var frame = Stonework.Piece(room, Frame(), 26, 40, 240);
        var roof = Stonework.Piece(room, Roof(isBroken: false), 20, 50, 10);
        var broken = Stonework.Piece(room, Roof(isBroken: true), 20, 50, 10);
        var guardian = Stonework.Piece(room, TempleGuardian.Build());
        var course = Level3.Course;
        int bay = 0;
        for (float z = Level3.Gallery; z < Level3.Hall; z += Bay, bay++)
        {
            // One height serves the whole bay, so the floor is level within it and the course's
            // slope becomes stairs.
            var foot = new Vector3(0, course.SectionAt(z + Bay / 2).Bottom, z);
            // CeilingAt gives 121 at z 2829 and falls by about 9.4 a bay until it stops at 30,
            // near z 4274.
            float height = CeilingAt(z + Bay / 2) - foot.Y;
            // A bay 73 high would halve the frame; x and z keep their size.
            var squeeze = new Vector3(1, height / Full, 1);
            room.Add(floor, foot);
            room.Add(frame, foot, Quaternion.Identity, squeeze);
            // The roof is modelled from the ceiling upwards and needs no squeeze. Every third bay
            // is broken, and the same test below gives it a moonbeam.
            room.Add(bay % 3 == 2 ? broken : roof, foot + Vector3.UnitY * height, bay % 2 * 180, 1);
            for (int side = -1; side <= 1; side += 2)
            {
                if (bay % 2 == 0) room.Add(guardian, foot + new Vector3(side * 186, 0, 50), side * 74, 1.05f, 1300);
                else fire.Place(room, foot + new Vector3(side * 158, 6, 50), 1.15f, 210);
            }
            if (bay % 3 == 2) AddBeam(room, foot, height);
        }
    }

    /// <summary>Height of the ceiling, which sinks faster than the stairs.</summary>
    public static float CeilingAt(float z) => MathF.Max(121 - .06299f * (z - 2829), 30);

    /// <summary>
    /// The three steps reach into the next bay with their tops 1.6, 3.3 and 5 below this floor. The
    /// course falls about 6.7 in a bay, so the next floor makes the last step of nearly the same
    /// height.
    /// </summary>
    private static Solid Floor()
    {
        var floor = new Solid();
        for (int i = 0; i < 3; i++) floor.Add(Solid.Box(SanctuaryPaints.Flags, .5f, 0, -12, 25 + i * 50, 300, 24, 49.8f));
        // Steps into the next bay.
        for (int i = 0; i < 3; i++) floor.Add(Solid.Box(SanctuaryPaints.Dressed, .5f, 0, -13.6f - i * 1.7f, Bay + 6 + i * 12, 290, 24, 12));
        foreach (int side in new[] { -1, 1 })
        {
            floor.Add(Solid.Box(SanctuaryPaints.Blocks, 1, side * 176, -22, Bay / 2, 62, 44, Bay - .2f));
            floor.Add(
                Solid.Box(Stonework.Carved, .8f, side * 206, 6, Bay / 2, 8, 18, Bay - .2f),
                Solid.Box(SanctuaryPaints.Dressed, .8f, side * 206, 17, Bay / 2, 12, 4, Bay - .1f));
        }
        return floor;
    }

    /// <summary>
    /// Columns end at 138, just inside the long beams that start at 137.5. The first argument
    /// differs for each of the four: 2, 4, 7 and 9.
    /// </summary>
    private static Solid Frame()
    {
        var frame = new Solid();
        foreach (int side in new[] { -1, 1 })
        {
            frame.Add(
                Stonework.Column(side + 3, Full - 8, 10).Move(side * 152, 0, 6),
                Stonework.Column(side + 8, Full - 8, 10).Move(side * 152, 0, 6 + Bay / 2));
            frame.Add(Solid.Box(SanctuaryPaints.Dressed, 1, side * 152, Full - 2, Bay / 2, 26, 13, Bay - .2f));
        }
        foreach (float z in new[] { 6f, 6 + Bay / 2 }) frame.Add(Solid.Box(Stonework.Carved.Dim(Sooted), 1, 0, Full + 2, z, 290, 12, 15));
        return frame;
    }

    private static Solid Roof(bool isBroken)
    {
        var roof = new Solid();
        // The fixed seed gives the same roof at each build.
        var random = new Random(4);
        for (int i = 0; i < 6; i++)
        {
            for (int k = 0; k < 3; k++)
            {
                // Slabs from beam to beam; where they fell, the moon looks in.
                bool isGone = isBroken && i is > 0 and < 4 && (k == 1 || random.Next(3) == 0);
                // In a broken roof the middle slabs of rows 1 to 3 always go, and their neighbours
                // one time in three. AddBeam starts its shaft at x -30, z 70, within that sure
                // gap.
                if (!isGone)
                {
                    roof.Add(
                        Solid.Box(
                            SanctuaryPaints.Blocks.Dim(Sooted), .8f, -150 + i * 60, 15 + random.NextSingle(), 25 + k * 50, 59.6f, 10,
                            49.6f));
                }
            }
        }
        foreach (int side in new[] { -1, 1 }) roof.Add(Solid.Box(Stonework.Carved, 1.2f, side * 184, 14, Bay / 2, 14, 18, Bay - .2f));
        return roof;
    }

    /// <summary>
    /// Takes the bay's real height, since the shaft is not squeezed like the frame. At a height of
    /// 140 it ends about 26 above the floor.
    /// </summary>
    private static void AddBeam(Arrangement room, Vector3 foot, float height)
    {
        var air = new Air();
        var down = SanctuaryPaints.Moonbeam;
        var hole = new Vector3(-30, height + 14, 70);
        air.Shaft(hole - down * 30, hole + down * height * 1.15f, 70, 104, new Vector3(.45f, .62f, 1), .34f, 2);
        room.Add(air.ToMesh().ToData(SurfaceKind.Glow), foot, reach: 1300);
    }
}
