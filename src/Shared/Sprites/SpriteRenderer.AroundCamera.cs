/*
 * Places flat sprites around the camera and turns them to face the middle, either as new quads or
 * by rewriting quads that are already in a mesh. The Insert overloads fill in what they aren't
 * given (scale 1, white, no roll) and end in PutAroundCamera, while the Update overloads address a
 * quad by its number. Where a position is given, FaceOrigin first leaves the turned corners in the
 * shared array boxCorners, and the call after it puts them in place. The next sprite overwrites
 * that array, so the two steps must stay together.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Sprites at a fixed offset from the camera, turned toward it: planets and other backdrops that are never reached.
public abstract partial class SpriteRenderer
{
    /// <returns>False when the mesh is full.</returns>
    public bool Insert3DSpriteCameraSpace(Vector3 universePosition, int spriteIndex) =>
        PutAroundCamera(universePosition, Vector2.One, whiteColor, 0, spriteIndex);

    public bool Insert3DSpriteCameraSpace(Vector3 universePosition, float zRot, int spriteIndex) =>
        PutAroundCamera(universePosition, Vector2.One, whiteColor, zRot, spriteIndex);

    public bool Insert3DSpriteCameraSpace(Vector3 universePosition, Color color, int spriteIndex) =>
        PutAroundCamera(universePosition, Vector2.One, new Color32(color), 0, spriteIndex);

    /// <summary>
    /// Only X and Y of the scale count, because the sprite is flat until it is turned.
    /// </summary>
    public bool Insert3DSpriteCameraSpace(Vector3 universePosition, Vector3 scale, int spriteIndex) =>
        PutAroundCamera(universePosition, new Vector2(scale.X, scale.Y), whiteColor, 0, spriteIndex);

    public bool Insert3DSpriteCameraSpace(Vector3 universePosition, Vector3 scale, Color color, int spriteIndex) =>
        PutAroundCamera(universePosition, new Vector2(scale.X, scale.Y), new Color32(color), 0, spriteIndex);

    public bool Insert3DSpriteCameraSpace(Vector3 universePosition, Vector3 scale, Color color, float zRot, int spriteIndex) =>
        PutAroundCamera(universePosition, new Vector2(scale.X, scale.Y), new Color32(color), zRot, spriteIndex);

    /// <param name="quadId">The quad's number in its mesh, in the order of insertion.</param>
    public void Update3DSpriteCameraSpace(int quadId, Vector3 universePosition, int spriteIndex)
    {
        // The corners are worked out afresh with scale 1 and no roll, so a quad that was inserted
        // larger or rolled loses that here.
        FaceOrigin(universePosition, Vector2.One, 0, spriteIndex);
        // There is no RewriteTexture call here, unlike in the overload with zRot.
        Rewrite(quadId, universePosition, spriteIndex);
    }

    public void Update3DSpriteCameraSpace(int quadId, Vector3 universePosition, float zRot, int spriteIndex)
    {
        FaceOrigin(universePosition, Vector2.One, zRot, spriteIndex);
        Rewrite(quadId, universePosition, spriteIndex);
        RewriteTexture(quadId, spriteIndex);
    }

    public void Update3DSpriteCameraSpace(int quadId, Vector3 universePosition, Color color, int spriteIndex)
    {
        FaceOrigin(universePosition, Vector2.One, 0, spriteIndex);
        Rewrite(quadId, universePosition, spriteIndex);
        RewriteColor(quadId, color, spriteIndex);
    }

    /// <summary>
    /// The corners stay as they are, so FaceOrigin isn't needed.
    /// </summary>
    public void Update3DSpriteCameraSpace(int quadId, Color color, int spriteIndex) => RewriteColor(quadId, color, spriteIndex);

    public void Update3DSpriteCameraSpace(int quadId, Vector3 universePosition, Vector3 scale, int spriteIndex)
    {
        FaceOrigin(universePosition, new Vector2(scale.X, scale.Y), 0, spriteIndex);
        Rewrite(quadId, universePosition, spriteIndex);
        RewriteTexture(quadId, spriteIndex);
    }

    /// <summary>
    /// Passes a roll of 0, which also undoes a roll the quad had before.
    /// </summary>
    public void Update3DSpriteCameraSpace(int quadId, Vector3 universePosition, Vector3 scale, Color color, int spriteIndex) =>
        Update3DSpriteCameraSpace(quadId, universePosition, scale, color, 0, spriteIndex);

    public void Update3DSpriteCameraSpace(int quadId, Vector3 universePosition, Vector3 scale, Color color, float zRot, int spriteIndex)
    {
        FaceOrigin(universePosition, new Vector2(scale.X, scale.Y), zRot, spriteIndex);
        Rewrite(quadId, universePosition, spriteIndex);
        RewriteTexture(quadId, spriteIndex);
        RewriteColor(quadId, color, spriteIndex);
    }

    private bool PutAroundCamera(Vector3 position, Vector2 scale, Color32 color, float zRot, int spriteIndex)
    {
        // The place in the mesh is claimed first; a negative number means that it is full, and
        // nothing has been changed by then.
        int v = BeginSprite(spriteIndex, color);
        if (v < 0) return false;
        FaceOrigin(position, scale, zRot, spriteIndex);
        PutCorners(position, v, spriteIndex);
        return true;
    }

    /// <summary>The sprite's corners, turned so that someone in the middle who looks that way sees it upright.</summary>
    private void FaceOrigin(Vector3 position, Vector2 scale, float zRot, int spriteIndex)
    {
        // Corners are measured from the pivot: a sprite 100 wide with its pivot at 50 and scale 2
        // reaches from -100 to 100.
        SetSpriteCorners(drawData[spriteIndex].sprInfo, scale);
        // The position doubles as the direction of view, so it has to be relative to the camera
        // and not to the world.
        rotationQuat = Maths.LookRotation(position);
        // The right-hand factor acts first: the sprite rolls by zRot degrees in its own plane and
        // is then turned as a whole. The other order would roll it about a fixed axis.
        if (zRot != 0) rotationQuat *= Maths.AngleAxis(zRot, forwardVector);
        for (int i = 0; i < 4; i++) boxCorners[i] = Vector3.Transform(boxCorners[i], rotationQuat);
    }
}
