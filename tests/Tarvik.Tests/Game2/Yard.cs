using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Game2;

/// <summary>The robot alone on a straight path over flat ground: no timeline, no enemies, nothing that wakes.</summary>
internal static class Yard
{
    private const int NoLevel = 60;
    private const float Length = 100_000;

    public static HeroScript Hero => GameController.TheHeroScript!;

    /// <summary>The same each time, whatever ran before.</summary>
    /// <param name="level">Says what it can ride.</param>
    public static void Open(int level = 10)
    {
        SeededRandom.Shared = new SeededRandom(1);
        PlayScene.Start(level);
        GameController.J_Level = NoLevel;
        GameController.pathManager = new LevelPathManager(StraightPath(), 1);
        foreach (var thing in GameController.DynamicObject)
        {
            if (thing is { ActiveSelf: true } && thing != GameController.TheGroundGateScript?.Object) thing.SetActiveWithChildren(false);
        }
        // Space has none.
        if (GameController.TheTerrainScript is { } ground)
        {
            ground.Visible = false;
            ground.SetFakeY(false, 0, 0, 0, 0, 0);
        }
        GameController.Heros_CanShoot = true;
        BringBack();
        Hero.choisi_etat_flying();
        Hero.SetCameraGameFly();
        World.Step();
    }

    /// <summary>To the beginning of the path.</summary>
    public static void BringBack()
    {
        Hero.pathData.indexToLeftPathPlane = Hero.pathDataInFront.indexToLeftPathPlane = 0;
        Hero.Object.Position = new Vector3(0, Hero.Object.Position.Y, 1000);
    }

    /// <summary>On its feet, in the middle of a ground section without an end.</summary>
    public static void Land()
    {
        GameController.GroundZoneStart = 0;
        GameController.GroundZoneEnd = 2000;
        GameController.MustBeOnGround = true;
        Until(static () => Hero.PlayerState == HeroScript.StateRobot.ETAT_ROBOT_STATIC, 4);
    }

    /// <returns>Seconds of game time until it was so.</returns>
    public static float Until(Func<bool> isSo, float seconds)
    {
        float passed = 0;
        while (!isSo())
        {
            Assert.True(passed < seconds, $"{Hero.PlayerState} goes on after {passed:0.0} s.");
            World.Step();
            passed += GameController.DeltaTimeFloatReal;
        }
        return passed;
    }

    public static void Press(string button) => Devices.Feed = new ScriptedHands($"press {button}");

    private static byte[] StraightPath()
    {
        var path = new MovementPath { numPathPoints = 201, pathPoints = new MovementPathData[201] };
        for (int i = 0; i < path.numPathPoints; i++)
        {
            path.pathPoints[i].pathPlane = new MovementPathPlane { planeCenter = new Vector3(0, 200, Length * i / 200), radiusX = 500, radiusY = 180 };
        }
        path.RecalculatePlaneDistances();
        path.UpdatePathPercentages();
        var bytes = new MemoryStream();
        path.Write(new BinaryWriter(bytes));
        return bytes.ToArray();
    }
}
