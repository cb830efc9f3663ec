using EtatRobot = Tarvik.GV.EtatRobot;
using MUSIC = Tarvik.Tarvik1GameController.MUSIC;

namespace Tarvik;

/// <summary>
/// The scripts that pace the levels. Each is a list of steps; a step waits until its conditions hold, acts, and makes
/// room for the next. Places are in the course files' units: hundredths of a unit, y down.
/// </summary>
public static class Tvk1Atmos
{
    /// <summary>The step that the running script has come to.</summary>
    public static int Index;

    /// <summary>Frames left of a wait.</summary>
    public static int Script_Frame_Cpt;

    internal const EtatRobot Flying = EtatRobot.ETAT_ROBOT_FLYING;

    internal static readonly (float Depth, int Kind)[] VolleyA =
    [
        (18000, GV.BONUS_energie), (20000, GV.BONUS_energie), (22000, GV.BONUS_energie), (24000, GV.BONUS_energie),
        (26000, GV.BONUS_shield), (28000, GV.BONUS_shield), (30000, GV.BONUS_shield),
        (32000, GV.BONUS_lock), (34000, GV.BONUS_lock), (36000, GV.BONUS_lock), (38000, GV.BONUS_lock),
    ];

    /// <summary>Nearer, for the slow flight under water.</summary>
    internal static readonly (float Depth, int Kind)[] VolleyB =
    [
        (10000, GV.BONUS_energie), (12000, GV.BONUS_energie), (14000, GV.BONUS_energie), (16000, GV.BONUS_energie),
        (18000, GV.BONUS_shield), (20000, GV.BONUS_shield), (22000, GV.BONUS_shield),
        (24000, GV.BONUS_lock), (26000, GV.BONUS_lock), (28000, GV.BONUS_lock), (30000, GV.BONUS_lock),
    ];

    public static bool Script_Level1(float tf) => Run(Tarvik1Levels.All[0].Script);

    public static bool Script_Level2(float tf) => Run(Tarvik1Levels.All[1].Script);

    public static bool Script_Level3(float tf) => Run(Tarvik1Levels.All[2].Script);

    public static bool Script_Level4(float tf) => Run(Tarvik1Levels.All[3].Script);

    public static bool Script_Level5(float tf) => Run(Tarvik1Levels.All[4].Script);

    public static bool Script_Level6(float tf) => Run(Tarvik1Levels.All[5].Script);

    public static void ClearScript()
    {
        Index = 0;
        Script_Frame_Cpt = 0;
    }

    /// <returns>True when a step is done; the next one may run in the same frame.</returns>
    internal static bool Run(ScriptStep[] script)
    {
        if (Index >= script.Length || !IsDue(script[Index])) return false;
        Act(script[Index]);
        Index++;
        return true;
    }

    private static bool IsDue(ScriptStep step)
    {
        if (GV.The_Heros.Percent_Progression < step.From) return false;
        if (step.State is { } state && GV.The_Heros.playerState != state) return false;
        if (step.NeedsRobot
            && (GV.The_Heros_Data.Energie <= 0 || GV.The_Heros.playerState is EtatRobot.ETAT_ROBOT_MORT or EtatRobot.ETAT_ROBOT_TIME_OUT))
        {
            return false;
        }
        if (step.Frames > 0 && !WAIT_TRAME(step.Frames)) return false;
        if (step.Introduction is { } boss && !INTRODUCTION_BOSS(boss)) return false;
        return step.Volley == null || PlaceVolley(step.Volley);
    }

    private static void Act(ScriptStep step)
    {
        if (step.MaxSpeed is { } speed) SET_HEROS_MAX_SPEED(speed);
        if (step.KillBonus is { } kill) GV.KillBonus = kill;
        step.Do?.Invoke();
        for (int i = 0; i < step.Boosters; i++) ADD_BOOSTER();
        for (int i = 0; i < step.PowerUps; i++) ADD_POWER_UP();
        if (step.Minions is { } minions) GV.Difficulty_Nb_Sbire = minions;
        if (step.Attackers is { } attackers) GV.Difficulty_Nb_Sbire_Fire = attackers;
        if (step.Force is { } force) GV.Difficulty_Force = force;
        if (step.FromBehind is { } behind) GV.Sbire_From_Behind = behind;
    }

    // ---------- what most levels do ----------

    internal static void Open()
    {
        GV.Time_Is_On = 1;
        GV.Heros_Can_Megabomb = 1;
    }

    internal static void LockDownForBoss()
    {
        GV.Time_Is_On = 0;
        GV.Heros_Can_Megabomb = 0;
        GV.The_Heros.Booster_Energie = 0;
        PLAY_MUSIC(MUSIC.MUSIC_boss);
    }

    // ---------- commands ----------

    /// <param name="speed">Hundredths of a unit a frame, before the player's rail-speed option.</param>
    public static void SET_HEROS_MAX_SPEED(float speed) => GV.The_Heros.max_speed = (GV.Operator_RailSpeed * 0.2f + 1) * speed;

    public static void ORIENTATION(float x, float y, float z) => GV.Orientation_Explanation.X = z / 10;

    public static void ADD_BOOSTER() => GV.Sac_Booster++;

    public static void ADD_POWER_UP() => GV.Sac_Power_Up++;

    /// <summary>Places a pick-up near the middle of the way ahead, unless the robot is out of energy.</summary>
    public static bool BONUS(float az, int kind)
    {
        if (GV.The_Heros_Data.Energie <= 0) return false;
        float depth = Tvk1Camera.The_Camera.Pos_univers.Z + az / 90;
        float fromLeft = 40 + 20 * GV.my_frand();
        float fromBottom = 40 + 20 * GV.my_frand();
        var at = Tvk1Sbire.calcul_sbire_target(depth, fromLeft, fromBottom);
        at.Y = (at.Y + GV.The_Heros.ox.Position.Y) / 2;
        Tvk1Insert.insert_bonus(at, kind, 1);
        return true;
    }

    public static void PLAY_MUSIC(MUSIC m) => Tarvik1GameController.cdda_play(m, 0);

    /// <summary>Starts the introduction of a boss that isn't there yet, unless the robot is out of energy.</summary>
    public static bool INTRODUCTION_BOSS(int type)
    {
        if (GV.The_Heros_Data.Energie <= 0) return false;
        GV.Boss_Qui = type;
        Tvk1Heros.choisi_etat_robot_introduction_boss();
        return true;
    }

    public static void CAMERA_BOSS(float x, float y, float z, float radius, float limit, float minh) =>
        Tvk1Camera.set_camera_boss(x, y, z, radius, limit, minh);

    public static void CAMERA_SEMI_BOSS(float x, float y, float z, float radius, float limit, float minh) =>
        Tvk1Camera.set_camera_semi_boss(x, y, z, radius, limit, minh);

    /// <summary>The level's own.</summary>
    internal static void BOSS(float x, float y, float z)
    {
        Action<float, float, float>[] bosses = [BOSS1, BOSS2, BOSS3, BOSS4, BOSS6];
        bosses[Array.IndexOf(Tarvik1PlayScript.BossTemplates, Tarvik1Levels.Current.Boss!.Template)](x, y, z);
    }

    public static void BOSS1(float x, float y, float z) => Tvk1Insert.insert_boss1(x * 0.01f, y * -0.01f, z * 0.01f);

    public static void BOSS2(float x, float y, float z) => Tvk1Insert.insert_boss2(x * 0.01f, y * -0.01f, z * 0.01f);

    public static void BOSS3(float x, float y, float z) => Tvk1Insert.insert_boss3(x * 0.01f, y * -0.01f, z * 0.01f);

    public static void BOSS4(float x, float y, float z) => Tvk1Insert.insert_boss4(x * 0.01f, y * -0.01f, z * 0.01f);

    public static void BOSS6(float x, float y, float z) => Tvk1Insert.insert_boss6(x * 0.01f, y * -0.01f, z * 0.01f);

    public static void MBOSS() => Tvk1Insert.insert_mboss();

    public static void INTRODUCTION_PLONGE() => Tvk1Heros.choisi_etat_robot_introduction_plonge();

    /// <summary>Ends the level.</summary>
    public static void GO_EXIT() => Tarvik1GameController.LeavePhase();

    /// <returns>True once, that many calls after the first.</returns>
    public static bool WAIT_TRAME(int nb)
    {
        if (Script_Frame_Cpt > 0) return --Script_Frame_Cpt == 0;
        Script_Frame_Cpt = nb;
        return false;
    }

    private static bool PlaceVolley((float Depth, int Kind)[] volley)
    {
        foreach (var (depth, kind) in volley)
        {
            if (!BONUS(depth, kind)) return false;
        }
        return true;
    }
}
