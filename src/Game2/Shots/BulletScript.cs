using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The red bolt of every enemy gun.</summary>
public sealed class BulletScript : Bullet
{
    /// <summary>Of the light of bosses' and turrets' bolts, by type.</summary>
    public Color[] TheColorBoss = new Color[4];

    public required Material[][] BossLooks;

    private float BaseY;
    private int Optim;

    /// <summary>
    /// Past the robot, which is farther from the camera, a bolt shrinks faster than it grows in the picture: none fills it in
    /// passing. Until then it is seen as large as it hurts.
    /// </summary>
    private const float PassesBy = 45;

    /// <summary>A small bolt that comes straight at the player must be seen from afar.</summary>
    private bool growsAfar;

    /// <summary>Of what is seen of it, as fired.</summary>
    private float size;

    /// <param name="From">The place of its first colour among the bolt's own.</param>
    private readonly record struct Stream(int Sprite, int From, int To, float ZoomStart, float ZoomEnd, float Length);

    private static readonly Stream[] Streams =
    [
        new(2, 0, 0, 0.1f, 0.05f, 25),
        new(6, 1, 1, 0.1f, 0.05f, 25),
        new(2, 0, 2, 0.03f, 0.03f, 20),
        new(3, 3, 3, 0.1f, 0.1f, 20),
    ];

    private static readonly Stream[] BossStreams =
    [
        new(2, 0, 0, 0.5f, 0.5f, 150),
        new(2, 0, 0, 0.25f, 0.25f, 150),
        new(2, 0, 0, 0.5f, 0.5f, 75),
        new(2, 1, 1, 0.25f, 0.25f, 150),
    ];

    /// <param name="sound">Not used.</param>
    /// <param name="type">0 to 3: colour and trail.</param>
    public void Init(Vector3 pos, Quaternion rot, int force, float speed, int sound, float liv, int type)
    {
        Fire(pos, rot, force, speed, liv, type, 10, 1, TheColor, Looks, Streams);
        growsAfar = true;
        if (GameController.Heros_Mode_ShootThemUp) light.Range = 500;
    }

    /// <summary>For bosses and turrets.</summary>
    /// <param name="sound">Not used.</param>
    public void InitBoss(Vector3 pos, Quaternion rot, int force, float speed, int sound, float liv, int type, int radius)
    {
        Fire(pos, rot, force, speed, liv, type, radius, radius / 10f, TheColorBoss, BossLooks, BossStreams);
        growsAfar = false;
    }

    protected override void Step()
    {
        GameController.Heros_stat_dodge_bullet_in_progress = 1;
        base.Step();
    }

    protected override void Moved(Vector3 p)
    {
        float away = Vector3.Distance(p, GameController.TheCamera.Position);
        float passing = MathF.Min(away / PassesBy, 1);
        Resize(size * passing * passing * (growsAfar ? Math.Clamp(away / 150, 1, 2.5f) : 1));
    }

    /// <summary>Half of the bolts look in even steps, the others in odd ones.</summary>
    protected override float GroundUnder(Vector3 p)
    {
        if (Optim == (GameController.VblCounter_Display & 1)) BaseY = GameController.TheTerrainScript!.GetBaseY(p);
        return BaseY;
    }

    /// <param name="radius">Of what hurts.</param>
    /// <param name="size">Of what is seen.</param>
    private void Fire(
        Vector3 pos, Quaternion rot, int force, float speed, float liv, int type, float radius, float size, Color[] colors,
        Material[][] looks, Stream[] streams)
    {
        this.size = size;
        Launch(pos, rot, force, speed, liv, colors[Math.Clamp(type, 0, 3)], looks[Math.Clamp(type, 0, 3)], size);
        Col.Radius = radius;
        ParticuleID = -1;
        if (type is >= 0 and <= 3)
        {
            var stream = streams[type];
            Trail(stream.Length, 0, stream.Sprite, stream.ZoomStart, stream.ZoomEnd, colors[stream.From], colors[stream.To], 360, 5);
        }
        // Every bolt looks at the ground where it starts: the height from its last flight lies elsewhere, and could burst it at the muzzle.
        if (GameController.TheTerrainScript is { } terrain) BaseY = terrain.GetBaseY(pos);
        Optim = GameController.MultiOptimCpt++ & 1;
    }
}
