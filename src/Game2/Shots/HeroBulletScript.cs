using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A bolt of the robot's guns, and the shell of the big turret.</summary>
public sealed class HeroBulletScript : Bullet
{
    private static readonly int[] TrailSprites = [7, 3, 4, 5];

    private float OriginalRange;
    private float Radius;
    private bool bigbullet;

    protected override void Awake()
    {
        base.Awake();
        OriginalRange = light.Range;
        Radius = Col.Radius;
    }

    /// <param name="sound">Not used.</param>
    /// <param name="type">0 to 3, the rifle that fired it: colour and trail.</param>
    public void Init(Vector3 pos, Quaternion rot, int force, float speed, int sound, float liv, int type)
    {
        type = Math.Clamp(type, 0, 3);
        bigbullet = false;
        Launch(pos, rot, force, speed, liv, TheColor[type], Looks[type]);
        light.Range = GameController.Heros_Mode_ShootThemUp ? 500 : OriginalRange;
        Trail(200, 0, TrailSprites[type], 0.5f, 0.1f, Color.White, Color.Black, 360, 4);
        Col.Radius = Radius;
    }

    /// <param name="sound">Not used.</param>
    public void InitBigBullet(Vector3 pos, Quaternion rot, int force, float speed, int sound, float liv)
    {
        bigbullet = true;
        Launch(pos, rot, force, speed, liv, new Color(0.5f, 1, 1), Looks[0], size: 4);
        light.Range = 500;
        Trail(600, -600, 5, 1.5f, 0.5f, new Color(0.5f, 1, 0.5f), Color.Black, 720, 8);
        Col.Radius = Radius * 4;
    }

    /// <summary>Reaches back half its way, or it would jump over whatever is thin.</summary>
    protected override void Moved(Vector3 p)
    {
        float half = (p - PreviousPosition).LengthSquared() / 4;
        if (!bigbullet && half > Radius * Radius * 0.5f) Col.Radius = MathF.Sqrt(half);
    }

    protected override float GroundUnder(Vector3 p) => GameController.TheTerrainScript!.GetBaseY(p);
}
