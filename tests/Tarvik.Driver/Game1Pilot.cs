using System.Numerics;
using Tarvik.Engine;
using EtatRobot = Tarvik.GV.EtatRobot;
using PHASE_GAME = Tarvik.Tarvik1GameController.PHASE_GAME;

namespace Tarvik.Driver;

/// <summary>
/// Plays game one with a pad's buttons and stick: it follows the middle of the course, fires all the time, locks on now
/// and then, and accepts every continue. In a boss fight it keeps moving from side to side at the height of a weak point,
/// holds fire for the lasers as soon as they are charged, and drops its bombs when it is nearly lost.
/// </summary>
public sealed class Game1Pilot : Pilot
{
    private const float LookAhead = 40;
    private const float FullStickAt = 25;

    /// <summary>Steps that it stays with one target.</summary>
    private const int Patience = 240;

    /// <summary>Weak points lie no farther than this from where the boss stands.</summary>
    private const float BossReach = 130;

    /// <summary>From here on the gauge lets the lasers out.</summary>
    private const int LaserCharge = 128;

    private const int LastLevel = 5;

    private static bool IsPlaying => Tarvik1GameController.ThePhaseGame == PHASE_GAME.PHASE_play;

    /// <summary>Per cent of the course at which it was lost last.</summary>
    private int lostAt = -1;

    protected override bool KnowsThePlace => lostAt >= 0;

    public override bool SeesFilm => GV.The_Heros.playerState.ToString().StartsWith("ETAT_ROBOT_INTRODUCTION", StringComparison.Ordinal);

    public override int NearBoss => 84;

    public override void GoTo(string? phase, int? level)
    {
        if (level is < 0 or > LastLevel) throw new ArgumentException($"Game one has no level {level}, only 0 to {LastLevel}.");
        if (level is { } wanted) GV.J_Level = wanted;
        Tarvik1GameController.overridePhase = Enum.Parse<PHASE_GAME>(phase ?? nameof(PHASE_GAME.PHASE_play));
    }

    public override bool SkipTo(int percent)
    {
        var heros = GV.The_Heros;
        if (!IsPlaying || heros.playerState != EtatRobot.ETAT_ROBOT_FLYING) return false;
        Tvk1Zonex.Find_Current_Path(GV.Liste_Path[0].Centre.Z + Tvk1Zonex.get_total_progression() * percent / 100);
        var place = GV.Current_Path.Centre;
        heros.ox.Position = place;
        var camera = Tvk1Camera.The_Camera;
        camera.Pos_univers = camera.Last_Pos_univers = place - new Vector3(0, 0, 35);
        camera.Tracking = place + new Vector3(0, 0, 60);
        return true;
    }

    protected override void Play(Hands hands)
    {
        if (!IsPlaying || GV.Nb_Path == 0 || GV.The_Heros.ox is not { IsAlive: true } robot) return;
        var place = robot.Position;
        Tvk1Zonex.Find_Current_Path(place.Z + LookAhead);
        var way = GV.Current_Path.Centre - place;
        ushort camera = Tvk1Camera.The_Camera.Camera_Mode;
        bool fightsBoss = camera == Tvk1Camera.CAMERA_MODE_boss;
        if (camera >= Tvk1Camera.CAMERA_MODE_boss && ChooseTarget(fightsBoss) is { } target)
        {
            // Into the line of fire, and never quite at rest.
            var aim = IsPerson ? Sight.Guess(Tarvik1GameController.TheCamera, target.pos_univers, step) : target.pos_univers;
            way = Miss(place, aim) + new Vector3(20 * MathF.Sin(step * 0.05f), 0, 0);
            // Whatever the robot does in an arena, it looks at the middle.
            if (fightsBoss) way.X = 40 * MathF.Sin(step * 0.02f);
        }
        if (Edge is { } edge && camera < Tvk1Camera.CAMERA_MODE_boss) way = AtEdge(edge) - place;
        hands.Move(GameAxis.LstickHorizontal, Math.Clamp(way.X / FullStickAt, -1, 1));
        hands.Move(GameAxis.LstickVertical, Math.Clamp(way.Y / FullStickAt, -1, 1));

        var heros = GV.The_Heros;
        bool isLost = heros.playerState == EtatRobot.ETAT_ROBOT_MORT;
        // It goes on where it fell.
        if (isLost) lostAt = heros.Percent_Progression;
        else if (heros.Percent_Progression > lostAt + 5) lostAt = -1;
        bool lasersRun = heros.Extra_Laser_Flag is 1 or 2;
        if (IsPeaceful && camera < Tvk1Camera.CAMERA_MODE_boss && !isLost) return;
        bool holdsFire = fightsBoss && !isLost && GV.Time_Is_On > 0 && (lasersRun || heros.Extra_Laser_Fuel >= LaserCharge);
        // Pressed and let go again: a held button fires once.
        if (holdsFire || step % 12 < 6) hands.Hold(GameAction.ButtonA);
        // The same button refuses a continue.
        if (step % 50 < 3 && !isLost) hands.Hold(GameAction.ButtonB);
        if (fightsBoss && GV.The_Heros_Data.Energie <= 2 && step % 50 == 10) hands.Hold(GameAction.ButtonX);
    }

    private static Vector3 AtEdge(Vector2 edge)
    {
        var (low, high) = (GV.Current_Path.Bas_Gauche, GV.Current_Path.Haut_Droite);
        return Vector3.Lerp(low, high, 0.5f) + new Vector3(edge * new Vector2(high.X - low.X, high.Y - low.Y) / 2, 0);
    }

    /// <summary>One after the other; in front of a boss only its weak points.</summary>
    private GV.LOCK_INFO? ChooseTarget(bool onBoss)
    {
        int count = 0;
        for (int i = 0; i < GV.Nb_Lock_Info; i++)
        {
            if (Counts(GV.Liste_Lock_Info[i], onBoss)) count++;
        }
        if (count == 0) return null;
        int wanted = step / Patience % count;
        for (int i = 0; ; i++)
        {
            if (Counts(GV.Liste_Lock_Info[i], onBoss) && wanted-- == 0) return GV.Liste_Lock_Info[i];
        }
    }

    private bool Counts(GV.LOCK_INFO target, bool onBoss) =>
        (!IsPerson || Sight.IsInView(Tarvik1GameController.TheCamera, target.pos_univers)) && (!onBoss || Tvk1Camera.calcul_distance_entre_vecteur_2D(target.pos_univers, Tvk1Camera.The_Camera.Camera_Boss_Pivot) < BossReach);

    /// <summary>How far beside a target a shot would pass.</summary>
    private static Vector3 Miss(Vector3 place, Vector3 target)
    {
        var aim = GV.The_Heros.Pos_Cible - place;
        return target - (place + aim * ((target.Z - place.Z) / MathF.Max(aim.Z, 1)));
    }
}
