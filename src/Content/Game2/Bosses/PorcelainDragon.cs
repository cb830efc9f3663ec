using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Bosses;

/// <summary>
/// The boss of level four: a dragon of porcelain that the volcano has fired. Its cracks are mended with gold that never
/// cooled, and it guards three pearls: one on its brow and one in each hand. Coiled up it is a ring with a face in it.
/// </summary>
/// <remarks>The origin lies in the middle of the ring, at the height of the robot.</remarks>
internal static class PorcelainDragon
{
    private static readonly Paint Porcelain = new(0xDAD8D4, .90f, 0, 0, Surfaces.Plain, 30);
    private static readonly Paint Ivory = new(0xD9CDB2, .80f, 0, 0, Surfaces.Plain, 30);
    private static readonly Paint Cobalt = new(0x16265E, .86f, 0, 0, Surfaces.Plain, 30);
    private static readonly Paint Gold = new(0xE0A63A, .74f, .8f, 0, Surfaces.Plain, 12);
    private static readonly Paint Molten = new(0xFFA02C, .5f, 0, .42f);
    private static readonly Paint Burnt = new(0x5A2A12, .5f);
    private static readonly Paint Throat = new(0xFF7A2A, .5f, 0, .42f);
    private static readonly Paint Gum = new(0x3A0F16, .6f);
    private static readonly Paint Tongue = new(0xB02A24, .7f);
    private static readonly Paint Pearl = new(0x36DCFF, .5f, 0, .40f);
    private static readonly Paint Eye = new(0xFFC860, .5f, 0, .50f);
    private static readonly Paint Slit = new(0x12141C, .8f);

    public const int Links = 42;

    /// <summary>The link that carries neck, arms and body.</summary>
    public const int Chest = 4;

    /// <summary>The last links carry the names that the game looks for.</summary>
    private const int TailLinks = 5;

    private static readonly Vector3 Brow = new(0, 62, 92);

    /// <summary>It looks from under its brows.</summary>
    private const float Nod = 14;

    /// <summary>From the nape down the throat, once round the ring, and out below it.</summary>
    private static readonly Vector3[] Spine = Curve(10,
        new Vector3(0, 60, 74), new(0, 34, 44), new(0, -22, 30), new(14, -84, 16), new(86, -132, -14), new(160, -76, -38), new(186, 20, -48),
        new(150, 122, -52), new(58, 184, -56), new(-58, 186, -60), new(-152, 126, -58), new(-188, 24, -48), new(-170, -80, -24),
        new(-112, -154, 10), new(-26, -188, 40), new(66, -196, 52), new(138, -172, 40), new(186, -182, 22));

    public static Rig Build()
    {
        var rig = new Rig("R", "L");
        rig.Add("DragonPrefab", null, Vector3.Zero);
        var joints = Joints();
        string last = "DragonPrefab";
        // The chain hangs on the chest: from there links lead up to the head and down to the tail.
        for (int i = Chest; i < Links; i++) last = AddLink(rig, joints, i, last);
        last = Name(Chest);
        for (int i = Chest - 1; i >= 0; i--) last = AddLink(rig, joints, i, last);
        AddHead(rig, last);
        AddArm(rig, Name(Chest), isLeft: false);
        AddArm(rig, Name(Chest), isLeft: true);
        PorcelainDragonMotions.Add(rig);
        return rig;
    }

    public static string Name(int link) => link >= Links - TailLinks ? $"Bip01 Tail{link - Links + TailLinks + 1}" : $"Bip01 Spine{link}";

    private static float Thickness(float along) =>
        25 * Field.Step(-.10f, .14f, along) * (1 - .78f * Field.Step(.42f, 1.02f, along)) + 4;

    /// <summary>Places on the spine, closer to each other where it is thin, and where the back looks there.</summary>
    private static (Vector3 At, Vector3 Back)[] Joints()
    {
        float length = 0;
        for (int i = 0; i + 1 < Spine.Length; i++) length += Vector3.Distance(Spine[i], Spine[i + 1]);
        var joints = new (Vector3, Vector3)[Links + 1];
        float weight = 0;
        for (int i = 0; i < Links; i++) weight += Thickness((float)i / Links) + 9;
        float at = 0;
        for (int i = 0; i <= Links; i++)
        {
            var place = On(at * length / weight);
            // The neck holds its back away from the player, the ring turns it outward.
            var outward = Vector3.Normalize(new Vector3(place.X, place.Y, -70));
            joints[i] = (place, Vector3.Lerp(new Vector3(0, .3f, -1), outward, Field.Step(2, 9, i)));
            at += Thickness((float)i / Links) + 9;
        }
        return joints;
    }

    private static Vector3 On(float way)
    {
        if (way <= 0) return Spine[0] + Vector3.Normalize(Spine[1] - Spine[0]) * way;
        for (int i = 0; i + 1 < Spine.Length; i++)
        {
            float step = Vector3.Distance(Spine[i], Spine[i + 1]);
            if (way <= step) return Vector3.Lerp(Spine[i], Spine[i + 1], way / step);
            way -= step;
        }
        return Spine[^1] + Vector3.Normalize(Spine[^1] - Spine[^2]) * way;
    }

    private static string AddLink(Rig rig, (Vector3 At, Vector3 Back)[] joints, int i, string parent)
    {
        var (at, back) = joints[i];
        var along = joints[i + 1].At - at;
        var tailward = Vector3.Normalize(along);
        back = Vector3.Normalize(back - tailward * Vector3.Dot(back, tailward));
        var side = Vector3.Cross(tailward, back);
        var frame = new Matrix4x4(
            side.X, side.Y, side.Z, 0, tailward.X, tailward.Y, tailward.Z, 0, back.X, back.Y, back.Z, 0, at.X, at.Y, at.Z, 1);
        float r = Thickness((float)i / Links);
        // Where the player sees it, as an angle round the link.
        float front = MathF.Atan2(-back.Z, side.Z);
        var link = Link(r, along.Length(), i, front);
        if (i == Links - 1) link.Add(Tuft().Scale(r / 5).Move(0, along.Length() * .6f, 0));
        rig.Add(Name(i), parent, at, link.Apply(frame));
        return Name(i);
    }

    /// <summary>
    /// A bell of porcelain whose gilded rim covers the next one and runs out in a point; y leads to the tail, z to the back.
    /// </summary>
    private static Solid Link(float r, float l, int number, float front)
    {
        int sides = r > 14 ? 13 : 9;
        // The rim hangs over on the back.
        float Hang(float back) => l * .42f * MathF.Pow(MathF.Max(0, back / r), 2);
        var bell = Lathe(Porcelain, sides, (r * .76f, -l * .12f), (r * .92f, l * .10f), (r * 1.02f, l * .40f), (r * 1.07f, l * .70f), (r * 1.13f, l * .95f), (r * 1.17f, l * 1.03f), (r * 1.14f, l * 1.12f), (r * .86f, l * 1.04f));
        bell.Repaint(f => f.Points.Average(p => p.Y) > l * .97f ? Gold : Porcelain);
        bell.Warp(p => p with { Y = p.Y + Hang(p.Z) * Math.Clamp(p.Y / l, 0, 1) });
        Vector3 Onto(float angle, float height)
        {
            var (sin, cos) = MathF.SinCos(angle);
            float radius = r * (.935f + .20f * height);
            return new Vector3(cos * radius, height * l + Hang(-sin * radius) * height, -sin * radius);
        }
        // Scales are drawn with a brush, denser towards the back.
        for (int i = 0; i < 7; i++)
        {
            float middle = -MathF.PI / 2 + (i - 3) * .50f;
            bell.Add(Stroke(Cobalt, t => r * (.03f + .09f * MathF.Sin(MathF.PI * t)), Onto, Arc(middle, .24f, .40f, .80f, r > 14 ? 6 : 4)));
            if (i < 6 && r > 21)
                bell.Add(Stroke(Cobalt, t => r * (.02f + .06f * MathF.Sin(MathF.PI * t)), Onto, Arc(middle + .25f, .16f, .16f, .44f, 4)));
        }
        // Broad plates on the belly.
        bell.Add(SymHull(Ivory, 0, new(r * .46f, l * .05f, -r * .84f), new(r * .54f, l * .92f, -r * 1.0f), new(0, l * .02f, -r * 1.0f), new(0, l * 1.04f, -r * 1.24f), new(r * .3f, l * .5f, -r * .5f)));
        bell.Add(SymHull(Gold, 0, new(r * .56f, l * .90f, -r * .98f), new(r * .56f, l * 1.06f, -r * 1.0f), new(0, l * 1.02f, -r * 1.28f), new(0, l * 1.18f, -r * 1.26f), new(r * .3f, l * .95f, -r * .7f)));
        // Flames along the back, long and short in turn.
        float height = r * (number % 3 == 0 ? 2.0f : 1.3f);
        bell.Add(Flame(Cobalt, height, r * .50f, 1, 1).RotX(58).Move(0, l * .35f, r * .9f));
        if (number % 3 == 0) bell.Add(Flame(Gold, height * .62f, r * .26f, 1, 1).RotX(34).Move(0, l * .15f, r * .9f));
        if (r < 10) return bell;
        if (number % 3 == 1) return bell;
        // Gold in a burnt crack: the dark rim makes it stand out from the white.
        float turn = front + .15f + .5f * MathF.Sin(number * 2.3f), reach = .62f + .34f * MathF.Sin(number * 1.7f);
        Vector3 Crackle(float x, float y, float above) => Onto(turn + x * reach, .47f + .40f * y) * above;
        bell.Add(Crack(Burnt, r * .26f, number * 7, (x, y) => Crackle(x, y, 1.004f), 6));
        bell.Add(Crack(Molten, r * .14f, number * 7, (x, y) => Crackle(x, y, 1.010f), 6));
        return bell;
    }

    /// <summary>The outline of a scale, as one stroke.</summary>
    private static Vector2[] Arc(float middle, float half, float from, float to, int steps)
    {
        var arc = new Vector2[steps + 1];
        for (int i = 0; i < arc.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / (arc.Length - 1));
            arc[i] = new Vector2(middle - half * cos, from + (to - from) * sin);
        }
        return arc;
    }

    /// <summary>The end of the tail: flames.</summary>
    private static Solid Tuft()
    {
        var tuft = new Solid();
        for (int i = -3; i <= 3; i++) tuft.Add(Flame(i % 2 == 0 ? Cobalt : Porcelain, 58 - Math.Abs(i) * 9, 7, i < 0 ? -1 : 1).RotY(-90).RotX(i * 19));
        return tuft.Add(Flame(Gold, 70, 3.4f).RotY(-90));
    }

    /// <summary>A licking blade with a ridge, broad in x, from the origin along +y.</summary>
    /// <param name="bend">Which way its tip turns: 1 to the right, -1 to the left.</param>
    private static Solid Flame(Paint paint, float length, float width, float bend = 1, int steps = 2)
    {
        float l = length, b = bend * width;
        var path = Curve(steps, new Vector3(0, -l * .06f, 0), new(b * .30f, l * .30f, 0), new(-b * .25f, l * .66f, 0), new(b * .95f, l, 0));
        return Tube(paint, t => width * (.55f + 2.1f * t * (1 - t)) * MathF.Max(.02f, 1 - t * t), 4, path).Scale(1, 1, .34f);
    }

    private static void AddHead(Rig rig, string neck)
    {
        const float size = 1.5f;
        Solid Placed(Solid part) => part.Scale(size).RotX(Nod).Move(Brow);
        Vector3 At(float x, float y, float z) =>
            Brow + Vector3.Transform(new Vector3(x, y, z) * size, Matrix4x4.CreateRotationX(Nod * MathF.PI / 180));
        rig.Add("Bip01 Head", neck, At(0, 0, -12), Placed(Skull()));
        rig.Add("EYES", "Bip01 Head", At(0, 16, 32), Placed(Eyes()));
        rig.Add("MANE", "Bip01 Head", At(0, 6, -10), Placed(Mane()));
        rig.Add("ANTLERS", "Bip01 Head", At(0, 32, 0), Placed(Antler().Both()));
        rig.Add("JAW", "Bip01 Head", At(0, -8, 2), Placed(Jaw()));
        rig.Add("Bip01 HeadNub", "Bip01 Head", At(0, 44, 22), Placed(BrowPearl()));
        rig.Add("LaserEnemy", "Bip01 HeadNub", At(0, -8, 60));
    }

    /// <summary>Looks along +z; the neck joins it at the origin.</summary>
    private static Solid Skull()
    {
        var skull = SymHull(Porcelain, 1.6f, new(22, 24, -14), new(28, 4, -18), new(20, -10, -14), new(27, 25, 14), new(33, 8, 18), new(24, -9, 22), new(12, 35, 2), new(10, 33, 18), new(17, 21, 36), new(21, 0, 38));
        // The bridge of the nose dips and rises to a broad lion's nose.
        skull.Add(SymHull(Porcelain, 1.4f, new(11, 28, 18), new(16, 14, 28), new(18, -4, 28), new(8, 13, 48), new(14, 5, 50), new(17, -5, 52), new(7, 11, 66), new(15, 5, 68), new(17, -5, 68), new(8, 3, 76), new(12, -4, 75)));
        skull.Add(SymHull(Porcelain, 1.2f, new(0, 17, 60), new(8, 15, 62), new(18, 10, 66), new(19, 3, 70), new(0, 14, 76), new(8, 11, 79), new(16, 5, 77), new(0, 2, 80)));
        skull.Add(Lathe(Slit, 8, (3.6f, 0), (0, .8f)).Scale(1.3f, 1, .62f).RotX(74).Move(8.8f, 6.2f, 79.2f).Both());
        skull.Add(Tube(Gold, 1.0f, 4, Curve(2, new Vector3(2, 10, 80), new(8, 12.5f, 80), new(15.5f, 8, 78), new(12, 2, 79))).Both());
        // Lips curl up over the fangs.
        skull.Add(Tube(Cobalt, t => 2.2f + .8f * MathF.Sin(t * 9), 6, Curve(3, new Vector3(24, -7, 18), new(20, -3, 36), new(18.5f, -7, 50), new(17.5f, -2, 66), new(8, -4, 77))).Both());
        skull.Add(SymHull(Gum, 0, new(14, -5, 24), new(12, -5, 66), new(14, -8, 24), new(11, -7, 66)));
        skull.Add(Ball(Throat, 10).Scale(1.25f, .9f, .5f).Move(0, -12, 20));
        foreach (var (x, z, length) in new[] { (15.5f, 66f, 19f), (16.5f, 54f, 9f), (17.5f, 44f, 12f), (18f, 34f, 8f), (7f, 75f, 7f) }) skull.Add(Fang(x, -5, z, length).Both());

        // Whiskers reach far out and curl up.
        skull.Add(Tube(Gold, t => 1.9f * (1.05f - t), 5, Curve(3, new Vector3(16, 6, 73), new(34, 4, 84), new(58, -14, 80), new(84, -20, 60), new(104, 0, 48), new(96, 18, 48))).Both());
        // Brush strokes on the bridge of the nose and on the cheeks.
        for (int i = 0; i < 3; i++) skull.Add(Stroke(Cobalt, t => 1.6f * MathF.Sin(MathF.PI * (.1f + .8f * t)), (x, y) => new Vector3(x, 15.2f - i * .75f + (x is > 7 or < -7 ? -1.4f : 0), 46 + i * 6 + y), new(8, -2), new(4, 1.6f), new(0, 3), new(-4, 1.6f), new(-8, -2)));
        return skull.Add(Crack(Molten, 1.6f, 5, (x, y) => new Vector3(3 - y * 9, 29.5f - x * 7 - MathF.Abs(y) * .6f, 30 + x * 17), 6));
    }

    /// <summary>Under heavy brows that end in flames.</summary>
    private static Solid Eyes()
    {
        var eyes = new Solid();
        eyes.Add(Ball(Eye, 7.6f).Scale(1.2f, .85f, 1).Move(25, 16.5f, 33).Both());
        eyes.Add(Hull(Slit, 0, new(23.6f, 23, 39.5f), new(26.2f, 23, 39), new(23.6f, 11, 39.5f), new(26.2f, 11, 39), new(24.8f, 16.5f, 42)).Both());
        eyes.Add(Hull(Gold, .8f, new(7, 12, 48), new(9, 22, 45), new(33, 25, 38), new(38, 33, 28), new(44, 45, 14), new(34, 42, 14), new(20, 35, 28), new(24, 20, 45)).Both());
        for (int i = 0; i < 3; i++) eyes.Add(Flame(i == 1 ? Porcelain : Cobalt, 46 - i * 8, 7, -1).RotX(-30).RotZ(-38 - i * 24).Move(33 + i, 32 - i * 8, 14 - i * 3).Both());
        eyes.Add(Flame(Gold, 34, 5).RotX(-24).RotZ(-112).Move(27, -2, 20).Both());
        return eyes;
    }

    /// <summary>It stands out like rays, broad side to the front, in two rows.</summary>
    private static Solid Mane()
    {
        var mane = new Solid();
        for (int i = 0; i < 9; i++)
        {
            float angle = 22 + i * 18.5f;
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            mane.Add(Flame(Cobalt, 66 + 14 * MathF.Sin(i * 2.2f), 12, i % 2 == 0 ? 1 : -1).RotX(-22).RotZ(-angle).Move(sin * 22, 6 + cos * 20, -12).Both());
            mane.Add(Flame(i % 3 == 1 ? Gold : Porcelain, 46 + 9 * MathF.Sin(i * 1.7f), 9, i % 2 == 0 ? -1 : 1).RotX(-14).RotZ(-angle - 9).Move(sin * 24, 6 + cos * 21, -5).Both());
        }
        return mane;
    }

    private static Solid Antler()
    {
        var antler = Tube(Gold, t => 5.0f * (1.06f - t * .9f), 8, Curve(3, new Vector3(14, 32, 0), new(26, 54, -14), new(42, 74, -20), new(48, 102, -12)));
        antler.Add(Tube(Gold, t => 3.8f * (1.06f - t), 6, Curve(2, new Vector3(27, 54, -14), new(25, 74, -4), new(31, 90, 4))));
        antler.Add(Tube(Gold, t => 3.4f * (1.06f - t), 6, Curve(2, new Vector3(41, 72, -19), new(60, 78, -22), new(72, 94, -16))));
        return antler.Add(Lathe(Cobalt, 10, (6, -3), (8, -1), (8, 3), (6, 5)).RotZ(-24).RotX(-18).Move(15, 34, -1));
    }

    private static Solid Jaw()
    {
        var jaw = SymHull(Porcelain, 1.4f, new(20, -8, 4), new(22, -16, 8), new(15, -13, 36), new(17, -20, 32), new(12, -14, 62), new(12, -21, 58), new(7, -13, 69), new(8, -25, 28));
        jaw.Add(SymHull(Gum, 0, new(14, -7.6f, 10), new(10, -11.8f, 54), new(12, -12, 10), new(8, -14, 54)));
        jaw.Add(Tube(Tongue, t => 5.5f * (1.1f - t * .9f), 8, Curve(3, new Vector3(0, -8, 14), new(0, -8, 34), new(0, -10, 50), new(0, -5, 62))).Scale(1.3f, 1, 1));
        jaw.Add(Tube(Cobalt, 1.8f, 6, Curve(2, new Vector3(20, -8, 10), new(15.5f, -12.5f, 38), new(12, -13, 60), new(0, -12, 70))).Both());
        foreach (var (x, z, length) in new[] { (10.5f, 63f, -15f), (13f, 52f, -8f), (14f, 42f, -10f), (16f, 30f, -7f) }) jaw.Add(Fang(x, -12.5f, z, length).Both());
        // The beard: flames that lick forward.
        for (int i = -2; i <= 2; i++) jaw.Add(Flame(i % 2 == 0 ? Cobalt : Porcelain, 46 - 9 * Math.Abs(i), 7, i < 0 ? -1 : 1).RotX(-16).RotZ(180 + i * 20).Move(i * 6, -17, 50 - Math.Abs(i) * 9));
        return jaw.RotX(9, new Vector3(0, -8, 2));
    }

    private static Solid Fang(float x, float y, float z, float length) =>
        Hull(Porcelain, 0, new(x - 2.4f, y, z - 2.4f), new(x + 2.4f, y, z - 2.4f), new(x + 2.4f, y, z + 2.4f), new(x - 2.4f, y, z + 2.4f), new(x * .96f, y - length, z + 1.5f));

    /// <summary>The third pearl, set in a golden claw between the antlers.</summary>
    private static Solid BrowPearl()
    {
        var pearl = Ball(Pearl, 12).Move(0, 44, 22);
        for (int i = 0; i < 5; i++) pearl.Add(Tube(Gold, t => 2.2f * (1.1f - t), 5, Curve(2, new Vector3(0, 29, 20), new(13, 36, 20), new(13, 52, 21), new(6, 59, 22))).Move(0, 0, -22).RotY(i * 72 + 18).Move(0, 0, 22));
        return pearl.Add(Lathe(Cobalt, 12, (12, 0), (14, 3), (10, 6), (5, 8)).Move(0, 26, 20));
    }

    private static void AddArm(Rig rig, string chest, bool isLeft)
    {
        string side = isLeft ? "L" : "R";
        Vector3 shoulder = new(28, -40, 30), elbow = new(100, -66, 30), wrist = new(126, -14, 62), palm = new(132, 10, 74);
        void Add(string name, string parent, Vector3 pivot, Solid shape) =>
            rig.Add(name, parent, isLeft ? pivot with { X = -pivot.X } : pivot, isLeft ? shape.Mirrored() : shape);
        Add($"Bip01 {side} UpperArm", chest, shoulder, Limb(shoulder, elbow, 15, 11));
        var forearm = Limb(elbow, wrist, 12, 8.5f);
        for (int i = 0; i < 4; i++) forearm.Add(Flame(i % 2 == 0 ? Cobalt : Porcelain, 52 - i * 7, 9).RotX(-12).RotZ(-165 + i * 27).Move(elbow + new Vector3(i * 2, i * 2, -4)));
        Add($"Bip01 {side} Forearm", $"Bip01 {side} UpperArm", elbow, forearm);
        Add($"Bip01 {side} Hand", $"Bip01 {side} Forearm", wrist, Hand().Move(palm));
    }

    /// <summary>Porcelain rings that shrink towards the hand, on a golden bone.</summary>
    private static Solid Limb(Vector3 from, Vector3 to, float radiusFrom, float radiusTo)
    {
        var along = to - from;
        var y = Vector3.Normalize(along);
        var x = Vector3.Normalize(Vector3.Cross(y, Vector3.UnitZ));
        var z = Vector3.Cross(x, y);
        var limb = new Solid();
        const int rings = 3;
        for (int i = 0; i < rings; i++)
        {
            float r = radiusFrom + (radiusTo - radiusFrom) * i / (rings - 1), l = along.Length() / rings;
            var ring = Lathe(Porcelain, 12, (r * .7f, -l * .1f), (r, l * .2f), (r * 1.1f, l * .7f), (r * 1.2f, l * .9f), (r * 1.18f, l * 1.08f), (r * .8f, l * 1.0f));
            ring.Repaint(
                f => f.Points.Average(p => p.Y) > l * .96f ? Gold
                : f.Points.Average(p => p.Y) is var y && y > l * .76f && y < l * .84f ? Cobalt
                : Porcelain);
            limb.Add(ring.Move(0, l * i, 0));
        }
        limb.Add(Ball(Gold, radiusFrom * .95f));
        return limb.Apply(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, from.X, from.Y, from.Z, 1));
    }

    /// <summary>Four talons round a pearl; the wrist lies below and behind it.</summary>
    private static Solid Hand()
    {
        var hand = Ball(Pearl, 19).Move(0, 14, 6);
        for (int i = 0; i < 5; i++)
        {
            var talon = Tube(Gold, t => 5 * (1.08f - t), 7, Curve(4, new Vector3(4, -12, 0), new(21, -2, 0), new(26, 14, 0), new(18, 32, 0), new(7, 39, 0)));
            hand.Add(talon.RotY(i * 72 - 54).Move(0, 0, 6));
        }
        return hand.Scale(1.3f).Add(Lathe(Porcelain, 12, (7, -24), (12, -16), (14, -8), (9, -3)).RotX(16));
    }
}
