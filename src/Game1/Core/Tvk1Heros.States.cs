/*
 * Steps the robot through its states, from flight, shots, rolls, bombs and lasers to knocks, death
 * and the continue. StepState picks the step for the current state and passes what it does not
 * know to StepSequence. A step eases speed, tilt and drift, and leaves by setting PlayerState,
 * often through FlyOn once its animation has run a whole cycle. When the energy is gone, Fall
 * starts the death and its clock, heros.Cpt; StepDeath then asks the question, and either Continue
 * restores flight or EndLevel leaves. Buttons are consumed when they are acted on, so that one
 * press is not used twice.
 */
using System.Numerics;
using Tarvik.Engine;
using EtatRobot = Tarvik.GV.EtatRobot;
using MUSIC = Tarvik.Tarvik1GameController.MUSIC;

namespace Tarvik;

// What the robot does in each of its states.
public static partial class Tvk1Heros
{
    /// <summary>Of the robot from the camera, in flight.</summary>
    private const float UsualDistance = 35;

    // Frames of the death.
    private const int ContinueFrom = 192;
    /// <summary>
    /// Last value of Cpt at which the question is open; with ContinueFrom at 192, that makes 577
    /// frames.
    /// </summary>
    private const int ContinueUntil = 768;
    /// <summary>
    /// Where a refusal jumps to, and where an unanswered question arrives 64 frames after it
    /// closes.
    /// </summary>
    private const int GivenUp = 832;
    /// <summary>
    /// The level is left here without any key, 384 frames after GivenUp.
    /// </summary>
    private const int DeathEnds = 1216;

    /// <summary>
    /// A player who presses the button that refuses again within so many frames is still locking on, and has not read the question.
    /// </summary>
    private const int RestBeforeNo = 30;

    /// <summary>Frames since it was last held.</summary>
    private static int rested;

    /// <summary>From then on a key goes on.</summary>
    private const int SeenEnough = GivenUp + 90;

    /// <summary>The player may accept or refuse a continue now.</summary>
    public static bool IsContinueOffered =>
        GV.The_Heros.playerState == EtatRobot.ETAT_ROBOT_MORT && GV.J_Demo < 0 && GV.The_Heros_Data.NbContinue >= 1
        && GV.The_Heros.Cpt is >= ContinueFrom - 1 and <= ContinueUntil;

    /// <summary>
    /// The test on the energy compares states by their order in the enum, so a state added between
    /// FLYING and RIGHT_LOOPING falls under it. Knocks are left out because StepKnock calls Fall
    /// itself once its animation has ended. Fall comes before the switch, so the death takes its
    /// first step in the same call.
    /// </summary>
    private static void StepState()
    {
        // Knocks end in a fall of their own; whatever else took the last of the energy, nobody flies on without any.
        if (GV.The_Heros_Data.Energie <= 0 && GV.The_Heros.playerState is >= EtatRobot.ETAT_ROBOT_FLYING and <= EtatRobot.ETAT_ROBOT_RIGHT_LOOPING and not EtatRobot.ETAT_ROBOT_CHOC) Fall();
        switch (GV.The_Heros.playerState)
        {
            case EtatRobot.ETAT_ROBOT_PAUSE:
                SlowDown();
                Recentre(0.32f);
                break;
            case EtatRobot.ETAT_ROBOT_FLYING: StepFlight(); break;
            case EtatRobot.ETAT_ROBOT_SHOOT: StepShot(); break;
            case EtatRobot.ETAT_ROBOT_CHOC: StepKnock(); break;
            case EtatRobot.ETAT_ROBOT_CHOC_FLAMME: StepBurning(); break;
            case EtatRobot.ETAT_ROBOT_LEFT_LOOPING: StepRoll(-1); break;
            case EtatRobot.ETAT_ROBOT_RIGHT_LOOPING: StepRoll(1); break;
            case EtatRobot.ETAT_ROBOT_MEGABOMB: StepMegabomb(); break;
            case EtatRobot.ETAT_ROBOT_EXTRA_LASER: StepSideLaserState(); break;
            case EtatRobot.ETAT_ROBOT_OPAII_LASER: StepChargedLaserState(); break;
            case EtatRobot.ETAT_ROBOT_TIME_OUT: StepTimeOut(); break;
            case EtatRobot.ETAT_ROBOT_MORT: StepDeath(); break;
            default: StepSequence(); break;
        }
    }

    // ---------- flight and shots ----------

    private static void StepFlight()
    {
        var heros = GV.The_Heros;
        // Flight and shot allow both lasers, while each laser state allows only its own.
        sideLaserAllowed = chargedLaserAllowed = true;
        heros.OrientationX_Robot = Tvk1Camera.compense_delta_angle(heros.OrientationX_Robot, 0, 1f / 32);
        Cruise();
        leavesBubbles = Tarvik1Levels.Current.IsUnderWater && heros.speed > 20;
        // A roll takes over the whole frame: no steering, shot, lock or bomb follows in this call.
        if (StartRoll()) return;
        Steer();
        if (Pressed(TheJoyScript.JOY_A))
        {
            Consume(TheJoyScript.JOY_A);
            heros.Action_Offensive = 30;
            // The press goes to the locks first. Only a result of 0 turns it into an ordinary
            // shot.
            if (Tvk1Lock.missile_for_lock(place, heros.ox.Euler.Y, heros.speed) == 0)
            {
                heros.PlayerState = EtatRobot.ETAT_ROBOT_SHOOT;
                heros_animation_shooting();
            }
        }
        if (Pressed(TheJoyScript.JOY_B))
        {
            Consume(TheJoyScript.JOY_B);
            Tvk1Lock.lock_best_lock_info();
        }
        // This may replace a shot that was begun a few lines above; StartMegabomb then puts the
        // flying animation back.
        StartMegabomb();
    }

    private static void StepShot()
    {
        var heros = GV.The_Heros;
        sideLaserAllowed = chargedLaserAllowed = true;
        Cruise();
        leavesBubbles = Tarvik1Levels.Current.IsUnderWater && heros.speed > 20;
        // Here the bomb comes before the roll, the other way round from flight. If either starts,
        // the shot is dropped, even before its ball has left.
        if (StartMegabomb() || StartRoll()) return;
        Steer();
        // The window is as wide as one advance of the animation, so the key falls into it once and
        // one salvo is fired. If the shot key were 10 and the speed 0.5, it would run from 10 up
        // to, but not including, 10.5.
        if (heros.Anime.key_current >= ShotKey && heros.Anime.key_current < ShotKey + heros.Anime.key_speed) Shoot();
        if (heros.Anime.nb_cycle_animation >= 1) FlyOn();
    }

    private static void Shoot()
    {
        var heros = GV.The_Heros;
        Tarvik1GameController.PlayExtra3D(place, Tarvik1GameController.GCO.SAMPLE_laser2, 1, 1, false);
        heros.Gunflare_Cpt = 1;
        var hand = Part(heros.id_maind).Position;
        Tvk1Insert.insert_ball(hand, heros.Pos_Cible, BallSpeed);
        // Each level adds a pair of balls, up to two pairs: Power_Up 0 gives one ball, 1 gives
        // three, 2 or more gives five. The pairs aim 40 and 80 to the side and are 2 and 4 slower
        // than the middle one.
        for (int level = 1; level <= Math.Min(GV.The_Heros_Data.Power_Up, 2); level++)
        {
            var aside = new Vector3(40 * level, 0, 0);
            Tvk1Insert.insert_ball(hand, heros.Pos_Cible - aside, BallSpeed - 2 * level);
            Tvk1Insert.insert_ball(hand, heros.Pos_Cible + aside, BallSpeed - 2 * level);
        }
    }

    /// <summary>A double tap or a shoulder button: the robot dodges to that side.</summary>
    private static bool StartRoll()
    {
        // Left wins if both sides are asked for at once.
        bool left = DoubleLeft || Pressed(TheJoyScript.JOY_L);
        if (!left && !DoubleRight && !Pressed(TheJoyScript.JOY_R)) return false;
        bruitage_tonneau(place);
        // The roll counts as a dodge only if a bullet was in progress when it began. StepRoll
        // reads the mark at the end to decide whether it succeeded.
        GV.Heros_stat_dodge_monitored = GV.Heros_stat_dodge_bullet_in_progress > 0;
        if (GV.Heros_stat_dodge_monitored) GV.Heros_stat_dodge_total++;
        GV.The_Heros.PlayerState = left ? EtatRobot.ETAT_ROBOT_LEFT_LOOPING : EtatRobot.ETAT_ROBOT_RIGHT_LOOPING;
        if (left) heros_animation_left_looping();
        else heros_animation_right_looping();
        return true;
    }

    public static void bruitage_tonneau(Vector3 position) =>
        Tarvik1GameController.PlayExtra3D(position, Tarvik1GameController.GCO.SAMPLE_esquive, 1, 1, false);

    /// <param name="side">-1 left, 1 right.</param>
    private static void StepRoll(int side)
    {
        var heros = GV.The_Heros;
        heros.speed = Tvk1Camera.compense_delta_fl2(heros.speed, heros.max_speed, Acceleration);
        // At a Speed_Coef of 1 the drift heads for 256 to the side, twice what Steer can reach
        // with a full stick, but in steps of 16 instead of 32.
        heros.deplacement_lateral = Tvk1Camera.compense_delta_fl2(heros.deplacement_lateral, side * 256 * GV.The_Heros_Data.Speed_Coef, 16);
        leavesBubbles = Tarvik1Levels.Current.IsUnderWater;
        if (heros.Anime.nb_cycle_animation < 1) return;
        // A monitored dodge succeeds if Shield_Cpt is below 1 when the roll ends. A roll that was
        // not monitored changes no count.
        if (GV.Heros_stat_dodge_monitored && heros.Shield_Cpt < 1) GV.Heros_stat_dodge_ok++;
        FlyOn();
    }

    private static bool StartMegabomb()
    {
        var heros = GV.The_Heros;
        // Refusals leave the press unconsumed and the stock untouched. StepShot relies on false to
        // go on with its own frame.
        if (!Pressed(TheJoyScript.JOY_C) || GV.Heros_Can_Megabomb == 0 || GV.The_Heros_Data.Sac_Bomb < 1) return false;
        // Nothing harms a boss that is still on its way: the bomb would be lost.
        if (GV.Boss_Energie > 0 && GV.Time_Is_On == 0) return false;
        // A shot that was begun would freeze in its last pose.
        if (heros.playerState == EtatRobot.ETAT_ROBOT_SHOOT) heros_animation_flying();
        GV.The_Heros_Data.Sac_Bomb--;
        heros.PlayerState = EtatRobot.ETAT_ROBOT_MEGABOMB;
        heros.Megabomb_Cpt = 0;
        heros.Touchable = 0;
        Consume(TheJoyScript.JOY_C);
        heros.Booster_Energie = 0;
        return true;
    }

    /// <summary>The robot stops and looks down while five bombs fall ahead of it.</summary>
    private static void StepMegabomb()
    {
        var heros = GV.The_Heros;
        heros.CanProcessBonus = 0;
        heros.Booster_Energie = 0;
        heros.OrientationX_Robot = Tvk1Camera.compense_delta_angle(heros.OrientationX_Robot, 22, 0.125f);
        SlowDown();
        // The bombs fall at count 20, while the picture is still red. They form a cross: three in
        // a row at 50, 150 and 250, and one to each side of the middle one.
        if (heros.Megabomb_Cpt == 20)
        {
            foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(0, 50), (0, 150), (0, 250), (-50, 150), (50, 150)])
                Tvk1Insert.insert_megabomb(place, heros.Path_rot_y, x, z, heros.Base_Y_Sol);
        }
        if (heros.Megabomb_Cpt < 30) GV.Master_Track_RGB = GV.Current_Master_Track_RGB = new Color(1, 0, 0);
        // Only the target turns white here, while the red above was set as the current colour too.
        if (heros.Megabomb_Cpt == 30) GV.Master_Track_RGB = Color.White;
        // The count is compared before it grows, so the state lasts 181 calls, from 0 to 180. No
        // animation is set because StartMegabomb already left the robot in the flying one.
        if (heros.Megabomb_Cpt++ >= 180) heros.PlayerState = EtatRobot.ETAT_ROBOT_FLYING;
    }

    private static void StepSideLaserState()
    {
        var heros = GV.The_Heros;
        sideLaserAllowed = true;
        StepLaserFlight();
        if (heros.Extra_Laser_Flag == LaserFiring && IsOddFrame) Flash(1, 1, 1);
        // An empty gauge ends the lasers, and so does the way to a boss: a button that is still held must not hold up the robot.
        if (Pressed(TheJoyScript.JOY_A) && heros.Extra_Laser_Flag != LaserOff) return;
        heros.PlayerState = EtatRobot.ETAT_ROBOT_FLYING;
        stop_extra_laser();
    }

    private static void StepChargedLaserState()
    {
        chargedLaserAllowed = true;
        StepLaserFlight();
        if (IsOddFrame) Flash(1, 0.7f, 0);
        // The charged laser lasts one cycle of its animation, whether the button is held or not.
        if (GV.The_Heros.Anime.nb_cycle_animation < 1) return;
        stop_opaii_laser();
        FlyOn();
        TheJoyScript.Joy_A_Cpt = 0;
    }

    /// <summary>
    /// Shared by both laser states. Joy_A_Cpt is kept at 0 all the while, so holding the button
    /// through the laser builds nothing up. As in Cruise, a frame with a hit leaves the speed
    /// alone.
    /// </summary>
    private static void StepLaserFlight()
    {
        GV.The_Heros.CanProcessBonus = 0;
        GV.The_Heros.Booster_Energie = 0;
        TheJoyScript.Joy_A_Cpt = 0;
        if (!IsHit) SlowDown();
        Steer();
    }

    // ---------- knocks ----------

    private static void StepKnock()
    {
        var heros = GV.The_Heros;
        Cruise();
        // The tilt levels out eight times more gently than in flight, 1/256 against 1/32.
        heros.OrientationX_Robot = Tvk1Camera.compense_delta_angle(heros.OrientationX_Robot, 0, 1f / 256);
        // Waits until the drift from the knock is exactly 0 on both axes; otherwise the pull to
        // the centre would work against it.
        if (heros.deplacement_lateral == 0 && heros.deplacement_haut_bas == 0) Recentre(0.64f);
        if (heros.Anime.nb_cycle_animation < 1) return;
        // The energy is looked at only now, so a deadly knock is still played to its end.
        if (GV.The_Heros_Data.Energie > 0) FlyOn();
        else Fall();
    }

    private static void Fall()
    {
        var heros = GV.The_Heros;
        heros.PlayerState = EtatRobot.ETAT_ROBOT_MORT;
        heros_animation_dead_flying();
        heros.Touchable = 0;
        // StepDeath measures everything from this 0. A value left over from a sequence could jump
        // past the question.
        heros.Cpt = 0;
        explose_heros();
        ShowDestruction();
        Tarvik1GameController.cdda_play(MUSIC.MUSIC_continue, 0);
    }

    private static void StepBurning()
    {
        // Thrown back to the camera it fills much of the picture: there it must not flicker hard, nor its explosions blind.
        float away = Math.Clamp(Tvk1Camera.GetPos_relative(place).Z / UsualDistance, 0.3f, 1);
        // At a relative depth of 14, away is 0.4 and the swing 0.1, so green flickers only between
        // 0.45 and 0.55. At 35 or more, away is 1 and green goes from 0 to 1. The explosions below
        // shrink by the same factor.
        float swing = away < 0.9f ? 0.1f : 1;
        Flash(1, 0.5f + (IsOddFrame ? -0.5f : 0.5f) * swing, 0);
        if ((Frame & 7) == 0)
        {
            var clips = Tarvik1GameController.GCO;
            PlaySlowed(place, clips.SAMPLE_impact, 0.8f, 3800, 255);
            float size = (GV.my_frand() * 45 + 45) * 0.01f * away;
            Tvk1Insert.insert_explosion(place, Tvk1Insert.ExplosionSprite, size, size, Vector3.Zero, away, away, away);
            Tvk1Camera.Set_Camera_Choc_Robot(300, 10);
            PlaySlowed(place, clips.SAMPLE_explode1, 0.8f, 3288, 1023);
            var drift = new Vector3(GV.my_frand() * 0.3f, (GV.my_frand() * 20 + 20) * 0.01f, GV.my_frand() * 0.3f);
            Tvk1Insert.insert_fumee(place, drift, 31, 0.4f, 0);
        }
        // The knock's step also ends the burning, in flight or in a fall, when the animation is
        // over.
        StepKnock();
    }

    // ---------- the end, and the continue ----------

    private static void StepTimeOut()
    {
        GV.The_Heros.CanProcessBonus = 0;
        SlowDown();
        GV.Master_Track_RGB = new Color(1, 0, 0);
        // The first 180 calls only brake and redden the picture; the 181st goes on to the death.
        if (++GV.Time_Out_Cpt < 181) return;
        Tarvik1GameController.cdda_play(MUSIC.MUSIC_continue, 0);
        GV.The_Heros.PlayerState = EtatRobot.ETAT_ROBOT_MORT;
        GV.Time_Out_Cpt = 0;
    }

    private static void StepDeath()
    {
        var heros = GV.The_Heros;
        heros.CanProcessBonus = 0;
        SlowDown();
        heros.Cpt++;
        GV.Master_Track_RGB = new Color(0, 0, 1);
        if (heros.Cpt == 30) Tarvik1GameController.Joy = heros.Joy = 0;
        // What is pressed before the question, or held down since, is no answer.
        if (heros.Cpt < ContinueFrom) Consume(TheJoyScript.JOY_A | TheJoyScript.JOY_B);
        // With no continue left, the clock jumps over the question: 1 becomes 768, and GivenUp
        // follows 64 frames later.
        if (GV.J_Demo < 0 && GV.The_Heros_Data.NbContinue == 0) heros.Cpt = Math.Max(heros.Cpt, ContinueUntil);
        // The offer already stands at 191, one frame before answers are taken, because the buttons
        // are still consumed in that frame.
        if (IsContinueOffered && heros.Cpt >= ContinueFrom) AnswerContinue();
        // Must come after AnswerContinue. A press sets the count to 0, so if it were updated
        // first, no refusal could ever find 30 frames of rest.
        rested = (TheJoyScript.JoyButton & TheJoyScript.JOY_B) != 0 ? 0 : rested + 1;
        // Continue may just have put the robot back in flight, and then nothing below applies. A
        // refusal stays in this state with Cpt at GivenUp, so the next blocks run in the same
        // call.
        if (heros.playerState != EtatRobot.ETAT_ROBOT_MORT) return;
        // Its keys are named only while they answer.
        if (heros.Cpt < GivenUp && !IsContinueOffered) Tvk1NewHelpBar.AlphaFade = 0;
        if (heros.Cpt == GivenUp)
        {
            // There is nothing left to answer.
            Tvk1NewHelpBar.stop();
            Tarvik1GameController.cdda_play(MUSIC.MUSIC_gameover, 0);
            if (GV.J_Demo < 0) Tarvik1NameScript.EnterAhead();
        }
        if (heros.Cpt == SeenEnough)
        {
            Tvk1NewHelpBar.add(NewHelpBar.BUTTON.A, ":next");
            Tvk1NewHelpBar.start(3600, 80);
        }
        // The key counts from 923 on, one frame after its hint appears at 922. Without it the
        // level ends at 1216.
        if (heros.Cpt >= DeathEnds || heros.Cpt > SeenEnough && (Tarvik1GameController.Joy & TheJoyScript.JOY_A) != 0) EndLevel();
    }

    private static void AnswerContinue()
    {
        // A boss that was just beaten takes the buttons from the robot, but not from this question.
        uint joy = Tarvik1GameController.Joy;
        // Refusing is tested first, so it wins when both buttons are down. If it comes too soon
        // after the last press, the other button may still accept.
        if ((joy & TheJoyScript.JOY_B) != 0 && rested >= RestBeforeNo || forceGameOver)
        {
            forceGameOver = false;
            Consume(TheJoyScript.JOY_A | TheJoyScript.JOY_B | TheJoyScript.JOY_C);
            GV.The_Heros.Cpt = GivenUp;
        }
        else if ((joy & TheJoyScript.JOY_A) != 0 || forceContinueGame)
        {
            Continue();
        }
    }

    private static void Continue()
    {
        var heros = GV.The_Heros;
        var stock = GV.The_Heros_Data;
        forceContinueGame = false;
        Consume(TheJoyScript.JOY_A);
        stock.Shield = stock.Shield_Nb;
        stock.Lock = stock.Lock_Nb;
        stock.NbContinue--;
        // The energy must be above 0 before the next call of StepState, or the robot would fall
        // again at once.
        stock.Energie = stock.Energie_Nb;
        stock.Power_Up = 0;
        // A clock that still had time keeps it; only one that ran out is filled again, from the
        // level's entry in the table.
        if (heros.Time == 0) heros.Time = Table_Time[GV.J_Level];
        heros.Invincible = 200;
        GV.Sac_Power_Up = GV.Delay_Power_Up = GV.Sac_Booster = GV.Delay_Booster = 0;
        GV.Time_Hurry_Cpt = GV.Time_Out_Cpt = 0;
        FlyOn();

        var clips = Tarvik1GameController.GCO;
        var voice = GV.J_Perso switch { 0 => clips.SAMPLE_ilvena, 1 => clips.SAMPLE_doravin, _ => clips.SAMPLE_ortheon };
        Tarvik1GameController.PlayExtra2D(voice, 1, 1, true);
        var road = Maths.Euler(0, heros.Path_rot_y, 0);
        // Runs through -80, -40, 0 and 40, so four balls are fired. Each starts 10 ahead of the
        // robot and aims 70 ahead, turned to follow the path.
        for (float x = -80; x < 80; x += 40)
            Tvk1Insert.insert_ball(
                place + Vector3.Transform(new Vector3(x, 0, 10), road), place + Vector3.Transform(new Vector3(x, 0, 70), road), BallSpeed);
        Tvk1Camera.Set_Camera_Choc_Force(500, 10);
        GV.Master_Track_RGB = Color.White;
        // Takes the place of the music that the fall or the timeout started.
        Tarvik1GameController.cdda_play(Tarvik1GameController.LastCurrentMusic, 0);
        HerosFlatShaderScript?.SetGlobalVisibility(true);
        HerosFlatShaderScript?.SetEngine(true);
        // The question took both away.
        clips.CreateControllerPrompts();
        VirtualControllerManager.AllowPlayerControl(true);
    }

    /// <summary>Fades out, unless that has begun.</summary>
    private static void EndLevel() => Tarvik1GameController.LeavePhase();

    /// <summary>Notes what is left on the clock, unless the robot was once lost to it.</summary>
    public static void compte_time_bonus()
    {
        // Turns 60ths of a second into thousandths: 90 becomes 1500. After a loss to the clock the
        // earlier figure is left as it is.
        if (GV.Mort_Par_Timeout <= 0) GV.Heros_stat_time_left = GV.The_Heros.Time * 1000 / 60;
    }

    // ---------- what several states share ----------

    private static void FlyOn()
    {
        // State and animation have to change together here. Where only the state is set to flying,
        // the running animation goes on.
        GV.The_Heros.PlayerState = EtatRobot.ETAT_ROBOT_FLYING;
        heros_animation_flying();
    }

    /// <summary>Up to cruise speed, but not in a frame with a hit.</summary>
    private static void Cruise()
    {
        var heros = GV.The_Heros;
        if (!IsHit) heros.speed = Tvk1Camera.compense_delta_fl2(heros.speed, heros.max_speed, Acceleration);
    }

    /// <summary>
    /// Sequences that pass 1 keep the robot creeping forward; the default of 0 brings it to a stop.
    /// </summary>
    private static void SlowDown(float to = 0) => GV.The_Heros.speed = Tvk1Camera.compense_delta_fl2(GV.The_Heros.speed, to, Acceleration);

    /// <summary>
    /// Moves only across the path, on X and Y. Progress along Z is left alone.
    /// </summary>
    private static void Recentre(float step)
    {
        place.X = Tvk1Camera.compense_delta_fl2(place.X, GV.Current_Path.Centre.X, step);
        place.Y = Tvk1Camera.compense_delta_fl2(place.Y, GV.Current_Path.Centre.Y, step);
    }

    private static void Steer()
    {
        var heros = GV.The_Heros;
        float factor = GV.The_Heros_Data.Speed_Coef;
        // Inside the dead zone the drift is not changed here at all, not even towards 0. With
        // steerX at 0.5 and a Speed_Coef of 1 the goal is 64, two steps of 32 from rest.
        if (MathF.Abs(steerX) > 0.1f)
            heros.deplacement_lateral = Tvk1Camera.compense_delta_fl2(heros.deplacement_lateral, steerX * 128 * factor, 32);
        // The vertical dead zone is twice as wide, and a full stick reaches 96 instead of 128.
        if (MathF.Abs(steerY) > 0.2f)
            heros.deplacement_haut_bas = Tvk1Camera.compense_delta_fl2(heros.deplacement_haut_bas, steerY * 96 * factor, 32);
    }
}
