/*
 * Sets a mine at a random spot across the path and lets it hunt the robot. While Armed is 0, Step
 * only measures the distance; inside ActiveDistance it loads the fuse, and from the next step on
 * Chase moves, spins and blinks the mine. It bursts when the fuse runs out, when it comes within
 * 10 of the robot, or when Hurt returns true for a hit. ExploseMe then starts the Exploding state,
 * in which Cpt counts down to Finished and Step retires it.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.ChangeShaderCollider;

namespace Tarvik;

/// <summary>
/// A mine that floats in the way. Whoever comes near wakes it: it follows, blinks and beeps ever faster, and explodes.
/// </summary>
public sealed class MineScript : FightingActor
{
    /// <summary>Steps from waking to the explosion.</summary>
    private const int Fuse = 120;

    /// <summary>Five points; it sets on fire and throws back.</summary>
    private const int BlastForce = 389;
    private const float BlastRadius = 20;

    private MovementPathData pathData;

    /// <summary>Steps left; 0 while it sleeps.</summary>
    private int Armed;
    private Quaternion CurrentOrientation;

    /// <summary>From the robot; it shrinks.</summary>
    private Vector3 OffsetHero;
    private float ActiveDistance;

    protected override bool IsInside => true;

    protected override void Awake()
    {
        cs = new ChangeShaderCollider(Object, "mine", 0, ShaderType.LITEDDIFFUSE);
        alpha = 1;
    }

    /// <summary>Mines have no record.</summary>
    public override void Init(int idx, int deb) => Init(idx, deb, 1000);

    /// <param name="romprog">Where it floats, in thousandths of the path.</param>
    /// <param name="activation">So near it wakes.</param>
    public void Init(int romprog, int deb, float activation)
    {
        cs.ResetGlobalVar();
        RomProgression = romprog;
        ActiveDistance = activation;
        GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref pathData, romprog / 1000f, 0);
        ref readonly var plane = ref pathData.pathPlane;
        // With draws from 0 to 1, each axis reaches half a radius to either side of the centre: a
        // radiusX of 100 gives an X from -50 to 50.
        var p = plane.planeCenter + Vector3.Transform(
            new Vector3((Dice.Next() - 0.5f) * plane.radiusX, (Dice.Next() - 0.5f) * plane.radiusY, 0), plane.localToWorldRotation);
        // The random spot may lie too low, so it is lifted to at least 10 above the ground.
        if (GameController.TheTerrainScript is { } terrain) p.Y = MathF.Max(p.Y, terrain.GetBaseY(p) + 10);
        DebrisID = deb;
        // Half a turn, so that it faces back along the path.
        CurrentOrientation = plane.localToWorldRotation * Maths.Euler(0, 180, 0);
        Object.SetPose(p, CurrentOrientation);
        Cpt = 0;
        mark.Forget();
        Etat = Intact;
        Show();
        Armed = 0;
        NeedActiveCollision = 0;
        Live = 3;
        FlashCpt = 0;
        GameController.Heros_stat_nmi_total++;
    }

    protected override void Step()
    {
        // It stays for five thousandths behind the robot: a mine at 400 goes when the robot
        // reaches 406.
        if (RomProgression + 5 < GameController.Heros_Progression || Etat == Finished)
        {
            Retire();
            return;
        }
        var p = Object.Position;
        if (Etat == Exploding)
        {
            if (Cpt > 90) NeedActiveCollision = 2;
            if (Cpt % 8 == 0) Smoke(p, 0.2f);
            if (--Cpt == 0) Etat = Finished;
        }
        else
        {
            EndFlash();
            if (Armed <= 0)
            {
                if (Vector3.Distance(GameController.TheHeros!.Position, p) < ActiveDistance)
                {
                    Armed = Fuse;
                    // Chase heads for the robot plus this offset, so its first goal is the mine's
                    // own place and it does not jump on waking.
                    OffsetHero = p - GameController.TheHeros.Position;
                }
            }
            else if (Chase(ref p))
            {
                // Leaving here skips the move below, so the wreck stays where the step before put
                // it, and RunBlast is next called in the following step.
                return;
            }
        }
        Object.Position = p;
        RunBlast(p, GameController.LAYERMASK.ENEMY_OFFENSIF, BlastRadius, BlastForce);
        OfferLock(Etat == Intact, 0.5f);
    }

    public override void ApplyDamage(ColInfo data)
    {
        // Hurt is asked last, so a mine that has burst takes no further damage. Only this way out
        // gives score and counts as destroyed; Chase passes a score of 0.
        if (Etat != Intact || Live <= 0 || !Hurt(data, canDieAtOnce: false)) return;
        ExploseMe(data.pos, 50);
        GameController.Heros_stat_nmi_destroyed++;
    }

    /// <returns>Whether it exploded.</returns>
    private bool Chase(ref Vector3 p)
    {
        GameController.Heros_stat_dodge_bullet_in_progress = 1;
        Armed--;
        var robot = GameController.TheHeros!.Position;
        var offset = OffsetHero;
        // It stops shrinking at a length of 3 or less, which is well inside the 10 at which the
        // mine bursts.
        if (OffsetHero.Length() > 3) OffsetHero = Maths.Ease(OffsetHero, Vector3.Zero, DeltaTime);
        p = Maths.Ease(p, robot + offset, DeltaTime);
        CurrentOrientation = Maths.Blend(CurrentOrientation, Maths.LookRotation(robot - p), 2 * DeltaTime);
        // The spin comes from the fuse, 10 degrees a step. It is kept out of CurrentOrientation,
        // or it would feed into the next Blend.
        Object.Rotation = CurrentOrientation * Maths.Euler(0, 0, 10 * Armed);
        if (Armed <= 0 || Vector3.Distance(robot, p) < 10)
        {
            ExploseMe(p, 0);
            return true;
        }
        if (FlashCpt != 0) return false;
        // Both are intervals in frames: at Armed 100 a beep every 25 and a blink every 12, near
        // the end 15 and 2. The lower limits also keep the divisors below from becoming 0, as
        // Armed / 8 would when Armed is under 8.
        int beep = Armed >= 60 ? Armed / 4 : 15, blink = Armed >= 16 ? Armed / 8 : 2;
        if (GameController.VblCounter_Display % beep == 0) GameController.PlayExtra3D(p, GameController.GCO.SOUND_door, 0.6f, 2);
        if (GameController.VblCounter_Display % blink == 0) cs.SetShader(ShaderType.FLATCOLOR, new Color(1, 0, 0), true);
        else cs.SetShader(ShaderType.ORIGINAL, Color.White, false);
        return false;
    }

    public void ExploseMe(Vector3 pos, int score)
    {
        // The blink may have left it red.
        cs.SetShader(ShaderType.ORIGINAL, Color.White, true);
        var p = (pos + Object.Position) / 2;
        GameController.myStructManager.insert_explosion(p, 1, Vector3.Zero);
        GameController.PlayExtra3D(p, GameController.GCO.SOUND_explo, 1, 0.5f + 0.5f * Dice.Next());
        if (score > 0) GameController.Add_Score(score);
        GameController.TheCameraScript.SetCameraChoc3D(p, 3, 3);
        Etat = Exploding;
        // A negative DebrisID means that there are no pieces to throw, so the mine only vanishes.
        if (DebrisID < 0) cs.SetVisible(false);
        else cs.ExplodeWithDebrisGenerator(Object, DebrisID, GameController.CurrentLevelTintExploded, 100);
        cs.ActiveNoneCollider();
        Cpt = WreckSteps;
    }
}
