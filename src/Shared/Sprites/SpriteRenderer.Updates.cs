/*
 * Overwrites vertices at a given place in a sprite's mesh, and appends coloured boxes. An update
 * that moves a quad first puts its shape into the shared boxCorners; Rewrite then adds the centre
 * and stores the sum in the current draw list. World positions go through the camera's present
 * pose, not the cached one that inserts use. Boxes do reserve a quad with GetVertexIndex, which
 * PutBox and the colour step then fill.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Quads that are rewritten where they are, and boxes in the world. An update takes no new quad: it names one by its
// number in the mesh, and works on any that the mesh has room for.
public abstract partial class SpriteRenderer
{
    /// <summary>
    /// The quad keeps its colour and texture coordinates, so a sprite with another part of the
    /// atlas needs an overload that calls RewriteTexture.
    /// </summary>
    public void Update3DSprite(int quadId, Vector3 universePosition, int spriteIndex)
    {
        SetSpriteCorners(drawData[spriteIndex].sprInfo, Vector2.One);
        Rewrite(quadId, ToCameraNow(universePosition), spriteIndex);
    }

    public void Update3DSprite(int quadId, Vector3 universePosition, float zRot, int spriteIndex)
    {
        SetSpriteCorners(drawData[spriteIndex].sprInfo, Vector2.One);
        // Turns what SetSpriteCorners has just left in boxCorners, so it must stand between that
        // call and Rewrite.
        TurnCorners(zRot);
        Rewrite(quadId, ToCameraNow(universePosition), spriteIndex);
        RewriteTexture(quadId, spriteIndex);
    }

    public void Update3DSprite(int quadId, Vector3 universePosition, Color color, int spriteIndex)
    {
        Update3DSprite(quadId, universePosition, spriteIndex);
        RewriteColor(quadId, color, spriteIndex);
    }

    /// <param name="box">The four corners as they are to be kept.</param>
    public void Update3DSprite(int quadId, Vector3[] box, Color color, int spriteIndex)
    {
        for (int i = 0; i < 4; i++) boxCorners[i] = box[i];
        // The centre is zero because the box already holds final positions in the mesh's own
        // frame.
        Rewrite(quadId, Vector3.Zero, spriteIndex);
        RewriteColor(quadId, color, spriteIndex);
    }

    public void Update3DSprite(int quadId, Color color, int spriteIndex) => RewriteColor(quadId, color, spriteIndex);

    public void Update3DSprite(int quadId, Vector3 universePosition, Vector3 scale, int spriteIndex)
    {
        // Depth plays no part in a flat sprite: scale.Z is ignored.
        SetSpriteCorners(drawData[spriteIndex].sprInfo, new Vector2(scale.X, scale.Y));
        Rewrite(quadId, ToCameraNow(universePosition), spriteIndex);
        RewriteTexture(quadId, spriteIndex);
    }

    public void Update3DSprite(int quadId, Vector3 universePosition, Vector3 scale, Color color, int spriteIndex) =>
        Update3DSprite(quadId, universePosition, scale, color, 0, spriteIndex);

    public void Update3DSprite(int quadId, Vector3 universePosition, Vector3 scale, Color color, float zRot, int spriteIndex)
    {
        SetSpriteCorners(drawData[spriteIndex].sprInfo, new Vector2(scale.X, scale.Y));
        TurnCorners(zRot);
        Rewrite(quadId, ToCameraNow(universePosition), spriteIndex);
        RewriteTexture(quadId, spriteIndex);
        RewriteColor(quadId, color, spriteIndex);
    }

    /// <summary>A box in the world, its corners given as offsets from the camera along the world's axes.</summary>
    public void Insert3DBox(Vector3[] corners, Color color)
    {
        // Needs the entry that AddInfo() without arguments registers; until then the index is 0,
        // the first entry of whatever kind.
        int meshIdx = drawData[drawBoxDataIdx].meshIndex;
        int v = GetVertexIndex(meshIdx);
        if (v < 0) return;
        PutBox(ref CurrentMesh(meshIdx), v, corners);
        PutColor(ref CurrentMesh(meshIdx), v, new Color32(color));
    }

    public void Insert3DBox(Vector3[] corners, Color[] colors)
    {
        int meshIdx = drawData[drawBoxDataIdx].meshIndex;
        int v = GetVertexIndex(meshIdx);
        if (v < 0) return;
        ref var mesh = ref CurrentMesh(meshIdx);
        PutBox(ref mesh, v, corners);
        // Colours go by corner: with SetBoxCorners3D, 0 and 1 are the lower left and right, 2 and
        // 3 the upper.
        for (int i = 0; i < 4; i++) mesh.colors32[v + i] = new Color32(colors[i]);
    }

    public void Insert3DBox(Vector3 upperLeftCorner, float width, float height, Color color)
    {
        SetBoxCorners3D(upperLeftCorner, width, height);
        Insert3DBox(boxCorners, color);
    }

    public void Insert3DBox(Vector3 upperLeftCorner, float width, float height, Color[] colors)
    {
        SetBoxCorners3D(upperLeftCorner, width, height);
        Insert3DBox(boxCorners, colors);
    }

    /// <summary>Upright with y up; around a camera the whole box is turned to where its corner lies.</summary>
    private void SetBoxCorners3D(Vector3 upperLeft, float width, float height)
    {
        // A corner at (10, 20, 5) with width 4 and height 2 gives (10, 18, 5), (14, 18, 5), (10,
        // 20, 5) and (14, 20, 5).
        boxCorners[0] = upperLeft + new Vector3(0, -height, 0);
        boxCorners[1] = upperLeft + new Vector3(width, -height, 0);
        boxCorners[2] = upperLeft;
        boxCorners[3] = upperLeft + new Vector3(width, 0, 0);
        if (cameraType != CameraType.CameraType3DCameraSpace) return;
        rotationQuat = Maths.LookRotation(upperLeft);
        for (int i = 0; i < 4; i++) boxCorners[i] = Vector3.Transform(boxCorners[i], rotationQuat);
    }

    private void PutBox(ref MeshListMesh mesh, int v, Vector3[] corners)
    {
        bool inWorld = cameraType == CameraType.CameraType3DUniverseSpace && renderCamera != null;
        var toCamera = inWorld ? renderCamera!.Object.WorldToLocal : Matrix4x4.Identity;
        // DrawLists applies the camera's whole pose to a mesh in universe space, so the offsets
        // are turned into its frame first and come out along the world's axes again. Around a
        // camera the mesh is only shifted, so they stay as they are.
        for (int i = 0; i < 4; i++) mesh.verts[v + i] = inWorld ? Vector3.TransformNormal(corners[i], toCamera) : corners[i];
    }

    /// <summary>A point of the world in the camera's frame as it stands at this moment.</summary>
    private Vector3 ToCameraNow(Vector3 point) =>
        renderCamera == null ? point : Vector3.TransformNormal(point - renderCamera.Object.Position, renderCamera.Object.WorldToLocal);

    /// <summary>
    /// Quad 3 is vertices 12 to 15. It isn't reserved: in a list that resets itself, with 8
    /// vertices filled now and 20 in the last step, ClearUnusedPortion wipes 8 to 19 and this quad
    /// with them.
    /// </summary>
    private void Rewrite(int quadId, Vector3 center, int spriteIndex)
    {
        PutCorners(center, 4 * quadId, spriteIndex);
        CurrentMesh(MeshIndexOf(spriteIndex)).Wrote(4 * quadId);
    }

    /// <summary>
    /// Doesn't call Wrote, so it relies on Rewrite or RewriteColor to have the mesh uploaded.
    /// </summary>
    private void RewriteTexture(int quadId, int spriteIndex)
    {
        ref readonly var sprite = ref drawData[spriteIndex].sprInfo;
        PutTexture(ref CurrentMesh(MeshIndexOf(spriteIndex)), 4 * quadId, sprite.startUV, sprite.endUV);
    }

    private void RewriteColor(int quadId, Color color, int spriteIndex)
    {
        ref var mesh = ref CurrentMesh(MeshIndexOf(spriteIndex));
        PutColor(ref mesh, 4 * quadId, new Color32(color));
        // Marks the mesh itself, because a change of colour alone never passes through Rewrite.
        mesh.Wrote(4 * quadId);
    }
}
