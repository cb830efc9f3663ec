using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Large sprites are drawn without the empty corners around them: planets before the whole picture, flames as high as it is.
public abstract partial class SpriteRenderer
{
    /// <summary>Heights at which the sides of a sprite are known.</summary>
    private const int OutlineHeights = 9;

    /// <summary>Of the picture; a smaller one isn't worth more than one quad.</summary>
    private const float LargeSprite = 0.03f;

    /// <summary>Room for that in each mesh. Without it, sprites would have to do with fewer places.</summary>
    private const int MostCutQuads = 160;

    private const float WholeScreen = PROJECTION_SCREEN_SIZE_WIDTH * PROJECTION_SCREEN_SIZE_HEIGHT;

    private static Vector2[]? OutlineOf(Texture? texture, Vector2 topLeft, Vector2 bottomRight)
    {
        var sides = new Vector2[OutlineHeights];
        return texture?.Filled?.Outline(topLeft, bottomRight, sides) == true ? sides : null;
    }

    /// <summary>Puts several narrower quads in place of the one that was added last.</summary>
    /// <param name="picture">What would fill the picture, in the measure of the quad's corners.</param>
    private void CutOut(int v, int meshIdx, int entry, float picture)
    {
        if (drawData[entry].Outline is not { } sides) return;
        ref var mesh = ref CurrentMesh(meshIdx);
        var (topLeft, from, to, color) = (mesh.verts[v], mesh.uv[v], mesh.uv[v + 3], mesh.colors32[v]);
        Vector3 down = mesh.verts[v + 1] - topLeft, across = mesh.verts[v + 2] - topLeft;
        int more = 4 * (sides.Length - 2);
        if (Vector3.Cross(down, across).Length() < LargeSprite * picture || mesh.cutVertices + more > 4 * MostCutQuads) return;
        mesh.cutVertices += more;
        for (int i = 0; i + 1 < sides.Length; i++)
        {
            int at = i == 0 ? v : GetVertexIndex(meshIdx);
            for (int corner = 0; corner < 4; corner++)
            {
                int height = i + corner % 2;
                var place = new Vector2(corner < 2 ? sides[height].X : sides[height].Y, (float)height / (sides.Length - 1));
                mesh.verts[at + corner] = topLeft + across * place.X + down * place.Y;
                mesh.uv[at + corner] = from + (to - from) * place;
            }
            PutColor(ref mesh, at, color);
        }
    }
}
