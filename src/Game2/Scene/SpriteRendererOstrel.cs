using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Game two's sprite renderer.</summary>
public sealed class SpriteRendererOstrel : SpriteRenderer
{
    /// <summary>Effects lie so far above the ground, over its small bumps.</summary>
    public const float EffectsOverGround = 2;

    protected override float AndroidTVOverscan => GameController.AndroidTVOverscan;

    protected override float CutFrom => 40;

    protected override Shader FontShader => GameController.GCO?.FontBlendingAlpha_shader ?? base.FontShader;

    /// <summary>Fire, smoke and the like: where it reaches down to the ground, it lies on it and isn't cut off.</summary>
    /// <returns>False if nothing was added.</returns>
    public bool Insert3DSpriteOverGround(Vector3 universePosition, Vector3 scale, Color color, float zRot, int spriteIndex)
    {
        int v = PutQuad(universePosition, new Vector2(scale.X, scale.Y), new Color32(color), zRot, spriteIndex);
        if (v < 0) return false;
        if (GameController.TheTerrainScript is not { } terrain) return true;
        float ground = terrain.GetBaseY(universePosition) + EffectsOverGround - cachedCameraPos.Y;
        var up = Vector3.TransformNormal(Vector3.UnitY, cachedCameraMatrix);
        ref var mesh = ref CurrentMesh(MeshIndexOf(spriteIndex));
        for (int i = v; i < mesh.currFrameQuadIndex; i++)
            mesh.verts[i] = Billboard.OverGround(mesh.verts[i], Vector3.Dot(mesh.verts[i], up), ground);
        return true;
    }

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
