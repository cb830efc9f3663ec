/*
 * Chooses a place to fight from relative to the robot, moves the enemy towards it and settles the
 * result against gates, course, contacts and ground. LookForPlace keeps Destination and
 * DistanceDestination current; manage_deplacement turns them into Speed and a state; Move applies
 * Speed and Gravity, then corrects the position and sets the pose. Contacts arrive separately
 * through LevelOBJCollision, which fills the CurrentOBJCollision arrays that GiveWay averages.
 * Face turns the body, and the remaining methods give it sounds, dust and glow.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Where it wants to stand, how it gets there, and how the ground, the fences and other bodies hold it.
public sealed partial class EnemyGroundScript
{
    /// <summary>
    /// Units a second gained downwards in each second; Move takes it from Gravity.
    /// </summary>
    private const float Fall = 256;

    /// <summary>Milliseconds until it looks for another place.</summary>
    private int TargetValidCpt;

    /// <summary>Its place as seen from a point ahead of the robot; the angle in degrees from the robot's heading.</summary>
    private float TargetDistance, TargetAngle;
    private Vector3 Destination;
    /// <summary>
    /// Measured by LookForPlace without regard to height. It goes stale when Destination changes
    /// elsewhere, until that method runs again.
    /// </summary>
    private float DistanceDestination;
    private float CptSoundRun;
    private float CptSoundPresence;

    /// <summary>
    /// Entry i of this array and of the next describe one contact, and the entries below
    /// CurrentOBJCollision are valid.
    /// </summary>
    private readonly Vector3[] CurrentOBJCollisionPos = new Vector3[MaxContacts];
    private readonly float[] CurrentOBJCollisionPenetration = new float[MaxContacts];
    private int CurrentOBJCollision;

    /// <summary>
    /// For the arrival it starts farther out than in a fight: 200 with the default range, or 1000
    /// nearly straight ahead when mounted.
    /// </summary>
    public void choose_destination_arrive()
    {
        TargetDistance = IsMounted ? 1000 : 2 * RangeAttackFar;
        TargetAngle = IsMounted ? Dice.Range(-5, 5) : Dice.Range(-50, 50);
        calcul_destination();
    }

    /// <summary>
    /// Draws again until the angle differs by at least 10 degrees from the last, so the enemy
    /// really moves. The loop can end, because at most 20 of the 140 degrees are barred.
    /// </summary>
    public void choose_new_destination()
    {
        TargetValidCpt = 1000 * Dice.Range(4, 7);
        TargetDistance = Dice.Range(RangeAttackNear, RangeAttackFar);
        float before = TargetAngle;
        do TargetAngle = Dice.Range(-70, 70);
        while (MathF.Abs(TargetAngle - before) < 10);
    }

    /// <summary>
    /// The place is worked out from where the robot is now and stays fixed until the next call; it
    /// does not follow the robot.
    /// </summary>
    public void calcul_destination() => Destination = GroundPlaces.AheadOfRobot(TargetDistance, TargetAngle, ref pathDataDestination);

    private void LookForPlace(Vector3 p, SceneObject robot, float dt)
    {
        // The cast drops fractions: a step of 0.0167 takes off 16, and one below 0.001 nothing, so
        // in nearly halted time the countdown stands.
        TargetValidCpt -= (int)(dt * 1000);
        if (TargetValidCpt <= 0)
        {
            choose_new_destination();
            calcul_destination();
        }
        DistanceDestination = Flat(Destination - p).Length();
        // A place the robot has already passed is given up; the next call chooses another.
        if (robot.InverseTransformPoint(Destination).Z < 0) TargetValidCpt = 0;
    }

    /// <summary>Speeds up towards its place, and walks, runs, sidesteps or digs as the way asks; there it attacks.</summary>
    public void manage_deplacement(Vector3 p, float maxspeed, float tf)
    {
        // Arrived, at 30 on foot or at 500 when mounted. If do_offensive declines, the enemy
        // idles, so it does not push on past its place.
        if (DistanceDestination < (IsMounted ? 500 : 30))
        {
            if (!do_offensive()) choisi_etat_static(0.5f);
            return;
        }
        // Into the enemy's own frame, X to its right and Z ahead, because Speed is kept in that
        // frame and Move turns it back.
        var way = Vector3.Transform(Destination - p, Quaternion.Inverse(CurrentOrientation));
        Speed = Maths.Ease(Speed, maxspeed * Maths.NormalizeOrZero(Flat(way)), 4 * tf);
        if (DistanceDestination > 60 && DistanceToHero > 100)
        {
            // Beyond 300 it digs without asking chance. Nearer, chance is asked only while it is
            // not yet running, so a run under way is not broken off by a draw at each step.
            if (CanTeleportV && (DistanceDestination > 300 || (Etat != StateEnemy.ETAT_course_avant && IsOdds(0.1f))))
                choisi_etat_disapear_undeground();
            else choisi_etat_course_avant();
        }
        else if (MathF.Abs(way.X) > MathF.Abs(way.Z))
        {
            // If neither limit is passed the present state goes on. With SpeedWalk 20, a way of 25
            // aside and 10 ahead starts a sidestep, 15 and 10 changes nothing.
            if (way.X > SpeedWalk) choisi_etat_decalage_droit();
            else if (way.X < -SpeedWalk) choisi_etat_decalage_gauche();
        }
        else if (way.Z > SpeedWalk)
        {
            choisi_etat_marche_avant();
        }
        else if (way.Z < -SpeedWalk)
        {
            choisi_etat_marche_arriere();
        }
    }

    public void choisi_etat_marche_avant() => Go(StateEnemy.ETAT_marche_avant, kind.Gait.ANIME_marche_avant);

    public void choisi_etat_marche_arriere() => Go(StateEnemy.ETAT_marche_arriere, kind.Gait.ANIME_marche_arriere);

    public void choisi_etat_course_avant() => Go(StateEnemy.ETAT_course_avant, kind.Gait.ANIME_course_avant);

    public void choisi_etat_decalage_gauche() => Go(StateEnemy.ETAT_decalage_gauche, kind.Gait.ANIME_decalage_gauche);

    public void choisi_etat_decalage_droit() => Go(StateEnemy.ETAT_decalage_droit, kind.Gait.ANIME_decalage_droit);

    /// <summary>
    /// Called at each step of a movement, so an unchanged state returns before the timers and the
    /// fade start again. In flight the flying clip replaces whatever clip was asked for.
    /// </summary>
    private void Go(StateEnemy how, string clip)
    {
        if (Etat == how) return;
        Etat = how;
        Cpt = 0;
        CptSoundRun = 0;
        AnimeCrossFadeDifferent(IsFlyingNow ? kind.Gait.ANIME_flying! : clip, 0.25f);
    }

    private void Move(ref Vector3 p, float dt)
    {
        var rotation = Quaternion.Normalize(CurrentOrientation * ExtraRotation);
        // Travels along CurrentOrientation alone; the tumbling or spinning in ExtraRotation shows
        // in the pose but does not bend the path.
        p += Vector3.Transform(Speed, CurrentOrientation) * dt;
        Gravity -= Fall * dt;
        var gates = GameController.TheGroundGateScript;
        bool isHeld = gates != null && (gates.ClampGate(ref p, 10, true) || gates.ClampGateStart(ref p, 10, true));
        // Counts the seconds for which a gate holds it, and halves at each free step, so 0.8 falls
        // to 0.4 and 0.2 and a short release does not wipe it out at once.
        CoinceCPT = isHeld ? CoinceCPT + dt : CoinceCPT * 0.5f;
        // The path data must match the moved position before GiveWay tests it against the course.
        pm.UpdatePathData(ref pathData, p);
        GiveWay(ref p, dt);
        StandOnGround(ref p, dt);
        Object.SetPose(p, rotation);
        Progression = (int)(pathData.pathPlane.percentage * 1000);
    }

    /// <summary>Drawn back onto the course, and out of whatever solid touches it.</summary>
    private void GiveWay(ref Vector3 p, float dt)
    {
        // A copy that the test moves back inside; p itself is drawn there gradually.
        var onCourse = p;
        bool isOff = pm.CollidePathInfoSimpleGROUND(pathData, ref onCourse, Hero.OnSkate ? 0.3f : 0.9f)
            != LevelPathManager.CollidingPlane.None;
        int n = CurrentOBJCollision;
        if (n == 0)
        {
            if (isOff) p = Maths.Ease(p, onCourse, 3 * dt);
            return;
        }
        // The mean of the places where the contacts would just let go, and the mean of their
        // depths, from 0 to 1. Depth also scales the push: at 0.5, with CoefDifficileABouger 50
        // and a step of 0.02, the factor is 0.5.
        var middle = Vector3.Zero;
        float depth = 0;
        for (int i = 0; i < n; i++)
        {
            var place = CurrentOBJCollisionPos[i];
            if (GameController.TheTerrainScript is { } terrain) place.Y = terrain.GetBaseY(place);
            middle += place / n;
            depth += CurrentOBJCollisionPenetration[i] / n;
        }
        // Off the course as well, the goal lies between. A depth of 0.5 moves it a quarter of the
        // way from the halfway point to the contacts' place; at 1 the contacts win.
        if (isOff) middle = Maths.Ease((onCourse + middle) / 2, middle, depth * depth);
        // Its feet stay where they are: the push is a matter of the plan, and a flyer would be pulled down.
        p = Maths.Ease(p, middle with { Y = p.Y }, dt * depth * CoefDifficileABouger);
    }

    private void StandOnGround(ref Vector3 p, float dt)
    {
        // Without a terrain neither height nor FeetOnGround is changed here, so Gravity has no
        // effect on the position.
        if (GameController.TheTerrainScript is not { } terrain) return;
        if (UseNormalTerrain)
        {
            BaseY = terrain.GetBaseYN(p);
            LastVectorUP = terrain.LastNormal;
        }
        else
        {
            BaseY = terrain.GetBaseY(p);
        }
        p.Y += dt * Gravity;
        // While it digs it never counts as standing, otherwise it would be lifted to the surface
        // at once.
        FeetOnGround = !IsUnderground && p.Y <= BaseY + StandHeight;
        if (!FeetOnGround) return;
        p.Y = Maths.Ease(p.Y, BaseY + StandHeight, 100 * dt);
        // A rising body keeps its speed. A falling one is stopped, also when just standing: at
        // sixty steps a second Move adds about -4.3 each time, and it is cleared here.
        if (Gravity >= 0) return;
        if (Gravity < HardLanding) Thud(p, 1);
        Gravity = 0;
    }

    private bool IsUnderground => Etat is StateEnemy.ETAT_disapear_to_undeground or StateEnemy.ETAT_appear_from_undeground;

    /// <summary>Of its origin over the ground below its soles.</summary>
    private float StandHeight => GuardBaseY + (FootStep == null ? 0 : Object.Position.Y - FootStep.Position.Y);

    /// <summary>
    /// robotPitch is heard from robots alone; other kinds have a fixed sound and pitch. The camera
    /// shakes for both.
    /// </summary>
    private void Thud(Vector3 p, float robotPitch)
    {
        if (kind.IsRobot) GameController.PlayExtra3D(p, GameController.GCO.SOUND_choc, 0.3f, robotPitch);
        else GameController.PlayExtra3D(p, GameController.GCO.SOUND_choc1, 0.5f, 0.8f);
        GameController.TheCameraScript.SetCameraChocHautBas(1, 1);
    }

    /// <summary>A running fighter looks where it runs, all others at the robot.</summary>
    private void Face(Vector3 p, Vector3 robot, float dt)
    {
        if (TheOnePresented && GameController.PresentationSpriteText == PresentationSpr && GameController.TheCameraScript.JumpInProgress)
        {
            // An enemy that is presented turns its face to the camera; time hardly passes for it meanwhile.
            CurrentOrientation = Maths.Blend(
                CurrentOrientation, Maths.LookRotation(Flat(GameController.TheCamera.Position - p), LastVectorUP),
                4 * GameController.DeltaTimeFloatReal);
            return;
        }
        if (Etat == StateEnemy.ETAT_course_avant)
        {
            var way = Flat(Destination - p);
            // With hardly any way left there is no clear direction, so the heading stays as it is.
            if (TargetDistance > 3 && way.LengthSquared() > 1)
                CurrentOrientation = Maths.Blend(CurrentOrientation, Maths.LookRotation(way, LastVectorUP), 5 * dt);
            return;
        }
        var toRobot = robot - p - new Vector3(0, TargetOffsetY, 0);
        // Close up, the height difference would tip the body steeply: 10 across and 10 up is
        // already 45 degrees. Within 30 it therefore turns level.
        if (toRobot.Length() < 30) toRobot.Y = 0;
        if (toRobot.LengthSquared() > 0.01f)
            CurrentOrientation = Maths.Blend(CurrentOrientation, Maths.LookRotation(toRobot, LastVectorUP), 2 * dt);
    }

    // ---------- contacts ----------

    public void LevelOBJCollision(float[] data)
    {
        // data holds the other body's centre, its radius and a flag. A flag above 0 makes the
        // shield's sphere count in place of the body's, if there is a shield.
        var own = Object.TransformPoint(Center);
        float radius = Radius;
        if (data[4] > 0 && TheShieldScript is { } shield)
        {
            own = shield.Object.TransformPoint(shield.ShieldCenter);
            radius = shield.ShieldRadius;
        }
        var other = new Vector3(data[0], data[1], data[2]);
        var way = own - other;
        float distance = way.Length(), reach = radius + data[3];
        // Contacts beyond MaxContacts are dropped, which keeps the arrays in bounds.
        if (distance > reach || CurrentOBJCollision == MaxContacts) return;
        // Stores where the own centre would just touch. With radii 10 and 15 and a distance of 20,
        // the reach is 25, the place lies 25 from the other centre and the penetration is 0.2.
        // Coinciding centres give no direction, so the other centre itself is stored, with
        // penetration 1.
        CurrentOBJCollisionPos[CurrentOBJCollision] = other + (distance > 0.00001f ? way / distance * reach : Vector3.Zero);
        CurrentOBJCollisionPenetration[CurrentOBJCollision++] = reach > 0 ? MathF.Max(0, 1 - distance / reach) : 0;
    }

    /// <summary>
    /// Filled anew for each contact and shared between calls, so a receiver has to take the values
    /// out at once, as LevelOBJCollision does.
    /// </summary>
    private readonly float[] bump = new float[5];

    /// <summary>
    /// Tells the other body where this one is, so the other is the one that gives way; this enemy
    /// moves only for contacts sent to it.
    /// </summary>
    protected override void OnTriggerStay(Collider own, Collider other)
    {
        // A mount at speed runs it over.
        if (Hero.OnGround && IsMounted && Hero.Speed.Length() > 5 && other.Object.Layer == GameController.LAYER.HEROS)
        {
            // Already dead: no new damage is entered, and no contact is sent either.
            if (Life < 1) return;
            CurrentDamage = 1000;
            CurrentDamageFlamme = true;
        }
        var center = Object.TransformPoint(Center);
        (bump[0], bump[1], bump[2], bump[3], bump[4]) = (center.X, center.Y, center.Z, Radius, 0);
        Messages.LevelOBJCollision(other.Object, bump);
    }

    // ---------- presence ----------

    public void managePresence(float tf)
    {
        if (!kind.HasSoundPresence) return;
        var place = Object.Position;
        if (TheType == TagType.GARGOYLE)
        {
            // The gargoyle is heard and raises dust in flight alone; on foot its timer rests.
            if (!IsFlyingNow) return;
            CptSoundPresence += tf;
            if (CptSoundPresence > 0.8f)
            {
                CptSoundPresence -= 0.8f;
                GameController.PlayExtra3D(place, GameController.GCO.SOUND_fouit2, 0.8f, 1 + 0.5f * Dice.Next());
            }
            // True when the lowest two bits of Optim and the frame counter agree, which is one
            // frame in four. Enemies whose Optim differs in those bits take different frames and
            // share out the work.
            if (((Optim ^ GameController.VblCounter_Display) & 3) == 0) RaiseDust(place);
            return;
        }
        CptSoundPresence += tf;
        if (CptSoundPresence <= 2) return;
        // Set to zero before the draw, so a silent result also waits for the full interval again.
        CptSoundPresence = 0;
        if (!IsOdds(0.3f)) return;
        var clips = GameController.GCO;
        if (TheType == TagType.DOG) GameController.PlayExtra3D(place, clips.SOUND_monsterpresence, 1, 2 + 0.5f * Dice.Next());
        else GameController.PlayExtra3D(place, throat.Of(clips.SOUND_robotpresence), 1, 1.5f + 0.5f * Dice.Next());
    }

    /// <summary>Its wings sweep the ground.</summary>
    private void RaiseDust(Vector3 place)
    {
        var at = Dice.InDisc() * 20;
        // The upward part is replaced by 5, so no dust drifts into the ground.
        var drift = Dice.OnSphere() * 20;
        GameController.myStructManager.insert_smoke_color(
            new Vector3(place.X + at.X, BaseY, place.Z + at.Y), 0.2f, 0.07f, drift with { Y = 5 }, 0, EffectList.Shining, new Color(0.5f, 0.3f, 0), new Color(0, 0, 0, 0));
    }

    /// <summary>The troll still burns inside: its light flickers, and its embers with it.</summary>
    public void manageExtra(float tf)
    {
        if (TheType != TagType.LAVATROLL) return;
        lcpt += tf;
        if (lcpt > 0.2f)
        {
            lcpt -= 0.2f;
            // Computed from lightbasecolor and not from the present colour, otherwise the glow
            // would fade away over many flickers.
            if (l != null) l.Color = lightbasecolor * Dice.Range(0.2f, 1);
        }
        // Kept from running ever further below 0, where precision would suffer. At these rates X
        // goes round in 40 seconds and Y in 400.
        UVScroll = new Vector2(Wrapped(UVScroll.X - 0.025f * tf), Wrapped(UVScroll.Y - 0.0025f * tf));
        Ember?.MainTextureOffset = UVScroll;

        // Adds 1 a single time, which is enough for the small steps here: -0.01 becomes 0.99.
        static float Wrapped(float value) => value < 0 ? value + 1 : value;
    }

    /// <summary>The material whose texture runs down the troll.</summary>
    public Material? Ember;
}
