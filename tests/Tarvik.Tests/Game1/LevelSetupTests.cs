/*
 * Checks how a level is set up and taken down: fog and snow by place on the course, the stock of
 * minions, clean removal, and the faults that Build reports in a level's data. The first tests
 * start a real level and use PlaceAt to jump along it, then step the world and read the result.
 * The last one builds altered copies of SeaLevel.Level and expects each to be refused with a
 * message that names the fault.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Game1;

[Collection("World")]
public class LevelSetupTests
{
    /// <summary>
    /// Both fog distances move by 50 a step: after 4 steps near has gone from -200 to -400 and far
    /// from 1600 to 1800. After 18 steps far has gained 900 and stays at 2500.
    /// </summary>
    [Fact]
    public void FogEasesFromSectorToSector()
    {
        LevelScene.Start(level: 2);
        var camera = Tvk1Camera.The_Camera;
        Assert.Equal((-200, 1600), (camera.Fog_NEAR, camera.Fog_FAR));
        PlaceAt(percent: 80);
        LevelScene.Step(4);
        Assert.Equal((-400, 1800), (camera.Fog_NEAR, camera.Fog_FAR));
        LevelScene.Step(14);
        Assert.Equal(2500, camera.Fog_FAR);
        LevelScene.Step(1);
        Assert.Equal(2500, RenderSettings.FogEnd);
    }

    /// <summary>
    /// The intensity is about 0.25 after 60 steps. At that rate 150 steps would give more than 0.6,
    /// so the 0.5 at the end is its limit.
    /// </summary>
    [Fact]
    public void SnowFallsOutsideTheTunnelOnly()
    {
        LevelScene.Start(level: 3);
        LevelScene.Step(60);
        Assert.Equal(0, GV.SnowIntensity);
        PlaceAt(percent: 10);
        LevelScene.Step(60);
        Assert.Equal(0.25f, GV.SnowIntensity, 2);
        LevelScene.Step(90);
        Assert.Equal(0.5f, GV.SnowIntensity);
    }

    /// <summary>
    /// GetSbire hands out an object that is not active, so each must be activated before the next
    /// is asked for. The ninth request gets null until one of the eight is switched off, and then
    /// that same object comes back.
    /// </summary>
    [Fact]
    public void EightMinionsOfAKindAreThereAtOnce()
    {
        LevelScene.Start();
        var taken = new HashSet<SceneObject>();
        for (int i = 0; i < 8; i++)
        {
            var minion = Tvk1Dynamic.GetSbire(GV.Sbire_MINE)!;
            minion.SetActive(true);
            Assert.True(taken.Add(minion));
        }
        Assert.Null(Tvk1Dynamic.GetSbire(GV.Sbire_MINE));
        taken.First().SetActive(false);
        Assert.Same(taken.First(), Tvk1Dynamic.GetSbire(GV.Sbire_MINE));
        Assert.Contains("enemy9", Tvk1Dynamic.GetSbire(GV.Sbire_BOOMERANG)!.Name);
    }

    /// <summary>
    /// After 300 steps of play, free and init must bring back the same number of root objects and
    /// camera components as at the start. Anything left behind would raise the counts.
    /// </summary>
    [Fact]
    public void NothingOfALevelIsLeftInTheNext()
    {
        LevelScene.Start(level: 1);
        int first = World.Roots.Count;
        int renderers = Tarvik1GameController.TheCamera.Components.Count;
        LevelScene.Step(300);
        Tarvik1PlayScript.free();
        Assert.Equal(0, Tvk1Dynamic.NbDynamicObject);
        Tarvik1PlayScript.init();
        Assert.Equal((first, renderers), (World.Roots.Count, Tarvik1GameController.TheCamera.Components.Count));
    }

    /// <summary>Slips of whoever changes a level, which would only show in the middle of play or never.</summary>
    [Fact]
    public void SlipsInALevelAreSaidWhenItIsBuilt()
    {
        // Open gives Build the scene and controller that it works in, without starting a phase.
        // Each case below changes one thing in a valid level, so the refusal can only come from
        // that change.
        LevelScene.Open();
        var level = SeaLevel.Level;
        Refuses("Minions are 1 kinds", level with { Minions = [GV.Sbire_POISSON] });
        foreach (int kind in (int[])[0, 99])
        {
            Refuses(
                $"Minions has kind {kind}, which has no entry",
                level with { Minions = [GV.Sbire_POISSON, GV.Sbire_MINE, kind, GV.Sbire_CRABE] });
        }
        // The number given to a step is the line that the message quotes, which leads whoever
        // edits the level to the place.
        Refuses("line 7: This step waits for 150 percent", level with { Script = [new(7) { From = 150 }] });
        Refuses("line 7: This step wants 50 minions at once", level with { Script = [new(7) { Minions = 50 }] });
        Refuses("line 7: This step places pick-ups of kind 99", level with { Script = [new(7) { Volley = [(10, 99)] }] });
        // The two stretches cover 0 to 39 and 41 to 99, so only percent 40 is missing.
        Refuses("Air leaves out percent 40", level with { Air = [new(0, 39, 0, 600000, 0, 0, 0), new(41, 99, 0, 600000, 0, 0, 0)] });
        Refuses("Air lies from 0 to 150", level with { Air = [new(0, 150, 0, 600000, 0, 0, 0)] });
        Refuses("line 8: This step introduces boss 5", level with { Script = [new(8) { Introduction = 5 }] });
        Refuses(
            "line 9: This step introduces boss 1, whose figure is \"boss2prefab\", but Boss has \"boss4prefab\"",
            level with { Script = [new(9) { Introduction = 1 }] });
    }

    /// <summary>
    /// The message must begin with the name of the level's source file and contain the fault; the
    /// rest of its wording is free.
    /// </summary>
    private static void Refuses(string fault, Tarvik1Level level)
    {
        string said = Assert.Throws<ContentException>(() => Tarvik1PlayScript.Build(level)).Message;
        Assert.StartsWith("SeaLevel.cs", said);
        Assert.Contains(fault, said);
    }

    /// <summary>Robot and camera jump along the course.</summary>
    private static void PlaceAt(int percent)
    {
        // Half a percent is added to land in the middle of the wanted percent, clear of rounding
        // at its edges: 10 becomes 10.5 percent of the way. The camera is set 15 behind the robot.
        float z = GV.Liste_Path[0].Centre.Z + Tvk1Zonex.get_total_progression() * (percent + 0.5f) / 100;
        Tvk1Zonex.Find_Current_Path(z);
        var place = GV.Current_Path.Centre with { Z = z };
        GV.The_Heros.ox.Position = place;
        Tvk1Camera.The_Camera.Pos_univers = place - new Vector3(0, 0, 15);
    }
}
