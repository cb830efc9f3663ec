/*
 * Builds the rig of a flying bridge with a lighthouse lamp in front of it: Build names the parts,
 * gives them parent and pivot, and fetches their solids from the private methods below. Pivots are
 * written in model space, not relative to the parent, with y up and +z ahead. Deck, traffic, truss
 * and most of the lamp are modelled where they stand, while pylons, jets, cables, screw and
 * emitters are modelled round an origin of their own and moved by Build. A solid and its pivot
 * therefore have to be changed together. The rest pose must exist before the iris blades add to
 * it, and BridgeEyeMotions gets the rig last.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Bosses;

/// <summary>
/// The boss of level one: the harbour bridge has torn itself loose and flies over the roofs. The lamp of the lighthouse
/// runs along its deck and looks for the robot.
/// </summary>
/// <remarks>The origin is the middle of the lamp. The bridge lies behind it, so that the lamp can slide 250 to either side.</remarks>
internal static class BridgeEye
{
    private static readonly Paint Orange = new(0xB8401E, .50f, .15f, 0, Surfaces.Armour, 60);
    private static readonly Paint DeepOrange = new(0x7A2814, .50f, .2f, 0, Surfaces.Armour, 60);
    private static readonly Paint Ivory = new(0xC9C4B8, .62f, .05f, 0, Surfaces.Armour, 70);
    private static readonly Paint Steel = new(0x4A505C, .66f, .6f, 0, Surfaces.MetalPlate, 40);
    private static readonly Paint Dark = new(0x15181F, .55f, .4f, 0, Surfaces.Bellows, 24);
    private static readonly Paint Street = new(0x34363E, .55f, 0, 0, Surfaces.Asphalt, 90);
    private static readonly Paint Brass = new(0xC08A38, .74f, .8f);
    private static readonly Paint Lens = new(0xFFB02C, .5f, 0, .36f);
    private static readonly Paint DeepLens = new(0xFF7A14, .5f, 0, .30f);
    private static readonly Paint Heart = new(0xFFF0B0, .5f, 0, .62f);
    private static readonly Paint Lamp = new(0xFFC07A, .5f, 0, .70f);
    private static readonly Paint Beacon = new(0xFF2A1E, .5f, 0, .70f);
    private static readonly Paint Jet = new(0x4FC8FF, 0, 0, .26f);
    private static readonly Paint JetHeart = new(0xD8F8FF, 0, 0, .34f);

    /// <summary>
    /// Middle of the road in height and depth, half the length of the bridge, and the distance of a
    /// pylon from the middle. The pylons' own heights and the cables' 214 and 336 are plain
    /// numbers: a new DeckY moves the road but not them.
    /// </summary>
    private const float DeckZ = -190, DeckY = -30, End = 486, PylonX = 318;
    /// <summary>
    /// Build derives the angle between blades from this, 360 / 9 = 40 degrees, but IrisBlade has a
    /// fixed width that suits nine. Change both or gaps open between the blades.
    /// </summary>
    private const int Blades = 9;
    /// <summary>
    /// The outer edge of the topmost blade, 104 from the axis of the eye. IrisBlade is modelled at
    /// this spot, so the other blades are moved by the difference from it.
    /// </summary>
    private static readonly Vector3 Hinge = new(0, 104, 150);
    /// <summary>
    /// Pivot of the gun and also the offset by which Guns moves its own solid; the muzzles there
    /// are measured from here.
    /// </summary>
    private static readonly Vector3 Turret = new(0, -226, 30);

    /// <summary>
    /// Parents are added before their children, and the names are what the poses and child parts
    /// refer to, so renaming a part means renaming it there too.
    /// </summary>
    public static Rig Build()
    {
        var rig = new Rig("R", "L");
        rig.Add("Boss01Prefab", null, Vector3.Zero);
        rig.Add("Boss01_Bar", "Boss01Prefab", new(0, DeckY, DeckZ), Deck());
        rig.Add("TRAFFIC", "Boss01_Bar", new(0, DeckY, DeckZ), Traffic());
        rig.Add("TRUSS", "Boss01_Bar", new(0, DeckY - 50, DeckZ), Truss());
        // The star stands for R and L; the numbers describe the side at +x and the other one is
        // its mirror image. The flames start at -196, inside the nozzles, whose rims lie at -150 -
        // 32 - 30 = -212.
        rig.Pair("PYLON *", "Boss01_Bar", new(PylonX, DeckY, DeckZ), Pylon().Move(PylonX, 0, DeckZ), Jets().Move(PylonX, -196, DeckZ));
        // The two cables run 54 before and behind the middle of the deck, just where the legs of a
        // pylon end at the top.
        rig.Add("CABLE1", "Boss01_Bar", new(0, DeckY, DeckZ + 54), Cable().Move(0, 0, DeckZ + 54));
        rig.Add("CABLE2", "Boss01_Bar", new(0, DeckY, DeckZ - 54), Cable().Move(0, 0, DeckZ - 54));
        // Lamp and bridge are both children of the root, so the lamp can slide without taking the
        // bridge along; whatever hangs from ZeSphere goes with it.
        rig.Add("ZeSphere", "Boss01Prefab", Vector3.Zero, LampHouse());
        rig.Add("GALLERY", "ZeSphere", new(0, -140, 0), Gallery());
        rig.Add("DOME", "ZeSphere", new(0, 70, 0), Dome());
        // Pivot and offset are the same point, which puts the axis of the screw through the pivot:
        // it turns in place beside the rack.
        rig.Add("roll", "ZeSphere", new(0, 12, -140), Screw().Move(0, 12, -140));
        rig.Add("oeil", "ZeSphere", new(0, 0, 128), Eye());
        // The loop below writes the blades' angles into this pose, so a new pose assigned after it
        // would lose them.
        rig.Rest = new Pose { ["gun"] = new(0, 180, 0) };
        for (int i = 0; i < Blades; i++)
        {
            // Each hangs from its outer edge and has axes of its own, so that all open by the same angle.
            float angle = i * 360f / Blades;
            // Blade 2, at 40 degrees, gets its hinge at (-66.8, 79.7, 150): the top hinge turned
            // about the axis of the eye.
            var hinge = Vector3.Transform(Hinge, Matrix4x4.CreateRotationZ(angle * MathF.PI / 180));
            // The solid is only shifted to its hinge here, still upright. The rest pose below
            // turns it about that pivot by the same angle, so its inner edge points to the middle
            // of the eye.
            rig.Add($"IRIS{i + 1}", "oeil", hinge, IrisBlade().Move(hinge - Hinge)).TurnsAxes = true;
            rig.Rest[$"IRIS{i + 1}"] = new(0, 0, angle);
        }
        // The muzzles lie along its -z, so it looks back and fires ahead.
        rig.Add("gun", "ZeSphere", Turret, Guns());
        rig["gun"].TurnsAxes = true;
        // Out on booms, so that the beams reach who hangs back.
        Vector3[] emitters = [new(0, 156, 152), new(-142, -84, 148), new(142, -84, 148)];
        // The solid's front faces +z and its boom runs back from there, so pivot and offset are
        // both the point near the beam's mouth.
        for (int i = 0; i < 3; i++) rig.Add($"LaserEnemy{i + 1}", "ZeSphere", emitters[i], Emitter().Move(emitters[i]));
        for (int i = 0; i < 4; i++)
        {
            // Gives (168, 44), (-168, 44), (168, -14) and (-168, -14): odd numbers sit at +x, and
            // the first two are the upper ones.
            var at = new Vector3((i % 2 == 0 ? 1 : -1) * 168, i < 2 ? 44 : -14, 10);
            rig.Add($"missile{i + 1}", "ZeSphere", at, Lathe(Steel, 8, (0, -40), (9, -40), (9, 20), (0, 44)).RotX(90).Move(at));
        }
        BridgeEyeMotions.Add(rig);
        return rig;
    }

    // ---------- the bridge ----------

    /// <summary>The road on its trusses; both ends are torn off.</summary>
    private static Solid Deck()
    {
        // The road is 942 long, so it stops at x = 471, short of End; the torn pieces below cover
        // the rest.
        var deck = Box(Street, 1, 0, DeckY, DeckZ, End * 2 - 30, 8, 116);
        foreach (float side in new[] { 1f, -1f })
        {
            float z = DeckZ + side * 58;
            deck.Add(Box(Orange, 0, 0, DeckY + 1, z, End * 2 - 24, 14, 9), Box(Orange, 0, 0, DeckY - 50, z, End * 2 - 80, 10, 9));
        }
        // The rack on which the lamp runs.
        deck.Add(Box(Steel, 1, 0, DeckY + 46, DeckZ + 44, 760, 16, 12));
        // Seven posts from -360 to 360 carry the rack. It is 760 long, so it reaches 380 to either
        // side: with the lamp slid by 250, the screw, 86 long to each side, ends at 336 and is
        // still on it.
        for (int i = 0; i < 7; i++) deck.Add(Box(Steel, 0, -360 + i * 120, DeckY + 22, DeckZ + 46, 10, 44, 10));
        foreach (float side in new[] { 1f, -1f })
        {
            // What hangs out at the torn ends.
            for (int i = 0; i < 6; i++)
            {
                // Six beams lie 20 apart in depth and start at three heights in turn, -30, -50 and
                // -70.
                float z = DeckZ - 50 + i * 20, y = DeckY - (i % 3) * 20;
                // The remainders scatter the tips without a random source, so the model comes out
                // the same each time: the tips reach 498, 503, 508, 513, 501 and 506.
                deck.Add(
                    Beam(
                        i % 2 == 0 ? DeepOrange : Steel, new(side * (End - 40), y, z),
                        new(side * (End + 12 + i * 5 % 17), y - 26 - i * 7 % 23, z + 6), 5));
            }
            // A slab of road that sags: it starts at x = 464, within the deck's 471, so that no
            // gap shows, and drops to a ragged edge at up to 510.
            deck.Add(
                Hull(
                    Street, 1, new(side * (End - 22), DeckY + 4, DeckZ - 50), new(side * (End - 22), DeckY + 4, DeckZ + 44),
                    new(side * (End - 22), DeckY - 5, DeckZ - 50), new(side * (End - 22), DeckY - 5, DeckZ + 44),
                    new(side * (End + 24), DeckY - 16, DeckZ - 30), new(side * (End + 12), DeckY - 14, DeckZ + 30),
                    new(side * (End + 22), DeckY - 22, DeckZ - 30)));
        }
        return deck;
    }

    private static Solid Truss()
    {
        var truss = new Solid();
        const int bays = 18;
        for (int i = 0; i < bays; i++)
        {
            // The bays fill x from -446 to 446, so one is 892 / 18, about 49.6 wide.
            float a = -End + 40 + (End * 2 - 80) * i / bays, b = a + (End * 2 - 80) / bays;
            foreach (float side in new[] { 1f, -1f })
            {
                // Even bays slope down from a to b, odd ones from b to a. Neighbours thus share an
                // end, and the beams form one zigzag.
                truss.Add(
                    Beam(
                        DeepOrange, new(i % 2 == 0 ? a : b, DeckY - 4, DeckZ + side * 58),
                        new(i % 2 == 0 ? b : a, DeckY - 50, DeckZ + side * 58), 7));
            }
            // At the start of an odd bay two diagonals meet at the bottom; a cross beam ties the
            // two sides together there.
            if (i % 2 == 1) truss.Add(Box(DeepOrange, 0, a, DeckY - 50, DeckZ, 8, 8, 116));
        }
        return truss;
    }

    /// <summary>Street lamps are still lit, cars still stand in the jam.</summary>
    private static Solid Traffic()
    {
        var deck = new Solid();
        for (int i = 0; i < 10; i++)
        {
            // Ten lamps over nine gaps, from -436 to 436.
            float x = -End + 50 + i * (End * 2 - 100) / 9;
            deck.Add(
                Beam(Steel, new(x, DeckY, DeckZ + 52), new(x, DeckY + 40, DeckZ + 52), 3),
                Box(Lamp, 0, x, DeckY + 41, DeckZ + 46, 5, 3, 14));
        }
        int[] colors = [0x9A2A2A, 0x3A6A8A, 0xC8B040, 0x5A5E66, 0xB8B8B8];
        for (int i = 0; i < 13; i++)
        {
            // The remainder shifts the cars by 0 to 20, which leaves 60 or 83 between one and the
            // next. As a car is 24 long, they can't run into each other. Even ones take the front
            // lane, odd ones the rear.
            float x = -430 + i * 69 + i * 37 % 23, z = DeckZ + (i % 2 == 0 ? 22 : -24);
            var paint = new Paint(colors[i % colors.Length], .7f, .2f);
            deck.Add(Hull(paint, 0, new(x - 12, DeckY + 5, z - 6), new(x + 12, DeckY + 5, z - 6), new(x - 12, DeckY + 5, z + 6), new(x + 12, DeckY + 5, z + 6), new(x - 12, DeckY + 10, z - 6), new(x + 12, DeckY + 10, z - 6), new(x - 6, DeckY + 15, z + 5), new(x + 5, DeckY + 15, z + 5), new(x - 6, DeckY + 15, z - 5), new(x + 5, DeckY + 15, z - 5)));
            // The red bar sits at the +x end of the cars in both lanes, so the whole jam faces -x.
            deck.Add(Box(Beacon, 0, x + 12, DeckY + 8, z, 1, 2, 10));
        }
        return deck;
    }

    /// <summary>Two legs that lean towards each other, cross-braced; the feet came out of the river bed with it.</summary>
    private static Solid Pylon()
    {
        // Heights in model space, since Build moves the pylon in x and z but not in y.
        const float top = 330, foot = -150;
        var pylon = new Solid();
        foreach (float side in new[] { 1f, -1f })
        {
            // The legs stand 78 from the middle at the foot and 54 at the top, where the cables
            // pass.
            float below = side * 78, above = side * 54;
            pylon.Add(
                Hull(
                    Orange, 2, new(-24, foot, below - 17), new(24, foot, below - 17), new(-24, foot, below + 17), new(24, foot, below + 17),
                    new(-15, top, above - 12), new(15, top, above - 12), new(-15, top, above + 12), new(15, top, above + 12)));
            // Steps in the outline, as towers of that time have them.
            pylon.Add(Hull(DeepOrange, 1.6f, new(-29, foot, below - 21), new(29, foot, below - 21), new(-29, foot, below + 21), new(29, foot, below + 21), new(-25, 60, below * .9f - 18), new(25, 60, below * .9f - 18), new(-25, 60, below * .9f + 18), new(25, 60, below * .9f + 18)).Plate(new Vector3(0, 0, side), 7, -2, Orange));
            pylon.Add(Box(Orange, 1.5f, 0, top + 6, above, 42, 14, 34), Lathe(Beacon, 8, (0, 0), (6, 0), (6, 8), (0, 11)).Move(0, top + 13, above));
        }
        foreach (float y in new[] { 92f, 190f, 284f })
        {
            // A tie is 110 long and so reaches 55 to either side. At y = 92, where the legs stand
            // widest of the three, their inner faces are at about 51, so the tie still ends inside
            // them.
            pylon.Add(Box(Orange, 1.4f, 0, y, 0, 30, 24, 110));
            pylon.Add(Hull(DeepOrange, 1, new(-13, y - 12, 52), new(13, y - 12, 52), new(-13, y - 12, 24), new(13, y - 12, 24), new(-13, y - 36, 54), new(13, y - 36, 54)).Add(Hull(DeepOrange, 1, new(-13, y - 12, -52), new(13, y - 12, -52), new(-13, y - 12, -24), new(13, y - 12, -24), new(-13, y - 36, -54), new(13, y - 36, -54))));
        }
        // The caisson, with an engine under it.
        pylon.Add(Hull(Steel, 3, new(-40, foot + 14, 104), new(40, foot + 14, 104), new(-40, foot + 14, -104), new(40, foot + 14, -104), new(-48, foot - 16, 112), new(48, foot - 16, 112), new(-48, foot - 16, -112), new(48, foot - 16, -112), new(-34, foot - 34, 92), new(34, foot - 34, 92), new(-34, foot - 34, -92), new(34, foot - 34, -92)));
        // The profile turns inward at the rim and ends at the axis, which makes a hollow nozzle
        // with a closed ceiling. Two of them stand 56 from the middle, as the flames in Jets do.
        foreach (float z in new[] { 56f, -56f }) pylon.Add(Lathe(Dark, 14, (34, 0), (38, -24), (32, -30), (28, -22), (20, -6), (0, -6)).Move(0, foot - 32, z));
        return pylon;
    }

    private static Solid Jets()
    {
        var jets = new Solid();
        // A pale inner cone lies in a wider blue one; both are widest at the top, y = 0, and taper
        // downwards.
        foreach (float z in new[] { 56f, -56f }) jets.Add(Lathe(Jet, 14, (4, -150), (22, -70), (28, 0)).Move(0, 0, z), Lathe(JetHeart, 12, (2, -84), (12, -40), (18, 0)).Move(0, 0, z));
        return jets;
    }

    /// <summary>A main cable from end to end over both pylons, with its hangers.</summary>
    private static Solid Cable()
    {
        static float Height(float x)
        {
            float away = MathF.Abs(x);
            // Beyond a pylon the cable falls in a straight line from 336 to -20 at the end of the
            // bridge.
            if (away > PylonX) return float.Lerp(336, DeckY + 10, (away - PylonX) / (End - PylonX));
            // Between the pylons it is a parabola, 214 in the middle and 214 + 122 = 336 at
            // PylonX. Both branches meet at that height, so the curve has no jump.
            return 214 + 122 * MathF.Pow(away / PylonX, 2);
        }
        var line = new Vector3[25];
        for (int i = 0; i < line.Length; i++)
        {
            float x = -End + End * 2 * i / (line.Length - 1);
            line[i] = new(x, Height(x), 0);
        }
        var cable = Tube(Orange, 7, 6, line);
        // The hangers divide the length by 26 and leave out both ends. They ask Height again
        // instead of using the points of the line, as those are spaced differently.
        for (int i = 1; i < 26; i++)
        {
            float x = -End + End * 2 * i / 26;
            cable.Add(Beam(DeepOrange, new(x, Height(x), 0), new(x, DeckY, 0), 2.8f));
        }
        return cable;
    }

    // ---------- the lamp ----------

    private static Solid LampHouse()
    {
        // Pairs are radius and height round the y axis. The shell stops at -150 and goes on at
        // -134; the floor of the gallery, from -152 to -132, closes that gap.
        var house = Lathe(Ivory, 20, (0, -214), (38, -208), (78, -186), (110, -150));
        house.Add(Lathe(Orange, 20, (77, -189), (86, -184), (113, -154), (110, -148)));
        house.Add(Lathe(Ivory, 20, (112, -134), (130, -110), (138, -84), (130, -60)));
        house.Add(Lathe(Dark, 18, (128, -66), (132, 62)));
        // The posts leave out the front, where the eye is.
        for (int i = 0; i < 9; i++) house.Add(Box(Ivory, 1, 131, 0, 0, 12, 128, 15).RotY(-30 + i * 30));
        // A brow of two plates: it frowns.
        house.Add(Hull(Orange, 2.4f, new(5, 62, 176), new(5, 88, 166), new(5, 64, 150), new(70, 122, 142), new(128, 132, 78), new(144, 100, 74), new(74, 88, 158), new(72, 92, 140), new(120, 128, 62)).Both());
        house.Add(Hull(Ivory, 1.6f, new(-9, 52, 180), new(9, 52, 180), new(-11, 96, 164), new(11, 96, 164), new(-8, 56, 156), new(8, 56, 156), new(0, 118, 148)));
        // The socket of the eye.
        house.Add(Lathe(Ivory, 20, (132, 0), (132, 96), (124, 118), (112, 122), (106, 112), (104, 40)).RotX(90), Lathe(Orange, 20, (133, 62), (138, 66), (138, 84), (133, 88)).RotX(90));
        return house;
    }

    /// <summary>A walk with a railing, low enough to leave the eye free.</summary>
    private static Solid Gallery()
    {
        // The floor starts at radius 108, just inside the shell of the lamp house. The top of the
        // rail is at -105, right under the rim of the eye at -104.
        var gallery = Lathe(Steel, 24, (108, -152), (160, -146), (164, -138), (160, -132), (108, -132));
        // The posts go from -133 to -111, from the floor to the underside of the rail, 15 degrees
        // apart.
        for (int i = 0; i < 24; i++) gallery.Add(Box(Brass, 0, 158, -122, 0, 4, 22, 4).RotY(i * 15));
        return gallery.Add(Lathe(Brass, 24, (155, -113), (161, -111), (161, -107), (155, -105)));
    }

    private static Solid Dome()
    {
        // The eaves start at 58 and overlap the dark drum of the lamp house, which ends at 62.
        var dome = Lathe(Steel, 24, (128, 58), (160, 62), (160, 72), (150, 78));
        dome.Add(Lathe(Orange, 20, (150, 76), (140, 106), (112, 142), (70, 168), (24, 180)), Lathe(Ivory, 14, (34, 176), (34, 196), (24, 204), (16, 222), (0, 236)));
        // The ribs follow the roof's profile about one unit farther out, so that they show above
        // it.
        for (int i = 0; i < 10; i++) dome.Add(Tube(Ivory, 4, 5, new Vector3(151, 78, 0), new(142, 107, 0), new(113, 144, 0), new(71, 170, 0), new(30, 181, 0)).RotY(i * 36));
        return dome.Add(Tube(Brass, 2.4f, 6, new Vector3(0, 230, 0), new(0, 282, 0)), Lathe(Beacon, 8, (0, 280), (6, 285), (0, 292)));
    }

    /// <summary>A lens of rings, as lighthouses have it; the only thing that can be hurt.</summary>
    private static Solid Eye()
    {
        // The turn by 90 degrees about x lays the axis along +z: in these profiles the second
        // number is the distance ahead.
        var eye = Lathe(Dark, 20, (104, 60), (104, 128), (96, 132), (0, 120)).RotX(90);
        for (int i = 0; i < 4; i++)
        {
            // The rings are 15 wide with gaps of 3: 90 to 75, 72 to 57, 54 to 39 and 36 to 21.
            // Their crests step forward from 138 to 156, towards the heart, which covers the inner
            // edge of the last one.
            float outer = 90 - i * 18;
            eye.Add(Lathe(i % 2 == 0 ? DeepLens : Lens, 22, (outer, 128 + i * 5), (outer - 3, 138 + i * 6), (outer - 13, 134 + i * 6), (outer - 15, 126 + i * 5)).RotX(90));
        }
        return eye.Add(Lathe(Heart, 16, (24, 146), (19, 158), (0, 164)).RotX(90));
    }

    /// <summary>One shutter of nine, at the top of the eye; each lies over the next.</summary>
    private static Solid IrisBlade()
    {
        // The blade is 82 wide, while hinges 40 degrees apart on a radius of 104 are only 71 from
        // each other: so neighbours overlap. It is also tilted, its -x edge 8 farther ahead, which
        // lets that edge pass before the next blade instead of through it.
        var blade = Hull(Steel, .8f, new(-44, 104, 156), new(38, 106, 148), new(-44, 104, 152), new(38, 106, 144), new(-34, 78, 160), new(28, 66, 153), new(-34, 78, 156), new(28, 66, 149));
        return blade.Add(Hull(Orange, 0, new(-40, 100, 157.5f), new(34, 101, 150), new(-39, 94, 158), new(33, 94, 151), new(-40, 100, 155), new(34, 101, 148)));
    }

    /// <summary>A turret of three barrels under the gallery, modelled looking back; the game fires from these muzzles.</summary>
    private static Solid Guns()
    {
        // The neck goes up to 66, which is -160 in the model, and so ends inside the lamp house.
        var guns = Lathe(Ivory, 14, (0, -46), (26, -42), (46, -22), (50, 0), (44, 24), (30, 48), (30, 66), (0, 66)).Add(Lathe(Orange, 14, (50, -8), (54, -5), (54, 5), (50, 8)));
        foreach (var muzzle in new[] { new Vector3(6.94f, 67.05f, -78.77f), new Vector3(-74.25f, -44.65f, -73.42f), new Vector3(61.48f, -52.35f, -74.49f) })
        {
            // The barrel is 96 long and runs towards -z, so its root lies that far in +z from the
            // muzzle. Move a muzzle and the barrel follows.
            var root = muzzle + new Vector3(0, 0, 96);
            // From the barrel 44 towards the axis of the turret; this brings the bracket's end
            // inside the round body, whose radius is 50.
            var inward = Vector3.Normalize(new Vector3(muzzle.X, muzzle.Y, 0)) * -44;
            guns.Add(Lathe(Steel, 10, (0, 0), (15, 0), (17, 6), (17, 34), (11, 40), (11, 80), (14, 82), (14, 94), (9, 96), (9, 74), (0, 74)).RotX(-90).Move(root));
            guns.Add(
                Hull(
                    Orange, 1.4f, root + new Vector3(-12, -12, -8), root + new Vector3(12, -12, -8), root + new Vector3(-12, 12, -8),
                    root + new Vector3(12, 12, -8), root + new Vector3(0, 0, -34), root + inward + new Vector3(-10, -10, -10),
                    root + inward + new Vector3(10, 10, -10), root + inward + new Vector3(0, 0, -30)));
        }
        return guns.Move(Turret);
    }

    private static Solid Emitter() => Lathe(Steel, 10, (0, -16), (18, -14), (20, 4), (15, 12), (10, 10)).RotX(90).Add(Lathe(Beacon, 10, (10.4f, 9), (6, 14), (0, 15)).RotX(90)).Add(Lathe(Steel, 8, (11, -84), (8, -16)).RotX(90));

    /// <summary>A worm of steel that turns about x and so drives the lamp along its rack.</summary>
    private static Solid Screw()
    {
        var screw = Lathe(Steel, 12, (0, -86), (22, -86), (22, 86), (0, 86));
        // Seven separate rings tilted by 10 degrees, not a true thread; the tilt makes them seem
        // to travel when the screw turns.
        for (int i = 0; i < 7; i++) screw.Add(Lathe(Brass, 14, (21, -7), (33, -2), (33, 2), (21, 7)).RotZ(10).Move(0, -72 + i * 24, 0));
        // Modelled upright, then laid along x, the way the rack runs.
        return screw.RotZ(90);
    }
}
