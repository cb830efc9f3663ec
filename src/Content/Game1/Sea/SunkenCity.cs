/*
 * Builds the sunken city between Level5.City and Level5.Fleet. Build first dresses the course's
 * obstacles as columns and an aqueduct, then lays the avenue, sets temples, domes, towers and
 * statues from a table, and lines both sides with ruined houses. Temple, Rotunda and Statue return
 * solids around their own origin, which are shaded once and placed many times. Places are given
 * beside the line and go through Foot into the world.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.SeaSite;
using static Tarvik.Content.Site;

namespace Tarvik.Content;

/// <summary>An avenue of columns and colossal statues between temples and domes.</summary>
internal static class SunkenCity
{
    private static readonly Masonry Old = new(SeaPaints.Blocks, SeaPaints.Carved);
    private static readonly Vector3 LanternLight = new(.25f, 1.5f, 1.3f);

    public static void Build(SeaSite site)
    {
        // Counts on through the columns and then the house walls, so one more pillar in the course
        // changes the look of the houses behind it.
        int seed = 1;
        // SeaBed.IsGrown leaves out this same stretch, so no rock is raised where a column or the
        // aqueduct stands.
        foreach (var obstacle in Way.Obstacles.Where(o => o.From.Z is > Level5.City and < Level5.Fleet))
        {
            if (obstacle.Kind == ObstacleKind.Beam)
            {
                Aqueduct(site, obstacle);
                continue;
            }
            // With To 130 above From this gives 120, and a column of 129.6 that starts 8 above
            // From. It is a little slimmer than the obstacle it stands for.
            float height = obstacle.To.Y - obstacle.From.Y - 10;
            site.Large.Add(
                Shaded(Old.Column(seed, height * 1.08f, obstacle.Radius * .96f, height < 100 ? .8f : 1), 12),
                obstacle.From + Vector3.UnitY * 8);
            // In front of the column, on the side from which one comes, and 6 units clear of its
            // stone.
            site.Light(obstacle.From + new Vector3(0, 30, -obstacle.Radius - 6), LanternLight, 90);
            seed++;
        }
        Avenue(site);

        var temple = Shaded(Temple(), 16);
        var dome = Shaded(Rotunda(), 16);
        var tower = Shaded(Old.Tower(2, 20, 120, .85f, 10), 18);
        var statue = Shaded(Statue(), 12);
        var fallen = Shaded(Statue().RotX(84).RotZ(8), 12);
        // Piece, distance beside the line, z, and turn in degrees. A statue looks along z, so 100
        // on the negative side and -100 on the other turn both toward the avenue.
        foreach (var (piece, aside, z, turn) in ((Mesh, float, float, float)[])
        [
            (temple, -205, 2080, 80), (dome, 200, 2120, 0), (tower, -165, 2210, 0), (temple, 215, 2300, -95), (dome, -215, 2360, 0), (tower, 168, 2420, 40),
            (temple, -210, 2600, 95), (tower, 160, 2640, 10), (dome, 210, 2720, 0), (tower, -160, 2760, 70), (temple, 205, 2900, -80), (dome, -205, 2950, 0),
            (statue, -128, 2130, 100), (statue, 128, 2130, -100), (statue, -128, 2480, 100), (statue, 128, 2480, -100), (fallen, -140, 2880, -12), (statue, 128, 2830, -100),
        ])
        {
            // Foot knows only the bed, not cliffs or stacks. The 4 units down hide the base where
            // the sand is uneven.
            site.Large.Add(piece, Foot(aside, z) - Vector3.UnitY * 4, turn);
        }
        for (float z = Level5.City + 60; z < Level5.Fleet - 40; z += 58)
        {
            foreach (int side in (int[])[-1, 1])
            {
                // Houses of which only walls are left.
                float lost = .35f + .5f * MathF.Abs(SpatialNoise.At(z / 40, side, 1));
                // One long wall at z 16 and two side walls; the fourth side is open. Turned by
                // side * 90, the long wall lies away from the avenue and the opening faces it.
                // Each house uses three seeds.
                var walls = Old.Wall(seed++, 48, 44, 6, lost, 16, 0).Move(0, 0, 16).Add(Old.Wall(seed++, 34, 44, 6, lost, 17, 0).RotY(90).Move(21, 0, 0), Old.Wall(seed++, 34, 40, 6, lost, 17, 0).RotY(90).Move(-21, 0, 0));
                // Noise moves the houses between about 138 and 198 from the line, behind the small
                // columns at 112.
                float aside = side * (138 + 60 * MathF.Abs(SpatialNoise.At(z / 30, 5, side)));
                site.Large.Add(Shaded(walls, 12), Foot(aside, z) - Vector3.UnitY * 4, side * 90);
            }
        }
    }

    /// <summary>Slabs that lie askew in the sand, and small columns on both sides.</summary>
    private static void Avenue(SeaSite site)
    {
        var random = new Random(9);
        var slabs = new Mesh[3];
        // The three differ only in length, 13 to 15, so at a spacing of 16 none touches the next
        // while it lies straight.
        for (int i = 0; i < slabs.Length; i++) slabs[i] = Mesh.From(Solid.Box(SeaPaints.Carved, .5f, 0, 0, 0, 15, 3, 13 + i));
        Mesh[] columns = [Shaded(Old.Column(31, 58, 3.4f, 1, 7, 4.5f), 6), Shaded(Old.Column(32, 58, 3.4f, .55f, 7, 4.5f), 6), Shaded(Old.Column(33, 58, 3.4f, .3f, 7, 4.5f), 6)];
        for (float z = Level5.City - 40; z < Level5.Fleet + 20; z += 16)
        {
            for (int x = -2; x <= 2; x++)
            {
                if (random.Next(4) == 0) continue;
                // These angles are radians, unlike the turns in degrees elsewhere: at most .1, or
                // 5.7 degrees, of yaw and .06 of pitch and roll.
                var tilt = Quaternion.CreateFromYawPitchRoll(
                    (random.NextSingle() - .5f) * .2f, (random.NextSingle() - .5f) * .12f, (random.NextSingle() - .5f) * .12f);
                // Rotation stands before translation; swapped, the slab would swing around the
                // world's origin.
                site.Small.Add(
                    slabs[random.Next(3)],
                    Matrix4x4.CreateFromQuaternion(tilt)
                    * Matrix4x4.CreateTranslation(Foot(x * 16.5f, z) + Vector3.UnitY * (random.NextSingle() * 1.2f)));
            }
            // Lets each third row through, so columns stand 48 units apart. The first row at z
            // 1860 gives 116 and is passed over; 1876 gives 117 and gets a pair.
            if ((int)(z / 16) % 3 != 0) continue;
            foreach (int side in (int[])[-1, 1])
            {
                // Half of the columns are of the first kind, a quarter each of the two others.
                int kind = random.Next(4) switch { 0 or 1 => 0, 2 => 1, _ => 2 };
                var lean = Quaternion.CreateFromYawPitchRoll(
                    random.Next(6), (random.NextSingle() - .5f) * .2f, (random.NextSingle() - .5f) * .2f);
                site.Large.Add(
                    columns[kind],
                    Matrix4x4.CreateFromQuaternion(lean) * Matrix4x4.CreateTranslation(Foot(side * 112, z) - Vector3.UnitY * 2));
            }
        }
    }

    /// <summary>It crosses the avenue on tall piers; beyond them it goes on in two rows of arches.</summary>
    private static void Aqueduct(SeaSite site, Obstacle beam)
    {
        // A beam 376 long gives 388, which puts the piers below at 206 to either side. All is
        // built around the middle with x along the beam and placed without a turn, so it fits only
        // a beam that crosses the way squarely.
        float length = Vector3.Distance(beam.From, beam.To) + 12;
        var middle = (beam.From + beam.To) / 2;
        var built = Old.Bridge(4, length, beam.Radius, 22);
        // The course's floor seen from the middle of the beam, and 6 deeper so that the piers
        // stand in the sand.
        float floor = Way.SectionAt(middle.Z).Bottom - middle.Y - 6;
        foreach (int side in (int[])[-1, 1])
        {
            float x = side * (length / 2 + 12);
            built.Add(Solid.Block(SeaPaints.Blocks, 1, (x, floor, 0, 32, 34), (x, beam.Radius, 0, 24, 24)));
            for (int i = 0; i < 3; i++)
            {
                // With piers at 206 the arches are centred at 241, 287 and 333, each followed by a
                // pier 23 further out.
                float at = x + side * (35 + i * 46);
                built.Add(
                    Solid.Block(SeaPaints.Blocks, .8f, (at + side * 23, floor, 0, 13, 22), (at + side * 23, beam.Radius - 26, 0, 11, 18)));
                built.Add(Old.Arch(16, 24, 18, 9, 0, 180, i).Move(at, beam.Radius - 30, 0));
                // The last arch gets no deck, so the row ends in a ruin.
                if (i < 2) built.Add(Solid.Box(SeaPaints.Blocks, .6f, at, beam.Radius - 2, 0, 45, 9, 20));
            }
        }
        site.Large.Add(Shaded(built, 18), middle);
    }

    private static Solid Temple()
    {
        var temple = new Solid();
        // Each step is 4.4 high but only 4 above the last, so they overlap. The top lies at 16.2,
        // and what stands at 16 is sunk a little.
        for (int i = 0; i < 4; i++) temple.Add(Solid.Box(SeaPaints.Blocks, .6f, 0, 2 + i * 4, 0, 108 - i * 9, 4.4f, 76 - i * 9));
        for (int i = 0; i < 6; i++)
        {
            float x = -34 + i * 13.6f;
            temple.Add(Old.Column(i + 40, 46, 3.2f, i == 4 ? .5f : 1, 7, 6).Move(x, 16, 20));
            if (i is 0 or 5) temple.Add(Old.Column(i + 50, 46, 3.2f, 1, 7, 6).Move(x, 16, 0), Old.Column(i + 60, 46, 3.2f, 1, 7, 6).Move(x, 16, -20));
        }
        temple.Add(Old.Wall(8, 60, 44, 6, .2f).Move(0, 16, -14));
        // The front beam reaches from x -44 to 28, so the corner column at 34 stands free. Columns
        // end at 62, just under the beam's 62.5.
        temple.Add(Solid.Box(SeaPaints.Carved, .8f, -8, 66, 18, 72, 7, 12), Solid.Box(SeaPaints.Carved, .8f, -34, 66, -4, 12, 7, 42));
        temple.Add(Solid.Hull(SeaPaints.Blocks, .8f, new(-46, 70, 12), new(28, 70, 12), new(-46, 70, 25), new(28, 70, 25), new(-6, 88, 12), new(-6, 88, 25)));
        temple.Add(Solid.Prism(SeaPaints.OldGold, 12, 5, 5, 2, .3f).RotX(90).Move(-6, 77, 25));
        return temple;
    }

    private static Solid Rotunda()
    {
        var rotunda = Solid.Lathe(SeaPaints.Blocks, 16, (50, 0), (50, 5), (45, 5), (45, 10), (40, 10), (0, 10));
        for (int i = 0; i < 12; i++)
        {
            // Leaves out the columns at 90 and 120 degrees, a gap toward z.
            if (i is 3 or 4) continue;
            rotunda.Add(
                Old.Column(i + 70, 44, 3, 1, 7, 6).RotY(i * 30)
                .Move(35 * MathF.Cos(i * MathF.Tau / 12), 10, 35 * MathF.Sin(i * MathF.Tau / 12)));
        }
        rotunda.Add(Solid.Lathe(SeaPaints.Blocks, 16, (24, 10), (24, 56), (0, 56)));
        rotunda.Add(Solid.Lathe(SeaPaints.Carved, 18, (34, 55), (41, 57), (41, 62), (36, 63), (0, 63)));
        // Starts at 62, inside the ring that ends at 63, so no seam opens between them.
        return rotunda.Add(Solid.Lathe(SeaPaints.Verdigris, 18, (35, 62), (33, 74), (26, 85), (14, 92), (4, 94), (3, 104), (0, 108)));
    }

    /// <summary>A guardian with a helmet who rests both hands on his sword; he looks along z.</summary>
    private static Solid Statue()
    {
        var statue = Solid.Block(SeaPaints.Blocks, 1, (0, 0, 0, 40, 36), (0, 20, 0, 32, 28)).Add(Solid.Box(SeaPaints.Carved, .8f, 0, 21, 0, 36, 4, 32));
        // The robe in folds, wider at its hem.
        statue.Add(Solid.Loft(SeaPaints.Verdigris, Solid.Ring(0, 23, 0, 25, 19), Solid.Ring(0, 40, 0, 20, 15), Solid.Ring(0, 60, 0, 17, 12), Solid.Ring(0, 66, 0, 19, 12), Solid.Ring(0, 84, 0, 27, 14), Solid.Ring(0, 90, 0, 20, 10)));
        // Five ridges down the front of the robe, 4.6 apart at the hem and 3.2 at the waist, where
        // the belt covers their ends.
        for (int i = -2; i <= 2; i++) statue.Add(Solid.Hull(SeaPaints.Verdigris, .3f, new(i * 4.6f - 1.4f, 23, 8), new(i * 4.6f + 1.4f, 23, 8), new(i * 4.6f, 23, 11.5f), new(i * 3.2f - .8f, 60, 5), new(i * 3.2f + .8f, 60, 5), new(i * 3.2f, 60, 7)));
        statue.Add(Solid.Box(SeaPaints.OldGold, .5f, 0, 61, 0, 18.5f, 3, 13.5f));
        foreach (int side in (int[])[-1, 1])
        {
            statue.Add(Solid.Hull(SeaPaints.OldGold, .6f, new(side * 8, 91, -7), new(side * 8, 91, 7), new(side * 18, 88, -8), new(side * 18, 88, 8), new(side * 19, 80, -7), new(side * 19, 80, 7), new(side * 10, 84, 0)));
            // Shoulder, elbow, hand. Both arms end at height 58 and z 13, on the hilt; move the
            // sword and these points must follow.
            statue.Add(
                Solid.Tube(
                    SeaPaints.Verdigris, t => 4.2f - 1.2f * t, 7, new(side * 14, 84, 0), new(side * 17, 68, 5), new(side * 3, 58, 13)));
            statue.Add(
                Solid.Hull(
                    SeaPaints.OldGold, .3f, new(side * 3, 106, -2), new(side * 5.5f, 100, -4), new(side * 5.5f, 104, 3),
                    new(side * 15, 118, -9), new(side * 12, 113, -8)));
        }
        statue.Add(Solid.Loft(SeaPaints.Verdigris, Solid.Ring(0, 89, 0, 8, 8), Solid.Ring(0, 94, 1, 9, 9), Solid.Ring(0, 103, 1, 11, 12), Solid.Ring(0, 109, 0, 7, 8)));
        statue.Add(Solid.Hull(SeaPaints.OldGold, .4f, new(-.8f, 95, 7), new(.8f, 95, 7), new(-1, 104, 8), new(1, 104, 8), new(-1, 114, 2), new(1, 114, 2), new(-1, 112, -9), new(1, 112, -9), new(0, 100, -6)));
        // The sword stands before him.
        statue.Add(Solid.Hull(SeaPaints.Carved, .2f, new(-2, 54, 13), new(2, 54, 13), new(0, 54, 12), new(0, 54, 14), new(-1.5f, 27, 13), new(1.5f, 27, 13), new(0, 23, 13)));
        return statue.Add(Solid.Box(SeaPaints.OldGold, .3f, 0, 55, 13, 13, 2, 2.4f), Solid.Prism(SeaPaints.OldGold, 8, 1.5f, 1.5f, 8, .3f).Move(0, 56, 13));
    }
}
