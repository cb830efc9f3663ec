using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.HeroScript.StateRobot;

namespace Tarvik;

// Hits taken on foot, and the three rows of blows.
public sealed partial class HeroScript
{
    private const float FistRadius = 11.25f;

    private enum Limb
    {
        LeftHand,
        Rifle,
        Head,
        LeftFoot,
        RightFoot,
    }

    /// <summary>Something that happens once in a blow.</summary>
    /// <param name="At">Seconds into the blow.</param>
    /// <param name="Volume">Of the air that it cuts; 0 is silent.</param>
    /// <param name="Lunge">Speed ahead; 0 leaves it.</param>
    /// <param name="Hop">Speed upwards; 0 stays on the ground.</param>
    private readonly record struct Swing(float At, float Volume = 0, float Pitch = 1, float Lunge = 0, float Hop = 0);

    /// <param name="HitsFrom">Seconds into the blow at which the limb is out; it hits from then on to the end.</param>
    /// <param name="Next">Starts the next blow's clip; null for the last one.</param>
    /// <param name="NextLunge">Speed ahead with which the next one begins; 0 leaves it.</param>
    private readonly record struct Blow(
        Swing First, Swing? Second, float HitsFrom, float Ends, Limb Limb, int Force, Action<HeroScript>? Next = null, float NextLunge = 0);

    // The last blow of a row throws the enemy off his feet.
    private static readonly Blow[] Punches =
    [
        new(new(0.1f, 0.4f, 0.5f), null, 0.1f, 0.3f, Limb.LeftHand, 8, static h => h.heros_animation_punch2(), 50),
        new(new(0.2f, 0.4f, 0.45f), null, 0.2f, 0.5f, Limb.Rifle, 8, static h => h.heros_animation_punch3(), 50),
        new(new(0.4f, 0.5f, 0.35f), new(0.7f, Lunge: 50, Hop: 70), 0.5f, 1, Limb.Rifle, HitForce.Throws | 12),
    ];

    private static readonly Blow[] HeadAndFists =
    [
        new(new(0.43f, 0.4f, 0.5f, Lunge: 70), null, 0.61f, 0.82f, Limb.Head, 8, static h => h.heros_animation_punch2b()),
        new(new(0.2f, 0.4f, 0.45f), new(0.4f, 0.4f, 0.45f), 0.28f, 0.65f, Limb.LeftHand, 8, static h => h.heros_animation_punch3b(), 50),
        new(new(0.3f, 0.4f, 0.45f), null, 0.3f, 0.5f, Limb.Rifle, 8, static h => h.heros_animation_punch4b(), 50),
        new(new(0.9f, 0.5f, 0.35f, Lunge: 50, Hop: 70), null, 0.9f, 1.5f, Limb.Rifle, HitForce.Throws | 12),
    ];

    private static readonly Blow[] Kicks =
    [
        new(new(0.1f, 0.5f, 0.5f), null, 0.2f, 0.5f, Limb.LeftFoot, 10, static h => h.heros_animation_kick2(), 50),
        new(new(0.1f, 0.4f, 0.45f), null, 0.4f, 1, Limb.RightFoot, 10, static h => h.heros_animation_kick3(), 50),
        new(new(0.1f, 0.4f, 0.5f), new(0.4f, Lunge: 50), 0.4f, 1, Limb.RightFoot, HitForce.Throws | 15),
    ];

    private SceneObject LHand = null!;
    private SceneObject Head = null!;
    private SceneObject FootL = null!;
    private SceneObject FootR = null!;

    private void Fight(ref Frame f)
    {
        var row = PlayerState switch
        {
            ETAT_ROBOT_PUNCH => Punches,
            ETAT_ROBOT_PUNCH2 => HeadAndFists,
            _ => Kicks,
        };
        ref readonly var blow = ref row[NumeroKick];
        f.hoverHeight = StandsAt;
        LookForTarget();
        if (PushesAside)
        {
            ManageSelfRotation(AccLeftRight);
            f.faceRunDirection = true;
            f.turnRate = MathF.Abs(AccLeftRight);
        }
        if (index_GROUND_TARGET_lock_on == -1 && Valid_GROUND_TARGET)
        {
            index_GROUND_TARGET_lock_on = index_GROUND_TARGET;
            id_GROUND_TARGET_lock_on = id_GROUND_TARGET;
        }
        Speed = Maths.Ease(Speed, Vector3.Zero, f.tf);
        manage_heros_gravity(f.tf);
        StateTime += f.tf;
        VirtualHasRun |= VCs is { FrameRun: >= 3 };
        bool strikes = VCs != null && VCs.AllTimeCollided();
        EnchainementCollided |= strikes;
        if (strikes || NumeroKick == 0 && StateTime < 0.1f)
        {
            // It snaps toward whom it strikes.
            f.aimAtGroundTarget = true;
            f.faceRunDirection = false;
            f.turnRate = 10;
        }
        if ((MayAct || PlayerState == ETAT_ROBOT_KICK) && UsePress(BUTTON_A)) WantEnchainement = true;

        if (Cpt == 0 && StateTime > blow.First.At) Begin(blow.First, f.pos);
        else if (Cpt == 1 && blow.Second is { } second && StateTime > second.At) Begin(second, f.pos);
        if (StateTime <= blow.HitsFrom) return;
        bool isLast = blow.Next == null;
        SetVirtualCollision(Place(blow.Limb), blow.Force, FistRadius, 1, 0, isLast ? 0 : 1, 0.1f);
        if (isLast && EnchainementCollided && !HeatWaveFlag)
        {
            HeatWaveFlag = true;
            TheCameraScript.SetCameraChoc(2, 2);
        }

        // It waits until the sphere has had its chance; without a free sphere there is nothing to wait for.
        if (StateTime <= blow.Ends || !VirtualHasRun && VCs != null) return;
        if (!isLast && WantEnchainement && EnchainementCollided)
        {
            ReleaseVirtualCollision(true);
            blow.Next!(this);
            NumeroKick++;
            WantEnchainement = EnchainementCollided = VirtualHasRun = false;
            if (blow.NextLunge > 0) Speed.Z = blow.NextLunge;
        }
        else
        {
            if (isLast) ReleaseVirtualCollision(true);
            choisi_etat_static();
        }
        StateTime = 0;
        Cpt = 0;
    }

    private void Begin(in Swing swing, Vector3 pos)
    {
        Cpt++;
        if (swing.Volume > 0)
        {
            PlayExtra3D(pos, GCO.SOUND_fouit, swing.Volume, swing.Pitch);
            sound_hu();
        }
        if (swing.Lunge > 0) Speed.Z = swing.Lunge;
        if (swing.Hop > 0) HerosGravity = swing.Hop;
    }

    private Vector3 Place(Limb limb) => limb switch
    {
        Limb.LeftHand => LHand.Position,
        Limb.Rifle => DummyWeapon.Position,
        Limb.Head => Head.Position,
        Limb.LeftFoot => FootL.Position,
        _ => FootR.Position,
    };

    // ---------- hits ----------

    private void HitOnFoot(ref Frame f)
    {
        f.hoverHeight = StandsAt;
        LetGoOfBarrel();
        Speed = Maths.Ease(Speed, Vector3.Zero, f.tf);
        manage_heros_gravity(f.tf);
        if (ClipEnded) choisi_etat_static();
    }

    /// <summary>Thrown on its back, perhaps in flames; it gets up once it lies still.</summary>
    private void ThrownOnFoot(ref Frame f)
    {
        f.hoverHeight = StandsAt;
        LetGoOfBarrel();
        Touchable = false;
        FlameTime -= f.tf;
        if (FlameTime > 0) Burn(FlameTime);
        Speed = Maths.Ease(Speed, Vector3.Zero, FeetOnGround ? 2 * f.tf : f.tf);
        manage_heros_gravity(f.tf);
        if (ClipEnded && FeetOnGround && MathF.Abs(Speed.Z) < 20) choisi_etat_releve();
    }
}
