using Tarvik.Driver;
using Tarvik.Engine;
using PHASE_GAME = Tarvik.GameController.PHASE_GAME;

namespace Tarvik.Tests.Game2;

public class LevelEndTests
{
    private static readonly int[] Levels = [10, 0, 20, 30, 40, 50];

    /// <summary>Fights that end in the middle leave nothing in the scene, no voice reserved and nothing to listen for.</summary>
    [Fact]
    public void TenLevelsInARowLeaveNothingBehind()
    {
        PlayScene.Open();
        PlayScene.Step(2);
        string before = "";
        for (int i = 0; i < 10; i++)
        {
            PlayScene.GoTo(Levels[i % Levels.Length]);
            Devices.Feed = new Game2Pilot();
            PlayScene.Step(900);
            Devices.Feed = null;
            Assert.True(GameController.Heros_Progression > 0);
            GameController.overridePhase = PHASE_GAME.PHASE_boot;
            GameController.WantExit = true;
            GameController.SpeedFade = 100;
            PlayScene.Step(1);
            string after = Describe();
            // The first level may leave what all others use again.
            if (i == 0) before = after;
            Assert.Equal(before, after);
            Assert.DoesNotContain(true, GameController.PoolAudioSourceLocked);
            Assert.Equal(0, GameController.myStructManager.Nb_Struct_Used);
            Assert.Equal((GameController.TimeSpeed, false), (Clock.TimeScale, RenderSettings.Fog));
        }
    }

    private static string Describe()
    {
        var names = new List<string>();
        foreach (var root in World.Roots) Collect(root, names);
        return string.Join("\n", names.Order());
    }

    private static void Collect(SceneObject thing, List<string> names)
    {
        names.Add($"{thing.Name}: {string.Join(", ", thing.Components.Select(c => c.GetType().Name))}");
        foreach (var child in thing.Children) Collect(child, names);
    }
}
