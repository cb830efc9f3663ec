using System.Numerics;
using Tarvik.Engine;
using static Tarvik.ChangeShaderCollider;

namespace Tarvik;

/// <summary>
/// A flying enemy. It comes in its own way, opens fire, and leaves; or its shield breaks, and it tumbles down and bursts.
/// </summary>
public sealed partial class EnemyScript : Component, IActor
{
    private static readonly Color Wreck = new(0.1f, 0.1f, 0.1f);
    private static readonly Color Red = new(1, 0, 0);

    public enum EtatNMI
    {
        ETAT_flying = 0,
        ETAT_escape = 1,
        ETAT_choc = 2,
        ETAT_shoot = 3,
        ETAT_dead = 4,
    }

    private SceneObject go = null!;
    private ChangeShaderCollider cs = null!;
    private AudioSource? laudio;
    private ClipPlayer? anime;
    private Light? light;
    private Color lightbasecolor;
    private int cptlightchange;
    private ShieldEffectScript? TheShieldScript;
    private LaserScript? TheLaserScript;
    private LevelPathManager pm = null!;

    /// <summary>The gunship's rotor.</summary>
    private readonly SceneObject?[] ArrayGO = new SceneObject?[4];

    public EtatNMI Etat;
    public int TheType;
    private Flyer kind = null!;
    public int Life;
    public int Shield_Energy;
    public int PointForHit;
    public int PointForDead;
    public Vector3 Position;

    /// <summary>In the frame of its movement: forward is z.</summary>
    public Vector3 Speed;
    public Quaternion RotMovement = Quaternion.Identity;
    public Quaternion RotLookAt = Quaternion.Identity;
    public MovementPathData pathData;
    public Color TintExplose = new(0.2f, 0.2f, 0.2f);

    private bool OnTheGround;
    private int DeadExplosion;
    private Vector3 DeadRotation;
    private Vector3 DeadSpeed;
    private float Radius = 1;
    private Vector3 CenterCollider;
    private int CurrentDamage;
    private bool FrontCollision;
    private bool CurrentDamageSlowMotion;
    private Vector3 CurrentDamagePos;
    private readonly HeldLock mark = new();
    private ushort Sbire_ID;
    private Vector3 InitialVelocity;
    private Vector3 ExtraSpeed;
    private bool AlreadyCounted;
    private bool ModeGround;
    private int DebrisID = -1;
    private bool SoundPassingFlag;
    private bool HasShowImpactPoint;
    private float RedWarningCpt;
    private bool SoundPaused;

    /// <summary>What it had left when it turned away from a robot on foot.</summary>
    private int wornShield = int.MaxValue;

    /// <summary>Has been inside the path's corridor, and is kept there from then on.</summary>
    private bool CheckCollisionFlag;
    private bool isOpen;

    private static SeededRandom Dice => SeededRandom.Shared;

    private static HeroScript Hero => GameController.TheHeroScript!;

    protected override void Awake()
    {
        go = Object;
        cs = new ChangeShaderCollider(go, "enemy", 0, ShaderType.LITEDDIFFUSESPECULAR);
        laudio = Object.GetComponent<AudioSource>();
        anime = Object.GetComponentInChildren<ClipPlayer>();
        anime?.Require("fly", "open");
        if (Object.GetComponentInChildren<SphereCollider>() is { } ball) (Radius, CenterCollider) = (ball.Radius, ball.Center);
        light = Object.GetComponentInChildren<Light>();
        if (light != null) lightbasecolor = light.Color;
        TheLaserScript = Object.GetComponentInChildren<LaserScript>();
        ArrayGO[0] = Object.Find("Heli02Prop");
    }

    /// <param name="type">Its kind, one of the numbers in <see cref="GameScript"/>.</param>
    /// <param name="type_attack_pattern">The way it flies.</param>
    /// <param name="FatherMovement">Of whoever launches it, in units a second.</param>
    public void Init(Vector3 pos, Quaternion rot, int type, int type_attack_pattern, Vector3 FatherMovement, int DebrisGen)
    {
        pm = GameController.pathManager!;
        cs.ResetGlobalVar();
        GameController.Heros_stat_nmi_total++;
        RedWarningCpt = 0;
        TheType = type;
        kind = (Flyer)GameScript.Enemies[type];
        DebrisID = DebrisGen;
        Object.SetPose(pos, rot);
        mark.Forget();
        Position = pos;
        InitialVelocity = FatherMovement;
        RotLookAt = RotMovement = rot;
        Speed = Vector3.Zero;
        CurrentDamage = 0;
        FrontCollision = CurrentDamageSlowMotion = false;
        Life = kind.Life;
        RaiseShield();
        DeadExplosion = 0;
        MaxSpeed = 150;
        PointForHit = 100;
        PointForDead = kind.Points;
        TakeNumber();
        Etat = EtatNMI.ETAT_flying;
        TargetIsHero = OnTheGround = false;
        Disarm();
        GameController.Global_Nb_Enemy++;
        AlreadyCounted = false;
        if (PatternOf(type_attack_pattern) is { } pattern) Select_Pattern(pattern);
        cs.SetVisible(true);
        cs.SetVisibleEngine(true);
        cs.ActiveNormalCollider();
        cs.SetShader(ShaderType.ORIGINAL, Color.White, true);
        if (light != null) light.Enabled = true;
        TheLaserScript?.Stop();
        ModeGround = GameController.TheTerrainScript != null;
        SoundPassingFlag = HasShowImpactPoint = false;
        cptshoot = cptlaser = cptlightchange = 0;
        Delay = 0;
        Run_Pattern(0);
        // Where its way begins, before anything can touch it at the place where it slept.
        Object.SetPose(Position, RotLookAt);
        Hero.CopyPathData(ref pathData);
        pm.UpdatePathData(ref pathData, Position);
        GameController.OptimEnemy++;
        StartEngine();
        SoundPaused = false;
        ExtraSpeed = Vector3.Zero;
        CheckCollisionFlag = false;
        isOpen = false;
        anime?.Play("fly");
    }

    private void RaiseShield()
    {
        int level = GameController.J_Level;
        Shield_Energy = Dice.Range(4, 30) + 6 * (level < 10 ? level : (level - 10) / 10);
        // It comes back with what it left with: the rifle alone never wears a fresh shield down before its owner turns away.
        if (GameController.MustBeOnGround) Shield_Energy = Math.Min(Shield_Energy, wornShield);
        TheShieldScript = ShieldEffectScript.Raise(GameController.GetShieldEnemy(), go, CenterCollider, Radius);
        if (TheShieldScript == null) Shield_Energy = 0;
    }

    /// <summary>The first free place in the list of those that live; with all taken, the last one is shared.</summary>
    private void TakeNumber()
    {
        ushort[] list = GameController.List_Enemy_ID;
        int free = Array.IndexOf(list, (ushort)0);
        Sbire_ID = (ushort)(free < 0 ? list.Length - 1 : free);
        list[Sbire_ID] = 1;
    }

    private void StartEngine()
    {
        if (laudio == null) return;
        laudio.Volume = GameController.DataOption.SfxVolume * 0.5f;
        if (TheType == GameScript.ID_helico)
        {
            laudio.Clip = GameController.GCO.SOUND_helico;
            laudio.Loop = true;
            laudio.Pitch = 0.5f + 0.2f * Dice.Next();
        }
        laudio.Play();
    }

    // ---------- what others do to it ----------

    public void ApplyDamage(ColInfo data)
    {
        GameController.Check_Shoot_Accuracy();
        if (data.force >= HitForce.SlowMotion) CurrentDamageSlowMotion = true;
        CurrentDamagePos = CurrentDamage == 0 ? data.pos : (CurrentDamagePos + data.pos) / 2;
        CurrentDamage += data.force & HitForce.Damage;
    }

    public void FrontOBJCollisionProcess(float y)
    {
        // On its way in it passes whatever stands beside the course.
        if (Life <= 0 || FrontCollision || !CheckCollisionFlag) return;
        FrontCollision = true;
        GameController.myStructManager.insert_explosion(Position, 0.1f, Vector3.Zero);
        PlayExplosion(Position);
    }

    private static void PlayExplosion(Vector3 at) =>
        GameController.PlayExtra3D(at, GameController.GCO.SOUND_explo, 1, 1 + 0.5f * Dice.Next());

    // ---------- the frame ----------

    protected override void Step()
    {
        if (PauseScript.Holds(laudio, ref SoundPaused)) return;
        float dt = GameController.DeltaTimeFloat;
        bool visible = cs.IsVisible();
        if (Life >= 1) TakeHits(dt);
        Flicker(dt);

        switch (Etat)
        {
            case EtatNMI.ETAT_flying:
                Run_Pattern(dt);
                calcul_nextdestination(dt);
                manage_speed_and_orientation(dt);
                manage_lookat(dt);
                if (GameController.Global_Nb_Enemy > GameController.Maximum_Nb_Enemy
                    || Hero.PlayerState == HeroScript.StateRobot.ETAT_ROBOT_MORT)
                {
                    start_escape();
                }
                manage_sound_passing(dt);
                break;
            case EtatNMI.ETAT_escape:
                FadeEngine(dt);
                manage_sound_passing(dt);
                calcul_nextdestination_escape(dt);
                manage_speed_and_orientation(dt);
                manage_lookat(dt);
                if (FlyingPatternCurrentCommandExecuted || !visible)
                {
                    Retire(isKill: false);
                    return;
                }
                break;
            case EtatNMI.ETAT_dead:
                if (StepDeath(dt)) return;
                break;
        }

        Position += (Vector3.Transform(Speed, RotMovement) + InitialVelocity + ExtraSpeed) * dt;
        ExtraSpeed -= ExtraSpeed * Math.Clamp(dt, 0, 1);
        InitialVelocity -= InitialVelocity * Math.Clamp(0.1f * dt, 0, 1);
        if (ModeGround)
        {
            float ground = GameController.TheTerrainScript!.GetBaseY(Position) + AboveGround;
            OnTheGround = Position.Y <= ground;
            if (OnTheGround) Position.Y = ground;
        }
        pm.UpdatePathData(ref pathData, Position);
        StayInside(dt);
        Object.SetPose(Position, RotLookAt);
        if (TheType == GameScript.ID_helico && ArrayGO[0] is { } rotor)
            rotor.LocalRotation = Quaternion.Normalize(rotor.LocalRotation * Maths.Euler(0, 720 * dt, 0));
        if (Life >= 1) mark.Keep(go, 2, 0.5f, 0, 0, false, 1, visible);
        StepWeapons(dt, visible);
        ShowFace();
        SwitchShield();
        if (ModeGround) EffectSprites.DrawShadow(Position, 20, 0.5f);
        if (GameController.Heros_Mode_ShootThemUp && visible) StandOutInSpace();
        CurrentDamage = 0;
        FrontCollision = false;
    }

    /// <summary>
    /// Seen from above, red flyers need a darker ground over sand and fire, and dark ones light over the other two chains.
    /// </summary>
    private void StandOutInSpace()
    {
        if (GameController.J_Level is 1 or 2) EffectSprites.DrawShadeBehind(Position, 70, 0.6f);
        else EffectSprites.DrawLightBehind(Position, 55, new Color(0.6f, 0.08f, 0.14f));
    }

    private void TakeHits(float dt)
    {
        if (FrontCollision)
        {
            // The wreck takes no more hits: it would pay twice.
            Life = 0;
            start_dead();
            return;
        }
        if (Shield_Energy >= 1)
        {
            if (TheShieldScript is { CurrentDamage: >= 1 } shield) HitShield(shield);
            if (Life >= 1 && RedWarningCpt > 0) Warn(dt);
            return;
        }
        if (CurrentDamage < 1)
        {
            Warn(dt);
            return;
        }
        if (TheLaserScript is { } laser && laser.Busy()) laser.Stop();
        cs.SetShader(ShaderType.FLATCOLOR, Color.White, true);
        GameController.Add_Score(PointForHit);
        Life -= CurrentDamage;
        if (Life > 0)
        {
            GameController.myStructManager.insert_explosion(CurrentDamagePos, 0.1f, Vector3.Zero);
            PlayExplosion(CurrentDamagePos);
            return;
        }
        start_dead();
        if (CurrentDamageSlowMotion) ShowImpactPoint();
        if (Dice.Next() > 0.8f) GameController.PlayExtra2D(GameController.GCO.SOUND_good_shot, 1, 1);
    }

    private void HitShield(ShieldEffectScript shield)
    {
        if (TheLaserScript is { } laser && laser.Busy()) laser.Stop();
        GameController.PlayExtra3D(Position, GameController.GCO.SOUND_shield_enemy, 0.5f, 1);
        ExtraSpeed = Vector3.Transform(new Vector3(0, 0, Hero.Speed.Z), pathData.pathPlane.localToWorldRotation);
        GameController.record_hit_bonus();
        Shield_Energy -= shield.CurrentDamage;
        if (Shield_Energy <= 0)
        {
            Life += Shield_Energy;
            Shield_Energy = 0;
        }
        GameController.Add_Score(PointForHit);
        if (Life > 0) return;
        start_dead();
        if (shield.CurrentDamageSlowMotion) ShowImpactPoint();
    }

    /// <summary>Blinks red while its missiles are on their way.</summary>
    private void Warn(float dt)
    {
        RedWarningCpt -= dt;
        if (RedWarningCpt <= 0)
        {
            RedWarningCpt = 0;
            cs.SetShader(ShaderType.ORIGINAL, Color.White, false);
        }
        else if ((GameController.VblCounter_Display & 1) == 1)
        {
            cs.SetShader(ShaderType.ORIGINAL, Color.White, false);
        }
        else
        {
            cs.SetShader(ShaderType.FLATCOLOR, Red, false);
        }
    }

    private void Flicker(float dt)
    {
        if (light is not { Enabled: true }) return;
        cptlightchange += (int)(dt * 1000);
        if (cptlightchange <= 100) return;
        cptlightchange -= 100;
        light.Color = lightbasecolor * Dice.Next();
    }

    // ---------- steering ----------

    private void manage_speed_and_orientation(float tf)
    {
        var way = NextDestination - Position;
        float distance = way.Length();
        var toward = distance > 1 ? Maths.LookRotation(way, GameController.TheHeros!.Up) : RotMovement;
        float dot = MathF.Abs(Quaternion.Dot(RotMovement, toward));
        float angle = dot > 0.999999f ? 0 : 2 * MathF.Acos(dot) * 180 / MathF.PI;
        float ease = angle == 0 ? 0 : MathF.Min(60 / angle, 1);
        RotMovement = Maths.Blend(RotMovement, toward, 2 * tf);
        float slow = 1 - Math.Clamp(0.1f * tf, 0, 1);
        float target = (MathF.Min(distance, 500) / 1000 + 0.5f) * ease * (Hero.CurrentMaxSpeedZ + MaxSpeed);
        Speed = new Vector3(Speed.X * slow, Speed.Y * slow, Speed.Z + (target - Speed.Z) * Math.Clamp(5 * tf, 0, 1));
    }

    private void manage_lookat(float tf)
    {
        var toward = RotMovement;
        float rate = 5 * tf;
        if (TargetIsHero)
        {
            toward = Maths.LookRotation(GameController.TheHeros!.TransformPoint(Hero.Speed * tf * 2.5f) - Position);
            rate = tf * (LaserPlease ? 7 : 5) * (GameController.Heros_Mode_ShootThemUp ? 2 : 1);
        }
        RotLookAt = Maths.Blend(RotLookAt, toward, 2 * rate);
    }

    /// <summary>Once it has come into the corridor, it doesn't leave it while it fights.</summary>
    private void StayInside(float dt)
    {
        if (Etat == EtatNMI.ETAT_escape || Hero.OnGround) return;
        var inside = Position;
        Vector4 at = default;
        bool isOutside = pm.CollidePathInfoFlying(pathData, ref inside, ref at, 0.8f) != LevelPathManager.CollidingPlane.None;
        if (CheckCollisionFlag && isOutside) Position += (inside - Position) * Math.Clamp(2 * dt, 0, 1);
        else if (!isOutside) CheckCollisionFlag = true;
    }

    private void manage_sound_passing(float tf)
    {
        var camera = GameController.TheCamera;
        float distance = Vector3.Distance(Position, camera.Position);
        if (SoundPassingFlag)
        {
            SoundPassingFlag = distance <= 500;
            return;
        }
        if (distance >= 300) return;
        float now = camera.InverseTransformPoint(Position).Z;
        float soon = camera.InverseTransformPoint(Position + 3 * Vector3.Transform(Speed, RotMovement)).Z;
        if (now * soon >= 0) return;
        SoundPassingFlag = true;
        GameController.PlayExtra3D(Position, GameController.GCO.SOUND_passing, 2, 1 + 0.5f * Dice.Next());
    }

    /// <summary>Its mask splits when it is about to fire.</summary>
    private void ShowFace()
    {
        bool wantsOpen = Etat == EtatNMI.ETAT_flying && TargetIsHero && (ShootPlease || LaserPlease || MissilePlease);
        if (wantsOpen == isOpen || anime == null) return;
        isOpen = wantsOpen;
        anime.CrossFade(isOpen ? "open" : "fly", 0.25f);
    }

    private void SwitchShield()
    {
        if (Shield_Energy >= 1)
        {
            cs.ActiveNoneCollider();
            TheShieldScript?.TurnON();
            return;
        }
        if (Etat != EtatNMI.ETAT_dead) cs.ActiveNormalCollider();
        DropShield();
    }

    private void DropShield()
    {
        TheShieldScript?.Drop();
        TheShieldScript = null;
    }

    // ---------- the end ----------

    private void start_dead()
    {
        if (!AlreadyCounted)
        {
            GameController.Global_Nb_Enemy--;
            AlreadyCounted = true;
            GameController.EnemyCounted++;
            GameController.Heros_stat_nmi_destroyed++;
        }
        TheLaserScript?.Stop();
        Etat = EtatNMI.ETAT_dead;
        DeadExplosion = Dice.Range(7, 60);
        DeadSpeed = Vector3.Transform(new Vector3(0, 0, MathF.Max(2 * Hero.Speed.Z, 200)), pathData.pathPlane.localToWorldRotation);
        DeadRotation = Dice.OnSphere() * 1000;
        mark.GiveBack();
        var type = BonusScript.BonusType.GOLD;
        if (GameController.PowerUp_Delay >= 900) type = BonusScript.BonusType.POWER;
        else if (Dice.Next() <= 0.4f) type = (BonusScript.BonusType)Dice.Range(0, 5);
        GameController.InsertBonus(Position, type, true);
        GameController.Add_Score(PointForDead);
    }

    /// <summary>Drifts on and tumbles, smoking, then bursts.</summary>
    /// <returns>It has gone.</returns>
    private bool StepDeath(float dt)
    {
        FadeEngine(dt);
        cs.SetShader(ShaderType.DIFFUSECOLOR, Wreck, false);
        cs.ActiveNoneCollider();
        cs.SetVisibleEngine(false);
        if (light != null) light.Enabled = false;
        Speed = Vector3.Zero;
        Position += DeadSpeed * dt;
        RotLookAt = Quaternion.Normalize(RotLookAt * Maths.Euler(DeadRotation * dt * 0.5f));
        float slow = 1 - Math.Clamp(0.1f * dt, 0, 1);
        DeadRotation *= slow;
        DeadSpeed *= slow;
        if (OnTheGround && DeadExplosion > 1) DeadExplosion = 0;
        else if (DeadExplosion >= 1) DeadExplosion--;
        if (DeadExplosion > 0)
        {
            if (DeadExplosion % 8 == 0)
                GameController.myStructManager.insert_smoke(Position, Radius * 0.008f, Vector3.Zero, Radius * 2, EffectList.Darkening);
            return false;
        }
        Burst();
        Retire(isKill: true);
        return true;
    }

    /// <summary>In space many fall beyond the upper edge of the picture: embers fly on into it and tell of them.</summary>
    private void ThrowEmbers()
    {
        const float Edge = 400, Aside = 260;
        var robot = GameController.TheHeros!;
        var place = robot.InverseTransformPoint(Position);
        if (place.Z < Edge || MathF.Abs(place.X) > Aside) return;
        for (int i = 0; i < 5; i++)
        {
            var aside = Dice.InDisc() * 30;
            var flight = new Vector3(3 * aside.X, 0, Hero.Speed.Z - Dice.Range(260f, 480f));
            float size = Dice.Range(0.2f, 0.35f);
            GameController.myStructManager.insert_smoke_color(
                robot.TransformPoint(new Vector3(place.X + aside.X, 0, Edge + aside.Y)), size, size, robot.TransformDirection(flight), 0,
                EffectList.Shining, new Color(1, 0.6f, 0.2f), new Color(0.8f, 0.1f, 0));
        }
    }

    private void Burst()
    {
        if (GameController.Heros_Mode_ShootThemUp) ThrowEmbers();
        if (cs.HowManyMeshFilter() >= 3)
        {
            if (ModeGround) cs.ExplodeAllMeshFilterGROUND(TintExplose);
            else cs.ExplodeAllMeshFilter(TintExplose);
            GameController.TheCameraScript.SetCameraChoc3D(Position, 2, 2);
        }
        else
        {
            if (DebrisID >= 0 && ModeGround) cs.ExplodeWithDebrisGeneratorGROUND(Object, DebrisID, GameController.CurrentLevelTintExploded);
            else if (DebrisID >= 0) cs.ExplodeWithDebrisGenerator(Object, DebrisID, GameController.CurrentLevelTintExploded, 20);
            GameController.TheCameraScript.SetCameraChoc3D(Position, 1, 2);
        }
        PlayExplosion(Position);
        GameController.InsertNewExplo(Position, Dice.Next() > 0.5f ? 1 : 2, 3);
    }

    private void FadeEngine(float dt)
    {
        if (laudio != null) laudio.Volume -= laudio.Volume * Math.Clamp(dt, 0, 1);
    }

    private void Retire(bool isKill)
    {
        GameController.List_Enemy_ID[Sbire_ID] = 0;
        mark.GiveBack();
        laudio?.Stop();
        wornShield = GameController.MustBeOnGround && !isKill ? Shield_Energy : int.MaxValue;
        Shield_Energy = 0;
        DropShield();
        if (!AlreadyCounted)
        {
            GameController.Global_Nb_Enemy--;
            AlreadyCounted = true;
            if (isKill) GameController.Heros_stat_nmi_destroyed++;
        }
        Object.SetActiveWithChildren(false);
    }

    /// <summary>A blow in slow motion is worth a look, once.</summary>
    private void ShowImpactPoint()
    {
        if (HasShowImpactPoint) return;
        GameController.TheCameraScript.SetCameraJumper(new Vector3(0, 0, -150), new Vector3(0, 20, 0), -1, go, 0, 36);
        HasShowImpactPoint = true;
    }
}
