/*
 * Runs one rolling ball from its drop to its end. Init resets a pooled ball above a place near the
 * robot; from then on Step drives it through its states: it arrives, rests, rolls at a point near
 * the robot and rests again. Each step works out the destination, lets StepState change speed and
 * state, moves the ball and then offers its hurting sphere. ApplyDamage is called from outside; a
 * deadly hit explodes the ball and marks it dead, and the next Step gives back what it holds and
 * switches it off.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.ChangeShaderCollider;

namespace Tarvik;

/// <summary>A head without a body that drops from the sky and rolls at the robot, with a breath between two runs.</summary>
public sealed class L5EnemyballScript : Component, IActor
{
    /// <summary>Round the place on which it rolls.</summary>
    private const float HurtRadius = 15;

    /// <summary>
    /// Arrive goes to static on landing; static and roule then take turns. ApplyDamage can lead to
    /// dead from each of them, and Init alone leads out of it.
    /// </summary>
    public enum StateEnemy
    {
        ETAT_arrive = 0,
        ETAT_roule = 1,
        ETAT_static = 2,
        ETAT_dead = 3,
    }

    /// <summary>Its number among those that are presented.</summary>
    public int SprName = 11;
    public int Force = 10;
    public int StartLife = 30;

    /// <summary>How far from the point ahead of the robot it rolls.</summary>
    public float RangeAttackNear = 50, RangeAttackFar = 100;

    /// <summary>Of the mark on it.</summary>
    public float OffsetY, OffsetZ;

    private readonly HeldSphere sphere = new();
    private readonly LockedLoop rumble = new();
    private readonly float[] bump = new float[5];
    private ChangeShaderCollider cs = null!;
    private SceneObject? Boule;
    private float Radius = 1;
    private Vector3 Center;
    private int Life;
    private StateEnemy Etat;

    /// <summary>In its own frame; it only ever rolls along z.</summary>
    private Vector3 Speed;
    private Quaternion CurrentOrientation = Quaternion.Identity;
    /// <summary>
    /// Vertical speed in units per second, upwards positive; Move lowers it by 256 each second.
    /// </summary>
    private float Gravity;
    private float BaseY;
    /// <summary>
    /// Set by Move late in a step and read by StepState in the next, so a landing is noticed one
    /// step after it happens.
    /// </summary>
    private bool FeetOnGround;

    /// <summary>Degrees that it has rolled.</summary>
    private float rot;

    /// <summary>Seconds that it still rests, and that a run may last.</summary>
    private float rest, run;

    private readonly HeldLock mark = new();

    /// <summary>Steps that it still hurts after it has slowed down.</summary>
    private int NeedActiveCollision;
    private int DebrisID = -1;
    private int FlashCpt;
    private MovementPathData pathData, pathDataDestination;
    private float TargetDistance, TargetAngle;
    private Vector3 Destination;
    private bool AlreadyCounted;
    private bool IsVisible;

    /// <summary>
    /// 0 to 7; its low two bits choose in which of four display frames this ball may smoke, so that
    /// several balls don't all smoke in the same one.
    /// </summary>
    private int Optim;

    private static SeededRandom Dice => SeededRandom.Shared;

    private static HeroScript Hero => GameController.TheHeroScript!;

    private static bool IsMounted => Hero.OnBike || Hero.OnBuggy || Hero.OnSkate;

    public StateEnemy State => Etat;

    public int Energy => Life;

    protected override void Awake()
    {
        cs = new ChangeShaderCollider(Object, "ball", 0, ShaderType.LITEDDIFFUSE);
        if (Object.GetComponentInChildren<SphereCollider>() is { } ball) (Radius, Center) = (ball.Radius, ball.Center);
        Boule = GameController.GetChild(Object, "Boule");
    }

    /// <summary>Drops a pooled one near the robot; the caller switches it on afterwards.</summary>
    public void Init()
    {
        DebrisID = GameController.EnemyTypeDebris[GameScript.ID_enemyball];
        cs.ResetGlobalVar();
        GameController.Heros_stat_nmi_total++;
        Hero.CopyPathData(ref pathData);
        pathDataDestination = pathData;
        // With the default range, a robot on foot gets the ball 200 away at up to 50 degrees to
        // either side; a mounted one gets it 1000 away and nearly straight ahead.
        TargetDistance = IsMounted ? 1000 : 2 * RangeAttackFar;
        TargetAngle = IsMounted ? Dice.Range(-5, 5) : Dice.Range(-50, 50);
        calcul_destination();
        Gravity = rest = run = 0;
        Speed = Vector3.Zero;
        Etat = StateEnemy.ETAT_arrive;
        // On foot the drop starts at least 500 above the ground, and the fall from there takes
        // about two seconds.
        Object.Position = Destination + new Vector3(0, IsMounted ? 100 : 500 + 100 * Dice.Next(), 0);
        cs.SetVisible(true);
        cs.ActiveNormalCollider();
        cs.SetShader(ShaderType.ORIGINAL, Color.White, true);
        FeetOnGround = AlreadyCounted = false;
        mark.Forget();
        Life = StartLife;
        sphere.GiveBack();
        NeedActiveCollision = FlashCpt = 0;
        // DeleteNMI takes this back. While the count isn't zero, ShowWayOn doesn't tell the player
        // to go on.
        GameController.Global_Nb_Enenmy_Ground++;
        rumble.Forget();
        IsVisible = cs.IsVisible();
        rot = 0;
        Boule?.LocalRotation = Quaternion.Identity;
        Optim = GameController.OptimEnemy & 7;
    }

    private void choose_new_destination()
    {
        // When the distance becomes 0 the angle drops out, but the place still leads the robot by
        // twice its forward speed.
        TargetDistance = Dice.Range(RangeAttackNear, RangeAttackFar);
        // Now and then it aims straight at the robot.
        if (Dice.Next() > 0.6f) TargetDistance = 0;
        // Draws again until the angle differs by at least 10 degrees from the last one. That bars
        // at most 20 of the 140 degrees, so the loop soon ends.
        float before = TargetAngle;
        do TargetAngle = Dice.Range(-70, 70);
        while (MathF.Abs(TargetAngle - before) < 10);
        // Ends the run after two seconds even if the place, which moves with the robot, isn't
        // reached.
        run = 2;
    }

    private void calcul_destination() => Destination = GroundPlaces.AheadOfRobot(TargetDistance, TargetAngle, ref pathDataDestination);

    // ---------- the frame ----------

    protected override void Step()
    {
        if (PauseScript.PauseStatus >= 1) return;
        float dt = GameController.DeltaTimeFloat;
        var p = Object.Position;
        if (Life > 0) calcul_destination();
        if (FlashCpt > 0 && --FlashCpt == 0) cs.SetShader(ShaderType.ORIGINAL, Color.White, true);
        IsVisible = cs.IsVisible();
        if (Etat == StateEnemy.ETAT_dead)
        {
            DeleteNMI();
            return;
        }
        // Taken before StepState, which turns a rolling ball to its destination itself. Read
        // afterwards, it would let a ball that has just stopped be turned twice in one step.
        bool rolls = Etat == StateEnemy.ETAT_roule;
        StepState(p, dt);
        if (!rolls) TurnTo(GameController.TheHeros!.Position - p, dt);
        Move(ref p, dt);
        Object.SetPose(p, CurrentOrientation);
        // Five degrees for each unit rolled, so 1000 degrees a second at the full speed of 200; a
        // negative speed turns it backwards.
        rot = (rot + dt * 5 * Speed.Z) % 360;
        Boule?.LocalRotation = Maths.Euler(rot, 0, 0);
        Hurt(p);

        mark.Keep(Object, 2, 1, OffsetY, OffsetZ, false, 0.5f, IsVisible);
        EffectSprites.DrawShadow(p, 20, 10);
    }

    private void StepState(Vector3 p, float dt)
    {
        switch (Etat)
        {
            case StateEnemy.ETAT_arrive:
                if (FeetOnGround) Land(p);
                break;
            case StateEnemy.ETAT_roule:
                Speed.Z = Maths.Ease(Speed.Z, 200, dt);
                run -= dt;
                if (Speed.Z > 40) smoke(p, false);
                if (Vector3.Distance(p, Destination) < 10 || run <= 0) Rest();
                TurnTo(Destination - p, dt);
                break;
            case StateEnemy.ETAT_static:
                Speed.Z = Maths.Ease(Speed.Z, 0, dt);
                rest -= dt;
                if (rest > 0) break;
                // The new distance and angle count from the next step, since Step has already
                // worked out the Destination of this one.
                choose_new_destination();
                Etat = StateEnemy.ETAT_roule;
                break;
        }
    }

    private void Rest()
    {
        Etat = StateEnemy.ETAT_static;
        rest = Dice.Range(0.5f, 1.5f);
    }

    private void Land(Vector3 p)
    {
        Rest();
        smoke(p, true);
        GameController.PlayExtra3D(p, GameController.GCO.SOUND_electro, 1, 1.5f + 0.5f * Dice.Next());
        GameController.myStructManager.insert_light(p + new Vector3(0, 40, 0), 0.06f, 0.3f, 1, 8, 100, 2);
        // Tested once, at the moment of landing: a ball that comes down out of sight isn't
        // presented later either.
        bool canPresent = IsVisible && GameController.TheTerrainScript is { Visible: true } && GameController.Heros_CanShoot
            && Hero.Touchable && !GameController.NmiPresentation[SprName];
        if (canPresent)
        {
            GameController.TheCameraScript.SetCameraJumper(
                Object.TransformPoint(new Vector3(0, 100, 60)), Object.Position, SprName, null, 0, 36);
        }
    }

    private void TurnTo(Vector3 way, float dt)
    {
        // So short a way gives no dependable direction, so the ball keeps the one that it has.
        if (way.LengthSquared() > 1) CurrentOrientation = Maths.Blend(CurrentOrientation, Maths.LookRotation(way), dt);
    }

    private void Move(ref Vector3 p, float dt)
    {
        p += dt * Vector3.Transform(Speed, CurrentOrientation);
        Gravity -= 256 * dt;
        var inside = p;
        bool isOff = GameController.pathManager!.CollidePathInfoSimpleGROUND(pathData, ref inside, 0.9f)
            != LevelPathManager.CollidingPlane.None;
        if (isOff) p = Maths.Ease(p, inside, 3 * dt);
        if (GameController.TheTerrainScript is not { } terrain) return;
        BaseY = terrain.GetBaseY(p);
        p.Y += dt * Gravity;
        FeetOnGround = p.Y <= BaseY;
        if (!FeetOnGround) return;
        p.Y = Maths.Ease(p.Y, BaseY, 100 * dt);
        // A ball that a hit has just thrown up may still touch the ground; going on to zero its
        // speed would cancel the hop.
        if (Gravity >= 0) return;
        // A fall of about 8 units reaches this speed: 64 squared over 2 × 256. Softer landings
        // pass without sound or shake.
        if (Gravity < -64)
        {
            GameController.PlayExtra3D(Object.Position, GameController.GCO.SOUND_choc, 0.3f, 0.8f);
            GameController.TheCameraScript.SetCameraChocHautBas(1, 1);
        }
        Gravity = 0;
    }

    /// <summary>While it rolls fast it hurts, and two steps longer.</summary>
    private void Hurt(Vector3 p)
    {
        if (Etat == StateEnemy.ETAT_roule && Speed.Z > 50)
        {
            rumble.Play(GameController.GCO.SOUND_turbine, p, 0.5f, MathF.Min(Speed.Z / 200, 3));
            // The 3 becomes 2 below in this same step; 2 and 1 then serve the two slower steps,
            // and at 0 the sphere is given back.
            NeedActiveCollision = 3;
        }
        else
        {
            rumble.Stop();
        }
        if (NeedActiveCollision < 1)
        {
            sphere.GiveBack();
            return;
        }
        NeedActiveCollision--;
        if (sphere.Take(GameController.LAYERMASK.ENEMY_OFFENSIF, p, HurtRadius, Force | HitForce.Flames, 1, 0))
            sphere.Script!.Run(p, HurtRadius, true);
    }

    private void smoke(Vector3 p, bool force)
    {
        if (!force && ((Optim ^ GameController.VblCounter_Display) & 3) != 0) return;
        float size = 0.1f + 0.2f * Dice.Next();
        var at = new Vector3(p.X + Dice.Range(-10, 10), BaseY, p.Z + Dice.Range(-10, 10));
        GameController.myStructManager.insert_smoke_color(
            at, size, size, new Vector3(0, 20, 0), 0, EffectList.Shining, new Color(0.5f, 0.5f, 0.5f), new Color(0, 0, 0));
    }

    // ---------- what others do to it ----------

    public void ApplyDamage(ColInfo data)
    {
        // Without this, further hits before Step clears the ball would explode it and count it
        // again.
        if (Life <= 0) return;
        GameController.Check_Shoot_Accuracy();
        // A force this high kills whatever the life is; below it, just the bits of the damage mask
        // are taken off.
        if (data.force >= HitForce.SlowMotion) Life = 0;
        Life -= data.force & HitForce.Damage;
        if (Life <= 0)
        {
            ExploseMe();
            GameController.Heros_stat_nmi_destroyed++;
            rumble.Stop();
            return;
        }
        cs.SetShader(ShaderType.FLATCOLOR, Color.White, true);
        FlashCpt = 3;
        // Backwards in its own frame; since the ball is turned to face the robot at once below,
        // that is straight away from the robot. As it is under 50, it also ends the hurting once
        // the remaining steps are used up.
        Speed.Z = -100;
        var toRobot = GameController.TheHeros!.Position - Object.Position;
        if (toRobot.LengthSquared() > 1) CurrentOrientation = Maths.LookRotation(toRobot);
        Gravity = Dice.Range(50, 100);
        GameController.record_hit_bonus();
        GameController.Add_Score(10);
        GameController.TheCameraScript.SetCameraChoc3D(data.pos, 1, 1);
    }

    protected override void OnTriggerStay(Collider own, Collider other)
    {
        var center = Object.TransformPoint(Center);
        (bump[0], bump[1], bump[2], bump[3], bump[4]) = (center.X, center.Y, center.Z, Radius, 0);
        Messages.LevelOBJCollision(other.Object, bump);
    }

    private void ExploseMe()
    {
        // Takes off the white that an earlier hit may have left, before the ball is blown apart.
        cs.SetShader(ShaderType.ORIGINAL, Color.White, true);
        var center = Object.TransformPoint(Center);
        GameController.myStructManager.insert_explosion(center, 0.1f, Vector3.Zero);
        // Keeps the second explosion and the debris from starting below the ground.
        if (GameController.TheTerrainScript is { } terrain) center.Y = MathF.Max(center.Y, terrain.GetBaseY(center));
        GameController.InsertNewExplo(center, Dice.Next() <= 0.5f ? 2 : 0, 3);
        GameController.PlayExtra3D(center, GameController.GCO.SOUND_explo, 1, 0.5f + 0.5f * Dice.Next());
        GameController.Add_Score(100);
        GameController.TheCameraScript.SetCameraChoc3D(center, 2, 2);
        Etat = StateEnemy.ETAT_dead;
        Object.Position = center + new Vector3(0, 2, 0);
        if (DebrisID >= 0) cs.ExplodeWithDebrisGeneratorGROUND(Object, DebrisID, GameController.CurrentLevelTintExploded);
        else cs.SetVisible(false);
        cs.ActiveNoneCollider();
    }

    private void DeleteNMI()
    {
        mark.GiveBack();
        sphere.GiveBack();
        rumble.Stop();
        // Keeps a second call from lowering the count again; Init clears the flag for the next
        // use.
        if (!AlreadyCounted)
        {
            AlreadyCounted = true;
            GameController.Global_Nb_Enenmy_Ground--;
            GameController.EnemyCountedGround++;
        }
        Object.SetActiveWithChildren(false);
    }
}
