/*
 * Loads each course's rail, collision spheres and ground into the game's static tables and asks
 * the game's own path, collision and ground routines about them. The tests go through Load first,
 * because Tvk1Zonex, Tvk1Collisio and the path in GV answer for whichever course was installed
 * last. Most then walk along z, let Find_Current_Path choose the section there and compare it with
 * fixed limits or with the course's own functions. The long walks gather their faults in a list,
 * so that one failure names every bad depth.
 */
using System.Numerics;
using Tarvik.Content;

namespace Tarvik.Tests.Game1;

/// <summary>Flies through the data of every course as the game reads it.</summary>
public class CourseTests
{
    /// <summary>
    /// Path, spheres and ground get the same factor, so that they lie in one space. The answers are
    /// compared unscaled with the course's own numbers.
    /// </summary>
    private const float Scale = 0.01f;

    /// <summary>Room that a robot takes up round its middle.</summary>
    private const float Body = 10.24f;

    /// <summary>
    /// Indices into CourseModule.All, counted from zero.
    /// </summary>
    public static TheoryData<int> Levels => [0, 1, 2, 3, 4, 5];

    /// <summary>
    /// Replaces the installed tables with those of one course and returns that course, so that a
    /// test can hold the game's answers against its source.
    /// </summary>
    private static Course Load(int level)
    {
        var course = CourseModule.All[level];
        Tvk1Zonex.Install_Path(CourseData.Rail(course), Scale);
        Tvk1Collisio.installe_sphere_decor(CourseData.Spheres(course), Scale);
        Tvk1Zonex.installe_zonex(CourseData.Ground(course), Scale);
        return course;
    }

    /// <summary>
    /// Moves a body of the robot's size down the middle of the path, one unit at a time. Each step
    /// checks the size of the section, the height above the ground and the collision spheres.
    /// </summary>
    [Theory]
    [MemberData(nameof(Levels))]
    public void TheLineIsFreeFromEndToEnd(int level)
    {
        var course = Load(level);
        var faults = new List<string>();
        var robot = Tvk1Collisio.request_objet_collision_directe(Body, GV.TEXTURE_fer);
        // Passed by reference and kept from step to step. If it holds 0xFFFF after the call there
        // is no ground under the point, and the height that came back is not looked at.
        ushort zone = 0xFFFF;
        for (float z = 0; z < course.Length; z++)
        {
            Tvk1Zonex.Find_Current_Path(z);
            var path = GV.Current_Path;
            // At least 100 wide and 60 high; exactly 100 by 60 still passes.
            if (path.Haut_Droite.X - path.Haut_Gauche.X < 100 || path.Haut_Gauche.Y - path.Bas_Gauche.Y < 60) faults.Add($"{z}: narrow");
            float ground = Tvk1Zonex.get_info_zonex(path.Centre.X, z, ref zone);
            if (zone == 0xFFFF) faults.Add($"{z}: no ground");
            else if (path.Centre.Y - ground < 16) faults.Add($"{z}: {path.Centre.Y - ground} above the ground");
            // The order matters: place the body, record it, resolve it against the scenery, then
            // clear the list so that bodies don't pile up over thousands of steps. The result is
            // read from the robot itself, after the list is cleared.
            robot.Liste_Objet[0].DirectPos = path.Centre;
            Tvk1Collisio.record_objet_collision_defensive(robot);
            Tvk1Collisio.resoud_objet_collision_decor();
            Tvk1Collisio.clear_liste_objet_collision();
            if (robot.Flag_Collision != 0) faults.Add($"{z}: something in the way");
        }
        Assert.Empty(faults);
    }

    /// <summary>Whoever holds the stick to one side flies along the wall: a pillar there would throw the robot back for ever.</summary>
    [Theory]
    [MemberData(nameof(Levels))]
    public void NothingStandsInTheWayAlongTheWalls(int level)
    {
        var course = Load(level);
        var faults = new List<string>();
        var robot = Tvk1Collisio.request_objet_collision_directe(5, GV.TEXTURE_fer);
        // Stops where the arena's circle begins: a pivot at 9990 with radius 300 ends the walk at
        // 9690. Without an arena the difference is null, and the whole length is flown.
        for (float z = 0; z < (course.Arena?.Pivot.Z - course.Arena?.Radius ?? course.Length); z++)
        {
            Tvk1Zonex.Find_Current_Path(z);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                float wall = side < 0 ? GV.Current_Path.Haut_Gauche.X : GV.Current_Path.Haut_Droite.X;
                foreach (float height in (ReadOnlySpan<float>)[GV.Current_Path.Centre.Y, GV.Current_Path.Haut_Gauche.Y - 5.12f])
                {
                    // Subtracting side times 5.12 moves the body inwards from either wall: a left
                    // wall at -60 gives -54.88, a right wall at 60 gives 54.88. It is tried at the
                    // height of the centre and just below the top.
                    robot.Liste_Objet[0].DirectPos = new Vector3(wall - side * 5.12f, height, z);
                    Tvk1Collisio.record_objet_collision_defensive(robot);
                    Tvk1Collisio.resoud_objet_collision_decor();
                    Tvk1Collisio.clear_liste_objet_collision();
                    if (robot.Flag_Collision != 0) faults.Add($"{z} {(side < 0 ? "left" : "right")} at {height}");
                }
            }
        }
        Assert.True(faults.Count == 0, string.Join("; ", faults));
    }

    /// <summary>
    /// Centres must strictly advance in z, and each section may turn by at most 22 sideways and 25
    /// up or down. The loop starts at 1 because each section is compared with the one before it.
    /// </summary>
    [Theory]
    [MemberData(nameof(Levels))]
    public void SectionsFollowEachOtherInGentleBends(int level)
    {
        Load(level);
        for (int i = 1; i < GV.Nb_Path; i++)
        {
            Assert.True(GV.Liste_Path[i].Centre.Z > GV.Liste_Path[i - 1].Centre.Z);
            Assert.InRange(MathF.Abs(Tvk1Camera.calcul_delta_angle(GV.Liste_Path[i].Angle_Y)), 0, 22);
            Assert.InRange(MathF.Abs(Tvk1Camera.calcul_delta_angle(GV.Liste_Path[i].Angle_X)), 0, 25);
        }
    }

    /// <summary>
    /// Compares the installed ground table with the heights that the course itself states, first at
    /// the fixtures and then on a grid over the whole way.
    /// </summary>
    [Theory]
    [MemberData(nameof(Levels))]
    public void TheGroundOfTheGameIsTheOneThatIsSeen(int level)
    {
        var course = Load(level);
        foreach (var f in course.Fixtures)
        {
            // Only fixtures with a pad are held to their stated ground, and more strictly (0.5)
            // than the open ground below (4).
            if (f.Pad == 0) continue;
            ushort zone = 0xFFFF;
            Assert.Equal(f.Ground, Tvk1Zonex.get_info_zonex(f.X, f.Z, ref zone), 0.5f);
        }
        // The fourth course ends at a cliff, where heights between two measured rows say nothing.
        float end = level == 3 ? 6150 : course.Length;
        // Rows lie at 25, 155, 285 and so on; across each, the samples are a quarter of the
        // section's Half apart, from its left edge to its right.
        for (float z = 25; z < end; z += 130)
        {
            var section = course.SectionAt(z);
            for (float x = section.Left; x <= section.Right; x += section.Half / 4)
            {
                ushort zone = 0xFFFF;
                Assert.Equal(course.GroundAt(x, z), Tvk1Zonex.get_info_zonex(x, z, ref zone), 4f);
            }
        }
    }

    /// <summary>What the level scripts need: at this percentage the robot must not have come farther than to that depth.</summary>
    [Theory]
    [InlineData(0, 88, 9690)]
    [InlineData(1, 90, 9560)]
    [InlineData(2, 87, 10527)]
    [InlineData(3, 91, 6200)]
    [InlineData(4, 81, 4366)]
    [InlineData(5, 94, 10530)]
    public void TheBossIsMetBeforeTheArenaStopsTheRobot(int level, int percent, float depth)
    {
        // For level 0, progress at depth 9690 must already read 88 percent or more. If it read
        // less there, a script step that waits for 88 could still be waiting when the robot stops.
        Load(level);
        Assert.True(Tvk1Zonex.get_percentage_progression(new Vector3(0, 0, depth)) >= percent);
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void TheArenaIsWideEnoughToCircle(int level)
    {
        // A course without an arena passes with nothing checked. Load still has to run, since the
        // loop below reads the installed path.
        if (Load(level).Arena is not { } arena) return;
        // A larger circle needs more room: radius 350 asks for 160 to either side of the pivot,
        // radius 300 for 135.
        float half = arena.Radius > 320 ? 160 : 135;
        for (float z = arena.Pivot.Z - arena.Radius; z < arena.Pivot.Z; z += 50)
        {
            Tvk1Zonex.Find_Current_Path(z);
            Assert.True(
                GV.Current_Path.Haut_Gauche.X <= arena.Pivot.X - half && GV.Current_Path.Haut_Droite.X >= arena.Pivot.X + half, $"{z}");
        }
    }

    /// <summary>The introduction circles the robot, and the camera comes from the upper left.</summary>
    [Theory]
    [MemberData(nameof(Levels))]
    public void TheStartIsFree(int level)
    {
        var course = Load(level);
        var start = course.CenterAt(0);
        for (float t = 0; t <= 1; t += 0.05f)
        {
            // The first point runs from the start to 100 left and 100 up. The second circles at
            // radius 22, 22 below the start; t * 7 reaches 7 radians, a little more than a full
            // turn.
            foreach (var point in (Vector3[])[start + t * new Vector3(-100, 100, 0), start + 22 * new Vector3(MathF.Cos(t * 7), -1, MathF.Sin(t * 7))])
            {
                Assert.True(point.Y > course.GroundAt(point.X, point.Z) + 4);
                Assert.All(course.Obstacles, o => Assert.True(o.DistanceTo(point) > 20));
            }
        }
    }
}
