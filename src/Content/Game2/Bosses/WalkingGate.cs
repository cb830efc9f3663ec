/*
 * Builds the boss as a rig, a tree of named nodes that each have a pivot and usually a shape.
 * Build is the entry: it adds parents before their children, sets the rest pose, and hands the
 * finished tree to WalkingGateMotions. The other methods return solids made from a few primitives.
 * Pivots and finished shapes share one model space with y up and +z ahead, so a part built round
 * its own origin must be moved to its place, while the gate house, arch and leg bones are drawn
 * there directly. The joint positions below serve both as pivots and as ends of the bones, which
 * keeps the two in step.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Bosses;

/// <summary>
/// The boss of level three: the blue gate of the desert town has got up on the legs of a heron. A golden lion looks out of
/// its archway, its two towers are cannon.
/// </summary>
/// <remarks>
/// The origin lies on the ground between its feet. What burns is set in iron, and the front is blue and white: beside gold nobody
/// sees in the desert's sun what glows.
/// </remarks>
internal static class WalkingGate
{
    private static readonly Paint Glaze = new(0x21406E, .84f, .05f, 0, Surfaces.Paving, 30);
    private static readonly Paint DeepGlaze = new(0x132444, .84f, .05f, 0, Surfaces.Paving, 30);
    private static readonly Paint Sandstone = new(0xC79A62, .35f, 0, 0, Surfaces.Paving, 40);
    private static readonly Paint Gold = new(0xD79A2C, .72f, .75f);
    private static readonly Paint Ivory = new(0xDCC9A0, .6f);
    private static readonly Paint Enamel = new(0x9FB4C4, .8f);
    private static readonly Paint Bronze = new(0x6E4A2A, .66f, .75f, 0, Surfaces.Armour, 30);
    private static readonly Paint Dark = new(0x14161E, .5f, .4f, 0, Surfaces.Bellows, 12);
    private static readonly Paint Iron = new(0x2A211E, .6f, .5f, 0, Surfaces.Armour, 30);
    private static readonly Paint Ember = new(0xFF5A14, .5f, 0, .34f);
    /// <summary>
    /// Shared by the lion's eyes, every second flame of its mane and the glass in the shins, so a
    /// change of colour or glow shows in all three.
    /// </summary>
    private static readonly Paint Eye = new(0xFF9018, .5f, 0, .36f);

    /// <summary>Hardly glows: only what can be hurt does.</summary>
    private static readonly Paint Lava = new(0x4FB81C, .5f, 0, .06f);

    /// <summary>Of the lion: its mane fills the arch.</summary>
    private const float Size = 1.32f;

    /// <summary>
    /// Pivot of the whole body in the middle; Hip below is the joint of one leg.
    /// </summary>
    private static readonly Vector3 Hips = new(0, 142, 0);
    private static readonly Vector3 Face = new(0, 210, 16);
    // Astride: who flies round it and fires meets one leg or the other.
    private static readonly Vector3 Hip = new(60, 146, -6);
    /// <summary>
    /// Seen from the side the leg zigzags: the knee lies ahead at z 58, the hock behind at -34, and
    /// the ankle comes back to 6, almost under the hip. Only the +x leg is given; Pair supplies the
    /// other.
    /// </summary>
    private static readonly Vector3 Knee = new(86, 112, 58);
    private static readonly Vector3 Hock = new(101, 74, -34);
    /// <summary>
    /// The height puts the foot on the ground: the claws reach down to y -14 in Claw, and 14 - 14 =
    /// 0.
    /// </summary>
    private static readonly Vector3 Ankle = new(104, 14, 6);
    private static readonly Vector3 Tower = new(92, 232, 0);

    public static Rig Build()
    {
        var rig = new Rig("D", "G");
        rig.Add("Boss03Prefab", null, Vector3.Zero);
        rig.Add("HIPS", "Boss03Prefab", Hips, Threshold().Move(Hips));
        // GateHouse, like Arch and the legs, is already drawn at its final height, so it takes no
        // Move; the vector here is just the pivot.
        rig.Add("GATE", "HIPS", Hips + new Vector3(0, 14, 0), GateHouse());
        rig.Add("ARCH", "GATE", new(0, 232, 0), Arch());
        // The back is the same band turned half round the y axis, which takes z 30 to -30. Its
        // count of 0 skips the loop and leaves it without rosettes.
        rig.Add("FRIEZE", "GATE", new(0, 284, 0), Band(0, 284, 30, 164, 16, 11).Add(Band(0, 284, 30, 164, 16, 0).RotY(180)));
        rig.Add("BATTLEMENTS", "GATE", new(0, 293, 0), Battlements(Glaze, 168, 14, 8, 17).Move(0, 293, 24).Add(Battlements(DeepGlaze, 168, 14, 8, 17).Move(0, 293, -24)));
        // The star stands for the two suffixes given to the Rig, D and G. Shapes and pivots for
        // Pair are those of the +x side, which is D.
        rig.Pair("BULLS *", "GATE", new(64, 220, 30), Bulls());
        rig.Add("tete", "GATE", Face, Lion().Move(Face));
        // The jaw is moved by Face, not by its own pivot, because it is modelled in the same head
        // space as the lion. As a child of tete it follows the head.
        rig.Add("JAW", "tete", Face + new Vector3(0, -14, 12), Jaw().Move(Face));
        // Balls of lava leave its frame along -z, so it looks back, and its mouth ahead.
        rig.Add(
            "bassin", "HIPS", Hips + new Vector3(0, -14, 26), Furnace().RotY(180).Move(Hips + new Vector3(0, -14, 26))).TurnsAxes = true;
        rig.Pair("ARM *", "GATE", Tower, Bracket().Move(Tower));
        rig.Pair("BARREL *", "ARM *", Tower + new Vector3(38, -6, 0), GunTower().Move(Tower + new Vector3(38, -6, 0)));
        // The gun nodes have no shape; they mark the muzzle. The 118 is the front end of the
        // cannon in GunTower, so both must change together. The G side is mirrored by hand here,
        // as these are two separate Adds.
        rig.Add("gun D", "BARREL D", Tower + new Vector3(38, -6, 118));
        rig.Add("gun G", "BARREL G", (Tower + new Vector3(38, -6, 118)) * new Vector3(-1, 1, 1));
        rig.Pair("jambe1 *", "HIPS", Hip, Thigh());
        rig.Pair("jambe2 *", "jambe1 *", Knee, Shank());
        rig.Pair("jambe3 *", "jambe2 *", Hock, Shin());
        rig.Pair("PIED *", "jambe3 *", Ankle, Claw().Move(Ankle));
        // The half turns point the -z axis of the furnace and the guns ahead, and bring the
        // furnace, modelled backwards, round to the front. The arms have opposite signs because a
        // turn about z reverses in the mirror: both outer ends sink by 4 degrees.
        rig.Rest = new Pose { ["bassin"] = new(0, 180, 0), ["gun D"] = new(0, 180, 0), ["gun G"] = new(0, 180, 0), ["ARM D"] = new(0, 0, -4), ["ARM G"] = new(0, 0, 4) };
        rig["gun D"].TurnsAxes = true;
        rig["gun G"].TurnsAxes = true;
        // Comes last, when all nodes and the rest pose are in place.
        WalkingGateMotions.Add(rig);
        return rig;
    }

    // ---------- what gates are made of ----------

    /// <summary>Battlements in steps along x, their foot at y = 0.</summary>
    private static Solid Battlements(Paint paint, float width, float depth, int count, float size)
    {
        var battlements = new Solid();
        for (int i = 0; i < count; i++)
        {
            // Centres of equal shares of the width: for 168 and 8 the share is 21, so the first
            // stands at -84 + 10.5 = -73.5 and the last at 73.5.
            float x = -width / 2 + width * (i + .5f) / count;
            for (int k = 0; k < 3; k++)
            {
                // Each step is .42 of the size high but rises by .36, so the steps overlap and
                // leave no slit. The depth shrinks by .6 per step, which keeps the overlapping
                // faces from lying in one plane. The third step is the gilded top.
                battlements.Add(
                    Box(k == 2 ? Gold : paint, 0, x, size * (.22f + k * .36f), 0, size * (1.1f - k * .34f), size * .42f, depth - k * .6f));
            }
        }
        return battlements;
    }

    /// <summary>A daisy of enamel, the ornament of every band; it looks ahead.</summary>
    private static Solid Rosette(float radius)
    {
        var rosette = Lathe(Ivory, 8, (radius, 0), (radius * .8f, radius * .25f), (radius * .34f, radius * .2f)).RotX(90);
        return rosette.Add(Lathe(Gold, 8, (radius * .36f, radius * .1f), (radius * .2f, radius * .42f), (0, radius * .46f)).RotX(90));
    }

    /// <summary>A wall whose bands run round it: sand below, glaze above, rosettes between.</summary>
    private static Solid Band(float x, float y, float z, float width, float height, int count)
    {
        var band = Box(DeepGlaze, .6f, x, y, z, width, height, 4);
        band.Add(Box(Enamel, .3f, x, y + height / 2, z + 1, width, 2.2f, 4), Box(Enamel, .3f, x, y - height / 2, z + 1, width, 2.2f, 4));
        // The radius follows the height: a band 16 high gets daisies of radius 5.12, which leaves
        // a margin above and below. They sit on the front face, as the box is 4 deep and z is its
        // middle.
        for (int i = 0; i < count; i++) band.Add(Rosette(height * .32f).Move(x - width / 2 + width * (i + .5f) / count, y, z + 2));
        return band;
    }

    // ---------- the body ----------

    /// <summary>The sill of the gate, on which everything rests.</summary>
    private static Solid Threshold()
    {
        var sill = Hull(Bronze, 2, new(-60, -6, 34), new(60, -6, 34), new(-60, -6, -34), new(60, -6, -34), new(-84, 14, 36), new(84, 14, 36), new(-84, 14, -36), new(84, 14, -36), new(-34, -22, 26), new(34, -22, 26), new(-34, -22, -26), new(34, -22, -26));
        // The dark axle lies along x and ends at 62 on either side, inside the hip joints; its
        // shift to z -6 matches Hip.
        return sill.Add(Box(Gold, .8f, 0, 15, 0, 174, 5, 78), Lathe(Dark, 14, (0, -62), (17, -62), (17, 62), (0, 62)).RotZ(90).Move(0, 0, -6));
    }

    private static Solid GateHouse()
    {
        // The foot sits on the gold plate of the sill, whose middle is at 142 + 15 = 157.
        const float foot = 158, top = 292;
        var gate = new Solid();
        // Two piers and a lintel leave the archway open.
        foreach (float side in new[] { 1f, -1f })
        {
            gate.Add(
                Hull(
                    Glaze, 1.4f, new(side * 42, foot, 34), new(side * 86, foot, 34), new(side * 42, foot, -34), new(side * 86, foot, -34),
                    new(side * 42, top, 30), new(side * 80, top, 30), new(side * 42, top, -30), new(side * 80, top, -30)));
            gate.Add(Box(Sandstone, 1, side * 64, foot + 9, 0, 52, 18, 76));
        }
        // The second box is a back wall at z -33 to -23, so the archway is a niche behind the lion
        // and not a passage.
        gate.Add(Box(Glaze, 1, 0, 281, -2, 86, 24, 58), Box(DeepGlaze, 1, 0, 226, -28, 88, 130, 10));
        gate.Add(Box(Sandstone, .8f, 0, 292, 0, 170, 4, 66));
        return gate;
    }

    /// <summary>Three bulls above each other.</summary>
    private static Solid Bulls()
    {
        var bulls = new Solid();
        // The piers lean back from z 34 at the foot to 30 at the top, about 1 for each 34 of
        // height. Each higher bull is set back 1.1 to stay on that slope.
        for (int i = 0; i < 3; i++) bulls.Add(Beast().Move(64, 192 + i * 34, 33.5f - i * 1.1f));
        return bulls;
    }

    private static Solid Arch()
    {
        var gate = new Solid();
        for (int ring = 0; ring < 2; ring++)
        {
            const int stones = 11;
            // The rings overlap by 1: the outer runs from radius 39 to 45, the inner from 34 to
            // 40. The inner one also stands 4 further back, which gives the arch a step.
            float inner = 39 - ring * 5, outer = inner + 6;
            for (int i = 0; i < stones; i++)
            {
                // Each stone takes 180 / 11, about 16.4 degrees, and gives up 4 percent at either
                // end, so a thin joint shows between neighbours.
                float a = MathF.PI * (i + .04f) / stones, b = MathF.PI * (i + .96f) / stones;
                Vector3 At(float angle, float radius, float z) => new(MathF.Cos(angle) * radius, 232 + MathF.Sin(angle) * radius, z);
                float front = 37 - ring * 4;
                gate.Add(
                    Hull(
                        ring == 0 ? i % 2 == 0 ? Enamel : Ivory : DeepGlaze, 0, At(a, inner, front), At(b, inner, front),
                        At(a, outer, front), At(b, outer, front), At(a, inner, 14), At(b, inner, 14), At(a, outer, 14), At(b, outer, 14)));
            }
        }
        // Spandrels close the corners above the arch.
        foreach (float side in new[] { 1f, -1f })
        {
            // The curved edge keeps 40 to 44 from the arch's centre at y 232, inside the outer
            // radius of 45, so the stones cover the seam. Moving the arch means moving these
            // points too.
            gate.Add(
                Extrude(
                    Glaze, 40, 0, new Vector2(side * 44, 232), new(side * 44, 272), new(0, 272), new(side * 17, 268), new(side * 32, 258),
                    new(side * 41, 245))
                .Move(0, 0, 10));
        }
        return gate;
    }

    /// <summary>A striding bull in white relief; it looks towards -x.</summary>
    private static Solid Beast()
    {
        // On the +x pier the bull faces the archway, and its mirrored twin does the same from the
        // other side.
        var beast = Extrude(Enamel, 5, .5f,
            new Vector2(-14, -9), new(-11.4f, -9), new(-9.5f, 0), new(-6.6f, -9), new(-4, -9), new(-5, 1), new(5, 1.5f), new(4, -9), new(6.6f, -9), new(8.5f, 0), new(11.4f, -9), new(14, -9), new(12, 2), new(13, 8),
            new(16, 1), new(17.6f, 1.8f), new(15, 11), new(11, 12), new(2, 11), new(-6, 13.6f), new(-11, 13), new(-13.4f, 15), new(-19, 12), new(-21, 7.6f), new(-18, 6.4f), new(-14.5f, 7.4f), new(-12.5f, 3));
        return beast.Add(Hull(Ivory, 0, new(-15.5f, 13, 0), new(-13, 13, 0), new(-15.5f, 13, 3), new(-13, 13, 3), new(-17.5f, 18, 1.5f)));
    }

    /// <summary>Looks along +z out of the archway; the origin lies behind its eyes.</summary>
    private static Solid Lion()
    {
        var lion = Lathe(Dark, 10, (0, -40), (16, -38), (18, 0), (0, 4)).RotX(90).Move(0, 0, -2);
        lion.Add(SymHull(Iron, 1.4f, new(15, 22, 2), new(26, 12, 0), new(25, -10, 2), new(14, -16, 4), new(12, 20, 20), new(22, 9, 20), new(20, -8, 22), new(0, 24, 14), new(9, -10, 26)));
        // Muzzle, nose and cheeks.
        lion.Add(SymHull(Ivory, 1.2f, new(9, 4, 24), new(13, -7, 24), new(12, -14, 26), new(8, 1, 42), new(13, -5, 41), new(12, -13, 40), new(0, -14, 44), new(0, 2, 44)));
        lion.Add(SymHull(Bronze, .8f, new(0, 5, 42), new(7, 4, 41), new(5, -2, 46), new(0, -5, 47), new(6, 2, 45)));
        lion.Add(SymHull(Iron, 1, new(4, 14, 24), new(6, 3, 28), new(5, 4, 42), new(0, 15, 26), new(0, 5, 43), new(8, 4, 28)));
        // Burning eyes under a heavy brow.
        lion.Add(Hull(Eye, 0, new(8, 10, 23.5f), new(20, 13, 20), new(19, 5, 21), new(9, 4, 24.5f), new(13, 8, 27), new(14, 8, 16)).Both());
        lion.Add(Hull(Bronze, .8f, new(3, 6, 31), new(4, 14, 28), new(24, 19, 19), new(26, 13, 18), new(18, 23, 18), new(6, 20, 20)).Both());
        lion.Add(Hull(Iron, .8f, new(17, 20, 4), new(27, 15, 2), new(19, 22, 12), new(28, 29, 5), new(24, 30, 8)).Both());
        // The mane: two wreaths of flames that fill the arch with fire.
        for (int i = 0; i < 18; i++)
        {
            float angle = i * 20;
            // Flames stand 20 degrees apart, long and short in turn, with tips at 40 and 35 before
            // scaling. An even number of them keeps the two colours alternating where the wreath
            // closes.
            lion.Add(Hull(i % 2 == 0 ? Ember : Eye, 0, new(-6, 20, 0), new(6, 20, 0), new(-5, 20, 8), new(5, 20, 8), new(-5, 30, 2), new(5, 30, 2), new(2, 40 - i % 2 * 5, -2)).RotZ(angle));
        }
        foreach (float x in new[] { 10f, 4f }) lion.Add(Hull(Ivory, 0, new(x - 2, -13, 41), new(x + 2, -13, 41), new(x - 2, -13, 37), new(x + 2, -13, 37), new(x, x > 6 ? -25 : -18, 40)).Both());
        // Scaling comes last and acts on the whole head, so the numbers above are unscaled. Jaw
        // must use the same Size or it no longer fits.
        return lion.Add(Box(Ember, 0, 0, -15, 26, 20, 3, 18)).Scale(Size);
    }

    private static Solid Jaw()
    {
        var jaw = SymHull(Iron, 1, new(17, -16, 6), new(13, -22, 8), new(11, -20, 36), new(9, -27, 34), new(0, -21, 40), new(0, -29, 36));
        // The lower fang stands at z 32 to 36, behind the upper ones at 37 to 41.
        foreach (float x in new[] { 8f }) jaw.Add(Hull(Ivory, 0, new(x - 2, -20, 36), new(x + 2, -20, 36), new(x - 2, -20, 32), new(x + 2, -20, 32), new(x, -11, 35)).Both());
        for (int i = -1; i <= 1; i++) jaw.Add(Hull(Bronze, .4f, new(i * 7 - 4, -25, 34), new(i * 7 + 4, -25, 34), new(i * 7 - 4, -25, 24), new(i * 7 + 4, -25, 24), new(i * 8, -46 + Math.Abs(i) * 8, 30)));
        // The 14 degrees are built into the shape, so the mouth stands open even when the JAW node
        // is not turned. The hinge is in unscaled units and therefore has to be applied before
        // Scale.
        return jaw.RotX(14, new Vector3(0, -14, 6)).Scale(Size);
    }

    /// <summary>The furnace below the sill: it spits green lava.</summary>
    private static Solid Furnace()
    {
        // The profile goes up the outside, over the lip and down again to a floor at 2, which
        // makes a bowl. RotX turns its opening from +y to +z.
        var furnace = Lathe(Bronze, 12, (12, -14), (22, -10), (24, 4), (21, 12), (15, 14), (13, 4), (0, 2)).RotX(90);
        return furnace.Add(Lathe(Lava, 12, (13.4f, 5), (0, 8)).RotX(90), Lathe(Gold, 12, (21, 9), (25, 9), (25, 13), (20, 14)).RotX(90));
    }

    /// <summary>A bronze yoke that carries a tower lying on its side.</summary>
    private static Solid Bracket()
    {
        // The axle points outward along +x and ends at 40, just past the tower's pivot at 38.
        var yoke = Lathe(Dark, 14, (0, -14), (18, -14), (18, 40), (0, 40)).RotZ(-90);
        return yoke.Add(Lathe(Bronze, 14, (0, -10), (26, -8), (28, 0), (26, 8), (0, 10)).RotZ(-90).Move(-2, 0, 0), Lathe(Gold, 14, (19, 4), (22, 5), (22, 9), (19, 10)).RotZ(-90));
    }

    /// <summary>A round tower of the town wall, felled forward: its battlements are the muzzle.</summary>
    private static Solid GunTower()
    {
        var tower = Lathe(Sandstone, 12, (0, -62), (20, -62), (27, -54), (27, -34), (24, -30));
        tower.Add(Lathe(Glaze, 12, (25, -32), (23, 56)), Lathe(Gold, 12, (24, 8), (27, 9), (27, 14), (24, 15)), Lathe(Gold, 12, (25, -33), (29, -31), (29, -27), (25, -26)));
        // The profile folds back inside the rim down to 30, leaving a hollow from which the cannon
        // below can stick out.
        tower.Add(Lathe(DeepGlaze, 12, (23, 54), (31, 66), (31, 84), (27, 84), (24, 70), (15, 64), (14, 30), (0, 30)));
        tower.Add(Lathe(Gold, 12, (31, 66), (33, 67), (33, 71), (31, 72)));
        for (int i = 0; i < 8; i++)
        {
            tower.Add(Box(Glaze, .5f, 28.5f, 89, 0, 6, 11, 13).RotY(i * 45), Box(Gold, .3f, 28.5f, 97, 0, 5, 6, 7).RotY(i * 45));
            // The extra 22 degrees put the rosettes between the battlements, which stand at
            // multiples of 45.
            tower.Add(Rosette(4.4f).RotY(90).Move(24.4f, 34, 0).RotY(i * 45 + 22));
        }
        // The cannon inside.
        tower.Add(Lathe(Bronze, 12, (13, 40), (13, 104), (16, 106), (16, 116), (12, 118), (9, 116), (9, 60), (0, 60)), Lathe(Ember, 10, (9.4f, 70), (0, 72)));
        // All of it is modelled upright round the y axis and laid forward in one turn, so heights
        // above become distances ahead of the pivot.
        return tower.RotX(90);
    }

    /// <summary>A limb of bronze between two joints, thick above and thin below, with a shell of glaze.</summary>
    private static Solid Bone(Vector3 from, Vector3 to, float radiusFrom, float radiusTo, bool isShelled)
    {
        var along = Vector3.Normalize(to - from);
        var side = Vector3.UnitX;
        var front = Vector3.Normalize(Vector3.Cross(side, along));
        // The cross product points backwards for a bone that runs downwards, as all the leg bones
        // do; the flip keeps the shell on the front. A bone parallel to x would have no cross
        // product to normalize.
        if (front.Z < 0) front = -front;
        // Here t runs along the bone, while s and f count radii sideways and ahead. On the thigh,
        // f 1.7 with radius 21 puts the bulge 35.7 before the axis.
        Vector3 At(float t, float s, float f, float r) => Vector3.Lerp(from, to, t) + side * s * r + front * f * r;
        var bone = Tube(Bronze, t => radiusFrom + (radiusTo - radiusFrom) * t, 9, from, Vector3.Lerp(from, to, .5f), to);
        if (!isShelled) return bone;
        bone.Add(Hull(Glaze, 1, At(.10f, -1, 1.1f, radiusFrom), At(.10f, 1, 1.1f, radiusFrom), At(.10f, -1.25f, -.2f, radiusFrom), At(.10f, 1.25f, -.2f, radiusFrom), At(.4f, -.9f, 1.7f, radiusFrom), At(.4f, .9f, 1.7f, radiusFrom), At(.86f, -.8f, 1.2f, radiusTo), At(.86f, .8f, 1.2f, radiusTo), At(.86f, -1, .1f, radiusTo), At(.86f, 1, .1f, radiusTo)));
        return bone;
    }

    /// <summary>
    /// The width is half the length of the hub: 17 gives 34 across. RotZ lays the axis along x, the
    /// line about which the leg bends.
    /// </summary>
    private static Solid Joint(Vector3 at, float radius, float width) =>
        Lathe(
            Bronze, 12, (0, -width), (radius * .7f, -width), (radius, -width * .7f), (radius, width * .7f), (radius * .7f, width),
            (0, width))
            .Add(Lathe(Gold, 12, (radius, -width * .22f), (radius * 1.07f, -width * .14f), (radius * 1.07f, width * .14f), (radius, width * .22f))).RotZ(90).Move(at);

    private static Solid Thigh() => Bone(Hip, Knee, 21, 15, true).Add(Joint(Hip, 24, 17), Joint(Knee, 16, 16));

    /// <summary>
    /// The knee joint belongs to the thigh and the ankle joint to the claw, so each hinge is drawn
    /// once.
    /// </summary>
    private static Solid Shank() => Bone(Knee, Hock, 13, 9, true).Add(Joint(Hock, 13, 15));

    /// <summary>The weak spot: a burning glass in the lower leg, held by two bronze rails.</summary>
    private static Solid Shin()
    {
        var shin = Bone(Hock, Ankle, 8, 8, false);
        // Slightly above the middle of the shin and pushed ahead of the bone. The tilt of -34
        // below matches the shin, which goes 60 down and 40 ahead: atan(40 / 60) is about 33.7
        // degrees. It must follow if Hock or Ankle moves.
        var middle = Vector3.Lerp(Hock, Ankle, .46f) + new Vector3(0, 4, 8);
        shin.Add(Lathe(Eye, 12, (0, -24), (10, -19), (16, -6), (16, 6), (10, 19), (0, 24)).RotX(-34).Move(middle));
        // Four rods at 45, 135, 225 and 315 degrees form a cage; they bow out to 18 where the
        // glass reaches 16, so it stays visible between them.
        for (int i = 0; i < 4; i++) shin.Add(Tube(Iron, 3, 6, Curve(3, new Vector3(7, -26, 0), new(18, -10, 0), new(18, 10, 0), new(7, 26, 0))).RotY(i * 90 + 45).RotX(-34).Move(middle));
        return shin;
    }

    /// <summary>Three toes ahead, one behind.</summary>
    private static Solid Claw()
    {
        var claw = Joint(Vector3.Zero, 12, 13);
        for (int i = 0; i < 4; i++)
        {
            // The front toes turn by -34, 0 and 34 degrees, the fourth by 180. The length
            // stretches z alone, so the hind toe is shorter, its claw ending at 43.4 instead of
            // 62, but as thick as the others.
            float turn = i < 3 ? (i - 1) * 34 : 180, length = i < 3 ? 1 : .7f;
            var toe = Hull(Bronze, .8f, new(-6, 4, 4), new(6, 4, 4), new(-7, -12, 2), new(7, -12, 2), new(-5, 0, 34 * length), new(5, 0, 34 * length), new(-6, -13, 34 * length), new(6, -13, 34 * length));
            toe.Add(Hull(Ivory, .4f, new(-4.6f, -1, 33 * length), new(4.6f, -1, 33 * length), new(-5, -13, 33 * length), new(5, -13, 33 * length), new(0, -14, 62 * length), new(0, -4, 46 * length)));
            claw.Add(toe.RotY(turn));
        }
        return claw;
    }
}
