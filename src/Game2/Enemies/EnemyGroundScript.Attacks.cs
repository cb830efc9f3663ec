/*
 * Carries out the attacks of a ground enemy, from the decision to the shot or blow. do_offensive
 * checks whether it may begin and lets its kind choose; the choisi_etat methods enter a state and
 * fill its timers, and StepAttack advances that state. Cpt is the phase within it: 0 while aiming,
 * 1 once the clip has begun, higher after the shot or blow. The steps don't fire themselves but
 * raise wantsBullet, wantsMissile or wantsBeam, on which FireWhatIsDue acts. The timers are names
 * for slots of VarF, some of them shared, so a slot may change its meaning from phase to phase.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Its weapons. All enemies share one pause between attacks, so they take turns.
public sealed partial class EnemyGroundScript
{
    /// <summary>
    /// Ahead is how far before the gun, along its own axis, the bullet starts; Pitch is that of the
    /// sound, not of the flight.
    /// </summary>
    public readonly record struct Round(int Force, float Ahead, float Speed, int Look, float Pitch);

    /// <summary>Seconds of a strike for which the hand hurts.</summary>
    private const float KickBonesEndTime = 1;

    private static readonly Color StarColor = new(1, 0.2f, 0.2f);

    /// <summary>
    /// The one sphere that does harm for a blow or a head butt; it follows the hand or body as long
    /// as SetVirtualCollision renews it.
    /// </summary>
    private readonly HeldSphere sphere = new();

    /// <summary>Steps that the damage sphere stays if nobody renews it.</summary>
    private int VirtualCollisionTimeoutCpt;

    /// <summary>1 or 2: which gun, clip and hand.</summary>
    private int AttackNumber = 1;
    /// <summary>
    /// Raised by the steps and read by FireWhatIsDue, which takes the gun from AttackNumber; that
    /// must therefore still be the right one by then.
    /// </summary>
    private bool wantsBullet, wantsMissile, wantsBeam;

    private SceneObject? StrikingHand
    {
        get
        {
            // 0 and 1 name a hand. From 2 on both strike: the parity of the frame counter swaps
            // between them, so a single sphere serves the two.
            int hand = kind.KickBonesType[AttackNumber - 1];
            return TheBoneKicks[hand < 2 ? hand : GameController.VblCounter_Display & 1];
        }
    }

    private string ShootClip => AttackNumber == 1 ? kind.Acts.ANIME_shoot : kind.Acts.ANIME_shoot2;

    /// <summary>Attacks, if the robot can be hurt, the enemy is in view and nobody else has just begun.</summary>
    public bool do_offensive()
    {
        // On foot it waits until the shared pause is used up; a mounted one may begin with up to
        // 100 of it left.
        if (!Hero.Touchable || !IsVisible || GameController.AttackGroundInProgress > (IsMounted ? 100 : 0)) return false;
        int difficulty = GameController.DataOption.DifficultyLevelAdapative;
        // Anger above 4 takes away the calm, which leaves the least wait of 0.1 s. Otherwise, with
        // a throw of 0.5 and difficulty 2, it is 1 - 0.1 = 0.9 s.
        float calm = Enerve > 4 ? 0 : Dice.Next() + 0.5f;
        float wait = IsMounted ? (3 - difficulty) * 0.1f : MathF.Max(0.1f, calm - 0.05f * difficulty);
        kind.Attack(this, wait, IsOdds(0.5f));
        GameController.AttackGroundInProgress = GameController.AttackGroundAdapative;
        return true;
    }

    /// <summary>Seconds until it attacks.</summary>
    private ref float AimLeft => ref VarF[0];

    /// <summary>Of the chosen hand: from then on until it shoots or strikes, or its beam ends. A blow counts up again from there.</summary>
    private ref float HandTime => ref VarF[AttackNumber];

    /// <summary>
    /// The slot of AimLeft, free again once aiming is over; StepBurst has to zero it first.
    /// </summary>
    private ref float SinceShot => ref VarF[0];

    /// <summary>
    /// Fixed to slot 1, unlike HandTime, whose slot would change whenever the burst swaps guns.
    /// </summary>
    private ref float BurstTime => ref VarF[1];

    /// <summary>
    /// Apart from the slots of aiming and of the hands, as it runs alongside HandTime.
    /// </summary>
    private ref float StrikeLeft => ref VarF[7];

    /// <param name="delay">For either hand.</param>
    private void GetReady(float wait, float delay)
    {
        Speed.X = Speed.Z = 0;
        AimLeft = wait;
        // Slots 1 and 2, one for either value of AttackNumber: the hand can thus be chosen after
        // this.
        VarF.AsSpan(1, 2).Fill(delay);
    }

    /// <summary>
    /// The common way into the attacks with guns. It sets the first hand, so callers that want
    /// another choose it afterwards.
    /// </summary>
    private void Aim(StateEnemy attack, float wait, float delay)
    {
        Begin(attack);
        GetReady(wait, delay);
        AttackNumber = 1;
        AnimeCrossFadeDifferent(kind.Gait.ANIME_static, 0.5f);
    }

    public void choisi_etat_shoot_rafale(float delaywait) => Aim(StateEnemy.ETAT_shoot_rafale, delaywait, 0);

    public void choisi_etat_shoot_rafale2(float delaywait) => Aim(StateEnemy.ETAT_shoot_rafale2, delaywait, 0);

    public void choisi_etat_shoot_missile(float delaywait, float delaylaunch) => Aim(StateEnemy.ETAT_shoot_missile, delaywait, delaylaunch);

    public void choisi_etat_shoot(float delaywait, float delayshoot)
    {
        Aim(StateEnemy.ETAT_shoot, delaywait, delayshoot);
        AttackNumber = IsOdds(0.5f) ? 1 : 2;
    }

    /// <param name="nattack">0 leaves it to chance.</param>
    public void choisi_etat_laser(float delaywait, float dureelaser, int nattack)
    {
        // Here the hand's time is how long the beam lasts, not a delay before it.
        Aim(StateEnemy.ETAT_laser, delaywait, dureelaser);
        AttackNumber = nattack != 0 ? nattack : IsOdds(0.5f) ? 1 : 2;
    }

    public void choisi_etat_kick(float delaywait, float delayshoot)
    {
        Begin(StateEnemy.ETAT_kick);
        GetReady(delaywait, delayshoot);
        AttackNumber = IsOdds(0.5f) ? 1 : 2;
        // Flyers leave nothing to chance: the first strike belongs to the air, the second to the
        // ground.
        if (CanFly) AttackNumber = IsFlyingNow ? 1 : 2;
        AnimeCrossFadeDifferent(IsFlyingNow ? kind.Gait.ANIME_flying! : SomeIdle, 0.5f);
    }

    /// <summary>
    /// Throws its own body at the robot. No timer ends this attack; StepAttack waits for the
    /// landing.
    /// </summary>
    public void choisi_etat_coup_deboule()
    {
        Begin(StateEnemy.ETAT_coup_de_boule);
        Speed.Z = 300;
        Gravity = 100;
        CoinceCPT = Enerve = 0;
        AnimeCrossFade(kind.Acts.ANIME_ejecte, 0.1f);
    }

    private void StepAttack(ref Vector3 p, float dt)
    {
        // Handled before Slow is reached, since this is a leap and not an attack from a stand. The
        // sphere goes with the body in each step, and the landing takes it away at once.
        if (Etat == StateEnemy.ETAT_coup_de_boule)
        {
            Straighten(2 * dt);
            Glide(dt);
            SetVirtualCollision(p, HitForce.Throws | 2, 22, 1, -1);
            if (!HasLanded) return;
            ReleaseVirtualCollision(true);
            Settle();
            return;
        }
        Slow(dt);
        // Only some attacks are broken off out of view. A plain shot is still fired and ends
        // afterwards, and a mounted enemy keeps on.
        bool isUnseen = !IsVisible && !IsMounted;
        switch (Etat)
        {
            case StateEnemy.ETAT_shoot:
                StepShot(dt);
                break;
            case StateEnemy.ETAT_shoot_rafale:
                StepBurst(dt, 0);
                break;
            case StateEnemy.ETAT_shoot_rafale2:
                if (isUnseen) Settle();
                else StepBurst(dt, -50);
                break;
            case StateEnemy.ETAT_shoot_missile:
                if (isUnseen) Settle();
                else StepMissile(dt);
                break;
            case StateEnemy.ETAT_laser:
                if (isUnseen) Settle();
                else StepBeam(dt);
                break;
            case StateEnemy.ETAT_kick:
                StepStrike(ref p, dt);
                break;
        }
    }

    /// <summary>Counts the time of aiming, then starts the clip of the attack.</summary>
    /// <returns>It has started in this step.</returns>
    private bool HasAimed(float dt, string clip)
    {
        // True in a single step only: Cpt becomes 1 here, and the callers come here only while it
        // is 0. A wait of 0 starts the clip in the first step.
        AimLeft -= dt;
        ShowStar(AimLeft);
        if (AimLeft > 0) return false;
        AnimeCrossFade(clip, 0.1f);
        Cpt = 1;
        return true;
    }

    /// <param name="left">Seconds until the shot.</param>
    private void ShowStar(float left)
    {
        // The robot hides an enemy that stands right before it: the star tells of a blow, too.
        var weapon = Etat == StateEnemy.ETAT_kick ? StrikingHand : TheGun[AttackNumber - 1];
        if (weapon != null) EffectSprites.DrawWarning(weapon.Position, left, 0.1f, 0.35f, StarColor);
    }

    private void StepShot(float dt)
    {
        // Aims, waits for the hand's delay so that the shot fits the clip, then stays until the
        // clip ends or it is out of view.
        if (Cpt == 0)
        {
            HasAimed(dt, ShootClip);
        }
        else if (Cpt == 1)
        {
            HandTime -= dt;
            ShowStar(0);
            if (HandTime > 0) return;
            Speed.Z = -50;
            if (kind.Acts.ANIME_reload is { } reload && IsOdds(0.5f)) AnimeCrossFadeQueued(reload, 0.2f);
            Cpt = 2;
            wantsBullet = true;
        }
        else if (!anime.IsPlaying || !IsVisible)
        {
            Settle();
        }
    }

    /// <summary>Four shots a second, the guns in turn.</summary>
    private void StepBurst(float dt, float recoil)
    {
        if (Cpt == 0)
        {
            // The slot still holds what is left of AimLeft, zero or a little below, which would
            // put off the first shot.
            if (HasAimed(dt, kind.Acts.ANIME_shoot)) SinceShot = 0;
            return;
        }
        SinceShot += dt;
        BurstTime += dt;
        if (Cpt == 1) ShowStar(0);
        if (SinceShot >= 0.25f)
        {
            // Subtracted, not zeroed, to keep the pace: at 0.26 s the next shot starts from 0.01.
            SinceShot -= 0.25f;
            // The first shot makes Cpt 2 and takes gun 1, the next makes it 3 and takes gun 2. It
            // also ends the star, which shows only while Cpt is 1.
            AttackNumber = ++Cpt % 2 == 0 ? 1 : 2;
            if (recoil != 0) Speed.Z = recoil;
            wantsBullet = true;
        }
        // With short steps that is six shots. The last may fall in this very step, hence the gun
        // is handed on.
        if (BurstTime > 1.5f) LeaveWith(AttackNumber);
    }

    /// <summary>The shot of this step still leaves from its gun.</summary>
    private void LeaveWith(int gun)
    {
        // Settle comes first and the gun is put back after it, because FireWhatIsDue has yet to
        // read AttackNumber.
        Settle();
        AttackNumber = gun;
    }

    private void StepMissile(float dt)
    {
        if (Cpt == 0)
        {
            HasAimed(dt, kind.Acts.ANIME_shoot2);
        }
        else if (Cpt == 1)
        {
            HandTime -= dt;
            if (HandTime > 0) return;
            Speed.Z = -50;
            Cpt = 2;
            wantsMissile = true;
        }
        else if (!anime.IsPlaying || !IsVisible)
        {
            Settle();
        }
    }

    private void StepBeam(float dt)
    {
        if (Cpt == 0)
        {
            // Clears the hit of an earlier beam; otherwise the check below would end the new one
            // in its first step.
            if (HasAimed(dt, ShootClip) && TheLaserScript is { } fresh) fresh.AllTimeHasCollided = false;
            return;
        }
        // Has to be raised anew for as long as the beam lasts: FireWhatIsDue stops a busy laser
        // when it finds this false.
        wantsBeam = true;
        HandTime -= dt;
        if (HandTime <= 0 || TheLaserScript is { AllTimeHasCollided: true }) Settle();
    }

    private void StepStrike(ref Vector3 p, float dt)
    {
        Hover(ref p, 25, dt);
        int attack = AttackNumber - 1;
        if (Cpt == 0)
        {
            if (!HasAimed(dt, ShootClip)) return;
            // Counted from the start of the clip, so it includes the hand's delay.
            StrikeLeft = KickBonesDuree[attack];
            // A single push: 100 away gives 240, and from about 208 on it stays at 500.
            Speed.Z = adjuste_glissade(p);
        }
        StrikeLeft -= dt;
        if (Cpt == 1)
        {
            HandTime -= dt;
            ShowStar(0);
            if (HandTime > 0) return;
            // From here the slot counts up instead of down, as the time the hand has been hurting.
            HandTime = 0;
            Cpt = 2;
        }
        // With a delay of 0.4 s and a strike of 1.6 s the hand hurts from 0.4 to 1.4; for the rest
        // the sphere is gone. Without a hand there is none either.
        if (HandTime <= KickBonesEndTime && StrikingHand is { } hand)
        {
            if (attack == 0) SetVirtualCollision(hand.Position, ForceKick1, KickAttackRadius1, kind.KickBonesDelay, KickAttackSound1);
            else SetVirtualCollision(hand.Position, ForceKick2, KickAttackRadius2, kind.KickBonesDelay, KickAttackSound2);
        }
        else
        {
            ReleaseVirtualCollision(true);
        }
        HandTime += dt;
        if (StrikeLeft > 0 && IsVisible) return;
        ReleaseVirtualCollision(true);
        Settle();
    }

    /// <summary>The farther the robot, the faster the lunge.</summary>
    public static float adjuste_glissade(Vector3 p) => MathF.Min(2.4f * Flat(GameController.TheHeros!.Position - p).Length(), 500);

    public void SetVirtualCollision(Vector3 pos, int force, float radius, float delay, int sound)
    {
        // If the sphere can't be had, the timeout stays as it is, and the blow does nothing in
        // this step.
        if (!sphere.Take(GameController.LAYERMASK.ENEMY_OFFENSIF, pos, radius, force, delay, sound)) return;
        sphere.Script!.Run(pos, radius, true);
        VirtualCollisionTimeoutCpt = 2;
    }

    /// <summary>
    /// With now it goes at once. Otherwise each call takes one off the count, so a sphere just
    /// renewed goes at the second.
    /// </summary>
    public void ReleaseVirtualCollision(bool now)
    {
        VirtualCollisionTimeoutCpt = now ? 0 : Math.Max(0, VirtualCollisionTimeoutCpt - 1);
        if (VirtualCollisionTimeoutCpt == 0) sphere.GiveBack();
    }

    // ---------- shots ----------

    private void FireWhatIsDue()
    {
        if (wantsBullet) fire_bullet(kind.Shot);
        if (wantsMissile) fire_missile(4, new Vector3(8, 35, 0));
        if (TheLaserScript is { } laser)
        {
            // Only an idle laser is fired, so a lasting beam starts, and sounds, just once.
            if (wantsBeam && !laser.Busy())
            {
                // Force holds damage and flags in one number: all but the L3MECHA do 8, and one
                // beam in five throws the robot too.
                int force = TheType == TagType.L3MECHA ? 16 : IsOdds(0.2f) ? HitForce.Throws | 8 : 8;
                laser.Fire(800, 300, force, false);
                GameController.PlayExtra3D(Object.Position, GameController.GCO.SOUND_laser_shoot, 1, 0.8f);
            }
            else if (!wantsBeam && laser.Busy())
            {
                laser.Stop();
            }
        }
        if (flames > 0) draw_flamme(flames);
    }

    public void fire_bullet(in Round round)
    {
        // Without a gun in that hand there is neither bullet nor sound; with an empty pool below,
        // the sound is still heard.
        if (TheGun[AttackNumber - 1] is not { } gun) return;
        var muzzle = gun.Position + Vector3.Transform(new Vector3(0, 0, round.Ahead), gun.Rotation);
        // Strays by up to 5 either way in X and Z, but not in height.
        var aim = GameController.TheHeros!.Position + new Vector3((Dice.Next() - 0.5f) * 10, 0, (Dice.Next() - 0.5f) * 10) - muzzle;
        if (GameController.GetRedBulletFromPool() is { } bullet)
        {
            bullet.SetActiveWithChildren(true);
            // Halfway between where the body faces and where the robot is: an enemy that hasn't
            // turned to it yet shoots wide.
            bullet.GetComponent<BulletScript>()!.Init(
                muzzle, Maths.Blend(CurrentOrientation, Maths.LookRotation(aim), 0.5f), round.Force, round.Speed, -1, 2, round.Look);
        }
        GameController.PlayExtra3D(Object.Position, GameController.GCO.SOUND_bullet_enemy, 0.7f, round.Pitch);
    }

    public void fire_missile(int force, Vector3 offset)
    {
        if (GameController.GetMissileEnemyFromPool() is not { } missile) return;
        missile.SetActiveWithChildren(true);
        missile.GetComponent<MissileEnemyScript>()!.Init(offset, force | HitForce.Throws | HitForce.Flames, Object, 2, false, 600);
    }
}
