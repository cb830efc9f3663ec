using System.Numerics;
using Tarvik.Engine;
using SPR = Tarvik.EnumSprite.SPR;

namespace Tarvik;

/// <summary>Sprites that things add to the world themselves, anew in every step.</summary>
internal static class EffectSprites
{
    /// <summary>It follows the ground.</summary>
    /// <param name="size">Half its width.</param>
    /// <param name="above">How far above the ground it lies.</param>
    public static void DrawShadow(Vector3 place, float size, float strength, float above = 0)
    {
        if (GameController.SpriteEffect is not { } sprites) return;
        sprites.SetRenderingParametersIndex(EffectList.Darkening);
        sprites.Insert3DSpriteShadow(place, size, (int)SPR.SPR_SHADOW, strength, above + SpriteRendererOstrel.EffectsOverGround);
    }

    /// <summary>A tongue of fire; it changes its shape twice a second.</summary>
    public static void DrawFlame(Vector3 place, float width, float height, Color light)
    {
        if (GameController.SpriteEffect is not { } sprites) return;
        sprites.SetRenderingParametersIndex(EffectList.Shining);
        int sprite = (int)SPR.SPR_EXPLO + GameController.VblCounter_Display / 32 % 3;
        var scale = new Vector3(width, height, 1);
        light *= sprites.LeftOfFlash(place, ref scale, sprite);
        sprites.Insert3DSprite(place, scale, light, sprite);
    }

    /// <summary>A soft light without a shape of its own.</summary>
    public static void DrawGlow(Vector3 place, float width, float height, Color light)
    {
        if (GameController.SpriteEffect is not { } sprites) return;
        sprites.SetRenderingParametersIndex(EffectList.Shining);
        sprites.Insert3DSprite(place, new Vector3(width, height, 1), light, (int)SPR.SPR_BULLETF);
    }

    /// <summary>A flash of light, which spins.</summary>
    public static void DrawStar(Vector3 place, float size, Color light)
    {
        if (GameController.SpriteEffect is not { } sprites) return;
        sprites.SetRenderingParametersIndex(EffectList.Shining);
        sprites.Insert3DSprite(place, new Vector3(size, size, 1), light, GameController.VblCounter_Display * 16 % 360, (int)SPR.SPR_FLASH);
    }

    /// <summary>
    /// A star grows where a shot will leave, for half a second: shots from nearby leave no time to dodge for who hasn't seen them coming.
    /// </summary>
    /// <param name="left">Seconds until the shot; called in every step before it.</param>
    /// <param name="from">Its size when it appears, and <paramref name="to"/> at the shot.</param>
    public static void DrawWarning(Vector3 muzzle, float left, float from, float to, Color light)
    {
        const float Grows = 0.5f, BackOfRobot = 25;
        if (left >= Grows) return;
        float size = float.Lerp(to, from, MathF.Max(left, 0) / Grows);
        // The robot itself stands before whoever it faces, and barrels do: the star shines through, as large as it would be seen.
        var eye = GameController.TheCamera.Position;
        var way = muzzle - eye;
        float far = way.Length(), near = Vector3.Distance(GameController.TheHeros!.Position, eye) - BackOfRobot;
        float part = near > 0 && far > near ? near / far : 1;
        DrawStar(eye + part * way, part * size, light);
    }

    /// <summary>A soft shade that stands behind somebody, seen from the camera, so that his outline shows on any background.</summary>
    /// <param name="size">Half its width.</param>
    public static void DrawShadeBehind(Vector3 place, float size, float strength)
    {
        if (GameController.SpriteEffect is not { } sprites || GameController.TheCamera is not { } camera) return;
        var way = place - camera.Position;
        // A figure that fills the picture stands out by itself.
        strength *= Billboard.Clearness(way, size);
        if (strength == 0) return;
        var ahead = Vector3.Normalize(way);
        // The shadow's sprite is 24 pixels wide to each side.
        float scale = size / 24;
        sprites.SetRenderingParametersIndex(EffectList.Darkening);
        sprites.Insert3DSprite(
            place + ahead * size, new Vector3(scale, scale, 1), new Color(strength, strength, strength), (int)SPR.SPR_SHADOW);
    }

    /// <summary>The same with light, for who is darker than what lies behind.</summary>
    public static void DrawLightBehind(Vector3 place, float size, Color light)
    {
        if (GameController.TheCamera is not { } camera) return;
        var way = place - camera.Position;
        float clearness = Billboard.Clearness(way, size);
        // The glow's sprite is 33 pixels wide to each side.
        if (clearness > 0) DrawGlow(place + Vector3.Normalize(way) * size, size / 33, size / 33, light * clearness);
    }
}
