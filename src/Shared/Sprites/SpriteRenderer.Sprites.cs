using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Sprites on the virtual screen. The given position is where the sprite's pivot goes; y points down.
public abstract partial class SpriteRenderer
{
    public void Insert2DSprite(Vector3 universePosition, int spriteIndex) =>
        PutOnScreen(universePosition, Vector2.One, whiteColor, spriteIndex);

    public void Insert2DSprite(Vector3 universePosition, Color color, int spriteIndex) =>
        PutOnScreen(universePosition, Vector2.One, new Color32(color), spriteIndex);

    /// <param name="zRot">Degrees clockwise about the pivot.</param>
    public void Insert2DSprite(Vector3 universePosition, float zRot, int spriteIndex) =>
        PutOnScreenTurned(universePosition, Vector2.One, whiteColor, zRot, spriteIndex);

    public void Insert2DSprite(Vector3 universePosition, Vector3 scale, int spriteIndex) =>
        PutOnScreen(universePosition, new Vector2(scale.X, scale.Y), whiteColor, spriteIndex);

    public void Insert2DSprite(Vector3 universePosition, Vector3 scale, Color color, int spriteIndex) =>
        PutOnScreen(universePosition, new Vector2(scale.X, scale.Y), new Color32(color), spriteIndex);

    /// <param name="zRot">Degrees clockwise about the pivot.</param>
    public void Insert2DSprite(Vector3 universePosition, Vector3 scale, Color color, float zRot, int spriteIndex) =>
        PutOnScreenTurned(universePosition, new Vector2(scale.X, scale.Y), new Color32(color), zRot, spriteIndex);

    private void PutOnScreen(Vector3 position, Vector2 scale, Color32 color, int spriteIndex)
    {
        int meshIdx = MeshIndexOf(spriteIndex);
        int v = GetVertexIndex(meshIdx);
        if (v < 0) return;
        ref readonly var sprite = ref drawData[spriteIndex].sprInfo;
        ref var mesh = ref CurrentMesh(meshIdx);
        // Words that come flying are larger than the picture before they can be seen.
        if (color.A < Faintest) scale = default;
        var topLeft = position - new Vector3(scale * sprite.referencePixel, 0);
        var size = scale * new Vector2(sprite.width, sprite.height);
        mesh.verts[v] = topLeft;
        mesh.verts[v + 1] = new Vector3(topLeft.X, topLeft.Y + size.Y, topLeft.Z);
        mesh.verts[v + 2] = new Vector3(topLeft.X + size.X, topLeft.Y, topLeft.Z);
        mesh.verts[v + 3] = new Vector3(topLeft.X + size.X, topLeft.Y + size.Y, topLeft.Z);
        PutTexture(ref mesh, v, sprite.startUV, sprite.endUV);
        PutColor(ref mesh, v, color);
        CutOut(v, meshIdx, spriteIndex, WholeScreen);
    }

    private void PutOnScreenTurned(Vector3 position, Vector2 scale, Color32 color, float zRot, int spriteIndex)
    {
        int meshIdx = MeshIndexOf(spriteIndex);
        int v = GetVertexIndex(meshIdx);
        if (v < 0) return;
        ref readonly var sprite = ref drawData[spriteIndex].sprInfo;
        ref var mesh = ref CurrentMesh(meshIdx);
        SetSpriteCorners(sprite, scale);
        // The screen's y points down and the corners' y up, so the turn runs the other way round as well.
        TurnCorners(-zRot);
        for (int i = 0; i < 4; i++) mesh.verts[v + i] = new Vector3(position.X + boxCorners[i].X, position.Y - boxCorners[i].Y, position.Z);
        PutTexture(ref mesh, v, sprite.startUV, sprite.endUV);
        PutColor(ref mesh, v, color);
    }

    /// <summary>Top left, bottom left, top right and bottom right as seen from the pivot, y up.</summary>
    protected void SetSpriteCorners(in SPRSpriteInfo sprite, Vector2 scale)
    {
        float left = -scale.X * sprite.referencePixel.X;
        float right = scale.X * (sprite.width - sprite.referencePixel.X);
        float top = scale.Y * sprite.referencePixel.Y;
        float bottom = scale.Y * (sprite.referencePixel.Y - sprite.height);
        boxCorners[0] = new Vector3(left, top, 0);
        boxCorners[1] = new Vector3(left, bottom, 0);
        boxCorners[2] = new Vector3(right, top, 0);
        boxCorners[3] = new Vector3(right, bottom, 0);
    }

    /// <summary>Turns the corners in their plane; a positive angle turns +x toward +y.</summary>
    protected void TurnCorners(float degrees)
    {
        if (degrees == 0) return;
        rotationQuat = Maths.AngleAxis(degrees, forwardVector);
        var (sin, cos) = MathF.SinCos(degrees * Maths.DegreesToRadians);
        for (int i = 0; i < 4; i++)
        {
            var c = boxCorners[i];
            boxCorners[i] = new Vector3(c.X * cos - c.Y * sin, c.X * sin + c.Y * cos, 0);
        }
    }

    /// <summary>Stretches a part of the texture over a quad.</summary>
    protected static void PutTexture(ref MeshListMesh mesh, int v, Vector2 topLeft, Vector2 bottomRight)
    {
        mesh.uv[v] = topLeft;
        mesh.uv[v + 1] = new Vector2(topLeft.X, bottomRight.Y);
        mesh.uv[v + 2] = new Vector2(bottomRight.X, topLeft.Y);
        mesh.uv[v + 3] = bottomRight;
    }

    protected static void PutColor(ref MeshListMesh mesh, int v, Color32 color) => mesh.colors32.AsSpan(v, 4).Fill(color);
}
