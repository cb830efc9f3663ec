using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPR;
using SPR = Tarvik.EnumSprite.SPR;

namespace Tarvik;

/// <summary>
/// What the explosions consist of: a flash, fire that swells and darkens, smoke that stays behind and rises, sparks that
/// fall. Sizes are units of the world.
/// </summary>
internal static class ExplosionClouds
{
    // Smoke lies behind fire, fire behind light.
    private const int SmokeQueue = 2590;
    private const int FireQueue = 2595;

    /// <summary>Something on the ground goes up in flames.</summary>
    public static readonly Cloud[] Fire =
    [
        new(SPR_SMOKE + 6, 16, 2.2f, 26, 92, Box: 9, Spread: 20, Rise: 26, Pull: 4, new(0.60f, 0.53f, 0.49f, 0.85f), new(0.55f, 0.54f, 0.56f, 0)),
        new(SPR_EXPLO, 12, 0.62f, 20, 58, Box: 7, Spread: 38, Rise: 26, Pull: 10, new(1, 0.95f, 0.85f), new(0.8f, 0.34f, 0.14f, 0)),
        new(SPR_EXPLO + 1, 6, 0.5f, 22, 74, Box: 6, Spread: 26, Rise: 26, Pull: 0, new(0.9f, 0.62f, 0.34f), new(0.7f, 0.14f, 0.01f, 0), Shines: true),
        new(SPR_BULLETF, 2, 0.22f, 120, 190, Box: 0, Spread: 0, Rise: 0, Pull: 0, new(1, 0.66f, 0.34f, 0.9f), new(1, 0.3f, 0.08f, 0)),
        new(SPR_BULLETF, 34, 0.9f, 4.5f, 1, Box: 4, Spread: 125, Rise: 70, Pull: -190, new(1, 0.72f, 0.32f), new(1, 0.25f, 0.05f, 0.2f)),
    ];

    /// <summary>Bursts to all sides, in the air or out of a large body.</summary>
    public static readonly Cloud[] Blast =
    [
        new(SPR_SMOKE + 7, 14, 1.7f, 24, 84, Box: 8, Spread: 46, Rise: 4, Pull: 5, new(0.66f, 0.60f, 0.56f, 0.8f), new(0.62f, 0.62f, 0.65f, 0)),
        new(SPR_EXPLO + 1, 14, 0.55f, 18, 54, Box: 6, Spread: 62, Rise: 0, Pull: 0, new(1, 0.95f, 0.85f), new(0.8f, 0.34f, 0.14f, 0)),
        new(SPR_EXPLO, 7, 0.45f, 20, 80, Box: 4, Spread: 44, Rise: 0, Pull: 0, new(0.9f, 0.62f, 0.34f), new(0.7f, 0.14f, 0.01f, 0), Shines: true),
        new(SPR_FLASH, 2, 0.16f, 130, 210, Box: 0, Spread: 0, Rise: 0, Pull: 0, new(1, 0.85f, 0.6f, 0.9f), new(1, 0.4f, 0.1f, 0)),
        new(SPR_BULLETF, 40, 0.75f, 5, 1, Box: 4, Spread: 190, Rise: 0, Pull: -60, new(1, 0.78f, 0.42f), new(1, 0.28f, 0.06f, 0.2f)),
    ];

    /// <summary>Throws up earth and soot, with little fire.</summary>
    public static readonly Cloud[] Dust =
    [
        new(SPR_SMOKE + 5, 18, 2.5f, 20, 88, Box: 8, Spread: 24, Rise: 44, Pull: -9, new(0.78f, 0.70f, 0.62f, 0.9f), new(0.72f, 0.69f, 0.68f, 0)),
        new(SPR_EXPLO + 2, 8, 0.5f, 20, 46, Box: 6, Spread: 30, Rise: 30, Pull: 0, new(1, 0.9f, 0.78f), new(0.8f, 0.34f, 0.14f, 0)),
        new(SPR_EXPLO, 4, 0.4f, 18, 56, Box: 4, Spread: 20, Rise: 30, Pull: 0, new(0.85f, 0.55f, 0.3f), new(0.7f, 0.14f, 0.01f, 0), Shines: true),
        new(SPR_BULLETF, 2, 0.2f, 100, 160, Box: 0, Spread: 0, Rise: 0, Pull: 0, new(1, 0.6f, 0.3f, 0.8f), new(1, 0.3f, 0.08f, 0)),
        new(SPR_BULLETF, 26, 1, 4, 1, Box: 4, Spread: 95, Rise: 120, Pull: -260, new(1, 0.7f, 0.35f), new(0.8f, 0.2f, 0.05f, 0.1f)),
    ];

    /// <summary>Goes with the pieces of whatever broke: embers, and a little smoke of their own.</summary>
    public static readonly Cloud[] Embers =
    [
        new(SPR_SMOKE + 4, 8, 1.1f, 10, 44, Box: 12, Spread: 50, Rise: 10, Pull: 0, new(0.70f, 0.64f, 0.60f, 0.6f), new(0.66f, 0.66f, 0.68f, 0)),
        new(SPR_BULLETF, 46, 1.2f, 5, 1.5f, Box: 8, Spread: 150, Rise: 45, Pull: -150, new(1, 0.66f, 0.26f), new(0.9f, 0.18f, 0.04f, 0.2f)),
    ];

    /// <summary>Light dust, and no fire.</summary>
    public static readonly Cloud[] LiftOff =
    [
        new(SPR_SMOKE + 6, 30, 1.3f, 14, 46, Box: 10, Spread: 85, Rise: 6, Pull: 0, new(1, 0.97f, 0.93f, 0.7f), new(1, 0.98f, 0.95f, 0)),
    ];

    /// <param name="Sprite">Of the effect atlas. Smoke and balls of fire cover, the rest adds light.</param>
    /// <param name="Count">All appear at once.</param>
    /// <param name="Life">Seconds.</param>
    /// <param name="Spread">Speed to all sides.</param>
    /// <param name="Rise">Speed upwards.</param>
    /// <param name="Pull">Added to that speed every second.</param>
    /// <param name="Shines">Fire that adds light as well.</param>
    public readonly record struct Cloud(
        SPR Sprite, int Count, float Life, float From, float To, float Box, float Spread, float Rise, float Pull, Color First, Color Last,
        bool Shines = false)
    {
        public ParticleSystem Build(float scale) => new(Count, Cut(Sprite, Shines))
        {
            Emitting = false,
            Duration = 0.01f,
            Burst = Count,
            Rate = 0,
            Life = Life,
            Scale = scale,
            StartSize = From,
            EndSize = To,
            Box = new Vector3(Box),
            Spread = Spread,
            Velocity = new Vector3(0, Rise, 0),
            Gravity = new Vector3(0, Pull * scale, 0),
            StartColor = First,
            EndColor = Last,
        };
    }

    /// <summary>A material that shows one sprite of the atlas.</summary>
    private static Material Cut(SPR sprite, bool shines)
    {
        ref readonly var cell = ref effectsSpriteInfo.spriteInfo[(int)sprite];
        bool isSmoke = sprite is >= SPR_SMOKE and < SPR_SPACEDUST;
        bool isFire = !shines && sprite is >= SPR_EXPLO and < SPR_FLASH;
        return new Material(isSmoke || isFire ? Shader.RibbonAlpha : Shader.Ribbon, Assets.Texture("effectstex0"))
        {
            Queue = isSmoke ? SmokeQueue : isFire ? FireQueue : Shader.Ribbon.Queue,
            MainTextureOffset = new Vector2(cell.startUV.X, cell.endUV.Y),
            MainTextureScale = new Vector2(cell.endUV.X - cell.startUV.X, cell.startUV.Y - cell.endUV.Y),
        };
    }
}
