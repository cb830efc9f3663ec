/*
 * Runs the passages in which the robot flies without the player: introductions, victory, the dive
 * and the climb. A public entry method sets the state through BeginSequence, or BeginEnding for a
 * won level, and this restarts heros.Cpt. StepState then hands each state it does not know to
 * StepSequence, which calls the matching step. The steps use Cpt as their clock, ease the robot's
 * place and point the camera through Film. Boss, victory and bonus sequences first wait in
 * FadeToBlack, which switches to the cinema camera and restarts Cpt once the course is dark.
 */
using System.Numerics;
using Tarvik.Engine;
using EtatRobot = Tarvik.GV.EtatRobot;
using MUSIC = Tarvik.Tarvik1GameController.MUSIC;

namespace Tarvik;

// Introductions and endings: the robot flies by itself, and the camera shows it.
public static partial class Tvk1Heros
{
    /// <summary>Steps that a sequence advances each frame.</summary>
    private const int SequenceStep = 16;

    // The robot is filmed from so near that the usual angle would cut off its wings, and where it is alone its head and legs.
    private const float LensOfMeeting = 68;
    private const float LensFromNear = 84;
    private const float LensOfArrival = 96;

    /// <summary>Where the dive of the fourth level ends, in the lake.</summary>
    private static readonly Vector3 DiveEnd = new(34, -576.19f, 6571.3896f);

    /// <summary>Where the last climb ends, high over the crater.</summary>
    private static readonly Vector3 ClimbEnd = new(285.7f, 935.42f, 10836.1f);

    /// <summary>
    /// The steps that fade first take this as the sign that the dark is reached and their clock may
    /// run.
    /// </summary>
    private static bool IsCinema => Tvk1Camera.The_Camera.Camera_Mode == Tvk1Camera.CAMERA_MODE_cinema;

    // ---------- entries ----------

    public static void choisi_etat_robot_introduction_battle()
    {
        BeginSequence(EtatRobot.ETAT_ROBOT_INTRODUCTION);
        // Setting the current colour along with the target makes the course black at once, with no
        // fade. BackToPlay later sets only the target to white.
        GV.Master_Track_RGB = GV.Current_Master_Track_RGB = Color.Black;
    }

    public static void choisi_etat_robot_introduction_boss()
    {
        BeginSequence(EtatRobot.ETAT_ROBOT_INTRODUCTION_BOSS);
        // StepBossIntroduction gives control back, at a skip or at its end. Leaving the state by
        // another way must do so too.
        VirtualControllerManager.AllowPlayerControl(false);
    }

    public static void choisi_etat_robot_introduction_gagne()
    {
        BeginEnding(EtatRobot.ETAT_ROBOT_INTRODUCTION_GAGNE);
        Tarvik1GameController.cdda_play_once(Models[GV.J_Perso].WinJingle);
    }

    public static void choisi_etat_robot_introduction_plonge()
    {
        BeginEnding(EtatRobot.ETAT_ROBOT_INTRODUCTION_PLONGE);
        Tvk1Camera.SetLens(LensFromNear);
        Tarvik1GameController.cdda_play(MUSIC.MUSIC_continue, 0);
    }

    public static void choisi_etat_robot_introduction_tout_explose()
    {
        BeginEnding(EtatRobot.ETAT_ROBOT_INTRODUCTION_TOUT_EXPLOSE);
    }

    public static void choisi_etat_robot_introduction_bonus() => BeginSequence(EtatRobot.ETAT_ROBOT_INTRODUCTION_BONUS);

    /// <summary>The level is won: the clock is read, and no button does anything any more that a hint could name.</summary>
    private static void BeginEnding(EtatRobot state)
    {
        BeginSequence(state);
        compte_time_bonus();
        Tarvik1GameController.KeepWonLevel();
        Tvk1NewHelpBar.stop();
    }

    /// <summary>
    /// Common start of all sequences. Cpt must be 0 here, because the steps do one-time work at 0
    /// and compare it with fixed marks.
    /// </summary>
    private static void BeginSequence(EtatRobot state)
    {
        var heros = GV.The_Heros;
        heros.PlayerState = state;
        heros.Cpt = 0;
        heros_animation_flying();
        heros.Invincible = 0;
        heros.Electrique_Cpt = 0;
        // Clears the buttons read so far, as WantsToSkip tests Joy, and sets all 32 bits of
        // JoyRebond.
        Tarvik1GameController.Joy = 0;
        Tarvik1GameController.JoyRebond = 0xFFFFFFFF;
        GV.Info_Tableau_Flag = 0;
    }

    // ---------- frames ----------

    private static void StepSequence()
    {
        // The two FINI states share the step of the state before them, so flight and filming go on
        // after the mark is reached. A state that is not listed does nothing.
        switch (GV.The_Heros.playerState)
        {
            case EtatRobot.ETAT_ROBOT_INTRODUCTION: StepLevelIntroduction(); break;
            case EtatRobot.ETAT_ROBOT_INTRODUCTION_BOSS: StepBossIntroduction(); break;
            case EtatRobot.ETAT_ROBOT_INTRODUCTION_GAGNE: StepVictory(); break;
            case EtatRobot.ETAT_ROBOT_INTRODUCTION_PLONGE or EtatRobot.ETAT_ROBOT_INTRODUCTION_PLONGE_FINI: StepDive(); break;
            case EtatRobot.ETAT_ROBOT_INTRODUCTION_TOUT_EXPLOSE or EtatRobot.ETAT_ROBOT_INTRODUCTION_TOUT_EXPLOSE_FINI: StepClimb(); break;
            case EtatRobot.ETAT_ROBOT_INTRODUCTION_BONUS: StepBonusIntroduction(); break;
        }
    }

    /// <summary>The camera circles the robot once while it comes out of the dark.</summary>
    private static void StepLevelIntroduction()
    {
        // Cpt grows by 16 from 0, so the sequence takes 256 calls. The first value past skipFrom
        // is 512, and 3760 is the last from which a skip still counts.
        const int skipFrom = 497, skipTo = 3792, end = 4096;
        var heros = GV.The_Heros;
        heros.CanProcessBonus = 0;
        SlowDown(1);
        Recentre(0.32f);
        if (heros.Cpt == 0) Tvk1Camera.SetLens(LensOfArrival, cut: true);
        // The angle starts at 256 and reaches the full 4096 at Cpt 3840, where it holds for the
        // last calls. The height falls with it, from 1875 to 0, since 4096 * 0.48828125 is 2000.
        int angle = Math.Min(heros.Cpt + 256, end);
        Film(place, 2000 - 0.48828125f * angle, -1500, angle, place);
        int before = heros.Cpt;
        heros.Cpt += SequenceStep;
        if (before >= skipFrom && heros.Cpt < skipTo && WantsToSkip())
        {
            heros.Cpt = skipTo;
            // This is the very pose that the formula above gives at Cpt 3792: angle 3792 + 256 =
            // 4048, height 2000 - 1976.5625 = 23.4375. The next call therefore carries on from it
            // without a jerk.
            Film(place, 23.4375f, -1500, 4048, place, cut: true);
        }
        if (heros.Cpt < end) return;
        heros.PlayerState = EtatRobot.ETAT_ROBOT_FLYING;
        Tvk1Camera.SetLens(Tvk1Camera.UsualLens);
        BackToPlay();
        Tarvik1GameController.GCO.CreateControllerPrompts();
    }

    /// <summary>The world goes dark, the two fighters are shown, and the fight begins.</summary>
    private static void StepBossIntroduction()
    {
        // Cpt takes multiples of 16 here, so the marks fall between or on them: reset_joy runs for
        // the last time at 2048, which is also the first step past skipFrom.
        const int buttonsFrom = 2049, skipFrom = 2033, turnFrom = 9600, skipTo = 10384, end = 10624;
        var heros = GV.The_Heros;
        if (heros.Cpt < buttonsFrom) reset_joy();
        heros.CanProcessBonus = 0;
        if (IsCinema) SlowDown(1);
        FadeToBlack();
        Recentre(0.32f);
        // Until the fade is over Cpt stands still. In the call that ends it, the mode has just
        // changed, so the work for step 0 follows at once.
        if (!IsCinema) return;
        int step = heros.Cpt;
        if (step == 0)
        {
            Tvk1NewHelpBar.stop();
            Tvk1Camera.SetLens(LensOfMeeting);
        }
        else if (step >= turnFrom)
        {
            Tvk1Camera.SetLens(Tvk1Camera.UsualLens);
        }
        // The window is exactly one step wide, so the hint is added once, at step 2048.
        if (step - skipFrom is >= 0 and < SequenceStep)
        {
            Tvk1NewHelpBar.add(NewHelpBar.BUTTON.A, ":skip");
            Tvk1NewHelpBar.start(3600, 80);
        }
        // The first shot turns to 1024, a quarter turn, and holds. From 9600 the second one turns
        // back from 768 to 0, which it reaches at 10368.
        if (step < turnFrom) Film(place, 800, -4000, Math.Min(step, 1024), place + new Vector3(0, -8, -8));
        else Film(place, 0, -2500, 10368 - Math.Min(step, 10368), place);
        heros.Cpt += SequenceStep;
        if (step is >= skipFrom and < skipTo && WantsToSkip())
        {
            VirtualControllerManager.AllowPlayerControl(true);
            // Past 10368 the second shot stays at angle 0, the pose that the cut below jumps to,
            // so the remaining calls up to 10624 hold it.
            heros.Cpt = 10400;
            Film(place, 0, -2500, 0, place, cut: true);
            Tvk1Camera.SetLens(Tvk1Camera.UsualLens, cut: true);
        }
        if (step < end) return;
        heros.PlayerState = EtatRobot.ETAT_ROBOT_FLYING;
        VirtualControllerManager.AllowPlayerControl(true);
        BackToPlay();
        Tarvik1GameController.GCO.CreateControllerPrompts();
    }

    /// <summary>Half a turn round the winner, and the level is over.</summary>
    private static void StepVictory()
    {
        var heros = GV.The_Heros;
        SlowDown(1);
        // Read before FadeToBlack, which may change the mode. The difference marks the one call in
        // which the camera changes over, so tracking and lens are set just then.
        bool wasCinema = IsCinema;
        FadeToBlack();
        if (!IsCinema) return;
        if (!wasCinema)
        {
            Tvk1Camera.The_Camera.Tracking = place;
            Tvk1Camera.SetLens(LensFromNear, cut: true);
        }
        Film(place, 0, -1500, heros.Cpt, place);
        // At 8 a call, 2040 is reached in the 256th. Later calls ask for the end again, while Cpt
        // and the camera keep turning.
        bool isOver = heros.Cpt >= 2040;
        heros.Cpt += 8;
        if (isOver) EndLevel();
    }

    /// <summary>Head first over the falls, into the lake. The level's script waits until the robot is deep enough.</summary>
    private static void StepDive()
    {
        var heros = GV.The_Heros;
        heros.CanProcessBonus = 0;
        SlowDown();
        heros.OrientationX_Robot = Tvk1Camera.compense_delta_angle(heros.OrientationX_Robot, 90, 1f / 128);
        Approach(DiveEnd, new Vector3(1.5f, 1.5f, 1.6f));
        heros.Cpt += SequenceStep;
        // Cpt has already grown here. After 100 calls it is 1600, which gives a height of -1400
        // and an angle of 533.
        Film(place, -(heros.Cpt / 4) - 1000, -2000, heros.Cpt / 3, place + new Vector3(0, -20, 0));
        // The mark lies 203 units above DiveEnd, so the robot is still diving when the state
        // changes. Testing for the first state keeps the change from being repeated.
        if (heros.playerState == EtatRobot.ETAT_ROBOT_INTRODUCTION_PLONGE && place.Y < -373.19f)
            heros.PlayerState = EtatRobot.ETAT_ROBOT_INTRODUCTION_PLONGE_FINI;
    }

    /// <summary>Straight up while everything below explodes.</summary>
    private static void StepClimb()
    {
        var heros = GV.The_Heros;
        heros.CanProcessBonus = 0;
        reset_joy();
        SlowDown();
        heros.OrientationX_Robot = Tvk1Camera.compense_delta_angle(heros.OrientationX_Robot, 270, 1f / 128);
        Approach(ClimbEnd, new Vector3(0.1f, 1, 0.1f));
        heros.Cpt += SequenceStep;
        // Cuts as long as the cinema camera is not on, so the climb does not begin with a slow
        // swing from the game camera.
        Film(place, -(heros.Cpt / 4) - 2000, 2000, heros.Cpt / 3, place + new Vector3(0, 5, 0), cut: !IsCinema);
        if (heros.playerState != EtatRobot.ETAT_ROBOT_INTRODUCTION_TOUT_EXPLOSE) return;
        // Looks at every fourth frame, and then only if one random bit is set.
        if ((Frame & 3) == 0 && (GV.my_rand() & 128) != 0)
        {
            var at = place + new Vector3(-150 + 300 * GV.my_frand(), -100 - 50 * GV.my_frand(), -150 + 300 * GV.my_frand());
            Tvk1Insert.insert_explosion_gravity(at, 1.5f, 60, 2);
            PlaySlowed(at, Tarvik1GameController.GCO.SAMPLE_explode1, 1, 3288, 1023);
            Tvk1Camera.Set_Camera_Choc_Robot(250, 10);
            GV.Current_Master_Track_RGB = new Color(1, 0, 0);
        }
        // 400 units below ClimbEnd. The robot climbs on, but the return above then ends the
        // explosions.
        if (place.Y >= 535.42f) heros.PlayerState = EtatRobot.ETAT_ROBOT_INTRODUCTION_TOUT_EXPLOSE_FINI;
    }

    private static void StepBonusIntroduction()
    {
        var heros = GV.The_Heros;
        heros.CanProcessBonus = 0;
        if (IsCinema) SlowDown(1);
        FadeToBlack();
        Recentre(0.32f);
        if (!IsCinema) return;
        // The angle grows from 16 to 1024, reached at Cpt 1008, and is held there. This step never
        // leaves the state itself.
        int angle = heros.Cpt >= 1008 ? 1024 : heros.Cpt + SequenceStep;
        heros.Cpt += SequenceStep;
        Film(place, 800, -3000, angle, place + new Vector3(0, 0, 10));
    }

    // ---------- what they share ----------

    /// <summary>The course goes dark; when it is, the camera changes over and the sequence begins.</summary>
    private static void FadeToBlack()
    {
        var target = GV.Master_Track_RGB;
        if (target.R > 0 || target.G > 0 || target.B > 0) GV.Master_Track_RGB = Color.Black;
        var now = GV.Current_Master_Track_RGB;
        // Below 0.1 in all three colours counts as dark. Without the test for the cinema camera,
        // Cpt would go back to 0 on every call and the sequence would never advance.
        if (now.R >= 0.1f || now.G >= 0.1f || now.B >= 0.1f || IsCinema) return;
        Tvk1Camera.The_Camera.Camera_Mode = Tvk1Camera.CAMERA_MODE_cinema;
        GV.The_Heros.Cpt = 0;
    }

    private static void BackToPlay()
    {
        Tvk1Camera.The_Camera.Camera_Mode = Tvk1Camera.CAMERA_MODE_game;
        GV.Master_Track_RGB = Color.White;
        GV.Info_Tableau_Flag = 1;
    }

    /// <summary>Looks at a target from round a pivot.</summary>
    /// <param name="height">Hundredths of a unit, downwards, as the distance is along z.</param>
    /// <param name="angle">4096ths of a turn.</param>
    /// <param name="cut">Jumps there instead of easing.</param>
    private static void Film(Vector3 pivot, float height, float distance, int angle, Vector3 target, bool cut = false)
    {
        // The cast may wrap after a long dive or climb, but it drops 65536, which is 16 whole
        // turns, so the direction stays the same.
        Tvk1Camera.set_camera_cinema(pivot, 0, height, distance, 0, (short)angle, 0, target);
        if (cut) Tvk1Camera.The_Camera.Camera_Cinema_Direct = 1;
    }

    /// <summary>
    /// Uses up the press or the forced skip, so that one request skips once. Callers test their
    /// range of steps first, so a forced skip that comes early waits until the range is reached.
    /// </summary>
    private static bool WantsToSkip()
    {
        if ((Tarvik1GameController.Joy & TheJoyScript.JOY_A) == 0 && !forceSkipIntro) return false;
        forceSkipIntro = false;
        Consume(TheJoyScript.JOY_A);
        return true;
    }

    /// <summary>
    /// Each axis moves on its own, so the one with the fewest steps to go arrives first and the
    /// path need not be straight.
    /// </summary>
    private static void Approach(Vector3 end, Vector3 step)
    {
        place.X = Tvk1Camera.compense_delta_fl2(place.X, end.X, step.X);
        place.Y = Tvk1Camera.compense_delta_fl2(place.Y, end.Y, step.Y);
        place.Z = Tvk1Camera.compense_delta_fl2(place.Z, end.Z, step.Z);
    }
}
