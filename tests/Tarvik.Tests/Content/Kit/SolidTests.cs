/*
 * Tests the modelling kit by measuring the geometry it makes instead of comparing it with stored
 * results. A table of named shapes feeds one test that turns each into a triangle mesh and checks
 * that it is closed and faces outward. The others look at the faces of single solids, at the
 * angles that a motion passes through, and at the bytes of a whole rig. Sizes and positions in the
 * checks follow from the numbers given to the shapes, so both have to be changed together.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using Mesh = Tarvik.Content.Kit.Mesh;

namespace Tarvik.Tests.Kit;

public class SolidTests
{
    private static readonly Paint Grey = new(0x808080);

    /// <summary>
    /// The four upper points don't lie in one plane: the first three would put the last at a height
    /// of 2.1, but it is at 1.9. No single flat face can cover them.
    /// </summary>
    private static readonly Vector3[] Wedge = [new(0, 0, 0), new(4, 0, 0), new(0, 0, 3), new(4, 0, 3), new(1, 2, 1), new(3, 2.1f, 1), new(1, 2, 2), new(3, 1.9f, 2)];

    private static readonly Dictionary<string, Func<Solid>> Shapes = new()
    {
        ["hull"] = () => Solid.Hull(Grey, .1f, Wedge),
        ["mirrored"] = () => Solid.Hull(Grey, .1f, Wedge).Mirrored(),
        ["loft"] = () => Solid.Loft(Grey, Solid.Ring(0, 0, 0, 2, 2), Solid.Ring(0, 1, 0, 3, 2), Solid.Ring(0, 2, 0, 1, 1)),
        ["prism"] = () => Solid.Prism(Grey, 7, 2, 1, 3, .2f),
        ["tube"] = () => Solid.Tube(Grey, t => .5f - .3f * t, 6, Solid.Curve(3, Vector3.Zero, new(2, 1, 0), new(3, 4, 1))),
        ["star"] = () => Solid.Extrude(Grey, 1, .05f, new(0, 2), new(.5f, .5f), new(2, 0), new(.5f, -.5f), new(0, -2), new(-.5f, -.5f), new(-2, 0), new(-.5f, .5f)),
        ["blade"] = () => Solid.Blade(Grey, .4f, .05f, t => 1 - .5f * t, Solid.Curve(3, Vector2.Zero, new(2, 1), new(4, 0))),
        ["plated"] = () => Solid.Box(Grey, .1f, default, new(4)).Plate(Vector3.UnitX, .4f, .3f).Plate(Vector3.UnitZ, .4f, -.5f).Groove(Vector3.UnitY, .5f, .2f),
        ["plain"] = () => Solid.Box(Grey, .1f, default, new(4, 2, 1)).RotZ(30).Add(Solid.Prism(Grey, 9, 1, .8f, 3, .1f).Move(6, 0, 0)).Plain(1),
        ["bent"] = () => Solid.Box(Grey, .1f, 0, 3, 0, 1, 6, 1).Bend(1, 12),
    };

    /// <summary>
    /// Taken from the keys, so a shape added to the table is tested without further changes.
    /// </summary>
    public static TheoryData<string> Names => [.. Shapes.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void ShapesAreClosedAndTheirFacesLookOutward(string name)
    {
        var mesh = Mesh.From(Shapes[name](), maxEdge: .7f);
        // The area vectors of a closed surface cancel out. A missing flat face would leave its own
        // area here.
        var sum = Vector3.Zero;
        float volume = 0, area = 0;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Indices[i]], mesh.Vertices[mesh.Indices[i + 1]], mesh.Vertices[mesh.Indices[i + 2]]);
            var face = Vector3.Cross(b.Position - a.Position, c.Position - a.Position) / 2;
            sum += face;
            area += face.Length();
            // Each triangle spans a pyramid with the origin, whose signed volume is a third of
            // height times area. Triangles that face the origin count as negative, so the sum is
            // right wherever the shape stands, and a shape turned inside out comes out below zero.
            volume += Vector3.Dot(a.Position, face) / 3;
            // In slivers smaller than this the direction is mostly rounding error.
            if (face.Length() > 1e-4f) Assert.True(Vector3.Dot(a.Normal, face) > 0);
        }
        Assert.True(volume > .5f, $"volume {volume}");
        // The limit grows with the surface: an area of 100 may be open by 0.2.
        Assert.True(sum.Length() < area * .002f, $"open by {sum}");
    }

    [Fact]
    public void NearlyParallelSidesDoNotShootOutIntoSpikes()
    {
        // Two long, almost flat roofs: made into one each, they would meet far beyond the points.
        Vector3[] points = [new(-5, 0, -1), new(-5, 0, 1), new(5, 0, -1), new(5, 0, 1), new(0, .5f, -1), new(0, .5f, 1), new(-5, .2f, 0), new(5, .2f, 0), new(0, -.5f, 0)];
        var corners = Solid.Hull(Grey, 0, points).Faces.SelectMany(f => f.Points).ToArray();
        // The points end at x = -5 and 5, so corners may stick out by 0.8 at most.
        Assert.All(corners, p => Assert.InRange(MathF.Abs(p.X), 0, 5.8f));
    }

    [Fact]
    public void FromAfarShapesKeepTheirSizeAndLightsStay()
    {
        var detailed = Solid.Box(Grey, .1f, default, new(8, 6, 4)).Plate(Vector3.UnitX, .5f, -.2f)
            .Add(Solid.Box(Grey, .02f, 0, 5, 0, .4f, .4f, .4f), Solid.Box(Grey with { Emission = .5f }, 0, 0, 7, 0, .2f, .2f, .2f));
        var plain = detailed.Plain(2);
        var box = plain.Faces.Where(f => f.Paint.Emission == 0).SelectMany(f => f.Points).ToArray();
        Assert.InRange(box.Max(p => p.X), 3.8f, 4.01f);
        // The box is 6 high and ends at y = 3. The little grey box around y = 5 would raise the
        // maximum, so it must be gone.
        Assert.InRange(box.Max(p => p.Y), 2.8f, 3.01f);
        // The glowing box is even smaller than the grey one that was dropped, yet all its six
        // sides have to stay.
        Assert.Equal(6, plain.Faces.Count(f => f.Paint.Emission > 0));
        Assert.True(plain.Faces.Count < 20);
    }

    [Fact]
    public void LetteringReadsFromLeftToRight()
    {
        // Whoever looks at the front of something has +x on the left: an L stands there and runs towards -x.
        var solid = Solid.Box(Grey, 0, default, new(4)).Decal(Vector3.UnitZ, new Paint(0xFF0000), "L", 2, .1f);
        var letter = solid.Faces.Where(f => f.Paint.Color.X > .9f).SelectMany(f => f.Points).ToArray();
        // Above y = 0.5 an L has only its stem, so this average is where the stem stands.
        float stem = letter.Where(p => p.Y > .5f).Average(p => p.X);
        // In a mirrored L the lowest x would be the edge of the stem itself, and the check below
        // would fail.
        float foot = letter.Min(p => p.X);
        Assert.True(foot < stem - .5f);
    }

    [Fact]
    public void AMotionPassesItsKeysAndNeverSwingsBeyondThem()
    {
        // The angle rests at 90 from 1 to 3. A smooth curve drawn simply through the keys would
        // tend to swing over on either side of that.
        var motion = new Motion([(0, []), (1, new Pose { ["arm"] = new(90, 0, 0) }), (3, new Pose { ["arm"] = new(90, 0, 0) }), (4, new Pose { ["arm"] = new(-20, 0, 0) })], loops: false);
        // For a turn about x, the quaternion's X is the sine of half the angle: 0.7071 gives 2 *
        // 45 = 90 degrees.
        float Angle(float time) => 2 * MathF.Asin(motion.Rotation("arm", time).X) * 180 / MathF.PI;
        Assert.Equal(90, Angle(1), .01f);
        Assert.Equal(-20, Angle(4), .01f);
        for (float time = 0; time <= 4; time += .05f) Assert.InRange(Angle(time), -20.01f, 90.01f);
        // The absolute value is needed because q and -q are the same rotation.
        foreach (var (time, rotation) in motion.Sampled("arm", 1 / 30f))
            Assert.True(MathF.Abs(Quaternion.Dot(rotation, motion.Rotation("arm", time))) > .99999f);
    }

    [Fact]
    public void ABakedModelIsTheSameEveryTime()
    {
        static byte[] Make()
        {
            var rig = new Rig();
            rig.Add("base", null, Vector3.Zero, Solid.Box(Grey, .1f, default, new(4)).Greeble(Vector3.UnitY, 6, .6f, 5, Grey));
            rig.Pair("arm*", "base", new(2, 0, 0), Solid.Prism(Grey, 6, .5f, .4f, 3, .1f).Move(2, 0, 0));
            return ContentFile.Write(rig.Build(2, 1));
        }
        byte[] first = Make();
        // Four more are made at the same time, so state shared between builds, such as a common
        // random generator, would show up as different bytes.
        Parallel.For(0, 4, _ => Assert.Equal(first, Make()));
    }
}
