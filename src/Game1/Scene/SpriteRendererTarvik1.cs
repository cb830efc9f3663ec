using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Game one's sprite renderer.</summary>
public sealed class SpriteRendererTarvik1 : SpriteRenderer
{
    protected override float AndroidTVOverscan => Tarvik1GameController.AndroidTVOverscan;

    protected override Shader FontShader => Tarvik1GameController.GCO?.FontBlendingAlpha_shader ?? base.FontShader;

    /// <summary>Few other things are as large here, and blasts on the robot are to be seen.</summary>
    protected override float MostPuffsPlain => 0.6f;

    public float GetSpriteInfoWidth(int spr) => drawData[spr].sprInfo.width;

    public float GetSpriteInfoRefX(int spr) => drawData[spr].sprInfo.referencePixel.X;

    public float GetSpriteInfoHeight(int spr) => drawData[spr].sprInfo.height;

    /// <summary>The texture mirrored within the sprite's own outline, then turned about the pivot.</summary>
    public bool Insert3DSpriteFlipped(Vector3 universePosition, Vector3 scale, Color color, float zRot, int spriteIndex)
    {
        var center = ToCamera(universePosition);
        if (center.Z < 0) return false;
        int v = BeginSprite(spriteIndex, new Color32(color));
        if (v < 0) return false;
        SetSpriteCorners(drawData[spriteIndex].sprInfo, new Vector2(scale.X, scale.Y));
        TurnCorners(zRot);
        PutFlipped(center, v, spriteIndex);
        return true;
    }

    /// <summary>A shadow on four points of the ground.</summary>
    /// <param name="pos">Clockwise from the sprite's top-left corner; in the camera's frame afterwards.</param>
    /// <param name="l">Strength, 0 to 1.</param>
    public bool Insert3DSpriteShadow(Vector3[] pos, int spriteIndex, float l)
    {
        bool behind = true;
        for (int i = 0; i < 4; i++)
        {
            pos[i] = ToCamera(pos[i]);
            behind &= pos[i].Z < 0;
        }
        if (behind) return false;
        int v = BeginSprite(spriteIndex, new Color32(new Color(l, l, l)));
        if (v < 0) return false;
        ref var mesh = ref CurrentMesh(MeshIndexOf(spriteIndex));
        mesh.verts[v] = pos[0];
        mesh.verts[v + 1] = pos[3];
        mesh.verts[v + 2] = pos[1];
        mesh.verts[v + 3] = pos[2];
        return true;
    }
}
