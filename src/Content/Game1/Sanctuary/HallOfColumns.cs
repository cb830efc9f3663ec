/*
 * Builds the long hall between Level3.Hall and Level3.Crypt from a handful of meshes, each
 * modelled once and set down again bay after bay. Build turns the solids of the private methods
 * into pieces through Stonework.Piece, walks the hall in steps of Bay to place them with fires and
 * moonlight, and closes both ends with the same portal. The solids have the floor at y 0 and the
 * start of the bay at z 0, so a move to foot puts them in place. Walls are modelled for the right
 * side and mirrored for the left.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// The great hall: a nave between piers, aisles with reliefs, banners and watchmen, moonlight through slits in the ceiling.
/// </summary>
internal static class HallOfColumns
{
    /// <summary>
    /// The way from Hall to Crypt has to be a whole number of these: 3450 / 150 gives 23 bays. With
    /// a remainder the last bay would run on past the portal at the crypt.
    /// </summary>
    private const float Bay = 150;
    /// <summary>
    /// Underside of the cross beams. The piers have their own fixed height and end at 152.5, just
    /// inside the beams, so they have to be changed along with this.
    /// </summary>
    private const float Beams = 152;
    /// <summary>
    /// SanctuaryRoom.HangSockets repeats this height as 196 to find the hall's ceiling; the two
    /// have to agree.
    /// </summary>
    private const float Ceiling = 196;
    private const float HalfWidth = 300;

    public static void Build(Arrangement room, FireBowl fire)
    {
        var shell = Stonework.Piece(room, Shell(), 44, 60, 10);
        var pier = Stonework.Piece(room, Pier(), 26, 40, 60);
        var beam = Stonework.Piece(room, CrossBeam(), 20, 60, 10);
        MeshData[] walls = [Stonework.Piece(room, Relief(), 24, 50, 10), Stonework.Piece(room, Niche(), 30, 50, 10), Stonework.Piece(room, Banners(), 14, 50, 10)];
        var guardian = Stonework.Piece(room, TempleGuardian.Build(eyes: SanctuaryPaints.Ember));
        int bay = 0;
        // The 1 taken off the end keeps a rounding error in z from adding a bay that would start
        // at the crypt itself.
        for (float z = Level3.Hall; z < Level3.Crypt - 1; z += Bay, bay++)
        {
            var foot = new Vector3(0, Level3.HallFloor, z);
            room.Add(shell, foot);
            room.Add(beam, foot);
            for (int side = -1; side <= 1; side += 2)
            {
                // A scale of -1 in x turns the right wall into the left one; the z positions
                // within the bay stay as they are.
                var mirror = new Vector3(side, 1, 1);
                room.Add(pier, foot + new Vector3(side * 178, 0, 0));
                // Relief, niche and banners take turns so that the two sides of a bay never match:
                // bay 0 has 0 on the left and 1 on the right, bay 1 has 2 and 0, bay 2 has 1 and
                // 2, and bay 3 begins again.
                int kind = (bay * 2 + (side > 0 ? 1 : 0)) % 3;
                room.Add(walls[kind], foot, Quaternion.Identity, mirror);
                // Only a niche gets a guardian, halfway along the bay where Niche puts its dark
                // panel.
                if (kind == 1) room.Add(guardian, foot + new Vector3(side * 268, 0, Bay / 2), side * 82, 1.25f, 1100);
                // One bowl to a bay, changing sides: left in bay 0, right in bay 1.
                if ((bay + (side > 0 ? 1 : 0)) % 2 == 0) fire.Place(room, foot + new Vector3(side * 168, 0, Bay / 2), 1.35f, 240);
            }
            if (bay % 2 == 0) AddMoonlight(room, foot);
        }
        var portal = Stonework.Piece(room, Portal(), 40, 70, 300);
        room.Add(portal, new Vector3(0, Level3.HallFloor, Level3.Hall - 12));
        room.Add(portal, new Vector3(0, Level3.HallFloor, Level3.Crypt + 16));
    }

    /// <summary>Floor and ceiling of one bay; every second coffer in the middle is open to the sky.</summary>
    private static Solid Shell()
    {
        var shell = new Solid();
        for (int i = 0; i < 2; i++)
        {
            // Two slabs to a bay, centred at 37.5 and 112.5, each .2 short so that a thin joint is
            // left between them.
            float z = Bay / 4 + i * Bay / 2, length = Bay / 2 - .2f;
            shell.Add(
                Solid.Box(SanctuaryPaints.Mirror, .4f, 0, -6, z, 236, 12, length),
                Solid.Box(SanctuaryPaints.Polished, .4f, 216, -6, z, 168, 12, length),
                Solid.Box(SanctuaryPaints.Polished, .4f, -216, -6, z, 168, 12, length));
            // The dark middle ends at 118 and the side floors begin at 132; this strip fills the
            // gap between them and stands .4 higher.
            shell.Add(
                Solid.Box(SanctuaryPaints.Inlay, .3f, 125, -5.6f, z, 13, 12, length),
                Solid.Box(SanctuaryPaints.Inlay, .3f, -125, -5.6f, z, 13, 12, length));
        }
        foreach (int side in new[] { -1, 1 })
        {
            // The side ceilings reach inwards to x 37. Together with the short pieces at both ends
            // of the bay they leave an opening from z 28 to 122, and the shaft of AddMoonlight
            // comes through its middle.
            shell.Add(Solid.Box(SanctuaryPaints.Blocks, 1, side * 172, Ceiling + 6, Bay / 2, 270, 12, Bay - .1f));
            shell.Add(
                Solid.Box(SanctuaryPaints.Blocks, 1, side * 26, Ceiling + 6, 14, 26, 12, 28),
                Solid.Box(SanctuaryPaints.Blocks, 1, side * 26, Ceiling + 6, Bay - 14, 26, 12, 28));
            shell.Add(
                Solid.Box(SanctuaryPaints.Dressed, 1, side * 178, Beams + 12, Bay / 2, 26, 24, Bay - .1f),
                Solid.Box(Stonework.Carved, .8f, side * 178, Beams + 34, Bay / 2, 12, 22, Bay - .1f));
            shell.Add(Solid.Box(SanctuaryPaints.Dressed, 1, side * 62, Beams + 26, Bay / 2, 11, 40, Bay - .1f));
        }
        return shell;
    }

    private static Solid Pier()
    {
        var pier = Solid.Box(SanctuaryPaints.Dressed, 1.2f, 0, 7, 0, 50, 14, 50);
        pier.Add(Solid.Block(SanctuaryPaints.Blocks, 1.6f, (0, 12, 0, 38, 38), (0, 128, 0, 31, 31)), Solid.Box(Stonework.Carved, 1, 0, 30, 0, 40, 17, 40), Solid.Box(Stonework.Carved, 1, 0, 104, 0, 37, 15, 37));
        pier.Add(Solid.Block(SanctuaryPaints.Dressed, 1.2f, (0, 128, 0, 34, 34), (0, 144, 0, 54, 54)), Solid.Box(Stonework.Carved, 1, 0, 148, 0, 56, 9, 56));
        return pier;
    }

    /// <summary>
    /// The beam fills the height from Beams up to Ceiling in two layers, 20 and 24 high. The
    /// brackets under it widen upwards from 10 to 44 and end 1 inside the beam, so no gap opens
    /// there.
    /// </summary>
    private static Solid CrossBeam()
    {
        var beam = Solid.Box(SanctuaryPaints.Dressed, 1.2f, 0, Beams + 10, 0, HalfWidth * 2, 20, 27);
        beam.Add(Solid.Box(Stonework.Carved, 1, 0, Beams + 32, 0, HalfWidth * 2, 24, 17));
        foreach (int side in new[] { -1, 1 })
            beam.Add(Solid.Block(SanctuaryPaints.Dressed, 1, (side * 138, Beams - 16, 0, 10, 16), (side * 128, Beams + 1, 0, 44, 22)));
        return beam;
    }

    /// <summary>The right wall of a bay with bands of reliefs.</summary>
    private static Solid Relief()
    {
        var wall = Wall();
        wall.Add(
            Solid.Box(Stonework.Carved with { Tile = 60 }, 1, HalfWidth - 6, 74, Bay / 2, 8, 74, 96),
            Solid.Box(SanctuaryPaints.Dressed, 1, HalfWidth - 7, 34, Bay / 2, 13, 7, 106),
            Solid.Box(SanctuaryPaints.Dressed, 1, HalfWidth - 7, 114, Bay / 2, 13, 7, 106));
        return wall;
    }

    /// <summary>
    /// The niche is no real hollow: a dimmed panel lies on the wall's face, and the posts and
    /// lintel that stand out round it make it look deep.
    /// </summary>
    private static Solid Niche()
    {
        var wall = Wall();
        wall.Add(Solid.Box(SanctuaryPaints.Blocks.Dim(.5f), 0, HalfWidth - 1, 74, Bay / 2, 4, 142, 74));
        for (int i = 0; i < 2; i++) wall.Add(Solid.Block(SanctuaryPaints.Dressed, 1, (HalfWidth - 8, 0, Bay / 2 + (i * 2 - 1) * 44, 18, 15), (HalfWidth - 8, 142, Bay / 2 + (i * 2 - 1) * 44, 14, 13)));
        wall.Add(Solid.Box(Stonework.Carved, 1, HalfWidth - 9, 147, Bay / 2, 22, 12, 110));
        return wall;
    }

    /// <summary>Three banners with the sign of the ring.</summary>
    private static Solid Banners()
    {
        var wall = Wall();
        for (int i = 0; i < 3; i++)
        {
            // The banners hang at z 37, 75 and 113. The middle one is longer, and with its tip of
            // 14 it reaches 122 down from 142, which leaves it 20 above the floor.
            float z = Bay / 2 + (i - 1) * 38, drop = i == 1 ? 108 : 88;
            var banner = Solid.Extrude(
                SanctuaryPaints.Cloth, 1.2f, 0, new Vector2(-13, 0), new(13, 0), new(12, -drop), new(0, -drop - 14), new(-12, -drop));
            banner.Add(
                Solid.Extrude(
                    SanctuaryPaints.Gold, 1.5f, 0, new Vector2(-11.4f, -drop + 3), new(11.4f, -drop + 3), new(11.2f, -drop),
                    new(0, -drop - 11), new(-11.2f, -drop)));
            banner.Add(Stonework.Arch(SanctuaryPaints.Gold, 6.2f, 8.4f, 1.8f, 8, 0, 360, 1, 0).Move(0, -34, 0), Solid.Extrude(SanctuaryPaints.Gold, 1.8f, 0, new Vector2(-1.4f, -50), new(1.4f, -50), new(1.4f, -76), new(0, -80), new(-1.4f, -76)));
            // The rod lies at the top, where the warp below is clamped to almost nothing, so it
            // stays straight; the cloth swings fully from 50 below it. The warp moves z and
            // therefore has to come before the turn to the wall.
            banner.Add(Solid.Tube(SanctuaryPaints.Bronze, 1.3f, 6, new Vector3(-16, 1, 0), new Vector3(16, 1, 0)));
            // Cloth hangs in folds.
            wall.Add(
                banner.Warp(p => p with { Z = p.Z + 1.6f * MathF.Sin(p.X * .32f + p.Y * .02f) * Math.Clamp(-p.Y / 50, 0, 1) }).RotY(90)
                .Move(HalfWidth - 12, 142, z));
        }
        return wall;
    }

    /// <summary>
    /// What the three kinds of wall share; its inner face is at HalfWidth. The pilaster stands
    /// astride the start of the bay, 15 to each side, so the skirting is 30 shorter than the bay
    /// and fits between this pilaster and the next bay's.
    /// </summary>
    private static Solid Wall()
    {
        var wall = Solid.Box(SanctuaryPaints.Blocks, 1, HalfWidth + 6, Ceiling / 2, Bay / 2, 12, Ceiling, Bay - .1f);
        wall.Add(Solid.Block(SanctuaryPaints.Dressed, 1.2f, (HalfWidth - 8, 0, 0, 26, 30), (HalfWidth - 6, Beams, 0, 20, 24)), Solid.Box(SanctuaryPaints.Dressed, 1, HalfWidth - 4, 8, Bay / 2, 14, 16, Bay - 30));
        wall.Add(Solid.Box(Stonework.Carved, 1, HalfWidth - 3, Beams + 6, Bay / 2, 10, 22, Bay - .1f));
        return wall;
    }

    /// <summary>Closes the hall at one end, but for the way through.</summary>
    private static Solid Portal()
    {
        var portal = new Solid();
        foreach (int side in new[] { -1, 1 })
        {
            portal.Add(
                Solid.Block(SanctuaryPaints.Blocks, 1.6f, (side * 250, -20, 0, 160, 30), (side * 250, Ceiling, 0, 160, 28))
                .Plate(Vector3.UnitZ, 16, -4, Stonework.Carved with { Tile = 50 })
                .Plate(-Vector3.UnitZ, 16, -4, Stonework.Carved with { Tile = 50 }));
            portal.Add(Solid.Block(SanctuaryPaints.Dressed, 1.4f, (side * 164, -20, 0, 26, 46), (side * 160, 150, 0, 20, 40)));
        }
        portal.Add(Solid.Box(SanctuaryPaints.Dressed, 1.4f, 0, 158, 0, 350, 18, 46), Solid.Box(Stonework.Carved, 1.2f, 0, 184, 0, 340, 34, 30));
        return portal;
    }

    /// <summary>
    /// The shaft begins 20 before the slit and runs 219.5 along the moonlight. Moonbeam falls about
    /// .79 for each unit, so it ends some 22 above the floor, and about 98 to the right of the
    /// slit.
    /// </summary>
    private static void AddMoonlight(Arrangement room, Vector3 foot)
    {
        var air = new Air();
        var down = SanctuaryPaints.Moonbeam;
        var slit = new Vector3(0, Ceiling, Bay / 2);
        air.Shaft(slit - down * 20, slit + down * Ceiling * 1.12f, 56, 84, new Vector3(.45f, .62f, 1), .30f, 2);
        room.Add(air.ToMesh().ToData(SurfaceKind.Glow), foot, reach: 1400);
    }
}
