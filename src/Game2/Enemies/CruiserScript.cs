/*
 * Flies the carrier past the robot along the hero's path and launches enemies from it on the way.
 * Init poses it behind and below the robot and clears what a former flight left; it needs Awake to
 * have run, and Step relies on both. Between steps ApplyDamage only counts hits, which Step turns
 * into a tint and score and then clears. Step measures the place relative to the robot in the
 * path's axes, launches, steers through Fly, and moves the object. Once far enough ahead it
 * switches itself off.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The carrier of the stages in space: it rises from below and behind, overtakes the robot, spits out an enemy a second to
/// either side, and climbs away. Nothing destroys it.
/// </summary>
public sealed class CruiserScript : Component, IActor
{
    private const float SecondsBeforeClimb = 15;
    private const float Gone = 2000;

    private Vector3 pos;
    private Quaternion rot = Quaternion.Identity;
    private float cpt;
    private Vector3 dest;
    private float Speed;
    private float XEscape;
    private int NbCurrentDamage;
    private int CptEnemyGeneration;
    private byte EnemySide;
    private bool SoundPaused;
    private ChangeShaderCollider cs = null!;
    private float originalvolume;
    private AudioSource? laudio;

    private static HeroScript Hero => GameController.TheHeroScript!;

    protected override void Awake()
    {
        cs = new ChangeShaderCollider(Object, "cruiser", 0, ChangeShaderCollider.ShaderType.LITEDDIFFUSE);
        laudio = Object.GetComponent<AudioSource>();
        // Kept unscaled: Init multiplies it by the player's setting anew, so repeated flights
        // don't scale an already scaled volume.
        originalvolume = laudio?.Volume ?? 1;
    }

    public void Init()
    {
        cs.ResetGlobalVar();
        rot = Hero.pathData.pathPlane.localToWorldRotation;
        pos = GameController.TheHeros!.Position + Vector3.Transform(new Vector3(0, -250, -300), rot);
        Object.SetPose(pos, rot);
        cpt = 0;
        Speed = Hero.CurrentMaxSpeedZ + 100;
        XEscape = SeededRandom.Shared.Next() > 0.5f ? 20000 : -20000;
        NbCurrentDamage = CptEnemyGeneration = 0;
        EnemySide = 0;
        SoundPaused = false;
        if (laudio != null) laudio.Volume = originalvolume * GameController.DataOption.SfxVolume;
    }

    public void ApplyDamage(ColInfo data)
    {
        GameController.myStructManager.insert_explosion(data.pos, 0.1f, Vector3.Zero);
        GameController.PlayExtra3D(pos, GameController.GCO.SOUND_explo, 1, 0.5f + 0.5f * SeededRandom.Shared.Next());
        NbCurrentDamage++;
        GameController.Check_Shoot_Accuracy();
    }

    protected override void Step()
    {
        // While paused nothing below runs, so neither the climb nor the launches come nearer.
        if (PauseScript.Holds(laudio, ref SoundPaused)) return;
        float dt = GameController.DeltaTimeFloat;
        cpt += dt;
        if (NbCurrentDamage >= 1)
        {
            // Soft, for it fills much of the picture and is hit several times a second.
            cs.SetShader(ChangeShaderCollider.ShaderType.LITEDDIFFUSECOLOR, new Color(1.12f, 1.08f, 1.04f), true);
            // Paid per step with a hit, not per hit: three strikes in one step still bring 50.
            GameController.Add_Score(50);
            GameController.record_hit_bonus();
        }
        else
        {
            cs.SetShader(ChangeShaderCollider.ShaderType.ORIGINAL, Color.White, false);
        }
        ref readonly var path = ref Hero.pathData.pathPlane;
        var robot = GameController.TheHeros!.Position;
        var seen = Vector3.Transform(pos - robot, path.worldToLocalRotation);
        if (seen.Z is > 200 and < 6000 && GameController.Global_Nb_Enemy < GameController.Maximum_Nb_Enemy) StepLaunches(dt);
        if (seen.Z >= Gone)
        {
            Object.SetActiveWithChildren(false);
            return;
        }
        GameController.Enemy_Extern_Only = 16;
        Fly(dt, robot, path.localToWorldRotation, seen);
        pos += Vector3.Transform(new Vector3(0, 0, dt * Speed), rot);
        Object.SetPose(pos, rot);
        NbCurrentDamage = 0;
    }

    private void Fly(float dt, Vector3 robot, Quaternion path, Vector3 seen)
    {
        float cruise = Hero.CurrentMaxSpeedZ + 100;
        var up = Vector3.Transform(Vector3.UnitY, path);
        // The climb aims far up and to the side chosen in Init. The turn is a tenth as quick as
        // before, while the speed eases towards twice the cruise.
        if (cpt >= SecondsBeforeClimb)
        {
            dest = robot + Vector3.Transform(new Vector3(XEscape, 20000, 1000), path);
            rot = Maths.Blend(rot, Maths.LookRotation(dest - pos, up), 0.1f * dt);
            Speed += (2 * cruise - Speed) * Math.Clamp(0.5f * dt, 0, 1);
            return;
        }
        // For five seconds it keeps 250 below the robot's height, so that it passes underneath;
        // only then does it rise level with it.
        dest = robot + Vector3.Transform(new Vector3(0, cpt < 5 ? -250 : 0, 2000), path);
        rot = Maths.Blend(rot, Maths.LookRotation(dest - pos, up), dt);
        Speed = cruise;
        // The shake grows as it comes near: 0.4 at the start, 300 behind, almost 2 just ahead of
        // the robot, and 0.4 again at 800.
        if (seen.Y < 200 && seen.Z < 800)
            GameController.TheCameraScript.SetCameraChoc((seen.Z > 0 ? 1000 - seen.Z : seen.Z + 500) / 1000 * 2, 1);
    }

    private void StepLaunches(float dt)
    {
        // Whole milliseconds only: a step of 1/60 s counts as 16, so 63 steps make 1008, and the 8
        // left over go to the next launch.
        CptEnemyGeneration += (int)(dt * 1000);
        if (CptEnemyGeneration < 1000) return;
        CptEnemyGeneration -= 1000;
        var bay = Object.TransformPoint(new Vector3(EnemySide == 0 ? 100 : -75, -25, 147));
        // Changed before the pool is asked: if that has no enemy left, this launch is lost and the
        // other side is next.
        EnemySide ^= 1;
        // From the middle line to the bay at equal height and depth, so the enemy faces straight
        // out of its side.
        var sideways = Maths.LookRotation(bay - Object.TransformPoint(new Vector3(0, -25, 147)), Object.Up);
        short id = GameScript.table_enemy[0];
        if (GameController.GetEnemyFromPool(id) is not { } enemy) return;
        enemy.SetActiveWithChildren(true);
        enemy.GetComponent<EnemyScript>()!.Init(
            bay, sideways, id, EnemyScript.OutOfCruiser, Vector3.Transform(new Vector3(0, 0, Speed), rot),
            GameController.EnemyTypeDebris[id]);
    }
}
