/*
 * Composes each city block by hand from boxes and ornaments, with one method for each model. A
 * method starts a HouseBlock, lays its base, adds bodies whose foot is the top of what they stand
 * on, dresses their fronts, plants them, and calls Build last. Fronts look to -z in the south, -x
 * in the west, +z in the north and +x in the east; heights are measured from the block's ground,
 * not from the body's foot. Planting draws on one random sequence per block, so adding or
 * reordering AddBase, Hang, Plant or LayOut calls changes the trees that come after.
 */
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.City.GardenCityPaints;
using static Tarvik.Content.Game2.City.HouseBlock;
using static Tarvik.Content.Game2.City.HouseFront;

namespace Tarvik.Content.Game2.City;

/// <summary>The six blocks that the city is built of.</summary>
internal static class Houses
{
    /// <summary>A quarter with a level deck high up, where the robot lands and fights.</summary>
    public static ModelData Terrace()
    {
        var block = new HouseBlock("Building1a", 11);
        // The four numbers go by Side: south, west, north, east. A positive one counts arches; a
        // negative one asks for ribs, and -9 gives ten of them, since Ribs sets one at both ends.
        block.AddBase(120, CreamWall, 6, -9, 4, 8);
        // This deck gets neither Plant nor LayOut, which keeps it clear for the fight. Changing
        // its top of 994 moves the floor that is fought on.
        var landing = block.Add(new Body(-275, -285, 510, 430, 120, 994), WhiteWall, cornice: 6);
        var garden = block.Add(new Body(-240, 225, 430, 520, 120, 720), CreamWall);
        var hall = block.Add(new Body(240, -230, 500, 480, 120, 470), RoseWall);
        var winter = block.Add(new Body(230, 260, 480, 400, 120, 840), BlueGlass);
        // Only fronts that look out of the block are dressed. Here h is 255, so each of four
        // arches is 127.5 wide, with a radius of 47.75 once the piers of 16 are taken off.
        block.On(landing, Side.South, h => Arches(Stone, -h, h, 160, 900, 4, 16, 26));
        block.On(landing, Side.West, h => Ribs(Stone, -h, h, 120, 960, 6, 18, 20));
        block.On(garden, Side.West, h => Arches(Stone, -h, h, 150, 680, 4, 15, 24));
        block.On(garden, Side.North, h => Ribs(Stone, -h, h, 120, 700, 4, 22, 18));
        block.On(hall, Side.South, h => Arches(White, -h, h, 140, 430, 3, 18, 26));
        block.On(hall, Side.East, h => Ribs(White, -h, h, 120, 450, 6, 16, 16));
        // The ribs end at 866, 26 above the deck, and their depth of 12 carries them past the
        // cornice of 9, so they stand up as a brass crest.
        block.On(winter, Side.East, h => Ribs(Brass, -h, h, 120, 866, 6, 7, 12));
        block.On(winter, Side.North, h => Arches(Stone, -h, h, 150, 780, 3, 18, 26));
        block.Hang(landing, Side.West, 560).Hang(winter, Side.East, 480).Hang(garden, Side.North, 420);
        block.Plant(garden, 44, 66, .4f, Side.West, Side.North);
        block.LayOut(garden).LayOut(hall).LayOut(winter);
        block.Plant(hall, 46, 66, .5f, Side.South, Side.East);
        block.Plant(winter, 40, 74, .2f, Side.East, Side.North);
        return block.Build();
    }

    /// <summary>A hill of terraces, wooded all round, with a brass dome.</summary>
    public static ModelData Hill()
    {
        var block = new HouseBlock("Building2a", 12);
        block.AddBase(140, WhiteWall, 7, -12, 4, -8);
        float[] sizes = [920, 720, 520, 320];
        float[] tops = [360, 560, 730, 860];
        Paint[] paints = [CreamWall, WhiteWall, BlueGlass, WhiteWall];
        float foot = 140;
        for (int i = 0; i < sizes.Length; i++)
        {
            // Each terrace lies a little off the middle, or all four fronts would be alike.
            float off = i * 18;
            // The shift grows by 18 a step, so the topmost box is centred on x = 54, z = -32.4.
            // The dome below repeats that place in plain numbers.
            var body = block.Add(new Body(off, -off * .6f, sizes[i], sizes[i] * .96f, foot, tops[i]), paints[i]);
            if (i < 3)
            {
                // The lambda captures i, which is sound because On calls it at once; kept for
                // later, it would see the loop's final value.
                foreach (var side in Around)
                    block.On(body, side, h => Ribs(i == 2 ? Brass : Stone, -h, h, body.Foot, body.Top - 10, 6 - i, i == 2 ? 10 : 22, 16));
            }
            if (i < 3) block.Plant(body, 44 - i * 2, 62, .35f, Around);
            foot = tops[i];
        }
        // Moved to the centre and top of the last terrace: change sizes, tops or the shift, and
        // this must follow. Its foot, 150 from the axis, just fits on a box 307 deep.
        block.Stand(Solid.Lathe(Brass, 12, (150, 0), (146, 50), (124, 104), (80, 146), (30, 166), (26, 200), (10, 214), (6, 300), (0, 340)).Move(54, 860, -32));
        return block.Build();
    }

    /// <summary>Two slabs with a gap through which the light falls, joined by hanging gardens.</summary>
    public static ModelData Twins()
    {
        var block = new HouseBlock("Building3a", 13);
        block.AddBase(100, RoseWall, 4, 9, -7, 6);
        var tall = block.Add(new Body(-310, 10, 340, 900, 100, 980), WhiteWall);
        var low = block.Add(new Body(310, -10, 340, 880, 100, 700), CreamWall);
        block.On(tall, Side.West, h => Arches(Stone, -h, h, 130, 900, 6, 15, 26));
        block.On(tall, Side.South, h => Ribs(Stone, -h, h, 100, 960, 4, 20, 20));
        block.On(tall, Side.North, h => Arches(Stone, -h, h, 130, 900, 2, 22, 26));
        block.On(low, Side.East, h => Ribs(Stone, -h, h, 100, 680, 8, 18, 20));
        block.On(low, Side.South, h => Arches(Stone, -h, h, 130, 640, 2, 22, 26));
        block.On(low, Side.North, h => Ribs(Brass, -h, h, 100, 700, 4, 8, 12));
        block.Hang(tall, Side.South, 460).Hang(low, Side.East, 400, .5f).Hang(low, Side.North, 380);
        foreach (float y in (ReadOnlySpan<float>)[330, 560])
        {
            // The gap runs from -140 to 140, so a width of 300 sinks each end 10 into a slab and
            // leaves no slit. Taking z from y puts the bridges at -110 and 120, where neither lies
            // above the other.
            var bridge = block.Add(new Body(0, y - 440, 300, 130, y, y + 40), Stone, cornice: 0);
            block.Plant(bridge, 34, 52, .6f, Side.South, Side.North);
        }
        block.LayOut(tall).LayOut(low);
        block.Plant(tall, 44, 70, .3f, Side.West, Side.South, Side.North);
        block.Plant(low, 46, 70, .4f, Side.East, Side.South, Side.North);
        return block.Build();
    }

    /// <summary>Four corner houses of different age and height round a court.</summary>
    public static ModelData Corners()
    {
        var block = new HouseBlock("Building4a", 14);
        block.AddBase(130, CreamWall, 8, 5, -10, 6);
        // The four houses keep 70 to 105 apart, and the deck of the base at 130 shows between them
        // as the court.
        var stone = block.Add(new Body(-255, -255, 430, 430, 130, 660), WhiteWall);
        var brick = block.Add(new Body(265, -245, 400, 450, 130, 430), RoseWall);
        var glass = block.Add(new Body(255, 265, 420, 400, 130, 830), DeepGlass);
        var cream = block.Add(new Body(-245, 255, 440, 430, 130, 540), CreamWall);
        block.On(stone, Side.South, h => Arches(Stone, -h, h, 160, 600, 3, 18, 26));
        block.On(stone, Side.West, h => Ribs(Stone, -h, h, 130, 640, 5, 20, 20));
        block.On(brick, Side.South, h => Ribs(White, -h, h, 130, 410, 4, 16, 14));
        block.On(brick, Side.East, h => Arches(White, -h, h, 150, 390, 3, 16, 24));
        block.On(glass, Side.East, h => Ribs(Brass, -h, h, 130, 860, 5, 8, 14));
        block.On(glass, Side.North, h => Ribs(White, -h, h, 130, 830, 3, 24, 22));
        block.On(cream, Side.North, h => Arches(Stone, -h, h, 160, 490, 4, 16, 26));
        block.On(cream, Side.West, h => Ribs(Stone, -h, h, 130, 520, 4, 26, 20));
        block.Hang(stone, Side.West, 390).Hang(glass, Side.East, 330).Hang(glass, Side.North, 560).Hang(cream, Side.West, 330);
        block.Plant(stone, 42, 66, .4f, Side.South, Side.West);
        block.LayOut(stone).LayOut(brick).LayOut(glass).LayOut(cream);
        block.Plant(brick, 48, 62, .6f, Side.South, Side.East);
        block.Plant(glass, 38, 74, .1f, Side.East, Side.North);
        block.Plant(cream, 46, 64, .5f, Side.North, Side.West);
        return block.Build();
    }

    /// <summary>A gate as high as a hill: the sky shows through it, and one flies through it along the street.</summary>
    public static ModelData Gate()
    {
        var block = new HouseBlock("Building6a", 15);
        // Two bases instead of one leave the street open from x = -226 to 226. Each has arches on
        // its inner side too, as that side is seen from the passage.
        block.AddBase(-550, -226, 110, WhiteWall, 2, -8, 2, 10);
        block.AddBase(226, 550, 110, WhiteWall, 2, 9, 3, 10);
        // Without a cornice the piers run flush into the top, which shares their outer faces at x
        // = ±490 and z = ±400. Zero also leaves out the bands of AddCourses.
        var left = block.Add(new Body(-350, 0, 280, 800, 110, 620), WhiteWall, cornice: 0);
        var right = block.Add(new Body(350, 0, 280, 800, 110, 620), CreamWall, cornice: 0);
        var top = block.Add(new Body(0, 0, 980, 800, 620, 780), WhiteWall);
        var crown = block.Add(new Body(-160, 60, 500, 480, 780, 890), BlueGlass);
        foreach (var side in (ReadOnlySpan<Side>)[Side.South, Side.North])
        {
            // The fixed width of 480 spans the passage, not the whole front, so h is ignored. The
            // arch has a radius of 214, springs at 400 and peaks at 614, just under the top's foot
            // at 620. Without isOpen a pane of glass would close the gate.
            block.On(top, side, _ => Arches(Stone, -240, 240, 330, 640, 1, 26, 36, isOpen: true));
            block.On(top, side, _ => Ribs(Stone, -240, 240, 640, 770, 5, 18, 18));
        }
        block.On(left, Side.West, h => Arches(Stone, -h, h, 140, 590, 5, 15, 26));
        block.On(right, Side.East, h => Ribs(Stone, -h, h, 110, 610, 7, 20, 20));
        foreach (var pier in (ReadOnlySpan<Body>)[left, right])
        {
            // These ribs climb past the pier's own top at 620 and on over the upper body to its
            // cornice, which works only while both fronts lie in one plane.
            block.On(pier, Side.South, h => Ribs(Stone, -h, h, 110, 768, 3, 24, 22));
            block.On(pier, Side.North, h => Ribs(Stone, -h, h, 110, 768, 2, 40, 22));
        }
        block.Hang(right, Side.East, 360).Hang(left, Side.South, 330).Hang(right, Side.South, 420);
        block.Plant(top, 48, 66, .6f, Around);
        block.LayOut(crown);
        block.Plant(crown, 38, 74, .2f, Side.South, Side.East);
        return block.Build();
    }

    /// <summary>A garden with a tower that ends in brass. It stands back from the street in the west, where there is a fight.</summary>
    public static ModelData Needle()
    {
        var block = new HouseBlock("Building5a", 16);
        // Starting at -360 instead of -550 gives 190 of the block's width to the street.
        block.AddBase(-360, 550, 150, CreamWall, 7, 5, -8, -6);
        var shoulder = block.Add(new Body(70, 60, 640, 640, 150, 420), RoseWall);
        var tower = block.Add(new Body(40, 90, 380, 380, 420, 960), WhiteWall);
        foreach (var side in Around)
        {
            block.On(shoulder, side, h => Ribs(Stone, -h, h, 150, 410, 4, 24, 18));
            block.On(tower, side, h => Ribs(Stone, -h, h, 420, 990, 3, 26, 20));
        }
        block.Hang(tower, Side.South, 700).Hang(tower, Side.West, 600).Hang(tower, Side.East, 760);
        // Stands on the tower's centre and top (40, 960, 90), so it must move with the tower. The
        // tip reaches 1430.
        block.Stand(Solid.Lathe(Brass, 8, (150, 0), (142, 34), (92, 70), (70, 150), (58, 160), (40, 250), (12, 290), (7, 420), (0, 470)).Move(40, 960, 90));
        block.Plant(shoulder, 44, 66, .4f, Around);
        return block.Build();
    }
}
