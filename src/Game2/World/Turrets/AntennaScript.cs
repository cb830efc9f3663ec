using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A mast that listens all around. It does no harm, and is worth something.</summary>
public sealed class AntennaScript : Turret
{
    /// <summary>Radians a second.</summary>
    private const float Turning = 0.5f;

    private SceneObject head = null!;

    /// <summary>How its head is tilted.</summary>
    public Vector3 PreRotate = new(50, 0, 0);

    protected override Vector3 Muzzle => Object.Position;

    protected override void Awake()
    {
        Build("rock");
        head = GameController.GetChild(Object, "Head") ?? throw new InvalidOperationException($"{Object.Name} has no part \"Head\".");
        head.Rotation = Maths.Euler(PreRotate);
        head.TurnAbout(Vector3.UnitY, 360 * Dice.Next() * Maths.RadiansToDegrees);
        // It counts from the start, whether the robot comes by or not.
        GameController.Heros_stat_nmi_total++;
    }

    public override void Init(int idx, int deb)
    {
        base.Init(idx, deb);
        ScaleRadius();
        // Counted already. Those that a continued level has behind it are no longer to be met.
        GameController.Heros_stat_nmi_total--;
    }

    protected override bool Fight(Vector3 muzzle)
    {
        if (AppearWithFade) FadeIn();
        EndFlash();
        if (IsVisible) head.TurnAbout(Vector3.UnitY, Turning * DeltaTime * Maths.RadiansToDegrees);
        return (IsInZone || !GameController.MustBeOnGround) && CanBeLocked;
    }

    public override void ApplyDamage(ColInfo data)
    {
        if (Etat != Intact || !Hurt(data, canDieAtOnce: false)) return;
        ExploseMe(data.pos);
        GameController.Heros_stat_nmi_destroyed++;
    }

    public override void ExploseMe(Vector3 pos) => Collapse(Burst(pos, withscore: true, fromImpact: false));
}
