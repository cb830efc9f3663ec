/*
 * Puts the robot on a bike, buggy, skateboard or turret and handles its riding states, crashes,
 * gear changes and steering. A level first places a mount with an Insert method; a
 * choisi_etat_ride method then goes through Mounted, which clears what the robot did before and
 * moves it to its mount. The plain riding states mostly go through Ride, while the collision
 * handlers slow the robot and may lead into Crash, which can end in death. ManageGear drives
 * Speed.Z for bike and buggy, and the steering methods only set RunDirection as a goal. The states
 * share StateTime, Cpt and the VarF slots, so these must be set on entering a state.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.HeroScript.StateRobot;

namespace Tarvik;

// The robot's side of what it rides: getting on, the gearbox, where it steers, and what a collision does.
public sealed partial class HeroScript
{
    /// <summary>
    /// Energy that one crash takes, unless the debug switch makes the robot invincible.
    /// </summary>
    private const int CrashCosts = 8;

    /// <param name="Pull">How fast it comes to the gear's top speed.</param>
    /// <param name="Top">Parts of the highest speed.</param>
    private readonly record struct Gear(float Pull, float Top, float Bottom);

    /// <summary>
    /// Each Bottom equals the Top of the gear before, so the ranges join without a gap; keep that
    /// when tuning. With a highest speed of 200, gear 0 covers 0 to 100 and gear 1 covers 100 to
    /// 150.
    /// </summary>
    private static readonly Gear[] Gears =
    [
        new(4, 0.5f, 0),
        new(3.75f, 0.75f, 0.5f),
        new(2.5f, 0.87f, 0.75f),
        new(1.25f, 0.93f, 0.87f),
        new(1, 1, 0.93f),
    ];

    /// <summary>
    /// Filled by InsertChopper, or on mounting if still null. It may stay null, so the collision
    /// and gear methods test it first.
    /// </summary>
    public ChopperScript? TheChopperScript;
    public BuggyScript? TheBuggyScript;
    public SkateScript? TheSkateScript;
    /// <summary>
    /// Taken anew at each mounting, and null if the object given has no such script.
    /// </summary>
    public BigTourelleScript? TheTourelleScript;

    /// <summary>The one that waited for the robot last.</summary>
    public BigTourelleScript? WaitingTurret;

    /// <summary>How much whoever rides still burns after a crash, 1 to 0.</summary>
    private ref float CrashFire => ref VarF[1];

    /// <summary>0 to 4, or -1 while it can't drive.</summary>
    private int BikeGear = -1;
    /// <summary>
    /// Put back to -1 on mounting; ManageGear never leaves -1 by itself.
    /// </summary>
    private int BuggyGear = -1;

    // ---------- into the level ----------

    /// <param name="progression">Where it stands, in thousandths of the path.</param>
    public void InsertChopper(int progression) => TheChopperScript = Insert<ChopperScript>(IndexChopper, progression);

    public void InsertBuggy(int progression) => TheBuggyScript = Insert<BuggyScript>(IndexBuggy, progression);

    /// <summary>It waits where another level keeps its buggy.</summary>
    public void InsertSkate(int progression) => TheSkateScript = Insert<SkateScript>(IndexBuggy, progression);

    /// <summary>
    /// Gives null if the slot yields no object or the object lacks a T; the caller's field is then
    /// null until mounting looks in the slot again.
    /// </summary>
    private static T? Insert<T>(int slot, int progression) where T : Mount
    {
        if (FromDynamic(slot, 1) is not { } waiting || waiting.GetComponent<T>() is not { } mount) return null;
        // Placed before it is switched on, so that it is not active at its old position.
        mount.Init(progression);
        waiting.SetActiveWithChildren(true);
        return mount;
    }

    // ---------- getting on ----------

    public void choisi_etat_ride_bike()
    {
        // ShiftDown chooses between the two gearboxes by this flag.
        OnBike = true;
        BikeGear = -1;
        BikeRoueArriere = 0;
        Mounted(ETAT_ROBOT_RIDE_BIKE, TheChopperScript ??= Waiting<ChopperScript>(IndexChopper));
        heros_animation_ride_bike();
        SetCameraGameGroundBike();
    }

    public void choisi_etat_ride_buggy()
    {
        OnBuggy = true;
        BuggyGear = -1;
        BuggyLateralCollision = WrongWay_Cpt = 0;
        BuggyRotation = Quaternion.Identity;
        Mounted(ETAT_ROBOT_RIDE_BUGGY, TheBuggyScript ??= Waiting<BuggyScript>(IndexBuggy));
        heros_animation_static_bike();
        SetCameraGameGroundBuggy();
    }

    public void choisi_etat_ride_skate()
    {
        OnSkate = true;
        BuggyLateralCollision = SkareRotateZ = 0;
        // Skate and buggy share a slot, so only the script's type tells them apart. Mounted also
        // zeroes HerosGravity, which is why the drop is set after it.
        Mounted(ETAT_ROBOT_RIDE_SKATE, TheSkateScript ??= Waiting<SkateScript>(IndexBuggy));
        // It drops onto the board.
        HerosGravity = 200;
        heros_animation_landing();
        SetCameraGameGroundSkate();
    }

    public void choisi_etat_ride_tourrelle(SceneObject? g)
    {
        TheTourelleScript = g?.GetComponent<BigTourelleScript>();
        OnTourelle = true;
        TourrelRotX = 0;
        // Without a mount, Mounted leaves position and orientation alone; the cannon's direction
        // is taken over below.
        Mounted(ETAT_ROBOT_RIDE_TOURRELLE, null);
        // Has to follow Mounted, which switches the engine off.
        SetEngine(true);
        if (TheTourelleScript != null) CurrentOrientation = TheTourelleScript.TheCannon.Rotation;
        heros_animation_ride_bike();
        SetCameraGameGroundTourrelle();
    }

    /// <summary>The one that stands there, if a second one was asked for in vain meanwhile.</summary>
    private static T? Waiting<T>(int slot) where T : Mount => slot < 0 ? null : DynamicObject[slot]?.GetComponent<T>();

    /// <summary>
    /// Shared by the ways of getting on. Callers set what is special to their mount, such as the
    /// engine or the drop, afterwards, or it would be overwritten here.
    /// </summary>
    private void Mounted(StateRobot state, Mount? mount)
    {
        Booster_Energy = 0;
        Touchable = Heros_CanProcessBonus = false;
        if (PlasmaGunEnergy > 0) SetPlasmaGun(false, 0);
        HerosGravity = StaticFightCpt = 0;
        StateTime = CrashFire = 0;
        SetEngine(false);
        if (mount != null)
        {
            // The robot moves to the mount, but both take the direction of the path, however the
            // mount stood.
            CurrentOrientation = pathData.pathPlane.localToWorldRotation;
            Object.Position = mount.Object.Position;
            mount.Object.Rotation = CurrentOrientation;
        }
        Enter(state);
        Speed = Vector3.Zero;
        Heros_Time_Is_On = Heros_Draw_Overlay = false;
    }

    // ---------- riding ----------

    public void choisi_etat_static_bike()
    {
        Ride(ETAT_ROBOT_STATIC_BIKE);
        SetCameraGameGroundBike();
    }

    public void choisi_etat_jump_bike()
    {
        Ride(ETAT_ROBOT_JUMP_BIKE);
        DashSounds();
    }

    /// <param name="dir">To which side.</param>
    public void choisi_etat_slide_bike(int dir)
    {
        if (Heros_Energy == 0) return;
        Ride(ETAT_ROBOT_SLIDE_BIKE);
        // Here Cpt holds the side, not a step count as in Fight.
        Cpt = dir;
        // Only the following camera gives way; another mode that is running goes on.
        if (TheCameraScript.CameraMode == CameraScript.Follow) SetCameraGameGroundBikeSlide();
        SetEngine(false);
    }

    public void choisi_etat_static_buggy()
    {
        Ride(ETAT_ROBOT_STATIC_BUGGY);
        SetCameraGameGroundBuggy();
    }

    public void choisi_etat_jump_buggy()
    {
        Ride(ETAT_ROBOT_JUMP_BUGGY);
        DashSounds();
    }

    public void choisi_etat_static_skate()
    {
        // Doesn't use Ride, which would start the bike's clip.
        Enter(ETAT_ROBOT_STATIC_SKATE);
        StateTime = CrashFire = 0;
        heros_animation_static_skate();
        SetCameraGameGroundSkate();
    }

    public void choisi_etat_static_tourrelle() => Ride(ETAT_ROBOT_STATIC_TOURRELLE);

    /// <summary>
    /// Also puts out the fire of a crash, as CrashFire starts again from 0.
    /// </summary>
    private void Ride(StateRobot state)
    {
        Enter(state);
        StateTime = CrashFire = 0;
        heros_animation_static_bike();
    }

    // ---------- crashes ----------

    public void choisi_etat_choc_bike()
    {
        if (!Crash(ETAT_ROBOT_CHOC_BIKE)) return;
        heros_animation_static_bike();
        SetCameraGameGroundBikeChoc();
    }

    public void choisi_etat_choc_buggy()
    {
        if (!Crash(ETAT_ROBOT_CHOC_BUGGY)) return;
        heros_animation_static_bike();
        SetCameraGameGroundBuggyChoc();
    }

    public void choisi_etat_choc_skate()
    {
        if (!Crash(ETAT_ROBOT_CHOC_SKATE)) return;
        heros_animation_choc_skate();
        SetCameraGameGroundSkateChoc();
    }

    /// <returns>False if it was the last one.</returns>
    private bool Crash(StateRobot state)
    {
        if (!TarvikDebug.IsInvincible) Heros_Energy -= CrashCosts;
        // With 8 energy or less left, a crash kills. The callers then return at once, so that
        // their clip and camera don't override the death.
        if (Heros_Energy <= 0)
        {
            DeadRobot();
            return false;
        }
        Enter(state);
        StateTime = 0;
        CrashFire = 1;
        SetEngine(false);
        Say(GCO.SOUND_explo);
        return true;
    }

    /// <summary>
    /// Despite its name, canslide decides whether the knock becomes a crash.
    /// </summary>
    public void doBikeCollision(float maxspeed, float tf, bool canslide)
    {
        Speed *= 0.8f;
        // Comes after the loss of speed, so that the gear fits what is left.
        ShiftDown(maxspeed, tf);
        if (FeetOnGround && TheChopperScript != null) TheChopperScript.SlideCpt = 0.5f;
        Bump();
        // The range relies on the order of the enum: a state moved in or out between these two
        // changes when the bike can crash.
        if (canslide && PlayerState is >= ETAT_ROBOT_STATIC_BIKE and <= ETAT_ROBOT_SLIDE_BIKE && Heros_Energy > 0) choisi_etat_choc_bike();
    }

    public void doBuggyCollision(float maxspeed, float tf, bool bigchoc)
    {
        Speed *= 0.8f;
        ShiftDown(maxspeed, tf);
        // Measured after the cut: in gear, 130 becomes 104 and counts as fast, 120 becomes 96 and
        // doesn't.
        bool isFast = Speed.Z > 100;
        if (FeetOnGround && isFast && TheBuggyScript != null) TheBuggyScript.SlideCpt = 0.5f;
        if (isFast || bigchoc) Bump();
        // A buggy already in its crash state is not in this list, so it can't start another crash.
        if (bigchoc && PlayerState is ETAT_ROBOT_STATIC_BUGGY or ETAT_ROBOT_JUMP_BUGGY && Heros_Energy > 0) choisi_etat_choc_buggy();
    }

    public void doSkateCollision(float maxspeed, float tf, bool canslide)
    {
        if (TheSkateScript != null) TheSkateScript.SlideCpt = 1;
        // Only forward speed above half the maximum is cut, so scraping can't stop the board. With
        // a maximum of 200, 150 becomes 120, then 96, and stays there.
        if (Speed.Z > 0.5f * CurrentMaxSpeedZ) Speed.Z *= 0.8f;
        Bump();
        // A crash lasts: the block that it scrapes along isn't a new one in every frame.
        if (canslide && Heros_Energy > 0 && Invicible == 0 && PlayerState != ETAT_ROBOT_CHOC_SKATE) choisi_etat_choc_skate();
    }

    public void doTourrelleCollision(float maxspeed, float tf, bool onshield)
    {
        PlayExtra3D(Object.Position, GCO.SOUND_choc, 0.5f, 1);
        TheCameraScript.SetCameraChoc3D(Object.Position, 2, 2);
        // A hit on the turret takes no energy here; it sets the rider alight unless the shield
        // caught it, and a shielded hit recoils half as far.
        if (!onshield) CrashFire = 1;
        if (TheTourelleScript != null) TheTourelleScript.recoilimpact = onshield ? 0.5f : 1;
    }

    private void Bump()
    {
        PlayExtra3D(Object.Position, GCO.SOUND_choc, 0.3f, 1);
        TheCameraScript.SetCameraChocHautBas(3, 3);
    }

    // ---------- gearbox ----------

    /// <param name="ms">The highest speed.</param>
    /// <returns>The gear has changed.</returns>
    public bool manage_gear_bike(float ms, float tf, bool accelerate)
    {
        bool changed = ManageGear(ref BikeGear, ms, tf, accelerate, out float turns);
        // Out of gear turns is -1 and the pitch stays as it was. Otherwise it rises from 0.5 to
        // 1.4 through the gear, less a small random flutter.
        if (turns >= 0 && TheChopperScript != null) TheChopperScript.MotorPitch = 0.5f + 0.9f * turns - 0.1f * Chance();
        return changed;
    }

    public bool manage_gear_buggy(float ms, float tf, bool accelerate)
    {
        bool changed = ManageGear(ref BuggyGear, ms, tf, accelerate, out float turns);
        if (turns >= 0 && TheBuggyScript != null) TheBuggyScript.MotorPitch = 0.25f + 0.5f * turns - 0.1f * Chance();
        return changed;
    }

    /// <summary>Into the gear for its speed.</summary>
    private void ShiftDown(float ms, float tf)
    {
        // Each pass drops one gear, and gear 0 or -1 returns false, so it ends. With a highest
        // speed of 200, a knock from 190 to 152 in gear 4 ends in gear 2: 152 is below the limits
        // 187 and 175, but above 151.
        while (OnBike ? manage_gear_bike(ms, tf, false) : manage_gear_buggy(ms, tf, false))
        {
        }
    }

    /// <param name="turns">Where between the gear's ends it runs, 0 to 1; -1 out of gear.</param>
    private bool ManageGear(ref int gear, float ms, float tf, bool accelerate, out float turns)
    {
        turns = -1;
        if (gear < 0)
        {
            // Out of gear the mount is held still.
            Speed.Z = 0;
            return false;
        }
        var now = Gears[gear];
        float top = now.Top * ms, bottom = now.Bottom * ms;
        int before = gear;
        // The margin of 1 lets it shift without meeting the limit exactly. At most one gear
        // changes per call.
        if (accelerate && Speed.Z >= top - 1 && gear < Gears.Length - 1) gear++;
        else if (!accelerate && Speed.Z <= bottom + 1 && gear >= 1) gear--;
        // Still uses the gear from before the shift, as turns does; the new gear counts from the
        // next call.
        if (accelerate) Speed.Z = Maths.Ease(Speed.Z, top, now.Pull * tf);
        turns = Math.Clamp((Speed.Z - bottom) / (top - bottom), 0, 1);
        return gear != before;
    }

    // ---------- steering ----------

    /// <summary>Straight on, or a quarter turn to the side of the stick.</summary>
    public void ManageSelfRotation(float lat)
    {
        // Only the sign of lat matters here; Fight uses its size as the rate of turning.
        var way = lat == 0 ? new Vector3(0, 0, 100) : new Vector3(lat < 0 ? -100 : 100, 0, 0);
        RunDirection = FlatLook(Vector3.Transform(way, CurrentOrientation));
    }

    public void ManageSelfRotationBuggy(float lat, float tf)
    {
        var ahead = FlatLook(Vector3.Transform(Vector3.UnitZ, CurrentOrientation));
        var path = FlatLook(Vector3.Transform(Vector3.UnitZ, pathData.pathPlane.localToWorldRotation));
        // Seconds spent heading 110 degrees or more away from the path; a single frame below that
        // sets it back to 0.
        WrongWay_Cpt = Maths.Angle(path, ahead) < 110 ? 0 : WrongWay_Cpt + tf;
        // In reverse the sides swap, as with a real car.
        if (Speed.Z < 0) lat = -lat;
        // The goal lies about 27 degrees to the side (50 across, 100 ahead), however far the stick
        // is pushed.
        RunDirection = lat == 0 ? ahead : FlatLook(Vector3.Transform(new Vector3(lat < 0 ? -50 : 50, 0, 100), ahead));
    }

    public void ManageSelfRotationTourrelle(float lat, float hautbas)
    {
        // Here the size of lat counts: 1 aims 45 degrees to the side, 0.5 about 27.
        var flat = FlatLook(Vector3.Transform(new Vector3(100 * lat, 0, 100), CurrentOrientation));
        // A rise per 100 ahead, not an angle: 200 aims about 63 degrees up, -20 about 11 degrees
        // down.
        TourrelRotX = Math.Clamp(200 * hautbas, -20, 200);
        RunDirection = Maths.LookRotation(Vector3.Transform(new Vector3(0, TourrelRotX, 100), flat));
    }

    /// <summary>
    /// Drops the height, so that a tilted orientation still gives a level heading.
    /// </summary>
    private static Quaternion FlatLook(Vector3 way) => Maths.LookRotation(way with { Y = 0 });
}
