using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Game two's sprite renderer.</summary>
public sealed class SpriteRendererOstrel : SpriteRenderer
{
    protected override float AndroidTVOverscan => GameController.AndroidTVOverscan;

    protected override Shader FontShader => GameController.GCO?.FontBlendingAlpha_shader ?? base.FontShader;

    /// <summary>A shadow that follows the ground.</summary>
    /// <param name="rayon">From the middle to each corner; the corners lie ahead, left, right and behind.</param>
    /// <param name="l">Strength, 0 to 1.</param>
    /// <returns>False if nothing was added: no ground, all corners behind the camera, or a full mesh.</returns>
    public bool Insert3DSpriteShadow(Vector3 universePosition, float rayon, int spriteIndex, float l) =>
        Insert3DSpriteShadow(universePosition, rayon, spriteIndex, l, 0);

    /// <param name="oy">How far above the ground it lies.</param>
    public bool Insert3DSpriteShadow(Vector3 universePosition, float rayon, int spriteIndex, float l, float oy)
    {
        if (GameController.TheTerrainScript is not { } ground) return false;
        var ahead = OnGround(universePosition + new Vector3(0, 0, rayon), ground, oy);
        var right = OnGround(universePosition + new Vector3(rayon, 0, 0), ground, oy);
        var behind = OnGround(universePosition - new Vector3(0, 0, rayon), ground, oy);
        var left = OnGround(universePosition - new Vector3(rayon, 0, 0), ground, oy);
        if (ahead.Z < 0 && left.Z < 0 && right.Z < 0 && behind.Z < 0) return false;
        int v = BeginSprite(spriteIndex, new Color32(new Color(l, l, l)));
        if (v < 0) return false;
        ref var mesh = ref CurrentMesh(MeshIndexOf(spriteIndex));
        mesh.verts[v] = ahead;
        mesh.verts[v + 1] = left;
        mesh.verts[v + 2] = right;
        mesh.verts[v + 3] = behind;
        return true;
    }

    private Vector3 OnGround(Vector3 point, TerrainScript ground, float above)
    {
        point.Y = ground.GetBaseY(point) + above;
        return ToCamera(point);
    }
}
