/*
 * Fills the second level with small life by building a few meshes and repeating them. Mushrooms
 * are scattered over the ground and stay where they are, some with a lamp. Fireflies and birds get
 * a function instead that turns a time t into a place and a rotation; its paths are circles and
 * waves that close after one round of t from 0 to 1.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// What gives the parts of the forest a life of their own: shining mushrooms and fireflies in the thicket, birds over the brook.
/// </summary>
internal static class ForestLife
{
    private static readonly Paint Cap = new(0x2E5E58, .6f);
    private static readonly Paint Gills = new(0x7CF0D0, .4f, 0, .27f);
    private static readonly Paint Stem = new(0xC8C4A8, .3f);
    private static readonly Paint Plumage = new(0xE8E8DC, .3f);

    public static void Fill(Arrangement room)
    {
        MeshData[] mushrooms = [Mushrooms(1), Mushrooms(2), Mushrooms(3)];
        int next = 0;
        // Null refuses a point: the middle 38 to each side stays empty, and so does whatever
        // ForestRoom doesn't call free.
        foreach (var p in Scatter.Points(71, 900, new(-165, 60), new(165, Level2.Giants + 200), 92, (aside, z) =>
            MathF.Abs(aside) > 38 && ForestRoom.IsFree(aside, z, 10) ? ForestGround.At(aside, z) : null))
        {
            var foot = ForestGround.Place(p.X, p.Z, -.6f);
            // Within the way they stay below whoever flies along its floor.
            float size = MathF.Abs(p.X) < Level2.Course.SectionAt(p.Z).Half + 10 ? .35f : 1;
            // The first argument already raises next, so turn and size use the new number: the
            // first group gets mesh 0, a turn of 77 and a factor of 1.05. The factor goes up to
            // 1.55, which makes .54 within the way; there the tallest cap, 17 * 1.4 = 23.8, stands
            // about 13 high.
            room.Add(mushrooms[next++ % 3], foot, next * 77, size * (.8f + next % 4 * .25f), 520);
            // Since next is already raised, the lamps always fall to the third mesh.
            if (next % 3 == 0) room.AddLamp(foot + new Vector3(0, 12, 0), new Vector3(.10f, .65f, .50f), 46);
        }

        var swarm = Fireflies();
        for (float z = 120; z < Level2.Giants + 300; z += 95)
        {
            var home = ForestGround.Place(70 * MathF.Sin(z), z, 34);
            room.AddMoving(swarm, t =>
            {
                float a = t * MathF.Tau;
                return (home + new Vector3(26 * MathF.Sin(a), 9 * MathF.Sin(a * 2 + z), 20 * MathF.Cos(a)), Quaternion.CreateFromAxisAngle(Vector3.UnitY, a));
            }, rounds: 5, reach: 420);
        }

        var bird = Bird();
        for (int i = 0; i < 14; i++)
        {
            // Odd birds start half a round after even ones, so each flock flies in two groups on
            // opposite sides of its loop.
            float start = i * .021f + i % 2 * .5f, high = 128 + i * 7 % 23;
            // Both flocks take their height from the corridor's floor at one depth, 5700, not from
            // the ground below them.
            var middle = ForestGround.Place(0, i < 7 ? 5450 : 6100) with { Y = Level2.Course.SectionAt(5700).Bottom + high };
            room.AddMoving(bird, t =>
            {
                float a = (t + start) * MathF.Tau;
                var at = middle + new Vector3(150 * MathF.Sin(a), 8 * MathF.Sin(a * 3), 260 * MathF.Cos(a));
                // The yaw follows the derivative of the path above, so the 150 and 260 must change
                // in both. The roll stays between .1 and .6, so a bird never tips to the other
                // side.
                return (at, Quaternion.CreateFromYawPitchRoll(MathF.Atan2(150 * MathF.Cos(a), -260 * MathF.Sin(a)), 0, .35f + .25f * MathF.Sin(a * 6)));
            }, rounds: 3, steps: 24, reach: 1200);
        }
    }

    private static MeshData Mushrooms(int seed)
    {
        var random = new Random(seed);
        var group = new Solid();
        for (int i = 0; i < 6; i++)
        {
            // The product of two random numbers favours small ones: heights run from 4 to 17, but
            // tall ones are rare.
            float height = 4 + 13 * random.NextSingle() * random.NextSingle(), wide = 1.4f + height * .36f;
            var one = Solid.Lathe(Stem, 6, (height * .13f, -2), (height * .09f, height * .5f), (height * .08f, height));
            // Gills and cap share the rim at (wide, height * .88), which closes the head without a
            // gap.
            one.Add(
                Solid.Lathe(Gills, 9, (height * .08f, height * .94f), (wide * .9f, height * .80f), (wide, height * .88f)),
                Solid.Lathe(
                    Cap, 9, (wide, height * .88f), (wide * .9f, height * 1.02f), (wide * .62f, height * 1.22f),
                    (wide * .28f, height * 1.36f), (0, height * 1.4f)));
            // A turn of 2.4 radians, about 137 degrees, with a growing distance sets the six in a
            // spiral, so that none hides behind another in a row.
            float angle = i * 2.4f, off = 3 + i * 1.7f;
            group.Add(one.RotZ(random.Next(-14, 15)).RotX(random.Next(-14, 15)).Move(MathF.Cos(angle) * off, 0, MathF.Sin(angle) * off));
        }
        return Mesh.From(group, 0, .2f).ToData();
    }

    private static MeshData Fireflies()
    {
        var random = new Random(8);
        var motes = new Air();
        for (int i = 0; i < 9; i++)
        {
            motes.Mote(
                new Vector3(random.Next(-22, 23), random.Next(-12, 13), random.Next(-22, 23)), .45f, new Vector3(.75f, 1, .35f), 3.5f);
        }
        return motes.ToMesh().ToData(SurfaceKind.Glow);
    }

    private static MeshData Bird()
    {
        // The head points to +z, which the yaw in Fill relies on.
        var bird = Solid.SymHull(Plumage, 0, new(0, .6f, 2.6f), new(.7f, 0, 0), new(0, .7f, -.6f), new(0, -.5f, 0), new(.5f, .1f, -3.4f), new(0, .2f, -3));
        bird.Add(Solid.Hull(Plumage, 0, new(.4f, .2f, 1.2f), new(.4f, .2f, -1), new(.4f, .45f, 0), new(4.4f, 1.5f, .9f), new(4.2f, 1.4f, -.7f), new(9, .5f, -1.6f)).Both());
        return Mesh.From(bird).ToData();
    }
}
