using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// What all turrets go through: they are woken, watch for the robot, fight, burst, smoke as a wreck, and go. What a turret
/// does while it stands is its own.
/// </summary>
public abstract class Turret : FightingActor
{
    /// <summary>How far above the land one must look to see a turret on it.</summary>
    private const float AboveLand = 20;

    protected MovementPathData pathData;

    /// <summary>Where the turning part pointed when this step began.</summary>
    protected Quaternion qoriginal;

    /// <summary>Where its shots come from.</summary>
    protected abstract Vector3 Muzzle { get; }

    /// <summary>How strongly the robot turns toward it on foot.</summary>
    protected virtual float LockOrientation => 1;

    protected virtual float LockRange => 0;

    protected virtual bool MustLeave => IsPassed;

    /// <summary>It stands, and does what it is there for.</summary>
    /// <returns>Whether it may be locked on.</returns>
    protected abstract bool Fight(Vector3 muzzle);

    public override void Init(int idx, int deb)
    {
        Wake(idx);
        DebrisID = deb;
        RomProgression = FindProgression(ref pathData, Object.Position);
        Etat = Intact;
        mark.Forget();
        if (AppearWithFade) alpha = 0;
        else Show();
        FlashCpt = 0;
        NeedActiveCollision = 0;
        // A continued level wakes and passes all that lies behind at once: nobody has met those.
        if (!MustLeave) GameController.Heros_stat_nmi_total++;
    }

    protected override void Step()
    {
        if (MustLeave)
        {
            Retire();
            return;
        }
        var muzzle = Muzzle;
        bool lockable = false, isWreck = Etat == Exploding;
        switch (Etat)
        {
            case Finished:
                Retire();
                return;
            case Exploding:
                SmokeAsWreck();
                break;
            default:
                lockable = Fight(muzzle);
                break;
        }
        RunBlast(muzzle);
        OfferLock(lockable, LockOrientation, LockRange);
        if (isWreck) EffectSprites.DrawShadow(Object.Position, 20, Cpt * 0.01f);
    }

    public override void ApplyDamage(ColInfo data)
    {
        if (Etat != Intact || !Hurt(data)) return;
        ExploseMe(data.pos);
        GameController.Heros_stat_nmi_destroyed++;
    }

    protected override void OnTriggerStay(Collider own, Collider other) => TellBall(other);

    public virtual void ExploseMe(Vector3 pos) => Collapse(Burst(pos, withscore: true, fromImpact: true));

    /// <summary>What is left lies where it burst.</summary>
    protected void Collapse(Vector3 blast)
    {
        Object.Position = blast + new Vector3(0, 2, 0);
        FlyApart();
    }

    private void SmokeAsWreck()
    {
        if (Cpt > 90) NeedActiveCollision = 2;
        if (Cpt % 8 == 0) Smoke(Object.Position, Radius * 0.04f);
        if (--Cpt == 0) Etat = Finished;
    }

    // ---------- for those that aim ----------

    /// <summary>Mounted robots are fast: they are seen from farther away.</summary>
    protected static float Sight => Hero.OnBike || Hero.OnBuggy || Hero.OnSkate ? 4000 : 2500;

    protected bool IsInRange(Vector3 muzzle, float range, float nearest) =>
        IsVisible && Vector3.Distance(muzzle, GameController.TheHeros!.Position) < range && InCamera(muzzle).Z > nearest;

    protected static Quaternion LookFrom(Vector3 from, Vector3 to) => Maths.LookRotation(to - from);

    /// <summary>Its first appearance in the game is shown to the player, from above whatever dune lies between.</summary>
    protected static void Present(int id, Vector3 from, Vector3 to)
    {
        if (GameController.NmiPresentation[id]) return;
        if (GameController.TheTerrainScript is { } terrain)
        {
            for (float t = 0.2f; t < 1.1f; t += 0.2f)
            {
                var between = Vector3.Lerp(to, from, t);
                from.Y += MathF.Max(terrain.GetBaseY(between) + AboveLand - between.Y, 0) / t;
            }
        }
        GameController.TheCameraScript.SetCameraJumper(from, to, id, null, 0, 36);
    }
}
