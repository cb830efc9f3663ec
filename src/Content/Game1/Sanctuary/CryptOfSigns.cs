/*
 * Lines the descent from Level3.Crypt to Level3.Temple with a barrel vault, stairs, ribs, signs,
 * coffins and lamps. Floor heights come from Level3.Course, and RadiusAt turns its sections into
 * one radius for walls, stairs and ribs alike, so they stay fitted to one another when the course
 * changes. Build first cuts the two long meshes into slices, then walks down bay by bay, placing
 * pieces it has built once.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// Down from the hall to the temple: a long vault over stairs, its walls full of signs that still shine, coffins at their foot.
/// </summary>
internal static class CryptOfSigns
{
    private const float Bay = 125;
    /// <summary>
    /// Height above the floor of the centre round which the vault is bent.
    /// </summary>
    private const float Springing = 45;
    private const float Slice = 250;
    private static readonly Vector3 Light = new(.10f, .85f, .70f);

    /// <summary>Of the vault; it holds even the upper corners of where one can fly.</summary>
    private static float RadiusAt(float z)
    {
        // The larger of two limits counts. With Half 100 and a top 60 above the springing, the
        // corner is 117 away, so Half + 42 = 142 wins; with a top 120 above it, the corner's 156 +
        // 5 = 161 does.
        var section = Level3.Course.SectionAt(z);
        float high = section.Top - section.Bottom - Springing;
        return MathF.Max(section.Half + 42, MathF.Sqrt(section.Half * section.Half + high * high) + 5);
    }

    public static void Build(Arrangement room)
    {
        var course = Level3.Course;
        // A slice is shifted back by z and placed at z: nothing moves, but its own origin comes to
        // lie beside it.
        foreach (var (z, part) in Vault().Slices(Slice)) room.Add(part.Move(new Vector3(0, 0, -z)).ToData(), new Vector3(0, 0, z));
        foreach (var (z, part) in Mesh.From(Stairs()).Slices(Slice))
            room.Add(part.Move(new Vector3(0, 0, -z)).ToData(), new Vector3(0, 0, z));

        var rib = Stonework.Piece(room, Rib(), 18, 30, 10);
        var coffin = Stonework.Piece(room, Coffin(), 10, 0, 30);
        MeshData[] signs = [Signs(1), Signs(2), Signs(3)];
        int bay = 0;
        for (float z = Level3.Crypt + 40; z < Level3.Temple; z += Bay, bay++)
        {
            var foot = new Vector3(0, course.SectionAt(z).Bottom, z);
            // The rib is modelled for a radius of 162. It is stretched in x and y alone, so its
            // depth along the way stays the same.
            float radius = RadiusAt(z), size = radius / 162;
            room.Add(rib, foot + Vector3.UnitY * Springing, Quaternion.Identity, new Vector3(size, size, 1));
            var ahead = new Vector3(0, course.SectionAt(z + Bay).Bottom, z + Bay) - foot;
            // A fall makes ahead.Y negative and the pitch positive: 50 down over a bay of 125
            // gives about 22 degrees.
            float pitch = -MathF.Atan2(ahead.Y, ahead.Z);
            for (int side = -1; side <= 1; side += 2)
            {
                // Rows along the wall, which follow the stairs down.
                var along = Quaternion.CreateFromYawPitchRoll(side * MathF.PI / 2, 0, side * pitch);
                // The turn points local x back up the way on side 1 and down it on side -1, so the
                // rows start at opposite ends of the bay.
                var start = foot + (side > 0 ? ahead * .94f : ahead * .08f) + new Vector3(side * (radius - 3.5f), 0, 0);
                room.Add(signs[(bay + side + 1) % 3], start, along, Vector3.One, 1600);
                room.Add(coffin, foot + ahead * .5f + new Vector3(side * (radius - 26), 3, 0), side * 90, 1, 900);
                // Side -1 is lit in even bays and side 1 in odd ones, one lamp to a bay.
                if ((bay + (side > 0 ? 1 : 0)) % 2 == 0)
                    room.AddLamp(foot + ahead * .5f + new Vector3(side * (radius - 34), 62, 0), Light, 210);
            }
        }
    }

    /// <summary>The inside of a barrel that sinks with the stairs.</summary>
    private static Mesh Vault()
    {
        var course = Level3.Course;
        // The arc goes .62 radians below the horizontal at both ends. At radius 162 that is 94
        // under the springing, or 49 under the floor, so the stairs hide the edge.
        const float from = -.62f, to = MathF.PI + .62f;
        var vault = Skin.Ground(SanctuaryPaints.Vault, (_, _) => 0, -100, 100, Level3.Crypt + 20, Level3.Temple + 55, 16).Warp(p =>
        {
            // From the left foot over the top to the right one, so that its faces look inward.
            float angle = from + (to - from) * (p.X + 100) / 200, radius = RadiusAt(p.Z) + 4 * SpatialNoise.At(p.Z / 60, angle * 3, 1);
            return new Vector3(MathF.Cos(angle) * radius, course.SectionAt(p.Z).Bottom + Springing + MathF.Sin(angle) * radius, p.Z);
        }).ToMesh();
        foreach (ref var v in vault.Vertices.AsSpan())
        {
            // Alpha depends on height above the local floor: .85 up to 60, falling to .35 at 200.
            float up = (v.Position.Y - course.SectionAt(v.Position.Z).Bottom) / 200;
            v.Color = v.Color with { A = Color32.Round(.85f - .5f * Field.Step(.3f, 1, up)) };
        }
        return vault;
    }

    private static Solid Stairs()
    {
        var course = Level3.Course;
        var stairs = new Solid();
        for (float z = Level3.Crypt; z < Level3.Temple + 60;)
        {
            // A fall of more than .8 within the next 14 units makes a step, anything less a
            // flagstone 42 long. The slab is two radii wide, more than the vault measures at floor
            // level, so its ends run into the walls.
            float fall = course.SectionAt(z).Bottom - course.SectionAt(z + 14).Bottom;
            float run = fall > .8f ? 14 : 42, width = RadiusAt(z) * 2;
            stairs.Add(
                Solid.Box(SanctuaryPaints.Flags, .4f, 0, course.SectionAt(z + run / 2).Bottom - 12, z + run / 2, width, 24, run + .2f));
            z += run;
        }
        return stairs;
    }

    private static Solid Rib()
    {
        var rib = Stonework.Arch(SanctuaryPaints.Dressed, 150, 172, 22, 17, -24, 204, 3, 1);
        return rib.Add(Stonework.Arch(Stonework.Carved, 146, 154, 10, 17, -24, 204, 5, .6f));
    }

    private static MeshData Signs(int seed)
    {
        var signs = new Solid();
        for (int i = 0; i < 3; i++) signs.Add(OldScript.Row(SanctuaryPaints.Script, seed * 10 + i, i == 1 ? 8 : 12, i == 1 ? 13 : 7).Move(0, i == 0 ? 44 : i == 1 ? 55 : 73, 0));
        return Mesh.From(signs).ToData();
    }

    /// <summary>A stone coffin with a sleeper on its lid; it lies along z.</summary>
    private static Solid Coffin()
    {
        var coffin = Solid.Box(SanctuaryPaints.Dressed, .8f, 0, 3, 0, 24, 7, 52).Add(Solid.Box(Stonework.Carved with { Tile = 16 }, .8f, 0, 12, 0, 20, 13, 47), Solid.Block(SanctuaryPaints.Dressed, .8f, (0, 18.5f, 0, 23, 50), (0, 23, 0, 19, 46)));
        coffin.Add(Solid.SymHull(SanctuaryPaints.Dressed, .5f, new(6, 23, 12), new(6, 23, -17), new(4, 27, 11), new(3, 26, -18), new(7, 23, 8)), Solid.SymHull(SanctuaryPaints.Dressed, .4f, new(3, 23, 14), new(3, 23, 20), new(2, 27, 15), new(2, 27, 19)));
        // Two crossed bars on the sleeper's breast; their undersides at 26.9 dip just below the
        // hull's highest points at 27.
        return coffin.Add(Solid.Box(SanctuaryPaints.Bronze, .2f, 0, 27.4f, -2, 1.6f, 1, 22), Solid.Box(SanctuaryPaints.Bronze, .2f, 0, 27.4f, 6, 8, 1, 1.6f));
    }
}
