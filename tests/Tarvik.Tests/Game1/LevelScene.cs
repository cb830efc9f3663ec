using Tarvik.Content;
using Tarvik.Engine;

namespace Tarvik.Tests.Game1;

/// <summary>Game one's scene in its play phase, without window, sound or built content: only the courses are real.</summary>
internal static class LevelScene
{
    /// <summary>Starts a level at its first frame of play.</summary>
    public static void Start(int level = 0, int pilot = 0)
    {
        World.Clear(survivorsToo: true);
        Assets.Store = new ContentStore("");
        GameSetup.Register();
        Scenes.Load(Tarvik1Scene.Name);
        World.Step();
        FillCourses(Tarvik1GameController.GCO);
        World.Step();
        Tvk1Heros.init_heros_debut_game();
        GV.J_Level = level;
        GV.J_Perso = pilot;
        Tarvik1GameController.overridePhase = Tarvik1GameController.PHASE_GAME.PHASE_play;
        for (int i = 0; i < 200 && Tarvik1GameController.ThePhaseGame != Tarvik1GameController.PHASE_GAME.PHASE_play; i++) World.Step();
        World.Step();
    }

    public static void Step(int count)
    {
        for (int i = 0; i < count; i++) World.Step();
    }

    private static void FillCourses(Tarvik1GameController scene)
    {
        for (int i = 0; i < 6; i++)
        {
            var course = CourseModule.All[i];
            var type = typeof(Tarvik1GameController);
            type.GetField($"Level{i + 1}_pth")!.SetValue(scene, CourseData.Rail(course));
            type.GetField($"Level{i + 1}_zon")!.SetValue(scene, CourseData.Ground(course));
            type.GetField($"Level{i + 1}_sph")!.SetValue(scene, CourseData.Spheres(course));
        }
    }
}
