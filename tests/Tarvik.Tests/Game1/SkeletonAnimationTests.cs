/*
 * Tests how Tvk1Anime turns frame numbers into the pose of a skeleton. QuarterTurn writes a small
 * animation file in memory, and Player installs it, builds a skeleton from a model with one part
 * and joins the two. The tests choose a range of frames, advance it with next_animation and read
 * the angle through Heading.
 */
using System.Text;
using Tarvik.Engine;

namespace Tarvik.Tests.Game1;

public class SkeletonAnimationTests
{
    /// <summary>One part, "ARM", that turns a quarter about y between the frames 100 and 200.</summary>
    private static byte[] QuarterTurn()
    {
        var file = new MemoryStream();
        var w = new BinaryWriter(file);
        w.Write(1);
        w.Write(201);
        // Written as raw bytes, because BinaryWriter puts a length before a string and the name
        // field is 32 bytes wide. The whole file comes to 144 bytes: 44 up to here and the count,
        // 24 for each of four keys, and 4 at the end.
        w.Write(Encoding.ASCII.GetBytes("ARM".PadRight(32, '\0')));
        w.Write(4);
        foreach (var (from, to, angle) in ((float, float, float)[])[(0, 100, 0), (100, 200, 0), (200, 300, 90), (300, 400, 90)])
        {
            w.Write(from);
            w.Write(to);
            var q = Maths.Euler(0, angle, 0);
            // Y is stored with its sign turned. The tests expect a heading of +90, so loading has
            // to turn it back.
            foreach (float part in (float[])[q.X, -q.Y, q.Z, q.W]) w.Write(part);
        }
        w.Write(0);
        return file.ToArray();
    }

    private static GV.DATA_ANIME Player()
    {
        World.Clear(survivorsToo: true);
        var mesh = new Mesh(new MeshData([default, default, default], [0, 1, 2], [new SubMesh(0, 3, SurfaceKind.Solid)]));
        var model = new SceneObject("model");
        new SceneObject("arm", model).AddComponent(new MeshRenderer(mesh));
        // The order matters: slot 1 is filled here and read two lines on, and the player is set up
        // last, from a skeleton that already has its animation. The object is "arm" and the file
        // says "ARM", yet they must find each other.
        Tvk1Anime.installe_anime(QuarterTurn(), 1);
        var skeleton = Tvk1Anime.BuildSkx(model);
        Tvk1Anime.assigne_animation_skeleton(GV.Liste_Struct_Anime[1]!, skeleton);
        var player = new GV.DATA_ANIME();
        Tvk1Anime.init_animation(player, skeleton);
        return player;
    }

    private static float Heading(GV.DATA_ANIME player)
    {
        // Reading the angle without this would give the pose of an earlier frame.
        Tvk1Anime.apply_animation(player);
        return player.skeleton.Ox[0].T.LocalEuler.Y;
    }

    [Fact]
    public void PartsTurnWithTheFrames()
    {
        var player = Player();
        Assert.Equal(0, Tvk1Anime.find_numero_objet_by_name_skeleton("ARM", player.skeleton));
        Assert.Equal("model", player.skeleton.Ox[0].Parent);
        Tvk1Anime.choose_animation(player, 100, 200, 100, 0.5f, 0);
        // 100 steps of 0.5 lead from frame 100 to 150, halfway from 0 to 90 degrees. 99 more reach
        // 199.5, and the next one arrives at 200, which wraps to 100 and counts a cycle.
        for (int i = 0; i < 100; i++) Tvk1Anime.next_animation(player);
        Assert.Equal(45, Heading(player), 0.5f);
        for (int i = 0; i < 99; i++) Tvk1Anime.next_animation(player);
        Assert.Equal(0, player.nb_cycle_animation);
        Tvk1Anime.next_animation(player);
        Assert.Equal(1, player.nb_cycle_animation);
        Assert.Equal(100, player.key_current);
    }

    [Fact]
    public void ACrossFadeHoldsTheFirstFrameUntilItEnds()
    {
        var player = Player();
        Tvk1Anime.choose_animation(player, 200, 201, 200, 0.5f, 0);
        Assert.Equal(90, Heading(player), 0.5f);
        // A fade of 6 at a speed of 0.5 takes 12 steps. The sixth is midway between the old 90
        // degrees and the new 0, and the thirteenth is the first to move the frame.
        Tvk1Anime.choose_animation(player, 100, 200, 100, 0.5f, -6);
        Assert.Equal(90, Heading(player), 0.5f);
        for (int i = 1; i <= 12; i++)
        {
            Tvk1Anime.next_animation(player);
            Assert.Equal(100, player.key_current);
            if (i == 6) Assert.Equal(45, Heading(player), 0.5f);
        }
        Tvk1Anime.next_animation(player);
        Assert.Equal(100.5f, player.key_current);
    }

    [Fact]
    public void FramesBeyondTheEndShowTheLastPose()
    {
        var player = Player();
        // The last key ends at 400, so 900 lies beyond all of them.
        Tvk1Anime.choose_animation(player, 900, 1000, 900, 1, 0);
        Assert.Equal(90, Heading(player), 0.5f);
    }
}
