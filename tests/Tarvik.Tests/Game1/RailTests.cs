/*
 * Checks how Tvk1Zonex finds the course section and the ground height for a position. xUnit builds
 * a new instance for each case, so the constructor installs the rail and the ground of one small
 * bend before it. This matters because the results live in static fields of GV, and some tests
 * overwrite them. The first tests go along the depth Z, the later ones ask for ground, down to a
 * single zone built by hand.
 */
using System.Numerics;
using Tarvik.Content;

namespace Tarvik.Tests.Game1;

public class RailTests
{
    private const ushort None = 0xFFFF;

    /// <summary>Bends to the right after 100 units, on ground that rises toward the right.</summary>
    private static readonly Course Bend = new("Bend", [new(0, 0, 0, 40, 100, 60), new(100, 0, 0, 40, 100, 60), new(200, 50, 0, 40, 100, 60)])
    {
        Relief = (aside, _) => aside * 0.1f,
    };

    public RailTests()
    {
        Tvk1Zonex.Install_Path(CourseData.Rail(Bend), 0.01f);
        Tvk1Zonex.installe_zonex(CourseData.Ground(Bend), 0.01f);
    }

    /// <summary>
    /// A depth of exactly 50 still counts to section 0, and 51 to section 1. Depths off either end
    /// are clamped, so 999 answers like 200.
    /// </summary>
    [Theory]
    [InlineData(-20, 0, 0)]
    [InlineData(0, 0, 0)]
    [InlineData(30, 0, 30)]
    [InlineData(50, 0, 50)]
    [InlineData(51, 1, 51)]
    [InlineData(200, 4, 200)]
    [InlineData(999, 4, 200)]
    public void ASectionIsFoundAtEveryDepth(float z, int index, float centre)
    {
        Assert.Equal(index, Tvk1Zonex.Find_Current_Path(z));
        Assert.Equal(centre, GV.Current_Path.Centre.Z, 0.01f);
        Assert.Equal(40, GV.Current_Path.Centre.Y, 0.01f);
    }

    /// <summary>
    /// The course is straight up to 100, then shifts 50 aside over the next 100, about 27 degrees.
    /// The last section has none after it to aim at and carries the heading of the one before.
    /// </summary>
    [Fact]
    public void TheHeadingIsThatOfTheSectionBefore()
    {
        Tvk1Zonex.Find_Current_Path(100);
        Assert.Equal(0, GV.Current_Path.Angle_Y, 0.01f);
        Tvk1Zonex.Find_Current_Path(101);
        Assert.InRange(GV.Current_Path.Angle_Y, 5, 45);
        Assert.Equal(GV.Liste_Path[^2].Angle_Y, GV.Liste_Path[^1].Angle_Y);
    }

    [Fact]
    public void ProgressStaysBetween0And99()
    {
        Assert.Equal(0, Tvk1Zonex.get_percentage_progression(new Vector3(0, 0, -50)));
        Assert.Equal(50, Tvk1Zonex.get_percentage_progression(new Vector3(0, 0, 101)));
        Assert.Equal(99, Tvk1Zonex.get_percentage_progression(new Vector3(0, 0, 5000)));
    }

    [Fact]
    public void TheGroundIsFoundAndRemembered()
    {
        ushort zone = None;
        Assert.Equal(4, Tvk1Zonex.get_info_zonex(40, 50, ref zone), 0.1f);
        Assert.NotEqual(None, zone);
        ushort found = zone;
        Assert.Equal(4.2f, Tvk1Zonex.get_info_zonex(42, 51, ref zone), 0.1f);
        Assert.Equal(found, zone);
    }

    [Fact]
    public void BesideTheGridThereIsNoGround()
    {
        foreach (var (x, z) in ((float, float)[])[(90000, 0), (0, -90000), (0, 90000)])
        {
            // The stale index must be overwritten with None, not left for the next lookup to start
            // from.
            ushort zone = 3;
            Assert.Equal(30, Tvk1Zonex.get_info_zonex(x, z, ref zone));
            Assert.Equal(None, zone);
        }
        // Right in its last corner the next cell isn't there any more.
        GV.Zonex_Offset = GV.Zonex_Offset[..^(GV.Zone_Largeur_Nb_Case + 1)];
        ushort corner = None;
        Tvk1Zonex.get_info_zonex(GV.Zone_X_Max * 0.01f, GV.Zone_Z_Max * 0.01f, ref corner);
        Assert.Equal(None, corner);
    }

    [Fact]
    public void AZoneReachesALittleBeyondItsEdges()
    {
        GV.Zonex_Vertex = [new(0, 100, 1000), new(400, 300, 1000), new(400, 300, 0), new(0, 100, 0)];
        // V[0] keeps its default 0, so the corners take the four vertices in order. Height climbs
        // from 100 to 300 over 400 units of X: at 200 it is 100 + 200 * 200 / 400 = 200. At -2 and
        // 402 the edge height still answers, at 403 nothing does.
        var zone = new GV.ZONEX { V = { [1] = 1, [2] = 2, [3] = 3 } };
        const float off = -1000000;
        Assert.Equal(100, Tvk1Zonex.test_avec_zonex(zone, -2, 500));
        Assert.Equal(200, Tvk1Zonex.test_avec_zonex(zone, 200, 500));
        Assert.Equal(300, Tvk1Zonex.test_avec_zonex(zone, 402, 500));
        Assert.Equal(off, Tvk1Zonex.test_avec_zonex(zone, 403, 500));
        Assert.Equal(off, Tvk1Zonex.test_avec_zonex(zone, 200, 1001));
        Assert.Equal(off, Tvk1Zonex.test_avec_zonex(zone, 200, -1));
        // At the far edge only its first corner answers; the next zone takes over there.
        Assert.Equal(100, Tvk1Zonex.test_avec_zonex(zone, 1, 1000));
        Assert.Equal(off, Tvk1Zonex.test_avec_zonex(zone, 200, 1000));
    }
}
