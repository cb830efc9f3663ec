/*
 * Starts a level through PlayScene, lets it run until its things are in place, and then asks the
 * path manager for planes across the way, at places counted in thousandths of the path. Two tests
 * steer the robot with a scripted stick and check the camera or the boost; the others hold points
 * and sight lines against what stands on the level. At turns a thousandth and a sideways share
 * into a world point, and Things lists the shapes with the stretch on which each counts. The
 * game's state is static, so PlayScene.Start must come before anything is read.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Game2;

public class WayTests
{
    /// <summary>
    /// Houses may reach into the edge of the way, and a road may cross it on pillars; nothing stands in the middle of it.
    /// </summary>
    [Fact]
    public void NoHouseStandsInTheWayThroughTheCity()
    {
        PlayScene.Start(10);
        PlayScene.Step(300);
        var path = new MovementPathData();
        GameController.TheHeroScript!.CopyPathData(ref path);
        var table = GameController.CurrentStaticAndDynamic!;
        int[] places = GameController.StaticAndDynamicReferenceIndex!;
        // Gathers offenders instead of stopping at the first, so that a failure can name several,
        // each with its row and place.
        var inTheWay = new SortedSet<string>();
        for (int p = 0; p <= 980; p += 2)
        {
            GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref path, p / 1000f, 0);
            for (int row = 0; row < places.Length; row++)
            {
                // The table holds shares of the path from 0 to 1, hence the factor: a row from .25
                // to .3 is looked at only while p runs from 250 to 300.
                if (table[row].startingPercentage * 1000 > p || table[row].endingPercentage * 1000 < p) continue;
                var thing = GameController.DynamicObject[places[row]]!;
                if (thing.GetComponent<BuildingScript>() == null || thing.Name.StartsWith("Highway", StringComparison.Ordinal)) continue;
                if (thing.Components.OfType<BoxCollider>().Any(box => Holds(box.WorldBounds, path.pathPlane)))
                    inTheWay.Add($"{thing.Name} of row {row} at {p}");
            }
        }
        Assert.Empty(inTheWay);
        TestStorage.Forget();
    }

    /// <summary>
    /// Tunnels are as narrow as the way, and who is driven into their corners wants to see the tunnel, not what is behind its walls.
    /// </summary>
    [Theory]
    [InlineData(20, 368, 395, -1, 1)]
    [InlineData(20, 368, 395, 1, -1)]
    [InlineData(40, 295, 330, 1, 1)]
    public void TheCameraStaysInTheTunnelWithARobotInItsCorner(int level, int from, int to, int aside, int up)
    {
        PlayScene.Start(level);
        PlayScene.Until(() => GameController.Heros_Progression > 10 && GameController.Heros_Draw_Overlay);
        var hero = GameController.TheHeroScript!;
        var path = new MovementPathData();
        // The robot is set down ten thousandths early, at 358 for a start at 368, so that it is
        // already pressed into the corner when the measuring begins.
        GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref path, (from - 10) / 1000f, 0);
        // The robot leaps to another place here, so both path records have to look for their plane
        // from the beginning of the path again.
        hero.pathData.indexToLeftPathPlane = hero.pathDataInFront.indexToLeftPathPlane = 0;
        hero.Object.Position = path.pathPlane.planeCenter;
        Devices.Feed = new ScriptedHands($"stick {aside} {up} 3000");
        PlayScene.Until(() => GameController.Heros_Progression >= from && !GameController.TheCameraScript.JumpInProgress);
        while (GameController.Heros_Progression < to)
        {
            // Filled up before each step, so that what the robot loses at the walls can't add up
            // and end the run.
            GameController.Heros_Energy = 160;
            World.Step();
            ref readonly var way = ref hero.pathData.pathPlane;
            // Turned into the plane's own axes and stripped of its sign, the offset needs one
            // comparison per axis for both walls: with a radiusX of 100, -90 passes and -110
            // fails.
            var eye = Vector3.Abs(Vector3.Transform(GameController.TheCamera.Position - way.planeCenter, way.worldToLocalRotation));
            Assert.True(
                eye.X < way.radiusX && eye.Y < way.radiusY,
                $"It is at {eye} in a tunnel of {way.radiusX} by {way.radiusY}, at {GameController.Heros_Progression} thousandths.");
        }
        TestStorage.Forget();
    }

    /// <summary>
    /// Seen from above, all that counts is whether the robot is over the ring: however high it flies, the way leads it through.
    /// </summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void InSpaceRingsSpeedUpWhoeverIsOverThem(int up)
    {
        // Has to come before the level starts, so that chance plays out the same in each run; the
        // tests below count on five rings.
        SeededRandom.Shared = new SeededRandom(1);
        PlayScene.Start(0);
        PlayScene.Until(() => GameController.Heros_Progression > 10 && GameController.Heros_Draw_Overlay);
        var hero = GameController.TheHeroScript!;
        var rings = GameController.DynamicObject.OfType<SceneObject>().Where(o => o.IsActive && o.GetComponent<StargateScript>() != null)
            .OrderBy(o => o.Position.Z).ToList();
        Assert.Equal(5, rings.Count);
        foreach (var ring in rings)
        {
            // Each approach begins 1000 units before the ring and 180 above or below the origin,
            // with the stick held the same way.
            hero.Object.Position = new Vector3(ring.Position.X, up * 180, ring.Position.Z - 1000);
            Devices.Feed = new ScriptedHands($"stick 0 {up} 3000");
            // The condition does work too: whenever it is asked, it puts the robot back over the
            // ring's X and fills its energy, and it holds once the robot is 30 units past.
            PlayScene.Until(() =>
            {
                // Whatever attacks would push it aside.
                hero.Object.Position = hero.Object.Position with { X = ring.Position.X };
                GameController.Heros_Energy = 160;
                return hero.Object.Position.Z > ring.Position.Z + 30;
            });
            Assert.True(hero.Booster_Energy > 0, $"The ring at {ring.Position} didn't speed up the robot at {hero.Object.Position}.");
            // What is left of this boost must run out first, or it would pass for that of the next
            // ring.
            PlayScene.Until(() => hero.Booster_Energy <= 0);
        }
        TestStorage.Forget();
    }

    /// <summary>
    /// Tries five points across the middle half of the way, at the height of its centre: with a
    /// radiusX of 200 they lie at -100, -50, 0, 50 and 100. A box that only reaches in from the
    /// edge holds none of them.
    /// </summary>
    private static bool Holds(in Bounds box, in MovementPathPlane plane)
    {
        for (float aside = -0.5f; aside <= 0.5f; aside += 0.25f)
        {
            var place = plane.planeCenter + Vector3.Transform(new Vector3(aside * plane.radiusX, 0, 0), plane.localToWorldRotation);
            // How far the point lies beyond the box on each axis. It is inside only if all three
            // are negative: with an extent of 10, a distance of 4 gives -6 and one of 12 gives 2.
            // A point on a face counts as outside.
            var off = Vector3.Abs(place - box.Center) - box.Extents;
            if (MathF.Max(off.X, MathF.Max(off.Y, off.Z)) < 0) return true;
        }
        return false;
    }

    /// <summary>
    /// Whoever lets go of the stick isn't flown into rocks, ships, towers or lines: all of them stand beside the way, or above or below it.
    /// </summary>
    [Theory]
    [MemberData(nameof(PlayScene.Worlds), MemberType = typeof(PlayScene))]
    public void NothingStandsInTheFlightLine(int level)
    {
        // Where the way ends, the boss waits.
        const int last = 968;
        PlayScene.Start(level);
        PlayScene.Step(200);
        var things = Things(last);
        var inTheWay = new SortedSet<string>();
        // Shares of the half width and half height, not units: the middle line, and one line to
        // each side of it, above it and below it.
        Vector3[] asides = [new(0, 0, 0), new(.2f, 0, 0), new(-.2f, 0, 0), new(0, .25f, 0), new(0, -.25f, 0)];
        for (int p = 1; p < last; p++)
        {
            foreach (var aside in asides)
            {
                Vector3 from = At(p, aside), to = At(p + 1, aside);
                // The box around this short piece of the line is a cheap test that spares most
                // shapes the look at their triangles. Each piece ends where the next begins, so
                // the line has no gaps.
                var box = new Bounds((from + to) / 2, Vector3.Abs(to - from) / 2);
                foreach (var (shape, bounds, _, first, end) in things)
                {
                    if (p < first || p > end || !box.Touches(bounds)) continue;
                    if (Sight.IsBlocked(shape, from, to)) inTheWay.Add($"{shape.Object.Root.Name} at {p}");
                }
            }
        }
        Assert.Empty(inTheWay);
        TestStorage.Forget();
    }

    /// <summary>Whoever comes along the way sees a gun before it has him: no rock, tower or tent stands before it all the time.</summary>
    [Theory]
    [MemberData(nameof(PlayScene.Worlds), MemberType = typeof(PlayScene))]
    public void NothingHidesAGun(int level)
    {
        PlayScene.Start(level);
        PlayScene.Step(200);
        var things = Things(1000);
        var table = GameController.CurrentStaticAndDynamic!;
        int[] places = GameController.StaticAndDynamicReferenceIndex!;
        int guns = 0;
        for (int row = 0; row < places.Length; row++)
        {
            // A row without an object has a negative index or an empty place.
            if (places[row] < 0 || GameController.DynamicObject[places[row]] is not { } gun) continue;
            // Those in the tube hang on the posts that hide them.
            if (!gun.Components.Any(c => c is GunTurret and not L5TunnelShooterScript or LaserLauncherScript or MissileLauncherScript or ToweLaserScript)) continue;
            var head = gun.Position + new Vector3(0, 70, 0);
            var before = new SortedSet<string>();
            // The look at a gun runs over 110 thousandths from where its row starts, 250 to 359
            // for .25. It ends below 999, because the direction of flight needs the next
            // thousandth as well.
            int looks = 0, seen = 0, start = (int)(table[row].startingPercentage * 1000);
            for (int p = start; p < Math.Min(start + 110, 999); p++)
            {
                Vector3 eye = At(p, Vector3.Zero), ahead = Vector3.Normalize(At(p + 1, Vector3.Zero) - eye), to = head - eye;
                // Only places from 350 to 2000 units away count, and only if the gun lies within
                // about 37 degrees of the direction of flight, whose cosine is .8.
                if (to.Length() is < 350 or > 2000 || Vector3.Dot(Vector3.Normalize(to), ahead) < .8f) continue;
                looks++;
                var box = new Bounds((eye + head) / 2, Vector3.Abs(to) / 2);
                // Find gives an empty tuple if nothing matches, so a Root of null means a free
                // view. The gun's own shapes are left out, or it would hide itself.
                var hiding = things.Find(
                    thing => thing.Root != gun && box.Touches(thing.Bounds) && Sight.IsBlocked(thing.Shape, eye, head)).Root;
                if (hiding == null) seen++;
                else before.Add(hiding.Name);
            }
            // A third of the looks must be free: 10 of 30 will do, 9 won't. A gun without any
            // looks passes here, but isn't counted below.
            Assert.True(
                seen * 3 >= looks,
                $"{gun.Name} of row {row} is seen from {seen} of {looks} places; before it stands {string.Join(", ", before)}.");
            if (looks > 0) guns++;
        }
        // Without this the test would also pass on a level where no gun was ever looked at.
        Assert.True(guns > 2, $"{guns} guns on the way");
        TestStorage.Forget();
    }

    /// <summary>All that stands on a level, and from where to where it does.</summary>
    private static List<(MeshRenderer Shape, Bounds Bounds, SceneObject Root, int From, int To)> Things(int last)
    {
        var table = GameController.CurrentStaticAndDynamic!;
        int[] places = GameController.StaticAndDynamicReferenceIndex!;
        var things = new List<(MeshRenderer, Bounds, SceneObject, int, int)>();
        void Add(SceneObject thing, int from, int to)
        {
            var shapes = new List<MeshRenderer>();
            thing.GetComponentsInChildren(shapes);
            // One entry per renderer, with bounds as they are now: what moves or appears later
            // isn't followed. The root goes along to name the thing and to tell a gun from its
            // cover.
            foreach (var shape in shapes) things.Add((shape, shape.WorldBounds, thing, from, to));
        }
        for (int row = 0; row < places.Length; row++)
        {
            int start = (int)(table[row].startingPercentage * 1000);
            // Each row counts for at least 100 thousandths: one from 300 to 320 is kept until 400,
            // one from 300 to 450 until 450.
            if (places[row] >= 0)
                Add(GameController.DynamicObject[places[row]]!, start, Math.Max((int)(table[row].endingPercentage * 1000), start + 100));
        }
        // What stands in the scene without a row counts from 0 to last. Objects of the table are
        // left out here, as they would otherwise count beyond their own stretch.
        foreach (var root in World.Roots)
        {
            // One flies through rings.
            if (root.IsActive && root != GameController.SkySphere && root != GameController.TheHeros
                && !root.Components.Any(c => c is StargateScript) && !GameController.DynamicObject.Contains(root))
            {
                Add(root, 0, last);
            }
        }
        return things;
    }

    /// <summary>
    /// Takes aside in shares of the plane's radii, so 1 is the edge: an X of .2 with a radiusX of
    /// 300 lies 60 units beside the middle. Z has no effect.
    /// </summary>
    private static Vector3 At(int progression, Vector3 aside)
    {
        var place = default(MovementPathData);
        GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref place, progression / 1000f, 0);
        ref readonly var plane = ref place.pathPlane;
        return plane.planeCenter + Vector3.Transform(aside * new Vector3(plane.radiusX, plane.radiusY, 0), plane.localToWorldRotation);
    }
}
