using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Sprites in the world that face the camera. They are kept in the camera's frame, as it stood at the end of the last
// step: x right, y up, z the depth in front. One pixel of the atlas is one unit of the world at scale 1.
public abstract partial class SpriteRenderer
{
    /// <summary>What half a sprite's size, squared and seen from distance 1, covers of the picture.</summary>
    private const float PuffShare = 2;

    /// <summary>How often fire and smoke may fill the picture.</summary>
    private const float MostPuffs = 1.5f;

    /// <summary>How often sparks may in the plain look.</summary>
    private const float MostFlashesPlain = 0.15f;

    /// <summary>Light or shade that changes a pixel by less, of 255, can't be seen.</summary>
    private const int Faintest = 4;

    /// <summary>Of the picture; what flashes there and covers more shines the less.</summary>
    private const float LargestFlash = 0.07f;

    /// <summary>
    /// In the plain look it also fades from here on, until nothing is left at twice the size: a dim light costs as much as a bright one.
    /// </summary>
    private const float HugeFlash = 0.2f;

    /// <summary>How often fire and smoke may fill the picture in the plain look.</summary>
    protected virtual float MostPuffsPlain => 0.15f;

    /// <returns>False if nothing was added: the pivot is behind the camera, or the mesh is full.</returns>
    public bool Insert3DSprite(Vector3 universePosition, int spriteIndex) =>
        PutInWorld(universePosition, Vector2.One, whiteColor, 0, spriteIndex);

    /// <param name="zRot">Degrees counterclockwise about the pivot, as the camera sees it.</param>
    public bool Insert3DSprite(Vector3 universePosition, float zRot, int spriteIndex) =>
        PutInWorld(universePosition, Vector2.One, whiteColor, zRot, spriteIndex);

    public bool Insert3DSprite(Vector3 universePosition, Color color, int spriteIndex) =>
        PutInWorld(universePosition, Vector2.One, new Color32(color), 0, spriteIndex);

    /// <param name="box">Top left, bottom left, top right and bottom right in the camera's frame.</param>
    public bool Insert3DSprite(Vector3[] box, Color color, int spriteIndex)
    {
        int v = BeginSprite(spriteIndex, new Color32(color));
        if (v < 0) return false;
        ref var mesh = ref CurrentMesh(MeshIndexOf(spriteIndex));
        for (int i = 0; i < 4; i++) mesh.verts[v + i] = box[i];
        return true;
    }

    public bool Insert3DSprite(Vector3 universePosition, Vector3 scale, int spriteIndex) =>
        PutInWorld(universePosition, new Vector2(scale.X, scale.Y), whiteColor, 0, spriteIndex);

    public bool Insert3DSprite(Vector3 universePosition, Vector3 scale, Color color, int spriteIndex) =>
        PutInWorld(universePosition, new Vector2(scale.X, scale.Y), new Color32(color), 0, spriteIndex);

    public bool Insert3DSprite(Vector3 universePosition, Vector3 scale, Color color, float zRot, int spriteIndex) =>
        PutInWorld(universePosition, new Vector2(scale.X, scale.Y), new Color32(color), zRot, spriteIndex);

    public bool Insert3DSprite(Vector3 universePosition, float scale, Color color, float zRot, int spriteIndex) =>
        PutInWorld(universePosition, new Vector2(scale), new Color32(color), zRot, spriteIndex);

    /// <summary>The sprite's mirror image: the vertical line through its pivot is the mirror.</summary>
    public bool Insert3DSpriteFlipped(Vector3 universePosition, Vector3 scale, Color color, int spriteIndex)
    {
        var center = ToCamera(universePosition);
        if (center.Z < 0) return false;
        int v = BeginSprite(spriteIndex, new Color32(color));
        if (v < 0) return false;
        ref readonly var sprite = ref drawData[spriteIndex].sprInfo;
        SetSpriteCorners(sprite, new Vector2(scale.X, scale.Y));
        float width = scale.X * sprite.width;
        float right = scale.X * sprite.referencePixel.X;
        boxCorners[0].X = boxCorners[1].X = right - width;
        boxCorners[2].X = boxCorners[3].X = right;
        PutFlipped(center, v, spriteIndex);
        return true;
    }

    /// <summary>Adds a sprite at an offset from the camera, to be moved by the two update operations.</summary>
    /// <returns>The quad's first vertex, or -1 when the mesh is full.</returns>
    public int Insert3DSpriteRelCamera(Vector3 universePosition, Vector3 scale, Color color, int spriteIndex)
    {
        int v = BeginSprite(spriteIndex, new Color32(color));
        if (v < 0) return -1;
        SetSpriteCorners(drawData[spriteIndex].sprInfo, new Vector2(scale.X, scale.Y));
        PutCorners(Vector3.TransformNormal(universePosition, cachedCameraMatrix), v, spriteIndex);
        return v;
    }

    /// <summary>
    /// Moves sprites that float around the camera, one for each offset. Those behind it come round to the front,
    /// <paramref name="zforw"/> farther on, and the far ones fade.
    /// </summary>
    /// <param name="vertexIndex">The first vertex of the first of them.</param>
    public bool Update3DSpriteRelCamera(
        Vector3[] positionCameraSpaceList, Vector3 scale, Color color, int spriteIndex, int vertexIndex, float zforw)
    {
        ref var mesh = ref CurrentMesh(MeshIndexOf(spriteIndex));
        SetSpriteCorners(drawData[spriteIndex].sprInfo, new Vector2(scale.X, scale.Y));
        int v = vertexIndex;
        for (int i = 0; i < positionCameraSpaceList.Length && v + 4 <= maxVertexCount; i++, v += 4)
        {
            var center = Vector3.TransformNormal(positionCameraSpaceList[i], cachedCameraMatrix);
            if (center.Z < 0) center.Z += zforw;
            float light = 1 / zforw * (zforw - center.Z) + 0.4f;
            PutColor(ref mesh, v, new Color32(color * light));
            for (int corner = 0; corner < 4; corner++) mesh.verts[v + corner] = center + boxCorners[corner];
            mesh.Wrote(v);
        }
        mesh.currFrameQuadIndex = v;
        mesh.vertexDataSet = false;
        return true;
    }

    /// <summary>The same for streaks: each takes two offsets, its left end and its right end.</summary>
    public bool Update3DSpriteRelCameraStreched(
        Vector3[] positionCameraSpaceList, Vector3 scale, Color color, int spriteIndex, int vertexIndex, float zforw)
    {
        ref var mesh = ref CurrentMesh(MeshIndexOf(spriteIndex));
        SetSpriteCorners(drawData[spriteIndex].sprInfo, new Vector2(scale.X, scale.Y));
        int v = vertexIndex;
        for (int i = 0; i + 1 < positionCameraSpaceList.Length && v + 4 <= maxVertexCount; i += 2, v += 4)
        {
            var left = Vector3.TransformNormal(positionCameraSpaceList[i], cachedCameraMatrix);
            var right = Vector3.TransformNormal(positionCameraSpaceList[i + 1], cachedCameraMatrix);
            if (left.Z < 0 && right.Z < 0)
            {
                left.Z += zforw;
                right.Z += zforw;
            }
            mesh.verts[v] = left + boxCorners[0];
            mesh.verts[v + 1] = left + boxCorners[1];
            mesh.verts[v + 2] = right + boxCorners[2];
            mesh.verts[v + 3] = right + boxCorners[3];
            mesh.Wrote(v);
        }
        mesh.currFrameQuadIndex = v;
        mesh.vertexDataSet = false;
        return true;
    }

    /// <summary>
    /// What is left of a puff of fire or smoke, 1 to 0: one before the camera would hide all that goes on, so it fades. Where there
    /// are many, they also become smaller.
    /// </summary>
    public float LeftOfPuff(Vector3 universePosition, ref Vector3 scale, int spriteIndex)
    {
        var at = universePosition - cachedCameraPos;
        float half = scale.X * drawData[spriteIndex].sprInfo.height / 2;
        float left = Billboard.Clearness(at, half);
        if (left > 0) scale *= puffs.RoomFor(ShareOfPicture(at, half));
        return left;
    }

    /// <summary>
    /// What is left of a light that comes and goes several times a second, such as sparks under steady fire, 1 to 0. Far away it
    /// is a spark; right before the camera it would make half of the picture flicker.
    /// </summary>
    public float LeftOfFlash(Vector3 universePosition, ref Vector3 scale, int spriteIndex)
    {
        float share = ShareOfPicture(
            universePosition - cachedCameraPos, MathF.Max(scale.X, scale.Y) * drawData[spriteIndex].sprInfo.height / 2);
        float left = MathF.Min(LargestFlash / share, 1);
        if (!RenderSettings.IsFullLook) left *= Math.Clamp(2 - share / HugeFlash, 0, 1);
        if (left > 0) scale *= flashes.RoomFor(share);
        return left;
    }

    /// <summary>A sprite's scale, or the one at which it covers so much of the picture.</summary>
    public float AtMost(float share, Vector3 universePosition, float scale, int spriteIndex) =>
        scale * MathF.Min(
            MathF.Sqrt(share / ShareOfPicture(universePosition - cachedCameraPos, scale * drawData[spriteIndex].sprInfo.height / 2)), 1);

    /// <summary>The same for what only costs too much: in the full look it has the size that it was given.</summary>
    public float AtMostWhenPlain(float share, Vector3 universePosition, float scale, int spriteIndex) =>
        RenderSettings.IsFullLook ? scale : AtMost(share, universePosition, scale, spriteIndex);

    private static float ShareOfPicture(Vector3 fromCamera, float half) =>
        PuffShare * half * half / MathF.Max(fromCamera.LengthSquared(), 1);

    /// <summary>A point of the world in the frame of the camera of the last step.</summary>
    protected Vector3 ToCamera(Vector3 point) => Vector3.TransformNormal(point - cachedCameraPos, cachedCameraMatrix);

    /// <summary>Takes a quad for a sprite, with its colour and its part of the texture.</summary>
    /// <returns>Its first vertex, or -1 when the mesh is full.</returns>
    protected int BeginSprite(int spriteIndex, Color32 color)
    {
        int meshIdx = MeshIndexOf(spriteIndex);
        int v = GetVertexIndex(meshIdx);
        if (v < 0) return -1;
        ref readonly var sprite = ref drawData[spriteIndex].sprInfo;
        ref var mesh = ref CurrentMesh(meshIdx);
        PutTexture(ref mesh, v, sprite.startUV, sprite.endUV);
        PutColor(ref mesh, v, color);
        return v;
    }

    protected void PutCorners(Vector3 center, int v, int spriteIndex)
    {
        ref var mesh = ref CurrentMesh(MeshIndexOf(spriteIndex));
        for (int i = 0; i < 4; i++) mesh.verts[v + i] = center + boxCorners[i];
    }

    /// <summary>The corners with the texture's left and right sides exchanged.</summary>
    protected void PutFlipped(Vector3 center, int v, int spriteIndex)
    {
        ref readonly var sprite = ref drawData[spriteIndex].sprInfo;
        PutCorners(center, v, spriteIndex);
        PutTexture(
            ref CurrentMesh(MeshIndexOf(spriteIndex)), v, new Vector2(sprite.endUV.X, sprite.startUV.Y),
            new Vector2(sprite.startUV.X, sprite.endUV.Y));
    }

    /// <returns>The first vertex of what was added, up to the mesh's last, or -1 if nothing was.</returns>
    protected int PutQuad(Vector3 position, Vector2 scale, Color32 color, float zRot, int spriteIndex)
    {
        var center = ToCamera(position);
        if (center.Z < 0) return -1;
        int v = BeginSprite(spriteIndex, color);
        if (v < 0) return -1;
        // What can't be seen keeps its place in the mesh, but fills nothing.
        bool shines = renderParams[renderParamsIdx].blending is Blending.Additive or Blending.Subtractive;
        if (color.A < Faintest || shines && Math.Max(color.R, Math.Max(color.G, color.B)) < Faintest) scale = default;
        SetSpriteCorners(drawData[spriteIndex].sprInfo, scale);
        TurnCorners(zRot);
        PutCorners(center, v, spriteIndex);
        CutOut(v, MeshIndexOf(spriteIndex), spriteIndex, center.LengthSquared() * 4 / PuffShare);
        return v;
    }

    private bool PutInWorld(Vector3 position, Vector2 scale, Color32 color, float zRot, int spriteIndex) =>
        PutQuad(position, scale, color, zRot, spriteIndex) >= 0;
}
