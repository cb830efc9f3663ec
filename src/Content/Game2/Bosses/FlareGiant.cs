using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Bosses;

/// <summary>
/// The boss of level two: a derrick of the oil field that walks on its arms. The mast has become its hump, drill bits its
/// fists, and the flare that burns off the gas is its head, which it can throw.
/// </summary>
/// <remarks>The origin lies in the snow below the engine house; it never leaves it.</remarks>
internal static class FlareGiant
{
    private static readonly Paint Tar = new(0x23262E, .55f, .3f, 0, Surfaces.Armour, 44);
    private static readonly Paint Coal = new(0x15171D, .50f, .35f, 0, Surfaces.MetalPlate, 30);
    private static readonly Paint RedLead = new(0x8E3220, .45f, .2f, 0, Surfaces.Armour, 40);
    private static readonly Paint Iron = new(0x3B4048, .60f, .6f, 0, Surfaces.Bellows, 12);
    private static readonly Paint Worn = new(0x8A8E96, .72f, .8f, 0, Surfaces.Plain, 12);
    private static readonly Paint Snow = new(0xDDE6F2, .35f, 0, 0, Surfaces.Plain, 30);
    private static readonly Paint Ice = new(0x9CCBE4, .92f, .1f, .05f);
    private static readonly Paint Gas = new(0x6CFF2A, .5f, 0, .34f);
    private static readonly Paint HotGas = new(0xB4FF50, .5f, 0, .38f);

    // For flames: surfaces of the kind Glow.
    private static readonly Paint Fire = new(0x46D61E, 0, 0, .20f);
    private static readonly Paint FireHeart = new(0xC8FF60, 0, 0, .22f);

    private static readonly Vector3 Ahead = Vector3.UnitZ;

    private static readonly Vector3 Waist = new(0, 62, -10);
    private static readonly Vector3 Neck = new(0, 158, 62);
    private static readonly Vector3 Shoulder = new(88, 156, 10);
    private static readonly Vector3 Elbow = new(88, -58, 10);
    private static readonly Vector3 Wrist = new(88, -218, 10);

    public static Rig Build()
    {
        var rig = new Rig("R", "L") { Rest = Stance() };
        rig.Add("Boss02Prefab", null, Vector3.Zero);
        rig.Add("HIPS", "Boss02Prefab", Vector3.Zero, EngineHouse());
        // Out of sight; the game hangs the thrown fists on many of them.
        rig.Add("LINK", "HIPS", new(0, 20, -10), Link().Move(0, 20, -10));
        rig.Add("CHEST", "HIPS", Waist, Chest().Move(-Waist).Scale(1.14f, 1.06f, 1.08f).Move(Waist));
        rig.Add("BREAST", "CHEST", Waist, Breastplate().Move(-Waist).Scale(1.14f, 1.06f, 1.08f).Move(Waist));
        rig.Add("MAST", "CHEST", new(0, 176, -44), Mast().Move(0, 176, -44));
        rig.Add("NECK", "CHEST", Neck, Collar().Move(Neck));
        // The game throws the mesh of "Head": so the jaw belongs to it, and the fire does not.
        var head = Neck + new Vector3(0, 20, 14);
        rig.Add("Head", "NECK", head, Skull().Add(Jaw()).Move(head));
        rig.Add("FLARE", "Head", head, null, Flames().Move(head));
        foreach (string side in new[] { "R", "L" })
        {
            bool isLeft = side == "L";
            void Add(string name, string parent, Vector3 pivot, Solid shape, Solid? glow = null) =>
                rig.Add(
                    name, parent, isLeft ? pivot with { X = -pivot.X } : pivot, isLeft ? shape.Mirrored() : shape,
                    isLeft ? glow?.Mirrored() : glow);
            Add($"{side}Shoulder", "CHEST", Shoulder, UpperArm().Move(Shoulder));
            Add($"{side}Guard", $"{side}Shoulder", Shoulder, ArmGuard().Move(Shoulder));
            Add($"{side}Elbow", $"{side}Shoulder", Elbow, Forearm().Move(Elbow), ElbowFire().Move(Elbow));
            Add($"{side}Fist", $"{side}Elbow", Wrist, Fist().Move(Wrist));
            Add($"{side}Track", "HIPS", new(78, 20, 0), Track().Move(78, -6, 0));
        }
        FlareGiantMotions.Add(rig);
        return rig;
    }

    /// <summary>It leans on its knuckles, the elbows as high as its head and far out.</summary>
    private static Pose Stance() => new()
    {
        ["CHEST"] = new(12, 5, 0),
        ["MAST"] = new(-26, 0, -24),
        ["NECK"] = new(-6, 0, 0),
        ["RShoulder"] = new(0, -26, 117),
        ["RElbow"] = new(-10, 0, -113),
        ["RFist"] = new(6, 0, -4),
        ["LShoulder"] = new(0, 40, -118),
        ["LElbow"] = new(-16, 0, 112),
        ["LFist"] = new(6, 0, 4),
    };

    // ---------- what derricks are made of ----------

    /// <summary>A lattice boom along -y between two squares.</summary>
    private static Solid Boom(Paint paint, float widthFrom, float widthTo, float length, int bays, float bar)
    {
        var boom = new Solid();
        Vector3 Corner(int k, float t)
        {
            float half = (widthFrom + (widthTo - widthFrom) * t) / 2;
            return new Vector3((k is 0 or 3 ? -1 : 1) * half, -length * t, (k < 2 ? 1 : -1) * half);
        }
        for (int k = 0; k < 4; k++)
        {
            boom.Add(Beam(paint, Corner(k, 0), Corner(k, 1), bar * 1.5f));
            for (int i = 0; i < bays; i++)
            {
                int next = (k + 1) % 4;
                float a = (float)i / bays, b = (i + 1f) / bays;
                boom.Add(Beam(paint, i % 2 == 0 ? Corner(k, a) : Corner(next, a), i % 2 == 0 ? Corner(next, b) : Corner(k, b), bar));
                if (i > 0) boom.Add(Beam(paint, Corner(k, a), Corner(next, a), bar));
            }
        }
        return boom;
    }

    /// <summary>Snow that lies on a ledge, with icicles at its front.</summary>
    private static Solid Drift(float width, float depth, float height, int seed)
    {
        float w = width / 2, d = depth / 2;
        var drift = Hull(
            Snow, height * .25f, new(-w, 0, d), new(w, 0, d), new(-w, 0, -d), new(w, 0, -d), new(-w * .7f, height, d * .5f),
            new(w * .6f, height * .9f, d * .6f), new(-w * .6f, height * .8f, -d * .6f), new(w * .7f, height, -d * .5f),
            new(0, height * 1.25f, 0));
        var random = new Random(seed);
        int count = (int)(width / 9);
        for (int i = 0; i < count; i++)
        {
            float x = -w * .9f + width * .9f * (i + .5f * random.NextSingle()) / count, length = 8 + 20 * random.NextSingle();
            drift.Add(Hull(Ice, 0, new(x - 2.2f, 1, d), new(x + 2.2f, 1, d), new(x, 1, d - 4), new(x, -length, d - 1)));
        }
        return drift;
    }

    /// <summary>A valve wheel in the plane x, y.</summary>
    private static Solid Wheel(Paint paint, float radius)
    {
        var wheel = Lathe(paint, 14, (radius * .84f, -2), (radius, -2), (radius, 2), (radius * .84f, 2), (radius * .84f, -2)).RotX(90);
        for (int i = 0; i < 3; i++) wheel.Add(Box(paint, 0, 0, 0, 0, radius * 1.8f, 3, 2.4f).RotZ(i * 60));
        return wheel;
    }

    // ---------- the body ----------

    /// <summary>The engine house, half sunk in the snow.</summary>
    private static Solid EngineHouse()
    {
        var house = Hull(Tar, 3, new(-62, -14, 56), new(62, -14, 56), new(-62, -14, -70), new(62, -14, -70), new(-58, 46, 44), new(58, 46, 44), new(-58, 46, -62), new(58, 46, -62), new(-42, 68, 28), new(42, 68, 28), new(-42, 68, -48), new(42, 68, -48));
        house.Vent(Ahead + new Vector3(0, .16f, 0), 9, 5, 6, Coal, Iron);
        for (int i = 0; i < 3; i++) house.Add(Lathe(Coal, 9, (8, 0), (8, 46 - i * 8), (10, 48 - i * 8), (10, 54 - i * 8), (7, 54 - i * 8), (7, 44 - i * 8), (0, 44 - i * 8)).RotX(-24).Move(-22 + i * 22, 60, -56));
        return house.Add(Box(RedLead, 1, 0, 8, 55, 118, 9, 8), Drift(50, 26, 9, 3).Move(30, 50, 30));
    }

    private static Solid Chest()
    {
        // Narrow at the waist, huge at the shoulders, bent forward.
        var chest = Loft(Iron, Ring(0, 50, -10, 62, 56), Ring(0, 84, -6, 76, 66), Ring(0, 120, 0, 100, 78));
        chest.Add(Hull(Tar, 3,
            new(-52, 92, 44), new(52, 92, 44), new(-46, 86, -46), new(46, 86, -46), new(-84, 150, 50), new(84, 150, 50), new(-76, 176, 30), new(76, 176, 30),
            new(-82, 150, -56), new(82, 150, -56), new(-62, 186, -50), new(62, 186, -50), new(-30, 132, 62), new(30, 132, 62), new(-28, 168, 58), new(28, 168, 58)));
        // Ribs are pipes; between them the gas glows.
        for (int i = 0; i < 4; i++)
        {
            float y = 92 + i * 13, wide = 44 + i * 7;
            chest.Add(Tube(i % 2 == 0 ? RedLead : Worn, 4.6f, 7, Curve(3, new Vector3(-wide, y + 8, 24), new(-wide * .6f, y, 50 + i * 4), new(0, y - 3, 58 + i * 4), new(wide * .6f, y, 50 + i * 4), new(wide, y + 8, 24))));
        }
        for (int i = 0; i < 3; i++) chest.Add(Tube(Palette.Cable, 3.4f, 6, Curve(4, new Vector3(-50 + i * 12, 96, 42), new(-66 + i * 16, 66, 60), new(-40 + i * 18, 40, 50))));
        return chest;
    }

    /// <summary>A striped barrier over the shoulders, under snow. It comes off.</summary>
    private static Solid Breastplate() =>
        Hull(RedLead, 2, new(-66, 160, 46), new(66, 160, 46), new(-60, 178, 34), new(60, 178, 34), new(-70, 152, 34), new(70, 152, 34), new(-52, 184, -10), new(52, 184, -10)).Stripes(new Vector3(0, .6f, 1), 3, 16, Worn)
            .Add(Drift(58, 44, 15, 8).Move(-44, 182, -12), Drift(44, 40, 12, 9).Move(50, 181, -16));

    /// <summary>The mast with its crown block and the cable that ran down the hole.</summary>
    private static Solid Mast()
    {
        var mast = Boom(RedLead, 28, 74, 230, 5, 4.4f).Move(0, 230, 0);
        mast.Add(Box(Tar, 1, 0, 232, 0, 42, 12, 42), Box(Coal, 1, 0, 150, 0, 52, 5, 52), Box(Tar, 2, 0, 4, 0, 88, 12, 88));
        for (int i = -1; i <= 1; i++) mast.Add(Lathe(Worn, 12, (0, -2), (10, -2), (8, 0), (10, 2), (0, 2)).RotZ(90).Move(i * 9, 246, 0));
        mast.Add(Tube(Palette.Cable, 1.6f, 5, new Vector3(0, 246, 9), new(0, 150, 6), new(0, 60, 2)));
        // The travelling block still swings from it.
        mast.Add(Hull(RedLead, 1, new(-9, 108, 5), new(9, 108, 5), new(-9, 108, -5), new(9, 108, -5), new(-7, 84, 4), new(7, 84, 4), new(-7, 84, -4), new(7, 84, -4), new(0, 74, 0)));
        return mast.Add(Drift(46, 44, 10, 21).Move(0, 238, 0), Drift(50, 50, 8, 22).Move(0, 152, 0));
    }

    private static Solid Collar() =>
        Lathe(Coal, 12, (0, -20), (30, -18), (34, -4), (30, 6), (24, 10), (18, 6), (0, 4)).RotX(34).Add(Lathe(RedLead, 12, (31, -8), (37, -6), (37, 1), (31, 3)).RotX(34));

    /// <summary>A basket of iron in the shape of a skull; the fire inside looks out of it.</summary>
    private static Solid Skull()
    {
        var skull = Ball(HotGas, 24, 14).Scale(1, 1.05f, .92f).Move(0, 12, 2);
        // The brow and the cheekbones.
        skull.Add(SymHull(Coal, 1.6f, new(0, 27, 34), new(14, 24, 36), new(33, 34, 18), new(0, 40, 28), new(26, 44, 14), new(34, 28, 6), new(10, 20, 34), new(30, 22, 22)));
        skull.Add(SymHull(Coal, 1, new(0, 20, 36), new(5, 4, 40), new(0, -2, 40), new(4, 22, 33), new(6, 0, 32)));
        skull.Add(Hull(Coal, 1.2f, new(10, 2, 36), new(13, -4, 36), new(34, 12, 20), new(33, 0, 18), new(36, 10, 2), new(32, -4, 2), new(26, -6, 24)).Both());
        skull.Add(SymHull(Coal, 1, new(13, -4, 36), new(11, -12, 36), new(26, -6, 22), new(24, -13, 20), new(0, -4, 39), new(0, -11, 39)));
        for (int i = 0; i < 5; i++) skull.Add(Hull(Worn, 0, new(-16.5f + i * 7, -10, 37), new(-11.5f + i * 7, -10, 37), new(-16 + i * 7, -10, 32), new(-12 + i * 7, -10, 32), new(-14 + i * 7, -19, 36)));
        // Bars over the crown, open between them.
        for (int i = 0; i < 5; i++) skull.Add(Tube(Coal, 4.2f, 6, Curve(3, new Vector3(-26 + i * 13, 38, 20), new(-25 + i * 12.5f, 50, 0), new(-22 + i * 11, 34, -28), new(-14 + i * 7, 4, -32))));
        skull.Add(Tube(RedLead, 4.4f, 7, Curve(3, new Vector3(-34, 18, 10), new(-30, 20, -18), new(0, 22, -37), new(30, 20, -18), new(34, 18, 10))));
        // Horns are burnt-out flare pipes.
        var horn = Tube(RedLead, t => 8.5f - 2 * t, 8, Curve(3, new Vector3(30, 30, 2), new(54, 34, -4), new(64, 54, -2), new(62, 78, 6)));
        return skull.Add(horn.Both(), Lathe(Gas, 8, (5.6f, 0), (0, 1)).Move(62, 78.5f, 6).Both());
    }

    private static Solid Jaw()
    {
        var jaw = SymHull(Coal, 1.4f, new(31, -4, 6), new(26, -12, 4), new(20, -24, 32), new(16, -34, 30), new(0, -26, 38), new(0, -38, 34), new(30, -14, 10));
        for (int i = 0; i < 4; i++) jaw.Add(Hull(Worn, 0, new(-13.5f + i * 7, -26, 37), new(-8 + i * 7, -26, 37), new(-13 + i * 7, -26, 31), new(-8.5f + i * 7, -26, 31), new(-10.5f + i * 7, -16, 36)));
        return jaw.Add(Box(HotGas, 0, 0, -20, 14, 30, 3, 24)).RotX(8, new Vector3(0, -8, 6));
    }

    /// <summary>Tongues of burning gas, blown back by the wind.</summary>
    private static Solid Flames()
    {
        var flames = new Solid();
        void Tongue(Paint paint, float x, float z, float height, float width, float lean)
        {
            var path = Curve(3, new Vector3(x, 22, z), new(x * 1.25f + lean * .2f, 22 + height * .32f, z - 4), new(x * 1.1f - lean * .4f, 22 + height * .66f, z - 12), new(x * .7f + lean, 22 + height, z - 30));
            flames.Add(Tube(paint, t => width * (.55f + 2.2f * t * (1 - t)) * (1.02f - t * t), 8, path));
        }
        Tongue(Fire, 0, 4, 150, 25, 10);
        Tongue(Fire, -18, 0, 108, 19, -16);
        Tongue(Fire, 18, -2, 118, 19, 18);
        Tongue(Fire, -4, -16, 128, 21, -10);
        Tongue(FireHeart, 0, 2, 94, 15, 5);
        Tongue(FireHeart, -10, 0, 68, 11, -6);
        Tongue(FireHeart, 11, -2, 74, 11, 8);
        return flames;
    }

    /// <summary>A winch for a shoulder, a boom for an arm.</summary>
    private static Solid UpperArm()
    {
        var arm = Lathe(Tar, 16, (0, -30), (34, -30), (38, -26), (38, -20), (28, -16), (28, 16), (38, 20), (38, 26), (34, 30), (0, 30)).RotZ(90);
        for (int i = 0; i < 5; i++) arm.Add(Lathe(Palette.Cable, 14, (28, -3.2f), (31.5f, 0), (28, 3.2f)).RotZ(90).Move(-13 + i * 6.5f, 0, 0));
        arm.Add(Wheel(RedLead, 24).RotY(90).Move(33, 0, 0));
        arm.Add(Boom(RedLead, 40, 30, 150, 4, 4.6f).Move(0, -22, 0));
        arm.Add(Tube(Worn, 5.5f, 8, new Vector3(-10, -34, 26), new(-10, -156, 22)), Tube(Coal, 8.5f, 8, new Vector3(-10, -34, 26), new(-10, -96, 24)));
        return arm.Warp(Longer);
    }

    /// <summary>What covers the boom, with the snow on it. It comes off.</summary>
    private static Solid ArmGuard() =>
        Hull(Tar, 2, new(-24, -8, 24), new(24, -8, 24), new(-24, -8, -24), new(24, -8, -24), new(-20, -48, 22), new(20, -48, 22), new(-20, -48, -22), new(20, -48, -22))
            .Add(Hull(Coal, 2, new(-18, -96, 20), new(22, -96, 20), new(-18, -96, -20), new(22, -96, -20), new(-20, -140, 20), new(24, -140, 20), new(-20, -140, -20), new(24, -140, -20), new(28, -118, 0)))
            .Warp(Longer)
            .Add(Drift(96, 34, 10, 31).RotZ(-94).Move(24, -112, 0));

    /// <summary>The arm below its winch, so that the elbow reaches the robot.</summary>
    private static Vector3 Longer(Vector3 p) => p.Y < -50 ? p with { Y = -50 + (p.Y + 50) * 1.26f } : p;

    /// <summary>The elbow is a burning valve in a cage; below it the arm widens like a pile driver.</summary>
    private static Solid Forearm()
    {
        var arm = Ball(HotGas, 20, 14);
        for (int i = 0; i < 6; i++) arm.Add(Tube(Coal, 4, 6, Curve(3, new Vector3(12, 25, 0), new(26, 12, 0), new(27, -10, 0), new(13, -25, 0))).RotY(i * 60));
        arm.Add(Lathe(RedLead, 12, (14, 20), (24, 22), (22, 30), (12, 32)), Lathe(RedLead, 12, (12, -32), (22, -30), (24, -22), (14, -20)));
        arm.Add(Boom(Tar, 26, 46, 112, 3, 5).Move(0, -28, 0));
        arm.Add(Lathe(Iron, 10, (12, -140), (12, -28)));
        // A pile driver: the ram slides in a sleeve with red rims.
        var sleeve = Hull(Tar, 2, new(-19, -74, 20), new(19, -74, 20), new(-19, -74, -20), new(19, -74, -20), new(-26, -94, 27), new(26, -94, 27), new(-26, -94, -27), new(26, -94, -27), new(-24, -140, 25), new(24, -140, 25), new(-24, -140, -25), new(24, -140, -25));
        sleeve.Vent(Ahead, 5, 3, 5, Coal, Iron).Plate(Vector3.UnitX, 5, 1.6f, RedLead);
        arm.Add(Box(RedLead, 1.4f, 0, -94, 0, 58, 9, 58), Box(RedLead, 1.4f, 0, -138, 0, 55, 8, 55));
        foreach (float x in new[] { 1f, -1f }) arm.Add(Tube(Worn, 4.5f, 7, new Vector3(x * 23, -34, -12), new(x * 25, -92, -12)));
        return arm.Add(sleeve);
    }

    private static Solid ElbowFire() => Tube(Fire, t => 19 * (.6f + 2 * t * (1 - t)) * (1.02f - t * t), 9, Curve(3, new Vector3(0, 6, 0), new(4, 30, -4), new(-3, 54, -12), new(6, 84, -24)));

    /// <summary>A drill bit of three toothed cones, knuckles down.</summary>
    private static Solid Fist()
    {
        var fist = Lathe(Coal, 12, (0, 24), (26, 22), (36, 8), (36, -8), (28, -18), (0, -20));
        for (int i = 0; i < 3; i++)
        {
            var cone = Lathe(Worn, 12, (0, 0), (17, 0), (21, 8), (17, 20), (10, 31), (0, 35));
            for (int k = 0; k < 8; k++)
            {
                cone.Add(Hull(Worn, 0, new(17, 6, -3.4f), new(17, 6, 3.4f), new(18, 13, -3), new(18, 13, 3), new(27, 8, 0)).RotY(k * 45));
                cone.Add(Hull(Worn, 0, new(12, 19, -2.8f), new(12, 19, 2.8f), new(10, 26, -2.4f), new(10, 26, 2.4f), new(19, 24, 0)).RotY(k * 45 + 22));
            }
            fist.Add(cone.RotZ(118).Move(26, -20, 0).RotY(i * 120 + 30));
        }
        for (int i = 0; i < 3; i++) fist.Add(Hull(RedLead, 1.4f, new(26, 20, 9), new(26, 20, -9), new(40, 10, 10), new(40, 10, -10), new(42, -22, 7), new(42, -22, -7), new(30, -20, 6), new(30, -20, -6)).RotY(i * 120 + 90));
        return fist.Scale(1.3f);
    }

    /// <summary>Of an anchor chain, along z.</summary>
    private static Solid Link() => Tube(Worn, 5, 7, new Vector3(0, -9, -14), new(0, -9, 14), new(0, 0, 22), new(0, 9, 14), new(0, 9, -14), new(0, 0, -22), new(0, -9, -14));

    /// <summary>A crawler track, frozen in; it looks along z.</summary>
    private static Solid Track()
    {
        var track = Hull(Coal, 2, new(-17, -4, 74), new(17, -4, 74), new(-17, -4, -74), new(17, -4, -74), new(-17, 24, 96), new(17, 24, 96), new(-17, 24, -92), new(17, 24, -92), new(-17, 50, 78), new(17, 50, 78), new(-17, 50, -74), new(17, 50, -74));
        for (int i = 0; i < 5; i++) track.Add(Lathe(i % 4 == 0 ? RedLead : Worn, 12, (0, 0), (14, 0), (17, 3), (17, 6), (6, 9), (0, 9)).RotZ(-90).Move(16, 22, -68 + i * 35));
        // Links stand out where the track runs round its ends.
        for (int i = 0; i < 9; i++) track.Add(Box(Worn, 0, 0, 51, -64 + i * 17, 37, 4, 9));
        for (int i = 0; i < 4; i++) track.Add(Box(Worn, 0, 0, 0, 0, 37, 9, 4).RotX(-38).Move(0, 45 - i * 6.6f, 83 + i * 4));
        return track.Add(Drift(30, 90, 9, 51).Move(0, 51, -20));
    }
}
