/*
 * Tests whether the traps and minions of game one's courses give the player a fair game. The first
 * test reads the traps of a started level, hands them as targets and hazards to PlayableCourse and
 * expects no faults. The second lets a pilot fly the level and counts the minions that die against
 * the scenery. Both load real models, since collision spheres and jets hang on their parts.
 */
using System.Numerics;
using Tarvik.Content;
using Tarvik.Driver;
using Tarvik.Engine;
using Tarvik.Tests.Shared;
using static Tarvik.Tests.Game1.ObjectListTests;
using SBIRES_STRUCTURE = Tarvik.Tvk1Insert.SBIRES_STRUCTURE;
using TRAP_STRUCTURE = Tarvik.Tvk1Insert.TRAP_STRUCTURE;

namespace Tarvik.Tests.Game1;

/// <summary>Whatever stands on game one's courses can be hit, dodged and met.</summary>
[Collection("World")]
public class PlayableCourseTests
{
    private const int Turret = 0;
    private const int Jets = 1;
    private const ushort Scenery = 0x8000;

    /// <summary>The robot keeps away from the walls.</summary>
    private const float Wall = 10;

    private static readonly Lazy<ContentStore> Models = new(static () =>
        BuiltContent.Of(
            ["heros1prefab", "Heros_ani", "trap0prefab", "trap1prefab", .. Enumerable.Range(1, 12).Select(i => $"tvk1enemy{i}prefab")]));

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void TurretsCanBeHitAndJetsBurnInTheWay(int level)
    {
        LevelScene.Start(level, content: Models.Value);
        // In the light, all offer themselves to the lock-on.
        GV.Current_Master_Track_RGB = Color.White;
        Walk();
        var course = CourseModule.All[level];
        // Tells the checker where the robot can be: held 10 units inside the walls of the section,
        // approaching along Z. A line is free if none of its 40 sample points comes within 2 units
        // of an obstacle; the end point itself is not sampled.
        var playable = new PlayableCourse
        {
            Nearest = p =>
            {
                var s = course.SectionAt(p.Z);
                return new Vector3(Math.Clamp(p.X, s.Left + Wall, s.Right - Wall), Math.Clamp(p.Y, s.Bottom + Wall, s.Top - Wall), p.Z);
            },
            Before = (p, distance) => p - new Vector3(0, 0, distance),
            IsFree = (from, to) =>
                Array.TrueForAll(
                    course.Obstacles, o => !Enumerable.Range(0, 40).Any(i => o.DistanceTo(Vector3.Lerp(from, to, i / 40f)) < 2)),
        };
        foreach (var trap in All<TRAP_STRUCTURE>())
        {
            string name = $"trap {trap.Type} at {trap.script.Object.Position}";
            if (trap.Type == Turret)
            {
                // The spheres are moved from their part into the world, so they can be compared
                // with the point that the lock-on aims at.
                playable.Targets.Add(
                    new(
                        name,
                        [.. trap.Objet_Collision_Defensive!.Liste_Objet.Select(s => (s.Objet3D!.T.TransformPoint(s.Center), s.Radius))],
                        trap.Lock.pos_univers));
            }
            // The flames climb that high.
            if (trap.Type == Jets)
            {
                // One sphere of radius 30 for each of the five jets, its centre 70 above the
                // nozzle.
                playable.Hazards.Add(
                    new(name, [.. Enumerable.Range(0, 5).Select(i => trap.o.Ox[i].T.Position + new Vector3(0, 70, 0))], 30));
            }
        }
        // Without this, a level with nothing to check would pass unnoticed.
        Assert.NotEmpty(playable.Targets.Cast<object>().Concat(playable.Hazards));
        var faults = playable.Faults();
        Assert.True(faults.Count == 0, string.Join("; ", faults));
    }

    /// <summary>Minions that crash before anybody could shoot at them are none.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void MinionsFindTheirWay(int level)
    {
        LevelScene.Start(level, content: Models.Value);
        Devices.Feed = new Game1Pilot();
        // What was seen of a minion in the step before: its age, whether it lived and whether it
        // touched the scenery.
        var known = new Dictionary<object, (int Age, bool Lives, bool HasCrashed)>();
        int born = 0, crashed = 0;
        // Ends after 9000 steps, or sooner when the boss appears and its energy is no longer
        // negative.
        for (int i = 0; i < 9000 && GV.Boss_Energie < 0; i++)
        {
            GV.The_Heros_Data.Energie = GV.The_Heros_Data.Energie_Nb;
            World.Step();
            foreach (var minion in All<SBIRES_STRUCTURE>())
            {
                // A record may be used again for a new minion. Its age tells: if it has not grown
                // since the last step, this is another one and counts as born.
                bool isKnown = known.TryGetValue(minion, out var before) && minion.LifeTimeCpt > before.Age;
                bool lives = minion.Etat != GV.ETAT_SBIRE_MORT;
                if (!isKnown) born++;
                else if (before.Lives && !lives && before.HasCrashed) crashed++;
                var body = minion.Objet_Collision_Defensive;
                // Stored after the comparison above, which needs the old values: a crash is a
                // death in the step after contact with the scenery.
                known[minion] = (minion.LifeTimeCpt, lives, body.Flag_Collision != 0 && body.Flag_Qui == Scenery);
            }
        }
        // One in ten may crash: of 30 born, 3 pass and 4 fail.
        Assert.True(crashed <= born * 0.1f, $"{crashed} of {born} crashed");
    }
}
