using Tarvik.Content;
using Tarvik.Driver;
using Tarvik.Engine;
using BOSS_STRUCTURE = Tarvik.Tvk1Insert.BOSS_STRUCTURE;

namespace Tarvik.Tests.Game1.Bosses;

/// <summary>A boss on its real model, in front of the robot.</summary>
internal static class Arena
{
    public static readonly Lazy<ContentStore> Models = new(static () => BuiltContent.Of(
        "boss1prefab", "Boss1_ani", "boss2prefab", "Boss2_ani", "boss3prefab", "Boss3_ani", "boss4prefab", "Boss4_ani", "boss6prefab", "Boss6_ani", "mbossprefab"));

    /// <summary>Flies into the level's arena, up to the moment when the boss begins to arrive.</summary>
    public static BOSS_STRUCTURE Enter(int level)
    {
        LevelScene.Start(level, content: Models.Value);
        var pilot = new Game1Pilot();
        Devices.Feed = pilot;
        // Under water 86 percent lie within the circle already.
        while (!pilot.SkipTo(level == 4 ? 78 : 86)) World.Step();
        while (GV.Boss_Energie < 0) World.Step();
        Devices.Feed = null;
        for (int s = Tvk1Insert.Debut_Struct_Utilise; ; s = Tvk1Insert.List_Struct[s].suivant)
        {
            if (Tvk1Insert.List_Struct[s].mystruct is BOSS_STRUCTURE boss) return boss;
        }
    }

    /// <summary>The boss has arrived, and nobody disturbs the two.</summary>
    public static BOSS_STRUCTURE Face(int level)
    {
        var boss = Enter(level);
        GV.Difficulty_Nb_Sbire = 0;
        while (boss.Etat == GV.ETAT_BOSS_ARRIVE) Step();
        return boss;
    }

    /// <summary>A step that does the robot no harm.</summary>
    public static void Step()
    {
        GV.The_Heros.Invincible = 10;
        World.Step();
    }

    /// <summary>Hits a weak point of a calm boss in the next step.</summary>
    /// <param name="missile">What struck, if it was a missile.</param>
    /// <returns>The energy that it took.</returns>
    public static int Strike(BOSS_STRUCTURE boss, int weakPoint, uint force, object? missile = null)
    {
        Touch(boss, weakPoint, force, missile);
        int before = GV.Boss_Energie;
        Step();
        return before - GV.Boss_Energie;
    }

    /// <summary>What the collision pass writes when something hits.</summary>
    public static void Touch(BOSS_STRUCTURE boss, int weakPoint, uint force, object? missile = null)
    {
        var body = boss.Objet_Collision_Defensive_Weak[weakPoint];
        body.Flag_Collision = 1;
        body.Force = force;
        body.Structure = missile;
    }

    /// <summary>Idle, neither angry nor invincible.</summary>
    public static void Calm(BOSS_STRUCTURE boss)
    {
        boss.Etat = GV.ETAT_BOSS_STATIC;
        boss.Enerve_Cpt = 0;
        boss.Invincible_Cpt = 0;
    }

    /// <summary>The robot is hit so hard that it bursts.</summary>
    public static void DestroyRobot()
    {
        var heros = GV.The_Heros;
        while (heros.playerState != GV.EtatRobot.ETAT_ROBOT_MORT)
        {
            GV.The_Heros_Data.Shield = 0;
            heros.Invincible = 0;
            heros.Shield_Cpt = 0;
            var body = heros.Objet_Collision_Defensive;
            body.Flag_Collision = GV.The_Heros_Data.Energie > 0 ? 1u : 0;
            body.Force = 100;
            body.Flag_Qui = 0x8000;
            World.Step();
        }
    }
}
