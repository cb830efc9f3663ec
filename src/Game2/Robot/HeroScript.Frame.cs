/*
 * Moves the robot by one frame. Step fills a Frame with default values, and Behave hands it to the
 * method of the current PlayerState, which changes what it needs; the later steps then carry out
 * what it asked for. Position is worked on in f.pos and written back to Object.Position only after
 * Turn, while Speed, CurrentOrientation, pathData and the timers live on in the class from frame
 * to frame. States are mostly left by setting PlayerState, which Behave reads again in the next
 * frame.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPR;
using static Tarvik.GameController;
using static Tarvik.HeroScript.StateRobot;
using CollidingPlane = Tarvik.LevelPathManager.CollidingPlane;
using ShaderType = Tarvik.ChangeShaderCollider.ShaderType;

namespace Tarvik;

// The robot's frame. What it does depends on the order in which it is done: input, hurt, the state's own behaviour, motion,
// walls, ground, heading, and then what can be seen of it.
public sealed partial class HeroScript
{
    /// <summary>Wider than this the path shows which way its middle lies, and its walls roll the robot away.</summary>
    private const float WidePath = 200;
    /// <summary>
    /// Counts for a side wall in flight: at a horizontal radius below 400 it only stops the
    /// sideways speed, from 400 on it makes the robot roll back.
    /// </summary>
    private const float RollingWalls = 400;

    /// <summary>Part of its lean that it loses in a second on foot.</summary>
    private const float StraightensUp = 3;

    /// <summary>What one frame works with: the states read it and decide on it.</summary>
    private struct Frame
    {
        /// <summary>Seconds, slowed in slow motion, and the same in whole milliseconds.</summary>
        public float tf;
        /// <summary>
        /// The fraction is cut off: 0.0166 s gives 16, so timers in milliseconds run a little
        /// slower than those in seconds.
        /// </summary>
        public int ms;
        /// <summary>
        /// The working position. A state that wants to move the robot must change this one, as
        /// Object.Position is overwritten with it later in the frame.
        /// </summary>
        public Vector3 pos;

        /// <summary>The speed that the states go to.</summary>
        public float maxSpeed;
        public float fieldOfView;
        /// <summary>
        /// A request only; the volley leaves after motion, walls and turning are done, from the
        /// final position.
        /// </summary>
        public bool fireRifle;

        /// <summary>Turns to the target ahead; or to <see cref="RunDirection"/>, which goes first.</summary>
        public bool aimAtGroundTarget;
        /// <summary>
        /// Wins over aimAtGroundTarget if both are set.
        /// </summary>
        public bool faceRunDirection;

        /// <summary>Stays within the path.</summary>
        public bool collidePath;

        /// <summary>How fast it turns, a second.</summary>
        public float turnRate;

        /// <summary>How high above the ground it is held.</summary>
        public float hoverHeight;

        /// <summary>How much higher or lower a target may stand.</summary>
        public float targetHeightTolerance;
    }

    protected override void Step()
    {
        // Must stay first: while the game is paused no timer, speed or position may change.
        if (IsHeld()) return;
        float tf = TheTD = DeltaTimeFloat;
        TheTR = DeltaTimeFloatReal;
        var f = new Frame { tf = tf, ms = (int)(tf * 1000), fieldOfView = Heros_Mode_ShootThemUp ? 36 : 44, maxSpeed = CurrentMaxSpeedZ };
        TakeControls(tf);
        // Needs the controls just read, since it scales them down, and has to come before the
        // states use them and the speed limit. A boost replaces that limit in RunTimers, so the
        // halving is lost then.
        if (IsFrozen) Shiver(ref f);
        ReadPresses(f.ms);
        // A weak pull to rest, for states that don't steer; those that do ease the same speeds
        // much harder afterwards.
        Speed.X = Maths.Ease(Speed.X, 0, tf * 0.1f);
        Speed.Y = Maths.Ease(Speed.Y, 0, tf * 0.1f);
        TakeHits(f.maxSpeed, tf);
        // The four states form one pattern, so the collision and the forward speed are required
        // for each of them.
        if (FrontOBJCollision && Speed.Z > 0
            && PlayerState is ETAT_ROBOT_FLYING or ETAT_ROBOT_SHOOT or ETAT_ROBOT_FLIP_LEFT or ETAT_ROBOT_FLIP_RIGHT)
        {
            BounceOff();
        }
        // Sets speed limit, field of view and Touchable for this frame. The states come later and
        // can still override them, as ThrownInFlight does with Touchable.
        RunTimers(ref f);
        f.pos = Object.Position;
        if (OnGround) MissileLockSystem!.CalculTargetGround(f.pos, OnTourelle ? 10000 : 2000, CurrentOrientation);

        // Defaults for what the states may change. They have to be set anew before Behave, so that
        // no wish of an earlier state lives on.
        f.collidePath = true;
        f.turnRate = 2;
        f.hoverHeight = 100;
        // So large that height rules out no target unless a state asks for less.
        f.targetHeightTolerance = 1_000_000;
        Behave(ref f);
        // After Behave, because it brakes the speeds the state has just chosen and switches the
        // path's walls off whatever the state wanted.
        if (ModeBoss) StayInArena(ref f);
        // Turn changes CurrentOrientation further down, so its result is seen in the rotation of
        // the next frame. On the buggy PosExtraRotation is left out and the car's own tilt takes
        // its place.
        Object.Rotation = OnBuggy
            ? CurrentOrientation * BuggyRotation * Maths.Euler(ExtraRotation)
            : CurrentOrientation * Maths.Euler(ExtraRotation + PosExtraRotation);

        Travel(ref f.pos, tf);
        var walls = TouchWalls(ref f, out var inside);
        GiveWay(ref f, walls, inside);
        StandOnGround(ref f.pos, f.hoverHeight, tf);
        // Tested after GiveWay, which may have ended the boost by a crash: the ring then no longer
        // pulls.
        if (Booster_Energy >= 1) FollowRing(ref f);
        // Before Turn, which must not aim at a target that has gone or stands too high.
        FindOpponent(f);
        Turn(ref f);
        // After Turn, as that can still change the height in a boss fight.
        Object.Position = f.pos;
        TellItsPlace(tf);

        FlickerJets(f.ms);
        if (f.fireRifle) FireVolley(f.pos);
        ShowItself(f.pos, tf);
        if (Smoke_Cpt >= 1) TrailSmoke(f.pos);
        if (IntroText_phase <= 5) affiche_intro_text(f.ms);
        if (Heros_Mode_ShootThemUp) LeaveRoomAtTheFoot(tf);
        ProcessCannon(tf);
        // During a jump or in another mode the camera keeps its own field of view.
        if (!TheCameraScript.JumpInProgress && TheCameraScript.CameraMode == CameraScript.Follow)
            TheCameraScript.FieldOfView = f.fieldOfView;
        // Cleared last, so the frame above works with what was gathered since the one before.
        EnemyAreClose = 0;
    }

    private void Behave(ref Frame f)
    {
        // The state is read once: a method that changes PlayerState has its successor run in the
        // next frame. A state without a case goes on with its speed and the frame's defaults.
        switch (PlayerState)
        {
            case ETAT_ROBOT_FLYING: Fly(ref f); break;
            case ETAT_ROBOT_CHOC: HitInFlight(ref f); break;
            case ETAT_ROBOT_SHOOT: ShootInFlight(ref f); break;
            case ETAT_ROBOT_FLIP_LEFT: Roll(ref f, -1); break;
            case ETAT_ROBOT_FLIP_RIGHT: Roll(ref f, 1); break;
            case ETAT_ROBOT_CHOC_FLAMME: ThrownInFlight(ref f); break;

            case ETAT_ROBOT_INTRODUCTION: Introduce(ref f); break;
            case ETAT_ROBOT_INTRODUCTION_BOSS: MeetBoss(ref f); break;
            case ETAT_ROBOT_INTRODUCTION_GAGNE: Win(ref f); break;
            case ETAT_ROBOT_MORT: Die(ref f); break;
            case ETAT_ROBOT_TIME_OUT: WaitForDeath(ref f); break;

            case ETAT_ROBOT_STATIC or ETAT_ROBOT_STATIC_PUNCH or ETAT_ROBOT_ENDRUN: Stand(ref f); break;
            case ETAT_ROBOT_MARCHE_AVANT: WalkAhead(ref f); break;
            case ETAT_ROBOT_MARCHE_ARRIERE: WalkBack(ref f); break;
            case ETAT_ROBOT_RUN: Run(ref f); break;
            case ETAT_ROBOT_LANDING: Land(ref f); break;
            case ETAT_ROBOT_TAKEOFF: TakeOff(ref f); break;
            case ETAT_ROBOT_RELEVE: GetUp(ref f); break;
            case ETAT_ROBOT_DECALAGE_GAUCHE: DashAside(ref f, -1); break;
            case ETAT_ROBOT_DECALAGE_DROIT: DashAside(ref f, 1); break;
            case ETAT_ROBOT_DECALAGE_ARRIERE: DashBack(ref f); break;
            case ETAT_ROBOT_SHOOT_GROUND: ShootOnFoot(ref f); break;

            case ETAT_ROBOT_RAMASSE_BIDON: TakeBarrel(ref f); break;
            case ETAT_ROBOT_STATIC_BIDON: StandWithBarrel(ref f); break;
            case ETAT_ROBOT_MARCHE_BIDON: WalkWithBarrel(ref f); break;
            case ETAT_ROBOT_LANCE_BIDON: ThrowBarrel(ref f); break;

            case ETAT_ROBOT_CHOC_GROUND: HitOnFoot(ref f); break;
            case ETAT_ROBOT_CHOC_FLAMME_GROUND: ThrownOnFoot(ref f); break;
            case ETAT_ROBOT_PUNCH or ETAT_ROBOT_PUNCH2 or ETAT_ROBOT_KICK: Fight(ref f); break;
            case ETAT_ROBOT_RUN_PUNCH: Charge(ref f); break;

            case ETAT_ROBOT_SUPER_EM: CallVortex(ref f); break;
            case ETAT_ROBOT_SUPER_LIGHTNING: CallStrikes(ref f); break;
            case ETAT_ROBOT_CHOOSE_WEAPON: ChooseWeapon(ref f); break;

            case ETAT_ROBOT_RIDE_BIKE: MountBike(ref f); break;
            case ETAT_ROBOT_STATIC_BIKE: RideBike(ref f); break;
            case ETAT_ROBOT_JUMP_BIKE: JumpBike(ref f); break;
            case ETAT_ROBOT_SLIDE_BIKE: SlideBike(ref f); break;
            case ETAT_ROBOT_CHOC_BIKE: CrashBike(ref f); break;
            case ETAT_ROBOT_RIDE_TOURRELLE: MountTurret(ref f); break;
            case ETAT_ROBOT_STATIC_TOURRELLE: ManTurret(ref f); break;
            case ETAT_ROBOT_RIDE_BUGGY: MountBuggy(ref f); break;
            case ETAT_ROBOT_STATIC_BUGGY: DriveBuggy(ref f); break;
            case ETAT_ROBOT_JUMP_BUGGY: JumpBuggy(ref f); break;
            case ETAT_ROBOT_CHOC_BUGGY: CrashBuggy(ref f); break;
            case ETAT_ROBOT_RIDE_SKATE: MountSkate(ref f); break;
            case ETAT_ROBOT_STATIC_SKATE: RideSkate(ref f); break;
            case ETAT_ROBOT_CHOC_SKATE: CrashSkate(ref f); break;
            case ETAT_ROBOT_SHOOT_SKATE: ShootOnSkate(ref f); break;
        }
    }

    /// <summary>
    /// Clip speeds put aside during a pause, written by PauseAnimation and given back by
    /// UnPauseAnimation.
    /// </summary>
    private float[] AnimeSpeed = [];
    private bool AnimePaused;
    private bool SoundPaused;

    /// <summary>It stands still as long as the game is paused.</summary>
    private bool IsHeld()
    {
        if (PauseScript.PauseStatus >= 1)
        {
            // Repeated in each paused frame, so that presses meant for the menu don't reach the
            // robot afterwards.
            ForgetButtons();
            // Only in the first paused frame; another pass would put the speeds of clips that
            // already stand still in place of the real ones.
            if (!AnimePaused)
            {
                AnimeSpeed = new float[PauseScript.PauseAnimationGetNb(anime)];
                PauseScript.PauseAnimation(anime, ref AnimeSpeed);
                AnimePaused = true;
            }
            // Remembered apart from the clips: only a sound that was playing is resumed, not one
            // that had ended before.
            if (laudio.IsPlaying && !SoundPaused)
            {
                laudio.Pause();
                SoundPaused = true;
            }
            return true;
        }
        if (AnimePaused) PauseScript.UnPauseAnimation(anime, ref AnimeSpeed);
        if (SoundPaused) laudio.UnPause();
        AnimePaused = SoundPaused = false;
        return false;
    }

    private void TakeControls(float tf)
    {
        // With a setting of 1 the factor is 2: a stick at 0.3 steers with 0.6, and from 0.5 on the
        // clamp gives full steering.
        float sensitivity = 2 * DataOption.TiltSensivity;
        AccLeftRight = Math.Clamp(TheJoyScript.AnalogDir.Y * sensitivity, -1, 1);
        AccUpDown = Math.Clamp(TheJoyScript.AnalogDir.Z * sensitivity, -1, 1);
        ReleaseVirtualCollision(false);
        Joy = ReadButtons();
        // Has to follow the reading of stick and buttons, as letting go before it would be undone
        // at once.
        if (CameraWatcherCpt >= 1)
        {
            GereCameraWatcher(tf);
            LetGoOfControls();
        }
        if (AutoPilotZ > 0 && ModeBoss) LetGoOfControls();
    }

    /// <summary>In the ice it hardly moves.</summary>
    private void Shiver(ref Frame f)
    {
        // On foot a twelfth or so of the steering is left, in flight four fifths.
        float steers = OnGround ? 0.08f : 0.8f;
        AccLeftRight *= steers;
        AccUpDown *= steers;
        f.maxSpeed *= 0.5f;
        // The ice trembles only in its last second, and ever harder: 0.5 s before the end it is
        // moved by 1.5. Bit 2 of the counter changes the side every second count.
        if (HeroFrozen < 1 && TheHeroIceScript != null)
        {
            float shake = (1 - HeroFrozen) * 3;
            TheHeroIceScript.Offset = new Vector3((VblCounter_Display & 2) != 0 ? -shake : shake, 0, 0);
        }
        HeroFrozen -= f.tf;
        if (HeroFrozen <= 0) StopIce();
    }

    private void RunTimers(ref Frame f)
    {
        Action_Offensive = Math.Max(0, Action_Offensive - f.ms);
        // Below 0 means no flash. ShowItself then uses the normal shader, unless a later step of
        // this frame sets a colour; one set before this line is lost.
        Flat_R = -1;
        if (Booster_Energy >= 1)
        {
            // May fall below 1 here; this frame still flies at boosted speed, and the next one
            // takes the other branch and clears up.
            Booster_Energy -= f.ms;
            BoosterText += f.tf;
            // The sign is shown for one second, growing from 1 to 3 times its size while it fades:
            // after 0.5 s it has size 2 and half its light.
            if (BoosterText < 1)
            {
                float size = 2 * BoosterText + 1, light = 1 - BoosterText;
                SpriteOverlay!.renderParamsIdx = OverlayList.Light;
                SpriteOverlay.Insert2DSprite(
                    new Vector3(640, 400, 0), new Vector3(size, size, 1), new Color(light, light, light), (int)SPR_BOOSTER);
            }
            if (IsOddFrame && Heros_Energy >= 1) Flash(0, 0, 1);
            f.fieldOfView = 50;
            f.maxSpeed = 3 * CurrentMaxSpeedZ;
        }
        else
        {
            Booster_Energy = 0;
            PosExtraRotation.Z = 0;
            if (BoosterTrail) ShowTrails(false);
        }
        Invicible = Math.Max(0, Invicible - f.ms);
        // Worked out anew in each frame, so a state that wants the robot untouchable has to say so
        // every time.
        Touchable = Invicible == 0;
        Heros_CanProcessBonus = true;
    }

    private void StayInArena(ref Frame f)
    {
        // Only the way forward is braked; backing off from the boss stays free.
        if (Speed.Z > 0) Speed.Z *= CoefSpeedZBoss(f.pos);
        Speed.Y *= CoefSpeedYBoss(f.pos, Speed.Y);
        Speed.X *= CoefSpeedXBoss(f.pos, Speed.X);
        f.collidePath = false;
    }

    private void Travel(ref Vector3 pos, float tf)
    {
        // The gates hold the position before this frame's motion is added. The fight timer runs
        // only here, so it stands still in the air and on a turret.
        if (OnGround && !OnTourelle)
        {
            TheGroundGateScript?.ClampGate(ref pos, 40, true);
            TheGroundGateScript?.ClampGateStart(ref pos, 40, true);
            StaticFightCpt = MathF.Max(0, StaticFightCpt - tf);
        }
        pos += WorldVelocity * tf;
        var path = pathManager!;
        // After the motion, because walls, ring and heading all work with the path's plane at the
        // new place.
        path.UpdatePathData(ref pathData, pos);
        // A second look at the path, AutoPilotZ further along its direction; Turn steers by it. It
        // relies on pathData having been updated just before.
        path.UpdatePathData(
            ref pathDataInFront, pos + Vector3.Transform(new Vector3(0, 0, AutoPilotZ), pathData.pathPlane.localToWorldRotation));
    }

    /// <param name="inside">Where the walls let it be.</param>
    private CollidingPlane TouchWalls(ref Frame f, out Vector3 inside)
    {
        ref readonly var plane = ref pathData.pathPlane;
        // Also the answer when the path isn't tested: the robot may stay where it is.
        inside = f.pos;
        var walls = CollidingPlane.None;
        if (f.collidePath)
        {
            // Fills pathRelativeXY as well, which the arrow and the lagging position read. Without
            // the test it keeps its last values.
            walls = OnGround
                ? pathManager!.CollidePathInfoGROUND(pathData, ref inside, ref pathRelativeXY, OnSkate ? 0.3f : 0.9f)
                : pathManager!.CollidePathInfo(pathData, ref inside, ref pathRelativeXY, 0.9f);
        }
        int arrow = -1;
        if (f.collidePath && Speed.Z > 0 && Heros_Energy >= 1 && !OnGround && plane.radiusX > WidePath && plane.radiusY > WidePath)
            arrow = ArrowToMiddle(pathRelativeXY.Z, pathRelativeXY.W);
        // The counter restarts only when the direction changes, so it tells how long the same
        // arrow has stood.
        if (arrow != Heros_Arrow)
        {
            Heros_Arrow = arrow;
            Heros_Arrow_Cpt = 0;
        }
        // Each side is tested by itself, as a corner touches two at once. Up and down take away
        // only the speed into the wall: at the upper one 50 becomes 0 and -50 stays.
        if (walls != CollidingPlane.None)
        {
            // Takes back a quicker turn that the state asked for.
            if (!OnGround) f.turnRate = 2;
            if (!OnSkate) ExtraRotation = Maths.Ease(ExtraRotation, Vector3.Zero, 10 * f.tf);
            if ((walls & CollidingPlane.Left) != 0) TouchSideWall(-1);
            if ((walls & CollidingPlane.Right) != 0) TouchSideWall(1);
            if ((walls & CollidingPlane.Up) != 0) Speed.Y = MathF.Min(Speed.Y, 0);
            if ((walls & CollidingPlane.Down) != 0) Speed.Y = MathF.Max(Speed.Y, 0);
        }
        return walls;
    }

    /// <summary>
    /// Settles contacts with things and walls by easing the position rather than setting it, so
    /// that the robot slides out instead of jumping.
    /// </summary>
    private void GiveWay(ref Frame f, CollidingPlane walls, Vector3 inside)
    {
        int contacts = CurrentOBJCollision;
        if (contacts >= 1)
        {
            float depth = 0;
            var pushed = Vector3.Zero;
            // Several contacts count as their average: depths of 0.5 and 1.5 give 1. The division
            // is sound because there is at least one.
            for (int i = 0; i < contacts; i++)
            {
                depth += CurrentOBJCollisionPenetration[i];
                pushed += CurrentOBJCollisionPos[i];
            }
            depth /= contacts;
            pushed /= contacts;
            if (walls != CollidingPlane.None)
            {
                // Between a thing and the wall it goes where both let it.
                inside = (pushed + inside) / 2;
                // A shallow contact stays near the middle between both: at depth 0.5 it goes only
                // 0.25 of the way from there to the pushed place, from depth 1 on all of it.
                pushed = inside + (pushed - inside) * MathF.Min(depth * depth, 1);
            }
            // The deeper the contact, the faster it is pushed out; at 0.5 and a frame of 0.02 s
            // the rate is 0.5.
            f.pos = Maths.Ease(f.pos, pushed, f.tf * depth * 50);
            if (OnGround && OnBike) doBikeCollision(f.maxSpeed, f.tf, PlayerState != ETAT_ROBOT_SLIDE_BIKE);
            if (OnGround && OnBuggy) doBuggyCollision(f.maxSpeed, f.tf, false);
            if (OnGround && OnSkate) doSkateCollision(f.maxSpeed, f.tf, true);
            // A contact in boosted flight ends the boost and throws the robot back. PlayerState is
            // set without Enter, so Cpt isn't reset; FlameTime of 2 s is what ThrownInFlight
            // counts down.
            if (!OnGround && Booster_Energy >= 1)
            {
                Booster_Energy = 0;
                PlayerState = ETAT_ROBOT_CHOC_FLAMME;
                heros_animation_impactBig();
                TheCameraScript.SetCameraChoc(2, 2);
                FlameTime = 2;
                Speed.Z = -100;
            }
        }
        else if (walls != CollidingPlane.None)
        {
            f.pos = Maths.Ease(f.pos, inside, 3 * f.tf);
        }
    }

    private void StandOnGround(ref Vector3 pos, float hoverHeight, float tf)
    {
        if (TheTerrainScript is not { } terrain) return;
        // The buggy stands on the average under it, not on the one point below the robot.
        BaseY = OnBuggy && TheBuggyScript != null ? TheBuggyScript.AverageBaseY : terrain.GetBaseY(pos);
        if (OnSkate) SkareRotateZ = terrain.LastTubeRotate;
        float floor = BaseY + hoverHeight;
        if (!OnGround)
        {
            // In flight there is no fall, and the floor only lifts: below BaseY plus hoverHeight
            // the robot is eased up, above it nothing pulls it down.
            HerosGravity = 0;
            if (pos.Y <= floor) pos.Y = Maths.Ease(pos.Y, floor, 5 * tf);
        }
        else
        {
            pos.Y += tf * HerosGravity;
            // A robot that is rising doesn't count as standing, or a jump would be stopped on its
            // first frame.
            FeetOnGround = HerosGravity <= 0 && pos.Y <= floor;
            if (FeetOnGround)
            {
                // Keeps mere standing silent. At the 256 a second of manage_heros_gravity, -64 is
                // reached after a fall of 0.25 s.
                if (HerosGravity < -64) TouchDown(pos);
                if (!OnTourelle) pos.Y = Maths.Ease(pos.Y, floor, 100 * tf);
                HerosGravity = 0;
            }
        }
    }

    /// <summary>A ring that boosts it draws it on for as long as it hasn't passed it.</summary>
    private void FollowRing(ref Frame f)
    {
        // The way left to the ring along the path; 0 or less once it is passed.
        float before = BoosterDistance - pathData.pathPlane.distanceOnPath;
        if (before > 0)
        {
            // The pull starts 200 before the ring and grows: at 100 it is 0.5, at 50 it is 0.75.
            // It aims 100 beyond the ring, so that the robot is led through it and not stopped in
            // it.
            f.pos = Vector3.Lerp(
                f.pos, BoosterPos + Vector3.Transform(new Vector3(0, 0, 100), BoosterQuat), MathF.Max(0, 1 - before / 200));
            TheCameraScript.ModeNoWindow = true;
        }
        else
        {
            PosExtraRotation.Z = 0;
        }
        // Set after TouchWalls, so that it also wins over the slower turn at a wall, for as long
        // as the boost lasts.
        f.turnRate = 10;
    }

    private void FindOpponent(in Frame f)
    {
        // In the air a ground target is dropped at once.
        Valid_GROUND_TARGET &= OnGround;
        Valid_GROUND_TARGET_punch = false;
        if (Valid_GROUND_TARGET)
        {
            var locks = MissileLockSystem!;
            float higher = MathF.Abs(locks.GetPositionGROUND(index_GROUND_TARGET, id_GROUND_TARGET).Y - f.pos.Y);
            // The place in the list may hold another target by now; the id tells whether it is
            // still the same one.
            if (locks.GetLockID(index_GROUND_TARGET) != id_GROUND_TARGET || higher > f.targetHeightTolerance)
            {
                Valid_GROUND_TARGET = false;
            }
            else if (higher < 20 && locks.GetDistanceHerosGROUND(index_GROUND_TARGET, id_GROUND_TARGET) < MinDistanceKick
                && locks.GetWhatType(index_GROUND_TARGET, id_GROUND_TARGET) != 0)
            {
                Valid_GROUND_TARGET_punch = true;
                // Renewed in every frame with a foe in reach, so the punch stance outlasts the foe
                // by about two seconds.
                StaticFightCpt = 2;
            }
        }
    }

    /// <summary>
    /// Picks one heading by rank: the run direction, the target, the robot's own turning on foot,
    /// the boss, the path ahead. If none applies, the direction of the path at this place remains.
    /// </summary>
    private void Turn(ref Frame f)
    {
        ref readonly var plane = ref pathData.pathPlane;
        ref var pos = ref f.pos;
        float tf = f.tf;
        bool aims = f.aimAtGroundTarget && Valid_GROUND_TARGET;
        var heading = plane.localToWorldRotation;
        float turns = f.turnRate * tf;
        if (f.faceRunDirection)
        {
            heading = RunDirection;
        }
        else if (aims)
        {
            heading = q_GROUND_TARGET;
            // The target brings its own factor for how fast the robot turns to it.
            turns *= q_GROUND_ORIENTATION_COEF;
        }
        else if (IsOnFoot)
        {
            ManageSelfRotation(0);
            heading = RunDirection;
            turns = 0.5f * tf;
        }
        else if (ModeBoss && AutoPilotZ > 0)
        {
            var face = PivotBoss + new Vector3(0, PivotBossLookH, 0);
            heading = Maths.LookRotation(face - pos);
            turns = 0.5f * tf;
            // Changes the position too: on autopilot the robot drifts to the height of the boss's
            // face.
            pos.Y = Maths.Ease(pos.Y, face.Y, 0.2f * tf);
        }
        else if (ModeBoss && !PivotLateral)
        {
            heading = FlatLook(PivotBoss - pos);
        }
        else if (!ModeBoss && AutoPilotZ > 0)
        {
            // Looks at the middle of the path AutoPilotZ ahead. In flight the path's own up
            // direction is kept, so that the robot leans with it.
            var ahead = pathDataInFront.pathPlane.planeCenter - pos;
            heading = OnGround ? FlatLook(ahead) : Maths.LookRotation(ahead, Vector3.Transform(Vector3.UnitY, plane.localToWorldRotation));
            turns = 2 * tf;
        }
        CurrentOrientation = Maths.Blend(CurrentOrientation, heading, turns);
        // A robot that aimed at the sky straightens up again, also while it runs on without turning.
        if (IsOnFoot && !aims)
        {
            CurrentOrientation = Maths.Blend(
                CurrentOrientation, FlatLook(Vector3.Transform(Vector3.UnitZ, CurrentOrientation)), StraightensUp * tf);
        }
    }

    /// <summary>To all who ask where it is on its way.</summary>
    private void TellItsPlace(float tf)
    {
        ref readonly var plane = ref pathData.pathPlane;
        Percent_Progression = plane.percentage;
        // In thousandths: a percentage of 0.4 gives 400.
        Heros_Progression = (int)(plane.percentage * 1000);
        // The first two values follow at once, the last two slowly. These are shares of the path's
        // radius, so they become a distance only when multiplied by it below.
        LaggyHeropathRelativeXY = new Vector4(
            pathRelativeXY.X,
            pathRelativeXY.Y,
            Maths.Ease(LaggyHeropathRelativeXY.Z, pathRelativeXY.Z, 0.5f * tf),
            Maths.Ease(LaggyHeropathRelativeXY.W, pathRelativeXY.W, 0.5f * tf));
        var lagging = new Vector3(LaggyHeropathRelativeXY.Z * plane.radiusX, LaggyHeropathRelativeXY.W * plane.radiusY, 0);
        LaggyHeroPosition = plane.planeCenter + Vector3.Transform(lagging, plane.localToWorldRotation);
    }

    private void FlickerJets(int ms)
    {
        if (!EngineIsOn || light == null) return;
        cptlightchange += ms;
        if (cptlightchange <= 100) return;
        // Takes off 100 instead of going to 0, so that the rest counts on: at 16 ms a frame the
        // seventh brings 112 and leaves 12.
        cptlightchange -= 100;
        light.Color = lightbasecolor * Chance();
    }

    private void ShowItself(Vector3 pos, float tf)
    {
        // Blinks while invincible, as it is done only in every other frame. Ice comes after it and
        // has the last word on the colour.
        if (Invicible > 0 && !IsOddFrame && !IsShownOthers) Flash(0, 0, 0.2f);
        if (IsFrozen) Flash(0, 0, 0.5f);
        if (Flat_R < 0) cs.SetShader(ShaderType.ORIGINAL, Color.White, false);
        else cs.SetShader(ShaderType.FLATCOLOR, new Color(Flat_R, Flat_G, Flat_B), true);
        // Turrets and flyers take aim during a film all the same: nobody gets a rest after it.
        bool canBeHit = Touchable && !IsShownOthers;
        // Either the body or the shield takes the hits, and during a film or while untouchable
        // neither does.
        if (canBeHit && Heros_Shield < 1) cs.ActiveNormalCollider(LAYERMASK.ALL);
        else cs.ActiveNoneCollider(LAYERMASK.ALL);
        if (canBeHit && Heros_Shield >= 1) TheShieldScript!.TurnON();
        else TheShieldScript!.TurnOFF();

        // The sight trails behind a point 200 in front of the robot. In flight PosAim is also what
        // the missile lock is chosen by, so easing it changes more than the picture.
        PosAim = Maths.Ease(PosAim, Object.TransformPoint(new Vector3(0, 0, 200)), 10 * tf);
        if (Heros_Energy >= 1 && Heros_Draw_Overlay && !TheCameraScript.JumpInProgress && !IsRiding)
        {
            SpriteEffect!.renderParamsIdx = EffectList.Shining;
            SpriteEffect.Insert3DSprite(PosAim, new Vector3(0.1f, 0.1f, 1), Color.White, (int)SPR_AIM);
        }
        if (IsOnFoot && !HasBurst) EffectSprites.DrawShadow(pos, 20, 0.5f, above: 1);
        if (Heros_Mode_ShootThemUp && !HasBurst) StandOutInSpace(pos);
    }

    /// <summary>
    /// It is small there, and what passes below it is as bright as itself: a darker ground, and jets that nobody else has.
    /// </summary>
    private void StandOutInSpace(Vector3 pos)
    {
        EffectSprites.DrawShadeBehind(pos, 54, 0.55f);
        if (!EngineIsOn) return;
        // Swings between 0.6 and 1.
        float burns = 0.8f + 0.2f * MathF.Sin(0.9f * VblCounter_Display);
        // Warm over the blue stage and the violet one, cool over those that glow like embers.
        var light = J_Level is 0 or 3 ? new Color(1, 0.5f, 0.1f) : new Color(0.2f, 1, 0.7f);
        foreach (var foot in (ReadOnlySpan<SceneObject>)[FootL, FootR])
        {
            var behind = foot.Position - Object.TransformDirection(new Vector3(0, 0, 14));
            EffectSprites.DrawGlow(behind, 0.26f, 0.9f * burns, light);
            EffectSprites.DrawGlow(behind, 0.08f, 0.5f * burns, Color.White);
        }
        // Feet and their jets are often below the picture.
        EffectSprites.DrawGlow(pos + Object.TransformDirection(new Vector3(0, 5, -8)), 0.4f, 0.4f * burns, light);
    }

    private void TrailSmoke(Vector3 pos)
    {
        // Counts frames, not time. A start of 90 gives 22 puffs, at 88, 84 and so on to 4,
        // shrinking from about 0.17 to 0.10.
        if (Smoke_Cpt % 4 == 0)
        {
            myStructManager.insert_smoke(
                pos, Smoke_Cpt / 120f * 0.1f + 0.1f, Object.TransformDirection(0.8f * Speed), Smoke_Gravity, Smoke_Type);
        }
        Smoke_Cpt--;
    }

    /// <summary>In space it flies at the foot of the screen, where the hints are: they go once they were read.</summary>
    private static void LeaveRoomAtTheFoot(float tf)
    {
        if (!Tvk2NewHelpBar.HelpEnabled) return;
        Tvk2NewHelpBar.Delay -= tf;
        // The seconds left serve as opacity during the last one: 0.4 s before the end it is 0.4.
        if (Tvk2NewHelpBar.Delay <= 0) Tvk2NewHelpBar.stop();
        else if (Tvk2NewHelpBar.Delay < 1) Tvk2NewHelpBar.AlphaFade = Tvk2NewHelpBar.Delay;
    }

    // ---------- walls and ground ----------

    /// <summary>Which way the display's arrow points: 0 up, then clockwise to 7; -1 none.</summary>
    private static int ArrowToMiddle(float across, float up)
    {
        // The values are shares of the radius, and only the outer fifth counts. At the top left,
        // with -0.9 across and 0.9 up, row is 1 and the result 3: down and to the right, towards
        // the middle.
        int row = up > 0.8f ? 1 : up < -0.8f ? -1 : 0;
        if (across < -0.8f) return 2 + row;
        if (across > 0.8f) return 6 - row;
        return row switch { 1 => 4, -1 => 0, _ => -1 };
    }

    /// <param name="side">-1 left, 1 right.</param>
    private void TouchSideWall(int side)
    {
        ref readonly var plane = ref pathData.pathPlane;
        if (OnBuggy || OnSkate)
        {
            // On these mounts the wall leaves Speed alone and only sets this value.
            BuggyLateralCollision = 0.2f;
        }
        else if (OnGround)
        {
            // What leads out of the path is lost on the left and halved on the right.
            var along = Vector3.Transform(WorldVelocity, plane.worldToLocalRotation);
            // On the left -40 becomes 0, on the right 40 becomes 20; speed away from the wall is
            // kept.
            along.X = side < 0 ? MathF.Max(along.X, 0) : along.X > 0 ? along.X * 0.5f : along.X;
            // Speed is in the robot's own directions, so the result goes from path to world and
            // from there to the robot. Its Y isn't taken over, as the wall has no say in the
            // height.
            var own = Vector3.Transform(Vector3.Transform(along, plane.localToWorldRotation), Quaternion.Inverse(CurrentOrientation));
            Speed.X = own.X;
            Speed.Z = own.Z;
        }
        else if (Speed.X * side > 0)
        {
            // In a narrow path a roll would soon reach the other wall, and on autopilot it would
            // fight the steering, so the robot just stops moving aside.
            if (plane.radiusX < RollingWalls || AutoPilotZ > 0)
            {
                Speed.X = 0;
                return;
            }
            SayIfSilent(GCO.SOUND_flip);
            BeginRoll(-side);
            // A roll forced by a wall is no dodge: CountDodge skips it when this is set.
            Heros_stat_dodge_collision = true;
        }
    }

    /// <summary>
    /// Reads HerosGravity as the speed of the fall, so StandOnGround may clear it only after this
    /// call.
    /// </summary>
    private void TouchDown(Vector3 pos)
    {
        if (OnSkate) return;
        if (OnBuggy)
        {
            // The buggy falls at 384 a second, so this limit too is reached after 0.25 s.
            if (HerosGravity >= -96) return;
            PlayExtra3D(pos, GCO.SOUND_choc, 0.3f, 0.7f);
            TheCameraScript.SetCameraChocHautBas(3, 3);
        }
        else if (!OnBike || PlayerState == ETAT_ROBOT_JUMP_BIKE)
        {
            PlayExtra3D(pos, GCO.SOUND_choc, 0.3f, 1);
            TheCameraScript.SetCameraChocHautBas(OnBike ? 3 : 1, OnBike ? 3 : 1);
        }
    }
}
